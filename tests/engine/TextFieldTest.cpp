/*
 * Tests text fields through the shared TextFocus, which takes typed text, edit keys and touches
 * and hands them to the field that has the focus. Type and Press stand for the keyboard. The
 * fixture puts its fields into one form, which gives Tab its round, and notes the name of each
 * node that reports the end of its input. The Keyboard is asked for the clipboard and for the
 * caret's place, which it has only while a field takes input.
 */
#include "engine/nodes/CZAVTextField.h"

#include "engine/nodes/NodeEvents.h"
#include "engine/nodes/TextFocus.h"
#include "tests/engine/EngineTest.h"

namespace {

class TextFieldTest : public EngineTest {
 protected:
  // Must come before field, whose initializer calls AddField and adds to this form.
  NodePtr form = std::make_shared<CZAVNode>();
  std::shared_ptr<CZAVTextField> field = AddField("name");
  std::vector<std::string> ended;

  void SetUp() override {
    The<NodeEvents>().report = [this](NodeEvent event, CZAVNode& node) {
      if (event == NodeEvent::UnFocus) ended.push_back(node.GetNodeName());
    };
  }
  std::shared_ptr<CZAVTextField> AddField(std::string_view name) {
    auto added = std::make_shared<CZAVTextField>();
    added->SetNodeName(name);
    form->AddChild(added);
    return added;
  }
  static void Type(std::string_view text) { The<TextFocus>().OnText(text); }
  static void Press(std::initializer_list<EditKey> keys, bool shift = false) {
    for (const EditKey key : keys) The<TextFocus>().OnKey(key, shift);
  }
};

TEST_F(TextFieldTest, EditsWholeLettersWithinItsLimit) {
  field->SetMaxLength(6);
  field->OnFocus();
  // The line break is dropped and the limit counts letters, not bytes: of the seven letters left,
  // six stay, though they take 18 bytes in UTF-8.
  Type("温娘娘\n吉祥万福");
  EXPECT_EQ(field->GetString(), "温娘娘吉祥万");
  // Backspace takes the sixth letter; Left then steps before the fifth, which Delete takes.
  Press({EditKey::Backspace, EditKey::Left, EditKey::Delete});
  EXPECT_EQ(field->GetString(), "温娘娘吉");
  Press({EditKey::Home, EditKey::Right});
  // With shift the caret draws a selection along, here the second and third letters, which Cut
  // moves to the clipboard.
  Press({EditKey::Right, EditKey::Right}, true);
  Press({EditKey::Cut});
  Type("妃");
  EXPECT_EQ(field->GetString(), "温妃吉");
  Press({EditKey::End, EditKey::Paste});
  EXPECT_EQ(field->GetString(), "温妃吉娘娘");
}

TEST_F(TextFieldTest, WhatAnInputMethodComposesIsShownButNotYetWritten) {
  field->SetString("ab");
  field->OnFocus();
  // The focus puts the caret at the end, so one step to the left brings it between the two
  // letters.
  Press({EditKey::Left});
  The<TextFocus>().OnComposition("wen", 3);
  EXPECT_EQ(field->GetShownText(), "awenb");
  EXPECT_EQ(field->GetString(), "ab");
  // The finished letter takes the place of the composed ones; it is not added to them.
  Type("温");
  EXPECT_EQ(field->GetString(), "a温b");
  EXPECT_EQ(field->GetShownText(), "a温b");
}

TEST_F(TextFieldTest, APasswordIsNeitherShownNorCopied) {
  The<Keyboard>().SetClipboard("before");
  field->SetIsPassword(true);
  field->OnFocus();
  Type("secret");
  // Copy leaves the clipboard as it was and does not empty it.
  Press({EditKey::SelectAll, EditKey::Copy});
  EXPECT_EQ(The<Keyboard>().GetClipboard(), "before");
  EXPECT_EQ(field->GetShownText(), "●●●●●●");
}

TEST_F(TextFieldTest, ReportsOnceThatTheInputEndedHoweverItEnds) {
  const auto second = AddField("password");
  field->OnFocus();
  EXPECT_TRUE(The<Keyboard>().GetCaretRect());
  Press({EditKey::Tab});
  EXPECT_TRUE(second->HasFocus());
  // A touch on the field that already has the focus ends nothing.
  The<TextFocus>().OnTouchDown(second.get());
  EXPECT_EQ(ended, std::vector<std::string>{"name"});
  The<TextFocus>().OnTouchDown(form.get());
  // The second touch finds no focus and must not report the end again.
  The<TextFocus>().OnTouchDown(form.get());
  EXPECT_EQ(ended, (std::vector<std::string>{"name", "password"}));
  field->OnFocus();
  Press({EditKey::Enter});
  EXPECT_EQ(ended.size(), 3U);
  EXPECT_FALSE(The<Keyboard>().GetCaretRect());
  field->OnFocus();
  // Hiding the form also ends the input of the field inside it: the letter that follows is not
  // written, and the end is reported.
  form->SetVisible(false);
  Type("x");
  EXPECT_EQ(field->GetString(), "");
  EXPECT_EQ(ended.size(), 4U);
}

TEST_F(TextFieldTest, TabGoesRoundAFormAndWithShiftBackwards) {
  const auto second = AddField("password"), third = AddField("email");
  field->OnFocus();
  Press({EditKey::Tab});
  EXPECT_TRUE(second->HasFocus());
  // Backwards from the second field comes the first, and from there the round goes on to the last.
  Press({EditKey::Tab, EditKey::Tab}, true);
  EXPECT_TRUE(third->HasFocus());
  Press({EditKey::Tab});
  EXPECT_TRUE(field->HasFocus());
}

TEST_F(TextFieldTest, TheKeyboardLetsGoOfAFieldThatIsGone) {
  field->OnFocus();
  // The form and the fixture hold the two shares of the field. After both are gone, neither a
  // letter nor a timer may reach it.
  form->RemoveAllChildren();
  field.reset();
  EXPECT_FALSE(The<Keyboard>().GetCaretRect());
  Type("x");
  Pass(2000);
}

}  // namespace
