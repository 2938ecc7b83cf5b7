#pragma once

void showEventPlayerFrame(int pet, int eventId);  // a pet's wish
