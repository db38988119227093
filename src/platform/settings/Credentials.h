#pragma once

#include <memory>
#include <string>
#include <string_view>

/// A place that keeps secrets by name. "" is no secret: saving it removes the entry.
class CredentialStore {
 public:
  virtual ~CredentialStore() = default;
  virtual void Save(std::string_view name, std::string_view secret) = 0;
  virtual std::string Load(std::string_view name) = 0;
};

/// The passwords that the player asked to remember. They lie in the desktop's keyring; where there is none,
/// and in tests, they last for this run.
class Credentials {
 public:
  Credentials();
  void Save(std::string_view name, std::string_view secret) { store->Save(name, secret); }
  std::string Load(std::string_view name) { return store->Load(name); }

 private:
  std::unique_ptr<CredentialStore> store;
};
