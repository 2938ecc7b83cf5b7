/*
 * Counts how often named blocks run and sums their time. A ProfileSection reads the steady clock
 * when built and adds the difference to the shared Profiler when destroyed, so an outer section
 * includes its inner ones.
 */
#pragma once

#include <chrono>
#include <map>
#include <string>

#include "launch/framework/class.h"

// How long named sections take, while it is switched on.
struct Profiler : Singleton<Profiler> {
  struct Section {
    int times = 0;
    double seconds = 0;
  };
  bool on = true;
  std::map<std::string, Section> sections;
};

inline void PROFILE_ENABLE(bool on) { Profiler::getInstance().on = on; }
inline void PROFILE_CLEAR() {
  // While switched off, the sums collected so far stay.
  if (Profiler::getInstance().on) Profiler::getInstance().sections.clear();
}

// Measures from here to the end of the block.
class ProfileSection {
 public:
  explicit ProfileSection(const std::string& name) : name_("client." + name), from_(std::chrono::steady_clock::now()) {}
  ~ProfileSection() {
    Profiler& profiler = Profiler::getInstance();
    // The switch counts at the end of the block, not at its start.
    if (!profiler.on) return;
    auto& section = profiler.sections[name_];
    ++section.times;
    section.seconds += std::chrono::duration<double>(std::chrono::steady_clock::now() - from_).count();
  }
  // A copy would add the same stretch twice.
  ProfileSection(const ProfileSection&) = delete;

 private:
  std::string name_;
  std::chrono::steady_clock::time_point from_;
};
