/*
 * Runs the window in which two players of a legion get ready for a duel and talk. The duel's state
 * comes from ClubSystem: refresh() reads it on LEGION_PK_INFO, redraws both sides, works out
 * status and restarts the countdown. The buttons send requests, and the ready state changes with
 * the next refresh, not with the press. The talk is a list of its own: the player's lines are
 * added as they are sent, the opponent's as they arrive, and a refused line is taken out again. A
 * lineup just confirmed is shown in place of the one in the duel's state until the window is next
 * opened.
 */
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/logic/ui/kit/chat/ChatInput.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Names.h"

namespace {

// refresh() derives this from the two ready flags and the end time, and the countdown moves it on
// to TIME_OVER.
enum Status : int { PREPARING = 1, BOTH_READY, TIME_OVER };
constexpr int PLACES = 6, ROWS = 3;  // the first three stand next to the opponent
constexpr float ROW_WIDTH = 580;

struct DuelLine {
  std::string data, playerName;  // without a name the opponent says it
};

// Where two players of a legion prepare their duel: their lineups, a talk between them, and who is ready.
struct LegionPKChatFrame final : SlideWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "tips");
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    // send_btn and display_btn share one place, so just one of them should be visible at a time.
    // The cover comes last here and spans the whole window.
    CreateElem({
        panel("fight_list_bg_l", "buJiangDi", {24, 60, 246, 450}),
        panel("fight_list_bg_r", "buJiangDi", {370, 60, 246, 450}),
        picture("fight_vs", "guanKaVS", {278, 185, 84, 70}),
        richText("time_rd", {270, 250, 100, 90}).untouched(),
        panel("chat_bg", "tips_xinXiDi04", {20, 530, 600, 220}),
        label("chat_tips", "ht_18_cc", {0, 4, 600, 26}).in("chat_bg").says("LEGION_PK_CONTENT1").colour("navajowhite"),
        scroll("chat_scroll", {0, 30, 600, 180}).in("chat_bg"),
        panel("chat_input_bg", "shuRuTiao", {30, 755, 450, 50}),
        edit("input_edit", "ht_20_lc", {16, 10, 340, 30}).in("chat_input_bg").hints("CHAT_INPUT_SAYING"),
        button("face_btn", "biaoQingAnNiu", {396, 749, 62, 62}),
        button("send_btn", "anNiu2_default", {490, 750, 126, 62}).says("CHAT_SEND"),
        button("display_btn", "anNiu7_default", {490, 750, 126, 62}).says("ZHANSHI"),
        button("ready_btn", "anNiu2_default", {210, 840, 220, 78}, &LegionPKChatFrame::onClickReady),
        button("close_btn", "anNiu6_default", {500, 840, 107, 88}, &LegionPKChatFrame::closeWnd),
        area("can_not_click", {0, 0, 640, 960}).filled({0, 0, 0, 128}),
        label("can_not_click_tips", "ht_28_cc_stroke_2_ublack", {0, 0, 640, 960}).untouched(),
    });
    // Six places in three rows make two columns. The own side starts at x 125 and steps back to
    // 20, the other starts at 20 and steps to 125, so the first three pets of both face each other
    // across the middle.
    addSide(own, "fight_list_bg_l", {125, 60}, -105, &LegionPKChatFrame::onEmbattle);
    addSide(other, "fight_list_bg_r", {20, 60}, 105, &LegionPKChatFrame::onShowPetInfo);
    // The cover has to take the touches itself, so that nothing beneath it can be pressed while it
    // is shown.
    elem("can_not_click").setTouches(TOUCH_ALL);
    elem<RichDisplayer>("time_rd").setCentred(true, true);
    input.create(*this, {elem<Edit>("input_edit"), elem("face_btn"), elem("send_btn"), elem("display_btn")});
    input.onSend({&LegionPKChatFrame::onClickSendMessage, this});
    // The row height is 0 because each row has its own, which updateOneChat() sets once the text
    // is measured.
    chatRows.create(
        elem<Scroll>("chat_scroll"), {.row = {ROW_WIDTH, 0}, .gap = 0, .ownHeights = true, .talks = true},
        [this](Control& row, ElemList& elems, int) { creatOneChat(row, elems); },
        [this](ElemList& elems, int number) { updateOneChat(elems, chatList[size_t(number)]); });
    followKeyboard();
    refreshOn(LEGION_PK_INFO);
    whileShown(LEGION_PK_CHAT, &LegionPKChatFrame::onOpponentSays);
    whileShown(MESSAGE_UNSAID, &LegionPKChatFrame::onUnsaid);
  }

  // A player and his six pets. Their places are as wide as their heads and the gaps between them.
  void addSide(ElemList& side, const std::string& name, Point first, float next, Elem::OnEvent press) {
    ::CreateElem(
        {
            picture("player_body_quality", "kuang_1", {6, 4, 54, 54}).untouched(),
            control<UIPetIconBox>("player_body_icon", {10, 8, 46, 46}).untouched(),
            label("player_body_level", "ht_16_cc_stroke", {4, 40, 58, 18}).untouched(),
            label("player_body_name", "ht_20_lc", {66, 6, 140, 26}).fits(),
            label("player_fight_force_title", "ht_18_lc", {66, 32, 60, 24}).says("CHAMPION_TEXT_ZHANLI").colour("gold"),
            label("player_fight_force_value", "ht_18_lc", {126, 32, 84, 24}).colour("gold"),
            picture("player_ready", "zhunBei", {204, 10, 36, 36}),
            area(name + "_icon_", {first.x, first.y, 114, 127}).repeatedDown(PLACES, ROWS, {next, 110}),
            control<UIPetIconBox>("pet", {3, 28, 96, 96}).in(name + "_icon_").on(MOUSE_UP, press),
        },
        elem(name), side, this);
  }

  void onShow() override {
    SlideWnd::onShow();
    // A lineup confirmed during an earlier visit must not hide the one that the duel's state
    // brings now.
    getMyList.reset();
    chatList.clear();
    chatRows.refreshScroll(0);
    input.clear();
  }

  void onHide() override {
    // Otherwise the countdown could run out after the window is gone, and onTimeOver() would still
    // show its tip.
    updateTimer.stop();
    for (const char* picker :
         {"ChatInsertFaceFrame", "ChatInsertFrame", "ItemSelectFrame"})  // what they insert is meant for this chat
      if (WngMrg::getInstance().isVisible(picker)) WngMrg::getInstance().hideWindow(picker);
    SlideWnd::onHide();
  }

  // --- the duel
  void refresh() override {
    if (!isFilledAnew()) {
      elem("display_btn").setVisible(true);  // until he types on
      elem("send_btn").setVisible(false);
    }
    const LegionPkInfo* info = ClubSystem::getInstance().getLegionPkInfo();
    // Without a duel an empty one stands in, so both sides are still drawn and nothing from the
    // last duel remains.
    const LegionPkInfo duel = info ? *info : LegionPkInfo{};
    isReady = duel.myInfo.ready;
    status = isReady && duel.otherInfo.ready ? BOTH_READY : PREPARING;
    // The lineup confirmed in this window goes before queueList, which may not have caught up with
    // it yet.
    showSide(own, duel.myInfo, getMyList.value_or(duel.myInfo.queueList));
    showSide(other, duel.otherInfo, duel.otherInfo.queueList);
    elem("ready_btn").setImage(isReady ? "anNiu5_default" : "anNiu2_default");
    elem("ready_btn").setTitle(Localize_cns(isReady ? "CAMPWAR_QUXIAOZHUNBEI" : "UNION_WAR_BUTTON3"));
    // The cover is taken off on each refresh, and showTime() puts it back if both are ready and
    // the countdown runs.
    lock(false);
    elem<RichDisplayer>("time_rd").clear();
    updateTimer.stop();
    // Three cases: an end time ahead starts the countdown, one that has passed means the time is
    // over, and zero leaves the status as the ready flags gave it.
    if (duel.statusTime > GetServerTime())
      updateTimer.startBeyond(duel.statusTime, [this](int64_t left) { showTime(left); },
                              {&LegionPKChatFrame::onTimeOver, this});
    else if (duel.statusTime > 0)
      status = TIME_OVER;
  }

  static void showSide(ElemList& side, const LegionPkSide& player, const Lineup& lineup) {
    auto& head = side.get<UIPetIconBox>("player_body_icon");
    player.id ? head.setPersonIcon(player.id, player.body) : head.emptyIcon();
    // An id of 0 means that nobody is there yet, and a question picture stands in for the head. It
    // is set after emptyIcon() so that emptying the icon cannot remove it.
    if (!player.id) head.setImage("wenHao2");
    side.get("player_body_level").setTitle(player.id ? levelText(player.level) : "");
    side.get("player_body_name").setTitle(player.name);
    side.get("player_fight_force_value").setTitle(std::to_string(player.force));
    side.get("player_ready").setVisible(player.ready);
    for (size_t i = 0; i < PLACES; ++i) {
      auto& icon = side.get<UIPetIconBox>("pet" + std::to_string(i + 1));
      // Zero stands for an empty place. A lineup shorter than six leaves its last places empty in
      // the same way.
      const int pet = i < lineup.size() ? lineup[i] : 0;
      pet ? icon.setPetIcon(pet) : icon.emptyIcon();
      if (!pet) icon.setImage("kuang02");
    }
  }

  void lock(bool on) {
    for (const char* cover : {"can_not_click", "can_not_click_tips"}) elem(cover).setVisible(on);
  }

  void showTime(int64_t left) {
    if (status == PREPARING)
      AddRdContent(elem<RichDisplayer>("time_rd"), Localize_cns("LEGION_PK_CONTENT2", minutesOf(left)),
                   {.defalut_font = "HT_18_lc_stroke_ublack"});
    // This is set at each tick by the status: once both are ready the whole window is covered and
    // shows the seconds left, while during the preparation it stays open.
    lock(status == BOTH_READY);
    elem("can_not_click_tips").setTitle(Localize_cns("LEGION_PK_CONTENT5", left));
  }

  void onTimeOver() {
    // The old status is needed to choose what follows, so it is read and replaced in one step. If
    // both were ready, the window stays open.
    const bool wasPreparing = std::exchange(status, TIME_OVER) == PREPARING;
    lock(false);  // should no battle come, the player can still leave
    if (!wasPreparing) return;
    hideWnd();  // the server knows by itself that the time is up
    tip("LEGION_PK_CONTENT9");
  }

  void onEmbattle() {
    if (status == TIME_OVER) return tip("LEGION_PK_CONTENT6");
    // A player who has declared himself ready must take that back before he can change his lineup.
    if (isReady) return tip("LEGION_PK_CONTENT4");
    showEmbattleFrame(BattleQueueType::Campaign, {.confirmCallback = {&LegionPKChatFrame::onEmbattleSetArray, this}});
  }

  void onEmbattleSetArray() {
    // The lineup is copied here since refresh() would otherwise draw queueList from the duel's
    // state.
    getMyList = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
    refresh();
  }

  void onShowPetInfo(const GuiArgs& args) {
    const int pet = dynamic_cast<UIPetIconBox&>(*args.window).entry();
    if (PetSystem::getInstance().getPetInfoEntry(pet)) showAbilityInfoFrame(pet);
  }

  void onClickReady() {
    if (status == TIME_OVER) return tip("LEGION_PK_CONTENT6");
    // The same request goes out whether he gets ready or takes it back. isReady is left alone here
    // and follows myInfo.ready at the next refresh.
    Send<C2G_CHANNEL_FIGHT_READY>();
  }

  void closeWnd() override {
    // The server is told just when the player closes the window himself. onTimeOver() hides it
    // without this message.
    Send<C2G_CHANNEL_FIGHT_LINK_NO>();
    slideOut();
  }

  // --- the talk
  void onClickSendMessage(const std::string& text) {
    if (trimmed(text).empty()) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    // size() counts bytes, not characters, so a text in UTF-8 beyond plain ASCII reaches the limit
    // with fewer characters.
    if (text.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
    const std::string masked = WordFilter::getInstance().filtWord(text);
    Send<C2G_CHANNEL_FIGHT_CHAT>({.data = masked});
    input.clear();
    // The masked text is kept, the same that was sent, because onUnsaid() finds a refused line by
    // comparing the words. The name marks the line as his own.
    getOneChat({masked, GetHeroProperty(HERO_NAME)});
  }

  void onOpponentSays(const std::string& text) { getOneChat({text, {}}); }

  void onUnsaid(const G2C_CHANNEL_UNSAID& refused) {
    const auto isIt = [&](const DuelLine& line) { return !line.playerName.empty() && line.data == refused.line.data; };
    // The search runs from the end, so if he said "hi" twice, the later one is withdrawn.
    const auto said = std::find_if(chatList.rbegin(), chatList.rend(), isIt);
    if (refused.to || said == chatList.rend()) return;
    // The base of a reverse iterator lies one past its element. For a line at index 2, said.base()
    // is at 3, and next(said).base() is at 2, the line to erase.
    chatList.erase(std::next(said).base());
    chatRows.refreshScroll(int(chatList.size()));
    input.giveBack(refused.line.data);
  }

  void getOneChat(DuelLine line) {
    chatList.push_back(std::move(line));
    chatRows.refreshScroll(int(chatList.size()));
    auto& scroll = elem<Scroll>("chat_scroll");
    // The scroll comes after the refresh, since the longest offset has to include the new line.
    scroll.setOffset(scroll.longest(), true);
  }

  void creatOneChat(Control& row, ElemList& elems) {
    ::CreateElem({richText("name", {10, 0, 340, 30}).untouched(), richText("text", {10, 0, 400, 60})}, row, elems,
                 this);
    // The row itself goes among its elements so that updateOneChat() can set its height.
    elems.set("row", row);
    elems.get<RichDisplayer>("text").setRowDistance(2);
    elems.get("text").on(LINK, {[](const GuiArgs& args) {
                                  openChatLink(args.text,
                                               {channelOption::ITEM, channelOption::PET, channelOption::VOICE});
                                },
                                this});
  }

  void updateOneChat(ElemList& elems, const DuelLine& line) {
    const LegionPkInfo* duel = ClubSystem::getInstance().getLegionPkInfo();
    const bool isOwn = !line.playerName.empty();
    const std::string speaker = isOwn ? line.playerName : duel ? duel->otherInfo.name : "";
    const FontRecord font{.defalut_font = "ht_20_lc", .default_color = isOwn ? "cyan" : "white"};
    auto& name = elems.get<RichDisplayer>("name");
    // The name goes into marked-up text, so a "<" in it must be escaped or it would be read as the
    // start of a tag.
    AddRdContent(name, Localize_cns("LEGION_PK_CONTENT7", XmlConverter::escape(speaker)), font);
    auto& text = elems.get<RichDisplayer>("text");
    const auto words = chatRuns(line.data, font);
    text.setPos(name.x() + name.textSize().w + 5, 0);
    // With a name 90 wide at x 10, the text starts at 105 and gets the full 400. With one 200 wide
    // it starts at 215, and 365 is left.
    text.setSize(std::min(400.f, ROW_WIDTH - text.x()), 60);  // beside a long name there is less room
    text.clear();
    text.add(words.empty() ? chatRuns(".......", font) : words);
    // The height of 60 was just for laying out the words. Now the text takes its measured height,
    // but at least 30.
    text.setSize(text.w(), std::max(text.textSize().h, 30.f));
    name.setPos(name.x(), (text.firstRowHeight() - name.textSize().h) / 2);  // an emote makes a row higher
    // The list places the rows by this height, so it is set last, when the text has its final
    // size.
    elems.get("row").setSize(ROW_WIDTH, text.h());
  }

  int status = PREPARING;
  bool isReady = false;
  std::optional<Lineup> getMyList;  // as the hero has just confirmed it
  std::vector<DuelLine> chatList;
  UIScrollList chatRows;
  ElemList own, other;  // the two players
  ChatInput input;
  Countdown updateTimer;
};

REGISTER_WND(LegionPKChatFrame);

}  // namespace
