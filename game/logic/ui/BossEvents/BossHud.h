#pragma once

#include "game/logic/activity/BossEvents.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "launch/framework/Timer.h"

// What lies over the map in every event with a common enemy: the lineup, what inspires the pets, the best so far, and
// how a beaten hero gets up; also the way out, but for the dragon's, which is a window of its own.
class BossHud : public HudWnd {
 protected:
  explicit BossHud(BossEvent event) : event_(event) {}
  bool hasSubject() const override { return battle().isInside(); }
  struct Words {  // of its buttons
    const char *embattle, *autoFight = "ATOU_FIGHT", *restore = "JINGSHIFUHUO";
    bool sellsAtOnce = true;  // the button that gets a beaten hero up, with its price beside it; else it asks first
  };
  void build(const Words& words, ElemTable own, WngMrg::Names moving = {});  // moving: with the public notice
  void onShow() override;
  void onHide() override;
  void refresh() override;
  virtual void tick();                                                               // each second, and first at once
  virtual std::string bestText(const BossRank&, int /*place*/) const { return {}; }  // nothing: he is not listed
  virtual std::string inspiredText(int level, int64_t left) const;                   // left: seconds; 0: it has run out
  virtual void onClickInspire();
  int64_t inspiredFor() const;  // seconds

  BossBattle& battle() const { return bossBattle(event_); }
  const G2C_BOSS_EVENT& state() const { return *battle().state; }

 private:
  void onClickReturn();
  void onAnswer(bool leaves);
  void onClickEmbattle();
  void onClickAuto();
  void onClickRevive();

  const BossEvent event_;
  bool sellsAtOnce_ = true;
  TimerOwner clock_;
};

std::string shareText(int64_t part, int64_t all);  // "12.34%"
Elem bottomStrip();
Elem wayOut(Elem::OnEvent press);
void leaveBossEvent(BossEvent event);
