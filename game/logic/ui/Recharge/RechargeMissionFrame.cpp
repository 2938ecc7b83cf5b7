#include "game/logic/ui/Recharge/RechargeMissionFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

using Mission = RechargeMissions::Mission;
constexpr size_t CELLS = 4;

struct RechargeMissionFrame final : SlideWnd {
  void setInfoListAndShow(RechargeMissions missions) {
    saveShowInfo = std::move(missions);
    finishLeaving();
    showAnew();
  }
  void follow(RechargeMissions missions) {
    if (!isVisible() || isLeaving()) return;
    saveShowInfo = std::move(missions);
    refresh();
  }
  bool hasSubject() const override { return !saveShowInfo.list.empty(); }

  void onLoad() override {
    buildScreen("RECHARGE_MISSON_TITLE1", {.layer = Layer::Modal, .size = {640, 750}});
    CreateElem({scroll("aim_scroll", {20, 80, 600, 560})});
    aims.create(elem<Scroll>("aim_scroll"), {.row = {596, 180}, .gap = 5},
                {
                    panel("bg", "qiRiRenWu_bg5", {0, 0, 596, 180}),
                    label("title_num", "ht_24_cc_stroke", {12, 12, 40, 36}).onPanel("zhiTiao"),
                    label("title", "ht_22_lc_stroke", {62, 12, 190, 36}).fits().colour("gold"),
                    richText("tips", {256, 14, 190, 34}).untouched(),
                    picture("prize_title", "miWuSenLin_text1", {14, 84, 100, 36}),
                    area("prize_wnd", {130, 62, 100, 100}).repeated(CELLS, CELLS, {100, 0}),
                    control<ItemIcon>("item_image", {13, 5, 74, 74}).in("prize_wnd"),
                    label("itam_name", "ht_16_cc_stroke", {0, 84, 100, 22}).in("prize_wnd").untouched(),
                },
                {&RechargeMissionFrame::updateOneAimWnd, this});
  }

  void refresh() override {
    elem("title").setTitle(saveShowInfo.title);
    aims.show(saveShowInfo.list);
  }

  void updateOneAimWnd(ElemList& elems, const Mission& mission) {
    elems.get("title_num").setTitle(std::to_string(&mission - aims.records().data() + 1));
    elems.get("title").setTitle(mission.title);
    AddRdContent(elems.get<RichDisplayer>("tips"), mission.aim,
                 {.defalut_font = "ht_24_lc", .default_color = "ublack"});
    for (size_t i = 0; i < CELLS; ++i) {
      elems.get("prize_wnd", i).setVisible(i < mission.prizes.size());
      if (i >= mission.prizes.size()) continue;
      showWithCount(elems.get<ItemIcon>("item_image", i), mission.prizes[i]);
      showMaterialName(elems.get("itam_name", i), mission.prizes[i].entry);
    }
  }

  RechargeMissions saveShowInfo;
  RecordList<Mission> aims;
};

REGISTER_WND(RechargeMissionFrame);

}  // namespace

void showRechargeMissionFrame(RechargeMissions missions) {
  windowOf<RechargeMissionFrame>().setInfoListAndShow(std::move(missions));
}
void followRechargeMissions(RechargeMissions missions) { windowOf<RechargeMissionFrame>().follow(std::move(missions)); }
