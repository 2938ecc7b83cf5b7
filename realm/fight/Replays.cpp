/*
 * Keeps battles for watching again, in two ways. A player's own are stored whole with their events
 * and sent back as they are. Public ones are stored only as they began and are fought anew on
 * request, which works as long as the rules number is unchanged. Both message handlers choose the
 * store by the owner's id and send an answer even when nothing was found, with the packed battle
 * left empty.
 */
#include "realm/fight/Replays.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "game/net/Chat.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/fight/Fight.h"
#include "realm/people/Heroes.h"

namespace realm {
namespace {

// The player's last battles, and those of the arena apart: its log offers them longer.
struct Replays {
  static constexpr auto NAME = "replays";
  struct Replay {
    int32_t videoId = 0;
    std::string packed;
    bool arena = false;
    FIELDS(videoId, packed, arena)
  };
  std::vector<Replay> replays;
  int32_t lastId = 10000;
  FIELDS(replays, lastId)

  int32_t keep(const BattleRecord& record) {
    const bool arena = record.type == FIGHT_TYPE_CHAMPION;
    // Counted up before use, so a player's first replay is number 10001.
    replays.push_back({++lastId, packRecord(record), arena});
    // Each kind has its own limit: an eleventh arena battle drops the oldest arena battle and
    // leaves the others alone. New ones go to the end, so the first match is the oldest.
    if (std::ranges::count(replays, arena, &Replay::arena) > long(REPLAYS_KEPT))
      replays.erase(std::ranges::find(replays, arena, &Replay::arena));
    return lastId;
  }
};

// Another number whenever a battle that is fought anew would go another way: by other rules, or with other luck.
int32_t rulesNow() { return int32_t(luckOf(Battle::RULES)); }

// How battles began that everybody may watch: they go the same way again, as long as that number is the same.
struct PublicReplays {
  static constexpr auto NAME = "publicReplays";
  static constexpr size_t KEPT = 1000;
  std::vector<std::string> begun;  // the oldest first
  int32_t lastId = 0;
  int32_t rules = 0;
  FIELDS(begun, lastId, rules)

  int publish(const BattleRecord& record) {
    // Beginnings kept under other rules would play out differently, so they are dropped. The
    // numbering goes on regardless, so an old number never comes to mean a new battle.
    if (becomes(rules, rulesNow())) begun.clear();
    begun.push_back(packRecord(record));
    if (begun.size() > KEPT) begun.erase(begun.begin());
    return ++lastId;
  }
  std::string watch(int videoId) const {
    // Counts back from the latest: with lastId 1500 and 1000 kept, 1500 gives 0 and the last
    // element, 501 gives 999 and the first, and 500 gives 1000, which is no longer there.
    const size_t back = size_t(lastId - videoId);
    if (videoId > lastId || back >= begun.size() || rules != rulesNow()) return "";
    const auto record = unpackRecord(begun[begun.size() - 1 - back]);
    if (!record) return "";
    // A turned record is turned back before it is fought, and the outcome is turned again, so the
    // viewer gets the sides as they were published.
    Battle battle(battleTables(), record->turned ? seenFromTheRight(*record) : *record);
    battle.finish();
    return packRecord(record->turned ? seenFromTheRight(battle.record()) : battle.record());
  }
};

std::string replayOf(Session& player, int videoId) {
  const auto* replay = findBy(player.part<Replays>().replays, &Replays::Replay::videoId, videoId);
  return replay ? replay->packed : "";
}

const Answer DUEL_VIDEO(+[](Session& session, const C2G_FIGHT_CHAMPION_VIEDO& message) {
  G2C_FIGHT_VIDEO video;
  const int64_t roleId = engine::readWhole(message.roleId).value_or(0);
  const int id = engine::readWhole<int>(message.viedoID).value_or(0);
  if (roleId == EVERYBODY) video.packed = session.realm.common().part<PublicReplays>().watch(id);
  // Looks into the replays of whichever player is named, whereas VIDEO below reads only the
  // asker's own.
  visitHero(session.realm, roleId, [&](Session& player) { video.packed = replayOf(player, id); });
  session.send(video);
});

const Answer VIDEO(+[](Session& session, const C2G_FIGHT_VIDEO& message) {
  G2C_FIGHT_VIDEO video;
  if (message.roleId == heroId(session)) video.packed = replayOf(session, message.videoId);
  if (message.roleId == EVERYBODY) video.packed = session.realm.common().part<PublicReplays>().watch(message.videoId);
  // The first passes are asked only when neither store gave anything, and the pass must belong to
  // the role that was named.
  if (const FirstPass* pass = video.packed.empty() ? firstPassOf(session, message.videoId) : nullptr)
    if (pass->first.roleId == message.roleId) video.packed = pass->packed;
  session.send(video);
});

}  // namespace

int publishReplay(Realm& realm, const BattleRecord& record) {
  BattleRecord begun = record;
  // The events would be made again by the new fight, so only the beginning is kept.
  begun.events.clear();
  return realm.common().part<PublicReplays>().publish(begun);
}

int lastReplay(Session& session) { return session.part<Replays>().lastId; }
int keepReplay(Session& session, const BattleRecord& record) { return session.part<Replays>().keep(record); }

}  // namespace realm
