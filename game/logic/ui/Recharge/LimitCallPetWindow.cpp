/*
 * The page of the pet call among the offers, with the same row of pets and the same rules as
 * CallPetInTimeFrame. Its button sends the request through seekCalledPets; the answer hides the
 * whole window around the page and opens the choice of a pet.
 */
#include "game/logic/pet/PetEvents.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/CalledPets.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct LimitCallPetWindow final : AllActivityBaseWnd {
  using AllActivityBaseWnd::AllActivityBaseWnd;
  // AllActivityFrame asks this on each refresh and hides its goToBtn for this page.
  bool leadsToShop() const override { return false; }

  void onLoad() override {
    // The ground is made before the header and the pets, which are laid over it.
    CreateElem({
        panel("ground", "hdxt_zhaoJinbg", {0, 0, 640, 644}),
        picture("corner", "hdxt_zhaoJinbg2", {510, 514, 130, 130}).untouched(),
    });
    buildHeader();
    // The list of the header is not needed here, as the pets bring their own strip.
    elem("scroll").setVisible(false);
    CreateElem({
        control<CalledPets>("scrollView", {20, HEADER + 24, 600, 188}),
        button("goToInvitePet", "anNiu2_default", {190, HEADER + 250, 260, 86},
               &LimitCallPetWindow::onInvitePetBtnClick)
            .says("GO_TO_INVITE_PET"),
    });
    whileShown(PET_ENTER_HOOP, &LimitCallPetWindow::onEnterQuickRecruit);
  }

  void refresh() override {
    showEnd(offer().etime, "ACTIVITY_IS_OUT");
    tell(Localize_cns("CALL_PET_TIPS"));
    elem<CalledPets>("scrollView").refresh();
    elem("goToInvitePet").setGrey(!maySeekCalledPets());
  }

  void onInvitePetBtnClick() { seekCalledPets(); }
  void onEnterQuickRecruit(const G2C_PET_ENTER_HOOP& hoop) {
    // Copied before the window around this page is hidden, so that the next window does not depend
    // on the message.
    const G2C_PET_ENTER_HOOP found = hoop;
    WngMrg::getInstance().hideWindow("AllActivityFrame");
    showSelectPetToChallengeFrame(found);
  }
};

const RegisterPage<LimitCallPetWindow> PAGE({.name = "CallPetInTime", .image = "hdxt_bt6", .panel = "limitCallPetWnd"});

}  // namespace
