#pragma once

#include <cstdint>
#include <string_view>
#include "framework/View.h"

class CZAVNode;
class ZAVByteArray;

/// The main scene as other screens call it, found as `YRDefine::Logic::main`.
struct MainScene {
  virtual ~MainScene() = default;

  // The session.
  /// Enters the game again after a reconnect.
  virtual void EnterGame() = 0;
  virtual void OnGameEntered(ZAVByteArray& pack) = 0;
  /// Asks for the player's whole state anew; the guide calls it when it ends before its step 100.
  virtual void StartReceivedMessage() = 0;
  /// Watches the connection, every 5 s, until it is lost.
  virtual void BeginHeartbeatScheduler() = 0;
  virtual void EndHearbeatScheduler() = 0;
  /// Sends the next start-up query; nothing once all were sent.
  virtual void PostSocketLiner() = 0;
  /// Asks for the online award.
  virtual void SendOnlineAwardQuery_1597() = 0;

  // Ways into the buildings, as a tap on them; each closes what else is open.
  virtual void OnSptHaremClick() = 0;  // the player's own team
  virtual void OnSptMarriageClick() = 0;
  virtual void OnGoMansionClick() = 0;
  virtual void OnSptContestClick() = 0;  // the consort selection
  virtual void OnSptStageClick() = 0;    // the story
  virtual void EnterWatchActingHandler() = 0;
  virtual void OnSptScrambleClick() = 0;  // treasures
  virtual void OnSptPromotioClick() = 0;
  virtual void OnRaidClick() = 0;  // travel and raids
  /// Any other screen, once the one that asks has closed.
  virtual void DelayOpenTaskWin(const YRDefine::View& view) = 0;
  /// Shows the level that the player has reached.
  virtual void LevelUp() = 0;

  // Buttons and badges.
  /// The badge of the consort selection, for a count above 0.
  virtual void SetXuanXiuNum(int count) = 0;
  /// The badge of the treasures, for a count above 0.
  virtual void SetDuobaoNum(int count) = 0;
  /// Asks for the practice's experience at that server second, or soon when it is past.
  virtual void startPractice(int type, std::int64_t time) = 0;
  /// Shows the first task of the main line.
  virtual void RefreshMainTaskStatus() = 0;
  virtual CZAVNode* GetTaskBtn() = 0;
  /// What the officials' event is now and when it ends, in server seconds, 0 for none.
  virtual void OnGuanquanStateChanged(int eventId, std::int64_t endTime) = 0;

  // Bubbles and effects.
  /// The night that lies over the scene while it tells a story.
  virtual void HideBlackMask() = 0;
  /// Ends falling flowers, fireworks and the cooking animation.
  virtual void ClearEffectHandler() = 0;
};
