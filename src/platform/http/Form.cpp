/*
 * Writes a form's fields as one URL-encoded text, in the order of the map, that is, sorted by
 * name.
 */
#include "platform/http/Form.h"

#include <fmt/format.h>

std::string UrlEncode(std::string_view text) {
  constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~";
  std::string encoded;
  // Works byte by byte: a space becomes "%20", and "é" in UTF-8 becomes "%C3%A9".
  for (const char letter : text) {
    if (plain.find(letter) != plain.npos)
      encoded += letter;
    else
      encoded += fmt::format("%{:02X}", static_cast<unsigned char>(letter));
  }
  return encoded;
}

std::string EncodeForm(const Form& form) {
  std::string text;
  for (const auto& [name, value] : form) {
    if (!text.empty()) text += '&';
    text += UrlEncode(name) + '=' + UrlEncode(value);
  }
  return text;
}
