#pragma once

void showTimeBoxLottoMultFrame(int board, int price);  // what several turns of the wheel bring, as soon as it comes
