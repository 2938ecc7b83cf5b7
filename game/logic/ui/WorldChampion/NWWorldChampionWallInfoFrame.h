#pragma once

void showSiegeWall(int x, int y);  // who holds it, and what the hero can do there
