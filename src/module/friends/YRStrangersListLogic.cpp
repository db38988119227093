/*
 * Lists players who might become friends, either suggested by the server or found by name. Both
 * kinds of reply end in `ShowOpponents`, and `ShowOpponent` then draws each row. Names that have
 * been asked are remembered while the list lives, so their buttons stay disabled when rows are
 * drawn again or the same player turns up in another reply.
 */
#include <set>

#include "module/friends/PlayerCard.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Players.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/OpponentList.h"

/// Who might become a friend: a few whom the server suggests, or the one who was looked for.
class YRStrangersListLogic final : public OpponentList<YRBridge::Stranger> {
 public:
  YRStrangersListLogic() : OpponentList("btn_rect_bg_shadow", "btn_rect_bg") {}

 private:
  using Stranger = YRBridge::Stranger;
  static constexpr std::int16_t search = 1;  // the tag that tells its replies from those for a player's card
  std::set<std::string, std::less<>> asked;  // by name

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRStrangersListLogic::OnAskToAdd);
    OnRowClick("node_card_small", &YRStrangersListLogic::OnCard);
    // Takes the raw message, because `OnFound` needs its tag and, if nobody was found, its error
    // code.
    OnMessage(YRBridge::SendQueryPlayerInfoMessage_1071, &YRStrangersListLogic::OnFound);
    OnReply(YRBridge::SendRandomAddFriends_1134,
            [this](const YRBridge::RandomAddFriends_1134& some) { ShowOpponents(some); });
    OnReply(YRBridge::SendAskToAddFriendMessage_1135, &YRStrangersListLogic::OnAsked);
  }

  void AskForAny() override { Ask(YRBridge::SendRandomAddFriends_1134); }
  void AskFor(const std::string& name) override {
    AskTagged(search, YRBridge::SendQueryPlayerInfoMessage_1071, name);
  }
  // A reply whose tag is not 1 belongs to a player's card and is dropped. A tagged one without a
  // readable card goes to `OnNobody` with the error code.
  void OnFound(ZAVByteArray& pack) {
    if (pack.GetExt() != search) return;
    const auto* one = ReplyOf<PlayerCard>(pack);
    if (!one) return OnNobody(pack.GetErrCode());
    // The found card is turned into a list of one `Stranger`, so that it is drawn just like the
    // suggestions.
    ShowOpponents({{.name = one->roleName,
                    .gender = one->sex,
                    .lv = one->level,
                    .offical_rank = one->rank,
                    .attack_min = one->attackLow,
                    .attack_max = one->attackHigh,
                    .head_info = one->head_info,
                    .vip_level = one->vip_level,
                    .role_id = one->role_id,
                    .camp_id = one->camp_id,
                    .title_normal = one->title_normal}});
  }

  void ShowOpponent(CZAVDataGrid& cell, const Stranger& person) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(person));
    SetText(*PartOf(cell, "datagrid_attack_show"), "lbl_data",
            fmt::format("{}-{}", person.attack_min, person.attack_max));
    SetText(cell, "lbl_guanpin", YRUtils::GetGuanPinNameByGuanPinLevel(person.offical_rank));
    SetText(cell, "lbl_guanxian", YRUtils::GetGuanXianByGuanPinLevel(person.offical_rank, person.gender));
    PartOf<CZAVBtn>(cell, "btn_right")->Enable(!asked.contains(person.name));
  }

  void OnCard(const Row& person) {
    // A row can be empty, so it is tested before its name is read.
    if (person) YRUtils::OpenInteractLogic(person->name, GetRootLogic());
  }
  void OnAskToAdd(const Row& person) {
    if (person) Ask(YRBridge::SendAskToAddFriendMessage_1135, person->name);
  }
  // Uses the name in the reply, since the player may have tapped another row meanwhile. It must be
  // in the set before `DrawRows`, which disables the button by looking there; a name inserted
  // twice changes nothing.
  void OnAsked(const YRBridge::AskToAddFriendMessage_1135& person) {
    YRUtils::ShowNotice("request_add_friend_success");
    asked.insert(person.name);
    DrawRows();
  }
};
REGISTER_LOGIC(YRStrangersListLogic);
