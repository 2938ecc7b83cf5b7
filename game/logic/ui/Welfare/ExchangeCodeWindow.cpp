/*
 * Lays out two panels: one sends a gift code to the server, the other the number of the player who
 * invited this hero. The gift code has two forms in its edit, plain while it is typed and cut into
 * groups with dashes once the keyboard has gone and the check has passed. setShowStr tells which
 * form stands there, and curClickWndName which edit was touched; a touch on an edit sets both. In
 * either form the code is sent without its dashes.
 */
#include <algorithm>

#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/SdkHelper.h"
#include "rules/Welfare.h"

namespace {

constexpr int GROUP = 4;  // the signs of a gift code that stand together

std::string plain(std::string code) {
  std::erase(code, '-');
  return code;
}

// Puts a dash before each group but the first, and substr takes whatever is left at the end:
// ABCDEFGHIJ becomes ABCD-EFGH-IJ. The code must come in plain, or its dashes would count as
// signs.
std::string grouped(const std::string& code) {
  std::string shown;
  for (size_t i = 0; i < code.size(); i += GROUP) shown += (i ? "-" : "") + code.substr(i, GROUP);
  return shown;
}

// What is wrong with a gift code as it was typed; nothing for a good one.
const char* faultOf(const std::string& code) {
  const auto isGood = [](char c) { return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); };
  // The signs are tested before the length, so a short code with a wrong sign gets the message
  // about signs. An empty code passes here and fails on its length. Too long a code is left to the
  // limit of the edit.
  if (!std::all_of(code.begin(), code.end(), isGood)) return "INPUT_ERR_INFO";
  return code.size() < GIFT_CODE_LENGTH ? "INPUT_ERR_INFO_LEN" : nullptr;
}

// Codes that are good for a gift, and the number of the player who brought the hero here.
struct ExchangeCodeWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    const SdkHelper& sdk = SdkHelper::getInstance();
    const std::string ways[] = {sdk.getStringConfigDef("LibaoWay1"), sdk.getStringConfigDef("LibaoWay2")};
    // Without either hint text the row with the edit moves up to 80, the place of way2. Otherwise
    // 120 keeps it clear of way2, which ends at 80 + 30 = 110.
    const float y = ways[0].empty() && ways[1].empty() ? 80 : 120;
    CreateElem({
        panel("gift", "tips", {20, 20, 600, 290}),
        label("gift_title", "ht_24_lc_stroke", {24, 12, 550, 36})
            .in("gift")
            .text(Localize_cns("LIBAODUIHUAN") + ":")
            .colour("gold"),
        label("way1", "ht_18_lc", {24, 50, 550, 30}).in("gift").text(ways[0]),
        label("way2", "ht_18_lc", {24, 80, 550, 30}).in("gift").text(ways[1]),
        label("gift_label", "ht_22_lc", {24, y, 130, 50}).in("gift").says("LIBAOMA"),
        panel("gift_bg", "zhiTiao", {150, y, 426, 50}).in("gift"),
        edit("qudaoma_edit", "ht_22_lc", {166, y, 396, 50}).in("gift").hints("TYPE_TEXT_INFO"),
        button("get_btn", "anNiu2_default", {190, 196, 220, 78}, &ExchangeCodeWindow::onSend_qudao)
            .in("gift")
            .says("LINGQU"),
        panel("invite", "tips", {20, 330, 600, 290}),
        label("invite_title", "ht_24_lc_stroke", {24, 12, 550, 36})
            .in("invite")
            .text(Localize_cns("YAOQINGMA") + ":")
            .colour("gold"),
        label("invite_hint", "ht_18_lc", {24, 54, 550, 30}).in("invite"),
        label("invite_label", "ht_22_lc", {24, 110, 130, 50}).in("invite").says("YAOQINGMA"),
        panel("invite_bg", "zhiTiao", {150, 110, 426, 50}).in("invite"),
        edit("yaoqingma_edit", "ht_22_lc", {166, 110, 396, 50}).in("invite").hints("TYPE_TEXT_INFO"),
        button("activate_btn", "anNiu2_default", {190, 196, 220, 78}, &ExchangeCodeWindow::onSend_yaoqing)
            .in("invite")
            .says("ACTIVATE"),
    });
    elem("invite_hint").setTitle(Localize_cns("XINSHOUMAHINT1") + ":" + Localize_cns("XINSHOUMAHINT3"));
    elem<Edit>("qudaoma_edit").setLimit(GIFT_CODE_LENGTH);
    elem<Edit>("yaoqingma_edit").setLimit(20);
    elem<Edit>("yaoqingma_edit").setDigitsOnly(true);
    for (const char* name : {"qudaoma_edit", "yaoqingma_edit"})
      elem(name).on(MOUSE_DOWN, {&ExchangeCodeWindow::onClickInputEdit, this});
    pressOnReturn(elem("qudaoma_edit"), elem("get_btn"));
    pressOnReturn(elem("yaoqingma_edit"), elem("activate_btn"));
    refreshOn(UPDATE_EXCHANGE_CODE_BTN, HERO_INFO_UPDATE);
    whileShown(SYSTEM_IME_SHOW, &ExchangeCodeWindow::onImeShow);
    whileShown(SYSTEM_IME_HIDE, &ExchangeCodeWindow::onImeHide);
  }

  // Calls the hub and not the page's own onImeHide, so leaving the page does not check a
  // half-typed code.
  void onHide() override { hub.onImeHide(); }  // the keyboard goes with the page
  void refresh() override {
    elem("activate_btn").setEnabled(GetHeroProperty(HERO_INVITED_BY) == 0);
    elem("activate_btn").setGrey(!VipSystem::hasPaid());
  }

  void onClickInputEdit(const GuiArgs& args) {
    curClickWndName = args.window->name();
    setShowStr = false;
    auto& code = elem<Edit>("qudaoma_edit");
    if (args.window != &code) return;
    // The dashes come off before the limit falls back to the plain length, since the grouped text
    // is longer than that limit.
    if (const std::string typed = plain(code.text()); typed != code.text()) code.setText(typed);
    code.setLimit(GIFT_CODE_LENGTH);
  }

  // The page rises only so high that the edit stays in view.
  void onImeShow(const KeyboardEvent& keyboard) {
    hub.onImeShow(curClickWndName == "qudaoma_edit" ? 920 : curClickWndName == "yaoqingma_edit" ? 680 : keyboard.top);
  }

  void onImeHide() {
    hub.onImeHide();
    // After a good check the text holds dashes, which faultOf takes for wrong signs. setShowStr
    // therefore keeps a second hide event from clearing a good code. An empty edit is left alone,
    // without a tip.
    if (curClickWndName == "qudaoma_edit" && !setShowStr && !elem<Edit>("qudaoma_edit").text().empty()) checkCode();
  }

  // Shows a good code in its groups. Of another one the hint keeps what it was: one letter may be all that it lacks.
  void checkCode() {
    auto& edit = elem<Edit>("qudaoma_edit");
    const std::string code = edit.text();
    if (const char* fault = faultOf(code)) {
      edit.setPlaceholder(code);
      edit.clear();
      return tip(fault);
    }
    // Room for the dashes is made before the grouped text is set. A length of 12, for instance,
    // gives 3 groups with 2 dashes between them: 12 + 12 / 4 - 1 = 14. The sum fits lengths that
    // are a multiple of GROUP.
    edit.setLimit(GIFT_CODE_LENGTH + GIFT_CODE_LENGTH / GROUP - 1);
    edit.setText(grouped(code));
    setShowStr = true;
  }

  void onSend_qudao() {
    const std::string code = plain(elem<Edit>("qudaoma_edit").text());
    if (!code.empty()) Send<C2G_PLAT_FORM_CODE>({code});
  }

  void onSend_yaoqing() {
    const std::string number = elem<Edit>("yaoqingma_edit").text();
    if (number.empty()) return tip("YAOQINGMACUOWU");
    if (!VipSystem::hasPaid()) return tip("YAOQINGMACUOWU2");
    Send<C2G_AMBASSADOR_INVITEE>({number});
  }

  std::string curClickWndName;  // the edit that was touched last
  bool setShowStr = false;      // the gift code stands in its groups
};

const RegisterPage<ExchangeCodeWindow> PAGE(
    {.name = "ExchangeCodeWindow", .titleKey = "DUIHUANMA", .order = 5, .isOffered = &isGiftOffered<23, false>});

}  // namespace
