#pragma once

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

// A label whose words get smaller until all of them can be seen.
class FittedLabel : public Label {
 public:
  using Label::Label;
  void setTitle(std::string title) override;
  void setFont(std::string font) override;

 protected:
  void placed() override { fit(); }

 private:
  void fit();
  std::string largest_;  // the font that it was given
};
