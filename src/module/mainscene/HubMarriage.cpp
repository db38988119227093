#include "common/NodeEffects.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Features.h"
#include "engine/actions/Actions.h"
#include "module/mainscene/HubMarks.h"

void HubMarks::OnProposalNumUpdateEventHandler() {
  const bool waits = YRCacheManager::GetRoleInfoModel().GetMarriageProposalCount() > 0;
  YRUtils::ShowTipIcon(&*proposalBadge, waits);
  ShowProposalLetter(waits);
}

/// The letter comes in from the side and bobs until it is opened.
void HubMarks::ShowProposalLetter(bool show) {
  letter->SetPosition(show ? letterShown->GetPosition() : letterHidden->GetPosition());
  letterButton->StopAllActions();
  letterButton->SetPosition(letterButtonPlace);
  if (!show) return;
  const auto up = [this] { return MoveTo(0.14, letterButtonPlace + Point{0, 8}); };
  const auto back = [this] { return MoveTo(0.14, letterButtonPlace); };
  letterButton->RunAction(RepeatForever(Sequence(up(), back(), up(), back(), Delay(2))));
}

void HubMarks::OnMarriageInfoUpdateEventHandler() {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const YRMarriageCacheModel& marriage = YRCacheManager::GetMarriageCacheModel();
  const bool isMarried = !marriage.IsSingle();
  if (isMarried) {
    role.SetMarriageProposalCount(0);
    OnProposalNumUpdateEventHandler();
  }
  if (role.GetRoleLv() < YRDefine::FunctionsOpenedByLevel::YR_Marriage) return;
  constexpr int interactionsForAll = 3;
  const int allowed = YRCacheManager::GetVipCacheModel().GetCurVipLevelConfigData().dear + interactionsForAll;
  ShowHeart(isMarried && marriage.GetMarriageInfo().interaction_num < allowed);
}

void HubMarks::ShowHeart(bool show) {
  if (show == (heart != nullptr)) return;
  if (show) {
    heart = CZAVParticleNode::CreateFromPlistRelativePath("MIRELOT_M_RES/image/partile/xin.plist");
    heart->SetRepeats(true);
    heart->Play();
    heart->SetPosition(-50, 10);
    marriageHolder->AddChild(heart);
  } else {
    heart->RemoveFromParent();
    heart = nullptr;
  }
}
