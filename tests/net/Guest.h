#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>
#include <string>
#include <thread>

#include "game/net/Login.h"

// Somebody who plays on a realm of this machine without a client. He may live anywhere from 127.0.0.1 to
// 127.255.255.254.
class Guest {
 public:
  Guest(int port, const std::string& home = "127.0.0.1") {
    socket.open(asio::ip::tcp::v4());
    socket.bind({asio::ip::make_address(home), 0});
    socket.connect({asio::ip::address_v4::loopback(), uint16_t(port)});
    socket.set_option(asio::ip::tcp::no_delay(true));
  }

  template <class M>
  static std::string packet(const M& message) {
    engine::NetPackWriter writer;
    writer.WriteUShort(messageIdOf<M>);
    writeField(writer, message);
    const auto length = uint32_t(writer.body().size());
    return std::string(reinterpret_cast<const char*>(&length), sizeof length) + writer.body();
  }
  template <class M>
  void say(const M& message) {
    asio::write(socket, asio::buffer(packet(message)));
  }

  // Waits for the next message: its number and all that follows.
  std::pair<uint16_t, std::string> hear() {
    uint32_t length = 0;
    asio::read(socket, asio::buffer(&length, sizeof length));
    std::string body(length, '\0');
    asio::read(socket, asio::buffer(body));
    return {engine::NetPackReader(body).ReadUShort(), body.substr(sizeof(uint16_t))};
  }
  template <class M>
  M next() {  // the next message of that kind; those before it are lost
    std::string body;
    for (uint16_t id = 0; id != messageIdOf<M>;) std::tie(id, body) = hear();
    M message;
    engine::NetPackReader reader(body);
    readField(reader, message);
    return message;
  }
  // Also waits until the realm has answered it.
  template <class M>
  void ask(const M& message) {
    say(message);
    while (next<G2C_ANSWERED>().message != messageIdOf<M>) {
    }
  }
  void play(const std::string& name) {
    ask(C2G_LOGIN{name});
    ask(C2G_CREATE_ROLE{name, 1});
    ask(C2G_ENTER_GAME{});
  }

  asio::io_context context;
  asio::ip::tcp::socket socket{context};
};

// Who never stops asking, once he has begun: so many questions of his are open at any time. He leaves without a word.
class RestlessGuest {
 public:
  RestlessGuest(int port, const std::string& home, const std::string& name) : guest_(port, home) { guest_.play(name); }
  template <class M>
  void begin(const M& question, int open) {
    thread_ = std::thread([this, question, open] {
      try {
        for (int i = 0; i < open; ++i) guest_.say(question);
        while (true) guest_.ask(question);
      } catch (const std::system_error&) {  // one of the two has gone
      }
    });
  }
  ~RestlessGuest() {
    asio::error_code ignored;
    guest_.socket.shutdown(asio::ip::tcp::socket::shutdown_both, ignored);
    if (thread_.joinable()) thread_.join();
  }

 private:
  Guest guest_;
  std::thread thread_;
};
