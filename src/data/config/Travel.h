#pragma once

#include <string>
#include <string_view>

#include "data/config/Groups.h"

/// The travel maps: a chain of maps, on each a chain of levels, in each a chain of gates to fight at. Every
/// link names the one before it as `pid`, 0 for the first, and the files list them along their chains.

struct TravelMapRow {
  int cid;
  int pid;
  int ntype;         // 1 normal, 2 open for a time only
  std::string icon;  // background of its levels' scene
};

class YRJourneyMapJsonModel : public Table<TravelMapRow> {
 public:
  const std::vector<TravelMapRow>& GetAllMapList() const { return Rows(); }
  const TravelMapRow* GetMapItemDataById(int mapId) const { return Find(mapId); }
  /// Both give 0 when there is none.
  int GetFirstMapId() const;
  int GetMapTypeByMapId(int mapId) const { return (*this)[mapId].ntype; }
};

struct TravelLevelRow {
  int lid;
  int cid;  // its map
  int pid;
  std::string lname;
  std::string loc;  // place on the map, "x,y" from the upper left
  int drop;         // names its flower animation
};

class YRJourneyLevelJsonModel : public Table<TravelLevelRow> {
 public:
  const Selection<TravelLevelRow>& GetAllLevelListByMapId(int mapId) const { return byMap[mapId]; }
  /// 0 when the map has none.
  int GetFirstLevelByMapId(int mapId) const;
  const TravelLevelRow* GetLevelInfoByMapIdAndLevelId(int mapId, int levelId) const;
  const std::string& GetLevelNameById(int levelId) const { return (*this)[levelId].lname; }

  void Index() { byMap.Fill(*this, &TravelLevelRow::cid); }

 private:
  Groups<TravelLevelRow> byMap;
};

struct TravelGateRow {
  int gid;
  int lid;  // its level
  int pid;
  int bid;           // the monster
  std::string drop;  // what it may give, "1025_1,1047_1": the first number of each is an item
};

/// The gate to fight at next is the one that follows the last gate cleared, or 0.
class YRJourneyGateJsonModel : public Table<TravelGateRow> {
 public:
  const Selection<TravelGateRow>& GetAllGatesByLevelId(int levelId) const { return byLevel[levelId]; }
  /// The place in its level, from 1, of the gate that follows this one; 0 after the last.
  int GetPreGateIdxByLevelIdAndGateId(int levelId, int gateId) const;
  const TravelGateRow* GetNextGateInfoByLevelIdAndGateId(int levelId, int gateId) const;

  void Index() { byLevel.Fill(*this, &TravelGateRow::lid); }

 private:
  Groups<TravelGateRow> byLevel;
};

struct TravelLineRow {
  int gid;  // the gate at which it is said
  int idx;
  int pos;           // 0 left, else right
  std::string cont;  // the text
  double t;          // seconds that it stays
};

class YRJourneyDialogJsonModel : public Table<TravelLineRow> {
 public:
  /// In the order in which they are said.
  const Selection<TravelLineRow>& GetDialogListByGateId(int gateId) const { return byGate[gateId]; }

  void Index();

 private:
  Groups<TravelLineRow> byGate;
};

/// When a map that is open for a time only can be seen and played.
struct TravelMapTimeRow {
  int nmid;
  std::string sploydate;  // listed between the starts of two days, "YYYYMMDD-YYYYMMDD"
  std::string sploytime;  // played within this time of each day, "hh:mm-hh:mm"
};

class YRJourneyMapTimeJsonModel : public Table<TravelMapTimeRow> {
 public:
  const std::vector<TravelMapTimeRow>& GetAllMapList() const { return Rows(); }
  /// "" for a map without a time.
  const std::string& GetActivitySploytime(int mapId) const { return (*this)[mapId].sploytime; }
  const TravelMapTimeRow* GetActivitySployData(int mapId) const { return Find(mapId); }
};

namespace YRDefine::JSON {
inline constexpr TableName<YRJourneyMapJsonModel> journeyMap{"journeyMap"};
inline constexpr TableName<YRJourneyLevelJsonModel> journeyLevel{"journeyLevel"};
inline constexpr TableName<YRJourneyGateJsonModel> journeyGate{"journeyGate"};
inline constexpr TableName<YRJourneyDialogJsonModel> journeyDialog{"journeyDialog"};
inline constexpr TableName<YRJourneyMapTimeJsonModel> journeyMapTime{"journeyMapTime"};
}  // namespace YRDefine::JSON
