#include "engine/files/DataFolder.h"

#include <filesystem>

#include "engine/device/Disk.h"

// Beside the program, where packages put it, or in the checkout that it was built from.
const std::string& engine::dataFolder() {
  static const std::string folder = [] {
    const std::filesystem::path program = programFolder();
    std::error_code ignored;
    for (const char* place : {"data", "../share/sixfold/data", SIXFOLD_DATA})
      if (std::filesystem::exists(program / place / "version.ini", ignored))
        return std::filesystem::canonical(program / place).string() + "/";
    return std::string();
  }();
  return folder;
}
