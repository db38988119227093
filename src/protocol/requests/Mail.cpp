#include "protocol/requests/Mail.h"

#include <algorithm>

#include "common/Numbers.h"

namespace YRBridge {

/// The mails have no count of their own: every page is full but the last one. Pages behind it, which mails
/// that are gone since have left, are empty.
void Receive(ZAVByteArray& pack, GetMailListMessage_1021& reply) {
  MailPage& page = reply;
  page = pack.Get<MailPage>();
  const std::int64_t before = (std::int64_t{page.pageIndex} - 1) * page.itemsCountPerPage;
  std::int64_t count = page.totalItemsCount - before;
  if (page.pageIndex != page.totalPagesCount) count = std::min<std::int64_t>(count, page.itemsCountPerPage);
  if (page.totalItemsCount == 0) count = page.totalPagesCount = 0;  // whatever the page is called
  page.pageIndex = YRUtils::ToInt(std::int64_t{page.pageIndex} - 1);
  for (; count > 0; --count) reply.mails.push_back(pack.Get<MailRecord>());
}

}  // namespace YRBridge
