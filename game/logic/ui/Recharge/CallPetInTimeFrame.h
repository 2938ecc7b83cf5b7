#pragma once

void showCallPetInTimeFrame();  // the pets that are easier to find for a while
