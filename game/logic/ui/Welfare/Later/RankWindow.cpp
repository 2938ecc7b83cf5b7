#include "game/logic/text/Figures.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// A gift at every tenth level.
struct RankWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        scroll("scroll", {0, 0, 600, 640}),
        label("hint", "ht_18_lc", {10, 650, 580, 40}).says("WELFARE_HINI1").colour("navajowhite"),
    });
    rows.create(elem<Scroll>("scroll"), {.row = {590, 146}},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 590, 146}),
                    label("level", "ht_24_lc_stroke", {20, 8, 400, 34}).colour("gold"),
                    control<IconRow<ItemIcon>>("prizes", {24, 52, 400, 80}),
                    button("get_btn", "anNiu13_default", {434, 54, 140, 70}),
                },
                {&RankWindow::fillRow, this});
    rows.on("get_btn", {[](const GiftTier& row) { Send<C2G_LEVEL_REWARD_AWARD>({row.number}); }, this});
    refreshOn(UPDATE_WELFARE);
  }
  void askServer() override { Send<C2G_LEVEL_REWARD_INFO>(); }
  void refresh() override {
    rows.show(GetActivity<Welfare>().GetRankList());
    rows.rows().reveal();
  }

  void fillRow(ElemList& elems, const GiftTier& row) {
    const bool isClaimed = !row.waits && row.number <= GetHeroProperty(HERO_LEVEL);
    elems.get("level").setTitle(levelText(row.number));
    elems.get<IconRow<ItemIcon>>("prizes").show(row.prizes);
    elems.get("get_btn").setEnabled(row.waits);
    elems.get("get_btn").setTitle(Localize_cns(isClaimed ? "YILINGQU" : "LINGQU"));
  }

  RecordList<GiftTier> rows;
};

const RegisterPage<RankWindow> PAGE({.name = "RankWindow", .titleKey = "DEGNJIJIANGLI", .order = 1});

}  // namespace
