#include "platform/files/CZAVZip.h"

#include <sys/stat.h>
#include <zip.h>

#include <array>
#include <filesystem>
#include <fstream>
#include <memory>
#include <optional>
#include <system_error>
#include <vector>

#include "engine/base/Game.h"
#include "platform/Events.h"
#include "platform/files/FileUtil.h"
#include "platform/files/UnfinishedFiles.h"

namespace fs = std::filesystem;

namespace {

constexpr zip_int64_t mostFiles = 100'000;

struct PackedFile {
  zip_uint64_t index;
  std::string name;
  zip_uint64_t size;
};

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;

Archive Open(const std::string& path) {
  std::error_code none;
  const bool isEmpty = fs::is_empty(path, none);  // libzip takes it for an archive without files
  return {isEmpty ? nullptr : zip_open(path.c_str(), ZIP_RDONLY | ZIP_CHECKCONS, nullptr), zip_discard};
}

bool IsPlain(zip_t* archive, zip_uint64_t index) {
  zip_uint8_t system = 0;
  zip_uint32_t attributes = 0;
  zip_file_get_external_attributes(archive, index, 0, &system, &attributes);
  const unsigned type = (attributes >> 16) & S_IFMT;
  return system != ZIP_OPSYS_UNIX || type == 0 || type == S_IFREG || type == S_IFDIR;
}

/// Nothing when the archive must not be unpacked there.
std::optional<std::vector<PackedFile>> ListFiles(zip_t* archive, const fs::path& folder,
                                                 const CZAVZip::Wanted& wanted) {
  std::vector<PackedFile> files;
  const zip_int64_t count = zip_get_num_entries(archive, 0);
  if (count > mostFiles) return {};
  zip_uint64_t bytes = 0;
  for (zip_uint64_t index = 0; index < static_cast<zip_uint64_t>(count); ++index) {
    zip_stat_t entry;
    if (zip_stat_index(archive, index, 0, &entry) != 0) return {};
    const std::string name = entry.name;
    if (wanted.file && !wanted.file(name)) continue;
    if (!IsPlain(archive, index) || FileUtil::PathInside(folder, name).empty()) return {};
    if (entry.size > wanted.mostBytes || (bytes += entry.size) > wanted.mostBytes) return {};
    if (!name.ends_with('/')) files.push_back({index, name, entry.size});
  }
  return files;
}

bool Extract(zip_t* archive, const PackedFile& file, const fs::path& target) {
  const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> packed(zip_fopen_index(archive, file.index, 0),
                                                                 zip_fclose);
  std::error_code none;
  fs::create_directories(target.parent_path(), none);
  std::ofstream unpacked(target, std::ios::binary);
  if (!packed || !unpacked) return false;

  std::array<char, 65536> buffer;
  zip_uint64_t written = 0;
  zip_int64_t count;  // the checksum is tested by the read that finds the end
  while ((count = zip_fread(packed.get(), buffer.data(), buffer.size())) > 0) {
    written += static_cast<zip_uint64_t>(count);
    if (written > file.size) return false;
    unpacked.write(buffer.data(), count);
  }
  unpacked.close();
  return count == 0 && written == file.size && unpacked;
}

bool MakeRoom(const fs::path& target) {
  std::error_code failure;
  fs::create_directories(target.parent_path(), failure);
  return !failure && !fs::is_directory(target, failure);
}

bool MoveInto(const fs::path& source, const fs::path& target) {
  std::error_code failure;
  fs::rename(source, target, failure);
  return !failure;
}

}  // namespace

namespace CZAVZip {

std::uint64_t SizeUnpacked(const std::string& archivePath) {
  const Archive archive = Open(archivePath);
  const auto files = archive ? ListFiles(archive.get(), "/", {}) : std::nullopt;
  std::uint64_t bytes = 0;
  if (files)
    for (const PackedFile& file : *files) bytes += file.size;
  return bytes;
}

bool Unzip(const std::string& archivePath, const std::string& folderPath, const Wanted& wanted) {
  const Archive archive = Open(archivePath);
  if (!archive || folderPath.empty()) return false;

  const fs::path folder = folderPath;
  const auto files = ListFiles(archive.get(), folder, wanted);
  if (!files) return false;
  const auto all = [&files](auto&& step) { return std::all_of(files->begin(), files->end(), step); };

  const fs::path aside = The<UnfinishedFiles>().NextPath();
  const bool done =
      !aside.empty() &&
      all([&](const PackedFile& file) { return Extract(archive.get(), file, aside / file.name); }) &&
      all([&](const PackedFile& file) { return MakeRoom(folder / file.name); }) &&
      all([&](const PackedFile& file) { return MoveInto(aside / file.name, folder / file.name); });
  std::error_code none;
  fs::remove_all(aside, none);
  return done;
}

void UnzipFileSync(std::string_view eventName, const std::string& archive, const std::string& folder,
                   const Wanted& wanted) {
  const bool unpacked = Unzip(archive, folder, wanted);
  ZAVAppUtil::PushResultEvent(MFT_UnzipEventReceived, eventName, unpacked ? folder : "fail");
}

}  // namespace CZAVZip
