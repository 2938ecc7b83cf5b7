#pragma once

#include <array>
#include <cstddef>
#include <cstring>
#include <functional>
#include <string>
#include <type_traits>

#include "engine/core/Object.h"

namespace engine {

// A member function whose class is not named: an element table holds one before its window exists.
// The function may take fewer arguments than the caller hands over.
template <class... Args>
class Method {
 public:
  Method() = default;
  Method(std::nullptr_t) {}
  template <class T, class R, class... Taken>
  Method(R (T::*method)(Taken...)) : call_(&invoke<T, R (T::*)(Taken...)>) {
    static_assert(sizeof method <= sizeof bytes_);
    if (!method) call_ = nullptr;
    std::memcpy(bytes_.data(), &method, sizeof method);
  }

  explicit operator bool() const { return call_ != nullptr; }
  void operator()(Object& object, Args... args) const { call_(object, bytes_, args...); }
  friend bool operator==(const Method&, const Method&) = default;

 private:
  using Bytes = std::array<std::byte, 24>;

  template <class T, class M>
  static void invoke(Object& object, const Bytes& bytes, Args... args) {
    M method;
    std::memcpy(&method, bytes.data(), sizeof method);
    T& self = dynamic_cast<T&>(object);
    if constexpr (std::is_invocable_v<M, T&, Args...>)
      (self.*method)(args...);
    else
      (self.*method)();
  }

  Bytes bytes_{};
  void (*call_)(Object&, const Bytes&, Args...) = nullptr;
};

// What to call later: a function and the object it belongs to. Once the object is gone the call is skipped.
// Two handlers are equal when function and object are identical; a lambda equals only copies of itself.
template <class... Args>
class Handler {
 public:
  Handler() = default;
  Handler(std::nullptr_t) {}
  template <class T, class R, class... Taken>
  Handler(R (T::*method)(Taken...), std::type_identity_t<T>* object) : method_(method), object_(object), owned_(true) {}
  Handler(Method<Args...> method, Object* object) : method_(method), object_(object), owned_(true) {}
  template <class F>
    requires(std::is_invocable_v<F, Args...> || std::is_invocable_v<F>)
  Handler(F function, Object* owner = nullptr) : object_(owner), owned_(owner) {
    if constexpr (std::is_pointer_v<F>) plain_ = reinterpret_cast<void (*)()>(function);
    if constexpr (std::is_invocable_v<F, Args...>)
      keep(std::move(function));
    else
      keep([function = std::move(function)](Args...) mutable { function(); });
  }

  explicit operator bool() const { return method_ || function_; }
  bool isLive() const { return *this && (!owned_ || object_); }
  Object* object() const { return object_.get(); }

  void operator()(Args... args) const {
    if (!isLive()) return;
    const Handler kept = *this;  // the call may replace or free this very handler
    if (kept.function_)
      (*kept.function_)(args...);
    else
      kept.method_(*kept.object_, args...);
  }
  friend bool operator==(const Handler& a, const Handler& b) {
    return a.method_ == b.method_ && a.plain_ == b.plain_ && (a.plain_ || a.function_ == b.function_) &&
           a.object_ == b.object_ && a.owned_ == b.owned_;
  }

 private:
  void keep(std::function<void(Args...)> function) {
    function_ = std::make_shared<std::function<void(Args...)>>(std::move(function));
  }

  Method<Args...> method_;
  std::shared_ptr<std::function<void(Args...)>> function_;
  void (*plain_)() = nullptr;  // what function_ was made from, when that can be compared
  Ref<Object> object_;
  bool owned_ = false;
};

extern template class Handler<>;
extern template class Handler<bool>;
extern template class Handler<int>;
extern template class Handler<double>;
extern template class Handler<const std::string&>;

}  // namespace engine
