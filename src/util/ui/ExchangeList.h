#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "data/config/Exchanges.h"
#include "framework/lists/RowList.h"
#include "protocol/requests/Exchange.h"

/// The offers of an exchange shop, rows of the table `exchange`: each has a button that takes one of them.
/// Which offers there are, what they look like and what pays for them is each shop's own.
class ExchangeList : public RowList<const ExchangeRow*> {
 protected:
  using OfferPtr = const ExchangeRow*;

  /// The button's name in the row.
  explicit ExchangeList(std::string_view button);

  /// What the player has of the shop's money.
  virtual std::int64_t GetPurse() const = 0;
  virtual std::int64_t PriceOf(const ExchangeRow& offer) const;
  /// The notice for who has too little, where the button does not say so itself.
  virtual std::string_view GetRefusal() const { return ""; }
  /// Shows it, or what helps her.
  virtual void Refuse();
  /// A question before it is paid; "" asks none.
  virtual std::string AskFirst(const ExchangeRow& /*offer*/) const { return ""; }
  /// Shows what she has got.
  virtual void OnExchanged(const YRBridge::ExchangeMessage_1235& exchanged);

  bool CanPay(const ExchangeRow& offer) const { return PriceOf(offer) <= GetPurse(); }
  void Exchange(const OfferPtr& offer);
};
