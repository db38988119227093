/*
 * Keeps friends, enemies and servants as shared objects in vectors and finds them by a linear
 * search for id or name. Most messages change an object in place, so a screen that holds the
 * pointer sees the new values. Until has_query_data is set, new friends are only appended and
 * UpdateDataBroadcast sends no event; after that a newcomer is moved to its place at once.
 * SortFriendTable moves a single friend and relies on the others being in order already.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"

#include <algorithm>
#include <tuple>
#include <unordered_set>

#include "common/Fields.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "define/Events.h"
#include "platform/Events.h"

YRFriendsAndEnemiesCacheModel& YRCacheManager::GetFriendsAndEnemiesCacheModel() {
  return Model<YRFriendsAndEnemiesCacheModel>();
}

namespace {

/// The first person with that value, or nothing.
template <class Pointer, class Value, class Field>
Pointer FindPerson(const std::vector<Pointer>& people, const Value& value, Field field) {
  for (const Pointer& person : people)
    if ((*person).*field == value) return person;
  return nullptr;
}

// Erases the first match only, and a name that is not there changes nothing. Whoever still holds
// the pointer keeps the object.
template <class Pointer, class Field>
void RemovePerson(std::vector<Pointer>& people, std::string_view name, Field field) {
  const auto found =
      std::ranges::find_if(people, [&](const Pointer& person) { return (*person).*field == name; });
  if (found != people.end()) people.erase(found);
}

/// Takes a friend out and puts it before another, or at the end.
void MoveFriend(std::vector<FriendPtr>& friends, std::size_t from, std::size_t before) {
  const auto at = [&](std::size_t index) { return friends.begin() + static_cast<std::ptrdiff_t>(index); };
  // Both indexes count in the list as it is before the move. In A B C D, from 0 before 3 gives B C
  // A D, and from 3 before 1 gives A D B C. Equal indexes change nothing.
  if (before > from)
    std::rotate(at(from), at(from + 1), at(before));
  else
    std::rotate(at(before), at(from), at(from + 1));
}

bool IsSpouse(const FriendInfo& person) {
  // Without the check for an empty name, a record without one would match an empty couple name.
  return !person.name.empty() && person.name == YRCacheManager::GetMarriageCacheModel().GetMyCouple();
}

template <class Person>
const Person& OrNobody(const std::shared_ptr<Person>& person) {
  // Static, because the caller receives a reference that must outlive this call.
  static const Person nobody;
  return person ? *person : nobody;
}

}  // namespace

// Changes by the server.

void YRFriendsAndEnemiesCacheModel::AddFriend(FriendInfo record) {
  // Done by name and before the record is moved from. It applies to known friends as well as new
  // ones.
  RemoveEnemy(record.name);
  // A known friend is overwritten in its own object, so pointers to it stay good, and it keeps its
  // place in the list.
  if (const FriendPtr known = FindPerson(friends, record.role_id, &FriendInfo::role_id)) {
    // These come with messages of their own.
    record.title_special = known->title_special;
    record.isPraise = known->isPraise;
    record.praiseNum = known->praiseNum;
    *known = std::move(record);
    return;
  }
  const FriendPtr newcomer = friends.emplace_back(std::make_shared<FriendInfo>(std::move(record)));
  if (!has_query_data) return;  // the server sends them in order
  const std::size_t last = friends.size() - 1;
  // SortFriendTable recognises a spouse only at the front of the list, so a new one is put there
  // directly instead of being ranked like the others.
  if (IsSpouse(*newcomer))
    MoveFriend(friends, last, 0);
  else
    SortFriendTable(last);
}

void YRFriendsAndEnemiesCacheModel::AddEnemy(const EnemyRecord& record) {
  lastEnemy = FindPerson(enemies, record.role_id, &EnemyInfo::role_id);
  if (!lastEnemy) lastEnemy = enemies.emplace_back(std::make_shared<EnemyInfo>());
  // Assigns only the EnemyRecord part of the object. The likes lie outside it and would keep their
  // old values, hence the two resets below.
  static_cast<EnemyRecord&>(*lastEnemy) = record;
  lastEnemy->isPraise = 0;
  lastEnemy->praiseNum = 0;
}

void YRFriendsAndEnemiesCacheModel::RemoveFriend(std::string_view name) {
  RemovePerson(friends, name, &FriendInfo::name);
}

void YRFriendsAndEnemiesCacheModel::RemoveEnemy(std::string_view name) {
  RemovePerson(enemies, name, &EnemyInfo::name);
}

void YRFriendsAndEnemiesCacheModel::RemoveAll() {
  friends.clear();
  enemies.clear();
}

void YRFriendsAndEnemiesCacheModel::UpdateFriendOnlineWithRoleId(int roleId, int online) {
  // Searches for an iterator instead of using FindPerson, because the sorting needs the position.
  const auto found =
      std::ranges::find(friends, roleId, [](const FriendPtr& person) { return person->role_id; });
  if (found == friends.end()) return;
  (*found)->online = static_cast<std::uint8_t>(online);
  SortFriendTable(static_cast<std::size_t>(found - friends.begin()));
}

void YRFriendsAndEnemiesCacheModel::UpdateFriendMeiliWithRoleId(int roleId, int meili) {
  if (const FriendPtr person = FindPerson(friends, roleId, &FriendInfo::role_id)) person->meili = meili;
}

void YRFriendsAndEnemiesCacheModel::UpdateFriendNameWithRoleId(int kind, int roleId, std::string_view info) {
  constexpr int name = 1, vipLevel = 2, likes = 3, signature = 4;
  // Generic, because the same change is applied to a friend and to an enemy, which are different
  // types.
  const auto change = [&](auto& person) {
    if (kind == name) person.name = info;
    if (kind == vipLevel) person.vip_level = static_cast<std::uint8_t>(YRUtils::ToNumber(info));
    if (kind == signature) person.sign = info;
    if (kind != likes) return;
    // For likes, "1_25" sets isPraise to 1 and praiseNum to 25.
    const Fields mineAndAll{info, "_"};
    person.isPraise = static_cast<std::uint8_t>(mineAndAll.Number(0));
    person.praiseNum = static_cast<std::int32_t>(mineAndAll.Number(1));
  };
  const EnemyPtr enemy = FindPerson(enemies, roleId, &EnemyInfo::role_id);
  const FriendPtr person = FindPerson(friends, roleId, &FriendInfo::role_id);
  if (enemy) change(*enemy);
  if (person) change(*person);
  // If the id is on both lists, the friend is the one remembered. Other kinds of change leave
  // friendInfoTable alone.
  if ((person || enemy) && (kind == likes || kind == signature)) friendInfoTable = person;
}

void YRFriendsAndEnemiesCacheModel::UniqFriends() {
  std::unordered_set<std::string_view> names;
  // The first of each name stays. The set holds views into names of kept friends only, and erasing
  // moves the pointers, not the records, so the views stay valid throughout.
  std::erase_if(friends, [&](const FriendPtr& person) { return !names.insert(person->name).second; });
}

void YRFriendsAndEnemiesCacheModel::UpdateDataBroadcast() {
  // Duplicates go even while the list is still coming in; only the event waits for it to be
  // complete.
  UniqFriends();
  if (!has_query_data) return;
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::update_flower_friendlist_event);
}

/// Puts one friend at its place among the others, which are in order. Equals keep theirs.
void YRFriendsAndEnemiesCacheModel::SortFriendTable(std::size_t position) {
  // Compared from left to right, so an online friend with VIP level 1 stands above an offline one
  // with level 9. Any online value other than 1 ranks as offline.
  const auto standing = [](const FriendInfo& person) {
    return std::tuple(person.online == 1, person.vip_level, person.guanpin);
  };
  const FriendInfo& moved = *friends[position];
  // A spouse at the front is stepped over, so nobody is placed before her, and she herself is not
  // moved.
  std::size_t before = IsSpouse(*friends[0]) ? 1 : 0;
  if (position < before) return;
  for (; before < friends.size(); ++before) {
    // Getting this far means that nobody ahead ranks lower, so an online friend stays. One that is
    // offline looks further down: with A online, B just gone offline at VIP 1 and C offline at VIP
    // 5, the search runs to the end and the order becomes A C B.
    if (before == position && moved.online == 1) return;
    if (standing(*friends[before]) < standing(moved)) break;
  }
  MoveFriend(friends, position, before);
}

// Friends and enemies.

FriendPtr YRFriendsAndEnemiesCacheModel::GetFriendsInfoByName(std::string_view name) const {
  return FindPerson(friends, name, &FriendInfo::name);
}

FriendPtr YRFriendsAndEnemiesCacheModel::GetFriendsInfoByRoleId(int roleId) const {
  return FindPerson(friends, roleId, &FriendInfo::role_id);
}

EnemyPtr YRFriendsAndEnemiesCacheModel::GetEnemiesInfoByName(std::string_view name) const {
  return FindPerson(enemies, name, &EnemyInfo::name);
}

const FriendInfo& YRFriendsAndEnemiesCacheModel::Friend(std::string_view name) const {
  // The pointer returned by the search is gone after this line, but the list still owns the
  // object. The reference therefore holds while that friend stays on the list.
  return OrNobody(GetFriendsInfoByName(name));
}

// The trade with servants.

void YRFriendsAndEnemiesCacheModel::SetSlaveTab(const std::vector<SlaveInfo>& servants) {
  slaveTab.clear();
  // Makes new objects each time, so a servant fetched before this call no longer follows the
  // table.
  for (const SlaveInfo& servant : servants) slaveTab.push_back(std::make_shared<SlaveInfo>(servant));
}

SlavePtr YRFriendsAndEnemiesCacheModel::GetRoleNameByTab(std::string_view name) const {
  return FindPerson(slaveTab, name, &SlaveInfo::roleName);
}

void YRFriendsAndEnemiesCacheModel::UpdateSlaveInteractInfo(std::string_view name, int job, int endTime) {
  for (const SlavePtr& servant : slaveTab) {
    if (servant->roleName != name) continue;
    servant->slaveInteract = static_cast<std::uint8_t>(job);
    servant->slaveInteractCD = endTime;
  }
}

void YRFriendsAndEnemiesCacheModel::RemoveSlave(std::string_view name) {
  RemovePerson(slaveTab, name, &SlaveInfo::roleName);
}

void YRFriendsAndEnemiesCacheModel::SetBuySlaveTab(const std::vector<MarketRecord>& page) {
  buySlaveTab.clear();
  // The size is taken before the row is added, so the first row gets number 1.
  for (const MarketRecord& record : page)
    buySlaveTab.push_back({record, static_cast<int>(buySlaveTab.size()) + 1});
}

void YRFriendsAndEnemiesCacheModel::RemoveBuySlave(std::string_view name) {
  const auto found = std::ranges::find(buySlaveTab, name, &MarketRow::roleName);
  if (found == buySlaveTab.end()) return;
  // erase returns the row after the removed one, and each row from there on counts down. Removing
  // 2 from 1 2 3 4 turns 3 and 4 into 2 and 3, so the numbers stay without gaps.
  for (auto row = buySlaveTab.erase(found); row != buySlaveTab.end(); ++row) --row->index;
}
