#pragma once

#include "engine/draw/Geometry.h"

// Which point of an overlay lies where it is put.
enum class GuideAnchor { LeftTop, RightTop, Center, LeftBottom, RightBottom };
inline engine::Point anchorOffset(GuideAnchor anchor, engine::Size size) {
  const bool right = anchor == GuideAnchor::RightTop || anchor == GuideAnchor::RightBottom;
  const bool bottom = anchor == GuideAnchor::LeftBottom || anchor == GuideAnchor::RightBottom;
  if (anchor == GuideAnchor::Center) return {-size.w / 2, -size.h / 2};
  return {right ? -size.w : 0, bottom ? -size.h : 0};
}

// On which side of a control the guide stands, as its tables name it.
struct GuideSide {
  static constexpr auto LEFT = "left", UP = "up", RIGHT = "right", DOWN = "down";
};
