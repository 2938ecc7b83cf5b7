#pragma once

class BaseWnd;

void showGemAddPowerFrame(BaseWnd& energy);  // chooses what feeds the magic stones; that window shows it
