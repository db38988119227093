#include "platform/texts/XMLManager.h"

#include "engine/base/Game.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/texts/TextTables.h"

namespace {

struct DeliveredTexts : TextTables {
  DeliveredTexts() : TextTables(The<Folders>().resources / "texts") {}
};

/// What patches have changed or added since; of one run, as the writable folder is one player's.
struct PatchedTexts : TextTables {
  PatchedTexts() : TextTables(The<Folders>().writable / "texts") {}
};

}  // namespace

namespace XMLManager {

std::string_view GetString(std::string_view key, std::string_view table) {
  const std::string* text =
      FileUtil::GetLoadFromWriteablePath() ? The<PatchedTexts>().Find(key, table) : nullptr;
  if (!text) text = Library<DeliveredTexts>().Find(key, table);
  return text ? std::string_view(*text) : "";
}

}  // namespace XMLManager
