#include <algorithm>

#include "common/YRMusicManager.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "data/config/TeamPlaces.h"
#include "define/Sounds.h"
#include "module/bag/BagErrand.h"
#include "module/bag/Doors.h"
#include "module/guide/GuideTarget.h"
#include "module/team/PlayerTeam.h"
#include "module/team/TeamScreen.h"
#include "util/Screen.h"
#include "util/screens/Trail.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/cards/TeamSlot.h"
#include "util/ui/ListSteps.h"
#include "util/ui/MarkedRow.h"
using YRCacheManager::GetTeamCacheModel;

/// A place of the strip: an open one has a position, a locked one tells what opens it.
struct FormationPlace {
  int position = 0;
  CardPtr card;                                 // of the player's own team
  const PlayerTeam::RoleCard* other = nullptr;  // of another player's
  TeamSlot shown;

  bool IsEmpty() const { return !card && !other; }
};

/// The places of the team, side by side. It decides which of them the team screen shows.
class YRLineUpHorListLogic final : public RowList<FormationPlace>, public TeamStrip, public GuideTarget {
  const std::shared_ptr<const PlayerTeam> others = YRUtils::Given(*this, Param::lineup_detail);
  const int first = std::max(1, YRUtils::Given(*this, Param::PreSelectedTeamRolePosIndex));
  std::vector<FormationPlace> places;
  std::optional<FormationPlace> chosen;
  MarkedRow marked{*this, "btn_role"};

  TeamScreen* Screen() { return dynamic_cast<TeamScreen*>(GetRootLogic()); }

  void RegisterCallback() override { OnRowClick("teamlist_item_", &YRLineUpHorListLogic::OnItemClicked); }
  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    Begin(first);
  }

  // The places.

  std::vector<FormationPlace> Rows() override {
    places = others ? PlacesOfOthers() : OwnPlaces();
    return places;
  }

  std::vector<FormationPlace> PlacesOfOthers() const {
    std::vector<FormationPlace> result;
    for (int position = 1; position <= others->roleCardCount; ++position) {
      const auto member = others->roleCardTable.find(position);
      result.push_back(
          {.position = position, .other = member == others->roleCardTable.end() ? nullptr : &member->second});
    }
    return result;
  }

  static std::vector<FormationPlace> OwnPlaces() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    std::vector<FormationPlace> result;
    const int capacity = role.GetTeamCapacity();
    WriteLog("team_count_capacity:" + std::to_string(capacity));
    for (int position = 1; position <= capacity; ++position) {
      CardPtr card = GetTeamCacheModel().GetCardModelByCardTypeAndPos(YRDefine::cardType::role, position);
      const CardRow* row = card ? &card->GetCardConfig() : nullptr;
      result.push_back({.position = position, .card = std::move(card), .shown = {.card = row}});
    }
    if (capacity == 0) return result;
    // What the player can look forward to: the next place that a level brings, and the next one beyond those.
    const int level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
                          .GetNextTeamPosUnlockLevelByCurLevel(role.GetRoleLv());
    WriteLog("NextUnlockLevel:" + std::to_string(level));
    if (level != 0) result.push_back({.shown = {.islock = true, .nextUnlockLvl = level}});
    if (const PosConfigRow* extra = ModelManager::GetJsonModel(YRDefine::JSON::posconfig)
                                        .GetPosConfigModelByCount(role.GetExtraTeamCapacity() + 1))
      result.push_back({.shown = {.islock = true, .model = extra}});
    return result;
  }

  RowKey KeyOf(const FormationPlace& place) const override { return place.position; }
  void FillCell(CZAVDataGrid& cell, const FormationPlace& place) override {
    TeamSlot shown = place.shown;
    if (place.other)
      shown.card = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(place.other->id);
    if (others && !shown.card)
      YRUIUtils::SetRoleIconInTeamDataGridByRelativePath(cell, "");  // nobody is invited there
    else
      YRUIUtils::UpdateRoleInfoInTeamDataGrid(cell, shown);
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_cover"),
                                      shown.card ? shown.card->quality : 1, false);
    PartOf(cell, "btn_role")->SetIsRespondTouch(false);  // the whole cell takes the tap
    if (place.position == 0) return cell.SetIsRespondTouch(false);
    cell.SetNodeName("teamlist_item_" + std::to_string(place.position));
    marked.Show(cell);
  }

  // Choosing one.

  /// An empty place is shown without being marked: a tap on it leads on to the bag.
  void Begin(int position) {
    if (position <= GetRowsCount()) ShowFirst(position - 1);
    const auto place = std::ranges::find(places, position, &FormationPlace::position);
    if (place != places.end() && !place->IsEmpty()) return Choose(*place);
    if (place != places.end()) chosen = *place;
    if (TeamScreen* screen = Screen()) screen->RefreshUI(position);
  }

  /// Scrolls so that the place stands first, as far as the strip reaches.
  void ShowFirst(int index) {
    const auto cells = GetMoveView().GetPage().GetChildren();
    if (cells.empty()) return;
    ScrollView& view = GetMoveView();
    const float length = view.GetPage().GetContentSize().width / static_cast<float>(GetRowsCount());
    view.MoveTo(std::clamp(static_cast<float>(index) * length, 0.0F, view.GetMaxOffset()), false);
  }

  void OnItemClicked(const FormationPlace& place) {
    if (others || !place.IsEmpty()) return Choose(place);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_003_Change);
    chosen = place;
    SwitchToBagLogic();
  }

  void Choose(const FormationPlace& place) {
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_003_Change);
    chosen = place;
    YRUtils::ComeBackWith(*this, Param::PreSelectedTeamRolePosIndex(place.position));
    if (CZAVDataGrid* cell = RowList::GetDataGridByIndex(place.position - 1)) marked.Mark(*cell);
    if (TeamScreen* screen = Screen()) screen->RefreshUI(place.position);
  }

  // What the team screen and the guide call.

  void ClearCacheInfos() override {
    chosen.reset();
    marked.Forget();
    ReloadFromStart();
    Begin(1);
  }

  void SwitchToBagLogic() override {
    if (!chosen) return;
    if (chosen->IsEmpty())  // a newcomer takes the next place
      YRUtils::ComeBackWith(*this, Param::PreSelectedTeamRolePosIndex(GetTeamCacheModel().GetNextNullPos()));
    YRUtils::LeaveFor(*this, UIView::bag,
                      Param::bag_open_filter({.button = "btn_battle", .leaves = chosen->card}));
  }

  void MoveToLeft() override { YRUIUtils::MoveHorListToLeft(this); }
  void MoveToRight() override { YRUIUtils::MoveHorListToRight(this); }

  /// The first place without a card, whatever the guide counts.
  CZAVDataGrid* GetDataGridByIndex(int /*index*/) override {
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* cell = RowList::GetDataGridByIndex(i); cell && RowOf(*cell->GetModel()).IsEmpty())
        return cell;
    return nullptr;
  }
};
REGISTER_LOGIC(YRLineUpHorListLogic);
