/*
 * Turns touches on a plant into a pull, the pull into a request, and the server's reply into
 * something to see. A grip begins the pull and moves feed it; once it succeeds, OnPull decides
 * between theft at a neighbour's, the harvest of a ripe plant and a question before a growing one
 * is uprooted. A harvest reply doesn't say which plot it is about, so `asked` keeps the plots in
 * the order of their requests and each reply takes the front one. Harvests therefore have to be
 * requested through Ask.
 */
#include "module/farm/Harvest.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"
#include "module/farm/FarmAnimations.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Farm.h"
#include "util/screens/Dialogs.h"
#include "util/things/Awards.h"

namespace Farm {
namespace {

/// Each crop may have a sound of its own.
void PlayHarvestSound(int crop) {
  const std::string_view usual = YRDefine::MusicEffectType::Mirelot_SE_025_Plant;
  const std::string own = fmt::format("{}{}.mp3", usual, crop);
  // A crop without a sound file of its own, for which the full path comes back empty, gets the
  // usual sound.
  YRMusicManager::PlayEffect(YRMusicManager::GetFullPath(own).empty() ? usual : own);
}

}  // namespace

Harvest::Harvest(ZAVUILogicExtend& farm, Beds& beds, const Neighbours& neighbours)
    : farm(farm), beds(beds), neighbours(neighbours) {
  // The mark above a plant is a good handle too: what is pulled by it is held by its middle.
  for (const char* handle : {"greens_type_", "sprite_farm_type_"}) {
    farm.RegisterMessageFunc(handle, MFT_ClickDown,
                             [this](CZAVNode& node, const Touch& touch) { OnGrip(node, touch); });
    farm.RegisterMessageFunc(handle, MFT_Move, [this](const Touch& touch) { OnPull(touch); });
    farm.RegisterMessageFunc(handle, MFT_ClickUp, [this](CZAVNode& node) { OnLetGo(node); });
  }
  // A refusal takes its plot from the queue as well, or the next reply would be credited to the
  // wrong one. The plant has already been thrown out by then and has to be shown again.
  farm.OnReply(
      YRBridge::SendPlotHarvest_1393, [this](const Wages& wages) { OnHarvested(wages); },
      [this] { ShowAnew(TakeAsked()); });
  farm.OnReply(YRBridge::SendPlotClearing_1395, [] {}, [this] { ShowAnew(uprooted); });
}

// Touches.

void Harvest::OnGrip(CZAVNode& handle, const Touch& touch) {
  Bed& bed = beds.Touch(handle);
  if (bed.IsThrown() || !bed.GetPlant().GetIsVisible()) return;
  const bool isOnPlant = &handle == &bed.GetPlant();
  pull.Begin(bed.GetPlant(), bed.number, touch.position, isOnPlant ? touch.position : bed.GetMiddle());
  bed.DimMark(true);
}

void Harvest::OnLetGo(CZAVNode& handle) {
  pull.LetGo();
  beds.Of(handle).DimMark(false);
}

void Harvest::OnPull(const Touch& touch) {
  if (!pull.Move(touch.position)) return;
  Bed& bed = *beds.Find(pull.GetPlot());
  const FarmPlotPtr& plot = bed.GetPlot();
  if (!plot || plot->seedId <= 0) return pull.LetGo();  // it has changed hands meanwhile
  const bool toTheRight = pull.IsToTheRight();
  // Tested before ripeness, so that a pull at a neighbour's plant, ripe or not, is a theft and
  // never gets as far as uprooting.
  if (neighbours.IsVisit()) {
    Throw(bed, toTheRight, [] {});
    farm.Ask(YRBridge::SendFriendPlotTheft_1401, neighbours.GetHost(), bed.number);
  } else if (SecondsLeft(*plot) <= 0) {
    PullRipe(bed, toTheRight);
  } else {
    pull.LetGo();
    // The plot is read again through the bed. The question lapses when the plot is empty, bears
    // another seed or has ripened, since uprooting would then cost a harvest.
    const auto stillGrows = [&bed, seed = plot->seedId] {
      const FarmPlotPtr& now = bed.GetPlot();
      return now && now->seedId == seed && SecondsLeft(*now) > 0;
    };
    YRUtils::OpenWormTipsLogic(farm, {.text = XMLManager::GetString("farm_bahua"),
                                      .stands = stillGrows,
                                      .answer = [this, &bed, toTheRight] { Uproot(bed, toTheRight); }});
  }
}

void Harvest::Throw(Bed& bed, bool toTheRight, std::function<void()> landed) {
  pull.End();
  YRMansionFarmAnimation::Burst(*farm.GetView(), "farm_pulled", bed.GetRoot());
  bed.ThrowPlant(toTheRight, neighbours.IsVisit(), std::move(landed));
}

void Harvest::PullRipe(Bed& bed, bool toTheRight) {
  // Asks only after the landing, so the reply can't arrive while the plant is still in the air.
  Throw(bed, toTheRight, [this, &bed] { Ask(bed.number); });
}

void Harvest::Uproot(Bed& bed, bool toTheRight) {
  // Set before the request, because a refusal looks here for the plant to bring back.
  uprooted = bed.number;
  farm.Ask(YRBridge::SendPlotClearing_1395, bed.number);
  Throw(bed, toTheRight, [] {});
}

// The server's answers.

void Harvest::Ask(int plot) {
  asked.push_back(plot);
  farm.Ask(YRBridge::SendPlotHarvest_1393, plot);
}

// 0 means that no harvest is awaited, as after Forget(); callers must be ready to find no bed for
// it.
int Harvest::TakeAsked() {
  const int plot = asked.empty() ? 0 : asked.front();
  if (plot != 0) asked.pop_front();
  return plot;
}

void Harvest::ShowAnew(int plot) {
  if (Bed* const bed = beds.Find(plot)) bed->ShowAnew(neighbours.IsVisit());
}

void Harvest::OnHarvested(const Wages& wages) {
  // Taken before any return below, so that the queue stays in step with the replies even if
  // nothing is shown.
  Bed* const bed = beds.Find(TakeAsked());
  // The item's number is the second part of the award: "1_305_2" would give 305.
  const int item = static_cast<int>(Fields{wages.award, "_"}.Number(1));
  if (YRMansionFarmAnimation::IsMoneyItem(item)) return OnMoney(bed, item, wages.award);
  PlayHarvestSound(item);
  if (!bed) return;
  YRMansionFarmAnimation::FlyIntoBarn(*farm.GetView(), item, bed->GetPlant(), [this] {
    YRMansionFarmAnimation::Burst(*farm.GetView(), "farm_stored", {432, 752});
    // The barn's button is squashed, stretched and back at its true size after 0.28 seconds.
    farm.FindNode("btn_depot")
        ->RunAction(Sequence(ScaleTo(0.08, 1.08F, 0.9F), ScaleTo(0.1, 0.96F, 1.08F), ScaleTo(0.1, 1)));
  });
}

// Without a bed no coins fall, but the award is still shown.
void Harvest::OnMoney(Bed* bed, int item, const std::string& award) {
  if (bed) {
    bed->RemoveMoneyTree();
    YRMansionFarmAnimation::DropCoins(*farm.GetView(), item, bed->GetRoot());
  }
  // The award is copied, because the reference belongs to the reply and need not last until the
  // delay is over.
  farm.After(0.7, [this, award] { YRUtils::PlayAcquireAwardHandler(&farm, award); });
}

}  // namespace Farm
