#include "main/Practice.h"

#include "engine/core/Value.h"

namespace {

std::string listOf(const Place& realm) {
  const auto server =
      engine::Value::record({{"name", "Practice realm"}, {"address", realm.address}, {"port", realm.port}});
  return engine::writeJson(engine::Value::list({server}));
}

}  // namespace

Practice::Practice(const std::string& folder, const Place& place)
    : server(folder + "realm.json", {place.address, place.port ? place.port + 1 : 0}),
      versions({.gameServers = listOf({place.address, server.port()})}, place) {
  versions.serve("home",
                 "<!doctype html><title>Sixfold</title><h1>Sixfold</h1>"
                 "<p>This is the official page of your practice realm. Thank you for playing!");
}
