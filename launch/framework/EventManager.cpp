/*
 * Keeps the hearers of each event by name and calls them in order. Hearers may register, leave or
 * fire again while they are being called, so slots are only marked during a firing and tidied when
 * the outermost one ends.
 */
#include "launch/framework/EventManager.h"

#include <algorithm>
#include <string>
#include <unordered_map>

#include "launch/framework/ClassName.h"
#include "launch/framework/Log.h"

template class engine::Method<AnyArgs>;
template class engine::Handler<AnyArgs>;

namespace {

// Who hears one event, in the order of registration.
struct EventGroup {
  struct Slot {
    Hearer hearer;
    bool waits, leaves;
  };

  Slot* find(const Hearer& hearer) {
    for (Slot& slot : slots)
      if (slot.hearer == hearer) return &slot;
    return nullptr;
  }

  // Does nothing inside a firing, nested or not: erasing would shift the indices of the loops
  // still running.
  void settle() {  // an event that is never fired must not collect the dead, so newcomers call this too
    if (firing > 0) return;
    std::erase_if(slots, [](const Slot& slot) { return slot.leaves || !slot.hearer.isLive(); });
    for (Slot& slot : slots) slot.waits = false;
  }

  const std::type_info* args;
  std::vector<Slot> slots;
  int firing = 0;
};

struct EventManager : Singleton<EventManager> {
  EventGroup& groupOf(AnyEvent event) {
    auto found = groups.find(std::string_view(event.name));
    if (found == groups.end()) found = groups.emplace(event.name, EventGroup{event.args}).first;
    EventGroup& group = found->second;
    // The first use of a name fixes its argument type; hearers cast the untyped pointer, so a
    // mismatch has to stop here.
    if (*group.args != *event.args)
      throw Fault("event " + std::string(event.name) + " has another argument than " + event.args->name());
    return group;
  }

  struct Hash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
  };
  std::unordered_map<std::string, EventGroup, Hash, std::equal_to<>> groups;
};

EventGroup& groupOf(AnyEvent event) { return EventManager::getInstance().groupOf(event); }

}  // namespace

void RegisterEvent(AnyEvent event, Hearer hearer) {
  if (!hearer) {
    const Object* object = hearer.object();
    return Log::Error("EventManager.registerEvent event:%s function is null classname is %s", event.name,
                      object ? classNameOf(typeid(*object)) : "null");
  }
  EventGroup& group = groupOf(event);
  if (EventGroup::Slot* there = group.find(hearer)) {
    Log::Assert(there->leaves, "EventGroup.registerEvent %s exsit ", event.name);
    there->leaves = false;
    // A newcomer that left and returns in the same firing goes to the end, as if registered anew.
    // Only waiting slots lie behind it, so no running loop loses its place.
    if (there->waits) std::rotate(there, there + 1, group.slots.data() + group.slots.size());
    return;
  }
  group.settle();
  group.slots.push_back({std::move(hearer), group.firing > 0, false});
}

void UnRegisterEvent(AnyEvent event, const Hearer& hearer) {
  EventGroup& group = groupOf(event);
  EventGroup::Slot* there = group.find(hearer);
  if (!there) return;
  there->leaves = true;
  group.settle();
}

void FireEvent(AnyEvent event, AnyArgs args) {
  // The reference stays valid even if a hearer adds events, since unordered_map does not move its
  // elements.
  EventGroup& group = groupOf(event);
  ++group.firing;
  // Newcomers lie beyond this count. In a nested firing they are within it, and there the waits
  // flag holds them back.
  const size_t count = group.slots.size();
  for (size_t i = 0; i < count; ++i) {
    if (group.slots[i].waits) continue;
    const Hearer hearer = group.slots[i].hearer;  // the list may grow meanwhile
    Engine::current().call(event.name, [&] { hearer(args); });
  }
  --group.firing;
  group.settle();
}

size_t countHearers() {
  size_t all = 0;
  for (const auto& [name, group] : EventManager::getInstance().groups) all += group.slots.size();
  return all;
}

// During a firing this includes those who wait and those who have left.
size_t countHearers(AnyEvent event) { return groupOf(event).slots.size(); }
