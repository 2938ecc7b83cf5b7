/*
 * Looks texts up by name in a table that is read once, at the first call, and fills in the values.
 */
#include "realm/Texts.h"

#include "engine/core/Format.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct RealmText {
  std::string name, text;
  FIELDS(name, text)
};

}  // namespace

std::string realmText(const std::string& name, const std::vector<engine::Value>& values) {
  static const auto texts = rowsBy(&RealmText::name, tableRows<RealmText>("Text/realm.csv"));
  const RealmText* row = valueAt(texts, name);
  return row ? engine::formatList(row->text, values) : name;
}

// With matches() at 4 the row is round8.
std::string roundName(const Bracket& bracket) { return realmText("round" + std::to_string(2 * bracket.matches())); }

}  // namespace realm
