/*
 * Lists the chat bubbles that suit the player's gender and lets her tick one. A tick shows at once
 * and is then sent: a good reply stores the server's id in the role model, a failed one puts the
 * tick back to what the model holds. So the member chosen is what the screen shows, and the role
 * model is what has been settled.
 */
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Chat.h"
#include "data/config/Selection.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "protocol/requests/Profile.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

namespace {

/// The bubbles of men and of women who have chosen none.
constexpr int usualBubbles[]{1001, 1002};

bool MayUse(const ChatBubbleRow& bubble) {
  // The condition is a letter and a number: "A_5" asks for officer rank 5 or higher, "B_3" for VIP
  // level 3 or higher. Another letter, or an empty condition, leaves the bubble open to everyone.
  const Fields condition{bubble.scondition, "_"};
  if (condition[0] == "A") return YRCacheManager::GetRoleInfoModel().GetOfficerRank() >= condition.Number(1);
  if (condition[0] == "B") return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= condition.Number(1);
  return true;
}

}  // namespace

/// The bubbles in which the player's lines can stand. The ticked one is hers.
class YRChatBubbleListLogic final : public RowList<const ChatBubbleRow*> {
  int chosen = YRCacheManager::GetRoleInfoModel().GetBubbleId();

  void RegisterCallback() override {
    RegisterMessageFunc("btn_check", MFT_ClickDown, &YRChatBubbleListLogic::OnBtnCheckClick);
    OnReply(YRBridge::SendChatBubble_1018, &YRChatBubbleListLogic::OnBubbleSet,
            [this] { ShowChosen(YRCacheManager::GetRoleInfoModel().GetBubbleId()); });
  }

  std::vector<const ChatBubbleRow*> Rows() override {
    constexpr int forBoth = 2;
    const int gender = YRCacheManager::GetRoleInfoModel().GetRoleGender();
    return Select(ModelManager::GetJsonModel(YRDefine::JSON::chatBubble), [gender](const ChatBubbleRow& row) {
      // For gender 1 this keeps the rows with 1 and those with 2.
      return row.ngender == gender || row.ngender == forBoth;
    });
  }

  void FillCell(CZAVDataGrid& cell, const ChatBubbleRow* const& bubble) override {
    PartOf<CZAVSprite>(cell, "sprite_bubble")
        ->SetSpriteFilePathRelative(YRUtils::GetChatBubbleImage(bubble->nbid));
    PartOf<CZAVSprite>(cell, "sprite_term")
        ->SetSpriteFilePathRelative(YRUtils::GetChatBubbleSconditionImage(bubble->scondition));
    ShowCheck(cell, *bubble);
  }

  bool IsChosen(int bubble) const {
    // With no choice made, an id of 0, both usual bubbles count as ticked; the gender filter in
    // Rows is relied on to leave the player's own.
    return chosen > 0 ? bubble == chosen : std::ranges::count(usualBubbles, bubble) > 0;
  }
  /// The ticked one can't be taken off, only another one put on.
  void ShowCheck(CZAVDataGrid& cell, const ChatBubbleRow& bubble) {
    const auto check = PartOf<CZAVCheckBox>(cell, "btn_check");
    check->Select(IsChosen(bubble.nbid));
    // A bubble whose condition is not met is disabled. The ticked one only stops taking touches,
    // so it keeps its enabled look.
    check->Enable(MayUse(bubble));
    check->EnableTouch(!IsChosen(bubble.nbid));
  }
  void ShowChosen(int bubble) {
    chosen = bubble;
    // One tap changes two cells, the one that loses the tick and the one that gains it, so the
    // cells are gone through together.
    ForEachCell([this](CZAVDataGrid& cell, const ChatBubbleRow* row) { ShowCheck(cell, *row); });
  }

  void OnBtnCheckClick(CZAVNode& check) {
    const CZAVDataGrid* cell = CZAVDataGrid::Around(check);
    if (!cell) return;
    const int bubble = RowOf(*cell->GetModel())->nbid;
    // Shown before the reply is there; the failure handler relies on the role model still holding
    // the former id.
    ShowChosen(bubble);
    Ask(YRBridge::SendChatBubble_1018, bubble);
  }

  void OnBubbleSet(const YRBridge::ChatBubble_1018& reply) {
    YRCacheManager::GetRoleInfoModel().SetBubbleId(reply.bubble_id);
    // The reply's id counts, even if it differs from the one that was tapped.
    ShowChosen(reply.bubble_id);
  }
};
REGISTER_LOGIC(YRChatBubbleListLogic);
