/*
 * Shows the leaderboard of the current tab with the player's own value and place and a pager. The
 * tab index picks an entry of boards, which gives both the type for the cached rank model and the
 * name under which the list is found. Control runs both ways: the pager calls TurnTo on the list,
 * and the list calls UpdateView once a page is on show.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRankCacheModel.h"
#include "data/config/Levels.h"
#include "module/ranking/Boards.h"
#include "util/Screen.h"
#include "util/ui/ListSteps.h"
#include "util/ui/Pager.h"

/// The strip of tabs.
struct YRRankMenuLogic final : ZAVListLogicExtend {};
REGISTER_LOGIC(YRRankMenuLogic);

/// The leaderboards, and the player's own place on the one that is shown.
class YRRankRootLogic final : public ZAVMultiplexLogicExtend, public Leaderboards {
  BottomBarHere bar{*this};
  Child<CZAVLabel> ownValue{*this, "node_my_rank"}, unlisted{*this, "lbl_my_rank_val"},
      place{*this, "lbl_my_rank_vals"};
  Child<CZAVNode> unlistedNode{*this, "rank_show"}, placeNode{*this, "rank_showtoo"};
  Pager pager{*this, [this](int page) {
                if (BoardPages* list = ShownList()) list->TurnTo(page);
              }};

  const Board& ShownBoard() const { return boards[static_cast<std::size_t>(GetCurPageIndex())]; }
  // Null while no list is found under that name; the pager then does nothing and UpdateView shows
  // page 0.
  BoardPages* ShownList() const { return FindLogic<BoardPages>(ShownBoard().logic); }

  void RegisterCallback() override {
    OnClick("btn_next",
            [] { YRUIUtils::MoveHorListToLeft(FindLogic<ZAVListLogicExtend>("YRRankMenuLogic")); });
  }
  void CustomInitializeAfterDataAndResLoaded() override { UpdateView(); }
  void OnPageChanged(int /*before*/, int /*tab*/) override { UpdateView(); }

  void UpdateView() override {
    const YRRankCacheModel& model = YRCacheManager::GetRankCachemodel();
    const int type = ShownBoard().type;
    ShowOwn(model.GetMyselfDataByType(type));
    const BoardPages* list = ShownList();
    pager.Show(list ? list->GetPage() : 0, model.GetPageCountByType(type, rowsPerPage));
  }

  /// Nothing before the board has come.
  void ShowOwn(const OwnRank* own) {
    // Being single is tested before the board's own data, so on the couple board it wins whatever
    // the model holds.
    const bool isSingle =
        ShownBoard().type == coupleBoard && YRCacheManager::GetMarriageCacheModel().IsSingle();
    const std::string_view beyond = XMLManager::GetString("rank_desc_gt1000");
    std::string value, rank;
    if (isSingle) {
      value = XMLManager::GetString("rank_not_marriage");
      rank = XMLManager::GetString("rank_not_in_list");
    } else if (own) {
      value = ShownBoard().type == rankBoard ? NameOfRank(own->prop_val)
              : own->prop_val.empty()        ? XMLManager::GetString("rank_desc_empty")
                                             : std::string_view(own->prop_val);
      // A place of 0 means that the player is beyond the end of the list.
      rank = own->rank == 0 ? std::string(beyond) : std::to_string(own->rank);
    }
    // The key goes by the tab and not by the board type: the first tab takes "rank_desc_0"
    // although its type is 2.
    ownValue->SetString(
        fmt::format("{}{}", XMLManager::GetString(fmt::format("rank_desc_{}", GetCurPageIndex())), value));
    // The text itself decides which of the two nodes shows. An empty rank differs from it, so
    // before the board has come the place node is visible with no text.
    unlistedNode->SetVisible(rank == beyond);
    placeNode->SetVisible(rank != beyond);
    ShowFitting(rank == beyond ? *unlisted : *place, rank);
  }
  /// Of a value such as "5-2100".
  static std::string_view NameOfRank(std::string_view value) {
    // The part before the dash is the id: "5-2100" looks up row 5.
    const OfficialRankRow* row =
        ModelManager::GetJsonModel(YRDefine::JSON::official_rank).Find(Fields{value, "-"}.Number(0));
    return row ? std::string_view(row->name) : XMLManager::GetString("rank_desc_empty");
  }
  /// A long text is drawn smaller.
  static void ShowFitting(CZAVLabel& label, std::string_view text) {
    // The text must be set before its width is read. A width of 250 gives a scale of 0.475, which
    // draws it about 119 wide and leaves a small margin within the 125.
    constexpr float room = 125;
    label.SetString(text);
    const float width = label.GetContentSize().width;
    label.SetScale(width < room ? 1 : room * 0.95F / width);
  }
};
REGISTER_LOGIC(YRRankRootLogic);
