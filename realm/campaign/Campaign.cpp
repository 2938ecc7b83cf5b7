#include "realm/campaign/Campaign.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/aims/Deeds.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/campaign/CampaignGoals.h"
#include "realm/equip/Workshop.h"
#include "realm/festival/Festivals.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Growth.h"
#include "rules/Tables.h"
#include "rules/battle/Muster.h"

namespace realm {
namespace {

// Who rests gets his stamina back, also while he plays on.
struct Stamina {
  static constexpr auto NAME = "stamina";
  int64_t since = 0;
  FIELDS(since)
};
const Beat REST(&rest);
const Corrected RESTED(+[](Stamina& stamina, int64_t now) { noLater(stamina.since, now); });

// When he passed his last new stage. Whoever stands before the next one for days finds it easier.
struct Standstill {
  static constexpr auto NAME = "standstill";
  int64_t since = 0;  // a day; 0: from today on
  FIELDS(since)
};
const Corrected STOOD(+[](Standstill& own, int64_t now) { noLaterDay(own.since, dayAt(now)); });

// A stage that the hero has won he knows, and wins again: there he grows while the next one is too hard.
int shareOfForce(Session& session, const CampaignStage& stage) {  // per cent
  constexpr int KNOWN = 85;
  constexpr int EASIER[] = {0, 0, 0, 5, 15, 25};  // by the days that he has stood there
  if (session.part<Lineups>().starsOf(stage.Id)) return KNOWN;
  int64_t& since = session.part<Standstill>().since;
  if (!since) since = session.realm.today();
  const int64_t days = std::clamp<int64_t>(session.realm.today() - since, 0, std::size(EASIER) - 1);
  return 100 - EASIER[days];
}

void give(Session& session, FightResult::CommonList& list, const std::vector<Prize>& prizes) {
  std::ranges::copy(keep(session, prizes), std::back_inserter(list.itemList));
}

// What battles that were cut off have given: the player sees it as he comes back.
struct UnseenAwards {
  static constexpr auto NAME = "unseenAwards";
  std::vector<G2C_CAMPAIGN_AWARD> awards;
  FIELDS(awards)
};
void awardLater(Session& session, const G2C_CAMPAIGN_AWARD& award) {
  if (!award.diamonds && award.items.empty()) return;
  afterFight(session).push_back([award](Session& s) {
    if (!s.hasEnded()) return s.send(award);
    std::vector<Prize> prizes = award.items;
    prizes.push_back({DIAMONDS, award.diamonds});
    tellApart(s, prizes);
    s.part<UnseenAwards>().awards.push_back(award);
  });
}

// The first victory at a stage, and the first with three stars, give more.
FightResult settleStage(Session& session, const BattleRecord& record) {
  FightResult result;
  const CampaignStage& stage = campaignStages().at(record.stage);
  if (record.winner() != FIGHT_LEFT) return result;
  FightResult::CommonList& list = result.commonList;
  Lineups& lineups = session.part<Lineups>();
  const int stars = starsOf(record);
  if (stage.isBoss()) list.star = stars;  // nobody counts those of the others
  reward(session, stage, list);
  const int before = lineups.starsOf(stage.Id);
  lineups.pass(stage.Id, stars);
  if (before == 0) {
    session.part<Standstill>().since = session.realm.today();
    give(session, list, stage.firstPrize);
    if (const PetTemplate* friendly = valueAt(petTemplates(), stage.pet)) {
      const int told = takeIn(session, *friendly, std::max(1, stage.camLevel)) ? RESULT_PET_JOINS : RESULT_PET_SOUL;
      resultAfterFight(session, told, {std::to_string(stage.pet)});
    }
    if (!firstPassOf(session, stage.Id)) {
      noteFirstPass(session, stage.Id, record);
      session.part<Bag>().earn(DIAMONDS, stage.serverFirstPrize);
      awardLater(session, {stage.Id, stage.serverFirstPrize});
    }
    awardLater(session, reachGoal(session, stage.Id));
    afterFight(session).push_back(&sendGoal);  // the next one runs from now on
  }
  if (before < 3 && stars == 3)
    for (const Prize& prize : awardAfterFight(session, stage.starItem))
      list.starItem = prize.entry;  // its place on the result does not tell how many
  return result;
}

int costOf(Session& session, const CampaignStage& stage, int sweeps) {
  return sweeps ? sweepStamina(stage.consume, sweeps, isWorkWeek(session, SWEEP_WEEK)) : stage.consume;
}

// A stage opens as soon as the one before it in the table is won.
bool isOpen(const Lineups& lineups, int id) {
  const auto stage = campaignStages().find(id);
  if (stage == campaignStages().end()) return false;
  return stage == campaignStages().begin() || lineups.starsOf(std::prev(stage)->first) || lineups.starsOf(id);
}

// Nothing for a stage that the hero may not enter; he is told why.
const CampaignStage* mayEnter(Session& session, int id, int sweeps = 0) {
  rest(session);
  const CampaignStage* stage = valueAt(campaignStages(), id);
  if (!isOpen(session.part<Lineups>(), id)) return session.result(RESULT_STAGE_LOCKED), nullptr;
  if (session.part<Bag>().money(STAMINA) < costOf(session, *stage, sweeps))
    return session.result(RESULT_NO_STAMINA), nullptr;
  return stage;
}

const Answer ENTER(+[](Session& session, const C2G_FIGHT_ENTER_CAMPAIGN& message) {
  const CampaignStage* stage = mayEnter(session, message.index);
  if (!stage) return;
  BattleRecord record = musterHero(session, FIGHT_TYPE_COMMON, BattleQueueType::Campaign);
  if (record.left.power == 0) return session.result(RESULT_NO_LINEUP);
  CampaignStage met = *stage;
  met.force = met.force * shareOfForce(session, met) / 100;
  musterEnemies(record, met);
  if (!beginFight(session, std::move(record), &settleStage)) return;
  payStamina(session, stage->consume);
  sendStamina(session);
});

// An ordinary stage is swept with one star, a boss with all three.
const Answer SWEEP(+[](Session& session, const C2G_CHAMPION_WEAP& message) {
  constexpr int COUNTS[] = {1, 10, 50};
  if (!contains(COUNTS, message.weapCount)) return;
  const CampaignStage* stage = mayEnter(session, message.campaignId, message.weapCount);
  if (!stage) return;
  if (session.part<Lineups>().starsOf(stage->Id) < (stage->isBoss() ? 3 : 1)) return session.result(RESULT_NO_STARS);
  if (session.part<Hero>().VIP_level < SWEEP_FREE_VIP && !takeOf(session, SAODANG, message.weapCount)) return;
  session.part<Bag>().earn(STAMINA, -costOf(session, *stage, message.weapCount));
  FightResult::CommonList list;
  const int before = session.part<Hero>().level;
  const std::vector<PetRecord> company = session.part<Company>().pets;
  for (int i = 0; i < message.weapCount; ++i) reward(session, *stage, list);
  tell(session, Deed::Battle, message.weapCount);
  give(session, list, takeFinds(session));
  sendHero(session);
  sendPets(session);
  sendItems(session);
  const int now = session.part<Hero>().level;
  G2C_CAMPAIGN_SWEPT gains{message.weapCount, list.plrExp, list.funds, now > before ? now : 0, summedUp(list.itemList)};
  for (const PetRecord& pet : company)
    if (const int level = session.part<Company>().find(pet.entry)->level; level > pet.level)
      gains.pets.push_back({pet.entry, level});
  session.send(gains);
});

// News for heroes who have come through the first chapter themselves, once the stage lies in one that they know.
const Answer NOT_PASSED(+[](Session& session, const C2G_EXCITE_NOT_SERVER_FIRST_CAMP&) {
  const int first = campaignStages().begin()->second.chapterId;
  int reached = first;
  for (const auto& [id, stage] : campaignStages())
    if (isOpen(session.part<Lineups>(), id)) reached = stage.chapterId;
  if (reached == first) return;
  for (const auto& [id, stage] : campaignStages()) {
    if (firstPassOf(session, id)) continue;
    if (stage.chapterId <= reached) session.send(G2C_CAMPAIGN_NOTPASS_SERVER{id});
    return;
  }
});

// What a pet learns from a battle: all of it at first. Later heroes need more for a level than any pet, and what it
// lacks it has to eat. It is the pet's own level that counts, so that one who comes late catches up with the others.
int lessonOf(int level, int experience) {
  constexpr int HARD = 10;
  const int64_t easy = easyExpOf(level);
  return int(experience * easy / (easy + HARD * (heroExpOf(level) - easy)));
}

const Welcome GREET([](Session& session) {
  rest(session);
  sendFirstPasses(session);
  for (const G2C_CAMPAIGN_AWARD& award : std::exchange(session.part<UnseenAwards>().awards, {})) session.send(award);
});

}  // namespace

void rest(Session& session) {
  const int64_t before = session.part<Bag>().money(STAMINA);
  restUntil(session, session.realm.now());
  if (session.part<Bag>().money(STAMINA) != before) sendStamina(session);
}

void restUntil(Session& session, int64_t time) {
  constexpr int64_t A_POINT = 360;  // seconds
  constexpr int64_t FULL = 100;
  int64_t& since = session.part<Stamina>().since;
  if (!since) since = time;
  const int64_t points = (time - since) / A_POINT;
  since += points * A_POINT;
  Bag& bag = session.part<Bag>();
  const int64_t lacking = FULL - bag.money(STAMINA);
  if (points < 1 || lacking < 1) return;
  bag.earn(STAMINA, std::min(lacking, points));
}

const std::map<int, CampaignStage>& campaignStages() {
  static const auto stages = [] {
    auto all = rowsBy(&CampaignStage::Id, tableRows<CampaignStage>(STAGES));
    for (auto& [id, stage] : all) stage.force = foeForceOf(stage.camLevel) * stage.force / 100;
    return all;
  }();
  return stages;
}

const CampaignStage& nearestStage(int stage) {
  const auto& stages = campaignStages();
  const auto after = stages.lower_bound(stage);
  if (after == stages.end()) return stages.rbegin()->second;
  if (after == stages.begin()) return after->second;
  const auto before = std::prev(after);
  return after->first - stage <= stage - before->first ? after->second : before->second;
}

void musterEnemies(BattleRecord& record, const CampaignStage& stage) {
  record.stage = stage.Id;
  record.right.name = stage.name;
  record.right.level = stage.camLevel;
  for (size_t i = 0; i < stage.enemy.size(); ++i) {
    const auto fighter = fighterOf(battleTables(), stage.enemy[i], stage.camLevel, stage.force);
    if (!fighter) continue;
    place(record, FIGHT_RIGHT, int(i) + 1, *fighter);
    record.right.power += stage.force;
  }
}

void reward(Session& session, const CampaignStage& stage, FightResult::CommonList& list) {
  Hero& hero = session.part<Hero>();
  const Lineups::Mode& mode = session.part<Lineups>().of(BattleQueueType::Campaign);
  list.plrExp += stage.plrExp;
  list.funds += stage.funds;
  session.part<Bag>().earn(COINS, stage.funds);
  teachHero(session, stage.plrExp);
  const auto teach = [&](const std::vector<int32_t>& pets, int share, std::vector<FightResult::PetExp>& gains) {
    for (const int32_t entry : pets) {
      PetRecord* pet = session.part<Company>().find(entry);
      if (!pet) continue;
      const int experience = lessonOf(pet->level, stage.plrExp) / share;
      if (FightResult::PetExp* before = findBy(gains, &FightResult::PetExp::entry, entry))
        before->gained += experience;
      else
        gains.push_back({entry, pet->experience, experience});
      grow(*pet, experience, hero.level);
    }
  };
  teach(mode.pets, 1, list.petExp);
  teach(mode.reserves, 2, list.alteExp);
  for (const int entry : stage.loot())
    if (session.realm.random() % 100 < CampaignStage::LOOT_CHANCE) give(session, list, {{entry}});
}

}  // namespace realm
