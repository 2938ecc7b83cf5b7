#pragma once

#include <string>

// Where diamonds are bought.
void showPayFrame();
void askToBuyDiamonds(const std::string& question, const char* yesKey, const char* noKey,
                      Handler<> answered = {});  // a yes leads there
std::string vipProgress();                       // the VIP level that the hero has, and what is missing to the next
