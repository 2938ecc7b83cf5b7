#include "launch/framework/net/NetMessage.h"

#include <cstdio>
#include <cstdlib>

#include "launch/framework/Log.h"

void MessageBase::dump() const {
  if (isdump) Log::Debug("======dump message:%s %s", name, writeJson(fields()));
}

std::map<uint16_t, MessageKinds::Kind>& MessageKinds::kinds() {
  static std::map<uint16_t, Kind> all;
  return all;
}

bool MessageKinds::add(uint16_t id, Kind kind) {
  const auto [there, fresh] = kinds().emplace(id, kind);
  if (fresh && id != 0) return true;
  std::fprintf(stderr, "message id %d belongs to both %s and %s\n", id, there->second.name.c_str(), kind.name.c_str());
  std::exit(1);
}

MessageFactory::MessageFactory() {
  for (const auto& [id, kind] : MessageKinds::all()) {
    auto message = kind.make(id);
    message->name = kind.name;
    messageList[id] = std::move(message);
  }
}

MessageBase* MessageFactory::getMessage(uint16_t id) const {
  const auto found = messageList.find(id);
  return found == messageList.end() ? nullptr : found->second.get();
}

MessageBase* MessageFactory::getMessage(const std::string& name) const {
  for (const auto& [id, message] : messageList)
    if (message->name == name) return message.get();
  return nullptr;
}

void MessageFactory::addMessage(std::unique_ptr<MessageBase> message) {
  if (!message) return Log::Error("MessageFactory.addMessage message == nill");
  if (message->messageId == 0) return Log::Error("MessageFactory.addMessage message.messageId == 0");
  messageList[message->messageId] = std::move(message);
}
