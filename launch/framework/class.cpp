#include "launch/framework/class.h"

Run& Run::current() {
  if (!Engine::current().client) throw Fault("the client has not begun");
  return static_cast<Run&>(*Engine::current().client);
}

void Run::replace(Engine& engine) {
  release(engine.client.get());  // while it ends, its singletons still find it
  (void)engine.client.release();
  engine.client = make<Run>();
}

Object& Scope::instance(size_t slot, Own<Object> (*create)()) {
  if (slot < instances_.size() && instances_[slot]) return *instances_[slot];
  Own<Object> made = create();  // which may make others
  if (slot >= instances_.size()) instances_.resize(slot + 1);
  order_.push_back(slot);
  return *(instances_[slot] = std::move(made));
}

size_t Scope::nextSlot() {
  static size_t last = 0;
  return last++;
}

// All objects of a scope leave before the first is freed, so that whoever leaves late still finds the others.
void Scope::destory() {
  Engine::current().call("end of a scope", [this] {
    while (!order_.empty()) {  // one that leaves may call for another
      const size_t slot = order_.back();
      order_.pop_back();
      if (Object* instance = instances_[slot].get()) release(instance);
    }
    for (auto& instance : instances_) (void)instance.release();
  });
  Object::destory();
}
