#pragma once

#include "game/net/Auction.h"

void showAuctionHouseBuyFrame(const AuctionRecord& auction);  // bids on it as it stands now
