// What a control shows of itself.

#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Control.h"
#include "engine/gui/Slices.h"
#include "engine/text/RichText.h"

namespace engine {
namespace {

// Like a plain title, it begins a new line only where it says so.
void richTitle(std::vector<Sprite>& to, Engine& engine, const Font& font, const std::vector<RichRun>& runs, Size area) {
  // So wide that the width wraps no row in practice; size() and row.width then tell how much room
  // the text really takes.
  constexpr float ENDLESS = 1e5f;
  RichText text;
  text.add(runs);
  text.layOut(engine.fonts, engine.pictures, ENDLESS);
  // The block is placed down by its whole height, and each row across by its own width, so rows of
  // different length are each aligned by themselves. Rounding puts both on whole units.
  const float top = std::round(startOf(font.down, area.h, text.size().h) + font.offset.y);
  for (const RichText::Row& row : text.rows()) {
    const float left = std::round(startOf(font.across, area.w, row.width) + font.offset.x);
    for (Sprite sprite : row.sprites) {
      sprite.place.x += left;
      sprite.place.y += top;
      to.push_back(sprite);
    }
  }
}

}  // namespace

void Draw::changed() {
  if (control_) control_->changed();
}

// Digits are measured as they will be drawn. The other kinds take the size of their picture, and a
// draw without an image name uses that of its control, if it has one.
Size Draw::ownSize() const {
  Engine& engine = Engine::current();
  if (kind == Kind::Digits) return digitsSize(engine.pictures, engine.fonts, *this);
  const Region picture = engine.pictures.region(image.empty() && control_ ? control_->image() : image);
  return {float(picture.w), float(picture.h)};
}

Draw& Control::addDraw(Draw::Kind kind, std::string image, bool replace) {
  // This ends every earlier draw of the kind, so references that addDraw returned for them must
  // not be used afterwards.
  if (replace) std::erase_if(draws_, [kind](const auto& draw) { return draw->kind == kind; });
  Own<Draw> draw = make<Draw>();
  draw->kind = kind;
  draw->image = std::move(image);
  draw->control_ = this;
  changed();
  // The reference is to the draw itself and not to its slot in the list, so it outlasts later
  // additions.
  return *draws_.emplace_back(std::move(draw));
}

void Control::removeDraws() {
  draws_.clear();
  changed();
}

void Control::paint(std::vector<Sprite>& to) { paintDraws(to); }

// Sprites are appended in the order in which the draws were added, so later ones lie above earlier
// ones. Areas count from the control's own corner.
void Control::paintDraws(std::vector<Sprite>& to) {
  Engine& engine = Engine::current();
  for (const auto& draw : draws_) {
    const Rect area = draw->whole ? Rect{0, 0, place_.w, place_.h} : draw->area;
    const bool own = draw->kind == Draw::Kind::WidgetImage || draw->kind == Draw::Kind::WidgetScaled;
    // The widget kinds read the control's image at each painting, so a new image shows without
    // touching the draw.
    const std::string& image = own ? image_ : draw->image;
    switch (draw->kind) {
      case Draw::Kind::Title: {
        if (title_.empty()) break;
        Font font = engine.fonts.named(font_);
        if (draw->alignRight) font.across = Along::End;
        if (draw->alignBottom) font.down = Along::End;
        // Titles are laid out from a size alone, so the corner of the area goes into the offset: a
        // font offset of 2, a title offset of 3 and an area at 10 give 15.
        font.offset = {font.offset.x + draw->titleOffset.x + area.x, font.offset.y + draw->titleOffset.y + area.y};
        if (titleRuns_.empty())
          engine.fonts.title(to, font, title_, {area.w, area.h}, titleColour());
        else
          richTitle(to, engine, font, titleRuns_, {area.w, area.h});
        break;
      }
      case Draw::Kind::Rectangle: rectangle(to, engine.pictures, *draw, area); break;
      case Draw::Kind::Line: break;  // drawn by the screen: it may be turned
      case Draw::Kind::Digits: digits(to, engine.pictures, engine.fonts, *draw, area); break;
      case Draw::Kind::NineSlice:
      case Draw::Kind::WidgetScaled:
        if (!image.empty())
          nineSlice(to, engine.pictures.region(image, {Wanted::Use::Panel, area.w, area.h}), area, draw->colour,
                    draw->mirrored, draw->flipped);
        break;
      case Draw::Kind::Tiled:
        if (!image.empty()) tile(to, engine.pictures.region(image), area, area, draw->colour);
        break;
      case Draw::Kind::Image:
      case Draw::Kind::WidgetImage:
        if (!image.empty())
          plainImage(to, engine.pictures.region(image, {Wanted::Use::Plain, area.w, area.h}), *draw, area);
        break;
    }
  }
}

}  // namespace engine
