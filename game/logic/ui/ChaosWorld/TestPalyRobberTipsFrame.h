#pragma once

void beginRobberTrial();  // somebody attacks the hero, and nothing is at stake
