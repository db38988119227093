/*
 * Fills a list with the news of the servant trade, taken from the reply to message 1084. Each
 * string of the reply is a row, which GetSystemInfo splits at "#" into a message id and its
 * values. The id picks the text, the values fill it, and FillCell puts the finished line into the
 * cell.
 */
#include "common/NodeEffects.h"
#include "data/config/Messages.h"
#include "data/config/Servants.h"
#include "engine/graphics/DarkTheme.h"
#include "protocol/requests/Servants.h"
#include "util/chat/SystemMessages.h"
#include "util/Screen.h"
#include "util/ui/TextLabels.h"

/// What has happened in the trade with servants, a line for each event, as the server orders them. A line is
/// a system message: its id and its values, joined by "#".
class YRFriendsRecordListLogic final : public PagedList<std::string> {
  struct Records {
    Counted<std::uint8_t, std::string> lines;
  };

  void RegisterCallback() override {
    PagesFrom<Records>(YRBridge::SendServantNewsQuery_1084, &Records::lines, [](const Records& records) {
      WriteLog(fmt::format("==> YRFriendsRecordListLogic:LoadData len : {}", records.lines.size()));
    });
  }
  void AskPage(int /*all at once*/) override { Ask(YRBridge::SendServantNewsQuery_1084); }

  void FillCell(CZAVDataGrid& cell, const std::string& line) override {
    constexpr float lineWidth = 500, toTheRight = 18;
    const auto room = PartOf(cell, "node_info");
    // A cell that is filled again would otherwise keep its old label under the new one.
    room->RemoveAllChildren();
    const auto label =
        YRUIUtils::AddOneLine(*room, GetSystemInfo(line), lineWidth, 20, 20, Theme::brightYellow);
    YRUtils::ShrinkInto(*label, lineWidth);
    label->SetAnchorPoint({0.5F, 0.5F});
    label->SetPosition(room->GetContentSize().width / 2 + toTheRight, room->GetContentSize().height / 2);
  }

  static std::string GetSystemInfo(std::string_view line) {
    std::vector<std::string_view> values = YRUtils::split(line, "#");
    // With no parts there is no id to look up, so the row stays blank.
    if (values.empty()) return "";
    const std::string& content =
        ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(values.front());
    values.erase(values.begin());
    // The second value may be a job's number: in "7#Ann#3" the id 7 is already taken off, so
    // values[1] is "3" and gives way to that job's name. Without such a job it stays as sent.
    if (values.size() > 1)
      if (const auto* job = ModelManager::GetJsonModel(YRDefine::JSON::FriendEnslaveInteract).Find(values[1]))
        values[1] = job->sname;
    return YRUtils::FillSystemMessage(content, values);
  }
};
REGISTER_LOGIC(YRFriendsRecordListLogic);

/// The window around them.
class YRFriendsRecordLogic final : public ZAVUILogicExtend {};
REGISTER_LOGIC(YRFriendsRecordLogic);
