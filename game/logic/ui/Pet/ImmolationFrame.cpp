/*
 * Lets the hero feed biscuits to one of his pets and tells beforehand what they will teach it. The
 * member pet says who is fed: a caller, a tap on the row or a page link sets it, and refresh
 * brings it in line with the pet that the row really shows. refresh sets the limits of the count
 * before showGain reads it, while a move of the slider runs showGain alone. Feeding changes
 * nothing here: onFeed sends a request, and the window is drawn again when the update events
 * arrive.
 */
#include "game/logic/ui/Pet/ImmolationFrame.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/PetCard.h"
#include "game/logic/ui/kit/PetRow.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

// Feeds a pet with biscuits, which teach it.
struct ImmolationFrame final : SlideWnd {
  void showImmolationFrame(int entry) {
    pet = entry;
    showAnew();
  }
  // Whoever fights comes first, and of those the one that has most to learn. When they know all that their hero does,
  // it is the turn of the best of the others: one day it fights as well.
  static int firstToTeach() {
    const auto& all = PetSystem::getInstance().getPetInfoList();
    const Lineup& lineup = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
    // Tuples compare from the left, and false comes before true: first those that can still learn,
    // then those that fight, then the lowest level among fighters or the highest quality among the
    // rest, since -5 lies before -4. A fighter of level 12 goes before one of level 20. The list
    // must not be empty, or there is no element to take the entry from.
    return std::ranges::min_element(all, {},
                                    [&lineup](const PetRecord& each) {
                                      const bool fights = contains(lineup, each.entry);
                                      return std::tuple(useful(each) <= 0, !fights,
                                                        fights ? each.level : -each.quality);
                                    })
        ->entry;
  }
  // Whoever is asked for orange pets of some level teaches the one that is nearest to it.
  static int nextOrange(int level) {
    // Asked for level 30 with orange pets of 12, 28 and 30, it takes the one of 28: the last is
    // there already.
    constexpr int ORANGE = 5;
    const PetRecord* next = nullptr;
    for (const PetRecord& each : PetSystem::getInstance().getPetInfoList())
      if (each.quality == ORANGE && each.level < level && (!next || each.level > next->level)) next = &each;
    return next ? next->entry : firstToTeach();
  }
  bool hasSubject() const override { return !PetSystem::getInstance().getPetInfoList().empty(); }

  void onLoad() override {
    buildDialog("GONGNENGJIANCHENG1", {600, 720}, {"PET_FEED", &ImmolationFrame::onFeed, "feed_btn"});
    CreateElem({
        scroll("pets", {20, 68, 560, 100}),
        control<PetCard>("card", {30, 176, 540, 210}),
        panel("trough", "jinDuTiao", {40, 396, 520, 24}),
        picture("xp", "jinDuTiaoNei", {42, 398, 516, 20}),
        label("xp_text", "ht_18_cc_stroke", {40, 392, 520, 32}).untouched(),
        control<CostTile>("biscuit", {40, 452, 96, 96}),
        control<CountPicker>("count", {150, 440, 420, 110}).on(SLIDER_MOVE, &ImmolationFrame::showGain),
        label("gain", "ht_24_cc", {150, 556, 420, 40}).fits().colour("lime"),
    });
    pets.create(elem<Scroll>("pets"), {&ImmolationFrame::choose, this}, true);
    // The hero's level counts here, too: it limits how far a pet can learn.
    refreshOn(PET_UPDATE, ITEM_UPDATE, HERO_INFO_UPDATE);
    followKeyboard();
    pressOnReturn(elem("count"), elem("feed_btn"));
  }

  void choose(const PetRecord& chosen) {
    pet = chosen.entry;
    elem<CountPicker>("count").choose(1);
    refresh();
  }

  void refresh() override {
    pets.show(PetSystem::getInstance().getPetInfoList(), pet);
    const PetRecord* shown = pets.current();
    if (!shown) return hideWnd();
    // The row may show another pet than the one asked for, and onFeed has to send the one in
    // sight.
    pet = shown->entry;
    elem<PetCard>("card").show(*shown);
    showXp(elem("xp"), elem("xp_text"), *shown);
    // With 7 useful and 4 owned the picker ends at 4. Both bounds are kept at 1 or more, because
    // clamp needs an upper bound that is not below the lower one.
    elem<CountPicker>("count").setRange(1, std::clamp(useful(*shown), 1, std::max(biscuits(), 1)));
    elem("count").setVisible(useful(*shown) > 0 && biscuits() > 0);
    showGain();
  }

  static int heroLevel() { return int(GetHeroProperty(HERO_LEVEL)); }
  static int biscuits() { return ItemSystem::getInstance().ItemCount(PET_BISCUIT); }
  static int useful(const PetRecord& pet) {  // biscuits that it still learns from
    const int64_t left = petExpLeft(pet.level, pet.quality, pet.experience, heroLevel());
    // Rounded up, as a last biscuit may be used in part: 250 points left at 100 each make 3.
    return int((left + biscuitTeaches() - 1) / biscuitTeaches());
  }
  // A hidden picker counts as 0, so refresh must set its visibility before it calls showGain.
  int count() const { return elem("count").isVisible() ? elem<CountPicker>("count").count() : 0; }

  void showGain() {
    const PetRecord& shown = *pets.current();
    elem<CostTile>("biscuit").setCost(PET_BISCUIT, std::max(count(), 1));
    int level = shown.level, experience = shown.experience + count() * biscuitTeaches();
    // What is left over carries into the next level. If two levels need 100 and 120, then 250
    // points leave 150, then 30, two levels up. The hero's level ends the climb.
    while (level < heroLevel() && experience >= petExpOf(level, shown.quality))
      experience -= petExpOf(level++, shown.quality);
    elem("gain").setTitle(useful(shown) <= 0    ? Localize_cns("PET_FULL")
                          : !biscuits()         ? Localize_cns("PET_NO_BISCUITS")
                          : level > shown.level ? Localize_cns("PET_FEED_LEVEL", level)
                                                : Localize_cns("PET_FEED_XP", count() * biscuitTeaches()));
    // It stays enabled without biscuits, so that a tap can reach the hint in onFeed on how to get
    // some.
    elem("feed_btn").setEnabled(useful(shown) > 0);
    showRedDot(elem("feed_btn"), adviceFor(shown).level);
  }

  void onFeed() {
    if (!biscuits()) return showHowToGet(PET_BISCUIT);
    Send<C2G_PET_FEED>({pet, count()});
  }

  int pet = 0;
  PetRow pets;
};

REGISTER_WND(ImmolationFrame);

const WayPage TO_WHOEVER_LEARNS("ImmolationFrame", [](int orangeTo) {
  auto& window = windowOf<ImmolationFrame>();
  // Both choices below may end in firstToTeach, which needs at least one pet.
  if (!window.hasSubject()) return;
  window.pet = orangeTo ? ImmolationFrame::nextOrange(orangeTo) : ImmolationFrame::firstToTeach();
});

}  // namespace

void showImmolationFrame(int pet) { windowOf<ImmolationFrame>().showImmolationFrame(pet); }
