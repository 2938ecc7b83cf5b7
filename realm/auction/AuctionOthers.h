#pragma once

#include "realm/auction/Auctions.h"

namespace realm {

void letOthersTrade(Realm& realm);  // for as long as nobody has looked

}  // namespace realm
