/*
 * Sends the edited announcement through the word filter to the server. The window closes on the
 * reply, or at once on cancel, which sends nothing.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/nodes/CZAVTextField.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// The words that run through the family's hall.
class YRLeagueEditBulletinLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> words{*this, "txf_bulletin"};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", [this] {
      Ask(YRBridge::SendFamilyAnnouncement_1367,
          ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, words->GetString()));
    });
    OnReply(YRBridge::SendFamilyAnnouncement_1367, [this](const YRBridge::FamilyAnnouncement_1367& saved) {
      // The cache takes the text from the reply and not from the field, so it holds what the
      // server saved.
      YRCacheManager::GetLeagueCacheModel().SetLeagueAnnouncement(saved.league_announcement);
      ZAVLogicUtil::CloseLogic(this);
    });
  }
};
REGISTER_LOGIC(YRLeagueEditBulletinLogic);
