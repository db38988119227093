#pragma once

#include <memory>
#include <vector>

class ZAVByteArray;

/// Brings the messages of one poll before the game: first what the server pushes, then its replies, each in
/// their own order. The server may answer before it tells what the request has changed, and the screen that
/// has asked draws from the state models.
class Arrivals {
 public:
  /// Posts a push, and keeps a reply until the end of the poll.
  void Add(std::shared_ptr<ZAVByteArray> message);
  void EndPoll();

 private:
  std::vector<std::shared_ptr<ZAVByteArray>> replies;
};
