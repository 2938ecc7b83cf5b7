/*
 * Shortens numbers and amounts for display, counting in whole tenths of a unit.
 */
#include "game/logic/text/Numbers.h"

#include "engine/core/Format.h"

std::string shortNumber(int64_t number) {
  constexpr int64_t THOUSAND = 1000, MILLION = 1000000;
  if (number < 10 * THOUSAND) return std::to_string(number);
  // Integer division cuts: 12599 gives 125 tenths, "12.5k"; 123456 gives 1234, "123k".
  const int64_t unit = number < MILLION ? THOUSAND : MILLION, tenths = number * 10 / unit;
  return engine::format("%g", tenths < 1000 ? double(tenths) / 10 : double(tenths / 10)) +
         (unit == MILLION ? "M" : "k");
}

std::string amountText(int64_t amount) { return "x" + shortNumber(amount); }
