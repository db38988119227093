#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <utility>
#include <vector>

#include "framework/lists/ZAVDataListLogicExtend.h"
#include "framework/lists/ZAVScrollLogicExtend.h"

/// By what a row is known, see `RowKey`: its cell, its tick and the player's finger go by that. Lists whose
/// rows are structs have to say it; a line that nobody chooses or taps may do without, `return {}`.
template <class Row>
struct KnownRows {
  virtual ~KnownRows() = default;
  virtual RowKey KeyOf(const Row& row) const { return KeyOfRow(row); }
};
template <class Row>
  requires(!HasRowKey<Row>)
struct KnownRows<Row> {
  virtual ~KnownRows() = default;
  virtual RowKey KeyOf(const Row& row) const = 0;
};

/// What typed lists share: a row's record in its cell, and taps that say which row they mean. The base is a
/// list, or `ZAVDataScrollLogicExtend` for pages side by side.
template <class Row, class Base = ZAVDataListLogicExtend>
class TypedList : public Base, public KnownRows<Row> {
 public:
  using KnownRows<Row>::KeyOf;

  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override {
    const Row& row = RowOf(*model);
    auto cell = this->CreateDataGridByDataGridConfig(model, StyleOf(row));
    if (!cell) return nullptr;
    FillCell(*cell, row);
    Flow::Settle();  // what it now holds decides how high it is
    cell->FitContent();
    return cell;
  }

 protected:
  /// Writes one row into its cell.
  virtual void FillCell(CZAVDataGrid& cell, const Row& row) = 0;
  /// Only lists with several kinds of rows replace it.
  virtual std::string_view StyleOf(const Row&) const { return this->GetRowStyle(); }

  static const Row& RowOf(const CZAVModel& model) { return *std::any_cast<Row>(&model.table); }

  /// A tap on a node of a cell, with the row that it belongs to: `OnRowClick("btn_buy", &Self::OnBuy)`.
  template <class Self>
  void OnRowClick(std::string_view nodeName, void (Self::*method)(const Row&)) {
    this->OnClick(nodeName, [self = static_cast<Self*>(this), method](CZAVNode& node) {
      const CZAVDataGrid* cell = CZAVDataGrid::Around(node);
      if (!cell) return;
      const Row row = RowOf(*cell->GetModel());  // the handler may show other rows
      (self->*method)(row);
    });
  }

  /// The same for a method that also takes the cell, `void OnChosen(const Row&, CZAVDataGrid&)`.
  template <class Self>
  void OnRowClick(std::string_view nodeName, void (Self::*method)(const Row&, CZAVDataGrid&)) {
    this->OnClick(nodeName, [self = static_cast<Self*>(this), method](CZAVNode& node) {
      CZAVDataGrid* cell = CZAVDataGrid::Around(node);
      if (!cell) return;
      const Row row = RowOf(*cell->GetModel());
      (self->*method)(row, *cell);
    });
  }

  /// Writes into the cells that stand, such as each second of a countdown: a list is not built anew under the
  /// player's finger. `write(cell, row)`.
  template <class Write>
  void ForEachCell(Write write) {
    for (int i = 0; i < this->GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = this->GetDataGridByIndex(i)) write(*cell, RowOf(*cell->GetModel()));
  }

  /// A deed has changed one row: `ChangeRow(reply.id, [&](Trade& trade) { trade.count = reply.count; })`.
  template <class Change>
  void ChangeRow(const RowKey& key, Change change) {
    for (const auto& [number, rows] : this->GetPageDataContainer().Pages())
      for (const ModelPtr& row : rows)
        if (row->key == key) change(*std::any_cast<Row>(&row->table));
    this->DrawRows();
  }

  bool AddRows(int page, std::vector<Row> rows) {
    for (Row& row : rows) this->GetPageDataContainer().AddModelAtPageIndex(page, ModelOf(std::move(row)));
    return !rows.empty();
  }
  /// The rows of the page are these now. Those that were there before keep their models, and with them their
  /// cells, wherever they stand now. False when nothing has come, gone or moved.
  bool PutRows(int page, std::vector<Row> rows) {
    PageDataContainer::Page models;
    models.reserve(rows.size());
    for (Row& row : rows) models.push_back(ModelOf(std::move(row)));
    return this->GetPageDataContainer().ReplacePage(page, std::move(models));
  }
  /// The rows of the first page are these now.
  void TakeRows(std::vector<Row> rows) {
    if (PutRows(0, std::move(rows))) this->ShowRows();
  }
  bool IsLoaded(int page) { return this->GetPageDataContainer().GetPageDataModelsCountAtPageIndex(page) > 0; }

 private:
  ModelPtr ModelOf(Row row) const {
    RowKey key = this->KeyOf(row);
    return std::make_shared<CZAVModel>(CZAVModel{std::move(row), std::move(key)});
  }
};

/// A list whose rows are all at hand: it gives them and fills one cell. The rest is the base's. `Rows` is
/// asked whenever something may have changed, and rows come, go and move with their cells, known by their
/// keys.
template <class Row>
class RowList : public TypedList<Row> {
 public:
  void LoadOnePageData(int page) final {
    this->SetKnownPages(1);
    if (!hasGrown) this->PutRows(page, Rows());
    this->OnNotifyOnePageDataLoaded(page, this->IsLoaded(page));
  }
  /// Adds lines that nobody keeps but the list, such as those of a tale that is told one by one. Who was at
  /// the end sees them. Where there is a store of the lines, `Rows` gives them and `StayAtEnd` does the same.
  void Append(std::vector<Row> rows, int most = 0) {
    if (rows.empty()) return;
    hasGrown = true;
    this->StayAtEnd();
    if (most > 0 && this->GetRowsCount() >= most)
      this->GetPageDataContainer().RemoveRows([=](const ModelPtr& row) { return row->index < most / 4; });
    this->AddRows(0, std::move(rows));
    this->ShowRows();
  }

 protected:
  virtual std::vector<Row> Rows() = 0;
  void RenewRows() override {
    if (!hasGrown) this->TakeRows(Rows());
  }

 private:
  bool hasGrown = false;  // whoever appends rows says what is new
};

/// The same as pages side by side, `perPage` rows on each.
template <class Row>
class RowPages : public TypedList<Row, ZAVDataScrollLogicExtend> {
 public:
  explicit RowPages(int perPage) : perPage(perPage) {}

  void SetPagesCount() final {
    const std::vector<Row> rows = Rows();
    const int count = static_cast<int>(rows.size());
    for (int i = 0; i < count; ++i) this->AddRows(i / perPage, {rows[static_cast<std::size_t>(i)]});
    this->SetMaxPagesCount((count + perPage - 1) / perPage);
    this->OnNotifyPagesCountSetted();
  }
  void LoadOnePageData(int page) final { this->OnNotifyOnePageDataLoaded(page, this->IsLoaded(page)); }

 protected:
  virtual std::vector<Row> Rows() = 0;

 private:
  const int perPage;
};

/// A list that asks the server for one page after the other. It says how to ask and where the reply has what:
///
///     class YRFamilyMembers final : public PagedList<FamilyMember> {
///       void RegisterCallback() override {
///         using Reply = FamilyMembers_1363;
///         PagesFrom<Reply>(YRBridge::SendFamilyMembersQuery_1363, &Reply::member_datas, &Reply::page_index,
///                          &Reply::total_pages);
///       }
///       void AskPage(int page) override {
///         Ask(YRBridge::SendFamilyMembersQuery_1363, family, page + 1, 20);
///       }
///       void FillCell(CZAVDataGrid& cell, const FamilyMember& member) override { ... }
///     };
///
/// What is refused or gets lost the list asks for again by itself, and for all after a new login.
template <class Row, class Base = ZAVDataListLogicExtend>
class PagedList : public TypedList<Row, Base> {
 public:
  PagedList() {
    this->AtLogin([this] { this->Renew(); });
  }
  void LoadOnePageData(int page) final { AskPage(page); }

 protected:
  /// Sends the request for a page, from 0.
  virtual void AskPage(int page) = 0;
  /// The tag that the list's requests carry, where several lists ask for the same message.
  virtual std::int16_t GetTag() const { return 0; }

  /// All rows come in one reply. What else the cells need of it is taken first.
  template <class Reply, class Holder, class Rows>
  void PagesFrom(MessageId message, Rows Holder::* rows, std::function<void(const Reply&)> takeRest = {}) {
    HearPages<Reply>(message, [this, rows, takeRest](const Reply& reply) {
      if (takeRest) takeRest(reply);
      this->SetKnownPages(1);
      ShowPage(0, {(reply.*rows).begin(), (reply.*rows).end()});
    });
  }
  /// The reply says which page it is, from 1 on unless `first` says otherwise, and how many there are.
  template <class Reply, class Holder, class Rows, class Fields, class Number, class Count>
  void PagesFrom(MessageId message, Rows Holder::* rows, Number Fields::* page, Count Fields::* count,
                 int first = 1) {
    HearPages<Reply>(message, [=, this](const Reply& reply) {
      this->SetKnownPages(static_cast<int>(reply.*count));
      const std::int64_t index = std::int64_t{reply.*page} - first;  // below 0 it names none
      ShowPage(static_cast<int>(std::max<std::int64_t>(index, -1)),
               {(reply.*rows).begin(), (reply.*rows).end()});
    });
  }

  /// For replies that need more than `PagesFrom`. No rows: there is nothing further.
  void ShowPage(int page, std::vector<Row> rows) {
    const bool hasRows = !rows.empty();
    this->PutRows(page, std::move(rows));
    this->OnNotifyOnePageDataLoaded(page, hasRows);
  }

 private:
  template <class Reply, class Take>
  void HearPages(MessageId message, Take take) {
    this->OnOwnReply(message.number, [this, take](Event& event) { HearPage<Reply>(*event.pack, take); });
    // Replies that this list has not asked for with `Ask`.
    this->OnMessage(message, [this, take](ZAVByteArray& pack) {
      if (pack.asker == 0 && pack.GetExt() == GetTag()) HearPage<Reply>(pack, take);
    });
  }
  template <class Reply, class Take>
  void HearPage(ZAVByteArray& pack, const Take& take) {
    if (!this->IsAwaiting()) return;
    if (const Reply* const reply = ReplyOf<Reply>(pack)) take(*reply);
  }
};
