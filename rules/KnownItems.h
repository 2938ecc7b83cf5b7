#pragma once

// Tables may name an item that nobody knows here: the log hears of it, and whoever reads them leaves it out.
bool isItem(int entry);
