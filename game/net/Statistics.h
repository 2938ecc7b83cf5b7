#pragma once

// How pets and skills fare in contests: 25511 to 25519, and 25611 to 25619 from the server.

#include "launch/framework/net/NetMessage.h"

enum opStatisticType : int { champion = 1, wudou, wudouteam, league };  // the arena, two tournaments, the league
enum StatisticKind : int { PET_USAGE = 1, SPIRIT_SKILL_USAGE, WING_SKILL_USAGE, PET_SKILL_USAGE };

struct UsageRecord {
  int32_t id = 0;  // a pet, a skill or a magic stone
  int32_t winCount = 0, lostCount = 0;
  FIELDS(id, winCount, lostCount)

  int battles() const { return winCount + lostCount; }
  double rate() const { return battles() ? double(winCount) / battles() : 0; }
};

struct C2G_STATISTICS {
  opStatisticType type = champion;
  StatisticKind kind = PET_USAGE;
  FIELDS(type, kind)
};
REGISTER_MESSAGE(C2G_STATISTICS, 25511, OURS);

struct G2C_STATISTICS {
  opStatisticType type = champion;
  StatisticKind kind = PET_USAGE;
  std::vector<UsageRecord> records;
  FIELDS(type, kind, records)
};
REGISTER_MESSAGE(G2C_STATISTICS, 25611);

struct C2G_STATISTICS_PET {
  opStatisticType type = champion;
  int32_t entry = 0;
  FIELDS(type, entry)
};
REGISTER_MESSAGE(C2G_STATISTICS_PET, 25512, OURS);

struct PetMeeting {
  int32_t entry = 0, count = 0;
  FIELDS(entry, count)
};
struct MagicStoneUsage : UsageRecord {
  int32_t colour = 1;  // green, blue, purple, gold
  FIELDS(id, winCount, lostCount, colour)
};
struct ElemGemUsage {
  int32_t type = 0, subType = 0, level = 0, winCount = 0, lostCount = 0;
  FIELDS(type, subType, level, winCount, lostCount)
};

// Who felled the pet, who stood beside it, and how the stones fared that it bore.
struct G2C_STATISTICS_PET {
  int32_t entry = 0;
  std::vector<PetMeeting> killer, partner;
  std::vector<MagicStoneUsage> magic;
  std::vector<ElemGemUsage> elemGem;
  FIELDS(entry, killer, partner, magic, elemGem)
};
REGISTER_MESSAGE(G2C_STATISTICS_PET, 25612);
