/*
 * Shows the Halloween festival and lets the player change into a pumpkin, claim the reward for the
 * time spent as one, exchange sweets and claim the reward of the whole server. What it draws comes
 * mostly from the record that Festival keeps; told() hands it out and is null while there is none.
 * Clicks send requests and leave that record alone, and the window redraws on ITEM_UPDATE and
 * FESTIVAL_UPDATE. The time as a pumpkin is the one thing counted here: refreshBody takes a
 * snapshot and tick carries it on. The map offer at the end takes its state from isHeld and isDue.
 */
#include <algorithm>

#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom HALLOWEEN{"HALLOWEEN"};
constexpr int GRADES = int(std::size(opHalloween::grades)), CELLS = 4;
constexpr int PUMPKIN_GRADE = 5;  // can be bought as well

const G2C_FESTIVAL_HALLOWEEN* told() { return GetActivity<Festival>().getHalloweenInfo(); }
bool isChanged() { return !getSaveRecord(opHalloween::buff).isNothing(); }
// The server's figure holds for the moment countedAt, so the seconds since then are added: a time
// of 600 counted at 1000 gives 650 when the server's clock shows 1050. Needs a record, as told()
// is not tested here.
int64_t online() { return GetServerTime() - told()->countedAt + told()->time; }  // seconds as a pumpkin
// Grades count from 1 and the list from 0, so grade 5 reads element 4. A grade beyond the list
// gets the empty NONE, which is static because a reference to it leaves the function. The grade
// must be at least 1, since 0 would pass the size test.
const std::vector<Prize>& costOf(int grade) {
  static const std::vector<Prize> NONE;
  return size_t(grade) <= told()->grades.size() ? told()->grades[size_t(grade - 1)] : NONE;
}
// missingFor wants a recipe, so the cost is wrapped in one with nothing but its need filled in.
// onClickExchange and canExchange rule out an empty cost before they ask.
bool holds(const std::vector<Prize>& cost) { return !missingFor({.need = cost}); }
// Everybody's reward: a server that has it ready says so even to those who have claimed it.
bool isClaimed() { return !told()->remain && !told()->total; }
bool isReadyForAll() { return told()->canget == 1 && !isClaimed(); }

// Sweets become rewards, chocolates count for all, and the hero walks about as a pumpkin.
struct HalloweenFrame final : SlideWnd {
  bool hasSubject() const override { return told(); }

  // Sets up what stays the same while the window lives: the controls and the title and reward of
  // each row. Costs, counts, bars and chests are left to refresh.
  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        richText("info", {30, 64, 580, 56}),

        panel("body", "tips", {20, 122, 600, 110}),
        picture("jack", "wanSheng_nanGua", {16, 12, 86, 86}).in("body"),
        button("change", "anNiu15_default", {124, 18, 290, 76}, &HalloweenFrame::onClickChange)
            .in("body")
            .says("I_WANT_TO_CHANGE", "ht_22_cc_stroke"),
        panel("online", "jinDuTiao", {120, 40, 300, 32}).in("body"),
        label("online_text", "ht_18_cc_stroke", {0, 0, 300, 32}).in("online"),
        button("body_prize", "festival_chest", {468, 10, 84, 64}, &HalloweenFrame::onClickBodyPrize).in("body"),
        label("body_prize_text", "ht_18_cc_stroke", {430, 76, 160, 26})
            .in("body")
            .says("CHANGE_BODY_PRIZE")
            .untouched(),

        label("heading", "ht_20_lc_stroke", {30, 236, 400, 32}).says("EXCHANGE_PRIZE").colour("gold"),
        button("grade", "wuPinhengTiao", {20, 270, 600, 104}, &HalloweenFrame::onClickExchange)
            .repeatedDown(GRADES, GRADES, {0, 110}),
        label("title", "ht_24_lc_stroke", {24, 8, 320, 32}).in("grade").untouched(),
        label("prize", "ht_18_lc", {24, 40, 410, 26}).in("grade").untouched(),
        richText("cost", {24, 68, 420, 30}).in("grade").untouched(),
        label("exchange", "ht_20_cc_stroke", {440, 22, 146, 60})
            .in("grade")
            .onPanel("anNiu2_default")
            .says("CLICK_TO_EXCHANGE")
            .untouched(),

        label("have", "ht_20_lc_stroke", {30, 618, 130, 60}).says("CURRENT_YOU_HAVE").colour("gold"),
        control<ItemIcon>("held", {160, 614, 64, 64}).repeated(CELLS, CELLS, {86, 0}),

        panel("all", "tips", {20, 694, 600, 156}),
        label("all_text", "ht_20_lc", {20, 12, 300, 32}).in("all").says("CHOCOLATES_IN_ALL_SERVER"),
        label("all_count", "ht_20_lc_stroke", {310, 12, 160, 32}).in("all").colour("gold"),
        button("info_btn", "TKZTshuoMing", {20, 84, 50, 50}, &HalloweenFrame::onClickInfo).in("all"),
        panel("all_track", "jinDuTiao", {90, 92, 330, 32}).in("all"),
        label("all_detail", "ht_18_cc_stroke", {0, 0, 330, 32}).in("all_track").untouched(),
        button("all_prize", "festival_chest", {478, 44, 84, 64}, &HalloweenFrame::onClickAllPrize).in("all"),
        label("all_prize_text", "ht_18_cc_stroke", {430, 112, 170, 28})
            .in("all")
            .says("CHOCOLATE_PRIZE_IN_ALL_SERVERS")
            .untouched(),
        label("time", "ht_18_lc", {24, 884, 490, 40}).colour("lime"),
    });
    elem<RichDisplayer>("info").setCentred(true, true);
    for (int i = 0; i < CELLS; ++i) elem<ItemIcon>("held", i).isFramed = false;
    AddRdContent(elem<RichDisplayer>("info"), Localize_cns("HALLOWEEN_INFO"), FONT);
    onlineBar = CreateNormalImagePtr(elem("online"), "jinDuTiaoNei");
    allBar = CreateNormalImagePtr(elem("all_track"), "jinDuTiaoNei");
    // One colour for each row, picked by the row's index, so a further grade in
    // opHalloween::grades needs a further colour here.
    constexpr const char* COLOURS[] = {"lime", "red", "orange"};
    const auto recipes = festivalRecipes("halloween");
    const PetTemplate* pet = PetSystem::getInstance().config(opHalloween::pet);
    // The smaller count is the limit, so a short recipe table leaves the last rows without title
    // and reward instead of being read past its end. Recipe i is taken to belong to grades[i];
    // both lists must keep the same order.
    for (int i = 0; i < std::min(GRADES, int(recipes.size())); ++i) {
      const std::string grade = std::to_string(opHalloween::grades[i]);
      const Prize& prize = recipes[size_t(i)].get;
      elem("title", i).setTitle(Localize_cns("NAN_GUA_TOU_" + grade));
      elem("title", i).setTitleColour(colourNamed(COLOURS[i]));
      // The row of the pumpkin names a pet, or nothing where the config has none; the other rows
      // name the item and the count that their recipe gives.
      elem("prize", i)
          .setTitle(opHalloween::grades[i] == PUMPKIN_GRADE
                        ? Localize_cns("PRIZE_INFO_" + grade, pet ? pet->Name : "")
                        : Localize_cns("PRIZE_INFO_" + grade, ItemSystem::getInstance().getItemName(prize.entry),
                                       countText(prize.count)));
    }
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);
  }
  // The others have given more since the server last told of it.
  void askServer() override { Send<C2G_FESTIVAL_HALLOWEEN_QUERY>(); }
  // The timer must not go on writing into a hidden window. Once it is stopped, the next
  // refreshBody also takes a new snapshot of the time.
  void onHide() override {
    count.stop();
    SlideWnd::onHide();
  }

  // --- what is shown

  void refresh() override {
    // An update can come when the festival's record is gone, and the methods called below use
    // told() without a test.
    if (!told()) return;
    for (int i = 0; i < GRADES; ++i) refreshCost(i);
    refreshHeld();
    refreshBody();
    refreshAll();
    refreshActTime();
  }

  // Prices and texts go by grade, not by row, hence the lookup first. refusal gives a text key or
  // null, and here just its presence counts: the pumpkin's button does not turn grey, because for
  // it the answer is null.
  void refreshCost(int row) {
    const int grade = opHalloween::grades[row];
    std::string cost = festivalCost(costOf(grade), "HALLOWEEN_");
    if (grade == PUMPKIN_GRADE) cost += Localize_cns("OR_USE_MONEY", told()->buyprize);
    AddRdContent(elem<RichDisplayer>("cost", row), Localize_cns("HALLOWEEN_LONG_INFO", cost), FONT);
    elem("exchange", row).setGrey(refusal(grade));
  }

  // Everything that any grade costs, in the order of the items' entries, and how much of it the hero has.
  void refreshHeld() {
    // The set drops items that several grades share and sorts the rest. Costs with the entries {7,
    // 3} and {3, 9} fill the cells with 3, 7 and 9 and hide the fourth; a fifth item would find no
    // cell.
    std::set<int> items;
    for (const auto& cost : told()->grades)
      for (const Prize& each : cost) items.insert(each.entry);
    auto item = items.begin();
    for (int i = 0; i < CELLS; ++i) {
      elem("held", i).setVisible(item != items.end());
      if (item == items.end()) continue;
      elem<ItemIcon>("held", i).show(*item);
      // The increment is the only step through the set, so this line has to stay behind show(),
      // which needs the same item.
      elem<ItemIcon>("held", i).setCount(countText(ItemSystem::getInstance().ItemCount(*item++)));
    }
  }

  // A reward that is ready comes before everything else: the bar is full and the timer rests, even
  // if the hero is still changed. Otherwise a changed hero sees the bar running, and an unchanged
  // one sees the button instead of it.
  void refreshBody() {
    const bool isReady = told()->canGetPrize == 1;
    elem("change").setVisible(!isReady && !isChanged());
    elem("online").setVisible(isReady || isChanged());
    elem("body_prize").setImage(isReady ? "festival_chestReady" : "festival_chest");
    if (isReady) {
      count.stop();
      setBar(*onlineBar, 1, 1);
      elem("online_text").setTitle(Localize_cns("LING_QU_BIAN_SHEN_JIANG_LI"));
    } else if (isChanged() && !count.isLive()) {
      // Taken only when the timer is not yet live. refresh runs at every update, and a new
      // snapshot each time could make the shown clock jump.
      time = online();
      countStart = GetServerTime();
      count.start(100, &HalloweenFrame::tick, this);
    }
  }
  // The time comes from the clock and not from the number of calls, so a late tick loses nothing:
  // time 50, countStart 1000 and a server time of 1012 give 62 seconds.
  void tick() {
    const int64_t seconds = time + GetServerTime() - countStart;
    elem("online_text").setTitle(Localize_cns("ONLINE_TIME", clockOf(seconds)));
    setBar(*onlineBar, double(seconds), opHalloween::PrizeTime);
    if (seconds < opHalloween::PrizeTime) return;
    // Stopped before asking, or each further tick would send the query again. Only canGetPrize
    // makes the reward ready; if a refresh finds it still unset and the hero still changed,
    // refreshBody starts the timer anew.
    count.stop();
    Send<C2G_FESTIVAL_HALLOWEEN_QUERY>();
  }

  void refreshAll() {
    const auto& [remain, total] = std::pair{told()->remain, told()->total};
    elem("all_count").setTitle(std::to_string(told()->allCount) + Localize_cns("UNIT_GE"));
    // With a total of 300 and 120 remaining, the bar stands at 180 of 300. After the claim both
    // are 0, and 1 of 1 draws a full bar in place of 0 of 0.
    setBar(*allBar, isClaimed() ? 1 : total - remain, isClaimed() ? 1 : total);
    elem("all_detail")
        .setTitle(isClaimed()           ? Localize_cns("YILINGQU")
                  : told()->canget == 1 ? Localize_cns("LING_QU_BIAN_SHEN_JIANG_LI")
                                        : Localize_cns("HAI_CHA_DUO_SHAO_GE", remain));
    elem("all_prize").setImage(isReadyForAll() ? "festival_chestReady" : "festival_chest");
  }

  void refreshActTime() { elem("time").setTitle(nationalDayTime(told()->beginTime, told()->endTime)); }

  // --- what the player does. Of a festival that is over, the server says so

  void onClickChange() { Send<C2G_FESTIVAL_HALLOWEEN_BODY>(); }
  // A live timer means that the time is not up: tick stops it at PrizeTime, and refreshBody stops
  // it when the reward is ready. If the hero has not changed it is not live either, and the
  // request goes out for the server to judge.
  void onClickBodyPrize() {
    if (count.isLive()) return tip("ONLINE_TIME_NOT_ENOUGH");
    Send<C2G_FESTIVAL_HALLOWEEN_BODY_PRIZE>();
  }
  void onClickAllPrize() {
    // Without a record the request goes out too, so that the server can answer. The tip below
    // therefore has a record to read the remaining number from.
    if (!told() || told()->canget) return Send<C2G_FESTIVAL_HALLOWEEN_EXCHANGE2>();
    tip("CANNOT_GET_SERVER_PRIZE", told()->remain);
  }
  void onClickInfo() { openWindow("HalloweenRuleFrame"); }

  // Gives the key of the text that says why not, or null when nothing stands in the way.
  static const char* refusal(int grade) {  // a pumpkin can also be bought
    return grade == PUMPKIN_GRADE || holds(costOf(grade)) ? nullptr : "EXCHANGE_HALLOWEEN_FAILED";
  }
  // The order of the tests decides: a grade without a cost does nothing, enough sweets are
  // exchanged at once, and a refusal is told. What is left is a pumpkin that he lacks the sweets
  // for, and only that is offered for money.
  void onClickExchange(const GuiArgs& args) {
    const int grade = opHalloween::grades[args.index];
    if (told() && costOf(grade).empty()) return;
    if (!told() || holds(costOf(grade))) return Send<C2G_FESTIVAL_HALLOWEEN_EXCHANGE>({grade});
    if (const char* why = refusal(grade)) return tip(why);
    MsgSystem::AddDialogMsgList({.msg = Localize_cns("CONFIRM_BUY_CHOLOCATE", told()->buyprize),
                                 .answer = {[price = told()->buyprize](bool yes) {
                                              // The price was copied when the question was put,
                                              // because the record may have changed or gone by the
                                              // time he answers. canPay is asked only after a yes.
                                              if (yes && canPay({{DIAMONDS, price}}))
                                                Send<C2G_FESTIVAL_HALLOWEEN_BUY>();
                                            },
                                            this},
                                 .from = HALLOWEEN.at(told()->buyprize),
                                 .onDialogShow = {[](ConfirmFrame& question) {
                                   question.setOkText(Localize_cns("BUY"));
                                   question.setCancelText(Localize_cns("RETURN_TITLE"));
                                 }}});
  }

  static inline const FontRecord FONT{.defalut_font = "ht_20_lc", .default_color = "oldlace"};
  // Set in onLoad and null before it, so nothing may draw the bars earlier.
  Draw *onlineBar = nullptr, *allBar = nullptr;
  TimerOwner count;
  int64_t time = 0, countStart = 0;  // it goes on from there without a jump, whatever the server tells meanwhile
};

bool isHeld() { return told(); }
// He may save his sweets for a pumpkin, but not beyond the last day.
bool canExchange() {
  constexpr int64_t DAY = 86400;
  // An end at 1000000 and a server time of 920000 leave 80000 seconds, less than DAY, so every
  // grade counts. Earlier only the pumpkin does.
  const bool isLastDay = told()->endTime - GetServerTime() < DAY;
  return std::ranges::any_of(opHalloween::grades, [&](int grade) {
    return (grade == PUMPKIN_GRADE || isLastDay) && !costOf(grade).empty() && holds(costOf(grade));
  });
}
// Reads told() without a test, so isHeld must be true first. Comparing online() with PrizeTime
// covers the span in which the time is up but the server has not yet set canGetPrize.
bool isDue() {
  const bool hasNeverChanged = !told()->time && !isChanged();
  return hasNeverChanged || told()->canGetPrize == 1 || (isChanged() && online() >= opHalloween::PrizeTime) ||
         isReadyForAll() || canExchange();
}

REGISTER_WND(HalloweenFrame);
const WayPage WAY("HalloweenFrame", [](int) {}, &isHeld);
const RegisterMapOffer OFFER({.key = "halloween",
                              .button = "halloween_push_bg",
                              .image = "festival_halloween",
                              .priority = 20,
                              .isOpen = &isHeld,
                              .window = "HalloweenFrame",
                              .isDue = &isDue});

}  // namespace
