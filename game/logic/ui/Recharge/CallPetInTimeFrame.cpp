/*
 * A small sliding window with the pets of the current call, the time when it ends and a button for
 * seeking them. The rules come from petCall, maySeekCalledPets and seekCalledPets, which the page
 * among the offers uses too. The button sends a request, and when PET_ENTER_HOOP arrives this
 * window makes room for the choice of a pet.
 */
#include "game/logic/ui/Recharge/CallPetInTimeFrame.h"

#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/Recharge/CalledPets.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// Five of these heads fit into the 600 of the window, as 5 * 124 - 30 = 590. A sixth makes the row
// scroll.
struct SmallHeads final : CalledPets {
  explicit SmallHeads(std::string name)
      : CalledPets(std::move(name), {.cell = {94, 134}, .gap = 30, .head = {0, 38, 94, 94}}) {}
};

struct CallPetInTimeFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("CALL_NEW_PET_IN_TIME", {.layer = Layer::Top, .size = {640, 512}});
    CreateElem({
        richText("tips", {30, 76, 580, 66}),
        control<SmallHeads>("pets", {20, 150, 600, 140}),
        label("time", "ht_22_cc", {20, 306, 600, 36}).colour("lime"),
        button("go", "anNiu2_default", {190, 366, 260, 86}, &CallPetInTimeFrame::onInvitePetBtnClick)
            .says("GO_TO_INVITE_PET"),
    });
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("CALL_PET_TIPS"),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
    whileShown(PET_ENTER_HOOP, &CallPetInTimeFrame::onEnterQuickRecruit);
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }
  void closeWnd() override { slideBack(); }

  void refresh() override {
    const RechargeOffer* call = petCall();
    elem<CalledPets>("pets").refresh();
    elem("go").setGrey(!maySeekCalledPets());
    // At etime itself the call counts as over, just as in isCallOver, so the line and the grey
    // button agree.
    elem("time").setTitle(call && GetServerTime() < call->etime
                              ? Localize_cns("ACTIVITY_FINISH_TIME", momentOf(call->etime))
                              : Localize_cns("ACTIVITY_IS_OUT"));
    if (call) askAfter(call->etime);
  }

  void onInvitePetBtnClick() { seekCalledPets(); }
  void onEnterQuickRecruit(const G2C_PET_ENTER_HOOP& hoop) {
    // The message comes by reference. The copy keeps its content for the next window, whatever
    // hiding this one does to it.
    const G2C_PET_ENTER_HOOP found = hoop;
    hideWnd();
    showSelectPetToChallengeFrame(found);
  }
};

REGISTER_WND(CallPetInTimeFrame);

}  // namespace

void showCallPetInTimeFrame() { windowOf<CallPetInTimeFrame>().showWnd(); }
