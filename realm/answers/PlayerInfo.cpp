// What players may see of one another.

#include "game/net/PlayerInfo.h"

#include "realm/Company.h"
#include "realm/Hero.h"
#include "realm/People.h"
#include "realm/Strength.h"

namespace realm {
namespace {

const Answer WHO(+[](Session& session, const C2G_ROLE_INFO& message) {
  // The hero's own id is tried before the cast, and his answer is read from his current state.
  if (message.id == heroId(session)) {
    const Hero& hero = session.part<Hero>();
    PlayerInfo own;
    own.roleId = message.id;
    own.roleName = hero.name;
    own.level = hero.level;
    own.VipLevel = hero.VIP_level;
    own.strength = heroStrength(session);
    return session.send(G2C_ROLE_INFO{own});
  }
  const Person* person = valueAt(people(), message.id);
  if (!person) return session.result(RESULT_NO_SUCH_PLAYER);
  PlayerInfo info;
  // The assignment through the base copies just the fields that both types share through
  // PersonRecord; force and strength are filled in afterwards.
  static_cast<PersonRecord&>(info) = *person;
  info.force = person->combateForce;
  info.strength = strengthOf(*person);
  session.send(G2C_ROLE_INFO{info});
});

const Answer DETAILS(+[](Session& session, const C2G_ROLE_DETAILED_INFO& message) {
  const Person* person = valueAt(people(), message.id);
  // Other kinds of check and unknown ids get no reply.
  if (!person || message.checkType != BattleTypeInfo) return;
  G2C_ROLE_BATTLE_INFO lineup{.id = message.id, .gear = petGearOf(*person)};
  // The cast's pets have no stored records: each is made from its template at the person's level,
  // and entries without a template are skipped.
  for (const int entry : person->lineup)
    if (const PetTemplate* pet = valueAt(petTemplates(), entry)) lineup.pets.push_back(newPet(*pet, person->level));
  session.send(lineup);
});

}  // namespace
}  // namespace realm
