#pragma once

#include <memory>
#include <string>
#include <vector>

#include "realm/Place.h"

// The published version of the game, served over HTTP on this machine: the reply to the version request, the lists of
// resources, and the resources themselves.
class VersionService {
 public:
  struct Resource {
    std::string path, bytes;
    int weight = 10;            // 10: base, 5: patch
    std::string servedAs = {};  // other bytes than the list promises, for tests
  };
  struct Published {
    std::string appVersion = "1.0.0", resourceVersion = "1.0.0", appAddress = "https://example.com/app";
    std::string build;               // of a practice realm: only a client of the same one may play there
    std::string gameServers = "[]";  // JSON: a list of name, address and port
    bool underReview = false;        // names the review address too
    std::vector<Resource> resources;
    std::vector<std::pair<std::string, std::string>> packaged;  // package, file
  };

  explicit VersionService(Published published, const Place& place = {});
  ~VersionService();

  static constexpr int PORT = 4700;  // and the realm's is next: friends and firewalls know them
  static constexpr auto REQUEST = "version?platform=pc";
  // The address of the version request for a place as people name it: "192.168.1.20" is enough, with a port or without.
  // Empty when that is no address.
  static std::string addressAt(std::string place);
  std::string address(const std::string& path = REQUEST) const;  // of the version request, or another
  void publish(Published published);
  void refuse(const std::string& path, int status);        // answers a path with this HTTP status; 0: serves it again
  static constexpr int SILENCE = -1;                       // in place of a status: no answer ever comes
  void serve(const std::string& path, std::string bytes);  // in place of what was published, until the next publish()
  int asked(const std::string& path) const;                // how often, for one that it knows

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};
