/*
 * Fills a paged grid with emoticons and acts on a tap on one of them. SetData stores the page and
 * reloads; Rows then turns that page into plain strings, and these are all that FillCell and the
 * click handler receive. Both look the string up again: a match is a large emoticon, no match a
 * small one. A small one is added to the input as text, while a large one is said in the channel
 * at once, or leads to an offer of promotion if the player's rank is too low.
 */
#include "data/config/Chat.h"
#include "data/config/Levels.h"
#include "data/config/Selection.h"
#include "module/chat/ChatChannel.h"
#include "module/chat/ChatParts.h"
#include "module/chat/ChatScreen.h"
#include "util/chat/RecentEmoticons.h"
#include "util/Screen.h"
#include "util/ui/rows/ChatRows.h"

namespace {

constexpr int recent = 1, large = 3;  // what it shows, by the page of the emoticons
constexpr int ofTheCourt = 2;         // the kind of the large ones

/// The rank that somebody needs to make this face; 0 for none.
int RankFor(const ChatEmojiRow& face) {
  // "A_5" splits into "A" and 5, which gives rank 5; any other first part gives 0.
  const Fields condition{face.scondition, "_"};
  return condition[0] == "A" ? static_cast<int>(condition.Number(1)) : 0;
}
bool IsLocked(const ChatEmojiRow& face) {
  // Strictly less, so a player whose rank equals the needed one may use the face.
  return YRCacheManager::GetRoleInfoModel().GetOfficerRank() < RankFor(face);
}

}  // namespace

/// The large emoticons, each a line of its own that a tap sends, and those of both kinds that the player has
/// used last: "12" or "official_7".
class YRChatNewExpressionLogic final : public RowPages<std::string>, public LargeEmoticons {
 public:
  YRChatNewExpressionLogic() : RowPages(10) {}

 private:
  int page = 0;

  void RegisterCallback() override {
    OnRowClick("datagrid_expression_new", &YRChatNewExpressionLogic::OnExpressionClicked);
  }

  void SetData(int newPage) override {
    page = newPage;
    ReloadFromStart();
  }

  std::vector<std::string> Rows() override {
    std::vector<std::string> entries;
    if (page == recent) {
      const std::string latest = YRFileUtils::getRecentlyExpression();
      // Kept are positive numbers and large emoticons that the lookup still knows; anything else
      // in the stored list, such as "0", gets no cell.
      for (const std::string_view entry : YRUtils::split(latest, ","))
        if (YRUtils::ToNumber(entry) > 0 || YRUIUtils::FindLargeEmoticon(entry)) entries.emplace_back(entry);
    } else if (page == large) {
      for (const ChatEmojiRow& face : ModelManager::GetJsonModel(YRDefine::JSON::chatEmoji))
        if (face.ntype == ofTheCourt) entries.push_back("official_" + face.sicon);
    }
    // Any page other than these two has no rows.
    return entries;
  }

  void FillCell(CZAVDataGrid& cell, const std::string& entry) override {
    const auto picture = PartOf<CZAVSprite>(cell, "sprite_expression");
    const ChatEmojiRow* face = YRUIUtils::FindLargeEmoticon(entry);
    if (face)
      picture->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/chat/official_expression_small/{}.png", face->sicon));
    else
      picture->SetSpriteNameUsingBatch(entry + "_b.png");
    PartOf(cell, "sprite_lock")->SetVisible(face && IsLocked(*face));
  }

  void OnExpressionClicked(const std::string& entry) {
    auto* const chat = FindLogic<ChatScreen>();
    const ChatEmojiRow* face = YRUIUtils::FindLargeEmoticon(entry);
    if (!face) {
      // A small one only goes into the input: "12" is appended as "!12".
      if (auto* input = dynamic_cast<ChatInput*>(chat)) input->AppendText("!" + entry);
      return;
    }
    if (IsLocked(*face)) return OfferPromotion(RankFor(*face));
    // Comes after the check of the lock, so a locked face is not recorded here, and a tap on the
    // page of recent ones leaves the stored list as it is.
    if (page == large) YRFileUtils::setRecentlyExpression(entry);
    if (chat) ChatChannel::Say(chat->GetCurChatListType(), entry);
  }

  void OfferPromotion(int rank) {
    // The answer comes later, so it captures this pointer by value; the chat is closed before the
    // promotion opens.
    ZAVLogicExtend* const chat = GetRootLogic();
    const std::string& title =
        ModelManager::GetJsonModel(YRDefine::JSON::official_rank).GetOfficialNameByRank(rank);
    YRUtils::OpenWormTipsLogic(*chat, {.text = TextWith("str_tips_37", title),
                                       .okTitle = XMLManager::GetString("str_tips_38"),
                                       .answer = [chat] {
                                         ZAVLogicUtil::CloseLogic(chat);
                                         YRUtils::OpenPromotionHandler();
                                       }});
  }
};
REGISTER_LOGIC(YRChatNewExpressionLogic);
