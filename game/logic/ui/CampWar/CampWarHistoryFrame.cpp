/*
 * Fetches the list of past camp wars and opens a window with it once it has arrived.
 * askCampWarHistory() notes that the window is wanted and sends the query; the answer raises an
 * event, and onHistory() shows the window if the wish still stands. Each row then gives a war's
 * winner, date and leading names.
 */
#include "game/logic/ui/CampWar/CampWarHistoryFrame.h"

#include "game/logic/activity/CampWar.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The height of a row with its gap: the row itself is ROW - 5 = 92, which its background repeats
// as a number, so the two must change together.
constexpr float ROW = 97;

// Who has won the wars so far.
struct CampWarHistoryFrame final : BaseWnd {
  void init() override { RegisterEvent(CAMP_WAR_HISTORY, &CampWarHistoryFrame::onHistory, this); }
  void showWhenTold() {
    // The wish is noted before the query is sent, so it is in place when the answer comes.
    asked.askToOpen();
    Send<C2G_ZHENXING_HISTORY>();
  }
  void onHistory() {
    // An answer that nobody here is waiting for opens nothing.
    if (asked.take()) showWnd();
  }

  void onLoad() override {
    buildScreen("CAMPWAR_ZHENYINGLISHI", {.layer = Layer::Modal, .size = {500, 750}});
    CreateElem({scroll("list", {20, 72, 460, 570})});
    wars.create(elem<Scroll>("list"), {.row = {460, ROW - 5}, .gap = 5, .hasBar = false, .none = "CAMP_WAR_NO_HISTORY"},
                {panel("bg", "tips_xinXiDi", {0, 0, 460, 92}), richText("text", {16, 8, 428, 78}).untouched()},
                {&CampWarHistoryFrame::fillWar, this});
  }

  void refresh() override { wars.show(GetActivity<CampWar>().getWarHistory()); }

  void fillWar(ElemList& row, const CampWarPast& war) {
    const bool witch = war.winSide == MONV;
    std::string names;
    // Fewer than three names may be set; empty ones are skipped, and with them their separator.
    for (const std::string& name : {war.rank1, war.rank2, war.rank3})
      if (!name.empty())
        names += (names.empty() ? "" : Localize_cns("DOUHAO")) + XmlConverter::coloured(witch ? "red" : "cyan", name) +
                 "#ublack";
    row.get<RichDisplayer>("text").setRowDistance(5);
    // The fonts run from large to small, for texts that do not fit at the first size.
    fitText(
        row.get<RichDisplayer>("text"),
        Localize_cns(witch ? "CAMPWAR_ZHENYINGLISHIXIANGMV" : "CAMPWAR_ZHENYINGLISHIXIANGNW", dateOf(war.time), names),
        {"ht_20_lc", "ht_18_lc", "ht_16_lc"}, {.default_color = "oldlace", .no_change_font = true});
  }

  RecordList<CampWarPast> wars;
  Awaited asked;
};

REGISTER_WND(CampWarHistoryFrame, {.init = true});

}  // namespace

void askCampWarHistory() { windowOf<CampWarHistoryFrame>().showWhenTold(); }
