// What heroes ask of the siege, and order there.

#include <algorithm>

#include "engine/core/Format.h"
#include "realm/nationMap/Forces.h"
#include "realm/nationWar/Siege.h"
#include "realm/nationWar/SiegeRecords.h"
#include "realm/nationWar/WarPets.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/role/Functions.h"
#include "realm/warBase/WarBases.h"
#include "rules/NationMap.h"

namespace realm {
namespace {

using rules = WorldChampionRules;

// The whole list is sent when the hero asks for his records, and KEPT bounds what one account
// stores.
struct SiegeRecords {
  static constexpr auto NAME = "siegeRecords";
  static constexpr size_t KEPT = 30;
  std::vector<SiegeRecord> records;  // the newest first
  FIELDS(records)
};

// The news in these records were numbers once.
const Beginning NEWS_IN_WORDS(
    +[](Account& account) {
      // The old number of a record is used as the position in this list, so the order of the words
      // must stay as it is.
      constexpr const char* WORDS[] = {SiegeNews::defence, SiegeNews::back,   SiegeNews::defwin,
                                       SiegeNews::deflost, SiegeNews::atkwin, SiegeNews::atklost};
      // The raw stored list and the typed records are walked side by side: index i means the same
      // record in both. A code that is already a word is left alone.
      const auto& stored = account.stored(SiegeRecords::NAME)["records"].items();
      for (size_t i = 0; i < stored.size(); ++i)
        if (const engine::Value& code = stored[i]["code"]; code.isWhole())
          account.part<SiegeRecords>().records[i].code = entryOr(WORDS, code.whole(), SiegeNews::defence);
    },
    "siegeNews");

int serverOf(Session& session) { return realm::serverOf(heroOf(session.realm, session.name)); }

// siege() brings the castle up to now before anything is read, so stage, holder and end belong to
// one moment. The holder may differ from the defender: with defender 3 and heir 5 the message
// carries 3 as defender and the name of server 5.
G2C_GUOZHANCST_ENTER_MSG infoOf(Session& session) {
  const Siege& now = siege(session.realm);
  return {now.stage(session.realm), serverOf(session), now.defender, serverName(now.holder()), now.endTime()};
}

// Whoever looks at the castle hears of all that changes there.
struct Watch {
  explicit Watch(Session&) {}
  bool looks = false;
  SiegeStage stage = STAGE_END;
  std::vector<SiegeWall> told;

  // Sends only what differs from the last time. The walls just sent are kept in `told` in the same
  // step, as the measure for the next call.
  void tell(Session& session) {
    const G2C_GUOZHANCST_ENTER_MSG info = infoOf(session);
    if (becomes(stage, info.stage)) session.send(info);
    const std::vector<SiegeWall> walls = siege(session.realm).walls();
    if (walls != told) session.send(G2C_GUOZHANCST_WALL_INFO{told = walls});
  }
};
// The siege is worked out only for those who need it. A hero who is not looking but has a part in
// it brings it up to now without getting the castle. The question goes to the stored part
// directly, because siege() would already do the work that is to be spared.
const Beat NEWS(+[](Session& session) {
  if (session.kept<Watch>().looks) return session.kept<Watch>().tell(session);
  if (session.realm.common().part<Siege>().concerns(heroId(session))) siege(session.realm);
});

const Answer ENTER(+[](Session& session, const C2G_GUOZHANCST_ENTER_MSG&) { session.send(infoOf(session)); });
const Answer LEAVE(+[](Session& session, const C2G_GUOZHANCST_LEAVE_MSG&) { session.kept<Watch>().looks = false; });
// Emptying `told` makes the comparison in tell() fail, so the walls go out even if nothing has
// changed since the last look. From here on the beat sends changes until the hero leaves.
const Answer WALLS(+[](Session& session, const C2G_GUOZHANCST_WALL_INFO&) {
  Watch& watch = session.kept<Watch>();
  watch.looks = true;
  watch.told.clear();
  watch.tell(session);
});

// The siege keeps bare server numbers, which it compares with its defender, while the message
// wants them raised by FIRST_NATION_SERVER. The holders in the message are a copy, so the wall
// keeps its own numbers.
void sendWall(Session& session, const Siege::Wall& wall) {
  G2C_GUOZHANCST_WALL_DETAIL told{siege(session.realm).stateOf(wall), wall.holders, wall.attackTime};
  for (WarQueue& holder : told.defenseList) holder.serverId += FIRST_NATION_SERVER;
  session.send(told);
}
const Answer WALL(+[](Session& session, const C2G_GUOZHANCST_WALL_DETAIL& message) {
  if (const Siege::Wall* wall = siege(session.realm).at(message.x, message.y)) sendWall(session, *wall);
});

// --- orders

void send(Session& session, int x, int y, const WarOrder& order, bool attacks) {
  // Attack and defence share this path. All that can be refused because of the castle is tested
  // before sendOut, since that call changes the war base of the hero.
  Siege& now = siege(session.realm);
  const Siege::Wall* wall = now.at(x, y);
  const SiegeStage stage = now.stage(session.realm);
  if (attacks && stage == STAGE_PREPARE) {
    // The start is a minute of the day: 1170 would be shown as 19:30.
    constexpr int BEGIN = rules::startMinute;
    return session.result(RESULT_SIEGE_SOON, {engine::format("%d:%02d", BEGIN / 60, BEGIN % 60)});
  }
  const SiegeSide own = serverOf(session) == now.defender ? SIDE_DEFENCE : SIDE_ATTACK;
  // An attack needs a wall of the other side, a defence one of his own. For a defence of his own
  // wall both sides of the last comparison are false, so it goes on. Ruins and a siege that has
  // ended refuse both, but a defence may be sent while the siege is still being prepared.
  if (!wall || !wall->is.hp || stage == STAGE_END || (attacks && stage != STAGE_GAME) ||
      attacks != (wall->is.side != own))
    return session.result(RESULT_SIEGE_NOT_NOW);
  if (attacks && own == SIDE_ATTACK && wall->is.isInner() && !isCanAttackInWall(now.walls()))
    return session.result(RESULT_SIEGE_OUTER_WALL);
  // Only queues that stand on the wall count here, not those still marching to it.
  if (!attacks && wall->holders.size() >= rules::holders) return session.result(RESULT_SIEGE_FULL);
  // The pets that are out anywhere are handed over, so that none of them goes into a second queue.
  // Without a queue nothing may march, so the order ends here.
  const auto queue = sendOut(session, order, warPetsOut(session));
  if (!queue) return;
  now.send(session.realm, x, y, *queue);
  sendWarBase(session);
  session.result(RESULT_SIEGE_SENT);
  session.kept<Watch>().tell(session);
}
const Answer ATTACK(+[](Session& session, const C2G_GUOZHANCST_SET_ATTACK& message) {
  send(session, message.x, message.y, message, true);
});
const Answer DEFEND(+[](Session& session, const C2G_GUOZHANCST_SET_DEFENCE& message) {
  send(session, message.x, message.y, message, false);
});
const Answer HIT(+[](Session& session, const C2G_GUOZHANCST_ATTACK_WALL& message) {
  Siege& now = siege(session.realm);
  Siege::Wall* wall = now.at(message.x, message.y);
  if (!wall) return;
  // hit() gives 0 when the blow was struck, otherwise the number of the result that tells the hero
  // why not.
  if (const int refused = now.hit(session.realm, *wall, heroId(session))) return session.result(refused);
  sendWall(session, *wall);
  session.kept<Watch>().tell(session);
});

// --- lists

const Answer PLAYERS(+[](Session& session, const C2G_GUOZHANCST_SINGLE_SCORE&) {
  constexpr size_t MOST = 100;
  G2C_GUOZHANCST_SINGLE_SCORE answer;
  // The fighters come best first, so the first hundred are the top. The asker is added even if he
  // stands lower: at rank 250 he gets 101 entries, his own last.
  for (const Siege::Fighter& fighter : siege(session.realm).fighters())
    if (answer.scores.size() < MOST || fighter.score.id == heroId(session)) answer.scores.push_back(fighter.score);
  session.send(answer);
});
const Answer SERVERS(+[](Session& session, const C2G_GUOZHANCST_ALL_SCORE&) {
  std::map<int32_t, int> sums;
  for (const Siege::Fighter& fighter : siege(session.realm).fighters()) sums[fighter.server] += fighter.score.score;
  G2C_GUOZHANCST_ALL_SCORE answer;
  for (const auto& [server, sum] : sums)
    answer.scores.push_back({FIRST_NATION_SERVER + server, serverName(server), sum});
  // The sums come out of the map by server number, and the stable sort keeps that order among
  // servers with equal sums.
  std::ranges::stable_sort(answer.scores, std::greater(), &SiegeServerScore::score);
  session.send(answer);
});

const Answer ARMY(+[](Session& session, const C2G_GUOZHANCST_PLAYER_ARMY&) {
  Siege& now = siege(session.realm);
  G2C_GUOZHANCST_PLAYER_ARMY army;
  // A march stores the place of its wall, and the pointer from at() is used untested, so each
  // march must aim at a place where a wall stands.
  for (const Siege::March& march : now.allMarches())
    if (march.queue.id == heroId(session))
      army.marches.push_back({now.stateOf(*now.at(march.x, march.y)), now.typeOf(march), march.queue.queue});
  for (const Siege::Wall& wall : now.allWalls())
    for (const WarQueue& queue : wall.holders)
      if (queue.id == heroId(session)) army.garrisons.push_back({now.stateOf(wall), MARCH_TYPE_DEFENCE, queue.queue});
  session.send(army);
});
// The call of siege() is there for its effect alone: what has happened up to now is played out
// first, so that its records are in the list that is sent.
const Answer RECORDS(+[](Session& session, const C2G_GUOZHANCST_PLAYER_RECORD&) {
  siege(session.realm);
  session.send(G2C_GUOZHANCST_PLAYER_RECORD{session.part<SiegeRecords>().records});
});

// Only the messages that give orders are named here, not those that look or list.
const Gated<C2G_GUOZHANCST_SET_ATTACK, C2G_GUOZHANCST_SET_DEFENCE, C2G_GUOZHANCST_ATTACK_WALL> GATE(
    GuideFuncDefine::FIELD_FUNC_NATIONWAR);

// Tells warPetsOut which pets of a hero the siege holds, on the march or on a wall. A new place
// for queues within the siege has to be added here too, or its pets could be sent out twice.
const WarPosts POSTS(+[](Realm& realm, int64_t hero) {
  const Siege& now = siege(realm);
  std::vector<int32_t> pets;
  const auto add = [&](const WarQueue& queue) {
    if (queue.id == hero) pets.insert(pets.end(), queue.queue.begin(), queue.queue.end());
  };
  for (const Siege::March& march : now.allMarches()) add(march.queue);
  for (const Siege::Wall& wall : now.allWalls())
    for (const WarQueue& queue : wall.holders) add(queue);
  // A 0 is an empty place in a queue, not a pet.
  std::erase(pets, 0);
  return pets;
});

}  // namespace

// Each call adds one record at the front, so dropping a single one from the back is enough to keep
// the limit.
void keepSiegeRecord(Realm& realm, int64_t hero, SiegeRecord record) {
  visitHero(realm, hero, [&](Session& session) {
    auto& records = session.part<SiegeRecords>().records;
    records.insert(records.begin(), record);
    if (records.size() > SiegeRecords::KEPT) records.pop_back();
  });
}

}  // namespace realm
