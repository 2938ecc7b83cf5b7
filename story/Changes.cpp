#include "story/Changes.h"

namespace story {
namespace {

using engine::Value;

void find(const std::string& path, const Value& then, const Value& now, std::set<std::string>& changes) {
  if (!then.isTable() || then.items().size() != now.items().size()) {
    if (engine::writeJson(then) != engine::writeJson(now)) changes.insert(path);
    return;
  }
  for (size_t i = 0; i < then.items().size(); ++i) find(path + "/" + std::to_string(i), then[i], now[i], changes);
  for (const auto& [name, value] : then.names()) find(path + "/" + name, value, now[name], changes);
}

}  // namespace

std::set<std::string> changes(const Value& then, const Value& now) {
  std::set<std::string> found;
  find("", then, now, found);
  return found;
}

}  // namespace story
