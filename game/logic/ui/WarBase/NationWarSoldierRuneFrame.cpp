/*
 * Shows the runes of the kind of troops chosen by the tab, each with its one possible action:
 * study, make, speed up, or none while it is locked. refresh() picks and sorts the runes, and
 * fill() decides what each shows from the level studied and any job on it. Study and make only
 * open the rune window, which does the ordering; speeding up is asked for from here.
 */
#include "game/logic/ui/WarBase/NationWarSoldierRuneFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WarBase/NationWarRuneInfoFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "launch/ui/TabRow.h"

namespace {

// The runes of one kind of troops side by side, as they are studied one after the other.
struct NationWarSoldierRuneFrame final : WarBaseWnd {
  void setBuildInfoAndShow(int building) {
    num = building;
    showWnd();
  }
  bool hasSubject() const override { return num; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE2", Layer::Modal);
    CreateElem({
        tabs("menu", {20, 66, 600, 58}, troopKeys(), &NationWarSoldierRuneFrame::onClickMenu),
        scroll("runes", {20, 130, 600, 730}),
    });
    runes.create(elem<Scroll>("runes"), {.row = {290, 730}, .gap = 10, .below = -10, .across = true},
                 {
                     panel("bg", "tips_xinXiDi02", {0, 0, 290, 730}),
                     picture("card", "", {16, 20, 258, 322}),
                     picture("icon", "", {0, 0, 257, 321}).in("card"),
                     label("count", "ht_24_rc_stroke", {130, 276, 110, 34}).in("card"),
                     control<RichTimeLeft>("name", {0, 352, 290, 70}).inFont("ht_20_cc_stroke").colour("gold"),
                     picture("lock", "gzxt03_bingFuSuo01", {105, 450, 80, 80}),
                     button("study", "anNiu2_default", {38, 450, 214, 79}).says("NATIONWAR_BUILD_BTN8"),
                     button("make", "anNiu2_default", {38, 450, 214, 79}).says("NATIONWAR_BUILD_BTN7"),
                     button("speedUp", "anNiu2_default", {38, 450, 214, 79}).says("NATIONWAR_BUILD_BTN22"),
                     picture("arrow", "gzxt_jianTou", {115, 600, 60, 60}),
                 },
                 {&NationWarSoldierRuneFrame::fill, this});
    runes.on("study", {&NationWarSoldierRuneFrame::onStudy, this});
    runes.on("make", {&NationWarSoldierRuneFrame::onMake, this});
    runes.on("speedUp", {&NationWarSoldierRuneFrame::onSpeedUp, this});
    elem<TabRow>("menu").choose(shown);
    WarBaseWnd::onLoad();
  }

  // A study is looked for without naming a place, while making is looked for in this hall alone.
  // If both are found, the study is the one shown.
  const WarJob* jobOn(const GuoZhanRuneConfig& rune) {
    const WarJob* study = base().jobOn(WarWork::Study, rune.soldierType, rune.runeType);
    return study ? study : base().jobOn(WarWork::MakeRune, rune.soldierType, rune.runeType, num);
  }

  void refresh() override {
    // This local list hides the member of the same name. The filter below still works because
    // soldierType() reads the member, the index of the tab.
    std::vector<GuoZhanRuneConfig> shown;
    for (const GuoZhanRuneConfig& each : warRunes())
      if (each.soldierType == soldierType()) shown.push_back(each);
    // The arrow in each column points on to runeType + 1, so the columns have to stand in that
    // order.
    std::ranges::sort(shown, {}, &GuoZhanRuneConfig::runeType);
    runes.show(shown);
  }

  void fill(ElemList& row, const GuoZhanRuneConfig& rune) {
    const int known = base().studied.at(size_t(rune.soldierType - 1));
    const WarJob* job = jobOn(rune);
    // A job past its time may still be in base() and is treated as gone. At the very second of
    // finishTime it still counts, which agrees with the <= in the text below: with an end of 500
    // it shows at 500 and not at 501.
    if (job && job->finishTime < GetServerTime()) job = nullptr;
    row.get("card").setImage(rune.quality);
    row.get("icon").setImage(rune.icon);
    row.get("count").setTitle(rune.Level <= known ? countText(base().runesOf(rune.soldierType, rune.runeType)) : "");
    const char* timeKey = !job                          ? nullptr
                          : job->work == WarWork::Study ? "NATIONWAR_BUILD_CONTENT20"
                                                        : "NATIONWAR_BUILD_CONTENT27";
    const int64_t end = job ? job->finishTime : 0;
    // The function is called again as time runs, so it holds copies and no reference to the row's
    // record. timeKey may stay a pointer, as it is null or points to a literal. Once the end has
    // passed, the name stands alone.
    row.get<RichTimeLeft>("name").show(
        [timeKey, end, name = rune.nameStr](int64_t left) {
          return timeKey && GetServerTime() <= end ? name + Localize_cns(timeKey, clockOf(left)) : name;
        },
        end);
    // These four share one spot, and the conditions let just one of them show. With no job and
    // known at 2, runes of level 1 and 2 can be made, level 3 can be studied, and level 4 and up
    // are locked.
    row.get("speedUp").setVisible(job);
    row.get("make").setVisible(!job && rune.Level <= known);
    row.get("study").setVisible(!job && rune.Level == known + 1);
    row.get("lock").setVisible(!job && rune.Level > known + 1);
    row.get("study").setGrey(refusalOf({WarAsk::StudyRune, num, rune.soldierType, rune.runeType}));
    row.get("make").setGrey(refusalOf({WarAsk::MakeRune, num, rune.soldierType, rune.runeType}));
    // The last rune of a kind has none after it and so no arrow.
    row.get("arrow").setVisible(warRune(rune.soldierType, rune.runeType + 1));
  }

  // Tabs count from 0 and kinds of troops from 1.
  int soldierType() const { return shown + 1; }
  void onClickMenu(const GuiArgs& args) {
    // A tap on the tab already open changes nothing and causes no redraw.
    if (becomes(shown, args.index)) refresh();
  }
  void onStudy(const GuoZhanRuneConfig& rune) { showNationWarRuneInfoFrame(RuneWork::Study, num, rune); }
  void onMake(const GuoZhanRuneConfig& rune) { showNationWarRuneInfoFrame(RuneWork::Make, num, rune); }
  void onSpeedUp(const GuoZhanRuneConfig& rune) {
    if (const WarJob* job = jobOn(rune)) askToSpeedUp(job->num);
  }

  int num = 0, shown = 0;  // the building, and the tab
  RecordList<GuoZhanRuneConfig> runes;
};

REGISTER_WND(NationWarSoldierRuneFrame);

}  // namespace

void showNationWarSoldierRuneFrame(int num) { windowOf<NationWarSoldierRuneFrame>().setBuildInfoAndShow(num); }
