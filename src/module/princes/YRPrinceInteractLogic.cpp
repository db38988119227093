/*
 * Passes the prince it was opened for on to the gift window, while the buttons for chat and random
 * only bring the notice that the function is not enabled.
 */
#include "module/princes/PrinceOf.h"
#include "module/princes/Views.h"
#include "util/Screen.h"

/// What one can do together with a prince.
class YRPrinceInteractLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);

  void RegisterCallback() override {
    OnClick("btn_gift", [this] { YRUtils::OpenOver(*this, UIView::UIPrinceGift, Param::prince(prince)); });
    for (const char* closed : {"btn_chat", "btn_random"})
      OnClick(closed, [] { YRUtils::ShowNotice("function_not_enabled"); });
  }
};
REGISTER_LOGIC(YRPrinceInteractLogic);
