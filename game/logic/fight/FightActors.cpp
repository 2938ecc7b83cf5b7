// Who stands on the stage, and what lasts on them.

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/battle/Tables.h"

namespace {

struct ClientTables : Singleton<ClientTables> {
  BattleTables tables;
};

// Tells a reply that somebody waits for from one that was given up.
struct AwaitedVideo : Singleton<AwaitedVideo> {
  bool isAwaited = false;
};

void onVideo(const G2C_FIGHT_VIDEO& message) {
  FightSystem& fights = FightSystem::getInstance();
  // The exchange comes first, so a reply uses up the wait even when a fight is on and the video is
  // dropped.
  if (!std::exchange(AwaitedVideo::getInstance().isAwaited, false) || fights.isFight()) return;
  auto record = unpackRecord(message.packed);
  if (record) return fights.playVideo(std::move(*record));
  // The record could not be unpacked. The event still goes out, to release whoever waits for the
  // beginning.
  FireEvent(COMBAT_FIGHT_VIDEO_BEGIN);  // nobody waits for it any more
  tip("FIGHT_VIDEO_GONE");
}
ON_SERVER_MESSAGE(G2C_FIGHT_VIDEO, onVideo);

}  // namespace

const BattleTables& GetBattleTables() { return ClientTables::getInstance().tables; }

void FightActor::undergo(const BattleEvent& event) {
  const auto endBuff = [&] { std::erase_if(buffs_, [&](const FightBuff& buff) { return buff.id == event.skill; }); };
  switch (event.what) {
    case BattleMoment::Enter:
      // A fighter who enters lives again, and the fall through takes his health from the same
      // event.
      pos_ = event.value;
      dead_ = false;
      [[fallthrough]];
    case BattleMoment::Hurt:
    case BattleMoment::Heal:
      health_ = event.left;
      most_ = event.most;
      break;
    case BattleMoment::Rage: rage_ = event.value; break;
    case BattleMoment::Buff: {
      const BuffTemplate* config = valueAt(GetBattleTables().buffs, event.skill);
      // A buff has one entry for its id: casting it again replaces the rounds left and does not
      // add to them.
      endBuff();  // it begins anew
      // An id missing from the table still gets an entry, with an empty template, so that its end
      // finds something to remove.
      buffs_.push_back({event.skill, event.value, config ? *config : BuffTemplate()});
      break;
    }
    case BattleMoment::BuffEnd: endBuff(); break;
    case BattleMoment::Fall:
      // The place stays as it is, so GetFightActor() still finds the fallen until leavePlace()
      // sets it to 0.
      dead_ = true;
      rage_ = 0;
      buffs_.clear();
      break;
    default: break;
  }
}

const std::vector<FightActor>& GetFightActorList() { return FightSystem::getInstance().actors(); }

// Someone without a place is not found here, while FightSystem::find() finds reserves too.
const FightActor* GetFightActor(int combatId) {
  for (const FightActor& actor : GetFightActorList())
    if (actor.getCombatId() == combatId && actor.getPos()) return &actor;
  return nullptr;
}

// Place 0 is shared by those off the stage, so it matches nobody.
const FightActor* GetFightActorByPos(fightSide side, int pos) {
  for (const FightActor& actor : GetFightActorList())
    if (pos && actor.getSide() == side && actor.getPos() == pos) return &actor;
  return nullptr;
}

// True as well for someone who is not on the stage.
bool IsActorInBlackList(int combatId) {
  const FightActor* actor = GetFightActor(combatId);
  return !actor || actor->getPos() == FUNNAL_ACTOR_POS;
}

void AwaitFightVideo() {
  // The flag is raised before the event and the request, so the reply cannot come before it.
  AwaitedVideo::getInstance().isAwaited = true;
  FireEvent(COMBAT_FIGHT_VIDEO_APPLY);
}
void GiveUpFightVideo() { AwaitedVideo::getInstance().isAwaited = false; }

static void askForVideo(const C2G_FIGHT_VIDEO& video) {
  AwaitFightVideo();
  Send<C2G_FIGHT_VIDEO>(video);
}
void GetFightVideo(int videoId, int64_t roleId) { askForVideo({.videoId = videoId, .roleId = roleId}); }
void GetGlobalFightVideo(int videoId, int64_t roleId) {
  askForVideo({.videoId = videoId, .roleId = roleId, .global = true});
}

FightActor* FightSystem::find(int combatId) {
  const auto found = std::find_if(actors_.begin(), actors_.end(),
                                  [combatId](const FightActor& actor) { return actor.getCombatId() == combatId; });
  return found == actors_.end() ? nullptr : &*found;
}

std::optional<ShowResult> FightSystem::getShowResult(int combatId) const {
  // With a cast at 10, left 2 and most 5, the result is true at 11, false at 13 and gone at 15.
  if (!isFight() || cast_.actor != combatId || clock_ >= cast_.time + cast_.most) return std::nullopt;
  return ShowResult{cast_.skill, clock_ < cast_.time + cast_.left};
}

std::vector<int> FightSystem::getAltemateList() const {
  std::vector<int> reserves;
  for (const FightActor& actor : actors_)
    if (actor.getSide() == FIGHT_LEFT && actor.isReserve())
      reserves.push_back(actor.getPos() || actor.isDeadState() ? 0 : actor.entry());
  // Callers get exactly two entries, filled up with 0.
  reserves.resize(2);
  return reserves;
}

// A right side without a role id is no player, so the answer is null.
const BattleLeader* FightSystem::getPlayerInfo() const { return record_.right.roleId ? &record_.right : nullptr; }

std::pair<int64_t, int64_t> FightSystem::getFightDamage() const {
  return {record_.damage(FIGHT_LEFT), record_.damage(FIGHT_RIGHT)};
}

const std::vector<FightBuff>& BuffSystem::getActorBuffList(int combatId) {
  // Static, so the reference stays valid when there is no such actor.
  static const std::vector<FightBuff> NONE;
  const FightActor* actor = GetFightActor(combatId);
  return actor ? actor->buffs() : NONE;
}

bool BuffSystem::getActorBuffState(int combatId, std::string_view effect) {
  const auto& buffs = getActorBuffList(combatId);
  return std::any_of(buffs.begin(), buffs.end(), [&](const FightBuff& buff) { return buff.checkBuffEffect(effect); });
}
