/*
 * Lists the gear that fits one slot of a companion spirit or a mount, and lets the player put it
 * on or take it off. The slot type given by the opener decides everything else: the kind of gear,
 * the title, whose worn pieces are listed and which message a tap sends. A tap changes nothing
 * here; the list is redrawn when an update from the server comes in.
 */
#include "game/logic/ui/Fairy/FairyEquipFrame.h"

#include <algorithm>

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fairy/GearRow.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicEquip.h"
#include "game/net/Mounts.h"
#include "launch/framework/Log.h"

namespace {

struct FairyEquipFrame final : SlideWnd {
  void setEquipTypeAndFairyEntryId(opItemType type, int64_t fairy) {
    equipType = type;
    fairyId = fairy;
  }
  // The kind isn't stored but follows from the slot, so the two can't disagree. A slot that isn't
  // among those of the mounts counts as one of a spirit.
  MagicKind kind() const { return contains(slotsOf(MagicKind::Ride), equipType) ? MagicKind::Ride : MagicKind::Fairy; }
  // Gear for mounts needs no companion, so its fairyId is not looked at.
  bool hasSubject() const override {
    return kind() == MagicKind::Ride || FairySystem::getInstance().getFairyInfo(fairyId);
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("MAGIC_GEAR_OF_SPIRIT", Layer::Top);
    CreateElem({
        scroll("scroll", {24, 84, 600, 760}),
    });
    pieces.create(elem<Scroll>("scroll"), {.row = GEAR_ROW, .none = "MAGIC_GEAR_NONE_HERE"},
                  gearRow(button("btn", "anNiu13_default", {428, 22, 148, 66})), {&FairyEquipFrame::fillRow, this});
    pieces.on("btn", {&FairyEquipFrame::onClickCheckBox, this});
    refreshOn(FAIRY_UPDATE, HERO_INFO_UPDATE);
    whileShown(ITEM_UPDATE, &FairyEquipFrame::onItems);
  }

  void onItems() {
    if (kind() == MagicKind::Ride) refresh();
  }

  // What fits the slot, from the bag and from the wearer, kind by kind.
  void refresh() override {
    elem("title").setTitle(Localize_cns(kind() == MagicKind::Ride ? "MOUNTS_GEAR" : "MAGIC_GEAR_OF_SPIRIT"));
    if (!hasSubject()) {
      // Empties the list, so that no rows of an earlier companion stay to be tapped: a tap would
      // call fairy(), which needs the record.
      pieces.show({});
      return Log::Error("FairyEquipFrame.refreshFrame fairyId is not Exsit");
    }
    std::vector<Item*> found = magicBag(kind());
    // Pieces worn by another companion are left out. The owner is kept as an entryId, not as the
    // id that the window was opened with.
    for (Item* worn : magicWorn(kind()))
      if (kind() == MagicKind::Ride || worn->data.equip_owner == fairy().entryId) found.push_back(worn);
    std::erase_if(found, [this](const Item* item) { return item->ref->type != equipType; });
    // The id settles the order among pieces of the same entry, so rows keep their places from one
    // refresh to the next: entry 7 with id 20, entry 7 with id 31, then entry 8.
    std::sort(found.begin(), found.end(), [](const Item* a, const Item* b) {
      return std::pair(a->data.entry, a->data.id) < std::pair(b->data.entry, b->data.id);
    });
    pieces.show({found.begin(), found.end()});
  }

  void fillRow(ElemList& elems, const Item& item) {
    const bool worn = item.data.isWorn();
    fillGearRow(elems, item);
    elems.get("btn").setTitle(Localize_cns(worn ? "XIE_XIA" : "ZHUANG_BEI"));
    elems.get("btn").setImage(worn ? "anNiu13_pressed" : "anNiu13_default");
    // What is worn can be taken off at whatever level. At level 25 a piece for level 30 is grey in
    // the bag, but not when worn.
    elems.get("btn").setGrey(!worn && GetHeroProperty(HERO_LEVEL) < item.ref->uselevel);
  }

  // Until the server has answered, a second touch says the same: whoever taps twice wants to wear it.
  void onClickCheckBox(const Item& item) {
    const bool worn = item.data.isWorn();
    if (kind() == MagicKind::Ride)
      worn ? Send<C2G_RIDE_OFF_EQUIP>({item.data.id}) : Send<C2G_RIDE_ON_EQUIP>({item.data.id});
    else if (worn)
      Send<C2G_FAIRY_OFF_EQUIP>({fairy().entryId, item.data.id});
    else
      Send<C2G_FAIRY_ON_EQUIP>({fairy().entryId, item.data.id});
  }

  // Follows the pointer without a check, so hasSubject() must hold. For mounts it must not be
  // called.
  const FairyRecord& fairy() const { return *FairySystem::getInstance().getFairyInfo(fairyId); }

  opItemType equipType = ITEM_TYPE_FAIRY_WEAPON;
  int64_t fairyId = 0;
  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(FairyEquipFrame);

}  // namespace

void showFairyEquipFrame(opItemType type, int64_t fairyId, BaseWnd* opener) {
  // The slot and the companion come first, since hasSubject() and refresh() read them.
  windowOf<FairyEquipFrame>().setEquipTypeAndFairyEntryId(type, fairyId);
  windowOf<FairyEquipFrame>().showWnd(opener);
}
