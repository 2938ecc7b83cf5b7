#include "rules/ItemConfig.h"

itemRefStore ItemTemplate::store() const {
  if (isEquip()) return isFairy() ? FairyEquip : isRide() ? RideEquip : Equip;
  switch (type) {
    case ITEM_TYPE_HERO: return YingHun;
    case ITEM_TYPE_MATERIAL:
    case ITEM_TYPE_SUCAI: return Material;
    case ITEM_TYPE_JIPIN: return JinPin;
    default: return DaoJu;
  }
}
