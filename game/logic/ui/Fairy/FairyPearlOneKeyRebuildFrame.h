#pragma once

class BaseWnd;

// How good a pearl's next words have to be. It stands over the window that shows them.
void showFairyPearlOneKeyRebuildFrame(int pearl, BaseWnd& opener);
