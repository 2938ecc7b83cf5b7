#include "game/logic/ui/kit/RiderFigure.h"

void RiderFigure::show(int figure, int mount, int wings) {
  constexpr float SCALE = 1.7f, ON_FOOT = 1.7f, BACK = 56, BEHIND = 1, ASIDE = 22;
  clear();
  const auto stand = [this](int art, float scale, float up) {
    Actor& actor = add(art);
    actor.scale = scale;
    actor.at.y -= up;
    if (up >= BACK) actor.at.x -= ASIDE;  // behind the mount's head
  };
  // What stands higher is painted first.
  if (wings) stand(wings, ON_FOOT * 1.15f, BEHIND + (mount ? BACK : 0));
  if (figure) stand(figure, mount ? SCALE * 0.75f : ON_FOOT, mount ? BACK : 0);
  if (mount) stand(mount, SCALE, 0);
}
