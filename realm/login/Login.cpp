#include "realm/role/Hero.h"

namespace realm {
namespace {

void sendRoles(Session& session) {
  const Hero& hero = session.part<Hero>();
  G2C_ROLE_LIST list;
  if (!hero.name.empty()) list.roles.push_back({hero.name, hero.level, hero.model});
  session.send(list);
}

const Answer LOGIN(
    +[](Session& session, const C2G_LOGIN& message) {
      if (message.account.empty()) return session.result(RESULT_NAME_BAD);
      session.name = message.account;
      session.account = &session.realm.account(message.account);
      sendRoles(session);
      if (session.realm.loss) session.result(session.realm.loss);
    },
    true);

const Answer CREATE(+[](Session& session, const C2G_CREATE_ROLE& message) {
  Hero& hero = session.part<Hero>();
  if (!hero.name.empty()) return session.result(RESULT_NAME_TAKEN);
  const std::string name(trimmed(message.name));
  if (!mayBeCalled(session, name)) return;
  hero.name = name;
  hero.model = message.model;
  hero.createTime = session.realm.now();
  sendRoles(session);
});

const Answer ENTER(+[](Session& session, const C2G_ENTER_GAME&) {
  if (session.part<Hero>().name.empty()) return;
  session.realm.players.insert(&session);
  sendHero(session);
  for (const auto greet : Welcome::all()) session.realm.run("welcome", [&] { greet(session); });
  session.send(G2C_ENTER_GAME{session.realm.now()});
  if (!session.realm.isSaved) session.result(RESULT_NOT_SAVED);
});

}  // namespace
}  // namespace realm
