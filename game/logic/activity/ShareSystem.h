#pragma once

#include "engine/core/Value.h"

enum class ShareTypeIndex { FBShare, LineShare, XinLangShare, WeiXinShare, QQShare };

// Tells others of the game, through the networks that the platform knows.
struct ShareSystem {
  static void sharePicToSianWeibo();
  static void sharePicToWXZone();
  static void sharePicToQQZone();
  // What the platform says of it: 200 when it was shared. The server thanks for the first time on each network.
  static void onShareReturn(ShareTypeIndex type, const engine::Value& outcome);
};
