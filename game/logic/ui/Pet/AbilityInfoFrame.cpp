/*
 * Shows one of the hero's pets as a column of seven lines, most of them a title, a value and a
 * button that leads to more. The pet's entry is the only state the window keeps; its record is
 * looked up again at each use, so an update needs no copying. setPetAndShow stores the entry,
 * refresh fills the lines from the record, and the buttons open other windows or, for bond and
 * awakening, send a request. A raise changes nothing here by itself: the lines are drawn anew when
 * pets or items are updated.
 */
#include "game/logic/ui/Pet/AbilityInfoFrame.h"

#include "game/logic/equip/MagicStones.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/MagicStone/GemInlayFrame.h"
#include "game/logic/ui/MagicStone/GemListFrame.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/Pet/ChangeEquipmentFrame.h"
#include "game/logic/ui/Pet/ImmolationFrame.h"
#include "game/logic/ui/Pet/PetSkills.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/PetGrowth.h"
#include "rules/PetStars.h"

namespace {

// All that there is about a pet of the hero, a line each, with the way to more of it.
struct AbilityInfoFrame final : BaseWnd {
  // The entry has to be stored first, because hasSubject and refresh both find the record through
  // it.
  void setPetAndShow(int entry) {
    pet = entry;
    showAnew();
  }
  bool hasSubject() const override { return record(); }
  const PetRecord* record() const { return PetSystem::getInstance().getPetInfoEntry(pet); }

  static constexpr float FIRST = 302, LINE = 78, LEFT = 166;
  static Elem title(const char* name, int line) {
    return label(name, "ht_20_lc_stroke", {36, FIRST + LINE * float(line), 130, 74}).colour("navajowhite");
  }
  // Starting 7 below the top with a height of 60 centres the content in a strip of 74, as 7 + 60 +
  // 7 = 74.
  static Rect beside(int line, float width) { return {LEFT, FIRST + LINE * float(line) + 7, width, 60}; }
  static Elem way(const char* name, int line, Elem::OnEvent press) {
    return button(name, "anNiu2_default", {478, FIRST + LINE * float(line) + 7, 132, 60}, press);
  }

  // The elements of the bond and awakening lines must keep their names in the form bond_title,
  // bond_price, bond_btn, since showGrowth puts these together from the name of the line. Titles
  // without a text here get theirs in refresh, as they hold a number that changes.
  void onLoad() override {
    buildScreen("PET_INFO_TITLE", Layer::Modal);
    CreateElem({
        panel("card_bg", "tips", {20, 74, 600, 222}),
        control<PetCard>("card", {36, 80, 560, 210}),
        panel("line", "wuPinhengTiao", {20, FIRST, 600, 74}).repeated(7, 1, {0, LINE}),

        title("level_title", 0),
        panel("trough", "jinDuTiao", {LEFT, FIRST + 26, 296, 22}),
        picture("xp", "jinDuTiaoNei", {LEFT + 2, FIRST + 28, 292, 18}),
        label("xp_text", "ht_18_cc_stroke", {LEFT, FIRST + 22, 296, 30}).untouched(),
        way("train_btn", 0, &AbilityInfoFrame::onTrain).says("GONGNENGJIANCHENG1", "ht_20_cc_stroke"),

        title("star_title", 1),
        label("star_text", "ht_18_lc", beside(1, 300)),
        way("star_btn", 1, &AbilityInfoFrame::onStar).says("GONGNENGJIANCHENG11", "ht_20_cc_stroke"),

        title("bond_title", 2),
        control<IconRow<CostTile>>("bond_price", beside(2, 60)),
        label("bond_text", "ht_18_lc", {LEFT + 72, FIRST + 2 * LINE, 234, 74}),
        way("bond_btn", 2, &AbilityInfoFrame::onBond).says("PET_BOND_GIVE", "ht_20_cc_stroke"),

        title("awake_title", 3),
        control<IconRow<CostTile>>("awake_price", beside(3, 304)),
        label("awake_text", "ht_18_lc", beside(3, 300)).says("PET_AWAKE_MOST"),
        way("awake_btn", 3, &AbilityInfoFrame::onAwaken).says("GONGNENGJIANCHENG3", "ht_20_cc_stroke"),

        title("gear_title", 4).says("ZHUANGBEI"),
        control<ItemIcon>("gear", beside(4, 54)).repeated(5, 5, {61, 0}).on(MOUSE_UP, &AbilityInfoFrame::onGearSlot),
        way("gear_btn", 4, &AbilityInfoFrame::onGear).says("GEN_TIPS31", "ht_20_cc_stroke"),

        title("stone_title", 5).says("MENU_GEM"),
        control<ItemIcon>("stone", beside(5, 60)).repeated(4, 4, {74, 0}).on(MOUSE_UP, &AbilityInfoFrame::onStoneSlot),
        way("stone_btn", 5, &AbilityInfoFrame::onStones).says("GEN_TIPS32", "ht_20_cc_stroke"),

        title("skill_title", 6).says("PET_SKILLS"),
        control<PetSkills>("skills", beside(6, 440)),
    });
    for (const char* price : {"bond_price", "awake_price"}) elem<IconRow<CostTile>>(price).side = 36;
    elem<IconRow<CostTile>>("awake_price").gap = 16;
    // These are the four buttons whose btnTips refresh switches, one for each kind of advice in
    // PetChances.
    for (const char* way : {"train_btn", "star_btn", "bond_btn", "awake_btn"}) addRedDot(elem(way));
    refreshOn(PET_UPDATE, ITEM_UPDATE);
  }

  // onStoneSlot hands the stone levels on to another window; it allows for their not being there
  // yet.
  void askServer() override { MagicStones::ask(); }

  void refresh() override {
    // An update can find the pet gone. Everything below dereferences the record, so the window has
    // to close before that.
    if (!record()) return hideWnd();
    const PetTemplate& kind = *PetSystem::getInstance().config(pet);
    elem("title").setTitle(kind.Name);
    elem<PetCard>("card").show(*record());
    elem<PetSkills>("skills").show(kind);
    showLevel(*record());
    showGrowth(PetGrowth::Bond, "bond", "PET_BOND", record()->linkageLevel);
    showGrowth(PetGrowth::Awakening, "awake", "PET_AWAKENED", record()->activeLevel);
    showGear();
    showStones(record()->magicStoneActiveList);
    // The advice is worked out once, so that all four dots are judged by the same state of the
    // record and the bag.
    const PetChances chances = adviceFor(*record());
    elem("train_btn").child("btnTips")->setVisible(chances.level);
    elem("star_btn").child("btnTips")->setVisible(chances.star);
    elem("bond_btn").child("btnTips")->setVisible(chances.bond);
    elem("awake_btn").child("btnTips")->setVisible(chances.awakening);
  }

  // Fills the first two lines. The result of showXp, which draws the bar and its text, also
  // decides whether the button for training is seen.
  void showLevel(const PetRecord& shown) {
    elem("level_title").setTitle(levelText(shown.level));
    elem("train_btn").setVisible(showXp(elem("xp"), elem("xp_text"), shown));
    elem("star_title").setTitle(Localize_cns("PET_STARS", shown.star));
    // At the limit the line has a closing text and no button. If mostStars gave 6, a pet of 5
    // stars would still show the force to be gained, and one of 6 would not.
    const bool most = shown.star >= mostStars(shown.entry);
    elem("star_text").setTitle(most ? Localize_cns("BREAK_THROUGH_MOST") : gainText(gainOfStar(shown)));
    elem("star_btn").setVisible(!most);
  }

  static std::string gainText(int force) { return Localize_cns("BREAK_THROUGH_GAIN", force); }
  // Tells whether some stone slot opens at exactly this bond level. The test is for equality, so
  // slots opened earlier do not count: with slots at levels 2 and 5, level 5 gives true and level
  // 6 gives false.
  bool opensStoneSlot(int bond) const {
    for (int slot = 0; slot < opMagicStoneConfig::rooms; ++slot)
      if (PetSystem::getInstance().getMagicStoneLevel(pet, FIRST_MAGIC_STONE + slot) == bond) return true;
    return false;
  }

  // Fills the bond or the awakening line from the step that follows the given level. Without such
  // a step the price row gets an empty list and the button is hidden, so a line at its end offers
  // nothing to press.
  void showGrowth(PetGrowth what, const std::string& line, const char* titleKey, int level) {
    const auto step = nextGrowth(what, pet, level);
    elem(line + "_title").setTitle(Localize_cns(titleKey, level));
    elem<IconRow<CostTile>>(line + "_price")
        .show(step ? step->price : std::vector<Prize>(), [](CostTile& tile, const Prize& item) {
          tile.isBrief = true;
          tile.countFont = "ht_16_cc_stroke";
          tile.setCost(item.entry, item.count);
        });
    elem(line + "_btn").setVisible(step.has_value());
    // The closing text of awakening lies on the same spot as its prices, so it may be seen only
    // when there is no step and hence no price.
    if (what == PetGrowth::Awakening) return elem("awake_text").setVisible(!step);
    // The text is about the level to come: at bond 4, a slot that opens at 5 is announced, and
    // this goes before the gain in force. gainOf is reached only when there is a step to
    // dereference.
    elem("bond_text")
        .setTitle(!step                       ? Localize_cns("PET_BOND_MOST")
                  : opensStoneSlot(level + 1) ? Localize_cns("PET_BOND_SLOT")
                                              : gainText(gainOf(*step, *record())));
  }

  void showGear() {
    // Images for empty slots, read with the same index as the worn items. Their order and number
    // must therefore agree with WornItems and with the five gear icons made in onLoad.
    constexpr const char* EMPTY[] = {"Wu_mianJu", "Wu_wuQi", "Wu_kuiJia", "Wu_touKui", "Wu_xueZi"};
    const WornItems worn = wornBy(pet);
    for (size_t slot = 0; slot < worn.size(); ++slot) {
      auto& icon = elem<ItemIcon>("gear", slot);
      worn[slot] ? icon.show(*worn[slot]) : icon.clear(EMPTY[slot]);
      icon.setGrey(!worn[slot]);
    }
  }

  // Draws each slot by its value: above Active it is the entry of a stone, Active is an open slot
  // without one, and anything lower gets the lock.
  void showStones(const std::vector<int32_t>& slots) {
    const bool open = GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI);
    elem("stone_btn").setGrey(!open);
    for (size_t slot = 0; slot < size_t(opMagicStoneConfig::rooms); ++slot) {
      auto& icon = elem<ItemIcon>("stone", slot);
      icon.setVisible(slot < slots.size());
      icon.setGrey(!open);
      // The record may list fewer slots than there are icons. The spare icon is hidden by now, and
      // going on would read past the end of the list.
      if (slot >= slots.size()) continue;
      slots[slot] > Active ? icon.show(slots[slot]) : icon.clear(slots[slot] == Active ? "" : "suo_lock");
    }
  }

  void onTrain() { showImmolationFrame(pet); }
  void onStar() { showBreakThroughFrame(pet); }
  // The button is hidden when no step is left, so a press finds the price in the first cell. If
  // the hero lacks that item, the ways to get it are shown and nothing is sent.
  void onBond() {
    const auto& treat = elem<IconRow<CostTile>>("bond_price").cell(0);
    treat.isEnough() ? raise(PetGrowth::Bond, record()->linkageLevel) : showHowToGet(treat.entry());
  }
  void onAwaken() { raise(PetGrowth::Awakening, record()->activeLevel); }
  // Looks the step up again for the level now in the record, instead of relying on what the line
  // last showed. Nothing is sent when there is no further step or when canPay turns the whole
  // price down.
  void raise(PetGrowth what, int level) {
    const auto step = nextGrowth(what, pet, level);
    if (step && canPay(step->price)) Send<C2G_PET_RAISE>({pet, what});
  }
  // The index of the icon picks the type of item from PET_SLOTS, so that order must match the
  // icons too. Passing this window as the opener lets the other one lead back here.
  void onGearSlot(const GuiArgs& args) { showChangeEquipmentFrame(pet, PET_SLOTS.at(size_t(args.index)), this); }
  void onGear() { showPetGear({pet}, false); }
  void onStones() {
    if (GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_MODAOSHI, true)) showGemInlayFrame(pet);
  }
  // Follows the states drawn by showStones: a locked slot gives a tip, an open one without a stone
  // leads to the inlay window, and a filled one shows its stone. Icons beyond the list are hidden,
  // which keeps the index within it.
  void onStoneSlot(const GuiArgs& args) {
    const int stone = record()->magicStoneActiveList.at(size_t(args.index));
    if (stone == UnActive) return tip("GEN_TIPS35");
    if (stone == Active) return onStones();
    // The levels may not have arrived yet, in which case an empty list is passed on.
    const auto& levels = MagicStones::getInstance().getGemLevelInfo();
    showMagicStone(*record(), levels ? *levels : std::vector<int32_t>());
  }

  int pet = 0;
};

REGISTER_WND(AbilityInfoFrame);

}  // namespace

void showAbilityInfoFrame(int pet) { windowOf<AbilityInfoFrame>().setPetAndShow(pet); }
