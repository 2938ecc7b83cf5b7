#pragma once

void showChunFenHouseFrame();  // the cards of the festival that is held, or the word that it is over
