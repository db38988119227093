#pragma once

#include <functional>
#include <memory>
#include <string>

#include "common/Params.h"
#include "protocol/requests/Mail.h"

using MailPtr = std::shared_ptr<YRBridge::MailRecord>;

namespace YRDefine::Param {
/// To whom the player writes.
inline constexpr ::ParamKey<std::string> write_mail{"write_mail"};
/// The list and the reader change one and the same record.
inline constexpr ::ParamKey<MailPtr> mail_read{"mail_read"};
/// Marks its row as read, wherever that stands by then.
inline constexpr ::ParamKey<std::function<void()>> mail_read_datagrid{"mail_read_datagrid"};
}  // namespace YRDefine::Param
