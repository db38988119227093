/*
 * Shows a proposal, sent or received, and plays the opening of its envelope. The type in the
 * parameter decides whose name stands where and whether the answer buttons appear. The texts are
 * filled in first, then the animation starts and runs on by itself. An answer goes to the server,
 * and its reply closes the window.
 */
#include "common/Markup.h"
#include "common/NodeEffects.h"
#include "engine/base/Script.h"
#include "module/marriage/MarriageHub.h"
#include "protocol/requests/Marriage.h"
#include "util/Screen.h"

/// A proposal as a letter, which comes out of its envelope. The player who received it answers here.
class YRMarriageProposalBookLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const ProposalBook book = YRUtils::Given(*this, Param::proposal_book_param);
  Child<CZAVLabel> to{*this, "lbl_name1"}, from{*this, "lbl_name2"};
  Child<CZAVFormatLabel> content{*this, "lbl_content"};
  Child<CZAVSprite> board{*this, "sp_board"};
  Child<CZAVNode> letter{*this, "node_letter"}, answers{*this, "node_answers"},
      envelope{*this, "swf_proposal"}, flap{*this, "spt_flap"}, seal{*this, "spt_seal"};
  // Kept as a member because Open goes on after initialization has returned and touches the child
  // nodes at each step.
  Script opening;

  void RegisterCallback() override {
    OnClick("node_bg", [this] { ZAVLogicUtil::CloseLogic(this); });
    // 1 agrees and 2 refuses, the same numbers that the proposal list reads as accepted and
    // refused.
    OnClick("btn_agree", [this] { Answer(1); });
    OnClick("btn_refuse", [this] { Answer(2); });
    OnReply(YRBridge::SendProposalResponse_1271, [this] {
      YRUtils::ShowNotice("proposal_success");
      ZAVLogicUtil::CloseLogic(this);
    });
  }
  void Answer(int answer) {
    if (book.item_info) Ask(YRBridge::SendProposalResponse_1271, book.item_info->record_id, answer);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Any type other than "send" is treated as a received letter and can be answered.
    const bool isMine = book.type == "send";
    answers->SetVisible(!isMine);
    if (book.item_info) ShowLetter(*book.item_info, isMine);
    opening = Open();
  }
  void ShowLetter(const ProposalRow& proposal, bool isMine) {
    const std::string& me = YRCacheManager::GetRoleInfoModel().GetRoleName();
    constexpr float roomForName = 370;
    // Each paper is ruled in its own way.
    const bool isPlain = proposal.prop_id == ProposalItem::sweets;
    const float ruled = isPlain ? 52 : 50;
    if (isPlain) {
      board->SetSpriteFilePathRelative("MIRELOT_M_RES/image/tiqin/tiqin_normal_board.png");
      // The move is relative to the present place, so a second call of ShowLetter would push the
      // words down by another 30.
      for (CZAVNode* const words : std::initializer_list<CZAVNode*>{&*to, &*content})
        words->SetPosition(words->GetPositionX(), words->GetPositionY() + 30);
    }
    // role_name is the other person in both directions; the player's own name comes from the role
    // info.
    to->SetString((isMine ? proposal.role_name : me) + ":");
    from->SetString(isMine ? me : proposal.role_name);
    // Shrinking depends on the text, so it follows the two SetString calls.
    YRUtils::ShrinkInto(*to, roomForName);
    YRUtils::ShrinkInto(*from, roomForName);
    // The label reads markup, so the player's words are escaped first; a typed "<" then stays a
    // character.
    content->SetText(YRHtmlUtils::CreateXMLWrapperFormatLabelFromHtml(
        YRHtmlUtils::Escape(proposal.express_content), 370, ruled, 22, {47, 0, 0}));
  }

  /// The seal fades, the flap folds up, and the letter rises.
  Script Open() {
    // The resting place is read before the letter is moved, as MoveTo brings it back there.
    // RunAction does not wait, so each Delay matches the action before it: the seal starts at 0.3
    // s, the flap at 0.55, the letter at 0.85, and all is still at 1.2.
    const Point place = letter->GetPosition();
    letter->SetVisible(false);
    co_await Delay(0.3);
    seal->RunAction(FadeOut(0.25));
    co_await Delay(0.25);
    flap->RunAction(ScaleTo(0.3, 1, -1));
    co_await Delay(0.3);
    letter->SetScale(0.4F);
    letter->SetPosition(place.x, place.y - 120);
    letter->SetVisible(true);
    letter->RunAction(Together(ScaleTo(0.35, 1), MoveTo(0.35, place)));
    envelope->RunAction(Sequence(FadeOut(0.35), Hide()));
  }
};
REGISTER_LOGIC(YRMarriageProposalBookLogic);
