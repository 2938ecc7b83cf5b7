/*
 * Leads a player into the game and keeps his hero's level and purse. The steps build on each
 * other: `LOGIN` ties the session to an account, `CREATE` gives its hero a name, and `ENTER` adds
 * the session to the realm's players and runs the greetings. An empty name means that there is no
 * hero yet, and the later steps go by that. `grow` and `pay` change the hero for other code; `pay`
 * also sends him, `grow` leaves that to its caller.
 */
#include <algorithm>

#include "realm/Hero.h"
#include "rules/Growth.h"
#include "rules/Names.h"
#include "rules/Tables.h"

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
    },
    true);

const Answer CREATE(+[](Session& session, const C2G_CREATE_ROLE& message) {
  Hero& hero = session.part<Hero>();
  if (!hero.name.empty()) return session.result(RESULT_NAME_TAKEN);
  if (!mayBeCalled(session, message.name)) return;
  hero.name = message.name;
  hero.model = message.model;
  hero.createTime = session.realm.now();
  // Runs once the name, model and time of creation are set, so that what begins here finds a
  // finished hero.
  for (const auto begin : Newcomer::all()) begin(*session.account);
  sendRoles(session);
});

const Answer ENTER(+[](Session& session, const C2G_ENTER_GAME&) {
  if (session.part<Hero>().name.empty()) return;
  session.realm.players.insert(&session);
  sendHero(session);
  for (const auto greet : Welcome::all()) session.realm.run("welcome", [&] { greet(session); });
  // Sent last, after the hero and whatever the greetings send.
  session.send(G2C_ENTER_GAME{session.realm.now()});
});

const Beginning PURSE(+[](Hero& hero) {
  hero.level = 38;
  hero.gold = 1200;
  hero.store_cash = 250'000;
  hero.sacrifice = 12;
});

}  // namespace

void sendHero(Session& session) {
  G2C_HERO_INFO info;
  const engine::Value hero = toValue(session.part<Hero>());
  // The whole hero goes out, field by field as JSON, not just what has changed.
  for (const auto& [name, value] : hero.names()) info.changed.push_back({name, engine::writeJson(value)});
  session.send(info);
}

void grow(Hero& hero, int experience) {
  // Experience counts within the level: 80 and a gain of 50, where 100 are needed, lead to the
  // next level with 30. The loop subtracts the need of the level being left, as `level++` yields
  // the old value.
  hero.experience += experience;
  while (hero.level < TOP_LEVEL && hero.experience >= heroExpOf(hero.level)) hero.experience -= heroExpOf(hero.level++);
  // Matters at the top level, where the loop stops and the surplus is cut to that level's need.
  hero.experience = std::min(hero.experience, heroExpOf(hero.level));
}

bool mayBeCalled(Session& session, const std::string& name) {
  static const NameRules words(tableRows<ForbiddenWord>("Text/forbidden.csv"));
  if (!words.nameFault(name)) return true;
  session.result(RESULT_NAME_BAD);
  return false;
}

bool pay(Session& session, int64_t gold, int64_t coins) {
  Hero& hero = session.part<Hero>();
  // Both sums are checked before either is taken, so a price in gold and coins is paid in full or
  // not at all.
  if (gold < 0 || coins < 0 || hero.gold < gold || hero.store_cash < coins) {
    session.result(hero.gold < gold ? RESULT_NO_DIAMONDS : RESULT_NO_COINS);
    return false;
  }
  hero.gold -= gold;
  hero.store_cash -= coins;
  // Told after the gold has gone, and not for a price in coins alone.
  if (gold) DiamondNews::tell(session, DiamondMove::SPENT, gold);
  sendHero(session);
  return true;
}

std::vector<void (*)(Session&, DiamondMove, int diamonds)>& DiamondNews::all() {
  static std::vector<void (*)(Session&, DiamondMove, int diamonds)> hearers;
  return hearers;
}

}  // namespace realm
