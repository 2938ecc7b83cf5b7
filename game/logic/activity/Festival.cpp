#include "game/logic/activity/Festival.h"

#include "game/net/GameNetDispatcher.h"

namespace {

template <auto RECORD>
void keep(const auto& message) {
  GetActivity<Festival>().*RECORD = message;
  FireEvent(FESTIVAL_UPDATE);
}
ON_SERVER_MESSAGE(G2C_FESTIVAL_CHRISTMAS, keep<&Festival::christmas>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_MIDAUTUMN, keep<&Festival::midAutumn>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_NATIONALDAY, keep<&Festival::nationalDay>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_NEWYEAR, keep<&Festival::newYear>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_SPRING, keep<&Festival::springFestival>);
ON_SERVER_MESSAGE(G2C_FESTIVAL_MONEY_TREE, keep<&Festival::moneyTree>);

}  // namespace
