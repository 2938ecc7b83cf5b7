#pragma once

void showAuctionHouseBuyListFrame();  // the auctions in which the hero leads
