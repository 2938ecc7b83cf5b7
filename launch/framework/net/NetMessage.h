#pragma once

// Messages between client and server. A message is a struct with its fields, in a header of its family in game/net/,
// whose head names the numbers that the family has.
//
//   struct C2G_ITEM_USE { int64_t itemID = 0; int32_t count = 0; FIELDS(itemID, count) };
//   REGISTER_MESSAGE(C2G_ITEM_USE, 3001);
//
// The client sends it with `Send<C2G_ITEM_USE>({...})`, and the realm's `Answer` hears it. What comes back is heard by
// ON_SERVER_MESSAGE, mostly with `passTo<Service>` or `announce<EVENT>`. Behind its number stands what kind it is of:
//
//   REGISTER_MESSAGE(C2G_ITEM_USE, 3001, ORDER);
//   REGISTER_MESSAGE(C2G_FIGHT_ENTER_CAMPAIGN, 5002, ORDER | DOOR);

#include <map>
#include <memory>
#include <set>
#include <string>

#include "launch/framework/Fields.h"

struct MessageKind {
  enum Flag : unsigned {
    // It pays, uses something up or cannot be taken back. A hasty finger sends none: its tap ends there, and `Send`
    // does not return. So first send, then note what was sent. Where the player has ordered something, a tap does
    // nothing until he can have seen the answer.
    ORDER = 1,
    // An order of which he takes many in a row: the next one may follow as soon as the server has answered.
    STEP = 2 | ORDER,
    // It leads the hero somewhere, or must not be repeated before its answer is known, because the next one costs more.
    // Until then the player does nothing else, so the answer finds him where he was. A hasty finger opens none, either.
    // When only some of its requests are doors, the message says which: `bool isDoor() const`.
    DOOR = 4,
    // Our own realm knows it for certain, and another server of the game perhaps not. Whoever writes such a server
    // finds here what this client would like to ask it, too.
    OURS = 8,
  };
};

class MessageBase {
 public:
  explicit MessageBase(uint16_t id) : messageId(id) {}
  virtual ~MessageBase() = default;
  virtual void pack(engine::NetPackWriter& writer) const {}
  virtual void unpack(engine::NetPackReader& reader) {}  // all or nothing: one that is too short changes no field
  virtual engine::Value fields() const { return {}; }
  virtual void setFields(const engine::Value& values) {}
  virtual bool isOrder() const { return false; }
  virtual bool isStep() const { return false; }
  virtual bool isOurs() const { return false; }
  virtual bool isDoor() const { return false; }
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
inline constexpr unsigned kindOf = 0;
template <class M>
inline constexpr bool isOrder = (kindOf<M> & MessageKind::ORDER) != 0;

template <class M>
class Message : public MessageBase {
 public:
  using MessageBase::MessageBase;
  void pack(engine::NetPackWriter& writer) const override { writeField(writer, data); }
  void unpack(engine::NetPackReader& reader) override {
    M fresh;
    readField(reader, fresh);
    data = std::move(fresh);
  }
  engine::Value fields() const override { return toValue(data); }
  void setFields(const engine::Value& values) override { fromValue(values, data); }
  bool isOrder() const override { return ::isOrder<M>; }
  bool isStep() const override { return (kindOf<M> & MessageKind::STEP) == MessageKind::STEP; }
  bool isOurs() const override { return kindOf<M> & MessageKind::OURS; }
  bool isDoor() const override {
    if constexpr (requires { data.isDoor(); }) return data.isDoor();
    return kindOf<M> & MessageKind::DOOR;
  }
  M data;
};

template <class M>
inline constexpr uint16_t messageIdOf = 0;
template <class M>
inline constexpr const char* messageNameOf = nullptr;
#define REGISTER_MESSAGE(Type, id, ...)                     \
  template <>                                               \
  inline constexpr uint16_t messageIdOf<Type> = id;         \
  template <>                                               \
  inline constexpr const char* messageNameOf<Type> = #Type; \
  template <>                                               \
  inline constexpr unsigned kindOf<Type> = [] {             \
    using enum MessageKind::Flag;                           \
    return 0u __VA_OPT__(|) __VA_ARGS__;                    \
  }()

// Messages that say no more than that they came.
#define EMPTY_MESSAGE(Type, id, ...) \
  struct Type {                      \
    FIELDS()                         \
  };                                 \
  REGISTER_MESSAGE(Type, id __VA_OPT__(, ) __VA_ARGS__)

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
inline const bool isKnown =
    MessageKinds::add(messageIdOf<M>, {messageNameOf<M>, [](uint16_t id) -> std::unique_ptr<MessageBase> {
                                         return std::unique_ptr<MessageBase>(new Message<M>(id));
                                       }});

template <class M>
Message<M>& asMessage(MessageBase& message) {
  static_assert(messageIdOf<M> != 0, "the message is not registered");
  (void)isKnown<M>;  // whoever names a message makes it known
  return static_cast<Message<M>&>(message);
}
