#include "launch/framework/class.h"

Run& Run::current() { return static_cast<Run&>(*Engine::current().client); }

void Run::replace(Engine& engine) {
  release(engine.client.get());  // while it ends, its singletons still find it
  (void)engine.client.release();
  engine.client = make<Run>();
}

size_t Run::nextSlot() {
  static size_t last = 0;
  return last++;
}

void Run::destory() {
  while (!order_.empty()) {
    const size_t slot = order_.back();
    order_.pop_back();
    instances_[slot].reset();
  }
  Object::destory();
}
