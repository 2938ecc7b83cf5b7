#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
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
        scroll("Scroll", {20, 84, 600, 750}),
    });
    killers.create(elem<Scroll>("Scroll"), {.row = {580, 80}, .gap = 6, .none = "CHAOS_NO_KILLERS"},
                   {
                       panel("bg", "tips_xinXiDi", {0, 0, 580, 80}),
                       richText("text", {20, 12, 400, 60}).untouched(),
                       button("find", "anNiu2_default", {436, 10, 130, 60}).says("CHAOS_FIND", "ht_20_cc_stroke"),
                   },
                   {[](ElemList& row, const RobberKiller& killer) {
                      const std::string name = XmlConverter::escape(killer.name);
                      AddRdContent(row.get<RichDisplayer>("text"),
                                   Localize_cns("HUNDUNSHIJIE20", momentOf(killer.time), name, name),
                                   {.defalut_font = "ht_24_cc", .default_color = "ublack"});
                    },
                    this});
    killers.on("find", {[](const RobberKiller& killer) { Send<C2G_ROBBER_KILL_POS>({killer.id}); }, this});
    refreshOn(ROBBER_KILLLIST_UPDATE);
    whileShown(ROBBER_KILL_POS, &RevengeListFrame::onOpenTips);
  }
  void askServer() override { Send<C2G_ROBBER_KILLER_LIST>(); }
  void refresh() override { killers.show(GetActivity<BrokenHistory>().GetRevengeList()); }

  void onOpenTips(const G2C_ROBBER_KILL_POS& at) {
    const RobberKiller* killer = findBy(GetActivity<BrokenHistory>().GetRevengeList(), &RobberKiller::id, at.id);
    if (!killer || !robberAreas().contains(at.mapId)) return;
    MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE30", XmlConverter::escape(killer->name),
                                              Localize_cns(mapConfig(at.mapId).mapInfo),
                                              Localize_cns("HUNDUNSHIJIE1" + std::to_string(at.index))));
  }

  RecordList<RobberKiller> killers;
};

REGISTER_WND(RevengeListFrame);

}  // namespace
