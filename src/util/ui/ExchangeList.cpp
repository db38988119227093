/*
 * Runs an exchange from the click on a row to the display of the rewards. An offer that cannot be
 * paid is refused at once; otherwise the request goes out directly or after a question.
 */
#include "util/ui/ExchangeList.h"

#include "common/Fields.h"
#include "common/Notices.h"
#include "util/screens/Dialogs.h"
#include "util/things/Awards.h"

ExchangeList::ExchangeList(std::string_view button) {
  OnRowClick(button, &ExchangeList::Exchange);
  OnReply(YRBridge::SendExchangeMessage_1235, &ExchangeList::OnExchanged);
}

std::int64_t ExchangeList::PriceOf(const ExchangeRow& offer) const {
  // The price is the second part of the material, so "7_200" costs 200.
  return Fields{offer.material, "_"}.Number(1);
}

void ExchangeList::Exchange(const OfferPtr& offer) {
  if (!CanPay(*offer)) return Refuse();
  // The offer is captured by value, since the answer may come long after the click.
  const auto take = [this, offer] { Ask(YRBridge::SendExchangeMessage_1235, offer->id, offer->type, 1); };
  if (AskFirst(*offer).empty()) return take();
  // Text and check are passed as functions, so each call reckons with the present state.
  YRUtils::OpenConfirmBuyLogic(*this, {.text = [this, offer] { return AskFirst(*offer); },
                                       .canPay =
                                           [this, offer] {
                                             if (!CanPay(*offer)) Refuse();
                                             return CanPay(*offer);
                                           },
                                       .answer = take});
}

void ExchangeList::Refuse() {
  // Without a text for the refusal, nothing is shown.
  if (!GetRefusal().empty()) YRUtils::ShowNotice(GetRefusal());
}

void ExchangeList::OnExchanged(const YRBridge::ExchangeMessage_1235& exchanged) {
  YRUtils::PlayAcquireAwardHandler(GetRootLogic(), exchanged.rewards_get);
}
