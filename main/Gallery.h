#pragma once

#include <string>

// Draws what the engine can do on pages of 640 x 960 and writes them as FILE.png and FILE-2.png. Tells what went wrong.
std::string writeGallery(const std::string& file, const std::string& bundle, const std::string& writable);

// The program's own picture, for menus and desktops.
std::string writeIcon(const std::string& file, const std::string& bundle, const std::string& writable);
