// The window templates that give the screens their face: a background, a title, and a button back or to close.

#include "game/logic/ui/kit/LookAndFeel.h"

#include <map>

#include "engine/draw/Motifs.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/WndPlace.h"

namespace {

constexpr auto BUTTON_FONT = "ht_24_cc_stroke_saddlebrown", WORDS_BELOW = "ht_18_cc_stroke_Y31";

struct Builder {
  Frame& window;
  float w, h;
  ElemList parts;

  void add(Elem part) { CreateElem({std::move(part)}, window, parts, nullptr); }
  // The light lies on the ground, and low on the wall one sees what stands there, in the wall's own colour. A picture
  // that a window gives to `bg` covers all but the rim.
  void ground(std::string_view tiles, Colour dye, const std::string& place = {}) {
    constexpr float HEAD = 170, VIEW = 480;
    add(panel("bg", "", {0, 0, w, h}));
    Control& ground = parts.get("bg");
    ground.removeDraws();
    ground.addDraw(Draw::Kind::Tiled, std::string(tiles)).colour = dye;
    ground.addDraw(Draw::Kind::Image, "place_light");
    if (!place.empty() && h > HEAD + VIEW) {
      const auto bright = [](uint8_t part) { return uint8_t(std::min(255, part * 9 / 5)); };
      Draw& view = *CreateNormalImagePtr(ground, "place_view_" + place, Rect{0, h - VIEW, w, VIEW});
      view.colour = {bright(dye.r), bright(dye.g), bright(dye.b), 145};
      view.mirrored = seedOf(window.name()) % 2;
    }
    if (!place.empty()) CreateNormalImagePtr(ground, "place_head_" + place, Rect{0, 0, w, HEAD});
    ground.addDraw(Draw::Kind::WidgetScaled);
    ground.addDraw(Draw::Kind::NineSlice, "place_rim");
  }
  void screenGround() {
    const WndPlace& place = placeOf(window.name());
    ground(place.ground, place.dye, std::string(place.name));
  }
  void boxGround() { ground("place_ground_planks", {80, 51, 34, 255}); }
  // A strip at the upper edge with the title on it.
  void title(float width, float height) {
    const Rect at{(w - width) / 2, 0, width, height};
    add(panel("title_bg", "biaoTiTiao", at));
    add(heading(at));
  }
  // The same without the strip: not every window writes there.
  void plainTitle() { add(heading({0, 8, w, 48})); }
  static Elem heading(Rect at) {
    constexpr float EDGE = 24;  // its sides slant
    return label("title", "ht_28_cc_stroke_saddlebrown", {at.x + EDGE, at.y, at.w - 2 * EDGE, at.h})
        .colour("navajowhite")
        .fits();
  }
  void button(const std::string& name, const std::string& image, Rect at) {
    add(::button(name, image, at).inFont(BUTTON_FONT));
  }
  void wayBack() { add(::button("return", "anNiuFanHui_default", {w - 112, h - 96, 100, 84}).inFont(WORDS_BELOW)); }
  Control& namedWayBack() {  // with a plate for its words
    Control& back = parts.get("return");
    back.setImage("anNiuFanHui_named_default");
    return back;
  }
  Rect inLowerMiddle() const { return {(w - 107) / 2, h - 104, 107, 88}; }
};

// A whole screen with a way back.
void screen(Builder& b) {
  b.screenGround();
  b.title(360, 62);
  b.wayBack();
}

// The same with words at the way back: what the main menu leads to.
void hub(Builder& b) {
  screen(b);
  b.namedWayBack().setTitle(Localize_cns("RETURN_TITLE"));
}

// The same, but the words at the way back are a part of their own.
void market(Builder& b) {
  screen(b);
  const Rect back = b.namedWayBack().place();
  b.add(label("return_title", WORDS_BELOW, back).says("RETURN_TITLE").untouched());
}

// A screen with a region of its own for what stands on it.
void activity(Builder& b) {
  screen(b);
  b.add(area("contrl_region", {20, 72, b.w - 40, b.h - 180}));
}

// A scene with a bar at its foot.
void scene(Builder& b) {
  b.screenGround();
  b.add(area("bottom_wnd", {0, b.h - 90, b.w, 90}).onPanel("diTiao"));
  b.title(360, 62);
  b.wayBack();
  b.namedWayBack().setTitle(Localize_cns("BUTTON_CLOSE"));
}

void dialog(Builder& b) {
  b.boxGround();
  b.title(b.w * 0.7f, 56);
  b.button("close_btn", "anNiu6_default", b.inLowerMiddle());
}

void plate(Builder& b) {
  b.boxGround();
  b.plainTitle();
  b.button("return", "anNiu6_default", b.inLowerMiddle());
}

struct Template {
  Size size;  // when the caller gives none
  Layer layer;
  void (*build)(Builder&);
};

const std::map<std::string, Template> TEMPLATES = {
    {"Wnd/template05", {{640, 960}, Layer::Ordinary, activity}},
    {"Wnd/template06", {{550, 380}, Layer::Modal, plate}},
    {"Wnd/template10", {{960, 640}, Layer::Top, scene}},
    {"Wnd/template12", {{640, 960}, Layer::Top, hub}},
    {"Wnd/template13", {{640, 960}, Layer::Ordinary, screen}},
    {"Wnd/template14", {{640, 800}, Layer::Top, market}},
    {"Wnd/template15", {{520, 431}, Layer::Modal, dialog}},
    {"Frame/TransFrame", {{640, 960}, Layer::Ordinary, [](Builder&) {}}},
};

}  // namespace

ElemList decorateWindow(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place) {
  const auto found = TEMPLATES.find(lookAndFeel);
  if (found == TEMPLATES.end()) throw Fault("no window template " + lookAndFeel);
  const Rect at = place.value_or(Rect{0, 0, found->second.size.w, found->second.size.h});
  window.setPos(at.x, at.y);
  window.setSize(at.w, at.h);
  window.setLayer(found->second.layer);
  Builder builder{window, at.w, at.h, {}};
  found->second.build(builder);
  return builder.parts;
}
