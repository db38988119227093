#pragma once

#include <deque>
#include <optional>
#include <string_view>

#include "framework/PartTimer.h"

struct HubScene;

/// Fills the client's state after each entry into the game, the first one and those after a reconnect. The
/// server pushes the player's state again, kind by kind; then it answers a queue of queries, one at a time;
/// then the chat connects. The guide of a new player comes before all that.
class HubStartUp {
 public:
  explicit HubStartUp(HubScene& scene);

  /// When the scene stands.
  void Begin();
  /// An entry that got no answer is tried again once the player has read so.
  void OnNoticeClosed(std::string_view key);

  void PostMsg_1003();
  void OnReceiveMessage_1003();
  void StartReceivedMessage();
  void PostSocketLiner();

 private:
  using Send = void (*)();

  HubScene& scene;
  PartTimer start, guide, news, chat;
  std::deque<int> pushCodes;                // still to be pushed again
  std::optional<std::deque<Send>> queries;  // nothing when no queue is running

  void ScheduleStart();
  void ShowGuide(int step);
  void DelayStartUserGuide();
  void DelayOpenActivityLogic();
  void RequestServerData_Msg1006();
  void OnReceiveServerMsg_1006();
  void QueryOtherStatusMsg();
  void EndQueue();
  static void DelayInitChatServer();
};
