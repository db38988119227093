#pragma once

#include <functional>
#include <initializer_list>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Services.h"

/// What the account, game web and content servers answer over HTTP, by path. A feature registers its pages
/// beside its message answers:
///
///     const Pages account{
///         {"*/register.do", [](WebRequest& request) { return Success("", request.Field("pPort")); }},
///     };
///
/// A path may begin or end with "*". Each field of a request must be asked for once: a missing or a left
/// over one is a problem that fails the test.
namespace Practice {

class Reply;

struct WebRequest {
  std::string method;                         // "GET" or "POST"
  std::string path;                           // without the part after "?"
  std::map<std::string, std::string> fields;  // of the form or behind the "?", decoded

  /// The field's text; a problem when the request lacks it.
  std::string Field(const std::string& name);
  /// Fields that are right, but say nothing to this page.
  void Skip(std::initializer_list<const char*> names);
  template <class State>
  State& World() {
    return world->Get<State>();
  }

  /// What the game server does when the answer is out, such as to book a payment; its pushes reach the
  /// player.
  std::vector<std::function<void(Reply&)>> deeds;

  // Of the answer.
  int status = 200;
  int bytesPerSecond = 0;  // on the game's clock; 0: all at once

  std::set<std::string> asked;
  std::vector<std::string> problems;
  Services* world = nullptr;
};

struct Page {
  std::string path;
  std::function<std::string(WebRequest&)> answer;
};

/// A feature's pages. They register themselves and never change.
class Pages {
 public:
  Pages(std::initializer_list<Page> list);
  static const Page* Find(std::string_view path);
};

/// The JSON reply of the account and game web servers.
std::string Success(std::string_view resultAsJson);

}  // namespace Practice
