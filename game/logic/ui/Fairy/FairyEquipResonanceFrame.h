#pragma once

// What a companion spirit wears, and what it gains when all of it is enhanced.
void showFairyEquipResonanceFrame(int fairyEntryId);
