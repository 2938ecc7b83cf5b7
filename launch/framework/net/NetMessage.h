#pragma once

// Messages between client and server. A message is a struct with its fields, in a header of its family in game/net/,
// whose head names the numbers that the family has.
//
//   struct C2G_ITEM_USE { int64_t itemID = 0; int32_t count = 0; FIELDS(itemID, count) };
//   REGISTER_MESSAGE(C2G_ITEM_USE, 3001);
//
// The client sends it with `Send<C2G_ITEM_USE>({...})`, and the realm's `Answer` hears it. What comes back is heard by
// ON_SERVER_MESSAGE, mostly with `passTo<Service>` or `announce<EVENT>`. What pays, uses something up or cannot be
// taken back is an order, and behind a door nothing else is done until the server has answered: REGISTER_ORDER,
// REGISTER_DOOR. A hasty finger sends neither: its click ends there. So first send, then note what was sent.

#include <map>
#include <memory>
#include <set>
#include <string>

#include "launch/framework/Fields.h"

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
inline constexpr bool isOrder = false;
template <class M>
inline constexpr bool isStep = false;
template <class M>
inline constexpr bool isOurs = false;
template <class M>
bool isDoor(const M&) {
  return false;
}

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
  bool isStep() const override { return ::isStep<M>; }
  bool isOurs() const override { return ::isOurs<M>; }
  bool isDoor() const override { return ::isDoor(data); }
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
  inline constexpr bool isOurs<Type> = false __VA_OPT__(||) __VA_ARGS__
// A message that our own realm knows for certain, and another server of the game perhaps not:
//   REGISTER_MESSAGE(C2G_FIGHT_SHOWN, 5001, OURS);
// Whoever writes one finds here what this client would like to ask it, too.
inline constexpr bool OURS = true;

// The same for a message that pays, uses something up or decides for good. Until the player can have seen the answer, a
// tap where he gave that order gives no other one. So an impatient second tap orders nothing.
#define REGISTER_ORDER(Type, id, ...)                    \
  REGISTER_MESSAGE(Type, id __VA_OPT__(, ) __VA_ARGS__); \
  template <>                                            \
  inline constexpr bool isOrder<Type> = true

// Behind the registration of an order of which the player takes many in a row: the next one may follow as soon as the
// server has answered.
//   REGISTER_STEP(C2G_SPACE_SEND_FLOWER);
#define REGISTER_STEP(Type)                  \
  template <>                                \
  inline constexpr bool isStep<Type> = true; \
  static_assert(isOrder<Type>, "register it as an order first")

// Behind the registration of a message that leads the hero somewhere, or that must not be repeated before its answer is
// known, because the next one costs more. Until then the player does nothing else, so the answer finds him where he
// was.
//   REGISTER_DOOR(C2G_FIGHT_ENTER_CAMPAIGN);
//   REGISTER_DOOR(C2G_LIGHT_TEMPLE, message.ask == TEMPLE_ENTER);  only when it asks for that
#define REGISTER_DOOR(Type, ...)                             \
  template <>                                                \
  inline bool isDoor([[maybe_unused]] const Type& message) { \
    return true __VA_OPT__(&&(__VA_ARGS__));                 \
  }                                                          \
  static_assert(messageIdOf<Type> != 0, "register it first")

// Messages that say no more than that they came.
#define EMPTY_MESSAGE(Type, id, ...) \
  struct Type {                      \
    FIELDS()                         \
  };                                 \
  REGISTER_MESSAGE(Type, id __VA_OPT__(, ) __VA_ARGS__)
#define EMPTY_ORDER(Type, id, ...) \
  struct Type {                    \
    FIELDS()                       \
  };                               \
  REGISTER_ORDER(Type, id __VA_OPT__(, ) __VA_ARGS__)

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
