#pragma once

enum NationQueues { STATIONED_QUEUES, MARCHING_QUEUES, GATHERING_QUEUES };
void showNationQueues(NationQueues tab);  // of the hero
