/*
 * Keeps a column of up to three icons at the right edge and a queue for those that find no slot.
 * addNewMsg takes a slot, if need be from an icon of lower priority, and refreshUI then sorts the
 * column, builds missing buttons and stacks the slots from the top down. hideShowWnd and
 * resetShowWnd turn the column off and on through hideState; while it is off, new icons only wait.
 * A touched icon keeps its place until removeMsg or clearMsg takes it away or a higher one
 * displaces it.
 */
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"

#include <algorithm>

#include "game/logic/ui/WngMrg.h"

namespace {

constexpr float TOP = 266, GAP = 10;
// An icon with this priority or more keeps its slot, however high the newcomer's is.
constexpr int NEVER_SENT_OFF = 1000;
constexpr size_t ASK_TO_GO_HOME = 2;  // the upper ones, on a cross-server
const Elem COMMON_BUTTON = button("push_bg", "huDongShiJian", {0, 0, 99, 96});

}  // namespace

void MainMenuPushEventFrame::onLoad() {
  for (size_t i = 0; i < MaxSize; ++i) {
    const std::string name = "MainMenuPushFrame" + std::to_string(i + 1);
    if (i < ASK_TO_GO_HOME) WngMrg::getInstance().askToGoHomeOn(name);
    Frame& slot = Engine::current().gui.makeFrame(name);
    slot.setLayer(Layer::Bottom);
    slot.setSize(99, 96);
    slot.setVisible(false);
    iconList[i] = &slot;
  }
}

void MainMenuPushEventFrame::onUnLoad() {
  for (const auto& slot : iconList)
    if (slot) ReleaseWindow(*slot);
}

int MainMenuPushEventFrame::addNewMsg(PushIcon push) {
  Icon icon{++idSeed, std::move(push), nullptr};
  const int id = icon.id;
  // While the column is hidden, even a free slot is not given away. resetShowWnd fills the slots
  // from the queue later.
  if (!hideState) {
    waitMsgList.push_back(std::move(icon));
    return id;
  }
  showWnd();
  // Only an icon that names a priority can displace another; one without it waits when the column
  // is full.
  if (showMsgList.size() == MaxSize && icon.push.showUpPriority) {
    const auto lowest = std::min_element(showMsgList.begin(), showMsgList.end(),
                                         [](const Icon& a, const Icon& b) { return a.priority() < b.priority(); });
    // With 5, 3 and 1 on the screen, a newcomer of 4 sends the 1 to the end of the queue. A
    // newcomer of 1 displaces nobody, because equal is not enough.
    if (lowest->priority() < icon.priority() && lowest->priority() < NEVER_SENT_OFF) {
      // The slot is emptied while the icon still holds it, and the entry is erased before
      // takePlace looks for a free one.
      leavePlace(*lowest);
      waitMsgList.push_back(std::move(*lowest));
      showMsgList.erase(lowest);
    }
  }
  if (!takePlace(icon)) waitMsgList.push_back(std::move(icon));
  refreshUI();
  return id;
}

bool MainMenuPushEventFrame::takePlace(Icon icon) {
  // A slot is free when no shown icon holds it. Its visibility says nothing, since the whole
  // column may be hidden.
  const auto free = std::find_if(iconList.begin(), iconList.end(), [this](const Ref<Frame>& slot) {
    return slot && std::none_of(showMsgList.begin(), showMsgList.end(),
                                [&](const Icon& shown) { return shown.window == slot; });
  });
  if (free == iconList.end()) return false;
  icon.window = *free;
  showMsgList.push_back(std::move(icon));
  return true;
}

void MainMenuPushEventFrame::leavePlace(Icon& icon) {
  // The button has to go with its icon: refreshUI builds a new one only in a slot without
  // children.
  icon.window->removeChildren();
  icon.window->setVisible(false);
  icon.window = nullptr;
}

// Goes by the order of the queue, not by priority. An icon leaves the queue only after it has got
// its slot; refreshUI must follow to give it a button and a position.
void MainMenuPushEventFrame::fillFromWaiting() {
  while (!waitMsgList.empty() && takePlace(waitMsgList.front())) waitMsgList.pop_front();
}

void MainMenuPushEventFrame::refreshUI() {
  if (!hideState) return;
  // Stable, so that icons of equal priority don't change places from one layout to the next.
  std::stable_sort(showMsgList.begin(), showMsgList.end(),
                   [](const Icon& a, const Icon& b) { return a.priority() > b.priority(); });
  float y = TOP;
  for (const Icon& icon : showMsgList) {
    Frame& slot = *icon.window;
    if (slot.children().empty()) {
      Elem button = icon.push.button.name.empty() ? COMMON_BUTTON : icon.push.button;
      button.event_name = MOUSE_UP;
      button.fun_index = &MainMenuPushEventFrame::onPushIconClick;
      // The new elements are not kept under their names, as several slots may each hold a common
      // button called push_bg.
      ElemList ignored;
      ::CreateElem({button}, slot, ignored, this);
      slot.setVisible(true);
    }
    // The size is set before refresh, which may change it, and the next icon is placed by the
    // final height. With the common size the three stand at 266, 266 + 96 + 10 = 372, and 478.
    slot.setSize(icon.push.size.w, icon.push.size.h);
    icon.push.refresh(slot);
    slot.setAnchor({1, 0}, {1, 0}, {0, y});
    y += slot.h() + GAP;
  }
}

void MainMenuPushEventFrame::removeMsg(int id) {
  const auto same = [id](const Icon& icon) { return icon.id == id; };
  // An icon in the queue has no slot, so nothing on the screen needs a new layout.
  if (std::erase_if(waitMsgList, same)) return;
  if (const auto found = std::find_if(showMsgList.begin(), showMsgList.end(), same); found != showMsgList.end()) {
    leavePlace(*found);
    showMsgList.erase(found);
    fillFromWaiting();
  }
  refreshUI();
}

void MainMenuPushEventFrame::refreshMsgByID(int id, const std::function<void(Frame&)>& update) {
  for (const Icon& icon : showMsgList)
    if (icon.id == id) update(*icon.window);
}

void MainMenuPushEventFrame::clearMsg() {
  waitMsgList.clear();
  // Each slot is emptied while the list still knows who holds it; afterwards nothing would lead to
  // the buttons.
  for (Icon& icon : showMsgList) leavePlace(icon);
  showMsgList.clear();
}

void MainMenuPushEventFrame::resetShowWnd() {
  hideState = true;
  showWnd();
  for (const Icon& icon : showMsgList) icon.window->setVisible(true);
  fillFromWaiting();
  refreshUI();
}

void MainMenuPushEventFrame::hideShowWnd() {
  // Off before anything is hidden, so that addNewMsg and refreshUI leave the column alone. The
  // buttons stay in their slots for resetShowWnd.
  hideState = false;
  hideWnd();
  for (const Icon& icon : showMsgList) icon.window->setVisible(false);
}

// The icon's window opens on the next tick, outside the touch that asked for it.
void MainMenuPushEventFrame::onPushIconClick(const GuiArgs& args) {
  // The touch comes from the button, while the icon knows only the slot, which is the button's
  // parent.
  const auto touched = std::find_if(showMsgList.begin(), showMsgList.end(),
                                    [&](const Icon& icon) { return icon.window.get() == args.window->parent(); });
  if (touched == showMsgList.end()) return;
  const std::string icon = touched->window->name() + "/" + args.window->name();
  // Handler and name are copied, because the icon may have been removed by the time they are used.
  Engine::current().afterwards([click = touched->push.click, icon] { click(icon); });
}
