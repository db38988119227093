#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A speech bubble that players can choose for their chat lines. Two bubbles have the ids 1001 and 1002, for
/// men and for women who have chosen none.
struct ChatBubbleRow {
  int nbid;
  int ngender;                           // 0 female, 1 male, 2 both
  std::string sicon;                     // its picture in the list of bubbles
  std::string scondition;                // "A_3" for a rank, "B_3" for a VIP level
  std::string slocation, sleftlocation;  // how far it is moved at the right and at the left, "x,y"
};

class YRChatBubbleJsonModel : public Table<ChatBubbleRow> {
 public:
  const ChatBubbleRow& GetChatBubbleModelById(int id) const { return (*this)[id]; }
};

/// A large emoticon, which is a line of its own.
struct ChatEmojiRow {
  int nid;
  std::string sicon;
  int ntype;
  std::string scondition;
  std::string sname;  // stands for it where only words can
};

class YRChatEmojiJsonModel : public Table<ChatEmojiRow> {
 public:
  const ChatEmojiRow* GetChatEmojiModelById(std::string_view id) const { return Find(id); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRChatBubbleJsonModel> chatBubble{"chatBubble"};
inline constexpr TableName<YRChatEmojiJsonModel> chatEmoji{"chatEmoji"};
}  // namespace YRDefine::JSON
