/*
 * Instantiates the family's table names and decides what a post may do, from the list of powers in
 * its row.
 */
#include "data/config/Family.h"

#include "common/Fields.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRLeagueRoleJsonModel>;
template struct TableName<YRLeagueLevelJsonModel>;
template struct TableName<YRJudianTplJsonModel>;
template struct TableName<YRCollageQuestionJsonModel>;
template struct TableName<YRLeagueBuildingJsonModel>;
template struct TableName<YRLeagueBuildingLevelJsonModel>;
template struct TableName<YRLeaguePracticeLevelJsonModel>;
template struct TableName<YRLeagueAssignmentJsonModel>;
template struct TableName<YRWishTreeJsonModel>;
template struct TableName<YRCollageAnswerJsonModel>;
template struct TableName<YRUnionLotteryJsonModel>;

// Compares whole fields, so power 3 isn't found in "13,17".
bool YRFamilyUitls::CheckHasThePower(int post, int power) {
  const Fields powers{ModelManager::GetJsonModel(YRDefine::JSON::league_role)[post].spower, ","};
  return std::find(powers.begin(), powers.end(), std::to_string(power)) != powers.end();
}

// The target must stand strictly below the holder: with the appointing power, post 2 can give post
// 3, but neither 2 nor 1.
bool YRFamilyUitls::HasPowerToPromotionOrDemotionTo(int post, int targetPost) {
  return CheckHasThePower(post, FamilyPower::appoint) && post < targetPost;
}
