/*
 * Brings the results of the HTTP and TCP threads to the loop's thread. Callbacks on those threads
 * put closures into the shared inbox, and deliver() runs them on the loop's thread, where requests
 * and connections are looked up and their handlers called. Whatever was cancelled or disconnected
 * in between is recognised there and dropped, so `requests` and the connections' own fields need
 * no lock.
 */
#include "engine/net/Network.h"

#include <atomic>
#include <cerrno>
#include <chrono>
#include <map>

#include "engine/core/Loop.h"
#include "engine/device/Memory.h"
#include "engine/net/Http.h"
#include "engine/net/Inbox.h"
#include "engine/net/Tcp.h"

namespace engine {

struct Network::Impl {
  struct Request {
    std::string address;
    Handler<const Answer&> done;
    std::shared_ptr<Http::Transfer> transfer;
  };
  Loop& loop;
  std::shared_ptr<Inbox> inbox = std::make_shared<Inbox>();
  std::map<int, Request> requests;
  std::unique_ptr<Http> http;  // with the first request
  std::unique_ptr<Tcp> tcp;    // with the first connection
};

namespace {

constexpr uint64_t LARGEST_IN_MEMORY = 4 << 20;
constexpr size_t MOST_UNHEARD = 32 << 20, PACKET = 256;  // bytes; what a small one takes while it waits
constexpr std::chrono::milliseconds MOST_AT_ONCE(250);   // or nothing else happens; what comes at a login takes half

// A server may say more than anybody could hear, or remember.
struct Flood {
  std::atomic<size_t> unheard = 0;  // bytes that wait for the loop
  std::atomic<bool> isCut = false;
  size_t heard = 0;  // since somebody looked what has come of it

  // Adds up the bytes heard and asks for the memory in use once per MiB or so, not at each packet.
  // True above 2 GiB.
  bool fillsMemory(size_t size) {
    constexpr size_t MOST = size_t(2) << 30, BETWEEN_LOOKS = 1 << 20;
    if ((heard += size) < BETWEEN_LOOKS) return false;
    heard = 0;
    return takenMemory() > MOST;
  }
};

// Its events cross from the network's thread through the inbox; `life` is empty once the connection is gone.
class TcpConnection : public Connection {
 public:
  TcpConnection(Tcp& tcp, std::shared_ptr<Inbox> inbox, Loop& loop)
      : tcp_(tcp), inbox_(std::move(inbox)), loop_(loop) {}
  void destory() override {
    disconnect();
    Connection::destory();
  }

  void connect(const std::string& address, int port) override {
    disconnect();
    // Each connect() makes a new life, and disconnect() ends it. Events of the former socket that
    // still lie in the inbox then fail to lock theirs and do nothing, even if this object is
    // already connected anew.
    life_ = std::make_shared<TcpConnection*>(this);
    const std::weak_ptr<TcpConnection*> life = life_;
    const auto pass = [inbox = inbox_, &loop = loop_, life](const char* what, auto event) {
      inbox->put([=, &loop] {
        if (const auto alive = life.lock()) loop.call(what, [&] { event(**alive); });
      });
    };
    socket_ = tcp_.make({
        .onConnect =
            [pass](int code) {
              pass("connect", [code](TcpConnection& c) {
                c.connected_ = code == 0;
                c.onConnect(code);
              });
            },
        .onClose =
            [pass](int code) {
              pass("close", [code](TcpConnection& c) {
                c.connected_ = false;
                c.onClose(code);
              });
            },
        .onPacket =
            [pass, flood = std::make_shared<Flood>()](std::string body) {
              if (flood->isCut) return;
              // The extra 256 bytes make empty packets count as well: 131,072 of them reach the 32
              // MiB, and the next one cuts the connection.
              const size_t size = body.size() + PACKET;
              flood->isCut = (flood->unheard += size) > MOST_UNHEARD;
              if (flood->isCut) return pass("cut off", [](TcpConnection& c) { c.cutOff(); });
              pass("packet", [body = std::move(body), size, flood](TcpConnection& c) {
                flood->unheard -= size;
                // Packets queued ahead of the cut are dropped too, so the handler hears no more of
                // them before onClose.
                if (flood->isCut) return;
                if (flood->fillsMemory(size)) return c.cutOff();
                c.onPacket(body);
              });
            },
    });
    socket_->connect(address, port);
  }

  void disconnect() override {
    connected_ = false;
    life_.reset();
    if (socket_) socket_->close();
    socket_.reset();
  }

  bool isConnected() const override { return connected_; }
  void send(std::string body) override {
    // Before the connect event has been heard on the loop's thread, and after a close, the packet
    // is dropped without notice.
    if (connected_) socket_->send(std::move(body));
  }

 private:
  // Disconnecting first ends the life, so the socket's own close event cannot call onClose a
  // second time. The handler comes last, as it may connect again.
  void cutOff() {
    disconnect();
    onClose(ENOBUFS);
  }

  Tcp& tcp_;
  std::shared_ptr<Inbox> inbox_;
  Loop& loop_;
  std::shared_ptr<Tcp::Socket> socket_;
  std::shared_ptr<TcpConnection*> life_;
  bool connected_ = false;
};

}  // namespace

Network::Network(Loop& loop) : impl_(new Impl{loop}) {
  makeConnection = [this]() -> Own<Connection> {
    if (!impl_->tcp) impl_->tcp = std::make_unique<Tcp>();
    return make<TcpConnection>(*impl_->tcp, impl_->inbox, impl_->loop);
  };
}
Network::~Network() = default;

int Network::get(const std::string& address, Handler<const Answer&> done) {
  return fetch(address, {}, LARGEST_IN_MEMORY, std::move(done));
}

int Network::fetch(const std::string& address, const std::string& fullPath, uint64_t most,
                   Handler<const Answer&> done) {
  if (!impl_->http) impl_->http = std::make_unique<Http>();
  const int id = impl_->loop.uniqueInteger();
  const auto arrived = [this, id](Http::Result& result) {
    // The request leaves the table before its handler runs, so the handler finds it gone and may
    // start or cancel others.
    const auto request = impl_->requests.extract(id);
    if (!request) return;  // nobody waits for it any more
    auto& [from, answer, transfer] = request.mapped();
    const Answer got{result.code, std::move(from), std::move(result.body), result.size, result.crc32};
    impl_->loop.call("answer", [&] { answer(got); });
  };
  // The transfer may end before the request is entered below. Its result still waits in the inbox
  // until deliver() runs on this same thread, and by then the entry is there.
  const auto transfer = impl_->http->get(address, fullPath, most, [arrived, inbox = impl_->inbox](Http::Result result) {
    inbox->put([arrived, result = std::move(result)]() mutable { arrived(result); });
  });
  impl_->requests[id] = {address, std::move(done), transfer};
  return id;
}

// Zero for a request that is unknown, answered or cancelled. Bytes taken over from an earlier half
// file count as received.
uint64_t Network::received(int request) const {
  const auto found = impl_->requests.find(request);
  return found == impl_->requests.end() ? 0 : found->second.transfer->received.load();
}

void Network::cancel(int request) {
  if (const auto found = impl_->requests.extract(request)) found.mapped().transfer->isWanted = false;
}

void Network::setWake(std::function<void()> wake) { impl_->inbox->arrived = std::move(wake); }

void Network::deliver() {
  // Requests whose handler is no longer live are cancelled. They are collected first, because
  // cancel() erases from the map that the loop walks through.
  std::vector<int> orphans;
  for (const auto& [id, request] : impl_->requests)
    if (!request.done.isLive()) orphans.push_back(id);
  for (int id : orphans) cancel(id);
  const auto begin = std::chrono::steady_clock::now();
  while (const auto result = impl_->inbox->next()) {
    result();
    if (std::chrono::steady_clock::now() - begin < MOST_AT_ONCE) continue;
    // The inbox wakes the loop just when it turns from empty to filled. With results left in it no
    // later put() would do so, hence the call here. The time is looked at after each result, so
    // every call delivers at least one if there is any.
    if (impl_->inbox->arrived) impl_->inbox->arrived();  // the rest comes after the next picture
    return;
  }
}

bool Network::isBusy() const { return !impl_->requests.empty(); }

}  // namespace engine
