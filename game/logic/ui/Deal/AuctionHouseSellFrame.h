#pragma once

void showAuctionHouseSellFrame(int entry);  // puts an item of that kind up for auction
