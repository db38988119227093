/*
 * Washes or upgrades the skill of the costume that was worn when the window opened. The radio
 * buttons call `ChangeMode`, which accepts the change or puts it back; `Refresh` then fills the
 * window for one mode and sets the flags that the buttons consult. `shown` is the mode last drawn
 * and decides what `OnDoClick` sends. The reply handlers only give a notice, while the figures
 * follow through `Refresh`.
 */
#include "data/config/Cards.h"
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/Material.h"
#include "protocol/requests/Costumes.h"
#include "util/people/Costumes.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/OneOf.h"

/// The skill of the worn costume: washing gives it another one at random, an upgrade raises the one it has.
/// An upgrade may be protected, or made certain, by an item.
class YRClothWashLogic final : public ZAVUILogicExtend {
  enum Mode : std::uint8_t { Wash, Upgrade };
  enum class Help : std::uint8_t { None, Protection, Certainty };

  HiddenTaskIcon taskIcon{*this};
  OneOf mode{*this, {"btn_radio_reset", "btn_radio_upgrade"}, [this](int) { ChangeMode(); }};
  const int costumeId = Costume::GetWornId();
  const YRFashionSkillJsonModel& prices = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth_skill);
  bool isMaterialEnough = false, isProtectCountEnough = false, isSuperCountEnough = false;
  int shown = Wash;  // the mode
  Help help = Help::None;
  std::string chance, bonus;  // of an upgrade, in per cent

  void RegisterCallback() override {
    YRUtils::StayOpenWhile(*this, [this] { return Costume(costumeId).CanBeWorn(); }, "cloth_run_out");
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_do", &YRClothWashLogic::OnDoClick);
    OnClick("btn_help", [this] {
      YRUtils::OpenCommonTipsLogic(this, nullptr, XMLManager::GetString("str_cloth_wash_info"), "");
    });
    RegisterMessageFunc("btn_check", MFT_ClickDown, [this] {
      Choose(Help::Protection, isProtectCountEnough, "str_cloth_skil_no_enough_protect");
    });
    RegisterMessageFunc("btn_super_check", MFT_ClickDown, [this] {
      Choose(Help::Certainty, isSuperCountEnough, "str_cloth_skil_no_enough_Super");
    });
    OnReply(YRBridge::SendCostumeSkillUpgrade_1505, &YRClothWashLogic::OnSkillUpgraded);
    // Taken as the raw pack, because `OnSkillReset` looks at the error code itself.
    OnMessage(YRBridge::SendCostumeSkillReset_1506, &YRClothWashLogic::OnSkillReset);
    Follow(&YRClothWashLogic::Refresh);
  }

  void CustomInitializeAfterDataAndResLoaded() override { mode.Choose(Wash); }

  // What is to be done.

  static const CardSkillRow* NextLevelOf(const Costume& costume) {
    // Null means that there is no higher level; callers take it as the sign to stay with washing.
    return ModelManager::GetJsonModel(YRDefine::JSON::card_skill).CheckIsMaxLV(costume.record.skill).second;
  }

  void ChangeMode() {
    // Nothing to do when the buttons agree with what is shown, as after the step back below.
    if (mode.Get() == shown) return;
    if (mode.Get() == Upgrade && !NextLevelOf(Costume(costumeId))) {
      mode.Choose(shown);
      return YRUtils::ShowNotice("str_cloth_wash_maxlv");
    }
    // Help chosen on an earlier visit to the upgrade isn't carried over, since it costs items.
    help = Help::None;
    Refresh();
  }

  void Refresh() {
    const Costume costume(costumeId);
    const CardSkillRow* next = NextLevelOf(costume);
    if (!next) mode.Choose(Wash);  // it has just reached its highest level
    shown = mode.Get();
    const bool upgrades = shown == Upgrade;
    for (const char* name : {"node_pro", "node_super", "lbl_protect_per", "lbl_fail_tag"})
      FindNode(name)->SetVisible(upgrades);
    ShowSkill("lbl_skill_name_before", "lbl_skill_desc_before", costume.skill);
    // Without a next level the mode has been set to `Wash` above, so `next` is there whenever this
    // dereferences it.
    upgrades ? ShowUpgrade(costume, *next) : ShowWash(costume);
  }

  void ShowWash(const Costume& costume) {
    Write("lbl_skill_name_after", "");
    Write("lbl_skill_desc_after", XMLManager::GetString("str_cloth_wash_random"));
    // Washing is priced by the level of the present skill, an upgrade by the level it leads to.
    const int level = costume.GetSkillLevel();
    isMaterialEnough = ShowMaterial(*this, prices.GetWashCountWithLv(level), "dt_material", "lbl_cost1");
    Write("lbl_suc_per", PerCent(prices.GetWashSuccessPercentWithLv(level)));
  }

  void ShowUpgrade(const Costume& costume, const CardSkillRow& next) {
    ShowSkill("lbl_skill_name_after", "lbl_skill_desc_after", &next);
    const int level = next.level;
    isMaterialEnough = ShowMaterial(*this, prices.GetUpgradeCountWithLv(level), "dt_material", "lbl_cost1");
    isProtectCountEnough =
        ShowMaterial(*this, prices.GetUpgradeProtectCountPercentWithLv(level), "dt_protect", "lbl_cost2");
    isSuperCountEnough = ShowMaterial(*this, prices.GetSabsoluteCountWithLv(level), "dt_super", "lbl_cost3");
    chance = PerCent(prices.GetUpgradeSuccessPercentWithLv(level));
    // With a rate of 0.02 and `wash` at 5 the bonus is 0.1, that is 10 per cent.
    bonus = "+" + PerCent(prices.GetUpgradeProtectPercentWithLv(level) * costume.record.wash);
    const bool hasRunOut = (help == Help::Protection && !isProtectCountEnough) ||
                           (help == Help::Certainty && !isSuperCountEnough);
    // Items may have been spent since the choice; without this the next request would still ask
    // for help she can't pay for.
    if (hasRunOut) help = Help::None;
    ShowHelp();
  }

  void ShowSkill(std::string_view name, std::string_view description, const CardSkillRow* skill) const {
    Write(name, skill ? skill->name : "");
    Write(description, skill ? skill->desc : "");
    FindNode<CZAVLabel>(name)->SetColor(YRDefine::ClothSkillQualityColor(skill ? skill->nquality : 1));
  }
  void Write(std::string_view label, std::string_view text) const {
    FindNode<CZAVLabel>(label)->SetString(text);
  }
  static std::string PerCent(double part) { return ShownValue(part * 100).text + "%"; }

  // An upgrade is helped by one of two things.

  void Choose(Help wanted, bool isThere, std::string_view whenNot) {
    // A second tap on the same help drops it, and a tap on the other replaces it, so the two are
    // never on together.
    if (isThere)
      help = help == wanted ? Help::None : wanted;
    else
      YRUtils::ShowNotice(whenNot);
    // Redrawn after a refusal too, so that the box shows `help` again and not the tap.
    ShowHelp();
  }

  void ShowHelp() const {
    const bool isProtected = help == Help::Protection, isCertain = help == Help::Certainty;
    FindNode<CZAVBtn>("btn_check")->Select(isProtected);
    FindNode<CZAVBtn>("btn_super_check")->Select(isCertain);
    YRUIUtils::SetSelectSpriteInBigCardNode(*FindNode("dt_protect"), isProtected);
    YRUIUtils::SetSelectSpriteInBigCardNode(*FindNode("dt_super"), isCertain);
    // With protection the bonus stands beside an unchanged chance; with certainty it goes blank,
    // as the chance then reads 100%.
    Write("lbl_protect_per", isProtected ? bonus : isCertain ? "" : "+0%");
    Write("lbl_suc_per", isCertain ? "100%" : chance);
  }

  // The server's part.

  void OnDoClick() {
    // This covers the base cost of either mode; the items that help are checked in `Choose` and
    // again in `ShowUpgrade`.
    if (!isMaterialEnough) return YRUtils::ShowNotice("not_enough_material");
    if (shown == Wash)
      WashSkill();
    else
      Ask(YRBridge::SendCostumeSkillUpgrade_1505, costumeId, help == Help::Protection,
          help == Help::Certainty);
  }

  /// The window opens with the wash, and comes back to it after the last upgrade. Who only wants to raise her
  /// skill further must not lose it to that.
  void WashSkill() {
    const Costume costume(costumeId);
    // Captures only the window, not the local `costume`, because the prompt may call it after this
    // method has returned.
    const auto wash = [this] { Ask(YRBridge::SendCostumeSkillReset_1506, costumeId); };
    // At level 1 or below no raised level can be lost, so no question is asked. Above it the
    // prompt stands only while the record still holds the skill it named.
    if (costume.GetSkillLevel() <= 1) return wash();
    YRUtils::OpenWormTipsLogic(
        *this,
        {.text = TextWith("cloth_ask_wash", costume.skill->name),
         .stands = [this, skill = costume.record.skill] { return Costume(costumeId).record.skill == skill; },
         .answer = wash});
  }

  void OnSkillUpgraded(const YRBridge::CostumeSkillUpgrade_1505& upgrade) {
    YRUtils::ShowNotice(upgrade.result == 1 ? "str_cloth_skil_upgrade_succ" : "str_cloth_upgrade_fail");
  }

  /// A refusal too reads as a failure; what has come of a lost one is seen in the skill.
  void OnSkillReset(ZAVByteArray& pack) {
    // No answer is not a refusal: whether the wash took place isn't known here, so neither notice
    // would fit.
    if (pack.GetErrCode() == Refusals::noAnswer) return;
    const auto* wash = ReplyOf<YRBridge::CostumeSkillReset_1506>(pack);
    if (wash && wash->result == 1)
      YRUtils::ShowNotice("str_cloth_reset_succ", Costume(costumeId).record.lv);
    else
      YRUtils::ShowNotice("str_cloth_reset_fail");
  }
};
REGISTER_LOGIC(YRClothWashLogic);
