/*
 * Holds the window registry behind two maps keyed by window name: one leads to the class that
 * builds a window, the other to the rules for what shows or hides along with it. Both maps are
 * function-local statics, made at the first call, so files can register in whatever order their
 * own statics are set up.
 */
#include "game/logic/ui/WndsMap.h"

#include <cstdio>
#include <cstdlib>

#include "engine/core/Fault.h"
#include "engine/core/Find.h"

namespace {

std::map<std::string, WndRelation, std::less<>>& relations() {
  static std::map<std::string, WndRelation, std::less<>> all;
  return all;
}

void append(std::vector<std::string_view>& to, const std::vector<std::string_view>& names) {
  to.insert(to.end(), names.begin(), names.end());
}

}  // namespace

std::map<std::string, WndClass, std::less<>>& WndsMap::classes() {
  static std::map<std::string, WndClass, std::less<>> all;
  return all;
}

const WndClass* WndsMap::findWndMapInfo(std::string_view name) { return engine::valueAt(classes(), name); }

// Goes through the names in order, so a class registered under several gets the alphabetically
// first.
const std::string& WndsMap::nameOf(const std::type_info& type) {
  for (const auto& [name, wndClass] : classes())
    if (*wndClass.type == type) return name;
  throw engine::Fault(std::string("no window is registered for ") + type.name());
}

bool WndsMap::add(std::string name, WndClass wndClass) {
  if (classes().emplace(name, wndClass).second) return true;
  std::fprintf(stderr, "two windows are called %s\n", name.c_str());
  std::exit(1);
}

// The object is only the vehicle: rules for one window from several files add up in the map. The
// names are kept as views, so their text must outlive the registry.
WndRelation::WndRelation(std::string_view window, Rule onShow, Rule onHide)
    : show(std::move(onShow)), hide(std::move(onHide)) {
  WndRelation& all = relations()[std::string(window)];
  append(all.show.Mutex, show.Mutex);
  append(all.show.Relation, show.Relation);
  append(all.hide.Mutex, hide.Mutex);
  append(all.hide.Relation, hide.Relation);
}

const WndRelation& WndRelation::of(std::string_view window) {
  static const WndRelation NONE;
  const WndRelation* found = engine::valueAt(relations(), window);
  return found ? *found : NONE;
}
