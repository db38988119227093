#include <fmt/format.h>

#include <array>
#include <deque>

#include "common/YRMusicManager.h"
#include "data/config/Farm.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "module/farm/Bed.h"
#include "module/farm/CropPull.h"
#include "module/farm/FarmAnimations.h"
#include "module/farm/FarmScreen.h"
#include "module/farm/Neighbours.h"
#include "module/farm/PlotPanels.h"
#include "module/farm/RecordShow.h"
#include "module/mansion/MansionHub.h"
#include "protocol/requests/Farm.h"
#include "session/pushes/FarmFriends.h"
#include "util/Awards.h"
#include "util/Guide.h"

#include "util/Screen.h"

namespace {

/// What the player has got for her work; the second one stands beside the first.
struct FarmWages {
  std::string award, more;
};

void PlayFarmSound(std::string_view sound, int crop) {
  // Each crop may have a sound of its own.
  const std::string own = fmt::format("{}{}.mp3", sound, crop);
  YRMusicManager::PlayEffect(YRMusicManager::GetFullPath(own).empty() ? sound : own);
}

/// A finger that has wandered off was pulling, not tapping.
bool IsTap(const Touch& touch) { return Distance(touch.start, touch.position) < 20; }

}  // namespace

/// The farm of the mansion, the player's own or a friend's: twelve plots in which she sows, waters, weeds and
/// pulls out what is ripe.
class YRMansionFarmLogic final : public ZAVUILogicExtend, public FarmScreen {
  HiddenTaskIcon taskIcon{*this};
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();
  Farm::PlotPanels panels{*this};
  Farm::Neighbours neighbours{*this,
                              {.leave = [this] { Choose(nullptr); }, .arrive = [this] { ShowPlots(); }}};
  Farm::RecordShow records{*this};
  Farm::CropPull pull;

  std::vector<std::unique_ptr<Farm::Bed>> beds;
  FarmPlotPtr chosen;
  std::deque<int> harvested;  // plots whose harvest the server has not confirmed
  int uprooted = 0, tended = 0;
  int care = 0;  // what she has done there
  const YRDefine::View* sideScreen = nullptr;
  int sidePage = 0;

  bool IsVisit() const { return neighbours.IsVisit(); }
  Farm::Bed* BedOf(int plot) const {
    return plot >= 1 && plot <= std::ssize(beds) ? beds[static_cast<std::size_t>(plot - 1)].get() : nullptr;
  }
  Farm::Bed& BedAround(const CZAVNode& node) const {
    const std::string& name = node.GetNodeName();
    return *BedOf(static_cast<int>(YRUtils::ToNumber(std::string_view(name).substr(name.rfind('_') + 1))));
  }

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
    for (const char* handle : {"greens_type_", "sprite_farm_type_"}) {
      RegisterMessageFunc(handle, MFT_ClickDown, &YRMansionFarmLogic::OnGrip);
      RegisterMessageFunc(handle, MFT_Move, &YRMansionFarmLogic::OnPull);
      RegisterMessageFunc(handle, MFT_ClickUp, &YRMansionFarmLogic::OnLetGo);
    }

    OnReply(YRBridge::SendMessage_1390, &YRMansionFarmLogic::OnMayOpen);
    OnReply(YRBridge::SendMessage_1391, &YRMansionFarmLogic::OnSown);
    OnReply(YRBridge::SendMessage_1393, &YRMansionFarmLogic::OnHarvested,
            [this] { ShowAnew(TakeHarvested()); });
    OnReply(YRBridge::SendMessage_1394, &YRMansionFarmLogic::OnTended);
    OnReply(
        YRBridge::SendMessage_1395, [] {}, [this] { ShowAnew(uprooted); });
    OnReply(YRBridge::SendMessage_1401, [](std::string_view award) {
      YRUtils::ShowNotificationNormal(YRUtils::GetAwardStringByAward(award));
    });
    OnMessage(1404, [this](ZAVByteArray& pack) {
      const auto* wages = ReplyOf<FarmWages>(pack);
      wages ? OnTended(*wages) : ShowAnew(tended);
    });
    OnMessage(1407, [] {});  // of a refusal she is told

    Follow(&YRMansionFarmLogic::ShowPlots, {YRDefine::Event::mansionFarmInfoChangeEvent});
    OnEvent(YRDefine::Event::mansionOneFarmInfoChangeEvent, &YRMansionFarmLogic::OnPlotChanged);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto field = FindNode("node_farm");
    for (const FarmFieldRow& row : ModelManager::GetJsonModel(YRDefine::JSON::mansion_field))
      beds.push_back(std::make_unique<Farm::Bed>(row.a, *field, *this));
    ShowLight();
    After(0.3, [this] {
      if (!IsVisit()) neighbours.GoTo({});
      Every(1, &YRMansionFarmLogic::Grow);
    });
  }

  void OnDestroy() override {
    farm.SetMansionFarmOpenType(0);
    farm.SetMansionFarmOpenNodeType(0);
    farm.SetMansionFarmFriendName("");
    YRServerBridge::clearFriendTab();
    if (auto* mansion = FindLogic<MansionHub>("YRMansionLogic")) mansion->InitFriendInfo();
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

  void ShowPlots() {
    if (farm.GetMansionFarmNum() > 0)
      for (const FarmFieldRow& row : ModelManager::GetJsonModel(YRDefine::JSON::mansion_field)) {
        Farm::Bed& bed = *BedOf(row.a);
        const FarmPlotPtr plot = farm.GetMansionFarmTableByID(row.a);
        plot ? bed.ShowOpen(plot, IsVisit()) : bed.ShowClosed(row, IsVisit());
        if (chosen && chosen->farmId == row.a) chosen = plot;
      }
    ShowButterfly();
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  /// It knows where flowers are in bloom.
  void ShowButterfly() {
    std::vector<Point> flowers;
    for (const auto& bed : beds)
      if (bed->HasFlowers()) flowers.push_back(bed->GetRoot() + Point{0, 80});
    YRMansionFarmAnimation::Flutter(*FindNode("spt_butterfly"), flowers);
  }

  /// The server names one plot; it is the one that she looks at from now on.
  void OnPlotChanged() {
    if (farm.GetMansionOneFarmTable().empty()) return;
    const FarmPlotPtr changed = farm.GetMansionOneFarmTable().front();
    Farm::Bed* const bed = BedOf(changed->farmId);
    if (!bed) return;
    bed->ShowOpen(changed, IsVisit());
    ShowButterfly();
    Choose(IsVisit() ? nullptr : changed);
  }

  void ShowAnew(int plot) {
    if (Farm::Bed* const bed = BedOf(plot)) bed->ShowAnew(IsVisit());
  }

  /// With its panel; none closes both.
  void Choose(const FarmPlotPtr& plot) {
    chosen = plot;
    for (const auto& bed : beds) bed->Choose(plot && bed->number == plot->farmId);
    plot ? panels.Open(*plot) : panels.Close();
  }

  void Grow() {
    for (const auto& bed : beds)
      if (bed->HasGrown()) bed->ShowAnew(IsVisit());
    if (chosen && chosen->seedId > 0) panels.ShowTimeLeft(*chosen);
  }

  void OnPlot(CZAVNode& node, const Touch& touch) {
    const FarmPlotPtr& plot = BedAround(node).GetPlot();
    if (IsVisit() || !plot || !IsTap(touch)) return;
    if (plot->seedId <= 0) return Choose(plot);
    for (const auto& bed : beds) bed->Choose(bed->number == plot->farmId);
    YRBridge::SendMessage_1407(plot->farmId);  // how it stands comes as a change
  }

  void OnPlate(CZAVNode& plate) {
    const int number = BedAround(plate).number;
    const std::string& price = ModelManager::GetJsonModel(YRDefine::JSON::mansion_field)[number].c;
    if (price.empty()) return;
    const std::string words = YRUtils::GetAwardStringByAward(price);
    const Fields thing{words, "*"};
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = TextWith("farm_tips10", fmt::format(" υ{}β {}", thing[1], thing[0])),
                                .answer = [this, number] { Ask(YRBridge::SendMessage_1396, number); }});
  }

  // The mark over a plant: care, or the harvest of what can't be pulled.

  void OnMark(CZAVNode& mark, const Touch& touch) {
    Farm::Bed& bed = BedAround(mark);
    const FarmPlotPtr& plot = bed.GetPlot();
    if (!plot || !IsTap(touch)) return;
    if (const int needed = bed.CareFor(IsVisit())) return Tend(bed, needed);
    if (plot->seedId <= 0 || Farm::SecondsLeft(*plot) > 0) return;
    if (IsVisit()) {
      if (plot->isSteal == 1) Ask(YRBridge::SendMessage_1401, neighbours.GetHost(), bed.number);
    } else if (YRMansionFarmAnimation::IsMoneySeed(plot->seedId)) {
      Harvest(bed.number);
    }
  }

  void Tend(Farm::Bed& bed, int needed) {
    care = needed;
    tended = bed.number;
    if (!IsVisit()) return Ask(YRBridge::SendMessage_1394, bed.number);
    bed.HideMark();
    YRBridge::SendMessage_1404(neighbours.GetHost(), bed.number);
  }

  void OnTended(const FarmWages& wages) {
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_038_FarmAct1);
    const std::string thanks =
        care == 1 || care == 2
            ? TextWith("farm_tips17", XMLManager::GetString(fmt::format("farm_tips17_{}", care)))
            : "";
    YRUtils::ShowNotificationNormal(fmt::format("{}{} {}", thanks,
                                                YRUtils::GetAwardStringByAward(wages.award),
                                                YRUtils::GetAwardStringByAward(wages.more)));
  }

  // A plant is pulled out.

  void OnGrip(CZAVNode& handle, const Touch& touch) {
    Farm::Bed& bed = BedAround(handle);
    if (bed.IsThrown() || !bed.GetPlant().GetIsVisible()) return;
    pull.Begin(bed.GetPlant(), bed.number, touch.position);
    bed.DimMark(true);
  }

  void OnLetGo(CZAVNode& handle) {
    pull.LetGo();
    BedAround(handle).DimMark(false);
  }

  void OnPull(const Touch& touch) {
    if (!pull.Move(touch.position)) return;
    Farm::Bed& bed = *BedOf(pull.GetPlot());
    const FarmPlotPtr& plot = bed.GetPlot();
    if (!plot || plot->seedId <= 0) return pull.LetGo();  // it has changed hands meanwhile
    const bool toTheRight = pull.IsToTheRight();
    if (IsVisit()) {
      Throw(bed, toTheRight, [] {});
      Ask(YRBridge::SendMessage_1401, neighbours.GetHost(), bed.number);
    } else if (Farm::SecondsLeft(*plot) <= 0) {
      PullRipe(bed, toTheRight);
    } else {
      pull.LetGo();
      YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("farm_bahua"),
                                         .answer = [this, &bed, toTheRight] { Uproot(bed, toTheRight); }});
    }
  }

  void Throw(Farm::Bed& bed, bool toTheRight, std::function<void()> landed) {
    pull.End();
    Burst("farm_pulled", bed.GetRoot());
    bed.ThrowPlant(toTheRight, IsVisit(), std::move(landed));
  }

  void Uproot(Farm::Bed& bed, bool toTheRight) {
    if (!bed.GetPlot() || bed.GetPlot()->seedId <= 0) return;
    if (Farm::SecondsLeft(*bed.GetPlot()) <= 0) return PullRipe(bed, toTheRight);  // she has thought long
    uprooted = bed.number;
    Ask(YRBridge::SendMessage_1395, bed.number);
    Throw(bed, toTheRight, [] {});
  }

  void PullRipe(Farm::Bed& bed, bool toTheRight) {
    Throw(bed, toTheRight, [this, &bed] { Harvest(bed.number); });
  }

  void Harvest(int plot) {
    harvested.push_back(plot);
    Ask(YRBridge::SendMessage_1393, plot);
  }
  int TakeHarvested() {
    const int plot = harvested.empty() ? 0 : harvested.front();
    if (plot != 0) harvested.pop_front();
    return plot;
  }

  void OnHarvested(const FarmWages& wages) {
    Farm::Bed* const bed = BedOf(TakeHarvested());
    const int item = static_cast<int>(Fields{wages.award, "_"}.Number(1));
    if (YRMansionFarmAnimation::IsMoneyItem(item)) return OnMoney(bed, item, wages.award);
    PlayFarmSound(YRDefine::MusicEffectType::Mirelot_SE_025_Plant, item);
    if (!bed) return;
    YRMansionFarmAnimation::FlyIntoBarn(*GetView(), item, bed->GetPlant(), [this] {
      Burst("farm_stored", {432, 752});
      FindNode("btn_depot")
          ->RunAction(Sequence(ScaleTo(0.08, 1.08F, 0.9F), ScaleTo(0.1, 0.96F, 1.08F), ScaleTo(0.1, 1)));
    });
  }

  void OnMoney(Farm::Bed* bed, int item, const std::string& award) {
    if (bed) {
      bed->RemoveMoneyTree();
      YRMansionFarmAnimation::DropCoins(*GetView(), item, bed->GetRoot());
    }
    After(0.7, [this, award] { YRUtils::PlayAcquireAwardHandler(this, award); });
  }

  void Burst(std::string_view effect, Point place) {
    const auto burst = CZAVPngAnimationNode::CreateFromPngAnimationConfigName(effect);
    burst->SetRemovedAtEnd(true);
    AddCentred(*GetView(), burst, place, 90);
    burst->Play();
  }

  // Sowing.

  /// A seed in the earth that it likes best is glad. The model knows of it before the bed does.
  void OnSown() {
    if (farm.GetMansionOneFarmTable().empty()) return;
    const FarmPlot& plot = *farm.GetMansionOneFarmTable().front();
    const Farm::Bed* const bed = BedOf(plot.farmId);
    if (!bed || plot.seedId <= 0) return;
    const FarmSeedRow& seed =
        ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(plot.seedId);
    if (seed.b <= 0 || seed.b != plot.farmType || Fields{seed.d, "_"}.Number(2) <= 100) return;
    const auto joy = FindNode("node_swf_tips");
    joy->StopAllActions();
    joy->SetPosition(bed->GetRoot() + Point{0, 76});
    joy->SetScale(0.4F);
    joy->SetVisible(true);
    joy->RunAction(Sequence(BackOut(ScaleTo(0.3, 1)), Delay(1.7), Hide()));
    Burst("farm_good_soil", bed->GetRoot() + Point{0, 130});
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
    Ask(YRBridge::SendMessage_1390);
  }
  void OnMayOpen() {
    auto* const screen = dynamic_cast<ZAVMultiplexLogicExtend*>(YRUtils::OpenOver(*this, *sideScreen));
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
