#pragma once

#include <string>

#include "engine/core/Handler.h"

// A question about one item.
void showResolveSureFrame(int entry, const std::string& question, engine::Handler<> yes, engine::Handler<> no = {});
