#pragma once

#include "realm/nationMap/NationWorld.h"

namespace realm {

// Whom heroes meet in the nation war: some of the best of every server. Who of them holds what follows from the clock.
const std::vector<Person>& rivalsOf(int server);
NationHolder rivalAt(const WarPoint& point, int64_t time);
const Person* rival(int64_t id);          // nothing for anybody else
int guardLevel(const WarPoint& point);    // how strong those are who defend their own land there
int visitorLevel(const WarPoint& point);  // those who come to help a hero, or to take land of his

// Where the numbers of chance come from: the same for the same values.
uint32_t dice(int64_t a, int64_t b = 0, int64_t c = 0, int64_t d = 0);
inline uint32_t dice(const WarPoint& point, int64_t turn) { return dice(point.kind, point.a, point.b, turn); }

}  // namespace realm
