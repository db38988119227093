/*
 * Shows the residents of one palace in their seats and leads on to the ranking, a challenge, the
 * tips or the examination. The palace arrives as a PalaceMeta parameter and is replaced whenever
 * reply 1282 comes, after which Show draws everything anew. The number of seats follows from the
 * palace, and the occupants fill them in the order of the reply. Each taken seat's board carries
 * its resident, which is how a click knows whom to ask about. The screens for a rival and for the
 * examination receive the same PalaceMeta, so they can lead back here.
 */
#include "engine/base/Log.h"
#include "module/examinations/Doors.h"
#include "module/examinations/Examination.h"
#include "module/intrigues/Doors.h"
#include "module/intrigues/PalaceRival.h"
#include "module/palace/PalaceMap.h"
#include "module/palace/PromotionHub.h"
#include "module/palace/Residents.h"
#include "module/palace/Views.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/rows/RankPlace.h"
#include "util/ui/StyledNodes.h"

namespace {

constexpr int topPalace = 19;
using Resident = PalaceMeta::Occupant;

/// How large the residents are drawn, seat by seat. The fewer there are, the higher the palace.
std::vector<float> SeatsOf(int palace) {
  // The length of the list is also the number of seats: 2 from palace 19 up, 5 in palace 18, 7 in
  // palace 17 and 9 in those below. ShowSeats relies on this, so adding a scale adds a seat.
  if (palace >= topPalace) return {0.5F, 0.5F};
  if (palace == 18) return {0.5F, 0.45F, 0.45F, 0.5F, 0.5F};
  if (palace == 17) return {0.5F, 0.3825F, 0.3825F, 0.405F, 0.405F, 0.45F, 0.45F};
  return {0.5F, 0.3655F, 0.3655F, 0.387F, 0.387F, 0.4F, 0.4F, 0.415F, 0.415F};
}

/// The middle of a seat, counted from 0: two side by side in the highest palace, in the others one above all
/// and the rest in pairs below it.
Point PlaceOfSeat(int seat, int seats, Size room) {
  const bool isPair = seats == 2;
  // With 5 seats there are 3 rows: seat 0 in row 0, seats 1 and 2 in row 1, seats 3 and 4 in row
  // 2.
  const int row = isPair ? 0 : (seat + 1) / 2, rows = isPair ? 1 : (seats + 1) / 2;
  // In a pair the even seat is on the left. Otherwise seat 0 stands alone, so the odd seats are on
  // the left: seat 1 left, seat 2 right.
  const bool isLeft = isPair == (seat % 2 == 0);
  // Row 0 is at the top while y grows upwards. With 3 rows the middles lie at about 0.83, 0.5 and
  // 0.17 of the height.
  const float y = room.height * (1 - (static_cast<float>(row) + 0.5F) / static_cast<float>(rows));
  return {row == 0 && !isPair ? room.width / 2 : room.width * (isLeft ? 0.25F : 0.75F), y};
}

// Uses the same parity rule as PlaceOfSeat. The two must change together, or a seat drawn for the
// left side would stand on the right.
std::string_view StyleOfSeat(int seat, int seats) {
  if (seat == 0 && seats != 2) return "datagrid_palace_role_ex";
  return (seats == 2) == (seat % 2 == 0) ? "datagrid_palace_role_left" : "datagrid_palace_role_right";
}

}  // namespace

/// A palace from the inside, with those who live there. The player can challenge them, and from the highest
/// one a door leads to the examination.
class YRPalaceRootLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> seats{*this, "node_container"}, examination{*this, "node_adv_feature"},
      ownPlace{*this, "node_rank"};
  Child<CZAVSprite> ground{*this, "spt_bg"}, title{*this, "sp_title"};
  Child<CZAVLabel> place{*this, "lbl_rank"};

  PalaceMeta meta = YRUtils::Given(*this, Param::palace_meta_data);

  static const YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      // The hall opens only if the Departure agrees, and while it is still in scope.
      if (const YRUtils::Departure left{*this}) OpenPromotion();
    });
    OnClick("btn_rank", [this] { Ask(YRBridge::SendPalaceRanking_1281, meta.palace); });
    OnClick("sp_tips", &YRPalaceRootLogic::OnTipsClicked);
    OnClick("sp_board", &YRPalaceRootLogic::OnResidentClicked);
    OnClick("btn_examination_room", [this] { Ask(YRBridge::SendExamQuery_1600); });
    OnClick("btn_support", [this] { YRUtils::OpenOver(*this, UIView::UINonsuchPromotionSupport); });
    OnClick("btn_bet", [this] { YRUtils::OpenOver(*this, UIView::UINonsuchPromotionBet); });
    OnReply(YRBridge::SendPalaceRivalQuery_1073, &YRPalaceRootLogic::OnRival);
    OnReply(YRBridge::SendPalaceRanking_1281, [this](const YRBridge::PalaceRanking_1281& ranking) {
      YRUtils::OpenOver(*this, UIView::UIPromotionRank, Param::palace_ranking(ranking));
    });
    OnMessage(YRBridge::SendPalaceResidentsQuery_1282, [this](const PalaceMeta& residents) {
      meta = residents;
      Show();
    });
    OnReply(YRBridge::SendExamQuery_1600, &YRPalaceRootLogic::OnExamination);
    OnEvent(YRDefine::Event::officialRankChanged, [this] {  // she has moved in, or out
      // Palace 0 means that no palace was given, so there is nothing to ask for.
      if (meta.palace != 0) AskQuietly(YRBridge::SendPalaceResidentsQuery_1282, meta.palace);
    });
    // Show calls neither of these two: the player's place and the tags are drawn through Follow
    // alone.
    Follow(&YRPalaceRootLogic::ShowOwnPlace);
    Follow(&YRPalaceRootLogic::ShowTags);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (meta.palace != 0) Show();
  }

  // Residents.

  void Show() {
    const bool isTop = meta.palace >= topPalace;
    examination->SetVisibleAndRespondTouchRecur(isTop);
    ground->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/misc_new/bg/bg_palace_{}.jpg", meta.palace == topPalace ? 1 : 2));
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/palace_name/p_{}.png", meta.palace));
    ShowSeats();
  }

  void ShowOwnPlace() {
    // The test for 0 keeps a player whose rank is 0 from matching a PalaceMeta without a palace.
    ownPlace->SetVisible(meta.palace != 0 && meta.palace == Role().GetOfficerRank());
    place->SetString(YRUIUtils::PlaceInWords(meta.rank));
  }

  void ShowSeats() {
    // Show runs again with each new list of residents, so the old seats have to go first or the
    // new ones would pile up on them.
    seats->RemoveAllChildren();
    const std::vector<float> scales = SeatsOf(meta.palace);
    const int count = static_cast<int>(scales.size());
    for (int i = 0; i < count; ++i) {
      const auto seat = YRUIUtils::CreateNodeByNode(StyleOfSeat(i, count), *seats, *this);
      if (!seat) continue;
      seat->SetAnchorPoint({0.5F, 0.5F});
      seat->SetPosition(PlaceOfSeat(i, count, seats->GetContentSize()));
      const auto index = static_cast<std::size_t>(i);
      // Occupants take the seats in order. With 3 of them in palace 18, seats 0 to 2 are taken and
      // seats 3 and 4 show as empty; any beyond the last seat are not drawn.
      const bool isTaken = index < meta.occupants.size();
      PartOf(*seat, "node_role")->SetVisibleAndRespondTouchRecur(isTaken);
      PartOf(*seat, "sp_empty")->SetVisible(!isTaken);
      if (isTaken) ShowResident(*seat, meta.occupants[index], scales[index], i == 0);
    }
  }

  void ShowResident(CZAVNode& seat, const Resident& resident, float scale, bool isFirst) const {
    const bool isTop = meta.palace >= topPalace;
    const auto figure = PartOf<CZAVSprite>(seat, "sp_role");
    // Only the part of the cloth before the first underscore counts: "12_3" gives "12".
    figure->SetSpriteFilePathRelative(YRUtils::GetRoleClothImageUrlWithID(Fields{resident.cloth, "_"}[0], 0));
    figure->SetScale(scale);
    constexpr float feet = 10;  // behind the board
    // Puts the lower edge of the scaled figure at `feet`, whatever its size and anchor. With an
    // anchor of 0.5, a height of 400 and a scale of 0.5, y is 10 + 100 = 110, and the figure
    // reaches 100 down from there, to 10.
    figure->SetPosition(figure->GetPositionX(),
                        feet + figure->GetAnchorPoint().y * figure->GetContentSize().height * scale);
    const auto board = PartOf<CZAVSprite>(seat, "sp_board");
    // The wider board goes with the single seat at the head, which the highest palace does not
    // have.
    board->SetSpriteFilePathRelative(ResidentPicture(
        fmt::format("{}{}", resident.camp == 1 ? "east" : "west", isFirst && !isTop ? "_ex" : "")));
    // OnResidentClicked reads this back as a Resident. Stored as another type, the cast would give
    // null and the click would do nothing.
    board->SetUserData(resident);
    SetText(seat, "lbl_camp",
            resident.unionName.empty() ? XMLManager::GetString("palace_no_family")
                                       : std::string_view(resident.unionName));
    SetText(seat, "lbl_name", resident.name);
  }

  /// Who is new here is so for two days.
  void ShowTags() {
    // Stops at the shorter of the two lists: empty seats have no occupant to read, and surplus
    // occupants have no seat.
    for (std::size_t i = 0; i < std::min(seats->GetChildren().size(), meta.occupants.size()); ++i) {
      const auto tag = PartOf<CZAVSprite>(*seats->GetChildren()[i], "sp_tag");
      tag->SetVisible(meta.palace < topPalace);
      tag->SetSpriteFilePathRelative(
          ResidentPicture(HasSettled(meta.occupants[i].lastTime) ? "join" : "out"));
    }
  }

  // A challenge.

  void OnResidentClicked(CZAVNode& board) {
    const auto* resident = std::any_cast<Resident>(&board.GetUserData());
    if (!resident || !YRUtils::CheckEnergyHandler(this)) return;
    if (resident->name == Role().GetRoleName()) return YRUtils::ShowNotice("promotion_fight_self");
    constexpr int reach = 3;  // ranks up or down
    // Positive when the player ranks above the palace. At rank 12 the palaces 9 to 15 are within
    // reach; palace 16 gives -4 and palace 8 gives 4, and each is refused with its own notice.
    const int distance = Role().GetOfficerRank() - meta.palace;
    if (distance < -reach) return YRUtils::ShowNotice("promotion_lower");
    if (distance > reach) return YRUtils::ShowNotice("promotion_hyper");
    // The fight does not start here. The reply describes the rival, and OnRival takes it to the
    // encounter screen.
    Ask(YRBridge::SendPalaceRivalQuery_1073, resident->name);
  }
  void OnRival(const PalaceRival& rival) {
    YRUtils::LeaveFor(*this, UIView::UIPalaceFightEncounter, Param::palace_fight_challenge_player(rival),
                      Param::palace_meta_data(meta));
  }

  void OnTipsClicked() {
    YRUtils::OpenOver(*this, meta.palace >= topPalace ? UIView::UIPalaceTips_2 : UIView::UIPalaceTips);
  }
  void OnExamination(const YRBridge::ExamState_1600& reply) {
    // The stage is the index into examStages, so one past its end has to be turned away before the
    // array is read below.
    if (reply.stage >= std::size(UIView::examStages))
      return YRUtils::ShowNotificationNormal(
          fmt::format("Not Found ShowExaminationRoomStatus_{}", reply.stage));
    WriteLog(fmt::format("==> ShowExaminationRoomStatus_{} : {}", reply.stage, reply.text));
    YRUtils::LeaveFor(*this, UIView::examStages[reply.stage], Param::palace_meta_data(meta),
                      Param::nonsuch_promotion_time_info(reply.text));
  }
};
REGISTER_LOGIC(YRPalaceRootLogic);
