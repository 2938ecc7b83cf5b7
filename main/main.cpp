#include <cstdio>
#include <cstdlib>
#include <string>

#include "engine/device/Device.h"
#include "launch/Launcher.h"

int main(int count, char** words) {
  const char* home = std::getenv("HOME");
  const std::string data = std::string(SIXFOLD_DATA) + "/";
  Engine engine({.bundle = data, .writable = std::string(home ? home : ".") + "/.local/share/sixfold/", .display = true});
  if (!engine.device.open()) {
    std::puts("Sixfold needs a display, and there is none here.");
    return 1;
  }
  startClient(engine);
  engine.run();
}
