/*
 * Shows the horns for sale, the one the hero holds and the daily diamonds it brings. askServer()
 * asks for the state, and refresh() reads it from Welfare, fills the list and then looks up the
 * held horn among the packages by its index. Without a match, the claim button is disabled and the
 * held panel hidden. Buying goes to PaySystem, straight from a row or by way of the window that a
 * touch on the image opens, while claiming sends a message to the server; the page changes when
 * UPDATE_WELFARE arrives.
 */
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/Welfare/Later/WarHornBuyFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/PaySystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

namespace {

// Three horns to choose from, and the one that the hero holds.
struct WarHornWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        scroll("scroll", {0, 0, 640, 452}),
        panel("claim", "tips", {20, 454, 600, 84}),
        label("claim_title", "ht_20_lc", {24, 24, 160, 36}).in("claim").says("KEHUODE").colour("navajowhite"),
        picture("diamond", "zhuanShi_xiao", {190, 26, 32, 32}).in("claim"),
        label("diamonds", "ht_24_lc_stroke", {230, 24, 120, 36}).in("claim"),
        button("get_btn", "anNiu2_default", {420, 6, 160, 72}, &WarHornWindow::onWarHorn).in("claim").says("WAEHORN6"),
        panel("held", "tips", {20, 540, 600, 108}),
        picture("held_image", "", {20, 12, 84, 84}).in("held"),
        label("held_title", "ht_20_lc", {124, 10, 140, 40}).in("held").says("WAEHORN7").colour("navajowhite"),
        label("held_name", "ht_24_lc_stroke", {264, 10, 300, 40}).in("held").colour("gold"),
        label("days_left", "ht_20_lc", {124, 56, 440, 36}).in("held").colour("lime"),
        picture("hint_icon", "TKZTshuoMing", {20, 654, 24, 24}),
        richText("hint", {50, 654, 300, 62}),
        button("buy_btn", "anNiu7_default", {352, 650, 168, 66}, &WarHornWindow::onRecharge).says("QIANWANGCHONGZHI"),
    });
    AddRdContent(elem<RichDisplayer>("hint"), Localize_cns("WAEHORNHIMI1"),
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    horns.create(elem<Scroll>("scroll"), {.row = {640, 146}},
                 {
                     panel("bg", "wuPinhengTiao", {14, 0, 610, 142}),
                     button("image", "", {34, 22, 100, 100}),
                     label("name", "ht_24_lc_stroke", {154, 12, 280, 36}).colour("gold"),
                     label("level", "ht_18_lc", {154, 52, 280, 30}),
                     label("gold", "ht_18_lc", {154, 86, 280, 30}).colour("lime"),
                     label("price", "ht_20_cc", {464, 12, 150, 34}),
                     button("buy", "anNiu2_default", {464, 54, 150, 72}).says("BUY"),
                 },
                 {&WarHornWindow::fillHorn, this});
    horns.on("buy", {&WarHornWindow::onClickBuy, this});
    horns.on("image", {&showWarHornBuyFrame, this});  // nothing else leads there
    refreshOn(UPDATE_WELFARE);
  }
  // The horns already listed stay in view until the answer comes. They are filled again because
  // the hero's level decides whether their buttons work.
  bool showWaiting() override {
    horns.refresh();
    return true;
  }
  void askServer() override { Send<C2G_WAR_HORN_REWARD_INFO>(); }

  void refresh() override {
    // The names are bound by position, not by name, so they must follow the order of the struct's
    // members, and adding a member there breaks this line.
    const auto& [index, isget, time, packages] = GetActivity<Welfare>().GetWarHorn();
    horns.showAnew(packages);
    // Points to the package with the held index, or is null when none has it.
    const WarHornPackage* held = findBy(packages, &WarHornPackage::index, index);
    elem("held").setVisible(held && time > 0);
    elem("diamonds").setTitle(std::to_string(held ? held->gold : 0));
    elem("get_btn").setEnabled(held);
    // Everything below reads through held. What an earlier horn has left in the panel stays out of
    // sight, since the panel is hidden by now.
    if (!held) return;
    elem("get_btn").setGrey(isget);  // until tomorrow, as the server says
    elem("held_image").setImage(hornImage(held->index));
    elem("held_name").setTitle(hornName(held->index));
    // The time is in seconds, and whole days are counted: 200000 gives 2, and the last day reads 0
    // while the panel is still shown.
    elem("days_left").setTitle(Localize_cns("WAEHORN12") + std::to_string(time / 86400) + Localize_cns("TITLE_DAY"));
  }

  void fillHorn(ElemList& elems, const WarHornPackage& horn) {
    elems.get("image").setImage(hornImage(horn.index));
    // Gives WAEHORN1 for MONTH_CARD, WAEHORN2 and WAEHORN3 for the next two. These are other texts
    // than those of hornName(), which start at WAEHORN8.
    elems.get("name").setTitle(Localize_cns("WAEHORN" + std::to_string(horn.index - MONTH_CARD + 1)));
    elems.get("level").setTitle(Localize_cns("WAEHORN5", horn.level));
    elems.get("gold").setTitle(Localize_cns("WAEHORN4", horn.gold));
    elems.get("price").setTitle(Localize_cns("PRICE_TITLE2", horn.rmb));
    elems.get("buy").setEnabled(canBuyHorn(horn));
  }

  // The index is read at the touch and not kept from the last refresh(), so it is the horn that
  // Welfare knows of now.
  void onWarHorn() { Send<C2G_GET_WAR_HORN_REWARD>({GetActivity<Welfare>().GetWarHorn().index}); }
  void onRecharge() { showPayFrame(); }
  void onClickBuy(const WarHornPackage& horn) { PaySystem::payFromId(horn.index); }

  RecordList<WarHornPackage> horns;
};

const RegisterPage<WarHornWindow> PAGE({.name = "WarHornWindow", .titleKey = "WAEHORN", .order = 5});

}  // namespace
