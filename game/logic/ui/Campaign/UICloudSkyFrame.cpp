#include "game/logic/ui/Campaign/UICloudSkyFrame.h"

#include "engine/gui/Animation.h"

using namespace engine;

namespace {

// From one side to the other and on from the first, for as long as it is there.
void drift(Control& cloud, float seconds) {
  const float width = cloud.parent()->w();
  auto way = moveTo({}, {width, cloud.y()}, seconds * (width - cloud.x()) / width, Motion::Linear);
  way->onEnd = {[&cloud, seconds] {
                  cloud.setPos(-cloud.w(), cloud.y());
                  drift(cloud, seconds);
                },
                &cloud};
  cloud.run(std::move(way), 0);
}

}  // namespace

void addCloudSky(Control& over) {
  struct Cloud {
    Rect at;
    float seconds;
  };
  constexpr Cloud CLOUDS[] = {{{40, 120, 220, 110}, 46}, {{380, 400, 280, 140}, 34}, {{180, 690, 180, 90}, 58}};
  for (const Cloud& each : CLOUDS) {
    auto& cloud = over.add<Label>("cloud" + std::to_string(int(each.seconds)));
    cloud.addDraw(Draw::Kind::WidgetImage);
    cloud.setImage("yunDuo");
    cloud.setPos(each.at.x, each.at.y);
    cloud.setSize(each.at.w, each.at.h);
    cloud.setPassesTouches(true);
    drift(cloud, each.seconds);
  }
}
