/*
 * Gathers the state pushes that features register through static objects into two books, and looks
 * ids up across both.
 */
#include "practice/States.h"

namespace Practice {
namespace {

std::map<int, State>& StateBook(StatesFor when) {  // filled before the program starts
  // Being local statics, the books exist by the first registration, whichever file's `States` is
  // built first.
  static std::map<int, State> atLogin, onRequest;
  return when == StatesFor::Login ? atLogin : onRequest;
}

std::vector<int>& Repeated() {
  static std::vector<int> ids;
  return ids;
}

}  // namespace

States::States(StatesFor when, std::initializer_list<State> list) {
  // The first listing of an id wins, in whichever book; later ones are only noted in `Repeated()`.
  for (const State& state : list)
    if (Find(state.id) || !StateBook(when).emplace(state.id, state).second) Repeated().push_back(state.id);
}

const std::vector<int>& States::ListedTwice() { return Repeated(); }

const std::map<int, State>& States::All(StatesFor when) { return StateBook(when); }

const State* States::Find(int id) {
  for (const StatesFor when : {StatesFor::Login, StatesFor::Request}) {
    const auto found = StateBook(when).find(id);
    if (found != StateBook(when).end()) return &found->second;
  }
  return nullptr;
}

}  // namespace Practice
