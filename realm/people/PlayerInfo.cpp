// What players may see of one another.

#include "game/net/PlayerInfo.h"

#include <algorithm>

#include "realm/bonds/CombatTeams.h"
#include "realm/bonds/Marriages.h"
#include "realm/fairy/Fairies.h"
#include "realm/fight/Fight.h"
#include "realm/formation/Formations.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/mounts/Mounts.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/strength/Strength.h"
#include "realm/team/Team.h"
#include "rules/Mounts.h"

namespace realm {
namespace {

// Keeps the order of the gear and takes only what lies in that one store.
std::vector<ItemRecord> wornIn(const std::vector<ItemRecord>& gear, int store) {
  std::vector<ItemRecord> worn;
  std::ranges::copy_if(gear, std::back_inserter(worn), [store](const ItemRecord& item) { return item.store == store; });
  return worn;
}

// Pets know all that their kind can do from the beginning.
PetStanding standingOf(const BattleFighter& fighter, int entry, bool isReserve = false) {
  // A kind that the battle tables do not know gives an empty skill table; the other values still
  // come from the fighter.
  const PetTemplate* kind = valueAt(battleTables().kinds, entry);
  return {.max_hp = fighter.health,
          .attack = fighter.attack,
          .isAltermate = isReserve,
          .skill_table = kind ? kind->SkillList : std::vector<int>()};
}

// A hero's own pets of a lineup, or of his first one while he has chosen nobody for it. The reserves stand last.
G2C_ROLE_BATTLE_INFO lineupOf(Session& hero, BattleQueueType queue) {
  // Pets and standings are filled side by side, so that index i means the same pet in both:
  // whoever reads the lineup counts on that.
  G2C_ROLE_BATTLE_INFO lineup{.id = heroId(hero), .stoneLevels = hero.part<MagicRooms>().levels};
  const auto bring = [&](const std::vector<int32_t>& entries, bool isReserve) {
    for (const int32_t entry : entries) {
      const PetRecord* pet = hero.part<Company>().find(entry);
      // An entry is left out of both lists when the hero has no such pet or no fighter can be made
      // of it.
      const auto fighter = pet ? fighterOf(hero, *pet) : std::nullopt;
      if (!fighter) continue;
      lineup.pets.push_back(*pet);
      // Only the copy gets the full power; the pet in the hero's Company keeps its bare force.
      lineup.pets.back().combateForce = powerOf(hero, *pet);
      lineup.standings.push_back(standingOf(*fighter, entry, isReserve));
    }
  };
  for (const BattleQueueType type : {queue, BattleQueueType::Campaign}) {
    const auto* mode = findBy(hero.part<Lineups>().modes, &Lineups::Mode::queueType, type);
    // The Campaign lineup is tried only while the wanted one has brought no pet. If Campaign
    // itself was wanted, the second round merely finds the same again.
    if (!mode || !lineup.pets.empty()) continue;
    bring(mode->pets, false);
    // Reserves come from the same mode as the pets before them, and never stand alone.
    if (!lineup.pets.empty()) bring(mode->reserves, true);
  }
  // Everything that his pets wear goes along, also what belongs to pets outside this lineup.
  for (const ItemRecord& item : hero.part<Bag>().all())
    if (item.store == ItemRecord::WORN_BY_PET) lineup.gear.push_back(item);
  return lineup;
}

// For somebody whom nobody plays there are no stored lineups: pets, gear and stones are all
// derived from the person, and no pet is marked as a reserve.
G2C_ROLE_BATTLE_INFO lineupOf(const Person& person) {
  G2C_ROLE_BATTLE_INFO lineup{.id = person.roleId,
                              .pets = petsOf(person),
                              .gear = petGearOf(person),
                              .stoneLevels = ratingOf(person).magicStones};
  for (const PetRecord& pet : lineup.pets)
    if (const auto fighter = fighterOf(battleTables(), pet.entry, pet.level, pet.combateForce))
      lineup.standings.push_back(standingOf(*fighter, pet.entry));
  return lineup;
}

// Works by roleId alone, so it serves heroes and residents alike, but info must have its id by
// then. Without a team the team's name stays as it was.
void addBonds(Session& session, PlayerInfo& info) {
  const CombatTeams::Team* team = combatTeamOf(session.realm, info.roleId);
  if (team) info.superTeamName = team->name;
  info.mateName = mateOf(session.realm, info.roleId);
}

const Answer WHO(+[](Session& session, const C2G_ROLE_INFO& message) {
  const auto person = personOf(session.realm, message.id);
  if (!person) return session.result(RESULT_NO_SUCH_PLAYER);
  PlayerInfo info;
  // Copies just the part that both types share; the fields that Person adds have other names in
  // PlayerInfo and follow one by one.
  static_cast<PersonRecord&>(info) = *person;
  info.force = person->combateForce;
  info.factionID = person->faction;
  info.oldName = person->oldName;
  info.formationIndex = person->formation;
  info.formationLevel = person->formationLevel;
  info.sexId = person->sexId;
  // What was taken from the person stands for those whom nobody plays. For a hero of an account
  // the visit replaces formation and force with what his own parts say.
  const bool isHero = visitHero(session.realm, message.id, [&info](Session& hero) {
    const FormationState formation = formationInUse(hero);
    info.formationIndex = formation.type;
    info.formationLevel = formation.level;
    info.strength = heroStrength(hero);
    info.force = 0;
    const G2C_ROLE_BATTLE_INFO lineup = lineupOf(hero, BattleQueueType::Campaign);
    // Reserves do not count: pets of 500 and 400 with a reserve of 300 make a force of 900.
    for (size_t i = 0; i < lineup.pets.size(); ++i)
      if (!lineup.standings[i].isAltermate) info.force += lineup.pets[i].combateForce;
  });
  if (!isHero) info.strength = ratingOf(*person);
  addBonds(session, info);
  session.send(G2C_ROLE_INFO{info});
});

// Unlike WHO, this sends no error: an unknown id, or somebody who has nothing of the kind asked
// for, gets no answer at all.
const Answer DETAILS(+[](Session& session, const C2G_ROLE_DETAILED_INFO& message) {
  const auto person = personOf(session.realm, message.id);
  if (!person) return;
  G2C_ROLE_BATTLE_INFO lineup;
  RoleStrength role;
  int mount = 0;
  // The visit only gathers into the locals above, and the answer goes to the session that asked,
  // not to the one visited.
  const bool isHero = visitHero(session.realm, message.id, [&](Session& hero) {
    if (message.checkType == BattleTypeInfo) lineup = lineupOf(hero, message.index);
    role = heroStrength(hero);
    mount = mountInUse(hero);
  });
  const std::vector<int32_t> mounts = mountsAt(person->level);
  if (!isHero) {
    role = ratingOf(*person);
    // Nobody has chosen a mount for him, so he rides the last one in the list for his level.
    if (!mounts.empty()) mount = mounts.back();
  }
  switch (message.checkType) {
    // The index of the message picks a lineup only for a hero; others have a single one.
    case BattleTypeInfo: return session.send(isHero ? lineup : lineupOf(*person));
    case FairyInfo:
      if (!role.fairy.entryId) return;
      // Works on the local copy, and has to come before the fairy is sent, so that its properties
      // fit the level of this person.
      updateProperties(role.fairy, person->level);
      return session.send(G2C_ROLE_FAIRY_INFO{message.id, role.fairy, wornIn(role.gear, ItemRecord::WORN_BY_FAIRY)});
    case WingInfo:
      if (role.wing.level) session.send(G2C_ROLE_WING_INFO{message.id, role.wing});
      return;
    case RideInfo:
      if (!mounts.empty())
        session.send(G2C_ROLE_RIDE_INFO{message.id, mount, mounts, wornIn(role.gear, ItemRecord::WORN_BY_RIDE)});
      return;
  }
});

}  // namespace
}  // namespace realm
