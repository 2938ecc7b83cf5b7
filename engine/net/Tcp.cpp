#include "engine/net/Tcp.h"

#define ASIO_STANDALONE
#include <asio.hpp>
#include <deque>
#include <thread>

#include "engine/core/Log.h"

namespace engine {
namespace {

constexpr std::chrono::seconds PATIENCE(10);  // the system itself would try for minutes
constexpr std::chrono::seconds PAUSE(1);
constexpr uint32_t LARGEST = 4u << 20;  // a peer that announces more is no peer of ours

using asio::ip::tcp;

class Connection : public Tcp::Socket, public std::enable_shared_from_this<Connection> {
 public:
  Connection(asio::io_context& context, tcp::socket socket)
      : context_(context), socket_(std::move(socket)), resolver_(context), patience_(context) {}
  Tcp::Events events;

  void connect(const std::string& address, int port) override {
    asio::post(context_, [self = shared_from_this(), address, port] {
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
  void expectWord() {
    patience_.expires_after(PATIENCE);
    patience_.async_wait([self = shared_from_this()](auto error) {
      if (!error) self->fail(ETIMEDOUT);
    });
  }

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
      self->out_.push_back(std::move(packet));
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
      if (error || self->length_ > LARGEST) return self->fail(error ? error.value() : EMSGSIZE);
      self->readBody();
    });
  }

  void readBody() {
    body_.resize(length_);
    asio::async_read(socket_, asio::buffer(body_), [self = shared_from_this()](auto error, size_t) {
      if (error) return self->fail(error.value());
      self->patience_.cancel();
      self->events.onPacket(std::move(self->body_));
      self->readLength();
    });
  }

  void write() {
    asio::async_write(socket_, asio::buffer(out_.front()), [self = shared_from_this()](auto error, size_t) {
      if (error) return;  // the read that waits tells of it
      self->out_.pop_front();
      if (!self->out_.empty()) self->write();
    });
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
  asio::steady_timer patience_;  // while it connects, or has not said a word yet
  std::deque<std::string> out_;
  uint32_t length_ = 0;
  std::string body_;
  bool closed_ = false;
};

}  // namespace

struct Tcp::Impl {
  asio::io_context context;
  asio::executor_work_guard<asio::io_context::executor_type> work = asio::make_work_guard(context);
  std::vector<std::unique_ptr<tcp::acceptor>> acceptors;
  asio::steady_timer pause{context};  // while this process has no connection left
  std::thread thread{[this] { context.run(); }};

  void accept(tcp::acceptor& acceptor, std::function<Events(std::shared_ptr<Socket>)> accepted) {
    acceptor.async_accept([this, &acceptor, accepted](auto error, tcp::socket socket) {
      if (error == asio::error::operation_aborted) return;
      if (error) {
        log(LogLevel::Error, "nobody can come in for a moment: " + error.message());
        pause.expires_after(PAUSE);
        return pause.async_wait([this, &acceptor, accepted](auto) { accept(acceptor, accepted); });
      }
      const auto connection = std::make_shared<Connection>(context, std::move(socket));
      connection->events = accepted(connection);
      connection->expectWord();
      connection->start();
      accept(acceptor, accepted);
    });
  }
};

Tcp::Tcp() : impl_(std::make_unique<Impl>()) {}

Tcp::~Tcp() {
  impl_->context.stop();
  impl_->thread.join();
}

std::shared_ptr<Tcp::Socket> Tcp::make(Events events) {
  const auto connection = std::make_shared<Connection>(impl_->context, tcp::socket(impl_->context));
  connection->events = std::move(events);
  return connection;
}

int Tcp::listen(const std::string& address, int port, std::function<Events(std::shared_ptr<Socket>)> accepted) {
  auto& acceptor = impl_->acceptors.emplace_back(std::make_unique<tcp::acceptor>(
      impl_->context, tcp::endpoint(asio::ip::make_address(address), static_cast<uint16_t>(port))));
  const int chosen = acceptor->local_endpoint().port();
  asio::post(impl_->context, [this, &a = *acceptor, accepted] { impl_->accept(a, accepted); });
  return chosen;
}

}  // namespace engine
