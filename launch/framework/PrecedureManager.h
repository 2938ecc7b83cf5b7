#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/class.h"

// One of the few coarse states of the client: updating, loading, logging in, playing.
class BasePrecedure : public Object {
 public:
  virtual void onActive(int lastId) {}
  virtual void onDeactive(int currentId) {}

  void registerEventHandle(const std::string& name, Handler<const Value&> handler) {
    eventHandle[name] = std::move(handler);
  }
  void unregisterEventHandle(const std::string& name) { eventHandle.erase(name); }
  void onEvent(const std::string& name, const Value& args);
  void setPrecedureId(int newId) { id = newId; }
  int getPrecedureId() const { return id; }

 private:
  int id = -1;
  std::map<std::string, Handler<const Value&>> eventHandle;
};

// Owns the registered states and switches between them. -1 stands for none.
class PrecedureManager : public Singleton<PrecedureManager> {
 public:
  void registerPrecedure(int id, Own<BasePrecedure> state);
  Own<BasePrecedure> unRegisterPrecedure(BasePrecedure& state);
  void changePrecedure(int id);  // the current state is never entered again; an unknown id changes nothing
  int getCurrentPrecedureId() const { return idOf(mCurrentPrecedure); }
  int getReadyExitPrecedureId() const { return idOf(mPrevPrecedure); }  // the one before the last change
  void onEvent(const std::string& name, const Value& args = {});
  void clear();

 protected:
  void destory() override;

 private:
  static int idOf(const Ref<BasePrecedure>& state) { return state ? state->getPrecedureId() : -1; }
  std::vector<Own<BasePrecedure>> mPrecedureList;
  Ref<BasePrecedure> mCurrentPrecedure, mPrevPrecedure;
};
