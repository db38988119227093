#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class CZAVUpdateDelegate;

/// Brings the game's pictures, texts and tables up to date at start-up. The content server offers a list of
/// patches for each app version, "patches.json" under the configuration's resource cache address:
///
///     [{"version": 4, "file": "patch_4.zip", "size": 1572864}, …]
///
/// Those above the version on this device are downloaded and unpacked into the writable folder, lowest first.
/// Patches are data; nothing of them is ever run.
class CZAVUpdateManager {
 public:
  void SetUpdateDelegate(CZAVUpdateDelegate* listener) { delegate = listener; }
  /// Also after a problem: what was already put in place stays.
  void StartUpdateAsync();
  /// The player agrees to the download.
  void WifiNotifyShown(bool askAgain);
  /// The files on this device are damaged: the next start fetches all of them again.
  static void ForgetPatches();

 private:
  struct Patch {
    int version;
    std::string file;
    std::int64_t size;
  };

  CZAVUpdateDelegate* delegate = nullptr;
  std::shared_ptr<int> run;  // replies to an earlier start, or to a manager that is gone, find it ended
  std::vector<Patch> patches;
  std::size_t next = 0;
  std::int64_t bytesDone = 0, bytesInAll = 0;
  bool asksFirst = true;

  template <class Handler>
  auto InThisRun(Handler handler);

  void ReadList(const std::string& reply);
  void DownloadNext();
  void ShowProgress(std::int64_t bytes);
  void Unpack(const std::string& archive);
  void TellProblem(std::uint64_t bytesWanted, void (CZAVUpdateDelegate::*otherwise)());
  void Finish();
};
