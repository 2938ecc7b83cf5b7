#pragma once

#include <filesystem>
#include <fstream>
#include <string>

#include "engine/files/ScratchFolder.h"

inline const engine::ScratchFolder SCRATCH;  // of all benchmarks

// Files::write would wait for the disk at each of thousands of files.
inline void writeQuickly(const std::string& path, const std::string& bytes) {
  std::filesystem::create_directories(std::filesystem::path(path).parent_path());
  std::ofstream(path, std::ios::binary) << bytes;
}
