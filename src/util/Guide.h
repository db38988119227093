#pragma once

#include <optional>

#include "common/Params.h"

/// Which features are open for the player, and when the new-user guide introduces one. Features open at role
/// levels (`YRDefine::FunctionsOpenedByLevel`); each is introduced once, for a level that is reached while
/// the player is in the game.
namespace YRUtils {

/// At the login: the step at which the guide goes on, nothing when it is over. Also marks what the role's
/// level has opened long ago as introduced.
std::optional<int> CheckNeedNewUserGuide();
void NewUserGuidePatch();

/// Whether the role has reached the level; a notice tells the player when not.
bool CheckFunctionEnabled(int openingLevel);

/// After a level-up and after a guide: starts the one introduction that is due. False when none is.
bool CheckNewFuncionEnabled(int level);
/// Features that open at the same level share one mark.
bool CheckFunctionHasGuided(int openingLevel);
void FunctionHasGuided(int openingLevel);
/// Closes the windows that would lie over the first steps of a guide.
void CloseExternLogicBeforeUserGuide();

/// Two tasks of the main line are followed by a step of the guide. Called with each new list of tasks.
void CheckNeedUserGuideAfterTaskDone();
/// Whether the step after that task was shown to this role before; from now on it counts as shown.
bool CheckUserGuideEnabledAfterTaskDone(int taskId);

// What the guide waits for while it runs.
void PostNewGuideJustWatchDoneEvent();
void PostNewGuideFightAniDoneEvent();

/// Whether the lines of a story stay for their own time, and not just for a moment.
bool GetIsOpenPlayPlotDuration();

// The task to say something in the world chat: the first line that is sent while it waits completes it.
void SetTalkTaskEnabled(bool waits);
bool GetTalkTaskEnabled();
void SetTalkCounts(int count);
int GetTalkCounts();

}  // namespace YRUtils
