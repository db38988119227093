/*
 * Looks a define up anew at each use; a value of the wrong JSON type gives 0 or an empty text.
 */
#include "define/DataDefine.h"

#include "define/DefinesFile.h"

NumberDefine::operator int() const {
  const nlohmann::json& value = DefinesFile::Get(table, key);
  return value.is_number() ? value.get<int>() : 0;
}

TextDefine::operator std::string_view() const {
  const nlohmann::json& value = DefinesFile::Get(table, key);
  // The view points into the loaded JSON, so nothing is copied.
  return value.is_string() ? std::string_view(value.get_ref<const std::string&>()) : std::string_view();
}
