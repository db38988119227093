/*
 * Checks that layouts already read are replaced when patched files arrive, and that the delivered
 * ones return when a patch is damaged. Patches are written to the writable folder, and
 * OnFilesArrived makes the library read again.
 */
#include "platform/layout/Layouts.h"

#include "platform/files/FileUtil.h"
#include "tests/GameTest.h"

namespace {

TEST_F(GameTest, AnUpdateReplacesLayoutsThatWereInUseBefore) {
  auto& layouts = Library<Layouts>();
  // Looks the view up anew each time, since OnFilesArrived may have replaced the one found before.
  const auto width = [&] { return layouts.FindView("UICommonTips", "UICommonTips")->Number("width"); };
  EXPECT_EQ(width(), 420);
  EXPECT_TRUE(layouts.FindStyle("small_card"));

  const auto patch = [](std::string_view path, std::string_view text) {
    ASSERT_TRUE(FileUtil::ReplaceFile(FileUtil::RelativePathToFullPath(path, true), text));
  };
  patch("layouts/UICommonTips.xml", R"(<layouts><view name="UICommonTips" width="500"/></layouts>)");
  patch("layouts/styles/patched.xml", R"(<styles><row name="new_row"/></styles>)");
  // Needed before OnFilesArrived, which would otherwise read the delivered files again.
  FileUtil::SetLoadFromWriteablePath(true);
  layouts.OnFilesArrived();
  EXPECT_EQ(width(), 500);
  EXPECT_TRUE(layouts.FindStyle("new_row"));
  EXPECT_TRUE(layouts.FindStyle("small_card")) << "the delivered ones stay";

  patch("layouts/UICommonTips.xml", "");  // damaged on the device
  layouts.OnFilesArrived();
  EXPECT_EQ(width(), 420);
  log.clear();               // it tells of the damage
  layouts.OnFilesArrived();  // the next test reads the delivered ones
}

}  // namespace
