#pragma once

#include <concepts>

#include "game/logic/activity/Warfare.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

// A window of the tournaments: its name tells of which.
template <std::derived_from<BaseWnd> Base = SlideWnd>
struct WarfareWnd : Base {
 protected:
  WarfareKind kind() const {
    const std::string& name = this->classname();
    return name.starts_with("Global") ? WARFARE_GLOBAL : name.find("Team") != name.npos ? WARFARE_TEAM : WARFARE_SOLO;
  }
  Tournament& own() const { return tournament(kind()); }
  // The words of this kind, where they have their own.
  const char* of(const char* solo, const char* team, const char* global) const {
    return kind() == WARFARE_SOLO ? solo : kind() == WARFARE_TEAM ? team : global;
  }
};

// Who stands on one side: a fighter with his name beside him, or the three of a team. A tap on a head shows its card.
class WarfareSideBox : public Control {
 public:
  explicit WarfareSideBox(std::string name);
  void show(const WarfareSide& side);

 private:
  void onHead(const GuiArgs& args);
  ElemList elems_;
  WarfareSide side_;
};
