/*
 * Lets the player pick who gets the flowers and hands that choice back to the giving window. The
 * window holds one list, and which one is settled while its nodes are being created, by asking the
 * open giving whom it is for; so the giving must be open first. Friends come from the cached model
 * by the page, characters from the configuration once the server has told the liking for them.
 * Both lists end in GiveTo, which passes on the name, the id and the missing liking, then closes
 * the window.
 */
#include "common/Numbers.h"
#include "data/cache/GuideProgress.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "framework/lists/ZAVDataListLogicExExtend.h"
#include "module/flowers/Doors.h"
#include "module/flowers/FlowerGift.h"
#include "module/flowers/Views.h"
#include "module/friends/PeopleList.h"
#include "protocol/requests/FlowerFavour.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"

namespace {

/// To whom the flowers go; the window has done its work.
void GiveTo(std::string_view name, int npcId, int missing, ZAVLogicExtend& window) {
  // The name is a view into the chosen row, so it is handed over before the window with that row
  // closes. Without an open giving the choice is dropped, and the window closes all the same.
  if (auto* const giving = FindLogic<FlowerGiving>()) giving->setGivenName(name, npcId, missing);
  ZAVLogicUtil::CloseLogic(&window);
}

/// Beside the head there is room for a larger name than below it.
void ShowRecipient(CZAVNode& cell, std::string_view name) {
  YRUIUtils::ShowNameNodeInSmallCardNode(*PartOf(cell, "datagrid_card_small"), false);
  SetText(cell, "lbl_recipient", name);
}

/// Whom the guide proposes.
FriendPtr FlowerGiven() {
  // This record is in no model. Fields that are not set here, such as role_id and gender, keep
  // their defaults.
  return std::make_shared<FriendInfo>(FriendInfo{
      .name = "Lady Wen", .lv = 12, .head_info = "s_2001", .vip_level = 2, .meili = 240, .online = 1});
}

}  // namespace

/// Who is to get the flowers? One of the friends, or a character of the story, as the flower is meant for.
class YRFlowerFriendsRootLogic final : public ZAVUILogicExtend, public FlowerRecipients {
  void OnEnterCreateNodeByConfig(std::string_view node, NodeAttributes& config) override {
    const auto* const giving = FindLogic<FlowerGiving>();
    if (node != "list_recipients" || !giving || giving->IsForPlayers()) return;
    // The three attributes belong together: YRFlowerAddNPCLogic fills parts such as "node_exp_pro"
    // and "lbl_limit", which its row style has to supply.
    config.Set("logic", "YRFlowerAddNPCLogic");
    config.Set("row", "flower_npc_item_grid_style");
    config.Set("empty", "list_empty");
  }
  // The giving calls this once the window is open, when the list has already been chosen, so only
  // the heading changes. For 0 the layout's own heading stays.
  void SetTitle(int kind) override {
    if (kind != 0)
      Child<CZAVSprite>(*this, "sp_title")
          ->SetSpriteFilePathRelative("MIRELOT_M_RES/image/misc_new/title/title_flower_npc_choose.png");
  }
};
REGISTER_LOGIC(YRFlowerFriendsRootLogic);

class YRFlowerAddFriendsLogic final : public PeopleList<FriendPtr> {
  // Decided once, when the list is created. PageAt must return this same pointer each time,
  // because HasSameRows compares the rows with it and a fresh record would make the list reload.
  const FriendPtr ofGuide = YRNewUserGuideManager::GetIsInUserGuideState() ? FlowerGiven() : nullptr;

  void RegisterCallback() override { OnRowClick("btn_select", &YRFlowerAddFriendsLogic::OnSelect); }

  // With the guide's friend at hand, page 0 is filled without asking the server.
  bool IsKnown() const override { return ofGuide || PeopleList::IsKnown(); }
  std::vector<FriendPtr> PageAt(int page) const override {
    // Page 1 and later are empty, which tells HasSameRows that nothing follows the one proposed
    // friend.
    if (ofGuide) return page == 0 ? std::vector{ofGuide} : std::vector<FriendPtr>();
    return People().GetFriendsByPageIdx(static_cast<std::size_t>(page), countPerPage);
  }

  void FillCell(CZAVDataGrid& cell, const FriendPtr& person) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), {.headInfo = person->head_info,
                                                                 .gender = person->gender,
                                                                 .roleId = person->role_id,
                                                                 .vipLevel = person->vip_level,
                                                                 .level = person->lv});
    ShowRecipient(cell, person->name);
    SetText(cell, "lbl_meili", person->meili);
    const YRUtils::CharmTag charm = YRUtils::GetMeiliTitleImageUrl(person->meili, person->gender);
    const auto tag = PartOf<CZAVSprite>(cell, "sp_meili_logo");
    tag->SetSpriteFilePathRelative(charm.picture);
    // Set either way, because ShowChanges fills the same cell again when a friend's charm has
    // changed.
    tag->SetIsGrey(charm.isBelowFirst);
  }

  // The two zeros stand for the character's id and the missing liking, which a player has not. The
  // root logic is passed because the window must close, not just this list.
  void OnSelect(const FriendPtr& person) { GiveTo(person->name, 0, 0, *GetRootLogic()); }
};
REGISTER_LOGIC(YRFlowerAddFriendsLogic);

/// The characters of the story, with what the player means to each.
class YRFlowerAddNPCLogic final : public PagedList<const NpcRow*, ZAVDataListLogicExExtend> {
  // The last answer of the server, found by the character's id. A character who is not in it has
  // had no flowers counted yet.
  YRBridge::Favours_1510 liking;

  static const YRNPCInfoJsonModel& Characters() {
    return ModelManager::GetJsonModel(YRDefine::JSON::npc_info);
  }

  void RegisterCallback() override {
    OnMessage(YRBridge::SendFavoursQuery_1510, &YRFlowerAddNPCLogic::OnLiking);
    OnRowClick("btn_select", &YRFlowerAddNPCLogic::OnSelect);
    OnRowClick("node_card_small", &YRFlowerAddNPCLogic::OnCard);
  }

  // One answer covers all characters, so the page number is not needed.
  void AskPage(int /*page*/) override { Ask(YRBridge::SendFavoursQuery_1510); }
  void OnLiking(ZAVByteArray& pack) {
    if (!IsAwaiting()) return;
    const auto* const reply = ReplyOf<YRBridge::Favours_1510>(pack);
    if (!reply) return;
    // Stored before the page is shown, since FillCell and OnSelect look up each character here.
    liking = *reply;
    SetKnownPages(1);
    ShowPage(0, Characters().GetAllNpcData());
  }

  void FillCell(CZAVDataGrid& cell, const NpcRow* const& npc) override {
    YRUIUtils::ShowCard(*PartOf(cell, "datagrid_card_small"),
                        ModelManager::GetJsonModel(YRDefine::JSON::card_define).GetCardInfoById(npc->sicon));
    ShowRecipient(cell, npc->sname);

    const auto known = liking.find(npc->nnid);
    const bool isNew = known == liking.end();
    // The server gives this level to a character who can rise no further; it is no level to look
    // up.
    constexpr int highest = -1;
    const auto favour =
        isNew ? YRBridge::CharacterFavour{.npcID = 0, .like = 0, .count = 0, .lv = 1} : known->second;
    const bool isHighest = favour.lv == highest;
    const NpcRow* const level =
        isHighest ? Characters().GetMaxLvNpcById(npc->nnid) : Characters().GetNpcModel(npc->nnid, favour.lv);
    PartOf<CZAVBtn>(cell, "btn_select")->Enable(!isHighest);  // who can't like her any more
    SetText(cell, "label_lv", isHighest ? "LvMax" : fmt::format("Lv{}", favour.lv));
    SetText(cell, "lbl_limit", fmt::format("{}/{}", favour.count, npc->nsendlimit));
    SetText(cell, "lbl_desc", level ? level->srewarddesc : "");

    // The goal is that of the next level: at level 3 it is read from the row of level 4. With 30
    // of 120 reached, the bar below stands at 25. A goal of 0 leaves it at 0 instead of dividing.
    const int need = isNew ? npc->nneed : Characters().GetNpcNeedByIdAndLv(npc->nnid, favour.lv + 1);
    PartOf(cell, "node_exp_pro")->SetVisible(!isHighest);
    SetText(cell, "lbl_exp", fmt::format("{}/{}", favour.like, need));
    PartOf<CZAVProgressBar>(cell, "pro_exp")
        ->ChangeTo(need > 0 ? 100.0F * static_cast<float>(favour.like) / static_cast<float>(need) : 0);
  }

  void OnSelect(const NpcRow* const& npc) {
    const auto known = liking.find(npc->nnid);
    const int liked = known == liking.end() ? 0 : known->second.like;
    // The liking is measured against the goal of the highest level, not the next one: with 5000
    // needed and 1200 reached, 3800 are missing. The giving limits the bouquet by this.
    const int most = Characters().GetMaxLvNpcById(npc->nnid)->nneed;
    GiveTo(npc->sname, npc->nnid, YRUtils::Remaining(most, liked), *GetRootLogic());
  }
  void OnCard(const NpcRow* const& npc) {
    auto* const portrait =
        dynamic_cast<FlowerNpcDetail*>(YRUtils::OpenOver(*this, YRDefine::UIView::flower_npc));
    if (portrait) portrait->SetNpcData(*npc);
  }
};
REGISTER_LOGIC(YRFlowerAddNPCLogic);
