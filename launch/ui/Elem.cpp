/*
 * Builds the rows of a window's table. A free function such as label() or button() starts a row
 * through rowOf() or control(), and the chained methods then fill in its special fields. They work
 * on a temporary and hand the same one on, so a chain makes no copies between its links. A row is
 * only data: no control comes into being here, not even for a kind with its own `make`, which is
 * merely stored.
 */
#include "launch/ui/Elem.h"

#include "engine/core/Log.h"
#include "launch/ui/TabRow.h"
#include "launch/ui/TickBox.h"

// The counterpart of the `extern template` in the header, which keeps other units from
// instantiating the vector themselves; without this line they would not link.
template class std::vector<Elem>;

namespace {

// Field and Value are separate types so that a string_view can be assigned straight to a
// std::string or to an optional one.
template <class Field, class Value>
Elem&& with(Elem& elem, Field Elem::* field, const Value& value) {
  elem.*field = value;
  return std::move(elem);
}

}  // namespace

// Defaulted here and not in the header, so the code that copies and destroys all these strings is
// generated in this unit alone.
Elem::Elem() = default;
Elem::Elem(const Elem&) = default;
Elem::Elem(Elem&&) noexcept = default;
Elem& Elem::operator=(const Elem&) = default;
Elem& Elem::operator=(Elem&&) noexcept = default;
Elem::~Elem() = default;

Elem&& Elem::in(std::string_view element) && { return with(*this, &Elem::parent, element); }
Elem&& Elem::says(std::string_view key) && { return with(*this, &Elem::titleKey, key); }
Elem&& Elem::says(std::string_view key, std::string_view font) && { return std::move(*this).inFont(font).says(key); }
Elem&& Elem::text(std::string_view words) && { return with(*this, &Elem::title, words); }
Elem&& Elem::text(std::string_view words, std::string_view font) && {
  return std::move(*this).inFont(font).text(words);
}
Elem&& Elem::inFont(std::string_view fontName) && { return with(*this, &Elem::font, fontName); }
// An unknown name is only logged; the row still gets whatever colourNamed() returns for it.
Elem&& Elem::colour(std::string_view colourName) && {
  if (!engine::findColour(colourName))
    engine::log(engine::LogLevel::Error, "there is no colour " + std::string(colourName));
  return with(*this, &Elem::color, colourNamed(colourName));
}
Elem&& Elem::fits() && { return with(*this, &Elem::isFitted, true); }
Elem&& Elem::hints(std::string_view key) && { return with(*this, &Elem::hintKey, key); }
Elem&& Elem::onPicture(std::string_view picture) && { return with(*this, &Elem::image, picture); }
Elem&& Elem::onPanel(std::string_view panel) && { return with(*this, &Elem::scale_image, panel); }
Elem&& Elem::filled(Colour colour) && { return with(*this, &Elem::rect_color, colour); }
Elem&& Elem::untouched() && { return with(*this, &Elem::messageFlag, TOUCH_NONE); }
Elem&& Elem::of(std::string_view tabAbove) && { return with(*this, &Elem::tab, tabAbove); }
Elem&& Elem::called(std::vector<std::string> names) && { return with(*this, &Elem::tabNames, names); }
// The count and the line length are kept apart: repeated(10, 5, step) asks for ten controls in
// lines of five.
Elem&& Elem::repeated(int count, int perLine_, Point step_) && {
  times = count;
  perLine = perLine_;
  return with(*this, &Elem::step, step_);
}
// With linesAcross off, the number stored in perLine is the length of a column.
Elem&& Elem::repeatedDown(int count, int perColumn, Point step_) && {
  linesAcross = false;
  return std::move(*this).repeated(count, perColumn, step_);
}
// A row has room for one event. A second on() replaces the first, including the MOUSE_UP that
// button() sets.
Elem&& Elem::on(GuiEvent event, OnEvent hear) && {
  event_name = event;
  return with(*this, &Elem::fun_index, hear);
}

// Sets x even from an empty Rect, as tab() passes it, so a row from here always counts as placed.
Elem rowOf(ControlKind kind, std::string_view name, Rect at) {
  Elem elem;
  elem.index_type = kind;
  elem.name = name;
  elem.x = at.x;
  elem.y = at.y;
  elem.w = at.w;
  elem.h = at.h;
  return elem;
}

// The chain ends in a reference to the temporary of rowOf(); returning by value moves the row out
// before that temporary dies.
Elem label(std::string_view name, std::string_view font, Rect at) { return rowOf(LABEL, name, at).inFont(font); }
Elem picture(std::string_view name, std::string_view image, Rect at) { return rowOf(LABEL, name, at).onPicture(image); }
Elem panel(std::string_view name, std::string_view image, Rect at) { return rowOf(LABEL, name, at).onPanel(image); }
Elem button(std::string_view name, std::string_view image, Rect at, Elem::OnEvent press) {
  return rowOf(BUTTON, name, at).inFont("ht_20_cc_stroke").onPicture(image).on(MOUSE_UP, press);
}
Elem checkBox(std::string_view name, std::string_view image, Rect at) {
  return rowOf(CHECK_BOX, name, at).inFont("ht_20_cc").onPicture(image);
}
Elem tickBox(std::string_view name, Rect at) { return control<TickBox>(name, at).inFont("ht_22_lc"); }
Elem edit(std::string_view name, std::string_view font, Rect at) { return rowOf(EDIT, name, at).inFont(font); }
Elem richText(std::string_view name, Rect at) { return rowOf(RICH_DISPLAYER, name, at); }
Elem area(std::string_view name, Rect at) { return rowOf(PLAIN_WINDOW, name, at); }
Elem clip(std::string_view name, Rect at) { return rowOf(MINI_FRAME_WINDOW, name, at); }
Elem scroll(std::string_view name, Rect at) { return rowOf(SCROLL_WIDGET, name, at); }
Elem pages(std::string_view name, Rect at) { return rowOf(PAGE_WIDGET, name, at); }
Elem figure(std::string_view name, Rect at) { return rowOf(ACTOR_VIEWER, name, at); }
Elem slider(std::string_view name, Rect at, Elem::OnEvent moved) {
  return rowOf(SLIDER, name, at).on(SLIDER_MOVE, moved);
}
Elem tab(std::string_view name, Elem::OnEvent changed) { return rowOf(TAB, name, {}).on(CHECK_CHANGE, changed); }
// No chained method sets titleKeys, so the row gets a name first and the keys are moved in
// afterwards.
Elem tabs(std::string_view name, Rect at, std::vector<std::string> titleKeys, Elem::OnEvent changed) {
  Elem elem = control<TabRow>(name, at).on(CHECK_CHANGE, changed);
  elem.titleKeys = std::move(titleKeys);
  return elem;
}
