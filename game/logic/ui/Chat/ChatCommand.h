#pragma once

#include <string>
#include <vector>

// Registers what developers type into the chat while the client runs in debug mode: "@showWindow PayFrame".
struct ChatCommand {
  struct Words : std::vector<std::string> {  // the command itself first; a missing one is empty
    int whole(size_t place) const;           // 0 when it is no number
  };
  enum Then : int {
    ENDS = 0,
    GOES_ON = 1,  // to the server, as any other line
    EMPTIES = 2,  // the line
    GOES_ON_EMPTY = GOES_ON | EMPTIES,
    CLOSES = 4 | EMPTIES,  // the window, too
  };
  ChatCommand(const char* word, Then (*run)(const Words& words, int channel));
  static Then run(const std::string& text, int channel);
};

void tellServer(int channel, const std::string& command);  // as a line of that channel, which the server obeys
