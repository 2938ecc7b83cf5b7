/*
 * Builds and fills the entry screen of an instance with layers. A subclass passes its Face to
 * build(), which has to come first, because the other methods read face_. askServer() queries the
 * layer, and the events for layers, prizes and teams lead to refresh(), which draws the preview,
 * the layer and the line about the next prize.
 */
#include "game/logic/ui/Instances/InstanceWnd.h"

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"

void InstanceWnd::build(Face face) {
  face_ = std::move(face);
  buildScreen(face_.titleKey, {.look = "Wnd/template05"});
  CreateElem({
      picture("ground", face_.ground, {20, 72, 600, 340}),
      panel("layer_bg", "zhiTiao", {150, 88, 340, 50}),
      label("layer", "ht_24_cc_stroke", {150, 88, 340, 50}).colour("gold"),
      button("rule", "TKZTshuoMing", {560, 82, 50, 50}, &InstanceWnd::onClickRule),
      panel("preview", "tips", {20, 424, 600, 180}),
      label("preview_title", "ht_20_lc_stroke", {24, 10, 552, 32}).in("preview").says(face_.previewKey).colour("gold"),
      control<IconRow<ItemIcon>>("item", {24, 54, 552, 92}).in("preview"),
      button("hint", "zhiTiao", {40, 618, 560, 46}, &InstanceWnd::onClickFastEnterExcite)
          .says("CAMPAIGN_SHOUGETONGGUAN", "ht_20_cc_stroke"),
  });
  // Without a prize window the button is hidden, so a tap cannot ask to open a window with no
  // name.
  elem("hint").setVisible(*face_.prizes);
  addRedDot(elem("hint"));
  whileShown(INSTANCE_LAYER_UPDATE, &InstanceWnd::updateWnd);
  refreshOn(EXCITE_DATA, TEAM_INFO_UPDATE);
}

void InstanceWnd::updateWnd(const Instance& changed) {
  if (changed == face_.instance) refresh();
}
void InstanceWnd::askServer() { instance().orders.queryLayer(); }

void InstanceWnd::refresh() {
  std::vector<Prize> prizes;
  for (const int entry : face_.preview) prizes.push_back({entry});
  elem<IconRow<ItemIcon>>("item").show(prizes);
  instance().look();
  elem("layer").setTitle(Localize_cns(face_.layerKey, instance().shownLayer()));
  elem("hint").setTitle(hint());
  elem("hint").child("btnTips")->setVisible(GetActivity<ExcitePrizes>().isAnyReady(face_.exciteType));
}

// The lowest layer that he has never cleared.
std::string InstanceWnd::hint() const {
  // Until the prize states are known, a general caption stands in for a layer number.
  if (!GetActivity<ExcitePrizes>().isKnown(face_.exciteType)) return Localize_cns("CAMPAIGN_SHOUGETONGGUAN");
  int lowest = 0;
  if (face_.tiers)
    for (const LayerTier& tier : face_.tiers()) {
      const ExciteState* state = GetActivity<ExcitePrizes>().state(face_.exciteType, tier.index);
      // Zero means none found yet, so tiers need no order: open layers 10, 5 and 20 give 10, then
      // 5, and 5 remains. Tiers without a state are passed over.
      if (state && state->status == CANNOT_GET && (!lowest || tier.layer < lowest)) lowest = tier.layer;
    }
  return lowest ? Localize_cns(face_.nextPrizeKey, lowest) : Localize_cns("CHAMPION_STORE");
}

void InstanceWnd::onClickRule() { showRules(face_.rules); }
void InstanceWnd::onClickFastEnterExcite() { openWindow(face_.prizes); }

// The limit itself is enough: with a limitLevel of 30, level 29 is refused and 30 gets the empty
// WhyNot, which means no objection.
WhyNot InstanceWnd::whyTooYoung() const {
  const int from = rulesOf(face_.instance).limitLevel;
  return GetHeroProperty(HERO_LEVEL) < from ? WhyNot(face_.levelKey, from) : WhyNot();
}
