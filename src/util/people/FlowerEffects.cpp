/*
 * Plays flowers and fireworks over the main scene and writes messages on its board. Each public
 * function looks the scene up afresh through FlowerLayers and shows nothing where the parts it
 * needs are absent. Effects come from an item's entry list or from a layout style, and a timed
 * action on the layer or board ends the show. Flowers and fireworks make way for each other, so a
 * new show first removes what an earlier one left in the layers. isFlowerPlaying stays set until
 * the flowers' timer has run out.
 */
#include "util/people/FlowerEffects.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>

#include "common/Fields.h"
#include "common/Markup.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Messages.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "framework/LayoutBuilder.h"
#include "module/mainscene/FlowerStage.h"
#include "platform/layout/Layouts.h"
#include "util/chat/SystemMessages.h"

namespace {

constexpr double showTime = YRDefine::flowerItemIdDefine::flowerShowInterval - 0.5;

/// The main scene while it shows flowers: its two layers and what it does besides.
struct FlowerLayers {
  ZAVUILogicExtend* main = YRUtils::GetMainLogic();
  FlowerStage* stage = dynamic_cast<FlowerStage*>(main);
  NodePtr flowers = main ? main->FindNode("FlowerLayer") : nullptr;
  NodePtr fireworks = main ? main->FindNode("FireworkLayer") : nullptr;

  // True only with both layers there. It vouches for main as well, since stage is a cast of it, so
  // whoever passes this test may dereference all four.
  explicit operator bool() const { return stage && flowers && fireworks; }
  void Clear() const {
    // Actions go as well as children: the clean-up that an earlier show left pending would
    // otherwise empty the layer in the middle of the new one.
    for (const NodePtr& layer : {flowers, fireworks}) {
      layer->StopAllActions();
      layer->RemoveAllChildren();
    }
  }
};

/// A picture or an animation by the kind of its file; nothing for another kind.
NodePtr MakeEffect(std::string_view file) {
  const std::string path = fmt::format("MIRELOT_M_RES/image/flower/effects/{}", file);
  // The kind runs from the first dot: "bouquet.swf" gives ".swf", but "a.b.png" gives ".b.png" and
  // so no node. Without a dot find gives npos, which min turns into the size, so that the kind is
  // empty and substr does not throw.
  const std::string_view kind = file.substr(std::min(file.find('.'), file.size()));
  if (kind == ".jpg" || kind == ".png") return std::make_shared<CZAVSprite>(path);
  if (kind == ".plist") {
    auto particles = CZAVParticleNode::CreateFromPlistRelativePath(path);
    particles->SetRemovedAtEnd(true);
    return particles;
  }
  if (kind == ".swf") {
    auto animation = std::make_shared<CZAVSWFNode>();
    animation->InitWithSWFRelativePath(path, true);
    return animation;
  }
  return nullptr;
}

/// Fills the layer from entries such as "bouquet.swf#320_480" and gives the seconds of "t#5", which ends
/// them.
double AddEffects(std::string_view entries, CZAVNode& layer) {
  for (const std::string_view entry : YRUtils::split(entries, ",")) {
    const Fields effect{entry, "#"};
    if (effect[0] == "t") {
      double seconds = showTime;
      // "bouquet.swf#320_480,t#5" centres the animation at 320, 480 and then gives 5. from_chars
      // leaves seconds alone when the text is no number, so showTime stands in that case.
      std::from_chars(effect[1].data(), effect[1].data() + effect[1].size(), seconds);
      return seconds;
    }
    const NodePtr node = MakeEffect(effect[0]);
    if (!node) continue;
    const Fields place{effect[1], "_"};
    node->SetAnchorPoint({0.5f, 0.5f});
    node->SetPosition(static_cast<float>(place.Number(0)), static_cast<float>(place.Number(1)));
    layer.AddChild(node);
  }
  return showTime;
}

// Goes through the whole tree, as a layout may hold its animations below nodes that are none
// themselves.
void PlayAll(CZAVNode& node) {
  if (auto* animation = dynamic_cast<TimedAnimation*>(&node)) {
    animation->SetRepeats(true);
    animation->Play();
  }
  for (const NodePtr& child : node.GetChildren()) PlayAll(*child);
}

void ShowOnBoard(std::string_view text) {
  constexpr float middle = 90;
  const FlowerLayers show;
  CZAVNode* board = show.stage ? show.stage->GetFlowerNode() : nullptr;
  if (!board) return;
  // The board's first child stays; the second is the text of the previous message.
  if (board->GetChildren().size() > 1) board->GetChildren()[1]->RemoveFromParent();
  const auto label = CZAVFormatLabel::CreateFormatLabelFromConfig(
      YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(text, 560, 30, 24, {128, 0, 0}));
  board->AddChild(label);
  label->SetPosition((board->GetContentSize().width - label->GetContentSize().width) / 2,
                     middle - label->GetContentSize().height / 2);

  board->SetVisible(true);
  // The hide timer of an earlier message would cut this one short.
  board->StopAllActions();
  board->RunAction(
      Sequence(Delay(showTime), Hide(), [stage = show.stage] { stage->SetSystemFlowerLayer(true); }));
}

}  // namespace

namespace YRUtils {

void PlayFlowerEffectWithId(int itemId) {
  const std::string& effects = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[itemId].extend;
  const FlowerLayers show;
  if (effects.empty() || effects == " " || !show) return;
  show.Clear();
  const double seconds = AddEffects(effects, *show.flowers);
  show.stage->SetSystemFlowerLayer(false);
  show.flowers->SetVisible(true);
  show.stage->isFlowerPlaying = true;
  show.flowers->RunAction(Sequence(Delay(seconds), [stage = show.stage](CZAVNode& layer) {
    layer.RemoveAllChildren();
    stage->isFlowerPlaying = false;
    stage->SetSystemFlowerLayer(true);
  }));
}

void PlayFireworkEffects(int style) {
  const FlowerLayers show;
  if (!show) return;
  show.fireworks->SetVisible(true);
  show.fireworks->RemoveAllChildren();
  // Only the flowers' children go. Their timer runs on and still resets isFlowerPlaying.
  show.flowers->RemoveAllChildren();
  const NodeConfig* config =
      Library<Layouts>().FindStyle(fmt::format("datagrid_firework_node_style_{}", style));
  const NodePtr fireworks =
      config ? LayoutBuilder::BuildNode(*config, *show.main, show.fireworks->GetContentSize()) : nullptr;
  if (!fireworks) return;
  PlayAll(*fireworks);
  show.fireworks->AddChild(fireworks);
  show.fireworks->StopAllActions();
  show.fireworks->RunAction(Sequence(Delay(showTime), [](CZAVNode& layer) { layer.RemoveAllChildren(); }));
}

void ShowFlowerBoardWithInfo(std::span<const std::string> values, int messageId) {
  const auto& messages = ModelManager::GetJsonModel(YRDefine::JSON::system_message);
  ShowOnBoard(FillSystemMessage(messages.GetContentByID(messageId), values));
}

void ShowFlowerBoardOfGuide() {
  // The message is parsed as HTML, so characters of a name must not be taken for markup.
  const std::string name = YRHtmlUtils::Escape(YRCacheManager::GetRoleInfoModel().GetRoleName());
  ShowOnBoard(TextWith("flower_userguid_msg", name));
}

}  // namespace YRUtils
