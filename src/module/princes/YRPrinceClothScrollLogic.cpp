/*
 * Lays the princes out one to a page and tells the care screen which of them is in view. Choose is
 * the one way out: first showing, page turns, jumps from outside and changes of the household end
 * there, and it passes on the prince's id first and the state of the page buttons after it. The
 * list of ids kept here turns page numbers into princes and back, so it must match the pages as
 * they were last built.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/princes/PrinceCare.h"
#include "module/princes/PrinceScroller.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"

/// The princes of the care screen as they are dressed, the newest on the first page. The screen and
/// the windows that open from it are about the one in view.
class YRPrinceClothScrollLogic final : public RowPages<std::int64_t>, public PrinceScroller {
  // Ids in page order, so the index is the page number. Rows alone writes it, whenever the pages
  // are built.
  std::vector<std::int64_t> shownPrinces;

 public:
  // One prince to a page. The lookups between page and id rely on this.
  YRPrinceClothScrollLogic() : RowPages(1) {}

  void JumpCurrentSelecteDataGrid(std::int64_t princeId) override {
    const int page = GetPageIndexByPrinceId(princeId);
    if (page < 0) return WriteLog(fmt::format("there is no page of the prince {}", princeId));
    SelectPage(page);
    Choose(page);
  }
  void ScrollPrePageHandler() override { ScrollToPage(GetCurPageIndex() - 1); }
  void ScrollNextPageHandler() override { ScrollToPage(GetCurPageIndex() + 1); }

 private:
  static YRPrinceInfoCacheModel& Princes() { return YRCacheManager::GetPrinceInfoCacheModel(); }

  void RegisterCallback() override {
    OnEvent(YRDefine::Event::PrinceInfoChanged, &YRPrinceClothScrollLogic::OnChanged);
    Follow(&YRPrinceClothScrollLogic::Dress);
  }

  void OnFirstPageShown() override {
    RowPages::OnFirstPageShown();
    // A default prince who has no page gives -1, which is raised to 0, the first page.
    const int page = std::max(GetPageIndexByPrinceId(Princes().GetDefaultPrinceId()), 0);
    SelectPage(page);
    Choose(page);
  }

  static std::vector<std::int64_t> AtHome() {
    std::vector<std::int64_t> ids;
    for (const PrinceInfo& prince : Princes().GetAllPrinceData()) ids.push_back(prince.princeID);
    return ids;
  }
  int GetPageIndexByPrinceId(std::int64_t id) const {
    const auto found = std::ranges::find(shownPrinces, id);
    return found == shownPrinces.end() ? -1 : static_cast<int>(found - shownPrinces.begin());
  }

  // Stores the ids and returns a copy of them, so pages and lookups come from the same reading of
  // the cache.
  std::vector<std::int64_t> Rows() override { return shownPrinces = AtHome(); }
  void FillCell(CZAVDataGrid& cell, const std::int64_t& id) override {
    YRUIUtils::UpdateCardDataGrid_SetPracticeShow(cell, Princes().GetPrinceClothDataById(id),
                                                  Princes().GetPrinceSexById(id).value_or(0));
  }

  void OnCurrentPageChanged(int page, int /*pages*/) override { Choose(page); }

  void Choose(int page) {
    const int count = static_cast<int>(shownPrinces.size());
    // With no princes the count is 0, so even page 0 is refused and the care screen is told
    // nothing.
    if (page < 0 || page >= count) return;
    auto* const care = dynamic_cast<PrinceCare*>(GetRootLogic());
    if (!care) return;
    care->RefreshPrinceInfoView(shownPrinces[static_cast<std::size_t>(page)]);
    care->UpdatePageBtnsHandler(page, count);
  }

  /// One has come or gone: the newest is shown.
  void OnChanged() {
    // Ids and their order are compared, not values. When a prince merely gains a level the pages
    // stay as they are, and so does the player's place among them.
    if (shownPrinces == AtHome()) return;
    ReloadFromStart();
    // Choose reads shownPrinces, so it has to follow the reload.
    Choose(0);
  }
  // Draws the clothes again in cells that exist, without moving the pages. A page without a cell
  // is passed over.
  void Dress() {
    for (std::size_t page = 0; page < shownPrinces.size(); ++page)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(static_cast<int>(page), 0))
        FillCell(*cell, shownPrinces[page]);
  }
};
REGISTER_LOGIC(YRPrinceClothScrollLogic);
