/*
 * Keeps one amount in step with typing, buttons and changes in what is held. `Set` settles a value
 * and rewrites the field, whereas `FollowTyping` updates the amount with each edit and rewrites
 * the text only when it is too high; losing focus then settles it.
 */
#include "module/windows/AmountField.h"

#include <algorithm>
#include <charconv>
#include <utility>

#include "common/WhileOpen.h"

AmountField::AmountField(ZAVUILogicExtend& screen, std::function<void()> changed, const AmountNodes& nodes)
    : field(screen, nodes.field), changed(std::move(changed)) {
  screen.OnClick(nodes.less, [this] { Choose(amount - 1); });
  screen.OnClick(nodes.more, [this] { Choose(amount + 1); });
  screen.OnClick(nodes.all, [this] { Choose(held); });
  screen.AtSetUp([this, &screen] {
    field->SetIsReplacedAtOnce(true);
    field->SetWhenEdited(WhileOpen(screen, std::function([this] { FollowTyping(); })));
  });
  screen.RegisterMessageFunc(nodes.field, MFT_UnFocus, [this] { Set(GetTyped()); });
}

void AmountField::SetHeld(int count) {
  if (std::exchange(held, count) == count) return;
  // While she types, the text is left as it is and only the amount follows.
  if (!field->HasFocus()) return Set(amount);
  amount = Nearest(GetTyped());
  if (changed) changed();
}

void AmountField::Choose(int wanted) {
  isChosen = true;
  Set(wanted);
}

void AmountField::Set(int wanted) {
  settled = amount = Nearest(wanted);
  field->SetString(std::to_string(amount));
  if (changed) changed();
}

// `held` has the last word: with none held, 5 becomes 0, below the usual 1.
int AmountField::Nearest(int wanted) const { return std::min(std::max(wanted, 1), held); }

int AmountField::GetTyped() {
  const std::string& text = field->GetString();
  const bool isNumber =
      !text.empty() && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
  int typed = settled;
  if (isNumber && std::from_chars(text.data(), text.data() + text.size(), typed).ec != std::errc())
    typed = held;  // more than any bag holds
  return typed;
}

void AmountField::FollowTyping() {
  isChosen = true;
  const int wanted = GetTyped(), typed = Nearest(wanted);
  // A typed 0 stays in the field while the amount counts as 1, if any are held.
  if (wanted > typed) field->SetString(std::to_string(typed));
  if (std::exchange(amount, typed) != typed && changed) changed();
}
