/*
 * Shows the gear slots of one companion and, below them, the text of the bonus that its enhanced
 * gear gives together. Only the companion's id is kept; the record and the worn pieces are looked
 * up at each refresh, so a FAIRY_UPDATE is enough to bring the window up to date. A tap on a slot
 * opens the list of gear for it, with this window as its opener.
 */
#include "game/logic/ui/Fairy/FairyEquipResonanceFrame.h"

#include "game/logic/equip/Resonance.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyEquipFrame.h"
#include "game/logic/ui/Fairy/GearSlots.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/Guest.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/MagicEquip.h"

namespace {

struct FairyEquipResonanceFrame final : SlideWnd {
  void showWithFairyId(int64_t fairy) {
    fairyId = fairy;
    showAnew();
  }
  bool hasSubject() const override { return FairySystem::getInstance().getFairyInfo(fairyId); }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("EQUIP_RESONANCE", Layer::Top);
    mRootFrame->setModal(false);
    CreateElem({
        panel("slots_bg", "tips", {20, 80, 600, 180}),
        control<GearSlots>("slots", {20, 110, 600, 122}),
        panel("effect_bg", "tips", {20, 274, 600, 570}),
        richText("effect", {20, 26, 560, 520}).in("effect_bg"),
    });
    elem<RichDisplayer>("effect").setRowDistance(2);
    elem<GearSlots>("slots").tapped = [this](opItemType slot) { showFairyEquipFrame(slot, fairyId, this); };
    refreshOn(FAIRY_UPDATE);
  }

  void refresh() override {
    // The companion may be missing from the system when an update comes; what was shown then
    // stays.
    if (!hasSubject()) return;
    const FairyRecord& fairy = *FairySystem::getInstance().getFairyInfo(fairyId);
    elem<GearSlots>("slots").show(fairy, false);
    std::vector<EquipPiece> worn;
    // Empty slots add nothing, so the list can be shorter than the number of slots. With nothing
    // worn, resonanceText gets an empty list.
    for (const opItemType slot : slotsOf(MagicKind::Fairy))
      if (const Item* piece = FairySystem::getInstance().getWornEquip(fairy, slot)) worn.push_back(piece->data.piece());
    AddRdContent(elem<RichDisplayer>("effect"), resonanceText(resonateFairyEnhanceLevel, worn),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    // The text must be in place before the box is fitted to it, and the box fitted before its
    // lower edge is read for the guest's place.
    fitBox(elem("effect_bg"), elem<RichDisplayer>("effect"));
    seatGuest(*mRootFrame, mRootFrame->w(), elem("effect_bg").y() + elem("effect_bg").h(), 860);
  }

  int64_t fairyId = 0;
};

REGISTER_WND(FairyEquipResonanceFrame);

}  // namespace

void showFairyEquipResonanceFrame(int64_t fairyId) { windowOf<FairyEquipResonanceFrame>().showWithFairyId(fairyId); }
