#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "common/Fields.h"
#include "platform/bytes/Wire.h"

/// Ids that travel as one text, such as "12_15_9". It is used like any vector; a single id may stand for a
/// list of one.
template <char separator = '_'>
struct IdList : std::vector<std::int64_t> {
  IdList() = default;
  IdList(std::int64_t id) : vector{id} {}                            // NOLINT: given as they are
  IdList(std::vector<std::int64_t> ids) : vector(std::move(ids)) {}  // NOLINT
};

namespace wire {

template <char separator>
struct Field<IdList<separator>> {
  static IdList<separator> Read(ZAVByteArray& pack) {
    IdList<separator> ids;
    for (const auto id : YRUtils::split(pack.GetUtf8View(), std::string_view(&mark, 1)))
      ids.push_back(YRUtils::ToNumber(id));
    return ids;
  }
  static void Write(ZAVByteArray& pack, const IdList<separator>& ids) {
    std::string text;
    for (const std::int64_t id : ids) {
      if (!text.empty()) text += separator;
      text += std::to_string(id);
    }
    pack.AddUtf8(text);
  }

 private:
  static constexpr char mark = separator;
};

}  // namespace wire
