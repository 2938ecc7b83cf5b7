#pragma once

// What a young server offers, page by page.
void showOpenServiceActivityFrame(int page = 1);
