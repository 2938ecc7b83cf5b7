#pragma once

#include "game/logic/item/ItemSystem.h"

// A question about one item.
void showResolveSureFrame(int entry, const std::string& question, Handler<> yes, Handler<> no = {});
