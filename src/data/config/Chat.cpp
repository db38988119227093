/*
 * Instantiates the table names for chat bubbles and large emoticons.
 */
#include "data/config/Chat.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRChatBubbleJsonModel>;
template struct TableName<YRChatEmojiJsonModel>;
