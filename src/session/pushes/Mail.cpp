#include "protocol/requests/Mail.h"

#include <algorithm>

#include "common/Notices.h"
#include "common/Numbers.h"
#include "data/cache/YRRoleCacheModel.h"
#include "platform/texts/XMLManager.h"
#include "session/Pushes.h"

/// How many mails the player has not read yet.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetRoleInfoModel;

void OnNewMail() {
  YRBridge::SendUnreadMailsQuery_1026();
  YRUtils::ShowStringTip(XMLManager::GetString("you_got_a_new_message"));
}

/// One was read, which may have come before the count.
void OnMailRead() {
  GetRoleInfoModel().SetMailCountNotReaded(YRUtils::Remaining(GetRoleInfoModel().GetMailCountNotReaded(), 1));
}

void OnUnreadMails(std::int32_t unread) { GetRoleInfoModel().SetMailCountNotReaded(unread); }

const Pushes mailPushes{
    {1022, OnMailRead},
    {1026, OnUnreadMails, {.startupStep = true}},
    {3005, OnNewMail},
};

}  // namespace
}  // namespace YRServerBridge
