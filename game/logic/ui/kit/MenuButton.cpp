/*
 * Keeps a registry of menu buttons, grouped by menu, and opens windows through it. Features
 * register their buttons, MenuWnd::build turns those of one menu into controls, and refresh later
 * greys them and sets their gates and red dots. openWindow takes the same path as a press when the
 * window has a button, and otherwise checks the window itself. Pointers and references into the
 * registry are kept by the controls, so registration has to be over before a menu is built.
 */
#include "game/logic/ui/kit/MenuButton.h"

#include <algorithm>
#include <functional>
#include <map>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/GateMark.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "launch/ui/FittedLabel.h"

namespace {

// Made at the first call, since objects in other files may register while static objects are still
// being constructed, in an order that the language leaves open.
std::map<std::string, std::vector<MenuButton>>& buttons() {
  static std::map<std::string, std::vector<MenuButton>> all;
  return all;
}

// When several buttons lead to one window, the first counts: menus go by name, buttons by their
// order.
const MenuButton* buttonOf(const std::string& window) {
  for (const auto& [menu, entries] : buttons())
    for (const MenuButton& button : entries)
      if (button.window == window) return &button;
  return nullptr;
}

// It comes and goes, and no level or stage changes that.
bool isAway(const MenuButton& button) { return button.isOn && !button.isOn(); }

}  // namespace

RegisterMenuButton::RegisterMenuButton(MenuButton button) {
  auto& menu = buttons()[button.menu];
  // Goes in front of the first button with a higher order, which keeps the menu sorted: 2 lands
  // between 1 and 3. Equal orders stay in the sequence of their registration.
  menu.insert(
      std::find_if(menu.begin(), menu.end(), [&](const MenuButton& other) { return other.order > button.order; }),
      button);
}

void tellNotOpen() { tip("WINDOW_NOT_OPEN"); }

bool MenuButton::isReady() const { return GuideSystem::getInstance().isFuncOpen(function) && !isAway(*this); }
// A button that is not ready has no red dot, whatever waits for it; `waits`, where given, is asked
// in place of the keys.
bool MenuButton::hasTips() const { return isReady() && (waits ? waits() : GuideSystem::getInstance().isBtnTips(tips)); }

bool isWindowReady(const std::string& window) {
  const MenuButton* button = buttonOf(window);
  if (!GuideSystem::getInstance().isWindowOpen(window)) return false;
  return button ? button->isReady() : WndsMap::findWndMapInfo(window) != nullptr;
}

bool openWindow(const std::string& window) {
  if (const MenuButton* button = buttonOf(window)) return button->press();
  if (!WndsMap::findWndMapInfo(window)) {
    tellNotOpen();
    return false;
  }
  if (!GuideSystem::getInstance().isWindowOpen(window, true)) return false;
  WngMrg::getInstance().showWindow(window);
  return true;
}

bool MenuButton::press() const {
  // One that is away skips the check of its function, so that its `open` gets the chance to tell
  // the player why.
  if (!isAway(*this) && !GuideSystem::getInstance().isFuncOpen(function, true)) return false;
  open ? open() : WngMrg::getInstance().showWindow(window);
  return true;
}

Button& addTitledButton(Control& window, const std::string& name, const std::string& image, const char* titleKey,
                        Rect place, Handler<> press, float step) {
  constexpr float BESIDE = 15;  // of one that stands alone
  Button& button = window.add<Button>(name);
  button.setImage(image);
  button.setPos(place.x, place.y);
  button.setSize(place.w, place.h);
  button.on(MOUSE_UP, {[press] { press(); }});
  auto& title = button.add<OnPlate<FittedLabel, 5>>("title");
  title.setFont("ht_18_cc_stroke");
  if (*titleKey) title.setTitle(Localize_cns(titleKey));
  // In a row with step 120 a title is 119 wide, which leaves 1 between neighbours; alone, below a
  // picture of 71, it is 71 + 30 = 101. The position below is taken from this width.
  title.setSize(step > 0 ? step - 1 : place.w + 2 * BESIDE, 26);
  title.setPos((place.w - title.w()) / 2, place.h - 4);
  // The title reaches beyond the picture, so a touch on it is handed to the button.
  title.on(MOUSE_UP, {[&button](const GuiArgs& args) { button.raise(MOUSE_UP, {.at = args.at}); }, &button});
  return button;
}

bool MenuWnd::hasTips(const std::string& menu) {
  // A menu without buttons answers no; asking for an unknown one adds it to the registry, empty.
  return std::any_of(buttons()[menu].begin(), buttons()[menu].end(), std::mem_fn(&MenuButton::hasTips));
}

float MenuWnd::build(const std::string& menu, Rect first, int inRow, float stepX, float stepY, Control* holder) {
  menu_ = menu;
  holder_ = holder ? holder : mRootFrame.get();
  int i = 0;
  for (const MenuButton& entry : buttons()[menu]) {
    // In rows of 4, the button with index 5 stands in column 1 of row 1. `inRow` must not be 0.
    const Rect place{first.x + float(i % inRow) * stepX, first.y + float(i / inRow) * stepY, first.w, first.h};
    // The press refers to the entry in the registry itself, not to a copy. The red dot added here
    // is the child that refresh looks up as "btnTips".
    addRedDot(addTitledButton(*holder_, entry.name, entry.image, entry.titleKey, place, {[&entry] { entry.press(); }},
                              stepX));
    ++i;
  }
  refreshOn(BTN_TIPS_UPDATE, HERO_INFO_UPDATE, CAMPAIGN_FINISH);
  // Rounds up to whole rows: 7 buttons in rows of 4 give 2 rows, and none give 0.
  return first.y + float((i + inRow - 1) / inRow) * stepY;
}

void MenuWnd::refresh() {
  for (const MenuButton& entry : buttons()[menu_]) {
    // Taken without a check: every button of the menu must have been built in this holder.
    Control& button = *holder_->child(entry.name);
    button.setGrey(!entry.isReady());
    // One that is away is grey without a gate, since no level would open it.
    showGate(button, isAway(entry) ? "" : entry.function);
    button.child("btnTips")->setVisible(entry.hasTips());
  }
}
