/*
 * Tells the client about the hero, whole or one property at a time, and keeps the rules for his
 * growth and name. Money lies in the bag and is merged in only for sending. Growing sends nothing
 * by itself, so the caller has to see to that.
 */
#include "realm/role/Hero.h"

#include <algorithm>
#include <map>

#include "game/net/Pay.h"
#include "realm/Corrected.h"
#include "realm/item/Bag.h"
#include "realm/people/Heroes.h"
#include "rules/Growth.h"
#include "rules/Tables.h"

namespace realm {
namespace {

constexpr struct {
  std::string_view property;
  int currency;
} MONEY[] = {{"gold", DIAMONDS}, {"store_cash", COINS}, {"power", STAMINA}, {"legend_powder", POWDER}};

struct Told {  // by their names, as his client knows them
  explicit Told(Session&) {}
  std::map<std::string, int64_t> properties;
};

const Corrected BORN(+[](Hero& hero, int64_t now) { noLater(hero.createTime, now); });

}  // namespace

int currencyOf(std::string_view property) {
  const auto* money = findBy(MONEY, &std::remove_cvref_t<decltype(*MONEY)>::property, property);
  return money ? money->currency : 0;
}

void sendHero(Session& session) {
  G2C_HERO_INFO info;
  engine::Value hero = toValue(session.part<Hero>());
  for (const auto& [property, currency] : MONEY)
    hero.names()[std::string(property)] = session.part<Bag>().money(currency);
  for (auto& [key, kept] : hero.names()["saveRecord"].names())  // each in a list of its own, as all servers do
    kept = engine::Value::list({std::move(kept)});
  hero.names()[RECHARGE_COUNT] = session.part<Hero>().bought;
  for (const auto& [name, value] : hero.names()) info.changed.push_back({name, engine::writeJson(value)});
  session.send(info);
}

void sendStamina(Session& session) {
  session.send(G2C_HERO_INFO{{{"power", std::to_string(session.part<Bag>().money(STAMINA))}}});
}

void tellOfHero(Session& session, const std::string& property, int64_t value) {
  // At the first call try_emplace has already stored the value, so becomes finds no change and
  // only isFirst lets it be sent.
  const auto [told, isFirst] = session.kept<Told>().properties.try_emplace(property, value);
  if (becomes(told->second, value) || isFirst) session.send(G2C_HERO_INFO{{{property, std::to_string(value)}}});
}

// Each level's cost is taken off before the next is compared. If levels 1 and 2 cost 100 and 200,
// 350 points at level 1 end as level 3 with 50.
void grow(Hero& hero, int experience) {
  hero.experience += experience;
  while (hero.level < TOP_LEVEL && hero.experience >= heroExpOf(hero.level)) hero.experience -= heroExpOf(hero.level++);
  // Matters only at TOP_LEVEL, where the loop stops and experience would otherwise pile up.
  hero.experience = std::min(hero.experience, heroExpOf(hero.level));
}

const NameRules& nameRules() {
  static const NameRules words(tableRows<ForbiddenWord>("Text/forbidden.csv"));
  return words;
}

bool mayBeCalled(Session& session, const std::string& name) {
  // A forbidden name is refused before anyone asks whether it is taken, so the player hears one
  // reason.
  const int fault = nameRules().nameFault(name) ? RESULT_NAME_BAD : isNameTaken(session, name) ? RESULT_NAME_TAKEN : 0;
  if (fault) session.result(fault);
  return !fault;
}

std::vector<void (*)(Session&, DiamondMove, int diamonds)>& DiamondNews::all() {
  static std::vector<void (*)(Session&, DiamondMove, int diamonds)> hearers;
  return hearers;
}

}  // namespace realm
