#include <charconv>

#include "practice/PracticeServer.h"

namespace {

std::string_view TakeWordOf(std::string_view& line) {
  const std::string_view word = line.substr(0, line.find(' '));
  line.remove_prefix(std::min(line.size(), word.size() + 1));
  return word;
}

int NumberIn(std::string_view text) {
  int number = 0;
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

}  // namespace

bool PracticeServer::TakeOrder(std::string_view line) {
  const std::string_view order = TakeWordOf(line);
  const std::string path(TakeWordOf(line));
  const int id = NumberIn(path);
  if (path.empty()) return false;
  if (order == "refuse")
    id ? Refuse(id, static_cast<std::int16_t>(NumberIn(line))) : HttpRefuse(path, NumberIn(line));
  else if (order == "ignore")
    id ? Ignore(id) : HttpIgnore(path);
  else if (order == "allow")
    id ? orders.erase(id) : webOrders.erase(path);
  else if (order == "answer" && !id)
    Http(path, std::string(line));
  else if (order == "cut" && path == "game")
    game.Cut();
  else if (order == "close" && path == "game")
    game.Close();
  else if (order == "open" && path == "game")
    game.Open();
  else
    return false;
  return true;
}
