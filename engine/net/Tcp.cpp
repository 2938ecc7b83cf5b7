#include "engine/net/Tcp.h"

#define ASIO_STANDALONE
#include <asio.hpp>
#include <deque>
#include <thread>

#include "engine/core/Log.h"
#include "engine/net/Turns.h"
#include "engine/net/Visitors.h"

namespace engine {
namespace {

constexpr std::chrono::seconds PATIENCE(10);  // the system itself would try for minutes
constexpr std::chrono::seconds PAUSE(1);
// In bytes. A peer that announces more is no peer of ours.
constexpr uint32_t LARGEST = 4u << 20, LARGEST_OF_A_VISITOR = 256u << 10, LARGEST_OF_A_STRANGER = 4u << 10;
constexpr size_t MOST_UNREAD = 2u << 20;  // whoever is so far behind does not read
constexpr int FILES_FOR_A_VISITOR = 2;    // that may be open
constexpr int LAST_WORDS = 30;            // of somebody who has gone: no honest player leaves more behind
constexpr size_t LONGEST_ADDRESS = 253;   // of any name; numbers may begin with zeros without end

using asio::ip::tcp;

using Accepted = std::function<Tcp::Events(std::shared_ptr<Tcp::Socket>)>;

// The turns of all visitors. Between two of them the thread looks who else has said something.
class Audience {
 public:
  explicit Audience(asio::io_context& context) : context_(context) {}
  auto come(const std::string& home) { return turns_.come(home); }
  void wait(std::shared_ptr<Turns::Speaker> speaker, std::function<void()> hear) {
    turns_.wait(std::move(speaker), std::move(hear));
    if (!std::exchange(isListening_, true)) listen();
  }

 private:
  void listen() {
    asio::post(context_, [this] {
      isListening_ = turns_.hearNext();
      if (isListening_) listen();
    });
  }
  asio::io_context& context_;
  Turns turns_;
  bool isListening_ = false;
};

class Connection : public Tcp::Socket, public std::enable_shared_from_this<Connection> {
 public:
  Connection(asio::io_context& context, tcp::socket socket)
      : context_(context), socket_(std::move(socket)), resolver_(context), patience_(context) {}
  Tcp::Events events;

  void connect(const std::string& address, int port) override {
    asio::post(context_, [self = shared_from_this(), address, port] {
      if (address.size() > LONGEST_ADDRESS) return self->connected(asio::error::host_not_found);
      self->patience_.expires_after(PATIENCE);
      self->patience_.async_wait([self](auto error) {
        if (!error) self->stop();
      });
      self->resolver_.async_resolve(address, std::to_string(port), [self](auto error, auto results) {
        if (error || self->closed_) return self->connected(error);
        asio::async_connect(self->socket_, results, [self](auto problem, const auto&) { self->connected(problem); });
      });
    });
  }

  // Whoever comes and says nothing takes the place of somebody who would.
  void receive(std::shared_ptr<Visitors::Visitor> place, Audience& audience, const Accepted& accepted,
               std::chrono::milliseconds patience) {
    place_ = std::move(place);
    place_->leave = [peer = weak_from_this()] {
      if (const auto self = peer.lock()) self->fail(ETIMEDOUT);
    };
    from_ = place_->home;
    audience_ = &audience;
    speaker_ = audience.come(from_);
    events = accepted(shared_from_this());
    largest_ = LARGEST_OF_A_STRANGER;
    expect(patience);
    start();
  }
  void waitFor(std::chrono::milliseconds patience) override {
    asio::post(context_, [self = shared_from_this(), patience] { self->expect(patience); });
  }
  void welcome() override {
    asio::post(context_, [self = shared_from_this()] {
      self->patience_.expires_at(asio::steady_timer::time_point::max());
      self->largest_ = LARGEST_OF_A_VISITOR;
      if (self->place_) self->place_->isWelcome = true;
    });
  }
  void settle() override {
    asio::post(context_, [self = shared_from_this()] {
      if (self->place_) self->place_->hasSettled = true;
    });
  }
  const std::string& from() const override { return from_; }

  void start() {
    asio::error_code ignored;
    socket_.set_option(tcp::no_delay(true), ignored);
    noticeSilence();
    readLength();
    if (!out_.empty()) write();
  }

  void send(std::string body) override {
    const auto length = static_cast<uint32_t>(body.size());
    std::string packet(reinterpret_cast<const char*>(&length), sizeof length);
    packet += body;
    asio::post(context_, [self = shared_from_this(), packet = std::move(packet)]() mutable {
      if (self->closed_ || self->hasGone_) return;
      self->unread_ += packet.size();
      self->out_.push_back(std::move(packet));
      if (self->unread_ > MOST_UNREAD && self->out_.size() > 1) return self->letGo();
      if (self->out_.size() == 1 && self->socket_.is_open()) self->write();
    });
  }

  void close() override {
    asio::post(context_, [self = shared_from_this()] {
      self->closed_ = true;
      self->stop();
    });
  }

 private:
  void expect(std::chrono::milliseconds patience) {
    if (closed_) return;
    patience_.expires_after(patience);
    patience_.async_wait([self = shared_from_this()](auto error) {
      if (!error) self->leaveWhenSilent();
    });
  }

  // In a crowd a visitor may have spoken long before it is his turn, and what he says may make him welcome.
  void leaveWhenSilent() {
    if (!isInTurn_ && patience_.expiry() <= std::chrono::steady_clock::now()) fail(ETIMEDOUT);
  }

  void connected(asio::error_code error) {
    patience_.cancel();
    if (closed_) return;
    if (!error) start();
    events.onConnect(error.value());
  }

  void stop() {
    asio::error_code ignored;
    patience_.cancel();
    resolver_.cancel();
    socket_.close(ignored);
    place_.reset();
  }

  // A cable that was pulled closes nothing: the system asks a silent peer, and gives up when nothing is answered.
  void noticeSilence() {
    using asio::detail::socket_option::integer;
    asio::error_code ignored;
    socket_.set_option(tcp::socket::keep_alive(true), ignored);
    socket_.set_option(integer<IPPROTO_TCP, TCP_KEEPIDLE>(PATIENCE.count()), ignored);
    socket_.set_option(integer<IPPROTO_TCP, TCP_KEEPINTVL>(PATIENCE.count() / 2), ignored);
    socket_.set_option(integer<IPPROTO_TCP, TCP_USER_TIMEOUT>(2000 * PATIENCE.count()), ignored);  // milliseconds
  }

  void readLength() {
    asio::async_read(socket_, asio::buffer(&length_, sizeof length_), [self = shared_from_this()](auto error, size_t) {
      if (error || self->length_ > self->largest_) return self->fail(error ? error.value() : EMSGSIZE);
      self->readBody();
    });
  }

  // A packet takes no more room than what has arrived of it, whatever was announced.
  void readBody() {
    body_.clear();
    const auto whole = asio::transfer_exactly(length_);
    asio::async_read(socket_, asio::dynamic_buffer(body_, length_), whole,
                     [self = shared_from_this()](auto error, size_t) {
                       if (error) return self->fail(error.value());
                       if (!self->audience_) return self->hear();
                       self->isInTurn_ = true;
                       self->audience_->wait(self->speaker_, [self] { self->hear(); });
                     });
  }

  void hear() {
    if (closed_) return;
    if (audience_ && hasGone_ && ++lastWords_ > LAST_WORDS) return fail(ECONNRESET);
    events.onPacket(std::move(body_));
    if (std::exchange(isInTurn_, false))
      asio::post(context_, [self = shared_from_this()] { self->leaveWhenSilent(); });  // not if he is welcome now
    readLength();
  }

  void write() {
    asio::async_write(socket_, asio::buffer(out_.front()), [self = shared_from_this()](auto error, size_t) {
      if (error) return void(self->hasGone_ = true);  // what was said before is still read, and then the end
      self->unread_ -= self->out_.front().size();
      self->out_.pop_front();
      if (!self->out_.empty()) self->write();
    });
  }

  void letGo() {
    if (!from_.empty()) log(LogLevel::Warning, "let go: " + from_ + " does not read what it is told");
    fail(ENOBUFS);
  }

  void fail(int code) {
    if (closed_) return;
    closed_ = true;
    stop();
    events.onClose(code);
  }

  asio::io_context& context_;
  tcp::socket socket_;
  tcp::resolver resolver_;
  asio::steady_timer patience_;  // while it connects, or is no welcome visitor yet
  std::shared_ptr<Visitors::Visitor> place_;
  std::string from_;
  Audience* audience_ = nullptr;  // in which a visitor waits for his turn
  std::shared_ptr<Turns::Speaker> speaker_;
  bool isInTurn_ = false;  // what the visitor has said waits to be heard
  std::deque<std::string> out_;
  size_t unread_ = 0;  // bytes of it
  uint32_t length_ = 0, largest_ = LARGEST;
  std::string body_;
  bool hasGone_ = false, closed_ = false;
  int lastWords_ = 0;
};

}  // namespace

struct Tcp::Impl {
  asio::io_context context;
  asio::executor_work_guard<asio::io_context::executor_type> work = asio::make_work_guard(context);
  std::vector<std::unique_ptr<tcp::acceptor>> acceptors;
  Visitors visitors{FILES_FOR_A_VISITOR};
  Audience audience{context};
  asio::steady_timer pause{context};  // while this process has no connection left
  std::thread thread{[this] { context.run(); }};

  void accept(tcp::acceptor& acceptor, const Accepted& accepted, std::chrono::milliseconds patience) {
    acceptor.async_accept([this, &acceptor, accepted, patience](auto error, tcp::socket socket) {
      if (error == asio::error::operation_aborted) return;
      if (error) {
        log(LogLevel::Error, "nobody can come in for a moment: " + error.message());
        pause.expires_after(PAUSE);
        return pause.async_wait([this, &acceptor, accepted, patience](auto) { accept(acceptor, accepted, patience); });
      }
      if (auto place = visitors.admit(socket)) {
        const auto connection = std::make_shared<Connection>(context, std::move(socket));
        connection->receive(std::move(place), audience, accepted, patience);
      }
      accept(acceptor, accepted, patience);
    });
  }
};

Tcp::Tcp() : impl_(std::make_unique<Impl>()) {}

std::string Tcp::ownAddress() {
  asio::io_context context;
  asio::ip::udp::socket socket(context);
  asio::error_code error;
  socket.open(asio::ip::udp::v4(), error);
  socket.connect({asio::ip::make_address("192.0.2.1"), 9}, error);  // nothing is sent, but the way there is known
  return error ? "" : socket.local_endpoint().address().to_string();
}

Tcp::~Tcp() { end(); }

void Tcp::end() {
  impl_->context.stop();
  if (impl_->thread.joinable()) impl_->thread.join();
}

std::shared_ptr<Tcp::Socket> Tcp::make(Events events) {
  const auto connection = std::make_shared<Connection>(impl_->context, tcp::socket(impl_->context));
  connection->events = std::move(events);
  return connection;
}

int Tcp::listen(const std::string& address, int port, Accepted accepted, std::chrono::milliseconds patience) {
  auto& acceptor = impl_->acceptors.emplace_back(std::make_unique<tcp::acceptor>(
      impl_->context, tcp::endpoint(asio::ip::make_address(address), static_cast<uint16_t>(port))));
  const int chosen = acceptor->local_endpoint().port();
  asio::post(impl_->context, [this, &a = *acceptor, accepted, patience] { impl_->accept(a, accepted, patience); });
  return chosen;
}

}  // namespace engine
