/*
 * Runs upgrade attempts for the costume that was worn when the window opened. `Refresh` shows the
 * present and next values and notes whether the material suffices; the button checks that, stores
 * the level and asks the server. The reply goes to `OnUpgraded`, which moves the star. Once
 * placed, the star is driven by these replies and not by `Refresh`, so `luckShown` has to keep
 * step with its position.
 */
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/Material.h"
#include "protocol/requests/Costumes.h"
#include "util/people/Costumes.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"

namespace {

/// The star climbs this far, from where it stands without luck, while luck gathers.
constexpr float gaugeHeight = 90;
constexpr Point gaugeFoot{465, 100};

}  // namespace

/// Raises the worn costume by one level. It may fail; then there is more luck the next time.
class YRClothUpgradeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> star{*this, "sp_star_inset"};
  // Fixed for the life of the window, even if another costume is put on meanwhile.
  const int costumeId = Costume::GetWornId();
  const YRFashionJsonModel& levels = ModelManager::GetJsonModel(YRDefine::JSON::dic_fashion);
  int levelAtStart = 0;  // of the attempt under way
  float luckShown = 0;   // how high the star stands
  bool isMaterialEnough = false;

  void RegisterCallback() override {
    YRUtils::StayOpenWhile(*this, [this] { return Costume(costumeId).CanBeWorn(); }, "cloth_run_out");
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_upgrade", [this] {
      if (!isMaterialEnough) return YRUtils::ShowNotice("not_enough_material");
      // Kept before asking, as the record may already hold the new level when the reply is
      // handled.
      levelAtStart = Costume(costumeId).record.lv;
      Ask(YRBridge::SendCostumeUpgrade_1504, costumeId);
    });
    OnReply(YRBridge::SendCostumeUpgrade_1504, &YRClothUpgradeLogic::OnUpgraded);
    Follow(&YRClothUpgradeLogic::Refresh);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const ClothInfo record = Costume(costumeId).record;
    luckShown = HeightOf(record.lucky, record.lv);
    star->SetPosition(star->GetPositionX(), star->GetPositionY() + luckShown);
  }

  void Refresh() {
    const Costume costume(costumeId);
    const CostumeBonus own = costume.GetBonus(), now = costume.GetUpgradeBonus();
    const int next = costume.record.lv + 1;
    // The costume's own bonus counts on both sides: own 100 with 20 now and 30 next shows 120 and
    // 130.
    Write("lbl_atk_init", "str_cloth_upgrade_atk", own.attack + now.attack);
    Write("lbl_def_init", "str_cloth_upgrade_def", own.defence + now.defence);
    const bool isHighest = next > Costume::highestLevel;
    FindNode<CZAVBtn>("btn_upgrade")->Enable(!isHighest);
    FindNode("node_material")->SetVisible(!isHighest);
    if (isHighest) {
      SetText(*GetView(), "lbl_atk_upgrade", XMLManager::GetString("cloth_highest"));
      SetText(*GetView(), "lbl_def_upgrade", "");
    } else {
      const CostumeBonus then = levels.GetAtkValAndDefValByLv(next);
      Write("lbl_atk_upgrade", "str_cloth_upgrade_atk", own.attack + then.attack);
      Write("lbl_def_upgrade", "str_cloth_upgrade_def", own.defence + then.defence);
    }
    isMaterialEnough = ShowMaterial(*this, levels.GetItemCountWithLv(next), "dt_head", "lbl_cost");
    FindNode<CZAVLabel>("lbl_lucky_val")->SetString(std::to_string(costume.record.lucky));
  }

  void Write(std::string_view label, std::string_view caption, std::int64_t value) const {
    FindNode<CZAVLabel>(label)->SetString(fmt::format("{}{}", XMLManager::GetString(caption), value));
  }

  void OnUpgraded(const YRBridge::CostumeUpgrade_1504& attempt) {
    if (attempt.result == 1) {
      YRUtils::ShowNotice("str_cloth_upgrade_succ", levelAtStart + 1);
      luckShown = 0;
      star->RunAction(MoveTo(0.5, gaugeFoot));
    } else {
      YRUtils::ShowNotice("str_cloth_upgrade_fail_msg", attempt.value);
      // The reply's `value` is used as a gain: its height is added to where the star stands.
      Climb(HeightOf(attempt.value, levelAtStart));
    }
  }

  // Luck.

  float HeightOf(int luck, int level) const {
    constexpr int luckOfOne = 12;
    // If the table gives 10, full is 10 * 12 = 120, and luck of 40 stands at 90 * 40 / 120 = 30. A
    // count of 0 gives height 0 and avoids a division by zero.
    const int full = levels.GetMaxNeedCountWithLv(level) * luckOfOne;
    return full > 0 ? gaugeHeight * static_cast<float>(luck) / static_cast<float>(full) : 0;
  }

  void Climb(float step) {
    // A step that would pass the top is left out whole: at 80, a step of 15 leaves both the star
    // and `luckShown` at 80.
    if (step <= 0 || luckShown + step > gaugeHeight) return;
    luckShown += step;
    star->RunAction(MoveBy(0.5, {0, step}));
  }
};
REGISTER_LOGIC(YRClothUpgradeLogic);
