#pragma once

#include <string>

// What stands for a word that a text leaves open: "#{hero}" is the player's name. An unknown word stays as it is.
std::string executeGetReplaceWord(const std::string& word);
