#pragma once

void showBreakThroughFrame(int pet);  // wakes its next star
