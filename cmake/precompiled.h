// Headers that nearly every source uses and that never change here.
#include <fmt/format.h>

#include <algorithm>
#include <any>
#include <boost/pfr.hpp>
#include <charconv>
#include <chrono>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <unordered_map>
#include <utility>
#include <vector>
