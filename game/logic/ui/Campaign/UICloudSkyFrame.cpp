#include "game/logic/ui/Campaign/UICloudSkyFrame.h"

#include <cmath>

#include "engine/gui/Animation.h"

using namespace engine;

namespace {

constexpr float STEPS = 8;  // a second, and all clouds at once: each step draws much of the page anew

// From one side to the other and on from the first, for as long as it is there.
void drift(Control& cloud, float seconds) {
  const float width = cloud.w(), lap = cloud.parent()->w() + width, from = cloud.x() + width, y = cloud.y();
  auto way = moveAlong(
      [=](float part) {
        const float time = std::floor(part * seconds * STEPS) / STEPS;
        return Point{std::round(std::fmod(from + lap * time / seconds, lap) - width), y};
      },
      seconds);
  way->onEnd = {[&cloud, seconds] { drift(cloud, seconds); }, &cloud};
  cloud.run(std::move(way), 0);
}

}  // namespace

void addCloudSky(Control& over, const std::vector<SkyCloud>& clouds) {
  int number = 0;
  for (const SkyCloud& each : clouds) {
    auto& cloud = over.add<Label>("cloud" + std::to_string(++number));
    cloud.addDraw(Draw::Kind::WidgetImage);
    cloud.setImage(each.image);
    cloud.setPos(each.at.x, each.at.y);
    cloud.setSize(each.at.w, each.at.h);
    cloud.setPassesTouches(true);
    drift(cloud, each.seconds);
  }
}
