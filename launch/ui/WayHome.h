#pragma once

#include "launch/ui/Elem.h"

inline constexpr Rect WAY_HOME{125, 635, 390, 40};  // on the launcher's screens, and below each question there
inline Rect wayHomeBelow(const Control& question) {
  return {WAY_HOME.x - question.x(), WAY_HOME.y - question.y(), WAY_HOME.w, WAY_HOME.h};
}

// Leads from one realm to another. Neither its letters nor what lies below them come from a host, who could make them
// one colour; its words are a `shippedText`.
inline ElemTable wayHome(const std::string& name, const std::string& words, Rect at, Elem::OnEvent press) {
  return {area(name + "_plate", at).filled({40, 24, 16, 255}),
          button(name, "", at, press).text(words, "ht_20_cc_stroke_system").colour("gold")};
}
