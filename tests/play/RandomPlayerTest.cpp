#include <algorithm>
#include <cstdlib>
#include <deque>
#include <iostream>
#include <random>

#include "common/Fields.h"
#include "define/Logics.h"
#include "engine/base/Clock.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVTextField.h"
#include "engine/nodes/Stage.h"
#include "framework/Areas.h"
#include "framework/TouchDispatcher.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/web/CZAVWebView.h"
#include "practice/World.h"
#include "tests/GameTest.h"
#include "tests/play/EveryView.h"
#include "util/server/Connections.h"

/// Players without aim or manners: they tap whatever can be tapped, type what no one should, lose their
/// connection and get refusals and news at any time; some of them from a server that talks nonsense. Whatever
/// they do, nothing may crash, no request may be wrong, no button may be dead, and they may never stand
/// before a game that takes no taps. Every screen takes part by having a layout. `PALACE_STORY=1` tells what
/// they do, step by step; `PALACE_SEED=100` sends others, and `PALACE_VIEWS=bag,mail` keeps them to the views
/// whose names begin so.

namespace {

/// The longest wait for a server, which is for the archive of activities.
constexpr Clock::Milliseconds longestLock = 121'000;

constexpr std::string_view typedTexts[] = {"",
                                           "0",
                                           "1",
                                           "7",
                                           "-3",
                                           "99999999999999999999",
                                           "3a",
                                           "wen01",
                                           "moon12",
                                           "moon123",
                                           "wen@palace.com",
                                           "李小明",
                                           "文",
                                           "Lady Wen",
                                           "<b>",
                                           "<img src=\"../x.png\">",
                                           "μυβ",
                                           "!12",
                                           "official_7",
                                           "official_../x",
                                           "%s%n%d",
                                           "{0}{1}",
                                           "a_b#c|d,e&f",
                                           "\xff\xfe",
                                           "The Most Serene Lady of the Western Gardens and the Lake"};

/// What leads on from the screens that nobody gets past by chance.
struct KnownWay {
  std::string_view screen, field, text, button;
};
constexpr KnownWay knownWays[] = {{"YRLoginLogic", "", "", "btn_try_play"},
                                  {"YRCreateRoleLogic", "txfPassport", "李小明", "btn_enter_game"},
                                  {"YRChoseRetinueLogicNew", "", "", "btn_enter_game"}};

using Practice::Message;
using namespace std::string_view_literals;
enum class Server : std::uint8_t { Good, Bad };

/// One run of the client, up to the moment when it wants to be started anew.
class Visit final : public GameTest {
 public:
  Visit(std::mt19937& random, Server kind) : kind(kind), random(random), views(ViewsBut({})) {
    if (kind == Server::Bad) server.game.onTheWay = [this](const Message& message) { return Spoil(message); };
    The<Device>().hasNetwork = true;
    server.world.Get<Practice::Player>().level = static_cast<std::int16_t>(1 + Below(60));
    ZAVLogicUtil::OpenLogic(YRDefine::View("UIUpdate"), nullptr);
    lastFree = The<Clock>().Now();
  }

  /// Gives the steps that are left.
  int Play(int steps) {
    const Device& device = The<Device>();
    while (steps > 0 && !device.restartRequested && !device.exitRequested && !HasFailure()) {
      --steps;
      Act();
      Run(std::chrono::milliseconds(20 + Below(Below(4) ? 400 : 4000)));
      CheckTouch();
      if (kind == Server::Bad)
        ForgetProblems();
      else if (!server.problems.empty())
        ADD_FAILURE() << "a wrong request";
    }
    if (HasFailure())
      for (const std::string& line : story) std::cerr << line << '\n';
    return steps;
  }

 private:
  const Server kind;
  std::mt19937& random;
  const std::vector<NamedView> views;
  std::deque<std::string> story;  // the last steps
  std::vector<Message> late;
  Clock::Milliseconds lastFree = 0;
  std::optional<int> refused;

  void TestBody() override {}

  /// From 0 to one less; the same on every machine.
  std::size_t Below(std::size_t count) { return random() % count; }
  template <class List>
  const auto& OneOf(const List& list) {
    return *std::next(std::begin(list), static_cast<std::ptrdiff_t>(Below(std::size(list))));
  }

  /// Who is told nonsense asks for nonsense, and looks for texts and nodes that are not there.
  void ForgetProblems() {
    server.problems.clear();
    log.clear();
  }

  /// Once the player is in the palace, some messages come damaged, twice, late or not at all.
  std::vector<Message> Spoil(Message message) {
    constexpr int login = 1000;  // brings the key, without which nobody understands the other
    if (!LogicManager::FindLogic(YRDefine::Logic::main) || message.id == login) return {message};
    std::vector<Message> arriving = std::exchange(late, {});
    const std::size_t dice = Below(24);
    if (dice < 12) Tell(fmt::format("spoil {} in way {}", message.id, dice));
    if (dice == 0) return arriving;
    if (dice == 1) return late = {message}, arriving;
    if (dice == 2) arriving.push_back(message);
    if (dice > 2 && dice < 12) Damage(message.body);
    arriving.push_back(message);
    return arriving;
  }

  /// Where the texts of the message are: behind two bytes that count their letters.
  static std::vector<std::string_view> TextsIn(std::string_view body) {
    std::vector<std::string_view> texts;
    for (std::size_t at = 0; at + 2 < body.size(); ++at) {
      const auto length = static_cast<std::size_t>(ZAVByteArray::FromBigEndian<std::uint16_t>(&body[at]));
      const std::string_view text = body.substr(at + 2, length);
      const auto isLetter = [](char letter) { return static_cast<std::uint8_t>(letter) >= ' '; };
      if (length == 0 || text.size() < length || !std::ranges::all_of(text, isLetter)) continue;
      texts.push_back(text);
      at += length + 1;
    }
    return texts;
  }

  /// Another text, or another number in it. The rest of the message can still be read.
  bool DamageText(std::string& body) {
    static const std::string others[]{"",
                                      "<img src=\"../../x.png\"/><font size=200>Eve",
                                      "%s%n{0}{}",
                                      "../../../etc/passwd",
                                      "\u202e\u0645\u0631\u062d\u0628\u0627\u202d\xff\xc3",
                                      std::string(10'000, 'W'),
                                      "_,#|_,#|"};
    constexpr std::string_view numbers[]{"99999999999999", "2147483648", "-1", "0"};
    const auto texts = TextsIn(body);
    if (texts.empty()) return false;
    const std::string_view damaged = OneOf(texts);
    const auto start = static_cast<std::size_t>(damaged.data() - body.data());
    const std::size_t length = damaged.size();
    std::string text(damaged);
    const std::size_t digits = text.find_first_of("0123456789", Below(length));
    if (digits != text.npos && Below(3))
      text.replace(digits, text.find_first_not_of("0123456789", digits) - digits, OneOf(numbers));
    else
      text = OneOf(others);
    body.replace(start - 2, length + 2, Practice::Text(text).raw);
    return true;
  }

  void Damage(std::string& body) {
    if (Below(2) && DamageText(body)) return;
    // Counts, prices and dates out of bounds, unknown ids, and signs by which texts are read.
    constexpr std::string_view others[]{"\xff\xff\xff\xff\xff\xff\xff\xff"sv,
                                        "\x7f\xff\xff\xff"sv,
                                        "\x80\0\0\0"sv,
                                        "\0\0\0\0"sv,
                                        "\x7f\xff"sv,
                                        "\xff"sv,
                                        "\2"sv,
                                        "<b>"sv,
                                        "%s"sv,
                                        "_"sv,
                                        ","sv,
                                        "#"sv};
    if (body.empty()) return;
    const std::size_t at = Below(body.size());
    if (Below(6) == 0) return body.resize(at);
    const std::string_view other = OneOf(others).substr(0, body.size() - at);
    body.replace(at, other.size(), other);
  }

  void Tell(std::string line) {
    static const bool aloud = std::getenv("PALACE_STORY");
    if (aloud) std::cerr << line << std::endl;
    story.push_back(std::move(line));
    if (story.size() > 40) story.pop_front();
  }

  void Act() {
    if (!*The<Device>().hasNetwork && Below(8) == 0) return SetNetwork(true);
    const std::size_t dice = Below(100);
    if (dice < 12 && TakeKnownWay()) return;
    if (dice < 70) return TapSomething();
    if (dice < 75) return Swipe();
    if (dice < 78) return Tell("back"), player.Back();
    if (dice < 86) return GetNews();
    if (dice < 90) return GetRefusals();
    if (dice < 97 || (std::getenv("PALACE_VIEWS") && dice < 99)) return OpenSomething();
    if (dice < 99) {
      const bool game = dice < 98;
      Tell(game ? "cut" : "cut chat");
      (game ? server.game : server.chat).Cut();
      Run(200ms);  // the client notices
      if (Below(2)) YRUtils::applicationWillEnterForeground();
      return;
    }
    SetNetwork(false);
  }

  void SetNetwork(bool on) {
    The<Device>().hasNetwork = on;
    Tell(on ? "network on" : "network off");
  }

  bool TakeKnownWay() {
    const auto screens = player.Screens();
    for (const KnownWay& way : knownWays) {
      if (std::ranges::count(screens, way.screen) == 0) continue;
      Tell(fmt::format("leads on from {}", way.screen));
      try {
        if (!way.field.empty()) player.Type(way.field, way.text);
        player.Tap(way.button);
      } catch (const CannotDo&) {  // something lies over it
      }
      return true;
    }
    return false;
  }

  /// Whether somebody has a use for a tap: the node itself, the ground below it, or a screen.
  static bool IsHeard(const CZAVNode& node) {
    if (dynamic_cast<const CZAVTextField*>(&node) || dynamic_cast<const CZAVCheckBox*>(&node) ||
        dynamic_cast<const CZAVWebView*>(&node))
      return true;
    // "btn_bg" only keeps taps from others, and "node_dialog" is heard by the guide's gate.
    constexpr std::string_view heardByTheGround[] = {"btn_close",  "btn_close_", "btn_quit",
                                                     "btn_return", "btn_bg",     "node_dialog"};
    return std::ranges::count(heardByTheGround, node.GetNodeName()) > 0 || TouchDispatcher::IsHeard(node);
  }

  void TapSomething() {
    const auto nodes = player.Tappable();
    if (nodes.empty()) return;
    const NodePtr node = OneOf(nodes);
    if (!IsHeard(*node)) ADD_FAILURE() << "nothing hears a tap on " << node->GetNodeName();
    const Point place = CentreOnStage(*node);
    Tell(fmt::format("tap {} \"{}\"", node->GetNodeName(), node->GetShownText()));
    TouchDispatcher touches;
    touches.TouchDown(place);
    touches.TouchUp(place);
    if (const auto field = std::dynamic_pointer_cast<CZAVTextField>(node); field && field->HasFocus()) {
      const std::string_view text = OneOf(typedTexts);
      Tell(fmt::format("type \"{}\"", text));
      touches.EditKey(EditKey::SelectAll, false, true);
      touches.EditKey(EditKey::Delete, false, false);
      touches.Text(text);
    }
    The<EventQueue>().Dispatch();
  }

  void Swipe() {
    const auto anywhere = [this] {
      return Point{static_cast<float>(Below(640)), static_cast<float>(Below(960))};
    };
    Tell("swipe");
    TouchDispatcher touches;
    const Point from = anywhere(), to = anywhere();
    touches.TouchDown(from);
    for (int part = 1; part <= 4; ++part) {
      touches.TouchMove(from + Point{(to.x - from.x) * static_cast<float>(part) / 4,
                                     (to.y - from.y) * static_cast<float>(part) / 4});
      Run(20ms);
    }
    touches.TouchUp(to);
    The<EventQueue>().Dispatch();
  }

  void GetNews() {
    if (!YRUtils::CheckMainConnectionValid()) return;
    if (Below(8) == 0) return GetAnnouncement();
    const auto& states =
        Practice::States::All(Below(2) ? Practice::StatesFor::Login : Practice::StatesFor::Request);
    const int id = OneOf(states).first;
    Tell(fmt::format("push {}", id));
    server.PushState(id);
  }

  /// What the server says of the session itself.
  void GetAnnouncement() {
    const std::pair<int, Practice::Bytes> announcements[]{
        {3000, {}}, {300, Practice::I32(40)}, {301, {}}, {317, Practice::Text("2")}};
    const auto& [id, body] = OneOf(announcements);
    Tell(fmt::format("announce {}", id));
    server.Push(id, body);
  }

  /// One kind of request is refused, or gets no answer, until the next time.
  void GetRefusals() {
    if (refused) server.TakeOrder(fmt::format("allow {}", *std::exchange(refused, {})));
    if (server.received.empty() || Below(3) == 0) return;
    refused = OneOf(server.received).id;
    const bool silent = Below(4) == 0;
    Tell(fmt::format("{} {}", silent ? "ignore" : "refuse", *refused));
    silent ? server.Ignore(*refused) : server.Refuse(*refused, static_cast<std::int16_t>(1 + Below(6000)));
  }

  /// Any screen, without what its opener would have left for it.
  void OpenSomething() {
    ZAVLogicExtend* const scene = LogicManager::FindLogic(YRDefine::Logic::main);
    if (!scene || views.empty()) return;
    const NamedView& view = OneOf(views);
    Tell(fmt::format("open {}", view.name));
    ZAVLogicUtil::OpenLogic({view.name, view.layout}, scene);
  }

  void CheckTouch() {
    const auto isFree = [](const NodePtr& node) {
      const CZAVNode* top = node.get();
      while (top->GetParent() && top != &The<Stage>().Overlay()) top = top->GetParent();
      return top != &The<Stage>().Overlay();
    };
    const Clock::Milliseconds now = The<Clock>().Now();
    if (std::ranges::any_of(player.Tappable(), isFree)) lastFree = now;
    if (now - lastFree > longestLock) ADD_FAILURE() << "no tap has been taken for two minutes";
  }
};

struct RandomPlayerTest : testing::TestWithParam<int> {
  static void Play(int steps, Server kind) {
    const char* const otherPlayers = std::getenv("PALACE_SEED");
    std::mt19937 random(static_cast<unsigned>(GetParam() + (otherPlayers ? std::atoi(otherPlayers) : 0)));
    while (steps > 0 && !HasFailure()) steps = Visit(random, kind).Play(steps);
  }
};

TEST_P(RandomPlayerTest, IsNeverStuck) { Play(2500, Server::Good); }
TEST_P(RandomPlayerTest, BearsABadServer) { Play(600, Server::Bad); }

INSTANTIATE_TEST_SUITE_P(Players, RandomPlayerTest, testing::Range(1, 9));

}  // namespace
