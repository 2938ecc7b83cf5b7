#include "launch/StartTrial.h"

#include <algorithm>
#include <filesystem>
#include <random>

#include "engine/files/Files.h"
#include "launch/Cache.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "launch/framework/PrecedureManager.h"

namespace {

constexpr auto TRIAL = "trial", MARK = "mark", REFUSED = "refused";
constexpr auto UNWATCHED = " unwatched";
constexpr int LOOK_MS = 200, LOOKS_AT_TITLE = 5;
constexpr const char* FOLDERS[] = {"update/", "res/"};

// Of this process. Its client may start anew within it, and so may another one.
const std::string& ownMark() {
  static const std::string mark = std::to_string(std::random_device()());
  return mark;
}

Files& files() { return Engine::current().files; }
std::string aside() { return files().writable() + "aside/"; }

bool holdsFiles(const std::string& folder) {
  std::error_code error;
  return std::ranges::any_of(std::filesystem::recursive_directory_iterator(folder, error), [](const auto& entry) {
    return entry.is_regular_file() && entry.path().filename() != g_PkgInfoName;
  });
}

void moveFiles(const std::string& from, const std::string& to) {
  for (const char* folder : FOLDERS) {
    files().removeFolder(to + folder);
    std::error_code none;
    std::filesystem::create_directories(to, none);
    if (std::filesystem::exists(from + folder, none)) files().replace(to + folder, from + folder);
  }
}

}  // namespace

void StartTrial::begin() {
  const std::string mark = cached(TRIAL, MARK), &writable = files().writable();
  const bool isOwn = mark.starts_with(ownMark());
  const auto isDelivered = [&] {
    return std::ranges::any_of(FOLDERS, [&](auto f) { return holdsFiles(writable + f); });
  };
  if (!mark.empty() && !isOwn && isDelivered()) {
    Log::Warning("The last start failed: the files of %s are laid aside", GetCacheSource());
    moveFiles(writable, aside());
    refuse("");
  }
  // A game that could not note it would begin anew for ever.
  const bool isNoted = isOwn || cache(TRIAL, MARK, ownMark());
  if (Engine::current().setup.display && isNoted && !mark.ends_with(UNWATCHED)) watchdog_.emplace(&engine::startAnew);
  timer_.start(LOOK_MS, &StartTrial::look, this);
}

void StartTrial::look() {
  if (watchdog_) watchdog_->pat();
  const bool isTitle = PrecedureManager::getInstance().getCurrentPrecedureId() == PRECEDURE_LOGIN;
  looksAtTitle_ = isTitle ? looksAtTitle_ + 1 : 0;
  if (looksAtTitle_ < LOOKS_AT_TITLE) return;
  timer_.stop();
  watchdog_.reset();
  end();
}

void StartTrial::end() { cache(TRIAL, MARK, ""); }

void StartTrial::watchNoMore() {
  watchdog_.reset();
  cache(TRIAL, MARK, ownMark() + UNWATCHED);
}

bool StartTrial::areFilesAside() { return holdsFiles(aside()); }
void StartTrial::takeFilesBack() {
  moveFiles(aside(), files().writable());
  forgetFiles();
}
void StartTrial::forgetFiles() {
  files().removeFolder(aside());
  refuse("");
}

std::string StartTrial::refused() { return cached(TRIAL, REFUSED); }
void StartTrial::refuse(const std::string& version) { cache(TRIAL, REFUSED, version); }
