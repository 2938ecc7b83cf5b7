// The palace of riddles, on Sunday evenings. All who are inside look for the same stairs: the doors stay as they are
// until the palace closes, so that whoever falls finds his way up again.

#include "game/net/PuzzlePalace.h"

#include <algorithm>
#include <optional>

#include "realm/Changed.h"
#include "realm/Corrected.h"
#include "realm/calendar/Calendar.h"
#include "realm/item/Prizes.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Calendar.h"
#include "rules/PuzzlePalace.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// REST follows a door that led to another floor, LONG_REST one that led nowhere.
constexpr int GATHERING = 60, CLOSING = 60, REST = 5, LONG_REST = 15;  // seconds
constexpr size_t WANDERERS = 6;

// A resident inside.
struct Wanderer {
  int64_t id = 0;
  int32_t floor = 1, x = 0, y = 0;
  FIELDS(id, floor, x, y)
};

// What all players share of an evening.
struct Evening {
  static constexpr auto NAME = "palaceEvening";
  int64_t day = 0, until = 0;  // up to when the residents have walked
  std::vector<Wanderer> others;
  // Extends the message by the holder's id. When the record is sent, only the message part goes
  // out and the id stays here.
  struct Best : G2C_PUZZLE_PALACE_RECORD {
    int64_t id = 0;
    FIELDS(name, body, floor, id)
  } best;
  FIELDS(day, until, others, best)
};

// How far a hero has come on his last evening there.
struct Climb {
  static constexpr auto NAME = "palaceClimb";
  int64_t day = 0;  // 0: he has never been here
  // The highest floor of the evening, and the floor of the last prize handed out. Falling lowers
  // the floor but not the best, so earned prizes stay due.
  int32_t floor = 1, best = 1, claimed = 0;
  // Points in time, not durations: the hero's own gust and the doors are free again once these
  // have been reached.
  int64_t mySkill = 0, restEnd = 0;
  // Two places for found skills, each holding a skill's Id, or 0 when free.
  std::vector<int32_t> getSkill{0, 0};
  std::vector<PalaceBuff> buffs;
  FIELDS(day, floor, best, claimed, mySkill, restEnd, getSkill, buffs)
};

struct Visit {
  explicit Visit(Session&) {}
  // The stage last told to the client, or -1 for none. PLAY tells him again when it differs from
  // the present one.
  int stage = -1;
  std::string seen;  // the people on his floor, as the client knows them
  Turn turn;         // to look at them again
};

const std::map<int, PalacePrizeFloor>& prizeFloors() {
  static const auto rows = rowsBy(&PalacePrizeFloor::floor, tableRows<PalacePrizeFloor>("PuzzlePalace/floors.csv"));
  return rows;
}
const std::map<int, PalaceSkill>& skills() {
  static const auto rows = rowsBy(&PalaceSkill::Id, tableRows<PalaceSkill>("PuzzlePalace/skills.csv"));
  return rows;
}

// --- the evening

struct Time {
  PalaceStage stage;
  int64_t begin, end;  // of the evening, and of the stage
};

std::optional<Time> timeOf(const Realm& realm) {
  const CalendarRow& row = calendarRow("PUZZLEPALACE");
  // Seconds since the evening began; below zero there is none, and callers get nothing. For a row
  // of 30 minutes the palace gathers up to second 60, is open up to second 1740 and closes at
  // 1800.
  const int since = row.since(realm.localTime());
  if (since < 0) return {};
  const int64_t begin = realm.now() - since, end = begin + row.minutes * 60;
  if (since < GATHERING) return Time{PALACE_GATHERING, begin, begin + GATHERING};
  if (realm.now() < end - CLOSING) return Time{PALACE_OPEN, begin, end - CLOSING};
  return Time{PALACE_CLOSING, begin, end};
}

// 1 leads up, -1 down, and 0 back into the same hall.
int behind(const Realm& realm, int floor, int door) {
  // The six possible orders, so behind the doors of a hall there is always one way up, one down
  // and one back.
  constexpr int ORDERS[][PALACE_DOORS] = {{1, 0, -1}, {1, -1, 0}, {0, 1, -1}, {0, -1, 1}, {-1, 0, 1}, {-1, 1, 0}};
  // The doors are not stored but worked out again from the day, the floor and the beginning, which
  // gives all players the same result all evening. Day 7 and floor 3 make 703, so floors must stay
  // below 100 to keep days apart. This needs a running evening, and a door within range.
  const uint32_t luck = luckOf(uint32_t(realm.today() * 100 + floor), timeOf(realm)->begin);
  return ORDERS[std::mt19937(luck)() % std::size(ORDERS)][door];
}

void standSomewhere(Realm& realm, Wanderer& other) { other.y = 500 + int(realm.random() % 220); }

// Residents guess better than a coin, and worse than who remembers the doors.
void wander(Realm& realm, Evening& evening, Wanderer& other) {
  // One draw for one second: 0 and 1 lead up, 2 leads down, 3 to 19 only shift the resident within
  // the hall, and the rest leave him standing. That is about one floor gained in 100 seconds. At
  // the top, 0 to 2 only shift him too.
  const uint32_t lot = realm.random() % 100;
  if (lot < 3 && other.floor < PALACE_TOP) {
    other.floor = std::max(1, other.floor + (lot < 2 ? 1 : -1));
    standSomewhere(realm, other);
    const Person& person = residentsAtFirst().at(other.id);
    // A tie does not count: whoever reached the floor first keeps the record.
    if (other.floor > evening.best.floor) evening.best = {{person.roleName, person.body, other.floor}, other.id};
  } else if (lot < 20) {
    standSomewhere(realm, other);
  }
}

// Residents walk on even when nobody looks.
Evening& evening(Realm& realm) {
  Evening& evening = realm.common().part<Evening>();
  const auto time = timeOf(realm);
  // Outside the hours the last evening is returned as it was, so its record can still be shown.
  if (!time) return evening;
  if (evening.day != realm.today()) {
    // Replaces the whole evening, the record included. The walk starts after the gathering, when
    // the doors open.
    evening = {.day = realm.today(), .until = time->begin + GATHERING};
    for (const auto& [id, person] : residents(realm)) {
      if (!person.isOnline || evening.others.size() == WANDERERS) continue;
      // Side by side by their place in the list: the first stands at 70, the sixth at 570.
      evening.others.push_back({.id = id, .x = 70 + 100 * int(evening.others.size())});
      standSomewhere(realm, evening.others.back());
    }
  }
  // During the closing the clock stops at its beginning, so residents stand still like the
  // players.
  const int64_t until = time->stage == PALACE_CLOSING ? time->end - CLOSING : realm.now();
  // Makes up for the time since the last call, second by second: after ten quiet minutes each
  // resident takes 600 steps here. Whatever reads the residents or the record should therefore
  // come through this function.
  for (; evening.until < until; ++evening.until)
    for (Wanderer& other : evening.others) wander(realm, evening, other);
  return evening;
}

// --- the hero's climb

// The next prize that he has earned, and not had yet; nothing: there is none.
const PalacePrizeFloor* duePrize(const Climb& climb) {
  // The first prize floor above the last one claimed. With prizes at 5 and 10, 5 claimed and a
  // best of 12, it is 10; after that there is none.
  const auto next = prizeFloors().upper_bound(climb.claimed);
  return next != prizeFloors().end() && next->first <= climb.best ? &next->second : nullptr;
}
bool claim(Session& session) {
  Climb& climb = session.part<Climb>();
  const PalacePrizeFloor* due = duePrize(climb);
  if (!due) return false;
  // Moving this up is what brings the next prize in turn, and what ends the loop in claimAll.
  climb.claimed = due->floor;
  award(session, due->prize);
  return true;
}

// What nobody has asked for is given at the end, or when the player comes back.
void claimAll(Session& session) {
  while (claim(session)) {
  }
}

Climb& tonight(Session& session) {
  Climb& climb = session.part<Climb>();
  if (session.realm.isNewDay(climb.day)) {
    // Must come before the reset, which wipes the best floor and with it the claim to prizes of
    // the earlier evening.
    claimAll(session);
    // Only the day is carried over, which isNewDay has brought up to date; hasBeenHere relies on
    // it.
    climb = {.day = climb.day};
  }
  return climb;
}

bool has(Session& session, std::string_view buff) {
  const PalaceBuff* held = findBy(session.part<Climb>().buffs, &PalaceBuff::key, std::string(buff));
  // Expired buffs stay in the list until the next one is given, so being in it is not enough.
  return held && held->end > session.realm.now();
}

bool hasBeenHere(Session& session) { return session.realm.isToday(session.part<Climb>().day); }

// The gates are shut before the end, but for whoever has been inside.
bool mayEnter(Session& session) {
  const auto time = timeOf(session.realm);
  return time && (hasBeenHere(session) || session.realm.now() < time->begin + PALACE_ENTRY_MINUTES * 60);
}

// Declared ahead because the stay needs it as its farewell, while it asks in turn whether the hero
// is in that stay.
void tell(Session& session);
const Stay IN_PALACE{.left = &tell};

void tell(Session& session) {
  const auto time = timeOf(session.realm);
  Visit& visit = session.kept<Visit>();
  const Climb& climb = session.part<Climb>();
  visit.stage = time ? time->stage : -1;
  if (!isIn(session, IN_PALACE) || !time)
    return session.send(G2C_PUZZLE_PALACE{.activityEndTime = time && hasBeenHere(session) ? time->end : 0});
  session.send(G2C_PUZZLE_PALACE{.inside = true,
                                 .activityStage = time->stage,
                                 .activityEndTime = time->end,
                                 .curFloor = climb.floor,
                                 .bestFloor = climb.best,
                                 .havePrize = duePrize(climb) != nullptr,
                                 .mySkill = climb.mySkill,
                                 .getSkill = climb.getSkill,
                                 .restEnd = climb.restEnd});
}

// The other players on his floor.
std::vector<Session*> playersBeside(Session& session) {
  std::vector<Session*> beside;
  for (Session* player : session.realm.players)
    if (player != &session && isIn(*player, IN_PALACE) && player->part<Climb>().floor == session.part<Climb>().floor)
      beside.push_back(player);
  return beside;
}

std::vector<MapPerson> around(Session& session) {
  std::vector<MapPerson> here;
  const auto show = [&here](MapPerson person, int32_t x, int32_t y) {
    // Drops all of a person's status but the team part.
    person.status &= STATUS_TYPE_TEAM;
    person.x = x;
    person.y = y;
    here.push_back(std::move(person));
  };
  for (Session* player : playersBeside(session)) {
    // The place comes from the id, so a player stands still from one look to the next and causes
    // no needless update. Id 1234 stands at 70 + 234 = 304 and 500 + 139 = 639.
    const int64_t id = heroId(*player);
    show(standing(*player), 70 + int(id % 500), 500 + int(id % 219));
  }
  for (const Wanderer& other : evening(session.realm).others)
    if (other.floor == session.part<Climb>().floor)
      if (const auto person = personOf(session.realm, other.id)) show(asMapPerson(*person), other.x, other.y);
  return here;
}

void tellWhatChanged(Session& session) {
  sendChanged(session, session.kept<Visit>().seen, G2C_PUZZLE_PALACE_PEOPLE{around(session)});
}
void tellPeople(Session& session) {
  // Forgets what the client has seen, so that the list goes out in full after a change of floor.
  session.kept<Visit>().seen.clear();
  tellWhatChanged(session);
}

void findSkill(Session& session) {
  Climb& climb = session.part<Climb>();
  const auto free = std::ranges::find(climb.getSkill, 0);
  // With both places taken nothing is found; otherwise the chance is one in two.
  if (free == climb.getSkill.end() || session.realm.random() % 2) return;
  // The first row is never drawn: of 5 rows, those at 1 to 4 can come. The table needs at least
  // two.
  const PalaceSkill& found =
      std::next(skills().begin(), 1 + long(session.realm.random() % (skills().size() - 1)))->second;
  *free = found.Id;
  session.result(RESULT_PALACE_FOUND, {found.name});
}

// Moves the hero up or down. He may end where he was, and is told that, too.
void move(Session& session, int by) {
  Climb& climb = session.part<Climb>();
  // The cloak turns the way down into a way nowhere, which also brings the longer rest.
  if (by < 0 && has(session, PALACE_CLOAK_BUFF)) by = 0;
  const int floor = std::clamp(climb.floor + by, 1, PALACE_TOP);
  // The change that really took place. A way down on floor 1 is held at 1 and gives 0, so it is
  // treated like a door back into the same hall.
  const int way = floor - std::exchange(climb.floor, floor);
  way > 0 ? session.result(RESULT_PALACE_UP, {std::to_string(floor)})
          : session.result(way < 0 ? RESULT_PALACE_DOWN : RESULT_PALACE_NOWHERE);
  if (!has(session, PALACE_HASTE_BUFF)) climb.restEnd = session.realm.now() + (way ? REST : LONG_REST);
  // A skill can be found only on a floor higher than any before this evening, so falling and
  // climbing again brings none.
  if (floor > climb.best) {
    climb.best = floor;
    // Lets the residents catch up first, so the hero is measured against their present record.
    Evening& all = evening(session.realm);
    const Hero& hero = session.part<Hero>();
    if (floor > all.best.floor) all.best = {{hero.name, hero.model, floor}, heroId(session)};
    findSkill(session);
  }
  tell(session);
  tellPeople(session);
}

// Whether the hero may do something inside; else he is told why not.
bool mayAct(Session& session) {
  if (!isIn(session, IN_PALACE)) return false;
  const auto time = timeOf(session.realm);
  if (time && time->stage == PALACE_OPEN) return true;
  session.result(time && time->stage == PALACE_GATHERING ? RESULT_PALACE_WAIT : RESULT_PALACE_ENDED);
  return false;
}

const Answer DOOR(+[](Session& session, const C2G_PUZZLE_PALACE_DOOR& message) {
  const Climb& climb = session.part<Climb>();
  // The range is checked here because behind uses the door as an index without looking.
  if (message.door < 0 || message.door >= PALACE_DOORS || !mayAct(session)) return;
  if (message.floor != climb.floor) return;  // an impatient tap, or a gust has come between
  if (climb.floor == PALACE_TOP) return session.result(RESULT_PALACE_TOP);
  if (climb.restEnd <= session.realm.now()) move(session, behind(session.realm, climb.floor, message.door));
});

const Answer CLEAR(+[](Session& session, const C2G_PUZZLE_PALACE_CLEAR&) {
  Climb& climb = session.part<Climb>();
  // Without a rest to end there is nothing to buy. All refusals come before the payment.
  if (!mayAct(session) || climb.restEnd <= session.realm.now()) return;
  if (climb.floor == PALACE_TOP) return session.result(RESULT_PALACE_TOP);
  if (!pay(session, {.diamonds = PALACE_CLEAR_COST})) return;
  climb.restEnd = 0;
  tell(session);
});

const Answer PRIZE(+[](Session& session, const C2G_PUZZLE_PALACE_PRIZE&) {
  // One prize for one request; the answer says whether another is due.
  if (isIn(session, IN_PALACE) && claim(session)) tell(session);
});

// --- skills

// Gusts blow neither at the foot nor at the top.
bool hasGusts(int floor) { return floor > 1 && floor < PALACE_TOP; }
bool canFall(Session& session) { return hasGusts(session.part<Climb>().floor) && !has(session, PALACE_CLOAK_BUFF); }
void fall(Session& session, const std::string& by) {
  // Has no lower bound of its own: callers ask canFall first, which keeps the floor from dropping
  // below 1. The best floor and the rest stay untouched.
  --session.part<Climb>().floor;
  session.result(RESULT_PALACE_BLOWN, {by});
  tell(session);
  tellPeople(session);
}

void blow(Session& session) {
  int fallen = 0;
  // The list is made before anybody falls, so the changing floors do not disturb the loop. Those
  // with a cloak are neither moved nor counted.
  for (Session* player : playersBeside(session)) {
    if (!canFall(*player)) continue;
    fall(*player, session.part<Hero>().name);
    ++fallen;
  }
  for (Wanderer& other : evening(session.realm).others) {
    if (other.floor != session.part<Climb>().floor || !hasGusts(other.floor)) continue;
    --other.floor;
    ++fallen;
  }
  session.result(RESULT_PALACE_GUST, {std::to_string(fallen)});
  tell(session);
  tellPeople(session);
}

void giveBuff(Session& session, const std::string& key) {
  static const auto rows = rowsBy(&PalaceBuffConfig::key, tableRows<PalaceBuffConfig>("PuzzlePalace/buffs.csv"));
  auto& buffs = session.part<Climb>().buffs;
  const int64_t now = session.realm.now();
  const PalaceBuff* running = findBy(buffs, &PalaceBuff::key, key);
  // Worked out before the old entry is erased, since running points into that list.
  const int64_t end = prolonged(running ? running->end : 0, now, rows.at(key).seconds);
  std::erase_if(buffs, [&](const PalaceBuff& buff) { return buff.key == key || buff.end <= now; });
  buffs.insert(buffs.begin(), {key, end});
  session.send(G2C_PUZZLE_PALACE_BUFFS{buffs});
}

const Answer SKILL(+[](Session& session, const C2G_PUZZLE_PALACE_SKILL& message) {
  Climb& climb = session.part<Climb>();
  // Index 0 is the hero's own gust, while 1 and 2 are the places of found skills; hence the size
  // itself is allowed.
  if (message.index < 0 || message.index > int(climb.getSkill.size()) || !mayAct(session)) return;
  if (message.index == 0) {
    if (climb.mySkill > session.realm.now()) return;
    if (!hasGusts(climb.floor) || around(session).empty()) return session.result(RESULT_INSTANCE_NO_NEED);
    // Set before the gust, because blow sends the climb to the client and the new waiting time
    // must be in it.
    climb.mySkill = session.realm.now() + PALACE_SKILL_REST;
    return blow(session);
  }
  int32_t& place = climb.getSkill[size_t(message.index - 1)];
  // The client also names the skill it means. If the place holds another one by now, nothing is
  // used up.
  const PalaceSkill* skill = place && place == message.found ? valueAt(skills(), place) : nullptr;
  if (!skill || (skill->kind == PALACE_HASTE && has(session, PALACE_HASTE_BUFF))) return;
  if (skill->kind == PALACE_ROPE && climb.floor == PALACE_TOP) return session.result(RESULT_PALACE_TOP);
  if (skill->kind == PALACE_BREATH && climb.restEnd <= session.realm.now())
    return session.result(RESULT_INSTANCE_NO_NEED);
  // The skill is spent only here, after every refusal above, so one that would be of no use is
  // kept.
  place = 0;
  if (!skill->buff.empty()) giveBuff(session, skill->buff);
  // The rope works during a rest too, because move does not ask about it. It also tells the
  // client, so nothing is left to do here.
  if (skill->kind == PALACE_ROPE) return move(session, 1);
  if (skill->kind == PALACE_BREATH || skill->kind == PALACE_HASTE) climb.restEnd = 0;
  tell(session);
});

// --- in and out

const Answer RECORD(+[](Session& session, const C2G_PUZZLE_PALACE_RECORD&) {
  session.send<G2C_PUZZLE_PALACE_RECORD>(evening(session.realm).best);
  if (!isIn(session, IN_PALACE)) tell(session);  // he may come back
});

const Answer ENTER(+[](Session& session, const C2G_PUZZLE_PALACE_ENTER& message) {
  if (!message.enter) return leaveStay(session, IN_PALACE);
  // While the evening runs, a refusal means that the gates have shut; otherwise there is no
  // evening at all.
  if (!mayEnter(session)) return session.result(timeOf(session.realm) ? RESULT_PALACE_ENDED : RESULT_PALACE_SHUT);
  if (!enterStay(session, IN_PALACE)) return;
  // tonight renews the climb on a new day, so it has to come before the two messages that show the
  // floor.
  session.send(G2C_PUZZLE_PALACE_BUFFS{tonight(session).buffs});
  tell(session);
  tellPeople(session);
});

const Calls GATES(
    "PUZZLEPALACE", +[](Session& session) { return ActivityCall{.waits = mayEnter(session)}; }, &mayEnter);

// Now and then a resident has a gust left for the hero.
void beBlown(Session& session) {
  constexpr int SELDOM = 120;  // seconds, about
  // The first resident found on the floor is enough: several of them do not raise the chance.
  const Wanderer* other = findBy(evening(session.realm).others, &Wanderer::floor, session.part<Climb>().floor);
  if (other && canFall(session) && session.realm.random() % SELDOM == 0)
    fall(session, residentsAtFirst().at(other->id).roleName);
}

const Beat PLAY(+[](Session& session) {
  Visit& visit = session.kept<Visit>();
  const auto time = timeOf(session.realm);
  // Stands before the question whether he is inside, so that those who left early get their prizes
  // too. Once all are claimed it does nothing.
  if (!time) claimAll(session);
  if (!isIn(session, IN_PALACE)) return;
  if (!time) {
    session.result(RESULT_PALACE_OVER, {std::to_string(session.part<Climb>().best)});
    return leaveStay(session, IN_PALACE);
  }
  // Tells a hero who has done nothing himself that the doors have opened or closed.
  if (time->stage != visit.stage) tell(session);
  if (visit.turn.comes(session)) tellWhatChanged(session);
  if (time->stage == PALACE_OPEN) beBlown(session);
});

}  // namespace

}  // namespace realm
