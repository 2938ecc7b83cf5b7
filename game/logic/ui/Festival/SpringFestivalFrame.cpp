/*
 * Offers one gift for enough time online and counts down to it. refresh() works out the missing
 * time from the server's figures and starts the clock, and each tick() lowers remaining and brings
 * the bar, the button and the text up to date. onClickGet() goes by the same remaining, so it
 * refuses as long as the countdown runs. Hiding the window stops the clock, and the next refresh()
 * starts it again.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Festival/FestivalHost.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int NEEDED = opSpringFestival::needed;

const G2C_FESTIVAL_SPRING* festival() { return GetActivity<Festival>().getSpringFestivalInfo(); }

// Adds the time since the server counted: 3000 counted at 10000 give 3700 at 10700. festival() is
// read unchecked, so it must not be null.
int64_t secondsOnline() { return festival()->onlineTime + GetServerTime() - festival()->countedAt; }

// A gift for whoever has been online for an hour of the spring festival.
struct SpringFestivalFrame final : SlideWnd {
  bool hasSubject() const override { return festival(); }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Modal, .size = {640, 750}});
    CreateElem({
        control<FestivalHost>("host", {20, 36, 600, 180}),
        panel("gift", "tips", {20, 222, 600, 236}),
        richText("gift_text", {24, 12, 552, 60}).in("gift"),
        label("online", "ht_20_rc_stroke", {24, 76, 552, 34}).in("gift").colour("gold"),
        panel("bar", "cjxt_loadingBG01", {60, 114, 480, 22}).in("gift"),
        button("get", "anNiu15_default", {180, 146, 240, 76}, &SpringFestivalFrame::onClickGet).in("gift"),
        panel("more", "tips", {20, 466, 600, 110}),
        richText("more_text", {24, 12, 552, 86}).in("more"),
        label("time", "ht_18_lc", {24, 584, 490, 36}).colour("lime"),
        button("rule", "TKZTshuoMing", {24, 664, 50, 50}, &SpringFestivalFrame::onClickRule),
    });
    elem<FestivalHost>("host").say("bust_3096", "SPRING_FESTIVAL_TEXT");
    fill = CreateNormalImagePtr(elem("bar"), "cjxt_loading01");
    for (const auto& [name, text] :
         {std::pair{"gift_text", Localize_cns("SPRING_FESTIVAL_TEXT1", thingsText(opSpringFestival::gift))},
          {"more_text", Localize_cns("SPRING_FESTIVAL_TEXT2")}}) {
      elem<RichDisplayer>(name).setCentred(true, true);
      AddRdContent(elem<RichDisplayer>(name), text, {.defalut_font = "ht_20_cc"});
    }
    refreshOn(ITEM_UPDATE, FESTIVAL_UPDATE);  // some servers tell of a claim behind what it gives
  }
  void closeWnd() override { slideBack(); }
  void onHide() override {
    clock.stop();
    SlideWnd::onHide();
  }

  void refresh() override {
    if (!festival()) return;
    const bool has = festival()->isGetGift == 1;
    elem("get").setEnabled(!has);
    elem("get").setTitle(Localize_cns(has ? "YILINGQU" : "RETURN_GET"));
    elem("time").setTitle(festivalTime(festival()->stime, festival()->etime));
    // One more than is missing, because tick() takes one off before it shows anything: 10 seconds
    // missing give 11 here and 10 on the first tick. With enough time online it is 1, and the
    // first tick makes it 0 and stops the clock.
    remaining = int(std::max<int64_t>(NEEDED - secondsOnline(), 0)) + 1;
    setBar(*fill, double(secondsOnline()), NEEDED);
    clock.start(1000, &SpringFestivalFrame::tick, this, true);
  }
  void tick(double) {
    remaining = std::max(remaining - 1, 0);
    remaining ? setBar(*fill, NEEDED - remaining, NEEDED) : clock.stop();
    // Grey is for time still missing; a gift already taken is shown by setEnabled() and the title
    // in refresh().
    elem("get").setGrey(remaining);
    elem("online").setTitle(remaining ? Localize_cns("NEED_ONLINE_TIME") + " " + clockText(remaining)
                                      : Localize_cns("ENOUGH_ONLINE_TIME"));
  }

  void onClickGet() {
    if (!clicks.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    if (festival() && remaining > 0) return tip("NOT_ENOUGH_ONLINE_TIME");  // else the server says that it is over
    Send<C2G_FESTIVAL_ONLINE_GIFT>();
  }
  void onClickRule() { showRules("SpringFestivalRule"); }

  Draw* fill = nullptr;
  // Seconds still missing, or 0 when there is enough time. Between a refresh and its first tick it
  // is one too high.
  int remaining = 0;
  TimerOwner clock;
  ClickGuard clicks{*this, 500};
};

REGISTER_WND(SpringFestivalFrame);
// The offer goes away once the gift is taken. isDue reads festival() through secondsOnline()
// without a test, so isOpen has to hold first.
const RegisterMapOffer OFFER({.key = "springFestival",
                              .button = "springFestival_push_bg",
                              .image = "festival_lantern",
                              .priority = 20,
                              .isOpen = [] { return festival() && !festival()->isGetGift; },
                              .window = "SpringFestivalFrame",
                              .isDue = [] { return secondsOnline() >= NEEDED; }});

}  // namespace
