#include "game/logic/ui/Recharge/RechargeMissionFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

using Mission = RechargeMissions::Mission;

struct RechargeMissionFrame final : SlideWnd {
  void setInfoListAndShow(RechargeMissions missions) {
    saveShowInfo = std::move(missions);
    finishLeaving();
    showAnew();
  }
  bool hasSubject() const override { return !saveShowInfo.list.empty(); }

  void onLoad() override {
    buildScreen("RECHARGE_MISSON_TITLE1", {.layer = Layer::Modal, .size = {640, 750}});
    CreateElem({scroll("aim_scroll", {20, 80, 600, 560})});
    aims.create(elem<Scroll>("aim_scroll"), {.row = {596, 180}, .gap = 5},
                {
                    panel("bg", "qiRiRenWu_bg5", {0, 0, 596, 180}),
                    label("title", "ht_24_lc_stroke", {24, 10, 300, 34}).colour("gold"),
                    richText("tips", {330, 10, 244, 34}).untouched(),
                    control<IconRow<ItemIcon>>("prizes", {30, 66, 384, 84}),
                    label("state", "ht_18_cc", {410, 90, 176, 36}),
                },
                {&RechargeMissionFrame::updateOneAimWnd, this});
  }

  void refresh() override {
    elem("title").setTitle(saveShowInfo.title);
    aims.show(saveShowInfo.list);
    elem<Scroll>("aim_scroll").setOffset(0);
  }

  void updateOneAimWnd(ElemList& elems, const Mission& mission) {
    elems.get("title").setTitle(mission.title);
    AddRdContent(elems.get<RichDisplayer>("tips"), mission.aim,
                 {.defalut_font = "ht_24_lc", .default_color = "ublack"});
    elems.get<IconRow<ItemIcon>>("prizes").show(mission.prizes);
    // What all players reach is for those who have bought something themselves.
    elems.get("state").setVisible(mission.isReached || mission.isGiven);
    elems.get("state").setTitle(Localize_cns(mission.isGiven ? "RECHARGE_MISSION_REACHED" : "RECHARGE_MISSION_BUY"));
    elems.get("state").setTitleColour(colourNamed(mission.isGiven ? "lime" : "gold"));
  }

  RechargeMissions saveShowInfo;
  RecordList<Mission> aims;
};

REGISTER_WND(RechargeMissionFrame);

}  // namespace

void showRechargeMissionFrame(RechargeMissions missions) {
  windowOf<RechargeMissionFrame>().setInfoListAndShow(std::move(missions));
}
