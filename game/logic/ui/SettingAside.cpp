/*
 * Keeps a chain of the living objects, linked through themselves, that holds searches from the
 * innermost outwards.
 */
#include "game/logic/ui/SettingAside.h"

#include "engine/core/Find.h"
#include "launch/framework/class.h"

namespace {

struct Now : Singleton<Now> {
  const SettingAside* innermost = nullptr;
};

}  // namespace

SettingAside::SettingAside(std::vector<std::string> windows)
    : windows_(std::move(windows)), around_(std::exchange(Now::getInstance().innermost, this)) {}
// Puts back what the constructor found, so these objects must end in the reverse order of their
// making.
SettingAside::~SettingAside() { Now::getInstance().innermost = around_; }

bool SettingAside::holds(const std::string& window) {
  for (const SettingAside* each = Now::getInstance().innermost; each; each = each->around_)
    if (contains(each->windows_, window)) return true;
  return false;
}
