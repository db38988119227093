#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "platform/bytes/ZAVByteArray.h"
#include "platform/Events.h"
#include "practice/Bytes.h"
#include "tests/GameTest.h"

/// The player's state without a screen: cards of any making, messages read by a model itself, and the events
/// that a model raises.
class StateTest : public GameTest {
 protected:
  /// An owned card with a row of the test's own, at the places of "2,0,1".
  CardPtr Own(CardRecord record, const CardRow& row) {
    YRCardItemModel told(std::move(record));
    told.PrepareCardConfig(rows.emplace_back(row));
    CardPtr card = YRCacheManager::GetBagDataModel().AddSingleCardData(std::move(told));
    YRCacheManager::GetTeamCacheModel().AddCardModel(card);
    return card;
  }

  static ZAVByteArray Body(const Practice::Bytes& bytes) {
    return ZAVByteArray(ZAVByteArray::Endian::Big, bytes.raw);
  }

  /// The events raised since the last call.
  std::vector<std::string> Events() {
    std::vector<std::string> names;
    auto& queue = The<EventQueue>();
    const auto deliver = std::exchange(queue.deliver, [&](Event& event) { names.push_back(event.name); });
    queue.Dispatch();
    queue.deliver = deliver;
    return names;
  }

 private:
  std::deque<CardRow> rows;  // cards keep their addresses
};
