#pragma once

#include "realm/Realm.h"

namespace realm {

inline constexpr int DAYS_OF_LEADERS = 7;  // until somebody else leads in place of a player who stays away
inline constexpr int A_MONTH = 30;         // until those who live here part from him

// Whether that player has not been here for so many days. A hero without an account is gone for good, and so is whom
// the host has put out; whoever lives here never is.
bool isGone(Realm& realm, int64_t player, int days);
// Whether somebody has played that account on the day of that moment, or since. A player who has only just come does
// not count yet: what should have begun without him begins first.
bool hasPlayedSince(Realm& realm, const std::string& account, int64_t time);

// Tells a player what has been done to his hero, or for him; whoever is away reads it once he is back.
void tellHero(Realm& realm, int64_t hero, int result, std::vector<std::string> arguments);
// Tells the player a moment later, so that he first reads of what this comes along with; several such news in turn.
void tellSoon(Session& session, int result, std::vector<std::string> arguments);
bool hasNews(Session& session);  // of either kind that he has not read yet

// Tells a hero of what a crowd may do to him: of one of them by name, of several by their number, and once a minute.
void tellCounted(Realm& realm, int64_t hero, int ofOne, int ofSeveral, const std::string& who);
// Tells those who still wait for a player's answer that he has gone.
void tellAskers(Session& gone, const std::set<int64_t>& askers);

// Whether the player has not heard yet that something begins: he hears it once, also when his client connects anew.
// `which` tells apart what has the same words.
bool isNewTo(Session& session, int result, int which, int64_t beginning);
void forgetLaterBeginnings(Realm& realm);  // the clock was ahead when everybody heard of them

}  // namespace realm
