#pragma once

#include <string_view>

class CZAVNode;
class ZAVUILogicExtend;

/// The paper over what isn't known yet, with a word that says so; see `Need`. The ways out, the bars that the
/// screen has borrowed and its tabs stay free.
namespace Cover {

/// Over the node of that name, or over the whole screen. Once for each `Need`. False when nothing else leads
/// out of the screen: a window that closes with its answer alone must not be covered.
bool Lay(ZAVUILogicExtend& screen, std::string_view nodeName);
void TakeAway(ZAVUILogicExtend& screen, std::string_view nodeName);
/// Whether the node lies below it.
bool Hides(const CZAVNode& node);

}  // namespace Cover
