#include "game/net/Voice.h"

#include <deque>

#include "realm/ByBeat.h"
#include "realm/aims/Deeds.h"
#include "realm/chat/Chat.h"
#include "realm/chat/ChatGroups.h"
#include "realm/friend/Friends.h"
#include "realm/people/Heroes.h"
#include "rules/Voice.h"

namespace realm {
namespace {

// What a player has said since he came: the newest clips, by their numbers.
struct Clips {
  explicit Clips(Session&) {}
  static constexpr size_t KEPT = 1 << 20;  // bytes
  std::deque<std::pair<int64_t, std::string>> all;
  size_t size = 0;

  void keep(const std::string& clip) {
    all.emplace_back(voiceIdOf(clip), clip);
    for (size += clip.size(); size > KEPT; all.pop_front()) size -= all.front().second.size();
  }
  const std::string* find(int64_t voice) const {
    const auto* found = findBy(all, &std::pair<int64_t, std::string>::first, voice);
    return found ? &found->second : nullptr;
  }
};

// A listener who has been sent too much just now gets no clip: his client fetches those that he wants to hear.
void bring(Session& listener, const std::string& clip) {
  if (hasRoomFor(listener, clip.size())) listener.send(G2C_CHANNEL_VOICE{clip});
}

// Where few people talk, the clip comes with its line; the world fetches it, too.
const Answer SPEAK(+[](Session& session, const C2G_CHANNEL_VOICE& message) {
  const std::string& clip = message.recordBuffer;
  if (!isVoice(clip) || message.recordSize != int32_t(clip.size()) || message.recordTime != voiceTime(clip)) return;
  const auto reader = message.channel == CHAT ? personNamed(session.realm, message.name) : std::nullopt;
  const bool isPrivate = reader.has_value(), isGroup = message.channel == GROUP;
  if (isPrivate && reader->roleId == heroId(session)) return;
  if (!isPrivate && !isGroup && (message.channel == SERVER || !maySpeak(session, message.channel))) return;
  ChatLine line = lineOf(session, message.channel, std::to_string(voiceIdOf(clip)));
  line.MsgType = voiceTime(clip);
  const int64_t to = isPrivate ? reader->roleId : isGroup ? message.groupId : 0;
  const bool isRefused = isTired(session, message.channel, to) || (isPrivate && refuseBlocked(session, *reader));
  if (isRefused && isPrivate) session.send(G2C_CHANNEL_UNSAID{reader->roleId, line});
  if (isRefused) return;
  session.kept<Clips>().keep(clip);
  if (isPrivate) {
    Session* listener = sessionOf(session.realm, reader->roleId);
    if (listener && !isBlockedBy(session, reader->roleId)) bring(*listener, clip);
    writeTo(session, *reader, line);
    return;
  }
  if (isGroup) return void(sayInGroup(session, message.groupId, line));
  if (line.channel != WORLD)
    for (Session* player : hearersOf(session, line)) bring(*player, clip);
  say(session, line);
  tell(session, Deed::Talk);
});

const Answer FETCH(+[](Session& session, const C2G_CHANNEL_GET_VOICE& message) {
  for (Session* speaker : session.realm.players)
    if (const std::string* clip = speaker->kept<Clips>().find(message.voiceID))
      return session.send(G2C_CHANNEL_GET_VOICE{*clip});
  session.result(RESULT_VOICE_GONE);
});

}  // namespace
}  // namespace realm
