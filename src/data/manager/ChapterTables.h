#pragma once

#include <fmt/format.h>

#include <map>
#include <string_view>

#include "data/config/Groups.h"
#include "engine/base/Game.h"
#include "platform/tables/TableReader.h"

/// A kind of table that each chapter of the story has for itself, "<name>_<chapter>". It is read when the
/// player first comes near the chapter, and kept. A chapter without one has an empty table, and is looked for
/// again.
template <class Row>
struct ChapterTable {
  Table<Row> rows;
  Groups<Row> groups;  // by what its readers ask for
};

template <class Row, class Key>
const ChapterTable<Row>& ReadChapterTable(std::string_view name, int chapterId, Key groupedBy) {
  auto& chapters = Library<std::map<int, ChapterTable<Row>>>();
  ChapterTable<Row>& chapter = chapters[chapterId];
  auto& [rows, groups] = chapter;
  if (rows.Size() > 0) return chapter;
  const std::string table = fmt::format("{}_{}", name, chapterId);
  const TableLoad load(table);
  rows.Load(FullPathOfTable(table));
  groups.Fill(rows, groupedBy);
  return chapter;
}
