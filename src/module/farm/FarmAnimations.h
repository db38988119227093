#pragma once

#include <functional>
#include <vector>

#include "engine/nodes/CZAVSprite.h"

/// How things move on the farm: plants sway, money trees glitter, what is pulled out flies into the barn.
namespace YRMansionFarmAnimation {

/// For ever. A sprout sways widely (1), a young plant calmly (2), a heavy one hardly (3). Neighbours are told
/// apart by their plot's number, so that they don't sway in step.
void FarmSaplingAction(CZAVNode& plant, int way, int plot);
void StopFarmSaplingAction(CZAVNode& plant);

/// Seeds whose fruit is money, and that fruit. Such a tree is shaken, not pulled.
bool IsMoneySeed(int seed);
bool IsMoneyItem(int item);
/// Puts a money tree on a plot, rooted where its plant would be; for any other seed only takes the old one
/// away. Stages are 1 to 3. True when there is one now.
bool FarmMoneyAnimation(CZAVNode& plot, const CZAVNode& plant, int seed, int stage);
void CleanupMoneySWFNode(CZAVNode& plot);

/// What a money tree has borne falls down.
void DropCoins(CZAVNode& farm, int item, Point root);

/// The arrow over the chosen plot bobs about its place.
void FarmSelectAction(CZAVNode& marker, Point home);

/// A plant out of the earth: up, over and gone. Calls `landed` when it is back at its place.
void Throw(CZAVNode& plant, bool toTheRight, std::function<void()> landed);
/// A harvested crop hops out of its hole, waits to be admired and flies into the barn.
void FlyIntoBarn(CZAVNode& farm, int crop, const CZAVNode& plant, std::function<void()> arrived);

/// For ever from flower to flower; the places are those of the farm.
void Flutter(CZAVNode& butterfly, const std::vector<Point>& flowers);

/// A reached record pops up, and goes after two seconds. Calls `shown` in between.
void MiluAnimationAward(CZAVNode& record, std::function<void()> shown);

/// One of the farm's effects, above all that grows.
void Burst(CZAVNode& farm, std::string_view effect, Point place);

/// The frame for that VIP level.
void FriendVipWith(CZAVSprite& frame, int vipLevel);

}  // namespace YRMansionFarmAnimation
