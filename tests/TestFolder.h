#pragma once

#include <stdlib.h>

#include <filesystem>
#include <string>

// A folder of its own that goes with the test.
struct TestFolder {
  TestFolder() {
    char name[] = "/tmp/sixfold-XXXXXX";
    path = std::string(mkdtemp(name)) + "/";
  }
  ~TestFolder() { std::filesystem::remove_all(path); }
  std::string path;
};
