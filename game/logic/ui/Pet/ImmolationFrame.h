#pragma once

void showImmolationFrame(int pet);  // feeds it
