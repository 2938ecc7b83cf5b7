#pragma once

void showGoodBuyFrame();          // what the market sells
void buyAtMarket(int itemEntry);  // asks how many of this one, as soon as the market has named its price
