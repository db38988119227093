#include <gtest/gtest.h>

#include "common/YRFileUtils.h"
#include "engine/audio/Audio.h"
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

  game.reset();
  game = std::make_unique<Game>(library);
  folders.Use();
  EXPECT_FALSE(getMusicOn());
  EXPECT_EQ(getUserPassport(), "wen");
  EXPECT_EQ(getUserLoginServerId(), "12");
  std::string onDisk;
  for (const auto& file : std::filesystem::recursive_directory_iterator(folders.root))
    if (file.is_regular_file()) onDisk += folders.Read(file.path().lexically_relative(folders.root).native());
  EXPECT_EQ(onDisk.find("plum blossom"), std::string::npos);

  setMusicOn(true);
  EXPECT_FALSE(The<Audio>().IsSilent());
}

}  // namespace
