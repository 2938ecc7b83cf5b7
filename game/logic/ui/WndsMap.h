#pragma once

// The window registry: which windows exist, when they live, and the rules that tie them together. A window registers
// itself in its own file; nobody edits a common list to add one.

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/core/Object.h"

class BaseWnd;

enum LoadMode : int {
  LOAD_ALWAYS = 0,         // kept while hidden
  LOAD_RECYCLE = 1,        // built anew at every show
  LOAD_RECYCLE_STATE = 2,  // kept while hidden, until its game state ends
};

enum WndTable : int { COMMON_WNDS = 0, LOGIN_WNDS = 22, GAME_WNDS = 25 };

struct WndRow {
  LoadMode mode = LOAD_ALWAYS;
  WndTable table = GAME_WNDS;
  bool autoshow = false;   // shown when its game state begins
  bool init = false;       // made, not loaded, when the manager starts
  bool common = false;     // spared by the operations that hide everything else
  bool stopsHero = false;  // its opening ends the hero's walk
  // On a cross-server a touch on its frame asks to go home, or it closes as soon as it opens.
  bool asksToGoHome = false, homeOnly = false;
};

struct WndClass {
  WndRow row;
  const std::type_info* type;
  engine::Own<BaseWnd> (*create)();
  std::string_view folder;  // of its file: what it belongs to
};

consteval std::string_view folderOf(std::string_view file) {
  file = file.substr(0, file.rfind('/'));
  return file.substr(file.rfind('/') + 1);
}

class WndsMap {
 public:
  static const std::map<std::string, WndClass, std::less<>>& all() { return classes(); }
  static const WndClass* findWndMapInfo(std::string_view name);
  static const std::string& nameOf(const std::type_info& type);  // the first name of the class
  static bool add(std::string name, WndClass wndClass);

 private:
  static std::map<std::string, WndClass, std::less<>>& classes();
};

// Registers what happens to other windows when one shows or hides: those of `Relation` come and go with it, those of
// `Mutex` give way to it. It stands in the file of the window that brings the other; names that nobody has built are
// skipped.
struct WndRelation {
  struct Rule {
    std::vector<std::string_view> Mutex, Relation;
  };
  Rule show, hide;

  WndRelation() = default;
  WndRelation(std::string_view window, Rule show, Rule hide = {});
  static const WndRelation& of(std::string_view window);
};

enum MODAL_GROUP_ID : int {
  MiNI_BEIBAO = 1,
  MAIN_BTN = 2,
  GuideTips = 3,
  CLICKACTOR = 4,
  CHAT_INSERT = 5,
  CHAT_INSERT_FACE = 6,
  SKILL_TIPS = 7,
};
