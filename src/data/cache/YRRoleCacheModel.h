#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/RoleRecords.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The player's role: who it is, what it has, and what the single features remember about it. Nearly every
/// screen reads it. The server's pushes fill it and tell the screens afterwards; it raises an event itself
/// only where its methods say so.
class YRRoleCacheModel : public ZAVModelBase {
 public:
  struct Attributes : RoleAttributes {
    std::int32_t fate = 0;
    std::int32_t scramble_state = 0;  // treasure snatching
  };

  struct {
    AccountInfo accountInfo;
    Attributes attr;
    int yuanbaoNum = 0;
    BattleInfo battle_info;
    FightNumInfo fight_num_info;
    FcmInfo fcm;
    int bag_capacity = 0;
    int extra_team_capacity = 0;  // slots bought on top of the level's
    int have_received_achieve_num = 0;
    int firstChargeIden = -1;
    std::vector<std::string> charge_info;  // products already recharged
    int new_mail_count = 0;
    int marriage_proposal_count = 0;
    struct {
      int stepId = 999;
      int guidestate = 1;
    } userguide;
    std::vector<ClothInfo> role_cloth_table;

    // Limits, cooldowns and standings.
    std::map<int, CDInfo> CD;
    std::map<int, LimitInfo> limit;
    FightControlInfo fight_control_info;
    WujuInfo wuju_info;
    int have_received_salary_num = 0;
    int have_received_renown_num = 0;
    ActivityPartakeInfo activity_partake_info;
    std::optional<LoginRewards> loginrewards_table;
    std::vector<std::string> received_levelup_reward;
    int last_recruit_time = 0;
    struct {
      int role_alldonation = 0;
      int role_donation = 0;
    } donation;

    // What goes on in the features.
    std::map<int, TributeTask> tributeData;  // by slot
    TravelInfo travel;
    std::vector<PracticeInfo> practice_table;
    bool practice_isgetData = false;
    bool practice_islearning = false;
    int practice_curLearnType = 1;
    std::string role_cook_lv;  // "level_exp"
    std::map<int, CookBookInfo> cook_info;
    std::vector<CookingInfo> cooking_queue;
    std::map<int, BuffInfo> buff_info;
    int stop_service_time = 0;  // seconds
    bool isFirstXuanxiu5Stars = true, isFirstXuanxiu5Stars2 = true;
  } table;

  std::string leagueName;
  int bubble_id = 0;
  /// Questions that the player doesn't want to be asked again before the next login.
  std::set<std::string, std::less<>> CommonTipHideLogic;
  std::map<int, GuanquanLimitInfo> GuanquanLimit;

  // The login.
  /// Also tells the game proxy and the channel SDK who plays.
  void UpdateData(AccountInfo facts);
  int GetLoginTime() const { return table.accountInfo.loginTime; }
  const std::string& GetEncryptKey() const { return table.accountInfo.encryptKey; }
  const std::string& GetRoleName() const { return table.accountInfo.roleName; }
  int GetRoleType() const;

  // Attributes.
  void UpdateRoleAttrInfo(const RoleAttributes& record) { static_cast<RoleAttributes&>(table.attr) = record; }
  /// A change of one attribute, by the code and text that the server sends.
  void UpdateSingleAttrChange(int code, std::string_view value);
  int GetRoleLv() const { return table.attr.lv; }
  int GetCurLevel() const { return table.attr.lv; }
  void UpdateLvNum(int level) { table.attr.lv = static_cast<std::int16_t>(level); }
  int GetRoleExp() const { return table.attr.exp; }
  void UpdateExpNum(int exp) { table.attr.exp = exp; }
  int GetRoleGender() const { return table.attr.gender; }
  int GetOfficerRank() const { return table.attr.officer_rank; }
  int GetRenown() const { return table.attr.renown; }
  int GetAchieve() const { return table.attr.achieve; }
  int GetHonour() const { return table.attr.honour; }
  int GetFate() const { return table.attr.fate; }
  int GetMeili() const { return table.attr.meili; }
  int GetWujupai() const { return table.attr.wujupai; }
  std::int64_t GetCurrBattlePrinceId() const { return table.attr.cur_battle_prince_id; }
  const std::string& GetHeadInfo() const { return table.attr.head_info; }
  void SetHeadInfo(std::string_view text) { table.attr.head_info = text; }
  void UpdateSignature(std::string_view text) { table.attr.signature = text; }
  int GetRoleID() const { return table.attr.role_id; }
  int GetLeagueId() const { return table.attr.league_id; }
  void SetLeagueId(int id) { table.attr.league_id = id; }
  const std::string& GetLeagueName() const { return leagueName; }
  void SetLeagueName(std::string_view name) { leagueName = name; }
  int GetBubbleId() const { return bubble_id; }
  void SetBubbleId(int id) { bubble_id = id; }
  /// Attack and defence of the current team, "100-150" each.
  std::pair<std::string, std::string> GetRoleAtkAndDef() const;

  // Currencies.
  int GetYuanbaoNum() const { return table.yuanbaoNum; }
  void UpdateYuanbaoNum(int number) { table.yuanbaoNum = number; }
  void UpdateYinliangNum(int yl, int bind_yl);
  /// All silver that the player can spend.
  std::int64_t GetYinliangNum() const { return std::int64_t{table.attr.yl} + table.attr.bind_yl; }
  int GetUnbindYinliangNum() const { return table.attr.yl; }
  int GetBindYinliangNum() const { return table.attr.bind_yl; }
  int GetFirstChargeIden() const { return table.firstChargeIden; }
  void UpdateFirstChargeIden(int mark) { table.firstChargeIden = mark; }
  const std::vector<std::string>& GetChargeInfo() const { return table.charge_info; }
  void SetChargeInfo(std::vector<std::string> products) { table.charge_info = std::move(products); }
  bool CheckHasCharged(std::string_view product) const;

  // Caps that follow from the level and the VIP level.
  int GetTeamCapacity() const;
  int GetMaxEnergyValue() const;
  int GetMaxJingliValue() const;
  int GetBagCapacity() const { return table.bag_capacity; }
  void UpdateBagCapacity(int capacity) { table.bag_capacity = capacity; }
  int GetExtraTeamCapacity() const { return table.extra_team_capacity; }
  void UpdateExtraTeamCapacity(int capacity) { table.extra_team_capacity = capacity; }

  // Fights and play time.
  void UpdateFightNumHandler(const FightNumInfo& record) { table.fight_num_info = record; }
  /// Wins over losses, from -18 to 100.
  int GetFightDifferenceVal() const;
  void UpdateFcmInfo(const FcmInfo& record) { table.fcm = record; }

  // Achievement rewards.
  int GetReceivedAchieveNum() const { return table.have_received_achieve_num; }
  void UpdateReceivedAchieveNum(int points) { table.have_received_achieve_num = points; }
  int GetCanGetAchievementRewardsNum() const;

  // Mail, proposals and the guide.
  int GetMailCountNotReaded() const { return table.new_mail_count; }
  /// Also redraws the main menu's mail badge.
  void SetMailCountNotReaded(int count);
  int GetMarriageProposalCount() const { return table.marriage_proposal_count; }
  void SetMarriageProposalCount(int count) { table.marriage_proposal_count = count; }
  int GetNewUserGuideStep() const { return table.userguide.stepId; }
  void SetNewUserGuideStep(int step) { table.userguide.stepId = step; }
  int GetNewUserGuideState() const { return table.userguide.guidestate; }
  void SetNewUserGuideState(int state) { table.userguide.guidestate = state; }

  // The worn dress.
  /// The attribute's text, or that of the plain dress when the worn one has expired.
  std::string GetCloth() const;
  int GetCurClothLevel() const;
  /// A new dress takes the place of any of the same suit.
  void SetClothInfo(const ClothInfo& record);
  std::string GetRoleClothImageUrl() const;

  // Cooldowns and daily limits; a kind that the server never named is free and unused.
  void UpdateCDInfo(const std::vector<CDInfo>& records);
  CDInfo GetCDInfoByType(int type) const;
  void UpdateLimitInfo(const std::vector<LimitInfo>& records);
  LimitInfo GetLimitInfoByType(int type) const;
  int GetPalaceFightUsedNum() const { return UsesToday(2); }
  int GetPVPPromotionNum() const { return UsesToday(3); }
  int GetChallengePalaceNPCNum() const { return UsesToday(5); }
  int GetLeagueWheelNum() const { return UsesToday(52); }
  void UpdateGuanquanLimitInfo(int id, const GuanquanLimitInfo& record);
  GuanquanLimitInfo GetGuanquanLimitInfo(int id) const;

  // Palace fights and the arena.
  void UpdateFightControlInfo(const FightControlInfo& record) { table.fight_control_info = record; }
  void UpdateBuyPromotionChallengeNum(int n) {
    table.fight_control_info.have_buy_promotion_challenge_num = n;
  }
  int GetHasBuyChallengePalaceNPCNum() const {
    return table.fight_control_info.have_buy_challenge_palace_npc_num;
  }
  void UpdateWujuInfo(const WujuInfo& record) { table.wuju_info = record; }
  const WujuInfo& GetWujuInfo() const { return table.wuju_info; }
  int GetArenaFightCD() const { return table.wuju_info.cd; }

  // Salary and renown.
  void UpdateReceivedSalaryStatus(int received) { table.have_received_salary_num = received; }
  bool IsReceivedSalary() const { return table.have_received_salary_num == 1; }
  void UpdateReceivedRenownStatus(int received) { table.have_received_renown_num = received; }
  bool IsReceivedRenown() const { return table.have_received_renown_num == 1; }

  // Activities and rewards.
  void UpdateActivityPartakeInfo(const ActivityPartakeInfo& record) { table.activity_partake_info = record; }
  const ActivityPartakeInfo& GetActivityPartakeInfo() const { return table.activity_partake_info; }
  int GetCanPartakeActivityNum() const;
  /// Whether all seven days of login rewards are taken.
  bool CheckIsRewardsGetAll() const;
  void UpdateReceivedLevelUpReward(std::vector<std::string> levels);
  void NewLevelUpRewardReceived(int level);
  bool CheckLevelUpRewardReceived(int level) const;

  // The family.
  int GetLastRecruitTime() const { return table.last_recruit_time; }
  void SetLastRecruitTime(int time) { table.last_recruit_time = time; }
  int GetLeagueAllDonation() const { return table.donation.role_alldonation; }
  void SetLeagueAllDonation(int value) { table.donation.role_alldonation = value; }
  int GetLeagueCurrDonation() const { return table.donation.role_donation; }
  void SetLeagueCurrDonation(int value) { table.donation.role_donation = value; }

  // Tribute, travel and practice.
  void UpdateTributeData(std::map<int, TributeTask> tasks) { table.tributeData = std::move(tasks); }
  const std::map<int, TributeTask>& GetTributeData() const { return table.tributeData; }
  void UpdateTravelInfo(TravelInfo record) { table.travel = std::move(record); }
  const TravelInfo& GetTravelInfo() const { return table.travel; }
  void SetPracticeCachedData(std::vector<PracticeInfo> records);

  // The kitchen.
  void UpdateCookLv(std::string_view levelAndExp) { table.role_cook_lv = levelAndExp; }
  /// Replaces the whole book.
  void UpdateCookBookInfo(const std::vector<CookBookInfo>& recipes);
  /// Keeps the recipes that are not named.
  void SetSingleCookBookInfoWithKey(const std::vector<CookBookInfo>& recipes);
  const std::map<int, CookBookInfo>& GetCookBookInfo() const { return table.cook_info; }
  void UpdateCookingQueue(std::vector<CookingInfo> queue);
  const std::vector<CookingInfo>& GetCookingQueue() const { return table.cooking_queue; }
  bool GetIsCooking() const;
  bool IsStoveCold() const { return isStoveKnown && !GetIsCooking(); }

  // Buffs.
  /// Several buffs are all that there are; a single one has changed, or ended when its time is 0.
  void UpdateBuffInfo(const std::vector<BuffInfo>& buffs);
  void ClearBuffData() { table.buff_info.clear(); }
  const std::map<int, BuffInfo>& GetBuffInfo() const { return table.buff_info; }
  /// When the buff ends, in server seconds; 0 without it.
  int GetBuffTime(int buffId) const;

  int GetStopServiceTime() const { return table.stop_service_time; }
  void UpdateStopServiceTime(int seconds) { table.stop_service_time = seconds; }

 private:
  bool isStoveKnown = false;

  int UsesToday(int limitType) const { return GetLimitInfoByType(limitType).lnum; }
  void UpdateAchieve(int points);
  void UpdateRoleAtkAndDef(std::string_view value);
};

namespace YRCacheManager {
YRRoleCacheModel& GetRoleInfoModel();
}  // namespace YRCacheManager
