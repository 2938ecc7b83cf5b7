#pragma once

// The window registry: which windows exist, when they live, and the rules that tie them together. A window registers
// itself in its own file; nobody edits a common list to add one.

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"

class BaseWnd;

enum LoadMode {
  LOAD_ALWAYS = 0,         // kept while hidden
  LOAD_RECYCLE = 1,        // built anew at every show
  LOAD_RECYCLE_STATE = 2,  // kept while hidden, until its game state ends
};

enum WndTable { COMMON_WNDS = 0, LOGIN_WNDS = 22, GAME_WNDS = 25 };

struct WndRow {
  std::string_view path;  // where the window's file lies below game/logic/ui/
  LoadMode mode = LOAD_ALWAYS;
  WndTable table = GAME_WNDS;
  bool autoshow = false;  // shown when its game state begins
  bool init = false;      // made, not loaded, when the manager starts
  bool common = false;    // spared by the operations that hide everything else
};

struct WndClass {
  WndRow row;
  engine::Own<BaseWnd> (*create)();
};

class WndsMap {
 public:
  static const std::map<std::string, WndClass, std::less<>>& all() { return classes(); }
  static const WndClass* find(std::string_view name);
  static bool add(std::string name, WndClass wndClass);

 private:
  static std::map<std::string, WndClass, std::less<>>& classes();
};

// What happens to other windows when one shows or hides.
struct WndRule {
  std::vector<std::string_view> Mutex, Relation;
};
struct WndRelation {
  WndRule show, hide;
};
const WndRelation* WndsOpenRelationMap(std::string_view name);
bool WndsForbitFindWayMap(std::string_view name);  // its opening stops the hero's walk

// On a cross-server a touch on these frames asks to go home, and these windows close as soon as they open.
struct GlobalForbidMap {
  static bool click(std::string_view frame);
  static bool show(std::string_view name);
};

enum MODAL_GROUP_ID {
  MiNI_BEIBAO = 1,
  MAIN_BTN = 2,
  GuideTips = 3,
  CLICKACTOR = 4,
  CHAT_INSERT = 5,
  CHAT_INSERT_FACE = 6,
  SKILL_TIPS = 7,
};
