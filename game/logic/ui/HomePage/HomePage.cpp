/*
 * Shows one player's home page, the hero's own or somebody else's, and sends what he does there to
 * the server. showHomePage notes who was asked for and sends a query; the window opens once
 * HOMEPAGE_OPEN brings that page, and answers nobody asked to open only refresh it. What is drawn
 * comes from page(), the record kept by HomePages, and isOwn() parts the two faces: an owner lays
 * out items and deletes messages, a visitor brings flowers and eggs. Another answer can replace
 * that record, so whatever acts later, such as a confirmed question, must carry its own role id.
 */
#include "game/logic/ui/HomePage/HomePage.h"

#include <algorithm>

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/friend/FriendSystem.h"
#include "game/logic/homepage/HomePages.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/HomePage/PutItemPanel.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/chat/ChatBubble.h"
#include "game/logic/ui/kit/chat/ChatComposer.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/HomePage.h"
#include "rules/Names.h"
#include "rules/Tables.h"

namespace {

constexpr float BOARD = 240, NOTICE = 60;  // their heights

// A player's home page: what he gives away, the flowers and eggs that visitors bring, and a board for their words.
struct HomePage final : SlideWnd {
  // Listens from the start and not from onLoad, since the event that opens the window may come
  // before its controls exist.
  void init() override { RegisterEvent(HOMEPAGE_OPEN, &HomePage::onOpen, this); }
  bool hasSubject() const override { return HomePages::getInstance().isThere(); }
  void closeWnd() override { slideBack(); }
  // The request is noted before it is sent, so that onOpen can tell a page that was asked for from
  // one that merely came.
  void visit(int64_t roleId) {
    asked.askToOpen(roleId);
    Send<C2G_SPACE_QUERY_MY_SPACE>({roleId});
  }
  void onOpen() {
    // Not a page that visit is waiting for: an open window takes in the new data, a closed one
    // stays closed.
    if (!asked.take(page().roleid)) {
      if (isVisible()) refresh();
      return;
    }
    finishLeaving();
    // The first opening always counts as a change, as owner starts at 0. Coming back to the same
    // player keeps a half-written message. Before the first load there is no composer to clear,
    // hence isLoaded.
    const int64_t before = std::exchange(owner, page().roleid);
    if (before != owner && isLoaded()) elem<ChatComposer>("composer").clear();  // it was meant for somebody else
    showAnew();
  }

  void onLoad() override {
    buildScreen("HOMEPAGE_LAVEL5", Layer::Modal);
    // The controls are built at their places without a notice, so a shift counted earlier no
    // longer holds; arrange, called from onShow, lowers them again if need be.
    lowered = 0;
    elem("return").setPos(552, 0);
    elem("return").setSize(76, 64);
    CreateElem({
        button("rule", "TKZTshuoMing", {16, 6, 50, 50}, &HomePage::onClickRule),
        button("left", "", {8, 101, 46, 52}, &HomePage::onChangeBtn),
        scroll("items", {60, 80, 520, 93}),
        button("right", "", {586, 101, 46, 52}, &HomePage::onChangeBtn),
        panel("scene", "tips_xinXiDi", {14, 186, 612, 400}),
        label("notice", "ht_20_lc", {20, 14, 572, 30}).in("scene").colour("oldlace"),
        richText("held", {20, 48, 572, 34}).in("scene"),
        picture("flower", "xianhuajingdutiaodi", {42, 100, 140, 140}).in("scene"),
        picture("flower_gauge", "jindutiaopng", {44, 100, 136, 140}).in("scene"),
        label("flowers", "ht_20_cc", {10, 250, 204, 30}).in("scene"),
        picture("chest", "wsj_baoXiang1", {242, 112, 128, 118}).in("scene"),
        label("gifts", "ht_20_cc", {204, 250, 204, 30}).in("scene"),
        picture("egg", "zhajidanjidutiaodi", {430, 100, 140, 140}).in("scene"),
        picture("egg_gauge", "jidutiaojidan", {432, 100, 136, 140}).in("scene"),
        label("eggs", "ht_20_cc", {398, 250, 204, 30}).in("scene"),
        button("send_flower", "anNiu2_default", {12, 304, 200, 76}, &HomePage::onclickxianhua)
            .in("scene")
            .says("HOMEPAGE_LAVEL2"),
        button("send_egg", "anNiu7_default", {400, 304, 200, 76}, &HomePage::onclickjidan)
            .in("scene")
            .says("HOMEPAGE_LAVEL3"),
        richText("left_today", {216, 304, 180, 76}).in("scene").untouched(),
        richText("rules", {20, 312, 572, 60}).in("scene"),
        scroll("board", {20, 604, 600, BOARD}),
        control<PutItemPanel>("put", {14, 186, 612, 400}),
        control<ChatComposer>("composer", {0, 868, 640, 70}),
    });
    given.create(elem<Scroll>("items"), {.row = {94, 93}, .gap = 3, .across = true},
                 {
                     picture("frame", "kuang_1", {0, 0, 94, 93}).untouched(),
                     control<ItemIcon>("icon", {5, 5, 84, 83}).untouched(),
                     picture("add", "jiaRuAnNiu", {0, 0, 94, 93}).untouched(),
                 },
                 {&HomePage::fillItem, this});
    given.on("", {&HomePage::onSelect, this});
    // Each row has its own height, which fillMessage sets once the words are laid out; the 50 here
    // cannot fit a message of several lines.
    board.create(elem<Scroll>("board"), {.row = {600, 50}, .gap = 0, .ownHeights = true, .talks = true},
                 {
                     richText("name", {0, 8, 300, 30}),
                     panel("bubble", "xiTongLiaoTianKuang", {0, 0, 84, 50}).untouched(),
                     richText("words", {0, 10, 400, 30}),
                 },
                 {&HomePage::fillMessage, this});
    board.on("name", {&HomePage::onClickRolename, this}, LONG_PRESS);
    elem<RichDisplayer>("left_today").setCentred(true, true);
    elem<Scroll>("items").setBar({});
    addArrow(elem("left"), true);
    addArrow(elem("right"), false);
    // Hidden until the owner picks an item; it lies over the scene and has the same place and
    // size.
    elem("put").setVisible(false);
    elem<ChatComposer>("composer").setEmotesAt(std::nullopt);
    elem<ChatComposer>("composer").showsThings(false);
    elem("composer").child("input_edit")->setFont("ht_24_lc");
    elem("composer").child("btn_send")->setTitle(Localize_cns("BUTTON_FASONG"));
    elem<ChatComposer>("composer").onSend({&HomePage::onClickSendBtn, this});
    refreshOn(HOMEPAGE_MY_DATA);
    whileShown(SERVER_ANSWERED, &HomePage::onHeard);
    whileShown(ITEM_UPDATE, &HomePage::refreshcailiao);
    whileShown(NEW_HOUR, &HomePage::query);  // each day begins with new gifts
    whileShown(NOTICE_FRAME_SHOW, &HomePage::arrange);
    whileShown(NOTICE_FRAME_HIDE, &HomePage::arrange);
    followKeyboard();
  }

  // Sends the same request as visit but without askToOpen, so the answer is not taken for a wish
  // to open the page.
  static void query() { Send<C2G_SPACE_QUERY_MY_SPACE>({page().roleid}); }

  void onShow() override {
    arrange();
    SlideWnd::onShow();
  }

  // A notice would cover the way out.
  void arrange() {
    const float lower = ChannelMrg::getInstance().IsPublicNoticeOn() ? NOTICE : 0;
    // Moves by the difference from the last shift, so repeated calls do no harm: with a notice the
    // first call gives 60 - 0 = 60, a second 60 - 60 = 0, and once it has gone 0 - 60 = -60. Any
    // part that should make way must be in the list below; the composer stays at the bottom.
    const float by = lower - std::exchange(lowered, lower);
    for (const char* part : {"title_bg", "title", "return", "rule", "left", "items", "right", "scene", "put", "board"})
      elem(part).setPos(elem(part).x(), elem(part).y() + by);
    auto& board = elem<Scroll>("board");
    // Asked before the height changes, because that changes longest() too. A reader at the end
    // stays there, one who has scrolled up keeps his place.
    const bool isAtEnd = board.offset() >= board.longest();
    // What the board loses in height it has gained at the top, so its lower edge stays put: 604 +
    // 240 = 844, and under a notice 664 + 180 = 844, still above the composer at 868.
    board.setSize(600, BOARD - lower);
    if (isAtEnd) board.setOffset(board.longest());
  }

  void onHide() override {
    // Otherwise the panel would still be open when the window is shown again, perhaps for another
    // page.
    elem<PutItemPanel>("put").closeExitbg();
    SlideWnd::onHide();
    mRootFrame->centre();  // the keyboard may still be up
  }

  void refresh() override {
    // Fresh page data means the message need not be given back, so it is dropped here before
    // onHeard could return it to the composer.
    unheard.clear();
    refreshInportWnd();
    given.show(tableRows<SpaceItem>("Friend/SpaceItem.csv"));
    board.show(HomePages::getInstance().messages());
    // Comes after show, as the rows decide how far the board can scroll. Every refresh thus brings
    // the reader to the end.
    elem<Scroll>("board").setOffset(elem<Scroll>("board").longest());
  }

  void refreshInportWnd() {
    const bool own = isOwn();
    // C2G_SPACE_PUT_ITEM names no player, so the panel has no business on a page that is not the
    // hero's.
    if (!own) elem<PutItemPanel>("put").closeExitbg();
    elem("title").setTitle(own ? Localize_cns("HOMEPAGE_LAVEL5") : Localize_cns("HOMEPAGE_LAVEL21", page().rolename));
    elem("notice").setTitle(own ? Localize_cns("HOMEPAGE_LAVEL22", page().itemCount)
                                : Localize_cns("HOMEPAGE_LAVEL14", page().freegetCount));
    showHeld(!own);
    AddRdContent(
        elem<RichDisplayer>("rules"),
        own ? "#GANTANHAO" + Localize_cns("HOMEPAGE_LAVEL10") + "#br#GANTANHAO" + Localize_cns("HOMEPAGE_LAVEL11") : "",
        {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    // Empty as long as the number is not known, which is not the same as 0: only a known 0 says
    // that no gifts are left.
    const auto left = HomePages::getInstance().giftsLeft();
    AddRdContent(elem<RichDisplayer>("left_today"),
                 own || !left ? ""
                 : *left > 0  ? Localize_cns("HOMEPAGE_GIFTS_LEFT", *left)
                              : Localize_cns("HOMEPAGE_NO_GIFTS"),
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    // The owner reads his total, a visitor today's number against a full day: with 7 flowers today
    // he sees 7, a slash and HOME_DAY.
    const auto counted = [&](const char* key, int all, int today) {
      return Localize_cns(key, own ? all : today) + (own ? "" : "/" + std::to_string(HOME_DAY));
    };
    elem("flowers").setTitle(counted("HOMEPAGE_LAVEL12", page().xhCount, page().dayflower));
    elem("eggs").setTitle(counted("HOMEPAGE_LAVEL13", page().jdCount, page().dayegg));
    showGauge("flower", page().dayflower);
    showGauge("egg", page().dayegg);
    elem("gifts").setTitle(!own && page().isget ? Localize_cns("HOMEPAGE_LAVEL30") : countText(page().freegetCount));
    elem("chest").setImage(page().isget ? "wsj_baoXiang2" : "wsj_baoXiang1");
    for (const char* gift : {"send_flower", "send_egg"}) elem(gift).setVisible(!own);
    elem("composer").child("btn_send")->setGrey(FriendSystem::getInstance().checkPlayerInBlack(page().roleid));
  }

  void refreshcailiao() { showHeld(true); }
  // Also renews the count in the panel, so that a change in the bag reaches both places through
  // one call.
  void showHeld(bool shown) {
    AddRdContent(elem<RichDisplayer>("held"),
                 shown ? Localize_cns("HOMEPAGE_LAVEL15", held(HOME_FLOWERS), held(HOME_EGGS)) : "",
                 {.defalut_font = "ht_24_lc_stroke_saddlebrown"});
    elem<PutItemPanel>("put").refreshHeld();
  }

  // Visitors see how much of a full day's flowers or eggs has come today.
  void showGauge(const std::string& name, int today) {
    Draw& fill = *elem(name + "_gauge").draws()[0];
    // The cast matters: whole numbers would give 0 until the day is full. Half of HOME_DAY fills
    // 0.5, and anything beyond HOME_DAY stays at 1. On the hero's own page the gauge is left
    // empty.
    fill.shownUpwards = isOwn() ? 0 : std::min(1.f, float(today) / HOME_DAY);
    fill.changed();
  }

  void onClickRule() { showRules("HomePageQuest", {{HOME_GIFTS}}); }

  // --- what lies there
  int shown(int item) const {
    const SpaceShown* gift = findBy(page().items, &SpaceShown::entry, item);
    return gift ? gift->count : 0;
  }

  // The list runs over the whole item table and not over what lies there, so each kind keeps its
  // cell: grey without a number when there is none, and with the add mark if the owner could fill
  // it.
  void fillItem(ElemList& row, const SpaceItem& kind) {
    const int count = shown(kind.item);
    row.get<ItemIcon>("icon").isFramed = false;
    row.get<ItemIcon>("icon").show(kind.item);
    row.get<ItemIcon>("icon").setCount(count ? std::to_string(count) : "");
    row.get("icon").setGrey(!count);
    row.get("add").setVisible(isOwn() && !count);
  }

  void onChangeBtn(const GuiArgs& args) {
    constexpr float STEP = 115, LAST = 1725;
    auto& items = elem<Scroll>("items");
    // Both arrows share this handler, and the window that was clicked gives the direction. The
    // step starts from nextOffset and is cut at LAST: from 1700 to the right gives 1815, which
    // becomes 1725.
    const float way = args.window == &elem("left") ? -STEP : STEP;
    items.setOffset(std::min(items.nextOffset() + way, LAST), true);
  }

  // The owner can pick an empty cell as well, to fill it; a visitor gets a hint only for what
  // really lies there.
  void onSelect(const SpaceItem& kind) {
    if (isOwn()) return elem<PutItemPanel>("put").open(kind.item, kind.maxCount);
    if (shown(kind.item)) showItemHint(kind.item, given.touchedAt());
  }

  // --- what visitors bring; the server tells whoever has blocked its owner
  void onclickxianhua() {
    if (!has(HOME_FLOWERS, "HOMEPAGE_LAVEL19")) return;
    // Keeps the id by value, since page() may hold another player by the time the question is
    // answered.
    const auto send = [id = page().roleid] { Send<C2G_SPACE_SEND_FLOWER>({id}); };
    // With at least one gift on the page the flower goes at once; on a bare page the hero is asked
    // first.
    if (std::ranges::any_of(page().items, [](const SpaceShown& gift) { return gift.count > 0; })) return send();
    ask(Localize_cns("HOMEPAGE_LAVEL26"), ConfirmFrom{"SONGHUA"}, {send, this});
  }
  void onclickjidan() {
    if (has(HOME_EGGS, "HOMEPAGE_LAVEL20")) Send<C2G_SPACE_SEND_EGG>({page().roleid});
  }
  // Any number above none will do, as one is sent at a time. Otherwise the player is shown where
  // to get the item and told what is lacking, and the caller must stop.
  static bool has(int item, const char* lacking) {
    if (held(item)) return true;
    showHowToGet(item);
    tip(lacking);
    return false;
  }

  // --- the board
  static std::string noticeOf(const HomeMessage& message) {
    // For an item the message text is its number. Text that is no number reads as 0, and an item
    // that is not found leaves the name empty, so the line still appears.
    if (message.type == HOME_ITEM) {
      const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(readWhole<int>(message.str).value_or(0));
      return Localize_cns("HOMEPAGE_LAVEL25", item ? item->name : "");
    }
    const std::string text = Localize_cns(message.type == HOME_FLOWER ? "HOMEPAGE_LAVEL23" : "HOMEPAGE_LAVEL24");
    if (!isOwn()) return text;
    // Only the owner gets the link, written as kind, semicolon and id. onClickHyperLink cuts off
    // two characters to reach the id, so the kind must stay a single digit.
    return text + " #red|" + std::to_string(message.type) + ";" + std::to_string(message.id) + "|" +
           Localize_cns("HOMEPAGE_LAVEL29");
  }
  static std::vector<RichRun> wordsIn(const HomeMessage& message) {
    if (message.type == HOME_WORDS)
      return wordsOf({.data = message.str, .name = message.name},
                     {.defalut_font = "ht_20_lc", .default_color = "ublack", .in_bubble = true});
    // Keeps kinds outside the range from noticeOf, which takes whatever is neither item nor flower
    // for an egg. It relies on the values of the known kinds lying between HOME_FLOWER and
    // HOME_WORDS.
    if (message.type < HOME_FLOWER || message.type > HOME_WORDS) return {};  // of a kind that is not known
    return wordsOf({.data = noticeOf(message)},
                   {.defalut_font = "ht_24_lc", .default_color = "black", .in_bubble = true});
  }

  // Whoever wrote it, and a bubble beside his name; the hero's own stand at the right, without one.
  void fillMessage(ElemList& row, const HomeMessage& message) {
    const bool own = message.id == GetHeroProperty(HERO_ID);
    auto& name = row.get<RichDisplayer>("name");
    // Back to full width before measuring, because an earlier filling of this row has shrunk it to
    // its text.
    name.setSize(300, 30);
    // Escaped, so that signs in a name show as text and are not read as markup.
    AddRdContent(name, own ? "" : XmlConverter::escape(message.name) + ":",
                 {.defalut_font = "ht_24_lc", .default_color = "ublack"});
    const float beside = own ? 0 : name.textSize().w;
    name.setVisible(!own);
    name.setSize(beside, 30);
    auto& words = row.get<RichDisplayer>("words");
    // The 567 is the row's 600 less the bubble's 30 of margin and the gap of 3. With a name 200
    // wide the words get 367, and the bubble runs from 203 to 203 + 397 = 600; with a name of 120
    // the limit of 400 applies.
    words.setSize(std::min(400.f, 567 - beside), 30);  // beside a long name there is less room
    words.clear();
    words.add(wordsIn(message));
    const Size size = words.textSize();
    // The hero's bubble ends at the right edge: words 200 wide give 600 - 200 - 30 = 370, and the
    // bubble is 230 wide. This needs the measured size, so the words are placed only after they
    // have been added.
    const float left = own ? 600 - size.w - 30 : beside + 3;
    words.setPos(left + 15, 10);
    words.setSize(size.w + 5, size.h + 5);
    // The message is copied into the handler, which runs long after this call has returned.
    words.on(LINK, {[this, message](const GuiArgs& args) { onClickHyperLink(message, std::string(args.text)); }, this});
    row.get("bubble").setPos(left, 0);
    row.get("bubble").setSize(size.w + 30, size.h + 20);
    row.get("").setSize(600, size.h + 20);
  }

  void onClickSendBtn(const std::string& typed) {
    // Trimming serves only the test for emptiness; what is sent keeps its spaces.
    if (trimmed(typed).empty()) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    Send<C2G_SPACE_LEAVE_MESSAGE>({page().roleid, typed});
    elem<ChatComposer>("composer").clear();
    unheard = typed;
  }
  // Runs on any answer, so it first makes sure that the message is no longer under way. If no
  // refresh has cleared unheard by then, the text goes back to the composer; the exchange sees to
  // it that this happens once.
  void onHeard() {
    if (!isUnderWay<C2G_SPACE_LEAVE_MESSAGE>()) elem<ChatComposer>("composer").giveBack(std::exchange(unheard, {}));
  }

  void onClickRolename(const HomeMessage& message) {
    if (isOwn()) Send<C2G_SPACE_DELETE_LEAVE_MESSAGE>({message.index});
  }

  // In a notice, the way back to whoever came: "1;900001" for a flower. What somebody wrote leads nowhere.
  void onClickHyperLink(const HomeMessage& message, const std::string& link) {
    // The min keeps substr from throwing on a link shorter than two characters. Such a link, or
    // one without a number, gives id 0 and ends below, before link[0] is read.
    const int64_t id = readWhole(link.substr(std::min(link.size(), size_t(2)))).value_or(0);
    if (message.type == HOME_WORDS || !isOwn() || !id) return;
    ask(Localize_cns(link[0] == '1' ? "HOMEPAGE_LAVEL27" : "HOMEPAGE_LAVEL28"), {[id] { showHomePage(id); }, this});
  }

  static const SpaceRecord& page() { return HomePages::getInstance().getHomepageInfo(); }
  static bool isOwn() { return page().roleid == GetHeroProperty(HERO_ID); }
  static int held(int item) { return ItemSystem::getInstance().ItemCount(item); }

  Awaited asked;
  float lowered = 0;  // below a notice
  int64_t owner = 0;
  std::string unheard;  // what he has written, until it stands there
  RecordList<SpaceItem> given;
  RecordList<HomeMessage> board;
};

REGISTER_WND(HomePage, {.init = true});

// The hero's own page takes the same way as a stranger's, by a query to the server.
const RegisterMenuButton HIS_OWN({.menu = "ChangeCharacterFrame",
                                  .name = "homepage",
                                  .titleKey = "HOMEPAGE_LAVEL1",
                                  .image = "zhuyetubiao",
                                  .order = 2,
                                  .window = "HomePage",
                                  .open = [] { showHomePage(GetHeroProperty(HERO_ID)); }});

}  // namespace

// Returns at once; nothing is shown until the answer comes.
void showHomePage(int64_t roleId) { windowOf<HomePage>().visit(roleId); }
