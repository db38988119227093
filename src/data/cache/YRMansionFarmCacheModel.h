#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// An open plot as the server tells it, fields in wire order.
struct FarmPlot {
  std::uint8_t farmId = 0;       // 1 to 12
  std::uint8_t farmType = 0;     // kind of land
  std::uint8_t farmLevel = 0;    // of the land
  std::int16_t seedId = 0;       // 0 when nothing grows
  std::int32_t harvestTime = 0;  // server seconds
  std::uint8_t growType = 0;     // the care that the plant needs: 1 water, 2 weeding
  std::uint8_t fitnessNum = 0;   // 0 to 100
  std::uint8_t isSteal = 0;      // on a friend's farm: above 0 ripe for others, 1 also for the player
};

/// The farm screen and its panels hold the model's own.
using FarmPlotPtr = std::shared_ptr<FarmPlot>;

/// How far the player has come with a secret record, a feat that opens goods of the farm's shop.
struct FarmSecretState {
  std::int32_t miluId = 0;
  std::string miluInfo;  // what is still to do, joined by "_"; "" once it is reached
};

struct FarmFriend {
  std::uint8_t friendType = 0;  // what is to be had there: 4 both, 3 to steal, 2 to care for
  std::string friendName;
  std::uint8_t friendSex = 0;
  std::string friendInfo;  // the head
  std::uint8_t friendVIPLevel = 0;
  std::int32_t friendId = 0;
};
using FarmFriends = std::map<std::string, FarmFriend, std::less<>>;  // by name

/// An entry of a farm's message board. `info` is a player's own words for type 1, else a system message's id
/// and values joined by "#".
struct FarmMessage {
  std::int32_t time = 0;  // seconds
  std::string name;
  std::uint8_t type = 0;
  std::string info;
};

/// The farm on show, the player's own or a friend's, and what belongs to it: secret records, friends with
/// farms, the message board. Pushes fill it and raise the farm's events; it raises none itself.
class YRMansionFarmCacheModel : public ZAVModelBase {
 public:
  // Whose mansion and farm are shown.
  /// 0 the player's own, 1 a friend's.
  void SetMansionFarmOpenType(int type) { openType = type; }
  int GetMansionFarmOpenType() const { return openType; }
  void SetMansionFarmFriendName(std::string_view name) { friendName = name; }
  const std::string& GetMansionFarmFriendName() const { return friendName; }

  // The plots. The number is that of the last message, be it about all plots or a few.
  void SetMansionFarmNum(int number) { farmNum = number; }
  int GetMansionFarmNum() const { return farmNum; }
  void SetMansionFarmTable(const std::vector<FarmPlot>& plots);
  /// By plot number.
  const std::vector<FarmPlotPtr>& GetMansionFarmTable() const { return farmTable; }
  /// Nothing for a closed plot.
  FarmPlotPtr GetMansionFarmTableByID(int farmId) const;
  void SetMansionOneFarmTable(const std::vector<FarmPlot>& changed);
  const std::vector<FarmPlotPtr>& GetMansionOneFarmTable() const { return farmOneTable; }
  /// Takes over the changed plots; one that was closed stays out.
  void SetMansionRefreshFarmTable();

  // The player's secret records.
  void SetMansionFarmMiluTable(std::vector<FarmSecretState> states) { miluTable = std::move(states); }
  /// Nothing when the server has not named it.
  const FarmSecretState* GetMansionFarmMiluTableByID(int miluId) const;
  /// Those just reached. The farm screen takes each one away when it has celebrated it.
  void SetMansionFarmMiluInfo(std::vector<FarmSecretState> reached) { miluDaChenTable = std::move(reached); }
  std::vector<FarmSecretState>& GetMansionFarmMiluInfo() { return miluDaChenTable; }

  // Friends with farms.
  void SetMansionFarmFriendTable(FarmFriends friends) { friendTable = std::move(friends); }
  const FarmFriends& GetMansionFarmFriendTable() const { return friendTable; }

  // The message board that was fetched last.
  void SetMansionFarmMessageNum(int number) { messageNum = number; }
  int GetMansionFarmMessageNum() const { return messageNum; }
  void SetMansionFarmMessageTable(std::vector<FarmMessage> messages);
  /// The oldest first.
  const std::vector<FarmMessage>& GetMansionFarmMessageTable() const { return messageTable; }

 private:
  int openType = 0;
  std::string friendName;
  int farmNum = 0, messageNum = 0;
  std::vector<FarmPlotPtr> farmTable, farmOneTable;
  std::vector<FarmSecretState> miluTable, miluDaChenTable;
  FarmFriends friendTable;
  std::vector<FarmMessage> messageTable;
};

namespace YRCacheManager {
YRMansionFarmCacheModel& GetMansionFarmCacheModel();
}  // namespace YRCacheManager
