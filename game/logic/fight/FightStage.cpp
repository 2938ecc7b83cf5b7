/*
 * Plays a battle on the engine's stage: it sets up the fighters and turns each COMBAT_MOMENT into
 * poses, runs, thrown pictures, effects and numbers. The stage has to be opened by
 * COMBAT_BEGIN_BEFORE first, as play ignores moments while it is closed. What follows later is
 * queued in steps_, and tick runs it on time_, a clock that keeps the battle's pace and stands
 * still while the battle is suspended. Queued steps hold a fighter's id and look him up again,
 * since he may have been removed or replaced meanwhile.
 */
#include "game/logic/fight/FightStage.h"

#include <algorithm>
#include <set>
#include <utility>

#include "engine/draw/Pictures.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/Character/CharacterBottomFrame.h"
#include "game/logic/ui/Character/CharacterFightFrame.h"
#include "game/logic/ui/Character/HourGlassFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "rules/battle/Tables.h"

namespace {

constexpr Size FIELD{640, 960};
constexpr size_t PAGES = 8;  // of pictures: two full lineups with their effects fill six
constexpr int STRIKE_MS = 330, THROW_MS = 260, BACK_MS = 180, LIE_MS = 1100;  // before the blow falls, and after it
constexpr int TUNE_MS = 4000;                                                 // of the result
constexpr float REACH = 84, BREAST = 44, HEAD = 86, RAGE_SCALE = 1.4f, ULTIMATE_SCALE = 1.35f, GIANT_SCALE = 1.7f,
                GIANT_HEAD = 200;

// Where the feet of the player's side stand; the other side mirrors it. The front is nearest to the enemy.
Point placeOf(fightSide side, int pos) {
  // The index is the position in the lineup, and positions outside the range are clamped to its
  // ends. Position 1 stands at x 236 on the left, and mirrored at 640 - 236 = 404 on the right,
  // both at y 322.
  constexpr Point PLACES[] = {{0, 0}, {236, 322}, {220, 444}, {204, 566}, {112, 306}, {96, 428}, {80, 550}, {54, 208}};
  const Point at = PLACES[std::clamp(pos, 0, FUNNAL_ACTOR_POS)];
  return side == FIGHT_LEFT ? at : Point{FIELD.w - at.x, at.y};
}

// Heroes get their picture from heroArt, all others from the model in the tables. An entry that
// the tables do not know serves as the picture's id itself.
int artOf(const FightActor& actor) {
  if (actor.type_id() == OBJECT_TYPE_HERO) return heroArt(actor.entry());
  const PetTemplate* kind = valueAt(GetBattleTables().kinds, actor.entry());
  return kind ? kind->model : actor.entry();
}

// A monster that faces a whole lineup alone looks like it.
bool isGiant(const FightActor& actor) {
  return actor.type_id() == OBJECT_TYPE_MONSTER &&
         std::ranges::count(GetFightActorList(), actor.getSide(), &FightActor::getSide) == 1;
}

std::string groundOf(const CurFight& fight) {
  // A battle that belongs to no campaign stage is fought on the field of the present map.
  const CampaignStage* stage = CampaignSystem::getInstance().config(fight.stage);
  return stage ? stage->battleGround : GameMap::getInstance().config().field;
}

Stage& stage() { return Engine::current().stage; }

}  // namespace

void FightStage::listen() {
  // FightSystem fires this before it announces the first Enter moments, so the stage is open when
  // the lineups arrive.
  RegisterEvent(COMBAT_BEGIN_BEFORE, &FightStage::open, this);
  RegisterEvent(COMBAT_MOMENT, &FightStage::play, this);
  RegisterEvent(COMBAT_SHOW_END, &FightStage::onShowEnd, this);
  RegisterEvent(COMBAT_END, &FightStage::close, this);
}

void FightStage::destory() {
  // The limit of pages belongs to the engine and outlasts this object, so a battle that is still
  // open has to give it back here.
  if (open_) Engine::current().pictures.setMostPages(Pictures::USUAL_PAGES);
  frames_.stop();
  steps_.clear();
  fighters_.clear();
  Object::destory();
}

void FightStage::open() {
  PushUIShow();
  GameMap::getInstance().close();
  stage().open(groundOf(FightSystem::getInstance().getCurFightType()), FIELD);
  stage().lookAt({FIELD.w / 2, FIELD.h / 2});
  stage().onPress = {};
  GameSound::playMusic("battle");
  Engine::current().pictures.setMostPages(PAGES);
  // Has to be 0 before the lineups enter: enter tells by it who was there from the beginning.
  time_ = 0;
  open_ = true;
  // A set of pairs, so that an effect shared by several skills is prepared once for each size. An
  // effect used by a plain and by an ultimate skill is entered twice, at 1 and at 1.35. The rage
  // belongs to no skill's effect, but cast shows it with every ultimate.
  std::set<std::pair<std::string, float>> effects{{"rage", RAGE_SCALE}};
  for (const BattleSkill& skill : FightSystem::getInstance().record().skills)
    if (!skill.effect.empty()) effects.emplace(skill.effect, skill.ultimate ? ULTIMATE_SCALE : 1);
  for (const auto& [effect, scale] : effects) rehearsal_.addEffect(effect, scale);
  frames_.start(0, &FightStage::tick, this);
}

void FightStage::close() {
  // A second call ends here, so the map is not opened twice and the interface is not popped
  // without a push.
  if (!std::exchange(open_, false)) return;
  frames_.stop();
  rehearsal_.clear();
  steps_.clear();
  fighters_.clear();
  stage().close();
  Engine::current().pictures.setMostPages(Pictures::USUAL_PAGES);
  GameMap::getInstance().open();
  PopUIShow({"FullBalckFrame"});  // the black screen may still be clearing
}

// A battle that was cut short shows who is left.
void FightStage::onShowEnd() {
  GameSound::stopMusic();  // the result has a tune of its own
  afterSeen(TUNE_MS, [] { GameSound::playMusic(GameMap::getInstance().config().music); });
  const fightSide winner = FightSystem::getInstance().record().winner();
  // When the battle is skipped to its end, the actors change but no moments are announced. So the
  // stage is brought into line here: the dead and those without a place fall, and those who stand
  // but were not shown yet enter.
  for (const FightActor& actor : GetFightActorList()) {
    if (actor.isDeadState() || !actor.getPos())
      fall(actor.getCombatId());
    else if (!find(actor.getCombatId()))
      enter(actor);
    Fighter* fighter = find(actor.getCombatId());
    if (!fighter || fighter->fallen) continue;
    // Steps queued by later run only if busyUntil is still what they remember, so a new value
    // drops them all. It also lies so far ahead that no late blow makes him flinch.
    fighter->busyUntil = time_ + 1e9;  // what he has begun ends here
    // Only the way home is wanted from run; the next line replaces its pose at once.
    fighter->run(fighter->home, 0.3f);
    fighter->act(fighter->side == winner ? "cheer" : "idle", true);
  }
}

void FightStage::tick(double milliseconds) {
  if (!Engine::current().gui.isChanged()) rehearsal_.next();  // between two pictures, while nothing else happens
  // At pace 1.5 a frame of 16 milliseconds moves the clock by 24; at pace 0 nothing more falls
  // due.
  time_ += milliseconds * FightSystem::getInstance().getPace();
  // Goes by index, because a step may queue others and so move the vector's contents. Steps that
  // are due in the same frame run in the order in which they were queued, not in that of their
  // times.
  for (size_t i = 0; i < steps_.size();) {
    if (steps_[i].due > time_) {
      ++i;
      continue;
    }
    // Taken out before it runs, for the same reason. The index stays, as the next step has moved
    // into this place.
    const Step step = std::move(steps_[i]);
    steps_.erase(steps_.begin() + long(i));
    step.act();
  }
  for (const auto& [id, fighter] : fighters_) fighter.actor->follow();
}

void FightStage::after(double milliseconds, std::function<void()> step) {
  // A delay below zero counts as none: the step runs when tick next comes to it, not within this
  // call. This happens when a skill is ready sooner than its pose takes, such as 500 - 2 * 330 =
  // -160.
  steps_.push_back({time_ + std::max(0.0, milliseconds), std::move(step)});
}

void FightStage::afterSeen(double milliseconds, std::function<void()> step) {
  // At pace 1.5, 1100 milliseconds become 1650 on the battle clock, which pass in 1100 for the
  // player. The pace is that of the moment of the call, and counts as at least 1, or a suspended
  // battle would make the delay 0.
  after(milliseconds * std::max(1.0, FightSystem::getInstance().getPace()), std::move(step));
}

float FightStage::seconds(double milliseconds) const {
  // Glides take seconds as the player sees them: 300 milliseconds of battle at pace 1.5 are 0.2
  // seconds. The lower bound of 1 also keeps a suspended battle from dividing by zero.
  return float(milliseconds / 1000 / std::max(1.0, FightSystem::getInstance().getPace()));
}

// Gives nullptr for who is not on the stage. The pointer holds until that fighter is erased, which
// both enter and the end of a fall can do, so it must not be kept for a later step.
FightStage::Fighter* FightStage::find(int combatId) {
  const auto found = fighters_.find(combatId);
  return found == fighters_.end() ? nullptr : &found->second;
}

// --- what happens

void FightStage::play(const FightMoment& moment) {
  if (!open_) return;
  switch (moment.event.what) {
    case BattleMoment::Enter:
      if (moment.target) enter(*moment.target);
      break;
    case BattleMoment::Cast: cast(moment); break;
    case BattleMoment::Fall: fall(moment.event.target); break;
    case BattleMoment::Rest:
      if (const Fighter* who = find(moment.event.target)) stage().flash("stun", who->actor->at());
      break;
    case BattleMoment::Hurt:
    case BattleMoment::Heal:
    case BattleMoment::Miss:
    case BattleMoment::Absorb:
    case BattleMoment::Resist:
    case BattleMoment::Buff: land(moment); break;
    default: break;
  }
  // Comes after the switch, so the effect of a new buff is shown first. The actor has changed
  // already, and his whole row of icons is drawn anew.
  if (moment.target && (moment.event.what == BattleMoment::Buff || moment.event.what == BattleMoment::BuffEnd))
    showBuffs(*moment.target);
}

void FightStage::enter(const FightActor& actor) {
  const Point home = placeOf(actor.getSide(), actor.getPos());
  // The same id goes too: somebody raised while his old figure still lies there starts with a
  // fresh Fighter.
  std::erase_if(fighters_, [&](const auto& other) {  // who fell there makes room
    return other.second.home == home || other.first == actor.getCombatId();
  });
  const float size = isGiant(actor) ? GIANT_SCALE : 1;
  Fighter& fighter = fighters_[actor.getCombatId()];
  fighter = {.id = actor.getCombatId(),
             .actor = make<MapActor>(artOf(actor), home, size > 1 ? GIANT_HEAD : HEAD),
             .home = home,
             .side = actor.getSide()};
  // Who has no entry in the table keeps the pose "attack".
  if (const PetTemplate* kind = valueAt(GetBattleTables().kinds, actor.entry())) fighter.attack = kind->action;
  Actor& figure = fighter.actor->figure();
  figure.scale = size;
  figure.direction = fighter.looksRight() ? 2 : 6;
  // A pose that has played to its end gives way to "idle", but the fallen stay down.
  figure.onEnd = {[&figure] {
                    if (figure.action() != "fall") figure.play("idle");
                  },
                  &figure};
  if (actor.getPos() == FUNNAL_ACTOR_POS) figure.scale = 0.8f;
  // Only now is the scale final, also for the smaller hero on the wings, so the pictures are
  // prepared in the size that will be drawn.
  rehearsal_.add(figure.artId(), figure.scale);
  fighter.actor->plate().showWnd();
  // An enemy who comes wounded shows it until the first blow. The player's own have their cards.
  if (const auto [health, most] = actor.getHP(); health < most && fighter.side == FIGHT_RIGHT) {
    fighter.actor->plate().setHpSlot(float(health) / float(most));
    fighter.actor->plate().setHpSlotVisible(true);
  }
  // The first lineups enter before the first tick, while the clock is still at 0. Whoever comes
  // later is seen to be summoned.
  if (time_ > 0)
    stage().flash("summon", home);
  else  // until the first of them acts
    fighter.actor->overlay<HourGlassFrame>("HourGlassFrame").showWnd();
}

// Looks ahead in the record for whom a cast is meant: the first one other than the caster whom an
// event of the same actor touches before the next Cast. Gives nullptr if there is none, as when he
// only helps himself, or if that target is not on the stage.
FightStage::Fighter* FightStage::targetOf(const BattleEvent& cast) {
  const auto& events = FightSystem::getInstance().record().events;
  // Relies on the events being sorted by time. Several may share the time of the cast, so the loop
  // below goes on to the very event.
  auto event = std::ranges::lower_bound(events, cast.time, {}, &BattleEvent::time);
  while (event != events.end() && *event != cast) ++event;
  if (event == events.end()) return nullptr;
  for (++event; event != events.end() && event->what != BattleMoment::Cast; ++event)
    if (event->actor == cast.actor && event->target && event->target != cast.actor) return find(event->target);
  return nullptr;
}

void FightStage::cast(const FightMoment& moment) {
  // A leader's skill is cast by his hero on the wings.
  const FightActor* hero =
      moment.event.actor ? nullptr : GetFightActorByPos(fightSide(moment.event.value), FUNNAL_ACTOR_POS);
  // For a leader's skill without a hero on the wings nobody is found, and the cast is not shown.
  Fighter* who = find(hero ? hero->getCombatId() : moment.event.actor);
  if (!who || who->fallen) return;
  const double ready = moment.event.left, all = moment.event.most;
  // Set before anything is queued, because later copies it to know which action a step belongs to.
  who->busyUntil = time_ + all;
  // Queued with after and not with later, so it is heard even if the caster falls before.
  after(ready, [sound = "effect_" + moment.skill->effect] { GameSound::playEffect(sound.c_str()); });
  const Fighter* target = targetOf(moment.event);
  const bool atEnemy = target && target->side != who->side, strikes = atEnemy && moment.skill->near;
  const Point place = strikes ? target->placeToStrikeHim() : who->placeToActFrom();
  // He has to arrive before his pose begins. With a blow at 900 milliseconds he has 900 - 330 =
  // 570 for the way to his enemy, and never fewer than 60.
  const float way = seconds(std::max(60.0, ready - (strikes ? STRIKE_MS : THROW_MS)));
  if (moment.skill->ultimate) {
    Actor& rage = stage().flash("rage", who->actor->at());
    rage.scale = RAGE_SCALE;
    rage.glide(place, way);
  }
  if (place != who->home) stepUp(*who, place, way, all);
  // The pose starts so much earlier that its blow falls when the strikes land. Nothing is thrown
  // from nearby, so this ends the cast.
  if (strikes) return later(*who, ready - STRIKE_MS, [](const Fighter& fighter) { fighter.act(fighter.attack); });
  const bool shoots = moment.skill->effect == "arrow";
  // An arrow is loosed in one STRIKE_MS; other spells begin their pose twice as early, 660
  // milliseconds before they land.
  later(*who, ready - (shoots ? STRIKE_MS : 2 * STRIKE_MS),
        [shoots](const Fighter& caster) { caster.act(shoots ? "shoot" : "cast"); });
  if (atEnemy)
    later(*who, ready - THROW_MS, [this, foe = target->home, effect = moment.skill->effect](const Fighter& caster) {
      throwAt(caster, foe, effect);
    });
}

void FightStage::Fighter::run(Point to, float seconds) const {
  act("run", true);
  actor->figure().glide(to, seconds);
}

// Nobody in the row hides who acts there, nor does the bar of skills.
float FightStage::Fighter::beforeHisRow() const {
  constexpr float BEFORE = 20, LOWEST = 576;
  // Somebody whose home is at y 444 acts at 464; from the last row it would be 586, which is cut
  // to 576.
  return std::min(home.y + BEFORE, LOWEST);
}

// Asked of the one who is struck, not of the striker. A fighter of usual size at x 236 on the left
// is struck from 236 + 84 = 320; the reach grows with his figure, so the striker does not stand
// inside a giant.
Point FightStage::Fighter::placeToStrikeHim() const {
  const float reach = REACH * actor->figure().scale;
  return {home.x + (looksRight() ? reach : -reach), beforeHisRow()};
}

// Between the sides, where everybody sees him. A giant is seen anyway, and has no room.
Point FightStage::Fighter::placeToActFrom() const {
  constexpr float BEFORE_THE_MIDDLE = 24;
  if (actor->figure().scale > 1) return home;
  // The left side acts at x 296 and the right side at 344, each on its own side of the middle at
  // 320.
  return {FIELD.w / 2 + (looksRight() ? -BEFORE_THE_MIDDLE : BEFORE_THE_MIDDLE), beforeHisRow()};
}

void FightStage::later(const Fighter& who, double milliseconds, std::function<void(const Fighter&)> act) {
  // busyUntil serves as the mark of an action. A cast at 1000 that lasts 1200 leaves 2200; if
  // another at 1800 makes it 3000, the steps that remember 2200 do nothing.
  after(milliseconds, [this, id = who.id, busyUntil = who.busyUntil, act = std::move(act)] {
    if (const Fighter* fighter = find(id); fighter && !fighter->fallen && fighter->busyUntil == busyUntil)
      act(*fighter);
  });
}

void FightStage::stepUp(const Fighter& who, Point place, float way, double all) {
  who.run(place, way);
  // He turns back early enough to be home when the action is over: after 1020 milliseconds of
  // 1200. The running pose loops, so the next step has to end it.
  later(who, all - BACK_MS, [this](const Fighter& fighter) { fighter.run(fighter.home, seconds(BACK_MS)); });
  later(who, all, [](const Fighter& fighter) { fighter.act("idle", true); });
}

// What is thrown flies as a small picture of what will be seen where it lands.
void FightStage::throwAt(const Fighter& who, Point foe, const std::string& effect) {
  const Point from = who.actor->at();
  Actor& thrown = stage().add(0, true);
  thrown.at = {from.x + (who.looksRight() ? BREAST : -BREAST), from.y - BREAST / 2};
  thrown.scale = 0.45f;
  thrown.direction = who.looksRight() ? 2 : 6;
  thrown.play(effect, true);
  // Flies to the enemy's home, even if he has moved since, and arrives when the step below takes
  // the picture away.
  thrown.glide({foe.x, foe.y - BREAST / 2}, seconds(THROW_MS));
  // Holds a Ref, as the picture may be gone from the stage by then.
  after(THROW_MS, [shot = Ref<Actor>(&thrown)] {
    if (shot) stage().remove(*shot);
  });
}

void FightStage::land(const FightMoment& moment) {
  Fighter* who = find(moment.event.target);
  if (!who || !moment.target) return;
  const Point at = who->actor->at();
  if (moment.event.what != BattleMoment::Miss && !moment.skill->effect.empty()) {
    Actor& effect = stage().flash(moment.skill->effect, {at.x, at.y + 2});
    effect.direction = who->looksRight() ? 6 : 2;  // it comes from the other side
    effect.scale = moment.skill->ultimate ? ULTIMATE_SCALE : 1;
  }
  // Who is in the middle of his own action keeps his pose; a flinch would break it off.
  if (moment.event.what == BattleMoment::Hurt && time_ >= who->busyUntil) who->act("hit");
  if (const auto info = combatInfoOf(moment.event))
    who->actor->overlay<CharacterFightFrame>("CharacterFightFrame").showCombatInfo(*info, who->looksRight() ? -1 : 1);
  // This is the health after the blow, since the actor changes before the moment is announced. The
  // bar is empty if the greatest health is 0.
  const auto [health, most] = moment.target->getHP();
  if (moment.event.what == BattleMoment::Hurt || moment.event.what == BattleMoment::Heal)
    who->actor->plate().showCombatAutoHpSlot(most > 0 ? float(health) / float(most) : 0, who->side);
}

void FightStage::fall(int combatId) {
  Fighter* who = find(combatId);
  // Only the first call counts: onShowEnd sends all the dead here, also those who lie already.
  if (!who || std::exchange(who->fallen, true)) return;
  who->act("fall");
  who->actor->plate().showBuffs({});
  if (who->side == FIGHT_RIGHT) after(LIE_MS / 2, [this, combatId] { showCoin(combatId); });
  afterSeen(LIE_MS, [this, combatId] {  // the numbers over him fly to their end
    // Somebody raised in the meantime has a new Fighter under the same id that has not fallen, and
    // stays.
    if (const Fighter* fighter = find(combatId); fighter && fighter->fallen) fighters_.erase(combatId);
  });
}

// The coin comes only when the fallen enemy lies there: it would hide how he falls.
void FightStage::showCoin(int combatId) {
  Fighter* who = find(combatId);
  if (who && who->fallen)
    who->actor->overlay<CharacterBottomFrame>("CharacterBottomFrame").showFightAward(who->actor->figure(), "money");
}

void FightStage::showBuffs(const FightActor& actor) {
  const Fighter* who = find(actor.getCombatId());
  // The icons were cleared when he fell, and a buff that ends later must not bring others back.
  if (!who || who->fallen) return;
  std::vector<std::string> icons;
  for (const FightBuff& buff : actor.buffs()) icons.push_back(buff.config.Icon);
  who->actor->plate().showBuffs(icons);
}
