#pragma once

#include "game/logic/activity/UnionWar.h"
#include "game/logic/ui/BaseCtrlWnd.h"

class BaseWnd;

// The page of the lobby where three champions of each side get ready, and what has come of their fights.
class ChampionsPage : public BaseCtrlWnd {
 public:
  ChampionsPage(Control& frame, BaseWnd& lobby, bool global);

 private:
  void onLoad() override;
  void refresh() override;
  void showChampion(const std::string& side, const UnionChampion& champion, bool over);
  void showButtons();
  void onClickAdd(int pos);
  void onClickReady();
  void onClickCancel();
  void onClickLeave();
  void onClickRule();

  AllianceWar& war() const { return allianceWar(global_); }
  BaseWnd& lobby_;
  const bool global_;
};
