#pragma once

#include "realm/fight/Muster.h"

namespace realm {

// In contests and wars nobody who lives here is too weak for a hero, however far he has come. Whoever meets him there
// is as strong as he is, less half of what he has beyond most heroes of his level: he wins the more often, the better
// he looks after his pets. Nobody brings more pets than he has, or whoever leaves the weak ones at home would always
// win. Elsewhere they may have so many per cent of that strength.
void opposeInContest(BattleRecord& record, const Person& person, int percent = 100);
int raiderForce(Session& hero, int pets);  // how strong somebody is who comes to rob his mine, where so many defend it
// In a tournament that holds for veterans, each of whom is a match for one of the other side: some are a little
// stronger, others weaker. People have bet on them: whom version 1.7.2 has drawn, and not this one, stays as he was.
std::vector<int64_t> rivalsOf(Realm& realm, const std::vector<int64_t>& side);  // how strong they have to be
void strengthen(std::vector<Person>& side, const std::vector<int64_t>& rivals, bool isOfNow);
inline constexpr int WITHOUT_SKILLS = 93;         // per cent of that, where a hero of then has combined skills
void lineUp(Person& person, int formationLevel);  // who may know no formation elsewhere

// Where players are matched by chance, each pet of the stronger one fights as weakly as those of the other.
void opposeAsEquals(BattleRecord& record, const BattleRecord& other);
// How well somebody who lives here does in a war, per cent. In each one others are at their best: else the same ones
// would win, whatever players do.
int formOf(int64_t person, int64_t war);
// Two who live here meet in a war as equals, but for their form. Where a player fights, nobody is made equal.
void opposeInWar(Realm& realm, BattleRecord& record, const BattleRecord& other, int64_t war);
// The lord of a legion's dungeon is a match for each of its members.
struct FairMatch {
  int pets = 0, force = 0;  // so many at most, and so strong is each
};
FairMatch fairMatch(const BattleRecord& record);

// Bring whoever has that number to the right. Somebody who lives here is a match, as in a contest; another player comes
// as he is to a war, and is an equal where chance has brought them together. There it also matters who attacks.
void opposeWarrior(Realm& realm, BattleRecord& record, int64_t id, BattleQueueType queue);
void opposeAsMet(Realm& realm, BattleRecord& record, int64_t id, BattleQueueType queue, bool heroAttacks);

}  // namespace realm
