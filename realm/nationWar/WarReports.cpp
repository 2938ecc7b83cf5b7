#include "realm/nationWar/WarReports.h"

#include <algorithm>

#include "realm/nationMap/Forces.h"
#include "realm/nationWar/WarPets.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/warBase/WarBases.h"

namespace realm {
namespace {

struct WarReports {
  static constexpr auto NAME = "warReports";
  static constexpr size_t KEPT = 15;
  struct Kept {
    WarBattle battle;
    WarReport report;
    FIELDS(battle, report)
  };
  std::vector<Kept> kept;  // the newest first
  FIELDS(kept)

  void add(Kept each) {
    if (!kept.empty()) each.battle.videoId = std::max(each.battle.videoId, kept.front().battle.videoId + 1);
    each.report.videoId = each.battle.videoId;
    kept.insert(kept.begin(), std::move(each));
    if (kept.size() > KEPT) kept.pop_back();
  }
  G2C_GUOZHAN_RECORDS records() const {
    G2C_GUOZHAN_RECORDS all;
    for (const Kept& each : kept) all.battles.push_back(each.battle);
    return all;
  }
};

const Welcome RECORDS(+[](Session& session) { session.send(session.part<WarReports>().records()); });

const Answer REPORT(+[](Session& session, const C2G_GUOZHAN_RECORD_INFO& message) {
  for (const WarReports::Kept& each : session.part<WarReports>().kept)
    if (each.battle.videoId == message.videoId) session.send(G2C_GUOZHAN_RECORD_INFO{each.report});
});

const Answer PETS_OUT(+[](Session& session, const C2G_GUOZHAN_PETS_OUT&) {
  session.send(G2C_GUOZHAN_PETS_OUT{warPetsOut(session)});
});

// The queue is formed for a moment, and dissolved again.
const Answer FIGHT_QUEUE(+[](Session& session, const C2G_GUOZHAN_FIGHT_QUEUE& message) {
  WarOrder order = message.order;
  std::ranges::stable_partition(order.fightQueue, [](int32_t pet) { return pet != 0; });
  const WarBase before = warBaseOf(session);
  auto queue = sendOut(session, order, {});
  warBaseOf(session) = before;
  if (!queue) return;
  queue->queue = message.order.fightQueue;
  session.send(G2C_GUOZHAN_FIGHT_QUEUE{*queue});
});

const Gated<C2G_GUOZHAN_PETS_OUT, C2G_GUOZHAN_FIGHT_QUEUE> GATE(GuideFuncDefine::FIELD_FUNC_NATIONWAR);

std::vector<WarMember> membersOf(const std::vector<WarQueue>& queues) {
  std::vector<WarMember> members;
  for (const WarQueue& queue : queues)
    if (queue.id) members.push_back({queue.id, queue.name, queue.level, queue.body});
  return members;
}

}  // namespace

std::vector<WarPosts::PetsOf>& WarPosts::all() {
  static std::vector<PetsOf> all;
  return all;
}

std::vector<int32_t> warPetsOut(Session& session) {
  std::vector<int32_t> pets;
  for (const WarPosts::PetsOf petsOf : WarPosts::all())
    for (const int32_t pet : petsOf(session.realm, heroId(session))) pets.push_back(pet);
  return pets;
}

void keepWarReport(Realm& realm, const WarPoint& aim, const std::vector<WarQueue>& attackers,
                   const std::vector<WarQueue>& defenders, const WarOutcome& outcome, int total, int won) {
  const WarReports::Kept kept{
      .battle = {.videoId = realm.now(),
                 .result = outcome.attackWon ? ATTACK_WON : ATTACK_FAILED,
                 .aimPoint = aim,
                 .attackList = membersOf(attackers),
                 .defenseList = membersOf(defenders)},
      .report = {.fightList = outcome.fightList, .totalResoures = total, .getResoures = outcome.attackWon ? won : 0}};
  for (const auto* side : {&attackers, &defenders})
    for (const WarQueue& queue : *side)
      visitHero(realm, queue.id, [&](Session& session) {
        session.part<WarReports>().add(kept);
        session.send(session.part<WarReports>().records());
      });
}

}  // namespace realm
