#include <nlohmann/json.hpp>

#include "practice/Pages.h"
#include "practice/World.h"

/// The content server's part in the start-up: the client configuration, and no patches.
namespace Practice {
namespace {

std::string ClientConfiguration(WebRequest& request) {
  request.Skip({"platform", "operator", "channel", "product", "version"});
  const std::string domain = "http://" + request.World<Addresses>().web;
  return nlohmann::json{{"appVersion", "1.3.0"},
                        {"updateType", "1"},
                        {"appDownloadUrl", domain + "/client"},
                        {"resCacheUrl", domain + "/patches/"},
                        {"bulletinDate", ""},
                        {"isInReview", "false"},
                        {"isPreEnvironment", "false"},
                        {"funcOpen", "true"},
                        {"proxyDomain", domain},
                        {"dynConfDomain", domain},
                        {"kefuUrl", domain + "/help"}}
      .dump();
}

const Pages contentPages{
    {"/clientConfig.do", ClientConfiguration},
    {"/startupStep.do",
     [](WebRequest& request) {
       request.Skip({"step", "device", "platform", "version"});
       return std::string();
     }},
    {"*/patches.json", [](WebRequest&) { return std::string("[]"); }},
};

}  // namespace
}  // namespace Practice
