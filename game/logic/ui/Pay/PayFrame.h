#pragma once

#include <string>

// Where diamonds are bought.
void showPayFrame();
std::string vipProgress();  // the VIP level that the hero has, and what is missing to the next
