#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/cache/MarriageRecords.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The player's marriage, with what lies before and beside it: the contests for a partner, the couples that
/// the player or others try to part, and the last pages of the marriage lists.
class YRMarriageCacheModel : public ZAVModelBase {
 public:
  struct MarriageInfo : MarriageRecord {
    /// The player's own seeking contest; no start, no contest.
    struct {
      int type = 0;                 // the accepted gender
      std::int64_t start_time = 0;  // server seconds
    } zhaoqin_info;
    std::string rob_info;  // who seeks in the contest that the player has joined
    struct {
      std::string husband, wife;
    } undermine_info;  // the couple that the player tries to part
  };

  // Changes by the server. The first two raise `updateMarriageInfoEvent`.
  void UpdateMarriageInfo(const MarriageRecord& record);
  void UpdateMarriageChangedInfo(const MarriageChange& change);
  void UpdateMarriageRobInfo(MarriageRob contest) { marriage_rob = std::move(contest); }
  void DeleteMarriageRobInfo() { marriage_rob = {}; }
  const MarriageRob& GetMarriageRobInfo() const { return marriage_rob; }
  void UpdateLoversUndermineInfo(UnderminedLovers couple) { undermine_lovers = std::move(couple); }
  /// The partner has a new name.
  void SetCoupleName(std::string_view name);
  /// The player has one.
  void SetMyName(std::string_view name);

  // The marriage.
  bool IsSingle() const;
  /// The partner's name, "" for a single player.
  const std::string& GetMyCouple() const;
  /// Whether the partner is the husband; false for a single player.
  bool IsMyHusband() const { return !IsSingle() && myPart == Part::Wife; }
  const MarriageInfo& GetMarriageInfo() const { return marriage_info; }
  bool BeFoundInMarriageInfo(std::string_view name) const;
  /// Of the player or the partner.
  int GetCoupleSexByName(std::string_view name) const;
  int GetMyIntimacy() const { return marriage_info.intimate_val; }
  /// The name of the intimacy level, "" below the first one.
  std::string_view GetMyExtent() const;
  /// What the intimacy level adds, in words.
  std::string GetMyAdditionCombine() const;

  // Contests and rivalries. Whose they are stands in the marriage's record.
  /// Whether a contest that accepts this gender (2 for all) accepts the player.
  static bool IsGenderFit(int acceptedGender);
  /// Whether the player's own seeking contest runs.
  bool IsZhaoqining() const;
  /// Whether the player has joined somebody's contest.
  bool IsRobing() const { return !marriage_info.rob_info.empty(); }
  bool IsUndermining() const;

  struct PlacedFighter : MarriageFighter {
    int place = 0;  // among all of them, from 1
  };
  struct FighterPage {
    std::vector<PlacedFighter> rows;
    int page = 0;  // the asked one, if there is such a page
    int pageCount = 0;
  };
  /// The suitors of the contest on show. Pages count from 1; with a name to search for, only that player and
  /// the player herself are there.
  FighterPage GetMarriageRobLimit(int page, int rowsPerPage, std::string_view name = "") const;
  /// The same with the rivals of the couple on show.
  FighterPage GetUndermineLoversLimit(int page, int rowsPerPage, std::string_view name = "") const;
  const UnderminedLovers& GetUndermineLoversInfo() const { return undermine_lovers; }

  // The last page of the proposals.
  const ProposalPage& GetProposalInfo() const { return proposals; }
  void UpdateProposalInfo(ProposalPage page) { proposals = std::move(page); }

 private:
  enum class Part : std::uint8_t { None, Husband, Wife };
  Part myPart = Part::None;  // in the last marriage
  MarriageInfo marriage_info;
  MarriageRob marriage_rob;
  UnderminedLovers undermine_lovers;
  ProposalPage proposals;
};

namespace YRCacheManager {
YRMarriageCacheModel& GetMarriageCacheModel();
}  // namespace YRCacheManager
