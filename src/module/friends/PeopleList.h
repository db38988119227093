#pragma once

#include <algorithm>
#include <cstddef>
#include <vector>

#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "framework/lists/RowList.h"
#include "framework/lists/ZAVDataListLogicExExtend.h"
#include "protocol/requests/Friends.h"

/// A list of friends or enemies by the page. Its rows are the model's own records, which change while they
/// are on show.
template <class Person>
class PeopleList : public TypedList<Person, ZAVDataListLogicExExtend> {
 public:
  void LoadOnePageData(int page) final {
    // Both lists come as pushes before the reply.
    if (page == 0 && !IsKnown()) return this->AskQuietly(YRBridge::SendQueryFriendsAndEnemiesMessage_1136);
    this->PutRows(page, PageAt(page));
    this->OnNotifyOnePageDataLoaded(page, this->IsLoaded(page));
  }
  RowKey KeyOf(const Person& person) const final { return person->name; }

 protected:
  static constexpr std::size_t countPerPage = 6;

  PeopleList() {
    this->OnMessage(YRBridge::SendQueryFriendsAndEnemiesMessage_1136, [this] { ShowAnew(); });
  }

  static YRFriendsAndEnemiesCacheModel& People() { return YRCacheManager::GetFriendsAndEnemiesCacheModel(); }
  virtual bool IsKnown() const { return People().HasQueryData(); }
  virtual std::vector<Person> PageAt(int page) const = 0;

 private:
  void ShowAnew() {
    if (IsKnown()) this->Reload();
  }
  void RenewRows() final { HasSameRows() ? ShowChanges() : ShowAnew(); }
  /// A like or a new signature leaves everybody in her place, and the button under the player's finger.
  void ShowChanges() {
    this->ForEachCell([this](CZAVDataGrid& cell, const Person& person) { this->FillCell(cell, person); });
  }
  bool HasSameRows() {
    const auto personOf = [](const ModelPtr& row) { return PeopleList::RowOf(*row); };
    const auto& pages = this->GetPageDataContainer().Pages();
    for (const auto& [number, rows] : pages)
      if (!std::ranges::equal(rows, PageAt(number), {}, personOf)) return false;
    const int next = pages.empty() ? 0 : pages.rbegin()->first + 1;
    return !this->IsComplete() || PageAt(next).empty();
  }
};
