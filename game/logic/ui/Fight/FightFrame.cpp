/*
 * Keeps a row of cards in step with the fighters on the left side and turns a press, or a timer in
 * automatic play, into an ultimate. initFighterList() notes which combat id stands in which slot,
 * and refreshFightBox() then rebuilds a card from the fighter that this id finds, so the list has
 * to be filled first. The battle's events lead to one of these two or switch the glow directly.
 * Press and timer both pass checkClickState() and share its lock before castUltimate(). While the
 * tutorial holds the battle, state and windowIndex narrow the presses to a single card.
 */
#include <array>
#include <set>

#include "engine/stage/Stage.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Campaign.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "rules/battle/Tables.h"

namespace {

constexpr float TOP = 674, HEIGHT = 286, CARD = 88, STEP = 105, CARD_Y = 44;
// Slots count from the right and the sockets are laid out from the left, so this is the left edge
// of the highest slot. Slot 1 begins at 640 - 105 - 1 = 534, slot 2 at 429.
constexpr float FIRST = 640 - STEP * PET_COUNT - 1;  // from the left
constexpr int SLOTS = int(PET_COUNT), LOCK_MS = 500, AUTO_MS = 700;

// A fighter's card: his portrait, his health and rage, and what tells that his ultimate waits.
struct FightCard {
  Ref<UIPetIconBox> icon;
  Ref<Control> box, glow, badge, red;
  Ref<Draw> health, rage;
  Own<AlphaAction> flash;
  // flashes keeps the red frame from being started again while it runs. ready is what a press on
  // the card goes by.
  bool flashes = false, ready = false;
  TimerOwner autoCast;

  // Has to run before anything else touches the card, since it fills the references. The handlers
  // hold this, so the card must stay at its address afterwards.
  void create(Control& parent, int slot, Handler<> press) {
    const std::string number = std::to_string(slot);
    const Rect at{640 - STEP * float(slot) - 1, CARD_Y, CARD, CARD};
    icon = &parent.add<UIPetIconBox>("card" + number);
    icon->setPos(at.x, at.y);
    icon->setSize(at.w, at.h);
    icon->on(GuiEvent::MouseUp, {[press] { press(); }, &parent});
    red = &over("red", "hongXue", {0, 0, CARD, CARD});
    AnimBox& shine = parent.add<AnimBox>("ready" + number);
    // The glow hangs on the parent and not on the icon, so that it can reach 10 beyond the card on
    // each side. Its position is therefore the parent's, and setReady() has to switch it apart
    // from the icon.
    glow = &shine;
    shine.setPos(at.x - 10, at.y - 10);
    shine.setSize(CARD + 20, CARD + 20);
    shine.play("zhuJieMian", true, 0.06f);
    badge = &over("badge", "", {-6, -34, CARD + 12, 26});
    badge->setFont("ht_20_cc_stroke");
    badge->setTitleColour(colourNamed("gold"));
    badge->addDraw(Draw::Kind::Title);
    box = &over("bars", "", {0, CARD + 8, CARD, 30});
    health = &bar("xueTiao_ziJi", 0);
    rage = &bar("nengLiangTiao", 15);
    // One run of the action is one flash; endRedFrameChange() decides at its end whether another
    // follows.
    flash = make<AlphaAction>(*red, 1000, 25.5f, Handler<>{[this] { endRedFrameChange(); }, red.get()});
    icon->setVisible(false);
    red->setVisible(false);
  }

  void show(const FightActor& fighter) {
    constexpr int UNKNOWN = 3001;
    icon->setPetIcon(fighter.entry(), fighter.type_id() == OBJECT_TYPE_PET ? PetIconType::PET : PetIconType::MONSTER);
    // A fighter that is no pet is logged but still gets a portrait.
    if (fighter.type_id() != OBJECT_TYPE_PET)
      Log::Error("FightFrame.setFighterIcon fightActor's type is monster!!!! %s", fighter.entry());
    // The kind may be missing from the tables; then the picture of model 3001 stands in.
    const PetTemplate* kind = valueAt(GetBattleTables().kinds, fighter.entry());
    icon->setImage("zhanDou_" + std::to_string(kind ? kind->model : UNKNOWN));
  }

  // An empty mark hides the badge, so setReady(false) clears glow and badge together.
  void setReady(bool on, const std::string& mark = {}) {
    ready = on;
    glow->setVisible(on);
    badge->setVisible(on && !mark.empty());
    badge->setTitle(mark);
  }

  // The portrait turns red while there is little health left.
  void showRedFrame(int left, int most) {
    // Keeps the division below from a maximum of zero.
    if (most <= 0) return;
    const double rate = double(left) / most;
    // With 1000 at most, 80 left gives 0.08 and starts the flashing, and 101 left ends it. At
    // exactly 0 neither branch runs, so the caller has to call hideRed() for the dead.
    if (rate > 0 && rate <= 0.1 && !flashes) {
      flashes = true;
      red->setVisible(true);
      flash->run();
    } else if (rate > 0.1 && flashes) {
      hideRed();
    }
  }
  void hideRed() {
    flashes = false;
    flash->stop();
    // The flash can be stopped halfway, so the frame is made opaque again for its next use.
    red->setAlpha(255);
    red->setVisible(false);
  }

 private:
  // Puts a control on the icon, with a place relative to the icon's corner. An empty image name
  // leaves it without a picture.
  Control& over(const char* name, const char* image, Rect at) const {
    Control& control = icon->add<Label>(name);
    control.setPos(at.x, at.y);
    control.setSize(at.w, at.h);
    if (*image) control.addDraw(Draw::Kind::Image, image);
    return control;
  }
  // Adds the trough first and the fill after it, over the same area, and returns the fill, which
  // is the part that setBar() changes later.
  Draw& bar(const char* fill, float y) const {
    Draw& trough = box->addDraw(Draw::Kind::Image, "xueTiao2_duiYouDi");
    Draw& draw = box->addDraw(Draw::Kind::Image, fill);
    for (Draw* each : {&trough, &draw}) {
      each->whole = false;
      each->area = {0, y, CARD, 13};
    }
    return draw;
  }
  void endRedFrameChange() {
    red->setAlpha(255);
    // A card that is no longer shown stops flashing here. As hideRed() clears flashes, a later
    // refresh can start it again.
    flashes && icon->isShown() ? flash->run() : hideRed();
  }
};

// The player's fighters along the foot of the screen. A press on one whose ultimate is ready casts it.
struct FightFrame final : BaseWnd {
  // Registered here and not in onLoad(), because this event is what opens the window.
  void init() override { RegisterEvent(STATE_ACTIVE, &FightFrame::onStateActive, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, HEIGHT, 0, TOP);
    mRootFrame->setLayer(Layer::Bottom);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        area("cards", {0, 0, 640, HEIGHT}).untouched(),
        picture("strip", "cardBoard", {0, 26, 640, 110}).in("cards").untouched(),
        picture("bars_strip", "barBoard", {0, 136, 640, 48}).in("cards").untouched(),
        panel("socket", "cardSocket", {FIRST, CARD_Y, CARD, CARD})
            .repeated(SLOTS, SLOTS, {STEP, 0})
            .in("cards")
            .untouched(),
        button("skip_btn", "anNiu2_default", {220, 108, 200, 70}, &FightFrame::onClickSkipBtn).says("FIGHT_VIDEO_SKIP"),
    });
    for (int slot = 1; slot <= SLOTS; ++slot)
      card(slot).create(elem("cards"), slot, {[this, slot] { onClickFight(slot); }, this});
    // The freeze is registered directly, unlike the events below that count while the window is
    // shown, and so onUnLoad() has to take it back by hand.
    RegisterEvent(COMBAT_GUIDE_FREEZE, &FightFrame::onFightFreeze, this);
    whileShown(COMBAT_FIGHTER_ADD, &FightFrame::initFighterList);
    whileShown(COMBAT_FIGHTER_ADD_EX, &FightFrame::initFighterList);
    whileShown(COMBAT_HP_MP_UPDATE, &FightFrame::onStateUpdate);
    whileShown(COMBAT_FIGHTER_DIEING, &FightFrame::onFighterDieing);
    whileShown(COMBAT_FIGHTER_DEAD, &FightFrame::onFighterDead);
    whileShown(COMBAT_FIGHTER_BUFF_UPDATE, &FightFrame::onFighterBuffUpdate);
    whileShown(COMBAT_SHOW_END, &FightFrame::onFighterShowEnd);
    whileShown(STATE_DEACTIVE, &FightFrame::onStateDeactive);
  }
  void onUnLoad() override {
    UnRegisterEvent(COMBAT_GUIDE_FREEZE, &FightFrame::onFightFreeze, this);
    // Lets go of the controls, actions and timers of the cards, which belong to the layout that is
    // going away.
    cards = {};
  }

  void refresh() override {
    // state can outlast a battle, since it changes through freeze events alone. Left set, it would
    // keep the view still and block the other cards in the next battle.
    state = state && fights().isFightSuspending();  // a freeze ends with its battle
    Engine::current().stage.view().animate(!state);
    // Emptied before the cards are rebuilt, as isReadyShowSkill() asks this set.
    dying.clear();
    initFighterList();
  }
  void onHide() override {
    // A timer still running would cast an ultimate from a window that is hidden.
    for (FightCard& each : cards) each.autoCast.stop();
    BaseWnd::onHide();
  }

  // Takes the lineup anew from the battle, then redraws the cards. All slots are written before
  // the first redraw, because refreshFightBox() reads fighterList.
  void initFighterList() {
    // An id whose fighter can't be found stays in the set; it goes when the fighter is there and
    // not dead, or with the next refresh().
    std::erase_if(dying, [](int id) {  // who was raised again
      const FightActor* fighter = GetFightActor(id);
      return fighter && !fighter->isDeadState();
    });
    bool any = false;
    for (int slot = 1; slot <= SLOTS; ++slot) {
      const FightActor* fighter = GetFightActorByPos(FIGHT_LEFT, slot);
      fighterList[size_t(slot - 1)] = fighter ? fighter->getCombatId() : 0;
      any = any || fighter;
    }
    elem("skip_btn").setVisible(fights().isFightVideo());
    elem("cards").setVisible(!fights().isFightVideo());
    // A video needs the frame for its skip button even when nobody stands on the left.
    mRootFrame->setVisible(any || fights().isFightVideo());
    for (int slot = 1; slot <= SLOTS; ++slot) refreshFightBox(slot);
  }

  // Starts from a card that is not ready and lights it again only when all conditions hold, so an
  // early return leaves no old glow behind.
  void refreshFightBox(int slot) {
    if (fights().isFightVideo()) return;
    FightCard& shown = card(slot);
    const FightActor* fighter = GetFightActor(fighterList[size_t(slot - 1)]);
    shown.icon->setVisible(fighter);
    shown.setReady(false);
    if (!fighter) return shown.autoCast.stop();
    // The portrait is set again only when another kind of fighter has taken the slot, since this
    // method runs on every change of health or rage.
    if (shown.icon->entry() != fighter->entry()) shown.show(*fighter);
    const auto [health, most] = fighter->getHP();
    const auto [rage, full] = fighter->getRP();
    const bool lives = !fighter->isDeadState();
    shown.icon->setEnabled(lives);
    // A dead fighter shows empty bars, whatever numbers he still carries.
    setBar(*shown.health, lives ? health : 0, most);
    setBar(*shown.rage, lives ? rage : 0, full);
    lives ? shown.showRedFrame(health, most) : shown.hideRed();
    // Whoever lost his readiness must not be cast by a timer started before.
    if (!lives || !isReadyShowSkill(*fighter)) return shown.autoCast.stop();
    shown.setReady(true, markOf(*fighter));
    // A running timer is left alone: starting it afresh with each change of health would push the
    // cast back again and again. It keeps the combat id and not the slot, because someone else may
    // stand there 700 ms later.
    if (fights().isAutoShowSkill() && !shown.autoCast.isLive())
      shown.autoCast.start(AUTO_MS, {[this, id = fighter->getCombatId()](double) { castByItself(id); }, this});
    FireEvent(COMBAT_FIGHT_RP_FULL, {.card = shown.icon.get()});
  }
  void refreshFighter(int combatId) {
    // Fighters without a card, such as those of the other side, give slot 0 and are passed over.
    if (const int slot = slotOf(combatId)) refreshFightBox(slot);
  }

  // Three things must hold together. The rage is full or a buff grants the ultimate; the fighter
  // is the player's own, not dying and in a battle that takes commands, unless the client itself
  // runs the fight; and the battle is not ending.
  bool isReadyShowSkill(const FightActor& fighter) const {
    return (fighter.isRpFull() || BuffSystem::getActorBuffState(fighter.getCombatId(), "showSkill")) &&
           ((isOwn(fighter) && !dying.contains(fighter.getCombatId()) && fights().record().left.commands) ||
            fights().isClientFighting()) &&
           !fights().isFightEnding();
  }
  // The first buff with a mark wins; without one the badge stays hidden.
  static std::string markOf(const FightActor& fighter) {
    for (const FightBuff& buff : fighter.buffs())
      if (!buff.marked().empty()) return buff.marked();
    return {};
  }

  // --- ultimates. Two never begin at once, whoever casts them.
  bool checkClickState(const FightActor& fighter, bool byItself) {
    const int id = fighter.getCombatId();
    // Automatic play asks for full rage. A fighter who is ready through the showSkill buff alone
    // has a shining card but waits for the player's press.
    if (byItself && (BuffSystem::getActorBuffState(id, "notAuto") || !fighter.isRpFull())) return false;
    // While a show of this fighter is known, its spell may forbid the next ultimate. The lock is
    // asked last of all, so that a cast refused for another reason never gets to it.
    const auto show = fights().getShowResult(id);
    if (show && SkillSystem::getInstance().forbidQuickShow(show->spellId)) return false;
    // Whoever taps on all that shines would hold up the others by it.
    return (byItself || !fights().hasJustOrdered(id)) && lock.pass();
  }
  // The fighter is looked up again, for he may have left the battle while the timer ran.
  void castByItself(int combatId) {
    const FightActor* fighter = GetFightActor(combatId);
    if (fighter && checkClickState(*fighter, true)) fights().castUltimate(combatId);
  }
  // During a tutorial freeze a press answers the tutorial instead of casting; otherwise it casts,
  // if the card is ready and checkClickState() agrees.
  void onClickFight(int slot) {
    // A battle held by something other than the tutorial takes no presses, unless the client runs
    // the fight.
    if (fights().isFightSuspending() && !fights().isClientFighting() && !state) return;
    // The tutorial waits for one card, and the others do nothing until it is pressed.
    if (state && slot != windowIndex) return;
    const FightActor* fighter = GetFightActor(fighterList[size_t(slot - 1)]);
    if (!fighter) return;
    if (!dying.contains(fighter->getCombatId())) {
      if (!isOwn(*fighter)) return tip("FIGHT_SKILL_NO_NOT_SELF");
      if (!card(slot).ready) return;
    }
    if (!checkClickState(*fighter, false)) return;
    // The event comes back to onFightFreeze() here, which takes state and windowIndex from its
    // default values.
    state ? FireEvent(COMBAT_GUIDE_FREEZE, {}) : fights().castUltimate(fighter->getCombatId());
  }

  // --- what the battle says
  void onStateActive(const StateEvent& args) {
    if (launcher().GAME_MODE == GAME_TOOL) return;
    // While a movie plays, the start of the battle doesn't open the cards.
    if (args.stateType == COMBAT_BASE_STATE && !MovieSystem::getInstance().isPlayingMovie()) showWnd();
  }
  void onStateDeactive(const StateEvent& args) {
    if (args.stateType == COMBAT_BASE_STATE) hideWnd();
  }
  void onStateUpdate(const FighterChange& args) { refreshFighter(args.combatId); }
  void onFighterDead(const FighterEnd& args) { refreshFighter(args.id); }
  void onFighterBuffUpdate(const FighterBuffs& args) { refreshFighter(args.actorId); }
  void onFighterDieing(const FighterEnd& args) {
    // Also keeps card() from slot 0, which would reach before the beginning of the array.
    if (!slotOf(args.id)) return;
    // The id stays in the set after this event, so that a later refresh doesn't light the card
    // again in a battle run by the server.
    dying.insert(args.id);
    card(slotOf(args.id)).setReady(false);
  }
  void onFighterShowEnd() {
    // Takes away glow and badge but leaves health and rage as they last were.
    for (FightCard& each : cards) each.setReady(false);
  }
  // The tutorial holds the battle until the player has pressed the card that it speaks of.
  void onFightFreeze(const CombatFreezeEvent& args) {
    state = args.isFreeze;
    windowIndex = args.windowIndex;
    fights().suspendFightShow(state);
    Engine::current().stage.view().animate(!state);  // nobody even breathes
  }
  void onClickSkipBtn() { fights().forceEndFight(); }

  static FightSystem& fights() { return FightSystem::getInstance(); }
  static bool isOwn(const FightActor& fighter) { return fighter.roleId() == GetHeroProperty(HERO_ID); }
  FightCard& card(int slot) { return cards[size_t(slot - 1)]; }
  // Gives the slot from 1, or 0 if the fighter has no card. Empty slots hold 0 too, so an id of 0
  // must be refused: with 12, 0, 15 in the list, 15 gives 3, while 0 would otherwise give 2.
  int slotOf(int combatId) const {
    const auto found = std::ranges::find(fighterList, combatId);
    return combatId && found != fighterList.end() ? int(found - fighterList.begin()) + 1 : 0;
  }

  std::array<FightCard, SLOTS> cards;
  std::array<int, SLOTS> fighterList{};  // combat ids by slot, 0 for nobody
  // Combat ids of those who are dying, kept until they are raised again or the window is
  // refreshed.
  std::set<int> dying;
  // One lock for all cards, shared by presses and automatic casts.
  ClickGuard lock{*this, LOCK_MS};
  bool state = false;  // whether the tutorial holds the battle
  // The slot, counted from 1, that the tutorial wants pressed; it matters only while state is set.
  int windowIndex = 0;
};

REGISTER_WND(FightFrame, {.init = true});
const WndRelation WITH_THE_CARDS("FightFrame", {.Relation = {"FightAltemateFrame"}},
                                 {.Relation = {"FightAltemateFrame"}});
const WndRelation BEHIND_THE_TALK("MovieFightDialogFrame", {.Mutex = {"FightFrame"}}, {.Mutex = {"FightFrame"}});

}  // namespace
