#include "platform/layout/Layouts.h"

#include "platform/files/FileUtil.h"
#include "tests/GameTest.h"

namespace {

TEST_F(GameTest, AnUpdateReplacesLayoutsThatWereInUseBefore) {
  auto& layouts = Library<Layouts>();
  const auto width = [&] { return layouts.FindView("UICommonTips", "UICommonTips")->Number("width"); };
  EXPECT_EQ(width(), 420);

  ASSERT_TRUE(FileUtil::ReplaceFile(FileUtil::RelativePathToFullPath("layouts/UICommonTips.xml", true),
                                    R"(<layouts><view name="UICommonTips" width="500"/></layouts>)"));
  FileUtil::SetLoadFromWriteablePath(true);
  layouts.OnFilesArrived();
  EXPECT_EQ(width(), 500);
  layouts.OnFilesArrived();  // the next test reads the delivered ones
}

}  // namespace
