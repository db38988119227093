/*
 * Plays the server side of the game within the client's process, moved on by `Poll`. A message
 * request is recorded, its fields are read by the registered answer, an order from a test may
 * replace the outcome, and then reply and pushes go out in the sequence that `PushOrder` asks for.
 * Web requests take a similar path through the registered pages. Deeds for later wait in `plans`,
 * which both kinds of request fill and the next polls work off. What does not fit is collected in
 * `problems` and logged.
 */
#include "practice/PracticeServer.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <thread>
#include <utility>

#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "net/ZAVSockets.h"
#include "platform/bytes/MessageCodec.h"
#include "platform/http/HttpClient.h"
#include "practice/PushOrder.h"
#include "practice/World.h"

using Practice::Road;

namespace {

/// Only these requests carry a tag of the screen that asks, and the login that developers send by hand.
constexpr std::array tagged{1000, 1071, 1160, 1406, 1411, 1422, 1672, 1702};

void SendReply(const Practice::Reply& reply, Practice::MessageServer& server) {
  const bool refused = reply.errorCode != 0;
  std::string body = refused ? std::string() : reply.body.raw;
  if (reply.compressed) body = MessageCodec::Compress(body);
  server.Send({reply.id, reply.peer, body, reply.errorCode, reply.compressed});
  // The key is set after the reply has been handed to `Send`, not before.
  if (reply.key) server.SetKey(*reply.key);
}

/// The client's end of a connection in this process, if there is one.
const TcpEndpoint* ClientOf(Road road) {
  const auto* sockets = Game::IsRunning() ? Game::Current().services.Peek<ZAVSockets>() : nullptr;
  const ZAVSocketTCP* socket = !sockets             ? nullptr
                               : road == Road::Game ? sockets->GetGameSocket()
                                                    : sockets->GetChatSocket();
  return socket ? socket->GetEndpoint() : nullptr;
}

}  // namespace

PracticeServer::PracticeServer() {
  auto& addresses = world.Get<Practice::Addresses>();
  addresses.web = web.Address();
  addresses.game = game.Address();
  addresses.chat = chat.Address();
  for (const int id : Practice::Answers::AnsweredTwice()) Report(fmt::format("two features answer {}", id));
  for (const int id : Practice::States::ListedTwice())
    Report(fmt::format("two features list the state {}", id));
}

bool PracticeServer::Poll() {
  // Each part is polled into a variable of its own: joined directly by ||, the first that moved
  // would keep the rest from being polled. Deeds come first, so what this poll plans waits at
  // least for the next one.
  const bool happened = DoWhatIsDue();
  const bool gameMoved = PollMessages(game, Road::Game);
  const bool chatMoved = PollMessages(chat, Road::Chat);
  const bool webMoved = web.Poll([this](Practice::WebRequest& request) { return TakeWebRequest(request); });
  return happened || gameMoved || chatMoved || webMoved;
}

void PracticeServer::Remember(Practice::Reply& reply, Road road) {
  // Plans count in seconds, the clock in milliseconds: 0.15 becomes 150.
  for (auto& [seconds, deed] : reply.plans)
    plans.push_back({The<Clock>().Now() + static_cast<Clock::Milliseconds>(seconds * 1000), road, deed});
}

bool PracticeServer::DoWhatIsDue() {
  if (!Game::IsRunning()) return false;
  const auto isDue = [](const Plan& plan) { return plan.due <= The<Clock>().Now(); };
  // The due plans move to the front and keep their order. They are copied out and erased before
  // any deed runs, because `Remember` and the postponing below add to `plans`, which would
  // invalidate iterators into it.
  const auto later = std::stable_partition(plans.begin(), plans.end(), isDue);
  const std::vector<Plan> due(plans.begin(), later);
  plans.erase(plans.begin(), later);
  for (const auto& [time, road, deed] : due) {
    // Without a client the pushes would reach nobody, so the whole deed is put off and the world
    // stays unchanged until then.
    if (!ServerOf(road).HasClient()) {
      constexpr Clock::Milliseconds toComeIn = 8000;
      plans.push_back({The<Clock>().Now() + toComeIn, road, deed});
      continue;
    }
    Practice::Reply reply(0, 0, world);
    deed(reply);
    SendPushes(reply, ServerOf(road));
    Remember(reply, road);
  }
  return !due.empty();
}

void PracticeServer::SendPushes(const Practice::Reply& reply, Practice::MessageServer& server) {
  for (const std::string& problem : reply.problems) Report(fmt::format("request {}: {}", reply.id, problem));
  for (const auto& [id, body] : reply.pushes) server.Send({id, 0, body.raw});
}

bool PracticeServer::PollMessages(Practice::MessageServer& server, Road road) {
  const bool moved = server.Poll(
      ClientOf(road), [&](const Practice::Message& request) { TakeRequest(server, road, request); });
  for (const std::string& problem : server.TakeProblems()) Report(problem);
  return moved;
}

bool PracticeServer::IsQuiet() const {
  return game.IsQuiet(ClientOf(Road::Game)) && chat.IsQuiet(ClientOf(Road::Chat));
}

void PracticeServer::Settle() {
  using namespace std::chrono_literals;
  constexpr int patience = 5000;  // loopback needs none; a slow machine may hold bytes back for a moment
  // Counts rounds in a row without movement; anything that moves starts the count again. The first
  // ten idle rounds go by at once, the others sleep 1 ms each, so giving up takes about five
  // seconds.
  for (int idle = 0; idle < patience;) {
    const bool moved = Poll();
    The<HttpClient>().Poll();
    if (moved) {
      idle = 0;
      continue;
    }
    // Web requests that the server leaves unanswered stay open in the client, so they are allowed
    // for here; waiting for them would never end.
    if (The<HttpClient>().GetOpenRequests() <= web.UnansweredRequests() && IsQuiet()) return;
    if (++idle > 10) std::this_thread::sleep_for(1ms);
  }
  Report("bytes are under way that never arrive");
}

void PracticeServer::TakeRequest(Practice::MessageServer& server, Road road,
                                 const Practice::Message& request) {
  // Erasing the id first ends the recursion: the inner call no longer finds it and handles the
  // request under a passing order to refuse. That order is then removed, so the next request of
  // this id gets the feature's answer.
  if (refusesOnce.erase(request.id) > 0) {
    Refuse(request.id, 102);
    TakeRequest(server, road, request);
    orders.erase(request.id);
    return;
  }
  received.push_back({request.id, request.peer, Practice::Raw(request.body)});
  const Practice::Answer* answer = Practice::Answers::Find(road, request.id);
  if (!answer) Report(fmt::format("no feature answers request {}", request.id));
  if (request.peer != 0 && std::ranges::count(tagged, request.id) == 0)
    Report(fmt::format("request {} has a tag, {}, which the server need not send back", request.id,
                       request.peer));

  const auto ordered = orders.find(request.id);
  const bool isOrdered = ordered != orders.end();
  Practice::Reply reply(request.id, request.peer, world);
  if (answer) {
    ZAVByteArray fields(ZAVByteArray::Endian::Big, request.body);
    try {
      // Under an order the answer gets no reply to fill and only reads the fields, so that their
      // layout is still checked.
      answer->take(fields, isOrdered ? nullptr : &reply);
      if (!isOrdered) Practice::Consequence::FollowAll(reply);
      const bool isRead = fields.GetAvailable() == 0 || (isOrdered && answer->readsByHand);
      if (!isRead) Report(fmt::format("request {} has {} bytes too many", request.id, fields.GetAvailable()));
    } catch (const ReadPastEnd&) {
      Report(
          fmt::format("request {} of {} bytes is too short for its fields", request.id, request.body.size()));
      reply.Refuse(1);
    }
  }
  // The order has the last word, even over the refusal for a request that was too short.
  if (isOrdered) {
    reply.body = ordered->second.body;
    reply.errorCode = ordered->second.errorCode;
    reply.withheld = ordered->second.silent;
  }

  received.back().refusal = reply.errorCode;

  // The world has changed already and later deeds are kept, but neither reply nor pushes are sent.
  if (losesAnswers && road == Road::Game) return Remember(reply, road);
  // Withholds the reply alone; the pushes still go out.
  if (unanswered.contains(request.id)) reply.withheld = true;

  using When = Practice::PushOrder::When;
  const When pushes = world.Get<Practice::PushOrder>().when;
  if (pushes == When::Late) {
    constexpr double longerThanAPoll = 0.15;
    // The exchange empties `reply.pushes`, so `SendPushes` below has only problems to report. If
    // the client is away when the 150 ms are over, the deed is put off by 8000 ms, finds more than
    // 1000 ms gone and drops the pushes.
    reply.Later(longerThanAPoll,
                [late = std::exchange(reply.pushes, {}), sent = The<Clock>().Now()](Practice::Reply& after) {
                  const bool isLost = The<Clock>().Now() > sent + 1000;  // with the connection
                  if (!isLost) after.pushes = late;
                });
  }
  if (pushes == When::First) SendPushes(reply, server);
  if (!reply.withheld && (answer || isOrdered)) SendReply(reply, server);
  if (pushes != When::First) SendPushes(reply, server);
  Remember(reply, road);
}

void PracticeServer::Do(const std::function<void(Practice::Reply&)>& change) {
  Practice::Reply reply(0, 0, world);
  change(reply);
  Practice::Consequence::FollowAll(reply);
  for (const auto& [id, body] : reply.pushes) game.Send({id, 0, body.raw});
}

std::optional<Practice::WebReply> PracticeServer::TakeWebRequest(Practice::WebRequest& request) {
  request.world = &world;
  Practice::WebReply reply;
  if (const Practice::Page* page = Practice::Pages::Find(request.path)) {
    // The page answers even when an order replaces its reply, so the fields are checked all the
    // same.
    reply.body = page->answer(request);
    reply.status = request.status;
    reply.bytesPerSecond = request.bytesPerSecond;
    for (const auto& [name, value] : request.fields)
      if (!request.asked.contains(name))
        request.problems.push_back(request.path + " does not know the field " + name);
  } else {
    if (!webOrders.contains(request.path)) request.problems.push_back("no feature answers " + request.path);
    reply.status = 404;
  }
  for (const std::string& problem : request.problems) Report(problem);
  // Stored after the answer, so the copy also holds the fields asked for and the problems.
  webReceived.push_back(request);
  const auto ordered = webOrders.find(request.path);
  // An order without a reply returns nothing, which leaves the request unanswered. The page's
  // deeds are dropped under any order.
  if (ordered != webOrders.end()) return ordered->second;
  for (const auto& deed : request.deeds) plans.push_back({The<Clock>().Now(), Road::Game, deed});
  return reply;
}

const PracticeServer::Received* PracticeServer::Last(int id) const {
  // Searches from the back, so the latest request is found first.
  const auto found =
      std::find_if(received.rbegin(), received.rend(), [id](const Received& each) { return each.id == id; });
  return found == received.rend() ? nullptr : &*found;
}

int PracticeServer::Count(int id) const {
  return static_cast<int>(
      std::count_if(received.begin(), received.end(), [id](const Received& each) { return each.id == id; }));
}

void PracticeServer::Report(const std::string& problem) {
  problems.push_back(problem);
  WriteLog("practice server: " + problem);
}
