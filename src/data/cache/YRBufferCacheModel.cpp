/*
 * Reads the server's list of lettered rates into four capped shares, which stay in the model for
 * the getters until a later message replaces them.
 */
#include "data/cache/YRBufferCacheModel.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "platform/bytes/Wire.h"

YRBufferCacheModel& YRCacheManager::GetBufferCacheModel() { return Model<YRBufferCacheModel>(); }

namespace {

struct GrantedRate {
  std::uint8_t letter;
  std::int16_t perMille;
};

}  // namespace

void YRBufferCacheModel::UpdateData(ZAVByteArray& pack) {
  for (const auto& [letter, perMille] : pack.Get<Counted<std::int32_t, GrantedRate>>()) {
    // Rates come in thousandths: 250 becomes 0.25.
    const double rate = perMille / 1000.0;
    switch (letter) {
      case 'I':
        // Recovery shares stop at a half, while the gains below may reach 1.0, which 1200 would
        // also give.
        table.strength_buf = std::min(rate, 0.5);
        break;
      case 'J':
        table.energy_buf = std::min(rate, 0.5);
        break;
      case 'K':
        table.money_buf = std::min(rate, 1.0);
        break;
      case 'L':
        table.exp_buf = std::min(rate, 1.0);
        break;
      // An unknown letter changes nothing, and a share whose letter is not in the message keeps
      // its earlier value.
      default:
        break;
    }
  }
  WriteLog("player buff: strength " + std::to_string(table.strength_buf) + ", energy " +
           std::to_string(table.energy_buf) + ", money " + std::to_string(table.money_buf) + ", exp " +
           std::to_string(table.exp_buf));
}
