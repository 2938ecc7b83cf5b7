#pragma once

void showWeapConfirmFrame(int stage, int consume);  // sweeps a stage that takes so much stamina
