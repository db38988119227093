#include "session/Pushes.h"
#include "util/chat/YRChatManager.h"
#include "util/chat/YRChatWhisperManager.h"

/// Lines of the chat, and what the system announces in it.
namespace YRServerBridge {
namespace {

const Pushes chatPushes{
    {501, YRChatManager::CreateAndPushNewWorldChatModel},
    {502, YRChatWhisperManager::CreateAndPushNewWhisperChatModel},
    {503, YRChatManager::CreateAndPushLeagueChatModel},
    {402, YRChatManager::CreateAndPushNewSystemChatModel},
    {400, YRChatManager::CreateAndPushLeagueSysChatModel},
    {305, YRChatManager::CreateAndPushNewGoisChatModel},
};

}  // namespace
}  // namespace YRServerBridge
