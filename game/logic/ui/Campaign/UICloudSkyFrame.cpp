#include "game/logic/ui/Campaign/UICloudSkyFrame.h"

#include <cmath>

#include "engine/gui/Animation.h"

using namespace engine;

namespace {

constexpr float STEPS = 8;  // a second, and all clouds at once: each step draws much of the page anew

// Moves a cloud on to the right edge in `now` seconds, and then from the left edge to the right one in `later`, again
// and again.
void drift(Control& cloud, float now, float later) {
  const Point from{cloud.x(), cloud.y()};
  const float way = cloud.parent()->w() - from.x;
  auto pass = moveAlong(
      [=](float part) {
        const float time = std::floor(part * now * STEPS) / STEPS;
        return Point{std::round(from.x + way * time / now), from.y};
      },
      now);
  pass->onEnd = {[&cloud, later] {
                   cloud.setPos(-cloud.w(), cloud.y());
                   drift(cloud, later, later);
                 },
                 &cloud};
  cloud.run(std::move(pass), 0);
}

}  // namespace

void addCloudSky(Control& over, const std::vector<SkyCloud>& clouds) {
  int number = 0;
  for (const SkyCloud& each : clouds) {
    const std::string name = "cloud" + std::to_string(++number);
    if (Control* before = over.child(name)) before->remove();
    auto& cloud = over.add<Label>(name);
    cloud.addDraw(Draw::Kind::WidgetImage);
    cloud.setImage(each.image);
    cloud.setPos(each.at.x, each.at.y);
    cloud.setSize(each.at.w, each.at.h);
    cloud.setPassesTouches(true);
    const float rest = (over.w() - each.at.x) / (over.w() + each.at.w);
    drift(cloud, each.first ? each.first : each.seconds * rest, each.seconds);
  }
}
