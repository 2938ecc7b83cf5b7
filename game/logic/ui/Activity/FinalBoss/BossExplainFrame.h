#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"

namespace wnd {

// The rules of a feature. The key selects them; `content` is read for the key "warfare" alone, and each pack of values
// fills the template rows once.
struct BossExplainFrame {
  virtual void showWithActivity(const std::string& key, const std::string& content = {},
                                const std::vector<std::vector<engine::Value>>& templetParam = {}) = 0;
};

}  // namespace wnd
