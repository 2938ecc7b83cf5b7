#include "realm/role/Hero.h"

#include <algorithm>

#include "rules/Growth.h"
#include "rules/Names.h"
#include "rules/Tables.h"

namespace realm {

void sendHero(Session& session) {
  G2C_HERO_INFO info;
  const engine::Value hero = toValue(session.part<Hero>());
  for (const auto& [name, value] : hero.names()) info.changed.push_back({name, engine::writeJson(value)});
  session.send(info);
}

void grow(Hero& hero, int experience) {
  hero.experience += experience;
  while (hero.level < TOP_LEVEL && hero.experience >= heroExpOf(hero.level)) hero.experience -= heroExpOf(hero.level++);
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
  if (gold < 0 || coins < 0 || hero.gold < gold || hero.store_cash < coins) {
    session.result(hero.gold < gold ? RESULT_NO_DIAMONDS : RESULT_NO_COINS);
    return false;
  }
  hero.gold -= gold;
  hero.store_cash -= coins;
  if (gold) DiamondNews::tell(session, DiamondMove::SPENT, gold);
  sendHero(session);
  return true;
}

std::vector<void (*)(Session&, DiamondMove, int diamonds)>& DiamondNews::all() {
  static std::vector<void (*)(Session&, DiamondMove, int diamonds)> hearers;
  return hearers;
}

}  // namespace realm
