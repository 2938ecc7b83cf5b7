#pragma once

#include "launch/framework/class.h"
#include "launch/framework/net/NetMessage.h"

// There is one object of each kind of message in a run: senders fill it, and what arrives is unpacked into it. Its
// fields keep their last values.
class MessageFactory : public Singleton<MessageFactory> {
 public:
  MessageFactory();
  MessageBase* getMessage(uint16_t id) const;
  MessageBase* getMessage(const std::string& name) const;
  void addMessage(std::unique_ptr<MessageBase> message);  // takes the place of one with its id

 private:
  std::map<uint16_t, std::unique_ptr<MessageBase>> messageList;
};

inline MessageBase* GetMessage(uint16_t id) { return MessageFactory::getInstance().getMessage(id); }
template <class M>
M& GetMessage() {
  return asMessage<M>(*GetMessage(messageIdOf<M>)).data;
}
