#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>

#include "platform/settings/Credentials.h"

struct _GCancellable;

/// The secret service of the desktop. It may ask the player to unlock it, so it is spoken to on a thread of
/// its own, and the game never waits long for an answer.
class Keyring final : public CredentialStore {
 public:
  Keyring();
  ~Keyring() override;
  void Save(std::string_view name, std::string_view secret) override;
  std::string Load(std::string_view name) override;

 private:
  std::mutex mutex;  // for all that follows
  std::condition_variable changed;
  std::deque<std::function<void()>> jobs;  // the first one is being done
  std::map<std::string, std::string, std::less<>> known;
  bool ends = false;

  _GCancellable* cancel;
  std::thread worker;

  void Work();
  void Add(std::function<void()> job);
  void Remember(const std::string& name, const char* secret);
};
