#pragma once

#include <string>

// Draws what the engine can do on pages of 640 x 960 and writes them as FILE.png, FILE-2.png and so on.
bool writeGallery(const std::string& file);
