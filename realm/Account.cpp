#include "realm/Account.h"

#include "engine/core/Fault.h"

namespace realm {

void* Account::part(const char* name, const FieldType& type, std::shared_ptr<void> (*make)()) {
  Part& kept = parts_[name];
  if (kept.data && kept.type != &type) throw engine::Fault(std::string("two features call their part ") + name);
  if (!kept.data) {
    kept = {make(), &type};
    fromValue(stored_[name], kept.data.get(), type);
  }
  return kept.data.get();
}

bool Account::has(const std::string& part) const { return parts_.contains(part) || !stored_[part].isNothing(); }

void Account::load(engine::Value stored) {
  stored_ = std::move(stored);
  parts_.clear();
}

engine::Value Account::save() const {
  engine::Value all = stored_;
  for (const auto& [name, part] : parts_) all.names()[name] = toValue(part.data.get(), *part.type);
  return all;
}

}  // namespace realm
