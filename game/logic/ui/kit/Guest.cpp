/*
 * Places a picture in the middle of the lower end of a free stretch, making it when there is first
 * room and hiding it when there is too little.
 */
#include "game/logic/ui/kit/Guest.h"

#include "engine/core/Format.h"
#include "engine/draw/Motifs.h"
#include "game/logic/ui/kit/WndPlace.h"
#include "launch/ui/ui_util.h"

void seatGuest(Control& within, float width, float from, float to) {
  constexpr Size ISLAND{420, 210};
  constexpr float EDGE = 10;
  // The stretch has to be 210 + 2 * 10 = 230 high: from 100 to 330 fits, from 100 to 329 does not.
  const bool fits = to - from >= ISLAND.h + 2 * EDGE && width >= ISLAND.w;
  Control* guest = within.child("guest");
  if (!guest && fits) {
    constexpr unsigned GUESTS = 3;
    const Control* window = &within;
    while (window->parent() && window->parent()->parent()) window = window->parent();
    guest = &within.add<Control>("guest");
    CreateWidgetImagePtr(
        *guest, format("place_guest_%s_%d", placeOf(window->name()).name, int(seedOf(window->name()) % GUESTS) + 1));
    guest->setTouches(TOUCH_NONE);
    guest->setSize(ISLAND.w, ISLAND.h);
  }
  if (!guest) return;
  guest->setVisible(fits);
  guest->setPos((width - ISLAND.w) / 2, to - ISLAND.h - EDGE);
}
