#pragma once

#include <any>
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>
#include <vector>

#include "practice/Answers.h"

/// The player's family, as all screens of the family see it. She begins as the second head of the Plum Court,
/// so that she has the officers' buttons and can still leave. `Player::family` is 0 while she has none.
namespace Practice {

/// Families by their ids: hers at first, one that she founds, and the others from the third on.
namespace FamilyId {
inline constexpr std::int32_t plumCourt = 71, herOwn = 72, lotus = 101, crane = 102;
}

/// The posts of its members; the first two lead.
inline constexpr std::uint8_t leader = 1, secondHead = 2, directLine = 3, sideLine = 4, ordinary = 9;

/// What has become of her wish to speak for the family at court, as the protocol tells it.
enum class Application : std::uint8_t { None = 0, Waiting = 1, Accepted = 2, Rejected = 3 };

struct Member {
  std::string name;  // "" is the player herself
  std::uint8_t post = ordinary;
  std::int32_t given = 0, givenYesterday = 0;
  std::int64_t joined = 0;  // in server seconds
  Application application = Application::None;
  std::int64_t delegateUntil = 0;  // once it is accepted
  std::int32_t givenToday = 0;
};

struct FamilyApplication {
  std::string name;
  std::int64_t time = 0;
};

/// A line of its history; the kinds are those of the protocol.
struct FamilyMoment {
  std::int16_t kind;
  std::int64_t time;
  std::string from, to, ext;
};

struct House {
  std::int32_t id = 71;
  std::string name = "Plum Court", password = "plum123", announcement = "Tea at nine.";
  std::uint8_t level = 5;
  std::int32_t power = 40'000, funds = 620'000, warValue = 320;
  std::int64_t restUntil = 0;  // after an upgrade, in server seconds
  std::vector<Member> members;
  std::vector<FamilyApplication> applicants;
  std::vector<FamilyMoment> history;  // the newest first
  std::uint8_t voteStatus = 0;        // 1 the members vote, 2 the result shows, 3 it waits to be confirmed

  // The player's own.
  std::int32_t contribution = 4200, contributionLeft = 3600;
  std::map<int, int> skills{{10, 5}, {11, 3}, {12, 1}};
  struct Blessing {
    std::uint8_t times = 0;  // today
    std::int64_t until = 0;
  };
  std::map<int, Blessing> blessings;  // by building

  House() : House(FamilyId::plumCourt) {}
  /// With those at court who belong to it.
  explicit House(std::int32_t family);
  Member& Herself();
  Member* Find(std::string_view member);
  std::int32_t Delegates() const;

  /// What its houses remember. Another family has records of its own, which may begin with what its `House`
  /// says: `reply.World<House>().Get<WishTree>()`.
  template <class Record>
  Record& Get() {
    std::any& kept = records[typeid(Record)];
    if (!kept.has_value()) {
      if constexpr (std::is_constructible_v<Record, const House&>)
        kept = Record(*this);
      else
        kept = Record();
    }
    return std::any_cast<Record&>(kept);
  }

 private:
  std::map<std::type_index, std::any> records;
};

/// What every family shows of itself.
struct Family {
  std::int32_t id;
  std::string name, leader;
  std::uint8_t level, camp;
  std::int16_t members;
  std::int32_t power;
  bool hasApplied = false;
};
struct Families {
  std::vector<Family> all;
  Families();
  Family* Find(std::int32_t id);
};
/// The most powerful first, the player's own among them as it stands now.
std::vector<Family> FamiliesByPower(Reply& reply);
/// "" for none.
std::string FamilyName(Reply& reply, std::int32_t id);

// Coming and going. Each tells the client.
void JoinFamily(Reply& reply, const Family& family);
void FoundFamily(Reply& reply, std::string_view name, std::string_view password,
                 std::string_view announcement);
void LeaveFamily(Reply& reply);
/// Somebody else becomes a member.
void Welcome(Reply& reply, std::string_view name);

/// Contribution is earned by gifts and tasks, and spent in the family's shops.
void GiveContribution(Reply& reply, std::int32_t amount);
bool PayContribution(Reply& reply, std::int32_t amount);
/// The same for an offer of its shop, which a limit such as "Family level 5" keeps for grown families.
bool PayInFamilyShop(Reply& reply, std::string_view limit, std::int32_t amount);
/// The family's power, funds, level or announcement have changed.
void ShowFamily(Reply& reply);
void Remember(Reply& reply, std::int16_t kind, std::string_view from, std::string_view to = "",
              std::string_view ext = "");

}  // namespace Practice
