#pragma once

#include "framework/ZAVUILogicExtend.h"
#include "module/mainscene/FlowerStage.h"
#include "module/mainscene/MainScene.h"

/// The main scene as its parts know it: a screen to register on, and what its other parts do. Each part is a
/// member of the scene, about one subject, and registers its own handlers when it is made.
struct HubScene : ZAVUILogicExtend, MainScene, FlowerStage {};
