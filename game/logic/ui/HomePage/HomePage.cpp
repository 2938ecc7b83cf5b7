#include "game/logic/ui/HomePage/HomePage.h"

#include <algorithm>

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/homepage/HomePages.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/HomePage/PutItemFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/chat/ChatComposer.h"
#include "game/logic/ui/kit/chat/ChatList.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/HomePage.h"

namespace {

// A player's home page: what he gives away, the flowers and eggs that visitors bring, and a board for their words.
struct HomePage final : SlideWnd {
  void init() override { RegisterEvent(HOMEPAGE_OPEN, &HomePage::onOpen, this); }
  bool hasSubject() const override { return HomePages::getInstance().isThere(); }
  void visit(int64_t roleId) {
    asked.askToOpen(roleId);
    Send<C2G_SPACE_QUERY_MY_SPACE>({roleId});
  }
  void onOpen() {
    if (!asked.take(page().roleid)) {
      if (isVisible()) refresh();
      return;
    }
    finishLeaving();
    const int64_t before = std::exchange(owner, page().roleid);
    if (before != owner && isLoaded()) elem<ChatComposer>("composer").clear();  // it was meant for somebody else
    showAnew();
  }

  void onLoad() override {
    buildScreen("HOMEPAGE_LAVEL5", Layer::Modal);
    CreateElem({
        button("rule", "TKZTshuoMing", {20, 70, 50, 50}, &HomePage::onClickRule),
        button("left", "", {74, 94, 46, 52}, &HomePage::onChangeBtn),
        scroll("items", {126, 70, 452, 104}),
        button("right", "", {584, 94, 46, 52}, &HomePage::onChangeBtn),
        panel("scene", "tips_xinXiDi", {14, 184, 612, 258}),
        richText("notice", {20, 12, 572, 62}).in("scene"),
        picture("flower", "xianhuajingdutiaodi", {70, 84, 84, 84}).in("scene"),
        picture("flower_gauge", "jindutiaopng", {70, 84, 84, 84}).in("scene"),
        label("flowers", "ht_18_cc", {10, 168, 204, 28}).in("scene"),
        picture("chest", "wsj_baoXiang1", {260, 84, 92, 84}).in("scene"),
        label("gifts", "ht_18_cc", {204, 168, 204, 28}).in("scene"),
        picture("egg", "zhajidanjidutiaodi", {458, 84, 84, 84}).in("scene"),
        picture("egg_gauge", "jidutiaojidan", {458, 84, 84, 84}).in("scene"),
        label("eggs", "ht_18_cc", {398, 168, 204, 28}).in("scene"),
        button("send_flower", "anNiu2_default", {22, 194, 180, 52}, &HomePage::onclickxianhua)
            .in("scene")
            .says("HOMEPAGE_LAVEL2", "ht_20_cc_stroke"),
        button("send_egg", "anNiu7_default", {410, 194, 180, 52}, &HomePage::onclickjidan)
            .in("scene")
            .says("HOMEPAGE_LAVEL3", "ht_20_cc_stroke"),
        richText("rules", {20, 194, 572, 58}).in("scene"),
        scroll("board", {20, 452, 600, 324}),
        control<ChatComposer>("composer", {0, 786, 640, 70}),
    });
    given.create(elem<Scroll>("items"), {.row = {100, 100}, .across = true},
                 {
                     control<ItemIcon>("icon", {4, 4, 92, 92}).untouched(),
                     picture("add", "jiaRuAnNiu", {28, 28, 44, 44}).untouched(),
                 },
                 {&HomePage::fillItem, this});
    given.on("", {&HomePage::onSelect, this});
    board.create(elem<Scroll>("board"), {.head = {&HomePage::onClickHead, this},
                                         .link = {&HomePage::onClickHyperLink, this},
                                         .held = {&HomePage::onClickRolename, this}});
    addArrow(elem("left"), true);
    addArrow(elem("right"), false);
    elem<ChatComposer>("composer").onSend({&HomePage::onClickSendBtn, this});
    refreshOn(HOMEPAGE_MY_DATA);
    whileShown(ITEM_UPDATE, &HomePage::refreshcailiao);
    whileShown(NEW_HOUR, &HomePage::query);  // each day begins with new gifts
    followKeyboard();
  }

  static void query() { Send<C2G_SPACE_QUERY_MY_SPACE>({page().roleid}); }

  void onHide() override {
    SlideWnd::onHide();
    mRootFrame->centre();  // the keyboard may still be up
  }

  void refresh() override {
    refreshInportWnd();
    given.show(tableRows<SpaceItem>("Friend/SpaceItem.csv"));
    std::vector<ChatLine> lines;
    for (const HomeMessage& message : HomePages::getInstance().messages()) lines.push_back(lineOf(message));
    board.show(lines);
  }

  void refreshInportWnd() {
    const bool own = isOwn();
    elem("title").setTitle(own ? Localize_cns("HOMEPAGE_LAVEL5") : Localize_cns("HOMEPAGE_LAVEL21", page().rolename));
    refreshcailiao();
    AddRdContent(
        elem<RichDisplayer>("rules"),
        own ? "#GANTANHAO " + Localize_cns("HOMEPAGE_LAVEL10") + "#br#GANTANHAO " + Localize_cns("HOMEPAGE_LAVEL11")
            : "",
        {.defalut_font = "ht_18_lc", .default_color = "ublack"});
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
  }

  void refreshcailiao() {
    AddRdContent(elem<RichDisplayer>("notice"),
                 isOwn() ? Localize_cns("HOMEPAGE_LAVEL22", page().itemCount)
                         : Localize_cns("HOMEPAGE_LAVEL14", page().freegetCount) + "#br" +
                               Localize_cns("HOMEPAGE_LAVEL15", held(HOME_FLOWERS), held(HOME_EGGS)),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }

  // How much of a full day a visitor sees there.
  void showGauge(const std::string& name, int today) {
    elem(name).setGrey(!isOwn());
    setBar(*elem(name + "_gauge").draws()[0], today, HOME_DAY);
  }

  void onClickRule() { showRules("HomePageQuest"); }

  // --- what lies there
  int shown(int item) const {
    const SpaceShown* gift = findBy(page().items, &SpaceShown::entry, item);
    return gift ? gift->count : 0;
  }

  void fillItem(ElemList& row, const SpaceItem& kind) {
    const int count = shown(kind.item);
    row.get<ItemIcon>("icon").show(kind.item);
    row.get<ItemIcon>("icon").setCount(count ? std::to_string(count) : "");
    row.get("icon").setGrey(!count);
    row.get("add").setVisible(isOwn() && !count);
  }

  void onChangeBtn(const GuiArgs& args) {
    constexpr float STEP = 106;
    auto& items = elem<Scroll>("items");
    const float to = items.offset() + (args.window == &elem("left") ? -STEP : STEP);
    items.setOffset(std::clamp(to, 0.f, items.longest()), true);
  }

  void onSelect(const SpaceItem& kind) {
    if (isOwn()) return showPutItemFrame(kind.item, kind.maxCount);
    if (shown(kind.item)) showItemHint(kind.item, given.touchedAt());
  }

  // --- what visitors bring
  void onclickxianhua() {
    if (!has(HOME_FLOWERS, "HOMEPAGE_LAVEL19")) return;
    const auto send = [id = page().roleid] { Send<C2G_SPACE_SEND_FLOWER>({id}); };
    if (page().itemCount) return send();
    ask(Localize_cns("HOMEPAGE_LAVEL26"), ConfirmFrom{"SONGHUA"}, {send, this});
  }
  void onclickjidan() {
    if (has(HOME_EGGS, "HOMEPAGE_LAVEL20")) Send<C2G_SPACE_SEND_EGG>({page().roleid});
  }
  static bool has(int item, const char* lacking) {
    if (held(item)) return true;
    showHowToGet(item);
    tip(lacking);
    return false;
  }

  // --- the board
  ChatLine lineOf(const HomeMessage& message) const {
    if (message.type < HOME_FLOWER || message.type >= HOME_WORDS)  // of a kind that is not known, only who it is from
      return {.data = message.type == HOME_WORDS ? message.str : "",
              .roleId = message.id,
              .name = message.name,
              .body = message.body};
    const std::string name = XmlConverter::escape(message.name);
    if (message.type == HOME_ITEM) {
      const ItemTemplate* item =
          ItemSystem::getInstance().getItemTemplateInfo(int(readNumber(message.str).value_or(0)));
      return {.data = name + ": " + Localize_cns("HOMEPAGE_LAVEL25", item ? item->name : "")};
    }
    const std::string text =
        name + ": " + Localize_cns(message.type == HOME_FLOWER ? "HOMEPAGE_LAVEL23" : "HOMEPAGE_LAVEL24");
    if (!isOwn()) return {.data = text};
    return {.data = text + " #red|" + std::to_string(message.type) + ";" + std::to_string(message.id) + "|" +
                    Localize_cns("HOMEPAGE_LAVEL29")};
  }

  void onClickSendBtn(const std::string& typed) {
    if (typed.find_first_not_of(' ') == typed.npos) return tip("CHAT_ERROR_NEIRONGBUNENGWEIKONG");
    if (typed.size() > LONGEST_LINE) return tip("CHAT_ERROR_TOO_LONG");
    elem<ChatComposer>("composer").clear();
    Send<C2G_SPACE_LEAVE_MESSAGE>({page().roleid, WordFilter::getInstance().filtWord(typed)});
  }

  void onClickHead(const ChatLine& line) { showHomePage(line.roleId); }

  void onClickRolename(const ChatLine& line) {
    if (!isOwn()) return;
    for (const HomeMessage& message : HomePages::getInstance().messages())
      if (message.id == line.roleId && message.str == line.data)
        return Send<C2G_SPACE_DELETE_LEAVE_MESSAGE>({message.index});
  }

  // In what somebody wrote, an item or a pet; in a notice the way back to whoever came: "1;900001" for a flower.
  void onClickHyperLink(const ChatLine& line, const std::string& link) {
    if (line.roleId) return openChatLink(link, {channelOption::ITEM, channelOption::PET});
    const int64_t id = int64_t(readNumber(link.substr(std::min(link.size(), size_t(2)))).value_or(0));
    if (!isOwn() || !id) return;
    ask(Localize_cns(link[0] == '1' ? "HOMEPAGE_LAVEL27" : "HOMEPAGE_LAVEL28"), {[id] { showHomePage(id); }, this});
  }

  static const SpaceRecord& page() { return HomePages::getInstance().getHomepageInfo(); }
  static bool isOwn() { return page().roleid == GetHeroProperty(HERO_ID); }
  static int held(int item) { return ItemSystem::getInstance().ItemCount(item); }

  Awaited asked;
  int64_t owner = 0;
  RecordList<SpaceItem> given;
  ChatList board;
};

REGISTER_WND(HomePage, {.init = true});

}  // namespace

void showHomePage(int64_t roleId) { windowOf<HomePage>().visit(roleId); }
