/*
 * Reads chat lines from the server's packets, files them in the lists of the public channels and
 * passes them to the chat screen if it is open. One packet makes at most one line, and the lists
 * that take it share the same object. World and system lines also start the rolling text, and
 * lines with a horn start the one at the top. Some system messages do more than add a line: they
 * raise an event or show flowers and fireworks. The fields of a packet must be read in the order
 * in which they were written.
 */
#include "util/chat/YRChatManager.h"

#include <algorithm>
#include <ranges>
#include <string>
#include <vector>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "data/config/Messages.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/ChatScreen.h"
#include "platform/bytes/Wire.h"
#include "platform/Events.h"
#include "util/chat/SystemMessages.h"
#include "util/people/FlowerEffects.h"
#include "util/server/ThisServer.h"

namespace YRChatManager {
namespace {

// System messages that mean more than their text.
constexpr int worldBossCame = 1065;
constexpr int prizeOfAnyServer = 6001;                                      // names the winner's server first
constexpr int fireworks = 20, flowersForSomebody = 31, flowersForAll = 34;  // by type

ChatScreen* FindChatScreen() { return FindLogic<ChatScreen>(); }

std::shared_ptr<YRChatModel> MakeLine(int type, std::string content) {
  auto line = std::make_shared<YRChatModel>();
  line->type = type;
  line->content = std::move(content);
  return line;
}

// The sender stands before the text in the packet, so it is read first. The cast then copies only
// the sender's part into the line and leaves the rest of it alone.
ChatPtr ReadSpokenLine(ZAVByteArray& pack, int type) {
  const ChatSender sender = pack.Get<ChatSender>();
  const auto line = MakeLine(type, pack.GetUtf8());
  static_cast<ChatSender&>(*line) = sender;
  return line;
}

/// The values of a system message. Each has its place, so empty ones count.
std::vector<std::string> ReadMessageValues(ZAVByteArray& pack) {
  std::vector<std::string> values;
  // "a##b" gives "a", "" and "b". If the empty one were skipped, "b" would land in the second
  // placeholder. An empty text gives no values at all.
  for (const auto value : std::views::split(pack.GetUtf8View(), '#'))
    values.emplace_back(value.begin(), value.end());
  return values;
}

void RollNextLine() {
  auto* roll = FindLogic<ChatRoll>();
  // A roll that is already moving is left alone; the new line waits in its list.
  if (roll && !roll->isMove) roll->StartRoll();
}

void AddLeagueLine(const ChatPtr& line) {
  AddModelToTable(The<PublicChat>().league, line);
  if (ChatScreen* screen = FindChatScreen()) {
    screen->OnLeagueChat(line);
    screen->ShowNewMsgIcon(YRDefine::ChatListType::league);
  } else {
    // With no chat screen open, the news is only remembered here.
    SetShowNewLeagueMsgIcon(true);
  }
}

void PlayFlowersOf(const ItemRow& flower) {
  if (flower.id != 0) YRUtils::PlayFlowerEffectWithId(flower.id);
}

/// Flowers and fireworks show over the main scene. They take their values out, so the chat's line lacks
/// those.
void ShowOverMainScene(const SystemMessageRow& message, int id, std::vector<std::string>& values) {
  const auto& items = ModelManager::GetJsonModel(YRDefine::JSON::item_define);
  if (message.stype == fireworks) {
    // The last value is the style of the fireworks and no text, so it is taken out before the
    // board gets the rest. Without values the style is 0.
    const auto style = values.empty() ? 0 : YRUtils::ToNumber(values.back());
    if (!values.empty()) values.pop_back();
    YRUtils::ShowFlowerBoardWithInfo(values, id);
    YRUtils::PlayFireworkEffects(static_cast<int>(style));
  } else if (message.stype == flowersForSomebody) {
    // Makes sure that `values[2]` exists: one value grows to three, while five stay five.
    values.resize(std::max<std::size_t>(values.size(), 3));
    // Looked up before the next line replaces the id by the flower's name. The board and the
    // chat's line then both show the name.
    const ItemRow& flower = items[values[2]];
    values[2] = flower.name;
    YRUtils::ShowFlowerBoardWithInfo(values, id);
    PlayFlowersOf(flower);
  } else if (message.stype == flowersForAll) {
    YRUtils::ShowFlowerBoardWithInfo(values, id);
    if (values.size() > 1) PlayFlowersOf(items[values[1]]);
  }
}

}  // namespace

// Replaces the whole store, so the mark for unseen family messages is reset along with the lists.
void ctor() { The<PublicChat>() = {}; }

// A line arrives.

void CreateAndPushNewWorldChatModel(ZAVByteArray& pack) {
  const ChatPtr line = ReadSpokenLine(pack, YRDefine::ChatType::world);
  AddModelToTable(The<PublicChat>().all, line);
  AddModelToTable(The<PublicChat>().bottom, line);
  if (ChatScreen* screen = FindChatScreen()) screen->OnNewWorldChat(line);
  RollNextLine();
}

void CreateAndPushLeagueChatModel(ZAVByteArray& pack) {
  AddLeagueLine(ReadSpokenLine(pack, YRDefine::ChatType::league));
}

void CreateAndPushLeagueSysChatModel(ZAVByteArray& pack) {
  // Has to be read all the same, or the id after it would be taken from the wrong bytes.
  pack.GetInt();  // unused
  const int id = pack.GetShort();
  const std::vector<std::string> values = ReadMessageValues(pack);
  const std::string& text = ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(id);
  // A message without a text in the table adds no line.
  if (!text.empty())
    AddLeagueLine(MakeLine(YRDefine::ChatType::leagueSys, YRUtils::FillSystemMessage(text, values)));
}

void CreateAndPushNewSystemChatModel(ZAVByteArray& pack) {
  const int id = pack.GetShort();
  std::vector<std::string> values = ReadMessageValues(pack);
  const auto& messages = ModelManager::GetJsonModel(YRDefine::JSON::system_message);
  // Without the table nothing happens at all, not even the event for the boss below.
  if (messages.Size() == 0) return;
  if (id == worldBossCame) ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::bossBattleStartEvent);

  const SystemMessageRow& message = messages.GetMessageInfoById(id);
  // Comes before the check for an empty text, so a message without words still has its effects. It
  // also has to run before the template is filled, because it changes the values.
  ShowOverMainScene(message, id, values);
  if (message.content.empty()) return;
  if (id == prizeOfAnyServer) {
    // Server, name and prize become two values: the name and server combined, then the prize. The
    // resize keeps the three indexes valid when fewer values have come.
    values.resize(3);
    values = {YRUtils::HideRoleNameByIndex(values[1], values[0]), values[2]};
  }
  const ChatPtr line =
      MakeLine(YRDefine::ChatType::system, YRUtils::FillSystemMessage(message.content, values));
  AddModelToTable(The<PublicChat>().system, line);
  AddModelToTable(The<PublicChat>().all, line);
  AddModelToTable(The<PublicChat>().bottom, line);
  if (ChatScreen* screen = FindChatScreen()) screen->OnNewSystemChat(line);
  RollNextLine();
}

void CreateAndPushNewGoisChatModel(ZAVByteArray& pack) {
  pack.GetByte();  // unused
  std::string_view text = pack.GetUtf8View();
  // A leading "#" is a mark and not part of the text: "#Hi" is shown as "Hi" and uses the horn.
  const bool useHorn = text.starts_with('#');
  if (useHorn) text.remove_prefix(1);
  const auto line = MakeLine(YRDefine::ChatType::gois, std::string(text));
  line->useHorn = useHorn;
  // Only lines with a horn go into the list for the top; without one, a line is found just among
  // all lines and the system's.
  if (useHorn) {
    AddModelToTable(The<PublicChat>().gois, line);
    auto* roll = FindLogic<ChatRoll>();
    if (roll && !roll->isMoveTop) roll->StartRollTop();
  }
  AddModelToTable(The<PublicChat>().all, line);
  AddModelToTable(The<PublicChat>().system, line);
  if (ChatScreen* screen = FindChatScreen()) screen->OnNewGoisChat(line);
}

// The lists.

const ChatList& GetAllChatList() { return The<PublicChat>().all; }
// Like its neighbours, this returns the list itself and not a copy, so a caller sees later lines
// come and old ones go.
const ChatList& GetLeagueChatList() { return The<PublicChat>().league; }
const ChatList& GetSystemChatList() { return The<PublicChat>().system; }
const ChatList& GetGoisChatList() { return The<PublicChat>().gois; }
const ChatList& GetBottomChatList() { return The<PublicChat>().bottom; }

// In a list of a, b and c, b leads to c and c to nothing, while null or a line that has been
// dropped leads to a. An empty list gives nothing.
ChatPtr FindNextModel(const ChatList& list, const ChatPtr& current) {
  auto next = std::ranges::find(list, current);
  next = next == list.end() ? list.begin() : next + 1;
  return next == list.end() ? nullptr : *next;
}

void AddModelToTable(ChatList& list, ChatPtr line) {
  constexpr std::size_t mostLines = 20;
  // Makes room before adding: at 20 lines the oldest goes first, so the list does not grow to 21.
  if (list.size() >= mostLines) list.pop_front();
  list.push_back(std::move(line));
}

void SetShowNewLeagueMsgIcon(bool show) { The<PublicChat>().showNewLeagueMsgIcon = show; }
bool GetShowNewLeagueMsgIcon() { return The<PublicChat>().showNewLeagueMsgIcon; }

}  // namespace YRChatManager
