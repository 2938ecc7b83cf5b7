#pragma once

// Where diamonds are bought.
void showPayFrame(int page = 1);
