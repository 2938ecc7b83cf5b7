#pragma once

#include <algorithm>
#include <map>
#include <memory>
#include <string>

#include "game/net/Mail.h"
#include "realm/item/Bag.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"

// A player without a client: says anything, and remembers the last message of each kind.
struct Visitor {
  explicit Visitor(realm::Realm& there) : there(there) { come(); }
  void playSample(const std::string& account) {
    session->name = account;
    session->account = &there.sample(account);
    session->part<realm::Hero>().name = "Rowan";  // without a name nobody can be met
    there.players.insert(session.get());
  }
  void come() {
    session = there.enter([this](const std::string& body) {
      heard[engine::NetPackReader(body).ReadUShort()] = body;
      bytes += body.size();
    });
  }
  template <class M>
  void send(const M& message) {
    engine::NetPackWriter writer;
    writer.WriteUShort(messageIdOf<M>);
    writeField(writer, message);
    there.receive(*session, writer.body());
  }
  template <class M>
  M last() {
    M message;
    engine::NetPackReader reader(heard.at(messageIdOf<M>));
    reader.ReadUShort();
    readField(reader, message);
    return message;
  }
  int refusal() {  // what the realm has answered since this was last asked, or 0
    const int code = heard.contains(messageIdOf<G2C_RESULT>) ? last<G2C_RESULT>().code : 0;
    heard.erase(messageIdOf<G2C_RESULT>);
    return code;
  }

  // The letters of a kind in the player's box, or only those with these words.
  std::vector<MailRecord> letters(MailTitle title, std::string_view words = {}) {
    send(C2G_EMAIL_REMOVE{});  // brings the box as it is now
    auto mails = last<G2C_EMAIL_LIST>().mails;
    std::erase_if(mails, [&](const MailRecord& mail) {
      return mail.title != title || mail.context.find(words) == mail.context.npos;
    });
    return mails;
  }

  realm::Realm& there;
  std::map<uint16_t, std::string> heard;
  size_t bytes = 0;  // of all that he has heard
  std::unique_ptr<realm::Session> session;
};

// The sample hero, alone in a realm of his own.
struct OwnRealm {
  realm::Realm realm;
};
struct Player : OwnRealm, Visitor {
  Player() : Visitor(realm) { playSample("rowan"); }
};

// All is open to a hero who has come far.
inline void openAllFeatures(realm::Session& session, int level = 90) {
  session.part<realm::Hero>().level = level;
  session.part<realm::Lineups>().comeTo(1096);
}
// They wait until a clock that has gone back counts as it stands.
inline void waitForContests(realm::Realm& realm, int64_t& now) {
  realm.beat();
  now += 300;
  realm.beat();
}
// The hero has just so much of it.
inline void setMoney(realm::Bag& bag, int currency, int64_t amount) {
  bag.earn(currency, amount - bag.money(currency));
}
inline void empty(realm::Bag& bag) {
  while (!bag.all().empty()) bag.remove(bag.all()[0].id, bag.all()[0].count);
}
inline ItemRecord& firstOf(realm::Bag& bag, int entry) {
  return *std::ranges::find(bag.all(), entry, &ItemRecord::entry);
}
