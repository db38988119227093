#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

/// The game's requests to web servers. They run side by side in the main loop, which polls them once a
/// frame. A request that hears nothing for the length of the time-out, on the game's clock, has failed.
class HttpClient {
 public:
  /// Called once for each request, from `Poll`: the reply text, the path of a saved file, or "fail".
  using Done = std::function<void(std::string result)>;
  /// It must start no request.
  using Progress = std::function<void(std::int64_t bytesSoFar)>;
  static constexpr std::int64_t largestFile = std::int64_t{1} << 30;

  HttpClient();
  ~HttpClient();

  void Get(const std::string& url, Done done);
  void Post(const std::string& url, std::string_view form, Done done);
  /// An interrupted download leaves what was at the path before; one that grows larger has failed.
  void Download(const std::string& url, const std::string& path, Done done, Progress progress = {},
                std::int64_t mostBytes = largestFile);
  /// Stops the program until the reply is there; the time-out runs on the real clock.
  std::string PostAndWait(const std::string& url, std::string_view form);

  void Poll();
  int GetOpenRequests() const { return static_cast<int>(transfers.size()); }
  bool IsIdle() const { return transfers.empty(); }

  /// For the requests from now on.
  void SetTimeout(int seconds) { timeoutSeconds = seconds; }

  /// Runs while the program waits: a server in the same process can answer.
  std::function<void()> whileWaiting;

 private:
  struct Transfer;
  std::vector<std::unique_ptr<Transfer>> transfers;
  void* multi;  // of libcurl
  int timeoutSeconds = 20;

  void Start(std::unique_ptr<Transfer> transfer);
};
