/*
 * Shows one building of the war base, standing or only chosen, with the orders its stage allows.
 * The window works on its own copy of the building: for a standing one refresh() renews the copy
 * from the base, for a chosen one the copy stays as it was given. refresh() then arranges the
 * buttons and calls tick(), which composes the text with its countdown or store. Building and
 * levelling up are checked here against price, builders and required buildings before the order
 * goes out through myWarBase().
 */
#include "game/logic/ui/WarBase/NationWarBuildInfoFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WarBase/NationWarCallSoldierFrame.h"
#include "game/logic/ui/WarBase/NationWarEquipBuildFrame.h"
#include "game/logic/ui/WarBase/NationWarSoldierRuneFrame.h"
#include "game/logic/ui/WarBase/NationWarTrainBuildFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct NationWarBuildInfoFrame final : WarBaseWnd {
  void setBuildInfoAndShow(const WarBuilding& building) {
    info = building;
    // Settled once, before the window shows. refresh() relies on it: a missing record is normal
    // for a building only chosen, but closes the window of one that stood.
    isNew = !base().building(info.num);
    showAnew();
  }
  bool hasSubject() const override { return info.num; }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {600, 740}});
    CreateElem({
        picture("image", "", {215, 20, 170, 170}),
        panel("name_bg", "zhiTiao", {180, 196, 240, 44}),
        label("name", "ht_24_cc_stroke", {180, 196, 240, 44}),
        panel("text_bg", "tips_xinXiDi02", {20, 252, 560, 380}),
        richText("text", {40, 266, 520, 352}),
        button("destroy", ACTION, AT, &NationWarBuildInfoFrame::onDestroy).says("NATIONWAR_BUILD_BTN10", FONT),
        button("levelUp", ACTION, AT, &NationWarBuildInfoFrame::onLevelUp).says("GLOBAL_NATION_WAR_BTN37", FONT),
        button("collect", ACTION, AT, &NationWarBuildInfoFrame::onCollect).says("GLOBAL_NATION_WAR_BTN35", FONT),
        button("enter", ACTION, AT, &NationWarBuildInfoFrame::onEnter).says("NATIONWAR_BUILD_BTN12", FONT),
        button("build", ACTION, AT, &NationWarBuildInfoFrame::onBuild).says("GLOBAL_NATION_WAR_BTN36", FONT),
        button("speedUp", ACTION, AT, &NationWarBuildInfoFrame::onSpeedUp).says("NATIONWAR_BUILD_BTN22", FONT),
    });
    WarBaseWnd::onLoad();
  }

  void askServer() override {
    if (!isNew) WarBaseWnd::askServer();
  }

  // Null when there is no level above the shown one. The level up button and the needs of the next
  // level then stay away.
  const GuoZhanBuildConfig* next() const { return warBuildAbove(info.btype, info.shownLevel()); }

  void refresh() override {
    if (!isNew) {
      const WarBuilding* now = base().building(info.num);
      if (!now) return slideOut();  // it was pulled down
      info = *now;
    }
    const WarLook& look = lookOfBuilding(info.btype);
    elem("name").setTitle(Localize_cns(look.nameKey));
    elem("image").setImage(look.image);
    showButtons();
    // tick() writes only what differs from told, so emptying it forces the text to be written
    // again after a refresh.
    told.clear();
    tick();
  }

  // What counts by the second comes last: the work that goes on, or what the store holds.
  void tick() override {
    std::string text = whatItIs();
    const int64_t now = GetServerTime(), left = info.finishTime - now;
    // Only a building with a store can turn this grey, namely while there is nothing to collect.
    elem("collect").setGrey(info.isResBuild() && !info.produced(now));
    // Once the finish time has passed the line is left out, so no zero or negative time is shown
    // while the stage still says that work goes on.
    if (info.stage == WAR_IN_PROGRESS && left > 0)
      text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT13", clockText(left));
    if (info.stage == WAR_FINISHED && info.isResBuild())
      text += "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT19") + Localize_cns(lineOfStore(), info.produced(now));
    if (!becomes(told, std::move(text))) return;  // the player may have scrolled it
    AddRdContent(elem<RichDisplayer>("text"), told, {.defalut_font = "ht_20_lc", .default_color = "ublack"});
  }
  // Only for resource buildings, which tick() makes sure of. The type counted from WAR_FARM is the
  // index in WAR_RESOURCES, so WAR_FARM takes entry 0 and the table must keep the order of the
  // building types.
  const char* lineOfStore() const { return WAR_RESOURCES[info.btype - WAR_FARM].lineKey; }

  std::string whatItIs() const {
    const std::string& content = info.config().content;
    if (isNew)
      return Localize_cns("NATIONWAR_BUILD_CONTENT8", content) + Localize_cns("NATIONWAR_BUILD_CONTENT17") +
             needs(info.config());
    const std::string is = Localize_cns("NATIONWAR_BUILD_CONTENT12", info.shownLevel(), content);
    // A planned building tells its own needs, a finished one those of the next level if there is
    // one. While work goes on nothing is asked, so no needs are told.
    const GuoZhanBuildConfig* after = info.stage == WAR_PLANNED    ? &info.config()
                                      : info.stage == WAR_FINISHED ? next()
                                                                   : nullptr;
    return after ? is + Localize_cns("NATIONWAR_BUILD_CONTENT16") + needs(*after) : is;
  }
  // What a building takes, a line for each thing, the moves first.
  static std::string needs(const GuoZhanBuildConfig& row) {
    const WarCost cost = row.need();
    std::string moves, text;
    // Each entry points to its member of WarCost, so one loop serves all resources and skips those
    // that cost nothing. The moves are gathered apart because they must come first wherever the
    // table has them.
    for (const WarResource& each : WAR_RESOURCES)
      if (const int64_t amount = cost.*each.cost)
        (each.cost == &WarCost::Point ? moves : text) += "#br" + Localize_cns(each.lineKey, amount);
    text = moves + text;
    if (text.empty()) text = "#br" + Localize_cns("WAR_BUILDING_FREE");
    // Required buildings are listed even when there is nothing to pay.
    return row.limit.empty() ? text
                             : text + "#br" + Localize_cns("NATIONWAR_BUILD_CONTENT14", buildingsText(row.limit));
  }

  void showButtons() {
    std::vector<std::string> shown;
    if (isNew) shown = {"build"};
    if (info.stage == WAR_IN_PROGRESS) shown = {"speedUp"};
    if (info.stage == WAR_FINISHED) {
      shown = {"destroy", info.isResBuild() ? "collect" : "enter"};
      // Put in the second place, so that it stands between destroy and collect or enter. That
      // makes three buttons, the most that FIRST has a start for.
      if (next()) shown.insert(shown.begin() + 1, "levelUp");
    }
    for (const char* each : {"destroy", "levelUp", "collect", "enter", "build", "speedUp"})
      elem(each).setVisible(false);
    elem("build").setGrey(!mayWork(info.config()));
    // next() is tested first because above() dereferences it for all types but the rune hall.
    elem("levelUp").setGrey(next() && !mayWork(above()));
    // With no button to show, shown.size() - 1 below would wrap round and index far outside FIRST.
    if (shown.empty()) return;
    constexpr float FIRST[] = {250, 130, 35};  // of one, two and three
    for (size_t i = 0; i < shown.size(); ++i) {
      // Two buttons stand at 130 and 280, three at 35, 185 and 335.
      elem(shown[i]).setPos(FIRST[shown.size() - 1] + 150 * float(i), AT.y);
      elem(shown[i]).setVisible(true);
    }
  }

  // --- orders

  static bool hasBuildings(const GuoZhanBuildConfig& asked) {
    // The needs are checked one by one, so that the tip can name the first building that is
    // missing. mayWork() asks for all of them at once and tells the player nothing.
    for (const WarNeed& need : asked.limit)
      if (base().checkBuildings({need})) return tip("NATIONWAR_BUILD_CONTENT37", buildingsText({need})), false;
    return true;
  }

  static bool isBuilderFree() { return base().inProgress() < base().buildQueues(); }
  // Whether the builders could begin it, whatever it costs.
  static bool mayWork(const GuoZhanBuildConfig& asked) {
    return isBuilderFree() && !base().checkBuildings(asked.limit);
  }
  // Of a rune hall no more is asked here than its last level took. The server has the last word.
  const GuoZhanBuildConfig& above() const { return info.btype == WAR_RUNE_HALL ? info.config() : *next(); }

  void onBuild() {
    const GuoZhanBuildConfig& asked = info.config();
    // mayWork() covers both the free builder and the required buildings here, while onLevelUp()
    // reports missing buildings separately beforehand.
    if (!canPayFor(asked.need(), mayWork(asked))) return;
    myWarBase().sendMsgStartBuild(info.num, info.btype);
    slideOut();
  }

  void onLevelUp() {
    // Must come before above(), which would otherwise dereference null at the highest level.
    if (!next()) return;
    if (!hasBuildings(above()) || !canPayFor(above().need(), isBuilderFree())) return;
    // The time asked about is that of the next level, even for a rune hall, whose price above()
    // takes from the current one. The place is captured by value, so the order goes to the
    // building the question was about.
    askWith(Localize_cns("NATIONWAR_BUILD_CONTENT41", clockText(next()->time)), "NATIONWAR_BUILD_BTN19",
            [num = info.num] { myWarBase().sendMsgBuildLevelUp(num); });
  }

  void onDestroy() {
    askWith(Localize_cns("NATIONWAR_BUILD_CONTENT39"), "NATIONWAR_BUILD_BTN18", [this, num = info.num] {
      myWarBase().sendMsgDestroyBuild(num);
      // The window may show another building by the time the player answers, and then it stays
      // open.
      if (info.num == num) slideOut();
    });
  }
  void askWith(const std::string& question, const char* okKey, std::function<void()> yes) {
    MsgSystem::AddDialogMsgList({.msg = question,
                                 .answer = {[yes = std::move(yes)](bool sure) {
                                              if (sure) yes();
                                            },
                                            this},
                                 .onDialogShow = {[okKey](ConfirmFrame& box) { box.setOkText(Localize_cns(okKey)); }}});
  }

  void onCollect() { myWarBase().sendMsgGetBuildRes(info.num); }
  void onSpeedUp() { askToSpeedUp(info.num); }
  void onEnter() {
    // Resource buildings have no case here, since showButtons() gives them collect in place of
    // enter.
    if (info.btype == WAR_BARRACKS) showNationWarCallSoldierFrame(info.num);
    if (info.btype == WAR_RUNE_HALL) showNationWarSoldierRuneFrame(info.num);
    if (info.btype == WAR_TRAINING) showNationWarTrainBuildFrame(info.num);
    if (info.btype == WAR_WORKSHOP) showNationWarEquipBuildFrame(info.num);
  }

  static constexpr auto ACTION = "anNiu7_default", FONT = "ht_20_cc_stroke";
  static constexpr Rect AT{0, 646, 144, 77};
  // A copy, as a building that is only chosen has no record in the base to point to.
  WarBuilding info;
  bool isNew = false;  // he has only chosen it yet
  // The text last written by tick(), kept to notice a change.
  std::string told;
};

REGISTER_WND(NationWarBuildInfoFrame);

}  // namespace

void showNationWarBuildInfoFrame(const WarBuilding& building) {
  windowOf<NationWarBuildInfoFrame>().setBuildInfoAndShow(building);
}
