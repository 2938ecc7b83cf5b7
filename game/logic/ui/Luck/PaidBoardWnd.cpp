/*
 * Sells draws on a prize board for diamonds, or gives them for nothing while free draws cover
 * them. A click ends in draw(), which refuses when the game is over, sends at once when the price
 * is zero, and otherwise checks the purse and asks before send() hands the draw to the derived
 * window's sendDraw. The prices shown and the price asked both come from price(). The button for
 * one draw is disabled when the light starts, and enabled again when it lands or the window is
 * shown anew.
 */
#include "game/logic/ui/Luck/PaidBoardWnd.h"

#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

void PaidBoardWnd::buildMiddle() {
  CreateElem({
      label("have", "ht_20_lc_stroke", {24, 20, 110, 40}).in("middle").says("I_HAVE_TITLE").colour("navajowhite"),
      richText("role_zuanshi", {130, 22, 130, 40}).in("middle").untouched(),
      button("btn_zuanshi", "ziYuanGouMai_default", {126, 16, 176, 48}, &PaidBoardWnd::OpenChangeFrame).in("middle"),
      richText("lotto_once_pay_zuanshi", {20, 84, 280, 34}).in("middle").untouched(),
      button("btn_lotto", "anNiu2_default", {48, 116, 224, 84}, &PaidBoardWnd::onLottoOnce)
          .in("middle")
          .says("START_LOTTO_ONE"),
      richText("lotto_ten_pay_zuanshi", {20, 214, 280, 34}).in("middle").untouched(),
      button("btn_lotto_ten", "anNiu7_default", {48, 246, 224, 84}, &PaidBoardWnd::onLottoTen)
          .in("middle")
          .says("START_LOTTO_TEN"),
  });
  for (const char* line : {"lotto_once_pay_zuanshi", "lotto_ten_pay_zuanshi"})
    elem<RichDisplayer>(line).setCentred(true, true);
  addRedDot(elem("btn_lotto"));
  whileShown(HERO_INFO_UPDATE, &PaidBoardWnd::refreshRoleGold);
  whileShown(PUSH_ACTIVITY_REFRESH, &PaidBoardWnd::showDot);
}

void PaidBoardWnd::onShow() {
  // The base's rest() stops a run without calling onLanded, so a window left in the middle of a
  // run would come back with this button still disabled.
  elem("btn_lotto").setEnabled(true);
  PrizeBoardWnd::onShow();
}

void PaidBoardWnd::refresh() {
  refreshNeedGem();
  refreshRoleGold();
}
void PaidBoardWnd::refreshNeedGem() {
  const auto writePrice = [this](const char* name, int draws) {
    // A price of zero shows as a text instead of a number.
    const int diamonds = price(draws);
    AddRdContent(elem<RichDisplayer>(name),
                 "#DIAMOND " + (diamonds ? std::to_string(diamonds) : Localize_cns("LABEL_EQUIP_LOTTO_5")),
                 {.defalut_font = "ht_24_lc_stroke", .default_color = "oldlace"});
  };
  writePrice("lotto_once_pay_zuanshi", 1);
  writePrice("lotto_ten_pay_zuanshi", 10);
}
void PaidBoardWnd::refreshRoleGold() {
  fitText(elem<RichDisplayer>("role_zuanshi"), purseText(DIAMONDS),
          {"ht_24_lc_stroke", "ht_20_lc_stroke", "ht_16_lc_stroke"}, {.default_color = "oldlace"});
  showDot();
}
void PaidBoardWnd::showDot() {
  const LuckGames& games = LuckGames::getInstance();
  // The buttons are only greyed here, not disabled; draw() checks the same condition for itself.
  for (const char* button : {"btn_lotto", "btn_lotto_ten"}) elem(button).setGrey(!games.find(game_));
  elem("btn_lotto").child("btnTips")->setVisible(games.find(game_) && games.freeDraws(game_));
}

int PaidBoardWnd::price(int draws) const {
  const LuckRun& terms = LuckGames::getInstance().terms(game_);
  return priceOfDraws(terms.price, terms.tenPrice, draws, LuckGames::getInstance().freeDraws(game_));
}

void PaidBoardWnd::draw(int draws) {
  if (!LuckGames::getInstance().find(game_)) return tip("RESULT_LUCK_OVER");  // its last day has ended before his eyes
  const int cost = price(draws);
  if (!cost) return send(draws);
  if (!canPay({{DIAMONDS, cost}}, Localize_cns("LABEL_EQUIP_LOTTO_9"))) return;
  std::string question = Localize_cns(draws == 1 ? "LABEL_EQUIP_LOTTO_13" : "LABEL_EQUIP_LOTTO_14", cost);
  // The cost is not zero here, so the free draws cover only a part of what he asks for, and the
  // question gets a line more.
  if (LuckGames::getInstance().freeDraws(game_)) question += "#br" + Localize_cns("USE_DAY_FREE_COUNT_TIPS");
  // A free draw may have come or gone while he thought about it: he pays what he was asked for.
  askPrice(question, {[this, draws, cost] { cost == price(draws) ? send(draws) : draw(draws); }, this});
}

void PaidBoardWnd::send(int draws) {
  if (isUnderWay<C2G_LOTTERY_EQUIP, C2G_ACTIVITY_WELFARE_LOTTERY>()) return;  // the last one may have been free
  sendDraw(draws);
}

void PaidBoardWnd::OpenChangeFrame() { showPayFrame(); }

void PaidBoardWnd::spinTo(int cell) {
  // Disabled before the base runs: for a cell off the board the base calls onLanded at once, which
  // enables the button. The other order would leave it disabled with no light running.
  elem("btn_lotto").setEnabled(false);
  PrizeBoardWnd::spinTo(cell);
}
void PaidBoardWnd::onLanded() { elem("btn_lotto").setEnabled(true); }
