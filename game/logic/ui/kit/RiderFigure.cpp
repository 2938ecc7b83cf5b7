#include "game/logic/ui/kit/RiderFigure.h"

void RiderFigure::show(int figure, int mount, int wings) {
  constexpr float SCALE = 1.5f, ON_FOOT = 1.7f, BACK = 62, BEHIND = 1;
  clear();
  const auto stand = [this](int art, float scale, float up) {
    Actor& actor = add(art);
    actor.scale = scale;
    actor.at.y -= up;
  };
  // What stands higher is painted first.
  if (wings) stand(wings, ON_FOOT * 1.15f, BEHIND + (mount ? BACK : 0));
  if (figure) stand(figure, mount ? SCALE * 0.75f : ON_FOOT, mount ? BACK : 0);
  if (mount) stand(mount, SCALE, 0);
}
