// The pets of a player's lineup, one at a time.

#include "game/logic/text/Localize.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/Strength/EvaluateStrip.h"
#include "game/logic/ui/Strength/PlayerPetForceEvaluateFrame.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/PetGrid.h"

namespace {

struct PetInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 290}),
        control<PetCard>("card", {20, 20, 560, 210}),
        control<EvaluateStrip>("force", {14, 236, 572, 44}).on(MOUSE_UP, &PetInfoWindow::onClickEvaluateBtn),
        scroll("pets", {0, 310, 600, 400}),
    });
    grid.create(elem<Scroll>("pets"), {&PetInfoWindow::choose, this});
  }

  void onShow() override { chosen = 0; }

  void refresh() override {
    const PetRecord* shown = findBy(hub.pets, &PetRecord::entry, chosen);
    if (!shown) shown = &hub.pets.front();
    elem<PetCard>("card").show(*shown);
    elem<EvaluateStrip>("force").show(shown->combateForce, calculatePetEvaluate(*shown, hub.petGear), petMaxScore());
    std::vector<PetCell> cells;
    for (const PetRecord& pet : hub.pets)
      cells.push_back({.pet = pet.entry, .chosen = &pet == shown, .caption = Localize_cns("LOGIN_LEVEL", pet.level)});
    grid.show(std::move(cells));
  }

  void choose(int pet) {
    chosen = pet;
    refresh();
  }

  void onClickEvaluateBtn() { showPlayerPetForceEvaluateFrame(hub.pets, hub.petGear, chosen); }

  PetGrid grid;
  int chosen = 0;
};

const RegisterPage<PetInfoWindow> PETS({.name = "menu2",
                                        .titleKey = "PALYINFO_TIPS",
                                        .order = 2,
                                        .isReady = [](const ViewedPlayer& player) { return !player.pets.empty(); }});

}  // namespace
