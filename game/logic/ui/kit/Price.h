#pragma once

// What things cost, and whether the hero can pay it: `if (canPay(price)) Send<C2G_BUY>(...)`. Where the player should
// think about it first, `ask(text, {&ShopFrame::send, this})` calls its answer at a yes alone, and the question ends
// with its window. control<CountPicker> chooses how many.

#include <string>
#include <vector>

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/Deal.h"
#include "rules/Prize.h"

// Money behind its pictures: of a price, what the hero is short of stands there in red.
std::string priceText(const std::vector<Prize>& price);
std::string sumText(int currency, int64_t amount, const char* sign = "");
std::string sumText(const Price& sum);  // empty for nothing
std::string sumText(const std::vector<Prize>& sums);
std::string purseText(int currency);        // all that the hero has of it
std::string needText(const Prize& needed);  // what he has of it and what it takes: "12/40"

std::string thingName(int entry);  // of an item or a pet
// "Star stone x3, 100 diamonds"; a single thing has no count.
std::string thingsText(const std::vector<Prize>& things);

bool isCovered(const std::vector<Prize>& price);  // whether the hero has all of it; tells nobody
// Whether the hero can pay all of it. When not, he is told what is short, and led to where more can be had. What else
// is short he reads there, before he pays for the first.
bool canPay(const std::vector<Prize>& price);
// The same where it is agreed that coins come first, whatever `besides` keeps him from it: `alsoShort(materials)`.
bool hasCoins(int64_t coins, const std::string& besides, std::vector<std::string> back = shownWindows());
std::string alsoShort(const std::vector<Prize>& others);  // "Also missing: Dawn ore x3"; empty while all is there
// The same where he is only told: a touch on the picture leads on.
bool hasEnough(const std::vector<Prize>& price);
// The same with a question of the window's own, which leads to more diamonds at a yes alone.
bool canPay(const std::vector<Prize>& price, const std::string& question);

// The key of what hasEnough tells; nothing while the hero has all of it.
const char* whyShort(const std::vector<Prize>& price);
WhyNot whyShortOf(const Prize& needed);  // by its name: "Not enough of this: Casting water"

void leadToMore(const Prize& missing, const std::string& besides = {});  // of what is known to be short
