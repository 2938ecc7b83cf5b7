/*
 * Runs HTTP transfers through one libcurl multi handle on a thread of its own. get() queues a
 * Running under the mutex; run() takes it out through next(), start() gives it a curl handle,
 * receive() passes arriving bytes to take(), and end() turns the outcome into a code and calls
 * `done` on that same thread. Once it is queued, caller and thread share just the two atomics of
 * the Transfer. The mutex guards `waiting` alone; `running` belongs to the thread until the
 * destructor has joined it.
 */
#include "engine/net/Http.h"

#include <curl/curl.h>
#include <sys/socket.h>

#include <algorithm>
#include <array>
#include <deque>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <thread>

#include "engine/core/Find.h"
#include "engine/files/Files.h"
#include "engine/net/Visit.h"

namespace engine {
namespace {

constexpr size_t MOST_FILES = 8;  // at once; what goes into memory never waits for them
constexpr long MOST_REDIRECTS = 5, CONNECT_SECONDS = 10, SLOWEST_BYTES = 10, SLOW_SECONDS = 30;
constexpr std::array OWN_ADDRESSES = {"http://127.", "http://localhost", "http://[::1]"};  // no proxy can reach them
// The header writes these codes as plain numbers, while end() answers with libcurl's; should they
// differ, the build stops.
static_assert(Http::NOT_WRITTEN == CURLE_WRITE_ERROR && Http::TOO_LARGE == CURLE_FILESIZE_EXCEEDED);
// After these codes the next transfer begins anew: the disk or the server does not take up where the last one ended.
constexpr std::array<int, 3> NOT_TO_GO_ON = {CURLE_WRITE_ERROR, CURLE_RANGE_ERROR, 416};

struct Running : Http::Transfer {
  CURL* easy = nullptr;
  Visit* visit = nullptr;
  std::string address, path;
  uint64_t most = 0;
  Http::Done done;
  Http::Result result;
  std::ofstream file;

  // What came before the line broke is not asked for again. It moves to a new file: an older transfer may still write
  // to its own.
  void openFile() {
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), ignored);
    // For a missing file this gives the largest value of its type, so `came < most` is false and
    // nothing is copied. A leftover of `most` bytes or more is dropped likewise, and the transfer
    // begins at zero.
    const uint64_t came = std::filesystem::file_size(path, ignored);
    std::ifstream half(path, std::ios::binary);
    std::filesystem::remove(path, ignored);
    file.open(path, std::ios::binary);
    char piece[1 << 14];
    // The old bytes go through take(), so size and checksum cover them: 20,000 bytes pass in
    // pieces of 16,384 and 3,616, and start() resumes at 20,000. The short last piece makes read()
    // fail, but gcount() still lets it in.
    while (came < most && (half.read(piece, sizeof piece) || half.gcount() > 0) &&
           take({piece, size_t(half.gcount())})) {
    }
  }

  // False makes receive() report no bytes taken, at which libcurl ends the transfer. The size
  // grows before it is compared, so that end() can tell too many bytes from a failed write.
  bool take(std::string_view bytes) {
    if (!isWanted) return false;
    result.size += bytes.size();
    received = result.size;
    if (result.size > most) return false;
    if (path.empty()) {
      result.body += bytes;
      return true;
    }
    result.crc32 = crc32(bytes, result.crc32);
    return bool(file.write(bytes.data(), std::streamsize(bytes.size())));
  }
};

// libcurl asks for a socket at each new connection, also after a redirect, with the name already
// resolved. A refusal makes that attempt fail.
curl_socket_t openSocket(void* transfer, curlsocktype, curl_sockaddr* to) {
  const auto& running = *static_cast<Running*>(transfer);
  if (!running.visit->mayCall(running.easy, running.address, &to->addr)) return CURL_SOCKET_BAD;
  return socket(to->family, to->socktype | SOCK_CLOEXEC, to->protocol);
}

size_t receive(char* bytes, size_t size, size_t count, void* transfer) {
  return static_cast<Running*>(transfer)->take({bytes, size * count}) ? size * count : 0;
}

// Nonzero stops the transfer, the reverse of what the name says. libcurl also calls this while no
// bytes come, so a cancelled transfer ends on a silent line too.
int goOn(void* transfer, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
  return !static_cast<Running*>(transfer)->isWanted;
}

}  // namespace

struct Http::Impl {
  CURLM* multi = curl_multi_init();
  std::mutex mutex;
  std::deque<std::shared_ptr<Running>> waiting;
  std::map<CURL*, std::shared_ptr<Running>> running;
  Visit visit;
  std::atomic<bool> ending = false;
  std::thread thread;

  void start(std::shared_ptr<Running> transfer) {
    if (!transfer->isWanted) return;
    if (!transfer->path.empty()) transfer->openFile();
    CURL* easy = curl_easy_init();
    transfer->easy = easy;
    transfer->visit = &visit;
    curl_easy_setopt(easy, CURLOPT_URL, transfer->address.c_str());
    const auto begins = [&](const char* own) { return transfer->address.starts_with(own); };
    if (std::any_of(OWN_ADDRESSES.begin(), OWN_ADDRESSES.end(), begins)) curl_easy_setopt(easy, CURLOPT_PROXY, "");
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, MOST_REDIRECTS);
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT, CONNECT_SECONDS);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_LIMIT, SLOWEST_BYTES);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, SLOW_SECONDS);
    curl_easy_setopt(easy, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(easy, CURLOPT_RESUME_FROM_LARGE, curl_off_t(transfer->result.size));
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, receive);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, transfer.get());
    curl_easy_setopt(easy, CURLOPT_OPENSOCKETFUNCTION, openSocket);
    curl_easy_setopt(easy, CURLOPT_OPENSOCKETDATA, transfer.get());
    curl_easy_setopt(easy, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(easy, CURLOPT_XFERINFOFUNCTION, goOn);
    curl_easy_setopt(easy, CURLOPT_XFERINFODATA, transfer.get());
    curl_multi_add_handle(multi, easy);
    running[easy] = std::move(transfer);
  }

  // A transfer that failed has a code below 100, an answer other than "all is well" its HTTP status.
  void end(CURL* easy, CURLcode result) {
    long status = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    const auto transfer = std::move(running[easy]);
    running.erase(easy);
    if (result == CURLE_OK) visit.answered(easy, transfer->address);
    curl_multi_remove_handle(multi, easy);
    curl_easy_cleanup(easy);

    const bool isAnswered = result == CURLE_OK || result == CURLE_HTTP_RETURNED_ERROR;
    // A piece refused by take() shows up as a write error, so the size is compared first. A 404
    // comes as CURLE_HTTP_RETURNED_ERROR, counts as answered and becomes 404; a broken connection
    // keeps libcurl's code.
    transfer->result.code = transfer->result.size > transfer->most ? CURLE_FILESIZE_EXCEEDED
                            : !isAnswered                          ? int(result)
                            : status >= 200 && status < 300        ? 0
                                                                   : int(status);
    if (!transfer->path.empty()) {
      // Closing writes out what the stream still holds, so a full disk may show only here.
      transfer->file.close();
      if (!transfer->file && transfer->result.code == 0) transfer->result.code = CURLE_WRITE_ERROR;
      // A cancelled transfer leaves the file alone, since a newer one may have put its own at the
      // same path.
      std::error_code ignored;
      if (transfer->isWanted && contains(NOT_TO_GO_ON, transfer->result.code))
        std::filesystem::remove(transfer->path, ignored);
    }
    transfer->done(std::move(transfer->result));
  }

  // The front is enough to look at: get() puts transfers into memory there and files at the back,
  // so a file in front means that nothing but files waits. Both kinds count in `running.size()`.
  std::shared_ptr<Running> next() {
    const std::lock_guard lock(mutex);
    if (waiting.empty() || (!waiting.front()->path.empty() && running.size() >= MOST_FILES)) return nullptr;
    auto transfer = std::move(waiting.front());
    waiting.pop_front();
    return transfer;
  }

  void run() {
    while (!ending) {
      while (auto transfer = next()) start(std::move(transfer));
      int count = 0;
      curl_multi_perform(multi, &count);
      bool hasEnded = false;
      while (const CURLMsg* message = curl_multi_info_read(multi, &count)) {
        if (message->msg != CURLMSG_DONE) continue;
        end(message->easy_handle, message->data.result);
        hasEnded = true;
      }
      // After an end the loop goes round at once, as a waiting file may now have a place.
      // Otherwise it sleeps for up to a second, unless a socket or a wakeup ends that earlier.
      if (!hasEnded) curl_multi_poll(multi, nullptr, 0, 1000, nullptr);
    }
  }
};

Http::Http() : impl_(std::make_unique<Impl>()) {
  impl_->thread = std::thread([this] { impl_->run(); });
}

// `ending` is set before the wakeup, so that run() sees it when its poll returns. The easy handles
// must leave the multi handle before that is cleaned up.
Http::~Http() {
  impl_->ending = true;
  curl_multi_wakeup(impl_->multi);
  impl_->thread.join();
  for (const auto& [easy, transfer] : impl_->running) {
    curl_multi_remove_handle(impl_->multi, easy);
    curl_easy_cleanup(easy);
  }
  curl_multi_cleanup(impl_->multi);
}

std::shared_ptr<Http::Transfer> Http::get(const std::string& address, const std::string& file, uint64_t most,
                                          Done done) {
  const auto transfer = std::make_shared<Running>();
  transfer->address = address;
  transfer->path = file;
  transfer->most = most;
  transfer->done = std::move(done);
  {
    const std::lock_guard lock(impl_->mutex);
    file.empty() ? impl_->waiting.push_front(transfer) : impl_->waiting.push_back(transfer);
  }
  curl_multi_wakeup(impl_->multi);
  return transfer;
}

}  // namespace engine
