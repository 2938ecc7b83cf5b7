#pragma once

void showDealFrame();  // the trading centre, with a door to each of its markets
