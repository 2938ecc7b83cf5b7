#pragma once

#include <memory>
#include <string>

#include "realm/Links.h"
#include "realm/VersionService.h"

// What the client finds on this machine when it is played alone: the version service and the practice realm.
struct Practice {
  explicit Practice(const std::string& writable);
  std::string officialPage() const { return versions.address("home"); }
  realm::Server server;
  VersionService versions;
};
