/*
 * Runs web requests through libcurl on the thread that calls Poll. Get, Post and Download each
 * build a Transfer, which owns its curl handle and its file, and Start puts it in the list. Poll
 * moves the transfers on, takes out those that have ended or run out of time, and only then calls
 * their Done with the Result. PostAndWait keeps its Transfer out of that list and drives it to the
 * end by itself.
 */
#include "platform/http/HttpClient.h"

#include <curl/curl.h>

#include <cstdio>
#include <filesystem>
#include <iterator>
#include <system_error>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "platform/files/UnfinishedFiles.h"

namespace fs = std::filesystem;

// One request, from its set-up to its Result. It must stay at its address, which curl keeps for
// Write and for Poll.
struct HttpClient::Transfer {
  CURL* handle = curl_easy_init();
  Done done;
  Progress progress;
  Clock::Milliseconds timeout = 0, deadline = 0;
  std::int64_t bytes = 0, reported = 0;
  std::int64_t mostBytes = 16 << 20;  // a server that never ends its answer gets no more

  std::string text;     // of a reply,
  fs::path path;        // or where a download goes
  fs::path unfinished;  // and the file that grows meanwhile
  std::FILE* file = nullptr;

  enum class State : std::uint8_t { Open, Succeeded, Failed } state = State::Open;

  Transfer(const std::string& url, Done whenDone) : done(std::move(whenDone)) {
    curl_easy_setopt(handle, CURLOPT_URL, url.c_str());
    curl_easy_setopt(handle, CURLOPT_PRIVATE, this);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &Transfer::Write);
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);  // an error page is no reply
  }
  ~Transfer() {
    DropFile();
    curl_easy_cleanup(handle);
  }
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  void SetForm(std::string_view form) {
    // The size must come first: the next call copies that many bytes at once, so the form needs no
    // closing zero.
    curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(form.size()));
    curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, form.data());
  }

  /// Never from a protected address to an open one, and never with a form, which may hold a password.
  void FollowRedirects(const std::string& url) {
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, url.starts_with("https:") ? "https" : "http,https");
  }

  void SaveTo(const std::string& target) {
    path = target;
    unfinished = The<UnfinishedFiles>().NextPath();
    std::error_code none;
    fs::create_directories(path.parent_path(), none);
    // An empty path would look to Result like a request for text, so it fails here. NextPath may
    // be empty too; then fopen fails.
    if (!path.empty()) file = std::fopen(unfinished.c_str(), "wb");
    if (!file) state = State::Failed;
  }

  void DropFile() {
    if (file) std::fclose(std::exchange(file, nullptr));
    std::error_code none;
    if (!unfinished.empty()) fs::remove(unfinished, none);
  }

  // Curl passes the byte count in the third parameter; the second is 1. If another number is
  // returned, as after a short fwrite on a full disk, curl ends the transfer with an error.
  static std::size_t Write(const char* data, std::size_t, std::size_t size, void* self) {
    Transfer& transfer = *static_cast<Transfer*>(self);
    transfer.bytes += static_cast<std::int64_t>(size);
    if (transfer.bytes > transfer.mostBytes) return 0;  // ends the transfer
    if (transfer.file) return std::fwrite(data, 1, size, transfer.file);
    transfer.text.append(data, size);
    return size;
  }

  /// The time-out begins anew with every byte that arrives, so that no download is too large for it.
  bool GoesOn(Clock::Milliseconds now) {
    // With a time-out of 20 seconds, new bytes seen at second 15 move the deadline to second 35.
    // This comes before the look at the state, so that the last bytes are reported too.
    if (reported != bytes) {
      reported = bytes;
      deadline = now + timeout;
      if (progress) progress(bytes);
    }
    return state == State::Open && now < deadline;
  }

  std::string Result() {
    if (state == State::Succeeded && path.empty()) return std::move(text);
    // Closing writes out what is still buffered and may fail, so it comes before the rename: only
    // a whole file takes the place of the old one.
    if (state == State::Succeeded && std::fclose(std::exchange(file, nullptr)) == 0) {
      std::error_code failure;
      fs::rename(unfinished, path, failure);
      if (!failure) return path;
    }
    DropFile();  // who hears of the failure looks at the room on the device
    return "fail";
  }
};

HttpClient::HttpClient() : multi(curl_multi_init()) {}

HttpClient::~HttpClient() {
  // Curl wants each handle taken out before it is cleaned up, and the multi handle cleaned up
  // last. Open requests end here without a call to their Done.
  for (const auto& transfer : transfers) curl_multi_remove_handle(multi, transfer->handle);
  transfers.clear();
  curl_multi_cleanup(multi);
}

void HttpClient::Start(std::unique_ptr<Transfer> transfer) {
  transfer->timeout = timeoutSeconds * 1000;
  transfer->deadline = The<Clock>().Now() + transfer->timeout;
  // A download that could not open its file is not given to curl but still joins the list, so that
  // its "fail" comes from the next Poll and not from inside Download.
  if (transfer->state == Transfer::State::Open) curl_multi_add_handle(multi, transfer->handle);
  transfers.push_back(std::move(transfer));
}

void HttpClient::Get(const std::string& url, Done done) {
  auto transfer = std::make_unique<Transfer>(url, std::move(done));
  transfer->FollowRedirects(url);
  Start(std::move(transfer));
}

void HttpClient::Post(const std::string& url, std::string_view form, Done done) {
  auto transfer = std::make_unique<Transfer>(url, std::move(done));
  transfer->SetForm(form);
  Start(std::move(transfer));
}

void HttpClient::Download(const std::string& url, const std::string& path, Done done, Progress progress,
                          std::int64_t mostBytes) {
  auto transfer = std::make_unique<Transfer>(url, std::move(done));
  transfer->FollowRedirects(url);
  transfer->progress = std::move(progress);
  transfer->mostBytes = mostBytes;
  transfer->SaveTo(path);
  Start(std::move(transfer));
}

void HttpClient::Poll() {
  if (transfers.empty()) return;
  int count = 0;
  curl_multi_perform(multi, &count);
  while (const CURLMsg* message = curl_multi_info_read(multi, &count)) {
    char* transfer = nullptr;
    curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
    const bool good = message->data.result == CURLE_OK;
    reinterpret_cast<Transfer*>(transfer)->state =
        good ? Transfer::State::Succeeded : Transfer::State::Failed;
  }

  const auto now = The<Clock>().Now();
  const auto firstEnded = std::stable_partition(
      transfers.begin(), transfers.end(), [now](const auto& transfer) { return transfer->GoesOn(now); });
  // The ended ones leave the list before their Done runs, since a new request would change the
  // vector under the loop.
  std::vector<std::unique_ptr<Transfer>> ended;
  std::move(firstEnded, transfers.end(), std::back_inserter(ended));
  transfers.erase(firstEnded, transfers.end());
  for (const auto& transfer : ended) {  // whoever is told may start further requests
    curl_multi_remove_handle(multi, transfer->handle);
    transfer->done(transfer->Result());
  }
}

std::string HttpClient::PostAndWait(const std::string& url, std::string_view form) {
  Transfer transfer(url, {});
  transfer.SetForm(form);
  // Limits the whole request in real seconds, however steadily bytes arrive, unlike the deadline
  // in GoesOn, which is not checked here.
  curl_easy_setopt(transfer.handle, CURLOPT_TIMEOUT, static_cast<long>(timeoutSeconds));

  CURLM* own = curl_multi_init();  // the other requests rest meanwhile
  curl_multi_add_handle(own, transfer.handle);
  int running = 1, messages = 0;
  while (curl_multi_perform(own, &running) == CURLM_OK && running > 0) {
    if (whileWaiting) whileWaiting();
    curl_multi_poll(own, nullptr, 0, 10, nullptr);
  }
  // Read before the handle is removed, which makes the message invalid. Without a message the
  // state stays Open, and Result gives "fail".
  const CURLMsg* message = curl_multi_info_read(own, &messages);
  if (message && message->data.result == CURLE_OK) transfer.state = Transfer::State::Succeeded;
  curl_multi_remove_handle(own, transfer.handle);
  curl_multi_cleanup(own);
  return transfer.Result();
}
