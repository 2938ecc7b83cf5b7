#pragma once

#include <map>
#include <memory>
#include <string>

#include "launch/framework/Fields.h"

namespace realm {

// What the realm knows of one player. Each feature keeps a part of its own, a struct with a NAME and its FIELDS:
//   struct Quiz { static constexpr auto NAME = "quiz"; int32_t score = 0; FIELDS(score) };
//   account.part<Quiz>().score
// `todays` gives one that begins anew at midnight, `kept` what lasts only while the player is connected, and `common`
// what several players share. What the client reads there without asking stands in the hero's `saveRecord`, by names
// that both know from rules/ or game/net/.
class Account {
 public:
  template <class T>
  T& part() {
    return *static_cast<T*>(part(T::NAME, fieldType<T>, [] { return std::shared_ptr<void>(new T); }));
  }
  bool has(const std::string& part) const;
  // The part as the file had it, for a `Beginning` that gives an older account something new. Once the account has
  // begun, nothing of that is left.
  const engine::Value& stored(const std::string& part) const { return stored_[part]; }
  bool begun = false;  // has been given what accounts begin with

  void load(engine::Value stored);
  void forgetFile();  // of each part in use, once the account has begun
  engine::Value save() const;

  // Puts a hero's new name into all records that have his number beside the old one.
  void rename(int64_t hero, const std::string& before, const std::string& now);

 private:
  struct Part {
    std::shared_ptr<void> data;
    const FieldType* type = nullptr;
  };
  void* part(const char* name, const FieldType& type, std::shared_ptr<void> (*make)());

  engine::Value stored_ = engine::Value::record({});
  bool keepsFile_ = true;
  std::map<std::string, Part> parts_;
};

}  // namespace realm
