/*
 * Shows a lineup by its places, with its total force below. The caller's list is brought to
 * PET_COUNT entries before the window is shown, so drawing can index each place; 0 stands for an
 * empty one.
 */
#include "game/logic/ui/Relic/PlayerDefenseQueueFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Campaign.h"

namespace {

struct PlayerDefenseQueueFrame final : SlideWnd {
  void setQueueInfoAndShow(const std::vector<int32_t>& list, int totalForce) {
    queue = list;
    // Fills a short list with zeros and cuts a long one; refresh() reads PET_COUNT entries without
    // checking.
    queue.resize(PET_COUNT);
    force = totalForce;
    finishLeaving();
    showWnd();
  }

  void onLoad() override {
    constexpr int ROWS = 3;  // the first three stand at the right, before the others
    buildDialog("", {420, 580});
    // Places run down a column of three, and the next column lies 124 to the left: the first at x
    // 220, the second at 96.
    CreateElem({
        panel("place", "heiDi", {220, 34, 108, 108}).repeatedDown(PET_COUNT, ROWS, {-124, 122}),
        control<UIPetIconBox>("champion_pop_icon_", {0, 0, 108, 108}).in("place").inFont("ht_28_cc_stroke").untouched(),
        richText("power", {20, 408, 380, 36}).untouched(),
    });
    elem<RichDisplayer>("power").setCentred(true, true);
  }
  void refresh() override {
    for (size_t i = 0; i < PET_COUNT; ++i) {
      auto& pet = elem<UIPetIconBox>("champion_pop_icon_", i);
      // An empty place shows its number, counted from 1, instead of a pet.
      queue[i] ? pet.setPetIcon(queue[i]) : pet.emptyIcon();
      pet.setTitle(queue[i] ? "" : std::to_string(i + 1));
    }
    AddRdContent(elem<RichDisplayer>("power"),
                 "#white_24" + Localize_cns("ZHANLI") + "#orange24" + std::to_string(force),
                 {.defalut_font = "ht_24_cc", .default_color = "beige"});
  }

  std::vector<int32_t> queue = std::vector<int32_t>(PET_COUNT);
  int force = 0;
};
REGISTER_WND(PlayerDefenseQueueFrame);

}  // namespace

void showPlayerDefenseQueueFrame(const std::vector<int32_t>& queue, int force) {
  windowOf<PlayerDefenseQueueFrame>().setQueueInfoAndShow(queue, force);
}
