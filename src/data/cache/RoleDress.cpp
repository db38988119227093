/*
 * Works out the dress that the role wears, its level and its picture, and keeps the table of owned
 * dresses. The worn text may list several dresses, but only the first is examined. The picture
 * goes through `GetCloth` and its fallback, while the level is looked up from the stored text
 * directly.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Characters.h"
#include "data/config/Costumes.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"

/// The dress that everybody has.
static const char* PlainDress(int gender) { return gender == 1 ? "1400" : "1401"; }

std::string YRRoleCacheModel::GetCloth() const {
  const Fields dresses{table.attr.cloth, ","};
  const Fields worn{dresses[0], "_"};
  // The size test comes first, so the expiry is read only when there is one. An empty text or an
  // expired dress gives "1400_0" for gender 1 and "1401_0" for any other; otherwise the whole list
  // comes back, not just its first dress.
  return worn.size() < 2 || HasClothExpired(worn.Number(1)) ? std::string(PlainDress(GetRoleGender())) + "_0"
                                                            : table.attr.cloth;
}

int YRRoleCacheModel::GetCurClothLevel() const {
  const Fields dresses{table.attr.cloth, ","};
  const auto id = Fields{dresses[0], "_"}.Number(0);
  const auto worn = std::ranges::find(table.role_cloth_table, id, &ClothInfo::id);
  // A worn dress that is not in the owned table has level 0.
  return worn == table.role_cloth_table.end() ? 0 : worn->lv;
}

void YRRoleCacheModel::SetClothInfo(const ClothInfo& record) {
  const auto& clothes = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth);
  // A dress of the same suit gives way to the new record even under another id. An id without a
  // row in the configuration can only match itself.
  const auto isReplaced = [&clothes, &record](const ClothInfo& held) {
    const ClothRow *one = clothes.Find(held.id), *other = clothes.Find(record.id);
    return held.id == record.id || (one && other && one->nsuit == other->nsuit);
  };
  auto& owned = table.role_cloth_table;
  if (std::ranges::any_of(owned, isReplaced))
    std::ranges::replace_if(owned, isReplaced, record);
  else
    owned.push_back(record);
}

std::string YRRoleCacheModel::GetRoleClothImageUrl() const {
  const std::string cloth = GetCloth();
  // This view outlives the `Fields` it came from and relies on the text in `cloth`, which must
  // therefore stay a named local.
  const std::string_view id = Fields{cloth, "_"}[0];
  const ClothRow* row = ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth).Find(id);
  if (!row) {
    WriteLog("--------------------");
    WriteLog("Cloth Not Found, ID : " + std::string(id));
    WriteLog("--------------------");
  }
  const std::string picture = row && !row->c.empty() ? row->c : PlainDress(GetRoleGender());
  return "MIRELOT_M_RES/image/card/dress/" + picture + "." + std::string(FileUtil::GetPngSuffix());
}
