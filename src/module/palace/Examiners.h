#pragma once

#include "common/Fields.h"
#include "data/config/Examiners.h"
#include "data/config/Levels.h"
#include "module/palace/PalaceChallenge.h"

/// Whom the player fights in a challenge; an empty row when the tables don't know.
inline const ExaminerRow& ExaminerOf(PalaceChallenge challenge) {
  const OfficialRankRow& rank = ModelManager::GetJsonModel(YRDefine::JSON::official_rank)[challenge.rank];
  const Fields examiners{rank.examiner, "|"};
  return ModelManager::GetJsonModel(
      YRDefine::JSON::officialExaminer)[examiners.Number(static_cast<std::size_t>(challenge.difficulty))];
}
