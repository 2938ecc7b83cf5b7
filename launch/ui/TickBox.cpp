/*
 * Draws a check box as a square picture as high as the control, with the title beside it; at a
 * height of 50 the words begin at 59 and take the remaining width.
 */
#include "launch/ui/TickBox.h"

#include "engine/draw/Pictures.h"
#include "engine/gui/Gui.h"

TickBox::TickBox(std::string name) : CheckBox(std::move(name)) {
  setImage("gouxuan_tab");
  setFont("ht_22_lc");
}

void TickBox::paint(std::vector<Sprite>& to) {
  Engine& engine = Engine::current();
  const float side = h(), words = side * 1.18f;
  to.push_back({{0, 0, side, side}, engine.pictures.region(stateImage(), {Wanted::Use::Button, side, side})});
  Font font = engine.fonts.named(this->font());
  font.offset.x += words;
  engine.fonts.title(to, font, title(), {w() - words, h()}, titleColour());
}
