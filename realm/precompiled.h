#pragma once

// What nearly every file of the realm includes: compiled once.

#include <algorithm>
#include <map>
#include <set>

#include "realm/Realm.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
