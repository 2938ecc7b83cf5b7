#pragma once

void showUnionMembers(bool global, int pos);  // who shall be the champion in that place
