#include <fmt/format.h>

#include "common/YRMusicManager.h"
#include "data/config/Farm.h"
#include "define/Sounds.h"
#include "module/farm/Bed.h"
#include "module/farm/FarmAnimations.h"
#include "module/farm/FarmScreen.h"
#include "module/farm/Harvest.h"
#include "module/farm/Neighbours.h"
#include "module/farm/PlotPanels.h"
#include "module/farm/RecordShow.h"
#include "module/farm/Views.h"
#include "module/mansion/MansionHub.h"
#include "protocol/requests/Farm.h"
#include "protocol/requests/Session.h"
#include "session/pushes/FarmFriends.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

/// A finger that has wandered off was pulling, not tapping.
bool IsTap(const Touch& touch) { return Distance(touch.start, touch.position) < 20; }

}  // namespace

/// The farm of the mansion, the player's own or a friend's: twelve plots in which she sows, waters, weeds and
/// pulls out what is ripe.
class YRMansionFarmLogic final : public ZAVUILogicExtend, public FarmScreen {
  HiddenTaskIcon taskIcon{*this};
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();
  Farm::Beds beds;
  Farm::PlotPanels panels{*this};
  Farm::Neighbours neighbours{*this,
                              {.leave = [this] { Choose(nullptr); }, .arrive = [this] { ShowPlots(); }}};
  Need plots{*this,
             [this, isTold = ToldBy(YRBridge::SendFarmVisit_1400, YRBridge::Push::farmPlots)] {
               return neighbours.HasArrived() && isTold();
             },
             [this] { neighbours.LookAgain(); }};
  Farm::RecordShow records{*this};
  Farm::Harvest harvest{*this, beds, neighbours};

  FarmPlotPtr chosen;
  int sown = 0;  // the plot whose plant the model is still to have
  int care = 0;  // what she has done for a plant
  std::vector<Point> flowers;
  const YRDefine::View* sideScreen = nullptr;
  int sidePage = 0;

  bool IsVisit() const { return neighbours.IsVisit(); }

  void RegisterCallback() override {
    OnClick("btn_close_farm", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_milu", [this] { AskFor(UIView::UIMansionFarmMiLu); });
    OnClick("btn_shop", [this] { OnFarmShopClick(0); });
    OnClick("btn_depot", [this] { OpenSideScreen(UIView::UIMansionFarmDepot); });
    OnClick("btn_message", [this] {
      OpenSideScreen(IsVisit() ? UIView::UIMansionFarmFriendMessage : UIView::UIMansionFarmMessage);
    });
    for (const char* help : {"btn_farm_help", "sprite_farm_help"}) OnClick(help, &YRMansionFarmLogic::OnHelp);

    OnClick("node_farm_", &YRMansionFarmLogic::OnPlot);
    OnClick("greens_type_", &YRMansionFarmLogic::OnPlot);
    OnClick("sprite_farm_type_", &YRMansionFarmLogic::OnMark);
    OnClick("sprite_farm_plate_", &YRMansionFarmLogic::OnPlate);

    OnReply(YRBridge::SendFarmSecretsQuery_1390, &YRMansionFarmLogic::OnMayOpen);
    OnReply(YRBridge::SendPlotSeed_1391, &YRMansionFarmLogic::OnSown);
    OnReply(YRBridge::SendPlotCare_1394, &YRMansionFarmLogic::OnTended);
    OnReply(YRBridge::SendFriendPlotTheft_1401, [](std::string_view award) {
      YRUtils::ShowNotificationNormal(YRUtils::GetAwardStringByAward(award));
    });
    OnMessage(YRBridge::SendFriendPlotCare_1404, [this](ZAVByteArray& pack) {
      const auto* wages = ReplyOf<Farm::Wages>(pack);
      if (wages) return OnTended(*wages);
      for (const auto& bed : beds) bed->ShowAnew(IsVisit());  // its mark was taken away
    });
    AtLogin([this] { harvest.Forget(); });

    AtSetUp([this] { ShowPlots(); });
    OnEvent(YRDefine::Event::mansionFarmInfoChangeEvent, [this] {
      neighbours.OnPlots();
      ShowPlots();
    });
    Follow(&YRMansionFarmLogic::ShowClosedPlots);
    OnEvent(YRDefine::Event::mansionOneFarmInfoChangeEvent, &YRMansionFarmLogic::OnPlotsChanged);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    beds.Make(*FindNode("node_farm"), *this);
    ShowLight();
    After(0.3, [this] { Every(1, &YRMansionFarmLogic::Grow); });
  }

  void OnDestroy() override {
    if (IsVisit()) farm.SetMansionFarmNum(0);  // a friend's plots are not to be seen on her own farm
    farm.SetMansionFarmOpenType(0);
    farm.SetMansionFarmFriendName("");
    YRServerBridge::clearFriendTab();
    if (auto* mansion = FindLogic<MansionHub>()) mansion->InitFriendInfo();
  }

  void ShowLight() {
    const int weather = Farm::GetWeather();
    const auto picture = [weather](std::string_view thing) {
      return fmt::format("MIRELOT_M_RES/image/mansion/{}_{}.png", thing, weather);
    };
    FindNode<CZAVSprite>("spt_bg")->SetSpriteFilePathRelative(picture("farm_bg"));
    FindNode<CZAVBtn>("btn_close_farm")->SetNormalSprite(picture("farm_close"));
    for (const char* thing : {"btn_shop", "btn_milu", "btn_message", "btn_depot", "btn_friend"})
      FindNode(thing)->SetColour(Farm::LightOf(weather));
  }

  // Plots.

  bool IsKnown() const { return farm.GetMansionFarmNum() > 0; }

  void ShowPlots() {
    for (const auto& bed : beds) {
      const FarmPlotPtr plot = IsKnown() ? farm.GetMansionFarmTableByID(bed->number) : nullptr;
      plot ? bed->ShowOpen(plot, IsVisit()) : bed->Hide();
    }
    if (chosen) FollowChosen(beds.Find(chosen->farmId)->GetPlot());
    ShowClosedPlots();
    ShowButterfly();
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }
  /// What they wait for may have come.
  void ShowClosedPlots() {
    if (!IsKnown()) return;
    for (const auto& bed : beds)
      if (!bed->GetPlot())
        bed->ShowClosed(ModelManager::GetJsonModel(YRDefine::JSON::mansion_field)[bed->number], IsVisit());
  }

  /// It knows where flowers are in bloom.
  void ShowButterfly() {
    std::vector<Point> inBloom;
    for (const auto& bed : beds)
      if (bed->HasFlowers()) inBloom.push_back(bed->GetRoot() + Point{0, 80});
    if (inBloom == flowers) return;
    flowers = inBloom;
    YRMansionFarmAnimation::Flutter(*FindNode("spt_butterfly"), flowers);
  }

  /// She looks at a plot that the server names from now on, first at the one that she has touched. What
  /// happens by itself while she works on another does not draw her away.
  void OnPlotsChanged() {
    const std::vector<FarmPlotPtr>& changed = farm.GetMansionOneFarmTable();
    if (changed.empty()) return;
    for (const FarmPlotPtr& plot : changed)
      if (Farm::Bed* const bed = beds.Find(plot->farmId)) bed->ShowOpen(plot, IsVisit());
    ShowButterfly();
    const auto hasChanged = [&](int number) {
      return std::ranges::find(changed, number, &FarmPlot::farmId) != changed.end();
    };
    const int next = hasChanged(beds.GetTouched()) ? beds.GetTouched()
                     : chosen                      ? chosen->farmId
                                                   : changed.front()->farmId;
    if (const Farm::Bed* const bed = beds.Find(next); bed && hasChanged(next))
      Choose(IsVisit() ? nullptr : bed->GetPlot());
    CelebrateSeed();
  }

  /// With its panel; none closes both.
  void Choose(const FarmPlotPtr& plot) {
    chosen = plot;
    if (!plot) sown = 0;
    PointAt(plot);
    plot ? panels.Open(*plot) : panels.Close();
  }

  /// The panel of an empty plot stays as it is while nobody sows there.
  void FollowChosen(const FarmPlotPtr& now) {
    if (now && now->seedId <= 0 && chosen->seedId <= 0)
      chosen = now;
    else
      Choose(now);
  }

  void PointAt(const FarmPlotPtr& plot) {
    for (const auto& bed : beds) bed->Choose(plot && bed->number == plot->farmId);
  }

  void Grow() {
    for (const auto& bed : beds)
      if (bed->HasGrown()) bed->ShowAnew(IsVisit());
    ShowButterfly();
    if (chosen && chosen->seedId > 0) panels.ShowTimeLeft(*chosen);
  }

  void OnPlot(CZAVNode& node, const Touch& touch) {
    const FarmPlotPtr& plot = beds.Touch(node).GetPlot();
    if (IsVisit() || !plot || !IsTap(touch)) return;
    Choose(FarmPlotPtr(plot));
    // Without a spinner, for she may pull at once. How it stands now comes as a change.
    if (chosen->seedId > 0) AskQuietly(YRBridge::SendPlotQuery_1407, chosen->farmId);
  }

  void OnPlate(CZAVNode& plate) {
    const int number = beds.Touch(plate).number;
    const std::string& price = ModelManager::GetJsonModel(YRDefine::JSON::mansion_field)[number].c;
    if (price.empty()) return;
    const Fields cost{price, "_"};
    const std::string_view coin = cost[0] == "A" ? "yl" : "yb";
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = TextWith("farm_tips10", fmt::format(" υ{}β{}", cost[1], coin)),
                                .stands = [this, number] { return !beds.Find(number)->GetPlot(); },
                                .answer = [this, number] { Ask(YRBridge::SendPlotOpening_1396, number); }});
  }

  // The mark over a plant: care, or the harvest of what can't be pulled.

  void OnMark(CZAVNode& mark, const Touch& touch) {
    Farm::Bed& bed = beds.Touch(mark);
    const FarmPlotPtr& plot = bed.GetPlot();
    if (!plot || !IsTap(touch)) return;
    if (const int needed = bed.CareFor(IsVisit())) return Tend(bed, needed);
    if (plot->seedId <= 0 || Farm::SecondsLeft(*plot) > 0) return;
    if (IsVisit()) {
      if (plot->isSteal == 1) Ask(YRBridge::SendFriendPlotTheft_1401, neighbours.GetHost(), bed.number);
    } else if (YRMansionFarmAnimation::IsMoneySeed(plot->seedId)) {
      harvest.Ask(bed.number);
    } else {
      YRUtils::ShowNotice("farm_help_pull");  // what a tap does everywhere else takes a pull here
    }
  }

  void Tend(Farm::Bed& bed, int needed) {
    care = needed;
    if (!IsVisit()) return Ask(YRBridge::SendPlotCare_1394, bed.number);
    bed.HideMark();
    YRBridge::SendFriendPlotCare_1404(neighbours.GetHost(), bed.number);
  }

  void OnTended(const Farm::Wages& wages) {
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_038_FarmAct1);
    const std::string thanks =
        care == 1 || care == 2
            ? TextWith("farm_tips17", XMLManager::GetString(fmt::format("farm_tips17_{}", care)))
            : "";
    YRUtils::ShowNotificationNormal(fmt::format("{}{} {}", thanks,
                                                YRUtils::GetAwardStringByAward(wages.award),
                                                YRUtils::GetAwardStringByAward(wages.more)));
  }

  // Sowing.

  /// The plant may become known before the reply or after it.
  void OnSown() {
    sown = chosen ? chosen->farmId : 0;
    CelebrateSeed();
  }

  /// When it stands in the kind of land that suits it best.
  void CelebrateSeed() {
    const Farm::Bed* const bed = beds.Find(sown);
    if (!bed || !bed->GetPlot() || bed->GetPlot()->seedId <= 0) return;
    const FarmPlotPtr& plot = bed->GetPlot();
    sown = 0;
    const FarmSeedRow& seed =
        ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(plot->seedId);
    if (seed.b <= 0 || seed.b != plot->farmType || Fields{seed.d, "_"}.Number(2) <= 100) return;
    const auto joy = FindNode("node_swf_tips");
    joy->StopAllActions();
    joy->SetPosition(bed->GetRoot() + Point{0, 76});
    joy->SetScale(0.4F);
    joy->SetVisible(true);
    joy->RunAction(Sequence(BackOut(ScaleTo(0.3, 1)), Delay(1.7), Hide()));
    YRMansionFarmAnimation::Burst(*GetView(), "farm_good_soil", bed->GetRoot() + Point{0, 130});
  }

  // What stands around the farm.

  void OpenSideScreen(const YRDefine::View& view) {
    Choose(nullptr);
    YRUtils::OpenOver(*this, view);
  }

  /// The records and the shop need to know what she has reached.
  void AskFor(const YRDefine::View& view, int page = 0) {
    Choose(nullptr);
    sideScreen = &view;
    sidePage = page;
    Ask(YRBridge::SendFarmSecretsQuery_1390);
  }
  void OnMayOpen() {
    auto* const screen = YRUtils::OpenOver<ZAVMultiplexLogicExtend>(*this, *sideScreen);
    if (screen && sidePage > 0) screen->ChangePageByPageIndex(sidePage);
  }

  void OnHelp() {
    const auto help = FindNode("sprite_farm_help");
    help->SetVisible(!help->GetIsVisible());
  }

  // What the panels call.

  FarmPlotPtr GetMansionFarmSelectModel() const override { return chosen; }
  void OnFarmShopClick(int page) override { AskFor(UIView::UIMansionFarmShop, page); }
  void VisitFriend(const FarmFriend& owner) override { neighbours.GoTo(owner); }
};
REGISTER_LOGIC(YRMansionFarmLogic);
