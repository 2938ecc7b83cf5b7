#include "game/logic/ui/Common/PushEventFrame.h"

#include <algorithm>

#include "engine/draw/Pictures.h"
#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/activity/Aims.h"
#include "game/logic/activity/LoginAwards.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/Pet/BreakOutEventSelectorFrame.h"
#include "game/logic/ui/Pet/EventPlayerFrame.h"
#include "game/logic/ui/Recharge/AllActivityFrame.h"
#include "game/logic/ui/Welfare/OpenServiceActivityFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "rules/Aims.h"

namespace {

constexpr int64_t DAY = 86400;
constexpr int STAGE_OF_THE_AIMS = 1013;

bool isNormal() { return launcher().GAME_MODE == GAME_NORMAL; }
// The first offer stands until the player has paid once.
bool isFirstRechargeOpen() { return getSaveRecord("IsFirstRecharge").whole() == 1 && VipSystem::GetVipLevel() == 0; }
bool anyRechargeActivity() { return !ActivitySystem::getInstance().getAllRechergeActivity().empty(); }

Elem icon(const char* name, const char* image, float w = 0, float h = 0) { return button(name, image, {0, 0, w, h}); }

// The size of a picture, or a usual one while the picture is not listed.
Size sizeOf(const char* image) {
  const ImageArea* area = Engine::current().pictures.area(image);
  return area ? Size{float(area->w), float(area->h)} : Size{80, 80};
}

// A red mark at the button's corner, while the key's dot is set.
Handler<Frame&> dot(const char* key) {
  return {[key](Frame& slot) {
    Control& button = *slot.children().front();
    if (!button.child("btnTips")) {
      Label& dot = button.add<Label>("btnTips");
      dot.addDraw(Draw::Kind::Image, "TanHao2");
      dot.setPos(button.w() - 33, 0);
      dot.setSize(33, 33);
    }
    button.child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips(key));
  }};
}

void markSevenDays(Frame& slot) {
  dot("sevenDay")(slot);
  if (slot.child("timeLimit")) return;
  constexpr auto IMAGE = "tongYong_xianShiText";
  Label& label = slot.add<Label>("timeLimit");
  label.addDraw(Draw::Kind::Image, IMAGE);
  const Size size = sizeOf(IMAGE);
  label.setPos(-10, -5);
  label.setSize(size.w, size.h);
}

// A wish that the hero can fulfil looks so.
void markWish(Frame& slot) {
  const PetEvents& pets = PetEvents::getInstance();
  slot.children().front()->setImage(pets.canFulfil(pets.pushEvent.eventId) ? "huDongShiJianWanCheng" : "huDongShiJian");
}

Handler<> opens(const char* window) {
  return {[window] { openWindow(window); }};
}

// Out of the icon, wherever that stands.
Handler<> unfolds(const char* window, const std::string& button) {
  return {[window, button] {
    std::string source = "MiniChatFrame/chat_btn";
    for (const char* place : {"MainMenuPushFrame1/", "MainMenuPushFrame2/", "MainMenuPushFrame3/"})
      if (Engine::current().gui.root().find(place + button)) source = place + button;
    dynamic_cast<UnfoldWnd&>(*WngMrg::getInstance().getWindow(window)).showOutOf(source);
  }};
}

}  // namespace

PushEventFrame::PushEventFrame() {
  RegisterEvent(STATE_ACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(STATE_DEACTIVE, &PushEventFrame::onStateActive, this);
  RegisterEvent(HERO_ENTER_GAME, &PushEventFrame::onEnterGameCheck, this);
  RegisterEvent(HERO_INFO_UPDATE, &PushEventFrame::updateByHeroInfo, this);
  for (const auto& event : {GAME_SERVER_START_TIME, ACTIVITY_RECHARGE_LIMIT, PUSH_ACTIVITY_REFRESH, CALL_PET_DISCOUNT})
    RegisterEvent(event, &PushEventFrame::onRecvServerStartTime, this);
  RegisterEvent(PLAYER_CREAT_TIME, &PushEventFrame::onRevRoleCreateTime, this);
  RegisterEvent(CAMPAIGN_FINISH, &PushEventFrame::onRevOpenNewPlayerAim, this);
  RegisterEvent(PRECEDURE_DEACTIVE, &PushEventFrame::onRevPrecedureGame, this);
  RegisterEvent(PLAYER_RETURN_PRIZE_UPDATE, &PushEventFrame::onPlayerReturn, this);
  RegisterEvent(PET_EVENT_UPDATE, &PushEventFrame::onPetEvents, this);
  RegisterEvent(ITEM_UPDATE, &PushEventFrame::refreshIcons, this);
  RegisterEvent(BTN_TIPS_UPDATE, &PushEventFrame::refreshIcons, this);
}

void PushEventFrame::addOnePush(const std::string& key, PushIcon icon) {
  if (has(key)) {
    Log::Error("PushEventFrame.addOnePush Error %s is had", key);
    removeOnePush(key);
  }
  pushLish[key] = MsgSystem::AddPushMsg(std::move(icon));
}

void PushEventFrame::removeOnePush(const std::string& key) {
  if (const auto push = pushLish.extract(key)) MsgSystem::RemovePushMsg(push.mapped());
}

void PushEventFrame::onClear() {
  for (const auto& [key, id] : std::exchange(pushLish, {})) MsgSystem::RemovePushMsg(id);
  dailyRechargeTimer.stop();
}

// --- offers

void PushEventFrame::addFirstRechargePush() {
  removeOnePush("firstRecharge");
  if (launcher().GAME_FRESH) return;
  addOnePush(
      "firstRecharge",
      {.button = icon("first_push_bg", "shouChongShuangBei"), .size = {128, 85}, .click = opens("FirstPayFrame")});
}

void PushEventFrame::addSecondRechargePush() {
  removeOnePush("secondRecharge");
  addOnePush("secondRecharge", {.button = icon("second_push_bg", "ErCiChongZhi", 80, 80),
                                .size = {80, 80},
                                .click = {[] { showOpenServiceActivityFrame(1); }}});
}

void PushEventFrame::addDailyRechargePush() {
  removeOnePush("dailyRecharge");
  addOnePush("dailyRecharge", {.button = icon("daily_push_bg", "chuangJiaoMeiRiChongZhi"),
                               .size = sizeOf("chuangJiaoMeiRiChongZhi"),
                               .click = {[] { showAllActivityFrame("dailyRecharge"); }}});
}

void PushEventFrame::addActivityRecharge() {
  removeOnePush("activityRecharge");
  addOnePush("activityRecharge", {.showUpPriority = 10,
                                  .button = icon("activityRecharge_bg", "chongZhiHuoDongAN"),
                                  .size = {100, sizeOf("chongZhiHuoDongAN").h},
                                  .refresh = dot("activityRecharge"),
                                  .click = {[this] {
                                              ActivitySystem::getInstance().dropEnded();
                                              if (!anyRechargeActivity()) return removeOnePush("activityRecharge");
                                              openWindow("RechargeActivityFrame");
                                            },
                                            this}});
}

// Whoever has been away for long finds a welcome.
void PushEventFrame::onPlayerReturn() {
  const bool isWelcome = !LoginAwards::getInstance().comeback.data.empty();
  if (isWelcome == has("playerReturn")) return;
  if (!isWelcome) return removeOnePush("playerReturn");
  addOnePush("playerReturn", {.showUpPriority = 11,
                              .button = icon("return_push_bg", "huiGuiAN"),
                              .size = {90, 85},
                              .click = opens("PlayerReturnRewardFrame")});
}

void PushEventFrame::onEnterGameCheck() {
  onPetEvents();
  if (isNormal() && isFirstRechargeOpen()) addFirstRechargePush();
}

void PushEventFrame::onRecvServerStartTime() {
  if (anyRechargeActivity()) addActivityRecharge();
}

void PushEventFrame::offerDailyRecharge(int64_t until, bool thenAims) {
  if (isFirstRechargeOpen() || !getSaveRecord("dailyRecharge").isNothing()) return;
  addDailyRechargePush();
  if (dailyRechargeTimer.isLive()) return;
  dailyRechargeTimer.start(int(std::clamp<int64_t>(until - ageOfRole(), 0, FRESH_TASK) * 1000),
                           {[this, thenAims] {
                              dailyRechargeTimer.stop();
                              removeOnePush("dailyRecharge");
                              if (thenAims) showDayAimFrameBtn();
                            },
                            this});
}

void PushEventFrame::onRevRoleCreateTime() {
  if (!isNormal()) return;
  if (ageOfRole() >= FRESH_TASK) return showDayAimFrameBtn();
  if (anyRechargeActivity()) addActivityRecharge();
  onRevOpenNewPlayerAim();
  offerDailyRecharge(FRESH_TASK, true);
}

void PushEventFrame::updateByHeroInfo(const HeroInfoUpdate& update) {
  const auto changed = [&](const char* record) {
    return update.oldProperty["saveRecord"][record] != update.newProperty["saveRecord"][record];
  };
  if (changed("IsFirstRecharge")) {
    removeOnePush("firstRecharge");
    if (ageOfRole() < 7 * DAY && isNormal()) {
      anyRechargeActivity() ? addActivityRecharge() : removeOnePush("activityRecharge");
      offerDailyRecharge(7 * DAY, false);
    }
  }
  if (changed("dailyRecharge")) {
    removeOnePush("dailyRecharge");
    if (ageOfRole() < FRESH_TASK && isNormal()) offerDailyRecharge(FRESH_TASK, false);  // the next day has begun
  }
}

// --- aims

void PushEventFrame::showDayAimFrameBtn() {
  removeOnePush("dayAim");
  addOnePush("dayAim", {.showUpPriority = 9,
                        .button = icon("dayAim_btn", "muBiaoBt01", 80, 80),
                        .size = {90, 80},
                        .refresh = dot("dayAim"),
                        .click = unfolds("DailyAimFrame", "dayAim_btn")});
}

void PushEventFrame::addSevenDayPush() {
  removeOnePush("sevenDay");
  addOnePush("sevenDay", {.showUpPriority = 9,
                          .button = icon("sevenDay_btn", "xs_zhuJieMianBt01", 80, 80),
                          .size = {100, 80},
                          .refresh = {&markSevenDays},
                          .click = unfolds("NewPlayerAimFrame", "sevenDay_btn")});
}

void PushEventFrame::onRevOpenNewPlayerAim() {
  if (isNormal() && !has("sevenDay") && ageOfRole() < FRESH_TASK &&
      CampaignSystem::getInstance().isCampaignPass(STAGE_OF_THE_AIMS))
    addSevenDayPush();
}

// --- pets

void PushEventFrame::onPetEvents() {
  const auto& [wisher, wish] = PetEvents::getInstance().pushEvent;
  const auto& [asker, question] = PetEvents::getInstance().breakOutEvent;
  if (std::exchange(shownWish, wish) != wish) removeOnePush("pushEvent");
  if (std::exchange(shownQuestion, question) != question) removeOnePush("breakOutEvent");
  if (!has("pushEvent") && PetEvents::getInstance().wish(wish))
    addOnePush("pushEvent", {.showUpPriority = 5, .refresh = {&markWish}, .click = {[pet = wisher, event = wish] {
                                                                            showEventPlayerFrame(pet, event);
                                                                          }}});
  if (!has("breakOutEvent") && PetEvents::getInstance().question(question))
    addOnePush("breakOutEvent", {.showUpPriority = 5, .click = {[pet = asker, event = question] {
                                                        showBreakOutEventSelectorFrame(pet, event);
                                                      }}});
}

// --- the states of scene and game

void PushEventFrame::onStateActive() {
  MainMenuPushEventFrame& icons = MsgSystem::getPushMsgFrame();
  StateManager::getInstance().GetCurrentStateType() == LIVE_BASE_STATE ? icons.resetShowWnd() : icons.hideShowWnd();
}

void PushEventFrame::refreshIcons() { MsgSystem::getPushMsgFrame().refreshUI(); }

void PushEventFrame::onRevPrecedureGame(const PrecedureEvent& event) {
  if (event.state == PRECEDURE_GAME) onClear();
}
