#pragma once

#include <memory>
#include <utility>

namespace engine {

// Something that others may point at without owning it. Whoever keeps one for later keeps a Ref, never a bare address.
class Object {
 public:
  Object() = default;
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object();

  // False from the moment the object is released, although its memory may live on until the running callback has ended.
  bool isAlive() const { return !dead_; }

 protected:
  // Takes the object out of use: hides, detaches and unsubscribes it. An override ends with its base's destory().
  virtual void destory() {}

 private:
  template <class>
  friend class Ref;
  friend void release(Object*);
  const std::shared_ptr<Object*>& life() const;

  mutable std::shared_ptr<Object*> life_;
  bool leaving_ = false, dead_ = false;
};

// Takes the object out of use at once; its memory goes when the outermost engine callback has ended.
void release(Object* object);

struct Release {
  void operator()(Object* object) const { release(object); }
};

// The one owner of an object.
template <class T>
using Own = std::unique_ptr<T, Release>;

template <class T, class... Args>
Own<T> make(Args&&... args) {
  return Own<T>(new T(std::forward<Args>(args)...));
}

// A live handle: empty as soon as its object is gone.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : object_(object && object->isAlive() ? object : nullptr) {
    if (object_) life_ = object_->life();
  }
  template <class U>
  Ref(const Own<U>& owner) : Ref(owner.get()) {}

  T* get() const { return life_ && *life_ ? object_ : nullptr; }
  T* operator->() const { return get(); }
  T& operator*() const { return *get(); }
  explicit operator bool() const { return get() != nullptr; }
  friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }

 private:
  std::shared_ptr<Object*> life_;
  T* object_ = nullptr;
};

}  // namespace engine
