/*
 * Checks what the settings leave on disk, working in temporary folders both through the file
 * helpers and through Settings objects. Values have to reach the next game, two holders of one
 * file must not undo each other's changes, and a broken file is set aside before a new one takes
 * its place.
 */
#include <gtest/gtest.h>

#include "common/YRFileUtils.h"
#include "engine/audio/Audio.h"
#include "platform/settings/Settings.h"
#include "tests/platform/TemporaryFolders.h"

namespace {

using namespace YRFileUtils;

TEST(DeviceSettings, AreThereAtTheNextStart) {
  const auto library = std::make_shared<Services>();
  auto game = std::make_unique<Game>(library);
  const TemporaryFolders folders;
  EXPECT_TRUE(getMusicOn());
  EXPECT_TRUE(getMusicEffectOn());
  EXPECT_EQ(getUserPassport(), "");

  setMusicOn(false);
  EXPECT_TRUE(The<Audio>().IsSilent());
  saveUserPassport("wen");
  setUserLoginServerId("12");
  saveUserPassword("plum blossom");
  EXPECT_EQ(getUserPassword(), "plum blossom");

  // The first game has to be gone before the second is made. A plain assignment would build the
  // new one while the old one still lives.
  game.reset();
  game = std::make_unique<Game>(library);
  folders.Use();
  EXPECT_FALSE(getMusicOn());
  EXPECT_EQ(getUserPassport(), "wen");
  EXPECT_EQ(getUserLoginServerId(), "12");
  // The files are joined into one text, so the password is looked for wherever it could have been
  // written, not just among the settings.
  std::string onDisk;
  for (const auto& file : std::filesystem::recursive_directory_iterator(folders.root))
    if (file.is_regular_file()) onDisk += folders.Read(file.path().lexically_relative(folders.root).native());
  EXPECT_EQ(onDisk.find("plum blossom"), std::string::npos);

  setMusicOn(true);
  EXPECT_FALSE(The<Audio>().IsSilent());
}

TEST(DeviceSettings, TwoGamesKeepWhatEachHasChanged) {
  const Game first;
  const TemporaryFolders folders;
  saveUserPassport("wen");
  // Made between two changes of the first game: the passport is there already, the server id comes
  // behind its back. Its Flush has to remove the one and leave the other.
  Settings other;
  setUserLoginServerId("12");
  other.SetString("YR_LOGIN_SNAME", "Plum Court");
  EXPECT_TRUE(other.Drop([](std::string_view key) { return key == "YR_ACC_PASSPORT"; }));
  other.Flush();
  // One more write of the first game after that Flush, which must not bring the dropped passport
  // back.
  setMusicOn(false);

  const Settings next;
  EXPECT_EQ(next.GetString("YR_LOGIN_SID"), "12");
  EXPECT_EQ(next.GetString("YR_LOGIN_SNAME"), "Plum Court");
  EXPECT_EQ(next.GetString("YR_ACC_PASSPORT"), "");
  EXPECT_FALSE(next.GetBool("YR_MUSIC_ON", true));
}

TEST(DeviceSettings, DamagedOnesAreKeptAndLeftoversGo) {
  const Game game;
  const TemporaryFolders folders;
  // Breaks off inside a value, so it cannot be parsed. The text has to survive unchanged beside
  // the new file.
  folders.Write("settings/settings.json", "{\"YR_LOGIN_SID\": \"1");
  folders.Write("settings/settings.json.new4711", "{}");
  saveUserPassport("wen");
  EXPECT_EQ(folders.Read("settings/settings.json.damaged"), "{\"YR_LOGIN_SID\": \"1");
  EXPECT_FALSE(std::filesystem::exists(folders.root / "settings/settings.json.new4711"));
  EXPECT_EQ(Settings().GetString("YR_ACC_PASSPORT"), "wen");
}

}  // namespace
