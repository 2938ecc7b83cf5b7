/*
 * Shows a set of gear in its slots and, below, what `resonanceText` says of it for one or more
 * kinds. One window class is registered under three names, and the functions at the end choose the
 * name, the slots and the kinds. They hand these to `showWith`, which stores them before it shows
 * the window, as `refresh` works from the stored values alone. `refresh` also fits the heights to
 * the texts.
 */
#include "game/logic/ui/kit/EquipResonance.h"

#include "game/logic/equip/Resonance.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Guest.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

constexpr float LEFT = 14, WIDTH = 598;  // the longest row and its tick

constexpr auto OF_A_PET = "PetInfo_EquipResonanceFrame", OF_A_SPIRIT = "FairyInfo_EquipResonanceFrame";

struct EquipResonanceFrame final : SlideWnd {
  void showWith(MagicSlots newSlots, std::vector<EquipResonateType> newKinds, std::vector<ItemRecord> newGear) {
    slots = newSlots;
    kinds = std::move(newKinds);
    gear = std::move(newGear);
    showAnew();
  }
  // Without a kind there is nothing to tell, and `refresh` needs at least one, as it reads
  // `kinds[0]`.
  bool hasSubject() const override { return !kinds.empty(); }
  void closeWnd() override { slideBack(); }
  void onShow() override {
    // An unset entry differs from any text, even an empty one, so both lists are written anew for
    // this show.
    told = {};
    SlideWnd::onShow();
  }

  void onLoad() override {
    buildScreen("EQUIP_RESONANCE", classname() == OF_A_PET ? Layer::Ordinary : Layer::Top);
    mRootFrame->setModal(true);
    CreateElem({
        panel("slots_bg", "tips", {10, 80, 620, 130}),
        control<WornGear>("slots", {40, 101, 560, 88}),
        panel("effect_bg", "tips", {10, 224, 620, 630}),
        richText("equipResonanceEffect", {LEFT, 20, WIDTH, 590}).in("effect_bg"),
        richText("equipStar_ResonanceEffect", {LEFT, 360, WIDTH, 250}).in("effect_bg"),
    });
    elem<WornGear>("slots").centred = true;
    elem<WornGear>("slots").gap = 40;
    elem<WornGear>("slots").emptyFrame = "_kuang_3";
    for (const char* effect : EFFECTS) elem<RichDisplayer>(effect).setRowDistance(2);
    if (classname() == OF_A_PET) refreshOn(PET_UPDATE);
    if (classname() == OF_A_SPIRIT) refreshOn(FAIRY_UPDATE);
  }

  void refresh() override {
    if (slots == slotsOf(MagicKind::Ride)) elem<WornGear>("slots").emptyAs = slotsOf(MagicKind::Fairy);
    elem<WornGear>("slots").show(slots, gear);
    // Two lists stand apart; three follow each other.
    const bool apart = kinds.size() == 2;
    elem("equipResonanceEffect").setSize(WIDTH, apart ? 330 : 590);
    // A copy, because reversing `gear` itself would also change the order that the slots are
    // given.
    std::vector<ItemRecord> judged = gear;
    // Of a mount's gear the last piece in each place counts.
    if (kinds[0] == resonateRideEnhanceLevel) std::ranges::reverse(judged);
    std::array<std::string, 2> texts;
    for (const EquipResonateType kind : kinds) {
      // The condition serves as an index: of two kinds the second goes to `texts[1]`. One or three
      // kinds all go to `texts[0]`, joined by line breaks.
      std::string& text = texts[apart && kind != kinds[0]];
      text += (text.empty() ? "" : "#br") + resonanceText(kind, piecesIn(slots, judged));
    }
    for (size_t i = 0; i < texts.size(); ++i)
      if (becomes(told[i], texts[i]))  // else the player reads on where he was
        AddRdContent(elem<RichDisplayer>(EFFECTS[i]), texts[i],
                     {.defalut_font = "ht_24_lc", .default_color = "navajowhite"});
    auto& first = elem<RichDisplayer>("equipResonanceEffect");
    elem("equipStar_ResonanceEffect").setVisible(apart);
    auto& second = elem<RichDisplayer>("equipStar_ResonanceEffect");
    // The second list follows the visible end of the first: a text 200 high puts it at 240, while
    // one of 400 is cut to the 330 of its element and puts it at 370.
    second.setPos(LEFT, first.y() + std::min(first.h(), first.textSize().h) + 20);
    const float end = apart ? second.y() + second.textSize().h : first.y() + first.textSize().h;
    elem("effect_bg").setSize(620, std::min(end + 20, 630.f));
    // 854 is where `effect_bg` ends at its full height, 224 + 630. With shorter texts it ends
    // higher, and the room between is left for the guest.
    seatGuest(*mRootFrame, mRootFrame->w(), elem("effect_bg").y() + elem("effect_bg").h(), 854);
  }

  static constexpr const char* EFFECTS[] = {"equipResonanceEffect", "equipStar_ResonanceEffect"};
  MagicSlots slots{};
  std::vector<EquipResonateType> kinds;
  std::vector<ItemRecord> gear;
  std::array<std::optional<std::string>, 2> told;  // since it is shown
};

REGISTER_WND_AS(EquipResonanceFrame, OF_A_PET);
REGISTER_WND_AS(EquipResonanceFrame, OF_A_SPIRIT);
REGISTER_WND_AS(EquipResonanceFrame, "RideInfo_EquipResonanceFrame");

EquipResonanceFrame& frame(const char* name) { return windowOf<EquipResonanceFrame>(name); }

}  // namespace

void showPetResonance(std::vector<ItemRecord> gear) {
  // Three kinds, so their texts run on in one list.
  frame(OF_A_PET).showWith(PET_MAIN_SLOTS, {resonateEnhanceLevel, resonateEquipStar, resonatePromote}, std::move(gear));
}
void showFairyResonance(std::vector<ItemRecord> gear) {
  frame(OF_A_SPIRIT).showWith(slotsOf(MagicKind::Fairy), {resonateFairyEnhanceLevel}, std::move(gear));
}
void showRideResonance(std::vector<ItemRecord> gear) {
  // Two kinds, so they stand apart. `resonateRideEnhanceLevel` has to come first, as `refresh`
  // looks only at the first kind when it decides whether to reverse the gear.
  frame("RideInfo_EquipResonanceFrame")
      .showWith(slotsOf(MagicKind::Ride), {resonateRideEnhanceLevel, resonateRideEquipStar}, std::move(gear));
}
