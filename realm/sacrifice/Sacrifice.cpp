/*
 * Sells the hero tries at the steps of a circle, where a failed try betters the chance of the next
 * one. RAISE takes the payment, rolls and moves `next`; past the last step the hero's own
 * sacrifice level rises and the steps begin again. HOOP chooses which of the levels reached is
 * shown, CIRCLE tells the client of both as a welcome, and GIFT turns level and step into attack
 * and health.
 */
#include "realm/sacrifice/Sacrifice.h"

#include "game/net/Sacrifice.h"
#include "realm/calendar/Calendar.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/teamSkill/TeamSkill.h"
#include "rules/SuccessBonus.h"

namespace realm {
namespace {

constexpr int BONUS = 5;  // of a failed try, for the next one

void sendHoop(Session& session) {
  session.send(G2C_HERO_INFO{{{"sacHoopLv", std::to_string(session.part<SacrificeCircle>().hoop)}}});
}

const Welcome CIRCLE(+[](Session& session) {
  const auto& circle = session.part<SacrificeCircle>();
  session.send(G2C_SACRIFICE{circle.next, circle.bonus});
  sendHoop(session);
});

const Answer RAISE(+[](Session& session, const C2G_LEARN_EQUIP_ENCHANT& message) {
  // The team skills use the same message and are asked first; what they do not take goes on to the
  // circle.
  if (raiseTeamSkill(session, message.index)) return;
  if (!mayUse(session, GuideFuncDefine::FIELD_FUNC_SACRIFICE)) return;
  auto& circle = session.part<SacrificeCircle>();
  Hero& hero = session.part<Hero>();
  const SacrificeConfig* row = sacrificeStep(circle.next, hero.sacrifice + 1);
  // Looked at before the payment, so that an index which is not the hero's next step costs him
  // nothing.
  if (!row || message.index != circle.next) return;
  if (!pay(session, {.coins = row->funds, .materials = row->item})) return;
  const int rate = row->successRate(circle.bonus, isWorkWeek(session, "FZJL")) +
                   (isBonusTime(session, opActiitiesIndex::Sacrifice) ? row->activityIncrease : 0);
  const bool rises = int(session.realm.random() % 100) < rate;
  // Two failures in a row leave a bonus of 10, and a success clears it.
  circle.bonus = rises ? 0 : circle.bonus + BONUS;
  // A failure stops at the && and leaves `next` where it is.
  if (rises && ++circle.next > LAST_NODE) {
    circle.next = FIRST_NODE;
    ++hero.sacrifice;
    sendHero(session);
  }
  session.send(G2C_SACRIFICE{circle.next, circle.bonus});
  session.send(G2C_LEARN_EQUIP_ENCHANT{rises});
});

const Answer HOOP(+[](Session& session, const C2G_PLAYER_SET_USE_SACHOOP_LV& message) {
  const bool earned = message.useLevel >= FIRST_HOOP && message.useLevel <= session.part<Hero>().sacrifice;
  if (!earned && message.useLevel != NO_HOOP) return;
  session.part<SacrificeCircle>().hoop = message.useLevel;
  sendHoop(session);
});

const Gift GIFT(+[](Session& session, int, GearValues& gear) {
  const auto gives = [&](std::string_view effect) {
    return circleGives(effect, session.part<Hero>().sacrifice, session.part<SacrificeCircle>().next);
  };
  gear.raise(ATTACK, gives("demage"));
  gear.raise(HEALTH, gives("maxHP"));
});

}  // namespace
}  // namespace realm
