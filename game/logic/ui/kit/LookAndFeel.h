/*
 * Declares the function that dresses a window by its template's name.
 */
#pragma once

#include "launch/ui/ui_util.h"

ElemList decorateWindow(const std::string& lookAndFeel, Frame& window, std::optional<Rect> place);
