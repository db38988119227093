#pragma once

#include <cstddef>
#include <memory>
#include <vector>

/// A box that makes one object of any type on first use and keeps it to its own end. It lets every
/// layer of the client keep state for a run without one header that lists them all.
class Services {
 public:
  Services() = default;
  Services(const Services&) = delete;
  Services& operator=(const Services&) = delete;
  ~Services() { Clear(); }

  /// Last made, first gone: a service may use in its destructor what it used in its constructor.
  void Clear();

  template <class T>
  T& Get() {
    const std::size_t id = IdOf<T>();
    if (id < slots.size() && slots[id]) return *static_cast<T*>(slots[id].get());
    return Make<T>(id);
  }

  /// The object if it has been made, else nothing; for destructors that must not start a service again.
  template <class T>
  T* Peek() {
    const std::size_t id = IdOf<T>();
    return id < slots.size() ? static_cast<T*>(slots[id].get()) : nullptr;
  }

 private:
  using Slot = std::unique_ptr<void, void (*)(void*)>;
  std::vector<Slot> slots;
  std::vector<std::size_t> order;

  static std::size_t NextId();

  template <class T>
  static std::size_t IdOf() {
    static const std::size_t id = NextId();
    return id;
  }

  template <class T>
  T& Make(std::size_t id) {
    T* const made = new T();  // may itself ask for further services
    Keep(id, Slot(made, [](void* gone) { delete static_cast<T*>(gone); }));
    return *made;
  }
  void Keep(std::size_t id, Slot made);
};
