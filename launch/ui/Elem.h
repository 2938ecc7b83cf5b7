#pragma once

// The controls of a window as a table that reads like its screen. A row says what it is, how it looks and where it is,
// and then what is special about it:
//
//   panel("card", "tips", {20, 80, 600, 310}),
//   label("name", "ht_24_lc", {20, 52, 280, 30}).in("card").colour("gold"),
//   button("buy", "anNiu2_default", {210, 862, 220, 78}, &ShopFrame::onBuy).says("BUY"),

#include <optional>
#include <string>
#include <vector>

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

enum ControlKind {
  NO_KIND,
  BUTTON,
  CHECK_BOX,
  LABEL,
  EDIT,
  RADIO_BOX,
  RICH_DISPLAYER,
  PLAIN_WINDOW,
  IMAGE_BOX,
  IMAGE_TABLE,
  MINI_FRAME_WINDOW,
  TAB,
  ANIM_BOX,
  ACTOR_VIEWER,
  SCROLL_WIDGET,
  PAGE_WIDGET,
  SLIDER,
};

inline constexpr GuiEvent MOUSE_UP = GuiEvent::MouseUp, MOUSE_DOWN = GuiEvent::MouseDown, CLICK = GuiEvent::Click,
                          LONG_PRESS = GuiEvent::LongPress, CHAR_INPUT = GuiEvent::CharInput,
                          CHECK_CHANGE = GuiEvent::CheckChange, SLIDER_MOVE = GuiEvent::SliderMove,
                          PAGE_CHANGE = GuiEvent::PageChange, SCROLL_CHANGE = GuiEvent::ScrollChange,
                          LINK = GuiEvent::Link, ANIMATION_END = GuiEvent::AnimationEnd;

// One control of a window. Whatever is left out keeps the default of its kind.
struct Elem {
  using OnEvent = Method<const GuiArgs&>;

  ControlKind index_type = NO_KIND;
  std::string name;
  Own<Control> (*make)(const std::string& name) = nullptr;  // a kind that the game made itself
  std::string parent;  // an element that stands earlier, or a part of the window's template

  std::optional<std::string> font, title, hint;
  std::optional<Colour> color;
  std::string titleKey, hintKey;  // of texts; a key wins over the plain text

  std::optional<std::string> image;
  std::optional<std::string> scale_image;  // stretched with its corners kept
  std::optional<bool> bAdapteWindow;
  std::optional<Colour> rect_color, TitleColor;
  std::string anim_name;

  std::optional<float> x;  // without it the control keeps its default place and size
  float y = 0, w = 0, h = 0;

  GuiEvent event_name = GuiEvent::None;
  OnEvent fun_index;
  Object* help = nullptr;  // whose method it is, when not the window's own
  std::optional<unsigned> messageFlag;

  // Image tables.
  std::optional<float> spaceX, spaceY;
  float startX = 0, startY = 0, boxW = 0, boxH = 0;
  int countR = 0, countC = 0;

  // --- what is special about a row
  Elem&& in(std::string element) && { return with(&Elem::parent, std::move(element)); }
  Elem&& says(std::string key) && { return with(&Elem::titleKey, std::move(key)); }  // a text's
  Elem&& says(std::string key, std::string inFont) && { return std::move(*this).inFont(inFont).says(std::move(key)); }
  Elem&& text(std::string words) && { return with(&Elem::title, std::move(words)); }
  Elem&& text(std::string words, std::string inFont) && {
    return std::move(*this).inFont(std::move(inFont)).text(std::move(words));
  }
  Elem&& inFont(std::string fontName) && { return with(&Elem::font, std::move(fontName)); }
  Elem&& colour(std::string_view colourName) && { return with(&Elem::color, colourNamed(colourName)); }
  Elem&& hints(std::string key) && { return with(&Elem::hintKey, std::move(key)); }
  Elem&& onPicture(std::string picture) && { return with(&Elem::image, std::move(picture)); }  // lies before it
  Elem&& onPanel(std::string panel) && { return with(&Elem::scale_image, std::move(panel)); }
  Elem&& filled(Colour colour) && { return with(&Elem::rect_color, colour); }
  Elem&& untouched() && { return with(&Elem::messageFlag, unsigned(TOUCH_NONE)); }  // touches go to what lies beneath
  Elem&& on(GuiEvent event, OnEvent hear) && {
    event_name = event;
    return with(&Elem::fun_index, hear);
  }

 private:
  template <class Field, class Value>
  Elem&& with(Field Elem::*field, Value value) {
    this->*field = std::move(value);
    return std::move(*this);
  }
};
using ElemTable = std::vector<Elem>;

// --- the rows

inline Elem rowOf(ControlKind kind, std::string name, Rect at) {
  Elem elem;
  elem.index_type = kind;
  elem.name = std::move(name);
  elem.x = at.x;
  elem.y = at.y;
  elem.w = at.w;
  elem.h = at.h;
  return elem;
}

inline Elem label(std::string name, std::string font, Rect at) {
  return rowOf(LABEL, std::move(name), at).inFont(std::move(font));
}
inline Elem picture(std::string name, std::string image, Rect at) {
  return rowOf(LABEL, std::move(name), at).onPicture(std::move(image));
}
inline Elem panel(std::string name, std::string image, Rect at) {  // a picture stretched with its corners kept
  return rowOf(LABEL, std::move(name), at).onPanel(std::move(image));
}
inline Elem button(std::string name, std::string image, Rect at, Elem::OnEvent press = {}) {
  return rowOf(BUTTON, std::move(name), at).onPicture(std::move(image)).inFont("ht_24_cc_stroke").on(MOUSE_UP, press);
}
inline Elem checkBox(std::string name, std::string image, Rect at) {
  return rowOf(CHECK_BOX, std::move(name), at).onPicture(std::move(image)).inFont("ht_20_cc_stroke");
}
inline Elem edit(std::string name, std::string font, Rect at) {
  return rowOf(EDIT, std::move(name), at).inFont(std::move(font));
}
inline Elem richText(std::string name, Rect at) { return rowOf(RICH_DISPLAYER, std::move(name), at); }
inline Elem area(std::string name, Rect at) { return rowOf(PLAIN_WINDOW, std::move(name), at); }       // holds others
inline Elem clip(std::string name, Rect at) { return rowOf(MINI_FRAME_WINDOW, std::move(name), at); }  // and cuts them
inline Elem scroll(std::string name, Rect at) { return rowOf(SCROLL_WIDGET, std::move(name), at); }
inline Elem pages(std::string name, Rect at) { return rowOf(PAGE_WIDGET, std::move(name), at); }
inline Elem figure(std::string name, Rect at) { return rowOf(ACTOR_VIEWER, std::move(name), at); }
inline Elem slider(std::string name, Rect at, Elem::OnEvent moved) {
  return rowOf(SLIDER, std::move(name), at).on(SLIDER_MOVE, moved);
}
inline Elem tab(std::string name, Elem::OnEvent changed = {}) {  // ties check boxes together; nothing to be seen
  return rowOf(TAB, std::move(name), {}).on(CHECK_CHANGE, changed);
}
// A kind that the game made itself: control<ItemIcon>("prize", {20, 20, 96, 96}).
template <class T>
Elem control(std::string name, Rect at) {
  Elem elem = rowOf(NO_KIND, std::move(name), at);
  elem.make = [](const std::string& called) -> Own<Control> { return engine::make<T>(called); };
  return elem;
}
