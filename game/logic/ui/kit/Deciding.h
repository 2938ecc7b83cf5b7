#pragma once

// The player edits a lineup, pays for something, or fetches what he needs for it. What the client does by itself rests
// meanwhile: no battle covers the window, and nothing is paid.
bool isPlayerDeciding();
