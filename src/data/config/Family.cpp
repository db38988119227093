#include "data/config/Family.h"

#include "common/Fields.h"

bool YRFamilyUitls::CheckHasThePower(int post, int power) {
  const Fields powers{ModelManager::GetJsonModel(YRDefine::JSON::league_role)[post].spower, ","};
  return std::find(powers.begin(), powers.end(), std::to_string(power)) != powers.end();
}

bool YRFamilyUitls::HasPowerToPromotionOrDemotionTo(int post, int targetPost) {
  return CheckHasThePower(post, FamilyPower::appoint) && post < targetPost;
}
