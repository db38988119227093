#pragma once

#include <any>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <map>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

#include "engine/base/Game.h"
#include "platform/bytes/Wire.h"

/// How the player is told of an error code; the session sets it.
struct Refusals {
  /// The code of a request whose answer got lost: the server may have done it all the same. None of its own.
  static constexpr std::int16_t noAnswer = -1;

  std::function<void(ZAVByteArray& pack)> show;
  /// Whether the code says why: then it is the game's answer, which asking again would not change.
  std::function<bool(int code)> namesReason;
  bool IsReason(int code) const { return namesReason && namesReason(code); }
  /// Once a message, however many hear it.
  static void Tell(ZAVByteArray& pack);
};

/// Reads a server message into its record. The fields in order by default; a record whose message has
/// branches, or that changes the state models, brings a function `void Receive(ZAVByteArray&, Record&)`.
template <class Record>
void ReadMessage(ZAVByteArray& pack, Record& record) {
  if constexpr (requires { Receive(pack, record); })
    Receive(pack, record);
  else
    record = pack.Get<Record>();
}

/// A message is longer than the record that it was read into: it is another one's.
void TellOfUnreadBytes(const ZAVByteArray& pack, const std::type_info& record);

/// The record that a message carries, or nothing when the server refused; the player has read why then.
/// Whoever takes the pack itself reads it in this way, and never with `pack.Get`: so the record is read once,
/// and its changes to the state models are made once.
template <class Record>
const Record* ReplyOf(ZAVByteArray& pack) {
  if (pack.GetErrCode() != 0) return Refusals::Tell(pack), nullptr;
  for (const std::any& known : pack.decoded)
    if (const auto* record = std::any_cast<Record>(&known)) return record;
  pack.Reset();
  Record record{};
  ReadMessage(pack, record);
  if (pack.GetAvailable() > 0) TellOfUnreadBytes(pack, typeid(Record));
  pack.decoded.push_front(std::move(record));
  return std::any_cast<Record>(&pack.decoded.front());
}

/// Replies that change the state models are read as they come, whether or not a screen listens:
///
///     const ReadOnArrival cardReplies{On<StrengthMessage_1143>(1143), On<CardReborn_1144>(1144)};
class ReadOnArrival {
 public:
  using Reader = void (*)(ZAVByteArray& pack);
  ReadOnArrival(std::initializer_list<std::pair<std::string, Reader>> list) {
    for (const auto& [id, reader] : list) All().emplace(id, reader);
  }
  /// Before anybody hears of the message.
  static void Read(const std::string& id, ZAVByteArray& pack) {
    if (const auto found = All().find(id); found != All().end() && pack.GetErrCode() == 0)
      found->second(pack);
  }

 private:
  static std::map<std::string, Reader>& All() {  // filled before the program starts
    static std::map<std::string, Reader> readers;
    return readers;
  }
};

template <class Record>
std::pair<std::string, ReadOnArrival::Reader> On(int messageId) {
  return {std::to_string(messageId), [](ZAVByteArray& pack) { ReplyOf<Record>(pack); }};
}
