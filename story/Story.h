#pragma once

#include <functional>
#include <string>

namespace story {

class Player;

struct Ending {
  std::string failure;  // what went wrong, with its line, or nothing
  std::string balance;  // what the player has won and lost since he came onto the map: "-15 Diamonds, +3 Star stone"
};
// Plays one story. tests/stories/README.md lists the words. `prepare` comes before its first line.
Ending playStory(const std::string& file, const std::string& data, const std::string& writable,
                 const std::function<void(Player&)>& prepare = {});

// Brings up a registered window in a new game or, `again`, in the one that runs: by its name alone, or as a player
// would find it, by its opening story when there is one beside the stories.
void showWindow(Player& player, const std::string& window, bool again = false);
void openWindow(Player& player, const std::string& window, const std::string& stories, bool again = false);
bool hasOpening(const std::string& window, const std::string& stories);

void playLine(Player& player, const std::string& line);  // throws what went wrong

// Opens a window as openWindow does, and writes its picture. Gives what went wrong.
std::string shoot(const std::string& window, const std::string& picture, const std::string& data,
                  const std::string& stories, const std::string& writable);

}  // namespace story
