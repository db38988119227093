/*
 * Turns one entry of a layout into one node. MakeNodeOfKind finds the maker for the kind in a
 * table, and the maker creates the node and sets what is peculiar to it, such as texts, pictures
 * or repeats. After that the attributes open to every kind are applied, so a new one of those
 * belongs there and not in a maker. Position, size and children are left to the caller.
 */
#include "framework/NodeKinds.h"

#include <fmt/format.h>

#include <string>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVAutoAttachNode.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVClippingNode.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVNotificationNode.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSprite9.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/DigitStrip.h"
#include "platform/texts/XMLManager.h"
#include "platform/web/CZAVWebView.h"

namespace {

using Maker = NodePtr (*)(const NodeAttributes&);

// The attribute holds a key and not the text itself. A missing attribute gives an empty text
// silently, whereas a key without a text is logged and the node is still made.
std::string_view TextOf(const NodeAttributes& config, std::string_view attribute = "text") {
  const std::string_view key = config.Get(attribute), text = XMLManager::GetString(key);
  if (text.empty() && !key.empty()) WriteLog(fmt::format("a layout names the unknown text {}", key));
  return text;
}

// Kinds such as "row", "grid" and "list" all become the same plain node here; the maker doesn't
// look at which it was.
NodePtr MakeContainer(const NodeAttributes&) { return std::make_shared<CZAVNode>(); }

NodePtr MakeLabel(const NodeAttributes& config) {
  const bool title = config.kind == "title";
  // A title differs from a label by its defaults: size 30 against 22, red, bold and centred. The
  // layout can still give it another size or take the bold away.
  auto label = std::make_shared<CZAVLabel>(TextOf(config), config.Number("font", title ? 30.0f : 22.0f));
  label->SetColor(title ? Theme::red : Theme::ink);
  label->SetBold(config.Flag("bold", title));
  const std::string_view align = config.Get("align");
  if (align == "centre" || title) label->SetAlign(TextAlign::Centre);
  // Comes after the centring and so wins: a title with align="right" ends up on the right.
  if (align == "right") label->SetAlign(TextAlign::Right);
  if (config.Flag("long")) label->SetFromTop(true);
  return label;
}

CZAVBtn::Look LookOf(std::string_view name) {
  if (name == "round") return CZAVBtn::Look::Round;
  if (name == "tab") return CZAVBtn::Look::Tab;
  if (name == "dot") return CZAVBtn::Look::Dot;
  // A missing or unknown look falls back to the ordinary button, without a log line.
  return name == "bare" ? CZAVBtn::Look::Bare : CZAVBtn::Look::Button;
}

NodePtr MakeButton(const NodeAttributes& config) {
  auto button = std::make_shared<CZAVBtn>(TextOf(config), LookOf(config.Get("look")));
  // An attribute is passed on only if the layout has it, so the button otherwise keeps the font
  // size and pictures that it was built with.
  if (config.Has("font")) button->SetFontSize(config.Number("font"));
  if (config.Has("picture")) button->SetNormalSprite(config.Get("picture"));
  if (config.Has("selected-picture")) button->SetSelectedSprite(config.Get("selected-picture"));
  if (config.Has("disabled-picture")) button->SetDisabledSprite(config.Get("disabled-picture"));
  if (config.Has("selected-text")) button->SetSelectedTitle(TextOf(config, "selected-text"));
  if (config.Has("disabled-text")) button->SetDisabledTitle(TextOf(config, "disabled-text"));
  button->Select(config.Flag("selected"));
  // Enabled is the default, so only a layout that says otherwise switches the button off.
  if (!config.Flag("enabled", true)) button->Enable(false);
  return button;
}

NodePtr MakeCheckBox(const NodeAttributes& config) {
  auto box = std::make_shared<CZAVCheckBox>(TextOf(config));
  box->Select(config.Flag("selected"));
  return box;
}

NodePtr MakeSprite(const NodeAttributes& config) {
  auto sprite = std::make_shared<CZAVSprite>(config.Get("picture"));
  sprite->SetIsGrey(config.Flag("grey"));
  return sprite;
}

NodePtr MakeFrame(const NodeAttributes& config) {
  // A frame without a picture gets the panel, the same one that the covers of missing answers use.
  return std::make_shared<CZAVSprite9>(config.Get("picture", "theme/panel"));
}

NodePtr MakeField(const NodeAttributes& config) {
  auto field = std::make_shared<CZAVTextField>();
  field->SetPlaceholder(TextOf(config, "hint"));
  field->SetIsPassword(config.Flag("password"));
  field->SetMaxLength(static_cast<std::size_t>(config.Number("limit")));
  field->SetMultiline(config.Flag("lines"));
  field->SetEnterButton(config.Get("enter"));
  field->SetStaysAfterEnter(config.Flag("stays"));
  return field;
}

NodePtr MakeProgress(const NodeAttributes& config) {
  // Only "ring" gives a ring; any other look, or none, gives a bar.
  const bool ring = config.Get("look") == "ring";
  auto bar =
      std::make_shared<CZAVProgressBar>(ring ? CZAVProgressBar::Look::Ring : CZAVProgressBar::Look::Bar);
  if (config.Has("back-picture")) bar->SetBackSprite(config.Get("back-picture"));
  if (config.Has("picture")) bar->SetFillSprite(config.Get("picture"));
  bar->ChangeTo(config.Number("percent"));
  return bar;
}

NodePtr MakeDigits(const NodeAttributes& config) {
  // The width and height of one digit, 24 by 32 unless the layout says otherwise.
  const Point cell = config.Pair("cell", {24, 32});
  const std::string_view first = config.Get("first", "0");
  // Only the first character of "first" counts. An empty attribute is caught and gives '0',
  // because front() must not be called on an empty view.
  return std::make_shared<DigitStrip>(config.Get("value"), config.Get("picture"), Size{cell.x, cell.y},
                                      first.empty() ? '0' : first.front());
}

/// "stencil": where the visible window stands at first, from the node's lower left corner.
NodePtr MakeClip(const NodeAttributes& config) {
  auto clip = std::make_shared<CZAVClippingNode>();
  clip->GetStencilNode().SetPosition(config.Pair("stencil"));
  return clip;
}

/// "file" names the animation; with plays="yes" the layout starts it, with repeats="yes" it never ends.
NodePtr MakeAnimation(const NodeAttributes& config) {
  auto animation = std::make_shared<CZAVSWFNode>();
  const bool repeats = config.Flag("repeats");
  // Whether it repeats is handed over together with the file, so a repeating animation gets no
  // Play below, and "plays" makes no difference to it.
  if (config.Has("file")) animation->InitWithSWFRelativePath(config.Get("file"), repeats);
  if (config.Flag("plays") && !repeats) animation->Play();
  return animation;
}

NodePtr MakeFrames(const NodeAttributes& config) {
  auto frames = CZAVPngAnimationNode::CreateFromPngAnimationConfigName(config.Get("file"));
  frames->SetRepeats(config.Flag("repeats"));
  // Unlike in MakeAnimation, repeating frames need plays="yes" too before they are started here.
  if (config.Flag("plays")) frames->Play();
  return frames;
}

// Gives node classes that take nothing from the layout the signature that the table needs; they
// get the common attributes alone.
template <class Node>
NodePtr MakePlain(const NodeAttributes&) {
  return std::make_shared<Node>();
}

// The one place where a kind is tied to its maker. The keys are views of literals, which last as
// long as the program; a key made at run time would need an owner.
const std::unordered_map<std::string_view, Maker> makers{
    {"view", MakeContainer},
    {"node", MakeContainer},
    {"row", MakeContainer},
    {"column", MakeContainer},
    {"grid", MakeContainer},
    {"list", MakeContainer},
    {"pages", MakeContainer},
    {"tabs", MakeContainer},
    {"label", MakeLabel},
    {"title", MakeLabel},
    {"button", MakeButton},
    {"check", MakeCheckBox},
    {"sprite", MakeSprite},
    {"frame", MakeFrame},
    {"field", MakeField},
    {"bar", MakeProgress},
    {"digits", MakeDigits},
    {"rich", MakePlain<CZAVFormatLabel>},
    {"clip", MakeClip},
    {"toast", MakePlain<CZAVNotificationNode>},
    {"docked", MakePlain<CZAVAutoAttachNode>},
    {"animation", MakeAnimation},
    {"frames", MakeFrames},
    {"particles", MakePlain<CZAVParticleNode>},
    {"web", MakePlain<CZAVWebView>},
};

}  // namespace

NodePtr MakeNodeOfKind(const NodeAttributes& config) {
  const auto maker = makers.find(config.kind);
  if (maker == makers.end()) {
    WriteLog(fmt::format("a layout names the unknown kind {} for {}", config.kind, config.name));
    // The caller has to expect null here. Every known kind goes on to the common attributes below.
    return nullptr;
  }
  NodePtr node = maker->second(config);
  node->SetNodeName(config.name);
  // From here to "tap", a missing attribute leaves alone what the maker or the node's constructor
  // has set, rather than resetting it to a default.
  if (config.Has("tag")) node->SetTag(static_cast<int>(config.Number("tag")));
  if (config.Has("colour")) node->SetColour(ParseColour(config.Get("colour"), node->GetColour()));
  if (config.Has("anchor")) node->SetAnchorPoint(config.Pair("anchor"));
  if (config.Has("scale")) node->SetScale(config.Number("scale", 1));
  if (config.Has("rotation")) node->SetRotation(config.Number("rotation"));
  // 255 is opaque, and 128 about half. The layout has to stay within 0 to 255, the range of the
  // byte that it is cast to.
  if (config.Has("opacity")) node->SetOpacity(static_cast<std::uint8_t>(config.Number("opacity", 255)));
  // Tests for the attribute and not just its value, so a layout can also take the tap away from a
  // node that has it.
  if (config.Has("tap")) node->SetTappable(config.Flag("tap"));
  // This and the flags below work in one direction: when one is missing or off, the node keeps its
  // own setting. So hidden="no" doesn't show a node that something else has hidden.
  if (config.Flag("watch")) node->SetWatchesTouch(true);
  if (config.Flag("shield")) node->SetShieldsTouch(true);
  if (config.Flag("through")) node->SetIsRespondTouch(false);
  if (config.Flag("hidden")) node->SetVisible(false);
  if (config.Flag("folds")) node->SetFolds(true);
  return node;
}
