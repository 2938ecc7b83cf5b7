#pragma once

void showFairyListFrame();  // the companion spirit, and the way to all that it has
