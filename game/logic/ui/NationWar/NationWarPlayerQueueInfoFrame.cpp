/*
 * Shows a queue handed in by the caller and, if it is the hero's own, lets him act on it. The
 * caller passes the possible actions as handlers and a point, and refresh shows a button only
 * where its handler is set and the queue's state fits. Recalling and adding are left to those
 * handlers, while more soldiers are ordered here, once the soldier window has called back with a
 * count.
 */
#include "game/logic/ui/NationWar/NationWarPlayerQueueInfoFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/ui/NationMap/NationWarQueueInfoFrame.h"
#include "game/logic/ui/NationWar/NationWarPetInfoFrame.h"
#include "game/logic/ui/NationWar/WarQueueWnd.h"
#include "game/logic/ui/WarBase/NationWarAllocSoldierFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/NationMap.h"

namespace {

struct NationWarPlayerQueueInfoFrame final : WarQueueWnd {
  void setInfoAndShow(const WarQueue& subject, WarQueueActions possible) {
    queue = subject;
    actions = std::move(possible);
    showAnew();
  }
  bool hasSubject() const override { return queue.has_value(); }

  void onLoad() override {
    WarQueueWnd::onLoad();
    CreateElem({
        button("recall", "anNiu2_default", {40, 860, 214, 79}, &NationWarPlayerQueueInfoFrame::onClickRecall)
            .says("GLOBAL_NATION_WAR_BTN16"),
        button("add_soldiers", "anNiu2_default", {260, 860, 214, 79},
               &NationWarPlayerQueueInfoFrame::onClickAddSoldiers)
            .says("NATIONWAR_BUILD_BTN21"),
        button("add", "anNiu2_default", {180, 860, 214, 79}, &NationWarPlayerQueueInfoFrame::onClickAdd)
            .says("GLOBAL_NATION_WAR_BTN28"),
    });
  }

  void refresh() override {
    show(*queue, queue->fightData.strengthAt(GetServerTime()));
    // Places without a pet hold no positive number: {0, 12, 0} marches, {0, 0, 0} does not. An own
    // queue that marches can be recalled, an empty one can be sent, so those two buttons are never
    // seen together.
    const bool own = isOwn(*queue), marches = std::ranges::any_of(queue->queue, [](int32_t pet) { return pet > 0; });
    for (const char* name : {"recall", "add_soldiers"}) elem(name).setVisible(own && marches && actions.recall);
    elem("add").setVisible(own && !marches && actions.add);
  }

  void onPet(int pet) override { showNationWarPet(pet, isOwn(*queue) ? WarPetOf::OwnQueue : WarPetOf::Stranger); }

  void onClickRecall() {
    actions.recall();
    slideOut();
  }
  void onClickAdd() {
    // The handler is taken out before the window hides and is called last, so it does not depend
    // on what becomes of actions in between, and it may open another window.
    const Handler<> add = std::exchange(actions.add, {});
    hideWnd();
    add();
  }

  void onClickAddSoldiers() {
    if (!actions.point) return;
    // What was added before counts against the limit: with 30 added, GZ_MAX_ADD_SOLDIERS - 30 are
    // left. Unknown figures allow none.
    const int most = queue->fightData.isKnown() ? GZ_MAX_ADD_SOLDIERS - queue->fightData.soldierCount : 0;
    showNationWarAllocSoldierFrame(AllocSoldiers::ForMarch, most,
                                   {&NationWarPlayerQueueInfoFrame::sureAllocSoldier, this}, actions.point);
  }
  // Called later from the soldier window, so the point is tested again. A count of 0 or less sends
  // nothing and leaves the window open.
  void sureAllocSoldier(int count) {
    if (count <= 0 || !actions.point) return;
    Send<C2G_GUOZHAN_ADD_SOLDIER>({*actions.point, count});
    WngMrg::getInstance().hideWindow("NationWarPointFrame");
    slideOut();
    showNationQueues(MARCHING_QUEUES);
  }

  // Empty until the first queue is set. refresh and onPet read it without a test and rely on
  // hasSubject.
  std::optional<WarQueue> queue;
  WarQueueActions actions;
};

REGISTER_WND(NationWarPlayerQueueInfoFrame);

}  // namespace

void showNationWarQueue(const WarQueue& queue, WarQueueActions actions) {
  windowOf<NationWarPlayerQueueInfoFrame>().setInfoAndShow(queue, std::move(actions));
}
