/*
 * Draws and drives the controls shared by the events with a common enemy: the ranking, revival,
 * inspiration, automatic fighting and the way out. A concrete window calls build() while loading.
 * After that refresh() answers event and hero updates, and tick(), which a timer also calls each
 * second while the window is shown, keeps the countdowns current. Both read the event's battle and
 * its state, and leave the wording to the virtual bestText() and inspiredText(). refresh(), tick()
 * and the leave dialog all set the battle's freeze-up, so a change to one must respect the others.
 */
#include "game/logic/ui/BossEvents/BossHud.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/vip/VipSystem.h"

constexpr float RANKS = 274;  // wide enough for a long name and the damage behind it

static bool mayAutoFight() { return VipSystem::GetVipLevel() >= AUTO_FROM_VIP; }

void BossHud::build(const Words& words, ElemTable own, WngMrg::Names moving) {
  constexpr Rect LEFT{10, 766, 150, 62}, RIGHT{470, 766, 160, 62};
  constexpr float PRICE = 32;  // the height of its line
  sellsAtOnce_ = words.sellsAtOnce;
  // With a price line the box is 150 high and its button starts at 76; without one it is 118 and
  // 44. Either way 12 remain below the button.
  const float price = sellsAtOnce_ ? PRICE : 0;
  const bool isSiege = event_ == MONSTER_SIEGE;
  buildHud({
      panel("rank_bg", "heiDi", {4, 430, RANKS, 148}).untouched(),
      richText("rank_rd", {12, 438, RANKS - 14, 134}).untouched(),
      panel("restore_bg", "tips", {414, 470, 220, 118 + price}).untouched(),
      label("restore_time", "ht_18_cc_stroke", {5, 8, 210, 32}).fits().in("restore_bg").colour("red").untouched(),
      richText("restore_price", {10, 42, 200, PRICE}).in("restore_bg").untouched(),
      button("restore_btn", "anNiu2_default", {40, 44 + price, 140, 62}, &BossHud::onClickRevive)
          .in("restore_bg")
          .says(words.restore),
      button("embattle_btn", "anNiu7_default", isSiege ? RIGHT : LEFT, &BossHud::onClickEmbattle)
          .says(words.embattle, "ht_16_cc_stroke"),
      button("guwu", "anNiu2_default", {170, 760, 290, 70}, &BossHud::onClickInspire),
      label("guwu_title", "ht_20_cc_stroke", {0, 8, 290, 28}).in("guwu").says("FINAL_BOSS_TIPS12").untouched(),
      label("guwu_lv", "ht_18_cc_stroke", {0, 36, 290, 24}).in("guwu").colour("gold").untouched(),
      button("auto_btn", "anNiu7_default", isSiege ? LEFT : RIGHT, &BossHud::onClickAuto)
          .says(words.autoFight, "ht_16_cc_stroke"),
  });
  elem<RichDisplayer>("restore_price").setCentred(true, true);
  CreateElem(own);
  if (event_ != WORLD_BOSS) CreateElem({wayOut(&BossHud::onClickReturn)});
  // Comes last because the names are looked up among the elements made above, leave_btn and the
  // window's own included.
  for (const auto part : moving) moveWithNotice(elem(std::string(part)), 50);
  refreshOn(BOSS_EVENT_UPDATE, HERO_INFO_UPDATE);
}

void BossHud::onShow() {
  HudWnd::onShow();
  clock_.start(1000, &BossHud::tick, this, true);
}
void BossHud::onHide() {
  clock_.stop();
  HudWnd::onHide();
}

void BossHud::refresh() {
  battle().setFreezeUp(battle().isDown());
  std::string text;
  int place = 0;
  // The place counts on even when bestText() gives nothing, so a row left out does not renumber
  // those after it.
  for (const BossRank& rank : state().best)
    if (const std::string row = bestText(rank, ++place); !row.empty()) text += (text.empty() ? "" : "#br") + row;
  elem("rank_bg").setVisible(!text.empty());
  AddRdContent(elem<RichDisplayer>("rank_rd"), text, {.defalut_font = "ht_16_lc_stroke", .default_color = "white"});
  // Measured after the new text is set. The text starts 8 below the panel's top (438 against 430),
  // so 16 more leaves 8 beneath it too.
  elem("rank_bg").setSize(RANKS, elem<RichDisplayer>("rank_rd").textSize().h + 16);
  elem("auto_btn").setVisible(event_ != SECRET_LAND);
  elem("auto_btn").setGrey(!mayAutoFight());
  // This is virtual: a derived window's tick() runs here, before the rest of its own refresh().
  tick();
}

// Gives 0 both for a hero without a level and for one whose time has passed.
int64_t BossHud::inspiredFor() const {
  return battle().inspired() ? std::max<int64_t>(state().inspireUntil - GetServerTime(), 0) : 0;
}

void BossHud::tick() {
  const int64_t down = battle().downUntil() - GetServerTime();
  // A box still visible from the tick before marks the end of the wait. Once it is hidden, later
  // ticks leave the freeze alone, so they do not undo the one onClickReturn() sets while its
  // question is open.
  if (down <= 0 && elem("restore_bg").isVisible()) battle().setFreezeUp(false);
  elem("restore_bg").setVisible(down > 0);
  elem("restore_time").setTitle(minutesText(std::max<int64_t>(down, 0)) + Localize_cns("HOUFUHUO"));
  if (const int price = battle().revivePrice(); sellsAtOnce_)
    AddRdContent(elem<RichDisplayer>("restore_price"), std::to_string(price) + "#DA_DIAMOND",
                 {.defalut_font = "ht_20_cc", .default_color = isCovered({{DIAMONDS, price}}) ? "navajowhite" : "red"});
  elem("guwu_lv").setTitle(inspiredText(battle().inspired(), inspiredFor()));
}

std::string BossHud::inspiredText(int level, int64_t) const { return levelText(level); }

void BossHud::onClickReturn() {
  if (event_ == SECRET_LAND) return leaveBossEvent(event_);  // he comes back as he likes, and nothing is lost
  StateManager::getInstance().stopHero();
  // Lasts until onAnswer(). If he stays, it is set again from isDown(), so a hero who is still
  // beaten remains frozen.
  battle().setFreezeUp(true);
  MsgSystem::ConfirmDialog(Localize_cns("MONAGGRESS_QUEDINGTUICHU"), {&BossHud::onAnswer, this});
}
void BossHud::onAnswer(bool leaves) { leaves ? leaveBossEvent(event_) : battle().setFreezeUp(battle().isDown()); }
void BossHud::onClickEmbattle() {
  StateManager::getInstance().stopHero();  // else he may walk into a fight
  showEmbattleFrame(BattleQueueType::WorldBoss);
}
void BossHud::onClickInspire() {
  WngMrg::getInstance().showWindow(event_ == WORLD_BOSS ? "InspireSkillUpdateFrame" : "MonAggressInspireFrame");
}
void BossHud::onClickAuto() {
  // The button is greyed but not hidden for a low VIP level, so the press is answered here with
  // the level needed.
  if (!mayAutoFight()) return tip("FINAL_BOSS_TIPS26", AUTO_FROM_VIP);
  WngMrg::getInstance().showWindow(event_ == WORLD_BOSS ? "BossAutoFightFrame" : "MonAggressEntrustFrame");
}
void BossHud::onClickRevive() {
  if (!sellsAtOnce_) return void(openWindow("BossWaiteFrame"));
  battle().ask(BOSS_REVIVE);
}

// Both branches of the choice become double, so the plain 0 suits %.2f too. 1 of 8 gives "12.50%",
// and a total of 0 gives "0.00%".
std::string shareText(int64_t part, int64_t all) {
  return format("%.2f%%", all > 0 ? double(part) * 100 / double(all) : 0);
}
Elem bottomStrip() { return panel("bottom_bg", "diTiao_mianBan", {0, 836, 640, 124}); }
Elem wayOut(Elem::OnEvent press) {
  return button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, std::move(press));
}
// Only sends the request, and not even that during a fight; whoever froze or stopped the hero
// before calling has to reckon with the early return.
void leaveBossEvent(BossEvent event) {
  if (FightSystem::getInstance().isFight()) return tip("PLAYER_IN_FIGHT");
  bossBattle(event).ask(BOSS_LEAVE);
}
