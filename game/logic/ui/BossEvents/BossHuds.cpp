// Over the map of each event with a common enemy: how it stands.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/BossEvents/BossHud.h"
#include "game/logic/ui/BossEvents/MonAggressIntroFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "rules/Tables.h"

namespace {

// The great dragon never falls: what counts is who hurts it most.
struct BossSKillFrame final : BossHud {
  static constexpr int LAST_TOLD = 100;  // place
  BossSKillFrame() : BossHud(WORLD_BOSS) {}
  void onLoad() override {
    build({
        button("find", "anNiu7_default", {14, 862, 110, 72}, &BossSKillFrame::onClickFind)
            .says("FINAL_BOSS_FIND", "ht_20_cc_stroke"),
        label("harm", "ht_20_lc_stroke", {140, 846, 480, 30}),
        label("rank", "ht_20_lc_stroke", {140, 880, 480, 30}).colour("gold"),
        label("fights", "ht_20_lc_stroke", {140, 914, 480, 30}).colour("lime"),
    });
  }
  void refresh() override {
    BossHud::refresh();
    elem("harm").setTitle(Localize_cns("MY_KILL_HARM") + damage());
    elem("rank").setTitle(state().rank && state().rank <= LAST_TOLD
                              ? Localize_cns("CHAMPION_MY_RANK_TITLE1") + std::to_string(state().rank)
                              : Localize_cns("FINALBOSSLABEL"));
    elem("fights").setTitle(Localize_cns("FINALBOSSLABEL3", format("%d/%d", state().fights, DRAGON_FIGHTS)));
  }
  void onClickFind() { battle().findBoss(); }
};
REGISTER_WND(BossSKillFrame);

// A monster after the other marches on the town.
struct MonAggressFrame final : BossHud {
  static constexpr float ROAD = 330, BAR = 380;
  MonAggressFrame() : BossHud(MONSTER_SIEGE) {}

  void onLoad() override {
    build({
        panel("road", "mw_jindu_1", {70, 290, ROAD + 93, 22}).untouched(),
        picture("goal", "mw_jindu_3", {70, 262, 60, 60}).untouched(),
        control<UIPetIconBox>("march", {70, 258, 66, 66}).untouched(),
        panel("buff_bg", "heiDi", {410, 636, 224, 52}).untouched(),
        picture("buff_icon", "", {6, 5, 42, 42}).in("buff_bg").untouched(),
        label("buff", "ht_18_lc_stroke", {54, 10, 166, 32}).in("buff_bg").colour("lime").untouched(),
        panel("next_bg", "heiDi", {60, 700, 520, 44}).untouched(),
        label("next", "ht_22_cc_stroke", {60, 700, 520, 44}).colour("gold").untouched(),
        control<UIPetIconBox>("boss", {12, 848, 96, 96}).on(MOUSE_UP, &MonAggressFrame::onClickBoss),
        panel("hp", "jinDuTiao", {124, 848, BAR, 26}),
        label("hp_text", "ht_18_cc_stroke", {124, 848, BAR, 26}),
        label("rank", "ht_20_lc_stroke", {124, 882, 200, 30}).colour("gold"),
        label("score", "ht_20_lc_stroke", {360, 882, 276, 30}),
        label("end", "ht_20_lc_stroke", {124, 916, 500, 30}).colour("lime"),
    });
    health = CreateNormalImagePtr(elem("hp"), "moNvXurTiao");
  }

  const MonAggressBoss& boss() const {
    const auto& rows = tableRows<MonAggressBoss>("BossEvents/MonAggressBoss.csv");
    return rows.at(size_t(std::clamp(state().round, 1, int(rows.size())) - 1));
  }

  bool isOver() const { return !state().next && state().maxHp && !state().hp; }  // the last one has fallen

  void refresh() override {
    BossHud::refresh();
    for (const char* head : {"boss", "march"}) elem<UIPetIconBox>(head).setPetIcon(boss().icon, PetIconType::MONSTER);
    const bool marches = !state().next && !isOver();
    for (const char* part : {"road", "goal", "march"}) elem(part).setVisible(marches);
    elem("march").setPos(70 + ROAD * float(std::clamp(state().march, 0, 100)) / 100, 258);
    constexpr const char* BUFFS[] = {"", "DS01_lieShaZhe", "DS03_kuangNu", "DS02_xinYunXing", "DS04_xinYunXing"};
    const std::string buff = entryOr(BUFFS, state().buff, "");
    elem("buff_bg").setVisible(!buff.empty());
    if (!buff.empty()) {
      elem("buff_icon").setImage(buff);
      elem("buff").setTitle(Localize_cns("SIEGE_BUFF" + std::to_string(state().buff), SIEGE_BUFF_PERCENT));
    }
    setBar(*health, double(state().hp), double(state().maxHp));
    elem("hp_text").setTitle(shortText(state().hp) + " / " + shortText(state().maxHp));
    elem("rank").setTitle(state().rank ? Localize_cns("MONAGGRESS_WODEPAIMING") + std::to_string(state().rank)
                                       : Localize_cns("FINALBOSSLABEL"));
    elem("score").setTitle(Localize_cns("MONAGGRESS_WODEDEFEN") + damage());
  }
  void tick() override {
    BossHud::tick();
    const int64_t now = GetServerTime(), next = state().next - now;
    elem("next").setTitle(next > 0   ? Localize_cns("MONAGGRESS_XIAYIBOSHUAXIN", minutesText(next))
                          : isOver() ? Localize_cns("SIEGE_OVER")
                                     : Localize_cns("MONAGGRESS_DANGQIAN", state().round));
    elem("end").setTitle(Localize_cns("FINAL_BOSS_TIPS11") + ":  " +
                         clockText(std::max<int64_t>(state().openTime + ConfigMonsterSiege::lasts - now, 0)));
  }
  void onClickBoss() { showMonAggressIntroFrame(boss().Id); }

  Ref<Draw> health;
};
REGISTER_WND(MonAggressFrame);

// Riddles tell which of the monsters is worth most.
struct CryptolaliaConditionMainFrame final : BossHud {
  static constexpr int PIECES = 5;
  CryptolaliaConditionMainFrame() : BossHud(SECRET_LAND) {}

  void onLoad() override {
    build(
        {
            panel("info", "tips", {10, 175, 530, 190}),
            label("title", "ht_20_cc_stroke", {10, 8, 510, 32}).in("info").colour("gold"),
            richText("question", {20, 44, 490, 62}).in("info").untouched(),
            panel("piece", "heiDi", {20, 116, 90, 56}).in("info").repeated(PIECES, PIECES, {98, 0}),
            label("word", "ht_24_cc_stroke", {0, 0, 90, 56}).in("piece"),
            label("own", "ht_20_cc_stroke", {10, 850, 620, 34}),
            label("end", "ht_20_cc_stroke", {10, 890, 620, 34}).colour("lime"),
        },
        {"leave_btn", "info"});
    elem<RichDisplayer>("question").setCentred(true, true);
  }

  const SecretLandRiddle& riddle() const {
    const auto& rows = tableRows<SecretLandRiddle>("BossEvents/riddles.csv");
    return rows[size_t(state().openTime / 86400 + state().round) % rows.size()];
  }

  void refresh() override {
    BossHud::refresh();
    const bool asks = !state().next;
    AddRdContent(elem<RichDisplayer>("question"),
                 asks                ? riddle().question
                 : state().round > 1 ? Localize_cns("CRYPTOLALIACONDITION_CONTENT16")
                                     : Localize_cns("CRYPTOLALIACONDITION_CONTENT18"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    for (int i = 0; i < PIECES; ++i) {
      elem("piece", i).setVisible(asks && size_t(i) < riddle().npc.size());
      elem("word", i).setTitle(size_t(i) < riddle().npc.size() && i < state().uncovered ? riddle().npc[size_t(i)]
                                                                                        : "?");
    }
    elem("own").setTitle(state().fights ? Localize_cns("CRYPTOLALIACONDITION_CONTENT8", state().rank, state().damage,
                                                       state().enemies, state().fights)
                                        : Localize_cns("FINALBOSSLABEL"));
  }
  void tick() override {
    BossHud::tick();
    const int64_t now = GetServerTime(), next = std::max<int64_t>(state().next - now, 0);
    elem("title").setTitle(state().next ? Localize_cns("CRYPTOLALIACONDITION_CONTENT15", minutesText(next))
                                        : Localize_cns("CRYPTOLALIACONDITION_CONTENT7",
                                                       format("%d/%d", state().round, opSecretLandConfig::questions),
                                                       minutesText(std::max<int64_t>(state().roundEnd - now, 0))));
    elem("end").setTitle(Localize_cns("FINAL_BOSS_TIPS11") + " " +
                         minutesText(std::max<int64_t>(state().openTime + opSecretLandConfig::lasts - now, 0)));
  }
};
REGISTER_WND(CryptolaliaConditionMainFrame);

// The newest word to those who fight the dragon, for a moment.
struct FinalBossTipsFrame final : BaseWnd {
  static constexpr int STAYS = 3000;
  void init() override { RegisterEvent(FINAL_BOSS_TIP, &FinalBossTipsFrame::onRefresh, this); }
  bool hasSubject() const override { return GetActivity<FinalBoss>().isInside(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 50, 0, 120);
    mRootFrame->setPassesTouches(true);
    CreateElem({panel("bg", "heiDi", {40, 0, 560, 50}), richText("text", {50, 8, 540, 36})});
    elem<RichDisplayer>("text").setCentred(true, true);
  }
  void onRefresh() { showAnew(); }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("text"), GetActivity<FinalBoss>().getTipsContent(),
                 {.defalut_font = "ht_20_cc_stroke", .default_color = "gold"});
    timer.start(STAYS, {[this](double) { hideWnd(); }, this});
  }
  void onHide() override {
    timer.stop();
    BaseWnd::onHide();
  }
  TimerOwner timer;
};
REGISTER_WND(FinalBossTipsFrame, {.init = true});

}  // namespace
