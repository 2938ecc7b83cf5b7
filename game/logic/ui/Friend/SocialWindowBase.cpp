/*
 * Keeps the one map of page makers, built on first call.
 */
#include "game/logic/ui/Friend/SocialWindowBase.h"

std::map<std::string, SocialPage::Make>& SocialPage::all() {
  static std::map<std::string, Make> pages;
  return pages;
}
