#pragma once

#include <cstdint>
#include <string>

// A number that fits where there is little room: 9500, "10k", "12.5k", "3M". What is dropped is never rounded up.
std::string shortNumber(int64_t number);
std::string amountText(int64_t amount);  // of a thing: "x10", "x10k"
