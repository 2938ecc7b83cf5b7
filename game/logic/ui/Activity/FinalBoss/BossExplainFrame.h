#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"

// The rules of a feature. The key selects them; `content` is read for the key "warfare" alone, and each pack of values
// fills the template rows once.
void showBossExplainFrame(const std::string& key, const std::string& content = {},
                          const std::vector<std::vector<engine::Value>>& templetParam = {});
std::string ruleText(const std::string& key);  // the same rules, for a screen that shows them itself
