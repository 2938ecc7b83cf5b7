#pragma once

void showBHDoubleBuyFrame(int potion);  // buys one and uses it
