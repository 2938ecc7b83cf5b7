// The mines that the hero has lost, and who is there now.

#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Relic/MyRelicFrame.h"
#include "game/logic/ui/Relic/RelicDefendRecordFrame.h"
#include "game/logic/ui/Relic/RelicFriendHelpFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// Used both for drawing the name and for measuring it in fillRow(); with two different fonts the
// button would not fit its words.
constexpr const char* LINE = "ht_24_lc";
constexpr float EDGES = 24;  // beside a button's words

// Each row is a LostRelic from Relic::lostRelics(). A row is tall while its mine can be won back
// for a prize and low otherwise, and the timer lets it shrink when the offer ends.
struct RelicDefendListFrame final : SlideWnd {
  void onLoad() override {
    constexpr float PLAIN = 65, WITH_PRIZE = 180;
    asksEvery = 301;
    buildScreen("RELIC_TIPS8", Layer::Modal);
    CreateElem(
        {scroll("scroll", {20, 76, 600, 710}),
         richLabel("tips", "ht_20_cc", {20, 796, 600, 40}).says("RELIC_TIPS16").colour("navajowhite").untouched()});
    // The height is asked for each record by the same revengeFor() that fillRow() uses, so the
    // room for the prize and the prize itself come and go together.
    losses.create(
        elem<Scroll>("scroll"),
        {.row = {600, PLAIN},
         .gap = 0,
         .hasGuest = false,
         .height =
             [this](int number) { return Relic::revengeFor(losses.records()[size_t(number)]) ? WITH_PRIZE : PLAIN; }},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 600, WITH_PRIZE}),
            button("taker", "", {16, 12, 0, 40}).inFont(LINE),
            label("where", LINE, {0, 12, 160, 40}).untouched(),
            button("send", "anNiu4_default", {452, 5, 136, 54}).says("CHAT_SEND"),
            control<ItemIcon>("prize", {24, 76, 90, 90}),
            label("time", "ht_20_lc", {136, 104, 420, 34}).colour("gold").untouched(),
        },
        {&RelicDefendListFrame::fillRow, this});
    losses.on("taker", {&RelicDefendListFrame::onClickTaker, this});
    // A force of 0 marks a loss without details of the fight, and then a tap on the row does
    // nothing.
    losses.on("bg", {[](const LostRelic& lost) {
                       if (lost.force) showRelicDefendRecordFrame(lost);  // other servers do not tell who fought
                     },
                     this});
    losses.on("send", {&RelicDefendListFrame::onSend, this});
    whileShown(RELIC_PLAYER_FOUND, &RelicDefendListFrame::onFound);
    refreshOn(HERO_INFO_UPDATE, RELIC_ONE_REFRESH);
  }
  void askServer() override {
    // One request for each lost mine; their news comes back as RELIC_ONE_REFRESH and redraws the
    // list.
    for (const LostRelic& lost : Relic::lostRelics()) Relic::sendMsgOneRelicInfo(lost.place);
  }
  // If the thief no longer holds the mine, its screen opens at once. Otherwise the server is asked
  // by the thief's id, and the window opens in onFound() when RELIC_PLAYER_FOUND names a place.
  void onClickTaker(const LostRelic& lost) {
    GetActivity<Relic>().withoutThief(lost) ? showMyRelicFrame(lost.place)
                                            : Relic::sendMsgToGetPlayerRelicInfo(lost.roleId);
  }
  void onSend(const LostRelic& lost) { showRelicFriendHelpFrame(lost.place); }
  void onFound(const RelicPlace& place) { showMyRelicFrame(place); }

  void onShow() override {
    SlideWnd::onShow();
    // Each tick redraws the whole list, which also moves the clocks of the offers on.
    tick.start(1000, {[this] { refresh(); }, this});  // what nobody can win back any more goes
  }
  void onHide() override {
    tick.stop();
    SlideWnd::onHide();
  }
  void refresh() override { losses.show(Relic::lostRelics()); }

  void fillRow(ElemList& row, const LostRelic& lost) {
    const auto revenge = Relic::revengeFor(lost);
    // The rows have no gap, so the background stays 2 lower than its row, 178 of 180 or 63 of 65,
    // which leaves a line between them.
    row.get("bg").setSize(600, revenge ? 178 : 63);
    // Null while the thief still has the mine, and then his name from the record is shown.
    // Otherwise it is the present holder's name, or the text for monsters.
    const RelicMineRecord* mine = GetActivity<Relic>().withoutThief(lost);
    const std::string name = !mine            ? lost.name
                             : mine->isHeld() ? mine->playerInfo.name
                                              : Localize_cns("MY_RELIC_TEXT9");
    row.get("taker").setTitle(name);
    Fonts& fonts = Engine::current().fonts;
    // The button is as wide as the name and its edges, and the place follows right behind. A name
    // 100 wide gives 124, so the place starts at 16 + 124 = 140; the size must therefore be set
    // before the position below.
    row.get("taker").setSize(fonts.width(fonts.named(LINE), name) + EDGES, 40);
    row.get("where").setPos(row.get("taker").x() + row.get("taker").w(), 12);
    row.get("where").setTitle(Localize_cns("RELIC_TIPS9", lost.place.relicAreaID, lost.place.relicID));
    row.get("taker").setTitleColour(colourNamed("cyan"));
    // Set both ways, because the same row may have shown a prize a second ago.
    row.get("prize").setVisible(revenge.has_value());
    row.get("time").setVisible(revenge.has_value());
    if (!revenge) return;
    showWithCount(row.get<ItemIcon>("prize"), revenge->prize);
    row.get("time").setTitle(Localize_cns("RELIC_TIPS17", clockOf(revenge->until - GetServerTime())));
  }

  RecordList<LostRelic> losses;
  TimerOwner tick;
};
REGISTER_WND(RelicDefendListFrame);

// How the hero has lost a mine.
struct RelicDefendRecordFrame final : BaseWnd {
  void show(const LostRelic& record) {
    lost = record;
    showWnd();
  }
  // A record without a player's id has nobody to show.
  bool hasSubject() const override { return lost.roleId; }

  void onLoad() override {
    buildScreen("RELIC_TIPS10", {.layer = Layer::Modal, .size = {640, 600}});
    CreateElem({
        panel("fighter", "wuPinhengTiao", {64, 84, 512, 150}).repeated(2, 1, {0, 190}),
        picture("mark", "sheng", {14, 28, 92, 92}).in("fighter"),
        control<UIPetIconBox>("head", {122, 24, 100, 100}).in("fighter").untouched(),
        label("name", "ht_24_lc_stroke", {242, 18, 260, 36}).fits().in("fighter"),
        label("level", "ht_20_lc", {242, 58, 260, 30}).in("fighter").colour("navajowhite"),
        label("force", "ht_20_lc", {242, 92, 260, 30}).in("fighter").colour("gold"),
        picture("versus", "VS", {270, 236, 100, 36}),
        label("tired", "ht_20_cc", {20, 432, 600, 34}).says("RELIC_HELP_TEXT9").colour("navajowhite"),
    });
    // Both rows start with the winner's mark; the second one, the hero's, gets the loser's.
    elem("mark", 1).setImage("bai");
    // The banner hangs on the root and not on this window, so it neither shows, hides nor goes
    // away with it: onShow(), onHide() and onUnLoad() must each see to it.
    Frame& above = Engine::current().gui.root().add<Frame>("DefendRecordresultFrame");
    above.setSize(260, 120);
    above.setAnchor({0.5f, 0.5f}, {0.5f, 0.5f}, {0, -370});
    above.setLayer(Layer::Effect);
    // Taps go through to what lies beneath.
    above.setTouches(TOUCH_NONE);
    above.setVisible(false);
    CreateWidgetImagePtr(above, "shiBai");
    banner = &above;
  }
  void onUnLoad() override { ReleaseWindow(*banner); }
  void onShow() override {
    BaseWnd::onShow();
    banner->setVisible(true);
  }
  void onHide() override {
    banner->setVisible(false);
    BaseWnd::onHide();
  }
  void refresh() override {
    // Fills one side, so both rows are drawn in the same way.
    const auto fill = [this](int row, int64_t id, int body, const std::string& name, int64_t level, int force) {
      elem<UIPetIconBox>("head", row).setPersonIcon(id, body);
      elem("name", row).setTitle(name);
      elem("level", row).setTitle(levelText(level));
      elem("force", row).setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", force));
    };
    fill(0, lost.roleId, lost.body, lost.name, lost.level, lost.force);
    // The hero's look and force are those of the fight, from the record, while his name and level
    // are today's.
    fill(1, GetHeroProperty(HERO_ID), lost.ownBody, GetHeroProperty(HERO_NAME), GetHeroProperty(HERO_LEVEL),
         lost.ownForce);
    // With 5000 against 4200 the hero was the stronger one, and the line appears; with equal
    // forces it stays hidden.
    elem("tired").setVisible(lost.ownForce > lost.force);  // or nobody would know why the stronger one has lost
  }
  LostRelic lost;
  Ref<Frame> banner;  // over whatever else is shown
};
REGISTER_WND(RelicDefendRecordFrame);

}  // namespace

void showRelicDefendRecordFrame(const LostRelic& lost) { windowOf<RelicDefendRecordFrame>().show(lost); }
