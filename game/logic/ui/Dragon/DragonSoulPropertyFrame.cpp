/*
 * Shows what the dragon's souls give in two windows: one lists the joint properties in cells and
 * leads on to the three soul types, the other lists the resonance tiers and marks the one reached.
 * Both send the same request for the pearl data and refresh on DRAGON_SOUL_INFO, reading
 * DragonSystem or DragonTables anew each time. The order of TYPES ties buttons, pictures and soul
 * types together.
 */
#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Dragon/DragonSoulActivelevelFrame.h"
#include "game/logic/ui/kit/Guest.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Three columns make this three rows. Properties beyond the ninth get no cell.
constexpr int CELLS = 9;
// The position counts: onClickSouls finds the type by the index of the pressed button, and both
// windows set their pictures by the same index.
constexpr struct {
  const char *type, *icon;
} TYPES[] = {{"life", "lsjh_jingHunIcon01"}, {"power", "lsjh_jingHunIcon02"}, {"fate", "lsjh_jingHunIcon03"}};

// What all souls of the dragon give together, and the way to each kind of them.
struct DragonSoulPropertyFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("HRAGON_SOUL_TEXT1", Layer::Top);
    CreateElem({
        button("soul", "", {50, 100, 160, 160}, &DragonSoulPropertyFrame::onClickSouls).repeated(3, 3, {190, 0}),
        button("resonate", "anNiu2_default", {210, 330, 220, 74}, &DragonSoulPropertyFrame::onClickResonate)
            .says("HRAGON_SOUL_TEXT2"),
        label("headTxt", "ht_22_cc_stroke", {20, 430, 600, 34}).says("HRAGON_SOUL_TEXT4").colour("oldlace"),
        panel("propertyBg", "xianJiXinXiDiTiao", {30, 480, 186, 56}).repeated(CELLS, 3, {197, 72}),
        label("property", "ht_20_cc_stroke", {0, 0, 186, 56}).in("propertyBg").untouched(),
        richLabel("tips", "ht_18_cc", {20, 720, 600, 34}).says("HRAGON_SOUL_TEXT3").colour("oldlace"),
    });
    for (int i = 0; i < 3; ++i) elem("soul", i).setImage(TYPES[i].icon);
    refreshOn(DRAGON_SOUL_INFO);
  }
  void askServer() override { Send<C2G_DRAGON_PEARL_DATA>(); }

  void refresh() override {
    const auto all = DragonSystem::getInstance().getSoulProperties();
    // The numbers follow the cells: 470 lies just above their first row at 480, and 720 lies below
    // the last row, which ends at 480 + 2 * 72 + 56 = 680.
    seatGuest(*mRootFrame, mRootFrame->w(), all.empty() ? 470 : 720, 716);
    // All nine cells are gone through, so those filled by an earlier, longer list are hidden and
    // emptied again. With four properties, cells 0 to 3 show and 4 to 8 get the empty text.
    for (size_t i = 0; i < CELLS; ++i) {
      elem("propertyBg", i).setVisible(i < all.size());
      elem("property", i).setTitle(entryOr(all, int64_t(i), std::string()));
    }
  }

  void onClickSouls(const GuiArgs& args) {
    showDragonSoulActivelevelFrame(TYPES[args.index].type, TYPES[args.index].icon);
  }
  void onClickResonate() { openWindow("DragonSoulResonceFrame"); }
};
REGISTER_WND(DragonSoulPropertyFrame);

// What hidden souls give together.
struct DragonSoulResonceFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HRAGON_SOUL_TEXT15", Layer::Top);
    CreateElem({
        panel("head", "xianJiXinXiDiTiao", {24, 78, 586, 96}),
        picture("icon", "", {180, 84, 84, 84}).repeated(3, 3, {98, 0}),
        scroll("scrollWidget", {24, 186, 600, 660}),
    });
    for (int i = 0; i < 3; ++i) elem("icon", i).setImage(TYPES[i].icon);
    tiers.create(elem<Scroll>("scrollWidget"), {.row = {586, 90}, .gap = 6, .hasBar = false},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 586, 90}),
                     richLabel("text1", "ht_20_cc", {50, 10, 486, 32}),
                     richLabel("text2", "ht_20_cc", {50, 46, 486, 32}),
                     picture("gou", "gou", {516, 22, 46, 46}),
                 },
                 {&DragonSoulResonceFrame::fill, this});
    refreshOn(DRAGON_SOUL_INFO);
  }
  void askServer() override { Send<C2G_DRAGON_PEARL_DATA>(); }
  // The rows come from the table alone. What the server's answer changes is the row that fill
  // marks.
  void refresh() override { tiers.show(DragonTables::get().resonances); }

  void fill(ElemList& row, const DragonSoulResonateConfig& tier) {
    // Null when no tier is reached, and then no row is marked. Otherwise a row must match in both
    // level and count, so lower tiers that are passed already stay navajowhite and without the
    // tick.
    const auto* best = DragonTables::get().resonance(DragonSystem::getInstance().getDragonSoulInfo());
    const bool reached = best && best->level == tier.level && best->count == tier.count;
    row.get("text1").setTitle(Localize_cns("HRAGON_SOUL_TEXT16", tier.count, tier.level));
    row.get("text2").setTitle(tier.content);
    for (const char* text : {"text1", "text2"})
      row.get(text).setTitleColour(colourNamed(reached ? "lime" : "navajowhite"));
    row.get("gou").setVisible(reached);
  }

  RecordList<DragonSoulResonateConfig> tiers;
};
REGISTER_WND(DragonSoulResonceFrame);

}  // namespace
