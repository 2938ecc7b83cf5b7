/*
 * Shows the queue the hero is forming together with the figures the server works out for it.
 * setInfoAndShow keeps the order, opens the window and asks for the figures; WAR_FIGHT_QUEUE then
 * brings refresh, which joins them to the hero's own data for WarQueueWnd to show.
 */
#include "game/logic/ui/NationWar/NationWarFightQueueInfoFrame.h"

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/activity/WarBase.h"
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/NationWar/NationWarPetInfoFrame.h"
#include "game/logic/ui/NationWar/WarQueueWnd.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct NationWarFightQueueInfoFrame final : WarQueueWnd {
  void setInfoAndShow(const WarOrder& subject) {
    order = subject;
    showWnd();
    askForFigures();
  }
  // refresh reads the server from player, so the window has no subject without one.
  bool hasSubject() const override { return !order.fightQueue.empty() && nationWar().player; }
  void askForFigures() { GetActivity<WarQueues>().sendMsgGetFightQueue(order); }

  void onLoad() override {
    WarQueueWnd::onLoad();
    refreshOn(WAR_FIGHT_QUEUE);
    // Another rune makes the figures already told out of date, so they are asked for again with
    // the same order.
    whileShown(WAR_BASE_UPDATE, &NationWarFightQueueInfoFrame::askForFigures);  // a pet has got another rune
  }

  // The server works out the figures; until it has told, there are the pets alone.
  void refresh() override {
    const auto& known = GetActivity<WarQueues>().fightTeamData;
    WarQueue queue{.id = GetHeroProperty(HERO_ID),
                   .name = GetHeroProperty(HERO_NAME),
                   .level = int32_t(GetHeroProperty(HERO_LEVEL)),
                   .body = int32_t(GetHeroProperty(HERO_MODEL)),
                   .serverID = serverLabel(nationWar().player->serverID),
                   .queue = order.fightQueue};
    // The answer held may be for an earlier order. It is used only if its queue equals this one.
    if (known && known->queue == order.fightQueue) queue.fightData = known->fightData;
    show(queue, queue.fightData.strength(), true);
  }

  void onPet(int pet) override { showNationWarPet(pet, WarPetOf::Preview); }

  WarOrder order;
};

REGISTER_WND(NationWarFightQueueInfoFrame);

}  // namespace

void showNationWarFightQueue(const WarOrder& order) { windowOf<NationWarFightQueueInfoFrame>().setInfoAndShow(order); }
