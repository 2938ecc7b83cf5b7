#include "realm/Account.h"

#include <algorithm>

#include "engine/core/Fault.h"

namespace realm {
namespace {

// An `account` in such a record keeps its name, though it may read like the hero's old one: by it he is paid, and
// found.
bool renameIn(engine::Value& value, int64_t hero, const std::string& before, const std::string& now) {
  constexpr std::string_view ACCOUNT = "account";
  if (!value.isTable()) return false;
  bool found = false;
  const bool isHis = std::ranges::any_of(
      value.names(), [hero](const auto& field) { return field.second.isWhole() && field.second.whole() == hero; });
  for (auto& [name, field] : value.names()) {
    if (isHis && name != ACCOUNT && field.isText() && field.text() == before) field = now, found = true;
    found |= renameIn(field, hero, before, now);
  }
  for (engine::Value& item : value.items()) found |= renameIn(item, hero, before, now);
  return found;
}

}  // namespace

void* Account::part(const char* name, const FieldType& type, std::shared_ptr<void> (*make)()) {
  Part& kept = parts_[name];
  if (kept.data && kept.type != &type) throw engine::Fault(std::string("two features call their part ") + name);
  if (!kept.data) {
    kept = {make(), &type};
    fromValue(stored_[name], kept.data.get(), type);
    if (!keepsFile_) stored_.names().erase(name);
  }
  return kept.data.get();
}

bool Account::has(const std::string& part) const { return parts_.contains(part) || !stored_[part].isNothing(); }

void Account::load(engine::Value stored) {
  stored_ = std::move(stored);
  parts_.clear();
  keepsFile_ = true;
}

// The bag of a hero who sells nothing grows for years: it lies here once, and not beside what its file had.
void Account::forgetFile() {
  keepsFile_ = false;
  for (const auto& [name, part] : parts_) stored_.names().erase(name);
}

void Account::rename(int64_t hero, const std::string& before, const std::string& now) {
  renameIn(stored_, hero, before, now);
  for (const auto& [name, part] : parts_) {
    engine::Value kept = toValue(part.data.get(), *part.type);
    if (renameIn(kept, hero, before, now)) fromValue(kept, part.data.get(), *part.type);
  }
}

engine::Value Account::save() const {
  engine::Value::Names all;  // everybody waits: what the file had of a part in use is not copied first
  for (const auto& [name, part] : parts_) all[name] = toValue(part.data.get(), *part.type);
  for (const auto& [name, part] : stored_.names())
    if (!parts_.contains(name)) all[name] = part;
  return engine::Value::record(std::move(all));
}

}  // namespace realm
