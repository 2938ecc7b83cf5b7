#include "game/logic/ui/Common/PushEventFrame.h"

#include <algorithm>
#include <functional>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/define.h"
#include "launch/framework/net/NetWork.h"

namespace {

constexpr float ICON = 56, DOT = 33, TOP = 6;
constexpr Size SLOT{94, 84};

bool isOpen(const MapOffer& offer) {
  return (offer.inEveryMode || launcher().GAME_MODE == GAME_NORMAL) && offer.isOpen();
}

// Its caption and its dot come with the first layout.
void refresh(const MapOffer& offer, Control& icon) {
  if (!isOpen(offer)) return;  // several have ended at once, and this one goes next
  if (!icon.child("btnTips")) {
    Label& title = icon.add<Label>("title");
    title.addDraw(Draw::Kind::Title);
    title.setFont("ht_16_cc_stroke");
    title.setTitle(Localize_cns(offer.titleKey));
    title.setPos((ICON - SLOT.w) / 2, ICON);
    title.setSize(SLOT.w, 22);
    Label& dot = icon.add<Label>("btnTips");
    dot.addDraw(Draw::Kind::Image, "TanHao2");
    dot.setPos(ICON - DOT / 2, -TOP / 2);
    dot.setSize(DOT, DOT);
    if (*offer.mark) {
      Label& mark = icon.add<Label>("mark");
      mark.addDraw(Draw::Kind::Image, offer.mark);
      mark.setPos(-16, -TOP / 2);
      mark.setSize(50, 18);
      mark.setTouches(TOUCH_NONE);
    }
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

PushIcon iconOf(const MapOffer& offer) {
  return {.showUpPriority = offer.priority,
          .button = button(offer.button, offer.image, {(SLOT.w - ICON) / 2, TOP, ICON, ICON}),
          .size = SLOT,
          .refresh = {[&offer](Frame& slot) { refresh(offer, *slot.children().front()); }},
          .click = {[&offer](const std::string& icon) { click(offer, icon); }}};
}

}  // namespace

PushEventFrame::PushEventFrame() {
  RegisterEvent(STATE_ACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(STATE_DEACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(SERVER_TOLD, &PushEventFrame::updateSoon, this);
  tick.start(1000, &PushEventFrame::update, this);
}

// However much the server tells in one turn.
void PushEventFrame::updateSoon() {
  if (!soon.isLive()) soon.start(0, &PushEventFrame::update, this);
}

// The column takes what matters most; the others come as soon as there is room.
void PushEventFrame::update() {
  soon.stop();
  std::vector<const MapOffer*> shown;
  for (const auto& [key, offer] : RegisterMapOffer::all())
    if (isOpen(offer)) shown.push_back(&offer);
  std::ranges::stable_sort(shown, std::greater(), &MapOffer::priority);
  shown.resize(std::min(shown.size(), MainMenuPushEventFrame::MaxSize));
  std::erase_if(pushLish, [&](const auto& icon) {
    const bool goes = !contains(shown, icon.first);
    if (goes) MsgSystem::RemovePushMsg(icon.second);
    return goes;
  });
  for (const MapOffer* offer : shown)
    if (!pushLish.contains(offer)) pushLish[offer] = MsgSystem::AddPushMsg(iconOf(*offer));
  MsgSystem::getPushMsgFrame().refreshUI();
}

void PushEventFrame::onStateActive() {
  MainMenuPushEventFrame& icons = MsgSystem::getPushMsgFrame();
  const bool free = StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE;
  if (free && GameMap::getInstance().isTown())
    icons.resetShowWnd();
  else
    icons.hideShowWnd();
}
