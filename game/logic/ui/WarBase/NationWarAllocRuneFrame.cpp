/*
 * Lets the player choose a rune from the war base's stock for one pet. The caller names the pet,
 * the tabs pick the kind of troop, and the rows come from the stock that base() already holds. A
 * tap on a card sends pet, kind and index to the hero's own base and closes the window.
 */
#include "game/logic/ui/WarBase/NationWarAllocRuneFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "launch/ui/TabRow.h"

namespace {

struct NationWarAllocRuneFrame final : WarBaseWnd {
  // The pet has to be set before the window is shown, because hasSubject() goes by it and 0 means
  // that there is none.
  void setPetEntryAndShow(int entry) {
    pet = entry;
    showWnd();
  }
  bool hasSubject() const override { return pet; }

  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_TITLE3", Layer::Top);
    // A tab calls refresh directly: changing it only filters the stock anew and asks the server
    // for nothing.
    CreateElem({
        tabs("menu", {20, 78, 600, 58}, troopKeys(), &NationWarAllocRuneFrame::refresh),
        panel("runes_bg", "tips_xinXiDi02", {10, 142, 620, 646}),
        scroll("runes", {20, 150, 600, 630}),
        label("hint", "ht_20_cc", {20, 800, 600, 40}).says("NATIONWAR_BUILD_CONTENT6").colour("navajowhite"),
    });
    runes.create(elem<Scroll>("runes"), {.row = {200, 285}, .gap = 10, .below = -10, .inLine = 3},
                 {
                     button("card", "", {14, 0, 172, 215}),
                     picture("icon", "", {0, 0, 172, 215}).in("card").untouched(),
                     label("count", "ht_22_rc_stroke", {70, 176, 90, 30}).in("card").untouched(),
                     richText("name", {0, 215, 200, 70}).untouched(),
                 },
                 {&NationWarAllocRuneFrame::fill, this});
    runes.on("card", {&NationWarAllocRuneFrame::choose, this});
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    std::vector<WarStock> shown;
    // Tabs count from 0 and kinds from 1, so the third tab, index 2, shows kind 3.
    for (const WarStock& each : base().runes)
      if (each.kind == elem<TabRow>("menu").chosen() + 1) shown.push_back(each);
    runes.show(shown);
  }

  void fill(ElemList& row, const WarStock& stock) {
    // A rune without a config still gets its row, with blank pictures and no name, as each use
    // below checks for null.
    const GuoZhanRuneConfig* rune = warRune(stock.kind, stock.index);
    row.get("card").setImage(rune ? rune->quality : "");
    row.get("icon").setImage(rune ? rune->icon : "");
    auto& name = row.get<RichDisplayer>("name");
    name.setCentred(true, true);
    AddRdContent(name, rune ? rune->nameStr : "", {.defalut_font = "ht_18_lc_stroke"});
    row.get("count").setTitle(countText(stock.count));
    // A rune with a count of 0 stays in the list but is disabled, so that it cannot be given away.
    row.get("").setEnabled(stock.count);
  }

  void choose(const WarStock& stock) {
    myWarBase().sendMsgAllocRune(pet, stock.kind, stock.index);
    slideOut();
  }

  int pet = 0;
  RecordList<WarStock> runes;
};

REGISTER_WND(NationWarAllocRuneFrame);

}  // namespace

void showNationWarAllocRuneFrame(int pet) { windowOf<NationWarAllocRuneFrame>().setPetEntryAndShow(pet); }
