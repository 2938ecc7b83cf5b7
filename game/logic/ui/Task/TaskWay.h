#pragma once

#include <string>
#include <vector>

#include "game/net/Task.h"

// All quests for the player to choose from: what he can claim, what he has begun, what he is offered, and the rest.
std::vector<TaskTalk> tasksInOrder();
std::string goalText(const TaskTalk& talk);  // what is to be done, and how much of it is
std::string nextStep(const TaskTalk& talk);  // that, or to whom to talk
void followTask(const TaskTalk& talk);       // leads to where the quest goes on
