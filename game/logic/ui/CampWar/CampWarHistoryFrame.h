#pragma once

void askCampWarHistory();  // and shows it when it is there
