/*
 * Carries what players say to those who may hear it, and lets the residents talk too. SEND checks
 * a message, then either hands it to talk() for one player or a group, or builds a line with
 * lineOf() and gives it to say(), which offers it to the realm's History and sends it to the
 * hearers. The session's Crowd then picks somebody to answer, and the LIVE beat says that a little
 * later. The same beat drives chatter(), whose pauses all sessions share. Links in a hero's words
 * are noted on the way, so that SHOWN can open them for others.
 */
#include "realm/chat/Chat.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Format.h"
#include "realm/aims/Deeds.h"
#include "realm/chat/ChatGroups.h"
#include "realm/chat/Commands.h"
#include "realm/friend/Friends.h"
#include "realm/item/Bag.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/people/Gone.h"
#include "realm/people/Heroes.h"
#include "realm/people/Legions.h"
#include "realm/pet/Company.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "realm/team/Team.h"
#include "rules/Names.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// These are the kinds as links in the text write them; noteShown() turns them into SHOWN_ITEM and
// SHOWN_PET.
constexpr int ITEM_LINK = 2, PET_LINK = 3;
constexpr int64_t ANSWER_AFTER = 3;
// What those who live here say by themselves lies over the roofs of the town for three minutes at least. So these
// pauses hold for all of them and all channels together.
constexpr int64_t FIRST_WORD = 300, LONGEST_PAUSE = 1200, A_WHILE = 60;

// The field to names the occasion: "talk" for words of their own accord, where the channel counts,
// and "question", "answer" or "shown" for replies, where it is ignored.
struct Saying {
  int32_t channel = NO_CHANNEL;
  std::string to, data;
  FIELDS(channel, to, data)
};
const std::vector<Saying>& sayings() {
  // Read once and kept, so pointers to these rows stay valid.
  static const auto rows = tableRows<Saying>("Chat/sayings.csv");
  return rows;
}

// What legions and their allies have said, for those who come later.
struct History {
  static constexpr auto NAME = "talk";
  static constexpr size_t KEPT = 50;  // of each legion in a channel: no other one talks its words away
  std::vector<ChatLine> lines;
  FIELDS(lines)

  void keep(const ChatLine& line) {
    if ((line.channel != FACTION && line.channel != UNION) || line.legionPK) return;  // a challenge is over by then
    lines.push_back(line);
    const auto isBeside = [&](const ChatLine& other) {
      return other.channel == line.channel && other.factionID == line.factionID;
    };
    // One line came in, so one going out is enough. The first match is the oldest, since new lines
    // go to the end.
    if (size_t(std::ranges::count_if(lines, isBeside)) > KEPT) lines.erase(std::ranges::find_if(lines, isBeside));
  }
};
const LetsGo WORDS(+[](History& talk, const LetsGo::IsGone& isGone) {
  std::erase_if(talk.lines, [&](const ChatLine& line) { return isGone(line.roleId); });
});

// What the hero has let others see: the latest pets and items that he has linked in his words.
struct ShownThings {
  static constexpr auto NAME = "shownThings";
  static constexpr size_t KEPT = 100;
  struct Thing {
    // SHOWN_ITEM or SHOWN_PET, not the number that stands in the link.
    int32_t kind = 0;
    int64_t id = 0;
    bool operator==(const Thing&) const = default;
    FIELDS(kind, id)
  };
  std::vector<Thing> latest;
  FIELDS(latest)
};

// Who could answer the hero there, other players aside.
std::vector<Person> othersIn(Session& session, int channel) {
  const int own = session.part<Hero>().faction;
  std::vector<Person> others;
  if (channel == FACTION) {
    others = residentsOnlineOf(session.realm, own);
  } else if (channel == UNION) {
    for (const auto& [id, legion] : legions())
      if (areAllies(id, own)) std::ranges::move(residentsOnlineOf(session.realm, id), std::back_inserter(others));
  } else if (channel == TEAM) {
    others = matesOf(session);
    // Real players in the team answer for themselves.
    std::erase_if(others, [](const Person& mate) { return !livesHere(mate.roleId); });
  } else {
    for (const auto& [id, person] : residents(session.realm))
      if (person.isOnline) others.push_back(person);
  }
  return others;
}

// What a legion and its allies say stays among them.
bool hears(int legion, const ChatLine& line) {
  if (line.channel == FACTION) return legion && line.factionID == legion;
  if (line.channel == UNION) return legion && (line.factionID == legion || areAllies(line.factionID, legion));
  // Team lines depend on who is a mate, which hearersOf() asks instead.
  return line.channel != TEAM;
}

// The others in the hero's channels: somebody answers him.
class Crowd {
 public:
  explicit Crowd(Session& session) : session_(session), random_(session.realm.random()) {}

  void live() {
    // The answer is taken out before it is said, so it comes only once. An empty name means that
    // none waits.
    if (!answer_.name.empty() && session_.realm.seconds() >= answerAt_) say(session_, std::exchange(answer_, {}));
  }

  void hear(const ChatLine& line) {
    const auto speaker = somebody(line.channel, line.data);
    if (!speaker) return;
    // There is room for one answer: a new one replaces another that still waits.
    answer_ = lineOf(*speaker, line.channel, answerOf(*speaker, line.data));
    answerAt_ = session_.realm.seconds() + ANSWER_AFTER;
  }

  // Whoever says "Look at mine:" shows his pet.
  std::string answerOf(const Person& speaker, const std::string& words) {
    const char* to = words.find(LINK_SIGN) != words.npos ? "shown" : words.ends_with('?') ? "question" : "answer";
    const std::string answer = sayingOf(to, random_());
    const PetTemplate* pet = answer.ends_with(':') ? valueAt(petTemplates(), speaker.body) : nullptr;
    // Laid out as noteShown() reads links: kind, owner, id. For a resident the id is the pet's
    // entry, and SHOWN looks it up as such.
    return pet ? engine::format("%s \x03%s;%s;%s;%s\x03", answer, PET_LINK, speaker.roleId, pet->entry, pet->Name)
               : answer;
  }

  // Whoever is named in those words, else anybody.
  std::optional<Person> somebody(int channel, std::string_view words = {}) {
    // Only the letters A to Z are folded; in any others the case must match.
    const auto small = [](char letter) { return letter >= 'A' && letter <= 'Z' ? char(letter - 'A' + 'a') : letter; };
    const std::vector<Person> there = othersIn(session_, channel);
    for (const Person& person : there)
      if (!std::ranges::search(words, person.roleName, {}, small, small).empty()) return person;
    return there.empty() ? std::nullopt : std::optional(there[random_() % there.size()]);
  }

 private:
  Session& session_;
  std::mt19937 random_;
  int64_t answerAt_ = 0;
  ChatLine answer_;
};

// What those who live here say by themselves. All players hear one talk, and no saying comes again before the others.
struct Chatter {
  static constexpr auto NAME = "chatter";
  int64_t next = 0;
  std::vector<std::string> said;
  FIELDS(next, said)
};

// The beat of each session calls this, but next belongs to the realm, so the first beat that is
// due speaks for all. At least one player must be there, for one is drawn below.
void chatter(Realm& realm) {
  Chatter& talk = realm.common().part<Chatter>();
  // With next at 1000, a beat at 1070 is more than 60 seconds late and moves it to 1370 instead of
  // speaking.
  const int64_t now = realm.now();
  if (now > talk.next + A_WHILE || talk.next > now + LONGEST_PAUSE)
    talk.next = now + FIRST_WORD;  // nobody was here, or the clock was ahead
  if (now < talk.next) return;
  std::mt19937 random(realm.random() + uint32_t(now));
  // That is 600 to 1199 seconds from now. It is set before a line is chosen, so a round that finds
  // none waits as long.
  talk.next = now + LONGEST_PAUSE / 2 + int64_t(random() % (LONGEST_PAUSE / 2));
  Session& player = **std::next(realm.players.begin(), long(random() % realm.players.size()));  // in his channels
  std::vector<std::pair<const Saying*, Person>> lines;
  for (const Saying& saying : sayings())
    if (auto speaker = saying.to == "talk" ? player.kept<Crowd>().somebody(saying.channel) : std::nullopt)
      lines.emplace_back(&saying, std::move(*speaker));
  const auto isNew = [&](const auto& line) { return !contains(talk.said, line.first->data); };
  // When nothing new is left, the older half is forgotten, rounded up: of 5 sayings 3 may come
  // again, while the latest 2 still rest.
  if (std::ranges::none_of(lines, isNew))
    talk.said.erase(talk.said.begin(), talk.said.begin() + long(talk.said.size() + 1) / 2);
  std::erase_if(lines, std::not_fn(isNew));
  if (lines.empty()) return;
  const auto& [saying, speaker] = lines[random() % lines.size()];
  talk.said.push_back(saying->data);
  say(player, lineOf(speaker, saying->channel, saying->data));
}

const Beat LIVE(+[](Session& session) {
  session.kept<Crowd>().live();
  chatter(session.realm);
});

// Writes to one player or to a group. False when nobody will read it; then the hero has been told why.
bool talk(Session& session, const C2G_CHANNEL_SEND& message) {
  const bool isAlone = message.channel == CHAT;
  const auto reader = isAlone ? personOf(session.realm, message.name) : std::nullopt;
  if (isAlone && (!reader || reader->roleId == heroId(session))) return session.result(RESULT_NO_SUCH_PLAYER), false;
  if (isTired(session, message.channel, isAlone ? reader->roleId : message.groupId)) return false;
  // Built only after the refusals, because lineOf() notes the hero's links as shown.
  const ChatLine line = lineOf(session, message.channel, nameRules().filtWord(message.data));
  return isAlone ? writeTo(session, *reader, line) : sayInGroup(session, message.groupId, line);
}

const Answer SEND(+[](Session& session, const C2G_CHANNEL_SEND& message) {
  if (message.data.empty() || message.data.size() > LONGEST_LINE) return session.result(RESULT_CHAT_REFUSED);
  // These two channels end here, so an @ at the beginning is no command in them.
  if (message.channel == CHAT || message.channel == GROUP) {
    if (!talk(session, message))
      session.send(G2C_CHANNEL_UNSAID{message.channel == CHAT ? message.name : message.groupId,
                                      {.channel = message.channel, .data = message.data}});
    return;
  }
  if (session.realm.obeys && message.data[0] == '@') return obey(session, message.data);
  if (!maySpeak(session, message.channel) || isTired(session, message.channel)) return;
  // The horn is taken last, so a message refused above costs none.
  if (message.channel == SERVER && !takeOf(session, CHAT_HORN, 1)) return;
  const ChatLine line = lineOf(session, message.channel, nameRules().filtWord(message.data));
  say(session, line);
  tell(session, Deed::Talk);
  session.kept<Crowd>().hear(line);
});

// Before the first player came, the others have talked already: a little in each channel.
void talkBefore(Session& session, History& history) {
  constexpr int LINES = 4;
  for (const int channel : {FACTION, UNION}) {
    int lines = 0;
    for (const Saying& saying : sayings()) {
      if (saying.to != "talk" || saying.channel != channel || lines == LINES) continue;
      const auto speaker = session.kept<Crowd>().somebody(channel);
      if (!speaker) break;
      history.keep(lineOf(*speaker, channel, saying.data));
      // Otherwise chatter() could soon say the same again.
      session.realm.common().part<Chatter>().said.push_back(saying.data);
      ++lines;
    }
  }
}

const Answer HISTORY(+[](Session& session, const C2G_CHANNEL_RECARD_SEND& message) {
  History& history = session.realm.common().part<History>();
  if (history.lines.empty()) talkBefore(session, history);
  G2C_CHANNEL_RECARD record{message.channelId, {}};
  std::ranges::copy_if(history.lines, std::back_inserter(record.lines), [&](const ChatLine& line) {
    return line.channel == message.channelId && hears(session.part<Hero>().faction, line);
  });
  session.send(record);
});

const Answer SHOWN(+[](Session& session, const C2G_CHANNEL_PET_ITEM& message) {
  bool found = false;
  visitHero(session.realm, message.playerId, [&](Session& owner) {
    // Others see only what the owner has linked himself. He must still have it too, or found stays
    // false.
    if (!contains(owner.part<ShownThings>().latest, ShownThings::Thing{message.rage, message.uId})) return;
    const ItemRecord* item = message.rage == SHOWN_ITEM ? owner.part<Bag>().find(message.uId) : nullptr;
    const PetRecord* pet = message.rage == SHOWN_PET ? owner.part<Company>().find(int(message.uId)) : nullptr;
    if (item) session.send(G2C_CHANNEL_ITEM{*item});
    if (pet) session.send(G2C_CHANNEL_PET{*pet, owner.part<MagicRooms>().levels});
    found = item || pet;
  });
  if (found) return;
  // A resident's pet is made afresh from its template, at his own level, and only if it stands in
  // his lineup. His items cannot be shown.
  if (const auto person = livesHere(message.playerId) ? personOf(session.realm, message.playerId) : std::nullopt) {
    const PetTemplate* pet = valueAt(petTemplates(), int(message.uId));
    if (message.rage == SHOWN_PET && pet && contains(person->lineup, pet->entry))
      return session.send(G2C_CHANNEL_PET{newPet(*pet, person->level), {}});
  }
  session.result(RESULT_CHAT_GONE);
});

}  // namespace

// Cuts the talks to that many lines together, each time from the longest, so that short ones are
// spared. With 10, 4 and 3 lines and room for 12, the first loses its 5 oldest, and 5, 4 and 3
// remain.
void keepLines(const std::vector<std::vector<ChatLine>*>& talks, size_t most) {
  std::vector<size_t> kept;
  for (const auto* lines : talks) kept.push_back(lines->size());
  for (size_t all = std::accumulate(kept.begin(), kept.end(), size_t(0)); all > most; --all)
    --*std::ranges::max_element(kept);
  for (size_t i = 0; i < talks.size(); ++i) talks[i]->erase(talks[i]->begin(), talks[i]->end() - long(kept[i]));
}

// Takes the words as they are; only the overload for a session notes links.
ChatLine lineOf(const Person& person, int channel, std::string data) {
  return {.channel = channel,
          .data = std::move(data),
          .roleId = person.roleId,
          .name = person.roleName,
          .body = person.body,
          .VipLevel = person.VipLevel,
          .factionID = person.faction,
          .serverID = channel == SERVER};
}

ChatLine lineOf(Session& session, int channel, std::string data) {
  // This has to come before the words are moved away.
  noteShown(session, data);
  return lineOf(heroOf(session.realm, session.name), channel, std::move(data));
}

// Notes each link that names the hero as owner; repeating somebody else's link notes nothing. For
// hero 77, a link that begins with 3;77;5 becomes pet 5. Whether he really has it is found out
// only when somebody asks to see it.
void noteShown(Session& session, std::string_view words) {
  std::vector<ShownThings::Thing>& latest = session.part<ShownThings>().latest;
  for (size_t at = 0; (at = words.find(LINK_SIGN, at)) != words.npos; ++at) {
    int kind = 0;
    long long owner = 0, id = 0;
    // Copied because sscanf needs a closing zero. Without a second sign, the rest of the words is
    // taken.
    const std::string link(words.substr(at + 1, words.find(LINK_SIGN, at + 1) - at - 1));
    if (std::sscanf(link.c_str(), "%d;%lld;%lld", &kind, &owner, &id) != 3 || owner != heroId(session)) continue;
    if (kind != ITEM_LINK && kind != PET_LINK) continue;
    const ShownThings::Thing thing{kind == ITEM_LINK ? SHOWN_ITEM : SHOWN_PET, id};
    // A thing that is shown again moves to the end, so it is forgotten later.
    std::erase(latest, thing);
    latest.push_back(thing);
    if (latest.size() > ShownThings::KEPT) latest.erase(latest.begin());
  }
}

// The speaker is the session through which a line is said. It is always among the hearers, even
// when the words are a resident's.
std::vector<Session*> hearersOf(Session& speaker, const ChatLine& line) {
  std::vector<Session*> hearers;
  for (Session* player : speaker.realm.players) {
    const bool there =
        line.channel == TEAM ? isMate(*player, heroId(speaker)) : hears(player->part<Hero>().faction, line);
    if (player == &speaker || there) hearers.push_back(player);
  }
  return hearers;
}

void say(Session& session, const ChatLine& line) {
  session.realm.common().part<History>().keep(line);
  for (Session* player : hearersOf(session, line)) player->send(G2C_CHANNEL_MSG{line});
}

std::string answerOf(Session& session, const Person& speaker, const std::string& words) {
  return session.kept<Crowd>().answerOf(speaker, words);
}

std::string sayingOf(std::string_view to, size_t lot) {
  std::vector<const Saying*> fitting;
  for (const Saying& saying : sayings())
    if (saying.to == to) fitting.push_back(&saying);
  // Any lot will do: 7 among 3 sayings picks the second.
  return fitting.empty() ? "" : fitting[lot % fitting.size()]->data;
}

// CHAT and GROUP are refused here, as SEND leads them through talk(). A hero without a legion,
// whose number is 0, has no FACTION channel.
bool maySpeak(Session& session, int channel) {
  const int legion = session.part<Hero>().faction;
  const bool there = channel == WORLD || channel == SERVER || (channel == FACTION && legion) ||
                     (channel == UNION && areAllies(legion, legion)) || (channel == TEAM && !matesOf(session).empty());
  if (!there) session.result(channel == TEAM ? RESULT_CHAT_ALONE : RESULT_CHAT_REFUSED);
  return there && (channel != SERVER || mayUse(session, GuideFuncDefine::FIELD_FUNC_HORN));
}

}  // namespace realm
