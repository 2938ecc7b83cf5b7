#pragma once

void showBTNPCDialogueFrame(int question);  // a row of DragonQuestQuestion
