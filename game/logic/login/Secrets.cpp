#include "game/logic/login/Secrets.h"

#include <algorithm>

#include "engine/core/Value.h"
#include "engine/files/Files.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "rules/Secret.h"

namespace {

constexpr auto SECRETS = "accounts.json", COPY = "accounts.json.copy";
constexpr auto OWN = "own realm", VISITS = "visits", GUEST = "guest";  // beside the servers' addresses

// Without his secrets a player could enter none of his heroes any more, so there are two files. A damaged one is kept:
// there may be something in it still.
Value readSecrets(Files& files) {
  for (const char* file : {SECRETS, COPY}) {
    const auto secrets = readJson(files.readOwn(file).value_or(""));
    if (secrets && secrets->isTable()) return *secrets;
    const std::string path = files.writable() + file;
    if (files.replace(path + ".damaged", path)) Log::Error("%s cannot be read", file);
  }
  return {};
}

// Earlier versions kept secrets by the server's address alone, those of visits among them. Such a secret goes on with
// the first realm at that address that asks for it, and no other port hears it. On a visit it does so only for a home
// server whose own secret is as old.
std::string earlierSecret(const Value& all, const std::string& account, const LoginSystem::Server& server,
                          const LoginSystem::Server* home) {
  const std::string& secret = all[server.address][account].text();
  const auto opens = [&](const std::string& place, const std::string& with) {
    return !with.empty() && all[place][account].text() == with;
  };
  if (home && !opens(placeOf(*home), all[home->address][account].text())) return "";
  // It stands at the address of his home, which this secret opens.
  if (home && home->address == server.address) return secret;
  const bool isTaken = std::ranges::any_of(all.names(), [&](const auto& entry) {
    return entry.first.starts_with(server.address + ":") && opens(entry.first, secret);
  });
  return isTaken ? "" : secret;
}

// The servers that one version service names have one host. They get an earlier secret together with the first of them:
// a service that names somebody else's server later learns nothing.
void giveToNamed(Value& all, const std::string& account, const std::string& address, const std::string& secret) {
  for (const LoginSystem::Server& named : LoginSystem::getInstance().servers()) {
    if (secret.empty() || named.address != address) continue;
    Value& kept = all.names()[placeOf(named)].names()[account];
    if (kept.text().empty()) kept = secret;
  }
}

bool keep(Files& files, const Value& all) {
  const std::string text = writeJson(all);
  const auto isWritten = [&](const char* file) {
    return files.readOwn(file) == text || files.write(files.writable() + file, text);
  };
  const bool isKept = isWritten(SECRETS);
  isWritten(COPY);
  return isKept;
}

std::string placeFor(const LoginSystem::Server& server) {
  return isOwnRealm() ? OWN : placeOf(server);  // the port of his own realm is another one at each start
}

}  // namespace

std::vector<std::string> accountsAt(const LoginSystem::Server& server) {
  const Value all = readSecrets(Engine::current().files);
  std::vector<std::string> accounts;
  for (const auto& [account, secret] : all[placeFor(server)].names()) accounts.push_back(account);
  return accounts;
}

std::string secretOf(const std::string& account, const LoginSystem::Server& server, const LoginSystem::Server* home) {
  Files& files = Engine::current().files;
  Value all = readSecrets(files);
  const bool isOwn = !home && isOwnRealm();
  const std::string place = home ? placeOf(server) : placeFor(server);
  std::string secret = (home ? std::as_const(all)[VISITS][placeOf(*home)] : all)[place][account].text();
  if (secret.empty()) {
    secret = isOwn ? all[server.address][account].text() : earlierSecret(all, account, server, home);
    if (!isOwn && !home) giveToNamed(all, account, server.address, secret);
  }
  const bool isNew = secret.empty();
  // A home server may lead the player to ever new places: the secrets for those are made from one that is kept.
  if (isNew && home) {
    Value& kept = all.names()[GUEST];
    const bool isFirst = kept.text().empty();
    if (isFirst) kept = newSecret();
    if (!keep(files, all) && isFirst) return "";
    return engine::sha256(kept.text() + "\n" + placeOf(*home) + "\n" + place + "\n" + account);
  }
  if (isNew) secret = newSecret();
  (home ? all.names()[VISITS].names()[placeOf(*home)] : all).names()[place].names()[account] = secret;
  return keep(files, all) || !isNew ? secret : "";
}
