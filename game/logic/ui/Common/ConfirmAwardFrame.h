#pragma once

#include <string>

namespace wnd {

// The award for the first ("SHOUTONG") or a limited-time ("XIANTONG") clear of a stage.
struct ConfirmAwardFrame {
  virtual void addAwardInfo(const std::string& type, int diamonds, int stage) = 0;
};

}  // namespace wnd
