#include <algorithm>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pet/PetInfoFrame.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Pets that are easier to find for a while, and the way to where they are found.
struct LimitCallPetWindow final : AllActivityBaseWnd {
  using AllActivityBaseWnd::AllActivityBaseWnd;
  bool leadsToShop() const override { return false; }
  using Pet = RechargeOffer::Pet;
  static constexpr float CELL = 139, GAP = 10, STRIP = 600;

  void onLoad() override {
    buildHeader();
    elem("scroll").setVisible(false);
    CreateElem({
        panel("ground", "hdxt_bg8", {10, HEADER, WIDTH, 220}),
        scroll("scrollView", {20, HEADER + 24, STRIP, 188}),
        button("goToInvitePet", "anNiu2_default", {190, HEADER + 250, 260, 86},
               &LimitCallPetWindow::onInvitePetBtnClick)
            .says("GO_TO_INVITE_PET"),
    });
    pets.create(elem<Scroll>("scrollView"), {.row = {CELL, 162}, .gap = GAP, .across = true},
                {
                    label("discountInfo", "ht_20_cc_stroke", {0, 0, CELL, 34}).colour("lime"),
                    control<UIPetIconBox>("head", {20, 44, 100, 100}),
                },
                {&LimitCallPetWindow::fillPet, this});
    pets.on("head", {&LimitCallPetWindow::onSpecialPetIconClick, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
    whileShown(PET_ENTER_HOOP, &LimitCallPetWindow::onEnterQuickRecruit);
  }

  void refresh() override {
    showEnd(true);
    tell(Localize_cns("CALL_PET_TIPS"));
    const float count = float(offer().pets.size()), width = std::min(count * (CELL + GAP), STRIP);
    elem("scrollView").setPos(20 + (STRIP - width) / 2, HEADER + 24);
    elem("scrollView").setSize(width, 188);
    pets.show(offer().pets);
  }

  void fillPet(ElemList& elems, const Pet& pet) {
    elems.get("discountInfo").setTitle(Localize_cns("DISCOUNT_INFO", 100 - pet.percent));
    elems.get<UIPetIconBox>("head").setPetIcon(pet.entry);
  }

  void onSpecialPetIconClick(const Pet& pet) {
    const PetRecord* own = PetSystem::getInstance().getPetInfoEntry(pet.entry);
    showPetInfoFrame(own ? *own : PetRecord{.entry = pet.entry, .level = 0});
  }

  void onInvitePetBtnClick() {
    if (isOver()) return tip("ACTIVITY_IS_OUT");
    if (GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_TUJIAN, true))
      Send<C2G_ENTER_PET_RECRUIT_HOOP>();
  }

  void onEnterQuickRecruit(const G2C_PET_ENTER_HOOP& hoop) {
    const G2C_PET_ENTER_HOOP found = hoop;
    WngMrg::getInstance().hideWindow("AllActivityFrame");
    showSelectPetToChallengeFrame(found);
  }

  RecordList<Pet> pets;
};

const RegisterPage<LimitCallPetWindow> PAGE({.name = "CallPetInTime", .image = "hdxt_bt6"});

}  // namespace
