#pragma once

void showAbilityInfoFrame(int pet);  // all that a pet of the hero can do
