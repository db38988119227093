/*
 * Shows a role card beside its advanced form, collects what the advance costs and asks the server
 * for it. ReadPrice spreads the price over silver and the material slots, and Show draws them. A
 * click on a card slot goes through ChooseFor to SelectedCardCallback, which stores the choice in
 * materials and redraws that slot. The action button checks silver and slots before sending; the
 * reply starts the effect, after which the result window takes over.
 */
#include <array>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/team/AdvanceMaterial.h"
#include "module/team/CardLooks.h"
#include "module/team/CardWindows.h"
#include "module/team/Views.h"
#include "protocol/requests/Cards.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/screens/Trail.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"

namespace {

// Matches the nodes datagrid_jinjie_material_1 to datagrid_jinjie_material_4.
constexpr int materialSlots = 4;
// Serves twice, as the length of the effect and as the wait before the result window, so the two
// stay in step.
constexpr Seconds effectTime = Frames(80);

const Effects advanceEffects{
    {"effect_jinjie",
     effectTime,
     {{.picture = "glow", .time = {0, 0.9F}, .size = {80, 560}, .colour = {255, 196, 96}},
      {.picture = "beam",
       .copies = 10,
       .time = {0.1F, 0.8F},
       .size = {60, 420},
       .turn = 120,
       .colour = {255, 220, 150}},
      {.picture = "ring", .time = {0.15F, 0.6F}, .size = {40, 600}, .colour = {255, 236, 190}},
      {.picture = "ring", .time = {0.45F, 1}, .size = {40, 620}, .colour = {255, 150, 90}},
      {.picture = "spark",
       .copies = 26,
       .time = {0.1F, 1},
       .size = {34, 10},
       .way = {30, 320},
       .rise = 90,
       .scatters = true},
      {.picture = "burst", .time = {0.7F, 1}, .size = {60, 600}, .colour = {255, 246, 214}}}}};

}  // namespace

/// A role card at its highest level becomes its advanced form, for silver, items and other cards.
class YRJinJieLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const CardPtr card = YRUtils::GivenCard(*this, Param::jinjie_card_info);
  // Must be declared after card, since members are initialised in the order of their declaration
  // and this one reads card. Null if there is no card; the code below also allows for a card
  // without a price.
  const AdvanceRow* const price =
      card ? ModelManager::GetJsonModel(YRDefine::JSON::TuJianCard).GetCardDataById(card->GetCardID())
           : nullptr;
  // Stays 0 if the price names no silver, and the check before the advance then asks for none.
  std::int64_t silver = 0;
  // One index serves the place in the price, this array and the node on screen, so entries must
  // not be moved together to close gaps.
  std::array<AdvanceMaterial, materialSlots> materials;

  Child<CZAVNode> effect{*this, "node_swf_container"};
  Child<CZAVSWFNode> animation{*this, "swf_jinjie"};

  void RegisterCallback() override {
    OnClick("node_material_item", &YRJinJieLogic::OnMaterialItemClickHandler);
    OnClick("btn_jinjie", &YRJinJieLogic::OnJinjieClickHandler);
    OnClick("btn_return", [this] { YRUtils::GoBack(*this); });
    OnReply(YRBridge::SendCardAdvance_1179, &YRJinJieLogic::PlayEffectHandler);
    Follow(&YRJinJieLogic::Show);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // The visibility doubles as a state: PlayEffectHandler turns it on, and from then on Show
    // draws nothing.
    effect->SetVisible(false);
    animation->InitWithSWFRelativePath("MIRELOT_M_RES/image/misc_new/effect_jinjie.swf", false);
    if (price) ReadPrice();
  }

  void Show() {
    // Keeps the old values on screen while the effect plays, even if the card's data changes in
    // the meantime.
    if (!card || effect->GetIsVisible()) return;  // she has advanced
    ShowBefore();
    ShowAfter();
    // A card without a price still gets both previews; the slots and the silver are left
    // untouched.
    if (!price) return;
    for (std::size_t slot = 0; slot < materials.size(); ++slot) ShowMaterial(slot);
    Write("lbl_yl", std::to_string(silver));
  }

  // The card as it is, and what is known of its advanced form.

  void Write(std::string_view label, std::string_view text) const {
    if (const auto node = FindNode<CZAVLabel>(label)) node->SetString(text);
  }
  void ShowPicture(std::string_view cell, const CardRow& row) const {
    if (const NodePtr node = FindNode(cell)) ShowCardPicture(*node, row);
  }

  void ShowBefore() {
    const CardRow& row = card->GetCardConfig();
    ShowPicture("datagrid_card_preview_1", row);
    Write("lbl_lv_1", fmt::format("{}/{}", card->GetCardLevel(), row.maxlevel));
    Write("lbl_attack_1", FromTo(card->GetAttackRange()));
    Write("lbl_defense_1", FromTo(card->GetDefenseRange()));
    // Both labels get the same text, chosen by the card's group: group 2 gives "card_camp_2".
    for (const std::string_view camp : {"lbl_camp_1", "lbl_camp_2"})
      Write(camp, XMLManager::GetString(fmt::format("card_camp_{}", row.group)));
    Write("lbl_skill_1", XMLManager::GetString("empty"));
  }

  void ShowAfter() {
    for (const std::string_view label : {"lbl_attack_2", "lbl_defense_2", "lbl_skill_2"})
      Write(label, XMLManager::GetString("s_tip_9021"));
    // turnid names the row of the advanced form. If none is found, its preview is hidden and its
    // level cleared, while the three labels above keep their general text.
    const CardRow* form =
        ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(card->GetCardConfig().turnid);
    if (const NodePtr cell = FindNode("datagrid_card_preview_2")) cell->SetVisible(form);
    if (!form) return Write("lbl_lv_2", "");
    Write("lbl_lv_2", TextWith("s_tip_9020", form->maxlevel));
    ShowPicture("datagrid_card_preview_2", *form);
  }

  // What it costs: each entry stands in the slot of its own place in the list.

  NodePtr SlotNode(std::size_t slot) const {
    return FindNode(fmt::format("datagrid_jinjie_material_{}", slot + 1));
  }

  void ReadPrice() {
    std::size_t place = 0;
    for (const std::string_view cost : YRUtils::split(price->sneedcard, ",")) {
      // Silver uses up a place as well. With "X,A_5000,Y" X goes to slot 0, silver becomes 5000,
      // slot 1 keeps its default and Y goes to slot 2.
      const std::size_t slot = place++;
      // Cuts off the letter and the separator, so "A_5000" leaves "5000". Silver is read at
      // whatever place it stands, while other entries beyond the last slot are dropped.
      if (cost.starts_with('A'))
        silver = YRUtils::ToNumber(cost.substr(2));
      else if (slot < materials.size())
        materials[slot] = AdvanceMaterial::From(cost);
    }
  }

  void ShowMaterial(std::size_t slot) const {
    const AdvanceMaterial& material = materials[slot];
    const NodePtr node = SlotNode(slot);
    if (!node) return;
    node->SetVisible(material.kind != AdvanceMaterial::Kind::None);
    const AwardDisplay shown = YRUtils::Get_Award_By_Config(material.AsAward());
    const bool isCard = material.kind == AdvanceMaterial::Kind::Card;
    PartOf<CZAVSprite>(*node, "spt_border")->SetSpriteNameUsingBatch(shown.frame);
    // The lowest level is mentioned only above 1, because a demand for level 1 would tell the
    // player nothing.
    SetText(*node, "node_container_desc",
            isCard && material.lowestLevel > 1 ? TextWith("s_tip_9015", material.lowestLevel, shown.name)
                                               : shown.name);
    PartOf(*node, "node_num")->SetVisible(!isCard);
    const auto picture = PartOf<CZAVSprite>(*node, "spt_icon");
    // Three cases: an item shows its own picture, a card slot with a choice shows what was chosen,
    // and one without shows the prompt choose_card.
    if (!isCard)
      picture->SetSpriteFilePathRelative(shown.picture);
    else if (material.IsThere())
      picture->SetSpriteFilePathRelative(PictureOfChosen(material));
    else
      picture->SetSpriteNameUsingBatch("choose_card");
    if (isCard) return;
    const auto count = PartOf<CZAVLabel>(*node, "lbl_num");
    count->SetString(fmt::format("{}/{}", YRCacheManager::GetItemBagDataModel().GetItemCount(material.id),
                                 material.count));
    // The colour comes from the same IsThere that the advance checks, so a red count marks a slot
    // that would stop it.
    count->SetColor(material.IsThere() ? Theme::ink : Theme::red);
  }
  static std::string PictureOfChosen(const AdvanceMaterial& material) {
    if (material.standIn != 0)
      return YRUtils::GetPropPicUrl(
          ModelManager::GetJsonModel(YRDefine::JSON::item_define)[material.standIn].icon);
    const CardPtr chosen = YRCacheManager::GetBagDataModel().GetCardItemByCardUId(material.chosenCard);
    // Builds an award text to reuse its picture lookup: card 12 of type 1 becomes "C_12_1_1".
    return YRUtils::Get_Award_By_Config(fmt::format("C_{}_{}_1", chosen->GetCardID(), chosen->GetCardType()))
        .picture;
  }

  // Choosing a card for a slot.

  void OnMaterialItemClickHandler(CZAVNode& item) {
    // The clickable node has the same name in each slot, so its parent tells which slot was meant.
    for (std::size_t slot = 0; slot < materials.size(); ++slot)
      if (item.GetParent() == SlotNode(slot).get()) return ChooseFor(slot);
  }

  void ChooseFor(std::size_t slot) {
    // Items are taken from the bag by count, so there is nothing to choose for them.
    if (materials[slot].kind != AdvanceMaterial::Kind::Card) return;
    std::vector<CardOrItem> candidates = CandidatesFor(materials, slot, *card);
    if (candidates.empty()) return YRUtils::ShowNotice("s_tip_9022");
    YRUtils::ShowCommonSelectCardWin(*this, std::move(candidates), [this, slot](const CardOrItem& entry) {
      SelectedCardCallback(slot, entry);
    });
  }

  void SelectedCardCallback(std::size_t slot, const CardOrItem& entry) {
    // Sets one of the two fields and clears the other, so that a new choice replaces the old one
    // and the slot isn't paid for with both a card and an item.
    const auto* chosen = std::get_if<CardPtr>(&entry);
    materials[slot].chosenCard = chosen ? (*chosen)->GetCardUUID() : 0;
    materials[slot].standIn = chosen ? 0 : std::get<ItemPtr>(entry)->GetItemID();
    ShowMaterial(slot);
  }

  // The advance.

  void OnJinjieClickHandler() {
    if (!card) return;
    if (YRCacheManager::GetRoleInfoModel().GetYinliangNum() < silver)
      return YRUtils::ShowNotificationNormal(
          fmt::format("{}{}", XMLManager::GetString("money_not_enough"), silver));
    std::vector<std::int64_t> given;
    std::string standIns;
    for (const AdvanceMaterial& material : materials) {
      // The first slot that is not filled ends the attempt before anything is sent.
      if (!material.IsThere()) return YRUtils::ShowNotice("s_tip_9016");
      if (material.chosenCard) given.push_back(material.chosenCard);
      if (material.standIn)
        standIns += fmt::format("{}{}_{}_{}", standIns.empty() ? "" : ",", material.origin, material.cardType,
                                material.standIn);
    }
    Ask(YRBridge::SendCardAdvance_1179, card->GetCardUUID(), given, standIns);
  }

  // Runs on the server's reply, so the effect does not start for an advance still unanswered. The
  // result window receives the same card pointer that this window was opened with.
  void PlayEffectHandler() {
    effect->SetVisible(true);
    animation->Play();
    After(effectTime,
          [this] { YRUtils::ReplaceBy(*this, UIView::UIJinJieResult, Param::jinjie_result_info(card)); });
  }
};
REGISTER_LOGIC(YRJinJieLogic);
