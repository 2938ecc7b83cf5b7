#pragma once

#include <unistd.h>

#include <filesystem>
#include <string>

// An empty folder that goes with the test.
struct Folder {
  Folder() {
    std::string name = (std::filesystem::temp_directory_path() / "sixfold-XXXXXX").string();
    path = std::string(mkdtemp(name.data())) + "/";
  }
  ~Folder() { std::filesystem::remove_all(path); }
  Folder(const Folder&) = delete;
  std::string path;
};
