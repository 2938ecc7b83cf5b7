/*
 * Starts a practice realm together with the version service that tells clients its address, the
 * versions of this copy and the official page.
 */
#include "main/Practice.h"

#include "engine/core/Value.h"
#include "launch/Build.h"

namespace {

std::string listOf(const Place& realm) {
  const auto server =
      engine::Value::record({{"name", "Practice realm"}, {"address", realm.address}, {"port", realm.port}});
  return engine::writeJson(engine::Value::list({server}));
}

}  // namespace

// The realm is made first, and its port is read back for the list: for 5000 it is asked to take
// 5001, but 0 stays 0 and leaves the choice open. 65535 has no next port, so callers must keep it
// out.
Practice::Practice(engine::Files& files, const std::string& folder, const Place& place)
    : server(folder + "realm.json", {place.address, place.port ? place.port + 1 : 0}), versions({}, place) {
  const auto version = [&](const char* key) { return files.iniText("version.ini", "version", key, "0.0.0"); };
  versions.publish({.appVersion = version("appVer"),
                    .resourceVersion = version("resVer"),
                    .appAddress = officialPage(),
                    .build = BUILD,
                    .gameServers = listOf({place.address, server.port()})});
  versions.serve("home",
                 "<!doctype html><title>Sixfold</title><h1>Sixfold</h1>"
                 "<p>This is the official page of your practice realm. Thank you for playing!"
                 "<p>Does your game ask for an update? The host of this realm has the version that you need.");
}
