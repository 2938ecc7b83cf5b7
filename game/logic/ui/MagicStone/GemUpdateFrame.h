#pragma once

void showGemUpdateFrame();  // the rooms of the magic stones; their levels are there
