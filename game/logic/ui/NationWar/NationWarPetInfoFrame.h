#pragma once

// A pet as a member of a queue. The hero can give a rune to his own while he forms one; those who are out keep theirs.
enum class WarPetOf { Embattle, Preview, OwnQueue, Stranger };
void showNationWarPet(int pet, WarPetOf whose);
