#pragma once

void showLuckLotteryAwardFrame();  // what the lucky numbers are worth
