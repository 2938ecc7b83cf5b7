#pragma once

// The item templates. The practice realm reads the same table.

#include <string>

#include "launch/framework/Fields.h"

enum opItemType : int {
  ITEM_TYPE_WEAPON = 1,
  ITEM_TYPE_CLOTH,
  ITEM_TYPE_CAP,
  ITEM_TYPE_SHOE,
  ITEM_TYPE_MASK,
  ITEM_TYPE_FAIRY_START = 11,
  ITEM_TYPE_FAIRY_WEAPON = 11,
  ITEM_TYPE_FAIRY_CLOTH,
  ITEM_TYPE_FAIRY_CAP,
  ITEM_TYPE_FAIRY_SHOE,
  ITEM_TYPE_FAIRY_END = 14,
  ITEM_TYPE_RIDE_WEAPON,
  ITEM_TYPE_RIDE_CLOTH,
  ITEM_TYPE_RIDE_CAP,
  ITEM_TYPE_RIDE_SHOE,
  ITEM_TYPE_GOODS = 21,
  ITEM_TYPE_HERO,
  ITEM_TYPE_MATERIAL,
  ITEM_TYPE_JIPIN,
  ITEM_TYPE_SUCAI,          // material in colours, for what spirits and mounts wear
  ITEM_TYPE_CURRENCY = 30,  // shown as an item in prizes and prices; never in a bag
};

// The stores of the bag.
enum itemRefStore : int { Equip = 1, FairyEquip, DaoJu, YingHun, Material, JinPin, RideEquip };

struct ItemTemplate {
  int entry = 0;
  std::string name;
  int type = ITEM_TYPE_GOODS, quality = 1, uselevel = 1, equipStar = 0;
  int subtype = 0;        // tells what a soul or a material is for; 0: nothing but its quality
  bool batch = false;     // may be used in a chosen quantity
  std::string action;     // how it is used; empty: not at all
  engine::Value effects;  // what that gives or needs
  std::string description;
  int Icon = 0;       // of its picture
  std::string motif;  // what that shows until there is real art
  FIELDS(entry, name, type, quality, uselevel, equipStar, subtype, batch, action, effects, description, Icon, motif)

  bool isEquip() const { return type <= ITEM_TYPE_RIDE_SHOE; }
  bool isFairy() const { return type >= ITEM_TYPE_FAIRY_START && type <= ITEM_TYPE_FAIRY_END; }
  bool isRide() const { return type >= ITEM_TYPE_RIDE_WEAPON && type <= ITEM_TYPE_RIDE_SHOE; }
  bool isForPets() const { return isEquip() && !isFairy() && !isRide(); }
  itemRefStore store() const;
};

// A super item, and how many of it make one of the next; 0: none do.
struct SuperItemUseConfig {
  int entry = 0, index = 1, count = 0;
  FIELDS(entry, index, count)
};
const SuperItemUseConfig* superItem(int entry);  // nothing for all others

// What a piece of equipment is worth: its base value with its range, and its set.
struct EquipTemplate {
  int entry = 0, base = 0;
  double low = 0, high = 0;
  int suit = 0;
  FIELDS(entry, base, low, high, suit)
};

struct SuitTemplate {
  int Id = 0;
  std::string name, image;
  engine::Value effects;  // its gifts
  FIELDS(Id, name, image, effects)

  struct Gift {
    int pieces, attribute, value;  // the first: so many of them have to be worn together
  };
  std::vector<Gift> gifts() const {
    std::vector<Gift> gifts;
    for (const engine::Value& gift : effects.items())
      gifts.push_back({int(gift[size_t(0)].whole()), int(gift[size_t(1)].whole()), int(gift[size_t(2)].whole())});
    return gifts;
  }
};

struct AttributeTemplate {
  int Id = 0;
  std::string name, image;
  bool percent = false;  // 0.05 reads "5%"
  FIELDS(Id, name, image, percent)
};

struct ChoiceItem {
  int lib = 0, itemEntryId = 0;
  FIELDS(lib, itemEntryId)
};
