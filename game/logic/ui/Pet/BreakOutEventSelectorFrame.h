#pragma once

void showBreakOutEventSelectorFrame(int pet, int eventId);  // a pet's question
