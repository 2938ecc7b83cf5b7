#pragma once

struct LostRelic;
void showRelicDefendRecordFrame(const LostRelic& lost);  // who has beaten whom
