#include "engine/core/Object.h"

#include "engine/core/Loop.h"

namespace engine {

Object::~Object() {
  if (life_) *life_ = nullptr;
}

const std::shared_ptr<Object*>& Object::life() const {
  if (!life_) life_ = std::make_shared<Object*>(const_cast<Object*>(this));
  return life_;
}

void release(Object* object) {
  if (!object || object->leaving_) return;
  object->leaving_ = true;
  Loop* loop = Loop::current();
  if (loop)
    loop->call("destory", [object] { object->destory(); });  // a fault in it must not keep the object in use
  else
    object->destory();
  object->dead_ = true;
  if (object->life_) *object->life_ = nullptr;
  if (loop)
    loop->bury(object);
  else
    delete object;
}

}  // namespace engine
