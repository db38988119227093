#pragma once

#include <map>
#include <string>
#include <vector>

/// A web server on the loopback that can also fail in the middle of an answer. It moves only when polled.
class WebServer {
 public:
  struct Answer {
    std::string body;
    int status = 200;
    bool isCut = false;     // the connection ends halfway
    bool isSilent = false;  // no answer ever comes
  };

  WebServer();
  ~WebServer();
  WebServer(const WebServer&) = delete;
  WebServer& operator=(const WebServer&) = delete;

  /// Moves this server and the game's web requests until all requests but the silent ones have ended.
  void Settle();
  void Poll();

  std::string address;                    // "http://127.0.0.1:1234"
  std::map<std::string, Answer> answers;  // by path; any other is answered with 404
  std::vector<std::string> requests;      // path and body, in order

 private:
  int listener;
  std::map<int, std::string> clients;  // what each has sent so far
  int unanswered = 0;

  void Receive(int client);
  void Reply(int client, const Answer& answer);
};
