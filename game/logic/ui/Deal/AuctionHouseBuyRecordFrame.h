#pragma once

void showAuctionHouseBuyRecordFrame();  // what has come of the hero's auctions, and who has bid in them
