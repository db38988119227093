/*
 * Fills the details page from the role, buff, marriage and meter caches. Show writes the sections
 * and starts a half-second timer, whose CountDown refreshes the meters and their remaining times
 * until both are full. The Write helpers find a label by name and set its text, and the other
 * methods hand them finished values. Nothing is changed on the server or in the caches from here.
 */
#include <fmt/format.h>

#include <cmath>

#include "common/ServerTime.h"
#include "data/cache/YRBufferCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Titles.h"
#include "util/Screen.h"
#include "util/things/Cards.h"

/// The second page of the profile: when the meters are full, how the battles went, and what adds to what.
class YRRoleInfoDetailsLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const YRStrengthAndEnergyCacheModel& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();
  const YRBufferCacheModel& buffs = YRCacheManager::GetBufferCacheModel();

  // Looked up anew at each call, so a level gained while the page is open counts at once.
  static const LevelRow& Level() {
    return ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
        .GetExpInfoByLevel(YRCacheManager::GetRoleInfoModel().GetRoleLv());
  }

  void RegisterCallback() override {
    OnClick("btn_close_roleinfo", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRRoleInfoDetailsLogic::Show);
  }

  void Show() {
    ShowMeters();
    // Started before the direct call, because CountDown stops the timer itself when both meters
    // are full. In the other order it would start again for nothing.
    Every(0.5, &YRRoleInfoDetailsLogic::CountDown);
    CountDown();
    ShowBattles();
    ShowFavours();
  }

  void Write(const char* label, std::string_view text) { Child<CZAVLabel>(*this, label)->SetString(text); }
  void Write(const char* label, std::int64_t number) { Write(label, std::to_string(number)); }
  void WriteRange(const char* label, const ValueRange& range) {
    // The casts cut off fractions: 12.9 to 20.4 reads 12-20.
    Write(label,
          fmt::format("{}-{}", static_cast<std::int64_t>(range.low), static_cast<std::int64_t>(range.high)));
  }

  // The meters.

  void ShowMeters() {
    // The two maxima have different sources: that of strength is in the level's row, that of
    // energy comes from the role cache.
    Write("label_strength", fmt::format("{}/{}", meters.GetCurStrength(), Level().strength));
    Write("label_energy", fmt::format("{}/{}", meters.GetCurEnergy(),
                                      YRCacheManager::GetRoleInfoModel().GetMaxEnergyValue()));
  }

  void CountDown() {
    // Without the profile page a tick changes nothing, yet the timer keeps running.
    if (!LogicManager::FindLogic("YRRoleInfoLogic")) return;
    ShowMeters();
    const std::int64_t now = YRUtils::GetCurrServerTime(),
                       strength = std::int64_t{meters.table.stregth.cd_time} * 1000 - now,
                       energy = std::int64_t{meters.table.energy.cd_time} * 1000 - now;
    // The buff shortens the time for a point: 300 seconds with a buff of 0.2 become 240.
    ShowTimes("lbl_strength_recv_next", "lbl_strength_recv_total", strength,
              Level().strenRcv * (1 - buffs.GetStrengthBuffer()));
    ShowTimes("lbl_energy_recv_next", "lbl_energy_recv_total", energy,
              Level().energyRcv * (1 - buffs.GetEnergyBuffer()));
    // Negative means that the moment of being full has passed. Both must have passed, since one
    // timer serves the two.
    if (strength < 0 && energy < 0) StopTimer(&YRRoleInfoDetailsLogic::CountDown);
  }

  /// What is left until it is full, and until the next point.
  void ShowTimes(const char* next, const char* total, std::int64_t rest, double secondsForPoint) {
    // Any past moment becomes -1, which gives zero for both times below.
    rest = std::max<std::int64_t>(rest, -1);
    const double interval = secondsForPoint * 1000;
    // The rest is made of whole intervals and the part now running. With 700,000 ms left and
    // 300,000 for a point, the next one comes in 100,000. A zero or negative interval is kept away
    // from fmod.
    double untilNext = rest < 0 || interval <= 0 ? 0 : std::fmod(static_cast<double>(rest), interval);
    // At an exact multiple a full interval lies ahead: 600,000 ms left shows 300,000 and not 0.
    if (rest >= 0 && untilNext == 0) untilNext = interval;
    Write(next, YRUtils::GetCDTimeStr(static_cast<std::int64_t>(untilNext)));
    Write(total, YRUtils::GetCDTimeStr(std::max<std::int64_t>(rest, 0)));
  }

  // Battles.

  void ShowBattles() {
    const BattleInfo& battles = YRCacheManager::GetRoleInfoModel().table.battle_info;
    const auto wonPart = [](std::int64_t won, std::int64_t all) {
      // No battles count as 0%, which also avoids a division by zero. The division drops the
      // remainder: 2 won of 3 gives 66%.
      return fmt::format("{}%", all == 0 ? 0 : won * 100 / all);
    };
    WriteRange("lbl_atk_total", YRUtils::GetAtkRange());
    Write("lbl_atk_base", YRUtils::GetBaseAtk());
    Write("lbl_atk_counts", battles.atk_counts);
    Write("lbl_win_counts", battles.atk_win_counts);
    Write("lbl_atk_win_percent", wonPart(battles.atk_win_counts, battles.atk_counts));
    Write("lbl_atk_money", battles.atk_money);
    Write("lbl_atk_suipian", battles.atk_suipian);
    WriteRange("lbl_dfs_total", YRUtils::GetDfsRange());
    Write("lbl_dfs_base", YRUtils::GetBaseDfs());
    Write("lbl_dfs_counts", battles.dfs_counts);
    Write("lbl_dfs_win_counts", battles.dfs_win_counts);
    Write("lbl_dfs_win_percent", wonPart(battles.dfs_win_counts, battles.dfs_counts));
    Write("lbl_dfs_money", battles.dfs_money);
  }

  // What others and the palace add.

  void ShowFavours() {
    const auto& marriage = YRCacheManager::GetMarriageCacheModel();
    // For someone single these labels are left untouched.
    if (!marriage.IsSingle()) {
      Write("lbl_my_couple", marriage.GetMyCouple());
      Write("lbl_my_extent", marriage.GetMyExtent());
      Write("lbl_my_addition", marriage.GetMyAdditionCombine());
    }
    Write("lbl_meili",
          fmt::format("{} {}", XMLManager::GetString("marriage_addition_combine"), CharmBonus()));
    const auto write = [this](const char* label, double part) {
      // The buffs are fractions, so 0.15 is shown as 15 with a percent sign.
      Write(label, ShownValue(part * 100).text + "%");
    };
    write("label_exp_bonus", buffs.GetExpBuffer());
    write("label_yuanbao_bounus", buffs.GetMoneyBuffer());
    write("label_gongdou_bonus", buffs.GetEnergyBuffer());
    write("label_tili_bonus", buffs.GetStrengthBuffer());
  }

  /// That of the level of charm that she has reached.
  static std::string_view CharmBonus() {
    const FlowerLevelRow* const level = ModelManager::GetJsonModel(YRDefine::JSON::dic_flower)
                                            .GetCharmLevel(YRCacheManager::GetRoleInfoModel().GetMeili());
    const std::string_view bonus = level ? Fields{level->b, ","}[0] : "";
    // Drops the first character of the first field: "x12,y3" gives "12". No row, or an empty
    // field, gives "0".
    return bonus.empty() ? "0" : bonus.substr(1);
  }
};
REGISTER_LOGIC(YRRoleInfoDetailsLogic);
