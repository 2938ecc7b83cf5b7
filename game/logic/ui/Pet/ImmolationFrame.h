#pragma once

void showImmolationFrame(int pet);  // what a pet may learn from
