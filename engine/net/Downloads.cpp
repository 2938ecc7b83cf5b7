/*
 * Keeps a table of files with their size and checksum, and fetches those whose local copy is not
 * as listed. Downloads::define() fills the table and may compare the local copy, a large one on
 * the Checker's thread. A Fetching is then offered paths, queues them, asks the network for
 * several at once and puts a file in its place only when it matches. All downloaders made here
 * share the table, so what one has fetched is current for the others. A path must be defined
 * before it is offered, or it is refused.
 */
#include "engine/net/Downloads.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <fstream>
#include <future>
#include <map>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <unordered_set>

#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/files/Files.h"
#include "engine/net/Http.h"
#include "engine/net/Network.h"

namespace engine {
namespace {

constexpr size_t AT_ONCE = 64;  // as many small files may arrive between two ticks
// The first try counts too.
constexpr int MOST_TRIES = 3;
constexpr double PAUSE_SECONDS = 1;
constexpr uint64_t LARGE = 4 << 20;  // the screen would stand still while such a file is read

struct Listed {
  uint32_t crc32 = 0;
  uint64_t size = 0;
  bool isCurrent = false;   // the local copy is as listed
  // Can be read once: offer() moves the answer to isCurrent, after which the future is no longer
  // valid.
  std::future<bool> check;  // tells it later for a large file
};
using Table = std::unordered_map<std::string, Listed>;

bool hasChecksum(const std::string& fullPath, uint32_t expected, const std::atomic<bool>& isWanted) {
  std::ifstream file(fullPath, std::ios::binary);
  char piece[1 << 14];
  uint32_t sum = 0;
  // The last piece is usually short, which makes read() fail though bytes have come, hence the
  // look at gcount(). The flag is asked before each piece, so that closing need not wait for a
  // whole large file.
  while (isWanted && (file.read(piece, sizeof piece) || file.gcount() > 0))
    sum = crc32({piece, size_t(file.gcount())}, sum);
  return sum == expected;
}

// Reads large files one after another on a thread of its own, while the launcher goes on.
class Checker {
 public:
  ~Checker() {
    {
      const std::lock_guard lock(mutex_);
      // Set under the lock, or the thread could miss it between testing its condition and falling
      // asleep. It is atomic as well because hasChecksum() reads it without the lock.
      isWanted_ = false;
    }
    changed_.notify_one();
    thread_.join();
  }

  std::future<bool> check(std::string fullPath, uint32_t expected) {
    std::packaged_task<bool()> job(
        [this, fullPath = std::move(fullPath), expected] { return hasChecksum(fullPath, expected, isWanted_); });
    std::future<bool> result = job.get_future();
    {
      const std::lock_guard lock(mutex_);
      jobs_.push_back(std::move(job));
    }
    changed_.notify_one();
    return result;
  }

 private:
  void run() {
    std::unique_lock lock(mutex_);
    for (;;) {
      changed_.wait(lock, [this] { return !isWanted_ || !jobs_.empty(); });
      if (!isWanted_) return;
      auto job = std::move(jobs_.front());
      jobs_.pop_front();
      // Unlocked while the file is read, so check() can add jobs without waiting for it.
      lock.unlock();
      job();
      lock.lock();
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<std::packaged_task<bool()>> jobs_;
  std::atomic<bool> isWanted_ = true;
  // Stays the last member: the thread starts at once and uses all those above, which must exist by
  // then.
  std::thread thread_{[this] { run(); }};
};

// A path as one part of an address; "/" keeps its meaning.
std::string escaped(const std::string& path) {
  constexpr char DIGITS[] = "0123456789ABCDEF";
  std::string text;
  for (const unsigned char c : path) {
    if ((c < 0x80 && std::isalnum(c)) || std::string_view("/-_.~").find(char(c)) != std::string_view::npos)
      text += char(c);
    else
      text += {'%', DIGITS[c >> 4], DIGITS[c & 15]};
  }
  return text;
}

class Fetching : public Downloads::Downloader, public Object {
 public:
  Fetching(Files& files, Network& network, std::shared_ptr<Table> table, std::string address, std::string folder)
      : files_(files),
        network_(network),
        table_(std::move(table)),
        address_(std::move(address)),
        folder_(std::move(folder)) {}

  // True only if the path is newly queued. A path is taken once, even if it fails later; from then
  // on retry() is the way.
  bool offer(const std::string& path) override {
    const auto listed = table_->find(path);
    if (listed == table_->end()) return false;
    Listed& file = listed->second;
    // Waits if the check is still running; areChecked() tells beforehand whether it would.
    if (file.check.valid()) file.isCurrent = file.check.get();
    // The order matters: a current file must not enter offered_, whose size is the total.
    if (file.isCurrent || !offered_.insert(path).second) return false;
    waiting_.push_back({path, file.crc32, file.size});
    totalBytes_ += file.size;
    next();
    return true;
  }

  void setEnabled(bool on) override {
    enabled_ = on;
    next();
  }

  int total() const override { return int(offered_.size()); }
  int finished() const override { return finished_; }
  int failed() const override { return int(failed_.size()); }
  bool isDiskAtFault() const override {
    return std::any_of(failed_.begin(), failed_.end(), [](const Task& task) { return task.isDisksFault; });
  }
  uint64_t totalBytes() const override { return totalBytes_; }
  uint64_t bytes() const override {
    uint64_t sum = bytes_;
    // What is under way counts up to its listed size, so the sum cannot pass totalBytes(). It
    // falls back when a try fails.
    for (const auto& [request, task] : running_) sum += std::min(network_.received(request), task.size);
    return sum;
  }

  bool isOutdated() const override {
    return std::any_of(failed_.begin(), failed_.end(), [](const Task& task) { return task.isOther; });
  }

  void retry() override {
    for (Task& task : std::exchange(failed_, {})) {
      // What came other than listed stays failed, and isOutdated() keeps its answer. The others
      // get all their tries again.
      if (task.isOther) {
        failed_.push_back(std::move(task));
        continue;
      }
      task.tries = 0;
      waiting_.push_back(std::move(task));
    }
    next();
  }

 protected:
  void destory() override {
    Loop::current()->unschedule(pause_);
    for (const auto& [request, task] : running_) {
      network_.cancel(request);
      std::error_code ignored;
      // A file begun but not empty stays on the disk; an error, as when there is none, counts as
      // not empty.
      if (std::filesystem::is_empty(beside(task), ignored)) discard(task);
    }
    running_.clear();
    Object::destory();
  }

 private:
  struct Task {
    std::string path;
    uint32_t crc32;
    uint64_t size;
    int tries = 0;
    bool isDisksFault = false, isOther = false;  // when it failed: what came is not what was listed
  };

  std::string beside(const Task& task) const { return folder_ + task.path + ".new"; }
  void discard(const Task& task) const {
    std::error_code ignored;
    std::filesystem::remove(beside(task), ignored);
  }

  void next() {
    while (enabled_ && running_.size() < AT_ONCE && !waiting_.empty()) {
      Task task = std::move(waiting_.front());
      waiting_.pop_front();
      // The callback needs the number that fetch() only returns afterwards, so both share a place
      // for it. The answer must not come before the task is in running_, where arrived() looks for
      // it.
      const auto request = std::make_shared<int>();
      *request = network_.fetch(address_ + escaped(task.path), beside(task), task.size,
                                {[this, request](const Network::Answer& answer) { arrived(*request, answer); }, this});
      running_.emplace(*request, std::move(task));
    }
  }

  void arrived(int request, const Network::Answer& answer) {
    Task task = std::move(running_.extract(request).mapped());
    const bool isWhole = answer.code == 0 && answer.size == task.size && answer.crc32 == task.crc32;
    // Both flags are set before the outcome is known and matter only if the task ends in failed_.
    // A whole file that lands there could not be put in place, which is the disk's fault.
    task.isDisksFault = isWhole || answer.code == Http::NOT_WRITTEN;
    task.isOther = !isWhole && (answer.code == 0 || answer.code == Http::TOO_LARGE || answer.code == Http::NOT_FOUND);
    if (isWhole && files_.replace(folder_ + task.path, beside(task))) {
      ++finished_;
      bytes_ += task.size;
      // Looked up again, as the table may have been cleared meanwhile.
      if (const auto listed = table_->find(task.path); listed != table_->end()) listed->second.isCurrent = true;
    } else {
      if (answer.code == 0) discard(task);
      const std::string why = answer.code ? "code " + std::to_string(answer.code) : "not as listed";
      if (++task.tries < MOST_TRIES) {
        log(LogLevel::Warning, "Downloads: " + task.path + " is tried again: " + why);
        late_.push_back(std::move(task));
        // One timer serves all late tasks, so one that joins later waits less than the full pause.
        if (!pause_) pause_ = Loop::current()->schedule(PAUSE_SECONDS, {&Fetching::again, this});
      } else {
        log(LogLevel::Error, "Downloads: " + task.path + " cannot be had: " + why);
        failed_.push_back(std::move(task));
      }
    }
    next();
  }

  void again() {
    // The number is set back to 0, so that the next failure can start a new pause.
    Loop::current()->unschedule(std::exchange(pause_, 0));
    for (Task& task : std::exchange(late_, {})) waiting_.push_back(std::move(task));
    next();
  }

  Files& files_;
  Network& network_;
  std::shared_ptr<Table> table_;
  std::string address_, folder_;
  std::unordered_set<std::string> offered_;
  std::deque<Task> waiting_;
  std::map<int, Task> running_;  // by request
  std::vector<Task> late_, failed_;
  int finished_ = 0, pause_ = 0;
  uint64_t bytes_ = 0, totalBytes_ = 0;
  bool enabled_ = false;
};

}  // namespace

struct Downloads::Impl {
  Files& files;
  Network& network;
  bool isChecking = false;
  std::shared_ptr<Table> table = std::make_shared<Table>();
  std::shared_ptr<Downloader> onDemand;
  std::unique_ptr<Checker> checker;  // with the first large file
};

Downloads::Downloads(Files& files, Network& network) : impl_(new Impl{files, network}) {
  files.onMissing = [this](const std::string& path) { need(path); };
}

Downloads::~Downloads() {
  // The callback holds this object and must not outlive it.
  impl_->files.onMissing = nullptr;
  clear();
}

void Downloads::setChecking(bool on) { impl_->isChecking = on; }

// Without checking, the size alone decides and the answer is always true. With checking, false
// means that a local copy exists and is wrong; a missing one, a right one and one still being read
// give true.
bool Downloads::define(const std::string& path, uint32_t crc32, uint64_t size) {
  Listed& listed = (*impl_->table)[path] = {crc32, size, false, {}};
  if (!impl_->isChecking) {
    listed.isCurrent = impl_->files.holds(path, size);
    return true;
  }
  const std::string local = impl_->files.find(path);
  if (local.empty()) return true;
  std::error_code error;
  if (std::filesystem::file_size(local, error) != size)
    listed.isCurrent = false;
  else if (size >= LARGE) {
    if (!impl_->checker) impl_->checker = std::make_unique<Checker>();
    listed.check = impl_->checker->check(local, crc32);
  } else
    listed.isCurrent = engine::crc32(impl_->files.readLoose(path).value_or("")) == crc32;
  return listed.isCurrent || listed.check.valid();
}

bool Downloads::areChecked() const {
  return std::none_of(impl_->table->begin(), impl_->table->end(), [](const auto& entry) {
    // A wait of zero seconds only asks for the state.
    const std::future<bool>& check = entry.second.check;
    return check.valid() && check.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
  });
}

void Downloads::clear() {
  impl_->onDemand.reset();
  // The table goes before the checker: jobs that never ran are dropped with it, and their futures
  // would throw when read.
  impl_->table->clear();
  impl_->checker.reset();
}

std::shared_ptr<Downloads::Downloader> Downloads::make(std::string baseAddress, std::string folder) {
  // The Files and the Network are held by reference and must outlive the downloader.
  return {new Fetching(impl_->files, impl_->network, impl_->table, std::move(baseAddress), std::move(folder)),
          [](Fetching* fetching) { release(fetching); }};
}

void Downloads::setOnDemand(std::shared_ptr<Downloader> downloader) {
  impl_->onDemand = std::move(downloader);
  // A downloader starts switched off, and here nobody else need switch it on.
  if (impl_->onDemand) impl_->onDemand->setEnabled(true);
}

void Downloads::need(const std::string& path) {
  if (impl_->onDemand) impl_->onDemand->offer(path);
}

}  // namespace engine
