/*
 * Lists the stars of the dragon's present level with the bonuses of each and marks the one it has.
 * refresh gathers the rows from the growth table and gives them to the list, whose rows fill then
 * sets. The first refresh after opening also turns the list to the dragon's star.
 */
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/BonusText.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What each star of the dragon's level gives.
struct HolyDragonPropertyFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("NENGLIXIANGQING", Layer::Top);
    mRootFrame->setModal(true, SKILL_TIPS);
    CreateElem({scroll("scroll", {24, 80, 600, 772})});
    stars.create(elem<Scroll>("scroll"), {.row = {586, 100}, .hasBar = false},
                 {
                     richLabel("star", "ht_20_cc", {6, 0, 220, 96}),
                     richLabel("gives", "ht_20_cc", {226, 0, 280, 96}),
                     panel("line", "tips_hengTiao", {0, 96, 586, 4}),
                     picture("here", "gou", {516, 24, 48, 48}),
                 },
                 {&HolyDragonPropertyFrame::fill, this});
    refreshOn(DRAGON_HATCH_INFO);
  }
  // The turn to the star is left to the next refresh, because the rows are built there.
  void onShow() override {
    SlideWnd::onShow();
    opens = true;
  }
  void askServer() override { Send<C2G_DRAGON_INFO>(); }

  static DragonRecord dragon() {
    const DragonRecord* told = DragonSystem::getInstance().getDragonInfo();
    return told ? *told : DragonRecord();
  }
  void refresh() override {
    std::vector<DragonConfig> steps;
    // The number of rows so far is the next star to look up, so the first gap in the table ends
    // the list: rows for stars 0, 1 and 2 but none for 3 give three rows.
    while (const DragonConfig* step = DragonTables::get().growth(dragon().level, int(steps.size())))
      steps.push_back(*step);
    stars.show(std::move(steps));
    // Row and star have the same number, as stars start at 0. The exchange clears the flag, so
    // later updates do not turn the list again.
    if (std::exchange(opens, false)) stars.rows().turnTo(dragon().starLevel);
  }
  void fill(ElemList& row, const DragonConfig& step) {
    // Star 0 could match before the dragon has hatched, so the flag is asked too.
    const bool here = dragon().hatchFlag && step.starLevel == dragon().starLevel;
    row.get("star").setTitle(Localize_cns("HOLY_DRAGON_TEXT23", step.level, step.starLevel));
    std::string gives;
    for (const Bonus& bonus : step.attributes)
      gives += (gives.empty() ? "" : "#br") + bonusText(bonus.attribute, bonus.value);
    row.get("gives").setTitle(gives);
    for (const char* text : {"star", "gives"}) row.get(text).setTitleColour(colourNamed(here ? "lime" : "navajowhite"));
    row.get("here").setVisible(here);
  }

  bool opens = false;  // at the star that the dragon has
  RecordList<DragonConfig> stars;
};

REGISTER_WND(HolyDragonPropertyFrame);

}  // namespace
