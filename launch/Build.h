#pragma once

// The sum of all that a client and its realm must agree on: messages, rules and tables.
extern const char* const BUILD;
