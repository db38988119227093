#pragma once

#include <functional>
#include <optional>
#include <string>

class ZAVUILogicExtend;
struct MallRow;

/// Buying from the mall, from whichever screen: for the price that the player was shown, and once for each of
/// her decisions.
namespace Mall {

/// Buys that many if she can pay. `bought` gets what came, as awards; when its screen has closed by then, a
/// notice tells her. While an earlier purchase has had no answer, she is asked before she pays again.
void Buy(ZAVUILogicExtend& buyer, const MallRow& good, int count,
         std::function<void(const std::string& awards)> bought);

/// Whether she can pay for that many; she is told when not.
bool CanPay(const MallRow& good, int count);
/// In a question about money, with the picture of its currency.
std::string PriceInWords(const MallRow& good);

/// How many more she may buy; nothing for a good without limit.
std::optional<int> LeftToBuy(const MallRow& good);

}  // namespace Mall
