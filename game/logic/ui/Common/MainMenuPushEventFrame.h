#pragma once

#include <array>
#include <deque>
#include <vector>

#include "game/logic/ui/BaseWnd.h"

// An offer or event that wants an icon at the right edge of the map.
struct PushIcon {
  std::optional<int> showUpPriority;  // the higher ones stand above, and may send lower ones off the screen
  Elem button;                        // without a name: the common one
  Size size{99, 96};
  Handler<Frame&> refresh;            // at each layout; may give the slot another size
  Handler<const std::string&> click;  // one tick after the touch; told where the icon stands
};

// The column of up to three such icons. MsgSystem owns it.
class MainMenuPushEventFrame : public BaseWnd {
 public:
  static constexpr size_t MaxSize = 3;
  int addNewMsg(PushIcon icon);  // gives its id
  void removeMsg(int id);
  void refreshMsgByID(int id, const std::function<void(Frame&)>& update);  // only an icon that has a place
  void clearMsg();
  void refreshUI();  // lays the icons out anew
  void resetShowWnd();
  void hideShowWnd();

 protected:
  void onLoad() override;
  void onUnLoad() override;
  void onShow() override {}
  void onHide() override {}

 private:
  struct Icon {
    int id;
    PushIcon push;
    Ref<Frame> window;
    int priority() const { return push.showUpPriority.value_or(0); }
  };

  bool takePlace(Icon icon);  // false: no slot is free
  void leavePlace(Icon& icon);
  void fillFromWaiting();
  void onPushIconClick(const GuiArgs& args);

  int idSeed = 100;
  bool hideState = true;  // the opposite of its name: icons may be on the screen
  std::vector<Icon> showMsgList;
  std::deque<Icon> waitMsgList;
  std::array<Ref<Frame>, MaxSize> iconList;
};
