#pragma once

#include <cstdint>
#include <string>

#include "net/Request.h"
#include "platform/bytes/Wire.h"

/// The timed quiz. There is one kind, 1.
namespace YRBridge {

inline constexpr QueryRequest<1580, std::int16_t> SendQuizEntry_1580;
struct QuizEntry_1580 {
  std::int16_t answer_type;
  std::int32_t next_answer_time;  // in server seconds; 0 when the quiz is over
};

inline constexpr Request<1581, std::int16_t> SendQuizExit_1581;

/// Answers a question: the kind, the question, and whether the answer is the right one (1) or not (0).
inline constexpr Request<1582, std::int16_t, std::int32_t, std::uint8_t> SendQuizAnswer_1582;
struct QuizAnswer_1582 {
  std::int32_t score;  // -1 when the answer came too late
  std::int16_t num_right, num_total;
  std::int16_t points_total;
  std::int32_t rank;
};

inline constexpr QueryRequest<1583, std::int16_t> SendQuizRanking_1583;
struct QuizRanking_1583 {
  struct Player {
    std::int32_t role_id;
    std::string role_name;
    std::uint8_t gender;
    std::string head_info;
    std::uint8_t vip_level;
    std::uint8_t camp_id;
    std::int16_t points;
    std::int16_t num_total, num_right;
    std::int32_t rank;
  };
  std::int16_t points_total;  // the player's own
  std::int32_t rank;
  Counted<std::int32_t, Player> datas;  // in no order
};

// What the server tells those who take part: the question with the leaders, their own state, and the award.
struct QuizQuestion_3200 {
  struct Leader {
    std::int32_t role_id;
    std::string role_name;
    std::uint8_t gender;
    std::string head_info;
    std::uint8_t vip_level;
    std::uint8_t camp_id;
    std::string dress_info;  // costume
    std::int16_t points;
  };
  std::int32_t next_time, start_time, end_time;
  std::int16_t answer_type;
  std::int16_t question_num;  // in all
  std::int16_t span_time;     // seconds for each
  std::int16_t question_remain;
  std::int32_t cur_question_id;
  std::uint8_t bInTime;            // 1 while it can be answered
  std::int32_t next_new_question;  // in server seconds
  Counted<std::uint8_t, Leader> leaders;
};
struct QuizProgress_3201 {
  std::int16_t points;
  std::int32_t rank;
  std::int16_t num_right, num_answered;
  std::string str_questions_done;  // "<question>_<1 for right>", joined by ","
};

/// No screen sends it, and nobody reads an answer.
inline constexpr Request<1853, std::int16_t> SendQuizUnused_1853;

}  // namespace YRBridge
