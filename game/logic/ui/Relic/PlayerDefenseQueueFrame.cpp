#include "game/logic/ui/Relic/PlayerDefenseQueueFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Campaign.h"

namespace {

struct PlayerDefenseQueueFrame final : SlideWnd {
  void setQueueInfoAndShow(const std::vector<int32_t>& list, int totalForce) {
    queue = list;
    queue.resize(PET_COUNT);
    force = totalForce;
    finishLeaving();
    showAnew();
  }

  void onLoad() override {
    constexpr int ROWS = 3;  // the first three stand at the right, before the others
    buildDialog("", {420, 580});
    CreateElem({
        panel("place", "heiDi", {220, 34, 108, 108}).repeatedDown(PET_COUNT, ROWS, {-124, 122}),
        control<UIPetIconBox>("pet", {0, 0, 108, 108}).in("place").inFont("ht_28_cc_stroke").untouched(),
        label("power", "ht_24_cc_stroke", {20, 408, 380, 36}).colour("gold"),
    });
  }
  void refresh() override {
    for (size_t i = 0; i < PET_COUNT; ++i) {
      auto& pet = elem<UIPetIconBox>("pet", i);
      queue[i] ? pet.setPetIcon(queue[i]) : pet.emptyIcon();
      pet.setTitle(queue[i] ? "" : std::to_string(i + 1));
    }
    elem("power").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ": " + std::to_string(force));
  }

  std::vector<int32_t> queue = std::vector<int32_t>(PET_COUNT);
  int force = 0;
};
REGISTER_WND(PlayerDefenseQueueFrame);

}  // namespace

void showPlayerDefenseQueueFrame(const std::vector<int32_t>& queue, int force) {
  windowOf<PlayerDefenseQueueFrame>().setQueueInfoAndShow(queue, force);
}
