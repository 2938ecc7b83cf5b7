// Prizes for coming each day, and for coming back after a long time.

#include "engine/Engine.h"
#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/LoginAwards.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// STEP puts one VIP label on each prize: with CELL 84 they stand 100 apart, at 28, 128, 228 and
// 328.
constexpr float ROW = 156, GAP = 6, TIP = 50, CELL = 84, STEP = CELL + 16;
constexpr int MOST_PRIZES = 4, A_KIND_FACE = 136;

// The common part of both windows: a face that speaks, the rows of days and a band at the bottom.
// A derived window supplies the award, its words and what a click on the button sends. The rows
// are built anew from the award by draw, both when the server has answered and while its answer is
// awaited.
class DayPrizesWnd : public BaseWnd {
 protected:
  struct Day {
    int number = 0;
    LoginAward::Day data;
    bool isOpen = false, isFollowed = false;  // its prize waits; a word about tomorrow stands below it
  };
  struct Words {
    const char *over, *tips, *day;
    const char* how;  // beside each day, or nothing
    float below;      // room behind the last day
  };
  // The award must outlast the call, since draw binds names to its fields and keeps using them.
  virtual const LoginAward& award() const = 0;
  virtual Words words() const = 0;
  virtual void onClickGetBtn(const Day& day) = 0;

  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        picture("face", PetSystem::getPetIconImage(A_KIND_FACE), {24, 22, 120, 120}),
        panel("speech", "tips", {156, 22, 464, 120}),
        richText("tips", {176, 34, 424, 62}).untouched(),
        label("over", "ht_18_lc", {176, 100, 430, 30}).colour("lime"),
        panel("sign_band", "zhiTiao", {160, 104, 456, 34}),
        richText("sign", {174, 110, 432, 24}).untouched(),
        panel("box", "tips_xinXiDi", {10, 148, 622, 708}),
        panel("box_top", "tips_hengTiao", {10, 146, 622, 4}).untouched(),
        scroll("scroll", {20, 156, 608, 694}),
        panel("band", "diTiao", {0, 856, 640, 104}).untouched(),
        label("now", "ht_22_lc_stroke", {26, 862, 480, 36}).colour("gold"),
        richLabel("note", "ht_18_lc", {26, 900, 480, 30}).says("ACTIVITY_UPDATE_DATE").colour("navajowhite"),
    });
    elem("return").toFront();
    // The rows have heights of their own because fillDay makes a day longer when the word about
    // tomorrow stands below it.
    days.create(elem<Scroll>("scroll"), {.row = {600, ROW}, .gap = GAP, .below = words().below, .ownHeights = true},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 600, ROW}),
                    label("title", "ht_22_lc_stroke", {20, 8, 280, 34}).colour("gold"),
                    label("how", "ht_18_rc", {300, 8, 280, 34}).colour("navajowhite"),
                    control<IconRow<ItemIcon>>("prizes", {24, 54, 400, CELL}),
                    label("vip", "ht_18_lc_stroke", {28, 54, CELL, 26})
                        .repeated(MOST_PRIZES, MOST_PRIZES, {STEP, 0})
                        .says("VIP_GET")
                        .colour("gold")
                        .untouched(),
                    button("get_btn", "anNiu2_default", {446, 58, 138, 70}).says("RETURN_GET"),
                    picture("mark", "weiDaCheng", {454, 58, 122, 70}).untouched(),
                    label("missed", "ht_20_cc", {440, 78, 150, 30}).says("HAD_TIME").colour("gray").untouched(),
                    label("tomorrow", "ht_20_cc", {0, ROW, 600, TIP}).says("LOGIN_TIPS").colour("cyan").untouched(),
                },
                {&DayPrizesWnd::fillDay, this});
    days.on("get_btn", {&DayPrizesWnd::onClickGetBtn, this});
  }

  void refresh() override { draw(true); }
  // Until the answer comes the days and their prizes can be seen, but as days still ahead and
  // without buttons, so that nobody acts on an old state.
  bool showWaiting() override {
    draw(false);
    return true;
  }
  virtual void draw(bool isTold) {  // what he has had
    // These names are bound by the order of the fields in LoginAward. Moving a field there changes
    // what they mean here.
    const auto& [begin, end, inARow, today, data] = award();
    constexpr int64_t DAY = 86400;
    const int64_t now = GetServerTime() - 1;                        // at midnight itself it is still yesterday's
    // An award begun on day 10 is in its third day on day 12: 12 - 10 + 1 = 3. Because of the
    // second taken off now, the very midnight that begins day 13 still gives 3.
    const int64_t running = serverDay(now) - serverDay(begin) + 1;  // days, begun ones too
    // The time that is handed over is what remains of the day of now: at 23:50:00 that is 86400 -
    // 85800 = 600 seconds.
    askAfter(byTheClock(now, DAY - secondOf(Engine::current().clock.local(now))));
    const std::tm last = onDevice(end);
    // The years of tm count from 1900 and its months from 0, so 124 and 0 are written as 2024/01.
    const std::string until = format("%04d/%02d/%02d %02d:%02d:%02d", last.tm_year + 1900, last.tm_mon + 1,
                                     last.tm_mday, last.tm_hour, last.tm_min, last.tm_sec);
    // Without days, a beginning or an end there is nothing to say about the time, and the line
    // stays empty.
    elem("over").setTitle(data.empty() || !begin || !end ? "" : Localize_cns(words().over, until, running));
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns(words().tips),
                 {.defalut_font = inARow ? "ht_18_lc" : "ht_20_lc", .default_color = "oldlace"});
    AddRdContent(elem<RichDisplayer>("sign"), inARow ? Localize_cns("SIGN_TIPS") : "",
                 {.defalut_font = "ht_16_lc", .default_color = "oldlace"});
    elem("sign_band").setVisible(inARow);
    std::vector<Day> all;
    // Each day is copied, as its state may be changed below while the award itself must keep it.
    for (LoginAward::Day day : data) {
      // The number counts from 1 and the entries of data from 0, so data[number] is the following
      // day: for day 3 it is day 4. After the last day there is no such entry, and the size is
      // tested before it is read.
      const int number = int(all.size()) + 1;
      if (!isTold) day.state = LOGIN_DAY_AHEAD;
      // Whoever begins again may have had tomorrow's prize.
      const bool waits = size_t(number) < data.size() && data[size_t(number)].state != LOGIN_DAY_TAKEN;
      // Before the answer no day is open, and since its state was set to ahead, none has a word
      // about tomorrow either. That word also needs the award to count days in a row, today's
      // prize to be taken and tomorrow's to be left.
      all.push_back({number, day, isTold && award().waits(number),
                     inARow && number == today && day.state == LOGIN_DAY_TAKEN && waits});
    }
    days.show(std::move(all));
  }

  void fillDay(ElemList& elems, const Day& day) {
    const auto& [prizes, forVip, state] = day.data;
    // The height is set in both cases: 156, or 206 with the word about tomorrow.
    elems.get("").setSize(600, ROW + (day.isFollowed ? TIP : 0));
    elems.get("title").setTitle(Localize_cns(words().day, day.number));
    elems.get("how").setTitle(words().how ? Localize_cns(words().how) : "");
    elems.get<IconRow<ItemIcon>>("prizes").show(prizes, [](ItemIcon& icon, const Prize& prize) {
      icon.show(prize);
      icon.setCount(std::to_string(prize.count));
    });
    // There may be fewer entries than labels; a missing one counts as 0 and hides its label.
    for (int i = 0; i < MOST_PRIZES; ++i) elems.get("vip", i).setVisible(entryOr(forVip, i, 0) == 1);
    elems.get("get_btn").setVisible(day.isOpen);
    elems.get("missed").setVisible(state == LOGIN_DAY_MISSED);
    // The mark lies where the button and the word for a missed day are, so it is shown only when
    // neither of them is.
    elems.get("mark").setVisible(!day.isOpen && state != LOGIN_DAY_MISSED);
    elems.get("mark").setImage(state == LOGIN_DAY_TAKEN ? "chengJiuWanCheng" : "weiDaCheng");
    elems.get("tomorrow").setVisible(day.isFollowed);
  }

  RecordList<Day> days;
};

struct LoginAwardFrame final : DayPrizesWnd {
  const LoginAward& award() const override { return LoginAwards::getInstance().login; }
  Words words() const override {
    return {"ACTIVITY_LOGIN_OVER_TIME", "ACTIVITY_LOGIN_TIPS",
            award().inARow ? "DAY_CONTINUOUS_LOGIN" : "THE_DAY_LOGIN", nullptr, 7};
  }

  void onLoad() override {
    DayPrizesWnd::onLoad();
    elem("note").setTitle("#GANTANHAO " + Localize_cns("ACTIVITY_UPDATE_DATE"));
    refreshOn(CONTINUOUS_LOGIN_PRIZE_UPDATE);
  }
  void onShow() override {
    // Put back before the base shows the window, so that the list goes to the current day at each
    // opening. Later draws on the same day leave it where the player has moved it.
    today = 0;
    DayPrizesWnd::onShow();
  }
  void draw(bool isTold) override {
    DayPrizesWnd::draw(isTold);
    const bool hasBand = award().inARow;  // below both lines
    // With the band at 104 both lines move up, by 8 and by 12, to stay clear of it.
    elem("over").setPos(176, hasBand ? 26 : 34);
    elem("tips").setPos(176, hasBand ? 54 : 66);
    elem("now").setTitle(award().curDayIndex ? Localize_cns("ACTIVITY_NOW_TIME", award().curDayIndex) : "");
    // The list moves only when the day changes. Day 4 lies at 3 * (156 + 6) = 486. Day 1 is at the
    // top, and max keeps a day of 0 from giving a negative offset.
    if (becomes(today, award().curDayIndex))
      elem<Scroll>("scroll").setOffset(float(std::max(today, 1) - 1) * (ROW + GAP));
  }
  void askServer() override { Send<C2G_CONTINUOUS_LOGIN_GET_DATA>(); }
  // The request names the day of the row that was touched; the one for coming back carries no day.
  void onClickGetBtn(const Day& day) override { Send<C2G_CONTINUOUS_LOGIN_GET_PRIZE>({day.number}); }

  int today = 0;  // to which the list has gone
};

struct PlayerReturnRewardFrame final : DayPrizesWnd {
  const LoginAward& award() const override { return LoginAwards::getInstance().comeback; }
  // The words are filled by position. Here how is given, so every row has a hint beside its title,
  // which LoginAwardFrame leaves out.
  Words words() const override {
    return {"RETURN_OVER_DATE", "RETURN_DIALOG_CONTENT", "DAY_RETURN", "RETURN_LOGIN_CAN_GET", 14};
  }

  void onLoad() override {
    DayPrizesWnd::onLoad();
    refreshOn(PLAYER_RETURN_PRIZE_UPDATE);
  }
  void askServer() override { Send<C2G_PLAYER_RETURN_GET_DATA>(); }
  void onClickGetBtn(const Day&) override { Send<C2G_PLAYER_RETURN_GET_PRIZE>(); }
};

REGISTER_WND(LoginAwardFrame);
REGISTER_WND(PlayerReturnRewardFrame);
const RegisterMenuButton LOGINS({.menu = "SecondMenuFrame",
                                 .name = "logins",
                                 .titleKey = "MENU_LOGINS",
                                 .image = "shu_logins",
                                 .order = 20,
                                 .window = "LoginAwardFrame",
                                 .tips = LOGIN_AWARD_TIPS});
// Whoever has been away for long finds a welcome.
const RegisterMapOffer WELCOME({.key = "playerReturn",
                                .button = "return_push_bg",
                                .image = "huiGuiAN",
                                .priority = 11,
                                .isOpen = [] { return !LoginAwards::getInstance().comeback.data.empty(); },
                                .window = "PlayerReturnRewardFrame",
                                .inEveryMode = true,
                                .isDue = [] { return LoginAwards::getInstance().comeback.waits(); }});

}  // namespace
