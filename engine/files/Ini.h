#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// The settings of one INI file, in the file's order.
class Ini {
 public:
  Ini() = default;
  explicit Ini(std::string_view text);
  const std::string* find(std::string_view section, std::string_view key) const;
  std::vector<std::pair<std::string, std::string>> keys(std::string_view section) const;
  bool set(const std::string& section, const std::string& key, const std::string& value);  // false: it was so already
  std::string text() const;

 private:
  struct Section {
    std::string name;
    std::vector<std::pair<std::string, std::string>> keys;
  };
  std::vector<Section> sections_;
};

}  // namespace engine
