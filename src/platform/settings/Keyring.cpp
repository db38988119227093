/*
 * Runs the secret service's blocking calls as queued jobs on one worker thread, in the order they
 * were added. Callers and worker share the map of known secrets and the queue under one mutex, and
 * one condition variable announces changes to either.
 */
#include "platform/settings/Keyring.h"

#include <libsecret/secret.h>

#include <chrono>
#include <utility>

using namespace std::chrono_literals;

namespace {

constexpr auto longestWait = 300ms;
constexpr auto longestGoodbye = 1s;

const SecretSchema entrySchema{.name = "palace.password",
                               .flags = SECRET_SCHEMA_NONE,
                               .attributes = {{"name", SECRET_SCHEMA_ATTRIBUTE_STRING}}};

}  // namespace

// The thread starts at once and uses the other members, so it has to stay the last one declared.
Keyring::Keyring() : cancel(g_cancellable_new()), worker([this] { Work(); }) {}

Keyring::~Keyring() {
  {
    std::unique_lock lock(mutex);
    // Saves still waiting get up to a second to finish. After that the cancel breaks off a call in
    // progress, so that join does not hang on it.
    changed.wait_for(lock, longestGoodbye, [this] { return jobs.empty(); });
    ends = true;
  }
  g_cancellable_cancel(cancel);
  changed.notify_all();
  worker.join();
  g_object_unref(cancel);
}

void Keyring::Save(std::string_view name, std::string_view secret) {
  const std::lock_guard lock(mutex);
  // A Load right after this finds the new secret without waiting for the service.
  known.insert_or_assign(std::string(name), std::string(secret));
  Add([this, entry = std::string(name), text = std::string(secret)] {
    if (text.empty())
      secret_password_clear_sync(&entrySchema, cancel, nullptr, "name", entry.c_str(), nullptr);
    else
      secret_password_store_sync(&entrySchema, SECRET_COLLECTION_DEFAULT, "Palace", text.c_str(), cancel,
                                 nullptr, "name", entry.c_str(), nullptr);
  });
}

std::string Keyring::Load(std::string_view name) {
  std::unique_lock lock(mutex);
  if (!known.contains(name)) {
    Add([this, entry = std::string(name)] {
      char* secret =
          secret_password_lookup_sync(&entrySchema, cancel, nullptr, "name", entry.c_str(), nullptr);
      // A missing entry is remembered as "", so the next Load does not ask again.
      Remember(entry, secret ? secret : "");
      secret_password_free(secret);
    });
    // The wait gives up the mutex, which Remember needs. An answer after the 300 ms still lands in
    // the map for a later Load.
    changed.wait_for(lock, longestWait, [&] { return known.contains(name); });
  }
  const auto found = known.find(name);
  return found == known.end() ? "" : found->second;
}

// The caller must hold the mutex.
void Keyring::Add(std::function<void()> job) {
  jobs.push_back(std::move(job));
  changed.notify_all();
}

void Keyring::Remember(const std::string& name, const char* secret) {
  const std::lock_guard lock(mutex);
  known.try_emplace(name, secret);  // what was saved meanwhile is newer
}

void Keyring::Work() {
  std::unique_lock lock(mutex);
  while (true) {
    changed.wait(lock, [this] { return ends || !jobs.empty(); });
    if (ends) return;
    // The job is copied and stays in the queue while it runs, so an empty queue means that all
    // work is done. The mutex is released meanwhile because Remember locks it.
    const std::function<void()> job = jobs.front();
    lock.unlock();
    job();
    lock.lock();
    jobs.pop_front();
    changed.notify_all();
  }
}
