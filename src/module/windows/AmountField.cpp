#include "module/windows/AmountField.h"

#include <algorithm>
#include <charconv>
#include <utility>

AmountField::AmountField(ZAVUILogicExtend& screen, std::function<void()> changed, const AmountNodes& nodes)
    : field(screen, nodes.field), changed(std::move(changed)) {
  screen.OnClick(nodes.less, [this] { Set(amount - 1); });
  screen.OnClick(nodes.more, [this] { Set(amount + 1); });
  screen.OnClick(nodes.all, [this] { Set(held); });
  screen.RegisterMessageFunc(nodes.field, MFT_UnFocus, [this] { TakeTyped(); });
}

void AmountField::Set(int wanted) {
  amount = std::min(std::max(wanted, 1), held);
  field->SetString(std::to_string(amount));
  if (changed) changed();
}

void AmountField::TakeTyped() {
  const std::string& text = field->GetString();
  const bool isNumber =
      !text.empty() && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
  int typed = amount;
  if (isNumber && std::from_chars(text.data(), text.data() + text.size(), typed).ec != std::errc())
    typed = held;  // more than any bag holds
  Set(typed);
}
