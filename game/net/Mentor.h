#pragma once

// Teachers and their pupils: 26551 to 26569, and 26651 to 26659 from the server.

#include "game/net/People.h"

EMPTY_MESSAGE(C2G_TEACHER_CHECKSTATUS, 26551);
EMPTY_MESSAGE(C2G_TEACHER_CANBETEACHER, 26552, ORDER);  // the hero becomes one
EMPTY_MESSAGE(C2G_TEACHER_CANBESTUDENT, 26553, ORDER);
EMPTY_MESSAGE(C2G_TEACHER_INFO, 26554, OURS);  // the hero's teacher or pupils, and his points

struct C2G_TEACHER_QUERY_LIST {
  int32_t queryType = 0;  // STATUS_TEACHER: who could teach the hero; STATUS_STUDENT: who would learn from him
  FIELDS(queryType)
};
REGISTER_MESSAGE(C2G_TEACHER_QUERY_LIST, 26555, OURS);

struct C2G_TEACHER_ASK {  // that player to become the hero's teacher
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEACHER_ASK, 26556, OURS);

struct C2G_TEACHER_ANSWER {  // somebody who would learn from the hero
  int64_t id = 0;
  int32_t result = 0;  // 1: he may
  FIELDS(id, result)
};
REGISTER_MESSAGE(C2G_TEACHER_ANSWER, 26557, OURS);

EMPTY_MESSAGE(C2G_TEACHER_LEAVE, 26558, ORDER | OURS);

struct C2G_TEACHER_KICKOUT {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEACHER_KICKOUT, 26559, ORDER | OURS);

struct C2G_TEACHER_MOLEST {  // greets the other side of the bond
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEACHER_MOLEST, 26560, OURS);

struct C2G_TEACHER_PRIZE {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_TEACHER_PRIZE, 26561, ORDER | OURS);

// The hero's points and what he has claimed for them.
struct GrowRecord {
  int32_t totalCount = 0, dayCount = 0, dayMaxCount = 0;
  std::vector<int32_t> getPrizeList;
  FIELDS(totalCount, dayCount, dayMaxCount, getPrizeList)
};
struct TeacherRecord : PersonRecord {
  int32_t teacherValue = 0;
  std::vector<std::string> names;  // of his pupils
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, isOnline, teacherValue, names)
};
struct PupilRecord : PersonRecord {
  int32_t force = 0;
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, isOnline, force)
};

// All that there is to say of the hero as a teacher or a pupil.
struct G2C_TEACHER_STATUS {
  int32_t status = 0;  // STATUS_STUDENT, STATUS_TEACHER or neither
  GrowRecord grow;
  TeacherRecord teacher;           // of a pupil; without an id: he has none
  std::vector<int64_t> applyList;  // the teachers that he has asked
  std::vector<PupilRecord> pupils;
  int32_t allrespect = 0, teacherLevel = 0;  // greetings that a teacher has had, and how far he has come
  FIELDS(status, grow, teacher, applyList, pupils, allrespect, teacherLevel)
};
REGISTER_MESSAGE(G2C_TEACHER_STATUS, 26651);

struct G2C_TEACHER_QUERY_LIST {
  int32_t queryType = 0;
  std::vector<TeacherRecord> list;
  FIELDS(queryType, list)
};
REGISTER_MESSAGE(G2C_TEACHER_QUERY_LIST, 26652);
