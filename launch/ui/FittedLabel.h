#pragma once

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

// A label whose words get smaller until all of them can be seen: names that players choose as small as can be read, all
// others by a third at most, for languages that need more room.
class FittedLabel : public Label {
 public:
  explicit FittedLabel(std::string name, bool isChosen = true) : Label(std::move(name)), isChosen_(isChosen) {}
  void setTitle(std::string title) override;
  void setFont(std::string font) override;

 protected:
  void placed() override { fit(); }

 private:
  void fit();
  std::string largest_;  // the font that it was given
  const bool isChosen_;
};
