#pragma once

#include <string_view>

class CZAVNode;
class ZAVUILogicExtend;
struct AskedRequest;
struct MessageId;

/// A screen that has been refused what it stands on, or a part of one, would show what isn't true and sell
/// what it does not know. So it is covered with a word that this has not come yet, until it has. Lists have
/// words of their own, and the ways out can be taken all the time.
namespace MissingAnswer {

/// For a screen that shows what others have asked for, such as the main scene after each login. It is a
/// member:
///
///     MissingAnswer::StandsOn levels{*this, YRBridge::SendLevelAwardsQuery_1129};
class StandsOn {
 public:
  StandsOn(ZAVUILogicExtend& screen, MessageId query);
};

/// The request has been answered, refused or given up: covers the screens that need it, or shows them again.
void SettleAfter(const AskedRequest& request);

/// Such as the bars that a page borrows: they lie above its cover and can be tapped.
void LeaveFree(const ZAVUILogicExtend& part);
bool IsFree(const ZAVUILogicExtend& part);

/// For each `Need` that isn't met: the node of that name, or the whole screen. False when it can't be
/// covered, since nothing else leads out of it.
bool Cover(ZAVUILogicExtend& screen, std::string_view nodeName);
void Uncover(ZAVUILogicExtend& screen, std::string_view nodeName);

/// Whether a screen's node is covered.
bool Covers(const CZAVNode& view);
/// Whether the node can be tapped all the same: it closes the screen or opens another tab.
bool LeadsOn(const CZAVNode& node);

}  // namespace MissingAnswer
