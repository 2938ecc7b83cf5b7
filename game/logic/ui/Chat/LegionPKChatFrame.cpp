#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Pet/AbilityInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/logic/ui/kit/chat/ChatComposer.h"
#include "game/net/Chat.h"
#include "game/net/GameNetDispatcher.h"

namespace {

enum Status { PREPARING = 1, BOTH_READY, TIME_OVER };
constexpr int PLACES = 6, ROWS = 3;  // the first three stand next to the opponent
constexpr float ROW_WIDTH = 560;
constexpr const char *HERO_SIDE = "fight_list_bg_l", *OTHER_SIDE = "fight_list_bg_r";

struct DuelLine {
  std::string data, playerName;  // without a name the opponent says it
};

// Where two players of a legion prepare their duel: their lineups, a talk between them, and who is ready.
struct LegionPKChatFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("LEGION_PK_BUTTON1", {.layer = Layer::Top, .cross = Point{500, 840}});
    addSide(HERO_SIDE, 24);
    addSide(OTHER_SIDE, 370);
    CreateElem({
        picture("fight_vs", "guanKaVS", {270, 200, 100, 84}),
        richText("time_rd", {270, 300, 100, 90}).untouched(),
        panel("chat_bg", "tips_xinXiDi04", {20, 534, 600, 208}),
        label("chat_tips", "ht_18_cc", {0, 6, 600, 26}).in("chat_bg").says("LEGION_PK_CONTENT1").colour("navajowhite"),
        scroll("chat_scroll", {12, 36, 576, 162}).in("chat_bg"),
        control<ChatComposer>("composer", {-34, 748, 640, 70}),
        button("ready_btn", "anNiu2_default", {210, 840, 220, 78}, &LegionPKChatFrame::onClickReady),
        area("can_not_click", {0, 0, 640, 960}).filled({0, 0, 0, 150}),
        label("can_not_click_tips", "ht_28_cc_stroke_2_ublack", {0, 380, 640, 200}).in("can_not_click").untouched(),
    });
    elem("can_not_click").setTouches(TOUCH_ALL);
    elem<RichDisplayer>("time_rd").setCentred(true, true);
    elem<ChatComposer>("composer").onSend({&LegionPKChatFrame::onClickSendMessage, this});
    chatRows.create(
        elem<Scroll>("chat_scroll"), {.row = {ROW_WIDTH, 0}, .gap = 2, .ownHeights = true},
        [this](Control& row, ElemList& elems, int) { creatOneChat(row, elems); },
        [this](ElemList& elems, int number) { updateOneChat(elems, chatList[size_t(number)]); });
    refreshOn(LEGION_PK_INFO);
    whileShown(LEGION_PK_CHAT, &LegionPKChatFrame::onOpponentSays);
  }

  void addSide(const std::string& side, float x) {
    const bool own = side == HERO_SIDE;
    const Elem::OnEvent change = &LegionPKChatFrame::onEmbattle, look = &LegionPKChatFrame::onShowPetInfo;
    CreateElem({
        panel(side, "buJiangDi", {x, 70, 246, 456}),
        control<UIPetIconBox>(side + "_head", {14, 14, 84, 84}).in(side).untouched(),
        label(side + "_name", "ht_20_lc", {108, 10, 134, 30}).in(side),
        label(side + "_force", "ht_18_lc", {108, 40, 134, 28}).in(side).colour("gold"),
        picture(side + "_ready", "zhunBei", {108, 68, 36, 36}).in(side),
        control<UIPetIconBox>(side + "_pet", {own ? 128.f : 22.f, 116, 96, 96})
            .in(side)
            .repeatedDown(PLACES, ROWS, {own ? -105.f : 105.f, 112})
            .on(MOUSE_UP, own ? change : look),
    });
  }

  void onShow() override {
    SlideWnd::onShow();
    getMyList.reset();
    chatList.clear();
    chatRows.refreshScroll(0);
    elem<ChatComposer>("composer").clear();
  }

  void onHide() override {
    updateTimer.stop();
    for (const char* picker : {"ChatInsertFaceFrame", "ChatInsertFrame", "ItemSelectFrame"})  // they wrote for it
      if (WngMrg::getInstance().isVisible(picker)) WngMrg::getInstance().hideWindow(picker);
    SlideWnd::onHide();
  }

  // --- the duel
  void refresh() override {
    const LegionPkInfo* info = ClubSystem::getInstance().getLegionPkInfo();
    const LegionPkInfo duel = info ? *info : LegionPkInfo{};
    isReady = duel.myInfo.ready;
    status = isReady && duel.otherInfo.ready ? BOTH_READY : PREPARING;
    showSide(HERO_SIDE, duel.myInfo, getMyList.value_or(duel.myInfo.queueList));
    showSide(OTHER_SIDE, duel.otherInfo, duel.otherInfo.queueList);
    elem("ready_btn").setImage(isReady ? "anNiu5_default" : "anNiu2_default");
    elem("ready_btn").setTitle(Localize_cns(isReady ? "CAMPWAR_QUXIAOZHUNBEI" : "UNION_WAR_BUTTON3"));
    elem("can_not_click").setVisible(false);
    elem<RichDisplayer>("time_rd").clear();
    updateTimer.stop();
    if (duel.statusTime > GetServerTime())
      updateTimer.start(duel.statusTime, [this](int64_t left) { showTime(left); },
                        {&LegionPKChatFrame::onTimeOver, this});
    else if (duel.statusTime > 0)
      status = TIME_OVER;
  }

  void showSide(const std::string& side, const LegionPkSide& player, const Lineup& lineup) {
    auto& head = elem<UIPetIconBox>(side + "_head");
    player.id ? head.setPersonIcon(player.id, player.body, levelText(player.level)) : head.emptyIcon();
    if (!player.id) head.setImage("wenHao2");
    elem(side + "_name").setTitle(player.name);
    elem(side + "_force").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + " " + std::to_string(player.force));
    elem(side + "_ready").setVisible(player.ready);
    for (int i = 0; i < PLACES; ++i) {
      auto& icon = elem<UIPetIconBox>(side + "_pet", i);
      const int pet = size_t(i) < lineup.size() ? lineup[size_t(i)] : 0;
      pet ? icon.setPetIcon(pet) : icon.emptyIcon();
      if (!pet) icon.setImage("kuang02");
    }
  }

  void showTime(int64_t left) {
    if (status == PREPARING)
      AddRdContent(elem<RichDisplayer>("time_rd"),
                   Localize_cns("LEGION_PK_CONTENT2", left / 60, format("%02d", left % 60)),
                   {.defalut_font = "HT_18_lc_stroke_ublack"});
    elem("can_not_click").setVisible(status == BOTH_READY);
    elem("can_not_click_tips").setTitle(Localize_cns("LEGION_PK_CONTENT5", left));
  }

  void onTimeOver() {
    const bool wasPreparing = std::exchange(status, TIME_OVER) == PREPARING;
    elem("can_not_click").setVisible(false);  // should no battle come, the player can still leave
    if (!wasPreparing) return;
    closeWnd();
    tip("LEGION_PK_CONTENT9");
  }

  void onEmbattle() {
    if (status == TIME_OVER) return tip("LEGION_PK_CONTENT6");
    if (isReady) return tip("LEGION_PK_CONTENT4");
    showEmbattleFrame(BattleQueueType::Campaign, {.confirmCallback = {&LegionPKChatFrame::onEmbattleSetArray, this}});
  }

  void onEmbattleSetArray() {
    getMyList = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
    refresh();
  }

  void onShowPetInfo(const GuiArgs& args) {
    const int pet = dynamic_cast<UIPetIconBox&>(*args.window).entry();
    if (PetSystem::getInstance().getPetInfoEntry(pet)) showAbilityInfoFrame(pet);
  }

  void onClickReady() {
    if (status == TIME_OVER) return tip("LEGION_PK_CONTENT6");
    Send<C2G_CHANNEL_FIGHT_READY>();
  }

  void closeWnd() override {
    Send<C2G_CHANNEL_FIGHT_LINK_NO>();
    slideOut();
  }

  // --- the talk
  void onClickSendMessage(const std::string& text) {
    if (text.find_first_not_of(' ') == text.npos) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    if (text.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
    const std::string masked = WordFilter::getInstance().filtWord(text);
    Send<C2G_CHANNEL_FIGHT_CHAT>({.data = masked});
    elem<ChatComposer>("composer").clear();
    getOneChat({masked, GetHeroProperty(HERO_NAME)});
  }

  void onOpponentSays(const std::string& text) { getOneChat({text, {}}); }

  void getOneChat(DuelLine line) {
    chatList.push_back(std::move(line));
    chatRows.refreshScroll(int(chatList.size()));
    auto& scroll = elem<Scroll>("chat_scroll");
    scroll.setOffset(scroll.longest(), true);
  }

  void creatOneChat(Control& row, ElemList& elems) {
    ::CreateElem({richText("text", {0, 0, ROW_WIDTH, 0})}, row, elems, this);
    elems.set("row", row);
    elems.get("text").on(LINK,
                         {[](const GuiArgs& args) {
                            openChatLink(args.text, {channelOption::ITEM, channelOption::PET, channelOption::VOICE});
                          },
                          this});
  }

  void updateOneChat(ElemList& elems, const DuelLine& line) {
    const LegionPkInfo* duel = ClubSystem::getInstance().getLegionPkInfo();
    const bool own = !line.playerName.empty();
    const std::string name = own ? line.playerName : duel ? duel->otherInfo.name : "";
    const FontRecord font{.defalut_font = "ht_20_lc", .default_color = own ? "cyan" : "white"};
    const auto words = chatRuns(line.data, font);
    auto& text = elems.get<RichDisplayer>("text");
    text.clear();
    text.add({{.text = Localize_cns("LEGION_PK_CONTENT7", name),
               .font = font.defalut_font,
               .colour = colourNamed(font.default_color)}});
    text.add(words.empty() ? chatRuns(".......", font) : words);
    text.setSize(ROW_WIDTH, std::max(text.textSize().h, 30.f));
    elems.get("row").setSize(ROW_WIDTH, text.h());
  }

  int status = PREPARING;
  bool isReady = false;
  std::optional<Lineup> getMyList;  // as the hero has just confirmed it
  std::vector<DuelLine> chatList;
  UIScrollList chatRows;
  Countdown updateTimer;
};

REGISTER_WND(LegionPKChatFrame, {.stopsHero = true});

}  // namespace
