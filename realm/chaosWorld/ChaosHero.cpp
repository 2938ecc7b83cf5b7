// The way into the world of chaos and out of it, and what heroes use there.

#include "realm/chaosWorld/ChaosHero.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/Pause.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/map/Map.h"
#include "realm/people/Gone.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/skyTower/SkyTower.h"
#include "realm/team/Team.h"
#include "rules/Calendar.h"
#include "rules/Tables.h"

namespace realm {
namespace {

const Gated<C2G_ROBBER_TEST_ENTER, C2G_ROBBER_ENTER, C2G_ROBBER_LOTTERY> GATE(GuideFuncDefine::FIELD_FUNC_HUNDUN);

int64_t punishedUntil(Session& session) { return session.part<Hero>().saveRecord[ROBBER_PUNISHMENT].whole(); }

const Sample KNOWN_THERE(+[](ChaosHero& hero) { hero.wasSpared = true; });

// Guilt and potions add up, and may last longer than a visit. All other effects end with it.
void limitVisit(ChaosHero& hero, int64_t now) {
  const int64_t visit = now + configRobber::visitMinutes * 60;
  noLater(hero.until, visit);
  noLater(hero.wrathUntil, visit);
  noLater(hero.guiltUntil, now + WEEK);
  noLater(hero.potionUntil, now + WEEK);
  noLater(hero.awaySince, now);
  for (RobberBuff& buff : hero.buffs) noLater(buff.end, visit);
  for (RobberCooldown& tool : hero.tools) noLater(tool.end, now + configRobber::toolSeconds);
  for (ChaosHero::Killer& killer : hero.killers) noLater(killer.time, now);
}
const Corrected VISITS(&limitVisit);
const Corrected BANISHED(+[](Hero& hero, int64_t now) {
  noLater(hero.saveRecord, ROBBER_PUNISHMENT, now + LONGEST_BANISHMENT * 60);
});

const LetsGo KILLERS(+[](ChaosHero& hero, const LetsGo::IsGone& isGone) {
  std::erase_if(hero.killers, [&](const ChaosHero::Killer& killer) { return isGone(killer.id); });
});

int heroesIn(Realm& realm, const ChaosHero& place) {
  return int(std::ranges::count_if(realm.players,
                                   [&](Session* player) { return player->part<ChaosHero>().isInRoomOf(place); }));
}

// --- the way in

// 0 when the hero may go there.
int refusal(Session& session, const RobberConfig* area, int kind, int room) {
  if (!area || kind < 1 || kind > area->kinds() || room < 1 || room > chaosRoomsOf(area->mapId))
    return RESULT_CHAOS_SHUT;
  const Hero& hero = session.part<Hero>();
  if (area->mapId == LATER_BROKEN_AREA && contains(hero.closedFunctions, std::string(LATER_BROKEN_SWITCH)))
    return RESULT_CHAOS_SHUT;
  if (hero.level < area->level || (hero.level > area->high && !matesOf(session).empty())) return RESULT_CHAOS_LEVEL;
  if (bestFloorOf(session) < area->towerFloor) return RESULT_CHAOS_TOWER;
  if (punishedUntil(session) > session.realm.now()) return RESULT_CHAOS_BANISHED;
  const Prize key = robberKey(area->mapId, kind);
  return session.part<Bag>().count(key.entry) < key.count ? RESULT_CHAOS_TOKENS : 0;
}

// A member of the hero's team who is too weak for that area, or so strong that it would be too easy.
std::optional<Person> misfit(Session& session, const RobberConfig& area) {
  for (Person& mate : matesOf(session))
    if (mate.level < area.level || mate.level > area.high) return std::move(mate);
  return {};
}

// Whether the hero may go there; else he is told why not. Before he chooses his lineup, his client itself looks at his
// tokens, and leads him to more, and at the levels of his team, and tells which of them fit.
bool mayGo(Session& session, int area, int kind, int room, bool pays = true) {
  const RobberConfig* row = valueAt(robberAreas(), area);
  const int reason = refusal(session, row, kind, room);
  const bool knows = reason == RESULT_CHAOS_TOKENS || reason == RESULT_CHAOS_LEVEL;
  if (reason && (pays || !knows)) return session.result(reason), false;
  const auto mate = pays ? misfit(session, *row) : std::nullopt;
  if (mate) session.result(RESULT_CHAOS_MISFIT, {mate->roleName});
  return !mate;
}

const Answer ROOMS(+[](Session& session, const C2G_ROBBER_QUERY_COPYMAP& message) {
  if (!robberAreas().contains(message.map_id)) return;
  G2C_ROBBER_QUERY_COPYMAP answer{.map_id = message.map_id};
  for (int room = 1; room <= chaosRoomsOf(message.map_id); ++room) {
    const int people = int(chaosRoom(session.realm, message.map_id, room).dwellers.size()) +
                       heroesIn(session.realm, {.area = message.map_id, .room = room});
    answer.roomList.push_back({people, robberEffect(people + 1)});
  }
  session.send(answer);
});

const Answer TEST(+[](Session& session, const C2G_ROBBER_TEST_ENTER& message) {
  if (session.part<ChaosHero>().area) return session.result(RESULT_WAR_ELSEWHERE);
  if (mayGo(session, message.area, message.kind, message.room, false))
    session.send(G2C_ROBBER_TEST_ENTER{message.isTeam});
});

// The hero has paid for his time there.
void tellLeft(Session& session);
const Stay IN_CHAOS{.left = &tellLeft, .holds = true};

void tellLeft(Session& session) {
  session.part<ChaosHero>().area = 0;
  tellChaos(session);
  sendStatus(session);
}

void tellIn(Session& session) {
  tellChaos(session);
  renewPeople(session);
  sendStatus(session);
}

// He looks around first. Whoever was there already as version 1.7.2 ended has his hour when he comes back.
void spare(Session& session) {
  ChaosHero& hero = session.part<ChaosHero>();
  if (!std::exchange(hero.wasSpared, true))
    hero.give("pkprotect", configRobber::visitMinutes * 60, session.realm.now());
}

// The hero pays for his hour there.
void go(Session& session, int area, int kind, int room) {
  if (isIn(session, IN_CHAOS) || !enterStay(session, IN_CHAOS, area)) return;  // he has pressed twice, and pays once
  if (const Prize key = robberKey(area, kind); key.count) takeOf(session, key.entry, key.count);
  ChaosHero& hero = session.part<ChaosHero>();
  hero.area = area;
  hero.kind = kind;
  hero.room = room;
  hero.kills = 0;
  hero.until = session.realm.now() + configRobber::visitMinutes * 60;
  spare(session);
  tellIn(session);
}

// Where his captain is; nothing when nobody leads him there.
const ChaosHero* ahead(Session& session) {
  Session* captain = captainOf(session);
  const ChaosHero* there = captain ? &captain->part<ChaosHero>() : nullptr;
  return there && there->area ? there : nullptr;
}

const Answer ENTER(+[](Session& session, const C2G_ROBBER_ENTER& message) {
  const auto& [area, kind, room] = message;
  const ChaosHero* captain = ahead(session);
  const bool follows = captain && captain->area == area && captain->kind == kind && captain->room == room;
  if (!follows && !mayBegin(session)) return;
  if (!isIn(session, IN_CHAOS) && mayGo(session, area, kind, room)) go(session, area, kind, room);
  if (!follows && isIn(session, IN_CHAOS)) takeAlong(session);
});

// A captain who lives here takes his people where everybody may go for free.
void follow(Session& session) {
  if (const ChaosHero* there = ahead(session)) return go(session, there->area, there->kind, there->room);
  const RobberConfig& first = robberAreas().at(FIRST_BROKEN_AREA);
  const bool strong = session.part<Hero>().level > first.high || misfit(session, first);
  const int area = strong ? KILL_BOSS_BROKEN_AREA : FIRST_BROKEN_AREA;
  if (mayGo(session, area, ROBBER_MATERIAL, 1)) go(session, area, ROBBER_MATERIAL, 1);
}
int refusalBehind(Session& session) {
  if (const ChaosHero* there = ahead(session))
    return refusal(session, valueAt(robberAreas(), there->area), there->kind, there->room);
  return punishedUntil(session) > session.realm.now() ? RESULT_CHAOS_BANISHED : 0;
}
const RegisterTeamActivity TOGETHER({.state = ConfigTeamStatus::ACTIVITY_2,
                                     .room = &IN_CHAOS,
                                     .queue = BattleQueueType::Campaign,
                                     .reached = [](Session&) { return 0; },
                                     .begin = &follow,
                                     .function = GuideFuncDefine::FIELD_FUNC_HUNDUN,
                                     .refusal = &refusalBehind,
                                     .place =
                                         [](Session& captain) {  // nobody pays for it without being asked
                                           const ChaosHero& there = captain.part<ChaosHero>();
                                           const bool costs = robberKey(there.area, there.kind).count;
                                           return costs ? TeamPlace{there.area, there.kind, there.room} : TeamPlace();
                                         },
                                     .lowest = [] { return robberAreas().at(FIRST_BROKEN_AREA).level; }});

// Nobody runs away from a fight.
const Answer LEAVE(+[](Session& session, const C2G_ROBBER_LEAVE&) { whenNotFighting(session, &leaveChaos); });

// An hour that was paid for waits, with all that he uses there. But whoever fights on without his player does so
// whether the realm is off or not.
const Paused VISITS_WAIT(+[](Realm& realm, const Pause& pause) {
  putOffLeaders(realm, pause);  // before the rooms live on, as they do below when players are told
  for (auto& [name, account] : realm.accounts()) {
    if (!account.has(ChaosHero::NAME)) continue;
    ChaosHero& hero = account.part<ChaosHero>();
    if (!hero.awaySince) {
      pause.putOff(hero.until);
      pause.putOff(hero.potionUntil);
      for (RobberBuff& buff : hero.buffs) pause.putOff(buff.end);
    }
    limitVisit(hero, realm.now());  // the clock may have leapt over years
  }
  for (Session* player : realm.players)
    if (player->part<ChaosHero>().area) tellChaos(*player);
});

// Whoever was there when the connection went is there again.
const Welcome BACK([](Session& session) {
  ChaosHero& hero = session.part<ChaosHero>();
  if (hero.area && (hero.until <= session.realm.now() || !robberAreas().contains(hero.area))) {
    hero.area = 0;
    session.result(RESULT_CHAOS_OVER, {std::to_string(hero.kills)});
  }
  if (!hero.area) return tellChaos(session);
  enterStay(session, IN_CHAOS, hero.area);
  spare(session);
  tellIn(session);
});

const HeroStatus STATUS(+[](Session& session) {
  const ChaosHero& hero = session.part<ChaosHero>();
  const bool shows = hero.area && session.part<Bag>().count(CHAOS_TOKEN);
  return hero.guilt(session.realm.now()) | (shows ? STATUS_TYPE_TICKET : 0);
});

// --- inside

const Asked<C2G_ROBBER_UPDATE_MSG> UPDATE(&tellChaos);

G2C_ROBBER_REFRESH_TIME timesOf(const ChaosRoom& room) { return {room.area, room.bossAt, room.hardAt}; }
const Answer TIMES(+[](Session& session, const C2G_ROBBER_REFRESH_TIME& message) {
  if (!robberAreas().contains(message.mapId) || message.hightId < 1 || message.hightId > chaosRoomsOf(message.mapId))
    return;
  session.send(timesOf(chaosRoom(session.realm, message.mapId, message.hightId)));
});

// What the player knows, so that he is told when it is otherwise.
struct Seen {
  static constexpr int64_t AFTER = 2;  // seconds: what begins at the full hour, and ends soon, is told first
  explicit Seen(Session& session) : hour(hourOf(session)) {}
  static int64_t hourOf(Session& session) { return (session.realm.now() - AFTER) / GREAT_BOSS_EVERY; }
  std::pair<int, int> around;  // how many are there, and by how much all gains are multiplied
  int status = 0;
  int64_t hour;  // of the great boss
  G2C_ROBBER_REFRESH_TIME times;
};

const Beat LIVE(+[](Session& session) {
  const ChaosHero& hero = session.part<ChaosHero>();
  Seen& seen = session.kept<Seen>();
  if (const int status = statusOf(session); becomes(seen.status, status)) sendStatus(session);
  if (becomes(seen.hour, Seen::hourOf(session)) && isFuncOpen(session, GuideFuncDefine::FIELD_FUNC_HUNDUN) &&
      chaosRoom(session.realm, KILL_BOSS_BROKEN_AREA, 1).bossAt <= session.realm.now())  // the device may have slept
    session.result(RESULT_CHAOS_DRAGON);
  if (!hero.area) return;
  if (hero.until <= session.realm.now() && !isFighting(session)) {
    session.result(RESULT_CHAOS_OVER, {std::to_string(hero.kills)});
    return leaveChaos(session);
  }
  if (becomes(seen.around, std::pair(peopleAround(session), gainOf(session, session.realm.now())))) tellChaos(session);
  if (becomes(seen.times, timesOf(roomOf(session)))) session.send(seen.times);  // whoever has beaten a leader
});

const Answer CLEAR(+[](Session& session, const C2G_ROBBER_CLEAR_PUNISH&) {
  const int64_t left = punishedUntil(session) - session.realm.now();
  if (left > 0 && pay(session, {.diamonds = robberFine(left)})) banish(session, 0);
});

// --- potions and tools

const ItemAction POTION("gainPotion", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  const int times = int(item.effects[0].whole());
  const int64_t lasts = item.effects[1].whole() * 60 * count;
  if (!hero.area) return session.result(RESULT_CHAOS_ONLY_THERE);
  if (hero.potionUntil > now && hero.potion > times) return session.result(RESULT_CHAOS_STRONGER);
  if (!spend(session, id, count)) return;
  hero.potionUntil = prolonged(hero.potion == times ? hero.potionUntil : 0, now, lasts);
  hero.potion = times;
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
  tellChaos(session);
});

void tellTools(Session& session) { session.send(G2C_SEND_ITEM_COLD_TIME{session.part<ChaosHero>().tools}); }

// The hero's peace lasts as long as his visit. A feather helps him all the same, when he attacks somebody and loses.
bool isVain(const ChaosHero& hero, std::string_view buff) {
  return buff == "pkprotect" && hero.has(buff, hero.until - 1);
}

const ItemAction TOOL("chaosTool", [](Session& session, const ItemTemplate& item, int64_t id, int) {
  ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  if (!hero.area) return session.result(RESULT_CHAOS_ONLY_THERE);
  std::erase_if(hero.tools, [now](const RobberCooldown& tool) { return tool.end <= now; });
  if (findBy(hero.tools, &RobberCooldown::entry, item.entry)) return session.result(RESULT_CHAOS_TOOL_RESTS);
  if (isVain(hero, item.effects[0].text())) return session.result(RESULT_CHAOS_AT_PEACE);
  if (!spend(session, id, 1)) return;
  hero.give(item.effects[0].text(), item.effects[1].whole(), now);
  hero.tools.push_back({item.entry, now + configRobber::toolSeconds, configRobber::toolSeconds});
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
  tellTools(session);
  tellChaos(session);
});

const Asked<C2G_SEND_ITEM_COLD_TIME> COOLDOWNS(&tellTools);

const Answer USE(+[](Session& session, const C2G_USE_SKILL_ITEM& message) {
  const auto& bag = session.part<Bag>().all();
  const auto tool = std::ranges::find(bag, message.itemId, &ItemRecord::entry);
  if (!contains(ROBBER_TOOLS, message.itemId) || tool == bag.end()) return session.result(RESULT_ITEM_LACKING);
  const ItemTemplate& item = itemTemplates().at(message.itemId);
  ItemAction::all().at(item.action)(session, item, tool->id, 1);
});

}  // namespace

bool ChaosHero::has(std::string_view buff, int64_t now) const {
  const RobberBuff* held = findBy(buffs, &RobberBuff::key, buff);
  return held && held->end > now;
}

void ChaosHero::give(const std::string& buff, int64_t seconds, int64_t now) {
  RobberBuff* held = findBy(buffs, &RobberBuff::key, buff);
  if (!held) held = &buffs.emplace_back(buff);
  held->end = prolonged(held->end, now, seconds);
}
void ChaosHero::end(std::string_view buff) {
  std::erase_if(buffs, [&](const RobberBuff& held) { return held.key == buff; });
}

int ChaosHero::guilt(int64_t now) const {
  constexpr int64_t THUG = 25 * GUILT_SECONDS, FIEND = 50 * GUILT_SECONDS;
  const int64_t left = guiltUntil - now;
  return left <= 0 ? 0 : left > FIEND ? STATUS_TYPE_MOTOU : left > THUG ? STATUS_TYPE_BAOTU : STATUS_TYPE_EREN;
}

ChaosRoom& roomOf(Session& session) {
  const ChaosHero& hero = session.part<ChaosHero>();
  ChaosRoom& room = chaosRoom(session.realm, hero.area, hero.room);
  for (const ChaosHero::Killer& killer : hero.killers)
    if (isStranger(killer.id) && killer.area == room.area && killer.room == room.number && !room.find(killer.id))
      room.dwellers.push_back({.id = killer.id, .spot = freeSpot(room.taken(), uint32_t(killer.id))});
  return room;
}

int peopleAround(Session& session) {
  return int(roomOf(session).dwellers.size()) + heroesIn(session.realm, session.part<ChaosHero>());
}

int gainOf(Session& session, int64_t time) {
  const ChaosHero& hero = session.part<ChaosHero>();
  const bool isDoubleHour = calendarRow(DOUBLE_CHAOS).isHeld(localTimeAt(time));
  return (hero.potionUntil > time ? hero.potion : 1) * (isDoubleHour ? 2 : 1);
}

void tellChaos(Session& session) {
  const ChaosHero& hero = session.part<ChaosHero>();
  const int64_t now = session.realm.now();
  G2C_ROBBER_UPDATE_MSG state{
      .maxFloor = bestFloorOf(session), .BuffTime = hero.guiltUntil, .tianfaEnd = hero.wrathUntil};
  if (hero.potionUntil > now) {
    state.doubleMultiple = hero.potion - 1;
    state.doubleEnd = hero.potionUntil;
  }
  for (const RobberBuff& buff : hero.buffs)
    if (buff.end > now) state.buffs.push_back(buff);
  if (hero.area) {
    state.area = hero.area;
    state.kind = hero.kind;
    state.room = hero.room;
    state.Time = hero.until;
    state.personCount = peopleAround(session);
    state.kills = hero.kills;
    state.multiple = gainOf(session, now);
  }
  session.send(state);
}

void leaveChaos(Session& session) { leaveStay(session, IN_CHAOS); }

void banish(Session& session, int minutes) {
  session.part<Hero>().saveRecord.names()[ROBBER_PUNISHMENT] = minutes ? session.realm.now() + minutes * 60 : 0;
  sendHero(session);
}

}  // namespace realm
