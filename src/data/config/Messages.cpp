/*
 * Finds message texts by id and dictionary texts by code. Dictionaries hold their entries as JSON
 * text, which Index unpacks into one map keyed by dictionary and code before lookups can succeed.
 */
#include "data/config/Messages.h"

#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "common/Fields.h"
#include "engine/base/Log.h"
#include "platform/tables/TableReader.h"

template struct TableName<YRSystemMessageJsonModel>;
template struct TableName<YRDictDefineJsonModel>;

const SystemMessageRow& YRSystemMessageJsonModel::GetMessageInfoById(std::string_view id) const {
  const SystemMessageRow* message = Find(id);
  if (!message && !id.empty()) WriteLog(fmt::format("wordMsg.json Not Found Message ID : {}", id));
  // An unknown id yields the empty row, so callers always get a valid reference.
  return message ? *message : Empty();
}

const SystemMessageRow& YRSystemMessageJsonModel::GetMessageInfoById(int id) const {
  return GetMessageInfoById(std::to_string(id));
}

void YRDictDefineJsonModel::Index() {
  for (const DictionaryRow& dictionary : *this) {
    const auto id = static_cast<int>(YRUtils::ToNumber(dictionary.typeid_));
    // Exceptions are turned off, so malformed JSON does not throw from the parser.
    for (const auto& entry : nlohmann::json::parse(dictionary.data, nullptr, false)) {
      const TableRecord record(entry);
      // try_emplace keeps the first text when a dictionary repeats a code.
      values.try_emplace({id, static_cast<int>(record.Integer("code"))}, record.Text("value"));
    }
  }
}

const std::string& YRDictDefineJsonModel::GetValueByTypeIdAndCode(int dictionary, int code) const {
  static const std::string none;
  const auto found = values.find({dictionary, code});
  return found == values.end() ? none : found->second;
}
