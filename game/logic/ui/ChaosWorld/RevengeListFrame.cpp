/*
 * Lists the robbers who have killed the hero and finds one on request. The window asks the server
 * for the list and fills it when the update arrives. A tap on a link in a row sends that robber's
 * id, and the answer opens a dialog with his name, map and place. Between question and answer only
 * the name in wanted is kept.
 */
#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/MapConfig.h"

namespace {

// Who has robbed the hero, and where to find them.
struct RevengeListFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HUNDUNSHIJIE10", Layer::Top);
    CreateElem({
        scroll("Scroll", {20, 84, 600, 720}),
    });
    killers.create(elem<Scroll>("Scroll"), {.row = {600, 80}, .gap = 0, .none = "CHAOS_NO_REVENGE"},
                   {
                       panel("bg", "tips_xinXiDi", {0, 0, 600, 80}),
                       richText("list", {12, 8, 576, 64}),
                   },
                   {[](ElemList& row, const RobberKiller& killer) {
                      // The name goes into rich text, where characters of markup in it would
                      // otherwise be read as tags.
                      const std::string name = XmlConverter::escape(killer.name);
                      row.get<RichDisplayer>("list").setCentred(true, true);
                      AddRdContent(row.get<RichDisplayer>("list"),
                                   Localize_cns("HUNDUNSHIJIE20", momentOf(killer.time), killer.id, name),
                                   {.defalut_font = "ht_24_cc", .default_color = "ublack"});
                    },
                    this});
    killers.on("list", {&RevengeListFrame::onFind, this}, LINK);
    refreshOn(ROBBER_KILLLIST_UPDATE);
    whileShown(ROBBER_KILL_POS, &RevengeListFrame::onOpenTips);
  }
  void askServer() override { Send<C2G_ROBBER_KILLER_LIST>(); }
  void refresh() override {
    killers.show(GetActivity<BrokenHistory>().GetRevengeList());
    // A new list starts at its top, wherever the player had scrolled in the old one.
    elem<Scroll>("Scroll").setOffset(0);
  }

  void onFind(const RobberKiller& killer) {
    // Noted before the question goes out, so that onOpenTips has a name even if the answer's id
    // matches nobody in the list.
    wanted = killer.name;
    Send<C2G_ROBBER_KILL_POS>({killer.id});
  }
  // A server may leave out whom it means: then it is the last one who was looked for.
  void onOpenTips(const G2C_ROBBER_KILL_POS& at) {
    // A robber who is on a map outside the robber areas brings no dialog.
    if (!robberAreas().contains(at.mapId)) return;
    const RobberKiller* killer = findBy(GetActivity<BrokenHistory>().GetRevengeList(), &RobberKiller::id, at.id);
    // The name is escaped here too, whichever source it comes from. The last text key is put
    // together from the index: 3 gives HUNDUNSHIJIE13.
    MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE30", XmlConverter::escape(killer ? killer->name : wanted),
                                              Localize_cns(mapConfig(at.mapId).mapInfo),
                                              Localize_cns("HUNDUNSHIJIE1" + std::to_string(at.index))));
  }

  std::string wanted;  // the name of the robber who is looked for
  RecordList<RobberKiller> killers;
};

REGISTER_WND(RevengeListFrame);

}  // namespace
