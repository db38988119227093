/*
 * Keeps a weak hold on the one text field that has the focus and hands it letters, compositions
 * and keys. Before each of these the field is looked up anew: if it or a node above it has been
 * hidden, the focus ends first and the input goes nowhere. Tab looks for the next field among
 * those shown nearest in the tree.
 */
#include "engine/nodes/TextFocus.h"

#include <algorithm>
#include <vector>

#include "engine/nodes/CZAVTextField.h"

namespace {

void CollectShownFields(CZAVNode& node, std::vector<CZAVTextField*>& fields) {
  if (!node.GetIsVisible()) return;
  if (auto* field = dynamic_cast<CZAVTextField*>(&node)) fields.push_back(field);
  for (const NodePtr& child : node.GetChildren()) CollectShownFields(*child, fields);
}

/// Of those that stand together, as in a form; the last one leads to the first.
CZAVTextField* FieldBeside(CZAVTextField& field, bool backwards) {
  // Climbs until a node holds two shown fields or more, so the smallest group around the field
  // wins; null when even the root holds fewer.
  for (CZAVNode* above = field.GetParent(); above; above = above->GetParent()) {
    std::vector<CZAVTextField*> fields;
    CollectShownFields(*above, fields);
    if (fields.size() < 2) continue;
    if (backwards) std::ranges::reverse(fields);
    const auto own = std::ranges::find(fields, &field);
    // With A, B, C in tree order, Tab on C leads to A. Backwards the list is C, B, A, so A leads
    // to C.
    return own == fields.end() || own + 1 == fields.end() ? fields.front() : *(own + 1);
  }
  return nullptr;
}

bool IsShownToRoot(const CZAVNode* node) {
  while (node && node->GetIsVisible()) node = node->GetParent();
  return !node;
}

}  // namespace

void TextFocus::Give(CZAVTextField& newField) {
  if (GetField().get() == &newField) return;
  End();
  field = std::static_pointer_cast<CZAVTextField>(newField.shared_from_this());
  newField.SetFocused(true);
}

void TextFocus::End() {
  const std::shared_ptr<CZAVTextField> ended = GetField();
  // Forgotten before the field is told, so that whoever asks for the focus meanwhile finds none.
  field.reset();
  if (ended) ended->SetFocused(false);
}

void TextFocus::OnTouchDown(const CZAVNode* touched) {
  if (GetField().get() != touched) End();
}

std::shared_ptr<CZAVTextField> TextFocus::GetShownField() {
  if (const auto known = GetField(); known && !IsShownToRoot(known.get())) End();
  return GetField();
}

void TextFocus::OnText(std::string_view utf8) {
  if (const auto shown = GetShownField()) shown->Write(utf8);
}

void TextFocus::OnComposition(std::string_view utf8, int caret) {
  if (const auto shown = GetShownField()) shown->Compose(utf8, caret);
}

bool TextFocus::OnKey(EditKey key, bool shift) {
  const auto shown = GetShownField();
  if (!shown) return false;
  if (key != EditKey::Tab) {
    shown->PressKey(key, shift);
  } else if (CZAVTextField* next = FieldBeside(*shown, shift)) {
    next->OnFocus();
  }
  return true;
}
