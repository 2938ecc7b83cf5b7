#pragma once

#include "game/net/Chat.h"
#include "realm/people/People.h"

namespace realm {

// Makes a line of the hero's words; nobody hears it before say().
ChatLine lineOf(Session& session, int channel, std::string data);
ChatLine lineOf(const Person& speaker, int channel, std::string data);
// The pets and items in the hero's words are for all to see from now on.
void noteShown(Session& session, std::string_view words);
// Everybody who is in the line's channel with the speaker; `say` sends it to them.
std::vector<Session*> hearersOf(Session& speaker, const ChatLine& line);  // with himself
void say(Session& session, const ChatLine& line);
// Whatever players say, a realm keeps it in its memory and on its disk. So these talks together keep so many lines at
// the most: what is too much the longest ones lose, from their beginning.
void keepLines(const std::vector<std::vector<ChatLine>*>& talks, size_t most);
// What a player of the realm answers to the hero's words.
std::string answerOf(Session& session, const Person& speaker, const std::string& words);
// One of the sayings for that occasion.
std::string sayingOf(std::string_view to, size_t lot = 0);
// Whether the hero may speak there; he is told why not.
bool maySpeak(Session& session, int channel);
// Whether the hero has said too much just now, or all who play from his address have said too much to the same hearers;
// he is told so. Else this line counts. `reader` is the player or the group that he writes to.
bool isTired(Session& session, int channel, int64_t reader = 0);

}  // namespace realm
