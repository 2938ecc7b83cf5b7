#include "game/logic/ui/kit/RiderFigure.h"

#include "game/logic/mounts/MountsSystem.h"

void RiderFigure::show(int figure, int mount, int wings) {
  constexpr float SCALE = 1.7f;
  clear();
  // Who stands higher is painted first; the lift puts all onto one ground.
  const auto carry = [&](int art, float behind) {
    if (!art) return;
    Actor& carried = add(art);
    carried.scale = SCALE * (mount ? SEAT_SIZE : 1);
    carried.at.y -= behind;
    carried.lift = (mount ? SEAT * SCALE : 0) - behind;
  };
  carry(wings, 2);
  carry(figure, 1);
  if (mount) add(mount).scale = SCALE;
}
