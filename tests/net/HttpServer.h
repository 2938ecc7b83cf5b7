/*
 * Runs a tiny HTTP server on a loopback port that the system picks. One thread runs the
 * io_context: it accepts a visitor, reads up to the blank line, counts the path and sends what the
 * given function returns, while the next visitor is already awaited. The counts are shared with
 * the thread that asks for them under a mutex; the function itself runs on the server's thread
 * without it.
 */
#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>
#include <atomic>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <thread>

// Answers each path of this machine with the text it is given, headers included.
class HttpServer {
 public:
  using Answer = std::function<std::string(const std::string& path)>;

  explicit HttpServer(Answer answer) : answer_(std::move(answer)) {
    accept();
    thread_ = std::thread([this] { context_.run(); });  // without something to wait for it would end at once
  }
  ~HttpServer() {
    context_.stop();
    thread_.join();
  }

  std::string address() const { return "http://127.0.0.1:" + std::to_string(acceptor_.local_endpoint().port()) + "/"; }
  int asked(const std::string& path) {
    const std::lock_guard lock(mutex_);
    return asked_[path];
  }

  static std::string found(const std::string& body) { return status("200 OK", body); }
  static std::string status(const std::string& line, const std::string& body = "") {
    return "HTTP/1.1 " + line + "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" +
           body;
  }

 private:
  struct Visit {
    asio::ip::tcp::socket socket;
    std::string request, answer;
  };

  void accept() {
    acceptor_.async_accept([this](auto error, asio::ip::tcp::socket socket) {
      if (error) return;
      const auto visit = std::make_shared<Visit>(Visit{std::move(socket), {}, {}});
      asio::async_read_until(
          visit->socket, asio::dynamic_buffer(visit->request), "\r\n\r\n", [this, visit](auto problem, size_t) {
            if (problem) return;
            // For "GET /version HTTP/1.1" from is 4 and the second space stands at 12, which
            // leaves the 8 characters of "/version".
            const size_t from = visit->request.find(' ') + 1;
            const std::string path = visit->request.substr(from, visit->request.find(' ', from) - from);
            {
              const std::lock_guard lock(mutex_);
              ++asked_[path];
            }
            visit->answer = answer_(path);
            // An empty answer means silence: the list keeps the visit, and with it the open
            // socket, after the handler that owned it has ended.
            if (visit->answer.empty()) return silent_.push_back(visit);
            asio::async_write(visit->socket, asio::buffer(visit->answer), [visit](auto, size_t) {});
          });
      accept();
    });
  }

  Answer answer_;
  std::mutex mutex_;
  std::map<std::string, int> asked_;
  asio::io_context context_;
  std::vector<std::shared_ptr<Visit>> silent_;  // visitors who wait for ever
  asio::ip::tcp::acceptor acceptor_{context_, {asio::ip::address_v4::loopback(), 0}};
  std::thread thread_;
};
