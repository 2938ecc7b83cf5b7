// What helps in the war of the alliances: at home items of the bag, across servers so many uses of each.

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "realm/unionWar/Allies.h"

namespace realm {
namespace {

using op = opUnionConfig;
constexpr int SUPPLIES[] = {90031, 90034, op::revival};  // for whoever comes to a war

// The tools of an account: whether it was given any, what it has used, and what still helps it.
struct UnionSoldier {
  static constexpr auto NAME = "unionSoldier";
  int64_t supplied = 0;  // for this war
  int64_t round = 0;     // of a war across servers, in which these were used
  std::vector<UsedTool> used;
  struct Help {
    int32_t tool = 0;  // by its index
    int64_t end = 0;
    FIELDS(tool, end)
  };
  std::vector<Help> helps;  // each until its own end, the latest last
  FIELDS(supplied, round, used, helps)
};

// The tools that still help the hero: what is over is dropped first.
const std::vector<UnionSoldier::Help>& helpsOf(Session& session) {
  auto& helps = session.part<UnionSoldier>().helps;
  std::erase_if(helps, [now = session.realm.now()](const UnionSoldier::Help& help) { return help.end <= now; });
  return helps;
}
const UnionWarItemConfig* toolOf(const UnionSoldier::Help& help) {
  return findBy(unionWarItems(), &UnionWarItemConfig::index, help.tool);
}
void help(Session& session, const UnionWarItemConfig& tool) {
  auto& helps = session.part<UnionSoldier>().helps;
  const auto* same = findBy(helps, &UnionSoldier::Help::tool, tool.index);
  const int64_t end = prolonged(same ? same->end : 0, session.realm.now(), tool.seconds);
  std::erase_if(helps, [&](const UnionSoldier::Help& known) { return known.tool == tool.index; });
  helps.push_back({tool.index, end});
}

std::vector<UsedTool>& usedOf(Session& session, const UnionWar& war) {
  UnionSoldier& own = session.part<UnionSoldier>();
  const int64_t round = war.start + war.state(session.realm).round;
  if (becomes(own.round, round)) own.used.clear();
  return own.used;
}

const Corrected TOOLS(+[](UnionSoldier& own, int64_t now) {
  constexpr int64_t BATTLE = 1800;  // none outlasts it
  for (UnionSoldier::Help& help : own.helps) noLater(help.end, now + BATTLE);
});
const Corrected PAUSES(+[](Hero& hero, int64_t now) {
  if (hero.saveRecord[op::itemCD].isNothing()) return;
  for (const UnionWarItemConfig& tool : unionWarItems())
    for (const int name : {tool.item, tool.index})
      noLater(hero.saveRecord.names()[op::itemCD], std::to_string(name), now + tool.cdTime);
});

}  // namespace

void supply(Session& session, const UnionWar& war) {
  if (!becomes(session.part<UnionSoldier>().supplied, war.start)) return;
  for (const int item : SUPPLIES) gain(session, item, 1);
}

void useTool(Session& session, bool global, int item) {
  const UnionWarItemConfig* tool =
      findBy(unionWarItems(), global ? &UnionWarItemConfig::index : &UnionWarItemConfig::item, item);
  if (!tool) return session.result(RESULT_UNION_AT_WAR);
  engine::Value& ready = warRecord(session, op::itemCD).names()[std::to_string(item)];
  if (ready.whole() > session.realm.now()) return session.result(RESULT_UNION_COOLING);
  if (item == op::revival && !rests(session)) return session.result(RESULT_UNION_TOO_LATE);
  if (global) {
    std::vector<UsedTool>& all = usedOf(session, unionWarOf(session, true));
    UsedTool* used = findBy(all, &UsedTool::index, item);
    if (!used) used = &all.emplace_back(item);
    if (tool->useCount && used->count >= tool->useCount) return session.result(RESULT_UNION_USED_UP);
    ++used->count;
  } else if (!takeOf(session, item, 1)) {
    return session.result(RESULT_ITEM_LACKING);
  }
  ready = session.realm.now() + tool->cdTime;
  if (item == op::revival) {
    warRecord(session, op::wait) = 0;
    unionWarOf(session, global).field.rise(heroId(session));
  }
  if (tool->seconds) help(session, *tool);
  session.result(RESULT_UNION_ITEM, {std::to_string(item)});
  sendHero(session);
  sendUnionWar(session, global);
}

bool isHelpedBy(Session& session, std::string_view buff) {
  return std::ranges::any_of(helpsOf(session), [buff](const UnionSoldier::Help& help) {
    const UnionWarItemConfig* tool = toolOf(help);
    return tool && tool->buff == buff;
  });
}

void strengthen(Session& session, BattleRecord& record, fightSide side) {
  UnionWarItemConfig all;  // what all of them do together
  for (const UnionSoldier::Help& help : helpsOf(session))
    if (const UnionWarItemConfig* tool = toolOf(help))
      for (const auto percent : {&UnionWarItemConfig::attack, &UnionWarItemConfig::defence, &UnionWarItemConfig::health,
                                 &UnionWarItemConfig::enemy})
        all.*percent += tool->*percent;
  const auto add = [](int32_t& value, int percent) { value += value * percent / 100; };
  for (BattleFighter& fighter : record.fighters) {
    const bool own = fighter.side == side;
    add(fighter.attack, own ? all.attack : all.enemy);
    add(fighter.defence, own ? all.defence : 0);
    add(fighter.health, own ? all.health : 0);
  }
}

void endHelp(Session& session) { session.part<UnionSoldier>().helps.clear(); }

void tellTools(Session& session, G2C_UNION_WAR& message) {
  for (const UnionSoldier::Help& help : helpsOf(session))  // there is room for the latest
    if (const UnionWarItemConfig* tool = toolOf(help)) message.buff = tool->Id, message.buffEnd = help.end;
  if (message.global) message.used = usedOf(session, unionWarOf(session, true));
}

}  // namespace realm
