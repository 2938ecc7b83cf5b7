/*
 * Lets other windows open the black market without knowing its class.
 */
#pragma once

void showBlackMarketFrame();
