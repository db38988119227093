/*
 * Shows one prince's values, skills and parents. He and the player's own card are drawn at once
 * from what is known here, while the partner's card has to be asked for and is filled in when the
 * reply comes. Show can run repeatedly, so askedFor and isPartnerShown record which partner was
 * asked for and whether the card has arrived.
 */
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/friends/PlayerCard.h"
#include "module/princes/PrinceOf.h"
#include "protocol/requests/Players.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerOf.h"

/// Everything about one prince, and his parents.
class YRPrinceAttributeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> mother{*this, "node_mother"}, fatherCard{*this, "datagrid_father"},
      motherCard{*this, "datagrid_mother"};
  const std::int64_t prince = PrinceOf(*this);
  std::string askedFor;  // the partner
  bool isPartnerShown = false;
  // Nothing is left to wait for when there is no partner or the card is shown. Until then this may
  // ask again.
  UntilKnown card{*this, [this] { return askedFor.empty() || isPartnerShown; }, [this] { AskForPartner(); }};
  static constexpr std::int16_t ownTag = 1;  // else the partner's card would open

  static const YRMarriageCacheModel& Marriage() { return YRCacheManager::GetMarriageCacheModel(); }

  void RegisterCallback() override {
    Follow(&YRPrinceAttributeLogic::Show);
    OnMessage(YRBridge::SendQueryPlayerInfoMessage_1071, [this](ZAVByteArray& pack) {
      // The same message also serves other requests for a player's card. Replies with another tag
      // are not meant for this screen.
      if (pack.GetExt() != ownTag) return;
      const auto* partner = ReplyOf<PlayerCard>(pack);
      // The marriage may have changed while the reply was under way, so the name must still be the
      // present partner's.
      if (partner && partner->roleName == Marriage().GetMyCouple()) ShowPartner(*partner);
    });
  }

  void Show() {
    const PrinceInfo* const shown = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceInfoById(prince);
    // Once he is gone from the cache, the sheet keeps what it showed last.
    if (!shown) return;
    ShowValues(*shown);
    ShowSkills(*shown);
    ShowParents(*shown);
  }

  void ShowValues(const PrinceInfo& shown) {
    CZAVNode& sheet = *GetView();
    SetText(sheet, "lbl_name", shown.princeName);
    SetText(sheet, "lbl_sex", XMLManager::GetString(shown.princeSex == 1 ? "male" : "female"));
    SetText(sheet, "lbl_lv", shown.princeLevel);
    SetText(sheet, "lbl_attack", fmt::format("{}-{}", shown.princeAtkLow, shown.princeAtkHigh));
    SetText(sheet, "lbl_defence", fmt::format("{}-{}", shown.princeDefLow, shown.princeDefHigh));
    SetText(sheet, "lbl_eat", shown.princeEat);
    SetText(sheet, "lbl_wash", shown.princeWash);
    SetText(sheet, "lbl_health", shown.princeHealth);
    SetText(sheet, "lbl_mood", YRPrinceInfoCacheModel::GetHeartForMe(shown));

    const int level = shown.princeLevel;
    // Picture 1 is for levels below 3, 2 for 3 to 9, 3 for 10 to 24 and 4 from 25 on. A girl of
    // level 10 gets girl_3.
    const int age = level < 3 ? 1 : level < 10 ? 2 : level < 25 ? 3 : 4;
    ShowPicture("spt_age", fmt::format("prince/age/{}_{}", shown.princeSex == 1 ? "boy" : "girl", age));
  }

  void ShowPicture(const char* sprite, std::string_view picture) {
    if (const auto node = FindNode<CZAVSprite>(sprite))
      node->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/{}.png", picture));
  }

  void ShowSkills(const PrinceInfo& shown) {
    // The order is that of the labels: princeWuShu goes to lbl_1 and princePaint to lbl_9. Moving
    // an entry puts its value under another label.
    const std::array skills{shown.princeWuShu,   shown.princeHorseManShip, shown.princeArchery,
                            shown.princeMartial, shown.princeWarcraft,     shown.princeChess,
                            shown.princeQinYi,   shown.princePencraft,     shown.princePaint};
    for (std::size_t i = 0; i < skills.size(); ++i)
      SetText(*GetView(), fmt::format("lbl_{}", i + 1), skills[i]);
  }

  // The parents. A single player stands in the first place, whatever she is to the child.

  void ShowParents(const PrinceInfo& shown) {
    const bool isSingle = Marriage().IsSingle();
    // Counts only for a single player. For a couple the first place is the father's, whoever is
    // looking.
    const bool isMother = isSingle && YRCacheManager::GetRoleInfoModel().GetRoleGender() == 0;
    mother->SetVisible(!isSingle);
    SetText(*GetView(), "lbl_father", XMLManager::GetString(isMother ? "prince_mother" : "prince_father"));
    ShowPicture("spt_father", isMother ? "misc_new/spt/spt_prince_mother" : "misc_new/spt/spt_prince_father");
    ShowPicture("spt_mother", "misc_new/spt/spt_prince_mother");
    SetText(*GetView(), "lbl_father_heart", shown.princeFatherHeart);
    SetText(*GetView(), "lbl_mother_heart", shown.princeMotherHeart);
    // With a husband the player's own card goes in the mother's place, otherwise in the father's.
    // ShowPartner makes the same test with the places swapped, so the two must stay in step or one
    // card would cover the other.
    YRUIUtils::ShowPlayer(Marriage().IsMyHusband() ? *motherCard : *fatherCard, YRUIUtils::OwnPlayer());
    // Only a changed name starts a new request, so showing the prince again does not ask again.
    // For a single player the name is empty, which also ends the waiting for an earlier partner.
    if (const std::string& name = isSingle ? std::string() : Marriage().GetMyCouple(); name != askedFor) {
      askedFor = name;
      isPartnerShown = false;
      if (!isSingle) AskForPartner();
    }
  }
  void AskForPartner() { AskTagged(ownTag, YRBridge::SendQueryPlayerInfoMessage_1071, askedFor); }

  void ShowPartner(const PlayerCard& partner) {
    // Tells card that the waiting is over. It stays so until ShowParents finds another name.
    isPartnerShown = true;
    ShownPlayer shown = PlayerOf(partner);
    shown.level = partner.level;
    YRUIUtils::ShowPlayer(Marriage().IsMyHusband() ? *fatherCard : *motherCard, shown);
  }
};
REGISTER_LOGIC(YRPrinceAttributeLogic);
