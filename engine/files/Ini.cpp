#include "engine/files/Ini.h"

#include <algorithm>

namespace engine {
namespace {

std::string_view trimmed(std::string_view text) {
  const size_t from = text.find_first_not_of(" \t\r");
  return from == text.npos ? std::string_view() : text.substr(from, text.find_last_not_of(" \t\r") - from + 1);
}

std::string oneLine(std::string text) {
  std::replace_if(text.begin(), text.end(), [](char c) { return c == '\n' || c == '\r'; }, ' ');
  return text;
}

}  // namespace

Ini::Ini(std::string_view text) {
  std::string section;
  while (!text.empty()) {
    const size_t end = std::min(text.find('\n'), text.size());
    const std::string_view line = trimmed(text.substr(0, end));
    text.remove_prefix(std::min(end + 1, text.size()));
    if (line.empty() || line[0] == ';' || line[0] == '#') continue;
    if (line[0] == '[')
      section = trimmed(line.substr(1, line.find(']') - 1));
    else if (const size_t equals = line.find('='); equals != line.npos)
      set(section, std::string(trimmed(line.substr(0, equals))), std::string(trimmed(line.substr(equals + 1))));
  }
}

const std::string* Ini::find(std::string_view section, std::string_view key) const {
  for (const Section& s : sections_)
    if (s.name == section)
      for (const auto& [name, value] : s.keys)
        if (name == key) return &value;
  return nullptr;
}

std::vector<std::pair<std::string, std::string>> Ini::keys(std::string_view section) const {
  for (const Section& s : sections_)
    if (s.name == section) return s.keys;
  return {};
}

bool Ini::set(const std::string& section, const std::string& key, const std::string& value) {
  const std::string kept = oneLine(value);
  if (const std::string* there = find(section, key)) {
    if (*there == kept) return false;
    const_cast<std::string&>(*there) = kept;
    return true;
  }
  auto at = std::find_if(sections_.begin(), sections_.end(), [&](const Section& s) { return s.name == section; });
  if (at == sections_.end()) at = sections_.insert(at, {section, {}});
  at->keys.emplace_back(key, kept);
  return true;
}

std::string Ini::text() const {
  std::string text;
  for (const Section& section : sections_) {
    text += "[" + section.name + "]\n";
    for (const auto& [key, value] : section.keys) text += key + "=" + value + "\n";
  }
  return text;
}

}  // namespace engine
