#include "launch/StartTrial.h"

#include <filesystem>
#include <random>

#include "launch/Cache.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/Launcher.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"

namespace {

constexpr auto MARK = "mark", STATE = "state", REFUSED = "refused";
// How far the start with that mark has come. Left: the player has ended it in order, but before the title. Unwatched:
// he wants files that have failed, and no watchdog ends it.
constexpr auto BEGUN = "begun", UNWATCHED = "unwatched", PLAYS = "plays", LEFT = "left";
constexpr int LOOK_MS = 200;

// The mark of this process, the same for each client that starts within it.
const std::string& ownMark() {
  static const std::string mark = std::to_string(std::random_device()());
  return mark;
}

bool holdsFiles(const std::string& folder) {
  std::error_code error;
  for (std::filesystem::recursive_directory_iterator entry(folder, error), end; entry != end; entry.increment(error))
    if (entry->is_regular_file(error) && entry->path().filename() != g_PkgInfoName) return true;
  return false;
}

}  // namespace

std::string StartTrial::noted(const char* what) const { return cached("trial", what, folder_); }
bool StartTrial::note(const char* what, const std::string& text) { return cache("trial", what, text, folder_); }

bool StartTrial::noteBeginning() { return note(STATE, BEGUN) && note(MARK, ownMark()); }

std::string StartTrial::begin() {
  const std::string folder = hostFolder(), without = folder + "without/";
  if (isOwnRealm() || !LaunchHelper::getInstance().isCheckUpdate()) return folder;
  folder_ = folder;
  const std::string mark = noted(MARK), state = noted(STATE);
  if (!mark.empty() && (mark != ownMark() || state == LEFT)) {
    lastTime_ = state == PLAYS ? BROKE_OFF : NO_TITLE;
    return without;
  }
  // No watchdog for a game that cannot note its beginning: when stuck, it would begin anew for ever.
  if (state != UNWATCHED && noteBeginning()) watch();
  timer_.start(LOOK_MS, &StartTrial::look, this);
  return refused().empty() ? folder : without;
}

void StartTrial::watch() {
  if (Engine::current().setup.display) watchdog_.emplace([] { engine::startAnew(); });
}

void StartTrial::look() {
  if (watchdog_) watchdog_->pat();
  if (hasTitleShown()) return;
  const bool isTitle = PrecedureManager::getInstance().getCurrentPrecedureId() >= PRECEDURE_LOGIN;
  looksAtTitle_ = isTitle ? looksAtTitle_ + 1 : 0;
  if (!hasTitleShown()) return;
  if (note(MARK, ownMark()) && note(STATE, PLAYS) && !watchdog_) watch();
}

void StartTrial::leave() {
  watchdog_.reset();  // what follows is not the loop's work
  if (folder_.empty() || lastTime_ != GOOD) return;
  hasTitleShown() ? note(MARK, "") : note(STATE, LEFT);
}

void StartTrial::goAgain() {
  const bool isDelivered = holdsFiles(folder_ + "update") || holdsFiles(folder_ + "res");
  const bool isSuspect = lastTime_ == NO_TITLE && noted(STATE) != LEFT;
  if (isSuspect && !isDelivered) cache("version", "appVer", "", folder_);  // what he has let it note goes
  if (isSuspect && isDelivered && refused().empty()) refuse(UNASKED);
  noteBeginning();
  RestartLaunch();
}

std::string StartTrial::refused() const { return folder_.empty() ? "" : noted(REFUSED); }
void StartTrial::refuse(const std::string& version) { note(REFUSED, version); }

// Whoever wants files that have failed ends a stuck game himself, or it would never end.
void StartTrial::useFiles() {
  if (refused() == UNASKED) {
    watchdog_.reset();
    note(STATE, UNWATCHED);
  }
  refuse("");
  enterFolder(folder_);
}
