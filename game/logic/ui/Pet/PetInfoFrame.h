#pragma once

#include "game/net/Pet.h"

void showPetInfoFrame(const PetRecord& pet);  // anybody's
