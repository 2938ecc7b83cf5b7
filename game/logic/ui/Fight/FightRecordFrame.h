#pragma once

bool isFightRecordOpen();     // from a stage of the campaign on
void showFightRecordFrame();  // what happened in the last battle, line by line
