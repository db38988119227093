#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The great examination of the highest palace: first with the brush, then with the sword. Times are in
/// server seconds, scores are points.
namespace YRBridge {

// Enrolment.

/// With one of three ways to attack and one of three to defend.
inline constexpr Request<1601, std::uint8_t, std::uint8_t> SendExamEnrolment_1601;
struct ExamEnrolment_1601 {
  std::string date;
  std::string times;  // joined by "#", first when the fights begin
};
/// Who is enrolled for the day, written as "20300131"?
inline constexpr QueryRequest<1602, std::string_view> SendExamCandidatesQuery_1602;
struct ExamCandidates_1602 {
  Counted<std::int32_t, std::string> names;
};

// With the brush.

/// The server also pushes it whenever the next question comes.
struct CivilQuestion {
  std::int32_t time_start, time_end;
  std::int16_t answer_type;
  std::int16_t total_question_num;
  std::int16_t time_span;  // seconds for a question
  std::int16_t remain_count;
  std::int32_t cur_question_id;
  std::string cur_answers;          // which option stands in which place, "3#1#4#2"; option 1 is right
  std::uint8_t b_in_time;           // whether the examination is on
  std::int32_t next_question_time;  // 0 with the last one
};
struct CivilProgress {
  std::int16_t total_score;
  std::int32_t rank;
  std::int16_t correct_answer_count, answered_questions_count;
  std::string str_ext;  // the answers so far, "question_place", joined by ","
};
inline constexpr QueryRequest<1603> SendCivilExamEntry_1603;
struct CivilExamEntry_1603 {
  CivilQuestion question;
  CivilProgress progress;
};
/// Answers a question with one of its places, from 1.
inline constexpr Request<1605, std::int32_t, std::uint8_t> SendCivilExamAnswer_1605;
struct CivilExamAnswer_1605 {
  CivilQuestion question;
  CivilProgress progress;
  std::int32_t cur_question_score;
};
inline constexpr Request<1604> SendCivilExamExit_1604;
struct CivilExamResult_3204 {
  std::int32_t score;
};

// With the sword.

inline constexpr QueryRequest<1606> SendMilitaryExamEntry_1606;
struct MilitaryExamEntry_1606 {
  std::int32_t score, streak, end;
};
/// Fights the candidate of that name.
inline constexpr Request<1607, std::string_view> SendMilitaryExamFight_1607;
struct MilitaryExamFight_1607 {
  std::string opponent;
  std::uint8_t isWon;
  std::int64_t battle;
  std::int32_t points;  // of this fight
  std::int32_t streak, restsUntil, score;
};
/// The hall has closed because the examination is over.
inline constexpr Request<1615> SendMilitaryExamExit_1615;
struct MilitaryExamResult_3205 {
  std::int32_t total, military, extra;
  std::uint8_t unused;
};
struct MilitaryExamCandidates_3206 {
  struct Candidate {
    std::int32_t role_id;
    std::string role_name;
    std::uint8_t role_gender;
    std::string fashion_info;  // pieces joined by "_", first the dress
  };
  Counted<std::int32_t, Candidate> candidates;
};
/// A fight that somebody else has begun.
struct MilitaryExamChallenge_3207 {
  std::string opponent;
  std::uint8_t isWon;
  std::int32_t points, score, streak, restsUntil;
};
/// The player's own fights, the last one first.
inline constexpr QueryRequest<1608> SendMilitaryExamFightsQuery_1608;
struct MilitaryExamFights_1608 {
  struct Fight {
    std::string role_name;
    std::int32_t score;
  };
  Counted<std::int32_t, Fight> fights;
};
inline constexpr QueryRequest<1610> SendMilitaryExamOpponentsQuery_1610;
struct MilitaryExamOpponents_1610 {
  struct Candidate {
    std::int32_t role_id;
    std::string role_name;
    std::uint8_t role_gender;
    std::string role_head;
    std::int32_t min_attack, max_attack;
    std::int16_t role_lv;
    std::uint8_t camp_id, vip_lv;
    std::string family_name;
    std::uint8_t be_challenged_num;
  };
  Counted<std::int32_t, Candidate> candidates;
};

// How it ends.

inline constexpr QueryRequest<1609> SendExamRanking_1609;
struct ExamRanking_1609 {
  struct Candidate {
    std::int32_t role_id;
    std::string role_name;
    std::int16_t role_lv;
    std::uint8_t role_gender;
    std::string role_head;
    std::uint8_t vip_lv, camp_id;
    std::string family_name;
    std::int32_t total_score, wuju_score;
    std::int32_t place;
    std::uint8_t is_promoted;
  };
  Counted<std::int32_t, Candidate> candidates;
  std::int32_t ownPlace;
};

// Those who watch.

/// A candidate as supporters and betters know her.
struct ExamFavourite {
  std::int32_t role_id;
  std::string role_name;
  std::uint8_t role_gender;
  std::int16_t role_lv;
  std::string role_head;
  std::uint8_t vip_lv, camp_id;
  std::string family_name;
  std::int32_t renown_num;
  std::uint8_t rank_idx;  // official rank
};
/// Supports the candidate of that name.
inline constexpr Request<1611, std::string_view> SendExamSupport_1611;
inline constexpr QueryRequest<1613> SendExamSupportQuery_1613;
struct ExamSupportState_1613 {
  struct Candidate {
    ExamFavourite person;
    std::int32_t support_num;
    std::int32_t place;  // among the supported
  };
  std::int32_t chosen;  // role id; 0: nobody yet
  Counted<std::int32_t, Candidate> candidates;
};
/// Bets on the candidate of that name.
inline constexpr Request<1612, std::string_view> SendExamBet_1612;
inline constexpr QueryRequest<1614> SendExamBetQuery_1614;
struct ExamBetState_1614 {
  struct Candidate {
    ExamFavourite person;
    std::int32_t bet_num;
  };
  std::int32_t chosen;
  Counted<std::int32_t, Candidate> candidates;
};

}  // namespace YRBridge
