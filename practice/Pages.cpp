/*
 * Keeps the registered web pages in one list, finds the page for a path, and notes which fields
 * its answer asks for, so that the server can report those left over.
 */
#include "practice/Pages.h"

#include <algorithm>

namespace Practice {
namespace {

// Built on first use, so that a `Pages` object in another file can register whatever the order of
// static initialisation.
std::vector<Page>& PageList() {  // filled before the program starts
  static std::vector<Page> pages;
  return pages;
}

bool PathMatches(std::string_view pattern, std::string_view path) {
  if (pattern.starts_with('*')) return path.ends_with(pattern.substr(1));
  if (pattern.ends_with('*')) return path.starts_with(pattern.substr(0, pattern.size() - 1));
  return path == pattern;
}

}  // namespace

std::string WebRequest::Field(const std::string& name) {
  asked.insert(name);
  const auto found = fields.find(name);
  if (found != fields.end()) return found->second;
  // The problem is only noted; the answer runs on with an empty text.
  problems.push_back(path + " lacks the field " + name);
  return {};
}

void WebRequest::Skip(std::initializer_list<const char*> names) {
  for (const char* name : names) Field(name);
}

Pages::Pages(std::initializer_list<Page> list) { PageList().insert(PageList().end(), list); }

const Page* Pages::Find(std::string_view path) {
  const std::vector<Page>& pages = PageList();
  // Where several patterns match, the one registered first wins.
  const auto found = std::find_if(pages.begin(), pages.end(),
                                  [path](const Page& page) { return PathMatches(page.path, path); });
  return found == pages.end() ? nullptr : &*found;
}

std::string Success(std::string_view resultAsJson) {
  return R"({"code":"0","msg":"","obj":)" + std::string(resultAsJson.empty() ? R"("")" : resultAsJson) + "}";
}

}  // namespace Practice
