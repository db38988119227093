#pragma once

#include <deque>
#include <functional>
#include <optional>

#include "framework/Need.h"
#include "framework/PartTimer.h"
#include "module/mainscene/HubScene.h"

/// Brings the client's state up to date after each entry into the game. The server pushes the player's state
/// again, kind by kind; then it answers a queue of queries, one at a time; then the chat connects.
class HubStates {
 public:
  explicit HubStates(HubScene& scene);
  /// Until she has her things and the prices again, the player cannot tap: she would buy what she has.
  void HoldTaps();
  void LetTapsGo();
  void Load();
  /// Sends the next query. Any reply that belongs to the queue leads here, whoever has asked for it.
  void PostSocketLiner();

 private:
  using Send = void (*)();

  HubScene& scene;
  PartTimer chat;
  std::deque<int> pushCodes;                // still to be pushed again
  std::optional<std::deque<Send>> queries;  // nothing when no queue is running
  bool holdsTaps = false, hasBegun = false;
  UntilKnown rest{scene, [this] { return !hasBegun || (IsAtEnd() && Unanswered().empty()); },
                  [this] { GoOn(); }};

  bool IsAtEnd() const { return pushCodes.empty() && !queries; }
  static std::deque<Send> Unanswered();
  void GoOn();
  void Ask(const std::function<void()>& send);

  void AskForNextState();
  void OnStateAnswered();
  void QueryOtherStatusMsg();
  void EndQueue();
  static void DelayInitChatServer();
};
