#include "game/logic/homepage/HomePages.h"

#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_SPACE, passTo<HomePages>);
ON_SERVER_MESSAGE(G2C_SPACE_GIFTS, passTo<HomePages>);

void HomePages::receive(const G2C_SPACE& page) {
  if (!page.asked && page.space.roleid != page_.space.roleid) return;  // the hero has gone on to another page
  page_ = page;
  for (HomeMessage& message : page_.messages)
    if (!message.type) message.type = HOME_WORDS;  // a server need not say so
  FireEvent(page.asked ? HOMEPAGE_OPEN : HOMEPAGE_MY_DATA);
}
