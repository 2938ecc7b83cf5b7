#pragma once

// What the windows about queues of the nation war say alike.

#include <string>

#include "rules/NationWar.h"

// How well pets lead the troops. The hero's runes count for his own.
CropsGrades gradesOf(int pet, bool own);
CropsGrades gradesOf(const std::vector<int32_t>& pets, bool own);

// What a queue is worth, with `strength` of its troops. Nothing while nobody knows. While the hero forms it, it also
// says whom he has chosen to go along.
std::string figuresText(const WarQueue& queue, int strength, bool own, bool isForming);
