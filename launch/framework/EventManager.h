#pragma once

// The event bus: anybody announces a named event, anybody hears it. An event's name carries the type of its argument.

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <unordered_map>
#include <vector>

#include "launch/framework/class.h"

template <class Args>
struct Event {
  const char* name;
};

struct NoArgs {};  // of an event that only says that something happened

struct EventGroupBase {
  virtual ~EventGroupBase() = default;
  virtual size_t count() const = 0;  // of those who hear it
};

[[noreturn]] void eventIsThere(const std::string& name);
void reportMissingHandler(const std::string& name, const Object* object);

// Who hears one event, in the order of registration. While it is fired, newcomers wait for the next time, and who
// leaves is still called this time.
template <class Args>
class EventGroup : public EventGroupBase {
 public:
  using Hearer = Handler<const Args&>;
  explicit EventGroup(std::string name) : name_(std::move(name)) {}

  size_t count() const override { return slots_.size(); }

  void registerEvent(Hearer hearer) {
    if (Slot* there = find(hearer)) {
      if (!there->leaves) eventIsThere(name_);
      there->leaves = false;
      return;
    }
    settle();  // an event that is never fired must not collect the dead
    slots_.push_back({std::move(hearer), firing_ > 0, false});
  }

  void unRegisterEvent(const Hearer& hearer) {
    Slot* there = find(hearer);
    if (!there) return;
    there->leaves = true;
    settle();
  }

  void fireEvent(const Args& args) {
    ++firing_;
    const size_t count = slots_.size();
    for (size_t i = 0; i < count; ++i) {
      if (slots_[i].waits) continue;
      const Hearer hearer = slots_[i].hearer;  // the list may grow meanwhile
      Engine::current().call(name_.c_str(), [&] { hearer(args); });
    }
    --firing_;
    settle();
  }

 private:
  struct Slot {
    Hearer hearer;
    bool waits, leaves;
  };

  Slot* find(const Hearer& hearer) {
    for (Slot& slot : slots_)
      if (slot.hearer == hearer) return &slot;
    return nullptr;
  }

  void settle() {
    if (firing_ > 0) return;
    std::erase_if(slots_, [](const Slot& slot) { return slot.leaves || !slot.hearer.isLive(); });
    for (Slot& slot : slots_) slot.waits = false;
  }

  std::string name_;
  std::vector<Slot> slots_;
  int firing_ = 0;
};

class EventManager : public Singleton<EventManager> {
 public:
  template <class Args>
  EventGroup<Args>& getEventGroup(std::string_view name) {
    auto found = groups_.find(name);
    if (found == groups_.end())
      found = groups_.emplace(std::string(name), std::make_unique<EventGroup<Args>>(std::string(name))).first;
    auto* group = dynamic_cast<EventGroup<Args>*>(found->second.get());
    if (!group) throw Fault("event " + std::string(name) + " has another argument than " + typeid(Args).name());
    return *group;
  }

  size_t count() const {
    size_t all = 0;
    for (const auto& [name, group] : groups_) all += group->count();
    return all;
  }

 private:
  struct Hash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
  };
  std::unordered_map<std::string, std::unique_ptr<EventGroupBase>, Hash, std::equal_to<>> groups_;
};

template <class Args>
void RegisterEvent(const Event<Args>& event, Handler<const std::type_identity_t<Args>&> hearer) {
  if (!hearer) return reportMissingHandler(event.name, hearer.object());
  EventManager::getInstance().getEventGroup<Args>(event.name).registerEvent(std::move(hearer));
}

template <class Args>
void UnRegisterEvent(const Event<Args>& event, const Handler<const std::type_identity_t<Args>&>& hearer) {
  EventManager::getInstance().getEventGroup<Args>(event.name).unRegisterEvent(hearer);
}

template <class Args, class Method, class T>
void RegisterEvent(const Event<Args>& event, Method method, T* object) {
  RegisterEvent(event, Handler<const Args&>(method, object));
}

template <class Args, class Method, class T>
void UnRegisterEvent(const Event<Args>& event, Method method, T* object) {
  UnRegisterEvent(event, Handler<const Args&>(method, object));
}

template <class Args>
void FireEvent(const Event<Args>& event, const std::type_identity_t<Args>& args = {}) {
  EventManager::getInstance().getEventGroup<Args>(event.name).fireEvent(args);
}
