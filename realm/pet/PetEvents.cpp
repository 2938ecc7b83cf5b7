/*
 * Leads an account through a chain of pet wishes and a chain of pet questions, and lets it recruit
 * one pet on show each day. The chains keep a row number that moves up by one when a request is
 * settled, and they end where the table has no such row. Recruiting goes through todaysHoop, which
 * renews the offer on a new day before a turn or a challenge uses it. A challenge starts a fight,
 * and settleChallenge later hands out the pet and draws the next.
 */
#include "game/net/PetEvent.h"
#include "realm/aims/Deeds.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/pet/Company.h"
#include "realm/recharge/Recharge.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "rules/PetGrowth.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

constexpr int TURN_COST = 10, FREE_TURNS = 2, CHALLENGES = 3;

// What the pets of an account want, and the pet that may be won today.
struct PetLife {
  static constexpr auto NAME = "petLife";
  int32_t wish = 1, question = 1;
  int64_t day = 0;
  // Kept as the very message that the client gets, so a change to it is both the stored state and
  // the next answer.
  G2C_PET_ENTER_HOOP hoop;
  FIELDS(wish, question, day, hoop)
};

template <class Config>
const Config* configAt(const char* file, int id) {
  // There is one static table for each Config type, filled at the first call. The file name counts
  // only then, so a type must not be used with two files.
  static const auto rows = rowsBy(&Config::Id, tableRows<Config>(file));
  return valueAt(rows, id);
}
const PetPushEventConfig* wishOf(const PetLife& life) {
  return configAt<PetPushEventConfig>("Pet/PetPushEventConfig.csv", life.wish);
}
const PetInteractEventLibConfig* questionOf(const PetLife& life) {
  return configAt<PetInteractEventLibConfig>("Pet/PetInteractEventLibConfig.csv", life.question);
}

// The pet that speaks is one of the hero's.
int speaker(Session& session, int event) {
  const auto& pets = session.part<Company>().pets;
  // The same event picks the same pet while the company stays as it is: event 3 among 4 pets gives
  // 21 % 4 = 1, the second one. Without pets the speaker is 0.
  return pets.empty() ? 0 : pets[size_t(event * 7) % pets.size()].entry;
}

void sendWish(Session& session) {
  const PetLife& life = session.part<PetLife>();
  session.send(wishOf(life) ? G2C_PET_PUSH_EVENT{speaker(session, life.wish), life.wish} : G2C_PET_PUSH_EVENT{});
}
void sendQuestion(Session& session) {
  const PetLife& life = session.part<PetLife>();
  // The 1 added shifts the choice against the wish of the same number: among 4 pets, wish 1 picks
  // index 3 and question 1 picks index 2.
  session.send(questionOf(life) ? G2C_PET_BREAK_OUT_EVENT{speaker(session, life.question + 1), life.question}
                                : G2C_PET_BREAK_OUT_EVENT{});
}

const Answer FULFIL(+[](Session& session, const C2G_PET_PUSH_EVENT_FINISH&) {
  PetLife& life = session.part<PetLife>();
  const PetPushEventConfig* wish = wishOf(life);
  if (!wish) return;
  if (!pay(session, {.materials = wish->condition})) return;
  // The row was fetched before the number moves on, so the prizes below still belong to the wish
  // just paid for.
  ++life.wish;
  award(session, wish->prizes);
  sendWish(session);
});

const Answer ANSWERED(+[](Session& session, const C2G_PET_BREAK_OUT_ANSWER& message) {
  PetLife& life = session.part<PetLife>();
  const PetInteractEventLibConfig* question = questionOf(life);
  // The answer comes from the client. The negative case has to be ruled out before the cast, which
  // would turn it into a huge index.
  if (!question || message.answer < 0 || size_t(message.answer) >= question->answers.size()) return;
  ++life.question;
  // An answer with no prize list of its own earns nothing, but the next question comes all the
  // same.
  award(session, entryOr(question->prizes, message.answer, std::vector<Prize>()));
  sendQuestion(session);
});

// --- recruiting

// Finds another pet than before. One that the hero does not have yet is found more easily.
void lookForPet(Session& session) {
  std::vector<int> pets;
  for (const PetTemplate& pet : usualPets())
    pets.insert(pets.end(), session.part<Company>().find(pet.entry) ? 1 : 8, pet.entry);
  // Pets are drawn from a list of lots, and repeated entries are the weights. These lots add to
  // those above: a usual pet that is called and not yet owned has 8 + 30 = 38.
  for (const auto& called : calledPets(session)) pets.insert(pets.end(), 30, called.entry);
  G2C_PET_ENTER_HOOP& hoop = session.part<PetLife>().hoop;
  // Taken out before the draw, so that a turn cannot show the same pet again. At least one other
  // pet must remain, or the remainder below divides by zero.
  std::erase(pets, hoop.petToShow);
  hoop.petToShow = pets[session.realm.random() % pets.size()];
  hoop.quality = petTemplates().at(hoop.petToShow).Quality;
}

G2C_PET_ENTER_HOOP& todaysHoop(Session& session) {
  PetLife& life = session.part<PetLife>();
  if (session.realm.isNewDay(life.day)) {
    life.hoop = {.turnCost = TURN_COST, .freeHoopCount = FREE_TURNS, .freeBattleCount = CHALLENGES};
    // The hoop has just been reset, so yesterday's pet is forgotten and may be drawn again.
    lookForPet(session);
  }
  return life.hoop;
}

const Answer ENTER(+[](Session& session, const C2G_ENTER_PET_RECRUIT_HOOP&) { session.send(todaysHoop(session)); });

const Answer TURN(+[](Session& session, const C2G_PET_RECRUIT_TURN&) {
  G2C_PET_ENTER_HOOP& hoop = todaysHoop(session);
  if (hoop.freeBattleCount <= 0) return session.result(RESULT_NO_CHALLENGE);  // tomorrow it would be gone
  const bool isFree = hoop.freeHoopCount > 0;
  // What the pet costs is known only after the draw, so the full price must be at hand even if a
  // called pet turns out cheaper.
  if (!isFree && session.part<Bag>().money(DIAMONDS) < TURN_COST) return session.result(RESULT_NO_DIAMONDS);
  lookForPet(session);
  const auto called = calledPets(session);
  const auto* found = findBy(called, &RechargeOffer::Pet::entry, hoop.petToShow);
  // A called pet costs its percentage of the price, rounded down: 25 percent of 10 gives 2.
  if (isFree)
    --hoop.freeHoopCount;
  else
    pay(session, {.diamonds = found ? TURN_COST * found->percent / 100 : TURN_COST});
  session.send(hoop);
});

// Whoever beats it wins it, or its charm when he has one already. Then another one comes along.
FightResult settleChallenge(Session& session, const BattleRecord& record) {
  FightResult result;
  // The pet is read from the record and not from the hoop, which may show another one by now.
  const PetTemplate& pet = petTemplates().at(findBy(record.fighters, &BattleFighter::side, FIGHT_RIGHT)->entry);
  const bool won = record.winner() == FIGHT_LEFT;
  if (won && !takeIn(session, pet))
    result.commonList.itemList.push_back({pet.charm});
  else
    resultAfterFight(session, won ? RESULT_PET_JOINS : RESULT_PET_FLED, {std::to_string(pet.entry)});
  lookForPet(session);
  // The next pet is drawn at once, but the client is told of it only in the steps that follow the
  // fight.
  afterFight(session).push_back([](Session& s) { s.send(todaysHoop(s)); });
  return result;
}

const FightCost A_CHALLENGE(
    "recruit", +[](Session& session, int count) { session.part<PetLife>().hoop.freeBattleCount -= count; });

const Answer CHALLENGE(+[](Session& session, const C2G_PET_RECRUIT_CHALLENGE&) {
  G2C_PET_ENTER_HOOP& hoop = todaysHoop(session);
  if (hoop.freeBattleCount <= 0) return session.result(RESULT_NO_CHALLENGE);
  BattleRecord record = musterHero(session, FIGHT_TYPE_RECRUIT, BattleQueueType::Campaign);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP);
  const int level = session.part<Hero>().level, force = wildForceOf(level, hoop.quality);
  // The opponent's force follows from the hero's level and from the quality that lookForPet stored
  // together with the pet.
  place(record, FIGHT_RIGHT, 2, *fighterOf(battleTables(), hoop.petToShow, level, force));
  record.right.power = force;
  if (!beginFight(session, std::move(record), &settleChallenge)) return;
  // Taken only once the fight has begun, so a refused one costs no challenge.
  A_CHALLENGE.take(session);
  tell(session, Deed::Recruiting);
});

const Answer CALL(+[](Session& session, const C2G_PET_CALL& message) {
  const PetCare& pet = careOf(message.entry);
  // A pet without a soul item cannot be called. This and the check for an owned pet come before
  // the souls are taken.
  if (!pet.soul || session.part<Company>().find(pet.entry)) return;
  if (takeOf(session, pet.soul, pet.souls)) join(session, petTemplates().at(pet.entry));
});

const Welcome GREET([](Session& session) {
  sendWish(session);
  sendQuestion(session);
});

}  // namespace
}  // namespace realm
