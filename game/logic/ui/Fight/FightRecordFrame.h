#pragma once

void showFightRecordFrame();  // what happened in the last battle, line by line
