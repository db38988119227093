#pragma once

#include "module/chat/ChatParts.h"
#include "util/Screen.h"

/// Lines of a conversation, the newest at the end. They are written into bubbles as they come; what comes
/// while the player reads further up leaves the view where it is.
class ChatLineList : public RowList<ChatPtr>, public GivesRoomToEmoticons {
 public:
  void AdjustViewHeightHandler() override;
  void OnFirstPageShown() override;
  void OnResized() override;

 protected:
  ChatLineList();

  /// What was said before the list was there.
  virtual std::vector<ChatPtr> Stored() = 0;
  /// Adds a new line; true when the player does not see it. Before its first page is shown the list has no
  /// lines: they all come with that page.
  bool AddLine(const ChatPtr& line);
  /// The latest line that a player has said.
  ChatPtr GetLastSpoken() const { return lastSpoken; }
  /// Whether a tap on a head may open the speaker's card.
  virtual bool IsInFront() const = 0;

 private:
  bool isFilled = false;
  ChatPtr lastSpoken;

  void Remember(const ChatPtr& line);
  std::vector<ChatPtr> Rows() final;
  void RenewRows() final;
  std::string_view StyleOf(const ChatPtr& line) const final;
  void FillCell(CZAVDataGrid& cell, const ChatPtr& line) final;
  void OnIconClicked(const ChatPtr& line);
};
