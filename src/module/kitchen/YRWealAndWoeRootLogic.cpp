/*
 * Gathers the player's buffs and the blessings of her family's buildings, leaves out what has run
 * out, and shows the rest with the time left. Rows joins the two sources for the list, and
 * ShowWhetherAny reads them again to show or hide the node for an empty list and to set the
 * countdown. The window around the list looks after the data: on the message of entering the game
 * it marks the buffs as unknown and asks for them, and the reply marks them as known.
 */
#include "common/Countdown.h"
#include "common/Period.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Buffs.h"
#include "data/config/Family.h"
#include "data/config/Items.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Kitchen.h"
#include "protocol/requests/Session.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/Things.h"

namespace {

/// Something that helps or hinders her for a while.
struct Fortune {
  ShownThing thing;
  std::string effect;
  std::int64_t end = 0;  // server milliseconds
  bool isPenalty = false;
};

/// "Attack +#%" takes one value for each "#"; behind a text without any stands the first.
std::string EffectOf(const BuffRow& buff, std::string_view values) {
  const Fields pieces{buff.sdesc, "#"}, given{values, ","};
  std::string text;
  // "Attack +#%" with "12" splits into "Attack +" and "%", and becomes "Attack +12%". There is one
  // piece more than there are marks, so the last lookup goes past the values and has to add
  // nothing.
  for (std::size_t i = 0; i < pieces.size(); ++i) (text += pieces[i]) += given[i];
  return text;
}

std::vector<Fortune> FortunesOfHerOwn() {
  constexpr int penalties = 2;  // their page
  std::vector<Fortune> fortunes;
  for (const auto& [id, buff] : YRCacheManager::GetRoleInfoModel().GetBuffInfo()) {
    const std::int64_t end = YRUtils::InMilliseconds(buff.buff_final_time);
    const BuffRow* row = ModelManager::GetJsonModel(YRDefine::JSON::buffModel).Find(id);
    // An id without a row in the table is skipped, and so is a buff that has ended but is still in
    // the cache.
    if (!row || Period{.end = end}.IsOver()) continue;
    fortunes.push_back({.thing = {.picture = YRUtils::GetPropPicUrl(row->sicon), .name = row->sname},
                        .effect = EffectOf(*row, buff.buff_effect),
                        .end = end,
                        .isPenalty = row->npage == penalties});
  }
  return fortunes;
}

/// From the buildings of her family. Each palace has its own names for them.
std::vector<Fortune> FortunesOfTheFamily() {
  constexpr int eastPalace = 1;
  const auto& family = YRCacheManager::GetLeagueCacheModel();
  std::vector<Fortune> fortunes;
  for (const auto& [id, blessing] : family.GetBuildBufs()) {
    const std::int64_t end = YRUtils::InMilliseconds(blessing.building_final_time);
    const auto* building = ModelManager::GetJsonModel(YRDefine::JSON::league_building).Find(id);
    if (!building || Period{.end = end}.IsOver()) continue;
    // The name holds two variants around a "#": the first is for camp 1, the second for the
    // others.
    const Fields names{building->name, "#"};
    // The row depends on the level of the family, together with the building's bid.
    const auto* level = ModelManager::GetJsonModel(YRDefine::JSON::league_building_level)
                            .Find(building->bid, family.GetLeagueLevel());
    // Skips the first character and takes two at most: "M3" gives "3%" and "M15" gives "15%".
    // Without a level row, or with a text of one character or none, the description stands alone.
    const std::string share =
        level && level->buff.size() > 1 ? level->buff.substr(1, 2) + "%" : "";  // of "M3"
    fortunes.push_back({.thing = {.picture = YRUtils::GetIconUrlByConfig(building->icon),
                                  .name = std::string(names[family.GetCampId() == eastPalace ? 0 : 1])},
                        .effect = building->desc + share,
                        .end = end});
  }
  return fortunes;
}

}  // namespace

/// All that helps and hinders the player just now, with the time that it lasts. Penalties can be wiped off.
class YRWealAndWoeListLogic final : public RowList<Fortune> {
  // Each step rewrites just the times in the cells; it doesn't gather the rows again.
  Countdown untilLast{*this, [this](std::int64_t) { ShowTimes(); }};

  void RegisterCallback() override {
    Follow(&YRWealAndWoeListLogic::ShowWhetherAny);
    OnClick("btn_delete", &YRWealAndWoeListLogic::OnWipeOff);
  }

  // The button stands on a row, but the request names the item alone, not the penalty that was
  // tapped.
  void OnWipeOff() {
    constexpr int cleanSlate = 1109;
    // Both checks are functions, not values, so that the bag and the penalties are looked at again
    // while the dialog is open, not as they were at the click.
    const auto held = [] { return YRCacheManager::GetItemBagDataModel().GetItemIndexById(cleanSlate); };
    const auto hasPenalty = [] { return std::ranges::any_of(FortunesOfHerOwn(), &Fortune::isPenalty); };
    // Without the item in the bag, the offer to buy and use it takes the place of the plain
    // question.
    if (!held()) return YRUtils::OpenConfirmBuyAndUseLogic(*this, cleanSlate, {}, hasPenalty);
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = XMLManager::GetString("confirm_use_clean_slate"),
                                .stands = [held, hasPenalty] { return held().has_value() && hasPenalty(); },
                                .answer = [this, held] { Ask(YRBridge::SendPropUse_1031, held(), 1); }});
  }

  std::vector<Fortune> Rows() override {
    std::vector<Fortune> fortunes = FortunesOfHerOwn();
    std::ranges::move(FortunesOfTheFamily(), std::back_inserter(fortunes));
    return fortunes;
  }
  void ShowWhetherAny() {
    const std::vector<Fortune> fortunes = Rows();
    if (auto* page = dynamic_cast<ZAVUILogicExtend*>(GetRootLogic()))
      page->FindNode("node_single")->SetVisible(fortunes.empty());
    // Runs to the latest end, so that it serves the longest row: with ends at 10:00 and 10:30 it
    // goes on until 10:30.
    if (!fortunes.empty()) untilLast.To(std::ranges::max(fortunes, {}, &Fortune::end).end);
  }

  // The end is left out of the key, so a fortune that is prolonged keeps its key.
  RowKey KeyOf(const Fortune& fortune) const override { return fortune.thing.name; }
  void FillCell(CZAVDataGrid& cell, const Fortune& fortune) override {
    YRUIUtils::ShowThing(cell, fortune.thing, {.picture = "sprite_head", .name = "lbl_food_name"});
    SetText(cell, "lbl_result", fortune.effect);
    PartOf(cell, "btn_delete")->SetVisible(fortune.isPenalty);
    ShowTime(cell, fortune);
  }

  static void ShowTime(CZAVNode& cell, const Fortune& fortune) {
    // A row can end before the countdown does; it then stays at zero instead of going negative.
    const std::int64_t left = std::max<std::int64_t>(fortune.end - YRUtils::GetExactServerTime(), 0);
    SetText(cell, "lbl_desc_time", YRUtils::GetCDTimeStr(left));
  }
  void ShowTimes() { ForEachCell(&YRWealAndWoeListLogic::ShowTime); }
};
REGISTER_LOGIC(YRWealAndWoeListLogic);

class YRWealAndWoeRootLogic final : public ZAVMultiplexLogicExtend {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};

  bool areKnown = true;  // who opens it has asked; a new connection forgets them
  UntilKnown fortunes{*this, [this] { return areKnown; }, [this] { Ask(YRBridge::SendBuffsQuery_1515); }};

  void RegisterCallback() override {
    OnMessage(YRBridge::SendEnterGame_1003, [this] {
      areKnown = false;
      Ask(YRBridge::SendBuffsQuery_1515);
    });
    OnReply(YRBridge::SendBuffsQuery_1515, [this] { areKnown = true; });
  }
};
REGISTER_LOGIC(YRWealAndWoeRootLogic);
