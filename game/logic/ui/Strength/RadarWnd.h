#pragma once

#include "game/logic/ui/Strength/RadarPane.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A box of radars, each with a title of its own; the box has none.
class RadarWnd : public SlideWnd {
 protected:
  void buildBoard(float height) {
    buildDialog("", {640, height});
    radars_.clear();
  }
  void addRadar(const std::string& name, float y, const RadarKind& kind, const std::string& title,
                bool compares = false) {
    CreateElem({control<RadarPane>(name, {20, y, 600, 310})});
    auto& radar = elem<RadarPane>(name);
    radar.build(kind, title, compares);
    radars_.push_back(&radar);
  }
  void onHide() override {
    for (const auto& radar : radars_) radar->stop();
    SlideWnd::onHide();
  }

 private:
  std::vector<Ref<RadarPane>> radars_;
};
