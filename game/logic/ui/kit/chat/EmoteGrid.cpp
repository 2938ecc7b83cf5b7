/*
 * Fills a parent control with moving emotes, nine to a row, and reports the key of the tapped one.
 * Lines below the rows and a mark behind the last touch are optional.
 */
#include "game/logic/ui/kit/chat/EmoteGrid.h"

#include "engine/Engine.h"
#include "engine/text/Emotes.h"

namespace {

constexpr int IN_ROW = 9;
constexpr float MARGIN = 4;

// The mark is 4 larger on each side, so a cell of 50 gets one of 58. It stays hidden until a face
// is pressed.
Label& addMark(Control& parent, Size cell) {
  auto& mark = parent.add<Label>(EMOTE_MARK);
  mark.addDraw(Draw::Kind::WidgetScaled);
  mark.setImage("item_slot_seled");
  mark.setSize(cell.w + 2 * MARGIN, cell.h + 2 * MARGIN);
  mark.setVisible(false);
  return mark;
}

}  // namespace

void createEmotes(Control& parent, EmoteGrid grid, Handler<int> picked) {
  Label* mark = grid.marks ? &addMark(parent, grid.cell) : nullptr;
  // Stops at the first key without pictures, so emotes must be numbered from 1 without gaps.
  for (int key = 1; picturesOf(Engine::current().pictures, emoteOf(std::to_string(key))); ++key) {
    auto& face = parent.add<AnimBox>(grid.name + std::to_string(key));
    const int number = key - 1;
    if (!grid.line.empty() && number % IN_ROW == 0) {
      const int row = number / IN_ROW + 1;
      auto& line = parent.add<Label>("line" + std::to_string(row));
      line.addDraw(Draw::Kind::Image, grid.line);
      line.setPos(0, grid.step * float(row));
      line.setSize(parent.w(), 2);
    }
    // Key 12 is number 11: row 1, column 2, so two steps right and one down from `first`.
    face.setPos(grid.first.x + grid.step * float(number % IN_ROW), grid.first.y + grid.step * float(number / IN_ROW));
    face.setSize(grid.cell.w, grid.cell.h);
    face.play(emoteOf(std::to_string(key)), true, EMOTE_PICTURE_SECONDS);
    if (mark)
      face.on(GuiEvent::MouseDown, {[mark, &face] {
                                      mark->setPos(face.x() - MARGIN, face.y() - MARGIN);
                                      mark->setVisible(true);
                                    },
                                    &parent});
    face.on(GuiEvent::Click, {[key, picked] { picked(key); }, &parent});
  }
}
