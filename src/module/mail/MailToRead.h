#pragma once

#include <memory>
#include <string>

#include "common/Params.h"
#include "engine/nodes/CZAVNode.h"
#include "protocol/requests/Mail.h"

using MailPtr = std::shared_ptr<YRBridge::MailRecord>;

namespace YRDefine::Param {
/// To whom the player writes.
inline constexpr ::ParamKey<std::string> write_mail{"write_mail"};
/// The list and the reader change one and the same record.
inline constexpr ::ParamKey<MailPtr> mail_read{"mail_read"};
/// Its row, whose mark the reader changes. It may be gone by then.
inline constexpr ::ParamKey<std::weak_ptr<CZAVNode>> mail_read_datagrid{"mail_read_datagrid"};
}  // namespace YRDefine::Param
