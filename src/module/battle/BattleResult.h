#pragma once

#include <cstdint>

#include "engine/base/Script.h"
#include "module/palace/PalaceMap.h"
#include "util/Screen.h"

/// What a battle has brought or cost, as its row shows it: "+1200(+200)", "-300".
struct AwardLine {
  std::string_view sign = "+";
  std::int64_t amount = 0;
  std::int64_t extra = 0;  // in brackets, unless it is 0
};

/// The base of the screens that follow a battle. A scene comes up, then its title; the awards or losses land
/// and are counted up; the buttons come last. The feature that started the battle goes on when the player
/// closes it.
class BattleResult : public ZAVUILogicExtend {
 protected:
  explicit BattleResult(bool isWon);

  /// Before anything is seen.
  virtual void Fill() = 0;
  /// From when the title has come up to the buttons.
  virtual Script ShowContent() = 0;
  /// The last step, after which the player may go on.
  virtual void ShowButtons();
  /// The player has closed it.
  virtual void OnLeaving() {}
  /// The music after it, "" for the one that plays already.
  virtual std::string_view MusicAfter() const;

  // The pieces of a scene.
  void Appear(std::string_view node, Seconds time) const;
  /// Comes in from the right and counts its number up. The next one may start after `nextRow`.
  void Land(std::string_view row, std::string_view label, const AwardLine& line);
  static constexpr double nextRow = 0.2;
  /// An animation that plays once about the middle of a node.
  static void Flash(CZAVNode& node, std::string_view animation);
  /// Where the layout has put a node, however it has moved since.
  static Point PlaceOf(CZAVNode& node);
  /// Runs from here on; what ran before ends.
  void Go(Script script) { playback = std::move(script); }
  /// After a fight in a palace the map of it comes back.
  void ReopenPalaceMap() const;

 private:
  const PalaceMeta palace = YRUtils::Given(*this, YRDefine::Param::palace_meta_data);
  const bool isWon;
  bool isClosed = false;
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> root{*this, "node_root"};
  Script playback;

  void CustomInitializeAfterDataAndResLoaded() final;
  void OnDestroy() final;
  Script Enter();
  void OnCloseBtnClicked();
};
