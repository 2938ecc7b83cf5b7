#pragma once

enum NationQueues : int { STATIONED_QUEUES, MARCHING_QUEUES, GATHERING_QUEUES };
void showNationQueues(NationQueues tab);  // of the hero
