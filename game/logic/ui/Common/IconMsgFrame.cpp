/*
 * Shows notices as a row of icons and keeps those without an icon in a queue. addNewMsg gives a
 * notice a free icon if the row may be shown, else the notice waits; removeMsg frees the icon and
 * lets the oldest waiting one in. The state events ask hasRoom each time and hide or restore the
 * whole row through setShowState, while the notices stay in their lists. A tap on an icon removes
 * its notice and then runs the handler that came with it.
 */
#include "game/logic/ui/Common/IconMsgFrame.h"

#include <algorithm>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"

namespace {

constexpr float ICON_WIDTH = 78, ICON_HEIGHT = 85, STEP = ICON_WIDTH - 6;
constexpr float BESIDE_QUESTS = 240;  // from the left: before that, several icons would cover the quests
constexpr float FOOT = -185;          // above the line of the chat

// What the hero takes part in needs the icons' place for its own controls.
bool hasRoom() {
  // In LIVE_ACTIVITY_BROKENHISTORY the row needs a real game with menu and drawer closed; in
  // LIVE_BASE_STATE it needs the hero to have no current stay. In other states there is no row.
  const state_type state = StateManager::getInstance().GetCurrentStateType();
  if (state == LIVE_ACTIVITY_BROKENHISTORY)
    return !GetActivity<TestBrokenHistory>().GetIsTestPaly() && !isChaosMenuOpen() && !isToolDrawerOpen();
  return state == LIVE_BASE_STATE && !currentStay();
}

}  // namespace

void IconMsgFrame::init() {
  RegisterEvent(STATE_ACTIVE, &IconMsgFrame::onStateActive, this);
  RegisterEvent(STATE_DEACTIVE, &IconMsgFrame::onStateActive, this);
  RegisterEvent(STAY_UPDATE, &IconMsgFrame::onStateActive, this);
  RegisterEvent(CHAOS_DRAWER_UPDATE, &IconMsgFrame::onStateActive, this);
  hideState = hasRoom();  // the first notice may come in the middle of a battle
}

void IconMsgFrame::onLoad() {
  for (size_t i = 0; i < MaxSize; ++i) {
    Frame& icon = Engine::current().gui.makeFrame("iconFrame" + std::to_string(i + 1));
    SetFrameSize(icon, ICON_WIDTH, ICON_HEIGHT, 0, 0, "tuiSongTiShi");
    icon.setFont("ht_16_cc_stroke");
    icon.addDraw(Draw::Kind::Title).alignBottom = true;
    icon.setVisible(false);
    icon.on(MOUSE_UP, {&IconMsgFrame::onIconClick, this});
    iconList[i] = &icon;
  }
}

void IconMsgFrame::onUnLoad() {
  for (auto& icon : iconList)
    if (icon) ReleaseWindow(*icon);
}

void IconMsgFrame::onHide() {
  BaseWnd::onHide();
  // The icons are frames of their own, made through the gui, so each is hidden here. The notices
  // keep them, and resetShowWnd makes them visible again.
  for (const Notice& notice : showMsgList) notice.window->setVisible(false);
}

int IconMsgFrame::addNewMsg(const std::string& title, Handler<> open, Layer layer) {
  Notice notice{++idSeed, title, std::move(open), layer, nullptr};
  const int id = notice.id;
  // Shown first, because a free icon can be found only after onLoad has made them.
  if (hideState) showWnd();
  // openNextMsg works on a copy, so after a failure the notice is still whole and can move to the
  // queue.
  if (!hideState || !openNextMsg(notice)) waitMsgList.push_back(std::move(notice));
  return id;
}

Frame* IconMsgFrame::getFreeIconSlot() const {
  for (const auto& icon : iconList) {
    // Being invisible does not make an icon free: while the row is hidden, the icons of shown
    // notices are invisible, too.
    const bool taken =
        std::any_of(showMsgList.begin(), showMsgList.end(), [&](const Notice& n) { return n.window == icon; });
    if (!taken && icon && !icon->isVisible()) return icon.get();
  }
  return nullptr;
}

bool IconMsgFrame::openNextMsg(Notice notice) {
  Frame* icon = getFreeIconSlot();
  if (!icon) return false;
  icon->setTitle(notice.title);
  icon->setVisible(true);
  icon->setLayer(notice.layer);
  notice.window = icon;
  showMsgList.push_back(std::move(notice));
  refreshUI();
  return true;
}

void IconMsgFrame::openWaiting() {
  while (!waitMsgList.empty() && openNextMsg(waitMsgList.front())) waitMsgList.pop_front();
}

void IconMsgFrame::refreshUI() {
  if (showMsgList.empty()) return;
  const float row = ICON_WIDTH + float(showMsgList.size() - 1) * STEP;
  // One icon is centred at (640 - 78) / 2 = 281. Three are 78 + 2 * 72 = 222 wide and would begin
  // at 209, so they are moved to 240. Five then end at 240 + 366 = 606, still on the screen.
  float x = std::max((640 - row) / 2, BESIDE_QUESTS);
  for (const Notice& notice : showMsgList) {
    notice.window->setAnchor({0, 1}, {0, 1}, {x, FOOT});
    x += STEP;
  }
}

void IconMsgFrame::removeMsg(int id) {
  const auto same = [id](const Notice& notice) { return notice.id == id; };
  const auto held = std::find_if(showMsgList.begin(), showMsgList.end(), same);
  if (held != showMsgList.end()) {
    held->window->setVisible(false);
    showMsgList.erase(held);
    // While the row is hidden the freed icon stays empty; resetShowWnd fills it later.
    if (hideState) openWaiting();
    refreshUI();
  } else if (std::erase_if(waitMsgList, same)) {
    // A notice that was still waiting had no icon, so the row stays as it is.
    return;
  }
  if (showMsgList.empty() && waitMsgList.empty()) hideWnd();
}

void IconMsgFrame::onIconClick(const GuiArgs& args) {
  const auto clicked = std::find_if(showMsgList.begin(), showMsgList.end(),
                                    [&](const Notice& notice) { return notice.window.get() == args.window; });
  if (clicked == showMsgList.end()) return;
  // Copied, because removeMsg erases the entry that holds the handler. The handler runs last, when
  // the lists are in order again and it may add or remove notices itself.
  const Handler<> open = clicked->open;
  removeMsg(clicked->id);
  open();
}

void IconMsgFrame::clearMsg() {
  // Hiding comes before clearing: onHide finds the icons to hide through showMsgList.
  hideWnd();
  showMsgList.clear();
  waitMsgList.clear();
}

void IconMsgFrame::resetShowWnd() {
  loadWnd();
  for (const Notice& notice : showMsgList) notice.window->setVisible(true);
  openWaiting();
}

void IconMsgFrame::setShowState(bool show) {
  // Set before the window is shown or hidden, and kept for addNewMsg, which decides by it whether
  // a new notice may have an icon.
  hideState = show;
  if (!show) return hideWnd();
  showWnd();
  resetShowWnd();
}

void IconMsgFrame::onStateActive() { setShowState(hasRoom()); }
