/*
 * Lists targets that the players of a server reach together, each with its prizes, as a CSV table
 * gives them. onLoad() fills and measures the hint first, since its height decides how much room
 * is left for the list, and then sets down how a row is built and filled. refresh() sorts the
 * table's rows and hands them over.
 */
#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/RecordList.h"
#include "rules/Tables.h"

namespace {

// One row of the table. FIELDS names the members to be read, so a new member has to be added there
// as well.
struct ServerVipAwardConfig {
  int showIndex = 0, targetLevel = 0, targetCount = 0;
  std::vector<Prize> prize;
  FIELDS(showIndex, targetLevel, targetCount, prize)
};

// What all players of the server get together. Nobody counts them yet, so none is reached.
struct ServerVipAwardWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        panel("band", "tips", {10, 0, 620, 70}),
        richText("hint", {26, 5, 588, 60}),
        scroll("scroll", {10, 80, 620, 630}),
    });
    elem<RichDisplayer>("hint").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hint"), Localize_cns("SERVER_VIP_AWARD_CONTENT2"), {.defalut_font = "ht_20_cc"});
    // The text must be in place before it is measured. A text 80 high gives a band of 90, a hint
    // of 80 and a list of 620 from 90 on; one of 30 counts as 53 and gives 63, 53 and 647. The
    // list's lower edge stays at 710 either way.
    const float band = std::max(elem<RichDisplayer>("hint").textSize().h, 53.f) + 10;
    elem("band").setSize(620, band);
    elem("hint").setSize(588, band - 10);
    elem("scroll").setPos(10, band);
    elem("scroll").setSize(620, 710 - band);
    rows.create(elem<Scroll>("scroll"), {.row = {620, 175}, .gap = 5, .below = -5},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 620, 175}),
                    richText("title", {20, 12, 420, 34}),
                    label("progress", "ht_20_rc", {440, 8, 164, 34}),
                    control<IconRow<PrizeCell>>("prizes", {8, 58, 500, 100}),
                    button("get_btn", "anNiu2_default", {508, 76, 108, 60}).says("TASK_EDIT_ACCEPT"),
                },
                {[](ElemList& elems, const ServerVipAwardConfig& row) {
                  // The level is put into its tag first, 3 becoming #VIP3, and the finished
                  // sentence goes to AddRdContent() as a whole.
                  AddRdContent(
                      elems.get<RichDisplayer>("title"),
                      Localize_cns("SERVER_VIP_AWARD_CONTENT3", format("#VIP%d", row.targetLevel), row.targetCount),
                      {.defalut_font = "ht_20_cc_stroke"});
                  elems.get("progress").setTitle(XmlConverter::marked(format("#red0#rf/%d", row.targetCount)));
                  elems.get<IconRow<PrizeCell>>("prizes").gap = 0;
                  elems.get<IconRow<PrizeCell>>("prizes").show(row.prize, [](PrizeCell& cell, const Prize& prize) {
                    cell.lineFont = "ht_24_cc";
                    cell.lineColour = "ublack";
                    cell.show(prize);
                  });
                }});
  }

  void refresh() override {
    // A copy, because the sorting must not touch the table's own rows. Their order in the file
    // does not matter, only showIndex does.
    auto targets = tableRows<ServerVipAwardConfig>("Welfare/ServerVipAwardConfig.csv");
    std::ranges::sort(targets, {}, &ServerVipAwardConfig::showIndex);
    rows.show(std::move(targets));
  }

  RecordList<ServerVipAwardConfig> rows;
};

const RegisterPage<ServerVipAwardWindow> PAGE({.name = "ServerVipAwardWindow",
                                               .titleKey = "SERVER_VIP_AWARD_CONTENT1",
                                               .order = 15});

}  // namespace
