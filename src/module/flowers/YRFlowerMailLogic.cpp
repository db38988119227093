/*
 * Lists the records of flowers sent and received, and deletes those that are ticked. One class
 * serves both tabs; its box, fixed at registration, goes into the query and the deletion alike.
 * Pages are asked for one at a time, and the base class takes the records and the page count from
 * the reply.
 */
#include "common/ServerTime.h"
#include "data/config/Items.h"
#include "framework/lists/TickedList.h"
#include "protocol/requests/Flowers.h"
#include "util/Screen.h"
#include "util/ui/Things.h"

// Sent is 0 and Received 1. The value goes into the requests, so the order must stay.
enum FlowerBox : std::uint8_t { Sent, Received };

/// The flowers that the player was given, or those that she has given, with the notes that came with them.
class YRFlowerMailListLogic : public TickedList<YRBridge::FlowerRecord> {
 protected:
  explicit YRFlowerMailListLogic(FlowerBox box) : box(box) {}

 private:
  using Page = YRBridge::GetFlowerListMessage_1249;
  const FlowerBox box;

  void RegisterCallback() override {
    // The three members tell the base class where a reply keeps its records, its own page number
    // and the number of pages.
    PagesFrom<Page>(YRBridge::SendFlowerRecordsQuery_1249, &Page::records, &Page::curPageIndex,
                    &Page::maxPageCount);
    OnReply(YRBridge::SendDeleteFlowerMessage_1250, &YRFlowerMailListLogic::OnDeleted,
            &YRFlowerMailListLogic::OnNotDeleted);
  }

  void AskPage(int page) override {
    constexpr int rowsPerPage = 10;
    // The list counts pages from 0 and the request from 1, so page 0 is asked for as 1.
    Ask(YRBridge::SendFlowerRecordsQuery_1249, box, page + 1, rowsPerPage);
  }
  // AskToDelete gets its ids from here, so this must be the record's own id, not the flower's,
  // which can occur in many records.
  std::int64_t IdOf(const YRBridge::FlowerRecord& record) const override { return record.id; }
  void AskToDelete(const std::vector<std::int64_t>& ids) override {
    Ask(YRBridge::SendDeleteFlowerMessage_1250, box, ids);
  }

  void FillCell(CZAVDataGrid& cell, const YRBridge::FlowerRecord& record) override {
    const ItemRow& flower = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[record.flowerId];
    // The count is that of the record, not what the player holds now.
    YRUIUtils::ShowThing(
        cell, YRUIUtils::ShownItem(flower, record.flowerCount),
        {.picture = "sprite_head", .frame = "sprite_quality", .name = "lbl_flower", .count = "lbl_prop_num"});
    const auto write = [&cell](std::string_view label, std::string_view text) { SetText(cell, label, text); };
    write("label_content", record.whisper);
    write("label_name", record.roleName);
    write("label_time", YRUtils::FormatDate(record.time));
  }
};

REGISTER_LOGIC_AS(YRFlowerMailListLogic, YRFlowerMailSendListLogic, Sent);
REGISTER_LOGIC_AS(YRFlowerMailListLogic, YRFlowerMailRecieveListLogic, Received);

/// The records of flowers, a tab for each way that they went.
class YRFlowerMailLogic final : public TickedTabs {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRFlowerMailLogic);
