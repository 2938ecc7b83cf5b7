/*
 * Shows the lines of one channel at a time and sends what the hero writes there. A tab click
 * stores the reading place, changes the channel and calls refresh(), which sets up everything that
 * depends on the channel. New lines come in as events and are added to the list if they belong to
 * it. A sent line is remembered until it comes back as a message; if the server answers without
 * it, the text returns to the input. Handlers from init() serve a hidden window too, those from
 * whileShown() do not.
 */
#include "game/logic/ui/Chat/ChatInChannelFrame.h"

#include <algorithm>

#include "game/logic/activity/EliteFight.h"
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/activity/LegionWar.h"
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChannelVoice.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/chat/FakeChat.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEvents.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Chat/ChatCommand.h"
#include "game/logic/ui/Chat/QuizPanel.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/chat/ChatInput.h"
#include "game/logic/ui/kit/chat/ChatList.h"
#include "game/logic/ui/kit/chat/HornButton.h"
#include "game/logic/ui/kit/chat/VoiceInput.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Voice.h"
#include "launch/define.h"
#include "launch/framework/Log.h"
#include "rules/Names.h"

namespace {

// Seconds that have to pass between two lines.
constexpr int PAUSE = 6;
// The maps on which duels within the legion may be offered or accepted.
constexpr int mainMapIdList[] = {50001, 50002, 50003, 50004, 50005, 50006, 50088};
constexpr Point PLACE{0, 50};
constexpr float INPUT = 642;
// Three buttons share this spot. The horn button belongs to the SERVER channel, where refresh()
// tells the input to show none of its own.
constexpr Rect SEND{498, INPUT + 3, 136, 64};
constexpr auto CHOSEN = "ht_24_cc_stroke_saddlebrown_Y14", OTHER = "ht_24_cc_stroke_ublack_Y14";
constexpr const char* WRITING[] = {"edit_bg", "input_edit", "biaoQing"};

struct ChannelTab {
  channelType channel;
  const char* titleKey;
};
// The order counts: the tabs are created from it, and both onClickTab and selectTab use a tab's
// index as an index into it.
constexpr ChannelTab totalChannelConfig[] = {
    {SYSTEM, "XITONG"},    {WORLD, "SHIJIE"}, {TEAM, "DUIWU"}, {FACTION, "JUNTUAN"}, {UNION, "UNION_LEGION_TITLE"},
    {SERVER, "KUAFU_CHAT"}};
constexpr int CHANNELS = int(std::size(totalChannelConfig));

// Whether a channel is there where the hero is. On a cross-server only those of the system and of the world are, and in
// the wars of the legions his own legion's, too.
bool isReached(int channel) {
  if (!IsInGlobalActvity() || channel == SYSTEM || channel == WORLD) return true;
  return channel == FACTION &&
         std::ranges::any_of(std::initializer_list<const char*>{GLOBAL_NATION, GLOBAL_LEGION, GLOBAL_LEGION_FIGHT},
                             [](const char* war) { return IsInGlobalActvity(war); });
}

// Why the hero has no part in a channel; nothing when he has.
const char* absence(int channel) {
  // The result is the key of a tip. A channel without a reason of its own gives nothing, and so
  // counts as open even when isHeardIn() denies it.
  if (isHeardIn(channel)) return nullptr;
  switch (channel) {
    case TEAM: return "NOT_IN_ANY_TEAMS";
    case FACTION: return "NOT_IN_ANY_FACTIONS";
    case UNION: return "NO_UNION_TIPS";
    default: return nullptr;
  }
}

bool isOnMainMap() { return std::ranges::count(mainMapIdList, GameMap::getInstance().getMapId()); }

// What the players say, channel by channel, and where the hero answers.
struct ChatInChannelFrame final : SlideWnd {
  void init() override {
    comesFrom = 640;
    // The map's bubbles and the stored reading places have to be kept up while the chat is closed,
    // hence registered here and not in onLoad.
    RegisterEvent(HERO_ENTER_GAME, &ChatInChannelFrame::onEnterGame, this);
    RegisterEvent(CHAT_RECV_CHANNEL_MSG, &ChatInChannelFrame::showOnMap, this);
    RegisterEvent(CHAT_CHANNEL_RENEWED, &ChatInChannelFrame::forgetPlace, this);
  }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Top, .size = {640, 910}, .overMenu = true});
    mRootFrame->setPos(PLACE.x, PLACE.y);
    mRootFrame->setModal(true);
    elem("return").setImage("liaoTianFanHui");
    // A touch beside the window and one on its bare ground both close it.
    for (const GuiEvent beside : {GuiEvent::ModalScreen, MOUSE_UP})
      mRootFrame->on(beside, {&ChatInChannelFrame::slideOut, this});
    CreateElem({
        tab("tabs", &ChatInChannelFrame::onClickTab),
        scroll("chat_area", {20, 120, 600, 503}),
        control<QuizPanel>("quiz", {30, 288, 580, 330}),
        panel("edit_bg", "shuRuTiao", {72, INPUT + 8, 360, 54}),
        edit("input_edit", "ht_20_lc", {86, INPUT + 12, 336, 46}).hints("CHAT_INPUT_SAYING"),
        button("biaoQing", "biaoQingAnNiu", {438, INPUT + 8, 54, 54}),
        button("btn_send", "anNiu2_default", SEND).says("CHAT_SEND"),
        button("btn_display", "anNiu7_default", SEND).says("ZHANSHI"),
        control<HornButton>("server_send", SEND).onPicture("anNiu2_default").on(MOUSE_UP, &ChatInChannelFrame::send),
        button("legion_pk", "qcz_anniu01", {404, 784, 130, 118}, &ChatInChannelFrame::onClickLegionPk),
        label("legion_pk_title", "ht_20_cc_stroke_saddlebrown", {0, 78, 130, 30})
            .in("legion_pk")
            .says("LEGION_PK_BUTTON1")
            .untouched(),
        control<VoiceInput>("voice", {0, INPUT, 640, 70}),
    });
    // Six tabs of 101 with gaps of 2 end at 626, within the 640 of the window.
    float x = 10;
    for (const auto& [each, titleKey] : totalChannelConfig) {
      const std::string id = std::to_string(each);
      CreateElem({checkBox("channel" + id, "beibaotab", {x, 10, 101, 78}).in("tabs").of("tabs").says(titleKey),
                  label("unread" + id, "ht_20_cc_Y_4", {}).in("channel" + id).onPanel("weiDuXinXi").untouched()});
      x += 101 + 2;
    }
    elem("tabs").setSize(640, 90);
    lines.create(elem<Scroll>("chat_area"), {{&ChatInChannelFrame::onClickSearch, this},
                                             {&ChatInChannelFrame::onClickHyperLink, this},
                                             {&ChatInChannelFrame::onAddLegionPk, this}});
    elem<VoiceInput>("voice").lieOver(*mRootFrame);
    // A function and not a value, so that a recording goes to the channel chosen at that time.
    elem<VoiceInput>("voice").setRules(
        {.listener = [this] { return channel; }, .send = &ChatInChannelFrame::sendVoice});
    input.create(*this, {elem<Edit>("input_edit"), elem("biaoQing"), elem("btn_send"), elem("btn_display")});
    input.onSend({&ChatInChannelFrame::onClickSendMessage, this});
    input.onShowThing({&VoiceInput::write, &elem<VoiceInput>("voice")});
    // What onHide stored: the text and the choice between talking and writing outlive the
    // controls, which are made anew at each load.
    elem<Edit>("input_edit").insert(draft, &nameOfLink);
    elem<VoiceInput>("voice").changeInput(talks);
    whileShown(CHAT_RECV_CHANNEL_MSG, &ChatInChannelFrame::onReceiveMessage);
    whileShown(CHAT_RECV_CHANNEL_MSG_EX, &ChatInChannelFrame::onReceiveMessage);
    whileShown(CHAT_CHANNEL_RENEWED, &ChatInChannelFrame::onRenewed);
    whileShown(LEGION_CHALLENGES, &ChatInChannelFrame::onChallenges);
    whileShown(SERVER_ANSWERED, &ChatInChannelFrame::onAnswered);
    whileShown(ITEM_UPDATE, &ChatInChannelFrame::updateServerChatItem);
    whileShown(PET_ENTER_HOOP, &ChatInChannelFrame::onEnterQuickRecruit);
    whileShown(SYSTEM_RECORD_START, &ChatInChannelFrame::onStartRecord);
    whileShown(SYSTEM_IME_SHOW, &ChatInChannelFrame::onKeyboard);
    whileShown(SYSTEM_IME_HIDE, &ChatInChannelFrame::onNoKeyboard);
    whileShown(CAMPAIGN_FINISH, &ChatInChannelFrame::onPassCampaign);
  }
  // Whoever has closed the chat has a quiet town again.
  void onUnLoad() override { FakeChat::getInstance().stop(); }

  void onShow() override {
    SlideWnd::onShow();
    input.writeOn();
    FakeChat::getInstance().checkFakeChat();
  }
  void onHide() override {
    // These fields are read off the controls, so this comes before the window is put away.
    keepPlace();
    draft = input.text();
    unheard.clear();  // a hidden window does not hear it
    talks = elem<VoiceInput>("voice").isTalking();
    elem<QuizPanel>("quiz").close();
    // The keyboard's own event is not heard by a hidden window, so the frame is put back in its
    // place here.
    onNoKeyboard();
    if (WngMrg::getInstance().isVisible("ItemSelectFrame")) WngMrg::getInstance().hideWindow("ItemSelectFrame");
    SlideWnd::onHide();
  }

  void refresh() override {
    // The hero may have left his team or legion, or crossed to another server, since the channel
    // was chosen; the world is then the way out.
    if (!isReached(channel) || absence(channel)) {
      channel = WORLD;
      input.clear();  // it was not meant for everybody
    }
    selectTab();
    // A channel that getChannelState() does not hold is passed to the input as the world.
    const bool remembers = ChannelMrg::getInstance().getChannelState().contains(channel);
    input.setChannel(remembers ? channelType(channel) : WORLD);
    elem("voice").setVisible(channel != SYSTEM);
    elem<VoiceInput>("voice").setRefusal(channel == SERVER ? Localize_cns("NOT_SNED_VOICE") : "");
    if (channel == SYSTEM)
      for (const char* part : WRITING) elem(part).setVisible(false);
    input.setHasButton(channel != SERVER && channel != SYSTEM);
    elem("server_send").setVisible(channel == SERVER);
    elem("legion_pk").setVisible(channel == FACTION);
    elem<QuizPanel>("quiz").showFor(channel == SYSTEM);
    updateServerChatItem();
    lines.show(ChannelMrg::getInstance().messages(channel));
    // Goes back to where the player was reading, unless he has just spoken. Without a stored place
    // the list stays as show() has left it.
    if (places[channel] && !std::exchange(hasSpoken, false)) lines.scrollTo(*places[channel]);
    refreshUnread();
  }

  void selectTab() {
    for (int i = 0; i < CHANNELS; ++i) {
      const int each = totalChannelConfig[i].channel;
      Control& box = elem("channel" + std::to_string(each));
      box.setEnabled(isReached(each));
      box.setFont(each == channel ? CHOSEN : OTHER);
      // Sets the tab by code, which also undoes the choice after a click that was refused.
      if (each == channel) elem<Tab>("tabs").select(i);
    }
  }

  void refreshUnread() {
    // First of all, so that the channel on the screen loses its own badge in the loop below.
    ChannelMrg::getInstance().setRead(channel);
    for (const auto& [each, titleKey] : totalChannelConfig) {
      const std::string id = std::to_string(each);
      const int unread = ChannelMrg::getInstance().unread(each);
      // Room for one, two or three signs: 7 takes 26, 42 takes 36, and 120 is written as 99+ on
      // 46. The badge ends flush with its tab, so the widest starts at 101 - 46 = 55.
      const float width = unread > 99 ? 46 : unread > 9 ? 36 : 26;
      Control& badge = elem("unread" + id);
      badge.setVisible(unread);
      badge.setTitle(unread > 99 ? "99+" : std::to_string(unread));
      badge.setSize(width, 26);
      badge.setPos(elem("channel" + id).w() - width, -6);
    }
  }

  void updateServerChatItem() { elem<HornButton>("server_send").count(); }

  void onPassCampaign(const CampaignFinish& args) { FakeChat::getInstance().onPassCampaign(args); }

  void onKeyboard(const KeyboardEvent& keyboard) { adjustImePos(keyboard.top); }
  void onNoKeyboard() { mRootFrame->setPos(PLACE.x, PLACE.y); }

  // --- the channels
  void onClickTab(const GuiArgs& args) {
    const int chosen = totalChannelConfig[args.index].channel;
    // Refused before anything is stored or changed; the highlight then returns to the channel
    // still shown.
    if (const char* reason = absence(chosen)) {
      tip(reason);
      return selectTab();
    }
    // Has to come before the change, because the place is stored under the current channel.
    keepPlace();
    channel = chosen;
    // A line begun elsewhere is not carried into the channel between servers.
    if (channel == SERVER) input.clear();
    refresh();
    input.writeOn();
  }

  // At the end nothing is stored, so that the channel opens at its newest lines next time and not
  // at an offset that has grown old.
  void keepPlace() { places[channel] = lines.isAtEnd() ? std::nullopt : std::optional(lines.offset()); }

  void onReceiveMessage(const ChatRecvChannelMsgEvent& args) {
    // KEPT is handed along as the limit for the list.
    if (args.packet.channel == channel) lines.add(args.packet, ChannelMrg::KEPT);
    // The hero's own line has come back, so it need not be returned to him.
    if (args.packet.roleId == GetHeroProperty(HERO_ID)) unheard.clear();
    // Jumps down once after he has spoken; lines of others leave him where he reads.
    if (std::exchange(hasSpoken, false)) lines.toEnd();
    refreshUnread();
  }

  void onRenewed(const ChannelRenewed& args) { args.channel == channel ? refresh() : refreshUnread(); }

  void onAnswered() {
    // While the request is still under way nothing is decided. Once it is answered and the line
    // has not appeared, it counts as refused.
    if (unheard.empty() || isUnderWay<C2G_CHANNEL_SEND>()) return;
    // Forgotten, or sending the returned text again would be turned down as a repetition.
    worldOldContent.clear();
    input.giveBack(std::exchange(unheard, {}));
  }

  // --- what the hero says
  void send() { input.send(); }

  void onClickSendMessage(const std::string& typed) {
    const bool debug = launcher().GAME_DEBUG;
    if (trimmed(typed).empty()) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    // Commands run in debug mode alone; elsewhere such a line is treated like any other.
    const auto then = debug ? ChatCommand::run(typed, channel) : ChatCommand::GOES_ON;
    // The result is read bit by bit: GOES_ON_EMPTY, 3, empties the input and still goes on, while
    // ENDS, 0, stops below with the text left standing.
    if (then & ChatCommand::EMPTIES) input.clear();
    if (then == ChatCommand::CLOSES) slideOut();
    if (!(then & ChatCommand::GOES_ON)) return;
    // Counts bytes, not characters, so letters that take several bytes reach the limit sooner.
    if (typed.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
    // Lines between servers need a horn; without one it is offered, and the text stays in the
    // input.
    if (channel == SERVER && !HornButton::hasHorn()) return elem<HornButton>("server_send").offerHorn();
    if (const char* why = HornButton::refusal(); why && channel == SERVER) return tip(why);
    // The check for blank text above makes sure that there is a first character.
    const bool command = typed[0] == '@';  // of the server
    const std::string text = command ? typed : WordFilter::getInstance().filtWord(typed);
    // Put back before the last two checks, so that after a refusal the player sees the text as the
    // filter left it.
    input.setText(text);
    // After a line at second 100, one at 105 is refused and one at 106 passes.
    if (Engine::current().clock.seconds() - saveSendTime < PAUSE) return tip("CHANNEL_SEND_TOO_FAST");
    // Has to stay the last check: it also records the text as the latest one, and a refusal after
    // it would make the next try look like a repetition.
    if (channel == WORLD && !debug && !becomes(worldOldContent, text)) return tip("CHANNEL_SAME_CONTENT_TIPS");
    Send<C2G_CHANNEL_SEND>({.channel = channel, .data = text});
    input.clear();
    // A command is not remembered, and so is not given back when no message follows.
    unheard = command ? "" : text;
    hasSpoken = true;
    saveSendTime = Engine::current().clock.seconds();
  }

  void onStartRecord() { Log::Debug("ChatInChannelFrame.onStartRecord"); }

  static void sendVoice(int64_t to, const VoiceRecord& record) {
    GameSound::prepareRecord(record.recordBuffer);  // he may want to hear himself
    sendChannelVoice(to, record);
  }

  // --- what others have said
  void onClickSearch(const ChatLine& line) {
    // The checks go from the channel to the person: nobody is looked up across servers, nor the
    // hero himself, nor a line without a role behind it.
    if (line.channel == SERVER) return tip("NOT_VIEW_PLAYER_INFO");
    if (line.roleId == GetHeroProperty(HERO_ID)) return tip("CHAT_SEARCH_SELF");
    if (!line.roleId) return tip("THE_PLAYER_IS_OFFLINE");
    UI_OpenPlayerInfoFrameByInfo(line.roleId, BattleQueueType::Campaign);
  }

  void onClickHyperLink(const ChatLine& line, const std::string& link) {
    // Notices have links of their own kind and are handled before the rules for players' lines.
    if (isOfSystem(line)) return followNotice(link);
    if (line.channel == SERVER) return tip("NOT_VIEW_ITEM_INFO");
    if (line.channel == WORLD && line.MsgType)  // the server alone has the voices of all the world
      return Send<C2G_CHANNEL_GET_VOICE>({.channel = WORLD, .voiceID = readWhole(line.data).value_or(0)});
    // The list names the kinds of link that may be opened from here.
    openChatLink(link, {channelOption::ITEM, channelOption::PET, channelOption::LegionPK, channelOption::VOICE});
  }

  void followNotice(const std::string& link) {
    constexpr int LEAD_ON[] = {MESS_WORLD, QRENA, SKY_TOWER, PET_RECRUIT};
    const int window = NoticeJump::windowIn(link);
    // These two open as panes of the calendar and pass by the table of jumps.
    if (window == FINAL_DRAGON) return showInCalendar("FinalBossWindow");
    if (window == NOBLE_EXAMINE) return showInCalendar("AnswerQuestionWindow");
    // The links of all other notices lead somewhere only while they scroll by above the map.
    const bool leads = contains(LEAD_ON, window) || window >= LEGION_WAR;
    const auto* open = leads ? NoticeJump::behind(link) : nullptr;
    if (!open) return;
    // The window stays open here, since onEnterQuickRecruit hears the answer only while it is
    // shown.
    if (window == PET_RECRUIT) return Send<C2G_ENTER_PET_RECRUIT_HOOP>();  // the answer opens it
    hideWnd();
    (*open)();
  }
  // Shows an activity's pane, also to whom the calendar itself is not open yet: the door there tells him from which
  // level on he may enter.
  void showInCalendar(const char* pane) {
    // Does nothing during a fight or another state, nor on a cross-server; the chat then stays
    // open.
    if (StateManager::getInstance().GetCurrentStateType() != LIVE_BASE_STATE || IsInGlobalActvity()) return;
    hideWnd();
    showActivityFrame(pane);
  }
  void onEnterQuickRecruit(const G2C_PET_ENTER_HOOP& hoop) {
    // Copied before the window is hidden, so that what follows does not depend on how long the
    // event's packet lives.
    const G2C_PET_ENTER_HOOP found = hoop;
    hideWnd();
    showSelectPetToChallengeFrame(found);
  }

  // --- duels within the legion
  void onClickLegionPk() {
    // Refused here with a tip before the server is asked.
    if (FightSystem::getInstance().isFight()) return tip("LEGION_PK_CONTENT10");
    if (!isOnMainMap()) return tip("LEGION_PK_CONTENT11");
    Send<C2G_CHANNEL_FIGHT>();
  }

  void onChallenges() { lines.renew(); }  // some are over

  void onAddLegionPk(const ChatLine& challenge) {
    if (!isOnMainMap()) return tip("LEGION_PK_CONTENT11");
    if (challenge.roleId == GetHeroProperty(HERO_ID)) return tip("LEGION_PK_CONTENT8");
    // A challenge without a role has nobody to answer, and the click passes silently.
    if (challenge.roleId) Send<C2G_CHANNEL_FIGHT_LINK_YES>({.playerId = challenge.roleId});
  }

  // --- also while the window is hidden
  void forgetPlace(const ChannelRenewed& args) { places.erase(args.channel); }

  void onEnterGame() {
    // Asks for the lines of these two channels as soon as the hero is in the game, before the chat
    // is first opened.
    for (const int each : {UNION, FACTION}) Send<C2G_CHANNEL_RECARD_SEND>({.channelId = each});
  }

  void showOnMap(const ChatRecvChannelMsgEvent& args) {
    const ChatLine& line = args.packet;
    // Bubbles are for the world channel, and for lines with a player behind them.
    if (line.channel != WORLD || !line.roleId) return;
    const bool own = line.roleId == GetHeroProperty(HERO_ID);
    // As it is read here, the setting has to be on for the bubbles of others to show; the hero's
    // own does not depend on it.
    if (!own && !RoleSystem::getSystemSetting("set_hide_paopao")) return;
    MapActor* speaker = own ? GameMap::getInstance().hero() : GameMap::getInstance().actor(line.roleId);
    // The speaker may be on another map, and then there is no figure to talk. A voice message
    // shows a mark in place of its data.
    if (speaker) speaker->bubble().setShowMsg(line.MsgType ? Localize_cns("VOICE_MARK") : line.data, true);
  }

  int channel = WORLD;
  // Lets the very first line pass: at second 0 the difference is 6, which is not less than PAUSE.
  double saveSendTime = -PAUSE;
  bool hasSpoken = false;  // his line is on its way, and he will want to see it
  std::string unheard;     // that line, until all have it
  std::string worldOldContent;
  std::string draft;                           // what he has not sent yet
  bool talks = false;                          // in place of writing
  std::map<int, std::optional<float>> places;  // where the player reads; nothing: at the end
  ChatList lines;
  ChatInput input;
};

REGISTER_WND(ChatInChannelFrame, {.mode = LOAD_RECYCLE, .init = true, .stopsHero = true});

}  // namespace

void showChatInChannelFrame() { windowOf<ChatInChannelFrame>().showWnd(); }
void showChatInChannelFrame(int channel) {
  // Set before showing, so that refresh() finds it and can still fall back to the world if the
  // hero has no part in it.
  windowOf<ChatInChannelFrame>().channel = channel;
  showChatInChannelFrame();
}
