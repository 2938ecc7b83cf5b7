#include "story/Connection.h"

#include <algorithm>
#include <set>

#include "engine/core/Format.h"
#include "game/net/Build.h"
#include "game/net/Login.h"
#include "launch/framework/net/MessageFactory.h"
#include "realm/item/Bag.h"
#include "story/Player.h"

namespace story {

using namespace engine;

namespace {

// A message with a slip in a field's name would go out without that field, and nobody would notice.
void expectNames(const Value& fields, const Value& given) {
  for (const auto& [name, value] : given.names()) {
    if (!fields.names().contains(name)) throw Failure("there is no field " + name);
    expectNames(fields[name], value);
  }
  for (size_t i = 0; i < given.items().size(); ++i) expectNames(fields[i], given[i]);
}

// Whoever is impatient taps twice. What costs him anything must be an order, so that he pays but once.
class WatchedConnection : public realm::MemoryConnection {
 public:
  explicit WatchedConnection(Player& player) : MemoryConnection(player.realm), player_(player) {}

 private:
  void arrive(const std::string& body) override {
    const MessageBase& message = *GetMessage(NetPackReader(body).ReadUShort());
    if (!player_.knowsOurs && message.isOurs())
      return deliver(packetOf("G2C_ANSWERED", format(R"({"message": %d})", message.messageId)));
    const auto before = message.isOrder() || MIXED.contains(message.name) ? std::map<int, int64_t>() : owned();
    answers_ = &message;
    MemoryConnection::arrive(body);
    answers_ = nullptr;
    if (before.empty()) return;
    auto now = owned();
    for (const auto& [entry, count] : before)
      if (now[entry] < count)
        player_.errors.push_back(message.name + " pays and is no order: " + std::to_string(entry));
  }

  void tell(std::string body) override {
    const uint16_t id = NetPackReader(body).ReadUShort();
    if (id == messageIdOf<G2C_ENTER_GAME> && !player_.wealthAtFirst) player_.wealthAtFirst = player_.wealth();
    if (id == messageIdOf<G2C_BUILD> && !player_.build.empty())
      body = packetOf("G2C_BUILD", writeJson(Value::record({{"build", player_.build}})));
    if (!player_.isTerse || isTold(*GetMessage(id))) MemoryConnection::tell(std::move(body));
  }
  // The realm lives once a second, however many play.
  void beat() override {
    const auto all = player_.everybody();
    const auto first = std::ranges::find_if(all, &Player::isConnected);
    if (first == all.end() || *first == &player_) MemoryConnection::beat();
  }
  bool isTold(const MessageBase& said) const {
    if (!answers_ || (said.isOurs() && !player_.knowsOurs)) return false;
    return answers_->name != messageNameOf<C2G_ENTER_GAME> || AT_LOGIN.contains(said.name);
  }

  std::map<int, int64_t> owned() const {
    const auto account = player_.realm.accounts().find(player_.accountName);
    const bool isThere = account != player_.realm.accounts().end() && account->second.begun;
    return isThere ? account->second.part<realm::Bag>().wealth() : std::map<int, int64_t>();
  }

  // Messages that carry mere questions as well as what pays, and so are no orders. Before the player pays he has been
  // asked, or the next such message is refused for a while. Robbers take their loot as a battle has been shown, or is
  // left.
  inline static const std::set<std::string> MIXED{
      "C2G_ENTER_GAME", "C2G_BOSS_EVENT", "C2G_FACTIONWAR",   "C2G_UNION_PVE",   "C2G_ELITE_ASK",
      "C2G_UNION_WAR",  "C2G_MAP_MEET",   "C2G_CHANNEL_SEND", "C2G_FIGHT_SHOWN", "C2G_FIGHT_FAST_END"};
  // What players have and where they stand: every server says it as the game begins, and no window asks for it.
  inline static const std::set<std::string> AT_LOGIN{"G2C_ENTER_GAME",
                                                     "G2C_ANSWERED",
                                                     "G2C_HERO_INFO",
                                                     "G2C_ITEMS",
                                                     "G2C_PETS",
                                                     "G2C_CAMPAIGN_PASSED",
                                                     "G2C_CAMPAIGN_ARRAY",
                                                     "G2C_CAMPAIGN_FIRST_PASS",
                                                     "G2C_EXCITE_LIMIT_CAMPAIGN",
                                                     "G2C_QIANDAO",
                                                     "G2C_FRIENDS",
                                                     "G2C_FRIEND_TALKS",
                                                     "G2C_EMAIL_LIST",
                                                     "G2C_TASK_TALKS",
                                                     "G2C_FAIRIES",
                                                     "G2C_SACRIFICE",
                                                     "G2C_FACTION_EFFECTS",
                                                     "G2C_LUCK_GAMES",
                                                     "G2C_RECHARGE_ACTIVITIES",
                                                     "G2C_RECHARGE_OFFERS",
                                                     "G2C_VIP_SING_IN_ACTIVITY",
                                                     "G2C_MAP_ENTER",
                                                     "G2C_MAP_PEOPLE"};
  const MessageBase* answers_ = nullptr;
  Player& player_;
};

}  // namespace

std::string packetOf(const std::string& name, const std::string& fields) {
  const auto values = readJson(fields.empty() ? "{}" : fields);
  if (!values) throw Failure("these fields are not JSON: " + fields);
  for (const auto& [id, kind] : MessageKinds::all()) {
    if (kind.name != name) continue;
    const auto message = kind.make(id);
    message->setFields(*values);
    expectNames(message->fields(), *values);
    NetPackWriter writer;
    writer.WriteUShort(id);
    message->pack(writer);
    return writer.body();
  }
  throw Failure("there is no message " + name);
}

Own<realm::MemoryConnection> connectionOf(Player& player) { return make<WatchedConnection>(player); }

}  // namespace story
