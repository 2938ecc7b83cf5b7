#pragma once

void showMateDivorceFrame();  // the ways out of the hero's marriage
