/*
 * Carries messages over a connection and hands what arrives to whoever handles it. A received
 * packet is decrypted, its id picks the message, the rest fills the fields, and the listener, such
 * as a NetDispatcher, passes it to the first handler that accepts the id. NetSystem owns the
 * networks, and a dispatcher gives its own back in destory().
 */
#include "launch/framework/net/NetWork.h"

#include "launch/framework/Log.h"
#include "launch/framework/Profiler.h"

namespace {

constexpr size_t LARGE_PACKET = 65536;

}  // namespace

NetWork::NetWork() : connection_(Engine::current().network.makeConnection()) {
  connection_->onConnect = {[this](int code) {
                              if (mListener) mListener->onTcpConnect({code == 0, code});
                            },
                            this};
  connection_->onClose = {[this](int code) {
                            if (mListener) mListener->onTcpClose({code});
                          },
                          this};
  connection_->onPacket = {&NetWork::_onRecv, this};
}

void NetWork::setEncrypt(Cipher encrypt, Cipher decrypt) {
  encrypt_ = std::move(encrypt);
  decrypt_ = std::move(decrypt);
}

void NetWork::sendPacket(const MessageBase& message) {
  // 0 is the id of a type without REGISTER_MESSAGE.
  if (message.messageId == 0) return Log::Error("NetWork.sendPacket meesageId ==0");
  if (message.isdump) Log::Debug("[send==>]:%s code:%d", message.name, message.messageId);
  NetPackWriter writer;
  writer.WriteUShort(message.messageId);
  message.pack(writer);
  // The id is ciphered along with the fields, so _onRecv has to decrypt before it can read it.
  connection_->send(encrypt_ ? encrypt_(writer.body()) : writer.body());
  message.dump();
}

void NetWork::_onRecv(const std::string& packet) {
  const std::string body = decrypt_ ? decrypt_(packet) : packet;
  if (body.size() >= LARGE_PACKET) Log::Error("NetWork._onRecv msg_len:%d  more than 64k", body.size());
  NetPackReader reader(body);
  MessageBase* message = nullptr;
  try {
    const uint16_t id = reader.ReadUShort();
    message = GetMessage(id);
    if (!message) return Log::Error("NetWork._onRecv message code:%d not exsit", id);
    message->unpack(reader);
  } catch (const PacketError&) {
    // message is still null when even the id is cut off; the log then says "packet".
    return Log::Error("NetWork._onRecv %s is too short: %d bytes", message ? message->name : "packet", body.size());
  }
  if (message->isdump) Log::Debug("[recv<==]: %s code:%d   msglen:%d", message->name, message->messageId, body.size());
  message->dump();
  if (NetStatistics& statistics = NetStatistics::getInstance(); statistics.on) {
    // Counts bodies after decryption, id included: two of 10 and 30 bytes leave len 40 and times
    // 2.
    Stat& stat = statistics.g_NetStatList[message->messageId];
    stat.name = message->name;
    stat.len += body.size();
    ++stat.times;
  }
  const ProfileSection section("NetWork_" + message->name);
  if (mListener) mListener->onTcpRecv(*message);
}

void NetSystem::closeNetWork(NetWork& network) {
  std::erase_if(mNetWorkList, [&](const auto& n) { return n.get() == &network; });
}

void MessageHandler::acceptMessage(NetDispatcher& dispatcher, MessageBase& message) {
  // A copy, so that a handler may register another for its own id while it runs. at() throws for
  // an unknown id, so ask canAcceptMessage() first.
  const Handler<MessageBase&> handle = mHandles.at(message.messageId);
  handle(message);
  if (message.fireEvent) FireEvent(GET_MESSAGE, {.message = &message});
}

NetDispatcher::NetDispatcher() : mNetWork(&NetSystem::getInstance().createNetWork()) { mNetWork->setListener(this); }

void NetDispatcher::destory() {
  if (mNetWork) NetSystem::getInstance().closeNetWork(*mNetWork);
  handlers_.clear();
  TcpListener::destory();
}

void NetDispatcher::sendPacket(const MessageBase& message) {
  if (bEnable && mNetWork) mNetWork->sendPacket(message);
}

void NetDispatcher::onTcpConnect(const TcpConnectMessage& message) {
  // By index, with the size read anew: a handler may add another here, which is then told as well.
  for (size_t i = 0; i < handlers_.size(); ++i) handlers_[i]->onTcpConnect(*this, message);
}

void NetDispatcher::onTcpClose(const TcpCloseMessage& message) {
  for (size_t i = 0; i < handlers_.size(); ++i) handlers_[i]->onTcpClose(*this, message);
}

void NetDispatcher::onTcpRecv(MessageBase& message) {
  // Stops at the first match; a message that nobody accepts is dropped without SERVER_TOLD.
  for (const auto& handler : handlers_)
    if (handler->canAcceptMessage(message.messageId)) {
      handler->acceptMessage(*this, message);
      return FireEvent(SERVER_TOLD);
    }
}
