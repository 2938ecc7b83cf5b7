#pragma once

#include "game/logic/text/XmlConverter.h"
#include "launch/ui/Elem.h"

// A label whose text may bear mark-up. What players typed is escaped by whoever writes it there.
class RichLabel : public RichDisplayer {
 public:
  explicit RichLabel(std::string name);
  void setTitle(std::string text) override;
  void setFont(std::string font) override;
  void setTitleColour(Colour colour) override;

 private:
  void fill();
  std::string text_;  // with its mark-up, which a title loses
};

inline Elem richLabel(std::string_view name, std::string_view font, Rect at) {
  return control<RichLabel>(name, at).inFont(font);
}
