#include "realm/login/Door.h"

#include <algorithm>
#include <random>

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/files/Ini.h"
#include "game/net/Invitation.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Names.h"

namespace realm {
namespace {

struct Guest {
  explicit Guest(Session&) {}
  bool isInvited = false;
};
const Answer INVITATION(
    +[](Session& session, const C2G_INVITATION& message) {
      session.kept<Guest>().isInvited = message.word == session.realm.invitation;
    },
    Heard::AT_ONCE);

// The address from which a hero was begun. Somebody who begins one hero after the other is put out with all of them.
struct Origin {
  static constexpr auto NAME = "birthplace";
  std::string address;
  FIELDS(address)
};

bool isNamed(const Realm& realm, Account& account, const std::string& from) {
  const std::string &name = account.part<Hero>().name, &origin = account.part<Origin>().address;
  return std::ranges::any_of(
      realm.out, [&](const std::string& who) { return who == from || who == origin || isSameName(who, name); });
}

void tellHost(const std::string& what) { engine::log(engine::LogLevel::Warning, what); }

// Tells the host whom he has put out: a slip in his file would keep out nobody, and he would not know.
void tellWhoIsOut(Realm& realm) {
  std::string names;
  for (auto& [name, account] : realm.accounts())
    if (!name.empty() && isNamed(realm, account, "")) names += (names.empty() ? "" : ", ") + account.part<Hero>().name;
  tellHost(names.empty() ? "no hero of this realm is put out" : "put out: " + names);
}

}  // namespace

std::string newInvitation() {
  constexpr std::string_view SIGNS = "23456789abcdefghjkmnpqrstuvwxyz";
  constexpr int LENGTH = 10;  // nobody finds it by trying, however fast the realm answers
  std::random_device chance;
  std::uniform_int_distribution<size_t> sign(0, SIGNS.size() - 1);
  std::string word;
  while (word.size() < LENGTH) word += SIGNS[sign(chance)];
  return word;
}

std::string invitationIn(std::string_view typed) {
  std::string word = engine::lowerCase(typed);
  std::erase_if(word, [](unsigned char sign) { return sign < 0x80 && !std::isalnum(sign); });
  return word;
}

// Line by line: whoever puts out another one writes a line more.
std::vector<std::string> outIn(std::string_view settings) {
  std::vector<std::string> all;
  while (!settings.empty()) {
    const std::string_view line = settings.substr(0, settings.find('\n'));
    settings.remove_prefix(std::min(line.size() + 1, settings.size()));
    for (const auto& [key, who] : engine::Ini(line).keys(""))
      if (engine::lowerCase(key) == "out" && !who.empty()) all.push_back(who);
  }
  return all;
}

bool isInvited(Session& session) { return session.realm.invitation.empty() || session.kept<Guest>().isInvited; }

bool isOut(Session& session, Account& account) { return isNamed(session.realm, account, session.from); }

bool isPutOut(Realm& realm, int64_t hero) {
  const std::string account = accountOf(realm, hero);
  return !account.empty() && isNamed(realm, realm.account(account), "");
}

void noteOrigin(Session& session) {
  if (session.from.empty()) return;
  session.part<Origin>().address = session.from;
  tellHost(session.part<Hero>().name + " begins to play here, from " + session.from);
}

void putOut(Realm& realm) {
  realm.run("putting out", [&realm] {
    tellWhoIsOut(realm);
    for (Session* each : here(realm))
      if (isOut(*each, *each->account)) {
        each->result(RESULT_PUT_OUT);
        each->end();
      }
  });
}

std::vector<Session*> here(Realm& realm) {
  std::vector<Session*> all = realm.queue;
  all.insert(all.end(), realm.players.begin(), realm.players.end());
  return all;
}

}  // namespace realm
