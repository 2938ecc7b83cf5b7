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
  // The arena behind its gate.
  void buildArena(std::optional<Layer> layer = {}) {
    SetFrameSize(*this->mRootFrame, 640, 960, 0, 0, "wuDouHui_03");
    if (layer) this->mRootFrame->setLayer(*layer);
    this->CreateElem({
        picture("gate", "wuDouHui_02", {0, 0, 640, 960}).untouched(),
        button("return", "anNiuFanHui_default", {528, 866, 100, 84}),
    });
    this->elem("return").on(MOUSE_UP, {[this] { this->closeWnd(); }, this});
  }
  // Chooses the text of this window's tournament.
  const char* of(const char* solo, const char* team, const char* global) const {
    return kind() == WARFARE_SOLO ? solo : kind() == WARFARE_TEAM ? team : global;
  }
  // The name of a control that stands there once for a single fighter, but once for each of a team, with a number then.
  std::string placeName(std::string name, int place) const {
    return kind() == WARFARE_TEAM ? std::move(name) + std::to_string(place + 1) : name;
  }
};

// The three fighters of a team, side by side or, where there is no room for that, one below the other. The badge of one
// leads to his card, unless they are there to be seen alone.
class TeamPlates : public Control {
 public:
  explicit TeamPlates(std::string name) : Control(std::move(name)) {}
  void show(const WarfareSide& side, bool opensCards = true);

 private:
  void placed() override;
  void onBadge(const GuiArgs& args);
  ElemList elems_;
  WarfareSide side_;
};

// Opens the list of replays as soon as the server has sent it: at the tab of that kind, or at the one looked at last.
void showWarfareVideos(std::optional<WarfareKind> kind = {});
