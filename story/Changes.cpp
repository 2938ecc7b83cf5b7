/*
 * Compares two value trees and gives the paths at which they differ, and adds up the counters that
 * are spread over an account. Both jobs walk a tree recursively and build paths parted by slashes;
 * the comparison puts list indices into them, while the sums leave these out.
 */
#include "story/Changes.h"

#include <algorithm>

namespace story {
namespace {

using engine::Value;

// A name that `now` alone has goes unreported as long as the lists beside it are of equal length.
// If their lengths differ, the indices no longer match, and the table is reported as one change.
void find(const std::string& path, const Value& then, const Value& now, std::set<std::string>& changes) {
  if (!then.isTable() || then.items().size() != now.items().size()) {
    if (engine::writeJson(then) != engine::writeJson(now)) changes.insert(path);
    return;
  }
  for (size_t i = 0; i < then.items().size(); ++i) find(path + "/" + std::to_string(i), then[i], now[i], changes);
  for (const auto& [name, value] : then.names()) find(path + "/" + name, value, now[name], changes);
}

bool isStock(std::string_view name) {
  static constexpr std::string_view ENDS[] = {"level",  "Level",   "levels", "xp",      "experience", "star",
                                              "point",  "Point",   "points", "Num",     "shell",      "energy",
                                              "honour", "soldier", "love",   "upgrades"};
  return std::ranges::any_of(ENDS, [name](std::string_view end) { return name.ends_with(end); });
}

// Items inherit the path and name of their list, so a field `soldier` with the items 3 and 4 gives
// 7 under one path.
void sumUp(const std::string& path, std::string_view name, const Value& at, std::map<std::string, int64_t>& stocks) {
  if (at.isNumber() && isStock(name)) stocks[path] += at.whole();
  for (const Value& item : at.items()) sumUp(path, name, item, stocks);
  const auto& fields = at.names();
  if (fields.contains("body")) return;  // how somebody looks to others
  for (const auto& [field, value] : fields) sumUp(path.empty() ? field : path + "/" + field, field, value, stocks);
  if (fields.contains("kind") && fields.contains("count")) stocks[path] += at["count"].whole();  // so many of a kind
}

}  // namespace

std::set<std::string> changes(const Value& then, const Value& now) {
  std::set<std::string> found;
  find("", then, now, found);
  return found;
}

std::map<std::string, int64_t> stocks(const Value& account) {
  std::map<std::string, int64_t> found;
  sumUp("", "", account, found);
  return found;
}

}  // namespace story
