#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// What a host publishes, by the two lists that he delivers. He may write anything into them: what could leave its
// folder is left out as they are read, and what could fill the memory or the disk is refused.

// A file that the published version consists of.
struct ResourceRow {
  std::string path;
  uint32_t crc32;
  uint64_t size;
  int weight;
};
// A file that lies in a package.
struct PackageRow {
  std::string pkg, file;
};
struct PublishedFiles {
  std::vector<ResourceRow> resources;
  std::vector<PackageRow> packages;
};

bool areListsTooLong();                         // to be read
std::optional<PublishedFiles> readPublished();  // nothing when one of the lists is missing or damaged
bool areTooLarge(const std::vector<ResourceRow>& resources);
