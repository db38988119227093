/*
 * Shows the worn costume with its bonuses and skill, and opens the windows that change, extend,
 * upgrade or wash it. `RefreshUI` takes one `Costume` and passes it to the helpers, so that
 * figure, numbers and skill describe the same one; `Follow` registers it as the refresh. The page
 * keeps no costume of its own: the handlers that need the worn one ask for it at the tap.
 */
#include <fmt/format.h>

#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/Figure.h"
#include "module/wardrobe/Views.h"
#include "util/Screen.h"

/// The wardrobe's first page: what the player wears, and what can be done to it.
class YRClothMainLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};

  void RefreshUI() {
    const Costume costume = Costume::Worn();
    ShowFigure(*this, costume, true);
    ShowBonus("lbl_atk_init", "dict_2_A", costume.GetBonus().attack);
    ShowBonus("lbl_def_init", "dict_2_B", costume.GetBonus().defence);
    ShowBonus("lbl_atk_upgrade", "dict_2_A", costume.GetUpgradeBonus().attack);
    ShowBonus("lbl_def_upgrade", "dict_2_B", costume.GetUpgradeBonus().defence);
    ShowSkill(costume);
  }

  void RegisterCallback() override {
    OnClick("btn_close_cloth", [this] { YRUtils::GoBack(*this); });
    OnClick("btn_charge", [this] {
      YRUtils::OpenOver(*this, YRDefine::UIView::UIClothSelect);
      // The window learns its costume only after it has been opened, as it has to be found by name
      // first.
      if (auto* purchase = FindLogic<ClothPurchase>("YRClothSelectLogic"))
        purchase->SetCurClothInfo(Costume::Worn().row);
    });
    OnClick("btn_cloth", [this] { YRUtils::LeaveFor(*this, UIView::UIRoleCloth); });
    OnClick("btn_upgrade", [this] {
      if (Costume::Worn().IsPlain()) return YRUtils::ShowNotice("str_cloth_default_upgrade");
      YRUtils::OpenOver(*this, YRDefine::UIView::UIRoleClothUpgrade);
    });
    OnClick("btn_wash", [this] {
      // Washing needs a skill to replace, so a costume without one gets a notice and the window
      // stays closed.
      if (!Costume::Worn().skill) return YRUtils::ShowNotice("str_cloth_default_wash");
      YRUtils::OpenOver(*this, YRDefine::UIView::UIRoleClothWash);
    });
    Follow(&YRClothMainLogic::RefreshUI);
  }

  void Write(std::string_view label, std::string_view text) const {
    if (const auto node = FindNode<CZAVLabel>(label)) node->SetString(text);
  }
  // A caption "ATK" and a value of 120 give "ATK+120".
  void ShowBonus(std::string_view label, std::string_view caption, std::int64_t value) const {
    Write(label, fmt::format("{}+{}", XMLManager::GetString(caption), value));
  }

  void ShowSkill(const Costume& costume) const {
    const CardSkillRow* skill = costume.skill;
    const std::string_view none = XMLManager::GetString("rank_desc_empty");
    Write("lbl_skill_name", skill ? skill->name : none);
    Write("lbl_skill_desc", skill ? skill->desc : "");
    FindNode<CZAVLabel>("lbl_skill_name")
        ->SetColor(YRDefine::ClothSkillQualityColor(skill ? skill->nquality : 1));
    // More time can be bought from here only for a costume that has a skill and isn't already hers
    // for good.
    FindNode<CZAVBtn>("btn_charge")->Enable(skill && !costume.IsForEver());
  }
};
REGISTER_LOGIC(YRClothMainLogic);
