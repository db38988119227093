/*
 * Queues newly reached records and celebrates them one at a time. The event moves them from the
 * model into `waiting`; a single script works through that queue, and records that come while it
 * runs are simply added at its end.
 */
#include "module/farm/RecordShow.h"

#include <utility>

#include "common/YRMusicManager.h"
#include "data/config/Farm.h"
#include "define/Events.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/PartOf.h"
#include "framework/LiveLogics.h"
#include "module/farm/FarmAnimations.h"
#include "util/things/PicturePaths.h"

namespace Farm {

RecordShow::RecordShow(ZAVUILogicExtend& farm) : farm(farm) {
  farm.OnEvent(YRDefine::Event::mansionFarmOneMiluChangeEvent, [this] { Take(); });
}

void RecordShow::Take() {
  auto& reached = YRCacheManager::GetMansionFarmCacheModel().GetMansionFarmMiluInfo();
  // The exchange leaves the model's list empty, so the next event doesn't bring the same records
  // again.
  for (FarmSecretState& record : std::exchange(reached, {})) waiting.push_back(std::move(record));
  if (!show.IsRunning()) show = Play();
}

Script RecordShow::Play() {
  co_await Delay(1.4);  // what she has harvested flies into the barn first
  while (!waiting.empty()) {
    co_await Until([this] { return The<LiveLogics>().Front() == &farm; });  // no window hides it
    // Copied before the pop, which destroys the front entry.
    const int id = waiting.front().miluId;
    waiting.pop_front();
    const FarmSecretRow& record = ModelManager::GetJsonModel(YRDefine::JSON::mansion_secret).GetInfoById(id);
    CZAVNode& view = *farm.GetView();
    PartOf<CZAVSprite>(view, "sprite_icon")->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(record.g));
    SetText(view, "label_record", record.d);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_037_Srecords);
    const auto sparks = PartOf<CZAVPngAnimationNode>(view, "MiluAni_Ani");
    YRMansionFarmAnimation::MiluAnimationAward(*PartOf(view, "node_icon"), [sparks] {
      sparks->SetVisible(true);
      sparks->Play();
    });
    // Longer than the two seconds for which a record stays up, so the next one doesn't start on
    // top of it.
    co_await Delay(2.4);
    sparks->End();
    sparks->SetVisible(false);
  }
}

}  // namespace Farm
