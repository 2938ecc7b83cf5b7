// What players may see of one another.

#include "game/net/PlayerInfo.h"

#include "realm/bonds/CombatTeams.h"
#include "realm/bonds/Marriages.h"
#include "realm/fight/Fight.h"
#include "realm/formation/Formations.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/strength/Strength.h"

namespace realm {
namespace {

// The hero's own pets of a lineup, or of his first one while he has chosen nobody for it.
std::vector<PetRecord> ownPets(Session& session, BattleQueueType queue) {
  std::vector<PetRecord> pets;
  for (const BattleQueueType type : {queue, BattleQueueType::Campaign}) {
    const auto* mode = findBy(session.part<Lineups>().modes, &Lineups::Mode::queueType, type);
    if (!mode || !pets.empty()) continue;
    for (const int32_t entry : mode->pets)
      if (const PetRecord* pet = session.part<Company>().find(entry)) {
        pets.push_back(*pet);
        pets.back().combateForce = powerOf(session, *pet);
      }
  }
  return pets;
}

void addBonds(Session& session, PlayerInfo& info) {
  const CombatTeams::Team* team = combatTeamOf(session.realm, info.roleId);
  if (team) info.superTeamName = team->name;
  info.mateName = mateOf(session.realm, info.roleId);
}

const Answer WHO(+[](Session& session, const C2G_ROLE_INFO& message) {
  if (message.id == heroId(session)) {
    const Hero& hero = session.part<Hero>();
    PlayerInfo own;
    own.roleId = message.id;
    own.roleName = hero.name;
    own.oldName = hero.oldName;
    own.level = hero.level;
    own.VipLevel = hero.VIP_level;
    own.factionID = hero.faction;
    own.factionName = legionName(hero.faction);
    const FormationState formation = formationInUse(session);
    own.formationIndex = formation.type;
    own.formationLevel = formation.level;
    for (const PetRecord& pet : ownPets(session, BattleQueueType::Campaign)) own.force += pet.combateForce;
    own.strength = heroStrength(session);
    own.sexId = sexOfHero(hero.model);
    addBonds(session, own);
    return session.send(G2C_ROLE_INFO{own});
  }
  const auto person = personOf(session.realm, message.id);
  if (!person) return session.result(RESULT_NO_SUCH_PLAYER);
  PlayerInfo info;
  static_cast<PersonRecord&>(info) = *person;
  info.force = person->combateForce;
  info.factionID = person->faction;
  info.oldName = person->oldName;
  info.leads = person->leads;
  info.formationIndex = person->formation;
  info.formationLevel = person->formationLevel;
  info.strength = strengthOf(*person);
  info.sexId = person->sexId;
  addBonds(session, info);
  session.send(G2C_ROLE_INFO{info});
});

const Answer DETAILS(+[](Session& session, const C2G_ROLE_DETAILED_INFO& message) {
  if (message.checkType != BattleTypeInfo) return;
  G2C_ROLE_BATTLE_INFO lineup{.id = message.id};
  if (message.id == heroId(session)) {
    lineup.pets = ownPets(session, message.index);
    for (const ItemRecord& item : session.part<Bag>().all())
      if (item.store == ItemRecord::WORN_BY_PET) lineup.gear.push_back(item);
  } else if (const auto person = personOf(session.realm, message.id)) {
    lineup.gear = petGearOf(*person);
    for (const int entry : person->lineup)
      if (const PetTemplate* pet = valueAt(petTemplates(), entry)) lineup.pets.push_back(newPet(*pet, person->level));
  }
  session.send(lineup);
});

}  // namespace
}  // namespace realm
