#pragma once

#include <vector>

#include "engine/Engine.h"
#include "engine/core/Fault.h"
#include "engine/core/Find.h"
#include "engine/core/Handler.h"
#include "engine/core/Object.h"

using namespace engine;  // the launcher and the game are written in the engine's words

// Objects of which there is one as long as their scope lasts. The newest goes first.
class Scope : public Object {
 public:
  template <class T>
  T& instance() {
    return static_cast<T&>(instance(slotOf<T>(), [] { return Own<Object>(new T); }));
  }

 protected:
  void destory() override;

 private:
  Object& instance(size_t slot, Own<Object> (*create)());
  static size_t nextSlot();
  template <class T>
  static size_t slotOf() {
    static const size_t slot = nextSlot();
    return slot;
  }

  std::vector<Own<Object>> instances_;
  std::vector<size_t> order_;
};

// One run of the launcher and of the game it hands over to. Every singleton of the client lives in here, so a restart
// of the launcher, which makes a new run, starts fresh, and two clients in one process share nothing.
class Run : public Scope {
 public:
  static Run& current();
  static void replace(Engine& engine);  // ends the run before, and begins a new one
};

// class TaskSystem : public Singleton<TaskSystem> { ... };   TaskSystem::getInstance().getTaskName(id);
template <class T>
class Singleton : public Object {
 public:
  static T& getInstance() { return Run::current().instance<T>(); }
};
