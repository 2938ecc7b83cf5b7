/*
 * Draws the map of the legion's dungeon, with twelve camps in rows of five, four and three, the
 * lord above them, and the stars and attempts of the legion below. Showing the window asks the
 * server for the state, and its answer or news of the legion or the hero lead to refresh, which
 * reads everything anew from LegionPangaea. While the dungeon is closed, locks cover the camps and
 * clicks on them explain why; once it is open, clicks lead to the window of a camp or of the lord.
 * A countdown keeps the text under the lord up to date between refreshes.
 */
#include "game/logic/activity/LegionPangaea.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/LegionCamp/LegionPangaeaCampFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The rows laid out in onLoad are written for this number, and refresh skips config rows whose
// pointId lies outside 1 to 12, as they have no button here.
constexpr int CAMPS = 12;

// The dungeon of the hero's legion: twelve camps in a pyramid, and their lord at its top.
struct LegionPangaeaFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("PANGAEA_TXT1", {.look = "Wnd/template12", .layer = Layer::Modal});
    CreateElem({
        button("camp", "jtpve_fuBenIcon01", {0, 0, 96, 96}, &LegionPangaeaFrame::onClickGuanqia)
            .repeated(CAMPS, CAMPS, {0, 0}),
        picture("star_a", "jueXingXing", {14, 72, 24, 24}).in("camp").untouched(),
        picture("star_b", "jueXingXing", {36, 72, 24, 24}).in("camp").untouched(),
        picture("star_c", "jueXingXing", {58, 72, 24, 24}).in("camp").untouched(),
        button("lock", "suo02", {0, 0, 96, 96}, &LegionPangaeaFrame::onClickGuansuo).in("camp"),
        button("boss", "jtpve_ztBOSS01", {220, 76, 200, 200}, &LegionPangaeaFrame::onClickBoss),
        area("boss_bar", {10, 140, 180, 26}).in("boss").untouched(),
        label("boss_count", "ht_18_cc_stroke", {10, 140, 180, 26}).in("boss").untouched(),
        label("boss_state", "ht_20_cc_stroke", {-40, 168, 280, 32}).in("boss").untouched(),
        button("boss_lock", "suo02", {0, 0, 200, 200}, &LegionPangaeaFrame::onClickBossLock).in("boss"),
        label("stars", "ht_22_cc_stroke", {20, 706, 300, 36}).colour("gold"),
        label("left", "ht_22_cc_stroke", {320, 706, 300, 36}).colour("lime"),
        button("open", "anNiu2_default", {210, 700, 220, 76}, &LegionPangaeaFrame::onClickOpen).says("PANGAEA_TXT8"),
        button("rank", "anNiu2_default", {40, 790, 200, 70}, &LegionPangaeaFrame::onClickRank).says("PANGAEA_TXT2"),
        button("rule", "anNiu2_default", {260, 790, 200, 70}, &LegionPangaeaFrame::onClickRule).says("PANGAEA_TXT3"),
    });
    bar = CreateNormalImagePtr(elem("boss_bar"), "buXiaJingYantiao4");
    for (int camp = 1; camp <= CAMPS; ++camp) {
      // Rows count from the bottom: camps 1 to 5 are row 0, 6 to 9 row 1, and 10 to 12 row 2.
      // first and many hold the first camp and the length of each row.
      const int row = camp <= 5 ? 0 : camp <= 9 ? 1 : 2, first[] = {1, 6, 10}, many[] = {5, 4, 3};
      // Centres the row on x 320, each camp in a cell of width step. Camp 1 gives 320 + 116 * (0 -
      // 2.5) = 30, and 10 more centre the 96 wide button in its cell, so it stands at 40. The
      // halving is done in float because rows of five and three have no whole half.
      const float step = row == 2 ? 136 : 116, x = 320 + step * (float(camp - first[row]) - float(many[row]) / 2);
      elem("camp" + std::to_string(camp)).setPos(x + (step - 96) / 2, 580 - 130 * float(row));
      // This has to follow setPos, as enlarge moves the button from where it stands.
      if (row == 2) enlarge(std::to_string(camp));
    }
    refreshOn(LEGION_PANGAEA_INFO, FACTION_INFO_UPDATE, HERO_INFO_UPDATE);
  }

  // Makes a camp 112 wide instead of 96 and moves it 8 left and up, so that its centre stays. The
  // lock lies inside the button and grows with it, and the stars move 8 to the right and down to
  // remain centred in the wider button.
  void enlarge(const std::string& camp) {
    constexpr float BY = 16;
    Control& button = elem("camp" + camp);
    button.setImage("jtpve_fuBenIcon02");
    button.setPos(button.x() - BY / 2, button.y() - BY / 2);
    for (Control* whole : {&button, &elem("lock" + camp)}) whole->setSize(whole->w() + BY, whole->h() + BY);
    for (const char* part : {"star_a", "star_b", "star_c"})
      elem(part + camp).setPos(elem(part + camp).x() + BY / 2, elem(part + camp).y() + BY / 2);
  }

  // The window opens by its button alone, before the server has told: news of the dungeon come wherever the hero is.
  void askServer() override { Send<C2G_FACTION_PVE_INFO>(); }
  void onHide() override {
    // The countdown writes into the controls of this window, so it ends with the showing; showBoss
    // starts it again after the next refresh.
    pause.stop();
    BaseWnd::onHide();
  }

  static const LegionPangaea& dungeon() { return GetActivity<LegionPangaea>(); }
  bool isClosed() const { return dungeon().isClosed(); }

  void refresh() override {
    for (const FactionPVEConfig& camp : legionCamps()) {
      const int stars = dungeon().starsOf(camp.pointId).stars;
      if (camp.pointId < 1 || camp.pointId > CAMPS) continue;
      const std::string number = std::to_string(camp.pointId);
      int star = 0;
      // With two stars the counter reaches 1, 2 and 3, so star_a and star_b show and star_c is
      // hidden.
      for (const char* part : {"star_a", "star_b", "star_c"}) elem(part + number).setVisible(++star <= stars);
      elem("lock" + number).setVisible(isClosed());
    }
    const bool unlocked = dungeon().isLordOpen();
    elem("boss_lock").setVisible(!unlocked);
    for (const char* part : {"boss_bar", "boss_count", "boss_state"}) elem(part).setVisible(unlocked);
    // Before the first answer there is no info, and the button stays hidden, since nobody knows
    // yet whether the dungeon is closed.
    elem("open").setVisible(dungeon().info && isClosed());
    // A reason greys the button, and onClickOpen tells the same reason.
    elem("open").setGrey(whyHeCannotOpen());
    for (const char* part : {"stars", "left"}) elem(part).setVisible(!isClosed());
    // A countdown from an earlier refresh would go on writing over boss_state, for instance after
    // the last fight is used up, when showBoss starts no new one.
    pause.stop();
    // What follows dereferences info, so it relies on isClosed() being true as long as there is
    // none.
    if (isClosed()) return;
    elem("stars").setTitle(Localize_cns("PANGAEA_TXT4") + Localize_cns("MAOHAO") + std::to_string(dungeon().stars()));
    elem("left").setTitle(Localize_cns("PANGAEA_TXT5") + Localize_cns("MAOHAO") +
                          std::to_string(opFactionPVEConfig::fightCount - dungeon().info->chalCount));
    if (unlocked) showBoss(dungeon().info->bossChalCount);
  }

  // The bar and the count show fights already used, so the bar is full when none is left. In that
  // case the final text is set and no countdown starts.
  void showBoss(int used) {
    constexpr int MOST = opFactionPVEConfig::bossFightCount;
    setBar(*bar, used, MOST);
    elem("boss_count").setTitle(format("%d/%d", used, MOST));
    if (used >= MOST) return tellBoss("PANGAEA_TXT34", "lime");
    // The first callback rewrites the text with the time still left, and the second puts the plain
    // text in its place when the wait is over.
    pause.startBeyond(getSaveRecord(FACT_PVE_TIME).whole(),
                      [this](int64_t left) { tellBoss("PANGAEA_TXT7", "cyan", minutesText(left)); },
                      {[this] { tellBoss("PANGAEA_TXT6", "lime"); }});
  }
  // The colour is set with every text, because the label would otherwise keep that of the state
  // before.
  void tellBoss(const char* key, const char* colour, const std::string& time = {}) {
    elem("boss_state").setTitle(Localize_cns(key, time));
    elem("boss_state").setTitleColour(colourNamed(colour));
  }

  void onClickGuanqia(const GuiArgs& args) {
    // The index of a repeated button counts from 0 and camps from 1, so the first button opens
    // camp 1.
    if (!isClosed()) showLegionPangaeaCampFrame(args.index + 1);
  }
  void onClickBoss() {
    if (isClosed()) return;
    // A refusal keeps the lord's window shut altogether, whereas the window of an ordinary camp
    // opens and refuses at its fight button.
    if (const char* refusal = dungeon().refusal(FactionPVEConfig::BOSS)) return tip(refusal);
    showLegionPangaeaCampFrame(FactionPVEConfig::BOSS);
  }

  static WhyNot whyTooSmall() {  // the legion
    const bool isGrown = ClubSystem::getInstance().getFactionInfo().legion.level >= opFactionPVEConfig::minLevel;
    return isGrown ? WhyNot() : WhyNot("PANGAEA_TXT36", opFactionPVEConfig::minLevel);
  }
  // The size of the legion is tested first, so both the chief and a member of a small legion hear
  // about the level before the question of rank comes up. An empty WhyNot means that nothing
  // stands in the way.
  static WhyNot whyHeCannotOpen() {
    if (const WhyNot why = whyTooSmall()) return why;
    return ClubSystem::isHeroClubChief() ? nullptr : "PANGAEA_TXT25";
  }
  // Tells the reason itself when the legion is too small, so callers just stop on false. A hero
  // without a legion gets false and no message.
  bool isLegionGrown() {
    if (!GetHeroProperty(HERO_LEGION)) return false;
    const WhyNot why = whyTooSmall();
    if (why) why.tell();
    return !why;
  }
  void onClickGuansuo() {
    if (!dungeon().info || !isLegionGrown()) return;
    if (dungeon().info->opened == 1) return tip("PANGAEA_TXT24");
    tip("PANGAEA_TXT23", opFactionPVEConfig::opensAt);
  }
  void onClickBossLock() {
    // A closed dungeon is explained before the stars that the lord needs, since no stars help
    // while it is shut.
    if (isClosed()) return onClickGuansuo();
    if (isLegionGrown()) tip("PANGAEA_TXT27", opFactionPVEConfig::openBossStar);
  }
  void onClickOpen() {
    if (!GetHeroProperty(HERO_LEGION)) return;
    // Asked again at the click, because the grey of the button is only as fresh as the last
    // refresh.
    if (const WhyNot why = whyHeCannotOpen()) return why.tell();
    Send<C2G_FACTION_PVE_OPEN>();
  }
  void onClickRank() { openWindow("LegionPangaeaDPSFrame"); }
  void onClickRule() { showRules("legionPangaea"); }

  Ref<Draw> bar;
  Countdown pause{100};
};

REGISTER_WND(LegionPangaeaFrame);
const RegisterMenuButton DUNGEON({.menu = "LegionFrame",
                                  .name = "pangaea",
                                  .titleKey = "PANGAEA_TXT1",
                                  .image = "jtpve_fuBenIcon02",
                                  .order = 1,
                                  .window = "LegionPangaeaFrame",
                                  .tips = "legion_dungeon"});

}  // namespace
