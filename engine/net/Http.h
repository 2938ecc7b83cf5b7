#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace engine {

// Fetches addresses on a thread of its own, several at once.
//
// The first server that answers is the one to which the player goes, wherever it is. What it names may be anybody's: no
// address and no redirect leads to this machine or its own network, unless that server itself is there.
class Http {
 public:
  // A transfer under way, which both threads may look at.
  struct Transfer {
    std::atomic<uint64_t> received = 0;
    std::atomic<bool> isWanted = true;  // once false it ends soon, with a code
  };
  struct Result {
    int code = 0;
    std::string body;
    uint64_t size = 0;
    uint32_t crc32 = 0;
  };
  using Done = std::function<void(Result)>;  // called on the thread of the transfers

  Http();
  ~Http();  // ends what is under way without an answer
  // With a `file` the body goes there as it arrives, behind what an earlier transfer has left of it. One of more bytes
  // than `most` ends the transfer with a code.
  std::shared_ptr<Transfer> get(const std::string& address, const std::string& file, uint64_t most, Done done);
  // The codes when the disk did not take the file, when it had too many bytes, and when there is none.
  static constexpr int NOT_WRITTEN = 23, TOO_LARGE = 63, NOT_FOUND = 404;

 private:
  struct Impl;
  std::unique_ptr<Impl> impl_;
};

}  // namespace engine
