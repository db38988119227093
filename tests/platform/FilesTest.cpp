/*
 * Checks which files the game may reach and how archives and patches get onto the device. Paths
 * must stay inside their folder, patched files win over delivered ones once switched on, and an
 * archive is unpacked completely or not at all. Unpacking goes through a folder of unfinished
 * files, which has to be empty again afterwards.
 */
#include <gtest/gtest.h>
#include <zip.h>

#include "platform/Events.h"
#include "platform/files/CZAVZip.h"
#include "platform/files/FileUtil.h"
#include "platform/files/UnfinishedFiles.h"
#include "platform/tables/TableFile.h"
#include "practice/content/ZipFile.h"
#include "TemporaryFolders.h"

namespace {

class FilesTest : public testing::Test {
 protected:
  // Made before the folders, whose constructor sets the Folders of the running game.
  Game game;
  TemporaryFolders folders;
};

TEST_F(FilesTest, NoPathLeavesItsFolder) {
  folders.Write("secret.txt", "secret");
  folders.Write("writable/own.txt", "own");
  // The link leads back to the root, so "way-out/secret.txt" names a file that exists. Checking
  // the text of the path alone would let it through.
  std::filesystem::create_directory_symlink(folders.root, folders.root / "writable/way-out");

  EXPECT_TRUE(FileUtil::CheckFileExistWithRelativePath("own.txt", true));
  for (const char* path : {"", "../secret.txt", "a/../../secret.txt", "/etc/passwd", "way-out/secret.txt"})
    EXPECT_EQ(FileUtil::RelativePathToFullPath(path, true), "") << path;
  for (const char* path : {"", "../secret.txt", "/etc/passwd"})
    EXPECT_EQ(FileUtil::RelativePathToFullPath(path), "") << path;
}

TEST_F(FilesTest, PatchedFilesComeFirstOnceTheyAreInUse) {
  folders.Write("resources/core/a.txt", "delivered a");
  folders.Write("resources/core/b.txt", "delivered b");
  folders.Write("writable/core/a.txt", "patched a");
  const auto read = [](const char* path) {
    return FileUtil::GetFileData(FileUtil::RelativePathToFullPath(path));
  };
  EXPECT_EQ(read("core/a.txt"), "delivered a");
  // Until this switch is set, a patched file is ignored even if it is there.
  FileUtil::SetLoadFromWriteablePath(true);
  EXPECT_EQ(read("core/a.txt"), "patched a");
  // There is no patched b.txt, so the search goes on to the delivered one. A file in neither place
  // reads as empty.
  EXPECT_EQ(read("core/b.txt"), "delivered b");
  EXPECT_EQ(read("core/c.txt"), "");
}

TEST_F(FilesTest, ATableThatWasDamagedOnTheDeviceGivesWayToTheDeliveredOne) {
  folders.Write("resources/tables/title.json", R"([{"id": 1}, {"id": 2}])");
  folders.Write("writable/tables/title.json", R"([{"id": )");
  FileUtil::SetLoadFromWriteablePath(true);
  int rows = 0;
  EXPECT_TRUE(ReadTableFile(FullPathOfTable("title"), [&](const TableRecord&) { ++rows; }));
  // Exactly the two delivered rows: the damaged table must not have passed on any of its own
  // first.
  EXPECT_EQ(rows, 2);
}

TEST_F(FilesTest, AnArchiveReplacesItsFilesAndKeepsOthers) {
  folders.Write("writable/ploy/1.xml", "old");
  folders.Write("writable/ploy/2.xml", "kept");
  const std::string archive =
      folders.Write("ploy.zip", ZipFile({{"ploy/", ""}, {"ploy/1.xml", "new"}, {"a/b/3.xml", "3"}}));
  EXPECT_TRUE(CZAVZip::Unzip(archive, folders.root / "writable"));
  EXPECT_EQ(folders.Read("writable/ploy/1.xml"), "new");
  EXPECT_EQ(folders.Read("writable/ploy/2.xml"), "kept");
  EXPECT_EQ(folders.Read("writable/a/b/3.xml"), "3");
  // NextPath is asked only for its folder, which must hold nothing after unpacking.
  EXPECT_TRUE(std::filesystem::is_empty(The<UnfinishedFiles>().NextPath().parent_path()));
}

TEST_F(FilesTest, TwoGamesAtOnceKeepTheirUnfinishedFilesApart) {
  // Optional, so that it can end while the other one goes on.
  std::optional<UnfinishedFiles> killed{std::in_place};
  UnfinishedFiles running;
  const std::filesystem::path left = killed->NextPath(), own = running.NextPath();
  for (const auto& path : {left, own}) std::ofstream(path) << "half a patch";
  EXPECT_NE(left, own);

  killed.reset();
  UnfinishedFiles next;
  // The place of the one that ended is free again and is given out anew. Its half patch must be
  // gone, but the file of the one still running must not be touched.
  EXPECT_EQ(next.NextPath(), left);
  EXPECT_FALSE(std::filesystem::exists(left));
  EXPECT_TRUE(std::filesystem::exists(own));
}

TEST_F(FilesTest, ABadArchiveChangesNothing) {
  // Stands first in the archives it is part of. Unpacking entry by entry would have replaced
  // good.txt before reaching the bad entry.
  const PackedText good{"good.txt", "new"};
  std::string damaged = ZipFile({good, {"text.txt", "a text that is stored as it is"}});
  // The text lies uncompressed in the archive and can be found there. Changing one bit turns
  // "stored" into "rtored", which no longer fits the entry's checksum.
  damaged[damaged.find("stored")] ^= 1;
  const std::map<std::string, std::string> archives{
      {"climbs out", ZipFile({good, {"../evil.txt", "evil"}})},
      {"climbs out further down", ZipFile({good, {"a/../../evil.txt", "evil"}})},
      {"names a place of its own", ZipFile({good, {"/tmp/palace-evil.txt", "evil"}})},
      {"holds a link", ZipFile({good, {"link", "/etc", true}})},
      {"would replace a folder", ZipFile({good, {"folder", "evil"}})},
      {"is damaged", damaged},
      {"is cut short", damaged.substr(0, damaged.size() / 2)},
      {"is empty", ""},
  };
  folders.Write("writable/good.txt", "old");
  folders.Write("writable/folder/file.txt", "kept");
  // The name "patch" followed by the text "fail".
  The<EventQueue>().deliver = [](Event& event) { EXPECT_EQ(event.name + event.text, "patchfail"); };
  for (const auto& [fault, content] : archives) {
    CZAVZip::UnzipFileSync("patch", folders.Write("patch.zip", content), folders.root / "writable");
    EXPECT_EQ(folders.Read("writable/good.txt"), "old") << fault;
  }
  // The place that "../evil.txt" would reach from the writable folder.
  EXPECT_FALSE(std::filesystem::exists(folders.root / "evil.txt"));
  // The events have been queued until now, so the check in deliver runs here.
  ZAVAppUtil::DispatchEventNow();
}

}  // namespace
