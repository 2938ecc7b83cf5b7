#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>
#include <chrono>
#include <functional>
#include <map>
#include <memory>
#include <string>

namespace engine {

// Who is at a port of this machine just now. However many come from one place, others still get in, and files can still
// be opened.
class Visitors {
 public:
  explicit Visitors(int share);  // one in so many of the files that may be open
  // Where he comes from; he is here for as long as that is kept. Nothing for one too many. When all places are taken,
  // `makeRoom` may free one.
  using From = std::shared_ptr<const std::string>;
  From admit(
      const asio::ip::tcp::socket& visitor, const std::function<void()>& makeRoom = [] {});

 private:
  void tell(const std::string& what);
  struct Here {
    size_t all = 0;
    std::map<std::string, size_t> from;
  };
  const size_t most_, mostFromOne_;
  std::shared_ptr<Here> here_ = std::make_shared<Here>();
  std::chrono::steady_clock::time_point quietUntil_;
};

}  // namespace engine
