#pragma once

#include <functional>
#include <optional>
#include <type_traits>

#include "engine/core/Object.h"

namespace engine {

// What to ask later: a function and the object it belongs to. Nobody answers when there is no function, or when the
// object is gone.
template <class Reply, class... Args>
class Query {
 public:
  Query() = default;
  template <class F>
    requires(std::is_invocable_r_v<Reply, F, Args...>)
  Query(F function, Object* owner = nullptr) : function_(std::move(function)), object_(owner), owned_(owner) {}
  explicit operator bool() const { return bool(function_); }

  std::optional<Reply> operator()(Args... args) const {
    if (!function_ || (owned_ && !object_)) return std::nullopt;
    const auto kept = function_;  // the call may replace or free this very query
    return kept(args...);
  }

 private:
  std::function<Reply(Args...)> function_;
  Ref<Object> object_;
  bool owned_ = false;
};

}  // namespace engine
