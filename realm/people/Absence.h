#pragma once

#include "realm/Realm.h"

namespace realm {

inline constexpr int DAYS_OF_LEADERS = 7;  // until somebody else leads in place of a player who stays away

// Whether that player has not been here for so many days. A hero without an account is gone for good, and so is whom
// the host has put out; whoever lives here never is.
bool isGone(Realm& realm, int64_t player, int days);
// Whether somebody has played that account on the day of that moment, or since. Whoever has only just come has not yet:
// what should have begun without him begins first.
bool hasPlayedSince(Realm& realm, const std::string& account, int64_t time);

// Tells a player what has been done to his hero, or for him; whoever is away reads it once he is back.
void tellHero(Realm& realm, int64_t hero, int result, std::vector<std::string> arguments);
// Tells him what comes along with other things, once he has read of those; several such news in turn.
void tellSoon(Session& session, int result, std::vector<std::string> arguments);
bool hasNews(Session& session);  // of either kind that he has not read yet

// The same for what a crowd may do to him: he hears of one of them by name, of several by their number, and once a
// minute.
void tellCounted(Realm& realm, int64_t hero, int ofOne, int ofSeveral, const std::string& who);
// He goes: whoever still waits for his answer hears that he has gone.
void tellAskers(Session& gone, const std::set<int64_t>& askers);

// What begins for him he hears once, also when his client connects anew meanwhile: false for a beginning that he knows.
// `which` tells apart what has the same words.
bool isNewTo(Session& session, int result, int which, int64_t beginning);
void forgetLaterBeginnings(Realm& realm);  // the clock was ahead when everybody heard of them

}  // namespace realm
