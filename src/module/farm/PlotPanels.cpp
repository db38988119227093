/*
 * Shows one of two panels for the chosen plot: the crop if something is planted, else seeds and
 * land. Open lowers the one, raises the other and passes the plot on to the seed panel. It may be
 * called again for the same plot, as when its state has changed: the texts are renewed and a panel
 * that is up stays where it is.
 */
#include "module/farm/PlotPanels.h"

#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/config/Items.h"
#include "engine/actions/Actions.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/farm/Bed.h"
#include "module/farm/FarmScreen.h"
#include "platform/texts/XMLManager.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

namespace Farm {

void PlotPanels::Open(const FarmPlot& plot) {
  const bool isPlanted = plot.seedId > 0;
  if (isPlanted) ShowCrop(plot);
  Lower(isPlanted ? *plantAndLand : *crop);
  Raise(isPlanted ? *crop : *plantAndLand);
  if (auto* panel = FindLogic<FarmPlantPanel>()) panel->ShowPlot(plot);
}

void PlotPanels::Close() {
  Lower(*plantAndLand);
  Lower(*crop);
}

void PlotPanels::Raise(CZAVNode& panel) {
  if (panel.GetIsVisible()) return;
  panel.SetVisible(true);
  // Starts one panel's height below its place, just out of sight, and rises from there.
  panel.SetPosition(0, -panel.GetContentSize().height);
  panel.RunAction(SineOut(MoveTo(0.15, {0, 0})));
  for (const auto& part : farm.GetSubLogics())  // its lists load when they are first seen
    if (auto* list = dynamic_cast<ZAVUILogicExtend*>(part.get())) list->TellShown();
}

void PlotPanels::Lower(CZAVNode& panel) {
  // Without this a rise cut short would go on moving the hidden panel.
  panel.StopAllActions();
  panel.SetVisible(false);
}

void PlotPanels::ShowCrop(const FarmPlot& plot) {
  const ItemRow& seed = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[plot.seedId];
  picture->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(seed.icon));
  YRUIUtils::SetSptFrameWithQuality(*frame, seed.quality, false);
  land->SetSpriteFilePathRelative(PictureOf(fmt::format("land_{}", plot.farmType)));
  name->SetString(seed.name);
  fitnessBar->MoveTo(plot.fitnessNum);
  fitness->SetString(fmt::format("{}/100", plot.fitnessNum));
  ShowTimeLeft(plot);
}

void PlotPanels::ShowTimeLeft(const FarmPlot& plot) {
  // The harvest time is brought to milliseconds to match the server's clock. At exactly 0 the
  // plant already counts as ripe, and the text replaces the countdown.
  const std::int64_t left = YRUtils::InMilliseconds(plot.harvestTime) - YRUtils::GetCurrServerTime();
  timeLeft->SetString(left > 0 ? YRUtils::GetCDTimeStr(left)
                               : std::string(XMLManager::GetString("farm_tips2")));
}

}  // namespace Farm
