#pragma once

namespace engine {

class Gui;

// Tab goes on to the next edit of the window, and Shift+Tab, with -1, to the one before. Where nothing is written yet,
// it begins with the first one of the newest window.
void typeIntoNext(Gui& gui, int way = 1);

}  // namespace engine
