#pragma once

#include <functional>
#include <initializer_list>
#include <optional>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Services.h"
#include "platform/bytes/Wire.h"
#include "practice/Bytes.h"
#include "practice/Refusals.h"

/// How a feature answers its messages, in a file of its own, `practice/<feature>/<Feature>.cpp`:
///
///     namespace Practice {
///     const Answers friends{
///         {1132, [](Reply&, const std::string& name) {}},                      // an empty reply
///         {1133, [](Reply& reply, std::uint8_t page) { reply.Add(U8(page), List16({})); }},
///     };
///     }
///
/// What a handler takes after the reply are the fields of the request. A request with other fields is a
/// problem that fails the test.
namespace Practice {

/// The answer to one request while it is being made up.
class Reply {
 public:
  Reply(int messageId, std::int16_t peerTag, Services& serverWorld)
      : id(messageId), peer(peerTag), world(serverWorld) {}

  const int id;
  const std::int16_t peer;  // the tag of the asking screen; it goes back by itself

  /// What the server remembers, by type: `reply.World<Player>().silver -= 100;`.
  template <class State>
  State& World() {
    return world.Get<State>();
  }

  /// Adds fields to the reply's body.
  template <std::same_as<Bytes>... Fields>
  void Add(const Fields&... fields) {
    (body.raw.append(fields.raw), ...);
  }
  /// Sends an error code instead of a body.
  void Refuse(std::int16_t code) { errorCode = code; }
  /// This request has no reply.
  void Withhold() { withheld = true; }
  void Compress() { compressed = true; }
  /// A message of its own, sent before this reply.
  template <std::same_as<Bytes>... Fields>
  void Push(int pushId, const Fields&... fields) {
    pushes.emplace_back(pushId, Bytes{fields...});
  }
  /// Something that happens after a while without being asked for. What it pushes goes the way of this reply.
  /// While she is away it waits for her.
  void Later(double seconds, std::function<void(Reply&)> deed) {
    plans.push_back({seconds, std::move(deed)});
  }
  /// The player's state of that kind as it is now; `practice/States.h` says which there are.
  void PushState(int pushId);
  /// A request with right fields but a senseless value.
  void Problem(std::string text) { problems.push_back(std::move(text)); }
  /// The connection's session key from the next message on.
  void SetKey(std::string sessionKey) { key = std::move(sessionKey); }

  Bytes body;
  std::int16_t errorCode = 0;
  bool withheld = false;
  bool compressed = false;
  std::vector<std::pair<int, Bytes>> pushes;
  std::vector<std::string> problems;
  std::optional<std::string> key;
  struct Plan {
    double seconds;
    std::function<void(Reply&)> deed;
  };
  std::vector<Plan> plans;

 private:
  Services& world;
};

/// The connection on which a request must arrive.
enum class Road : std::uint8_t { Game, Chat };

class Answer {
 public:
  template <class Handler>
  Answer(int messageId, Handler handler) : id(messageId) {
    SetHandler(std::move(handler), &Handler::operator());
  }
  template <class... Fields>
  Answer(int messageId, void (*handler)(Reply&, Fields...)) : id(messageId) {
    SetHandler<Fields...>(handler);
  }

  int id;
  /// Reads the request's fields; then, when there is a reply to make up, calls the handler. Throws
  /// ReadPastEnd for a request that is too short.
  std::function<void(ZAVByteArray& request, Reply* reply)> take;
  /// The last field is a `ZAVByteArray&`: from there on the handler reads the request itself.
  bool readsByHand = false;

 private:
  /// What a handler takes as a reference to a constant is kept for it. The rest of the request it may read
  /// itself.
  template <class Field>
  using Kept = std::conditional_t<std::is_same_v<Field, ZAVByteArray&>, Field, std::remove_cvref_t<Field>>;
  template <class Field>
  static Kept<Field> Read(ZAVByteArray& request) {
    if constexpr (std::is_same_v<Field, ZAVByteArray&>)
      return request;
    else
      return wire::Read<Kept<Field>>(request);
  }

  template <class Handler, class... Fields>
  void SetHandler(Handler handler, void (Handler::*)(Reply&, Fields...) const) {
    SetHandler<Fields...>(std::move(handler));
  }
  template <class... Fields, class Handler>
  void SetHandler(Handler handler) {
    readsByHand = (std::is_same_v<Fields, ZAVByteArray&> || ...);
    take = [handler = std::move(handler)](ZAVByteArray& request, Reply* reply) {
      std::tuple<Kept<Fields>...> fields{Read<Fields>(request)...};
      if (reply) std::apply([&](auto&... values) { handler(*reply, values...); }, fields);
    };
  }
};

/// A feature's answers. They register themselves and never change.
class Answers {
 public:
  Answers(std::initializer_list<Answer> list) : Answers(Road::Game, list) {}
  Answers(Road road, std::initializer_list<Answer> list);

  static const Answer* Find(Road road, int id);
  /// Ids that two features answer.
  static const std::vector<int>& AnsweredTwice();
};

/// What follows from a change of the world, whichever answer has made it. It is looked at after each answer,
/// and what it pushes goes out with that one.
class Consequence {
 public:
  explicit Consequence(void (*follow)(Reply& reply));
  static void FollowAll(Reply& reply);
};

}  // namespace Practice
