/*
 * Answers the start-up pages from the Content and Addresses of the world. The configuration sends
 * the client to the server list and the patches on the same host. The patch list announces a
 * version, a file name and a size for each patch, and PatchArchive finds the patch again by the
 * number in that name.
 */
#include "practice/content/Content.h"

#include <fmt/format.h>

#include <charconv>
#include <nlohmann/json.hpp>

#include "practice/content/ZipFile.h"
#include "practice/Pages.h"
#include "practice/World.h"

/// The content server's part in the start-up: the client configuration, the list of game servers and the
/// patches.
namespace Practice {
namespace {

using nlohmann::json;

std::string ClientConfiguration(WebRequest& request) {
  request.Skip({"platform", "operator", "channel", "product", "version"});
  const std::string domain = "http://" + request.World<Addresses>().web;
  const auto& content = request.World<Content>();
  // The switches are the texts "true" and "false", not JSON booleans.
  return json{{"appVersion", content.releasedApp},
              {"updateType", content.updateType},
              {"appDownloadUrl", domain + "/client"},
              {"resCacheUrl", domain + "/patches/"},
              {"bulletinDate", content.bulletinDate},
              {"bulletinUrl", domain + "/news"},
              {"isInReview", "false"},
              {"isPreEnvironment", "false"},
              {"funcOpen", "true"},
              {"proxyDomain", domain},
              {"dynConfDomain", domain},
              {"kefuUrl", domain + "/help"},
              {"serverListUrl", domain + "/serverList.json"},
              {"serverListVersion", "1"}}
      .dump();
}

std::string ServerList(WebRequest&) {
  return json::array({{{"sid", "1"}, {"sname", "Jade Lake"}, {"open_status", "1"}, {"is_new", "1"}},
                      {{"sid", "2"}, {"sname", "Plum Garden"}, {"open_status", "1"}, {"is_hot", "1"}},
                      {{"sid", "9"}, {"sname", "Review"}, {"open_status", "0"}}})
      .dump();
}

std::string ArchiveOf(const Content::Patch& patch) {
  // Built anew on each call, for the list as for the download, so the size announced is taken from
  // the same contents. The dots only fill the second file up to the wanted number of bytes.
  return ZipFile({{"texts/news.json", json{{"loading_tip", patch.news}}.dump()},
                  {"MIRELOT_M_RES/image/season.dat", std::string(patch.bytes, '.')}});
}

std::string PatchList(WebRequest& request) {
  json list = json::array();
  for (const Content::Patch& patch : request.World<Content>().patches) {
    // Taken before the push, so versions run from 1 in the order of the patches.
    const std::size_t version = list.size() + 1;
    list.push_back({{"version", version},
                    {"file", fmt::format("patch_{}.zip", version)},
                    {"size", ArchiveOf(patch).size()}});
  }
  return list.dump();
}

std::string PatchArchive(WebRequest& request) {
  const auto& content = request.World<Content>();
  request.bytesPerSecond = content.bytesPerSecond;
  std::size_t version = 0;
  // In "/patches/patch_2.zip" the parse starts at the 2 and stops at the dot. Without an
  // underscore npos + 1 wraps to 0, the parse fails at the slash, and version stays 0, which ends
  // in the 404.
  const std::size_t number = request.path.rfind('_') + 1;
  std::from_chars(request.path.data() + number, request.path.data() + request.path.size(), version);
  // Versions count from 1 and the patches from 0, so version 2 is patches[1].
  if (version >= 1 && version <= content.patches.size()) return ArchiveOf(content.patches[version - 1]);
  request.status = 404;
  return "";
}

const Pages contentPages{
    {"/clientConfig.do", ClientConfiguration},
    {"/startupStep.do",
     [](WebRequest& request) {
       request.Skip({"step", "device", "platform", "version"});
       return std::string();
     }},
    {"/serverList.json", ServerList},
    {"*/patches.json", PatchList},
    {"/patches/*", PatchArchive},
};

}  // namespace
}  // namespace Practice
