#pragma once

#include <string>

#include "engine/files/Files.h"
#include "realm/Links.h"
#include "realm/VersionService.h"

// All that a client needs to be played: the practice realm, and the version service that names it.
struct Practice {
  // `place` is that of the version service. The realm listens at the next port.
  Practice(engine::Files& files, const std::string& folder, const Place& place = {});
  std::string officialPage() const { return versions.address("home"); }
  realm::Server server;
  VersionService versions;
};
