#pragma once

#include <string_view>

/// Tests on what a player typed.
namespace CZAVRegexHelpler {

/// Whether the text is made of Chinese characters only, and of how many: player and family names.
bool CheckStringIsChinese(std::string_view text, int least, int most);

}  // namespace CZAVRegexHelpler
