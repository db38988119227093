#pragma once

#include <algorithm>
#include <array>
#include <string_view>

#include "engine/base/Geometry.h"

/// Small tables of numbers and tags that several features share, many of them the server's own.
namespace YRDefine {

/// What the channel SDK reports to the game.
namespace ThirdSDKEvent {
inline constexpr std::string_view event_appstore_iap{"event_appstore_iap"};
inline constexpr std::string_view event_blog_result{"event_blog_result"};
inline constexpr std::string_view event_cash_finish{"event_cash_finish"};
inline constexpr std::string_view event_init_finish{"event_init_finish"};
inline constexpr std::string_view event_login_finish{"event_login_finish"};
inline constexpr std::string_view event_logout_finish{"event_logout_finish"};
inline constexpr std::string_view evnet_exitad_confirm{"evnet_exitad_confirm"};  // spelled so by the SDK
}  // namespace ThirdSDKEvent

/// Refusals that mean more than a notice.
namespace SpecialErrorCode {
inline constexpr int login = 3029;  // the account has no role yet
}

// Cards, items and awards.

namespace cardType {
inline constexpr int role = 1, jew = 2, dress = 3, pet = 4, treasure = 5;
}
/// The camps of the role cards, in the order of the star catalogue's lists.
inline constexpr std::array cardCampType{6, 7, 8, 9, 10, 11};

/// Which picture of a card or an item is meant.
namespace cardPicType {
inline constexpr std::string_view body{"body"}, focus{"focus"}, head{"head"}, whole{"whole"};
}

/// The letters by which award codes begin for a card and for an item.
namespace awardType {
inline constexpr std::string_view Card{"C"}, Prop{"D"};
}

namespace flowerItemIdDefine {
inline constexpr int flowerShowInterval = 15;  // seconds that falling flowers and fireworks last
inline constexpr int flowerStype = 5;
}  // namespace flowerItemIdDefine

/// The effect types of the items that refill a meter, and the kinds of the refill window.
namespace recoveryPropConfig {
inline constexpr int strength = 1, energy = 2, noBattle = 7, jingli = 27;
}

/// The colour of a costume skill's text by its quality, from 1 to 5.
constexpr Colour ClothSkillQualityColor(int quality) {
  constexpr std::array<Colour, 5> colours{
      {{255, 255, 255}, {30, 254, 0}, {0, 162, 255}, {228, 0, 255}, {255, 92, 0}}};
  return colours[static_cast<std::size_t>(std::clamp(quality, 1, 5) - 1)];
}

// VIP and shop.

/// The item id of a VIP level's privilege pack, 0 for a level without one.
constexpr int tb_vip_prop(int vipLevel) {
  constexpr std::array packs{1312, 1300, 1301, 1302, 1303, 1304, 1305, 1306,
                             1307, 1308, 1309, 1310, 1311, 1317, 1318, 1319};
  return vipLevel >= 0 && vipLevel < static_cast<int>(packs.size())
             ? packs[static_cast<std::size_t>(vipLevel)]
             : 0;
}

/// The mall opens on the page of that number less 1.
namespace mallPage {
inline constexpr int box = 1, bag = 2, prop = 3, vip = 4;
}

// Chat, mail and friends.

namespace ChatType {
inline constexpr int all = 0, world = 1, league = 2, leagueSys = 3, system = 4, gois = 5, whisper = 6;
}
namespace ChatListType {
inline constexpr int all = 0, league = 1, whisper = 2, system = 3;
}
/// The box that a mail lies in, as the server numbers them; 0 asks for all.
namespace mailType {
inline constexpr int all = 0, system = 1, battle = 2, friend_ = 3;
}
/// The tabs of the mailbox.
namespace mailListType {
inline constexpr int all = 0, battle = 1, friend_ = 2, system = 3;
}
namespace friendsPage {
inline constexpr int friends = 1, enemy = 2;
}
/// The filter that masks banned words in what players write.
namespace filterName {
inline constexpr std::string_view filter{"filter"};
}

/// The button of a message box that was tapped.
namespace MessageIden {
inline constexpr std::string_view btn1{"btn1"};
}

// Cooldowns and draws.

namespace CDType {
inline constexpr int normalSelection = 1, goodSelection = 2, perfectSelection = 3, truce = 4;
}

/// The tiers of the consort selection.
namespace xuanxiuType {
inline constexpr int normal = 1, good = 2, perfect = 3;
}
namespace maxLimitNum {
inline constexpr int card = 5;  // normal selections, before the VIP's
}

// Story, raids and battles.

namespace raidState {
inline constexpr int lock = 0, canbeat = 1, success = 2, current = 3;
}
/// Where a battle's preview was opened from.
namespace battlePreViewType {
inline constexpr std::string_view from_battle_field{"from_battle_field"}, from_gongdou{"from_gongdou"},
    from_rob_field{"from_rob_field"};
}
/// The faces that a small card can make; any other code shows none.
namespace faceType {
constexpr bool Has(std::string_view code) { return code.size() == 1 && code[0] >= '1' && code[0] <= '7'; }
}  // namespace faceType

// The main scene.

/// The role level from which a trial player is reminded to bind an account.
inline constexpr int TipBindAccountLevel = 30;

/// While one of these is open the task icon stays hidden, also when a pop-up over it closes.
inline constexpr std::array<std::string_view, 9> HideMainTaskIconLogicName{
    "YRJiaoYueFangLogic",    "YRNeiWuFuLogic",       "YRFightLogic",
    "YRFightWinLogic",       "YRFightLoseLogic",     "YRLoginRemoteCheckLogic",
    "YRSessionInvalidLogic", "YRChatMultiplexLogic", "YRPrinceStudyLogic"};

}  // namespace YRDefine
