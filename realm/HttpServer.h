/*
 * A small HTTP server on a thread of its own: `accept` takes a connection, `serve` reads its
 * request and asks `answer_`, `restOf` cuts the text to the wanted range, and `write` sends it.
 * The handlers run on that one thread and so share their state without a lock; `answer_` is called
 * there, too. A `Visit` lives as long as a pending handler or `silent_` holds it, and its socket
 * closes with it.
 */
#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>
#include <charconv>
#include <functional>
#include <sstream>
#include <string>
#include <thread>

#include "engine/net/Visitors.h"
#include "realm/Place.h"

// Answers each path at a place with the text it is given, headers included, or with the rest of it for a visitor who
// has its beginning. Where the text is empty, the visitor waits for ever.
class HttpServer {
 public:
  using Answer = std::function<std::string(const std::string& path)>;

  explicit HttpServer(Answer answer, const Place& place = {})
      : answer_(std::move(answer)), acceptor_(context_, {asio::ip::make_address(place.address), uint16_t(place.port)}) {
    // Read back from the acceptor, so that for port 0 it names the port that the system has
    // chosen.
    std::ostringstream address;
    address << "http://" << acceptor_.local_endpoint() << '/';
    address_ = address.str();
    accept();
    thread_ = std::thread([this] { context_.run(); });  // without something to wait for it would end at once
  }
  // The thread has to be over before the members go, for its handlers use them.
  ~HttpServer() {
    context_.stop();
    thread_.join();
  }

  const std::string& address() const { return address_; }

  static std::string found(const std::string& body) { return status("200 OK", body); }
  static std::string status(const std::string& line, const std::string& body = "") {
    return "HTTP/1.1 " + line + "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" +
           body;
  }

 private:
  static constexpr size_t LONGEST_REQUEST = 8192, PIECE = 65536;
  static constexpr std::chrono::seconds PATIENCE{10}, PATIENCE_FOR_A_PIECE{60};
  static constexpr int FILES_FOR_A_VISITOR = 4;  // that may be open

  struct Visit {
    Visit(asio::ip::tcp::socket visitor, std::shared_ptr<engine::Visitors::Visitor> admitted)
        : place(std::move(admitted)), socket(std::move(visitor)) {}
    std::shared_ptr<engine::Visitors::Visitor> place;
    asio::ip::tcp::socket socket;
    asio::steady_timer patience{socket.get_executor()};  // with whoever asks for nothing, or does not read on
    std::string request, answer;
    size_t read = 0;
  };

  void accept() {
    acceptor_.async_accept([this](auto error, asio::ip::tcp::socket socket) {
      if (error == asio::error::operation_aborted) return;
      if (error) {  // no connection is left: some will be in a moment
        // Trying again at once would likely fail in the same way and keep the thread spinning.
        pause_.expires_after(std::chrono::seconds(1));
        return pause_.async_wait([this](auto) { accept(); });
      }
      if (auto place = visitors_.admit(socket)) {
        const auto visit = std::make_shared<Visit>(std::move(socket), std::move(place));
        // Weak, because the visit owns the place that holds this function: a shared pointer would
        // keep both alive for ever.
        visit->place->leave = [peer = std::weak_ptr(visit)] {
          const auto one = peer.lock();
          if (!one) return;
          asio::error_code ignored;
          one->socket.close(ignored);
          one->place.reset();
        };
        serve(visit);
      }
      accept();
    });
  }

  static void expect(const std::shared_ptr<Visit>& visit, std::chrono::seconds patience) {
    // A new time cancels the wait before it, whose handler then gets an error and leaves the
    // socket alone. The handler holds the visit, so whoever is done has to cancel, or the
    // connection stays open until the time is up.
    visit->patience.expires_after(patience);
    visit->patience.async_wait([visit](auto ended) {
      asio::error_code ignored;
      if (!ended) visit->socket.close(ignored);
    });
  }

  void serve(const std::shared_ptr<Visit>& visit) {
    expect(visit, PATIENCE);
    // A request without a blank line in its first 8192 bytes ends as a problem, and the visit is
    // dropped.
    asio::async_read_until(visit->socket, asio::dynamic_buffer(visit->request, LONGEST_REQUEST), "\r\n\r\n",
                           [this, visit](auto problem, size_t) {
                             visit->patience.cancel();
                             if (problem || !visit->place || !visit->request.starts_with("GET /")) return;
                             const std::string path = visit->request.substr(4, visit->request.find(' ', 4) - 4);
                             visit->answer = restOf(answer_(path), visit->request);
                             // Its timer is cancelled and no handler is pending, so `silent_`
                             // alone keeps this connection open.
                             if (visit->answer.empty()) return silent_.push_back(visit);
                             visit->place->hasSettled = true;
                             write(visit);
                           });
  }

  // Piece by piece, so that whoever reads slowly is told from who does not read at all.
  static void write(const std::shared_ptr<Visit>& visit) {
    // Of 150000 bytes go 65536, 65536 and 18928; then the rest is empty, and cancelling lets go of
    // the visit.
    const auto rest = asio::buffer(asio::buffer(visit->answer) + visit->read, PIECE);
    if (rest.size() == 0) return visit->patience.cancel(), void();
    expect(visit, PATIENCE_FOR_A_PIECE);
    asio::async_write(visit->socket, rest, [visit](auto problem, size_t count) {
      visit->read += count;
      if (problem)
        visit->patience.cancel();
      else
        write(visit);
    });
  }

  // For a body of 1000 bytes, `bytes=400-` gives the last 600 as `400-999/1000`. An empty answer
  // comes back empty, which `serve` relies on.
  static std::string restOf(std::string answer, const std::string& request) {
    constexpr std::string_view RANGE = "\r\nRange: bytes=", ENDS = "\r\n\r\n";
    const size_t range = request.find(RANGE), body = answer.find(ENDS) + ENDS.size();
    size_t from = 0;
    if (range == request.npos || !answer.starts_with("HTTP/1.1 200")) return answer;
    std::from_chars(&request[range + RANGE.size()], request.data() + request.size(), from);
    const size_t whole = answer.size() - body;
    // This catches an empty body, too, for which `whole - 1` would wrap around.
    if (from >= whole) return status("416 Range Not Satisfiable");
    const std::string bytes = std::to_string(from) + "-" + std::to_string(whole - 1) + "/" + std::to_string(whole);
    return status("206 Partial Content\r\nContent-Range: bytes " + bytes, answer.substr(body + from));
  }

  Answer answer_;
  engine::Visitors visitors_{FILES_FOR_A_VISITOR};
  // Declared before the timer, the visits and the acceptor, so that it outlives them: their
  // sockets and timers need it until they are gone.
  asio::io_context context_;
  asio::steady_timer pause_{context_};
  std::vector<std::shared_ptr<Visit>> silent_;
  asio::ip::tcp::acceptor acceptor_;
  std::string address_;
  std::thread thread_;
};
