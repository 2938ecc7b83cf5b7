#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"

using RuleValues = std::vector<std::vector<engine::Value>>;

// The rules of a feature, as data/rules has them under that key or data/config/Text/rules.csv tells
// where they stand. Each pack of values fills the rows that are templates once, and the first one a text.
void showRules(const std::string& key, RuleValues values = {});
void showRuleText(const std::string& text);    // rules that the caller has put into words
std::string ruleText(const std::string& key);  // the rows, for a screen that shows them itself
