/*
 * Shows the couple, their rank and intimacy, and offers the deeds of TwoHearts::deeds, or shows a
 * different node to a single player. LoadControl chooses between the two and RefreshAllItems fills
 * the married one from the marriage model. A press on a deed goes through OnDeed, which asks first
 * when it costs yuanbao, to DoInteractive, which checks the day's limit and the purse and opens
 * the window for the deed. No request is sent from here; that window gets only the deed's key.
 */
#include "common/NodeEffects.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Marriage.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/marriage/Doors.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/MarriageTabs.h"
#include "module/marriage/TwoHearts.h"
#include "module/marriage/Views.h"
#include "protocol/requests/Marriage.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/RankPlace.h"

/// Married life: how close the two have grown, and what they may do together today.
class YRMarriageIntimateLogic final : public ZAVUILogicExtend, public MarriagePages {
  Child<CZAVNode> single{*this, "node_single"}, married{*this, "node_marriaged"},
      husband{*this, "datagrid_card_small_husband"}, wife{*this, "datagrid_card_small_wife"};
  Child<CZAVLabel> rank{*this, "lbl_rank"}, intimacy{*this, "lbl_progress_intimacy"},
      level{*this, "lbl_extent"}, bonus{*this, "lbl_addition1"}, done{*this, "label_number_seq"};
  Child<CZAVProgressBar> progress{*this, "progress_intimacy"};
  Child<CZAVSprite> picture{*this, "spt_intimacy"};

  static YRMarriageCacheModel& Model() { return YRCacheManager::GetMarriageCacheModel(); }
  // A deed without a price in the table falls back to the amount of a default InteractPrice.
  static int PriceOf(int deed) {
    return ModelManager::GetJsonModel(YRDefine::JSON::marriage_interact)
        .GetPriceById(deed)
        .value_or(InteractPrice{})
        .amount;
  }
  /// In the court it is the second deed that sets the price in silver, and the third that in yuanbao.
  static int SilverPrice() { return PriceOf(2); }
  // The later deeds are priced by kind and not by their own id: fxmt (5) costs what qqww (2) does,
  // and lhtc (6) what wsyy (3) does.
  static int YuanbaoPrice() { return PriceOf(3); }
  // Three for everybody plus the dear of the current VIP level: with a dear of 2 that makes 5.
  static int MostADay() {
    constexpr int forAll = 3;
    return forAll + YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().dear;
  }

  void RegisterCallback() override {
    for (const TwoHearts::Deed& deed : TwoHearts::deeds)
      OnClick(fmt::format("btn_{}", deed.key), [this, &deed] { OnDeed(deed); });
    // The names are read at the click, so a card always opens for the couple as the model knows it
    // then.
    OnClick("datagrid_card_small_husband", [this] { OpenCard(Model().GetMarriageInfo().husband_role_name); });
    OnClick("datagrid_card_small_wife", [this] { OpenCard(Model().GetMarriageInfo().wife_role_name); });
    OnClick("btn_magnifier", [this] { YRUtils::OpenOver(*this, UIView::marriage_intimate_introduction); });
    Follow(&YRMarriageIntimateLogic::LoadControl);
  }
  void OpenCard(std::string_view name) { YRUtils::OpenInteractLogic(name, GetRootLogic()); }

  void LoadControl() {
    const bool isSingle = Model().IsSingle();
    single->SetVisible(isSingle);
    married->SetVisible(!isSingle);
    // A single player has no couple to show, so the married node is left unfilled while it is
    // hidden.
    if (!isSingle) RefreshAllItems();
  }
  void RefreshAllItems() {
    const auto& couple = Model().GetMarriageInfo();
    const ShownCouple shown = YRUIUtils::OwnMarriage();
    ShowPartner(*husband, "lbl_husband", shown.husband);
    ShowPartner(*wife, "lbl_wife", shown.wife);
    rank->SetString(YRUIUtils::PlaceInWords(couple.lovers_rank));
    intimacy->SetString(std::to_string(couple.intimate_val));
    ShowLevel(couple.intimate_val);
    // Done today against the limit, such as "2/5".
    done->SetString(fmt::format("{}/{}", couple.interaction_num, MostADay()));
    for (const TwoHearts::Deed& deed : TwoHearts::deeds)
      if (deed.cost != TwoHearts::Cost::Nothing)
        SetText(*GetView(), fmt::format("lbl_price_{}", deed.key),
                deed.cost == TwoHearts::Cost::Silver ? SilverPrice() : YuanbaoPrice());
  }
  /// The name stands in one line on a plate of its own.
  void ShowPartner(CZAVNode& card, std::string_view nameLabel, const ShownPlayer& partner) {
    // The width that the name may take. The text has to be set before ShrinkInto, which fits the
    // label to what it holds.
    constexpr float room = 130;
    YRUIUtils::ShowPlayer(card, partner);
    // Comes after ShowPlayer has filled the card, since the name is written to nameLabel and would
    // otherwise stand there twice.
    YRUIUtils::ShowNameNodeInSmallCardNode(card, false);
    const auto name = PartOf<CZAVLabel>(*GetView(), nameLabel);
    name->SetString(partner.name);
    YRUtils::ShrinkInto(*name, room);
  }
  void ShowLevel(int value) {
    const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy);
    const IntimacyProgress reached = levels.GetProgressInfo(value);
    progress->ChangeTo(reached.GetPercent());
    level->SetString(reached.name);
    if (!reached.buff.empty()) bonus->SetString(TwoHearts::FirstBonus(reached.buff));
    // The number of levels whose threshold is reached, which is also the number of the picture.
    // With thresholds 0, 100 and 300, a value of 150 gives 2 and so intimacy_2.png. Below the
    // lowest threshold it is 0, and the picture is hidden.
    const auto number = std::ranges::count_if(
        levels.GetAllItems(), [value](const IntimacyRow* one) { return one->intimacy <= value; });
    picture->SetVisible(number > 0);
    picture->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/marriage/intimacy_{}.png", number));
  }

  // Together.

  void OnDeed(const TwoHearts::Deed& deed) {
    if (deed.cost != TwoHearts::Cost::Yuanbao) return DoInteractive(deed);
    // Only yuanbao needs a question. The deed can be captured by reference because deeds is a
    // constant that outlives every window; the limit and the purse are checked after the answer,
    // in DoInteractive.
    YRUtils::OpenConfirmBuyLogic(*this,
                                 {.text = [] { return TextWith("marriage_msg_hudong", YuanbaoPrice()); },
                                  .stands = [] { return !Model().IsSingle(); },
                                  .answer = [this, &deed] { DoInteractive(deed); }});
  }
  void DoInteractive(const TwoHearts::Deed& deed) {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    // The count is of deeds already done: with a limit of 3, the third is allowed at 2 and the
    // next refused at 3.
    if (Model().GetMarriageInfo().interaction_num >= MostADay())
      return YRUtils::ShowNotice("marriage_interact_max_limit");
    if (deed.cost == TwoHearts::Cost::Silver && role.GetYinliangNum() < SilverPrice())
      return YRUtils::ShowNotice("mall_buy_yl_too_little");
    if (deed.cost == TwoHearts::Cost::Yuanbao && role.GetYuanbaoNum() < YuanbaoPrice())
      return YRUtils::ShowNotice("mall_buy_yb_too_little");
    YRUtils::OpenOver(*this, UIView::marriage_lovers_interaction,
                      Param::marriage_operate_param({.type = std::string(deed.key)}));
  }

  // Around the tab.

  /// The same window has the letter of parting, and the notice that only a single player can use.
  MarriageControls GetControls() const override {
    // The left button stays hidden, as its text is left empty.
    return {.right = Model().IsSingle() ? "marriage_btnname_notice" : "marriage_btnname_divorce"};
  }
  void OnRight() override { YRUtils::OpenOver(*this, UIView::marriage_divorce_buy); }
};
REGISTER_LOGIC(YRMarriageIntimateLogic);
