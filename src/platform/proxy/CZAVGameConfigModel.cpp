/*
 * Reads the content server's reply once, in the constructor, into plain texts and flags. The
 * fields pass through TextOf, which evens out the JSON types, and FlagOf builds on it. A missing
 * or null field is "" or false.
 */
#include "platform/proxy/CZAVGameConfigModel.h"

#include <nlohmann/json.hpp>

#include "platform/files/JsonText.h"

using nlohmann::json;

namespace {

/// A number and its text serve alike.
std::string TextOf(const json& config, const char* field) {
  const auto value = config.find(field);
  if (value == config.end() || value->is_null()) return "";
  // dump gives 3 as "3" and true as "true", so FlagOf accepts true, "true", 1 and "1" alike.
  return value->is_string() ? value->get<std::string>() : value->dump();
}

bool FlagOf(const json& config, const char* field) {
  const std::string text = TextOf(config, field);
  return text == "true" || text == "1";
}

}  // namespace

CZAVGameConfigModel::CZAVGameConfigModel(std::string_view reply) {
  const json config = ParseJson(reply);
  // isError starts as true and the other members start empty, so leaving here is all that a bad
  // reply needs.
  if (!config.is_object()) return;
  isError = false;

  appVersion.text = TextOf(config, "appVersion");
  updateType = TextOf(config, "updateType");
  appDownloadUrl = TextOf(config, "appDownloadUrl");
  resCacheUrl = TextOf(config, "resCacheUrl");

  bulletinDate = TextOf(config, "bulletinDate");
  bulletinUrl = TextOf(config, "bulletinUrl");
  isInReview = FlagOf(config, "isInReview");
  isPreEnvironment = FlagOf(config, "isPreEnvironment");
  funcOpen = FlagOf(config, "funcOpen");

  proxyDomain = TextOf(config, "proxyDomain");
  dynConfDomain = TextOf(config, "dynConfDomain");
  kefuUrl = TextOf(config, "kefuUrl");
  serverListUrl = TextOf(config, "serverListUrl");
  serverListVersion = TextOf(config, "serverListVersion");
}
