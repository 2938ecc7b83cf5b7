#include "game/logic/fight/FightSystem.h"

#include <algorithm>
#include <map>

#include "Results.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightShow.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/battle/Battle.h"

namespace {

// Milliseconds.
constexpr int DYING = 600;              // a fall
constexpr int ENOUGH = 300;             // so much of the battle should always be known ahead
constexpr double SLOWEST = 3000;        // a slow server is asked so much earlier, at most
constexpr double LONGEST_FRAME = 250;   // a longer one was no wait: the player was elsewhere
constexpr int CHEERING = 1200;          // of the winners, before the result covers them
constexpr int PATIENCE = 1500;          // with a slow server, before the player is told to wait
constexpr int LONGEST_WAIT = 10000;     // for a result that may never come
constexpr double LONGEST_HALT = 30000;  // of a battle whose server does not go on with it

constexpr int MOST_LIMITS = 3;  // a battle may last so many times its limit, with all halts
constexpr double AUTO_PACE = 1.5;

// Other servers may tell a whole battle at once, and not how far they have told it.
int lastTime(const std::vector<BattleEvent>& events) { return events.empty() ? 0 : events.back().time; }

ON_SERVER_MESSAGE(G2C_FIGHT_BEGIN, passTo<FightSystem>);
ON_SERVER_MESSAGE(G2C_FIGHT_EVENTS, passTo<FightSystem>);
ON_SERVER_MESSAGE(G2C_FIGHT_RESULT, passTo<FightSystem>);

}  // namespace

FightSystem::FightSystem() = default;
void FightSystem::destory() {
  ticks_.stop();
  endWait();
  cheers_.stop();
  leaving_.stop();
  own_.reset();
}

// An ultimate takes its time, or its blows would fall behind its cut-in.
double FightSystem::getPace() const {
  return suspended_ ? 0 : auto_ && !isFightVideo() && !isPauseSkill() ? AUTO_PACE : 1;
}

bool FightSystem::isPauseSkill() const {
  return isFight() && record_.skill(cast_.skill).ultimate && clock_ < cast_.time + cast_.most;
}

// --- it begins

void FightSystem::receive(const G2C_FIGHT_BEGIN& message) { begin(How::Live, message.record); }

void FightSystem::beginClientFight(BattleRecord begun, FightResult param) {
  auto own = std::make_unique<Battle>(GetBattleTables(), std::move(begun));
  param.fightType = own->record().type;
  begin(How::Client, own->record());
  own_ = std::move(own);
  result_.param = std::move(param);
}

void FightSystem::playVideo(BattleRecord record) {
  FireEvent(COMBAT_FIGHT_VIDEO_BEGIN);
  begin(How::Video, std::move(record));
}

void FightSystem::begin(How how, BattleRecord record) {
  auto waiting = std::exchange(waiting_, {});  // what waits for the end of one battle waits for the next one's, too
  leave();
  waiting_ = std::move(waiting);
  ++battle_;
  how_ = how;
  record_ = std::move(record);
  actors_.clear();
  for (const BattleFighter& fighter : record_.fighters) actors_.push_back(FightActor(fighter));
  result_ = {};
  dying_.clear();
  held_.clear();
  ordered_.clear();
  cast_ = {};
  clock_ = 0;
  next_ = 0;
  known_ = lastTime(record_.events);
  energy_ = sum_ = 0;
  lasted_ = wentOn_ = 0;
  auto_ = CampaignSystem::getInstance().isAutoFight();
  phase_ = Phase::Comes;
  suspended_ = asked_ = false;
  auto& assists = CombinedSkillSystem::getInstance();
  assists.clearAssSkillList();
  for (const auto& [skill, uses] : record_.left.assists) assists.setFightAssSkill(skill, uses);

  FireEvent(COMBAT_BEGIN_BEFORE);
  size_t placed = 0;
  for (; placed < record_.events.size() && record_.events[placed].time == 0; ++placed) change(record_.events[placed]);
  next_ = placed;
  stateBefore_ = StateManager::getInstance().GetCurrentStateType();
  StateManager::getInstance().changeState(COMBAT_BASE_STATE);
  for (size_t i = 0; i < placed; ++i) announce(BattleEvent(record_.events[i]));
  FireEvent(COMBAT_FIGHT_ADD_ALIEN);
  FireEvent(COMBAT_FIGHTER_ADD);
  FireEvent(COMBAT_FIGHTER_ADD_EX);
  ticks_.start(0, &FightSystem::tick, this);
}

// --- it runs

void FightSystem::receive(const G2C_FIGHT_EVENTS& message) {
  if (how_ != How::Live) return;
  endWait();
  if (delayed_) return held_.push_back(message);
  record_.events.insert(record_.events.end(), message.events.begin(), message.events.end());
  known_ = std::max({known_, message.until, lastTime(message.events)});
  if (std::exchange(asked_, false)) travels_ = std::min(waited_, SLOWEST);
}

void FightSystem::setDelayPacket(bool delay) {
  delayed_ = delay;
  if (delay) return;
  for (const G2C_FIGHT_EVENTS& message : std::exchange(held_, {})) receive(message);
}

void FightSystem::fetchMore() {
  if (how_ != How::Live || asked_ || record_.isOver() || known_ - clock_ > ENOUGH + travels_) return;
  asked_ = true;
  waited_ = 0;
  Send<C2G_FIGHT_SHOWN>({.time = int(clock_ + 2 * travels_)});  // until the answer to the next question comes
  patience_.start(PATIENCE, &FightSystem::tellToWait, this);
}

void FightSystem::endWait() {
  if (asked_ && !patience_.isLive()) FireEvent(MSG_WAIT_END);
  patience_.stop();
}

void FightSystem::tellToWait() {
  patience_.stop();
  if (GameNetDispatcher::getInstance().isConnect())
    FireEvent(MSG_WAIT_BEGIN, {.lockInput = false, .unanswered = {&FightSystem::tellSilence, this}});
}

void FightSystem::tellSilence() { tip("SERVER_SILENT"); }

void FightSystem::tick(double milliseconds) {
  if (phase_ == Phase::Over) return;
  const int battle = battle_;
  const double seen = std::min(milliseconds, LONGEST_FRAME) * getPace();  // a player who was elsewhere has not waited
  waited_ += seen;
  lasted_ += seen;
  if (isForsaken()) return giveUp();
  const double to = fightOn(clock_ + milliseconds * getPace());
  while (battle == battle_ && phase_ != Phase::Over && next_ < record_.events.size() &&
         record_.events[next_].time <= to) {
    const BattleEvent event = record_.events[next_++];  // a handler may end this battle
    clock_ = std::max(clock_, double(event.time));
    play(event);
  }
  if (battle != battle_ || phase_ == Phase::Over) return;
  if (to > clock_) wentOn_ = lasted_;
  clock_ = to;
  while (!dying_.empty() && dying_.front().first <= clock_) {
    const int id = dying_.front().second;
    dying_.pop_front();
    FireEvent(COMBAT_FIGHTER_DEAD, {.id = id});
  }
  if (battle == battle_) fetchMore();
}

// Gives the time until which the battle can be played now. The client fights its own on; of a live one only so much has
// happened as the server has told.
double FightSystem::fightOn(double to) {
  if (own_) {
    own_->advance(int(to) + 1);
    const auto& events = own_->record().events;
    record_.events.insert(record_.events.end(), events.begin() + long(record_.events.size()), events.end());
  }
  if (how_ != How::Live || record_.isOver()) return to;
  return std::min(to, std::max(clock_, double(known_)));
}

// The player comes out of every battle, whatever its server says or does not say.
bool FightSystem::isForsaken() const {
  return how_ == How::Live &&
         (lasted_ - wentOn_ > LONGEST_HALT || lasted_ > MOST_LIMITS * opFightLimitTime(record_.type));
}

void FightSystem::giveUp() {
  Send<C2G_FIGHT_FAST_END>();  // else a server that hears again would let the player begin no other battle
  endWait();
  leave();
  tellSilence();
}

void FightSystem::play(const BattleEvent& event) {
  change(event);
  announce(event);
  if (event.what == BattleMoment::End) showEnd(CHEERING);
}

void FightSystem::change(const BattleEvent& event) {
  switch (event.what) {
    case BattleMoment::Round: goOn(Phase::Fights); break;
    case BattleMoment::Cast:
      cast_ = event;
      if (record_.skill(event.skill).ultimate) ordered_.erase(event.actor);
      break;
    case BattleMoment::Fall: ordered_.erase(event.target); break;
    case BattleMoment::End: goOn(Phase::Ends); break;
    case BattleMoment::Energy:
      if (event.value == FIGHT_LEFT) energy_ = event.left;
      break;
    case BattleMoment::Assist:
      if (event.value == FIGHT_LEFT) CombinedSkillSystem::getInstance().setFightAssSkill(event.skill, event.left);
      break;
    default: break;
  }
  FightActor* target = find(event.target);
  if (!target) return;
  if (event.what == BattleMoment::Enter)
    for (FightActor& other : actors_)  // who fell there makes room
      if (other.getSide() == target->getSide() && other.getPos() == event.value) other.leavePlace();
  target->undergo(event);
}

void FightSystem::announce(const BattleEvent& event) {
  const FightActor* actor = find(event.actor);
  const FightActor* target = find(event.target);
  const bool ticks = !event.actor && event.skill < SkillTemplate::FIRST_ULTIMATE;  // poison, or what heals each turn
  const bool ofBuff = ticks || event.what == BattleMoment::Buff || event.what == BattleMoment::BuffEnd ||
                      event.what == BattleMoment::Resist || event.what == BattleMoment::Absorb;
  FireEvent(COMBAT_MOMENT, {event, actor, target, ofBuff ? &record_.buff(event.skill) : &record_.skill(event.skill)});
  switch (event.what) {
    case BattleMoment::Enter:
      if (phase_ != Phase::Comes) FireEvent(COMBAT_FIGHTER_ADD);
      if (phase_ != Phase::Comes) FireEvent(COMBAT_FIGHTER_ADD_EX);
      break;
    case BattleMoment::Cast: announceCast(event, actor); break;
    case BattleMoment::Hurt:
      if (sum_ && event.skill == cast_.skill) FireEvent(COMBAT_DOUBLE_HIT, {.point = event.value, .sum = sum_});
      [[fallthrough]];
    case BattleMoment::Heal:
    case BattleMoment::Rage: FireEvent(COMBAT_HP_MP_UPDATE, {.combatId = event.target}); break;
    case BattleMoment::Buff:
    case BattleMoment::BuffEnd: FireEvent(COMBAT_FIGHTER_BUFF_UPDATE, {.actorId = event.target}); break;
    case BattleMoment::Fall:
      dying_.emplace_back(event.time + DYING, event.target);
      FireEvent(COMBAT_FIGHTER_DIEING, {.id = event.target});
      break;
    case BattleMoment::Assist:
      if (event.value == FIGHT_LEFT) FireEvent(COMBAT_FIGHT_ASSIST_SKILL, {.cdTime = event.most});
      break;
    case BattleMoment::Energy:
      if (event.value == FIGHT_LEFT)
        FireEvent(COMBAT_FIGHT_FUNNAL_POINT,
                  {.skillId = event.skill, .cooldownTime = event.most, .leftPoint = event.left});
      break;
    default: break;
  }
}

// An action's events arrive together, so all that a skill will do is known when it begins.
void FightSystem::announceCast(const BattleEvent& event, const FightActor* actor) {
  sum_ = 0;
  const bool ofLeader = !actor || actor->getPos() == FUNNAL_ACTOR_POS;
  if (event.value == FIGHT_LEFT && (ofLeader || record_.skill(event.skill).ultimate))
    for (size_t i = next_; i < record_.events.size() && record_.events[i].what != BattleMoment::Cast; ++i)
      if (record_.events[i].what == BattleMoment::Hurt && record_.events[i].skill == event.skill)
        sum_ += record_.events[i].value;
  if (!actor || actor->type_id() != OBJECT_TYPE_PET) return;
  const SkillShow show{.skillId = event.skill, .entryId = actor->entry()};
  FireEvent(COMBAT_SKILL_CAST, show);
  if (record_.skill(event.skill).ultimate) FireEvent(COMBAT_FIGHT_SHOW_SKILL, show);
}

// --- it ends

// The result says who has won, and ends a battle whose end nobody has told. A player who has given up a silent server
// has left before it came.
void FightSystem::receive(const G2C_FIGHT_RESULT& message) {
  if (how_ != How::Live)
    return MsgSystem::NetTipsHandler(message.won ? RESULT_FIGHT_WON_ALONE : RESULT_FIGHT_LOST_ALONE);
  setDelayPacket(false);
  const bool isLate = phase_ == Phase::Over && asked_;
  if (!record_.isOver()) {
    const int now = std::max(int(clock_), lastTime(record_.events));
    receive(G2C_FIGHT_EVENTS{{{.time = now, .what = BattleMoment::End}}});
  }
  record_.events.back().value = message.won ? FIGHT_LEFT : FIGHT_RIGHT;
  result_ = message;
  if (result_.param.fightType == FIGHT_TYPE_NONE) result_.param.fightType = record_.type;
  if (isLate) {
    endWait();
    showResult();
  } else if (message.atOnce) {
    skipToEnd();
  }
}

// The player sees how everybody stands in the end, but not how it came to that.
void FightSystem::skipToEnd() {
  if (!isFight() || phase_ == Phase::Over) return;
  setDelayPacket(false);
  for (; next_ < record_.events.size(); ++next_) change(record_.events[next_]);
  if (!record_.events.empty()) clock_ = record_.events.back().time;
  dying_.clear();
  FireEvent(COMBAT_FIGHTER_ADD_EX);
  showEnd(0);
}

void FightSystem::showEnd(int cheering) {
  const int battle = battle_;
  phase_ = Phase::Over;
  ticks_.stop();
  leaving_.stop();
  FireEvent(COMBAT_SHOW_END);
  if (battle != battle_) return;
  if (!cheering) return showResult();
  cheers_.start(cheering, &FightSystem::showResult, this);
}

void FightSystem::awaitResult() {
  if (std::exchange(asked_, true)) return;
  tellToWait();
  cheers_.start(LONGEST_WAIT, &FightSystem::giveUp, this);
}

void FightSystem::showResult() {
  const bool hasCome = result_.param.fightType != FIGHT_TYPE_NONE;
  if (how_ == How::Live && !hasCome) return awaitResult();
  cheers_.stop();
  if (isFightVideo()) return leave();
  const auto& event = record_.winner() == FIGHT_LEFT ? COMBAT_FIGHT_WIN : COMBAT_FIGHT_LOST;
  const bool seen = countHearers(event) > 0;
  const Handler<> callBack{[this, battle = battle_] {
                             if (battle == battle_) leave();
                           },
                           this};
  if (seen && how_ == How::Live) Send<C2G_FIGHT_READ>();
  FireEvent(event, {.param = result_.param, .callBack = callBack});
  if (!seen) callBack();  // without a result screen nobody would ever leave
}

void FightSystem::leave() {
  const How how = std::exchange(how_, How::None);
  if (how == How::None) return;
  ticks_.stop();
  patience_.stop();
  cheers_.stop();
  leaving_.stop();
  own_.reset();
  goOn(Phase::Ends);
  if (how == How::Live) Send<C2G_FIGHT_LEAVE>();
  StateManager::getInstance().changeState(stateBefore_);
  FireEvent(COMBAT_END);
  for (const auto& action : std::exchange(waiting_, {})) Engine::current().call("end of a battle", [&] { action(); });
}

void FightSystem::addEndFightHandler(Handler<> action) { isFight() ? waiting_.push_back(std::move(action)) : action(); }

// The server fights ahead of what the player sees. As long as it owes no news, all that it has done is known here. An
// enemy that is full of rage strikes first.
bool FightSystem::canAskForUltimate(int combatId) const {
  if (asked_ || record_.isOver() || !ordered_.empty()) return false;
  if (BuffSystem::getActorBuffState(combatId, "notAuto")) return false;
  std::map<int, int> rage;
  for (const FightActor& enemy : actors_)
    if (enemy.getSide() == FIGHT_RIGHT && !enemy.isDeadState() && enemy.hasUltimate())
      rage[enemy.getCombatId()] = enemy.getRP().first;
  for (size_t i = next_; i < record_.events.size(); ++i) {
    const BattleEvent& event = record_.events[i];
    const BuffTemplate* buff =
        event.what == BattleMoment::Buff ? valueAt(GetBattleTables().buffs, event.skill) : nullptr;
    const bool isFallen = event.what == BattleMoment::Fall;
    if (event.target == combatId && (isFallen || (buff && buff->kind == BuffKind::Stun))) return false;
    if (isFallen) rage.erase(event.target);
    if (event.what == BattleMoment::Rage && rage.contains(event.target)) rage[event.target] = event.value;
  }
  return std::ranges::none_of(rage, [](const auto& enemy) { return enemy.second >= FightActor::FULL; });
}

// --- what the player does

// The enemies may come first, and an order that the server has refused must not count for ever.
bool FightSystem::hasJustOrdered(int combatId) const {
  constexpr int64_t A_WHILE = 2000;  // milliseconds
  const int64_t* since = valueAt(ordered_, combatId);
  return since && GetCurMillSec() < *since + A_WHILE;
}
void FightSystem::castUltimate(int combatId) {
  ordered_[combatId] = GetCurMillSec();
  if (own_)
    own_->castUltimate(combatId);
  else
    Send<C2G_FIGHT_CMD>({.fightId = combatId});
}
void FightSystem::castAssist(int skillId) {
  if (own_)
    own_->castAssist(FIGHT_LEFT, skillId);
  else
    Send<C2G_FIGHT_ASSIST_SKILL>({.side = getSelfFightSide(), .skillId = skillId});
}
void FightSystem::castSpirit(int skillId, std::vector<int> targetList) {
  if (own_)
    own_->castSpirit(FIGHT_LEFT, skillId, targetList);
  else
    Send<C2G_FIGHT_SPIRIT_SKILL>(
        {.fightSide = getSelfFightSide(), .skillId = skillId, .targetList = std::move(targetList)});
}
void FightSystem::fastEnd() {
  if (own_) return forceEndFight();
  Send<C2G_FIGHT_FAST_END>();
  leaving_.start(LONGEST_WAIT, &FightSystem::giveUp, this);
}

void FightSystem::forceEndFight() {
  if (cheers_.isLive()) return showResult();
  if (how_ == How::Live) return fastEnd();
  if (own_) {
    own_->finish();
    record_.events = own_->record().events;
  }
  skipToEnd();
}
