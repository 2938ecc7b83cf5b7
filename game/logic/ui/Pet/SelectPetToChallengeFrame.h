#pragma once

#include "game/net/PetEvent.h"

// A pet that may be won for the company: today's, or the one that an offer names.
void showSelectPetToChallengeFrame(const G2C_PET_ENTER_HOOP& hoop = {});
