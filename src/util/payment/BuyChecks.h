#pragma once

#include <cstdint>
#include <functional>
#include <optional>

#include "common/Params.h"

class ZAVLogicExtend;
struct SaleEntry;

/// Can the player pay for it? And what happens when not.
namespace YRDefine::Param {
/// The meter that is to be refilled, one of `YRDefine::recoveryPropConfig`.
inline constexpr ::ParamKey<int> recovery_prop_type{"recovery_prop_type"};
/// For the truce: when the treasure that is being composed will be ready, in server seconds.
inline constexpr ::ParamKey<std::int64_t> compose_cd_time{"compose_cd_time"};
}  // namespace YRDefine::Param

namespace YRUtils {

/// As the tables number them in `type`.
namespace Currency {
inline constexpr int yuanbao = 1, silver = 2;
}

/// When the player has too little, says so; for yuanbao the recharge screen opens. Nobody can pay with an
/// unknown currency.
bool CheckBuyHandler(std::int64_t price, int currency, std::int64_t count = 1);
void YinLiangPoorHandler();
void YuanbaoPoorHandler();

// Windows that refill a meter. Those without a parent open over all screens.
void ShowStengthPoorHandler(ZAVLogicExtend* parent = nullptr);
void ShowJingliPoorHandler(ZAVLogicExtend* parent = nullptr);
void PalaceFightPoorHandler(ZAVLogicExtend* parent);
/// Opens the items that bring a truce, and counts down to `compose_cd_time` if that is not 0.
void OpenTruceItems(ZAVLogicExtend* parent, std::int64_t composedAt = 0);
/// Whether there is energy for a fight; the window opens when not.
bool CheckEnergyHandler(ZAVLogicExtend* parent);

// The window that asks how many. It buys by itself, or tells the number to the function and stays open until
// the caller closes "YRMallBuyNumLogic".
void OpenBuyLogic(int mallItemId, ZAVLogicExtend* parent, std::function<void(int count)> callback = {});
/// To use on a prince what the player holds, or to buy and use it at once.
void OpenBuyOrUseSelector(int mallItemId, std::int64_t prince, std::function<void(int count)> callback,
                          ZAVLogicExtend* parent, bool useOnly);
/// What an activity sells. `good` finds it as it is sold now; nothing once it is not, which closes the
/// window.
void OpenBuyLogicByPloy(std::function<std::optional<SaleEntry>()> good,
                        std::function<void(int count)> callback, ZAVLogicExtend* parent);
/// At the price of a flash sale.
void OpenBuyLogicBySpikePloy(std::function<std::optional<SaleEntry>()> good,
                             std::function<void(int count)> callback, ZAVLogicExtend* parent);

/// Challenges of palace owners that are left today; 0 or less for none.
int GetChallengePalaceOwnerNumHandler();

}  // namespace YRUtils
