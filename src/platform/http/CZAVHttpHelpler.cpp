/*
 * Passes the screens' web requests on to the shared HttpClient and turns the end of each
 * asynchronous one into an event under the request's name. PostStringSync pushes no event and
 * hands its reply straight back.
 */
#include "platform/http/CZAVHttpHelpler.h"

#include "engine/base/Game.h"
#include "platform/Events.h"

namespace {

HttpClient::Done TellScreens(std::string_view requestName) {
  // Copies the name, for the text behind the view may be gone when the reply comes.
  return [name = std::string(requestName)](std::string result) {
    ZAVAppUtil::PushResultEvent(MFT_HttpEventReceived, name, std::move(result));
  };
}

}  // namespace

namespace CZAVHttpHelpler {

void PostStringAsync(std::string_view name, const std::string& url, std::string_view form) {
  The<HttpClient>().Post(url, form, TellScreens(name));
}

void GetFileAsync(std::string_view name, const std::string& url, const std::string& fullPath,
                  std::int64_t mostBytes) {
  The<HttpClient>().Download(url, fullPath, TellScreens(name), {}, mostBytes);
}

std::string PostStringSync(const std::string& url, std::string_view form) {
  return The<HttpClient>().PostAndWait(url, form);
}

void SetCurlTimeout(int seconds) { The<HttpClient>().SetTimeout(seconds); }

}  // namespace CZAVHttpHelpler
