/*
 * Lists the ways to an item and takes the player along the one he touches. SHOW_Action gathers
 * them from festivals, from chests in the bag and from the way tables; refresh puts those that
 * lead on first, and go follows one by using a held item, turning a page or leaving for another
 * window. Way::refusal decides for the row's text as well as for the touch, so the two agree.
 * showAgain holds the windows to bring back, and it has to be handed over or emptied exactly once
 * on each path. Windows with pages register themselves through WayPage.
 */
#include "game/logic/ui/kit/FunTipsFrame.h"

#include <algorithm>

#include "engine/Engine.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/deal/NpcShop.h"
#include "game/logic/deal/TradeSystem.h"
#include "game/logic/item/Crafting.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/Festival.h"
#include "rules/Tables.h"

namespace {

// A row of the jump table: the place a caller names and the window that stands for it.
struct Jump {
  std::string key, window;
  FIELDS(key, window)
};

// Pages from here on are entries of items, lower ones are real pages of a window.
constexpr int FIRST_ITEM = 1000;
constexpr auto CAMPAIGN = "CopyCardFrame";
constexpr float ROW = 100, MOST_IN_VIEW = 4.6f, ABOVE = 204, BELOW = 120,
                BESIDES = 48;  // two lines, where anything else is short

// What WayPage has registered for a window. Without isOpen the way is open whenever the window is
// ready; whyShut may be null too, and then openPage tells it in general words.
struct WayEnd {
  void (*choose)(int page);
  bool (*isOpen)();
  const char* whyShut;
};
// Built on the first call, so that a WayPage can be a global object in any source file, whatever
// the order of their initialisation.
std::map<std::string, WayEnd>& ends() {
  static std::map<std::string, WayEnd> all;
  return all;
}
bool isWayOpen(const std::string& window) {
  const WayEnd* end = valueAt(ends(), window);
  return isWindowReady(window) && (!end || !end->isOpen || end->isOpen());
}
// Why no way leads to a window. Nothing while there is one, or where a hero has to come further first: then the window
// tells him itself.
const char* whyShut(const std::string& window) {
  // A ready window is shut only by a registered isOpen, so ends()[window] finds an entry here and
  // does not add one.
  return isWindowReady(window) && !isWayOpen(window) ? ends()[window].whyShut : nullptr;
}

// One way to an item, read from the tables or made up for a festival or a chest. It serves an item
// that is named in items or whose type is in types.
struct Way {
  std::vector<int> items, types;
  std::string title, des, window;
  int page = 0, order = 0;
  int shop = 0;  // the shop's sell list, where the item may be sold out
  FIELDS(items, types, title, des, window, page, order, shop)

  // A high page is the entry of an item in the bag that holds the wanted one or becomes it: without it there is no way.
  const Item* holder() const {
    return page < FIRST_ITEM ? nullptr : ItemSystem::getInstance().getItemLogicInfoByEntry(page);
  }
  bool isThere() const { return page < FIRST_ITEM || holder(); }
  bool leadsTo(const ItemTemplate& item) const { return contains(items, item.entry) || contains(types, item.type); }
  const CampaignStage* stageWith(int item) const {  // nothing where stages do not matter
    return window == CAMPAIGN ? CampaignSystem::getInstance().stageWith(item) : nullptr;
  }
  const char* whySoldOut(int item) const;  // nothing while the hero may buy one there
  std::string refusal(int item) const;     // why he gets none there now; empty when he can
};

// A row without a limit is never sold out. With a limit, 2 left gives null and 0 left gives the
// text key.
const char* Way::whySoldOut(int item) const {
  constexpr int MARKET = 1;
  if (shop == MARKET) return TradeSystem::getInstance().whySoldOut(item);
  const SellItemConfig* row = NpcShop::rowOf(shop, item);
  return !row || !row->most() || NpcShop::left(*row) > 0 ? nullptr : "CHAOGOUMAISHULIANG";
}

// The held item decides alone if there is one: with 7 of 10 parts the text names both numbers,
// with 10 it is empty. Otherwise the stage comes first, then a shut window, then the shop's limit.
std::string Way::refusal(int item) const {
  if (const Item* held = holder()) {
    if (const int needed = neededToCompose(*held))
      return held->data.count < needed ? Localize_cns("FUN_TIPS_PARTS", held->getName(), held->data.count, needed) : "";
    return whyUseless(*held);
  }
  if (const CampaignStage* stage = stageWith(item); stage && !CampaignSystem::getInstance().isCampaignOpen(stage->Id))
    return Localize_cns("FUN_TIPS_STAGE", stage->indexName);
  const char* shut = whyShut(window);
  const char* reason = shut ? shut : whySoldOut(item);
  return reason ? Localize_cns(reason) : "";
}

struct Ways : Singleton<Ways> {
  // The member below is already filled when this body runs. The stable sort keeps the order of the
  // table among ways of equal order.
  Ways() { std::ranges::stable_sort(all, {}, &Way::order); }
  std::vector<Way> all = tableRows<Way>("Item/ways/");
};

// Where an item is found while a festival is held.
std::vector<Way> festivalWays(int entry) {
  // A festival's deed that is not named here gives no way.
  static const std::map<std::string, const char*> PLACES{{"battle", CAMPAIGN}, {"arena", "ChampionFrame"}};
  const int64_t now = GetServerTime(), zone = Engine::current().clock.local(now).tm_gmtoff;
  std::vector<Way> ways;
  for (const FestivalFind& find : festivalFinds())
    if (const auto* place = valueAt(PLACES, find.deed);
        place && find.item == entry && festivalAt(find.festival, now, zone))
      ways.push_back({.title = Localize_cns("FESTIVAL_WAY_" + find.deed),
                      .des = Localize_cns("FESTIVAL_WAY_MOST", find.most),
                      .window = *place});
  return ways;
}

// The chests in the bag from which the hero may choose an item.
std::vector<Way> chestWays(int entry) {
  std::vector<Way> ways;
  const auto goods = ItemSystem::getInstance().getStore(DaoJu);
  for (const ChoiceItem& choice : ItemSystem::getInstance().choices()) {
    // The action is tested before effects[0] is read, since only for such a chest is that effect
    // compared with the choice's lib.
    const auto chest = std::ranges::find_if(goods, [&](const Item* item) {
      return choice.itemEntryId == entry && item->ref->action == "choiceItem" &&
             item->ref->effects[0].whole() == choice.lib;
    });
    // With the chest's entry as its page, holder() finds the chest, and go uses it instead of
    // opening the bag.
    if (chest != goods.end())
      ways.push_back({.title = Localize_cns("FUN_TIPS_BAG"),
                      .des = Localize_cns("FUN_TIPS_CHEST", (*chest)->getName()),
                      .window = "ItemBeiBaoFrame",
                      .page = (*chest)->data.entry});
  }
  return ways;
}

// Gives back the argument itself when no jump is named so; the caller's string has to outlive the
// result.
const std::string& windowAt(const std::string& place) {
  const Jump* jump = findBy(tableRows<Jump>("Guide/jumps.csv"), &Jump::key, place);
  return jump ? jump->window : place;
}

struct FunTipsFrame final : SlideWnd {
  void SHOW_Action(int entry, int wantedQuality, std::vector<std::string> back, const std::string& otherLack) {
    // Emptied before hideWnd, or onHide could bring back the windows of the former call.
    showAgain.clear();
    hideWnd();
    item = ItemSystem::getInstance().getItemTemplateInfo(entry);
    if (!item) return;
    showAgain = std::move(back);
    quality = wantedQuality;
    besides = otherLack;
    ways = festivalWays(entry);
    const bool isOfFestival = !ways.empty();  // whose own screen asks for it
    for (Way& way : chestWays(entry)) ways.push_back(std::move(way));
    // The festival's ways and the chests stand before these. During a festival for this item, a
    // table way to a window that is to come back anyway is left out.
    for (const Way& way : Ways::getInstance().all)
      if (way.leadsTo(*item) && way.isThere() && !(isOfFestival && contains(showAgain, way.window)))
        ways.push_back(way);
    showWnd();
  }

  bool hasSubject() const override { return item; }
  // Both are needed: a window that is not ready gives no refusal, so its row keeps the usual text
  // while the button turns grey.
  bool leadsOn(const Way& way) const { return isWayOpen(way.window) && way.refusal(item->entry).empty(); }

  void onLoad() override {
    // The height is settled here, so SHOW_Action has to set ways and besides before showWnd. No
    // way still takes one row for the text that says so: 0 ways give 100, 3 give 300, 10 give 460.
    // With 3 ways the dialog is 204 + 300 + 120 = 624 high, and 48 more with besides.
    const float list = ROW * std::clamp(float(ways.size()), 1.f, MOST_IN_VIEW);
    const float above = ABOVE + (besides.empty() ? 0 : BESIDES);
    buildDialog("FUN_TIPS_TITLE", {560, above + list + BELOW});
    CreateElem({
        control<ItemIcon>("icon", {44, 86, 96, 96}),
        label("name", "ht_28_lc_stroke", {166, 92, 360, 40}),
        label("owned", "ht_20_lc", {166, 136, 360, 32}).colour("navajowhite"),
        richText("besides", {44, 192, 480, BESIDES}).untouched(),
        scroll("scroll", {24, above, 520, list + 20}),
    });
    rows.create(elem<Scroll>("scroll"), {.row = {512, 94}, .none = "FUN_TIPS_NONE"},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 512, 94}),
                    label("title", "ht_24_lc_stroke", {24, 12, 320, 36}),
                    label("des", "ht_18_lc", {24, 50, 320, 28}).fits().colour("navajowhite"),
                    button("go_btn", "anNiu2_default", {358, 14, 134, 64}).says("FUN_TIPS_GO"),
                },
                {&FunTipsFrame::fillRow, this});
    rows.on("go_btn", {&FunTipsFrame::go, this});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, ITEM_LIMIT_UPDATE);
  }

  void refresh() override {
    elem<ItemIcon>("icon").show(item->entry, quality);
    elem("name").setTitle(item->name);
    // A quality of 0 stands for the item's own.
    elem("name").setTitleColour(qualityColour(quality ? quality : item->quality));
    elem("owned").setTitle(Localize_cns("FUN_TIPS_OWNED", ItemSystem::getInstance().ItemCount(item->entry, quality)));
    fitText(elem<RichDisplayer>("besides"), besides, {"ht_20_lc", "ht_18_lc", "ht_16_lc"}, {.default_color = "red"});
    // Keeps the order within both groups: of A, B, C, D with A and C refused it makes B, D, A, C.
    std::stable_partition(ways.begin(), ways.end(), [this](const Way& way) { return leadsOn(way); });
    rows.show(ways);
  }

  void fillRow(ElemList& elems, const Way& way) {
    const std::string refusal = way.refusal(item->entry);
    elems.get("title").setTitle(way.title);
    elems.get("des").setTitle(refusal.empty() ? way.des : refusal);
    elems.get("des").setTitleColour(colourNamed(refusal.empty() ? "navajowhite" : "red"));
    elems.get("go_btn").setGrey(!leadsOn(way));
  }

  // Tries the cases in a fixed order: a refusal is only told, a held item is composed or used, a
  // window that is already open behind this one just turns its page, and all else leaves for the
  // way's window.
  void go(const Way& way) {
    if (const std::string refusal = way.refusal(item->entry); !refusal.empty()) return MsgSystem::AddTagTips(refusal);
    if (const Item* holder = way.holder()) {
      hideWnd();
      if (neededToCompose(*holder)) return composeItem(*holder);
      return holder->ref->batch ? useMany(*holder) : useItem(*holder);
    }
    // Kept now, because opening a page can lead to SHOW_Action, which changes item.
    const int wanted = item->entry;
    if (showAgain == std::vector{way.window} && WngMrg::getInstance().isVisible(way.window)) {  // he is there already
      hideWnd();
      if (openPage(way.window, way.page)) FireEvent(WAY_TAKEN, wanted);
      return;
    }
    // For a campaign way the stage that has the item takes the place of the page.
    const CampaignStage* stage = way.stageWith(item->entry);
    // Taken out before leaving, so that onHide finds nothing to hand over while the list travels
    // with leaveForPage. If that fails it is put back, and closing still restores the windows.
    const std::vector<std::string> back = std::exchange(showAgain, {});
    if (leaveForPage(way.window, stage ? stage->Id : way.page, back))
      FireEvent(WAY_TAKEN, wanted);
    else
      showAgain = back;
  }

  // The windows that have made room for this one come back.
  void closeWnd() override {
    SlideWnd::closeWnd();
    for (const std::string& name : showAgain)
      if (!WngMrg::getInstance().isVisible(name)) WngMrg::getInstance().getWindow(name)->comeBack();
  }
  void onHide() override {
    SlideWnd::onHide();
    // While one of these windows is visible the list stays for closeWnd; otherwise it goes to the
    // map. An empty list counts as none visible.
    if (std::none_of(showAgain.begin(), showAgain.end(),
                     [](const std::string& name) { return WngMrg::getInstance().isVisible(name); }))
      leaveBehind();
  }

  void leaveBehind() { showAgainOnMap(std::exchange(showAgain, {})); }

  // Null until SHOW_Action finds the entry; the methods that fill rows or follow a way rely on it
  // being set.
  const ItemTemplate* item = nullptr;
  int quality = 0;
  std::string besides;
  std::vector<Way> ways;
  std::vector<std::string> showAgain;
  RecordList<Way> rows;
};

REGISTER_WND(FunTipsFrame, {.mode = LOAD_RECYCLE});

}  // namespace

bool openPage(const std::string& place, int page) {
  const std::string& window = windowAt(place);
  // An item that is not in the bag has no page there, so the ways to it are shown instead.
  if (window == "ItemBeiBaoFrame" && page >= FIRST_ITEM && !ItemSystem::getInstance().getItemLogicInfoByEntry(page))
    return showHowToGet(page), false;  // there is nothing to turn to
  if (const WayEnd* end = valueAt(ends(), window)) {
    if (!isWindowReady(window)) return openWindow(window);  // which tells from when on it is
    if (!isWayOpen(window)) return end->whyShut ? tip(end->whyShut) : tellNotOpen(), false;
    // The page is chosen before the window opens. A window without a registered end opens without
    // regard to page.
    end->choose(page);
  }
  return openWindow(window);
}

bool leaveForPage(const std::string& place, int page, const std::vector<std::string>& back) {
  return leaveFor(windowAt(place), [&] { openPage(place, page); }, back);
}

WayPage::WayPage(const char* window, void (*choose)(int page), bool (*isOpen)(), const char* whyShut) {
  // A second registration for the same window replaces the first.
  ends()[window] = {choose, isOpen, whyShut};
}

void showHowToGet(int entry, int quality, std::vector<std::string> back, const std::string& besides) {
  // By default the list holds the shown windows, which may include this one; it must not bring
  // itself back.
  std::erase(back, "FunTipsFrame");
  windowOf<FunTipsFrame>().SHOW_Action(entry, quality, std::move(back), besides);
}
