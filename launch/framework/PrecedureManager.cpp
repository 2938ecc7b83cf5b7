/*
 * Keeps one of the registered states current and leads events to the handler that this state has
 * under their name. In a change the old state learns the id to come, then the new one the id just
 * left.
 */
#include "launch/framework/PrecedureManager.h"

#include <algorithm>

#include "launch/framework/Log.h"

void BasePrecedure::onEvent(const std::string& name, const Value& args) {
  const auto found = eventHandle.find(name);
  // Calls a copy, since a handler may unregister or replace itself while it runs.
  if (found != eventHandle.end()) Handler(found->second)(args);
}

void PrecedureManager::registerPrecedure(int id, Own<BasePrecedure> state) {
  state->setPrecedureId(id);
  mPrecedureList.push_back(std::move(state));
}

Own<BasePrecedure> PrecedureManager::unRegisterPrecedure(BasePrecedure& state) {
  const auto found =
      std::find_if(mPrecedureList.begin(), mPrecedureList.end(), [&](const auto& s) { return s.get() == &state; });
  if (found == mPrecedureList.end()) return nullptr;
  Own<BasePrecedure> taken = std::move(*found);
  mPrecedureList.erase(found);
  return taken;
}

void PrecedureManager::changePrecedure(int id) {
  if (id == getCurrentPrecedureId()) return;
  const auto next = std::find_if(mPrecedureList.begin(), mPrecedureList.end(),
                                 [id](const auto& s) { return s->getPrecedureId() == id; });
  if (next == mPrecedureList.end()) return;
  // Taken before onDeactive, which may change the list and so invalidate the iterator.
  const Ref<BasePrecedure> entered = *next;
  mPrevPrecedure = mCurrentPrecedure;
  // The old state still counts as current during this call. From 1 to 2 it gets 2, and then
  // onActive gets 1, or -1 on the first change.
  if (mCurrentPrecedure) mCurrentPrecedure->onDeactive(id);
  mCurrentPrecedure = entered;
  entered->onActive(getReadyExitPrecedureId());
}

void PrecedureManager::onEvent(const std::string& name, const Value& args) {
  if (!mCurrentPrecedure) return Log::Error("PrecedureManager.onEvent %s  self.mCurrentPrecedure == nil", name);
  mCurrentPrecedure->onEvent(name, args);
}

void PrecedureManager::clear() {
  if (mCurrentPrecedure) mCurrentPrecedure->onDeactive(-1);
  mCurrentPrecedure = mPrevPrecedure = nullptr;
  // The list is emptied first, so a state that calls the manager while being destroyed finds no
  // half-cleared list.
  auto states = std::exchange(mPrecedureList, {});
  for (auto& state : states) state.reset();  // in this order, which a vector does not promise
}

void PrecedureManager::destory() {
  clear();
  Object::destory();
}
