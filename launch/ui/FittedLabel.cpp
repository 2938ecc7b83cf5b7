/*
 * Fits words to the label's width by starting from the given font at each change of words, font or
 * place, so they can grow again, and taking off one size at a time.
 */
#include "launch/ui/FittedLabel.h"

#include "engine/Engine.h"
#include "engine/text/FontSize.h"

void FittedLabel::setTitle(std::string title) {
  Label::setTitle(std::move(title));
  fit();
}

void FittedLabel::setFont(std::string font) {
  largest_ = std::move(font);
  fit();
}

void FittedLabel::fit() {
  constexpr float READABLE = 12;
  Fonts& fonts = Engine::current().fonts;
  Font font = fonts.named(largest_);
  const float room = w() - std::abs(font.offset.x) - 2 * font.stroke;
  const float smallest = isChosen_ ? READABLE : std::max(READABLE, font.size * 2 / 3);
  while (w() > 0 && font.size > smallest && fonts.width(font, title()) > room) --font.size;
  // Goes to the base class: the own setFont() would take the reduced font for the largest and call
  // fit() again.
  Label::setFont(engine::inSize(largest_, int(font.size)));
}
