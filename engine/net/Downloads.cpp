#include "engine/net/Downloads.h"

#include <algorithm>
#include <deque>
#include <fstream>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/files/Files.h"
#include "engine/net/Network.h"

namespace engine {
namespace {

constexpr int AT_ONCE = 6, MOST_TRIES = 3;
constexpr double PAUSE_SECONDS = 1;

struct Listed {
  uint32_t crc32 = 0;
  uint64_t size = 0;
  bool current = false;  // the local copy is as listed
};
using Table = std::unordered_map<std::string, Listed>;

// Reads a file piece by piece, so that a large one needs no memory.
bool isAsListed(const std::string& fullPath, const Listed& listed) {
  std::ifstream file(fullPath, std::ios::binary);
  std::string piece(1 << 16, '\0');
  uint32_t sum = 0;
  uint64_t size = 0;
  while (file.read(piece.data(), std::streamsize(piece.size())) || file.gcount() > 0) {
    const auto count = size_t(file.gcount());
    sum = crc32(std::string_view(piece).substr(0, count), sum);
    size += count;
  }
  return size == listed.size && sum == listed.crc32;
}

class Fetching : public Downloads::Downloader, public Object {
 public:
  Fetching(Files& files, Network& network, Table& table, std::string address, std::string folder)
      : files_(files), network_(network), table_(table), address_(std::move(address)), folder_(std::move(folder)) {}
  ~Fetching() override { Loop::current()->unschedule(pause_); }

  bool offer(const std::string& path) override {
    const auto listed = table_.find(path);
    if (listed == table_.end() || listed->second.current) return false;
    waiting_.push_back({path, 0});
    ++total_;
    totalBytes_ += listed->second.size;
    return true;
  }

  void setEnabled(bool on) override {
    enabled_ = on;
    next();
  }

  int total() const override { return total_; }
  int finished() const override { return finished_; }
  int failed() const override { return int(failed_.size()); }
  uint64_t bytes() const override { return bytes_; }
  uint64_t totalBytes() const override { return totalBytes_; }

  void retry() override {
    for (std::string& path : std::exchange(failed_, {})) waiting_.push_back({std::move(path), 0});
    next();
  }

 private:
  struct Task {
    std::string path;
    int tries;
  };

  void next() {
    while (enabled_ && running_ < AT_ONCE && !waiting_.empty()) {
      Task task = std::move(waiting_.front());
      waiting_.pop_front();
      ++running_;
      network_.get(address_ + task.path, {[this, task](const Network::Answer& answer) { arrived(task, answer); }, this});
    }
  }

  void arrived(Task task, const Network::Answer& answer) {
    --running_;
    Listed& listed = table_[task.path];
    const bool whole = answer.code == 0 && answer.body.size() == listed.size && crc32(answer.body) == listed.crc32;
    if (whole && files_.write(folder_ + task.path, answer.body)) {
      listed.current = true;
      ++finished_;
      bytes_ += listed.size;
    } else if (++task.tries < MOST_TRIES) {
      log(LogLevel::Warning, "Downloads: " + task.path + " is tried again");
      late_.push_back(std::move(task));
      if (!pause_) pause_ = Loop::current()->schedule(PAUSE_SECONDS, {&Fetching::again, this});
    } else {
      log(LogLevel::Error, "Downloads: " + task.path + " cannot be had");
      failed_.push_back(std::move(task.path));
    }
    next();
  }

  void again() {
    Loop::current()->unschedule(std::exchange(pause_, 0));
    for (Task& task : std::exchange(late_, {})) waiting_.push_back(std::move(task));
    next();
  }

  Files& files_;
  Network& network_;
  Table& table_;
  std::string address_, folder_;
  std::deque<Task> waiting_;
  std::vector<Task> late_;
  std::vector<std::string> failed_;
  int running_ = 0, total_ = 0, finished_ = 0, pause_ = 0;
  uint64_t bytes_ = 0, totalBytes_ = 0;
  bool enabled_ = false;
};

}  // namespace

struct Downloads::Impl {
  Files& files;
  Network& network;
  bool checking = false;
  Table table;
  std::shared_ptr<Downloader> onDemand;
};

Downloads::Downloads(Files& files, Network& network) : impl_(new Impl{files, network, false, {}, nullptr}) {}
Downloads::~Downloads() = default;

void Downloads::setChecking(bool on) { impl_->checking = on; }

bool Downloads::define(const std::string& path, uint32_t crc32, uint64_t size) {
  Listed listed{crc32, size};
  const std::string local = impl_->files.find(path);
  listed.current = !local.empty() && (!impl_->checking || isAsListed(local, listed));
  impl_->table[path] = listed;
  return local.empty() || listed.current;
}

void Downloads::clear() {
  impl_->onDemand.reset();
  impl_->table.clear();
}

std::shared_ptr<Downloads::Downloader> Downloads::make(std::string baseAddress, std::string folder) {
  return {new Fetching(impl_->files, impl_->network, impl_->table, std::move(baseAddress), std::move(folder)),
          [](Fetching* fetching) { release(fetching); }};
}

void Downloads::setOnDemand(std::shared_ptr<Downloader> downloader) { impl_->onDemand = std::move(downloader); }

void Downloads::need(const std::string& path) {
  if (impl_->onDemand && impl_->onDemand->offer(path)) impl_->onDemand->setEnabled(true);
}

}  // namespace engine
