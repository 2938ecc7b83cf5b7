/*
 * Declares the call that shows one soul type together with its icon.
 */
#pragma once

#include <string>

void showDragonSoulActivelevelFrame(const std::string& soulType, const std::string& icon);
