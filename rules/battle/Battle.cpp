#include "rules/battle/Battle.h"

#include <algorithm>
#include <limits>
#include <tuple>

namespace {

constexpr int ENERGY_A_ROUND = 20, PAUSE = 350;
constexpr int FIRST_ASSISTS = 2;  // the round from which on combined skills are used where nobody could command
// The first chapter's battles are short. From the third one on pets come to them with some rage, so that there is an
// ultimate to cast.
constexpr int FIRST_EAGER = 1003, LAST_EAGER = 1007, EAGER = 60;

// What a formation adds to one of a fighter's values, in per cent of it.
int gained(int value, int percent) { return value + value * percent / 100; }

}  // namespace

int Battle::Fighter::power(BuffKind kind) const {
  int all = 0;
  for (const Lasting& lasting : buffs)
    if (lasting.buff->kind == kind) all += int(lasting.of(100));
  return all;
}
bool Battle::Fighter::has(BuffKind kind) const {
  return std::any_of(buffs.begin(), buffs.end(), [&](const Lasting& lasting) { return lasting.buff->kind == kind; });
}

Battle::Battle(const BattleTables& tables, BattleRecord begun)
    : tables_(tables), record_(std::move(begun)), dice_(record_.seed) {
  record_.events.clear();
  record_.events.reserve(512);
  given_ = std::exchange(record_.orders, {});
  for (const fightSide which : {FIGHT_LEFT, FIGHT_RIGHT}) {
    const BattleLeader& leader = record_.leader(which);
    side(which) = {.leader = &leader,
                   .formation = leader.formationLevel ? valueAt(tables_.formations, leader.formation) : nullptr,
                   .commanded = leader.commands,
                   .assists = leader.assists};
  }
  noteSkills();
  int speed[2] = {};
  fighters_.reserve(record_.fighters.size());
  for (const BattleFighter& who : record_.fighters) {
    fighters_.push_back({&who, valueAt(tables_.skills, who.ultimate), 0, who.health, who.health, who.attack,
                         who.defence, who.speed, who.luck});
    if (!who.pos) continue;
    enter(fighters_.back(), who.pos);
    speed[who.side - 1] += who.speed;
  }
  last_ = speed[0] >= speed[1] ? FIGHT_RIGHT : FIGHT_LEFT;  // the faster side begins
  lineUp();
  if (record_.type == FIGHT_TYPE_COMMON && record_.stage >= FIRST_EAGER && record_.stage <= LAST_EAGER)
    for (Fighter& fighter : fighters_)
      if (fighter.who->side == FIGHT_LEFT) changeRage(fighter, EAGER);
  clock_ = at_ = 1200;  // they take their places
  lookForEnd();
}

// The fastest of each side stands in front, and the others follow a sixth of a rest apart. So the sides take turns at
// first, and six fast pets do not strike before anybody else.
void Battle::lineUp() {
  for (Fighter& fighter : fighters_) {
    const auto isAhead = [&](const Fighter& other) {
      return other.stands() && other.who->side == fighter.who->side &&
             (other.speed > fighter.speed || (other.speed == fighter.speed && &other < &fighter));
    };
    if (fighter.stands()) fighter.next = restOf(fighter) * (2 * std::ranges::count_if(fighters_, isAhead) + 1) / 12;
  }
}

// Notes how everything looks that may be used, before anybody plays the record.
void Battle::noteSkills() {
  const auto note = [this](int id) {
    const SkillTemplate* skill = valueAt(tables_.skills, id);
    if (!skill || engine::findBy(record_.skills, &BattleSkill::id, id)) return;
    record_.skills.push_back({id, skill->Name, skill->effect, skill->near, skill->isUltimate()});
    const BuffTemplate* buff = valueAt(tables_.buffs, skill->buff);
    if (buff && !engine::findBy(record_.buffs, &BattleSkill::id, buff->Id))
      record_.buffs.push_back({buff->Id, buff->Name, buff->effect, false, false});
  };
  for (const BattleFighter& who : record_.fighters) {
    note(who.skill);
    note(who.ultimate);
    if (Reach(who.scope) == Reach::WeakestFriend) note(SkillTemplate::MEND);
  }
  for (const Side& side : sides_) {
    for (const BattleLeader::Assist& assist : side.assists) note(assist.skillId);
    for (const int32_t spirit : side.leader->spirits) note(spirit);
  }
}

Battle::Fighter* Battle::find(int combatId) {
  for (Fighter& fighter : fighters_)
    if (fighter.who->combatId == combatId) return &fighter;
  return nullptr;
}

void Battle::emit(BattleMoment what, int actor, int target, int skill, int value, int left, int most, bool critical) {
  record_.events.push_back(
      {at_, what, uint8_t(actor), uint8_t(target), uint8_t(critical), int32_t(skill), value, left, most});
}

void Battle::enter(Fighter& fighter, int pos) {
  fighter.pos = pos;
  if (const Side& own = side(fighter.who->side); own.formation && fighter.isPlaced()) {
    const int level = own.leader->formationLevel;
    const bool leads = contains(own.formation->lead, pos);
    int* const values[] = {&fighter.attack, &fighter.defence, &fighter.most, &fighter.speed, &fighter.luck};
    const int gain = leads ? own.formation->leadGain : own.formation->restGain;
    if (gain >= 1 && gain <= 5) *values[gain - 1] = gained(*values[gain - 1], leads ? 4 * level : 4 * level + 2);
  }
  fighter.health = std::max(1, fighter.most - fighter.who->wounds);
  emit(BattleMoment::Enter, 0, fighter.who->combatId, 0, pos, fighter.health, fighter.most);
}

// A blow that outlasts the limit leaves the clock behind it, where nobody asks for more: the end follows at once.
void Battle::advance(int32_t until) {
  const int32_t limit = opFightLimitTime(record_.type);
  while (!isOver() && (clock_ < until || clock_ >= limit)) step();
}

void Battle::finish() {
  repeat();
  if (!isOver()) leaveAlone();
  commandThemselves();
  advance(std::numeric_limits<int32_t>::max());
}

void Battle::leaveAlone() {
  if (sides_[0].commanded || sides_[1].commanded) note(true, FIGHT_LEFT, 0, 0);
  for (Side& side : sides_) side.commanded = false;
}

void Battle::repeat() {
  for (const BattleOrder& order : std::exchange(given_, {})) {
    while (!isOver() && steps_ < order.step) step();
    const bool isSpirit = contains(side(order.side).leader->spirits, order.skill);
    if (order.by)
      castUltimate(order.by);
    else if (order.skill)
      isSpirit ? castSpirit(order.side, order.skill, order.targets) : castAssist(order.side, order.skill);
  }
}

void Battle::step() {
  ++steps_;
  at_ = clock_;
  if (clock_ >= opFightLimitTime(record_.type)) return end(healthier());
  if (!orders_.empty()) {
    const Order order = std::move(orders_.front());
    orders_.erase(orders_.begin());
    obey(order);
  } else if (Fighter* next = nextToAct()) {
    takeTurn(*next);
  } else {
    beginRound();
  }
  lookForEnd();
  commandThemselves();
}

void Battle::beginRound() {
  emit(BattleMoment::Round, 0, 0, 0, ++round_);
  for (Fighter& fighter : fighters_) fighter.acted = false;
  for (const fightSide which : {FIGHT_LEFT, FIGHT_RIGHT}) {
    bringReserves(which);
    Side& own = side(which);
    if (!own.leader->spirits.empty()) {
      if (round_ > 1) own.energy = std::min(WING_ENERGY, own.energy + ENERGY_A_ROUND);
      emit(BattleMoment::Energy, 0, 0, 0, which, own.energy);
    }
    if (own.leader->commands || round_ < FIRST_ASSISTS) continue;
    if (const int assist = nextAssist(which)) orderAssist(which, assist);
  }
  clock_ = at_ + PAUSE;
}

// The combined skill that is used where nobody could command; 0 for none. In a young battle new rage does most, and
// then what protects: the enemies have hardly any rage yet that one could take. Whoever brings blows alone begins with
// the lightest. Later the heaviest does most, however often, and the others take turns. So nobody wins less by himself
// because he has strengthened one.
int Battle::nextAssist(fightSide which) const {
  const bool isYoung = round_ == FIRST_ASSISTS;
  const bool hasFallen = std::ranges::any_of(
      fighters_, [&](const Fighter& fighter) { return fighter.who->side == which && fighter.isFallen(); });
  int next = 0;
  std::pair<int, double> most;
  for (const auto& [id, uses] : sides_[which - 1].assists) {
    const SkillTemplate* skill = valueAt(tables_.skills, id);
    if (uses <= 0 || !skill || (skill->scope == Reach::Fallen && !hasFallen)) continue;
    const BuffTemplate* buff = valueAt(tables_.buffs, skill->buff);
    const bool strikes = skill->power && !isForFriends(skill->scope);
    const int level = levelOf(which, id), used = 1 + level - uses;
    int rank = strikes ? 2 : skill->rage > 0 || (buff && buff->kind == BuffKind::Ready);
    if (isYoung) rank = skill->rage > 0 ? 2 : !strikes;
    const double blow = double(skill->power) * skill->hits * (100 + skill->growth * level);
    const std::pair worth(rank, !strikes ? -used : isYoung ? -blow : blow);
    if (!next || worth > most) next = id, most = worth;
  }
  return next;
}

// Reserves take the places of the fallen.
void Battle::bringReserves(fightSide which) {
  for (Fighter& reserve : fighters_) {
    if (reserve.who->side != which || reserve.pos != 0 || reserve.health <= 0) continue;
    const auto fallen = std::find_if(fighters_.begin(), fighters_.end(),
                                     [&](const Fighter& f) { return f.who->side == which && f.isFallen(); });
    if (fallen == fighters_.end()) return;
    const int pos = std::exchange(fallen->pos, -1);
    enter(reserve, pos);
    reserve.next = turn_ + restOf(reserve) / 2;
  }
}

// Who is twice as fast as the slowest who stands acts twice as often, and nobody more often than that.
int64_t Battle::restOf(const Fighter& fighter) const {
  constexpr int64_t ONE = 1'000'000'000;
  int slowest = fighter.speed;
  for (const Fighter& other : fighters_)
    if (other.stands()) slowest = std::min(slowest, other.speed);
  return ONE / std::clamp(fighter.speed, 1, 2 * std::max(1, slowest));
}

// Whose rest is over first; nobody when all have acted in this round. Of two at once the slower goes first, and equals
// take turns between the sides.
Battle::Fighter* Battle::nextToAct() {
  const auto isBefore = [this](const Fighter& a, const Fighter& b) {
    return std::tuple(a.next, a.speed, a.who->side == last_) < std::tuple(b.next, b.speed, b.who->side == last_);
  };
  Fighter* next = nullptr;
  bool isRoundOver = true;
  for (Fighter& fighter : fighters_) {
    if (!fighter.stands()) continue;
    isRoundOver = isRoundOver && fighter.acted;
    if (!next || isBefore(fighter, *next)) next = &fighter;
  }
  return isRoundOver ? nullptr : next;
}

void Battle::takeTurn(Fighter& fighter) {
  fighter.acted = true;
  turn_ = fighter.next;
  fighter.next += restOf(fighter);
  last_ = fighter.who->side;
  const bool rests = fighter.has(BuffKind::Stun);
  clock_ = at_ + PAUSE;
  feelBuffs(fighter);
  if (!fighter.stands()) return;
  if (rests)
    emit(BattleMoment::Rest, 0, fighter.who->combatId);
  else
    act(fighter);
  countBuffsDown(fighter);
}

void Battle::feelBuffs(Fighter& fighter) {
  // The attack of the strongest enemy, who may have poisoned the fighter. It limits what poison takes: a share of a
  // giant's health would be far more than any enemy can do.
  const auto strongest = [this] {
    int attack = 0;
    for (const Fighter& other : fighters_)
      if (other.who->side != last_) attack = std::max(attack, other.attack);
    return attack;
  };
  for (size_t i = 0; i < fighter.buffs.size() && fighter.stands(); ++i) {
    const BuffTemplate& buff = *fighter.buffs[i].buff;
    const int amount = int(fighter.buffs[i].of(fighter.most));
    if (buff.kind == BuffKind::Poison) lose(fighter, std::min(amount, 2 * strongest()), 0, buff.Id, false);
    if (buff.kind == BuffKind::Regrowth) heal(fighter, amount, 0, buff.Id);
  }
}

// A healer strikes while his friends are well, and late in a battle, when everybody is tired.
void Battle::act(Fighter& fighter) {
  Reach scope = Reach(fighter.who->scope);
  const bool mends =
      scope == Reach::WeakestFriend && tired() < 50 &&
      std::any_of(
          fighters_.begin(), fighters_.end(),
          [&](const Fighter& f) { return f.who->side == last_ && f.stands() && f.health * 5 < f.most * 4; });
  if (scope == Reach::WeakestFriend && !mends) scope = Reach::First;
  if (const auto* skill = valueAt(tables_.skills, mends ? SkillTemplate::MEND : fighter.who->skill))
    strike({skill, last_, &fighter, fighter.attack, skill->power, skill->scope == Reach::Own ? scope : skill->scope});
  changeRage(fighter, 28);
}

void Battle::countBuffsDown(Fighter& fighter) {
  for (size_t i = 0; i < fighter.buffs.size();) {
    if (--fighter.buffs[i].rounds > 0) {
      ++i;
      continue;
    }
    if (fighter.stands()) emit(BattleMoment::BuffEnd, 0, fighter.who->combatId, fighter.buffs[i].buff->Id);
    fighter.buffs.erase(fighter.buffs.begin() + long(i));
  }
}

// --- commands

bool Battle::note(bool done, fightSide which, int by, int skill, const std::vector<int32_t>& targets) {
  if (done) record_.orders.push_back({steps_, which, by, skill, targets});
  return done;
}

bool Battle::castUltimate(int combatId) { return note(orderUltimate(combatId), FIGHT_LEFT, combatId, 0); }
void Battle::castFor(fightSide which, int32_t patience) {
  for (const Fighter& fighter : fighters_)
    if (fighter.who->side == which && hasHesitated(fighter, patience)) castUltimate(fighter.who->combatId);
}
bool Battle::castAssist(fightSide which, int skillId) { return note(orderAssist(which, skillId), which, 0, skillId); }

bool Battle::orderUltimate(int combatId) {
  const Fighter* fighter = find(combatId);
  const auto same = [&](const Order& order) { return order.by == combatId; };
  if (isOver() || !fighter || !fighter->isReady() || std::any_of(orders_.begin(), orders_.end(), same)) return false;
  orders_.push_back({fighter->who->side, combatId, fighter->who->ultimate, {}});
  return true;
}

bool Battle::orderAssist(fightSide which, int skillId) {
  Side& own = side(which);
  auto* assist = engine::findBy(own.assists, &BattleLeader::Assist::skillId, skillId);
  if (isOver() || !assist || assist->uses <= 0 || own.assistsRest > clock_) return false;
  --assist->uses;
  own.assistsRest = clock_ + ASSISTS_REST;
  emit(BattleMoment::Assist, 0, 0, skillId, which, assist->uses, own.assistsRest);
  orders_.push_back({which, 0, skillId, {}});
  return true;
}

bool Battle::castSpirit(fightSide which, int skillId, const std::vector<int32_t>& targets) {
  const SpiritSkill* spirit = valueAt(tables_.spirits, skillId);
  Side& own = side(which);
  if (isOver() || !spirit || !contains(own.leader->spirits, skillId) || own.energy < spirit->Point) return false;
  auto* rest = engine::findBy(own.resting, &std::pair<int, int32_t>::first, skillId);
  if (rest && rest->second > clock_) return false;
  if (spirit->targetType) {
    const Fighter* target = targets.size() == 1 ? find(targets[0]) : nullptr;
    if (!target || !target->stands()) return false;
    if (!(spirit->targetType & (target->who->side == which ? 1 : 2))) return false;
  }
  own.energy -= spirit->Point;
  if (!rest) rest = &own.resting.emplace_back(skillId, 0);
  rest->second = clock_ + spirit->coolDown;
  emit(BattleMoment::Energy, 0, 0, skillId, which, own.energy, rest->second);
  orders_.push_back({which, 0, skillId, targets});
  return note(true, which, 0, skillId, targets);
}

void Battle::obey(const Order& order) {
  const SkillTemplate* skill = valueAt(tables_.skills, order.skill);
  Fighter* by = order.by ? find(order.by) : nullptr;
  if (!skill || (order.by && !by->isReady())) return;
  if (by) by->readySince.reset();
  int attack = by ? by->attack : 0, standing = 0;
  if (!by) {  // a leader is as strong as his fighters are
    for (const Fighter& fighter : fighters_)
      if (fighter.who->side == order.side && fighter.stands()) attack += fighter.attack, ++standing;
    if (standing) attack /= standing;
  }
  if (by && by->rage < FULL_RAGE) {
    std::erase_if(by->buffs, [](const Lasting& lasting) { return lasting.buff->kind == BuffKind::Ready; });
  } else if (by) {
    changeRage(*by, -by->rage);
  }
  const int more = skill->growth * levelOf(order.side, skill->Id);
  strike({skill, order.side, by, attack, skill->power * (100 + more) / 100, skill->scope, more}, order.targets);
}

// Each level of a combined skill has brought a use.
int Battle::levelOf(fightSide which, int assist) const {
  const auto* brought = engine::findBy(sides_[which - 1].leader->assists, &BattleLeader::Assist::skillId, assist);
  return brought ? brought->uses - 1 : 0;
}

bool Battle::isLent(const Fighter& fighter) const {
  return fighter.who->roleId && fighter.who->roleId != sides_[fighter.who->side - 1].leader->roleId;
}

// Monsters heed nobody, nor do pets that friends have lent: they cast as soon as they may.
bool Battle::heedsHisLeader(const Fighter& fighter) const { return fighter.who->roleId && !isLent(fighter); }
bool Battle::hasHesitated(const Fighter& fighter, int32_t patience) const {
  return fighter.readySince && clock_ - *fighter.readySince >= (heedsHisLeader(fighter) ? patience : 0);
}

// Whom nobody commands casts by himself: a whole side, or those whom friends have lent to one. Who heeds nobody comes
// first, as he does before the word of a client arrives.
void Battle::commandThemselves() {
  if (isOver()) return;
  for (Fighter& fighter : fighters_) {
    if (!fighter.isReady())
      fighter.readySince.reset();
    else if (!fighter.readySince)
      fighter.readySince = clock_;
  }
  const auto command = [this](fightSide which, bool heeds) {
    for (const Fighter& fighter : fighters_) {
      const bool isFree = !side(which).commanded || isLent(fighter);
      if (fighter.who->side == which && heedsHisLeader(fighter) == heeds && isFree && hasHesitated(fighter))
        orderUltimate(fighter.who->combatId);
    }
  };
  for (const bool heeds : {false, true})
    for (const fightSide which : {otherSide(last_), last_}) command(which, heeds);
}

// --- the end

void Battle::lookForEnd() {
  if (isOver()) return;
  const auto stands = [this](fightSide which) {
    return std::any_of(fighters_.begin(), fighters_.end(),
                       [&](const Fighter& f) { return f.who->side == which && f.stands(); });
  };
  at_ = clock_;
  for (const fightSide which : {last_, otherSide(last_)}) {
    if (stands(which)) continue;
    bringReserves(which);
    if (!stands(which)) return end(otherSide(which));
  }
}

void Battle::end(fightSide winner) {
  leaveAlone();
  emit(BattleMoment::End, 0, 0, 0, winner);
}

// The side that has kept more of its health, in per cent; who defends wins a draw. Where wounds last, the enemy has to
// fall.
fightSide Battle::healthier() const {
  if (record_.type == FIGHT_TYPE_DEADFIELD) return FIGHT_RIGHT;
  int64_t left[2] = {}, most[2] = {1, 1};
  for (const Fighter& fighter : fighters_) {
    left[fighter.who->side - 1] += std::max(0, fighter.health);
    most[fighter.who->side - 1] += fighter.most;
  }
  return left[0] * most[1] > left[1] * most[0] ? FIGHT_LEFT : FIGHT_RIGHT;
}
