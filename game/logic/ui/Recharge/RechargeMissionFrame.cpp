/*
 * Shows the missions of an offer in a modal window, one row for each with its title, aim and
 * prizes. showRechargeMissionFrame() is the way in: it hands the missions to the window, which
 * keeps them and shows itself anew. onLoad() builds the list, and refresh() fills it from the kept
 * missions, with updateOneAimWnd() drawing the single row.
 */
#include "game/logic/ui/Recharge/RechargeMissionFrame.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Recharge/TierPrize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

using Mission = RechargeMissions::Mission;
// Prize cells in a row; prizes beyond these are not drawn.
constexpr size_t CELLS = 4;

struct RechargeMissionFrame final : SlideWnd {
  // The missions must be stored before showAnew(), because hasSubject() and refresh() read them
  // from here.
  void setInfoListAndShow(RechargeMissions missions) {
    saveShowInfo = std::move(missions);
    finishLeaving();
    showAnew();
  }
  // The title alone decides: a titled offer with an empty list still counts as a subject.
  bool hasSubject() const override { return !saveShowInfo.title.empty(); }

  void onLoad() override {
    buildScreen("RECHARGE_MISSON_TITLE1", {.layer = Layer::Modal, .size = {640, 750}});
    CreateElem({
        scroll("aim_scroll", {20, 80, 600, 560}),
        richLabel("note", "ht_20_lc", {30, 654, 480, 60}).says("RECHARGE_MISSON_MAIL").colour("navajowhite"),
    });
    // The four prize cells start at 130 and are 100 apart, so they end at 530 of the 596. Each
    // holds an icon of 84 with a margin of 8.
    aims.create(elem<Scroll>("aim_scroll"),
                {.row = {596, 185}, .gap = 0, .none = "RECHARGE_MISSON_NONE"},  // room above each
                {
                    panel("bg", "qiRiRenWu_bg5", {0, 5, 596, 180}),
                    label("title_num", "ht_24_cc_stroke", {12, 17, 40, 36}).onPanel("zhiTiao"),
                    label("title", "ht_22_lc_stroke", {62, 17, 190, 36}).fits().colour("gold"),
                    richText("tips", {256, 19, 190, 34}).untouched(),
                    picture("prize_title", "miWuSenLin_text1", {14, 89, 100, 36}),
                    area("prize_wnd", {130, 67, 100, 100}).repeated(CELLS, CELLS, {100, 0}),
                    control<TierPrize>("item_image", {8, 8, 84, 84}).in("prize_wnd"),
                },
                {&RechargeMissionFrame::updateOneAimWnd, this});
  }

  void refresh() override {
    elem("title").setTitle(saveShowInfo.title);
    aims.show(saveShowInfo.list);
  }

  void updateOneAimWnd(ElemList& elems, const Mission& mission) {
    // The number comes from the record's position in the list, so `mission` must refer into
    // aims.records().
    elems.get("title_num").setTitle(std::to_string(&mission - aims.records().data() + 1));
    // Beside an aim the title ends at 62 + 190 = 252, just before the tips at 256; alone it may
    // run to 582.
    elems.get("title").setSize(mission.aim.empty() ? 520 : 190, 36);  // the whole line, unless it is shared
    elems.get("title").setTitle(mission.title);
    AddRdContent(elems.get<RichDisplayer>("tips"), mission.aim,
                 {.defalut_font = "ht_24_lc", .default_color = "ublack"});
    // Cells without a prize are hidden and skipped before mission.prizes is indexed. With two
    // prizes, cells 0 and 1 are filled and 2 and 3 hidden.
    for (size_t i = 0; i < CELLS; ++i) {
      elems.get("prize_wnd", i).setVisible(i < mission.prizes.size());
      if (i >= mission.prizes.size()) continue;
      auto& cell = elems.get<TierPrize>("item_image", i);
      cell.show(mission.prizes[i]);
      cell.setCount(countText(mission.prizes[i].count));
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
