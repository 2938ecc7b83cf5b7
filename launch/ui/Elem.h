#pragma once

// The controls of a window as a table that reads like its screen. A row says what it is, how it looks and where it is,
// and then what is special about it:
//
//   panel("card", "tips", {20, 80, 600, 310}),
//   label("name", "ht_24_lc", {20, 52, 280, 30}).in("card").colour("gold"),
//   button("buy", "anNiu2_default", {210, 862, 220, 78}, &ShopFrame::onBuy).says("BUY"),
//   control<ItemIcon>("prize", {20, 400, 96, 96}).repeated(10, 5, {110, 110}).on(MOUSE_UP, &ShopFrame::onPrize),

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

enum ControlKind : int {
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
  THUMB,
  SCROLL_BAR,
  LIST_BOX,
  TREE,
  DROP_MENU,
  MULTI_LINE_EDIT,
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

  std::string tab;                               // the tab that ties this check box to others
  std::vector<std::string> titleKeys, tabNames;  // of a row of tabs

  // A row for many equal controls: "slot" becomes "slot1", "slot2" and so on, `perLine` side by side. What is in "slot"
  // stands in each of them. A `#` in its picture or its text's key is its number, and its events tell which it is, from
  // 0 on, as their index.
  int times = 0, perLine = 0;
  bool linesAcross = true;
  bool isFitted = false;  // a label
  Point step;

  // Image tables.
  std::optional<float> spaceX, spaceY;
  float startX = 0, startY = 0, boxW = 0, boxH = 0;
  int countR = 0, countC = 0;

  Elem();
  Elem(const Elem&);
  Elem(Elem&&) noexcept;
  Elem& operator=(const Elem&);
  Elem& operator=(Elem&&) noexcept;
  ~Elem();

  // --- what is special about a row
  Elem&& in(std::string_view element) &&;
  // A text's key. Some windows set blanks around its words: they stand where the artists have put them.
  Elem&& says(std::string_view key) &&;
  Elem&& says(std::string_view key, std::string_view inFont) &&;
  Elem&& text(std::string_view words) &&;
  Elem&& text(std::string_view words, std::string_view inFont) &&;
  Elem&& inFont(std::string_view fontName) &&;
  Elem&& colour(std::string_view colourName) &&;
  Elem&& fits() &&;  // a label's words get smaller until they do: for names that players choose
  Elem&& hints(std::string_view key) &&;
  Elem&& onPicture(std::string_view picture) &&;  // lies before it
  Elem&& onPanel(std::string_view panel) &&;
  Elem&& filled(Colour colour) &&;
  Elem&& untouched() &&;                             // touches go to what lies beneath
  Elem&& of(std::string_view tabAbove) &&;           // a check box, one of several that exclude each other
  Elem&& called(std::vector<std::string> names) &&;  // the tabs of a row, each by a name of its own
  Elem&& repeated(int count, int perLine, Point step) &&;
  Elem&& repeatedDown(int count, int perColumn, Point step) &&;  // the first ones stand one below the other
  Elem&& on(GuiEvent event, OnEvent hear) &&;
};
using ElemTable = std::vector<Elem>;
extern template class std::vector<Elem>;

// --- the rows

Elem rowOf(ControlKind kind, std::string_view name, Rect at);
Elem label(std::string_view name, std::string_view font, Rect at);
Elem picture(std::string_view name, std::string_view image, Rect at);
Elem panel(std::string_view name, std::string_view image, Rect at);  // a picture stretched with its corners kept
Elem button(std::string_view name, std::string_view image, Rect at, Elem::OnEvent press = {});
Elem checkBox(std::string_view name, std::string_view image, Rect at);
Elem tickBox(std::string_view name, Rect at);  // as high as its box, with room for its words beside it
Elem edit(std::string_view name, std::string_view font, Rect at);
Elem richText(std::string_view name, Rect at);
Elem area(std::string_view name, Rect at);  // holds others
Elem clip(std::string_view name, Rect at);  // and cuts them
Elem scroll(std::string_view name, Rect at);
Elem pages(std::string_view name, Rect at);
Elem figure(std::string_view name, Rect at);
Elem slider(std::string_view name, Rect at, Elem::OnEvent moved);
Elem tab(std::string_view name, Elem::OnEvent changed = {});  // ties check boxes together; nothing to be seen
// A TabRow. Its tabs are called after it: those of "menu" are "menu1", "menu2" and so on.
Elem tabs(std::string_view name, Rect at, std::vector<std::string> titleKeys, Elem::OnEvent changed);
// A kind that the game made itself: control<ItemIcon>("prize", {20, 20, 96, 96}).
template <class T>
Elem control(std::string_view name, Rect at) {
  Elem elem = rowOf(NO_KIND, name, at);
  elem.make = [](const std::string& called) -> Own<Control> { return engine::make<T>(called); };
  return elem;
}
