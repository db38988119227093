/*
 * Runs the wish tree's screen: a player gives the tree one of three kinds of care, hangs wishes on
 * it and takes the awards of those that are full. A click on a care or wish button only sends a
 * request; the handlers bound in RegisterCallback redraw from the reply. `slots` and `level` keep
 * what the server last told, and clicks on wishes do nothing while `slots` is empty. The counts of
 * the day lie in the league cache, where OnCared and OnWished write them and ShowCounts reads
 * them.
 */
#include <algorithm>
#include <array>

#include "common/Fields.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Family.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Events.h"
#include "protocol/requests/FamilyWishTree.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/ui/Things.h"

namespace {

/// What the tree gets, by the type of its count for the day.
struct Care {
  int type;
  const char *button, *count;
  std::string_view animation;
  Point place;
};
constexpr std::array<Care, 3> cares{{{53, "sp_sunshine", "lbl_sunshine", "effect_wish_sunshine", {170, 700}},
                                     {54, "sp_water", "lbl_water", "effect_wish_water", {170, 700}},
                                     {55, "sp_huafei", "lbl_huafei", "effect_wish_huafei", {170, 500}}}};
constexpr int fertiliser = 55, wishes = 56;
constexpr int fertiliserFromVip = 2;

const Effects wishTreeEffects{
    {"effect_wish_sunshine",
     4,
     {{.picture = "glow", .size = {200, 620}, .colour = {255, 214, 120, 130}},
      {.picture = "MIRELOT_M_RES/image/family/effect_sun.png",
       .size = {70, 230},
       .turn = 120,
       .adds = false}}},
    {"effect_wish_water",
     4,
     {{.picture = "MIRELOT_M_RES/image/family/effect_drop.png",
       .copies = 26,
       .size = {22, 16},
       .way = {10, 110},
       .rise = -330,
       .adds = false,
       .scatters = true},
      {.picture = "MIRELOT_M_RES/image/family/effect_cloud.png", .size = {210, 230}, .adds = false}}},
    {"effect_wish_huafei",
     4,
     {{.picture = "MIRELOT_M_RES/image/family/effect_clod.png",
       .copies = 20,
       .size = {28, 18},
       .way = {10, 90},
       .rise = -200,
       .turn = 200,
       .adds = false,
       .scatters = true},
      {.picture = "MIRELOT_M_RES/image/family/effect_bucket.png", .size = 140, .turn = 100, .adds = false}}},
};

/// How often a day, of a type between 53 and 56.
std::int64_t MostToday(int type, int level) {
  const WishTreeRow& row = ModelManager::GetJsonModel(YRDefine::JSON::wishTree)[level];
  // `slvup` lists one entry for each type, parted by commas, and the daily maximum is the part
  // before the first "#". With "5#1,4#1,3#1,10#1", type 55 picks entry 55 - 53 = 2 and yields 3,
  // and the wishes, type 56, yield 10. The types therefore have to stay consecutive, in the order
  // of the list.
  const Fields entries{row.slvup, ","};
  return Fields{entries[static_cast<std::size_t>(type - cares.front().type)], "#"}.Number(0);
}

}  // namespace

/// The family's wish tree. All members care for it, and each hangs wishes on it that come true with a little
/// help.
class YRWishTreeLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  BottomBarHere bar{*this};
  Child<CZAVSprite> tree{*this, "spt_tree"};
  Child<CZAVProgressBar> growth{*this, "progress_bar"};
  Child<CZAVLabel> levelLabel{*this, "lbl_lv"}, growthLabel{*this, "lbl_progress"},
      wishesLabel{*this, "lbl_times"};
  Child<CZAVNode> effects{*this, "swf_node"};

  // Slot i is drawn on the nodes whose names end in i + 1. SetMetaData replaces the whole list;
  // OnWished and OnAwardTaken change one entry and redraw just that one.
  std::vector<YRBridge::WishSlot> slots;
  std::optional<int> level;
  Need growing{*this, level, YRBridge::SendWishTreeQuery_1412};

  void RegisterCallback() override {
    for (const Care& care : cares)
      OnClick(care.button, [this, type = care.type] { Ask(YRBridge::SendWishTreeCare_1413, type); });
    OnClick("sprite_head_", &YRWishTreeLogic::OnItemBtnClick);
    OnClick("spt_get_", &YRWishTreeLogic::OnWishBtnClick);

    OnReply(YRBridge::SendWishTreeQuery_1412, &YRWishTreeLogic::SetMetaData);
    OnReply(YRBridge::SendWishTreeCare_1413, &YRWishTreeLogic::OnCared);
    OnReply(YRBridge::SendFamilyWish_1414, &YRWishTreeLogic::OnWished, &YRWishTreeLogic::AskForTree);
    // The slot is marked as taken at once, so its button stops answering before the reply to the
    // fresh query replaces all slots.
    OnReply(YRBridge::SendFamilyWishAward_1415, [this](const YRBridge::FamilyWishAward_1415& reply) {
      YRUtils::PlayAcquireAwardHandler(this, reply.awards);
      OnAwardTaken(reply.index);
      AskForTree();
    });
    Follow(&YRWishTreeLogic::ShowCounts);
  }

  void AskForTree() { Ask(YRBridge::SendWishTreeQuery_1412); }

  // The tree.

  void SetMetaData(const YRBridge::WishTreeState_1412& reply) {
    slots = reply.slots;
    ShowTree(reply.Lv, reply.exp);
    for (std::size_t i = 0; i < slots.size(); ++i) UpdateItemByIndex(i);
  }

  void ShowTree(int newLevel, std::int64_t exp) {
    constexpr int levelsOfAnAge = 4, ages = 5;
    constexpr float sprout = 17;  // per cent that even a new level shows
    level = newLevel;
    // The picture changes with every fourth level and stays at the fifth one: levels 1 to 4 show
    // picture 1, level 5 gives (5 - 1) / 4 + 1 = 2, and from level 17 on it is 5.
    tree->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/family/wish_tree_{}.png",
                                                std::clamp((newLevel - 1) / levelsOfAnAge + 1, 1, ages)));
    const std::int64_t full = ModelManager::GetJsonModel(YRDefine::JSON::wishTree)[newLevel].nexp;
    levelLabel->SetString(std::to_string(newLevel));
    growthLabel->SetString(fmt::format("{}/{}", exp, full));
    // A level whose `nexp` is 0 has nothing to divide by, so its bar stays empty. Otherwise the
    // sprout is added: 50 of 100 gives 17 + 83 * 0.5 = 58.5 per cent, and experience beyond the
    // full amount stops at 100.
    const float part = full > 0 ? static_cast<float>(exp) / static_cast<float>(full) : 0;
    growth->MoveTo(full > 0 ? std::clamp(sprout + (100 - sprout) * part, 0.0F, 100.0F) : 0);
  }

  void ShowCounts() {
    // The daily maxima depend on the level, so nothing can be written before ShowTree has set it.
    if (!level) return;
    const auto& counts = YRCacheManager::GetLeagueCacheModel().GetWishTreeLimit();
    const auto timesOf = [&](int type) {
      const auto count = counts.find(type);
      return count == counts.end() ? 0 : count->second.lnum;
    };
    wishesLabel->SetString(fmt::format("{}/{}", timesOf(wishes), MostToday(wishes, *level)));
    for (const Care& care : cares) {
      const std::int64_t most = MostToday(care.type, *level);
      const bool isForVips =
          care.type == fertiliser && YRCacheManager::GetVipCacheModel().GetVIPLevel() < fertiliserFromVip;
      SetText(*GetView(), care.count, fmt::format("{}/{}", timesOf(care.type), most));
      // A button works while today's count is under the maximum; at 5 of 5 it turns grey and stops
      // taking touches. Fertiliser needs VIP level 2 as well, yet its count is written either way.
      const bool isPossible = timesOf(care.type) < most && !isForVips;
      if (const auto button = FindNode<CZAVSprite>(care.button)) {
        button->SetIsGrey(!isPossible);
        button->SetIsRespondTouch(isPossible);
      }
    }
  }

  void OnCared(const YRBridge::WishTreeCare_1413& reply) {
    // The cache gets the new count before the event goes out, so whoever reads it on that event
    // finds today's number.
    YRCacheManager::GetLeagueCacheModel().SetWishTreeLimit(reply.action, {reply.action, reply.time, ""});
    ShowTree(reply.Lv, reply.exp);
    if (const auto care = std::ranges::find(cares, int{reply.action}, &Care::type); care != cares.end())
      PlayEffect(*care);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::LeagueJiaoYueFangEventChanged);
  }

  void PlayEffect(const Care& care) {
    constexpr double seconds = 4;
    // The clearing that an earlier care has set going must be stopped first; otherwise it would
    // fire in the middle of this animation and remove it.
    effects->StopAllActions();
    effects->RemoveAllChildren();
    const auto animation = std::make_shared<CZAVSWFNode>();
    animation->InitWithSWFRelativePath(fmt::format("MIRELOT_M_RES/image/misc_new/{}.swf", care.animation),
                                       true);
    AddCentred(*effects, animation, care.place);
    effects->RunAction(Sequence(Delay(seconds), [](CZAVNode& holder) { holder.RemoveAllChildren(); }));
  }

  // The wishes, which count from 0 here and from 1 for the server.

  static std::size_t IndexOf(const CZAVNode& node) {
    // "spt_get_3" splits into "spt", "get" and "3", which gives index 2. A number of 0 becomes -1
    // and turns into a huge unsigned value, so the callers' check against the size of `slots`
    // catches it too.
    return static_cast<std::size_t>(Fields{node.GetNodeName(), "_"}.Number(2) - 1);
  }

  void UpdateItemByIndex(std::size_t index) {
    const YRBridge::WishSlot& wish = slots[index];
    const std::size_t number = index + 1;
    const std::string head = fmt::format("sprite_head_{}", number),
                      frame = fmt::format("spt_frame_{}", number);
    YRUIUtils::ShowThing(*GetView(), YRUIUtils::ShownAward(wish.awards), {head, frame});
    SetText(*GetView(), fmt::format("label_name_{}", number),
            fmt::format("{}/{}", wish.curTime, wish.maxTime));
    const bool isFull = wish.curTime >= wish.maxTime;
    // A wish that is not yet full is "wish", a full one with its award waiting is "get", and one
    // whose award is taken is "got". Only the last takes no touches, which matches the branches of
    // OnWishBtnClick.
    const std::string_view tag = !isFull ? "wish" : wish.isGet == 0 ? "get" : "got";
    if (const auto button = FindNode<CZAVSprite>(fmt::format("spt_get_{}", number))) {
      button->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_new_wishtree_{}.png", tag));
      button->SetIsRespondTouch(!isFull || wish.isGet == 0);
    }
  }

  void OnItemBtnClick(CZAVNode& head, const Touch& touch) {
    const std::size_t index = IndexOf(head);
    if (index >= slots.size()) return;
    // Three letters stand for currencies and have tips of their own; with any other first field,
    // the second one is taken as the id of an item. "E_50" shows the tip for yuanbao, "C_7020" the
    // one for item 7020.
    const Fields award{slots[index].awards, "_"};
    const std::string_view currency = award[0] == "A"   ? "yinliang"
                                      : award[0] == "B" ? "exp"
                                      : award[0] == "E" ? "yuanbao"
                                                        : "";
    if (!currency.empty()) return YRUtils::ShowAttributeById(currency, touch);
    YRUtils::ShowPopupTipByPropId(static_cast<int>(award.Number(1)), touch);
  }

  void OnWishBtnClick(CZAVNode& tag) {
    const std::size_t index = IndexOf(tag);
    if (index >= slots.size()) return;
    const YRBridge::WishSlot& wish = slots[index];
    if (wish.curTime < wish.maxTime)
      Ask(YRBridge::SendFamilyWish_1414, index + 1, wish.awards);
    else if (wish.isGet == 0)
      Ask(YRBridge::SendFamilyWishAward_1415, index + 1);
  }

  void OnAwardTaken(std::size_t number) {
    // The number counts from 1, so 0 is turned away before the subtraction below could wrap round.
    if (number == 0 || number > slots.size()) return;
    slots[number - 1].isGet = 1;
    UpdateItemByIndex(number - 1);
  }
  void OnWished(const YRBridge::FamilyWish_1414& reply) {
    YRCacheManager::GetLeagueCacheModel().SetWishTreeLimit(wishes, {wishes, reply.wishes, "1"});
    // An index of 0 wraps to the largest value and fails the check on the next line; today's count
    // is stored by then all the same.
    const std::size_t index = reply.index - std::size_t{1};
    if (index >= slots.size()) return;
    slots[index].curTime = reply.count;
    UpdateItemByIndex(index);
  }
};
REGISTER_LOGIC(YRWishTreeLogic);
