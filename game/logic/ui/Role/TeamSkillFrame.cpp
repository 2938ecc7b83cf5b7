/*
 * Shows six team skills as cards and raises them one level at a time for coins. refresh loads the
 * levels, and the cards are drawn from that copy together with the hero's coins and level. A click
 * is checked here first: a refusal may bring up a shortcut to coins or to hero levels, otherwise a
 * request goes out and the buttons are disabled. The server's answer corrects the one level and
 * ends the wait, as do the timer and the closing of the window.
 */
#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/role/TeamSkills.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Sacrifice.h"
#include "launch/ui/TabRow.h"
#include "rules/Growth.h"
#include "rules/SpecialItems.h"

namespace {

// The wait for an answer ends after 30 seconds at the latest. The warning about uneven skills
// appears once the highest and lowest levels are five apart.
constexpr int ANSWER_MS = 30'000, DRIFT = 5;
constexpr float COIN = 34, PRICE = 64, STRIP = 95;  // from the left; words in place of a price need the coin's room
constexpr auto WAY = "ChangeCharacterFrame/teamSkill";

struct Slot {
  const char *title, *image, *bonus;
  bool isShare = false;
};
// The position in this table is the skill's offset from PLAYER_FIELD_WEAPON_LEVEL, in requests as
// well as answers. The order must therefore stay as it is, even where the numbers in the title
// keys run 9, 8.
constexpr Slot SLOTS[TEAM_SKILLS] = {
    {"TEAMSKILL_HIMI4", "wuQi", "HINTSHANGHAI"},
    {"TEAMSKILL_HIMI5", "huJia", "HINTHUJIA"},
    {"TEAMSKILL_HIMI6", "touKui", "JINENGDIKANGGONGJI"},
    {"TEAMSKILL_HIMI7", "xueZi", "HINTSUDU", true},
    {"TEAMSKILL_HIMI9", "shiPin", "HINTBAOJISHANGHAI", true},
    {"TEAMSKILL_HIMI8", "mianJu", "HINTBAOJILV", true},
};
// Shares are stored as fractions: 0.125 is passed on as 12.5 for the percent text, while the other
// worths are written as they stand.
std::string worthText(int skill, int level) {
  const double worth = teamSkillWorth(PLAYER_FIELD_WEAPON_LEVEL + skill, level);
  return SLOTS[skill].isShare ? percentText(worth * 100) : numberText(worth);
}

// Six skills that strengthen every pet, for coins, up to the hero's own level.
struct TeamSkillFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = WAY;
    buildScreen("TEAMSKILL", Layer::Top);
    CreateElem({
        label("have", "ht_20_lc", {30, 78, 120, 34}).says("I_HAVE_TITLE"),
        picture("coin", "jinBi", {146, 76, 36, 36}),
        label("have_cout", "ht_22_lc_stroke", {190, 78, 200, 34}).colour("gold"),
        picture("hini_icon", "tanHao", {30, 118, 26, 26}),
        richText("hint", {64, 110, 556, 44}),
        panel("card", "wuPinhengTiao", {20, 156, 194, 300}).repeated(TEAM_SKILLS, 3, {203, 314}),
        label("List_Title", "ht_20_cc_stroke", {0, 8, 194, 30}).in("card").colour("gold"),
        picture("image", "", {54, 42, 86, 86}).in("card"),
        label("rank", "ht_20_cc_stroke", {0, 130, 194, 28}).in("card"),
        label("tip", "ht_16_cc", {0, 158, 194, 26}).in("card").colour("cyan"),
        panel("jin_bi_bg", "zhiTiao", {PRICE, 188, STRIP, 32}).in("card"),
        picture("jin_bi", "jinBi", {COIN, 190, 28, 28}).in("card").untouched(),
        label("jin_bi_shuliang", "ht_18_cc_stroke", {PRICE, 188, STRIP, 32}).fits().in("card").untouched(),
        button("shenji", "anNiu2_default", {22, 226, 150, 64}, &TeamSkillFrame::onUpdata).in("card").says("SHENGJI"),
        picture("hini_icon1", "tanHao", {30, 790, 26, 26}),
        richText("tips", {64, 790, 556, 30}),
        button("jinBI_short", "anNiu2_default", {40, 858, 200, 74}, &TeamSkillFrame::onEnterShort)
            .says("TEAMSKILL_HIMI11"),
        button("hero_short", "anNiu2_default", {280, 858, 200, 74}, &TeamSkillFrame::onEnterShort)
            .says("TEAMSKILL_HIMI10"),
        rowOf(ANIM_BOX, "jinBI_anmiation", {25, 842, 230, 105}).untouched(),
        rowOf(ANIM_BOX, "hero_anmiation", {265, 842, 230, 105}).untouched(),
    });
    AddRdContent(elem<RichDisplayer>("hint"), Localize_cns("TEAMSKILL_HIMI1"),
                 {.defalut_font = "ht_16_lc", .default_color = "navajowhite"});
    for (const char* pointer : {"jinBI_anmiation", "hero_anmiation"}) elem<AnimBox>(pointer).play("guideFang");
    for (size_t i = 0; i < TEAM_SKILLS; ++i) addRedDot(elem("shenji", i));
    refreshOn(HERO_INFO_UPDATE);
    whileShown(SKILL_UPDATE, &TeamSkillFrame::onAnswer);
  }
  void onHide() override {
    // Stops the timer, which would otherwise call back into a closed window, and gives the buttons
    // back for the next opening.
    endWait();
    UnfoldWnd::onHide();
  }

  static int heroLevel() { return int(GetHeroProperty(HERO_LEVEL)); }

  void refresh() override {
    // The cards are drawn from this copy, so it is loaded before showCards.
    levels = teamSkillLevels();
    // Both shortcuts start hidden; refuse brings up the one that helps.
    for (const char* which : {"jinBI", "hero"}) showShortcut(which, false);
    showCards();
    GuideSystem::getInstance().leaveWaiting("teamSkill");  // the menus' red dots have led here
  }

  void showCards() {
    elem("have_cout").setTitle(std::to_string(GetHeroProperty(HERO_COINS)));
    for (int i = 0; i < int(TEAM_SKILLS); ++i) showCard(i, levels[size_t(i)]);
    // The result is a pair of iterators, so the distance from begin gives the slot to name. With
    // levels 12, 9, 14, 9, 10, 11 the lowest is the first 9, slot 1, and 14 - 9 = 5 is enough for
    // the warning.
    const auto [least, most] = std::ranges::minmax_element(levels);
    const bool drift = *most - *least >= DRIFT;
    for (const char* part : {"tips", "hini_icon1"}) elem(part).setVisible(drift);
    // The slot goes by the name on its card: the workshop's word for jewellery means masks.
    AddRdContent(elem<RichDisplayer>("tips"),
                 Localize_cns("TEAMSKILL_HIMI2", Localize_cns(SLOTS[least - levels.begin()].title)),
                 {.defalut_font = "ht_18_cc_stroke_1_ublack", .default_color = "oldlace"});
  }

  void showCard(int skill, int level) {
    const Slot& slot = SLOTS[skill];
    // Repeated elements are reached here by a name with a number from one: skill 0 has
    // List_Title1.
    const std::string number = std::to_string(skill + 1);
    const int64_t price = teamSkillPrice(level);
    // A skill may reach the hero's level but not pass it, so an equal level is already capped.
    const bool capped = heroLevel() <= level;
    elem("List_Title" + number).setTitle(Localize_cns(slot.title));
    elem("image" + number).setImage(slot.image);
    elem("rank" + number).setTitle(levelText(level));
    elem("tip" + number).setTitle(bonusText(Localize_cns(slot.bonus), worthText(skill, level)));
    elem("jin_bi" + number).setVisible(!capped);
    Control& cost = elem("jin_bi_shuliang" + number);
    for (Control* part : {&elem("jin_bi_bg" + number), &cost}) {
      // Words take over the coin's place: the strip moves from 64 to 34 and widens from 95 to 95 +
      // 64 - 34 = 125, which keeps its right edge at 159. The normal place is set too, because a
      // skill is free again once the hero has risen.
      part->setPos(capped ? COIN : PRICE, part->y());
      part->setSize(capped ? STRIP + PRICE - COIN : STRIP, part->h());
    }
    cost.setTitle(capped ? Localize_cns(level < TOP_LEVEL ? "TEAMSKILLHINT" : "TEAM_SKILL_FULL")
                         : std::to_string(price));
    cost.setTitleColour(colourNamed(capped || price > GetHeroProperty(HERO_COINS) ? "red" : "navajowhite"));
    elem("shenji" + number).setEnabled(true);
    // At the top level the button turns grey though it was just enabled, and onUpdata tests that
    // level for itself.
    elem("shenji" + number).setGrey(level >= TOP_LEVEL);
    elem("shenji" + number).child("btnTips")->setVisible(isWorthRaising(size_t(skill)));
  }

  void onUpdata(const GuiArgs& args) {
    // The refusals come in a fixed order: top level, coins, hero's level. Whoever lacks both coins
    // and levels is told of the coins and gets that shortcut.
    const int level = levels[size_t(args.index)];
    if (level >= TOP_LEVEL) return tip("TEAM_SKILL_FULL");
    if (teamSkillPrice(level) > GetHeroProperty(HERO_COINS)) return refuse("TEAMSKILL_HIMI3", "jinBI");
    if (heroLevel() <= level) return refuse("TEAMSKILLHINT", "hero");
    // The request names the field and not the card: index 2 asks for PLAYER_FIELD_WEAPON_LEVEL +
    // 2.
    Send<C2G_LEARN_EQUIP_ENCHANT>({PLAYER_FIELD_WEAPON_LEVEL + args.index});
    startWait();
  }
  void refuse(const char* why, const char* shortcut) {
    tip(why);
    showShortcut(shortcut, true);
  }
  void showShortcut(const std::string& which, bool on) {
    // Each shortcut is a button and its pointer, found by joining the names: jinBI gives
    // jinBI_short and jinBI_anmiation.
    for (const char* part : {"_short", "_anmiation"}) elem(which + part).setVisible(on);
  }

  // No button works while the answer to one of them is awaited.
  void enable(bool on) {
    for (size_t i = 1; i <= TEAM_SKILLS; ++i) elem("shenji" + std::to_string(i)).setEnabled(on);
  }
  void startWait() {
    GameSound::playEffect("effect_TEANSKIL");
    enable(false);
    // If no answer comes, the timer calls endWait and the buttons work again.
    if (!waiting.isLive()) waiting.start(ANSWER_MS, {&TeamSkillFrame::endWait, this});
  }
  void endWait() {
    waiting.stop();
    enable(true);
  }
  void onAnswer(const G2C_TEAM_SKILL& raised) {
    // A field below the first one gives a negative difference, which becomes a huge unsigned
    // number. The single comparison below thus rejects fields on both sides of the range.
    const auto skill = size_t(raised.field - PLAYER_FIELD_WEAPON_LEVEL);
    if (skill < levels.size()) levels[skill] = raised.level;
    showCards();
    endWait();
    const int best = *std::ranges::max_element(levels);
    Config& config = Config::getInstance();
    // The stored record only rises. A setting that cannot be read as a number counts as 0.
    if (best > readNumber(config.getRoleSetting("int", "topLevel", "0")).value_or(0))
      config.setRoleSetting("int", "topLevel", std::to_string(best));
  }

  void onEnterShort(const GuiArgs& args) {
    // Both shortcuts share this handler, so the clicked button is told by its address.
    const bool isShort = args.window == &elem("jinBI_short");
    showHowToGet(isShort ? int(COINS) : int(HERO_LEVELS), 0, {"ChangeCharacterFrame", classname()});
    showShortcut(isShort ? "jinBI" : "hero", false);
    hideWnd();
    // The menu this window was opened from goes as well.
    WngMrg::getInstance().hideWindow("ChangeCharacterFrame");
  }

  TeamSkillLevels levels{};
  TimerOwner waiting;
};

REGISTER_WND(TeamSkillFrame);
const RegisterMenuButton SKILLS({.menu = "ChangeCharacterFrame",
                                 .name = "teamSkill",
                                 .titleKey = "TEAMSKILL",
                                 .image = "wuQi",
                                 .order = 1,
                                 .window = "TeamSkillFrame",
                                 .function = GuideFuncDefine::FIELD_FUNC_JUNBU,
                                 .tips = "teamSkill",
                                 .open = [] { windowOf<TeamSkillFrame>().showOutOf(WAY); }});

}  // namespace
