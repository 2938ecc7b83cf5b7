/*
 * Turns battle events into what the player reads: the number or word that flies up over a fighter,
 * the image of that word, and the lines of the battle's log. The stage asks combatInfoOf about one
 * event at a time, and the keys it puts into textList are those that FightFontText knows. The log
 * is built anew from the whole record on each call and keeps nothing between calls.
 */
#include "game/logic/fight/FightShow.h"

#include <map>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "rules/battle/Tables.h"

// A critical Hurt of 250 gives "-", 250, the flag CRITICAL and the word "critical"; a Heal of 250
// gives the bare number with an empty nature.
std::optional<CombatInfo> combatInfoOf(const BattleEvent& event) {
  CombatInfo info{.Type = "hp", .point = event.value};
  switch (event.what) {
    case BattleMoment::Hurt:
      info.nature = "-";
      info.crit_or_not = event.critical;
      if (event.critical) {
        info.flag = powerXPFlag::CRITICAL;
        info.textList = {"critical"};
      }
      return info;
    case BattleMoment::Heal: return info;
    // The words start from a fresh CombatInfo, so point stays 0 whatever value the event carries.
    case BattleMoment::Miss: return CombatInfo{.Type = "dodge", .textList = {"dodge"}};
    case BattleMoment::Absorb: return CombatInfo{.Type = "absorb", .textList = {"absorb"}};
    case BattleMoment::Resist: return CombatInfo{.Type = "resist", .textList = {"resist"}};
    default: return std::nullopt;
  }
}

const std::string& FightFontText(const std::string& key) {
  static const std::map<std::string, std::string> IMAGES{
      {"critical", "ziTi_baoJi"}, {"dodge", "ziTi_shanBi"}, {"absorb", "ziTi_xiShou"}, {"resist", "ziTi_diKang"}};
  // Static, because a reference to it is returned and has to outlive the call.
  static const std::string NONE;
  const std::string* image = valueAt(IMAGES, key);
  return image ? *image : NONE;
}

// --- the battle's log

namespace {

// Gives an empty string when the record has no fighter of this id; getFightRecord tells a leader's
// skill by that. A hero bears the name of his side's leader.
std::string nameOf(const BattleRecord& record, int combatId) {
  const BattleFighter* fighter = record.fighter(combatId);
  if (!fighter) return {};
  const PetTemplate* kind = valueAt(GetBattleTables().kinds, fighter->entry);
  const std::string name = fighter->type == OBJECT_TYPE_HERO ? record.leader(fighter->side).name
                           : kind                            ? kind->Name
                                                             : "?";
  // The name is escaped before the colour goes round it, so that markup characters in it show as
  // text.
  return XmlConverter::coloured(fighter->side == FIGHT_LEFT ? "lime" : "orange", XmlConverter::escape(name));
}

}  // namespace

std::vector<std::string> FightSystem::getFightRecord() const {
  std::vector<std::string> lines;
  for (const BattleEvent& event : record_.events) {
    const std::string actor = nameOf(record_, event.actor), target = nameOf(record_, event.target);
    const std::string& skill = record_.skill(event.skill).name;
    switch (event.what) {
      case BattleMoment::Round: lines.push_back(Localize_cns("FIGHT_LOG_ROUND", event.value)); break;
      case BattleMoment::Cast:
        lines.push_back(actor.empty() ? Localize_cns("FIGHT_LOG_LEADER", skill)
                                      : Localize_cns("FIGHT_LOG_CAST", actor, skill));
        break;
      case BattleMoment::Hurt:
        lines.push_back(
            Localize_cns(event.critical ? "FIGHT_LOG_CRITICAL" : "FIGHT_LOG_HURT", target, event.value, event.left));
        break;
      case BattleMoment::Heal: lines.push_back(Localize_cns("FIGHT_LOG_HEAL", target, event.value)); break;
      case BattleMoment::Miss: lines.push_back(Localize_cns("FIGHT_LOG_MISS", target)); break;
      case BattleMoment::Buff:
        // For a Buff, event.skill holds the id of a buff, so the name comes from record_.buff.
        lines.push_back(Localize_cns("FIGHT_LOG_BUFF", target, record_.buff(event.skill).name));
        break;
      case BattleMoment::Rest: lines.push_back(Localize_cns("FIGHT_LOG_REST", target)); break;
      case BattleMoment::Fall: lines.push_back(Localize_cns("FIGHT_LOG_FALL", target)); break;
      default: break;
    }
  }
  return lines;
}
