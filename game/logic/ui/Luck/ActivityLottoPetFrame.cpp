#include "game/logic/ui/Luck/ActivityLottoPetFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr int TURN_MS = 10'000;

struct ActivityLottoPetFrame final : BaseWnd {
  void setResult(int pet, bool isKnown, Handler<> newClosed) {
    if (isVisible()) hideWnd();
    subordinateId = pet;
    changeToSoul = isKnown;
    closed = std::move(newClosed);
    showWnd();
  }
  bool hasSubject() const override { return PetSystem::getInstance().config(subordinateId); }

  // The pet stands below the tips that may tell what came with it.
  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0, "xinBuXiaDiTu");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    CreateElem({
        picture("top", "dingTiao", {0, 0, 640, 62}),
        picture("bottom", "dingTiao", {0, 898, 640, 62}),
        picture("ring", "suoXiaoGuangQuan", {182, 374, 276, 276}).untouched(),
        picture("success", "huoDeBuXia", {120, 140, 400, 80}),
        picture("shadow", "buXiaYinYing", {240, 640, 160, 50}),
        figure("dstPet", {180, 456, 280, 214}),
        panel("name_bg", "mingZiTiao", {170, 730, 300, 56}),
        label("petName", "ht_28_cc_stroke", {170, 730, 300, 56}),
        picture("soul_icon", "xinXiAnNiu", {70, 798, 32, 32}),
        label("changeToSoul", "ht_20_lc_stroke", {112, 796, 500, 36}).says("CHANGE_TO_SOUL").colour("lime"),
        button("btnForClose", "anNiu6_default", {266, 842, 107, 88}, &ActivityLottoPetFrame::hideWnd),
    });
    elem("bottom").setRotation(180);
    elem("ring").setScale(1.75f);
    turn = make<SpinAction>(elem("ring"), TURN_MS);
  }
  void onUnLoad() override { turn.reset(); }

  void onShow() override {
    BaseWnd::onShow();
    turn->run();
    const PetTemplate& pet = *PetSystem::getInstance().config(subordinateId);
    elem("petName").setTitle(pet.Name);
    elem("petName").setTitleColour(PetSystem::getInstance().colour(pet.entry));
    for (const char* part : {"changeToSoul", "soul_icon"}) elem(part).setVisible(changeToSoul);
    elem("btnForClose").setVisible(false);
    auto& viewer = elem<ActorViewer>("dstPet");
    viewer.clear();
    Actor& actor = viewer.add(pet.model);
    actor.scale = 2;
    actor.onEnd = {[this, &actor] {
                     actor.play("idle");
                     elem("btnForClose").setVisible(true);
                   },
                   this};
    actor.play(pet.action, false);
  }
  void onHide() override {
    turn->stop();
    GameSound::resetEffect();
    elem<ActorViewer>("dstPet").clear();
    BaseWnd::onHide();
    const Handler<> told = std::exchange(closed, {});
    told();
  }

  int subordinateId = 0;
  bool changeToSoul = false;
  Handler<> closed;
  Own<SpinAction> turn;
};

REGISTER_WND(ActivityLottoPetFrame);

}  // namespace

void showActivityLottoPetFrame(int pet, bool isKnown, engine::Handler<> closed) {
  windowOf<ActivityLottoPetFrame>().setResult(pet, isKnown, std::move(closed));
}
