#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/config/Levels.h"
#include "module/treasures/Snatch.h"
#include "util/Screen.h"

/// The player and the one whom she wants to rob: what a victory and a defeat would bring, and the button that
/// begins the battle. It plays over the list of those who have the fragment.
class SnatchWindow : public ZAVUILogicExtend {
 protected:
  struct Stakes {
    std::int64_t winExp, winSilver, loseExp, loseSilver;
  };

  const SnatchRival rival = YRUtils::Given(*this, Param::vs_preview_info);

  virtual Stakes GetStakes() const = 0;
  virtual void AskForBattle() = 0;

  void RegisterCallback() override;
  void CustomInitializeAfterDataAndResLoaded() override;

  static const YRRoleCacheModel& Player() { return YRCacheManager::GetRoleInfoModel(); }
  static const LevelRow& LevelTable(int level) {
    return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)[level];
  }

 private:
  HiddenTaskIcon taskIcon{*this};

  void OnBattleHandler();
  void Fight(int result, std::int64_t battleId);
  void Write(std::string_view label, std::string_view sign, std::int64_t amount);
};
