#pragma once

// What the buildings of the hero's legion give. Type 0 shows what they do in battles.
void showLegionAddtionFrame(int type = 0);
