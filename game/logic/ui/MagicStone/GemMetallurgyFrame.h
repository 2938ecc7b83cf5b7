#pragma once

void showGemMetallurgyFrame(int room);  // brings a room of magic stones to its next level
