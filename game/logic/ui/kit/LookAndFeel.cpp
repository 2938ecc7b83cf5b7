// The window templates that give the screens their face: a background, a title, and a button back or to close.

#include <map>

#include "game/logic/ui/kit/LookAndFeel.h"

namespace {

constexpr auto TITLE_FONT = "ht_28_cc_stroke_saddlebrown";

struct Builder {
  Frame& window;
  float w, h;
  ElemList parts;

  void background(const std::string& image) {
    CreateElem(Elem{.index_type = LABEL, .name = "bg", .x = 0, .y = 0, .w = w, .h = h}, window, parts, nullptr);
    CreateCrossScaleImagePtr(parts.get("bg"), image);
  }
  // A strip at the upper edge with the title on it.
  void title(float width, float height) {
    const float x = (w - width) / 2;
    CreateElem(Elem{.index_type = LABEL, .name = "title_bg", .x = x, .y = 0, .w = width, .h = height}, window, parts, nullptr);
    CreateCrossScaleImagePtr(parts.get("title_bg"), "biaoTiTiao");
    CreateElem(Elem{.index_type = LABEL, .name = "title", .font = TITLE_FONT, .color = colourNamed("navajowhite"),
                    .x = x, .y = 0, .w = width, .h = height},
               window, parts, nullptr);
  }
  void button(const std::string& name, const std::string& image, Rect at) {
    CreateElem(Elem{.index_type = BUTTON, .name = name, .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{},
                    .image = image, .x = at.x, .y = at.y, .w = at.w, .h = at.h},
               window, parts, nullptr);
  }
  void area(const std::string& name, Rect at) {
    CreateElem(Elem{.index_type = PLAIN_WINDOW, .name = name, .x = at.x, .y = at.y, .w = at.w, .h = at.h}, window, parts, nullptr);
  }
  Rect inLowerRight() const { return {w - 112, h - 96, 100, 84}; }
  Rect inLowerMiddle() const { return {(w - 107) / 2, h - 104, 107, 88}; }
};

// A whole screen with a way back.
void screen(Builder& b) {
  b.background("mianBanDi");
  b.title(360, 62);
  b.button("return", "anNiuFanHui_default", b.inLowerRight());
}

void dialog(Builder& b) {
  b.background("tips");
  b.title(b.w * 0.7f, 56);
  b.button("close_btn", "anNiu6_default", b.inLowerMiddle());
}

void screenWithRegion(Builder& b) {
  screen(b);
  b.area("contrl_region", {20, 72, b.w - 40, b.h - 180});
}

void screenWithWords(Builder& b) {
  b.background("mianBanDi");
  b.title(360, 62);
  b.button("return", "anNiu7_default", {(b.w - 170) / 2, b.h - 88, 170, 77});
  CreateElem(Elem{.index_type = LABEL, .name = "return_title", .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{},
                  .titleKey = "RETURN_TITLE", .x = (b.w - 170) / 2, .y = b.h - 88, .w = 170, .h = 77},
             b.window, b.parts, nullptr);
  b.parts.get("return_title").setTouches(TOUCH_NONE);
}

void panel(Builder& b) {
  b.background("tips");
  b.button("return", "anNiu6_default", b.inLowerMiddle());
}

void landscape(Builder& b) {
  b.background("mianBanDi");
  b.area("bottom_wnd", {0, b.h - 90, b.w, 90});
  CreateCrossScaleImagePtr(b.parts.get("bottom_wnd"), "diTiao");
  b.button("return", "anNiuFanHui_default", b.inLowerRight());
}

struct Template {
  Size size;  // when the caller gives none
  void (*build)(Builder&);
};

const std::map<std::string, Template> TEMPLATES = {
    {"Wnd/template05", {{640, 960}, screenWithRegion}}, {"Wnd/template06", {{550, 400}, panel}},
    {"Wnd/template10", {{960, 640}, landscape}},        {"Wnd/template12", {{640, 960}, screen}},
    {"Wnd/template13", {{640, 960}, screen}},           {"Wnd/template14", {{640, 800}, screenWithWords}},
    {"Wnd/template15", {{520, 430}, dialog}},           {"Frame/TransFrame", {{640, 960}, [](Builder&) {}}},
};

}  // namespace

ElemList decorateWindow(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place) {
  const auto found = TEMPLATES.find(lookAndFeel);
  if (found == TEMPLATES.end()) throw Fault("no window template " + lookAndFeel);
  const Rect at = place.value_or(Rect{0, 0, found->second.size.w, found->second.size.h});
  window.setPos(at.x, at.y);
  window.setSize(at.w, at.h);
  Builder builder{window, at.w, at.h, {}};
  found->second.build(builder);
  return builder.parts;
}
