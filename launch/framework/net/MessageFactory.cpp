/*
 * Keeps one message object for each known kind, found by id or by name. The constructor makes them
 * all from the registered kinds, and later additions go in by the same id.
 */
#include "launch/framework/net/MessageFactory.h"

#include "launch/framework/Log.h"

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
  // The map is ordered by id, so a name takes a walk through the entries, and the lowest id wins
  // among equal names.
  for (const auto& [id, message] : messageList)
    if (message->name == name) return message.get();
  return nullptr;
}

void MessageFactory::addMessage(std::unique_ptr<MessageBase> message) {
  if (!message) return Log::Error("MessageFactory.addMessage message == nill");
  if (message->messageId == 0) return Log::Error("MessageFactory.addMessage message.messageId == 0");
  // Frees the object that had this id; pointers that getMessage gave out for it end here.
  messageList[message->messageId] = std::move(message);
}
