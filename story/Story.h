#pragma once

#include <string>

namespace story {

// Plays one story; gives what went wrong, with its line, or nothing. tests/stories/README.md lists the words.
std::string playStory(const std::string& file, const std::string& data, const std::string& writable);

// Opens a registered window as a player would find it, playing the opening story beside it if there is one, and writes
// its picture. Gives what went wrong.
std::string shoot(const std::string& window, const std::string& picture, const std::string& data,
                  const std::string& stories, const std::string& writable);

}  // namespace story
