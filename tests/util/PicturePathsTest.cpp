/*
 * Checks that the prefix of an icon code picks folder and ending, as "r_2001" becomes
 * role/head/2001_h.jpg. An unknown prefix or an empty code gives an empty path.
 */
#include "util/things/PicturePaths.h"

#include "tests/GameTest.h"

TEST_F(GameTest, IconsAsTablesNameThem) {
  const struct {
    const char *code, *path;
  } cases[]{{"r_2001", "MIRELOT_M_RES/image/card/role/head/2001_h.jpg"},
            {"e_24001", "MIRELOT_M_RES/image/card/equip/head/24001_h.jpg"},
            {"p_1004", "MIRELOT_M_RES/image/card/prop/head/1004_h.jpg"},
            {"n_building_1", "MIRELOT_M_RES/image/icon/building_1.jpg"},
            {"cf_12", "MIRELOT_M_RES/image/card/cefeng/12.jpg"},  // there is no PNG
            {"x_1", ""},
            {"", ""}};
  for (const auto& one : cases) EXPECT_EQ(YRUtils::GetIconUrlByConfig(one.code), one.path) << one.code;
}
