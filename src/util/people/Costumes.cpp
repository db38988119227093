/*
 * Joins a costume's table row with the player's own record of it and answers questions about
 * ownership, expiry, bonuses and price. The record is copied when the object is built, so a
 * Costume is a snapshot: after the cache changes, a new one is needed. Plain costumes count as
 * owned without a record and have no end.
 */
#include "util/people/Costumes.h"

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "engine/graphics/DarkTheme.h"
#include "platform/texts/XMLManager.h"
#include "util/things/PicturePaths.h"

static std::optional<ClothInfo> FindRecord(int id) {
  const auto& owned = YRCacheManager::GetRoleInfoModel().table.role_cloth_table;
  const auto found = std::ranges::find(owned, id, &ClothInfo::id);
  return found == owned.end() ? std::nullopt : std::optional(*found);
}

Costume::Costume(int id) : Costume(id, FindRecord(id)) {}

// Without a record, a blank one with just the id stands in, so the other methods can read it
// unchecked. The skill is looked up through record, which therefore has to be initialised before
// it.
Costume::Costume(int id, std::optional<ClothInfo> known)
    : id(id),
      row(ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth)[id]),
      isOwned(known || IsPlain()),
      record(known.value_or(ClothInfo{.id = static_cast<std::int16_t>(id)})),
      skill(IsPlain() ? nullptr : ModelManager::GetJsonModel(YRDefine::JSON::card_skill).Find(record.skill)) {
}

Costume Costume::Worn() { return Costume(GetWornId()); }

int Costume::GetWornId() {
  const std::string worn = YRCacheManager::GetRoleInfoModel().GetCloth();
  // The worn costume is stored as id and date: "12_500" gives 12.
  return static_cast<int>(Fields{worn, "_"}.Number(0));
}

void Costume::PutOn(int id) {
  constexpr int worn = 12;
  // Writes the same id and date form that GetWornId() reads, and changes just the local cache.
  YRCacheManager::GetRoleInfoModel().UpdateSingleAttrChange(
      worn, fmt::format("{}_{}", id, Costume(id).record.date));
}

bool Costume::CanBeWorn() const { return isOwned && !HasExpired(); }
// A date of 0 means no end.
bool Costume::HasEnd() const { return isOwned && !IsPlain() && record.date != 0; }
bool Costume::HasExpired() const { return HasEnd() && HasClothExpired(record.date); }

CostumeBonus Costume::GetBonus() const { return CostumeBonus::Read(row.e); }

CostumeBonus Costume::GetUpgradeBonus() const {
  // Level 0 has no upgrade yet, so the table is not asked.
  if (record.lv == 0) return {};
  return ModelManager::GetJsonModel(YRDefine::JSON::dic_fashion).GetAtkValAndDefValByLv(record.lv);
}

int Costume::GetSkillLevel() const { return skill ? skill->level : 0; }

Costume::Line Costume::GetTimeLeft() const {
  using XMLManager::GetString;
  constexpr Colour green = Theme::brightGreen, red = Theme::brightRed;
  // The order matters: a costume not owned also has no end and would otherwise be shown as lasting
  // forever.
  if (!isOwned) return {std::string(GetString("rolecloth_unbuy")), red};
  if (!HasEnd()) return {std::string(GetString("rolecloth_forever")), green};
  if (HasExpired()) return {std::string(GetString("rolecloth_overtime")), red};
  // The server clock is in milliseconds and the record's date in seconds.
  const std::int64_t now = YRUtils::GetCurrServerTime() / 1000;
  return {TextWith("rolecloth_until", YRUtils::ConvertSecond2Data(record.date - now, record.date)), green};
}

std::string_view Costume::GetWearers() const {
  return XMLManager::GetString(row.g == 0 ? "female" : row.g == 1 ? "male" : "shemale");
}

std::string Costume::GetPicture() const {
  return YRUtils::GetRoleClothImageUrlWithID(std::to_string(id),
                                             YRCacheManager::GetRoleInfoModel().GetRoleGender());
}

// Offers are separated by commas, their fields by #. From "1#100#80,2#50#40" the second numbers,
// 100 and 50, are taken normally, and the third, 80 and 40, when the mall has a rebate for this
// costume.
std::vector<Costume::Offer> Costume::GetOffers() const {
  const bool isReduced = YRCacheManager::GetMallCacheModel().GetRebatePriceByPropId(id).has_value();
  std::vector<Offer> offers;
  for (const std::string_view text : YRUtils::split(row.i, ",")) {
    const Fields offer{text, "#"};
    offers.push_back({static_cast<int>(offer.Number(0)), offer.Number(isReduced ? 2 : 1)});
  }
  return offers;
}
