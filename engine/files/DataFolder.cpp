#include "engine/files/DataFolder.h"

// The one file that is compiled with an absolute path, so that work trees can share their compiled files.
const std::string& engine::dataFolder() {
  static const std::string folder = SIXFOLD_DATA "/";
  return folder;
}
