/*
 * Lists the hero's queues in the siege under two tabs, garrisons and marches. The window asks for
 * the army every few seconds, and both the answer and a change of tab lead to refresh, which hands
 * the chosen list to the RecordList; that in turn has fill write each row.
 */
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// The hero's queues in the siege: those on the walls, and those on their way there.
struct NWWorldChampionQueueInfoFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_NATION_WAR_BTN3", Layer::Modal);
    elem("return").setPos(530, 0);
    moveWithNotice(elem("return"), 58);
    CreateElem({
        tabs("menu", {30, 74, 490, 58}, {"NW_WORLD_CHAMPION_BUTTON11", "NW_WORLD_CHAMPION_BUTTON12"},
             &NWWorldChampionQueueInfoFrame::refresh),
        panel("list_bg", "tips_xinXiDi", {14, 136, 612, 712}),
        scroll("scroll", {25, 142, 600, 700}),
    });
    // The list has to be created before refresh can show anything in it. Each row gets its own set
    // of these elements, which fill then finds by name.
    queues.create(elem<Scroll>("scroll"), {.row = {585, 180}, .gap = 10, .below = -10, .none = "NATION_NO_ARMIES"},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 585, 180}),
                      panel("title_bg", "zhiTiao", {8, 12, 569, 48}),
                      label("what", "ht_22_lc_stroke", {20, 16, 240, 40}).colour("gold"),
                      label("where", "ht_20_rc", {220, 16, 345, 40}),
                      control<QueuePets>("pets", {24, 80, 440, 72}),
                  },
                  {&NWWorldChampionQueueInfoFrame::fill, this});
    refreshOn(CHAMPION_ARMY);
    asksEvery = 3;  // they arrive, and are driven away
  }

  void askServer() override { Send<C2G_GUOZHANCST_PLAYER_ARMY>(); }

  // The chosen tab is the one record of what is on view. Both refresh and fill ask here, so the
  // rows and their wording agree.
  bool showsMarches() const { return elem<TabRow>("menu").chosen() == 1; }
  void refresh() override {
    const auto& army = GetActivity<WorldChampion>().army;
    queues.show(showsMarches() ? army.marches : army.garrisons);
  }

  void fill(ElemList& row, const SiegeQueue& queue) {
    const std::string wall = wallName(queue.wall);
    // A SiegeQueue is worded by the tab it is listed under, not by a mark of its own.
    row.get("what").setTitle(
        Localize_cns(showsMarches() ? "NW_WORLD_CHAMPION_CONTENT15" : "NW_WORLD_CHAMPION_CONTENT14"));
    // A garrison shows its wall and what health that has left. A march shows the wall it heads
    // for, with a different text in front for an attack than for any other kind of move.
    row.get("where").setTitle(!showsMarches()
                                  ? wall + " " + healthText(queue.wall.hp, queue.wall.maxHp)
                                  : Localize_cns(queue.moveType == MARCH_TYPE_ATTACK ? "NW_WORLD_CHAMPION_CONTENT16"
                                                                                     : "NW_WORLD_CHAMPION_CONTENT17") +
                                        wall);
    row.get<QueuePets>("pets").setFrames("kuang_1");
    row.get<QueuePets>("pets").show(queue.helpList);
  }

  RecordList<SiegeQueue> queues;
};

REGISTER_WND(NWWorldChampionQueueInfoFrame);

}  // namespace
