// The instances with layers: the dead field on Saturdays, the ruins, and the knights' trial.

#include "realm/instances/Instances.h"

#include <algorithm>

#include "game/net/Item.h"
#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/EachDay.h"
#include "realm/deal/NpcShop.h"
#include "realm/fight/Fight.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Calendar.h"
#include "rules/SellItemConfig.h"

namespace realm {
namespace {

constexpr int TIME_LIMIT = 480, CALM = 120, CALMS = 2;  // seconds, and how often

struct InstanceRuns {
  static constexpr auto NAME = "instances";
  std::vector<InstanceRun> runs;
  FIELDS(runs)
};

const Corrected LAYERS(+[](InstanceRuns& all, int64_t now) {
  for (InstanceRun& run : all.runs) {
    noLater(run.begun, now);
    noLater(run.until, now + TIME_LIMIT + CALMS * CALM);
  }
});

template <Instance INSTANCE>
void tellLeft(Session& session) {
  tellField(session, INSTANCE);
}
const Stay ROOMS[]{{},
                   {&tellLeft<Instance::DeadField>},
                   {&tellLeft<Instance::RuinZone>},
                   {&tellLeft<Instance::KnightCopy>}};  // by instance
const Stay& roomOf(Instance instance) { return ROOMS[int(instance)]; }

int daysLeft(const Realm& realm) { return int(mondayOf(realm.week() + 1) - realm.today()); }  // of this week

bool isOpen(const Realm& realm, Instance instance) {
  return instance != Instance::DeadField || calendarRow("DEADFIELD").isHeld(realm.localTime());
}

struct Told {
  explicit Told(Session& session) : isFieldOpen(isOpen(session.realm, Instance::DeadField)) {}
  int64_t week = 0;
  bool isFieldOpen;
};

std::vector<InstanceUses> freshSkills(Instance instance) {
  if (instance != Instance::DeadField) return {{SKILL_RIFT, 1}, {SKILL_LIGHT, 1}, {SKILL_MORALE, 2}};
  return {{SKILL_RIFT, 1}, {SKILL_LIGHT, 3}, {SKILL_MORALE, 3}, {SKILL_CURSE, 3}, {SKILL_CALM, CALMS}};
}

void beginLayer(const Realm& realm, InstanceRun& run) {
  run.wave = run.wounds = 0;
  run.battle = 0;
  run.pets.clear();
  run.begun = realm.now();
  run.until = run.begun + TIME_LIMIT;
  if (run.instance != Instance::DeadField) run.skills = freshSkills(run.instance);
}

// --- in and out

// 0 when the hero may go there.
int refusal(Session& session, Instance instance) {
  if (session.part<Hero>().level < rulesOf(instance).limitLevel) return RESULT_INSTANCE_LEVEL;
  if (!isOpen(session.realm, instance)) return RESULT_INSTANCE_SHUT;
  return runOf(session, instance).isCleared() ? RESULT_INSTANCE_CLEARED : 0;
}

void enter(Session& session, Instance instance) {
  InstanceRun& run = runOf(session, instance);
  const auto mates = matesOf(session);
  const ConfigTeamStatus state =
      instance == Instance::RuinZone ? ConfigTeamStatus::ACTIVITY_3 : ConfigTeamStatus::ACTIVITY_4;
  if (const int reason = refusal(session, instance)) return session.result(reason);
  if (instance != Instance::DeadField && !mates.empty() && !leadsTeam(session) && teamState(session) != state)
    return session.result(RESULT_TEAM_NOT_CAPTAIN);
  const bool isThere = insideOf(session) == instance;  // the hero's client may have lost sight of it
  if (!enterStay(session, roomOf(instance))) return;
  if (instance == Instance::KnightCopy && !isThere) callAfter(session, state);
  if (run.until <= session.realm.now() && instance == Instance::DeadField) beginLayer(session.realm, run);
  lendLineup(session, lineupFor(instance));
  if (!run.pets.empty()) borrowLineup(session, lineupFor(instance));
  tellField(session, instance);
}

void endTime(Session& session, const C2G_TIME_OVER_DEAD_FIELD&) {
  InstanceRun& run = runOf(session, Instance::DeadField);
  constexpr int CLOCKS = 2;  // seconds that the player's may be ahead
  if (insideOf(session) != Instance::DeadField || session.realm.now() + CLOCKS < run.until) return;
  beginLayer(session.realm, run);
  session.result(RESULT_INSTANCE_TIME);
  tellField(session, Instance::DeadField);
}
const Answer TIME_OVER(&endTime);

// --- skills

// Without a battle the player hears at once of what he has won.
void overcome(Session& session, InstanceRun& run) {
  const auto passed = passWave(session, run, comradesOf(session).empty());
  if (!passed) return;
  sendHero(session);
  sendItems(session);
  tellPassed(session, *passed);
}

// Uses a skill; false when it would do nothing now.
bool use(Session& session, InstanceRun& run, int skill) {
  const bool lasts = run.instance == Instance::DeadField;
  switch (skill) {
    case SKILL_RIFT: return overcome(session, run), true;
    case SKILL_LIGHT:
      if (!lasts) break;
      return !std::exchange(run.pets, {}).empty();
    case SKILL_CURSE:
      run.wounds += leaderHealth(run) / 5;
      if (run.wounds >= leaderHealth(run)) overcome(session, run);
      return true;
    case SKILL_CALM:
      run.until += CALM;
      session.send(G2C_DEAD_FIELD_TIME{run.begun, run.until});
      return true;
    default: break;
  }
  if (contains(run.blessings, skill)) return false;
  run.blessings.push_back(skill);
  return true;
}

bool hasLeft(const InstanceRun& run, int skill) {
  const InstanceUses* left = findBy(run.skills, &InstanceUses::skill, skill);
  return left && left->uses > 0;
}
bool spend(Session& session, InstanceRun& run, int skill) {
  int32_t& uses = findBy(run.skills, &InstanceUses::skill, skill)->uses;
  --uses;  // a cleared layer brings new ones
  const bool hasHelped = use(session, run, skill);
  if (!hasHelped) ++uses;
  return hasHelped;
}

// The other players of the team who are there.
std::vector<Session*> matesInside(Session& session, Instance instance) {
  std::vector<Session*> inside;
  for (const Person& mate : matesOf(session))
    if (Session* player = sessionOf(session.realm, mate.roleId); player && insideOf(*player) == instance)
      inside.push_back(player);
  return inside;
}

// In a team each player fights his own waves, and the captain's skill helps all who have a use of it left themselves:
// else they could lead in turn, and never fight. Nobody waits for a mate who still fights, or has left the result open:
// the skill helps that one afterwards, or his victory would be for nothing.
void useSkill(Session& session, Instance instance, int skill) {
  InstanceRun& run = runOf(session, instance);
  if (insideOf(session) != instance || !hasLeft(run, skill)) return;
  const auto mates = instance == Instance::DeadField ? std::vector<Session*>() : matesInside(session, instance);
  if (instance != Instance::DeadField && !matesOf(session).empty() && !leadsTeam(session))
    return session.result(RESULT_TEAM_NOT_CAPTAIN);
  if (!spend(session, run, skill)) return session.result(RESULT_INSTANCE_NO_NEED);
  session.result(RESULT_INSTANCE_SKILL);
  tellField(session, instance);
  const auto help = [instance, skill](Session& mate) {
    InstanceRun& his = runOf(mate, instance);
    if (insideOf(mate) != instance || his.isCleared() || !hasLeft(his, skill) || !spend(mate, his, skill)) return;
    mate.result(RESULT_INSTANCE_SKILL);
    tellField(mate, instance);
  };
  for (Session* player : mates) whenNotFighting(*player, help);
}

constexpr const char *RUINS = GuideFuncDefine::FIELD_FUNC_RUINZONE, *KNIGHTS = GuideFuncDefine::FIELD_FUNC_KNIGHTS;
const Gated<C2G_ENTER_DEAD_FIELD_PERSONAL> RUIN_GATE(RUINS);
const Gated<C2G_ENTER_COMBATTEAM_PVE> TRIAL_GATE(KNIGHTS);

// Each of the three instances has messages of its own, which mean the same.
template <Instance INSTANCE, class Layer, class Enter, class Field, class Use, class Fight, class Exit>
struct Answers {
  const Answer layer{+[](Session& session, const Layer&) { tellLayer(session, INSTANCE); }};
  const Answer enters{+[](Session& session, const Enter&) { enter(session, INSTANCE); }};
  const Answer field{+[](Session& session, const Field&) {
    if (insideOf(session) == INSTANCE) tellField(session, INSTANCE);
  }};
  const Answer uses{+[](Session& session, const Use& message) { useSkill(session, INSTANCE, message.skillIndex); }};
  const Answer fights{+[](Session& session, const Fight&) {
    if (INSTANCE != Instance::DeadField && !mayBegin(session)) return;
    fightWave(session, INSTANCE);
    if (INSTANCE != Instance::DeadField && isFighting(session)) takeAlong(session);
  }};
  const Answer exits{+[](Session& session, const Exit&) { leaveStay(session, roomOf(INSTANCE)); }};
};
const Answers<Instance::DeadField, C2G_DEAD_FIELD_LAYER_INFO, C2G_ENTER_DEAD_FIELD, C2G_DEAD_FIELD_INFO,
              C2G_USE_SKILL_DEAD_FIELD, C2G_CREATE_FIGHT_DEAD_FIELD, C2G_EXIT_DEAD_FIELD>
    DEAD_FIELD;
const Answers<Instance::RuinZone, C2G_DEAD_FIELD_PERSONAL_LAYER, C2G_ENTER_DEAD_FIELD_PERSONAL,
              C2G_DEAD_FIELD_INFO_PERSONAL, C2G_USE_SKILL_DEAD_FIELD_PERSONAL, C2G_CREATE_FIGHT_DEAD_FIELD_PERSONAL,
              C2G_EXIT_DEAD_FIELD_PERSONAL>
    RUIN_ZONE;
const Answers<Instance::KnightCopy, C2G_COMBATTEAM_PVE_LAYER, C2G_ENTER_COMBATTEAM_PVE, C2G_COMBATTEAM_PVE_INFO,
              C2G_USE_SKILL_COMBATTEAM_PVE, C2G_CREATE_FIGHT_COMBATTEAM_PVE, C2G_EXIT_COMBATTEAM_PVE>
    KNIGHT_COPY;

// Tells the hero how far he has come, and how many days of the week are left for the rest.
const EachDay PROGRESS(+[](Session& session) {
  for (const Instance each : {Instance::RuinZone, Instance::KnightCopy}) tellLayer(session, each);
});

// The dead field closes whether or not somebody is left in it, and on Monday everything begins anew. Whoever waits at
// the field's door sees it open and close.
const Beat CLOSE(+[](Session& session) {
  const Instance inside = insideOf(session);
  Told& told = session.kept<Told>();
  if (becomes(told.week, session.realm.week()) && inside != Instance::None) tellField(session, inside);
  if (becomes(told.isFieldOpen, isOpen(session.realm, Instance::DeadField))) tellLayer(session, Instance::DeadField);
  if (inside == Instance::None || isOpen(session.realm, inside)) return;
  session.result(RESULT_INSTANCE_OVER);
  leaveStay(session, roomOf(inside));
});

// --- teams, and the knights' shop

template <Instance INSTANCE>
TeamActivity together(ConfigTeamStatus state, const char* function) {
  return {.state = state,
          .room = &roomOf(INSTANCE),
          .queue = lineupFor(INSTANCE),
          .reached = [](Session& session) { return int(runOf(session, INSTANCE).layer); },
          .begin =
              [](Session& session) {
                if (insideOf(session) != INSTANCE) enter(session, INSTANCE);
                fightWave(session, INSTANCE);
              },
          .function = function,
          .refusal = [](Session& session) { return refusal(session, INSTANCE); }};
}
const RegisterTeamActivity RUINS_TOGETHER(together<Instance::RuinZone>(ConfigTeamStatus::ACTIVITY_3, RUINS));
const RegisterTeamActivity TRIAL_TOGETHER(together<Instance::KnightCopy>(ConfigTeamStatus::ACTIVITY_4, KNIGHTS));

const RegisterPurse PURSE(KNIGHT_SHOP, {KNIGHT_POINTS, [](Session& s) { tellLayer(s, Instance::KnightCopy); }});

// What clearing a layer gives. The knights pay in points, and half of them to whoever comes alone.
std::vector<Prize> prizesFor(const InstanceRun& run, bool isAlone) {
  const LayerConfig& layer = *layerOf(run.instance, run.layer);
  if (run.instance != Instance::KnightCopy) return layer.item;
  return {{KNIGHT_POINTS, isAlone ? layer.point / 2 : layer.point}};
}

}  // namespace

InstanceRun& runOf(Session& session, Instance instance) {
  auto& runs = session.part<InstanceRuns>().runs;
  InstanceRun* known = findBy(runs, &InstanceRun::instance, instance);
  InstanceRun& run = known ? *known : runs.emplace_back(InstanceRun{.instance = instance});
  if (session.realm.isNewWeek(run.week)) {
    run.layer = 1;
    run.blessings.clear();
    run.skills = freshSkills(instance);
    beginLayer(session.realm, run);
    run.until = run.begun;  // the time of the dead field runs as soon as he is there, not when he looks at its door
  }
  return run;
}

Instance insideOf(Session& session) {
  const Stay* room = std::ranges::find(ROOMS, stayOf(session), [](const Stay& stay) { return &stay; });
  return room == std::end(ROOMS) ? Instance::None : Instance(room - ROOMS);
}

void tellLayer(Session& session, Instance instance) {
  session.send(G2C_INSTANCE_LAYER{instance, runOf(session, instance).layer, daysLeft(session.realm),
                                  int32_t(session.part<Bag>().money(KNIGHT_POINTS))});
}

void tellField(Session& session, Instance instance) {
  const InstanceRun& run = runOf(session, instance);
  G2C_INSTANCE_FIELD field{.instance = instance,
                           .inside = insideOf(session) == instance,
                           .layer = run.layer,
                           .monsterOrder = run.wave,
                           .skillList = run.skills};
  if (instance == Instance::DeadField && !run.isCleared()) {
    field.maxHp = leaderHealth(run);
    field.curHp = std::max(0, field.maxHp - run.wounds);
    field.beginTime = run.begun;
    field.deadLineTime = run.until;
    for (const WoundedPet& pet : run.pets) field.petData.push_back(pet.told());
  }
  session.send(field);
}

std::optional<LayerPassed> passWave(Session& session, InstanceRun& run, bool isAlone) {
  run.wounds = 0;
  run.battle = 0;
  if (++run.wave < WAVES) return {};
  LayerPassed passed{{run.instance, run.layer, prizesFor(run, isAlone)}, firstPrizes(session, run)};
  keep(session, passed.layer.prizes);
  keep(session, passed.first);
  run.best = std::max(run.best, run.layer++);
  beginLayer(session.realm, run);
  return passed;
}

void tellPassed(Session& session, const LayerPassed& passed) {
  const Instance instance = passed.layer.instance;
  if (runOf(session, instance).isCleared()) leaveStay(session, roomOf(instance));  // first: it ends what is shown there
  session.send(passed.layer);
  if (!passed.first.empty()) session.result(RESULT_INSTANCE_FIRST, {std::to_string(passed.layer.layer)});
  for (const Prize& prize : passed.first) session.send(G2C_ITEM_GAIN{prize.entry, prize.count});
  tellLayer(session, instance);
}

}  // namespace realm
