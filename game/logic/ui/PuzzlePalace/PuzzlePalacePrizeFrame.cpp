/*
 * Shows the prizes of one palace floor in up to six cells, in a window that slides. The floor and
 * the list are stored before the window is shown, because refresh draws from them. Each cell holds
 * the controls for an item and for money, and fill decides which of them are seen.
 */
#include "game/logic/ui/PuzzlePalace/PuzzlePalacePrizeFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PuzzlePalacePrizeFrame final : SlideWnd {
  static constexpr size_t CELLS = 6;
  static constexpr float NAME = 60;  // its line in a cell

  void SetInfoAndShow(int floor, std::vector<Prize> prizes) {
    floor_ = floor;
    prizes_ = std::move(prizes);
    showWnd();
  }
  // Closing goes through the slide, so the window moves out instead of vanishing.
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("PUZZLE_PALACE_CONTENT26", {.layer = Layer::Top, .size = {640, 530}});
    mRootFrame->on(GuiEvent::ModalScreen, {&PuzzlePalacePrizeFrame::closeWnd, this});
    CreateElem({
        richText("floor", {40, 74, 560, 34}),
        area("prize", {110, 140, 100, 100}).repeated(CELLS, 3, {160, 160}),
        control<ItemIcon>("icon", {21, 0, 58, 58}).in("prize"),
        platedLabel("count", "ht_18_rc_stroke", {0, 30, 78, 26}).in("prize"),
        label("name", "ht_16_cc_stroke", {-20, NAME, 140, 26}).in("prize").untouched(),
        richText("sum", {-20, 0, 140, 100}).in("prize").untouched(),
    });
    for (size_t i = 0; i < CELLS; ++i) elem<RichDisplayer>("sum", i).setCentred(true, true);
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("floor"), Localize_cns("PUZZLE_PALACE_CONTENT27", floor_),
                 {.defalut_font = "ht_22_lc", .default_color = "ublack"});
    for (size_t i = 0; i < CELLS; ++i) {
      // With four prizes the last two cells are hidden. A seventh prize would not be drawn.
      elem("prize", i).setVisible(i < prizes_.size());
      if (i < prizes_.size()) fill(i, prizes_[i]);
    }
  }

  // Money as a line; of an item that has no name, the count stands in its place.
  void fill(size_t cell, const Prize& prize) {
    const bool isMoney = prize.entry == COINS || prize.entry == DIAMONDS;
    // Cells are used again for other lists, so both kinds are set each time: money hides the
    // item's controls, and an item empties the money line.
    for (const char* part : {"icon", "count", "name"}) elem(part, cell).setVisible(!isMoney);
    AddRdContent(elem<RichDisplayer>("sum", cell), isMoney ? sumText(prize.entry, prize.count) : "",
                 {.defalut_font = "ht_20_cc_stroke", .default_color = "ublack"});
    if (isMoney) return;
    elem<ItemIcon>("icon", cell).show(prize.entry, prize.quality);
    showItemName(elem("name", cell), prize.entry);
    elem("count", cell).setTitle(countText(prize.count));
    // The name must be set before this, since its title decides the place: the count lies at 30
    // over the icon, or at 60, on the line of the name, when there is none.
    elem("count", cell).setPos(0, elem("name", cell).title().empty() ? NAME : 30);
  }

  int floor_ = 1;
  std::vector<Prize> prizes_;
};

REGISTER_WND(PuzzlePalacePrizeFrame);

}  // namespace

// The list is taken by value and moved along, so the window owns its prizes and the caller need
// not keep them.
void showPuzzlePalacePrizeFrame(int floor, std::vector<Prize> prizes) {
  windowOf<PuzzlePalacePrizeFrame>().SetInfoAndShow(floor, std::move(prizes));
}
