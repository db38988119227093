#include "data/cache/YRBufferCacheModel.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "platform/bytes/ZAVByteArray.h"

void YRBufferCacheModel::UpdateData(ZAVByteArray& pack) {
  for (std::int32_t count = pack.GetInt(); count > 0; --count) {
    const char letter = static_cast<char>(pack.GetByte());
    const double rate = pack.GetShort() / 1000.0;
    switch (letter) {
      case 'I':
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
      default:
        break;
    }
  }
  WriteLog("player buff: strength " + std::to_string(table.strength_buf) + ", energy " +
           std::to_string(table.energy_buf) + ", money " + std::to_string(table.money_buf) + ", exp " +
           std::to_string(table.exp_buf));
}
