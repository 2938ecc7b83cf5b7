#include "tests/week/Anew.h"

#include <algorithm>
#include <regex>
#include <sstream>

#include "game/logic/ui/BaseWnd.h"
#include "tests/Branch.h"

namespace {

struct Shown : WndContent {
  static constexpr auto FILL = &Shown::askAndFill;
  static constexpr auto ASKS_EVERY = &Shown::asksEvery;
};

constexpr double PATIENCE = 11;  // seconds: some windows ask every ten seconds what others have done

std::vector<BaseWnd*> shownWindows() {
  std::vector<BaseWnd*> windows = WndList::getInstance().g_WndList;
  std::erase_if(windows, [](BaseWnd* wnd) {
    const bool isSlow = wnd->*Shown::ASKS_EVERY > PATIENCE;  // by intention
    return isSlow || !wnd->info() || !wnd->isVisible() || !wnd->getRootFrame();
  });
  return windows;
}

struct Reading {
  std::map<std::string, std::string> texts;
  std::vector<int> tabs;  // that are chosen
};

void readTabs(const engine::Control& control, std::vector<int>& tabs) {
  if (const auto* tab = dynamic_cast<const engine::Tab*>(&control)) tabs.push_back(tab->selected());
  for (const auto& child : control.children()) readTabs(*child, tabs);
}

std::map<std::string, Reading> readAll(const story::Player& player) {
  std::map<std::string, Reading> all;
  for (const BaseWnd* wnd : shownWindows()) {
    const engine::Frame& frame = *wnd->getRootFrame();
    Reading& reading = all[frame.name()];
    reading.texts = readStill(player, frame.name());
    readTabs(frame, reading.tabs);
  }
  return all;
}

// What has closed meanwhile, or turned to its first page, says nothing of the one that was there.
std::map<std::string, std::string> differences(story::Player& player, double seconds) {
  const auto before = readAll(player);
  player.engine.call("anew", [] {
    for (BaseWnd* wnd : shownWindows()) (wnd->*Shown::FILL)();
  });
  player.wait(seconds);
  auto after = readAll(player);
  std::map<std::string, std::string> changed;
  for (const auto& [window, reading] : before) {
    if (!after.contains(window) || after[window].tabs != reading.tabs) continue;
    for (const auto& [control, text] : reading.texts) {
      const auto now = after[window].texts.find(control);
      const bool isGone = now == after[window].texts.end();
      const bool isShut = !isGone && now->second == " (grey)";  // a button without words of its own
      if ((text.empty() && !isShut) || (!isGone && now->second == text)) continue;
      changed[control] = "\"" + text + "\", and then " + (isGone ? "nothing" : "\"" + now->second + "\"");
    }
  }
  return changed;
}

std::map<std::string, std::string> inACopy(story::Player& player, double patience, double seconds) {
  const std::string told = branch([&] {
    player.wait(patience);
    auto changed = differences(player, seconds);
    if (patience > 0) {
      player.wait(patience);
      for (const auto& [control, words] : differences(player, seconds)) changed.erase(control);
    }
    std::string all;
    for (auto [control, words] : changed) {
      std::ranges::replace(words, '\n', ' ');
      all += control + "\t" + words + "\n";
    }
    if (!all.empty()) throw story::Failure(all);
  });
  std::map<std::string, std::string> changed;
  std::istringstream lines(told);
  for (std::string line; std::getline(lines, line);)
    if (const size_t end = line.find('\t'); !line.empty())
      changed[line.substr(0, end)] = line.substr(std::min(end, line.size() - 1) + 1);
  return changed;
}

}  // namespace

std::map<std::string, std::string> readStill(const story::Player& player, const std::string& window) {
  static const std::regex TIME("[0-9]+(:[0-9][0-9])+");
  auto texts = player.read(window);
  std::erase_if(texts, [](const auto& text) { return text.first.find("/chat") != std::string::npos; });
  for (auto& [control, text] : texts) text = std::regex_replace(text, TIME, "a time");
  return texts;
}

// At first no second passes, so nothing moves by itself. What differs even so is looked at again later: others may have
// done it just now, and some windows tell one thing after the other. What differs yet again moves by itself: a word of
// advice, or what a mine yields.
std::set<std::string> falseTexts(story::Player& player) {
  constexpr double A_FEW_FRAMES = 0.1, UNTIL_ALL_IS_SAID = 8;
  const auto atOnce = inACopy(player, 0, A_FEW_FRAMES);
  if (atOnce.empty()) return {};
  std::set<std::string> lines;
  for (const auto& [control, words] : inACopy(player, PATIENCE, UNTIL_ALL_IS_SAID))
    if (atOnce.contains(control)) lines.insert(control + " says " + words);
  return lines;
}
