#include <fmt/format.h>

#include <tuple>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "module/draws/Doors.h"
#include "module/draws/Selection.h"
#include "module/draws/Views.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardFaceParts.h"

using ModelManager::GetJsonModel;

/// The atlas of the cards that can advance.
class YRTuJianLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::xuanxiu); });
  }
};
REGISTER_LOGIC(YRTuJianLogic);

/// Its cards, camp by camp.
class YRTuJianVerLogic final : public RowList<const AdvanceRow*> {
  void RegisterCallback() override { OnRowClick("sprite_card", &YRTuJianVerLogic::OnCardClick); }

  std::vector<const AdvanceRow*> Rows() override {
    std::vector<const AdvanceRow*> rows;
    for (const AdvanceRow& row : GetJsonModel(YRDefine::JSON::TuJianCard).GetAllCards()) rows.push_back(&row);
    std::ranges::sort(rows, {},
                      [](const AdvanceRow* row) { return std::tuple(CardOf(*row).group, row->ncardid); });
    return rows;
  }
  static const CardRow& CardOf(const AdvanceRow& row) {
    return GetJsonModel(YRDefine::JSON::card_define).GetCardInfoById(row.ncardid);
  }

  void FillCell(CZAVDataGrid& cell, const AdvanceRow* const& row) override {
    PartOf<CZAVSprite>(cell, "sprite_card")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(row->sicon));
    SetText(cell, "label_name", CardOf(*row).cname);
  }

  void OnCardClick(const AdvanceRow* const& row) {
    YRUtils::OpenOver(*this, UIView::UIJueXin, Param::UIJueXin(row));
  }
};
REGISTER_LOGIC(YRTuJianVerLogic);

/// What one of them becomes, and the cards and items that this needs.
class YRJueXinLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const AdvanceRow* const advance = YRUtils::Given(*this, Param::UIJueXin);

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!advance) return;
    const CardRow& card = GetJsonModel(YRDefine::JSON::card_define).GetCardInfoById(advance->ncardid);
    ShowCard(0, card.turnid, card.type, 1);
    constexpr float levelOnLargerFace = 1.5;
    if (const NodePtr face = FindNode("grid_0")) PartOf(*face, "node_level")->SetScale(levelOnLargerFace);

    const Fields materials{advance->sneedcard, ","};
    for (std::size_t i = 0; i < materials.size(); ++i) {
      const Fields material{materials[i], "_"};
      const int place = static_cast<int>(i) + 1;
      if (material[0] == "b")
        ShowCard(place, material.Number(1), static_cast<int>(material.Number(3)),
                 static_cast<int>(material.Number(4)));
      else if (material[0] == "D")
        ShowItem(place, GetJsonModel(YRDefine::JSON::item_define)[material[1]], material.Number(2));
    }
  }

  NodePtr Place(int number, std::string_view name) const {
    const NodePtr face = FindNode(fmt::format("grid_{}", number));
    if (face) face->SetVisible(true);
    if (const auto label = FindNode<CZAVLabel>(fmt::format("lbl_{}", number))) label->SetString(name);
    return face;
  }

  void ShowCard(int place, std::int64_t id, int type, int level) const {
    const CardRow* const row = YRUtils::FindCardRow(id, type);
    if (!row) return;
    const NodePtr face = Place(place, row->cname);
    if (!face) return;
    const auto card = std::make_shared<YRCardItemModel>();
    card->SetCardID(row->cid);
    card->SetCardType(type);
    card->SetCardLevelForCopy(level);
    card->PrepareCardConfig(*row);
    YRUIUtils::SetInfoInCardInfoNode(*face, card);
    YRUIUtils::SetLevelLabelInCardInfoNode(*face, level);
    SetCardVisible(*face);
  }

  void ShowItem(int place, const ItemRow& item, std::int64_t count) const {
    const NodePtr face = Place(place, fmt::format("{} x{}", item.name, count));
    if (!face) return;
    YRUIUtils::SetStarsByCountInCardInfoNode(*face, item.quality);
    YRUIUtils::SetCardFrameSpriteInCardInfoNode(*face, item.quality);
    YRUIUtils::SetGroupSpriteInCardInfoNode(*face, "prop_group_icon.png");
    PartOf<CZAVSprite>(*face, "spt_role_image")
        ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(item.icon, YRDefine::cardPicType::whole));
    SetCardVisible(*face);
    PartOf(*face, "node_level")->SetVisible(false);
  }

  /// So small, the face has room for its picture, its stars and its level.
  static void SetCardVisible(CZAVNode& face) {
    for (const char* part :
         {"lbl_role_name", "node_Grid", "node_equip_attr", "progressbar_exp", "spt_card_type"})
      PartOf(face, part)->SetVisible(false);
    PartOf(face, "node_level")->SetScale(2);
  }
};
REGISTER_LOGIC(YRJueXinLogic);
