#pragma once

#include <string_view>

class CZAVNode;

/// An answer to choose in a quiz, the style "exam_option" of the layouts.
namespace YRUIUtils {

enum class Verdict : unsigned char { None, Right, Wrong };

/// The text may be marked up.
void ShowOption(CZAVNode& option, std::string_view text, Verdict verdict = Verdict::None);
void ShowVerdict(CZAVNode& option, Verdict verdict);

}  // namespace YRUIUtils
