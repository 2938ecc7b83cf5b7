/*
 * Works out what one use of a skill does, from its cast to its last hit, and emits the events that
 * show it. For each hit strike lets reach choose the targets and meet deal with them: meet raises,
 * heals or hurts, then changes rage and gives the buff. Damage goes through lose, counter blows
 * too, so shields, rage and falls follow the same rules. The steps share at_, the time of the next
 * event, and dice_: another order of throws makes another battle from the same seed, which asks
 * for a new RULES.
 */
#include <algorithm>

#include "rules/battle/Battle.h"
#include "rules/battle/Muster.h"

namespace {

// How long a skill's user gets ready, and how long all of it lasts, in milliseconds.
struct Pace {
  int ready, all;
};
// An ultimate has its long pace whoever uses it, so it is asked for first; a leader's other skills
// don't depend on near.
Pace paceOf(const SkillTemplate& skill, bool byLeader) {
  if (skill.isUltimate()) return {1000, 1700};
  if (byLeader) return {500, 1100};
  return skill.near ? Pace{450, 950} : Pace{400, 800};
}
constexpr int BETWEEN_BLOWS = 160, MOST_HITS = 20;

// Percent of a whole blow: whoever strikes many strikes each of them less.
int shareOf(Reach scope) {
  // A full row of two takes 136 per cent of a blow together, and six fighters under All take 204,
  // so more targets still mean more damage in sum.
  switch (scope) {
    case Reach::Row: return 68;
    case Reach::Back: return 92;
    case Reach::All: return 34;
    default: return 100;
  }
}

// Places 1 to 3 are column 0, the front, and 4 to 6 are column 1; place 5 is in row 1 behind place
// 2. Other places have no meaning here.
constexpr int column(int pos) { return (pos - 1) / 3; }
constexpr int row(int pos) { return (pos - 1) % 3; }

}  // namespace

// An ultimate of three hits strikes at 1000, 1160 and 1320 ms after its begin and ends at 1700 +
// 320 = 2020. The Cast event carries the time to get ready and the whole length in its last two
// numbers, and the side as its value.
void Battle::strike(const Blow& blow, const std::vector<int32_t>& chosen) {
  const Pace pace = paceOf(*blow.skill, !blow.by);
  const int32_t begin = at_;
  const auto wings = std::find_if(fighters_.begin(), fighters_.end(), [&](const Fighter& fighter) {
    return fighter.who->side == blow.side && fighter.pos == FUNNAL_ACTOR_POS;
  });
  // What the leader does shows 0 as its actor, but a skill below FIRST_COMBINED is shown by the
  // side's wings if they are in the battle.
  const bool byWings = !blow.by && blow.skill->Id < SkillTemplate::FIRST_COMBINED && wings != fighters_.end();
  const int actor = blow.by ? blow.by->who->combatId : byWings ? wings->who->combatId : 0;
  const int hits = std::min(blow.skill->hits, MOST_HITS), more = (hits - 1) * BETWEEN_BLOWS;
  emit(BattleMoment::Cast, actor, 0, blow.skill->Id, blow.side, pace.ready, pace.all + more);
  for (int hit = 0; hit < hits; ++hit) {
    // Counted from begin, not from at_, because a counter blow moves at_ on and would delay the
    // later hits.
    at_ = begin + pace.ready + hit * BETWEEN_BLOWS;
    // Chosen anew for each hit, so when a target falls the following hits can go to somebody else.
    reach(blow, chosen);
    const std::vector<Fighter*> reached = reached_;
    for (Fighter* target : reached) meet(blow, *target);
    // Only a plain blow at close quarters that met exactly one fighter can be answered.
    if (reached.size() == 1 && blow.by && blow.skill->near && !blow.skill->isUltimate())
      strikeBack(*reached[0], *blow.by);
  }
  // Set after the last hit, so that the tactic of WEDGE helps all hits of the fighter's first
  // skill.
  if (blow.by) blow.by->struck = true;
  at_ = begin + pace.all + more;
  clock_ = at_;
}

// Fills reached_ with whom the blow meets now.
void Battle::reach(const Blow& blow, const std::vector<int32_t>& chosen) {
  // Starts with everybody who stands on the side that the scope aims at; the scope then narrows
  // this down. If nobody stands there, the helpers leave the list empty.
  reached_.clear();
  const bool friends = isForFriends(blow.scope);
  const fightSide which = friends ? blow.side : otherSide(blow.side);
  for (Fighter& fighter : fighters_)
    if (fighter.who->side == which && fighter.stands()) reached_.push_back(&fighter);
  const auto keep = [this](auto test) { std::erase_if(reached_, [&](const Fighter* f) { return !test(*f); }); };
  // Keeps the single best one; among equals the one who comes first in fighters_, which keeps the
  // choice repeatable.
  const auto only = [this](auto better) {
    if (reached_.empty()) return;
    reached_ = {*std::min_element(reached_.begin(), reached_.end(),
                                  [&](const Fighter* a, const Fighter* b) { return better(*a, *b); })};
  };
  const auto weaker = [](const Fighter& a, const Fighter& b) {
    // Compares shares of health without dividing: 50 of 200 is weaker than 30 of 100, as 50 * 100
    // < 30 * 200. The products need 64 bits.
    return int64_t(a.health) * b.most < int64_t(b.health) * a.most;
  };
  // A wish, not a condition: if nobody stands in that column, all stay in the list and the other
  // column is struck.
  const auto preferColumn = [&](int wanted) {
    if (std::any_of(reached_.begin(), reached_.end(), [&](const Fighter* f) { return column(f->pos) == wanted; }))
      keep([&](const Fighter& f) { return column(f.pos) == wanted; });
  };
  // The own row first, then the next ones, round and round.
  const int from = blow.by ? row(blow.by->pos) : 0;
  // For a striker in row 1, row 1 is 0 steps away, row 2 one and row 0 two. The leader counts from
  // row 0.
  const auto way = [from](const Fighter& f) { return (row(f.pos) - from + 3) % 3; };
  const auto preferRow = [&] {
    int nearest = 3;
    for (const Fighter* fighter : reached_) nearest = std::min(nearest, way(*fighter));
    keep([&](const Fighter& f) { return way(f) == nearest; });
  };
  switch (blow.scope) {
    case Reach::Own:
    // Within the nearest row the lower place is in front, so it shields the one behind it.
    case Reach::First: preferRow(); return only([](const Fighter& a, const Fighter& b) { return a.pos < b.pos; });
    case Reach::Row: return preferRow();
    // Column before row: somebody behind in a far row is taken before somebody in front in the own
    // row.
    case Reach::Back: preferColumn(1); return only([&](const Fighter& a, const Fighter& b) { return way(a) < way(b); });
    case Reach::Front: return preferColumn(0);
    case Reach::FriendsInFront: return preferColumn(0);
    case Reach::Rear: return preferColumn(1);
    case Reach::WeakestFriend:
    case Reach::Weakest: return only(weaker);
    case Reach::Strongest: return only([](const Fighter& a, const Fighter& b) { return a.attack > b.attack; });
    case Reach::Anybody:
      // The dice are thrown only if there is somebody to choose from.
      if (!reached_.empty()) reached_ = {reached_[size_t(dice_.below(int(reached_.size())))]};
      return;
    case Reach::Self: return keep([&](const Fighter& f) { return &f == blow.by; });
    case Reach::Fallen: {
      // The fallen are not in reached_, so they are looked up among all fighters. If nobody has
      // fallen, the skill goes to the weakest who stands, and meet heals instead of raising.
      const auto fallen = std::find_if(fighters_.begin(), fighters_.end(),
                                       [&](const Fighter& f) { return f.who->side == which && f.isFallen(); });
      if (fallen == fighters_.end()) return only(weaker);
      reached_ = {&*fallen};
      return;
    }
    case Reach::Chosen: {
      // Replaces the list by the orders' own targets, in their order, without those who are
      // unknown or no longer stand.
      reached_.clear();
      for (const int32_t id : chosen)
        if (Fighter* target = find(id); target && target->stands()) reached_.push_back(target);
      return;
    }
    case Reach::All:
    case Reach::Friends: return;
  }
}

// The rage is noted before the blow, to tell later what the blow itself added. A raised fighter
// gets neither rage nor buff from the skill, and a dodged blow brings neither as well. A skill
// without power can't be dodged.
void Battle::meet(const Blow& blow, Fighter& target) {
  const SkillTemplate& skill = *blow.skill;
  const int by = blow.by ? blow.by->who->combatId : 0, rage = target.rage;
  if (target.isFallen()) {
    if (blow.scope == Reach::Fallen) raise(target, blow);
    return;
  }
  if (target.who->side == blow.side) {
    if (blow.power) heal(target, blow.attack * blow.power / 100, by, skill.Id);
  } else if (blow.power) {
    if (dice_.happens(dodgeChance(*target.who, target.luck)))
      return emit(BattleMoment::Miss, by, target.who->combatId, skill.Id);
    hurt(blow, target);
  }
  // The blow may have felled the target, and the fallen take no rage or buffs.
  if (!target.stands()) return;
  // A skill that takes rage also takes the rage that the target has just gained from being struck.
  const int change = skill.rage * (100 + blow.more) / 100;
  // With 50 rage, 12 gained from the blow and a skill that takes 30, the change is -30 - 12 = -42,
  // which leaves 20, just 30 less than before. A skill that gives rage leaves the gain alone.
  if (change) changeRage(target, change - (change < 0 ? std::max(0, target.rage - rage) : 0));
  const BuffTemplate* buff = valueAt(tables_.buffs, skill.buff);
  if (buff && dice_.chance(skill.chance)) give(target, *buff, blow.more);
}

// What the side has from its formation's tactic, in per cent, when it fights in that formation.
int Battle::tactic(fightSide which, FormationType formation) const {
  const Side& own = sides_[which - 1];
  // At formation level 5 this is 10 per cent; without a formation, or in another one, it is 0.
  return own.formation && own.formation->type == formation ? 2 * own.leader->formationLevel : 0;
}

// The damage with all that makes a blow stronger or weaker. Each raises what the others have left, so that "a fifth
// less" is a fifth, however tired everybody is.
int64_t Battle::raised(int64_t damage, const Blow& blow, const Fighter& target) const {
  constexpr int MOST_TAKEN = 90;
  const Side &own = sides_[blow.side - 1], &others = sides_[otherSide(blow.side) - 1];
  // With 50 per cent more from tiredness and 20 less from a guard, 1000 becomes 1500 and then
  // 1200, where adding the two would give 1300. No single step takes more than 90 per cent.
  const auto raise = [&damage](int percent) { damage = damage * (100 + std::max(percent, -MOST_TAKEN)) / 100; };
  raise(tired());
  if (own.formation && others.formation) {
    // The advantage grows with the leader's level, but the disadvantage is a fixed 3 per cent.
    if (own.formation->beats == others.formation->type) raise(3 * own.leader->formationLevel);
    if (others.formation->beats == own.formation->type) raise(-3);
  }
  if (blow.by) {
    raise(blow.by->power(BuffKind::Strong));
    raise(-blow.by->power(BuffKind::Weak));
    if (!blow.by->struck) raise(tactic(blow.side, WEDGE));
  }
  if (!blow.skill->near) raise(tactic(blow.side, STAIRS));
  if (const int arch = tactic(target.who->side, ARCH)) {
    // The arch protects its whole side, but only while somebody stands on one of its leading
    // places. A tactic above 0 means that the formation is there, so it can be used unasked.
    const auto top = std::find_if(fighters_.begin(), fighters_.end(), [&](const Fighter& f) {
      return f.who->side == target.who->side && f.stands() && contains(others.formation->lead, f.pos);
    });
    if (top != fighters_.end()) raise(-arch);
  }
  raise(-target.power(BuffKind::Guard));
  return damage;
}

void Battle::hurt(const Blow& blow, Fighter& target) {
  const int64_t attack = blow.attack;
  // The leader's blows are never critical and throw no dice for it. This throw comes before the
  // one for the spread.
  const bool critical = blow.by && dice_.happens(criticalChance(*blow.by->who, blow.by->luck));
  const int share = blow.skill->isUltimate() || !blow.by ? 100 : shareOf(blow.scope);
  // Attack 200 against defence 100 gives 40000 / 300 = 133; power 150 makes it 199, and a row's
  // share of 68 leaves 135. Defence thus weakens a blow but never stops it.
  int64_t damage = attack * attack / std::max<int64_t>(1, attack + target.defence) * blow.power / 100 * share / 100;
  // The spread is from 88 to 112 per cent.
  damage = raised(damage, blow, target) * (88 + dice_.below(25)) / 100;
  if (critical)
    damage = damage * (CERTAIN + criticalMore(*blow.by->who)) / CERTAIN * (100 + tactic(blow.side, JAWS)) / 100;
  lose(target, int(std::max<int64_t>(1, damage)), blow.by ? blow.by->who->combatId : 0, blow.skill->Id, critical);
}

// Shields take the damage first, in the order in which they were given: 30 and 50 against 60 leave
// 0 and 20. Other buffs have nothing left to take and are passed over. What is absorbed entirely
// costs no health and brings no rage.
void Battle::lose(Fighter& target, int damage, int by, int skill, bool critical) {
  const int id = target.who->combatId;
  for (Lasting& lasting : target.buffs) {
    const int taken = std::min(lasting.left, damage);
    if (taken <= 0) continue;
    lasting.left -= taken;
    damage -= taken;
    emit(BattleMoment::Absorb, by, id, lasting.buff->Id, taken);
  }
  if (damage <= 0) return;
  target.health = std::max(0, target.health - damage);
  emit(BattleMoment::Hurt, by, id, skill, damage, target.health, target.most, critical);
  // Losing 200 of 1000 health brings 5 + 14 = 19 rage.
  if (target.health > 0) return changeRage(target, 5 + int(int64_t(damage) * 70 / target.most));
  emit(BattleMoment::Fall, by, id);
  // Set directly, because changeRage does nothing for who has fallen.
  target.rage = 0;
  target.buffs.clear();
  for (Fighter& fighter : fighters_)  // a friend's fall makes angry: who is behind may yet win
    if (&fighter != &target && fighter.who->side == target.who->side && fighter.stands()) changeRage(fighter, 15);
}

void Battle::heal(Fighter& target, int amount, int by, int skill) {
  // Tiredness makes healing weaker as it makes blows stronger: at 100 per cent, with a tactic of
  // 10, 100 becomes 55. Whoever has full health gets nothing, not even an event.
  amount = amount * (100 + tactic(target.who->side, TWIN_LINES)) / (100 + tired());
  amount = std::min(target.most - target.health, amount);
  if (amount <= 0) return;
  target.health += amount;
  emit(BattleMoment::Heal, by, target.who->combatId, skill, amount, target.health, target.most);
}

void Battle::raise(Fighter& target, const Blow& blow) {
  // Of 1000 health at most 501 come back, or 701 with 40 per cent more from levels, and at least
  // 1.
  const int half = int(int64_t(target.most) * (100 + blow.more) / 200);  // and more than that by a skill's levels
  target.health = std::clamp(blow.attack * blow.power / 100, 1, std::min(half + 1, target.most));
  // Counts as having acted, so the round doesn't wait for it, and its rest starts from the present
  // turn.
  target.acted = true;
  target.next = turn_ + restOf(target);
  emit(BattleMoment::Enter, 0, target.who->combatId, 0, target.pos, target.health, target.most);
}

void Battle::give(Fighter& target, const BuffTemplate& buff, int more) {
  const int id = target.who->combatId;
  if (buff.isBad() && target.has(BuffKind::Immune)) return emit(BattleMoment::Resist, 0, id, buff.Id);
  Lasting given{&buff, buff.rounds, 0, more};
  // With 1000 health, a power of 20 and 50 per cent more, the shield takes 300.
  if (buff.kind == BuffKind::Shield) given.left = int(given.of(target.most));
  // Buffs are matched by Id: the same one again starts its rounds anew instead of piling up, while
  // others stand side by side.
  const auto there = std::find_if(target.buffs.begin(), target.buffs.end(),
                                  [&](const Lasting& lasting) { return lasting.buff->Id == buff.Id; });
  if (there == target.buffs.end()) {
    target.buffs.push_back(given);
  } else {  // a weaker buff of the same kind does not weaken the one that is there
    given.left = std::max(given.left, there->left);
    given.more = std::max(given.more, there->more);
    *there = given;
  }
  emit(BattleMoment::Buff, 0, id, buff.Id, buff.rounds);
}

// Who is struck at close quarters may answer at once.
void Battle::strikeBack(Fighter& hurt, Fighter& by) {
  // The blow may have felled its target, and a skill for friends is no reason to answer.
  if (!hurt.stands() || !by.stands() || hurt.who->side == by.who->side || hurt.has(BuffKind::Stun)) return;
  if (!dice_.happens(counterChance(hurt.luck))) return;
  const int64_t attack = hurt.attack;
  // Half of a plain blow. Buffs, formations' advantages and the spread don't count; only tiredness
  // and HOOK are added below. As it goes straight to lose, no answer follows it.
  const int64_t damage = attack * attack / std::max<int64_t>(1, attack + by.defence) / 2;
  at_ += BETWEEN_BLOWS;
  lose(by, int(damage * (100 + tired()) / 100 * (100 + tactic(hurt.who->side, HOOK)) / 100) + 1, hurt.who->combatId,
       hurt.who->skill, false);
}

void Battle::changeRage(Fighter& fighter, int by) {
  // Kept from 0 to FULL_RAGE; a gain at full rage changes nothing and emits nothing.
  const int rage = std::clamp(fighter.rage + by, 0, FULL_RAGE);
  if (rage == fighter.rage || !fighter.stands()) return;
  fighter.rage = rage;
  emit(BattleMoment::Rage, 0, fighter.who->combatId, 0, rage);
}
