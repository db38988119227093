#pragma once

/// What nearly every screen needs: the bases of screens and lists, the usual nodes, opening and closing,
/// texts, notices and questions, parameters, the shared bars. The build reads it once for all features.

#include "common/Fields.h"
#include "common/Notices.h"
#include "common/Params.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "common/WholePage.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Values.h"
#include "define/Views.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/RowList.h"
#include "framework/LogicManager.h"
#include "framework/Need.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Pushes.h"
#include "util/screens/Dialogs.h"
#include "util/screens/Jumps.h"
#include "util/screens/TaskIcon.h"

/// The names that screens use all the time.
namespace UIView = YRDefine::UIView;
namespace Param = YRDefine::Param;
