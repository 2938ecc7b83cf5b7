/*
 * Lets the player roll a companion's attributes anew, lock some of them at a price, and then
 * accept or reject the result. The record drives the window: as long as its remakeProperty holds
 * something, `waits` is true, the locks are disabled, and the two decision buttons replace the
 * remake and return buttons. Requests only go out from here; the screen changes when FAIRY_UPDATE
 * brings a new record and refresh() runs. The locks are kept in the window itself and set both the
 * price shown and the list sent.
 */
#include "game/logic/ui/Fairy/FairyRemakeFrame.h"

#include <algorithm>
#include <cmath>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyFigure.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

// Same order as FAIRY_FIELDS, because one row index is used for both. The size of this array also
// sets the number of rows and of locks.
constexpr const char* NAMES[] = {"LILIANG", "ZHILI", "MINJIE", "TILI"};
// Both layouts are centred on x = 320 with tiles 96 wide: alone the item spans 272 to 368, and
// beside the other tile, which ends at 438, it starts at 202.
constexpr float ITEM_ALONE = 272, ITEM_BESIDE = 202, ITEMS_Y = 636;

// Rolls the attributes of a companion anew, but for those that are locked. The player then keeps the new ones or the
// old ones, and cannot leave before.
struct FairyRemakeFrame final : SlideWnd {
  void showFor(int64_t fairy, BaseWnd* opener) {
    fairyId = fairy;
    showWnd(opener);
  }

  bool hasSubject() const override { return FairySystem::getInstance().getFairyInfo(fairyId); }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FAIRY_REMAKE", Layer::Top);
    CreateElem({
        panel("figure_bg", "tips", {20, 76, 600, 226}),
        control<FairyFigure>("figure", {170, 88, 300, 200}),
        richText("tips", {30, 310, 580, 52}),
        panel("row_bg", "wuPinhengTiao", {20, 370, 600, 62}).repeated(std::size(NAMES), 1, {0, 66}),
        richText("row", {20, 16, 500, 34}).in("row_bg"),
        button("lock", "btn_lock_2", {534, 7, 48, 48}, &FairyRemakeFrame::onLock).in("row_bg"),
        control<PlainCost>("item", {ITEM_ALONE, ITEMS_Y, 96, 96}),
        control<PlainCost>("free", {342, ITEMS_Y, 96, 96}),
        richText("cost", {40, 764, 560, 32}),
        button("remake_btn", "anNiu2_default", {210, 796, 220, 78}, &FairyRemakeFrame::onRemake).says("REMAKE_NOW"),
        button("sure_btn", "anNiu2_default", {70, 796, 220, 78}, &FairyRemakeFrame::onSure).says("DIANJITIHUAN"),
        button("cancel_btn", "anNiu2_default", {350, 796, 220, 78}, &FairyRemakeFrame::onCancel).says("BUTIHUAN"),
    });
    for (const char* tile : {"item", "free"}) elem<CostTile>(tile).tells = CostTile::Tells::Nothing;
    elem<CostTile>("free").mayLeave = false;
    elem<CostTile>("item").back = {"FairyListFrame", classname()};
    elem<RichDisplayer>("cost").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), "#GANTANHAO" + Localize_cns("REMAKE_TIPS", opFairyConfig::ReformGold),
                 {.defalut_font = "ht_18_lc"});
    refreshOn(FAIRY_UPDATE);
    // A change of the hero rewrites only the cost line, while a change of items sets the item tile
    // again as well.
    whileShown(HERO_INFO_UPDATE, &FairyRemakeFrame::refreshCost);
    whileShown(ITEM_UPDATE, &FairyRemakeFrame::refreshItems);
  }

  void onHide() override {
    elem<FairyFigure>("figure").leave();
    SlideWnd::onHide();
  }

  // Logs a missing record and returns null, so callers still have to test the result.
  const FairyRecord* fairy() const {
    const FairyRecord* fairy = FairySystem::getInstance().getFairyInfo(fairyId);
    if (!fairy) Log::Error("FairyRemakeFrame.refreshSelectedFairy fairyInfo do not Exist");
    return fairy;
  }

  void refresh() override {
    if (!hasSubject()) {
      Log::Warning("FairyRemakeFrame.refreshFrame fairyInfo do not Exists");
      return hideWnd();  // nothing would lead out while a result waits
    }
    const FairyRecord* own = fairy();
    // Must be set before refreshLocks() below, which reads it there and again in refreshCost().
    waits = !own->remakeProperty.empty();
    elem<FairyFigure>("figure").show(*own);
    for (size_t i = 0; i < std::size(NAMES); ++i) {
      AddRdContent(elem<RichDisplayer>("row", i), lineOf(*own, i), {.defalut_font = "ht_22_lc"});
      elem("lock", i).setEnabled(!waits);
    }
    for (const char* name : {"sure_btn", "cancel_btn"}) elem(name).setVisible(waits);
    for (const char* name : {"remake_btn", "return"}) elem(name).setVisible(!waits);
    elem("remake_btn").setGrey(refusal());
    refreshLocks();
  }

  // An attribute with the most that it can be worth, and what it would be after the reform.
  static std::string lineOf(const FairyRecord& fairy, size_t row) {
    const objectField field = FAIRY_FIELDS[row];
    const FairyTables& tables = FairySystem::getInstance().tables();
    // What a growth ratio of 1 would give at this level. A hero level below 1 counts as 1, so the
    // product does not drop to zero through it.
    const double usual = tables.grow(fairy.level) * double(std::max<int64_t>(1, GetHeroProperty(HERO_LEVEL)));
    const double now = fairy.property(field);
    // Say usual is 200, the ratio 1.25 and the attribute 270: growth explains 250, so extra is 20.
    // With a best ratio of 1.5 the most is 300 + 20 = 320, and a rolled ratio of 1.375 gives 275 +
    // 20 = 295. If growth explains more than the attribute has, extra stays 0.
    const double extra =
        std::max(0.0, std::floor(now - usual * fairy.ratio(field)));  // what does not come from growing
    const double most = std::floor(usual * tables.bestRatio(fairy.entryId, field)) + extra;
    std::string line = bonusText(Localize_cns(NAMES[row]), numberText(now)) + "#rf(" +
                       Localize_cns("EQUIP_INTENSIFY_TIPS20") + numberText(most) + ")";
    const bool grows = findBy(fairy.propertyGrowValue, &FairyValue::field, field);
    // The short line is for attributes that grow while no result waits. One without a growth value
    // goes on, and shows its present number as the new one too.
    if (grows && fairy.remakeProperty.empty()) return line;
    const FairyValue* rolled = grows ? findBy(fairy.remakeProperty, &FairyValue::field, field) : nullptr;
    if (!rolled) return line + "#space+" + numberText(now);  // it stays as it is
    const double then = std::floor(usual * rolled->value + extra);
    // A higher value gets the rising sign, a lower one the falling sign, and an equal one none.
    return line + "#space+" + numberText(then) + (then > now ? "#SHANGSHEN" : then < now ? "#XIAJIANG" : "");
  }

  // --- locks, and what they cost

  int locks() const { return int(std::ranges::count(locked, true)); }
  static int freeLocks() { return ItemSystem::getInstance().ItemCount(FREE_LOCK_ITEM); }
  // Free lock items cover locks one for one, and only the rest costs diamonds. With 3 locks and 1
  // such item, 2 are paid for; with 1 lock and 4 items the difference is negative and the cost is
  // 0.
  int cost() const { return std::max(0, locks() - freeLocks()) * opFairyConfig::ReformGold; }

  void onLock(const GuiArgs& args) {
    const size_t row = size_t(args.index);
    // The limit is tested only when a lock is being closed, so opening one works even at the
    // limit.
    if (!locked[row] && locks() >= MOST_REFORM_LOCKS) return tip("LOCKTOOMUCH");
    locked[row] = !locked[row];
    refreshLocks();
  }

  // refreshItems() puts the item back alone, so the pair can only be placed after it. The pair
  // appears if something is locked, no result waits and the hero has at least one free lock item.
  // Its count is the number of locks, even when he has fewer.
  void refreshLocks() {
    for (size_t i = 0; i < locked.size(); ++i) elem("lock", i).setImage(locked[i] ? "btn_lock_1" : "btn_lock_2");
    refreshItems();
    if (!locks() || waits || !freeLocks()) return;
    placeItems(true);
    elem<CostTile>("free").setCost(FREE_LOCK_ITEM, locks());
  }

  // The ribbons that pay for locks stand beside the other item again with the next lock. What the locks cost in
  // diamonds is right at once: he pays it.
  void refreshItems() {
    elem<CostTile>("item").setCost(REFORM_ITEM, 1);
    placeItems(false);
    refreshCost();
  }
  void placeItems(bool besideRibbons) {
    elem("item").setPos(besideRibbons ? ITEM_BESIDE : ITEM_ALONE, ITEMS_Y);
    elem("free").setVisible(besideRibbons);
  }

  // The line hides when there is nothing to pay or a result waits; its text is written in either
  // case.
  void refreshCost() {
    elem("cost").setVisible(!waits && cost());
    AddRdContent(elem<RichDisplayer>("cost"),
                 Localize_cns("THIS_COST") + sumText(DIAMONDS, cost()) + "#space" + Localize_cns("YOU_HAVE") +
                     purseText(DIAMONDS),
                 {.defalut_font = "ht_20_lc"});
  }

  // --- what the player decides

  const char* refusal() const {
    // Gives the text key of the reason, or null if nothing speaks against a remake. A missing
    // record also gives null, so onRemake() tests for it separately.
    const FairyRecord* own = fairy();
    return own && own->isPerfect(FairySystem::getInstance().tables()) ? "RESULT_WORK_GOOD_ENOUGH" : nullptr;
  }
  // Nobody buys anything for a spirit that cannot become better.
  void onRemake() {
    const auto& item = elem<CostTile>("item");
    // The refusal counts only when diamonds or the item are short. It then comes before canPay()
    // and lead(), so that the player is told the companion is good enough before he is led to get
    // anything.
    const bool hasAll = isCovered({{DIAMONDS, cost()}}) && item.isEnough();
    if (const char* why = hasAll ? nullptr : refusal()) return tip(why);
    if (!canPay({{DIAMONDS, cost()}})) return;
    if (!item.isEnough()) return item.lead();
    if (!fairy()) return;
    C2G_FAIRY_REFORM message{.fairyEntryId = fairy()->entryId};
    for (size_t i = 0; i < locked.size(); ++i)
      if (locked[i]) message.lockList.push_back(FAIRY_FIELDS[i]);
    Send(std::move(message));
  }
  // Neither this nor onCancel() touches `waits`; the buttons change back when a refresh finds
  // remakeProperty empty.
  void onSure() {
    if (fairy()) Send<C2G_FAIRY_REFORM_SURE>({fairy()->entryId});
  }
  void onCancel() {
    if (fairy()) Send<C2G_FAIRY_REFORM_CANCEL>({fairy()->entryId});
  }

  int64_t fairyId = 0;
  bool waits = false;  // for the player to decide
  // One flag per row, open at first. The server learns of them only through the lockList of a
  // remake.
  std::array<bool, std::size(NAMES)> locked{};
};

REGISTER_WND(FairyRemakeFrame);

}  // namespace

void showFairyRemakeFrame(int64_t fairyId, BaseWnd* opener) { windowOf<FairyRemakeFrame>().showFor(fairyId, opener); }
