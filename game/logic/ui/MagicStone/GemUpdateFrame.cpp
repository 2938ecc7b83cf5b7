/*
 * Shows one row for each room of the magic stones, with its graded name and level, a button that
 * leads to GemMetallurgyFrame, and below them the hero's stones for it, five to a line. onLoad
 * builds the window and the pattern of a row. refresh, asked for by news of items or levels, hands
 * the room numbers to the list, which fills each row through fillRoom. That method reads levels
 * and stones anew from MagicStones, so the window keeps no copy that could grow stale.
 */
#include "game/logic/ui/MagicStone/GemUpdateFrame.h"

#include <numeric>

#include "game/logic/equip/MagicStones.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/MagicStone/GemMetallurgyFrame.h"
#include "game/logic/ui/MagicStone/StoneKinds.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

// LINE is the height of a room's head and also the distance from one line of stones to the next.
// Five cells of 84 with four gaps of 32 take 548 of the 564 between the edges, so a sixth has no
// place.
constexpr float LINE = 116, CELL = 84, EDGE = 18;
constexpr int IN_LINE = 5;

// The four rooms of the magic stones, each with what ripens in it.
struct GemUpdateFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = "GemMenuFrame/GemPack_btn";  // also when a trip leads back to it
    buildScreen("UPDATE_MAGIC_STONE", {.look = "Wnd/template12"});
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + "    ");  // clear of its arrow
    CreateElem({scroll("scroll", {10, 74, 620, 770}), richText("tips", {30, 868, 480, 60})});
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), "#GANTANHAO" + Localize_cns("SHOW_PAGE_TIPS1"),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    rooms.create(elem<Scroll>("scroll"), {.row = {620, LINE}, .gap = 0, .ownHeights = true},
                 {
                     panel("bg", "wuPinhengTiao", {10, 0, 600, LINE - 6}),
                     picture("image", "", {26, 14, 82, 82}),
                     label("name", "ht_24_lc_stroke", {126, 18, 290, 36}),
                     label("level", "ht_20_lc", {126, 58, 290, 30}).colour("navajowhite"),
                     button("forge", "anNiu2_default", {440, 20, 150, 70}).says("SHENGJI"),
                     area("shelves", {10, LINE, 600, 0}).untouched(),
                     control<IconRow<ItemIcon>>("stones", {10 + EDGE, LINE + 14, 600 - 2 * EDGE, 0}),
                 },
                 {&GemUpdateFrame::fillRoom, this});
    rooms.on("forge", {[](const int& room) { showGemMetallurgyFrame(room); }});
    refreshOn(ITEM_UPDATE, MAGIC_STONE_LEVEL_UPDATE);  // a room without stones rises without news of items
  }

  void refresh() override {
    std::vector<int> all(opMagicStoneConfig::rooms);
    std::iota(all.begin(), all.end(), FIRST_MAGIC_STONE);  // whatever a host's table names
    rooms.show(all);
  }

  void fillRoom(ElemList& row, const int& room) {
    constexpr const char* GRADES[] = {"MAGIC_ROOM_COMMON", "MAGIC_ROOM_GOOD", "MAGIC_ROOM_BETTER", "MAGIC_ROOM_BEST"};
    const StoneKind& kind = stoneKind(room);
    // Grade 0 puts no word before the name, so GRADES is read from grade 1 on: level 7 gives (7 +
    // 4) / 5 = 2, hence GRADES[1].
    const int level = MagicStones::getInstance().levelOf(room), grade = gradeOfRoom(level);
    row.get("image").setImage(kind.image);
    row.get("name").setTitle((grade ? Localize_cns(GRADES[grade - 1]) : "") + Localize_cns(kind.roomKey));
    row.get("name").setTitleColour(colourNamed(kind.colour));
    row.get("level").setTitle(levelText(level));
    const std::vector<Item*> stones = MagicStones::getInstance().stonesOf(room);
    // Rounds up: no stones need no line, 5 need one, and 6 give (6 + 4) / 5 = 2, which makes the
    // whole row 116 + 232 = 348 high.
    const size_t lines = (stones.size() + IN_LINE - 1) / IN_LINE;
    const float height = LINE * float(lines);
    row.get("").setSize(620, LINE + height);
    Control& shelves = row.get("shelves");
    // A row can be filled again, so shelves made earlier stay and just the lacking ones are added.
    // The loop after this hides those beyond the present number of lines, for when stones have
    // gone.
    for (size_t made = shelves.children().size(); made < lines; ++made)
      ::CreateElem({panel("shelf" + std::to_string(made + 1), "heiDi", {0, LINE * float(made), 600, LINE - 6})},
                   shelves, row, this);
    for (size_t i = 0; i < shelves.children().size(); ++i) shelves.children()[i]->setVisible(i < lines);
    auto& cells = row.get<IconRow<ItemIcon>>("stones");
    cells.side = CELL;
    cells.gap = LINE - CELL;
    cells.setSize(cells.w(), height);
    cells.show(stones, [](ItemIcon& icon, const Item* stone) {
      icon.show(*stone);
      icon.setCount("Lv " + std::to_string(stone->data.enhance_level));
    });
  }

  RecordList<int> rooms;
};

REGISTER_WND(GemUpdateFrame);

}  // namespace

void showGemUpdateFrame() {
  auto& rooms = windowOf<GemUpdateFrame>();
  if (!rooms.isVisible()) rooms.showOutOf("GemMenuFrame/GemPack_btn");
}
