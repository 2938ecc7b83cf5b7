/*
 * Keeps the server's latest word on the palace and turns the player's actions into requests. A
 * message handler overwrites its part of the shared PuzzlePalace and then fires that part's event,
 * so listeners read the new state. Whether the hero is inside comes from the stay noted in
 * onPalace, not from data. The buff queries share one filtered list, built anew for each call.
 */
#include "game/logic/activity/PuzzlePalace.h"

#include <algorithm>

#include "game/logic/activity/Stay.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

const Stay IN_PALACE{{"PuzzlePalaceMainFrame"}, &PuzzlePalace::requestStop};

void onPalace(const G2C_PUZZLE_PALACE& message) {
  GetActivity<PuzzlePalace>().data = message;
  // data is stored first, because noteStay can fire STAY_UPDATE, whose listeners may already read
  // the palace.
  noteStay(IN_PALACE, message.inside);
  FireEvent(PUZZLE_PALACE_UPDATE);
}
ON_SERVER_MESSAGE(G2C_PUZZLE_PALACE, onPalace);

void onPeople(const G2C_PUZZLE_PALACE_PEOPLE& message) {
  GetActivity<PuzzlePalace>().people = message.people;
  FireEvent(PUZZLE_PALACE_PEOPLE);
}
ON_SERVER_MESSAGE(G2C_PUZZLE_PALACE_PEOPLE, onPeople);

void onBuffs(const G2C_PUZZLE_PALACE_BUFFS& message) {
  GetActivity<PuzzlePalace>().buffs = message.buffs;
  FireEvent(PUZZLE_PALACE_BUFFS);
}
ON_SERVER_MESSAGE(G2C_PUZZLE_PALACE_BUFFS, onBuffs);

void onRecord(const G2C_PUZZLE_PALACE_RECORD& message) {
  GetActivity<PuzzlePalace>().record = message;
  FireEvent(PUZZLE_PALACE_RECORD);
}
ON_SERVER_MESSAGE(G2C_PUZZLE_PALACE_RECORD, onRecord);

}  // namespace

bool PuzzlePalace::isStart() { return isIn(IN_PALACE); }
void PuzzlePalace::requestStart() { Send<C2G_PUZZLE_PALACE_RECORD>(); }
void PuzzlePalace::sendMsgToStart() { Send<C2G_PUZZLE_PALACE_ENTER>({true}); }
void PuzzlePalace::requestStop() { Send<C2G_PUZZLE_PALACE_ENTER>({false}); }
void PuzzlePalace::sendMsgToClearEnterCD() { Send<C2G_PUZZLE_PALACE_CLEAR>(); }
void PuzzlePalace::sendMsgToGetPrize() { Send<C2G_PUZZLE_PALACE_PRIZE>(); }
void PuzzlePalace::sendMsgToOpenDoor(int door) const { Send<C2G_PUZZLE_PALACE_DOOR>({door, data.curFloor}); }
void PuzzlePalace::sendMsgToUseSkill(int index) const {
  // Index 0 sends skill 0. Found skills count from 1, so index 2 sends getSkill[1]; an index past
  // the list makes at() throw.
  Send<C2G_PUZZLE_PALACE_SKILL>({index, index ? data.getSkill.at(size_t(index - 1)) : 0});
}

int64_t PuzzlePalace::timeLeft() const { return data.activityEndTime - GetServerTime(); }

PuzzlePalace::MoveCD PuzzlePalace::isActivityAndMoveCD() const {
  // With restEnd 30 seconds ahead, left is 30 and the hero is blocked if he is inside. Once it has
  // passed, left is 0 rather than negative.
  const int64_t left = data.restEnd - GetServerTime();
  return {isStart() && left > 0, std::max<int64_t>(left, 0), PALACE_CLEAR_COST};
}

PuzzlePalace::PrizeInfo PuzzlePalace::getNextPrizeInfo() const {
  // The first row above bestFloor wins, so the table has to be in ascending order. With rows for
  // 5, 10 and 15 and a best floor of 5 the answer is 10. Beyond the last row it is PALACE_TOP
  // without prizes.
  for (const PalacePrizeFloor& row : tableRows<PalacePrizeFloor>("PuzzlePalace/floors.csv"))
    if (row.floor > data.bestFloor) return {row.floor, row.prize};
  return {PALACE_TOP, {}};
}

const PalaceSkill* PuzzlePalace::getSkillConfigByType(int type, int id) const {
  // For type 1 the id is ignored and the row with Id 0 is taken.
  return findBy(tableRows<PalaceSkill>("PuzzlePalace/skills.csv"), &PalaceSkill::Id, type == 1 ? 0 : id);
}

std::vector<PuzzlePalace::Buff> PuzzlePalace::getHaveBuffList() const {
  std::vector<Buff> list;
  // A buff without a row in the table is left out. One that ends in the current second still
  // counts.
  for (const PalaceBuff& buff : buffs)
    if (const auto* config =
            findBy(tableRows<PalaceBuffConfig>("PuzzlePalace/buffs.csv"), &PalaceBuffConfig::key, buff.key);
        config && buff.end >= GetServerTime())
      list.push_back({*config, buff.end});
  return list;
}

std::optional<PuzzlePalace::Buff> PuzzlePalace::getCurBuffInfo() const {
  const auto list = getHaveBuffList();
  return list.empty() ? std::nullopt : std::optional(list.front());
}

std::optional<PuzzlePalace::Buff> PuzzlePalace::getActBuffInfo(std::string_view key) const {
  // The list lives only as long as the loop, so the match is returned as a copy.
  for (const Buff& buff : getHaveBuffList())
    if (buff.showBuffData.key == key) return buff;
  return {};
}
