/*
 * Turns one line of text into an act on the practice server. `TakeOrder` takes the first two words
 * off the line, and the rest stays for the branch that matches, which reads it as a number, as
 * message fields or as plain text. Orders about answers go to the server's own methods; those that
 * change the player's world run inside `Do`, which sends the pushes that result. A line that fits
 * no branch changes nothing and gives false.
 */
#include <algorithm>
#include <charconv>
#include <string>
#include <utility>

#include "practice/Goods.h"
#include "practice/player/Meters.h"
#include "practice/PracticeServer.h"
#include "practice/princes/Children.h"
#include "practice/PushOrder.h"
#include "practice/task/MainTask.h"
#include "practice/World.h"

namespace {

// Moves the caller's view on past the word and its space. Without a space the word is the whole
// rest: for "1132" the length plus one is 5, and the minimum holds it to 4, since removing more
// than there is would be undefined.
std::string_view TakeWordOf(std::string_view& line) {
  const std::string_view word = line.substr(0, line.find(' '));
  line.remove_prefix(std::min(line.size(), word.size() + 1));
  return word;
}

template <class Number = int>
Number NumberIn(std::string_view text) {
  Number number = 0;
  // Reading stops at the first character that is no digit, so "16:305" gives 16. Text without a
  // number in front leaves the 0.
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

/// Fields by hand: "8:1 16:305 32:5 64:7 word:A_100 name:Lady_Wen text:Tea at nine"; a text of several words
/// stands last.
Practice::Bytes FieldsIn(std::string_view line) {
  Practice::Bytes fields;
  while (!line.empty()) {
    // The prefixes are looked at before a word is taken, since taking it moves the line on. A text
    // takes all the rest, spaces included, and the emptied line ends the loop.
    const bool isText = line.starts_with("text:"), isName = line.starts_with("name:"),
               isWord = line.starts_with("word:");
    const std::string_view word = isText ? std::exchange(line, {}) : TakeWordOf(line);
    // Without a colon, npos + 1 wraps to 0 and the whole word is the value.
    const std::string_view value = word.substr(word.find(':') + 1);
    const int bits = NumberIn(word);
    std::string name(value);
    std::ranges::replace(name, '_', ' ');
    fields.raw += (isText || isWord ? Practice::Text(value)
                   : isName         ? Practice::Text(name)
                   : bits == 8      ? Practice::U8(NumberIn(value))
                   : bits == 16     ? Practice::I16(NumberIn(value))
                   : bits == 32     ? Practice::I32(NumberIn(value))
                                    : Practice::I64(NumberIn<std::int64_t>(value)))
                      .raw;
  }
  return fields;
}

bool TakeOrderFor(Practice::MessageServer& server, std::string_view order) {
  if (order == "cut")
    server.Cut();
  else if (order == "close")
    server.Close();
  else if (order == "open")
    server.Open();
  else
    return false;
  return true;
}

}  // namespace

bool PracticeServer::TakeOrder(std::string_view line) {
  const std::string_view order = TakeWordOf(line);
  const std::string path(TakeWordOf(line));
  // A web path such as "/clientConfig.do" gives 0 here, and 0 chooses the web side of each pair
  // below.
  const int id = NumberIn(path);
  if (path.empty()) return false;
  if (order == "refuse")
    id ? Refuse(id, static_cast<std::int16_t>(NumberIn(line))) : HttpRefuse(path, NumberIn(line));
  else if (order == "ignore")
    id ? Ignore(id) : HttpIgnore(path);
  else if (order == "allow")
    id ? orders.erase(id) : webOrders.erase(path);
  else if (order == "lose" && id)
    unanswered.insert(id);
  else if (order == "keep" && id)
    unanswered.erase(id);
  else if (order == "push" && id)
    line.empty() && Practice::States::Find(id) ? PushState(id) : Push(id, FieldsIn(line));
  else if (order == "answer")
    id ? Answer(id, FieldsIn(line)) : Http(path, std::string(line));
  else if (order == "pushes")
    return world.Get<Practice::PushOrder>().Set(path);
  else if (path == "game" || path == "chat")
    return TakeOrderFor(path == "game" ? game : chat, order);
  else if (order == "give")
    Do([&](Practice::Reply& reply) { Practice::Given(reply, path); });
  else if (order == "count")  // as if she had done it: "server count A 7"
    Do([&](Practice::Reply& reply) {
      for (int times = NumberIn(line); times > 0; --times) Practice::CountForTask(reply, path);
    });
  else if (order == "tire" && id)  // takes that much of her strength, so that she can eat
    Do([&](Practice::Reply& reply) { Practice::Spend(reply, Practice::Meter::Strength, id); });
  else if (order == "grow" && id)  // all her children are of that level
    Do([&](Practice::Reply& reply) {
      for (Practice::RoyalChild& child : reply.World<Practice::Children>().all) {
        child.level = static_cast<std::int16_t>(id);
        Practice::ShowChild(reply, child);
      }
    });
  else if (order == "raise" && id)
    Do([&](Practice::Reply& reply) {
      if (Practice::Card* card = Practice::FindCard(reply, id))
        card->level = static_cast<std::int16_t>(NumberIn(line));
      Practice::ShowCards(reply, {id});
    });
  else
    return false;
  return true;
}
