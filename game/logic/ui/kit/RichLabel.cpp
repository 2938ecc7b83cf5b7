/*
 * Parses a label's text into rich runs and does so again after each change of text, font or
 * colour, since the runs take these when they are made.
 */
#include "game/logic/ui/kit/RichLabel.h"

#include "engine/Engine.h"

RichLabel::RichLabel(std::string name) : RichDisplayer(std::move(name)) { setTouches(TOUCH_NONE); }

void RichLabel::setTitle(std::string text) {
  text_ = text;
  Control::setTitle(std::move(text));
  fill();
}
void RichLabel::setFont(std::string font) {
  Control::setFont(std::move(font));
  fill();
}
void RichLabel::setTitleColour(Colour colour) {
  Control::setTitleColour(colour);
  fill();
}

void RichLabel::fill() {
  // Until a font is set, the text waits in text_; setFont() then fills.
  if (font().empty()) return;
  const Font& letters = Engine::current().fonts.named(font());
  setCentred(letters.across == Along::Centre, letters.down == Along::Centre);
  AddRdContent(*this, text_, {.defalut_font = font(), .colour = titleColour()});
}
