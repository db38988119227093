#include <algorithm>

#include "common/YRMusicManager.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "data/config/TeamPlaces.h"
#include "define/Sounds.h"
#include "module/newuserguide/GuideTarget.h"
#include "module/team/PickInBag.h"
#include "module/team/PlayerTeam.h"
#include "module/team/TeamScreen.h"
#include "util/Screen.h"
#include "util/ui/ListSteps.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/QualityFrames.h"
#include "util/ui/TeamSlot.h"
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
  const TeamOnShow team;
  std::vector<FormationPlace> places;
  std::optional<FormationPlace> chosen;
  MarkedRow marked{*this, "btn_role"};

  TeamScreen* Screen() { return dynamic_cast<TeamScreen*>(GetRootLogic()); }

  void RegisterCallback() override { OnRowClick("teamlist_item_", &YRLineUpHorListLogic::OnItemClicked); }
  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    LoadControl();
  }
  void OnDestroy() override { YRUtils::RemoveParam(YRDefine::Param::lineup_detail); }

  // The places.

  std::vector<FormationPlace> Rows() override {
    places = team.isOwn ? OwnPlaces() : team.others ? PlacesOfOthers() : std::vector<FormationPlace>();
    return places;
  }

  std::vector<FormationPlace> PlacesOfOthers() const {
    std::vector<FormationPlace> result;
    for (int position = 1; position <= team.others->roleCardCount; ++position) {
      const auto member = team.others->roleCardTable.find(position);
      result.push_back({.position = position,
                        .other = member == team.others->roleCardTable.end() ? nullptr : &member->second});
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

  void FillCell(CZAVDataGrid& cell, const FormationPlace& place) override {
    TeamSlot shown = place.shown;
    if (place.other)
      shown.card = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(place.other->id);
    if (!team.isOwn && !shown.card)
      YRUIUtils::SetRoleIconInTeamDataGridByRelativePath(cell, "");  // nobody is invited there
    else
      YRUIUtils::UpdateRoleInfoInTeamDataGrid(cell, shown);
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_cover"),
                                      shown.card ? shown.card->quality : 1, false);
    PartOf(cell, "btn_role")->SetIsRespondTouch(false);  // the whole cell takes the tap
    if (place.position == 0) return cell.SetIsRespondTouch(false);
    cell.SetNodeName("teamlist_item_" + std::to_string(place.position));
    marked.Show(cell, std::to_string(place.position));
  }

  // Choosing one.

  void LoadControl() override {
    const int* const stored = YRUtils::GetParam(YRDefine::Param::PreSelectedTeamRolePosIndex);
    const int position = stored && team.isOwn ? *stored : 1;  // another team may lie over the player's own
    if (position >= 1 && position <= GetRowsCount()) ShowFirst(position - 1);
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
    if (!team.isOwn || !place.IsEmpty()) return Choose(place);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_003_Change);
    chosen = place;
    YRUtils::AddParam(YRDefine::Param::PreSelectedTeamRolePosIndex, GetTeamCacheModel().GetNextNullPos());
    SwitchToBagLogic();
  }

  void Choose(const FormationPlace& place) {
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_003_Change);
    chosen = place;
    if (team.isOwn) YRUtils::AddParam(YRDefine::Param::PreSelectedTeamRolePosIndex, place.position);
    if (place.other)
      YRUtils::AddParam(YRDefine::Param::SelectedRoleCardInfo, *place.other);
    else
      YRUtils::RemoveParam(YRDefine::Param::SelectedRoleCardInfo);
    if (CZAVDataGrid* cell = RowList::GetDataGridByIndex(place.position - 1))
      marked.Mark(std::to_string(place.position), *cell);
    if (TeamScreen* screen = Screen()) screen->RefreshUI(place.position);
  }

  // What the team screen and the guide call.

  void ClearCacheInfos() override {
    YRUtils::RemoveParam(YRDefine::Param::PreSelectedTeamRolePosIndex);
    chosen.reset();
    marked.Forget();
    RefreshWithClearInnerData(0);
  }

  void SwitchToBagLogic() override {
    if (!chosen) return;
    PickInBag({.button = "btn_battle",
               .leaves = chosen->card,
               .back = {YRDefine::UIView::lineup, chosen->card}});
    ZAVLogicUtil::CloseLogic(GetRootLogic());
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
