/*
 * Looks things up in a battle record, counts its events, and turns it into text and back. The
 * bytes under the text hold the record without its events, then their number, then nine packed
 * numbers for each event; six bits make one character. `packRecord` and `unpackRecord` go through
 * the same numbers in the same order, so a change to one needs the same change in the other and a
 * new VERSION, or old texts would be misread.
 */
#include "rules/battle/Record.h"

#include <algorithm>

#include "engine/core/Find.h"

namespace {

constexpr std::string_view DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// The fallback is static, so that the reference outlives the call. A found skill lives in the
// record's own list and goes with it.
const BattleSkill& named(const std::vector<BattleSkill>& skills, int id) {
  static const BattleSkill PLAIN{.effect = "blade"};
  const BattleSkill* found = engine::findBy(skills, &BattleSkill::id, id);
  return found ? *found : PLAIN;
}

// The events are most of a record, and most of their numbers are small: seven bits a byte, with a mark on all but the
// last.
void writeSmall(engine::NetPackWriter& to, int64_t number) {
  // The sign moves into the lowest bit, so that small negative numbers stay short too: 0, -1, 1,
  // -2 become 0, 1, 2, 3. 64 becomes 128 and takes two bytes, 128 and 1.
  uint64_t rest = uint64_t(number) << 1 ^ uint64_t(number >> 63);
  for (; rest > 127; rest >>= 7) to.WriteUChar(uint8_t(rest | 128));
  to.WriteUChar(uint8_t(rest));
}
int64_t readSmall(engine::NetPackReader& from) {
  uint64_t all = 0;
  // Ten bytes at most, even when the mark never ends.
  for (int shift = 0; shift < 64; shift += 7) {
    const uint8_t byte = from.ReadUChar();
    all |= uint64_t(byte & 127) << shift;
    if (byte < 128) break;
  }
  return int64_t(all >> 1) ^ -int64_t(all & 1);
}

}  // namespace

const BattleFighter* BattleRecord::fighter(int combatId) const {
  return engine::findBy(fighters, &BattleFighter::combatId, combatId);
}
const BattleSkill& BattleRecord::skill(int id) const { return named(skills, id); }
const BattleSkill& BattleRecord::buff(int id) const { return named(buffs, id); }

// Counts what the other side lost, whoever the actor was. What a shield absorbed is not in it.
int64_t BattleRecord::damage(fightSide by) const {
  int64_t all = 0;
  for (const BattleEvent& event : events) {
    const BattleFighter* hurt = event.what == BattleMoment::Hurt ? fighter(event.target) : nullptr;
    if (hurt && hurt->side != by) all += event.value;
  }
  return all;
}

// Counts falls, not fighters: one who gets up and falls again counts twice.
int BattleRecord::losses(fightSide side) const {
  return int(std::count_if(events.begin(), events.end(), [&](const BattleEvent& event) {
    const BattleFighter* fallen = event.what == BattleMoment::Fall ? fighter(event.target) : nullptr;
    return fallen && fallen->side == side;
  }));
}

std::string packRecord(const BattleRecord& record) {
  engine::NetPackWriter writer;
  BattleRecord head = record;
  head.events.clear();
  writeField(writer, head);
  writeSmall(writer, int64_t(record.events.size()));
  // Times are written as steps from the event before: 1000 and 1400 go out as 1000 and 400.
  int32_t before = 0;
  for (const BattleEvent& event : record.events) {
    for (int64_t number : {int64_t(event.time - before), int64_t(event.what), int64_t(event.actor),
                           int64_t(event.target), int64_t(event.critical), int64_t(event.skill), int64_t(event.value),
                           int64_t(event.left), int64_t(event.most)})
      writeSmall(writer, number);
    before = event.time;
  }
  std::string packed;
  unsigned bits = 0;
  int count = 0;
  // The added zero byte pushes out the last bits, which would otherwise stay behind in `bits`.
  for (const char byte : writer.body() + '\0') {
    bits = bits << 8 | uint8_t(byte);
    for (count += 8; count >= 6; count -= 6) packed += DIGITS[bits >> (count - 6) & 63];
  }
  return packed;
}

std::optional<BattleRecord> unpackRecord(const std::string& packed) try {
  std::string body;
  unsigned bits = 0;
  int count = 0;
  for (const char digit : packed) {
    const size_t six = DIGITS.find(digit);
    if (six == DIGITS.npos) return std::nullopt;
    bits = bits << 6 | unsigned(six);
    if ((count += 6) >= 8) body += char(bits >> (count -= 8) & 255);
  }
  // The version stands first and is read alone, before fields of another shape could be misread.
  // The second reader starts at the front again.
  if (engine::NetPackReader(body).ReadInt() != BattleRecord::VERSION) return std::nullopt;
  engine::NetPackReader reader(body);
  BattleRecord record;
  readField(reader, record);
  const int64_t events = readSmall(reader);
  // An event takes at least nine bytes, so a count above the bytes left cannot be true.
  if (events < 0 || size_t(events) > reader.left()) return std::nullopt;
  for (int64_t i = 0, before = 0; i < events; ++i) {
    BattleEvent& event = record.events.emplace_back();
    event.time = int32_t(before += readSmall(reader));
    event.what = BattleMoment(readSmall(reader));
    event.actor = uint8_t(readSmall(reader));
    event.target = uint8_t(readSmall(reader));
    event.critical = uint8_t(readSmall(reader));
    for (int32_t* number : {&event.skill, &event.value, &event.left, &event.most}) *number = int32_t(readSmall(reader));
  }
  return record;
} catch (const engine::PacketError&) {
  return std::nullopt;
}
