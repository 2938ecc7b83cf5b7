// The newspaper: what has happened in the realm, an almanac, and news that a subscription opens.

#include <algorithm>
#include <utility>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/strength/DataSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/Arguments.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/CampWar.h"
#include "rules/News.h"
#include "rules/Tables.h"

namespace {

constexpr int UNLISTED = 23;  // a news that no paper shows
constexpr float ROW = 612, HEAD = 40, BELOW = 8, TAB = 195;
constexpr int TABS = 10;
// It has to match the menu and the name of the button registered at the end: "SecondMenuFrame" and
// "news".
constexpr auto WAY = "SecondMenuFrame/news";

// The highest VIP levels have names.
const MsgTransform VIP(25, [](const Value& level, const Value*, bool&) {
  // Level 12 gives "VIP12" without a lookup. Level 13 looks for VIP_LEVEL_ADD_TITLE_13 and falls
  // back to "VIP13" if there is no such text.
  constexpr int NAMELESS = 12;
  const std::string key = "VIP_LEVEL_ADD_TITLE_" + std::to_string(level.whole());
  const TextRecord* name = level.whole() > NAMELESS ? Localize_info_cns(key) : nullptr;
  return Value(name ? name->msg : "VIP" + std::to_string(level.whole()));
});

// Players call the servers of the world by their numbers: S7.
const MsgTransform SERVER(26, [](const Value& server, const Value*, bool&) {
  // The remainder drops the region: both 1007 and 2007 become S7.
  constexpr int64_t REGION = 1000;
  return Value("S" + std::to_string(server.whole() % REGION));
});

// A row of the table together with what the server told about it. The entry is also left out once
// it has run out, so the drawing code needs to test just this one field.
struct News {
  NewsConfig row;
  std::optional<NewsEntry> entry;  // nothing while it is locked
};
// The number 28 is the one that lineText gives to words marked "zhenying". Whatever side is not
// NVWANG gets the red name.
const MsgTransform CAMP(28, [](const Value& side, const Value*, bool&) {
  return Value(side.whole() == NVWANG ? "#cyan" + Localize_cns("CAMPWAR_NVWANGZY") + "#rf"
                                      : "#red" + Localize_cns("CAMPWAR_MONVZY") + "#rf");
});

using NewsGroup = std::vector<News>;  // the first one stands for all

// Puts the words of one line into the sentence of its row. The row's transform says which word
// comes next and how it is to be shown.
std::string lineText(const NewsConfig& row, const NewsEntry::Line& line) {
  static const std::map<std::string, int> KINDS{{"itemName", 13}, {"camp", 11}, {"zhenying", 28}, {"petName", 20},
                                                {"rideName", 23}, {"vip", 25},  {"serverId", 26}};
  TextRecord text{.msg = row.content};
  std::vector<std::string> words;
  // Places count from 1, in the server's words as well as in text.transform. With the transform
  // {2, petName}, {1, camp} and the words "1", "305", the arguments become "305", "1", with kind
  // 20 for the first and 11 for the second. A missing word becomes an empty string, which keeps
  // the later ones in their places.
  for (const auto& [place, as] : row.transform) {
    words.push_back(entryOr(line.words, place - 1, std::string()));
    // Looked up after the push, so the size is already the number of this argument. A kind that is
    // not in KINDS gets no transform.
    if (const int* kind = valueAt(KINDS, as)) text.transform[int(words.size())] = *kind;
  }
  return MsgSystem::AnalyzeMsg(argumentsOf(words), text).value_or("");
}

// Writes a whole group as one rich text: first the price or the end of the subscription, then each
// news with its number and title, followed by its lines. A locked news shows its preview instead,
// and an open one without lines says that there is nothing.
std::string groupText(const NewsGroup& group) {
  const auto& [first, entry] = group.front();
  std::string text;
  // Price and end date are taken from the first news and stand for the group. An open group
  // without an end date gets neither.
  if (!entry) text = Localize_cns("NEWS_TIPS5", first.needRmb) + "#br";
  if (entry && entry->endTime) text = Localize_cns("NEWS_TIPS6", dateOf(entry->endTime)) + "#br";
  for (size_t i = 0; i < group.size(); ++i) {
    const News& news = group[i];
    text += format("%d.%s#br", int(i) + 1, news.row.title);
    if (!news.entry)
      text += news.row.preview + "#br";
    else if (news.entry->lines.empty())
      text += Localize_cns("NEWS_TIPS14") + "#br";
    else
      for (const auto& line : news.entry->lines) text += lineText(news.row, line) + "#br";
  }
  // Each branch above ends with "#br", and a group has at least one news, so there is a last break
  // to cut off. Left in, it would add an empty row to the measured height.
  return text.substr(0, text.size() - std::string_view("#br").size());
}

// The window of the papers. The server is asked in two steps: askServer gets the list of papers,
// and updateWnd then asks for the news and the almanac of the chosen one. What arrives is kept in
// DataSystem, and refresh draws from there.
struct NewsFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = WAY;
    buildScreen("MENU_NEWS", {.look = "Wnd/template12"});
    CreateElem({
        picture("masthead", "shu_news", {42, 80, 150, 150}),
        panel("almanac", "tips", {216, 66, 408, 192}),
        label("good_title", "ht_18_lc", {14, 8, 108, 28}).in("almanac").says("NEWS_TIPS11").colour("lime"),
        richText("good", {126, 8, 276, 84}).in("almanac"),
        area("line", {12, 95, 384, 1}).in("almanac").filled(colourNamed("darksalmon")),
        label("bad_title", "ht_18_lc", {14, 99, 108, 28}).in("almanac").says("NEWS_TIPS12").colour("orange"),
        richText("bad", {126, 101, 276, 84}).in("almanac"),
        label("no_almanac", "ht_20_cc", {8, 8, 392, 176}).in("almanac").says("NEWS_TIPS13").colour("oldlace"),
        scroll("strip", {16, 262, 608, 58}),
        tab("tabs", &NewsFrame::updateWnd),
        checkBox("menu", "anNiu_tab", {0, 0, TAB, 58}).in("strip").of("tabs").repeated(TABS, TABS, {TAB, 0}),
        label("date", "ht_20_lc", {24, 324, 300, 36}).colour("gold"),
        checkBox("subCheck", "gouXuan_c", {388, 324, 36, 36}).on(CHECK_CHANGE, &NewsFrame::rebuild),
        label("subCheck_title", "ht_18_lc", {430, 324, 194, 36}).says("NEWS_TIPS3"),
        scroll("news", {14, 366, 620, 484}),
        label("none", "ht_24_cc", {20, 560, 600, 40}).says("NEWS_TIPS10").colour("red"),
        richText("note", {24, 866, 480, 70}),
    });
    elem<Scroll>("strip").setAcross(true);
    elem<Scroll>("strip").setBar("");
    AddRdContent(elem<RichDisplayer>("note"), Localize_cns("NEWS_TIPS4"), {.defalut_font = "ht_18_lc"});
    groups.create(elem<Scroll>("news"), {.row = {ROW, HEAD}, .ownHeights = true, .none = "NEWS_NOT_SUBSCRIBED"},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, ROW, HEAD}),
                      picture("lock", "shenShiTianJia_suo", {12, 2, 28, 30}).untouched(),
                      label("title", "ht_22_lc_stroke", {16, 0, 380, 34}).colour("gold"),
                      area("line", {ROW - 172, 8, 1, 28}).filled(colourNamed("darksalmon")).untouched(),
                      button("subscribe", "anNiu2_default", {ROW - 162, 2, 152, 42}).says("NEWS_TIPS7", "ht_18_cc"),
                      richText("text", {16, HEAD - BELOW, ROW - 32, 20}).untouched(),
                  },
                  {&NewsFrame::fillGroup, this});
    groups.on("subscribe", {&NewsFrame::onSubscribe, this});
    // The list leads to updateWnd, which sends requests; the news lead to refresh, which sends
    // none. If the news led to updateWnd as well, each answer would ask for the next.
    whileShown(NEWS_LIST_UPDATE, &NewsFrame::updateWnd);
    refreshOn(NEWS_INFO_UPDATE);
    beginsAnew = true;
    // Sets the tab, the check box and the paper to their starting state for the first showing too.
    forget();
  }

  void forget() override {
    elem<CheckBox>("subCheck").setChecked(false);
    elem<Tab>("tabs").select(0);
    paper = 0;
  }
  void askServer() override { Send<C2G_NEWS_PAPER_LIST>(); }

  // --- the papers
  static const std::vector<int32_t>& papers() { return DataSystem::getInstance().getNewsList(); }
  void updateWnd() {  // the list has come, or another tab was touched
    // The list may have become shorter than the chosen tab. A negative selection turns into a huge
    // number by the cast and ends up on the first tab as well.
    if (size_t(elem<Tab>("tabs").selected()) >= papers().size()) elem<Tab>("tabs").select(0);
    // With an empty list the paper becomes 0, which the rest of the window reads as no paper.
    const bool isOther = becomes(paper, entryOr(papers(), elem<Tab>("tabs").selected(), 0));
    refresh();
    // Another paper starts at its top, while news for the same paper leave the player where he was
    // reading.
    if (isOther) elem<Scroll>("news").setOffset(0);
    if (!paper) return;
    // Asked for on each call, even when the paper is the same. What is already in DataSystem has
    // been drawn by then, so the window need not wait for the answers.
    Send<C2G_NEWS_PAPER_INFO>({paper});
    Send<C2G_NEWS_PAPER_ALMANAC>({paper});
  }

  void refresh() override {
    // There are ten tabs at most; papers beyond the tenth in the list are not shown.
    const size_t shown = std::min(papers().size(), size_t(TABS));
    for (size_t i = 0; i < TABS; ++i) {
      elem("menu", i).setVisible(i < shown);
      if (i < shown) elem("menu", i).setTitle(Localize_cns("NEWS_TIPS2", papers()[i]));
    }
    // The width follows the number of papers. Three tabs take 585 and fit into the strip of 608,
    // while four take 780 and have to be scrolled.
    elem<Scroll>("strip").setContentSize(Size{float(shown) * TAB, 58});
    for (const char* part : {"date", "subCheck", "subCheck_title"}) elem(part).setVisible(paper);
    elem("none").setVisible(!paper && isTold());
    showAlmanac();
    rebuild();
  }

  // Shows the good and the bad events of the day, or a notice that there are none. While a paper
  // is chosen and no almanac has come yet, neither is visible.
  void showAlmanac() {
    const G2C_NEWS_PAPER_ALMANAC& almanac = DataSystem::getInstance().getHunagLi();
    // The almanac of the paper before stands until that of this one is there.
    const bool isKnown = almanac.paperIndex && !(almanac.good.empty() && almanac.bad.empty());
    for (const char* part : {"good_title", "good", "line", "bad_title", "bad"}) elem(part).setVisible(isKnown);
    // A paperIndex with two empty lists means that the answer came and was empty, so the notice
    // appears. With a paperIndex of 0 and a chosen paper the answer is still due, and it stays
    // hidden.
    elem("no_almanac").setVisible(!isKnown && isTold() && (!paper || almanac.paperIndex));
    // Looks up each event in the table by panel and index. The number in front is the event's
    // place in the list, so an event without a row leaves a gap: if the first of two is unknown,
    // the text begins with "2.". The break depends on the text so far and not on the number, which
    // avoids an empty row on top.
    const auto show = [this](const char* displayer, int panel, const std::vector<int32_t>& events) {
      std::string text;
      for (size_t i = 0; i < events.size(); ++i)
        for (const NewsAlmanacConfig& row : tableRows<NewsAlmanacConfig>("News/NewsAlmanacConfig.csv"))
          if (row.panel == panel && row.index == events[i])
            text += format("%s%d.#cyan%s#rf#br%s", text.empty() ? "" : "#br", int(i) + 1, row.eventTitle, row.event);
      AddRdContent(elem<RichDisplayer>(displayer), text, {.defalut_font = "ht_16_lc", .default_color = "oldlace"});
    };
    show("good", 1, almanac.good);
    show("bad", 2, almanac.bad);
  }

  // --- the news of the chosen paper
  void rebuild() {
    // tm_wday counts from Sunday as 0, so the key for Sunday has to stand first.
    constexpr const char* DAYS[] = {"ZHOURI", "ZHOUYI", "ZHOUER", "ZHOUSAN", "ZHOUSI", "ZHOUWU", "ZHOULIU"};
    const G2C_NEWS_PAPER_INFO* shown = DataSystem::getInstance().getNewsInfo(paper);
    if (!paper) elem("date").setTitle("");
    if (shown)  // else the date of the paper before stands until this one is there
      elem("date").setTitle(Localize_cns("MAIL_HIMI10", dateOf(shown->paperTime)) + " " +
                            Localize_cns(DAYS[onDevice(shown->paperTime).tm_wday]));
    elem("news").setVisible(shown);
    // Without news for this paper the list is emptied, so no rows of the paper before remain in
    // it.
    groups.show(shown ? listed(*shown) : std::vector<NewsGroup>());
  }

  // Chooses the news to show and puts them into groups, each sorted within itself before the
  // groups are sorted by their first news. With the box checked, just paid news that are open
  // remain. Otherwise paid news appear even while locked, as an offer, and free ones if they have
  // lines.
  std::vector<NewsGroup> listed(const G2C_NEWS_PAPER_INFO& shown) const {
    const bool paidAlone = elem<CheckBox>("subCheck").isChecked();
    std::map<int, NewsGroup> byGroup;
    for (const NewsConfig& row : tableRows<NewsConfig>("News/NewsConfig.csv")) {
      const NewsEntry* entry = findBy(shown.news, &NewsEntry::key, row.key);
      const bool isPaid = row.needRmb > 0, tells = entry && !entry->lines.empty();
      // A paid news with an end time of 0 counts as over, since 0 lies before the server's time,
      // and is shown locked. A free news with an end time of 0 does not run out. One that ends at
      // this very second is still open.
      const bool isOver = entry && (entry->endTime || isPaid) && entry->endTime < GetServerTime();
      const bool isOpen = entry && !isOver;
      if (row.key == UNLISTED || !(paidAlone ? isPaid && isOpen : isPaid || tells)) continue;
      // An entry that has run out is dropped here, which is what makes the news locked. The map
      // keeps the groups in the order of their numbers, and that order decides between equals in
      // the sort below.
      byGroup[row.group].push_back({row, isOpen ? std::optional(*entry) : std::nullopt});
    }
    std::vector<NewsGroup> groups;
    for (auto& [number, group] : byGroup) {
      // The highest sortIndex comes first. This has to happen before the groups are sorted,
      // because they are compared by their front news.
      std::ranges::stable_sort(group, std::greater(), [](const News& news) { return news.row.sortIndex; });
      groups.push_back(std::move(group));
    }
    // Open groups come before locked ones, whatever their index: (open, 2) stands above (locked,
    // 9).
    std::ranges::stable_sort(groups, std::greater(), [](const NewsGroup& group) {
      return std::pair(group.front().entry.has_value(), group.front().row.sortIndex);
    });
    return groups;
  }

  // Draws one group and fits the row to its text. Whether the group counts as locked is decided by
  // its first news alone.
  void fillGroup(ElemList& elems, const NewsGroup& group) {
    const News& first = group.front();
    const bool isLocked = !first.entry;
    elems.get("title").setTitle(first.row.typeTitle);
    // The lock reaches from 12 to 40, so a locked title begins at 48 to clear it.
    elems.get("title").setPos(isLocked ? 48 : 16, 0);
    elems.get("lock").setVisible(isLocked);
    for (const char* part : {"line", "subscribe"}) elems.get(part).setVisible(isLocked);
    auto& text = elems.get<RichDisplayer>("text");
    AddRdContent(text, groupText(group), {.defalut_font = "ht_18_lc", .default_color = isLocked ? "gray" : "oldlace"});
    // The height is known only after the text has been laid out at its width, so this must follow
    // AddRdContent.
    text.setSize(text.w(), text.textSize().h);
    // The text begins at HEAD - BELOW, which is 32. With a text 100 high it ends at 132 and the
    // row at 140, leaving 8 free beneath.
    const float height = HEAD + text.h();
    // The empty name stands for the row itself. The row and its background both need the new
    // height: the list takes its spacing from the row, and the background has to cover the text.
    elems.get("").setSize(ROW, height);
    elems.get("bg").setSize(ROW, height);
  }

  void onSubscribe(const NewsGroup& group) {
    const NewsConfig& row = group.front().row;
    // The paper and the row are copied, because another tab may be chosen or the list rebuilt
    // while the question is open. The diamonds are checked after the yes, against what the hero
    // has by then.
    const auto subscribe = [index = paper, row] {
      if (canPay({{DIAMONDS, row.needRmb}})) Send<C2G_NEWS_PAPER_SUBSCRIBE>({index, row.nType});
    };
    ask(Localize_cns("NEWS_TIPS9", row.needRmb, row.typeTitle), ConfirmFrom{"NEWS"}.at(row.needRmb), {subscribe, this});
  }

  int32_t paper = 0;  // in view; 0: none yet
  RecordList<NewsGroup> groups;
};

REGISTER_WND(NewsFrame);
const RegisterMenuButton NEWS({.menu = "SecondMenuFrame",
                               .name = "news",
                               .titleKey = "MENU_NEWS",
                               .image = "shu_news",
                               .order = 10,
                               .window = "NewsFrame",
                               .open = [] { windowOf<NewsFrame>().showOutOf(WAY); }});

}  // namespace
