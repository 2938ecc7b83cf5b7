#pragma once

#include "game/logic/role/Config.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"

// Where a fighter, or a team, waits for each of its matches. It comes by itself, and goes when he is out. Who is out
// far from home leaves it himself.
class WaitingRoom : public WarfareWnd<BaseWnd> {
 protected:
  void init() override;
  bool hasSubject() const override;
  void onHide() override;
  void closeWnd() override { leave(); }
  void refresh() override;
  virtual void showMatch(const G2C_WUDOU_PREPARE& match) = 0;

  bool isPending() const { return own().prepare && own().prepare->isWait; }  // he gets ready for a game
  // What is known after a game may still be what was known before it.
  bool waits() const { return isPending() && GetServerTime() < own().prepare->leftTime; }
  bool isOut() const { return own().detail && own().detail->isFailWar; }
  bool isChampion() const;
  WarfareSide self() const;   // the hero as he is by now, or his team as the server has told of it
  std::string title() const;  // of the round
  const char* words() const;  // what the player shall know, by its key
  virtual void onClickReady();

 private:
  void onDetail();
  void dismiss();
  void leave();
  void editLineup(bool refreshes);
  void sendPrepareQueue(BattleQueueType, const Lineup& array, bool);
  PetState isPetFightAble(int pet);

  bool edited_ = false;  // the editor has been there during this showing
  bool toldOut_ = false;
  int lastRound_ = 0;
};
