#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

// All records have their fields in wire order.

struct PrinceInfo {
  std::int64_t princeID = 0;  // a newer prince has a higher one
  std::string princeName;
  std::int32_t princeAtkHigh = 0, princeAtkLow = 0;
  std::int32_t princeDefHigh = 0, princeDefLow = 0;
  std::int16_t princeLevel = 0;
  std::int32_t princeExp = 0;
  std::uint8_t princeSex = 0;  // 1 boy, 0 girl
  std::int32_t princeEat = 0, princeWash = 0, princeHealth = 0;
  std::int32_t princeFatherHeart = 0, princeMotherHeart = 0;  // good feeling toward each
  // The nine skills.
  std::int32_t princeWuShu = 0;  // martial arts
  std::int32_t princeHorseManShip = 0;
  std::int32_t princeArchery = 0;
  std::int32_t princeMartial = 0;
  std::int32_t princeWarcraft = 0;
  std::int32_t princeChess = 0;
  std::int32_t princeQinYi = 0;  // zither
  std::int32_t princePencraft = 0;
  std::int32_t princePaint = 0;
};

struct PrinceCourse {
  std::uint8_t princeClassID = 0;
  std::uint8_t princeClassLv = 0;
  std::int16_t princeClassProgress = 0;
  std::int32_t princeClassOverTime = 0;  // server seconds
};

struct PrinceDress {
  std::int16_t dressId = 0;
};

/// The child that is on the way, or waits for its name.
struct PrinceBearInfo {
  std::uint8_t bear_status = 0;  // 1 when there is one
  std::int32_t birth_time = 0;   // server seconds
  std::uint8_t prince_gender = 0;
};

/// The player's princes, at most three: what they can do, learn and wear, and the one to be born. Pushes fill
/// it and tell the screens.
class YRPrinceInfoCacheModel : public ZAVModelBase {
 public:
  // Changes by the server.
  /// Without a record the prince is gone.
  void UpdatePrinceInfo(std::int64_t id, std::optional<PrinceInfo> prince);
  void UpdatePrinceCourseInfo(std::int64_t id, std::vector<PrinceCourse> courses);
  void UpdatePrinceClothInfo(std::int64_t id, std::vector<PrinceDress> worn);
  void UpdateBearInfo(const PrinceBearInfo& record) { prince_bear_info = record; }
  void UpdateBearInfo_status(int status) { prince_bear_info.bear_status = static_cast<std::uint8_t>(status); }

  // The princes.
  /// The newest first.
  std::vector<PrinceInfo> GetAllPrinceData() const;
  int GetOwnPrinceNum() const { return static_cast<int>(princes.size()); }
  /// Nothing for an unknown one. The record lives until the server takes the prince away.
  const PrinceInfo* GetPrinceInfoById(std::int64_t id) const;
  const std::string& GetPrinceNameById(std::int64_t id) const { return PrinceOrNobody(id).princeName; }
  int GetPrinceLvById(std::int64_t id) const { return PrinceOrNobody(id).princeLevel; }
  int GetPrinceEatById(std::int64_t id) const { return PrinceOrNobody(id).princeEat; }
  std::optional<int> GetPrinceSexById(std::int64_t id) const;
  /// The prince's good feeling toward the player.
  static int GetHeartForMe(const PrinceInfo& prince);
  /// The first one is in progress, the others wait.
  const std::vector<PrinceCourse>& GetPrinceCourseDataById(std::int64_t id) const;
  const std::vector<PrinceDress>& GetPrinceClothDataById(std::int64_t id) const;

  // One prince out of them, 0 for none.
  /// The one that goes into battle.
  static std::int64_t GetCurrBattlePrinceId();
  std::int64_t GetNewbornPrinceId() const { return princes.empty() ? 0 : princes.rbegin()->first; }
  /// The battle prince, else the newest.
  std::int64_t GetDefaultPrinceId() const;

  // The next one.
  const PrinceBearInfo& GetBearInfo() const { return prince_bear_info; }
  int GetBearInfo_status() const { return prince_bear_info.bear_status; }
  /// Whether another child can come. The next one has its place in the house before it is born and named.
  bool HasRoom() const {
    constexpr int most = 3;
    return GetOwnPrinceNum() + GetBearInfo_status() < most;
  }

 private:
  std::map<std::int64_t, PrinceInfo> princes;
  std::map<std::int64_t, std::vector<PrinceCourse>> prince_course_list;
  std::map<std::int64_t, std::vector<PrinceDress>> prince_cloth_list;
  PrinceBearInfo prince_bear_info;

  const PrinceInfo& PrinceOrNobody(std::int64_t id) const;
};

namespace YRCacheManager {
YRPrinceInfoCacheModel& GetPrinceInfoCacheModel();
}  // namespace YRCacheManager
