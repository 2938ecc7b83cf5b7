#pragma once

#include <map>
#include <memory>
#include <string>

#include "launch/framework/Fields.h"

namespace realm {

// What the realm knows of one player. Each feature keeps a part of its own, a struct with a NAME and its FIELDS:
//   struct Bag { static constexpr auto NAME = "bag"; std::vector<Item> items; FIELDS(items) };
//   account.part<Bag>().items
class Account {
 public:
  template <class T>
  T& part() {
    auto& kept = parts_[T::NAME];
    if (!kept) {
      auto made = std::make_unique<Part<T>>();
      fromValue(stored_[T::NAME], made->data);
      kept = std::move(made);
    }
    return static_cast<Part<T>&>(*kept).data;
  }

  bool has(const std::string& part) const { return parts_.contains(part) || !stored_[part].isNothing(); }
  bool begun = false;  // has what the sample player begins with

  void load(engine::Value stored) {
    stored_ = std::move(stored);
    parts_.clear();
  }
  engine::Value save() const {
    engine::Value all = stored_;
    for (const auto& [name, part] : parts_) all.names()[name] = part->value();
    return all;
  }

 private:
  struct PartBase {
    virtual ~PartBase() = default;
    virtual engine::Value value() const = 0;
  };
  template <class T>
  struct Part : PartBase {
    engine::Value value() const override { return toValue(data); }
    T data;
  };
  engine::Value stored_ = engine::Value::record({});
  std::map<std::string, std::unique_ptr<PartBase>> parts_;
};

}  // namespace realm
