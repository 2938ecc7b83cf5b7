/*
 * Presents one pet with turning lights, a flash and its own action, and lets the player close the
 * window once that action has ended. setResult stores the pet and the callback before it shows the
 * window; onShow fills the elements from those fields. onHide stops the lights, clears the actors
 * and then calls the callback. Both free functions at the end come in through setResult.
 */
#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"

#include <array>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/EffectViewer.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

namespace {

constexpr int TURN_MS = 10'000, SLOW_TURN_MS = 50'000;

struct ActivityLottoPetFrame final : BaseWnd {
  void setResult(int pet, bool isKnown, Handler<> newClosed) {
    // A pet still on show is hidden before the fields change, so that its own callback gets called
    // and onShow runs afresh for the new one.
    if (isVisible()) hideWnd();
    subordinateId = pet;
    changeToSoul = isKnown;
    closed = std::move(newClosed);
    // Comes last, because hasSubject and onShow read the fields set above.
    showWnd();
  }
  // onShow dereferences this template, so a pet without one is no subject for the window.
  bool hasSubject() const override { return PetSystem::getInstance().config(subordinateId); }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    CreateElem({
        picture("night", "xinBuXiaDiTu", {0, 0, 640, 960}),
        picture("beams", "beamsOfGrade", {-80, 132, 800, 800}).untouched(),
        picture("top", "dingTiao", {0, 0, 640, 62}),
        picture("bottom", "dingTiao", {0, 898, 640, 62}),
        picture("ring", "suoXiaoGuangQuan", {182, 394, 276, 276}).untouched(),
        picture("sparks", "sparksOfGrade", {90, 302, 460, 460}).untouched(),
        picture("success", "huoDeBuXia", {120, 120, 400, 80}),
        picture("pedestal", "zhanWei_0", {160, 642, 320, 96}),
        picture("shadow", "buXiaYinYing", {220, 664, 200, 50}),
        figure("dstPet", {180, 486, 280, 214}),
        figure("arrival", {0, 212, 640, 640}).untouched(),
        panel("name_bg", "mingZiTiao", {170, 750, 300, 50}),
        label("petName", "ht_28_cc_stroke", {170, 750, 300, 50}),
        picture("soul_icon", "xinXiAnNiu", {70, 810, 32, 32}),
        label("changeToSoul", "ht_20_lc_stroke", {112, 808, 500, 36}).says("CHANGE_TO_SOUL").colour("lime"),
        button("btnForClose", "anNiu6_default", {266, 842, 107, 88}, &ActivityLottoPetFrame::hideWnd),
    });
    elem("bottom").setRotation(180);
    elem("ring").setScale(1.75f);
    turns[0] = make<SpinAction>(elem("ring"), TURN_MS);
    turns[1] = make<SpinAction>(elem("beams"), SLOW_TURN_MS);
    turns[2] = make<SpinAction>(elem("sparks"), SLOW_TURN_MS, -360.f);
  }
  // The actions were made for elements of this window, so they are dropped when it unloads and
  // made again in onLoad.
  void onUnLoad() override { turns = {}; }

  void onShow() override {
    BaseWnd::onShow();
    for (const auto& turn : turns) turn->run();
    const PetTemplate& pet = *PetSystem::getInstance().config(subordinateId);
    elem("petName").setTitle(pet.Name);
    const Colour grade = PetSystem::getInstance().colour(pet.entry);
    elem("petName").setTitleColour(grade);
    for (const char* light : {"beams", "sparks"}) tint(elem(light), grade);
    for (const char* part : {"changeToSoul", "soul_icon"}) elem(part).setVisible(changeToSoul);
    // The button stays away until the pet's action has ended; the handler below brings it back.
    elem("btnForClose").setVisible(false);
    auto& viewer = elem<ActorViewer>("dstPet");
    // Removes the pet of an earlier show, so that just one stands on the pedestal.
    viewer.clear();
    Actor& actor = viewer.add(pet.model);
    actor.scale = 3;
    // The action is played once, then the pet idles. The handler is in place before play so that
    // the end is not missed. Its reference to the actor holds until the viewer is cleared.
    actor.onEnd = {[this, &actor] {
                     actor.play("idle");
                     elem("btnForClose").setVisible(true);
                   },
                   this};
    actor.play(pet.action, false);
    // {320, 320} is the middle of this 640 by 640 viewer.
    flashLight(elem<ActorViewer>("arrival"), {320, 320}, 640);
  }
  void onHide() override {
    for (const auto& turn : turns) turn->stop();
    GameSound::resetEffect();
    for (const char* viewer : {"dstPet", "arrival"}) elem<ActorViewer>(viewer).clear();
    BaseWnd::onHide();
    // The field is emptied before the call. The callback may thus open this window again with a
    // callback of its own, which would otherwise be overwritten, and it is not called a second
    // time.
    const Handler<> told = std::exchange(closed, {});
    told();
  }

  int subordinateId = 0;
  bool changeToSoul = false;
  Handler<> closed;
  std::array<Own<SpinAction>, 3> turns;
};

REGISTER_WND(ActivityLottoPetFrame);

}  // namespace

void showActivityLottoPetFrame(int pet, bool isKnown, engine::Handler<> closed) {
  windowOf<ActivityLottoPetFrame>().setResult(pet, isKnown, std::move(closed));
}
// Passes false for isKnown, so the window shows no soul line; a caller that knows better tells it
// separately. The server hears that the result is read as the window opens, not when it closes.
void showDrawnPet(int pet, engine::Handler<> closed) {
  showActivityLottoPetFrame(pet, false, std::move(closed));
  Send<C2G_LUCK_READ>();
}
