#include "launch/framework/EventManager.h"

#include "launch/framework/Log.h"

void eventIsThere(const std::string& name) {
  Log::Assert(false, "EventGroup.registerEvent %s exsit ", name);
  Log::throw_();
}

void reportMissingHandler(const std::string& name, const Object* object) {
  Log::Error("EventManager.registerEvent event:%s function is null classname is %s", name,
             object ? typeid(*object).name() : "null");
}
