/*
 * Drops the stored parameters of the team screens by key; a key that is not stored is passed over.
 */
#include "common/Params.h"

namespace YRUtils {

void ClearParmsAboutTeamLogic() {
  for (const std::string_view key :
       {"PreSelectedTeamRolePosIndex", "IsShowingTeamInfoOfPlayerSelf", "SelectedRoleCardInfo",
        "bagLogicOpenedFrom", "equipCardInfoLogicOpenedFrom", "lineup_cardmodel_tobe_change"})
    The<ParamStore>().values.erase(key);
}

}  // namespace YRUtils
