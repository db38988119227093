/*
 * Chooses once, at construction, where passwords are kept: in the keyring when a desktop is
 * present, otherwise in a map that ends with the run.
 */
#include "platform/settings/Credentials.h"

#include <map>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"
#include "platform/settings/Keyring.h"

namespace {

class MemoryStore final : public CredentialStore {
  std::map<std::string, std::string, std::less<>> secrets;

  void Save(std::string_view name, std::string_view secret) override {
    secrets.insert_or_assign(std::string(name), std::string(secret));
  }
  std::string Load(std::string_view name) override {
    const auto found = secrets.find(name);
    // A secret saved as "" therefore reads the same as one that was never saved.
    return found == secrets.end() ? "" : found->second;
  }
};

}  // namespace

Credentials::Credentials() {
  if (The<Desktop>().isPresent)
    store = std::make_unique<Keyring>();
  else
    store = std::make_unique<MemoryStore>();
}
