#pragma once

#include <string>

// Registers a named piece of set-up that is compiled in. `import` finds it by its path and runs it once a launcher run.
class Module {
 public:
  Module(const std::string& path, void (*run)());
};

void import(const std::string& path);  // below the work path; an unknown path is logged
void import_reset();
void import_reset_path(const std::string& path);
void import_setWorkPath(const std::string& path);
void import_setEnable(bool on);
