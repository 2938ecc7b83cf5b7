#pragma once

// Marriages: 26531 to 26549, and 26631 to 26639 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/Bonds.h"

EMPTY_MESSAGE(C2G_MARRY_GET_TEAM_REL, 26531);  // whether the hero's team could marry
EMPTY_MESSAGE(C2G_MARRY_RETURN_COUPLE_INFO, 26532);
EMPTY_MESSAGE(C2G_GET_TEAM_SEX, 26533);

struct C2G_MARRY_REQUEST_NORMAL_WEDDING {
  opWeddingType marryFlag = normalWedding;
  FIELDS(marryFlag)
};
REGISTER_MESSAGE(C2G_MARRY_REQUEST_NORMAL_WEDDING, 26534, ORDER);

struct C2G_MARRY_CONFIRM_MSG {
  int32_t result = 0;  // 1: yes
  opWeddingType marry = normalWedding;
  FIELDS(result, marry)
};
REGISTER_MESSAGE(C2G_MARRY_CONFIRM_MSG, 26535);

EMPTY_MESSAGE(C2G_MARRY_COMPENSATE_WEDDING, 26536, ORDER);  // makes a luxury wedding of a normal one
EMPTY_MESSAGE(C2G_UNCONTESTED_DIVORCE, 26537);
EMPTY_MESSAGE(C2G_FORCE_DIVORCE, 26538, ORDER);
EMPTY_MESSAGE(C2G_LONELY_DIVORCE, 26539);  // from somebody who never comes any more

struct C2G_MARRY_PART_ANSWER {  // to a mate who would like to part
  int64_t mate = 0;
  int32_t agrees = 0;
  FIELDS(mate, agrees)
};
REGISTER_MESSAGE(C2G_MARRY_PART_ANSWER, 26540, OURS);

struct MateRecord {
  int64_t roleId = 0;
  std::string name;
  Sex sex = SEX_NONE;
  int32_t body = 0;
  FIELDS(roleId, name, sex, body)
};
struct G2C_MARRY_COUPLE_INFO {
  int32_t marridFlag = 0;  // 0: not married
  opWeddingType marriedtype = normalWedding;
  std::vector<MateRecord> mateList;  // both of them
  int32_t loveNum = 0;
  FIELDS(marridFlag, marriedtype, mateList, loveNum)
};
REGISTER_MESSAGE(G2C_MARRY_COUPLE_INFO, 26631);

struct G2C_TEAM_SEX {
  std::vector<MateRecord> sexList;  // the hero's team, he too
  FIELDS(sexList)
};
REGISTER_MESSAGE(G2C_TEAM_SEX, 26632);

struct G2C_MARRY_TEAM_REL {
  int32_t canRel = 0;  // 1: the two may tell each other that they are here to marry
  FIELDS(canRel)
};
REGISTER_MESSAGE(G2C_MARRY_TEAM_REL, 26633);

struct G2C_MARRY_REQUEST {  // somebody would like to marry the hero
  std::string name;
  opWeddingType marryType = normalWedding;
  FIELDS(name, marryType)
};
REGISTER_MESSAGE(G2C_MARRY_REQUEST, 26634);

struct G2C_MARRY_WEDDING {  // the hero has just been married
  std::string mate;
  FIELDS(mate)
};
REGISTER_MESSAGE(G2C_MARRY_WEDDING, 26635);

struct G2C_MARRY_PARTING {  // the hero's mate would like to part; both have to want it
  int64_t mate = 0;
  std::string name;
  FIELDS(mate, name)
};
REGISTER_MESSAGE(G2C_MARRY_PARTING, 26636);
