#pragma once

#include <cstdint>
#include <string>

void showElemGemBesetFrame();  // sets an element stone into a weapon; both are chosen there
void chooseElemGemWeapon(int64_t id);
void chooseElemGem(const std::string& uId);
