#pragma once

// Messages between client and server. A message is a struct with its fields.
//
//   struct C2G_ITEM_USE { int64_t itemID = 0; int32_t count = 0; FIELDS(itemID, count) };
//   REGISTER_MESSAGE(C2G_ITEM_USE, 3001);

#include <map>
#include <memory>
#include <set>
#include <string>

#include "launch/framework/Fields.h"

class MessageBase {
 public:
  explicit MessageBase(uint16_t id) : messageId(id) {}
  virtual ~MessageBase() = default;
  virtual void pack(engine::PacketWriter& writer) const {}
  virtual void unpack(engine::PacketReader& reader) {}  // all or nothing: one that is too short changes no field
  virtual engine::Value fields() const { return {}; }
  virtual void setFields(const engine::Value& values) {}
  virtual bool isOrder() const { return false; }
  void addResponseMsg(uint16_t id) { responseMsgList.insert(id); }
  bool isResponseMsg(uint16_t id) const { return responseMsgList.contains(id); }
  void dump() const;

  const uint16_t messageId;
  std::string name;
  bool isdump = false, fireEvent = false;

 private:
  std::set<uint16_t> responseMsgList;
};

template <class M>
inline constexpr bool isOrder = false;

template <class M>
class Message : public MessageBase {
 public:
  using MessageBase::MessageBase;
  void pack(engine::PacketWriter& writer) const override { writeField(writer, data); }
  void unpack(engine::PacketReader& reader) override {
    M fresh;
    readField(reader, fresh);
    data = std::move(fresh);
  }
  engine::Value fields() const override { return toValue(data); }
  void setFields(const engine::Value& values) override { fromValue(values, data); }
  bool isOrder() const override { return ::isOrder<M>; }
  M data;
};

template <class M>
inline constexpr uint16_t messageIdOf = 0;
template <class M>
inline constexpr const char* messageNameOf = nullptr;
#define REGISTER_MESSAGE(Type, id)                  \
  template <>                                       \
  inline constexpr uint16_t messageIdOf<Type> = id; \
  template <>                                       \
  inline constexpr const char* messageNameOf<Type> = #Type
// The same for a message that pays, uses something up or decides: until the server has answered it, the client sends no
// other just like it. So an impatient second tap orders nothing.
#define REGISTER_ORDER(Type, id) \
  REGISTER_MESSAGE(Type, id);    \
  template <>                    \
  inline constexpr bool isOrder<Type> = true

// Messages that say no more than that they came.
#define EMPTY_MESSAGE(Type, id) \
  struct Type {                 \
    FIELDS()                    \
  };                            \
  REGISTER_MESSAGE(Type, id)
#define EMPTY_ORDER(Type, id) \
  struct Type {               \
    FIELDS()                  \
  };                          \
  REGISTER_ORDER(Type, id)

// Every kind of message that this program sends or hears.
class MessageKinds {
 public:
  struct Kind {
    std::string name;
    std::unique_ptr<MessageBase> (*make)(uint16_t id);
  };
  static const std::map<uint16_t, Kind>& all() { return kinds(); }
  static bool add(uint16_t id, Kind kind);  // an id that is taken stops the start

 private:
  static std::map<uint16_t, Kind>& kinds();
};
template <class M>
inline const bool isKnown = MessageKinds::add(messageIdOf<M>,
                                              {messageNameOf<M>, [](uint16_t id) -> std::unique_ptr<MessageBase> {
                                                 return std::unique_ptr<MessageBase>(new Message<M>(id));
                                               }});

template <class M>
Message<M>& asMessage(MessageBase& message) {
  static_assert(messageIdOf<M> != 0, "the message is not registered");
  (void)isKnown<M>;  // whoever names a message makes it known
  return static_cast<Message<M>&>(message);
}
