#pragma once

#include <utility>

#include "common/Params.h"

namespace YRUtils {

/// What the last screen has left for this one, or an empty value. It is gone then, so that the next opening
/// does not find it again.
template <class T>
T TakeParam(const Param<T>& param) {
  T* const stored = GetParam(param);
  T value = stored ? std::move(*stored) : T{};
  RemoveParam(param);
  return value;
}

}  // namespace YRUtils
