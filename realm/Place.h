#pragma once

#include <string>

// Where a service of this machine listens, and others find it.
struct Place {
  std::string address = "127.0.0.1";  // reached from this machine alone
  int port = 0;                       // 0: the system chooses
};
