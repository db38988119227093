#pragma once

#include <concepts>
#include <functional>
#include <initializer_list>
#include <utility>

/// A value, or the function that reckons it: what may change while a window shows it is given as a function.
///
///     Reckoned<std::int64_t> price = [this] { return PriceOf(chosen); };
template <class Value>
class Reckoned {
 public:
  Reckoned() = default;
  template <class Given>
    requires std::constructible_from<Value, const Given&>
  Reckoned(const Given& value) : reckon([kept = Value(value)] { return kept; }) {}  // NOLINT
  template <class Item>
    requires std::constructible_from<Value, std::initializer_list<Item>>
  Reckoned(std::initializer_list<Item> items) : reckon([kept = Value(items)] { return kept; }) {}
  template <std::invocable Function>
  Reckoned(Function function)  // NOLINT: a lambda is given as it is
      : reckon([function = std::move(function)] { return Value(function()); }) {}

  Value operator()() const { return reckon ? reckon() : Value(); }

 private:
  std::function<Value()> reckon;
};
