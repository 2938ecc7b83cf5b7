#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/VipSystem.h"
#include "rules/Tables.h"

namespace {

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
        panel("band", "tips", {0, 0, 600, 70}),
        richText("hint", {16, 4, 568, 62}),
        scroll("scroll", {0, 80, 600, 610}),
    });
    elem<RichDisplayer>("hint").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hint"), Localize_cns("SERVER_VIP_AWARD_CONTENT2"), {.defalut_font = "ht_20_cc"});
    rows.create(elem<Scroll>("scroll"), {.row = {590, 175}, .gap = 5},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 590, 175}),
                    label("title", "ht_22_lc_stroke", {20, 8, 420, 34}).colour("gold"),
                    richText("progress", {450, 12, 120, 30}),
                    control<IconRow<PrizeCell>>("prizes", {16, 50, 430, 110}),
                    button("get_btn", "anNiu2_default", {452, 80, 124, 64}).says("LINGQU", "ht_20_cc_stroke"),
                },
                {[](ElemList& elems, const ServerVipAwardConfig& row) {
                  elems.get("title").setTitle(Localize_cns(
                      "SERVER_VIP_AWARD_CONTENT3", VipSystem::getVipLevelName(row.targetLevel), row.targetCount));
                  AddRdContent(elems.get<RichDisplayer>("progress"), format("#red0#rf/%d", row.targetCount));
                  elems.get<IconRow<PrizeCell>>("prizes").show(row.prize);
                  elems.get("get_btn").setEnabled(false);
                }});
  }

  void refresh() override {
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
