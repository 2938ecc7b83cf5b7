#pragma once

#include <cstdint>

// The sum of all that a client and its realm must agree on: messages, rules and tables.
extern const char* const BUILD;
// When this version was made, in seconds: no earlier day can be today.
extern const int64_t MADE_AT;
