/*
 * Lists how many flags are free and how many are guarded in each room of the battlefield. Opening
 * the window asks for the flags, and each refresh hands a sorted copy of them to the row list,
 * whose fill function writes the two counts.
 */
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

// The flags that still stand in each part of the battlefield.
struct UnionWarFlagFrame final : UnionWnd<> {
  void onLoad() override {
    buildScreen("UNION_WAR_BUTTON6", Layer::Top);
    CreateElem({
        label("free", "ht_20_cc_stroke", {250, 80, 160, 36}).says("UNION_WAR_CONTENT8").colour("gold"),
        label("guarded", "ht_20_cc_stroke", {420, 80, 160, 36}).says("UNION_WAR_CONTENT9").colour("gold"),
        scroll("scroll", {30, 124, 590, 640}),
        label("hint", "ht_20_cc_stroke", {30, 780, 580, 40}).says("UNION_WAR_FIELDS"),
    });
    rows.create(elem<Scroll>("scroll"), {.row = {580, 70}, .gap = 10, .below = -10, .none = "UNION_WAR_NO_FLAGS"},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 580, 70}),
                    label("name", "ht_22_lc_stroke", {24, 14, 190, 42}).fits(),
                    picture("flag", "lianMeng_qi1", {250, 10, 50, 50}),
                    label("flag_count", "ht_24_lc_stroke", {310, 14, 60, 42}),
                    picture("fight_flag", "lianMeng_qi2", {420, 10, 50, 50}),
                    label("fight_flag_count", "ht_24_lc_stroke", {480, 14, 60, 42}),
                },
                {[this](ElemList& row, const UnionFlags& flags) {
                   // The number shown is the place in the list, not the room itself. It is worked
                   // out from the address, so flags must refer to an element of rows.records() and
                   // not to a copy: the third record lies 2 behind the first and gets number 3.
                   row.get("name").setTitle(Localize_cns("UNION_WAR_CONTENT10", &flags - rows.records().data() + 1));
                   row.get("flag_count").setTitle(std::to_string(flags.flag_count));
                   row.get("fight_flag_count").setTitle(std::to_string(flags.fight_flag_count));
                 },
                 this});
    refreshOn(UNION_WAR_FLAGS);
  }
  void askServer() override { war().ask(UnionWarAsk::Flags); }
  void refresh() override {
    // Sorted as a copy, which leaves the order in the shared war state alone. Sorting by room
    // keeps the numbers of the rows steady whatever order the flags come in.
    std::vector<UnionFlags> flags = war().flags;
    std::ranges::sort(flags, {}, &UnionFlags::room);
    rows.show(std::move(flags));
  }
  RecordList<UnionFlags> rows;
};

REGISTER_WND(UnionWarFlagFrame);
REGISTER_WND_AS(UnionWarFlagFrame, "GlobalUnionWarFlagFrame");

}  // namespace
