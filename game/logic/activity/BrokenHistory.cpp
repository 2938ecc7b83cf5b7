/*
 * Follows the hero through the world of chaos: his way in, his state there, and the search for
 * robbers that he can leave to the client. The server's update message is the centre. It replaces
 * state_, notes the stay that GetIsBrokenActivity reads, and sets a timer that asks for another
 * update when the next effect runs out. The other messages each replace one smaller part and fire
 * its event. setAutoFire starts and stops the search, and joining a team, leaving or running out
 * of stamina ends it as well.
 */
#include "game/logic/activity/BrokenHistory.h"

#include <algorithm>
#include <cmath>

#include "Results.h"
#include "game/logic/activity/Stay.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/KnownAs.h"
#include "game/logic/ui/kit/Busy.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/MapConfig.h"

namespace {

ON_SERVER_MESSAGE(G2C_ROBBER_UPDATE_MSG, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_ALONE, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_REFRESH_TIME, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_SEND_ITEM_COLD_TIME, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_KILLER_LIST, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_CAN_OFFLINE, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_LOTTERY_COUNT, passTo<BrokenHistory>);
ON_SERVER_MESSAGE(G2C_ROBBER_QUERY_COPYMAP, announce<BROKENHISTROY_RECV_ROOMLIST>);
ON_SERVER_MESSAGE(G2C_ROBBER_KILL_POS, announce<ROBBER_KILL_POS>);
ON_SERVER_MESSAGE(G2C_ROBBER_LOTTERY, announce<ROBBER_RECV_LOTTERY>);
ON_SERVER_MESSAGE(G2C_ROBBER_OFFLINE, announce<AUTO_ONLINE>);
void onTest(const G2C_ROBBER_TEST_ENTER& message) { FireEvent(ROBBER_TEST_ENTER, message); }
ON_SERVER_MESSAGE(G2C_ROBBER_TEST_ENTER, onTest);
const RegisterTeamCall FOLLOW(ConfigTeamStatus::ACTIVITY_2, [](const TeamPlace& place) {
  if (!robberAreas().contains(place.id)) return std::string();  // this client cannot go there yet
  const Prize key = robberKey(place.id, place.kind);
  return Localize_cns("CHAOS_FOLLOW", Localize_cns(mapConfig(place.id).mapInfo),
                      ItemSystem::getInstance().getItemName(key.entry), key.count);
});

const MsgTransform AREA(16, [](const Value& area, const Value*, bool&) {
  // The message carries an area number, while the table is keyed by map, so the rows are searched.
  // An unknown number is shown as it came.
  for (const auto& [map, row] : robberAreas())
    if (row.areaId == area.whole()) return Value(Localize_cns(mapConfig(map).mapInfo));
  return area;
});
const MsgTransform KIND(17, [](const Value& kind, const Value*, bool&) {
  // The texts for kinds are numbered from 10 upwards: kind 2 reads HUNDUNSHIJIE12.
  return Localize_cns(format("HUNDUNSHIJIE%d", 10 + kind.whole()));
});
const MsgOutput TIPS(23,
                     [](const std::string& text, int, int) { GetActivity<BrokenHistory>().refreshTipsContent(text); });

const Stay IN_CHAOS{{"LeaveButtonFrame", "BrokenHistroyLayer", "BrokenHistroyMenuFrame", "BrokenHistroyToolFrame",
                     "BHDoubleTimeFrame", "AutoFireButtonFrame", "BrokeyHistroyBossRefreshTimeFrame", "StateFrame",
                     "BrokeyHistroyBuffTimeFrame", "PlayerListFrame"}};

constexpr int SECOND_MS = 1000;

// Once a second at most.
bool mayAsk(int64_t& asked) { return becomes(asked, GetServerTime()); }

constexpr struct {
  // The order here is the order in which getStatusList returns the icons.
  const char *buff, *icon;
} BUFF_ICONS[] = {{"lieshazhe", "DS01_lieShaZhe"},
                  {"xingyunxing", "DS02_xinYunXing"},
                  {"kuangnu", "DS03_kuangNu"},
                  {"busi", "DS04_buSi"},
                  {"pkprotect", "DS05_baoHu"}};
constexpr struct {
  int bit;
  const char* icon;
} GUILT_ICONS[] = {{STATUS_TYPE_EREN, "ZT_eRen"}, {STATUS_TYPE_BAOTU, "ZT_baoTu"}, {STATUS_TYPE_MOTOU, "ZT_moTou"}};

}  // namespace

bool BrokenHistory::GetIsBrokenActivity() const { return isIn(IN_CHAOS); }

bool BrokenHistory::isHaveKey(const RobberChoice& choice) {
  const Prize key = robberKey(choice.area, choice.kind);
  return ItemSystem::getInstance().ItemCount(key.entry) >= key.count;
}

// This and requestEnterRobber send the stored choice, so saveActivityData has to come first.
void BrokenHistory::TestEnter(int isTeam) const {
  Send<C2G_ROBBER_TEST_ENTER>({choice_.area, choice_.kind, choice_.room, isTeam});
}
void BrokenHistory::requestEnterRobber() const { Send<C2G_ROBBER_ENTER>({choice_.area, choice_.kind, choice_.room}); }

void BrokenHistory::sendMessageForTime(int area, int room) {
  // Without an area the hero's own is taken together with its room, whatever room was passed.
  // Outside, that area is 0 too and nothing is sent. This is tested before mayAsk, so that such a
  // call does not use up the second.
  if (!area) area = state_.area, room = state_.room;
  if (!area || !mayAsk(askedForTimes_)) return;
  Send<C2G_ROBBER_REFRESH_TIME>({.mapId = area, .hightId = room});
}
void BrokenHistory::askForUpdate() {
  if (mayAsk(askedForUpdate_)) Send<C2G_ROBBER_UPDATE_MSG>();
}

void BrokenHistory::FindLeaveNpc() {
  // The search must end before the walk begins. Switching it off halts a walking hero, which would
  // cancel the way to the gate, and a search still running could lead him off again.
  setAutoFire(false);
  GameMap::getInstance().meet(CHAOS_GATE);
}
void BrokenHistory::SendLeave() { Send<C2G_ROBBER_LEAVE>(); }

bool BrokenHistory::isLed() const {
  const TeamSystem& team = TeamSystem::getInstance();
  return team.isHaveTeam() && !team.isCaptain() && !alone_;
}

// --- fights by himself

void BrokenHistory::setAutoFire(bool on) {
  // Callers may switch off at every occasion: without a change there is no event and no halt.
  if (auto_ == on) return;
  auto_ = on;
  // Switched off in the middle of a battle, the fighting still counts for goesOnByHimself until
  // that battle ends. The handler then clears the mark.
  wasAuto_ = !on && FightSystem::getInstance().isFight();
  if (wasAuto_) FightSystem::getInstance().addEndFightHandler({[this] { wasAuto_ = false; }, this});
  if (on) {
    search_.start(SECOND_MS, {[this] { lookForRobbers(); }}, true);
    RegisterEvent(NET_RESULT, &BrokenHistory::onResult, this);
  } else {
    search_.stop();
    GameMap& map = GameMap::getInstance();
    // Sending him to where he stands ends a walk that the search may have begun.
    if (map.isWalking()) map.goTo(map.heroAt());
    UnRegisterEvent(NET_RESULT, &BrokenHistory::onResult, this);
  }
  FireEvent(ROBBER_AUTO_FIRE);
}

// Leads the hero to the nearest robber. One who is on his way already goes on.
void BrokenHistory::lookForRobbers() {
  if (isLed()) return setAutoFire(false);  // he has just joined somebody's team
  GameMap& map = GameMap::getInstance();
  if (FightSystem::getInstance().isFight() || map.isWalking() || isPlayerBusy()) return;
  const Point hero = map.heroAt();
  const MapPerson* nearest = nullptr;
  double way = 0;
  for (const MapPerson& person : map.people()) {
    const double far = std::hypot(float(person.x) - hero.x, float(person.y) - hero.y);
    // Only people with ids from CHAOS_ROBBER on and without a level are considered. The test for
    // nearest lets the first one through, as way is still 0 then. Of distances 7, 4 and 9 the 4
    // wins, and of equal ones the first.
    if (person.id < CHAOS_ROBBER || person.level || (nearest && far >= way)) continue;
    nearest = &person;
    way = far;
  }
  if (nearest) map.seek(nearest->id);
}

void BrokenHistory::onResult(const NetResult& result) {
  // With either result the next fight would fail as well, and the search would try again every
  // second.
  if (result.code == RESULT_NO_STAMINA || result.code == RESULT_NO_LINEUP) setAutoFire(false);
}

// --- states

int64_t BrokenHistory::buffEnd(std::string_view buff) const {
  const RobberBuff* held = findBy(state_.buffs, &RobberBuff::key, buff);
  // An end that has passed yields 0 even while the server's last list still holds the buff.
  return held && held->end > GetServerTime() ? held->end : 0;
}

std::vector<std::string> BrokenHistory::getStatusList() const {
  std::vector<std::string> icons;
  for (const auto& [buff, icon] : BUFF_ICONS)
    if (buffEnd(buff)) icons.push_back(icon);
  const auto isSet = [](const auto& grade) { return (GetHeroProperty(HERO_STATUS) & grade.bit) != 0; };
  // Unlike the buffs, which all show, only one of these icons is added. With the bits of the first
  // and the third row set, it is ZT_eRen.
  const auto guilt = std::ranges::find_if(GUILT_ICONS, isSet);  // the first of several counts
  if (guilt != std::end(GUILT_ICONS)) icons.push_back(guilt->icon);
  return icons;
}

void BrokenHistory::refreshTipsContent(const std::string& text) {
  ActivityTips::refreshTipsContent(text);
  FireEvent(ROBBER_TIPS);
}

// --- what the server says

void BrokenHistory::receive(const G2C_ROBBER_UPDATE_MSG& message) {
  // The old stay and the old potion time are read before they are overwritten below. Comparing
  // them shows whether the hero has just come in and whether the potion's time has changed.
  const bool was = GetIsBrokenActivity();
  const int64_t potion = state_.doubleEnd;
  state_ = message;
  // Boss times from before he came in may belong to another area.
  if (!was) times_.reset();
  if (!state_.area) setAutoFire(false);
  // The stay is noted before any event fires, so a listener to ROBBER_ENTER already finds the hero
  // inside.
  noteStay(IN_CHAOS, state_.area);
  if (state_.area && !was) {
    FireEvent(ROBBER_ENTER);
  }
  FireEvent(ROBBER_FRAME_UPDATE);
  FireEvent(ROBBER_STATUE_STATUS_REFRESHLAYER);
  if (state_.doubleEnd != potion) FireEvent(UPDATE_DOUBLE_TIME);
  awaitEnd();
}

// No server tells by itself that a potion, a tool or a punishment has run its time.
void BrokenHistory::awaitEnd() {
  const int64_t now = GetServerTime();
  std::vector<int64_t> ends{state_.doubleEnd, state_.BuffTime, state_.tianfaEnd};
  for (const RobberBuff& buff : state_.buffs) ends.push_back(buff.end);
  // Ends that have passed, and zeros, must go: the smallest would otherwise lie in the past and
  // cause a request every second. At 1000, ends of 0, 1030 and 1200 leave 1030 as the next.
  std::erase_if(ends, [now](int64_t end) { return end <= now; });
  if (!state_.area || ends.empty()) return ends_.stop();
  ends_.start(SECOND_MS, {[this, next = std::ranges::min(ends)] {
                if (GetServerTime() <= next) return;
                // One request is enough. Its answer passes through receive, which calls awaitEnd
                // again for the end after this one, 1200 in the example.
                ends_.stop();
                Send<C2G_ROBBER_UPDATE_MSG>();
              }});
}

void BrokenHistory::receive(const G2C_ROBBER_ALONE& message) {
  alone_ = message.alone;
  // The flag is stored first because isLed reads it: a hero in a team who is no captain and no
  // longer alone must stop searching.
  if (isLed()) setAutoFire(false);
  FireEvent(ROBBER_AUTO_FIRE);
}
void BrokenHistory::receive(const G2C_ROBBER_REFRESH_TIME& message) {
  // The times of another area were asked for before the hero came here. A server may also leave out of which area it
  // tells.
  if (message.mapId && state_.area && state_.area != message.mapId) return;
  times_ = message;
  FireEvent(BROKENHISTROY_UPDATE_BOSS_REFRESH_TIME);
}
void BrokenHistory::receive(const G2C_SEND_ITEM_COLD_TIME& message) {
  tools_ = message.tools;
  FireEvent(ROBBER_TOOL_TIMES);
}
void BrokenHistory::receive(const G2C_ROBBER_KILLER_LIST& message) {
  killers_ = message.killers;
  // A killer without a name goes by his number: an empty name could not be touched.
  for (RobberKiller& killer : killers_) killer.name = knownAs(killer.name, killer.id);
  FireEvent(ROBBER_KILLLIST_UPDATE);
}
void BrokenHistory::receive(const G2C_ROBBER_CAN_OFFLINE& message) {
  charge_ = message;
  FireEvent(CAN_ONLINE);
}
void BrokenHistory::receive(const G2C_ROBBER_LOTTERY_COUNT& message) {
  turns_ = message.count;
  FireEvent(LOTTO_HAVE_COUNT);
}
