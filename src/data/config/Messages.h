#pragma once

#include <map>
#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// The text of a message that the server names by its id.
struct SystemMessageRow {
  int id;
  int stype;
  std::string content;  // with "{<type>}" for each parameter
};

class YRSystemMessageJsonModel : public Table<SystemMessageRow> {
 public:
  /// The log names an unknown id; no id at all is no fault.
  const SystemMessageRow& GetMessageInfoById(std::string_view id) const;
  const SystemMessageRow& GetMessageInfoById(int id) const;
  const std::string& GetContentByID(const auto& id) const { return GetMessageInfoById(id).content; }
};

/// Small dictionaries of codes and their texts; "8" names the big types of items.
struct DictionaryRow {
  std::string typeid_;
  std::string data;  // a list of records with `code` and `value`
};

class YRDictDefineJsonModel : public Table<DictionaryRow> {
 public:
  /// "" for an unknown code.
  const std::string& GetValueByTypeIdAndCode(int dictionary, int code) const;

  void Index();

 private:
  std::map<std::pair<int, int>, std::string> values;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRSystemMessageJsonModel> system_message{"system_message"};
inline constexpr TableName<YRDictDefineJsonModel> dict_define{"dict_define"};
}  // namespace YRDefine::JSON
