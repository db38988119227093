#include <fmt/format.h>

#include <span>

#include "common/Markup.h"
#include "common/ServerTime.h"
#include "data/cache/YRMansionFarmCacheModel.h"
#include "data/config/Messages.h"
#include "engine/nodes/CZAVTextField.h"
#include "protocol/requests/Farm.h"
#include "util/chat/SystemMessages.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

/// The message's id and its values, joined by "#".
std::string FilledFarmNote(std::string_view info) {
  const std::vector<std::string_view> parts = YRUtils::split(info, "#");
  if (parts.empty()) return "";
  return YRUtils::FillSystemMessage(
      ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(parts[0]),
      std::span(parts).subspan(1));
}

/// With the marks that the string table turns into colours.
std::string WordsOf(const FarmMessage& message) {
  constexpr int written = 1, noted = 2, notedToo = 3;
  const auto& farm = YRCacheManager::GetMansionFarmCacheModel();
  const std::string date = YRUtils::FormatDate(message.time, "%m.%d %H:%M:%S");
  if (message.type == noted || message.type == notedToo)
    return fmt::format("Ч{} βФβ{}", date, FilledFarmNote(message.info));
  if (message.type != written) return "";
  const bool isOwn =
      farm.GetMansionFarmOpenType() != 1 && message.name == YRCacheManager::GetRoleInfoModel().GetRoleName();
  return fmt::format("Ч{} βФ{}β{}σ{}β", date, isOwn ? "" : YRHtmlUtils::Escape(message.name),
                     XMLManager::GetString(isOwn ? "farm_own_line" : "farm_tips18"),
                     YRHtmlUtils::Escape(message.info));
}

}  // namespace

/// What stands on a farm's message board, the newest at the bottom.
class YRMansionFarmMessageListLogic final : public RowList<FarmMessage> {
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();
  bool isFetched = false;  // until then the model has the board that was looked at before

  void RegisterCallback() override {
    OnEvent(YRDefine::Event::mansionFarmMessageChangeEvent, [this] {
      isFetched = true;
      Reload();
    });
    StayAtEnd();
  }
  std::vector<FarmMessage> Rows() override {
    return isFetched ? farm.GetMansionFarmMessageTable() : std::vector<FarmMessage>();
  }
  RowKey KeyOf(const FarmMessage& message) const override {
    return fmt::format("{} {} {}", message.time, message.name, message.type);
  }
  void FillCell(CZAVDataGrid& cell, const FarmMessage& message) override {
    constexpr float lineWidth = 500, lineHeight = 24, fontSize = 20;
    PartOf<CZAVFormatLabel>(cell, "fb_content")
        ->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(WordsOf(message), lineWidth, lineHeight,
                                                                     fontSize, {36, 4, 0}));
  }
};
REGISTER_LOGIC(YRMansionFarmMessageListLogic);

/// What a window with a board stands on. The server tells it under another id than that of the question,
/// before its reply or behind it.
struct FetchedBoard {
  bool isTold = false;
  Need need;

  FetchedBoard(ZAVUILogicExtend& window, const std::string& host)
      : need(
            window,
            [this, isKnown = ToldBy(YRBridge::Push::farmMessages, YRBridge::SendFarmMessagesQuery_1402)] {
              return isTold && isKnown();
            },
            [&window, host] { window.Ask(YRBridge::SendFarmMessagesQuery_1402, host); }) {
    window.OnEvent(YRDefine::Event::mansionFarmMessageChangeEvent, [this] { isTold = true; });
    window.OnReply(YRBridge::SendFarmMessagesQuery_1402, [this] { isTold = true; });
  }
};

/// The player's own board.
class YRMansionFarmMessageLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  FetchedBoard board{*this, ""};
};
REGISTER_LOGIC(YRMansionFarmMessageLogic);

/// The board of the friend whose farm is on show, with a field to write on it.
class YRMansionFarmFriendMessageLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  YRMansionFarmCacheModel& farm = YRCacheManager::GetMansionFarmCacheModel();
  FetchedBoard board{*this, farm.GetMansionFarmFriendName()};
  Child<CZAVTextField> words{*this, "txf_message"};

  void RegisterCallback() override {
    OnClick("btn_send", [this] {
      if (!words->GetString().empty() && !farm.GetMansionFarmFriendName().empty())
        Ask(YRBridge::SendFarmMessage_1403, farm.GetMansionFarmFriendName(), words->GetString());
    });
    OnReply(YRBridge::SendFarmMessage_1403, [this](std::string_view award) {
      words->SetString("");
      if (!award.empty())
        YRUtils::ShowNotificationNormal(
            YRUtils::GetAcquireAwardDesHandler(YRCacheManager::GetRoleInfoModel().GetRoleName(), award));
    });
  }
  void OnDestroy() override { farm.SetMansionFarmMessageTable({}); }
};
REGISTER_LOGIC(YRMansionFarmFriendMessageLogic);
