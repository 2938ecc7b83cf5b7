/*
 * Turns tables of Elem rows into live controls, and wraps the making of draws and animations.
 * CreateElem() passes each row to createRow(), which repeats it where asked; createElem() then
 * makes the control, dresses it, attaches it to its parent, places it and enters it in the
 * ElemList. Later rows find their parents and tab groups in that list by name, so these must come
 * first. The animation functions go through start(), which either runs the animation on the window
 * or leaves it waiting for GuiControllerSequence().
 */
#include "launch/ui/ui_util.h"

#include "engine/core/Log.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Lists.h"
#include "engine/stage/Stage.h"
#include "launch/define.h"
#include "launch/ui/FittedLabel.h"
#include "launch/ui/TabRow.h"

namespace {

// Pictures of buttons and check boxes may exist only as one per state; then the default one gives
// the size.
const ImageArea* areaFor(const Elem& elem) {
  Pictures& pictures = Engine::current().pictures;
  if (const ImageArea* area = pictures.area(*elem.image)) return area;
  if (elem.index_type == CHECK_BOX) return pictures.area(*elem.image + "_c_default");
  if (elem.index_type == BUTTON) return pictures.area(*elem.image + "_default");
  return nullptr;
}

void placeControl(Control& control, const Elem& elem) {
  if (!elem.x) return;
  Size size{elem.w, elem.h};
  // Only when width and height are both 0 does the picture give the size. A row without x has
  // already left the control's place and size alone.
  if (size == Size{} && elem.image)
    if (const ImageArea* area = areaFor(elem)) size = {float(area->w), float(area->h)};
  control.setPos(*elem.x, elem.y);
  control.setSize(size.w, size.h);
}

void setImage(Control& control, const Elem& elem) {
  const auto& image = elem.image ? elem.image : elem.scale_image;
  if (!image) return;
  control.setImage(*image);
  if (dynamic_cast<Button*>(&control)) return;  // shows it through its state picture
  Draw& draw = control.addDraw(elem.image ? Draw::Kind::WidgetImage : Draw::Kind::WidgetScaled);
  if (elem.bAdapteWindow) draw.adapt = *elem.bAdapteWindow;
}

void needWindow(const Control* window) {
  if (!window) throw Fault("an animation needs a window");
}

Controller start(Control* window, Own<Animation> animation, bool run) {
  needWindow(window);
  // The pointer is read before the animation moves away. A running one goes to the window, a
  // waiting one stays with the Controller, which has to be kept until a sequence takes it over.
  Controller made{animation.get(), Engine::current().uniqueInteger(), nullptr};
  if (run)
    window->run(std::move(animation), made.id);
  else
    made.waiting = std::move(animation);
  return made;
}

Draw* overlay(Control& control, Draw::Kind kind, const std::string& image, std::optional<Rect> rect) {
  if (image.empty()) return nullptr;
  Draw& draw = control.addDraw(kind, image);
  if (rect) {
    draw.whole = false;
    draw.area = *rect;
  }
  return &draw;
}

void setWords(Control& control, const Elem& elem) {
  const UiHooks& hooks = UiHooks::getInstance();
  if (elem.font) {  // without one there are no words
    // A key to localize goes before literal text, for the title as for the hint. The colour, too,
    // counts only with a font.
    if (!elem.titleKey.empty())
      control.setTitle(hooks.localize(elem.titleKey));
    else if (elem.title)
      control.setTitle(*elem.title);
    if (elem.color) control.setTitleColour(*elem.color);
    control.setFont(*elem.font);
  }
  if (!elem.hintKey.empty())
    control.setHint(hooks.localize(elem.hintKey));
  else if (elem.hint)
    control.setHint(*elem.hint);
}

// With an index, the control is one of several that are equal.
void setListener(Control& control, const Elem& elem, Object* notify_self, std::optional<int> index) {
  if (elem.event_name == GuiEvent::None || !elem.fun_index) return;
  // A row's own help object hears the event in place of notify_self.
  const Control::Listener hear(elem.fun_index, elem.help ? elem.help : notify_self);
  const auto tellWhich = [hear, index](GuiArgs args) {
    args.index = *index;
    hear(args);
  };
  control.on(elem.event_name, index ? Control::Listener(tellWhich, hear.object()) : hear);
}

void attach(Own<Control> control, Control& to) {
  // What goes into a Scroll belongs in its content, so the check for equal names looks there as
  // well.
  auto* scroll = dynamic_cast<Scroll*>(&to);
  Control& holder = scroll ? scroll->content() : to;
  if (holder.checksNames && holder.child(control->name())) {
    const std::string text = "parentWnd:" + holder.name() + " already has child:" + control->name();
    log(LogLevel::Error, text);
    throw Fault(text);
  }
  holder.attach(std::move(control));
}

// What only a table of images, a tied check box or a row of tabs has.
void setParts(Control& control, const Elem& elem, const ElemList& elem_list) {
  if (auto* table = dynamic_cast<ImageTable*>(&control); table && elem.countR)
    table->setGrid(elem.countR, elem.countC, {elem.boxW, elem.boxH},
                   elem.spaceX && elem.spaceY ? Size{*elem.spaceX, *elem.spaceY} : Size{}, {elem.startX, elem.startY});
  // Both are looked up in the list, so the control must be entered there before this, and the row
  // of its tab group must stand earlier in the table.
  if (!elem.tab.empty()) elem_list.get<Tab>(elem.tab).addItem(elem_list.get<CheckBox>(elem.name));
  if (elem.titleKeys.empty()) return;
  std::vector<TabRow::Item> tabs;
  // tabs.size() is the number of the key at hand, as its tab is not yet added. Names, when given,
  // must be at least as many as the keys, or at() throws; without them TabRow numbers the tabs.
  for (const std::string& key : elem.titleKeys)
    tabs.push_back({.title = UiHooks::getInstance().localize(key),
                    .name = elem.tabNames.empty() ? "" : elem.tabNames.at(tabs.size())});
  elem_list.get<TabRow>(elem.name).show(std::move(tabs), 0);
}

void createElem(const Elem& elem, Control& ui_frame, ElemList& elem_list, Object* notify_self, Control* parent,
                std::optional<int> index = {}) {
  if (elem.name.empty() || (!elem.make && elem.index_type == NO_KIND)) return;
  Own<Control> made = elem.make ? elem.make(elem.name) : CreateControl(elem.index_type, elem.name, elem);
  if (!made) return;
  // made is given away in attach(), but the control itself stays where it is, so this reference
  // holds to the end.
  Control& control = *made;
  setWords(control, elem);
  setImage(control, elem);
  if (elem.index_type == LABEL) control.addDraw(Draw::Kind::Title);  // over its picture
  setListener(control, elem, notify_self, index);
  if (elem.messageFlag) control.setTouches(*elem.messageFlag);

  // A parent's name that the list does not know is no error: the control goes to the parent passed
  // in, or else to the frame.
  Control* holder = elem.parent.empty() ? nullptr : elem_list.find(elem.parent);
  attach(std::move(made), holder ? *holder : parent ? *parent : ui_frame);
  placeControl(control, elem);
  elem_list.set(elem.name, control);
  setParts(control, elem, elem_list);
}

Elem ofNumber(int index, const Elem& row) {
  // Works on a copy, so each repeat starts from the same row. With index 1, the name slot becomes
  // slot2, and the first # of the image icon_# becomes 2.
  Elem elem = row;
  const std::string number = std::to_string(index + 1);
  elem.name += number;
  for (std::string* text : {&elem.titleKey, elem.image ? &*elem.image : nullptr})
    if (const size_t at = text ? text->find('#') : std::string::npos; at != std::string::npos)
      text->replace(at, 1, number);
  return elem;
}

void createRow(const Elem& row, Control& ui_frame, ElemList& elem_list, Object* notify_self, Control* parent) {
  const auto create = [&](const Elem& elem, int index) {
    createElem(elem, ui_frame, elem_list, notify_self, parent, index);
  };
  for (int i = 0; i < row.times; ++i) {
    Elem elem = ofNumber(i, row);
    // With perLine 4, i = 7 is the fourth in the second line: linesAcross puts it 3 steps along x
    // and 1 along y, otherwise 1 along x and 3 along y. perLine must not be 0 here.
    const int inLine = i % row.perLine, line = i / row.perLine;
    elem.x = row.x.value_or(0) + float(row.linesAcross ? inLine : line) * row.step.x;
    elem.y = row.y + float(row.linesAcross ? line : inLine) * row.step.y;
    create(elem, i);
  }
  if (row.times) return;
  // A parent made by repetition is listed only as menu1, menu2 and so on. The child is then made
  // once in each, up to the first number that is absent, and its own name is numbered alike.
  const bool inEach = !row.parent.empty() && !elem_list.find(row.parent) && elem_list.find(row.parent + "1");
  if (!inEach) return createElem(row, ui_frame, elem_list, notify_self, parent);
  for (int i = 0; elem_list.find(row.parent + std::to_string(i + 1)); ++i) {
    Elem elem = ofNumber(i, row);
    elem.parent += std::to_string(i + 1);
    create(elem, i);
  }
}

}  // namespace

Control* ElemList::find(const std::string& name) const {
  const auto found = controls_.find(name);
  return found == controls_.end() ? nullptr : found->second.get();
}

void ElemList::missing(const std::string& name, Control* found, const char* wanted) {
  throw Fault("no control \"" + name + "\" of the kind " + wanted + (found ? ": it is of another kind" : ""));
}

Own<Control> CreateControl(ControlKind kind, const std::string& name, const Elem& other_info) {
  // attach() asks this of the holder, and throws on a second child of the same name while it is
  // on.
  if (launcher().GAME_MODE == GAME_TOOL) Engine::current().gui.root().checksNames = false;  // tools lay out drafts
  const auto plain = [&](unsigned touches) {
    Own<Control> control = make<Control>(name);
    control->setTouches(touches);
    if (other_info.rect_color) control->addDraw(Draw::Kind::Rectangle).colour = *other_info.rect_color;
    return control;
  };
  const auto worded = [](Own<Control> control) {
    // Only a default: setWords() comes later and puts the row's own font in its place.
    control->setFont("ht_20_cc");
    return control;
  };
  switch (kind) {
    case BUTTON: {
      Own<Control> button = worded(make<Button>(name));
      if (other_info.TitleColor) button->setTitleColour(*other_info.TitleColor);
      return button;
    }
    case RADIO_BOX: log(LogLevel::Debug, "ui_util.CreateRadioBox"); return make<CheckBox>(name);
    case CHECK_BOX: {
      Own<Control> box = worded(make<CheckBox>(name));
      // Stands until setImage() gives the box the picture of its row, if there is one.
      box->setImage("rd");
      return box;
    }
    case LABEL: return worded(make<FittedLabel>(name, other_info.isFitted));
    case EDIT: return make<Edit>(name);
    case RICH_DISPLAYER: return make<RichDisplayer>(name);
    case IMAGE_BOX: {
      Own<Control> box = make<ImageBox>(name);
      box->addDraw(Draw::Kind::WidgetImage);
      return box;
    }
    case TAB: return make<Tab>(name);
    case ANIM_BOX: {
      Own<AnimBox> box = make<AnimBox>(name);
      if (!other_info.anim_name.empty()) box->play(other_info.anim_name);
      return box;
    }
    case ACTOR_VIEWER: return make<ActorViewer>(name);
    case SCROLL_WIDGET: return make<Scroll>(name);
    case PAGE_WIDGET: return make<Page>(name);
    case SLIDER: return make<Slider>(name);
    case THUMB: return make<Thumb>(name);
    case SCROLL_BAR: {
      log(LogLevel::Debug, "ui_util.CreateScrollBar " + name);
      Own<ScrollBar> bar = make<ScrollBar>(name);
      bar->setLook("b3", "b3", "b3");
      return bar;
    }
    // Both kinds are a Tree; only TREE gets its bar set here.
    case LIST_BOX:
    case TREE: {
      Own<Tree> tree = make<Tree>(name);
      if (other_info.rect_color) tree->addDraw(Draw::Kind::Rectangle).colour = *other_info.rect_color;
      if (kind == TREE) tree->setBar("scorllbar_mid");
      return tree;
    }
    case DROP_MENU: return make<DropMenu>(name);
    case MULTI_LINE_EDIT: return make<MultiLineEdit>(name);
    case MINI_FRAME_WINDOW: {
      Own<Control> frame = plain(TOUCH_ALL);
      frame->setClipsChildren(true);
      return frame;
    }
    case IMAGE_TABLE: return make<ImageTable>(name);
    case PLAIN_WINDOW: return plain(TOUCH_ALL);
    case NO_KIND: break;
  }
  // createElem() turns away rows without a kind before they get here, so this answers direct
  // calls.
  log(LogLevel::Debug, "/////////////////////////error/////////////////");
  return nullptr;
}

void CreateElem(const ElemTable& elem_info, Control& ui_frame, ElemList& elem_list, Object* notify_self,
                Control* parent) {
  for (const Elem& elem : elem_info) createRow(elem, ui_frame, elem_list, notify_self, parent);
}

void SetRichDisplayerWrapWord(bool bWrap) { Engine::current().gui.wrapsWords = bWrap; }

Draw* CreateNormalImagePtr(Control& control, const std::string& image, std::optional<Rect> rect,
                           std::optional<bool> bAdapteWindow) {
  // Null for an empty name, so callers must check the result before use.
  Draw* draw = overlay(control, Draw::Kind::Image, image, rect);
  if (draw && bAdapteWindow) draw->adapt = *bAdapteWindow;
  return draw;
}

Draw* CreateCrossScaleImagePtr(Control& control, const std::string& image, std::optional<Rect> rect) {
  return overlay(control, Draw::Kind::NineSlice, image, rect);
}

Draw& CreateTileImagePtr(Control& control, const std::string& image, bool no_replace) {
  return control.addDraw(Draw::Kind::Tiled, image, !no_replace);
}

Draw& CreateWidgetImagePtr(Control& control, const std::string& image) {
  // The draw is given no picture of its own; the name is set on the control.
  control.setImage(image);
  return control.addDraw(Draw::Kind::WidgetImage);
}

Draw& CreateDrawRectPtr(Control& control, Colour color, bool no_replace, float size) {
  Draw& draw = control.addDraw(Draw::Kind::Rectangle, {}, !no_replace);
  draw.colour = color;
  draw.size = size;
  return draw;
}

Draw& CreateDrawLinePtr(Control& control, Point from, Point to, Colour color, float size) {
  Draw& draw = control.addDraw(Draw::Kind::Line);
  draw.from = from;
  draw.to = to;
  draw.colour = color;
  draw.size = size;
  return draw;
}

void SetFrameSize(Control& frame, float w, float h, float x, float y, const std::string& image) {
  frame.setPos(x, y);
  frame.setSize(w, h);
  CreateCrossScaleImagePtr(frame, image);
}

void SetFrameSize2(Control& frame, float w, float h, float x, float y, const std::string& image) {
  frame.setPos(x, y);
  frame.setSize(w, h);
  // Unlike SetFrameSize(), this takes one plain picture with adapt switched off, instead of nine
  // slices.
  CreateNormalImagePtr(frame, image, {}, false);
}

void ReleaseWindow(Control& window) {
  window.setVisible(false);
  window.remove();
}

ElemList SetLookAndFeelWindow(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place) {
  const auto& decorate = UiHooks::getInstance().lookAndFeel;
  // The templates come from a hook, which must be set before the first call; without it there is
  // nothing to fall back on.
  if (!decorate) throw Fault("no window templates: " + lookAndFeel);
  return decorate(lookAndFeel, window, place);
}

Controller CreateControllerPosition(Control* window, Motion type, int time, Point start_, Point dest, bool isAutoRun) {
  // Times come in milliseconds and go on in seconds, here and below. The cast comes first, or 250
  // / 1000 would be 0 instead of 0.25.
  return start(window, moveTo(start_, dest, float(time) / 1000, type), isAutoRun);
}

Controller CreateControllerAlpha(Control* window, float alpha, int time, bool isAutoRun) {
  return start(window, fadeTo(alpha, float(time) / 1000), isAutoRun);
}

Controller CreateControllerRotate(Control* window, float angle, int time, bool bAnchor, bool isAutoRun) {
  // Without bAnchor the point passed is {0, 0}, while the present angle is handed back unchanged.
  // A null window gets past this line and is refused in start().
  if (window && !bAnchor) window->setRotation(window->rotation(), {0, 0});
  return start(window, turnBy(angle, float(time) / 1000), isAutoRun);
}

Controller CreateControllerScale(Control* window, float scale, int time, bool bAnchor, bool isAutoRun) {
  if (window && !bAnchor) window->setScale(window->scale(), {0, 0});
  return start(window, scaleTo(scale, float(time) / 1000), isAutoRun);
}

Controller CreateControllerSize(Control* window, float destWidth, float destHeight, int time, bool isAutoRun) {
  return start(window, sizeTo({destWidth, destHeight}, float(time) / 1000), isAutoRun);
}

Controller CreateGuiControllerTime(Control* window, int time, bool isAutoRun) {
  // Does nothing but let time pass, which makes a pause between the steps of a sequence.
  return start(window, waitFor(float(time) / 1000), isAutoRun);
}

Controller GuiControllerSequence(Control* window, std::vector<Controller> steps) {
  std::vector<Own<Animation>> waiting;
  // Steps must be made with isAutoRun off: one that already runs has nothing waiting and is left
  // out. The whole starts at once under a new id, and it is this one that RemoveController()
  // needs, not those of the steps.
  for (Controller& step : steps)
    if (step.waiting) waiting.push_back(std::move(step.waiting));
  return start(window, sequence(std::move(waiting)), true);
}

void RemoveController(Control* window, int id) {
  needWindow(window);
  window->stop(id);
}
