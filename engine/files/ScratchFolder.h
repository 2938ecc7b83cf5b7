#pragma once

#include <filesystem>
#include <random>
#include <string>

namespace engine {

// A new place for what a client writes that nobody keeps; it goes with this object.
struct ScratchFolder {
  ScratchFolder() {
    std::random_device dice;
    do path = (std::filesystem::temp_directory_path() / ("sixfold-" + std::to_string(dice()))).string() + "/";
    while (!std::filesystem::create_directory(path));
  }
  ~ScratchFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
  }
  ScratchFolder(const ScratchFolder&) = delete;
  std::string path;  // ends with a separator
};

}  // namespace engine
