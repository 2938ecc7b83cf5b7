#pragma once

#include <functional>
#include <memory>
#include <string>

namespace engine {

// Fetches addresses on a thread of its own, several at once. `done` is called on that thread.
class Http {
 public:
  using Done = std::function<void(int code, std::string body)>;
  Http();
  ~Http();  // ends what is under way without an answer
  void get(const std::string& address, Done done);

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
