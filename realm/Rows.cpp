/*
 * Builds JSON text by hand two levels deep, with engine::writeJson for the names and the innermost
 * values.
 */
#include "realm/Rows.h"

namespace realm {

std::string inRows(const engine::Value& accounts) {
  std::string text = "{";
  const auto begin = [&text](const std::string& name) {
    // Right after an opening brace an entry takes no comma.
    text += (text.back() == '{' ? "\n" : ",\n") + engine::writeJson(name) + ":";
  };
  for (const auto& [name, account] : accounts.names()) {
    begin(name);
    text += '{';
    for (const auto& [part, kept] : account.names()) {
      begin(part);
      text += engine::writeJson(kept);
    }
    text += '}';
  }
  return text + '}';
}

}  // namespace realm
