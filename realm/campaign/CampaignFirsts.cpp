// Who passed each stage first, with the battle to prove it.

#include "realm/campaign/CampaignFirsts.h"

#include <algorithm>

#include "realm/campaign/Campaign.h"
#include "realm/fight/Fight.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/ForRealm.h"

namespace realm {
namespace {

// First passes come from two sources: those of players, kept in the realm's common part, and those
// of residents, whose battles are fought out at the first question and then kept in memory. A
// player's pass is looked up first and hides a resident's. Noting a pass checks nothing, so
// settleStage asks firstPassOf before it; a stage that a resident holds therefore gives no player
// the prize for being first.
constexpr int LAST_OF_PEOPLE = 1060;  // those who live here have come so far

struct FirstPasses {
  static constexpr auto NAME = "firstPasses";
  std::vector<FirstPass> passes;
  FIELDS(passes)
};

// Residents have practised until it worked.
std::optional<BattleRecord> victoryOf(const Person& person, const CampaignStage& stage) {
  constexpr int PATIENCE = 50;
  // Each effort has another seed and gives the person a tenth of the stage's force more: 100 per
  // cent at effort 0, 150 at effort 5, 590 at the last.
  for (int effort = 0; effort < PATIENCE; ++effort) {
    BattleRecord record{.seed = uint32_t(stage.Id + effort)};
    musterPerson(record, FIGHT_LEFT, person, person.level, stage.force * (100 + 10 * effort) / 100);
    musterEnemies(record, stage);
    record = fightOut(std::move(record));
    if (record.winner() == FIGHT_LEFT) return record;
  }
  return std::nullopt;
}

const std::map<int, FirstPass>& passesOfPeople() {
  static const auto passes = [] {
    const ForRealm anyRealm(nullptr);  // they are the same in all of them
    std::map<int, FirstPass> passes;
    for (const auto& [id, stage] : campaignStages()) {
      // The map is ordered by id, so no later stage can qualify.
      if (id > LAST_OF_PEOPLE) break;
      std::vector<const Person*> able;
      for (const auto& [number, person] : residentsAtFirst())
        if (person.level >= stage.camLevel) able.push_back(&person);
      if (able.empty()) continue;
      // The choice depends on the id alone: with ten able residents, stage 1003 gives 7021 % 10 =
      // 1, the second of them.
      const Person& person = *able[size_t(id) * 7 % able.size()];
      if (const auto victory = victoryOf(person, stage))
        passes[id] = {{id, person.roleName, id, person.roleId}, packRecord(*victory)};
    }
    return passes;
  }();
  return passes;
}

}  // namespace

const FirstPass* firstPassOf(Session& session, int id) {
  const auto& players = session.realm.common().part<FirstPasses>().passes;
  const auto known =
      std::find_if(players.begin(), players.end(), [id](const FirstPass& pass) { return pass.first.campaignId == id; });
  // For a player's pass this points into the vector, which noteFirstPass may move as it grows; do
  // not hold it across that call.
  return known != players.end() ? &*known : valueAt(passesOfPeople(), id);
}

void sendFirstPasses(Session& session) {
  G2C_CAMPAIGN_FIRST_PASS known;
  for (const auto& [id, stage] : campaignStages())
    if (const FirstPass* pass = firstPassOf(session, id)) known.firsts.push_back(pass->first);
  session.send(known);
}

void noteFirstPass(Session& session, int stage, const BattleRecord& record) {
  const StageFirst first{stage, session.part<Hero>().name, stage, heroId(session)};
  session.realm.common().part<FirstPasses>().passes.push_back({first, packRecord(record)});
  for (Session* player : session.realm.players) player->send(G2C_CAMPAIGN_FIRST_PASS{{first}});
}

}  // namespace realm
