#pragma once

void showAuctionHouseFrame();  // where players sell to each other
