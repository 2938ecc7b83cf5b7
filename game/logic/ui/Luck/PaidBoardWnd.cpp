#include "game/logic/ui/Luck/PaidBoardWnd.h"

#include "game/logic/activity/LuckGames.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "launch/ui/TabRow.h"

void PaidBoardWnd::buildMiddle() {
  CreateElem({
      panel("middle", "tips", MIDDLE),
      label("have", "ht_20_lc_stroke", {24, 20, 110, 40}).in("middle").says("I_HAVE_TITLE").colour("navajowhite"),
      richText("role_zuanshi", {130, 22, 130, 40}).in("middle").untouched(),
      button("btn_zuanshi", "ziYuanGouMai_default", {254, 16, 48, 48}, &PaidBoardWnd::OpenChangeFrame).in("middle"),
      richText("lotto_once_pay_zuanshi", {20, 84, 280, 34}).in("middle").untouched(),
      button("btn_lotto", "anNiu2_default", {48, 116, 224, 84}, &PaidBoardWnd::onLottoOnce)
          .in("middle")
          .says("START_LOTTO_ONE"),
      richText("lotto_ten_pay_zuanshi", {20, 214, 280, 34}).in("middle").untouched(),
      button("btn_lotto_ten", "anNiu7_default", {48, 246, 224, 84}, &PaidBoardWnd::onLottoTen)
          .in("middle")
          .says("START_LOTTO_TEN"),
      richText("free", {10, 350, 300, 40}).in("middle").untouched(),
  });
  for (const char* line : {"lotto_once_pay_zuanshi", "lotto_ten_pay_zuanshi", "free"})
    elem<RichDisplayer>(line).setCentred(true, true);
  addRedDot(elem("btn_lotto"));
  refreshOn(HERO_INFO_UPDATE);
}

void PaidBoardWnd::onShow() {
  elem("btn_lotto").setEnabled(true);
  PrizeBoardWnd::onShow();
}

void PaidBoardWnd::refresh() {
  const int free = LuckGames::getInstance().freeDraws(game_);
  const auto write = [this](const char* name, const std::string& text) {
    AddRdContent(elem<RichDisplayer>(name), text, {.defalut_font = "ht_24_lc_stroke", .default_color = "oldlace"});
  };
  const auto priceText = [this](int draws) {
    const int diamonds = price(draws);
    return diamonds ? sumText(DIAMONDS, diamonds) : Localize_cns("LABEL_EQUIP_LOTTO_5");
  };
  write("role_zuanshi", purseText(DIAMONDS));
  write("lotto_once_pay_zuanshi", priceText(1));
  write("lotto_ten_pay_zuanshi", priceText(10));
  elem("btn_lotto").child("btnTips")->setVisible(free);
  write("free", free ? Localize_cns("LOTTO_DAY_FREE_COUNT", free) : "");
}

int PaidBoardWnd::price(int draws) const {
  return priceOfDraws(luckGame(game_), draws, LuckGames::getInstance().freeDraws(game_));
}

void PaidBoardWnd::draw(int draws) {
  const int cost = price(draws);
  if (!cost) return send(draws);
  if (cost > GetHeroProperty(HERO_DIAMONDS)) return askToRecharge(Localize_cns("LABEL_EQUIP_LOTTO_9"));
  std::string question = Localize_cns(draws == 1 ? "LABEL_EQUIP_LOTTO_13" : "LABEL_EQUIP_LOTTO_14", cost);
  if (LuckGames::getInstance().freeDraws(game_)) question += "#br" + Localize_cns("USE_DAY_FREE_COUNT_TIPS");
  // A free draw may have come or gone while he thought about it: he pays what he was asked for.
  ask(question, {[this, draws, cost] { cost == price(draws) ? send(draws) : draw(draws); }, this});
}

void PaidBoardWnd::send(int draws) {
  if (drawn_.isAwaited()) return;
  drawn_.ask(*this);
  sendDraw(draws);
}

std::string PaidBoardWnd::endText() const {
  const LuckRun* run = LuckGames::getInstance().find(game_);
  return run ? Localize_cns("ACTIVITY_FINISH_TIME", endOf(run->etime)) : Localize_cns("YIJIESHU");
}

void PaidBoardWnd::OpenChangeFrame() { showPayFrame(); }

void PaidBoardWnd::spinTo(int cell) {
  elem("btn_lotto").setEnabled(false);
  PrizeBoardWnd::spinTo(cell);
}
void PaidBoardWnd::onLanded() { elem("btn_lotto").setEnabled(true); }
