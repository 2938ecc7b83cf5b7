#include "launch/precedure/PublishedFiles.h"

#include <algorithm>
#include <array>
#include <set>
#include <string_view>
#include <utility>

#include "engine/Engine.h"
#include "engine/files/Files.h"
#include "launch/framework/Log.h"
#include "launch/framework/csv.h"

namespace {

constexpr auto RESOURCES = "reslist.csv", PACKAGES = "pkgfilelist.csv";
constexpr uint64_t MOST_BYTES = uint64_t(4) << 30;  // of all files
constexpr ptrdiff_t MOST_FILES = 200'000;

// A path in its safe form: empty when it would leave the folder that it belongs to.
std::string safePath(std::string path) {
  constexpr size_t LONGEST = 250;  // folders within folders without end could be neither searched nor removed
  constexpr ptrdiff_t DEEPEST = 16;
  std::replace(path.begin(), path.end(), '\\', '/');
  if (path.empty() || path.size() > LONGEST || path[0] == '/' || (path.size() > 1 && path[1] == ':')) return {};
  if (std::ranges::count(path, '/') >= DEEPEST) return {};
  return ("/" + path + "/").find("/../") == std::string::npos ? path : std::string();
}

// A list may name a file as a folder of others, too. Those could never be written, and the player would look for the
// fault on his disk.
void leaveOutFolders(std::vector<ResourceRow>& resources) {
  std::set<std::string_view> folders;
  for (const ResourceRow& row : resources)
    for (size_t end = row.path.find('/'); end != row.path.npos; end = row.path.find('/', end + 1))
      folders.insert(std::string_view(row.path).substr(0, end));
  std::vector<ResourceRow> files;
  std::ranges::copy_if(resources, std::back_inserter(files),
                       [&](const ResourceRow& row) { return !folders.contains(row.path); });
  if (files.size() < resources.size()) Log::Error("reslist.csv names files that are folders, too");
  resources = std::move(files);
}

// 0 when the cell holds no number, or one that does not fit.
template <class Number>
Number numberIn(const Value& cell) {
  const int64_t whole = Value(readNumber(cell.text()).value_or(0)).whole();
  return std::in_range<Number>(whole) ? Number(whole) : 0;
}

}  // namespace

// A few packed bytes can hold a list of millions of files, which would take hours and all memory.
bool areListsTooLong() {
  return std::ranges::any_of(std::array{RESOURCES, PACKAGES}, [](const char* list) {
    const auto text = Engine::current().files.read(list);
    return text && std::ranges::count(*text, '\n') > MOST_FILES;
  });
}

std::optional<PublishedFiles> readPublished() {
  const auto resources = readCSVEx(RESOURCES, 3, false), packages = readCSVEx(PACKAGES, 3, false);
  if (!resources || !packages) return std::nullopt;
  PublishedFiles published;
  for (const CsvRow& row : resources->rows()) {
    const std::string path = safePath(row[1].text());
    if (path.empty())
      Log::Error("reslist.csv path refused: %s", row[1]);
    else
      published.resources.push_back(
          {path, numberIn<uint32_t>(row[2]), numberIn<uint64_t>(row[3]), numberIn<int>(row[4])});
  }
  leaveOutFolders(published.resources);
  for (const CsvRow& row : packages->rows()) {
    const std::string pkg = safePath(row[1].text()), file = safePath(row[2].text());
    if (pkg.empty() || file.empty())
      Log::Error("pkgfilelist.csv path refused: %s %s", row[1], row[2]);
    else
      published.packages.push_back({pkg, file});
  }
  return published;
}

bool areTooLarge(const std::vector<ResourceRow>& resources) {
  uint64_t room = MOST_BYTES;
  return std::ranges::any_of(resources, [&](const ResourceRow& row) {
    if (row.size > room) return true;
    room -= row.size;
    return false;
  });
}
