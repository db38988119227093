#include "engine/graphics/DarkTheme.h"
#include "module/activities/ActivityStrip.h"
#include "protocol/requests/Lotteries.h"
#include "util/Screen.h"
#include "util/things/Awards.h"

namespace {

constexpr YRDefine::View addressForPrizes{"UIChristmasAddress", "lotteries"};
constexpr Colour paleGold{255, 219, 156}, yellow = Theme::brightYellow, red = Theme::brightRed;

}  // namespace

/// What the wishing tree has given, with the way to the address for the prizes that are sent by mail.
class YRChristmasHistoryRecordLogic final : public ZAVMultiplexLogicExtend {
  const int activity = YRUtils::Given(*this, Param::curr_selected_ploy_id);
  Child<CZAVLabel> points{*this, "lbl_acc_jifen"};

  void RegisterCallback() override {
    OnClick("btn_set_addr",
            [this] { YRUtils::OpenOver(*this, addressForPrizes, Param::curr_selected_ploy_id(activity)); });
  }

 public:
  int GetPloyId() const { return activity; }
  void SetLblJifen(std::string_view text) { points->SetString(text); }
};
REGISTER_LOGIC(YRChristmasHistoryRecordLogic);

class YRChristmasHistoryListLogic : public PagedList<YRBridge::Wish> {
 public:
  explicit YRChristmasHistoryListLogic(std::uint8_t kind) : kind(kind) {}

 private:
  const std::uint8_t kind;  // 1 tells of others, 2 and 3 of the player

  YRChristmasHistoryRecordLogic* Records() {
    return dynamic_cast<YRChristmasHistoryRecordLogic*>(GetRootLogic());
  }

  void RegisterCallback() override {
    OnMessage(YRBridge::SendWishRecords_1702, [this](ZAVByteArray& pack) {
      if (!IsAwaiting()) return;
      const auto* reply = ReplyOf<YRBridge::WishRecords_1702>(pack);
      if (!reply) return;
      if (reply->kind != kind) return;
      if (Records()) Records()->SetLblJifen(std::to_string(reply->points));
      SetKnownPages(1);
      ShowPage(0, {reply->wishes.begin(), reply->wishes.end()});
    });
  }
  void AskPage(int page) override {
    if (!Records()) return ShowPage(page, {});
    AskTagged(kind, YRBridge::SendWishRecords_1702, Records()->GetPloyId(), kind);
  }

  RowKey KeyOf(const YRBridge::Wish& /*wish*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const YRBridge::Wish& wish) override {
    const auto texts = YRUtils::GetChristmasAwardDesHandle(wish.name, wish.award, std::to_string(wish.server),
                                                           wish.time, kind);
    const bool isSentByMail = wish.award.starts_with('d');
    const auto write = [&](std::string_view label, std::string_view text, Colour colour) {
      SetText(cell, label, text);
      if (kind != 3) PartOf<CZAVLabel>(cell, label)->SetColor(isSentByMail ? red : colour);
    };
    if (kind == 1) return write("lbl_record", texts[0], paleGold);
    write("lbl_time", texts[0], paleGold);
    write("lbl_award", texts[1], yellow);
  }
};
REGISTER_LOGIC_AS(YRChristmasHistoryListLogic, YRChristmasAllHistoryListLogic, 1);
REGISTER_LOGIC_AS(YRChristmasHistoryListLogic, YRChristmasOwnHistoryListLogic, 2);
REGISTER_LOGIC_AS(YRChristmasHistoryListLogic, YRChristmasMailedHistoryListLogic, 3);
