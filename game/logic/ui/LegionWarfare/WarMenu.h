#pragma once

#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/Actions.h"

// The lineup and the points of a war of the legions, in a bar that unfolds from the right edge.
class WarMenu : public BaseCtrlWnd {
 public:
  WarMenu(BaseWnd& window, bool isGlobal);

 protected:
  void onLoad() override;
  void onUnLoad() override;
  void onShow() override;
  void onHide() override;

 private:
  void InitIcon();
  void showButtons(bool isOpen);
  void onOpenMenu();
  void onPackMenu();
  void onClickEmbattle();
  void onClickScore();

  BaseWnd& window_;
  const bool isGlobal_;
  Own<MoveAction> showAction, hideAction;
};
