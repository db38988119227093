#pragma once

#include <string>
#include <string_view>

/// The client configuration that the content server sends at start-up. It is one JSON object; each getter
/// below reads the field of its name: `GetUpdateType` reads "updateType", `GetIsInReview` "isInReview".
class CZAVGameConfigModel {
 public:
  struct Version {
    std::string text;
    const std::string& VersionToString() const { return text; }
  };

  explicit CZAVGameConfigModel(std::string_view json);
  /// The reply was no JSON object; every other answer is empty then.
  bool GetJsonIsError() const { return isError; }

  // Versions and patches.
  const Version& GetAppVersion() const { return appVersion; }
  const std::string& GetUpdateType() const { return updateType; }
  const std::string& GetAppDownloadUrl() const { return appDownloadUrl; }
  const std::string& GetResCacheUrl() const { return resCacheUrl; }
  void SetResCacheUrl(std::string_view address) { resCacheUrl = address; }

  // What the player is offered.
  const std::string& GetBulletinDate() const { return bulletinDate; }
  const std::string& GetBulletinUrl() const { return bulletinUrl; }
  bool GetIsInReview() const { return isInReview; }
  bool GetIsPreEnvironment() const { return isPreEnvironment; }
  bool GetFuncOpen() const { return funcOpen; }

  // Other servers.
  const std::string& GetProxyDomain() const { return proxyDomain; }
  const std::string& GetDynConfDomain() const { return dynConfDomain; }
  const std::string& GetKefuUrl() const { return kefuUrl; }
  const std::string& GetServerListUrl() const { return serverListUrl; }
  const std::string& GetServerListVersion() const { return serverListVersion; }

 private:
  Version appVersion;
  std::string updateType, appDownloadUrl, resCacheUrl, bulletinDate, bulletinUrl;
  std::string proxyDomain, dynConfDomain, kefuUrl, serverListUrl, serverListVersion;
  bool isError = true, isInReview = false, isPreEnvironment = false, funcOpen = false;
};
