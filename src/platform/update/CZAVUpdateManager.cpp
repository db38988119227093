/*
 * Brings the downloaded patches up to date: fetches the list, drops what is already in place, then
 * downloads, unpacks and records one patch after the other. Control passes from `StartUpdateAsync`
 * to `ReadList` and then round `DownloadNext` and `Unpack` until `Finish`. `patches` and `next`
 * carry the state between the replies. Each problem is told to the delegate and ends the chain
 * there; a new start reads the list again and goes on after the last patch recorded.
 */
#include "platform/update/CZAVUpdateManager.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <system_error>
#include <utility>

#include <nlohmann/json.hpp>

#include "engine/base/Game.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/CZAVZip.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/files/UnfinishedFiles.h"
#include "platform/http/HttpClient.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/texts/XMLManager.h"
#include "platform/update/CZAVUpdateDelegate.h"

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

std::string PatchAddress() {
  CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  const CZAVGameConfigModel* config = proxy ? proxy->GetGameConfigModel() : nullptr;
  return config ? config->GetResCacheUrl() + "/" : "";
}

/// "1.3.0 5": the app whose patches are in place, and the highest of them. It lies beside them, so that they
/// get lost together.
std::string VersionFile() { return The<Folders>().writable / "patched_version.txt"; }

void SetPatchedVersion(int version) {
  FileUtil::ReplaceFile(VersionFile(), The<Build>().appVersion + ' ' + std::to_string(version));
}

/// A new app delivers newer files than the patches of the one before, so those go, with all else that can be
/// downloaded again. The pictures of players lie beside the folders and stay.
void DropFilesOfOtherApps() {
  // The space belongs to the comparison: without it, app "1.3.0" would take the file of "1.3.01"
  // for its own.
  if (FileUtil::GetFileData(VersionFile()).starts_with(The<Build>().appVersion + ' ')) return;
  std::error_code none;
  for (const auto& entry : fs::directory_iterator(The<Folders>().writable, none)) {
    if (UnfinishedFiles::IsFolder(entry.path())) continue;  // another game may be at work there
    const bool isPatch = FileUtil::CheckFileExistWithRelativePath(entry.path().filename().native(), false);
    if (isPatch || entry.is_directory(none)) fs::remove_all(entry.path(), none);
  }
  // Comes last, so that a clearing that was cut short is done again at the next check.
  SetPatchedVersion(0);
}

int PatchedVersion() {
  const std::string text = FileUtil::GetFileData(VersionFile());
  // For "1.3.0 5" the reading begins at the space, which `atoi` skips, and gives 5. Without a
  // space it begins at the end of the text and gives 0.
  return std::atoi(text.c_str() + std::min(text.find(' '), text.size()));
}

}  // namespace

// Wraps a handler so that it runs only while `run` is still the object it was made with. The weak
// pointer expires when a new start replaces that object, so late replies of an earlier run can't
// touch `patches` or `next`.
template <class Handler>
auto CZAVUpdateManager::InThisRun(Handler handler) {
  return [handler, current = std::weak_ptr(run)](const auto& value) {
    if (!current.expired()) handler(value);
  };
}

void CZAVUpdateManager::StartUpdateAsync() {
  // Only the identity of this object counts, not its value. Replacing it silences the handlers of
  // the run before.
  run = std::make_shared<int>();
  delegate->UpdateContent(XMLManager::GetString("patches_checking"));
  The<HttpClient>().Get(PatchAddress() + "patches.json",
                        InThisRun([this](const std::string& reply) { ReadList(reply); }));
}

void CZAVUpdateManager::ReadList(const std::string& reply) {
  patches.clear();
  next = 0;
  bytesDone = bytesInAll = 0;
  // Bad syntax, a missing field and a wrong type all end in the same catch. A negative size counts
  // as 0, since sizes are summed and later cast to unsigned.
  try {
    for (const json& patch : json::parse(reply))
      patches.push_back({patch.at("version"), patch.at("file"),
                         std::max<std::int64_t>(patch.at("size").get<std::int64_t>(), 0)});
  } catch (const json::exception&) {
    return delegate->OnShowCheckPatchesError();
  }

  // Must come before `PatchedVersion`, which would otherwise return the number that belongs to
  // another app's patches.
  DropFilesOfOtherApps();
  const int version = PatchedVersion();
  int newest = version;
  for (const Patch& patch : patches) newest = std::max(newest, patch.version);
  delegate->UpdateLocalResVersion(version);
  delegate->UpdateLocalMaxResVersion(newest);

  std::erase_if(patches, [version](const Patch& patch) { return patch.version <= version; });
  // The version file holds a single number that stands for every patch up to it, so they must go
  // in from the lowest up. With 5 in place, a list of 4, 7 and 6 leaves 6 and then 7.
  std::sort(patches.begin(), patches.end(),
            [](const Patch& a, const Patch& b) { return a.version < b.version; });
  for (const Patch& patch : patches) bytesInAll += patch.size;

  const bool asks = asksFirst && (The<Device>().isMetered || delegate->CheckIsNotifyDownload());
  // Stops here until `WifiNotifyShown` goes on with the same list. The size is rounded up: 1025
  // bytes are told as 2 KB.
  if (asks && !patches.empty()) return delegate->OnShowWifi((bytesInAll + 1023) / 1024);
  DownloadNext();
}

void CZAVUpdateManager::WifiNotifyShown(bool askAgain) {
  asksFirst = askAgain;
  DownloadNext();
}

// Removes only the record. The next check then finds no version of this app, clears the patches
// and begins from 0.
void CZAVUpdateManager::ForgetPatches() {
  std::error_code none;
  fs::remove(VersionFile(), none);
}

void CZAVUpdateManager::DownloadNext() {
  // Also true at once for an empty list, when nothing is newer than what is in place.
  if (next == patches.size()) return Finish();
  // Nothing is downloaded in vain. The archive needs its room, and what is in it at least as much.
  const Patch& patch = patches[next];
  const Obstacle obstacle = FindObstacle(The<Folders>().writable, 2 * static_cast<std::uint64_t>(patch.size));
  if (obstacle != Obstacle::None) return delegate->OnShowObstacle(obstacle);
  delegate->UpdateContent(XMLManager::GetString("patches_downloading"));
  The<HttpClient>().Download(PatchAddress() + patch.file, The<UnfinishedFiles>().NextPath(),
                             InThisRun([this](const std::string& saved) { Unpack(saved); }),
                             InThisRun([this](std::int64_t bytes) { ShowProgress(bytesDone + bytes); }));
}

void CZAVUpdateManager::ShowProgress(std::int64_t bytes) {
  // A list whose sizes are all 0 would divide by zero. The cap keeps the result at 100 when more
  // bytes arrive than the list promised; 150 of 400 bytes give 37.
  if (bytesInAll > 0)
    delegate->UpdateProgress(static_cast<int>(std::min(bytes, bytesInAll) * 100 / bytesInAll));
}

void CZAVUpdateManager::Unpack(const std::string& archive) {
  const Patch& patch = patches[next];
  // The download hands over this word in place of a path when it has failed.
  if (archive == "fail")
    return TellProblem(static_cast<std::uint64_t>(patch.size), &CZAVUpdateDelegate::OnShowDownloadError);
  const bool isUnpacked = CZAVZip::Unzip(archive, The<Folders>().writable);
  // Told while the archive still exists, because its unpacked size is read from it. `next` stays
  // where it is.
  if (!isUnpacked) TellProblem(CZAVZip::SizeUnpacked(archive), &CZAVUpdateDelegate::OnShowUnzipError);
  std::error_code none;
  fs::remove(archive, none);
  if (!isUnpacked) return;

  ++next;
  bytesDone += patch.size;
  // Recorded only after the unpacking, so an update that breaks off earlier fetches this patch
  // again instead of passing over it.
  SetPatchedVersion(patch.version);
  delegate->UpdateLocalResVersion(patch.version);
  DownloadNext();
}

/// A device that is full or lets nothing be saved is told as that: to try again would help nobody.
void CZAVUpdateManager::TellProblem(std::uint64_t bytesWanted, void (CZAVUpdateDelegate::*otherwise)()) {
  const Obstacle obstacle = FindObstacle(The<Folders>().writable, bytesWanted);
  obstacle == Obstacle::None ? (delegate->*otherwise)() : delegate->OnShowObstacle(obstacle);
}

void CZAVUpdateManager::Finish() {
  // Switched on even when nothing was new, as patches of earlier runs may lie there. From now on
  // `XMLManager::GetString` looks into the patched texts first.
  FileUtil::SetLoadFromWriteablePath(true);
  delegate->OnUpdateRouteResult(!patches.empty());
}
