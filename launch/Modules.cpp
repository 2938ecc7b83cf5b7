/*
 * Keeps set-up functions in a table by path and runs each once until it is reset. Module objects
 * fill the table, import looks there below the work path.
 */
#include "launch/Modules.h"

#include <map>
#include <set>

#include "launch/framework/Log.h"

namespace {

// Created on first use, since Module objects in other files may register before this file's
// statics exist.
std::map<std::string, void (*)()>& modules() {
  static std::map<std::string, void (*)()> all;
  return all;
}

struct Imports : Singleton<Imports> {
  std::set<std::string> done;
  std::string workPath;
  bool enabled = true;
};

}  // namespace

Module::Module(const std::string& path, void (*run)()) { modules()[path] = run; }

void import(const std::string& path) {
  Imports& imports = Imports::getInstance();
  if (!imports.enabled) return;
  const std::string joined = imports.workPath + path;
  // Marked before it runs, so modules that import each other do not loop.
  if (!imports.done.insert(joined).second) return;
  const auto found = modules().find(joined);
  if (found == modules().end()) return Log::Error("import %s not exsit", joined);
  found->second();
}

void import_reset() {
  Imports::getInstance().done.clear();
  import_setWorkPath("");
}
void import_reset_path(const std::string& path) {
  Imports& imports = Imports::getInstance();
  imports.done.erase(imports.workPath + path);
}
void import_setWorkPath(const std::string& path) { Imports::getInstance().workPath = path; }
void import_setEnable(bool on) { Imports::getInstance().enabled = on; }
