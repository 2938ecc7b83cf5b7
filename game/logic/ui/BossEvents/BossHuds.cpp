// Over the map of each event with a common enemy: how it stands.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "rules/Tables.h"

namespace {

// The great dragon never falls: what counts is who hurts it most.
struct BossSKillFrame final : BossHud {
  BossSKillFrame() : BossHud(WORLD_BOSS) {}
  void onLoad() override {
    // Without sellsAtOnce the revive box has no price line, and its button opens a window instead
    // of sending the request. The time label is this window's own because the inherited
    // inspiredText() shows the level alone.
    build({.embattle = "BUTTON_TIAOZHENGZHENRONG", .sellsAtOnce = false},
          {label("guwu_time", "ht_18_cc_stroke", {215, 728, 200, 28}).colour("lime").onPanel("heiDi").untouched()});
  }
  std::string bestText(const BossRank& rank, int place) const override {
    // The thousands are cut, not rounded: 1999 damage reads "1K". The share is of the damage done
    // by all, and the name is escaped because the row becomes part of a rich text with its own
    // markup.
    return Localize_cns("FINAL_BOSS_RANK", place, XmlConverter::escape(rank.name),
                        format("%dK(%s)", rank.damage / 1000, shareText(rank.damage, state().allDamage)));
  }
  void tick() override {
    BossHud::tick();
    // The seconds serve as a yes or no here: at 0 the label disappears instead of standing at
    // zero.
    elem("guwu_time").setVisible(inspiredFor());
    elem("guwu_time").setTitle(clockText(inspiredFor()) + Localize_cns("FINAL_BOSS_TIPS5"));
  }
};
REGISTER_WND(BossSKillFrame);

// At the foot of the screen: what the hero has done to the dragon. Like all that stays over the map it is on the bottom
// layer, for what lies higher counts as open, and the client would not fight by itself.
struct BossHPFrame final : HudWnd {
  // The last place shown as a number: 100 is still told, 101 gets the same text as no rank at all.
  static constexpr int LAST_TOLD = 100;  // place
  static const FinalBoss& boss() { return GetActivity<FinalBoss>(); }
  bool hasSubject() const override { return boss().isInside(); }
  void onLoad() override {
    buildHud({
        bottomStrip().on(MOUSE_UP, &BossHPFrame::onClickFind),
        control<UIPetIconBox>("image", {14, 844, 106, 106}).on(MOUSE_UP, &BossHPFrame::onClickFind),
        panel("hp", "jinDuTiao", {136, 844, 490, 24}).untouched(),
        label("boss_hp", "ht_16_cc_stroke", {136, 844, 490, 24}).says("MOST").untouched(),
        label("harm", "ht_20_lc_stroke", {140, 870, 480, 28}).untouched(),
        label("rank", "ht_20_lc_stroke", {140, 898, 480, 28}).colour("gold").untouched(),
        label("fights", "ht_20_lc_stroke", {140, 926, 480, 28}).colour("lime").untouched(),
    });
    // The bar is made once and refresh() never touches it, nor the "MOST" written over it, since
    // this enemy's health does not fall.
    CreateNormalImagePtr(elem("hp"), "moNvXurTiao");
    elem<UIPetIconBox>("image").setPetIcon(GREAT_DRAGON, PetIconType::MONSTER);
    refreshOn(BOSS_EVENT_UPDATE, HERO_INFO_UPDATE);
  }
  void refresh() override {
    const G2C_BOSS_EVENT& state = *boss().state;
    // The two ends are written plainly, "0%" and "100%", where shareText() would add two decimals.
    // Damage above the total also reads "100%", never more. In between, 125 of 1000 gives
    // "12.50%".
    const std::string share = !state.damage                     ? "0%"
                              : state.damage >= state.allDamage ? "100%"
                                                                : shareText(state.damage, state.allDamage);
    elem("harm").setTitle(Localize_cns("MY_KILL_HARM") + format("%d(%s)", state.damage, share));
    elem("rank").setTitle(state.rank && state.rank <= LAST_TOLD
                              ? Localize_cns("CHAMPION_MY_RANK_TITLE1") + std::to_string(state.rank)
                              : Localize_cns("FINALBOSSLABEL"));
    elem("fights").setTitle(Localize_cns("FINALBOSSLABEL3", format("%d/%d", boss().fights(), DRAGON_FIGHTS)));
  }
  void onClickFind() { boss().findBoss(); }
};
REGISTER_WND(BossHPFrame);

// The way out for the dragon, which BossHud::build() leaves out for WORLD_BOSS. It asks first, but
// unlike BossHud::onClickReturn() it neither stops nor freezes the hero while the question is
// open, so a refusal has nothing to restore.
struct FinalBossLeaveButtonFrame final : HudWnd {
  bool hasSubject() const override { return GetActivity<FinalBoss>().isInside(); }
  void onLoad() override { buildHud({wayOut(&FinalBossLeaveButtonFrame::onClickReturn)}); }
  void onClickReturn() {
    MsgSystem::ConfirmDialog(Localize_cns("FINAL_BOSS_GUANBIQUEDING"), {[](bool yes) {
                                                                          if (yes) leaveBossEvent(WORLD_BOSS);
                                                                        },
                                                                        this});
  }
};
REGISTER_WND(FinalBossLeaveButtonFrame);

// A monster after the other marches on the town.
struct MonAggressFrame final : BossHud {
  // The length in pixels that the marching picture covers. The goal stands at 0, so a march of 100
  // puts the picture at 330, 50 at 165, and 0 on the goal itself.
  static constexpr float ROAD = 330;
  static constexpr int TURN_MS = 5000;
  MonAggressFrame() : BossHud(MONSTER_SIEGE) {}

  void onLoad() override {
    build({.embattle = "WARFARE_ZHANDOUZHUNBEI", .autoFight = "HUNDUNSHIJIE33", .restore = "FINAL_BOSS_TIPS2"},
          {
              bottomStrip(),
              panel("boss_bar_bg", "mw_jindu_1", {110, 178, 414, 22}).untouched(),
              picture("halo", "mw_jindu_2", {0, -60, 93, 93}).in("boss_bar_bg").untouched(),
              picture("goal", "mw_jindu_3", {0, -60, 93, 93}).in("boss_bar_bg").untouched(),
              picture("march", "mw_jindu_4", {ROAD, -60, 93, 93}).in("boss_bar_bg").untouched(),
              panel("next_bg", "heiDi", {0, 712, 640, 42}).untouched(),
              label("next_update_time", "ht_22_cc_stroke", {0, 712, 640, 42}).colour("gold").untouched(),
              control<UIPetIconBox>("image", {12, 848, 96, 96}).on(MOUSE_UP, &MonAggressFrame::onClickBoss),
              panel("hp", "jinDuTiao", {124, 846, 330, 26}),
              label("boss_hp", "ht_18_cc_stroke", {124, 846, 330, 26}),
              label("my_rank", "ht_20_lc_stroke", {124, 880, 200, 30}).fits().colour("gold"),
              label("end_time", "ht_20_lc_stroke", {330, 880, 216, 30}).fits().colour("lime"),
              label("my_score_title", "ht_20_lc_stroke", {124, 916, 150, 30}).fits().says("MONAGGRESS_WODEDEFEN"),
              label("my_score", "ht_20_lc_stroke", {280, 916, 266, 30}),
              picture("buff_icon", "", {470, 842, 34, 34}).untouched(),
              label("buff", "ht_18_lc_stroke", {510, 844, 126, 30}).colour("lime").untouched(),
          });
    // Both handles are made here once and used later without a check: health by refresh(), spin by
    // onShow() and onHide(). Loading therefore has to come before any of these.
    health = CreateNormalImagePtr(elem("hp"), "moNvXurTiao");
    spin = make<SpinAction>(elem("halo"), TURN_MS);
  }
  void onShow() override {
    BossHud::onShow();
    spin->run();
  }
  void onHide() override {
    // Pairs with run() in onShow(), so the halo turns only while the window is shown.
    spin->stop();
    BossHud::onHide();
  }

  // The maxHp test keeps a state that is still all zeros from passing for a victory.
  bool isOver() const { return !state().next && state().maxHp && !state().hp; }  // the last one has fallen

  void refresh() override {
    BossHud::refresh();
    // Needs the rows that BossHud::refresh() has just written, so it cannot move above that call.
    elem<RichDisplayer>("rank_rd").showLastRow();
    // A round without a row in the table keeps the former head and the former boss, so picture and
    // click still belong together.
    if (const auto* row =
            findBy(tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv"), &MonAggressBoss::Id, state().round)) {
      elem<UIPetIconBox>("image").setPetIcon(row->icon, PetIconType::MONSTER);
      boss = row->Id;
    }
    // The road is hidden between two monsters and after the last one, when nobody is marching.
    elem("boss_bar_bg").setVisible(!state().next && !isOver());
    elem("march").setPos(ROAD * float(state().march) / 100, -60);
    showBuff();
    setBar(*health, double(state().hp), double(state().maxHp));
    elem("boss_hp").setTitle(format("%d/%d", state().hp, state().maxHp));
    elem("my_rank").setTitle(state().rank ? Localize_cns("MONAGGRESS_WODEPAIMING") + std::to_string(state().rank)
                                          : Localize_cns("FINALBOSSLABEL"));
    // The hero's share is of the damage done by all, while bestText() divides by the monster's
    // full health, so the two percentages have different bases.
    elem("my_score").setTitle(format("%d(%s)", state().damage, cutShare(state().damage, state().allDamage)));
  }
  // A share in per cent, cut to two digits behind the point, or fewer where there are no more: "12.5%".
  static std::string cutShare(int64_t part, int64_t all) {
    // Whole hundredths of a per cent, cut by integer division. The product with 10000 has to fit
    // into 64 bits, which holds for parts up to about 9.2e14. A total of 0 gives 0 instead of a
    // division by zero.
    const int64_t hundredths = all > 0 ? part * 10000 / all : 0;
    std::string text = format("%d.%02d", hundredths / 100, hundredths % 100);
    // Multiplying back shows whether anything was cut. 1 of 3 gives 3333, and 9999 is not 10000,
    // so "33.33%" keeps both digits. 1 of 8 gives exactly 1250, so "12.50" goes on to lose its
    // last zero and becomes "12.5%".
    if (hundredths * all != part * 10000) return text + "%";
    while (text.ends_with('0')) text.pop_back();
    // Reached with a bare point when both decimals were zeros: "100.00" has become "100." and ends
    // as "100%". The point also stops the loop above from eating the zeros of the whole number.
    if (text.ends_with('.')) text.pop_back();
    return text + "%";
  }
  std::string bestText(const BossRank& rank, int place) const override {  // of the monster alone
    return Localize_cns("FINAL_BOSS_RANK", place, XmlConverter::escape(rank.name),
                        cutShare(rank.damage, state().maxHp));
  }
  // The siege shows no time left for the inspiration, so the second argument is ignored.
  std::string inspiredText(int level, int64_t) const override { return "Lv" + std::to_string(level); }
  void showBuff() {
    struct Buff {
      std::string_view key;  // by which other servers keep it in the hero's record
      const char *word, *icon;
    };
    static constexpr Buff BUFFS[] = {{"", "", ""},
                                     {"att", "FIGHT_ATTACK_TITLE", "DS01_lieShaZhe"},
                                     {"criatt", "MONAGGRESS_BAOJI", "DS03_kuangNu"},
                                     {"hp", "MONAGGRESS_XUELIANG", "DS02_xinYunXing"},
                                     {"double", "", "DS04_xinYunXing"}};
    // The number in the state is the index into BUFFS. A negative one turns into a huge size_t and
    // fails the range check just as one beyond the table does. The order of the rows is therefore
    // part of the protocol and must not change.
    const auto number = size_t(state().buff);
    const Buff* buff = number < std::size(BUFFS) ? &BUFFS[number] : nullptr;
    // Without a number in the state, the buff is looked up by its key in the hero's saved record.
    // A key that is not in the table gives null, and the labels stay as they were.
    if (!number) buff = findBy(BUFFS, &Buff::key, getSaveRecord("monsterSiegeBuff").text());
    if (!buff) return;  // of a newer server
    // A row without an icon hides picture and label together. One with an icon but no word still
    // shows, as plain "BUFF".
    for (const char* part : {"buff_icon", "buff"}) elem(part).setVisible(*buff->icon);
    elem("buff_icon").setImage(buff->icon);
    elem("buff").setTitle((*buff->word ? Localize_cns(buff->word) : "") + "BUFF");
  }
  void tick() override {
    BossHud::tick();
    const int64_t now = GetServerTime(), next = state().next - now;
    // With no next monster due, the line shows the current round or the end. With one due, it
    // shows the countdown. Once that time has passed but the state still names it, the line is
    // hidden until an update comes: next = 1000 shows 60 seconds at 940 and nothing from 1000 on.
    for (const char* part : {"next_bg", "next_update_time"}) elem(part).setVisible(next > 0 || !state().next);
    elem("next_update_time")
        .setTitle(next > 0   ? Localize_cns("MONAGGRESS_XIAYIBOSHUAXIN", minutesText(next))
                  : isOver() ? Localize_cns("SIEGE_OVER")
                             : Localize_cns("MONAGGRESS_DANGQIAN", state().round));
    elem("end_time")  // at once: he comes back from each battle, and has not half an hour each time
        .setTitle(Localize_cns("FINAL_BOSS_TIPS11") + ":  " +
                  clockText(std::max<int64_t>(state().openTime + ConfigMonsterSiege::lasts - now, 0)));
  }
  void onClickBoss() {
    // Before refresh() has found a first row there is no monster to introduce, so the click does
    // nothing.
    if (boss) showMonAggressIntroFrame(boss);
  }

  int boss = 0;  // whose head is shown; 0: nobody's yet
  Ref<Draw> health;
  Own<SpinAction> spin;
};
REGISTER_WND(MonAggressFrame);

constexpr ConfirmFrom CRYPTOLALIS_CONDITION_INSPIRE{"CRYPTOLALIS_CONDITION_INSPIRE"};

// Riddles tell which of the monsters is worth most.
struct CryptolaliaConditionMainFrame final : BossHud {
  // The tiles made for a riddle's answer. Ten of 50 fill 500 of the panel's 530, and refresh()
  // fills no more than these, so an answer in the table should have at most ten parts.
  static constexpr int PIECES = 10;
  CryptolaliaConditionMainFrame() : BossHud(SECRET_LAND) {}

  void onLoad() override {
    build({.embattle = "BUTTON_TITIL_ZHENXING", .restore = "CRYPTOLALIACONDITION_CONTENT9"},
          {
              bottomStrip(),
              panel("info", "tips", {10, 175, 530, 190}),
              label("title", "ht_20_cc_stroke", {10, 8, 510, 32}).in("info").colour("gold"),
              richText("question", {20, 44, 490, 62}).in("info").untouched(),
              picture("piece", "wenHao", {0, 122, 50, 50}).in("info").repeated(PIECES, PIECES, {50, 0}),
              label("word", "ht_18_cc_stroke", {0, 0, 50, 50}).in("piece"),
              label("own", "ht_20_cc_stroke", {10, 850, 620, 34}),
              label("end", "ht_20_cc_stroke", {10, 890, 620, 34}).colour("lime"),
          },
          {"leave_btn", "info"});
    elem<RichDisplayer>("question").setCentred(true, true);
    // Both helpers rearrange elements that build() has made, so they have to follow it.
    setWordsBelowInspiring();
    darkenForRevival();
  }
  // Turns the wide inspire button into a small picture with its two lines below. These are
  // children of the button, so their places count from its corner: (64 - 290) / 2 = -113 centres a
  // label 290 wide under a picture 64 wide.
  void setWordsBelowInspiring() {
    constexpr float SIZE = 64, WORDS = 290;
    Control& sign = elem("guwu");
    sign.setImage("bwdh_buffIcon01");
    sign.setSize(SIZE, SIZE);
    sign.setPos((640 - SIZE) / 2, 712);
    elem("guwu_title").setPos((SIZE - WORDS) / 2, SIZE);
    elem("guwu_lv").setPos((SIZE - WORDS) / 2, SIZE + 28);
  }
  // A beaten hero has nothing else to do here but to wait, to pay or to leave.
  void darkenForRevival() {
    // Created after all the others, so it lies over them, until the revive box and the way out are
    // brought to the front below.
    CreateElem({area("dim", {0, 0, 640, 960})});
    CreateDrawRectPtr(elem("dim"), {0, 0, 0, 140});
    elem("restore_bg").setSize(300, 150);
    // Centred on the screen of 640 by 960: 170 remain on either side of a width of 300, and 405
    // above and below a height of 150. The price and the button are centred in the box likewise,
    // at 50 and 80.
    elem("restore_bg").setPos(170, 405);
    elem("restore_time").setSize(290, 32);
    elem("restore_price").setPos(50, 44);
    elem("restore_btn").setPos(80, 78);
    for (const char* part : {"restore_bg", "leave_btn"}) elem(part).toFront();
  }

  const SecretLandRiddle* riddle() const {  // nothing while none is asked
    const auto& rows = tableRows<SecretLandRiddle>("BossEvents/riddles.csv");
    // The empty table has to be ruled out here, or the remainder below would divide by zero.
    if (state().next || rows.empty()) return nullptr;
    // Whole days since the epoch plus the round, so everyone with the same state and table gets
    // the same riddle, and the next round takes the next row. On day 10 in round 3 with 8 rows, 13
    // % 8 picks row 5.
    return &rows[size_t(state().openTime / 86400 + state().round) % rows.size()];
  }

  void refresh() override {
    BossHud::refresh();
    const SecretLandRiddle* asked = riddle();
    // Without a riddle there are three cases: the round runs but the table is empty, which leaves
    // the question blank; the next round is awaited; or the first has yet to begin.
    AddRdContent(elem<RichDisplayer>("question"),
                 asked               ? asked->question
                 : !state().next     ? ""
                 : state().round > 1 ? Localize_cns("CRYPTOLALIACONDITION_CONTENT16")
                                     : Localize_cns("CRYPTOLALIACONDITION_CONTENT18"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    elem("own").setTitle(
        Localize_cns("CRYPTOLALIACONDITION_CONTENT8", state().rank, state().damage, state().enemies, state().fights));
    if (!asked && !state().next) return;  // a riddle that is not known here leaves the pieces as they were
    const std::vector<std::string> npc = asked ? asked->npc : std::vector<std::string>();
    // Centres the row whatever its length: 4 parts give (530 - 200) / 2 = 165, so the tiles stand
    // at 165, 215, 265 and 315. While the next round is awaited there are no parts, and the loop
    // hides every tile.
    const float left = (elem("info").w() - 50 * float(npc.size())) / 2;
    for (int i = 0; i < PIECES; ++i) {
      // Parts are uncovered from the left: with 2 uncovered, tiles 0 and 1 show their word and the
      // rest the question mark.
      const bool isThere = size_t(i) < npc.size(), isKnown = isThere && i < state().uncovered;
      elem("piece", i).setVisible(isThere);
      elem("piece", i).setPos(left + 50 * float(i), 122);
      elem("piece", i).setImage(isKnown ? "" : "wenHao");
      elem("word", i).setTitle(isKnown ? npc[size_t(i)] : "");
    }
  }
  void tick() override {
    // Has to run first, as it decides whether the revive box is visible, and the dimming below
    // copies that.
    BossHud::tick();
    const int64_t now = GetServerTime(), next = std::max<int64_t>(state().next - now, 0);
    elem("title").setTitle(state().next ? Localize_cns("CRYPTOLALIACONDITION_CONTENT15", minutesText(next))
                           : riddle()   ? Localize_cns("CRYPTOLALIACONDITION_CONTENT7",
                                                       format("%d/%d", state().round, opSecretLandConfig::questions),
                                                       minutesText(std::max<int64_t>(state().roundEnd - now, 0)))
                                        : "");
    // Counts down to the event's own end: at half past eight nobody has an hour left.
    elem("end").setTitle(Localize_cns("FINAL_BOSS_TIPS11") + " " +
                         minutesText(std::max<int64_t>(state().openTime + opSecretLandConfig::lasts - now, 0)));
    elem("dim").setVisible(elem("restore_bg").isVisible());
    elem("guwu").setGrey(isHighest());
  }
  bool isHighest() const { return battle().inspired() >= INSPIRE_LEVELS; }
  std::string inspiredText(int level, int64_t left) const override {
    // With no time left, only the level is shown, in the common wording.
    if (!left) return BossHud::inspiredText(level, left);
    return Localize_cns("CRYPTOLALIACONDITION_CONTENT11",
                        std::to_string(level) + (level < INSPIRE_LEVELS ? "" : "(MAX)"), minutesText(left));
  }
  void onClickInspire() override {
    // Besides telling the player, this keeps the level below INSPIRE_LEVELS for the price lookup,
    // so the rules need one price for each level below it.
    if (isHighest()) return tip("CRYPTOLALIACONDITION_CONTENT17");
    const int level = battle().inspired();
    const std::vector<Prize> price{{DIAMONDS, battle().rules().inspiredBy[size_t(level)]}};
    if (!canPay(price)) return;
    ask(Localize_cns("CRYPTOLALIACONDITION_CONTENT10", price.front().count, INSPIRE_PERCENT),
        CRYPTOLALIS_CONDITION_INSPIRE.at(price.front().count),
        {[this, level] {
           // The level is the one the price was shown for. If it has changed while the question
           // was open, the answer is dropped, and he has to press again to see the new price.
           if (level == battle().inspired()) battle().ask(BOSS_INSPIRE);  // the next one costs more
         },
         this});
  }
};
REGISTER_WND(CryptolaliaConditionMainFrame);

// The newest word to those who fight the dragon, for a moment.
struct FinalBossTipsFrame final : BaseWnd {
  static constexpr int STAYS = 3000;
  // Listens from the start and not just while shown, because this very event is what brings the
  // window up. Hence the init flag at its registration.
  void init() override { RegisterEvent(FINAL_BOSS_TIP, &FinalBossTipsFrame::onRefresh, this); }
  bool hasSubject() const override { return GetActivity<FinalBoss>().isInside(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 50, 0, 120);
    mRootFrame->setLayer(Layer::Effect);
    // The strip lies over the map, and touches on it should still reach what is beneath.
    mRootFrame->setPassesTouches(true);
    CreateElem({panel("bg", "heiDi", {40, 0, 560, 50}), richText("text", {50, 8, 540, 36})});
    elem<RichDisplayer>("text").setCentred(true, true);
    bAutoReshow = false;  // after a battle it is no news any more
    whileShown(BOSS_EVENT_UPDATE, &FinalBossTipsFrame::onState);
  }
  void onState() {
    if (!hasSubject()) hideWnd();  // the hero has left the dragon
  }
  void onRefresh() {
    const std::string& news = GetActivity<FinalBoss>().getTipsContent();
    if (!becomes(last, news) || last.empty()) return hideWnd();  // the player has read these news
    showAnew();
    // showAnew() need not leave the window visible, and then there is nothing to hide later. The
    // time is in milliseconds, so a tip stays for three seconds.
    if (isVisible()) timer.start(STAYS, {[this](double) { hideWnd(); }, this});
  }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("text"), last, {.defalut_font = "ht_20_cc_stroke", .default_color = "gold"});
  }
  void onHide() override {
    // Else a timer left from this tip could hide a later one too early.
    timer.stop();
    BaseWnd::onHide();
  }
  // The tip being shown: refresh() draws from it, and onRefresh() compares each new one against
  // it.
  std::string last;
  TimerOwner timer;
};
REGISTER_WND(FinalBossTipsFrame, {.init = true});

}  // namespace
