#pragma once

// The event bus: anybody announces a named event, anybody hears it. An event's name carries the type of its argument.
// The templates only check that type: the bus itself is compiled once.

#include <concepts>
#include <typeinfo>

#include "launch/framework/class.h"

template <class Args>
struct Event {
  const char* name;
};

struct NoArgs {};  // of an event that only says that something happened

struct AnyEvent {
  template <class Args>
  AnyEvent(const Event<Args>& event) : name(event.name), args(&typeid(Args)) {}
  const char* name;
  const std::type_info* args;
};

// The argument of any event: a hearer gets it as the type that he takes.
struct AnyArgs {
  const void* args;
  template <class Args>
  operator const Args&() const {
    return *static_cast<const Args*>(args);
  }
};
using Hearer = Handler<AnyArgs>;
extern template class engine::Method<AnyArgs>;
extern template class engine::Handler<AnyArgs>;

// While an event is fired, newcomers wait for the next time, and who leaves is still called this time. A hearer whose
// object goes is forgotten with it: destory() need not take leave.
void RegisterEvent(AnyEvent event, Hearer hearer);
void UnRegisterEvent(AnyEvent event, const Hearer& hearer);
void FireEvent(AnyEvent event, AnyArgs args);
size_t countHearers();  // of all events
size_t countHearers(AnyEvent event);

// Who hears: a function with its object, or a plain one. It takes the event's argument, or nothing.
template <class Args, class T>
Hearer hearerOf(const Event<Args>&, void (T::*method)(const Args&), std::type_identity_t<T>* object) {
  return {method, object};
}
template <class Args, class T>
Hearer hearerOf(const Event<Args>&, void (T::*method)(), std::type_identity_t<T>* object) {
  return {method, object};
}
template <class Args>
Hearer hearerOf(const Event<Args>&, void (*function)(const Args&)) {
  return {function};
}
template <class Args, std::invocable<const Args&> F>
Hearer hearerOf(const Event<Args>&, F function, Object* owner = nullptr) {
  return {[function](AnyArgs args) { function(static_cast<const Args&>(args)); }, owner};
}

template <class Args, class... Who>
void RegisterEvent(const Event<Args>& event, Who... who) {
  RegisterEvent(AnyEvent(event), hearerOf(event, who...));
}
template <class Args, class... Who>
void UnRegisterEvent(const Event<Args>& event, Who... who) {
  UnRegisterEvent(AnyEvent(event), hearerOf(event, who...));
}
template <class Args>
void FireEvent(const Event<Args>& event, const std::type_identity_t<Args>& args = {}) {
  FireEvent(AnyEvent(event), AnyArgs{&args});
}
