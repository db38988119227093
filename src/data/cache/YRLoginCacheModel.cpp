/*
 * Keeps the login answer as text by name and cuts the chat server's address into host and port.
 */
#include "data/cache/YRLoginCacheModel.h"

#include <nlohmann/json.hpp>

#include "common/Fields.h"
#include "engine/base/Log.h"

YRLoginCacheModel& YRCacheManager::GetLoginInfoModel() { return Model<YRLoginCacheModel>(); }

ServerAddress::ServerAddress(std::string_view text) {
  const std::size_t colon = text.rfind(':');
  // The last colon parts the port, so "[::1]:8080" gives "[::1]" and 8080; without a colon the
  // whole text is the host.
  host = text.substr(0, colon);
  // An address with colons of its own stands in brackets.
  if (host.starts_with('[') && host.ends_with(']')) host = host.substr(1, host.size() - 2);
  const auto number = colon == text.npos ? 0 : YRUtils::ToNumber(text.substr(colon + 1));
  if (number >= 1 && number <= 65535) port = static_cast<int>(number);
}

void YRLoginCacheModel::UpdateData(const nlohmann::json& obj) {
  // Numbers are stored as their JSON text, so a role flag of 1 and one of "1" both read as "1"
  // later.
  for (const auto& [key, value] : obj.items())
    if (!value.is_null()) table[key] = value.is_string() ? value.get<std::string>() : value.dump();
}

const std::string& YRLoginCacheModel::Get(std::string_view name) const {
  static const std::string none;
  const auto found = table.find(name);
  return found == table.end() ? none : found->second;
}

ServerAddress YRLoginCacheModel::GetChatServerIPAndPort() const {
  WriteLog(Get("conn_cs"));
  return ServerAddress(Get("conn_cs"));
}
