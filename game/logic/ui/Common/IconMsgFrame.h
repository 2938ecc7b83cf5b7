#pragma once

#include <array>
#include <deque>
#include <vector>

#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/BaseWnd.h"

// Small icons in a row above the bottom of the map: one for each notice that the player may open later. Five show at a
// time, the others wait. MsgSystem owns the frame.
class IconMsgFrame : public BaseWnd {
 public:
  int addNewMsg(const std::string& title, Handler<> open, Layer layer = Layer::Bottom);  // gives the notice's id
  void removeMsg(int id);
  void clearMsg();
  void resetShowWnd();  // shows the icons again and fills the free ones
  void setShowState(bool show);

 protected:
  void init() override;
  void onLoad() override;
  void onUnLoad() override;
  void onHide() override;

 private:
  static constexpr size_t MaxSize = 5;
  struct Notice {
    int id;
    std::string title;
    Handler<> open;
    Layer layer;
    Ref<Frame> window;
  };

  Frame* getFreeIconSlot() const;
  bool openNextMsg(Notice notice);  // false: no icon is free
  void openWaiting();
  void refreshUI();
  void onIconClick(const GuiArgs& args);
  void onStateActive();

  int idSeed = 100;
  bool hideState = true;            // the opposite of its name: icons may be shown
  std::vector<Notice> showMsgList;  // from left to right
  std::deque<Notice> waitMsgList;   // the oldest first
  std::array<Ref<Frame>, MaxSize> iconList;
};
