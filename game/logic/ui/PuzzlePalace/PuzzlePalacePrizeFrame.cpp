#include "game/logic/ui/PuzzlePalace/PuzzlePalacePrizeFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PuzzlePalacePrizeFrame final : SlideWnd {
  void SetInfoAndShow(int floor, std::vector<Prize> prizes) {
    floor_ = floor;
    prizes_ = std::move(prizes);
    showWnd();
  }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("PUZZLE_PALACE_CONTENT26", {.layer = Layer::Top, .size = {640, 530}});
    mRootFrame->on(GuiEvent::ModalScreen, {&PuzzlePalacePrizeFrame::closeWnd, this});
    CreateElem({richText("floor", {40, 74, 560, 34}), control<IconRow<PrizeCell>>("prizes", {110, 140, 420, 260})});
    auto& prizes = elem<IconRow<PrizeCell>>("prizes");
    prizes.side = 100;
    prizes.gap = 60;  // two rows of three
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("floor"), Localize_cns("PUZZLE_PALACE_CONTENT27", floor_),
                 {.defalut_font = "ht_22_lc", .default_color = "ublack"});
    elem<IconRow<PrizeCell>>("prizes").show(prizes_);
  }

  int floor_ = 1;
  std::vector<Prize> prizes_;
};

REGISTER_WND(PuzzlePalacePrizeFrame);

}  // namespace

void showPuzzlePalacePrizeFrame(int floor, std::vector<Prize> prizes) {
  windowOf<PuzzlePalacePrizeFrame>().SetInfoAndShow(floor, std::move(prizes));
}
