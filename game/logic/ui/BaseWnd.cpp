#include "game/logic/ui/BaseWnd.h"

#include <algorithm>
#include <ranges>

#include "game/logic/ui/SettingAside.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "launch/framework/Log.h"
#include "launch/ui/TabRow.h"

namespace {

// Puts a window's controls back as they were built: lists at their top, and numbers at their lowest. A row of tabs
// shows the chosen one.
void toStart(Control& within) {
  if (auto* number = dynamic_cast<CountPicker*>(&within)) return number->choose(0);
  if (auto* list = dynamic_cast<Scroll*>(&within)) return list->setOffset(0);
  if (dynamic_cast<TabRow*>(&within)) return;
  for (const auto& control : within.children()) toStart(*control);
}

// Takes the keyboard from a window that goes: what is typed from then on is meant neither for it nor for whom it shows
// next.
void endWriting(const Control& within) {
  Gui& gui = Engine::current().gui;
  for (const Control* at = dynamic_cast<Edit*>(gui.focus()); at; at = at->parent())
    if (at == &within) return gui.setFocus(nullptr);
}

// A window that is hidden once more does not come back, unless that is what sets it aside.
void endSettingAside(BaseWnd& window) {
  if (!SettingAside::holds(window.classname())) window.letGo();
}

// A window without a title begins at its upper edge, where others show their place.
void leaveOutHead(Control& title, Control& ground) {
  title.setVisible(false);
  for (const auto& draw : ground.draws())
    if (draw->image.starts_with("place_head_")) draw->image.clear();
}

// Over the menu, which stays within reach, screens come up before one another without a shade, and some begin lower
// than others. A heading that is half covered so is left out: it would stand above that of the front one.
void showHeadings() {
  float covered = Engine::current().gui.root().h();  // from there down
  for (const auto& control : std::views::reverse(Engine::current().gui.root().children())) {
    const auto* frame = dynamic_cast<const Frame*>(control.get());
    if (!frame || !frame->isVisible() || frame->isModal() || frame->layer() != Layer::Top) continue;
    Control *title = frame->child("title"), *strip = frame->child("title_bg");
    if (!title || !strip || title->title().empty()) continue;
    const bool isWhole = frame->y() + strip->y() + strip->h() <= covered;
    for (Control* part : {title, strip}) part->setVisible(isWhole);
    covered = std::min(covered, frame->y());
  }
}

}  // namespace

BaseWnd::BaseWnd() = default;
BaseWnd::~BaseWnd() = default;

void BaseWnd::begin(std::string classname, const WndRow* info) {
  classname_ = std::move(classname);
  info_ = info;
  WndList::getInstance().g_WndList.push_back(this);
  init();
}

void BaseWnd::destory() {
  std::erase(WndList::getInstance().g_WndList, this);
  hideWnd();
  unLoadWnd();
  if (mParentWnd) mParentWnd->removeRelateChild(*this);
  for (const auto& child : relateWndList)
    if (child) child->mParentWnd = nullptr;
  Object::destory();
}

// A window that shows nothing is a mistake. One that has nothing to release beyond its frame is none.
void BaseWnd::onLoad() { Log::Error("%s BaseWnd.onLoad Implement me!!", classname_); }
void BaseWnd::onShow() { mRootFrame->setVisible(mVisible); }
void BaseWnd::onHide() { mRootFrame->setVisible(false); }

void BaseWnd::loadWnd() {
  isAside_ = false;
  if (mbLoad) return;
  mbLoad = true;
  Control& root = rootWindow_ ? *rootWindow_ : Engine::current().gui.root();
  Frame& frame = root.add<Frame>(frameName.empty() ? classname_ : frameName);
  frame.setVisible(false);
  mRootFrame = &frame;
  mElemList.clear();
  try {
    onLoad();
  } catch (...) {  // what is half built is not kept: the next show tries again
    dropFrame();
    throw;
  }
}

void BaseWnd::unLoadWnd() {
  if (!std::exchange(mbLoad, false)) return;
  Engine::current().call("unload", [this] { onUnLoad(); });
  dropFrame();
}

void BaseWnd::dropFrame() {
  mbLoad = false;
  forgetEvents();
  if (mRootFrame) ReleaseWindow(*mRootFrame);
  mRootFrame = nullptr;
  SetDomodelColse = false;
}

void BaseWnd::reloadWnd() {
  if (!mbLoad || mVisible) return;
  unLoadWnd();
  loadWnd();
}

void BaseWnd::showWnd(BaseWnd* parentWnd) {
  if (!mVisible && !hasSubject()) return;
  mVisible ? stayInFront() : show();
  showHeadings();
  if (mVisible && mParentWnd.get() != parentWnd) link(parentWnd);
}

void BaseWnd::showAnew() {
  if (!mVisible) return showWnd();
  showWnd(getRelateParent());
  refresh();
}

void BaseWnd::show() {
  mVisible = true;
  mShowOrder = WndList::getInstance().showCounter++;
  try {
    loadWnd();
    stayInFront();
    FireEvent(UI_SHOW_START, {.window = this});
    subscribe(true);
    inOnShow_ = true;
    onShow();
    askAndFill();
    inOnShow_ = false;
  } catch (...) {
    inOnShow_ = false;
    Engine::current().call("hide", [this] { _hideWnd(); });
    mVisible = false;
    subscribe(false);
    if (mRootFrame) mRootFrame->setVisible(false);
    throw;
  }
  if (!mVisible && isRecycled()) unLoadWnd();
  FireEvent(UI_SHOW, {.window = this});
}

// A window opened by another lies before it, whatever the layers of both. The bars of the map stay below, and questions
// and tips above.
void BaseWnd::stayInFront() {
  const auto isScreen = [](const Control& control) {
    const auto* frame = dynamic_cast<const Frame*>(&control);
    return frame && frame->layer() > Layer::Bottom && frame->layer() < Layer::Effect;
  };
  mRootFrame->liftTo(Layer::Bottom);
  if (rootWindow_ || !isScreen(*mRootFrame)) return;
  const auto& frames = Engine::current().gui.root().children();
  for (const Layer layer : {Layer::Ordinary, Layer::Top, Layer::Modal}) {
    const auto own = std::ranges::find(frames, mRootFrame.get(), &Own<Control>::get);
    const auto covers = [&](const auto& frame) { return frame != *own && frame->isVisible() && isScreen(*frame); };
    if (std::none_of(own, frames.end(), covers)) return;
    mRootFrame->liftTo(layer);  // what lies before it may have been lifted itself
  }
}

// A loop is refused before anything is linked, so that later shows still work.
void BaseWnd::link(BaseWnd* parentWnd) {
  for (BaseWnd* above = parentWnd; above; above = above->getRelateParent()) {
    if (above != this) continue;
    Log::Error("%s showWnd loop", classname_);
    Log::throw_();
  }
  if (mParentWnd) mParentWnd->removeRelateChild(*this);
  mParentWnd = parentWnd;
  if (parentWnd) parentWnd->addRelateChild(*this);
}

void BaseWnd::_hideWnd() {
  if (!mbLoad || !mVisible) return endSettingAside(*this);
  mVisible = false;
  endWriting(*mRootFrame);
  subscribe(false);
  onHide();
  showHeadings();
  if (mVisible) return;  // what its end has led to has shown it again at once
  isAside_ = SettingAside::holds(classname_);
  if (!isAside_) close();
  if (isAside_ && beginsAnew) startAnew();
  if (isRecycled() && !inOnShow_) unLoadWnd();
  FireEvent(UI_HIDE, {.window = this});
}

void BaseWnd::startAnew() {
  if (mRootFrame) toStart(*mRootFrame);
  forget();
}

void BaseWnd::close() {
  startAnew();
  if (mParentWnd) endSettingAside(*mParentWnd);  // this one had taken its place
}

void BaseWnd::letGo() {
  if (std::exchange(isAside_, false)) close();
}

void BaseWnd::comeBack() {
  if (!mVisible && !hasSubject()) return letGo();
  isAside_ = false;
  showWnd(getRelateParent());
}

void BaseWnd::hideWnd() {
  if (!mbLoad || !mVisible) return endSettingAside(*this);
  _hideWnd();
  if (!bHideRelateWnd) return;
  const auto children = relateWndList;  // what hides may change the links
  if (mParentWnd) mParentWnd->hideWnd();
  for (const auto& child : children)
    if (child) child->hideWnd();
}

void BaseWnd::pushShowWnd(const std::string& name, bool bHideSelf) {
  if (bHideSelf) {
    std::vector<std::string> wait;  // those that it has taken the place of, too
    for (const BaseWnd* each = this; each; each = each->getRelateParent()) wait.push_back(each->classname_);
    const SettingAside setsAside(std::move(wait));
    hideWnd();
  }
  WngMrg::getInstance().showWindow(name, classname_);
}

void BaseWnd::popShowWnd() {
  if (!mbLoad || !mVisible) return;
  if (mParentWnd) mParentWnd->isAside_ = false;
  _hideWnd();
  const bool isCovered = WngMrg::getInstance().shownInFront() > mShowOrder;  // by what has come up since
  if (mParentWnd && !(isCovered && mParentWnd->isVisible())) mParentWnd->comeBack();
}

void BaseWnd::addRelateChild(BaseWnd& wnd) {
  if (!contains(relateWndList, Ref(&wnd))) relateWndList.push_back(&wnd);
}

void BaseWnd::removeRelateChild(BaseWnd& wnd) {
  std::erase_if(relateWndList, [&](const Ref<BaseWnd>& child) { return !child || child.get() == &wnd; });
}

void BaseWnd::buildScreen(const char* titleKey, const Screen& screen) {
  constexpr float MENU = 850;          // its bar begins there
  constexpr float ALMOST_WHOLE = 900;  // what is left beside it would show half a line at best
  constexpr Size CROSS{107, 88}, WHOLE = Screen{}.size;
  const auto& localize = UiHooks::getInstance().localize;
  const bool isWhole = screen.size.h >= ALMOST_WHOLE && !screen.overMenu, isBox = !isWhole && !screen.overMenu;
  if (isBox) dimBeneath();
  const Size look = isWhole ? WHOLE : screen.size;
  SetLookAndFeelWindow(screen.look, Rect{0, MENU - look.h, look.w, look.h});
  if (isWhole) {  // its ground, its title and its way back stand as on every other screen, whatever its own size
    mRootFrame->setSize(screen.size.w, screen.size.h);
    for (const auto& part : mRootFrame->children())
      part->setPos(part->x() + (screen.size.w - look.w) / 2, part->y() + (screen.size.h - look.h) / 2);
  }
  if (!screen.overMenu) mRootFrame->centre();
  if (screen.layer) mRootFrame->setLayer(*screen.layer);
  mRootFrame->setModal(mRootFrame->layer() > Layer::Ordinary && !screen.overMenu);
  if (isBox) mRootFrame->on(GuiEvent::ModalScreen, {&BaseWnd::closeWnd, this});
  if (*titleKey)
    elem("title").setTitle(localize(titleKey));
  else if (mElemList.find("title_bg"))
    leaveOutHead(elem("title_bg"), elem("bg"));
  Control& back = elem("return");
  back.on(MOUSE_UP, {&BaseWnd::closeWnd, this});
  if (*screen.back) (mElemList.find("return_title") ? elem("return_title") : back).setTitle(localize(screen.back));
  if (!screen.cross) return;
  back.setImage("anNiu6_default");
  back.setPos(screen.cross->x, screen.cross->y);
  back.setSize(CROSS.w, CROSS.h);
}

void BaseWnd::buildDialog(const char* titleKey, Size size, Layer layer) {
  dimBeneath();
  SetLookAndFeelWindow("Wnd/template15", Rect{0, 0, size.w, size.h});
  mRootFrame->centre();
  mRootFrame->setLayer(layer);
  mRootFrame->setModal(true);
  mRootFrame->on(GuiEvent::ModalScreen, {&BaseWnd::closeWnd, this});
  elem("title_bg").setVisible(*titleKey);
  if (*titleKey) elem("title").setTitle(UiHooks::getInstance().localize(titleKey));
  elem("close_btn").on(MOUSE_UP, {&BaseWnd::closeWnd, this});
}

void BaseWnd::buildPlate(Size size, Layer layer) {
  buildDialog("", size, layer);
  elem("close_btn").setVisible(false);
}

void BaseWnd::buildDialog(const char* titleKey, Size size, const DialogButton& button, Layer layer) {
  constexpr float WIDTH = 230, GAP = 20;
  buildDialog(titleKey, size, layer);
  Control& close = elem("close_btn");
  const float left = (size.w - WIDTH - GAP - close.w()) / 2;
  close.setPos(left + WIDTH + GAP, close.y());
  CreateElem({::button(button.name, "anNiu2_default", {left, close.y() + 2, WIDTH, 84}, button.press)
                  .says(button.titleKey, "ht_24_cc_stroke_saddlebrown")});
}

// Wide enough to cover the screen while the window slides in and out.
void BaseWnd::dimBeneath() {
  constexpr float W = 640, H = 960;
  Draw& shade = mRootFrame->addDraw(Draw::Kind::Rectangle);
  shade.whole = false;
  shade.area = {-2 * W, -H, 5 * W, 3 * H};
  shade.colour = {0, 0, 0, 150};
}

ElemList BaseWnd::SetLookAndFeelWindow(const std::string& lookAndFeel, std::optional<Rect> place) {
  mElemList = ::SetLookAndFeelWindow(lookAndFeel, *mRootFrame, place);
  return mElemList;
}

void BaseWnd::SetDoModelAutoClose(bool on) {
  if (!on || SetDomodelColse || !mRootFrame->isModal()) return;
  SetDomodelColse = true;
  mRootFrame->on(GuiEvent::ModalScreen, {&BaseWnd::hideWnd, this});
}

void BaseWnd::adjustImePos(float top) {
  const float height = Engine::current().gui.root().h();
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, std::min(top, height)});
}

void BaseWnd::followKeyboard() {
  whileShown(SYSTEM_IME_SHOW, &BaseWnd::onKeyboard);
  whileShown(SYSTEM_IME_HIDE, &BaseWnd::onNoKeyboard);
}

void BaseWnd::onKeyboard(const KeyboardEvent& keyboard) { adjustImePos(keyboard.top); }
void BaseWnd::onNoKeyboard() { mRootFrame->centre(); }
