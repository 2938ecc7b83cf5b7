#pragma once

#include <vector>

#include "launch/framework/Fields.h"

// What changes hands in a fight between two players on the map. All counts are the hero's: below 0 he has lost them.
struct FieldPk {
  int32_t piece = 0, pieceCount = 0;     // debris
  int32_t ticket = 0;                    // tokens
  int32_t bigCount = 0, smallCount = 0;  // statues of the light temple
  int32_t status = 0, targetStatus = 0;  // bits of opStatusType
  struct CampGain {
    int32_t points = 0, coins = 0;
    FIELDS(points, coins)
  };
  CampGain ownCamp, targetCamp;  // what the camp war gives to each
  FIELDS(piece, pieceCount, ticket, bigCount, smallCount, status, targetStatus, ownCamp, targetCamp)
};
