#include "main/Practice.h"

Practice::Practice(const std::string& writable)
    : server(writable + "realm.json"),
      versions({.gameServers = R"([{"name":"Practice realm","address":"127.0.0.1","port":)" +
                               std::to_string(server.port()) + "}]"}) {
  versions.serve("home",
                 "<!doctype html><title>Sixfold</title><h1>Sixfold</h1>"
                 "<p>This is the official page of your practice realm. Thank you for playing!");
}
