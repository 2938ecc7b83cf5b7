#include "realm/Realm.h"

#include <cstdio>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <iterator>

#include "game/net/Login.h"

namespace realm {

std::map<uint16_t, Answer::Entry>& Answer::all() {
  static std::map<uint16_t, Entry> answers;
  return answers;
}
void Answer::add(uint16_t id, Entry entry) { all().emplace(id, std::move(entry)); }

std::vector<Beginning::Entry>& Beginning::all() {
  static std::vector<Entry> beginnings;
  return beginnings;
}

std::vector<void (*)(Session&)>& Welcome::all() {
  static std::vector<void (*)(Session&)> greetings;
  return greetings;
}

std::vector<void (*)(Account&)>& Newcomer::all() {
  static std::vector<void (*)(Account&)> beginnings;
  return beginnings;
}

void Session::result(int code, std::vector<std::string> arguments) { send(G2C_RESULT{code, std::move(arguments)}); }

Realm::Realm(std::string file) : now([] { return int64_t(std::time(nullptr)); }), file_(std::move(file)) {
  std::ifstream stored(file_, std::ios::binary);
  if (!stored) return;
  const auto value = engine::readJson(std::string(std::istreambuf_iterator<char>(stored), {}));
  if (!value) return;
  for (const auto& [name, account] : value->names()) accounts_[name].load(account);
}

Realm::~Realm() { save(); }

void Realm::save() const {
  if (file_.empty()) return;
  engine::Value all = engine::Value::record({});
  for (const auto& [name, account] : accounts_) all.names()[name] = account.save();
  std::error_code error;
  std::filesystem::create_directories(std::filesystem::path(file_).parent_path(), error);
  std::ofstream(file_ + ".new", std::ios::binary) << engine::writeJson(all);
  std::filesystem::rename(file_ + ".new", file_, error);
}

Account& Realm::account(const std::string& name) {
  Account& account = accounts_[name];
  if (std::exchange(account.begun, true)) return account;
  std::vector<const Beginning::Entry*> lacking;
  for (const Beginning::Entry& beginning : Beginning::all())
    if (!account.has(beginning.part)) lacking.push_back(&beginning);
  for (const Beginning::Entry* beginning : lacking) beginning->give(account);
  return account;
}

std::unique_ptr<Session> Realm::enter(std::function<void(std::string body)> out) {
  return std::make_unique<Session>(*this, std::move(out));
}

void Realm::receive(Session& session, const std::string& body) {
  try {
    engine::PacketReader reader(body);
    const uint16_t id = reader.ReadUShort();
    const auto answer = Answer::all().find(id);
    if (answer == Answer::all().end())
      std::fprintf(stderr, "realm: nobody answers message %d\n", id);
    else if (session.account || answer->second.beforeLogin)
      answer->second.run(session, reader);
  } catch (const engine::PacketError&) {
    std::fprintf(stderr, "realm: a packet of %zu bytes is too short\n", body.size());
  }
}

}  // namespace realm
