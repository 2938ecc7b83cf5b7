#include "game/logic/ui/BossEvents/BossHud.h"

#include <cmath>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/vip/VipSystem.h"

void BossHud::build(ElemTable own, WngMrg::Names moving) {
  const char* autoKey = event_ == MONSTER_SIEGE ? "HUNDUNSHIJIE33" : "ATOU_FIGHT";
  buildHud({
      button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &BossHud::onClickReturn),
      panel("best_bg", "heiDi", {4, 430, 246, 148}).untouched(),
      richText("best", {12, 438, 232, 134}).untouched(),
      panel("restore", "tips", {414, 470, 220, 118}),
      label("restore_time", "ht_20_cc_stroke", {5, 8, 210, 32}).in("restore").colour("red"),
      button("restore_btn", "anNiu2_default", {40, 44, 140, 62}, &BossHud::onClickRevive)
          .in("restore")
          .says("JINGSHIFUHUO", "ht_20_cc_stroke"),
      button("embattle", "anNiu7_default", {10, 770, 150, 58}, &BossHud::onClickEmbattle)
          .says("BUTTON_TITIL_ZHENXING", "ht_20_cc_stroke"),
      button("guwu", "anNiu2_default", {170, 770, 260, 58}, &BossHud::onClickInspire).inFont("ht_20_cc_stroke"),
      button("auto_btn", "anNiu7_default", {440, 770, 190, 58}, &BossHud::onClickAuto).says(autoKey, "ht_20_cc_stroke"),
      panel("bottom", "diTiao_mianBan", {0, 836, 640, 124}),
  });
  CreateElem(own);
  moveWithNotice(std::move(moving));
  refreshOn(BOSS_EVENT_UPDATE);
}

void BossHud::onShow() {
  HudWnd::onShow();
  asks_ = false;
  clock_.start(1000, &BossHud::tick, this, true);
}
void BossHud::onHide() {
  clock_.stop();
  HudWnd::onHide();
}

void BossHud::refresh() {
  std::string text;
  int place = 0;
  for (const BossRank& rank : state().best) text += (place ? "#br" : "") + bestText(rank, ++place);
  elem("best_bg").setVisible(!text.empty());
  AddRdContent(elem<RichDisplayer>("best"), text, {.defalut_font = "ht_16_lc_stroke", .default_color = "white"});
  elem("auto_btn").setVisible(event_ != SECRET_LAND);
  tick();
}

std::string BossHud::bestText(const BossRank& rank, int place) const {
  return Localize_cns("FINAL_BOSS_RANK", place, XmlConverter::escape(rank.name),
                      shareText(rank.damage, state().allDamage));
}

std::string BossHud::damage() const {
  return format("%d(%s)", state().damage, shareText(state().damage, state().allDamage));
}

void BossHud::tick() {
  battle().automatic.rests = asks_ || WngMrg::getInstance().isVisible("EmbattleFrame");
  const int64_t down = state().waitUntil - GetServerTime(), inspired = state().inspireUntil - GetServerTime();
  elem("restore").setVisible(down > 0);
  elem("restore_time").setTitle(minutesText(std::max<int64_t>(down, 0)) + Localize_cns("HOUFUHUO"));
  elem("guwu").setTitle(inspired > 0 ? Localize_cns("BOSS_INSPIRED", battle().inspired(), clockText(inspired))
                                     : Localize_cns("FINAL_BOSS_TIPS12"));
}

void BossHud::onClickReturn() {
  battle().automatic.rests = asks_ = true;
  MsgSystem::ConfirmDialog(
      Localize_cns(event_ == MONSTER_SIEGE ? "MONAGGRESS_QUEDINGTUICHU" : "FINAL_BOSS_GUANBIQUEDING"),
      {&BossHud::leave, this});
}
void BossHud::leave(bool yes) {
  asks_ = false;
  if (!yes) return;
  if (FightSystem::getInstance().isFight()) return tip("PLAYER_IN_FIGHT");
  battle().ask(BOSS_LEAVE);
}
void BossHud::onClickEmbattle() {
  battle().automatic.rests = true;
  showEmbattleFrame(BattleQueueType::WorldBoss);
}
void BossHud::onClickInspire() {
  WngMrg::getInstance().showWindow(event_ == WORLD_BOSS      ? "InspireSkillUpdateFrame"
                                   : event_ == MONSTER_SIEGE ? "MonAggressInspireFrame"
                                                             : "SecretLandInspireFrame");
}
void BossHud::onClickAuto() {
  if (VipSystem::GetVipLevel() < AUTO_FROM_VIP) return tip("FINAL_BOSS_TIPS26", AUTO_FROM_VIP);
  WngMrg::getInstance().showWindow(event_ == WORLD_BOSS ? "BossAutoFightFrame" : "MonAggressEntrustFrame");
}
void BossHud::onClickRevive() { WngMrg::getInstance().showWindow("BossWaiteFrame"); }

std::string shareText(int64_t part, int64_t all) {
  return format("%.2f%%", all > 0 ? std::floor(double(part) * 10000 / double(all)) / 100 : 0);
}
