#pragma once

#include <string>

// Tells the hero of a feature that has opened, once for good. One that nothing is told of opens without a word.
void showActBtnFrame(const std::string& function);
