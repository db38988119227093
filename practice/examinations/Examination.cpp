/*
 * Leads the player through the stages of an examination and keeps her choices as a visitor.
 * OpenExamRoom reads the stage from the end times of the two halves, which EnrolPlayer sets back
 * to 0 and which are set anew when she enters each half. Candidates mixes her score with fixed
 * points for the courtiers; both the list of ranks and MoveIn rely on it, so the places shown and
 * the palace agree. Opening the room after the end clears the visitor, and with her the enrolment,
 * the support and the bet.
 */
#include "practice/examinations/Examination.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <ranges>

#include "practice/Answers.h"
#include "practice/family/Members.h"
#include "practice/friends/People.h"
#include "practice/World.h"

/// Enrolment, those who only watch, and how it ends.
namespace Practice {
namespace {

constexpr int secondsToFights = 60, seats = 2;  // in the highest palace

struct ExamVisitor {
  bool isEnrolled = false;
  std::int32_t supports = 0, betsOn = 0;  // role ids
};

struct Candidate {
  Person person;
  int points;
};
/// The best first. The player stands where her points belong.
std::vector<Candidate> Candidates(Reply& reply) {
  // She goes in first and the sort is stable, so she stands ahead of a courtier with equal points.
  // The courtiers have 360, 300, 240 and so on: with 300 she is second, with 299 third.
  std::vector<Candidate> all{{PersonOf(reply, ""), reply.World<MilitaryExam>().score}};
  int points = 420;
  for (const std::string_view name : courtiers) all.push_back({PersonOf(reply, name), points -= 60});
  std::ranges::stable_sort(all, std::greater(), &Candidate::points);
  return all;
}

void TellRank(Reply& reply) {
  reply.Push(3029, U8(2), Text(std::to_string(reply.World<Player>().officerRank)));
}

/// A player who looks for the examination is made fit for it: an official of high rank whom a great family
/// sends.
void RecommendPlayer(Reply& reply) {
  auto& player = reply.World<Player>();
  player.officerRank = std::max<std::uint8_t>(player.officerRank, 18);
  TellRank(reply);
  // She needs a family before the next line can make her own entry in the house a delegate.
  if (player.family == 0) JoinFamily(reply, reply.World<Families>().all.front());
  MakeDelegate(reply, reply.World<House>().Herself());
}

void OpenExamRoom(Reply& reply) {
  auto& visitor = reply.World<ExamVisitor>();
  const auto& military = reply.World<MilitaryExam>();
  // These go out as numbers, from 0 for Enrolment to 4 for Over, so their order must not change.
  enum Stage { Enrolment, Waiting, Civil, Military, Over };
  if (!visitor.isEnrolled) {
    RecommendPlayer(reply);
    return reply.Add(U8(Enrolment), Text("until eight tonight#in a minute"));
  }
  // This is asked first, because once the civil half is over the last line would answer Military
  // even after the end.
  if (military.IsOver()) {
    visitor = {};  // there is another examination when she comes again
    return reply.Add(U8(Over), Text(fmt::format("20300131#{}#{}#{}", military.score, extraPoints,
                                                military.score + extraPoints)));
  }
  reply.Add(U8(reply.World<CivilExam>().IsOver() || military.IsOn() ? Military : Civil), Text(""));
}

void EnrolPlayer(Reply& reply, std::uint8_t attack, std::uint8_t defence) {
  if (std::clamp<int>(attack, 1, 3) != attack || std::clamp<int>(defence, 1, 3) != defence)
    reply.Problem("a way to fight that nobody knows");
  reply.World<ExamVisitor>().isEnrolled = true;
  // 0 means not yet begun. With the end times of an earlier examination IsOver would hold, and the
  // room would answer Over right after she enrols.
  reply.World<CivilExam>().end = reply.World<MilitaryExam>().end = 0;
  reply.Add(Text("20300131"), Text(fmt::format("{}#0", ExamHalf::Now() + secondsToFights)));
}

void ListEnrolled(Reply& reply, std::string_view /*date*/) {
  std::vector<Bytes> names;
  for (const std::string_view name : courtiers) names.push_back(Text(name));
  if (reply.World<ExamVisitor>().isEnrolled) names.push_back(Text(reply.World<Player>().name));
  reply.Add(List32(names));
}

void RankCandidates(Reply& reply) {
  std::vector<Bytes> rows;
  int ownPlace = 0;
  for (const auto& [one, score] : Candidates(reply)) {
    const int place = static_cast<int>(rows.size()) + 1;
    if (one.id == reply.World<Player>().roleId) ownPlace = place;
    // The extra points are the same for everyone, so the order by score is also the order by
    // total. The last field marks the places that win a seat in the palace.
    rows.push_back({I32(one.id), Text(one.name), I16(one.level), U8(one.gender), Text(one.head), U8(one.vip),
                    U8(one.camp), Text(FamilyName(reply, one.family)), I32(score + extraPoints), I32(score),
                    I32(place), U8(place <= seats)});
  }
  reply.Add(List32(rows), I32(ownPlace));
}

// Backing a candidate.

Bytes ExamFavourite(Reply& reply, const Person& one) {
  return {I32(one.id),
          Text(one.name),
          U8(one.gender),
          I16(one.level),
          Text(one.head),
          U8(one.vip),
          U8(one.camp),
          Text(FamilyName(reply, one.family)),
          I32(RenownOf(reply, one)),
          U8(one.rank)};
}

// The member pointer says whether the support or the bet is meant; both follow the same checks but
// don't affect each other. 0 stands for no choice yet, and a choice stays fixed until the visitor
// is cleared.
void BackCandidate(Reply& reply, std::int32_t ExamVisitor::* choice, std::string_view name) {
  std::int32_t& chosen = reply.World<ExamVisitor>().*choice;
  if (chosen != 0) return reply.Refuse(alreadyDone);
  if (std::ranges::count(courtiers, name) == 0) return reply.Refuse(notAllowed);
  chosen = PersonOf(reply, name).id;
  reply.Add(Text(name), I32(0), I32(0));
}

void ListSupported(Reply& reply) {
  const std::int32_t chosen = reply.World<ExamVisitor>().supports;
  std::vector<Bytes> rows;
  for (const std::string_view name : courtiers) {
    const Person one = PersonOf(reply, name);
    const int place = static_cast<int>(rows.size()) + 1;
    // Falls by 11 from place to place: 79, 68, 57. The candidate she supports gets 1 more, so the
    // first would show 80.
    rows.push_back({ExamFavourite(reply, one), I32(90 - 11 * place + (one.id == chosen)), I32(place)});
  }
  reply.Add(I32(chosen), List32(rows));
}

void ListExamBets(Reply& reply) {
  const std::int32_t chosen = reply.World<ExamVisitor>().betsOn;
  std::vector<Bytes> rows;
  for (const std::string_view name : courtiers) {
    const Person one = PersonOf(reply, name);
    // Made from the level, so it stays the same between requests: level 45 gives 45 % 7 * 12 = 36,
    // or 37 with her bet.
    rows.push_back({ExamFavourite(reply, one), I32(one.level % 7 * 12 + (one.id == chosen))});
  }
  reply.Add(I32(chosen), List32(rows));
}

const Answers examinationAnswers{
    {1600, OpenExamRoom},
    {1601, EnrolPlayer},
    {1602, ListEnrolled},
    {1609, RankCandidates},
    {1611, [](Reply& reply, std::string_view name) { BackCandidate(reply, &ExamVisitor::supports, name); }},
    {1612, [](Reply& reply, std::string_view name) { BackCandidate(reply, &ExamVisitor::betsOn, name); }},
    {1613, ListSupported},
    {1614, ListExamBets},
};

}  // namespace

void MoveIn(Reply& reply) {
  constexpr std::uint8_t highest = 19;
  auto& player = reply.World<Player>();
  auto& people = reply.World<People>();
  player.officerRank = std::min<std::uint8_t>(player.officerRank, highest - 1);
  // Everybody is brought down to 18 before the best are raised to 19. The other way round, the new
  // residents would lose the rank at once.
  for (Person& one : people.all) one.rank = std::min<std::uint8_t>(one.rank, highest - 1);
  // The player's rank is kept in Player and a courtier's in People, so the role id decides which
  // of the two is written.
  for (const Candidate& one : Candidates(reply) | std::views::take(seats))
    (one.person.id == player.roleId ? player.officerRank : people[one.person.name].rank) = highest;
  TellRank(reply);
}

}  // namespace Practice
