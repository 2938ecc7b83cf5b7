#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/BaseWnd.h"
#include "launch/ui/TabRow.h"

// A button that a feature puts into one of the menus. It opens a window.
struct MenuButton {
  const char* menu;  // "SecondMenuFrame" grows with its buttons, "LegionFrame" takes ten; the others are full
  const char* name;  // other windows find it as "MainMenuFrame/beibao_btn"
  const char* titleKey;
  const char* image;
  int order;  // from the left, then from the top
  const char* window;
  const char* function = "";  // opens it for the hero, by a name of GuideFuncDefine
  const char* tips = "";      // the beginning of the keys that give it a red dot
  void (*open)() = nullptr;   // in place of a plain show of the window
  bool (*waits)() = nullptr;  // gives it a red dot in place of `tips`
  bool (*isOn)() = nullptr;   // for what comes and goes: grey while it is away, and `open` tells so

  bool press() const;  // false, and the player is told, while it is not ready
  bool isReady() const;
  bool hasTips() const;
};

// Opens a window by name as its menu button does, if it has one. While it is not unlocked, or unknown here, the player
// is told and nothing changes.
bool openWindow(const std::string& window);
bool isWindowReady(const std::string& window);
void tellNotOpen();  // for the function of a window that nobody has built yet

// Registers a menu button in the feature's own file.
struct RegisterMenuButton {
  explicit RegisterMenuButton(MenuButton button);
};

// A picture with its title below. In a row, `step` is from one to the next: each title has that much room.
Button& addTitledButton(Control& window, const std::string& name, const std::string& image, const char* titleKey,
                        Rect place, Handler<> press, float step = 0);

// A menu: its buttons in rows. Grey ones open, and red dots come and go, while the player looks at them.
class MenuWnd : public BaseWnd {
 public:
  static bool hasTips(const std::string& menu);  // any of its buttons

 protected:
  // The answer is how far down the buttons reach.
  float build(const std::string& menu, Rect first, int inRow, float stepX, float stepY, Control* holder = nullptr);
  void refresh() override;

 private:
  std::string menu_;
  Ref<Control> holder_;
};
