/*
 * Runs the main window of the holy dragon, from the egg through the countdown to the grown dragon
 * with its stars, progress and skill slots. DragonSystem holds the state; refresh reads it again
 * on DRAGON_HATCH_INFO or ITEM_UPDATE and switches the parts on and off. It ends in showLook,
 * either at once or after a short star effect when a level is gained. Presses send requests or
 * open other windows, and the change shows with the next refresh. The static checks canGrow and
 * slotToFill drive the red dots here and are registered for use outside the window as well.
 */
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Dragon/DragonTile.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int STARS = 10, STAR_MS = 200;
constexpr int OPENING = 90069, HATCHING = 90153, NEW_LEVEL = 90154;  // effects

// The holy dragon: its egg, how it hatches and grows, and its skills.
struct HolyDragonFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("HOLY_DRAGON_TEXT1", {.look = "Wnd/template12", .size = {640, 800}});
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + " ");  // clear of its arrow
    CreateElem({
        picture("scene", "sl_ztBg01", {20, 66, 600, 320}),
        picture("egg", "sl_ztDan01", {230, 136, 180, 230}),
        picture("dragon", "sl_ztLong01", {180, 82, 280, 290}),
        figure("ride", {20, 66, 600, 308}).untouched(),
        picture("hatching", "sl_ztDan01", {230, 136, 180, 230}),  // the heart of the effect
        figure("hatching_actorview", {210, 156, 220, 220}).untouched(),
        button("rules", "TKZTshuoMing", {36, 80, 56, 56}, &HolyDragonFrame::onRules),
        button("preview", "zjcb_yuLanbt1", {540, 80, 58, 58}, &HolyDragonFrame::onPreview),
        label("preview_text", "ht_18_cc_stroke", {519, 138, 100, 26}).says("PREVIEW").untouched(),
        button("souls", "lsjh_jingHunBt01", {540, 276, 58, 58}, &HolyDragonFrame::onSouls),
        label("souls_text", "ht_18_cc_stroke", {519, 334, 100, 26}).says("HRAGON_SOUL_TEXT1").untouched(),
        panel("level_bar", "zhiTiao", {180, 392, 280, 44}),
        label("level", "ht_24_cc_stroke", {0, 0, 230, 44}).in("level_bar").colour("gold"),
        button("property", "jl_xiangQing", {234, 2, 40, 40}, &HolyDragonFrame::onProperty).in("level_bar"),

        area("before", {0, 444, 640, 190}),
        panel("hatch_frame", "kuang_1", {273, 0, 94, 94}).in("before"),
        control<DragonTile>("hatch_item", {6, 6, 82, 82}).in("hatch_frame"),
        button("start", "anNiu2_default", {210, 122, 220, 68}, &HolyDragonFrame::onStart)
            .in("before")
            .says("HOLY_DRAGON_TEXT3"),

        area("hatched", {0, 442, 640, 192}),
        label("countdown", "ht_22_cc_stroke", {140, 76, 360, 40}).onPanel("zhiTiao").colour("lime"),
        picture("star", "sl_xingBg01", {100, 0, 40, 40}).in("hatched").repeated(STARS, STARS, {44, 0}),
        figure("star_actorView", {-20, -20, 80, 80}).in("star").untouched(),
        label("grown", "ht_24_cc", {60, 70, 520, 40}).in("hatched").says("HOLY_DRAGON_TEXT27").colour("red"),
        area("develop", {0, 40, 640, 152}).in("hatched"),
        label("develop_title", "ht_18_cc", {30, 0, 120, 26}).in("develop").says("HOLY_DRAGON_TEXT8"),
        panel("develop_frame", "kuang02", {43, 28, 94, 94}).in("develop"),
        control<DragonTile>("develop_item", {6, 6, 82, 82}).in("develop_frame"),
        panel("progress", "zjcb_loading1_bg", {200, 32, 390, 30}).in("develop"),
        label("progress_title", "ht_18_lc", {200, 4, 390, 28}).in("develop").says("HOLY_DRAGON_TEXT11"),
        label("progress_text", "ht_20_cc_stroke", {200, 32, 390, 30}).in("develop"),
        button("develop_one", "anNiu2_default", {180, 76, 200, 70}, &HolyDragonFrame::onDevelop)
            .in("develop")
            .says("HOLY_DRAGON_TEXT9"),
        button("develop_all", "anNiu2_default", {400, 76, 200, 70}, &HolyDragonFrame::onDevelopAll)
            .in("develop")
            .says("HOLY_DRAGON_TEXT10"),

        label("skills_title", "ht_22_cc_stroke", {20, 636, 600, 30}).says("HOLY_DRAGON_TEXT12").colour("gold"),
        button("slot", "tongYong_kuang1", {22, 670, 88, 88}, &HolyDragonFrame::onSlot)
            .repeated(opDragonConfig::slots, opDragonConfig::slots, {100, 0}),
        picture("skill", "jiaHao", {9, 9, 70, 70}).in("slot").untouched(),
        picture("lock", "zjcb_bg6", {22, 18, 44, 52}).in("slot").untouched(),
        figure("marker", {2, 2, 84, 84}).in("slot").untouched(),
        richLabel("rules_text", "ht_18_cc", {22, 764, 488, 28}).says("HOLY_DRAGON_TEXT13").colour("ublack"),
    });
    bar = CreateNormalImagePtr(elem("progress"), "zjcb_loading1");
    playEffect(elem<ActorViewer>("hatching_actorview"), HATCHING, "heal");
    playEffect(elem<ActorViewer>(LAST_STAR), NEW_LEVEL, "burst");
    // Names of repeated elements carry numbers from 1, hence this loop from 1. Where elem takes
    // the index as a second argument, as for the red dots below, it counts from 0.
    for (int slot = 1; slot <= opDragonConfig::slots; ++slot)
      playEffect(elem<ActorViewer>("marker" + std::to_string(slot)), OPENING, "summon");
    for (const char* item : {"hatch_item", "develop_item"}) {
      auto& tile = elem<DragonTile>(item);
      tile.isFramed = false;
      tile.countFont = "ht_18_cc_stroke_ublack";
      tile.back = {classname()};
    }
    // Decided once, on loading. refresh later takes the visibility of the button as the sign that
    // the function is open.
    const bool hasSouls = RoleSystem::chenkFunctionIsOpen("dragonSoul");
    for (const char* part : {"souls", "souls_text"}) elem(part).setVisible(hasSouls);
    // refresh and showSkills switch the child btnTips of these elements, so another element that
    // is to be marked there needs its red dot from here first.
    for (const char* grows : {"start", "develop_all"}) addRedDot(elem(grows));
    for (int slot = 0; slot < opDragonConfig::slots; ++slot) addRedDot(elem("slot", slot));
    // Items matter as well as the dragon: the tiles show how many are held, and canGrow depends on
    // that number.
    refreshOn(DRAGON_HATCH_INFO, ITEM_UPDATE);
  }

  void askServer() override { Send<C2G_DRAGON_INFO>(); }
  // Both timers call back into elements of this window, so they stop before it is hidden. The
  // actor goes too; showLook adds it again.
  void onHide() override {
    hatching.stop();
    star.stop();
    elem<ActorViewer>("ride").clear();
    BaseWnd::onHide();
  }

  // Callers need no null check, as an empty record is given until the server has answered. Whoever
  // must tell "no answer yet" from "not hatched" has to ask getDragonInfo itself, as canGrow does.
  static const DragonRecord& dragon() {
    static const DragonRecord NONE;
    const DragonRecord* told = DragonSystem::getInstance().getDragonInfo();
    return told ? *told : NONE;
  }
  // The table row for the present level and star, or null if there is none. The same row gives the
  // food, the limit of the progress bar and the look of the ride.
  static const DragonConfig* step() { return DragonTables::get().growth(dragon().level, dragon().starLevel); }

  // The dragon can hatch, or there is something that it eats.
  static bool canGrow() {
    // No answer yet means no dot, since the empty record says nothing about the player's own
    // dragon.
    if (!DragonSystem::getInstance().getDragonInfo()) return false;
    const DragonConfig* next = dragon().hatchFlag && dragon().level < opDragonConfig::topLevel ? step() : nullptr;
    // Zero stands for "needs nothing" and keeps the dot off, which happens at the top level or
    // without a table row. An egg needs the hatch item, a hatched dragon the food of its present
    // step, and one piece of either is enough.
    const int needed = dragon().hatchFlag ? next ? next->item : 0 : opDragonConfig::hatchItemId;
    return needed && ItemSystem::getInstance().ItemCount(needed) > 0;
  }

  // skillSlot leaves out the first slot, which is open from the start: a skillSlot of 2 gives
  // slots 1 to 3.
  static int openSlots() { return dragon().skillSlot + 1; }
  // The first free slot, when the dragon knows a skill that it does not use; else 0.
  static int slotToFill() {
    // Pairs compare the level first and the star second. At level 3 with 2 stars, a skill of level
    // 2 and star 9 is known, but one of level 3 and star 3 is not.
    const auto isUnused = [](const DragonSkillConfig& skill) {
      return std::pair(skill.level(), skill.star()) <= std::pair(dragon().level, dragon().starLevel) &&
             !findBy(dragon().skillList, &DragonSkill::skill, skill.Id);
    };
    // The walk ends at the first empty slot, or one past the open ones if all are filled. With
    // three open and the first two filled it ends at 3; with all three filled it ends at 4, and
    // the result is 0.
    int slot = 1;
    while (slot <= openSlots() && dragon().skillIn(slot)) ++slot;
    return slot <= openSlots() && std::ranges::any_of(DragonTables::get().skills, isUnused) ? slot : 0;
  }

  void refresh() override {
    // hatchFlag is set from the start of hatching, not from its end. A dragon with the flag but
    // still at level 0 is young: the countdown runs, and neither picture nor ride is shown yet.
    const bool out = dragon().hatchFlag, young = out && !dragon().level,
               top = dragon().level >= opDragonConfig::topLevel;
    // The limit is on the hero's level, not the dragon's, and the tip names it.
    if (elem("souls").isVisible())
      setRefusal(elem("souls"), GetHeroProperty(HERO_LEVEL) < DragonTables::levelLimit,
                 {[] { tip("HRAGON_SOUL_TEXT17", DragonTables::levelLimit); }});
    elem("before").setVisible(!out);
    elem("hatched").setVisible(out);
    for (const char* part : {"hatching", "hatching_actorview"}) elem(part).setVisible(young);
    elem<DragonTile>("hatch_item").setNeed(opDragonConfig::hatchItemId, 1);
    elem("start").setGrey(!isCovered(EGG_NEEDS));
    elem("countdown").setVisible(young);
    elem("develop").setVisible(out && !top);
    elem("grown").setVisible(top);
    // All stars go back to the unlit picture first, and showLook lights those that the dragon has.
    // Without this, a step from nine stars to the next level would leave the old ones lit.
    for (int i = 1; i <= STARS; ++i) {
      elem("star" + std::to_string(i)).setVisible(!top);
      elem("star" + std::to_string(i)).setImage("sl_xingBg01");
    }
    // Null for an egg, at the top level or without a table row. The tile and the bar then keep
    // what they had; in the first two cases the area around them is hidden.
    if (const DragonConfig* next = out && !top ? step() : nullptr) {
      elem<DragonTile>("develop_item").setNeed(next->item, 1);
      elem("progress_text").setTitle(format("%d/%d", dragon().value, next->valueLimit));
      setBar(*bar, dragon().value, next->valueLimit);
    }
    for (const char* grows : {"start", "develop_all"}) elem(grows).child("btnTips")->setVisible(canGrow());
    // Each refresh sets the countdown anew. If btime is 1000 and the question at 1000 brings a
    // dragon still at level 0, the new end is max(1000, 1000 + 1) = 1001, and the server is asked
    // again then.
    hatching.stop();
    // The server may be a moment behind, and is asked once a second then.
    if (young)
      hatching.start(std::max(dragon().btime, asked + 1), [this](int64_t left) { showTimeLeft(left); },
                     {&HolyDragonFrame::askWhetherHatched, this});
    showSkills();
    // A new level begins without stars, so the effect belongs to star 0 of a level above 0. At
    // level 3 with star 0 and evoloveFlag set, the last star flares before the look of level 3
    // appears, unless isFilledAnew holds; with star 1, showLook follows directly.
    const bool rises = dragon().level && !dragon().starLevel && dragon().evoloveFlag && !isFilledAnew();
    elem(LAST_STAR).setVisible(rises);
    elem("egg").setVisible(!out);
    if (!rises) return showLook();
    // Until the timer fires after STAR_MS, the level text and the dragon stay as they were.
    // Stopping it in its own first call makes it fire once.
    star.start(STAR_MS, {[this] {  // the tenth star shines before the dragon changes
                           star.stop();
                           elem(LAST_STAR).setVisible(false);
                           showLook();
                         },
                         this});
  }

  void askWhetherHatched() {
    // refresh reckons the next end from this time. Were it not noted, a btime that has passed
    // would make each answer lead to the next question without a pause.
    asked = GetServerTime();
    Send<C2G_DRAGON_INFO>();
  }

  void showTimeLeft(int64_t left) { elem("countdown").setTitle(Localize_cns("HOLY_DRAGON_TEXT2") + clockText(left)); }

  void showLook() {
    // A refresh without the effect can come while the timer of an earlier one still waits.
    // Stopping it here keeps that timer from changing the look a second time.
    star.stop();
    const int level = dragon().level;
    elem("level").setTitle(Localize_cns("FAIRY_LEVEL", level));
    // The cap keeps the loop to the stars that exist, whatever number the record holds.
    for (int i = 1; i <= std::min(dragon().starLevel, STARS); ++i)
      elem("star" + std::to_string(i)).setImage("xing_Xiao");
    // Levels from 1 up to FIRST_RIDE are pictures named by level, so level 2 takes sl_ztLong02.
    // From FIRST_RIDE on an actor takes their place, and at level 0 there is neither.
    elem("dragon").setVisible(level && level < FIRST_RIDE);
    if (elem("dragon").isVisible()) elem("dragon").setImage(format("sl_ztLong0%d", level));
    ActorViewer& ride = elem<ActorViewer>("ride");
    // Cleared before the checks below, so the former actor does not stay beside a new one or where
    // none is due.
    ride.clear();
    const DragonConfig* now = level >= FIRST_RIDE ? step() : nullptr;
    if (!now) return;
    Actor& actor = ride.add(now->mode);
    actor.scale = 0.8f;
    actor.direction = 6;  // west
  }

  // Open slots, the one that can be opened next, and locked ones.
  void showSkills() {
    // With three open slots, slots 1 to 3 show a skill or the jiaHao picture, slot 4 the marker,
    // and those from 5 on the lock.
    const int open = openSlots(), next = slotToFill();
    for (int slot = 1; slot <= opDragonConfig::slots; ++slot) {
      const std::string number = std::to_string(slot);
      const DragonSkillConfig* skill =
          findBy(DragonTables::get().skills, &DragonSkillConfig::Id, dragon().skillIn(slot));
      elem("skill" + number).setVisible(slot <= open);
      elem("skill" + number).setImage(skill ? "skill_" + skill->icon : "jiaHao");
      elem("lock" + number).setVisible(slot > open + 1);
      elem("marker" + number).setVisible(slot == open + 1);
      // slotToFill gives 0 when there is nothing to fill. As slots count from 1, no dot shows
      // then.
      elem("slot" + number).child("btnTips")->setVisible(slot == next);
    }
  }

  void onSlot(const GuiArgs& args) {
    // The index counts from 0 and slots from 1. With three open, a press on the fourth (index 3)
    // leads to the window for adding a slot, and one on the fifth gives the tip.
    const int slot = args.index + 1, open = openSlots();
    if (slot > open + 1) return tip("CLICK_LOCK_INFO");
    WngMrg::getInstance().showWindow(slot <= open ? "HolyDragonSkillListFrame" : "HolySkillAddSlotFrame");
  }

  void onStart() {
    if (hasEnough(EGG_NEEDS)) openWindow("HolyDragonStartHatchFrame");
  }

  // Both develop buttons pass through here before they send anything. Without a table row the
  // answer is no, and nothing else happens; with too little food the tile's lead is called as
  // well. The need was set on the tile by refresh.
  bool mayDevelop() {
    const DragonConfig* next = step();
    const auto& food = elem<DragonTile>("develop_item");
    if (!next || food.isEnough()) return next;
    food.lead();
    return false;
  }
  void onDevelop() {
    if (mayDevelop()) Send<C2G_DRAGON_DEVELOP>();
  }
  void onDevelopAll() {
    if (mayDevelop()) Send<C2G_DRAGON_ONE_KEY_DEVELOP>();
  }

  void onRules() { showRules("HolyDragon"); }
  void onPreview() { openWindow("HolyDragonPerviewFrame"); }
  void onProperty() { openWindow("HolyDragonPropertyFrame"); }
  void onSouls() { openWindow("DragonSoulPropertyFrame"); }

  // The same list greys the start button in refresh and is checked again on the press.
  static inline const std::vector<Prize> EGG_NEEDS{{opDragonConfig::hatchItemId}};
  // The number at the end must equal STARS, as the elements are numbered from 1.
  static constexpr const char* LAST_STAR = "star_actorView10";
  Ref<Draw> bar;
  Countdown hatching{100};
  // Zero until the first question, so btime alone decides the end of the first countdown.
  int64_t asked = 0;  // when it should have hatched
  TimerOwner star;
};

REGISTER_WND(HolyDragonFrame);
// Both checks are handed over as functions that need no window, which is why they are static and
// read the systems and tables instead of elements. The key dragon is also the one in the tips of
// the menu button below.
const Waits FOOD("dragon", &HolyDragonFrame::canGrow),
    SKILL("dragonSkill", [] { return HolyDragonFrame::slotToFill() > 0; });
const RegisterMenuButton DRAGON({.menu = "SecondMenuFrame",
                                 .name = "dragon",
                                 .titleKey = "HOLY_DRAGON_TEXT1",
                                 .image = "sl_ztDan01",
                                 .order = 14,
                                 .window = "HolyDragonFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_DRAGON,
                                 .tips = "dragon"});

}  // namespace
