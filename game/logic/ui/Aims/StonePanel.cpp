/*
 * Shows how near the hero is to the stone of one kind of aims and lets him compose or use it.
 * updateSupperStoneInfo() keeps the kind in type_ and draws the panel from what he owns; a press
 * looks the same stone up afresh. isReady() decides on the red dot, the animation and, through
 * STONE, the sign for new players.
 */
#include "game/logic/ui/Aims/StonePanel.h"

#include <algorithm>

#include "game/logic/activity/Aims.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/Bar.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int TURN_MS = 10000;

struct Stone {
  int shards, super;
};
constexpr Stone supperStoneConfig[] = {{40067, 40043}, {10133, 40039}};  // of AIM_KINDS
// Kinds count from 1 and the table has two rows, so kind has to be 1 or 2.
const Stone& stoneOf(int kind) { return supperStoneConfig[kind - 1]; }

const Item* owned(int entry) { return ItemSystem::getInstance().getItemLogicInfoByEntry(entry); }

bool isAnyReady() { return std::ranges::any_of(AIM_KINDS, &StonePanel::isReady); }
const Waits STONE("sevenDayStone", [] { return isNewPlayer() && isAnyReady(); });

}  // namespace

StonePanel::StonePanel(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          picture("halo", "aimHalo1", {35, -14, 110, 110}).untouched(),
          button("stone_btn", "aimStone1", {52, 2, 76, 76}, &StonePanel::onClickStoneBtn),
          panel("trough", "jinDuTiao", {4, 84, 172, 26}),
          picture("progress", "jinDuTiaoNei", {8, 88, 164, 18}),
          picture("overlay", "aimBarSheen", {8, 88, 164, 18}).untouched(),
          rowOf(ANIM_BOX, "ready", {0, 80, 180, 34}).untouched(),
          label("text", "ht_16_cc_stroke", {0, 82, 180, 28}).untouched(),
      },
      *this, elems_, this);
  addRedDot(elems_.get("stone_btn"));
  turn_ = make<SpinAction>(elems_.get("halo"), TURN_MS);
  turn_->run();
}

bool StonePanel::isReady(int type) {
  const Stone& stone = stoneOf(type);
  // Ready means that the stone is there to be used, or that partsOf() finds what makes it.
  return owned(stone.super) || partsOf(stone.super);
}

void StonePanel::updateSupperStoneInfo(int type) {
  type_ = type;
  const Stone& stone = stoneOf(type);
  const std::string kind = std::to_string(type);
  elems_.get("halo").setImage("aimHalo" + kind);
  elems_.get("stone_btn").setImage("aimStone" + kind);
  elems_.get("overlay").setVisible(type == 2);
  const ItemTemplate* shard = ItemSystem::getInstance().getItemTemplateInfo(stone.shards);
  // The shard's own template tells how many make a stone. If it is not found, needed is 0.
  const int needed = shard ? int(shard->effects[1].whole()) : 0;
  const int have = ItemSystem::getInstance().ItemCount(stone.shards);
  const bool isMade = owned(stone.super);
  elems_.get("stone_btn").child("btnTips")->setVisible(isReady(type));
  auto& ready = elems_.get<AnimBox>("ready");
  ready.setVisible(isReady(type));
  ready.isVisible() ? ready.play("guideFang") : ready.stop();
  elems_.get("text").setTitle(isMade ? Localize_cns("USE")
                                     : Localize_cns("SEVEN_DAY_AIM_CONTENT15") + std::to_string(have) + "/" +
                                           std::to_string(needed));
  // A finished stone fills the bar as 1 of 1, because its shards may be used up by then.
  setBar(*elems_.get("progress").draws()[0], isMade ? 1 : have, isMade ? 1 : needed);
}

void StonePanel::onClickStoneBtn() {
  const Stone& stone = stoneOf(type_);
  // A stone he already has is used before another is composed, even if he holds enough shards.
  if (const Item* made = owned(stone.super)) return useItem(*made);
  const Item* shards = owned(stone.shards);
  // Having no shards at all gives null, which must be tested before the count is read; it leads to
  // the same message as too few.
  if (!shards || shards->data.count < neededToCompose(*shards)) return MsgSystem::ConfirmDialog_YES(lacking);
  composeItem(*shards);
}
