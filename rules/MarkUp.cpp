/*
 * Parts tokens from the format directives right behind them by inserting TOKEN_END.
 */
#include "rules/MarkUp.h"

#include <cctype>

std::string withTokensEnded(std::string format) {
  for (size_t at = format.find('%'); at != format.npos; at = format.find('%', at + 2)) {
    size_t from = at;
    while (from > 0 && (std::isalnum(static_cast<unsigned char>(format[from - 1])) || format[from - 1] == '_')) --from;
    // In "#lime%d" from stops at 1, just behind the "#".
    if (from < at && from > 0 && format[from - 1] == '#') format.insert(at, 1, TOKEN_END);
  }
  return format;
}
