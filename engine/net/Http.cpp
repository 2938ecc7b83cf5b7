#include "engine/net/Http.h"

#include <curl/curl.h>

#include <atomic>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

namespace engine {
namespace {

constexpr long MOST_CONNECTIONS = 8, CONNECT_SECONDS = 10, SLOWEST_BYTES = 10, SLOW_SECONDS = 30;
constexpr curl_off_t LARGEST = 512ll << 20;

struct Transfer {
  std::string address, body;
  Http::Done done;
};

size_t collect(char* bytes, size_t size, size_t count, void* transfer) {
  static_cast<Transfer*>(transfer)->body.append(bytes, size * count);
  return size * count;
}

}  // namespace

struct Http::Impl {
  CURLM* multi = curl_multi_init();
  std::mutex mutex;
  std::vector<std::unique_ptr<Transfer>> waiting;
  std::map<CURL*, std::unique_ptr<Transfer>> running;
  std::atomic<bool> ending = false;
  std::thread thread;

  void start(std::unique_ptr<Transfer> transfer) {
    CURL* easy = curl_easy_init();
    curl_easy_setopt(easy, CURLOPT_URL, transfer->address.c_str());
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(easy, CURLOPT_CONNECTTIMEOUT, CONNECT_SECONDS);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_LIMIT, SLOWEST_BYTES);
    curl_easy_setopt(easy, CURLOPT_LOW_SPEED_TIME, SLOW_SECONDS);
    curl_easy_setopt(easy, CURLOPT_MAXFILESIZE_LARGE, LARGEST);
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, collect);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, transfer.get());
    curl_multi_add_handle(multi, easy);
    running[easy] = std::move(transfer);
  }

  // A transfer that failed has a code below 100, an answer other than "all is well" its HTTP status.
  void end(CURL* easy, CURLcode result) {
    long status = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    const int code = result != CURLE_OK ? int(result) : status >= 200 && status < 300 ? 0 : int(status);
    const auto transfer = std::move(running[easy]);
    running.erase(easy);
    curl_multi_remove_handle(multi, easy);
    curl_easy_cleanup(easy);
    transfer->done(code, std::move(transfer->body));
  }

  void run() {
    while (!ending) {
      std::vector<std::unique_ptr<Transfer>> fresh;
      {
        const std::lock_guard lock(mutex);
        fresh.swap(waiting);
      }
      for (auto& transfer : fresh) start(std::move(transfer));
      int count = 0;
      curl_multi_perform(multi, &count);
      while (const CURLMsg* message = curl_multi_info_read(multi, &count))
        if (message->msg == CURLMSG_DONE) end(message->easy_handle, message->data.result);
      curl_multi_poll(multi, nullptr, 0, 1000, nullptr);
    }
  }
};

Http::Http() : impl_(std::make_unique<Impl>()) {
  curl_multi_setopt(impl_->multi, CURLMOPT_MAX_TOTAL_CONNECTIONS, MOST_CONNECTIONS);
  impl_->thread = std::thread([this] { impl_->run(); });
}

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

void Http::get(const std::string& address, Done done) {
  {
    const std::lock_guard lock(impl_->mutex);
    impl_->waiting.push_back(std::make_unique<Transfer>(Transfer{address, {}, std::move(done)}));
  }
  curl_multi_wakeup(impl_->multi);
}

}  // namespace engine
