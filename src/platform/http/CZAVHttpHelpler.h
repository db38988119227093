#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "platform/http/HttpClient.h"

/// Web requests as screens make them. Each ends in exactly one `MFT_HttpEventReceived` event under the
/// request's name, which carries the reply text, the path of the saved file, or "fail".
namespace CZAVHttpHelpler {

void PostStringAsync(std::string_view name, const std::string& url, std::string_view form);
void GetFileAsync(std::string_view name, const std::string& url, const std::string& fullPath,
                  std::int64_t mostBytes = HttpClient::largestFile);
/// Waits for the reply, for the channel SDK alone: nothing moves on the screen meanwhile.
std::string PostStringSync(const std::string& url, std::string_view form);
/// Stays in force until it is set again.
void SetCurlTimeout(int seconds);

}  // namespace CZAVHttpHelpler
