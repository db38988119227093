#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "common/Params.h"

class ZAVLogicExtend;

/// Rewards as the server and the tables write them: "A_1000_200,D_1012_3,C_2001_1_1" is 1200 silver, three of
/// item 1012 and one role card 2001. A letter names the kind of an award, what follows are its fields.
namespace YRDefine::Param {
inline constexpr ::ParamKey<std::string> acquire_card_info{"acquire_card_info"};    // one award
inline constexpr ::ParamKey<std::string> acquire_award_info{"acquire_award_info"};  // a list
}  // namespace YRDefine::Param

/// The prince who gets an attire out of a box: the window of the awards shows it in his size, and forgets him
/// when it closes. 0 for nobody.
struct PrinceForAttire {
  std::int64_t id = 0;
};

/// What a battle or a sweep has brought, as numbers.
struct AwardAmounts {
  std::int64_t money_base = 0, money_buf = 0;
  std::optional<std::int64_t> money_ext;
  std::int64_t exp_base = 0, exp_buf = 0;
  int card_id = 0, card_type = 0, card_count = 0;
  int prop_id = 0, prop_count = 0;
  std::int64_t yuanbao_count = 0;
  std::optional<std::int64_t> prestige_value;
};

/// How a list's cell shows one award.
struct AwardDisplay {
  std::string picture;  // a path; "" for none
  std::string name;     // most often with "*" and the count behind it
  std::string frame;    // the frame's sprite name, by quality
  int quality = 0;
};

namespace YRUtils {

/// Of several awards of one kind the last one counts.
AwardAmounts ParseAwards(std::string_view awards);

// One award.
AwardDisplay Get_Award_By_Config(std::string_view award, bool withCardPicture = true);
std::string ParserAwardDescByAwardConfig(std::string_view award);
std::string GetGoodsDesc(std::string_view award);

// Lists of awards in one line.
/// The text itself when nothing in it is known.
std::string ParserAwardString(std::string_view awards);
std::string GetAwardStrByConfig(std::string_view awards);
std::string GetAwardStringByAward(std::string_view awards);
/// Cards and items one by one, then the sums of silver, experience and yuanbao.
std::string GetAwardStringByAwards(const std::vector<std::string>& lists);
std::string GetAcquireAwardDesHandler(std::string_view name, std::string_view awards);
/// A line of a winners' bulletin. Kind 1 is one text with the winner's name; kinds 2 and 3 are two, the time
/// and the award.
std::vector<std::string> GetChristmasAwardDesHandle(std::string_view roleName, std::string_view awards,
                                                    std::string_view serverId, std::int64_t seconds,
                                                    int kind);

// Names by id, "" for unknown ones.
std::string_view GetCardNameByID(int cardId, int cardType);
std::string_view GetItemNameByID(int itemId);

/// A field of a family's reward, counted from 1; 0 for what is no number.
std::int64_t GetLeagueAward(std::string_view text, int field);
/// The silver for robbing that player of a treasure.
std::int64_t GetRobTreasureWinAcquire_YL(std::int64_t silver, int level, int wins, int losses);

// The windows that announce what the player has got.
/// One card or item.
void PlayAcquireCardHandler(std::string_view award, ZAVLogicExtend* parent);
inline void PlayAcquirePropHandler(std::string_view award, ZAVLogicExtend* parent) {
  PlayAcquireCardHandler(award, parent);
}
/// `then` is called when the player has closed that window, unless the game takes it away.
void PlayAcquireAwardHandler(ZAVLogicExtend* parent, std::string_view awards,
                             std::function<void()> then = {});

}  // namespace YRUtils
