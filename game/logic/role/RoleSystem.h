#pragma once

#include <set>
#include <string>
#include <string_view>

#include "game/logic/role/Hero.h"

// What the server has switched off, and since when the role exists.
class RoleSystem : public Singleton<RoleSystem> {
 public:
  bool chenkFunctionIsOpen(std::string_view function) const { return !closed_.contains(function); }
  void setClosed(std::set<std::string, std::less<>> functions) { closed_ = std::move(functions); }
  int64_t getRoleCreateTime() const { return GetHeroProperty("createTime").whole(); }

 private:
  std::set<std::string, std::less<>> closed_;
};
