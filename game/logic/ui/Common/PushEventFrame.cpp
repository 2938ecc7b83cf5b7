#include "game/logic/ui/Common/PushEventFrame.h"

#include <algorithm>
#include <functional>
#include <utility>

#include "game/logic/activity/Aims.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "launch/define.h"
#include "launch/framework/net/NetWork.h"

namespace {

bool isOpen(const MapOffer& offer) {
  return (offer.inEveryMode || launcher().GAME_MODE == GAME_NORMAL) && offer.isOpen();
}

Elem iconOf(const MapOffer& offer) {
  Elem icon = button(offer.button, offer.image, {0, 0, offer.size.w, offer.size.h});
  return *offer.says ? std::move(icon).says(offer.says, "ht_18_cb_stroke") : icon;
}

void refresh(const MapOffer& offer, Frame& slot) {
  if (!isOpen(offer) && !offer.staysOn) return;  // several have ended at once, and this one goes next
  Control& icon = *slot.children().front();
  slot.setSize(offer.room.w ? offer.room.w : icon.w(), offer.room.h ? offer.room.h : icon.h());
  if (!icon.child("btnTips")) {  // its first layout
    ElemList ignored;
    CreateElem({picture("btnTips", "TanHao2", {icon.w() - 33, 0, 33, 33})}, icon, ignored, nullptr);
    if (*offer.mark)
      CreateElem({picture("timeLimit", offer.mark, {-10, -5, 0, 0}).untouched()}, slot, ignored, nullptr);
  }
  icon.child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(offer.key) || (offer.isDue && offer.isDue()));
  if (offer.imageNow) icon.setImage(offer.imageNow());
}

void click(const MapOffer& offer, const std::string& icon) {
  if (offer.click) return offer.click();
  if (auto* window = dynamic_cast<UnfoldWnd*>(WngMrg::getInstance().getWindow(offer.window)))
    return window->showOutOf(icon);
  openWindow(offer.window);
}

}  // namespace

PushEventFrame::PushEventFrame() {
  RegisterEvent(STATE_ACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(STATE_DEACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(SERVER_TOLD, &PushEventFrame::updateSoon, this);
  tick.start(1000, &PushEventFrame::update, this);
}

// Updates once for all that the server tells in one turn.
void PushEventFrame::updateSoon() {
  if (!soon.isLive()) soon.start(0, &PushEventFrame::update, this);
}

// The column takes what matters most, and of equals what stands there already. The others come as soon as there is
// room: a festival that waited behind an offer without end would never be found. A first purchase clears away what is
// over.
void PushEventFrame::update() {
  soon.stop();
  const bool hadPaid = std::exchange(hasPaid_, VipSystem::hasPaid());
  const bool clears = hasPaid_ && !hadPaid && isNewPlayer() && launcher().GAME_MODE == GAME_NORMAL;
  std::vector<const MapOffer*> shown;
  for (const auto& [key, offer] : RegisterMapOffer::all())
    if (isOpen(offer) || (offer.staysOn && !clears && pushLish.contains(&offer))) shown.push_back(&offer);
  std::ranges::stable_partition(shown, [this](const MapOffer* offer) { return pushLish.contains(offer); });
  std::ranges::stable_sort(shown, std::greater(), &MapOffer::priority);
  shown.resize(std::min(shown.size(), MainMenuPushEventFrame::MaxSize));
  std::erase_if(pushLish, [&](const auto& icon) {
    const bool goes = !contains(shown, icon.first);
    if (goes) MsgSystem::RemovePushMsg(icon.second);
    return goes;
  });
  for (const MapOffer* offer : shown)
    if (!pushLish.contains(offer))
      pushLish[offer] =
          MsgSystem::AddPushMsg({.showUpPriority = offer->priority,
                                 .button = iconOf(*offer),
                                 .refresh = {[offer](Frame& slot) { refresh(*offer, slot); }},
                                 .click = {[this, offer](const std::string& icon) { touch(*offer, icon); }, this}});
  MsgSystem::getPushMsgFrame().refreshUI();
}

void PushEventFrame::touch(const MapOffer& offer, const std::string& icon) {
  if (isOpen(offer)) return click(offer, icon);
  if (const int* id = valueAt(pushLish, &offer)) MsgSystem::RemovePushMsg(*id);
  pushLish.erase(&offer);
  update();
}

// On other maps than the town the icons make room for what the hero does there, as the menus do.
void PushEventFrame::onStateActive() {
  MainMenuPushEventFrame& icons = MsgSystem::getPushMsgFrame();
  const bool free = StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE;
  if (free && GameMap::getInstance().isTown())
    icons.resetShowWnd();
  else
    icons.hideShowWnd();
}
