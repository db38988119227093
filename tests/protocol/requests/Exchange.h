#pragma once

#include <gmock/gmock.h>

#include <algorithm>
#include <memory>
#include <span>
#include <string>

#include "framework/Handlers.h"
#include "tests/practice/OnTheWire.h"

/// A request, and who reads a message that answers it.
struct Exchange {
  int id;
  void (*send)();
  void (*read)(ZAVByteArray&);
};

template <class Record>
void As(ZAVByteArray& pack) {
  Record record{};
  ReadMessage(pack, record);
}
inline void Nothing(ZAVByteArray&) {}
constexpr auto ByItsScreen = nullptr;

/// The practice server knows the fields of each request and of each reply by itself, so every byte has to be
/// where the client thinks it is.
class ExchangesTest : public OnTheWire {
 protected:
  ExchangesTest() {
    Connect();
    Run(100);
  }
  ~ExchangesTest() override { EXPECT_THAT(server.problems, testing::IsEmpty()); }

  /// The first message of that id since the last call, ready to be read; nothing without one.
  ZAVByteArray* Reply(int id) {
    Run(100);
    const auto found =
        std::ranges::find(packs, std::to_string(id), [](const auto& pack) { return pack->GetID(); });
    if (found == packs.end()) return nullptr;
    last = *found;
    packs.clear();
    last->Reset();
    return last.get();
  }

  void TryAll(std::span<const Exchange> exchanges) {
    for (const auto& [id, send, read] : exchanges) {
      SCOPED_TRACE(id);
      packs.clear();
      send();
      ZAVByteArray* reply = Reply(id);
      if (!reply) {
        ADD_FAILURE() << "no reply";
      } else if (read) {
        EXPECT_NO_THROW(read(*reply));
        EXPECT_EQ(reply->GetAvailable(), 0u);
      }
    }
  }

 private:
  std::shared_ptr<ZAVByteArray> last;
};
