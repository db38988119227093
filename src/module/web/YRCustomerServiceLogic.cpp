#include "framework/ZAVUILogicExtend.h"

/// Holds the customer-service page; everything on it comes from the layout.
class YRCustomerServiceLogic final : public ZAVUILogicExtend {};
REGISTER_LOGIC(YRCustomerServiceLogic);
