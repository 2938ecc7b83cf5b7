#pragma once

#include "launch/ui/TabRow.h"

// Tabs on two cords, with their titles on the board below; for rows that are 72 high.
inline constexpr TabRow::Look HANGING_TABS{"beibaoGuaBiaoQian", "ht_24_cc_stroke_saddlebrown_Y10",
                                           "ht_24_cc_stroke_ublack_Y10", "white"};
