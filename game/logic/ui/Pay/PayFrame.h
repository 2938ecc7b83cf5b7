#pragma once

// Where diamonds are bought.
void showPayFrame();
