/*
 * Lets the player choose a door of the trials and start a run, alone or with his team. The doors
 * are built from the table when the window loads, and their controls carry the door's id at the
 * end of their names. A touch on a door reads that id back and stores it as the choice. The number
 * of runs left comes from the server, and together with the choice it decides in refreshHard which
 * start buttons are grey. The click handlers ask the same refusal methods, so a grey look and its
 * message agree.
 */
#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/BraveTrials.h"
#include "rules/Tables.h"

namespace {

std::string lines(const char* before, std::initializer_list<const char*> keys) {
  std::string text;
  // The line break goes before each line but the first, and the mark before all of them: "#" with
  // texts A and B gives "#A#br#B".
  for (const char* key : keys) text += (text.empty() ? "" : "#br") + (before + Localize_cns(key));
  return text;
}

// The three doors of the trials.
struct BraveTrialsBeforeFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("BRAVETRIALS_TXT1", {.look = "Wnd/template12"});
    CreateElem({
        panel("notes_bg", "tips", {20, 76, 600, 104}),
        richText("notes", {40, 88, 510, 84}),
        button("rule_btn", "TKZTshuoMing", {556, 88, 50, 50}, &BraveTrialsBeforeFrame::onClickRule),
        panel("count_bg", "zhiTiao", {150, 626, 340, 46}),
        label("count", "ht_24_cc_stroke", {150, 626, 340, 46}).colour("gold"),
        richText("warnings", {60, 692, 520, 70}),
        button("shop_btn", "anNiu7_default", {24, 776, 190, 78}, &BraveTrialsBeforeFrame::onClickScore)
            .says("BRAVETRIALS_TXT2"),
        button("team_btn", "anNiu2_default", {225, 776, 190, 78}, &BraveTrialsBeforeFrame::onClickTeam)
            .says("BRAVETRIALS_TXT3"),
        button("alone_btn", "anNiu2_default", {426, 776, 190, 78}, &BraveTrialsBeforeFrame::onClickAlone)
            .says("BRAVETRIALS_TXT4"),
    });
    const FontRecord font{.defalut_font = "ht_20_lc", .default_color = "navajowhite"};
    AddRdContent(elem<RichDisplayer>("notes"), lines("", {"BRAVETRIALS_TXT7", "BRAVETRIALS_TXT8", "BRAVETRIALS_TXT9"}),
                 font);
    AddRdContent(elem<RichDisplayer>("warnings"), lines("#GANTANHAO", {"BRAVETRIALS_TXT5", "BRAVETRIALS_TXT6"}), font);
    for (const DragonQuestConfig& door : doors()) createDoor(door.Id);
    whileShown(BRAVE_START_INFO, &BraveTrialsBeforeFrame::updateInfo);
    whileShown(TEAM_INFO_UPDATE, &BraveTrialsBeforeFrame::refreshHard);
  }

  void createDoor(int id) {
    // Each part's name ends in the id, as in "lock2". refresh and refreshHard build the names
    // again in this way, and onClickPrize reads the last character, so ids must have one digit.
    const std::string i = std::to_string(id), door = "door" + i;
    const Elem::OnEvent press = &BraveTrialsBeforeFrame::onClickPrize;
    // Ids count from 1: doors 1, 2 and 3 start at x 20, 223 and 426, and the third ends at 620 on
    // a screen 640 wide. The tick lies over its box and takes no touches, so that they still reach
    // the box.
    CreateElem({
        area(door, {float(20 + 203 * (id - 1)), 194, 194, 420}),
        button("image" + i, "yzsl_guanKa0" + i, {0, 30, 194, 310}, press).in(door),
        picture("lock" + i, "yzsl_guanKa04", {0, 30, 194, 310}).in(door),
        button("banner" + i, "yzsl_guanKaQiZhi0" + i, {12, 0, 170, 58}, press)
            .in(door)
            .text(Localize_cns("BRAVETRIALS_TXT10", id), "ht_24_cc_stroke"),
        button("check" + i, "gouXuan_w_default", {67, 250, 60, 60}, press).in(door),
        picture("gou" + i, "gou", {71, 244, 60, 60}).in(door).untouched(),
        panel("lockTextBg" + i, "zhiTiao", {12, 254, 170, 44}).in(door),
        label("lockText" + i, "ht_20_cc_stroke", {12, 254, 170, 44}).in(door).colour("orange"),
        panel("priceBg" + i, "tips", {6, 348, 182, 70}).in(door),
        label("priceTitle" + i, "ht_18_cc", {6, 352, 182, 30}).in(door).says("BRAVETRIALS_TXT12"),
        label("price" + i, "ht_24_cc_stroke", {6, 380, 182, 32}).in(door).colour("gold"),
    });
  }

  void askServer() override { Send<C2G_DRAGON_QUEST_QUERY>(); }
  void closeWnd() override { hideWnd(); }  // it slides in, but not out

  void refresh() override {
    for (const DragonQuestConfig& door : doors()) {
      // The level decides between two sets of parts in the same place: the box to choose an open
      // door, or the lock with the level it needs.
      const std::string i = std::to_string(door.Id);
      const bool open = isOpen(door);
      elem("check" + i).setVisible(open);
      for (const char* part : {"lock", "lockText", "lockTextBg"}) elem(part + i).setVisible(!open);
      elem("lockText" + i).setTitle(Localize_cns("BRAVETRIALS_TXT13", door.Level));
      elem("price" + i).setTitle(std::to_string(door.Point));
    }
    refreshHard();
  }

  // The part of the display that follows the choice, the team and the runs left. It stands apart
  // from refresh so that a touch or a team update need not go through locks and prices again.
  void refreshHard() {
    for (const DragonQuestConfig& door : doors()) elem("gou" + std::to_string(door.Id)).setVisible(index == door.Id);
    elem("alone_btn").setGrey(loneRefusal());
    const bool isWithTeam = TeamSystem::getInstance().getTeamInfo().size() > 1;
    elem("team_btn").setGrey(refusal() || !isWithTeam);  // the door may be his captain's, or that of a broken run
  }

  void updateInfo(const G2C_DRAGON_QUEST_START& info) {
    // Until this first answer fightcount is empty, and an empty optional is not equal to 0. So
    // nothing is refused for want of runs before the server has told the number.
    fightcount = info.count;
    elem("count").setTitle(Localize_cns("BRAVETRIALS_TXT11", info.count));
    refreshHard();
  }

  void onClickPrize(const GuiArgs& args) {
    // The name's last digit is the door: "banner2" gives '2' - '0' = 2. Image and banner can be
    // touched on a closed door too, so its level is tested again below.
    const int touched = args.window->name().back() - '0';
    const DragonQuestConfig* door = findBy(doors(), &DragonQuestConfig::Id, touched);
    if (!door || !isOpen(*door)) return;
    index = touched;
    refreshHard();
  }

  void onClickRule() { showRules("BraveTrailRule"); }

  // Why the hero may not begin; nothing while he may.
  const char* refusal() const { return fightcount == 0 ? "BRAVETRIALS_TXT36" : nullptr; }
  // The missing door is told first, before the count is looked at. A team start asks refusal()
  // alone, as it needs no door of the hero's own.
  const char* loneRefusal() const { return index ? refusal() : "BRAVETRIALS_TXT17"; }

  void onClickAlone() {
    if (const char* why = loneRefusal()) return tip(why);
    // BraveTrialsMainFrame drops this flag in goOut, which can come later than the player's wish
    // to leave. So it is cleared here before the request and set again after it.
    BraveTrialsSystemSystem::setInside(false);  // the last run may still be closing
    Send<C2G_DRAGON_QUEST_SELECT>({.index = index});
    BraveTrialsSystemSystem::setInside(true);
  }

  void onClickTeam() {
    if (const char* why = refusal()) return tip(why);
    tip("BRAVETRIALS_TXT38");
    Send<C2G_DRAGON_QUEST_TEAM_SELECT>({.index = index});
  }

  void onClickScore() { openWindow("BraveTrialsShopFrame"); }

  static const std::vector<DragonQuestConfig>& doors() {
    return tableRows<DragonQuestConfig>("BraveTrials/DragonQuestConfig.csv");
  }
  static bool isOpen(const DragonQuestConfig& door) { return GetHeroProperty(HERO_LEVEL) >= door.Level; }

  int index = 0;                  // the chosen door
  std::optional<int> fightcount;  // the runs left, once the server has told
};

REGISTER_WND(BraveTrialsBeforeFrame);
// The object is there for its constructor, which runs when the program starts. The last name must
// be the one under which the window is registered.
const RegisterMenuButton TRIALS({"SecondMenuFrame", "braveTrials", "BRAVETRIALS_TXT1", "yzsl_menu", 13,
                                 "BraveTrialsBeforeFrame"});

}  // namespace
