// The pets that a team brings into a battle.

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/team/Teams.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

// What a member brings, place by place: empty where no pet stands, and as strong as each pet fights.
std::vector<TeamPet> petsOf(Realm& realm, int64_t member, BattleQueueType queue) {
  // One entry for each place, counted from 0, so that lineupOf and bringMates can index the result
  // by place even when the member brings nobody.
  std::vector<TeamPet> pets(PET_COUNT);
  const bool isHero = visitHero(realm, member, [&](Session& hero) {
    const std::vector<int32_t>& lineup = hero.part<Lineups>().chosenFor(queue).pets;
    for (size_t i = 0; i < std::min(lineup.size(), pets.size()); ++i)
      if (const PetRecord* pet = hero.part<Company>().find(lineup[i]))
        pets[i] = {member, pet->entry, pet->level, powerOf(hero, *pet)};
  });
  if (isHero) return pets;
  const Person person = *personOf(realm, member);
  // A resident has one strength for all his pets, which is split evenly among them: 900 with three
  // pets gives 300 for each. The count is at least 1, so the division cannot be by zero.
  const int count = std::max(1, int(std::ranges::count_if(person.lineup, [](int pet) { return pet != 0; })));
  for (size_t i = 0; i < std::min(person.lineup.size(), pets.size()); ++i)
    if (person.lineup[i]) pets[i] = {member, person.lineup[i], person.level, person.combateForce / count};
  return pets;
}

// The pets of the first member stand where their lineup has them, those of the mates where there is room.
std::vector<TeamPet> lineupOf(Realm& realm, int64_t first, const std::vector<int64_t>& mates, BattleQueueType queue) {
  // With six places, two members bring three pets each, three bring two, and four bring one, which
  // leaves two places empty.
  const size_t share = PET_COUNT / (mates.size() + 1);
  std::vector<TeamPet> lineup = petsOf(realm, first, queue);
  const auto limit = [&](std::vector<TeamPet>& pets) {
    size_t brought = 0;
    // Empty places do not count towards the share. With a share of two and pets in places 1, 3 and
    // 4, those in 1 and 3 stay and place 4 becomes free for a mate.
    for (TeamPet& pet : pets)
      if (pet.member && ++brought > share) pet = {};
  };
  limit(lineup);
  for (const int64_t mate : mates) {
    std::vector<TeamPet> pets = petsOf(realm, mate, queue);
    limit(pets);
    for (const TeamPet& pet : pets) {
      // Looked up anew for each pet, as the one before may have taken the first free place. Member
      // 0 marks a place as free.
      const auto free = std::ranges::find(lineup, 0, &TeamPet::member);
      if (pet.member && free != lineup.end()) *free = pet;
    }
  }
  return lineup;
}

std::vector<int64_t> idsOfComrades(Session& session) {
  std::vector<int64_t> comrades;
  for (const Person& comrade : comradesOf(session)) comrades.push_back(comrade.roleId);
  return comrades;
}

}  // namespace

std::vector<TeamPet> teamLineup(Session& session, BattleQueueType queue) {
  return lineupOf(session.realm, heroId(session), idsOfComrades(session), queue);
}

// A hero in a team whose mates all stay behind goes through bringMates too: his share is then the
// whole lineup, but his assists are cleared.
BattleRecord musterTeam(Session& session, opFightType type, BattleQueueType queue) {
  BattleRecord record = musterHero(session, type, queue);
  if (teamOf(session)) bringMates(session.realm, record, idsOfComrades(session), queue);
  return record;
}

void bringMates(Realm& realm, BattleRecord& record, const std::vector<int64_t>& mates, BattleQueueType queue) {
  const int64_t first = record.left.roleId;
  const auto lineup = lineupOf(realm, first, mates, queue);
  // A fighter's pos counts from 1, the lineup from 0. Pos 0 is tested first, or the index would
  // fall below the lineup. The side is not tested, so the pets of an enemy must come into the
  // record after this call.
  std::erase_if(record.fighters, [&](const BattleFighter& fighter) {
    return fighter.type == OBJECT_TYPE_PET && (fighter.pos == 0 || lineup[size_t(fighter.pos - 1)].member != first);
  });
  record.left.assists.clear();
  record.left.power = 0;
  for (const TeamPet& pet : lineup) record.left.power += pet.combateForce;
  for (const int64_t mate : mates) {
    const BattleRecord his = musterPlayer(realm, mate, queue);
    // Two members may bring pets of the same entry, so the place must also belong to this mate
    // before his fighter is put there.
    for (size_t i = 0; i < lineup.size(); ++i)
      if (const auto* fighter = findBy(his.fighters, &BattleFighter::entry, lineup[i].entry);
          fighter && lineup[i].member == mate)
        place(record, FIGHT_LEFT, int(i) + 1, *fighter);
  }
}

}  // namespace realm
