/*
 * Input stays off while at least one owner's name is in the set, so one owner's release cannot
 * undo another's lock.
 */
#include "game/logic/scene/InputLock.h"

#include <set>

#include "engine/gui/Gui.h"
#include "launch/framework/class.h"

namespace {

struct InputLocks : Singleton<InputLocks> {
  std::set<std::string> owners;
};

}  // namespace

void SetGlobalInputStatus(bool enable, const std::string& ownerName) {
  auto& owners = InputLocks::getInstance().owners;
  // Names are not counted: one release ends repeated locks by the same owner.
  if (enable)
    owners.erase(ownerName);
  else
    owners.insert(ownerName);
  Engine::current().gui.setInputEnabled(owners.empty());
}

bool isInputLocked() { return !InputLocks::getInstance().owners.empty(); }
