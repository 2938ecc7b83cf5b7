#include "game/logic/ui/PuzzlePalace/PuzzlePalacePrizeFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr int CELLS = 6;

std::string called(const char* part, int cell) { return part + std::to_string(cell + 1); }

struct PuzzlePalacePrizeFrame final : SlideWnd {
  void SetInfoAndShow(int floor, std::vector<Prize> prizes) {
    floor_ = floor;
    prizes_ = std::move(prizes);
    showWnd();
  }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("PUZZLE_PALACE_CONTENT26", Layer::Top, 530);
    mRootFrame->on(GuiEvent::ModalScreen, {&PuzzlePalacePrizeFrame::closeWnd, this});
    CreateElem({richText("floor", {40, 74, 560, 34})});
    for (int cell = 0; cell < CELLS; ++cell) {
      const float x = 30 + 200 * float(cell % 3), y = 118 + 160 * float(cell / 3);
      CreateElem({
          area(called("cell", cell), {x, y, 180, 156}),
          control<ItemIcon>(called("prize", cell), {44, 4, 92, 92}).in(called("cell", cell)),
          label(called("name", cell), "ht_18_cc_stroke", {0, 102, 180, 26}).in(called("cell", cell)),
          label(called("count", cell), "ht_18_cc", {0, 128, 180, 26}).in(called("cell", cell)).colour("gold"),
          richText(called("amount", cell), {0, 30, 180, 40}).in(called("cell", cell)),
      });
      elem<RichDisplayer>(called("amount", cell)).setCentred(true, true);
    }
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("floor"), Localize_cns("PUZZLE_PALACE_CONTENT27", floor_),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
    for (int cell = 0; cell < CELLS; ++cell) {
      const bool filled = size_t(cell) < prizes_.size();
      elem(called("cell", cell)).setVisible(filled);
      if (filled) fill(cell, prizes_[size_t(cell)]);
    }
  }

  void fill(int cell, const Prize& prize) {
    const bool isMoney = prize.entry == COINS || prize.entry == DIAMONDS;
    const std::string name = isMoney ? "" : ItemSystem::getInstance().getItemName(prize.entry);
    const std::string count = countText(prize.count);
    elem(called("prize", cell)).setVisible(!isMoney);
    if (!isMoney) elem<ItemIcon>(called("prize", cell)).show(prize.entry);
    elem(called("name", cell)).setTitle(isMoney ? "" : name.empty() ? count : name);
    elem(called("count", cell)).setTitle(name.empty() ? "" : count);
    AddRdContent(elem<RichDisplayer>(called("amount", cell)), isMoney ? sumText(prize.entry, prize.count) : "",
                 {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
  }

  int floor_ = 1;
  std::vector<Prize> prizes_;
};

REGISTER_WND(PuzzlePalacePrizeFrame);

}  // namespace

void showPuzzlePalacePrizeFrame(int floor, std::vector<Prize> prizes) {
  windowOf<PuzzlePalacePrizeFrame>().SetInfoAndShow(floor, std::move(prizes));
}
