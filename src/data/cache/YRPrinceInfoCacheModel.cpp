/*
 * Stores the princes, their courses and their clothes in separate maps under the prince's id, and
 * reads them back. Updates replace the whole entry of an id. Lookups of an unknown id give null,
 * nothing or a shared empty object, depending on the method. The player's side as a parent comes
 * from the marriage model, and the prince in battle from the role model.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"

#include "data/cache/FindIn.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"

YRPrinceInfoCacheModel& YRCacheManager::GetPrinceInfoCacheModel() { return Model<YRPrinceInfoCacheModel>(); }

// Changes by the server.

void YRPrinceInfoCacheModel::UpdatePrinceInfo(std::int64_t id, std::optional<PrinceInfo> prince) {
  // No prince means that the id is to be removed; erasing an unknown one does nothing.
  if (prince)
    princes[id] = std::move(*prince);
  else
    princes.erase(id);
}

void YRPrinceInfoCacheModel::UpdatePrinceCourseInfo(std::int64_t id, std::vector<PrinceCourse> courses) {
  prince_course_list[id] = std::move(courses);
}

void YRPrinceInfoCacheModel::UpdatePrinceClothInfo(std::int64_t id, std::vector<PrinceDress> worn) {
  prince_cloth_list[id] = std::move(worn);
}

// The princes.

std::vector<PrinceInfo> YRPrinceInfoCacheModel::GetAllPrinceData() const {
  std::vector<PrinceInfo> newestFirst;
  // Walks against the key order: ids 3, 7 and 9 come out as 9, 7, 3. That is newest first as long
  // as later princes get higher ids.
  for (auto prince = princes.rbegin(); prince != princes.rend(); ++prince)
    newestFirst.push_back(prince->second);
  return newestFirst;
}

const PrinceInfo* YRPrinceInfoCacheModel::GetPrinceInfoById(std::int64_t id) const {
  return FindIn(princes, id);
}

const PrinceInfo& YRPrinceInfoCacheModel::PrinceOrNobody(std::int64_t id) const {
  // Static, so that the returned reference stays valid after the call.
  static const PrinceInfo nobody;
  const PrinceInfo* prince = GetPrinceInfoById(id);
  return prince ? *prince : nobody;
}

std::optional<int> YRPrinceInfoCacheModel::GetPrinceSexById(std::int64_t id) const {
  const PrinceInfo* prince = GetPrinceInfoById(id);
  // An empty optional keeps an unknown prince apart from one whose `princeSex` is 0.
  return prince ? std::optional<int>(prince->princeSex) : std::nullopt;
}

int YRPrinceInfoCacheModel::GetHeartForMe(const PrinceInfo& prince) {
  // Having a husband makes the player the wife, and so the mother; in every other case the
  // father's value is taken.
  const bool iAmTheMother = YRCacheManager::GetMarriageCacheModel().IsMyHusband();
  return iAmTheMother ? prince.princeMotherHeart : prince.princeFatherHeart;
}

const std::vector<PrinceCourse>& YRPrinceInfoCacheModel::GetPrinceCourseDataById(std::int64_t id) const {
  static const std::vector<PrinceCourse> none;
  const auto* courses = FindIn(prince_course_list, id);
  return courses ? *courses : none;
}

const std::vector<PrinceDress>& YRPrinceInfoCacheModel::GetPrinceClothDataById(std::int64_t id) const {
  static const std::vector<PrinceDress> nothing;
  const auto* worn = FindIn(prince_cloth_list, id);
  return worn ? *worn : nothing;
}

// One prince out of them.

std::int64_t YRPrinceInfoCacheModel::GetCurrBattlePrinceId() {
  return YRCacheManager::GetRoleInfoModel().GetCurrBattlePrinceId();
}

std::int64_t YRPrinceInfoCacheModel::GetDefaultPrinceId() const {
  const std::int64_t inBattle = GetCurrBattlePrinceId();
  // An id of 0 or below means that none is in battle, and the newborn's id is used instead.
  return inBattle > 0 ? inBattle : GetNewbornPrinceId();
}
