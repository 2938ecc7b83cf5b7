/*
 * Offers funds that a hero buys with diamonds within a limited time after his creation and gets
 * back level by level. LevelFunds turns the table into one LevelFund per price, and the list fills
 * a row from each through fillFund. What is bought and what waits to be collected comes from the
 * saved records, so refresh redraws the rows when the hero's data change or the time runs out. One
 * button in each row serves both to buy and to collect, and onInvest picks between them by
 * isBought.
 */
#include <numeric>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

constexpr int LEVELS = 6;  // that a row has room for

struct LevelFund {
  int id = 0;           // its price
  const char* picture;  // none for a fourth
  std::vector<LevelFundConfig> levels;
};

struct LevelFunds : Singleton<LevelFunds> {
  LevelFunds() {
    constexpr const char* PICTURES[] = {"item_40013", "item_10005", "item_40015"};
    for (const auto& [id, levels] : rowsBy(&LevelFundConfig::fund, &LevelFundConfig::level,
                                           tableRows<LevelFundConfig>("Welfare/LevelFundConfig.csv"))) {
      // The picture goes by the order in which the funds are added, not by their id. all.size() is
      // read before the new entry is in, so the first fund gets PICTURES[0] and a fourth an empty
      // name.
      LevelFund& fund =
          all.emplace_back(LevelFund{id, all.size() < std::size(PICTURES) ? PICTURES[all.size()] : "", {}});
      for (const auto& [level, row] : levels) fund.levels.push_back(row);
    }
  }
  std::vector<LevelFund> all;
};

// Counted from the creation of the role, so each hero has an end of his own. At that very second
// timeIsOut is already true.
int64_t endTime() { return RoleSystem::getRoleCreateTime() + FUND_SECONDS; }
bool timeIsOut() { return GetServerTime() >= endTime(); }
bool isBought(int fund) { return contains(getSaveRecord(LEVEL_FUNDS).items(), Value(fund)); }

// Diamonds laid out early, which come back with the hero's levels.
struct InvestmentWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    CreateElem({
        richText("tips", {24, 2, 410, 88}),
        label("limited", "ht_20_cc", {436, 8, 190, 30}).says("ACTIVITY_LIMITED_TIME").colour("lime"),
        label("time", "ht_20_cc", {436, 40, 190, 30}).colour("lime"),
        scroll("funds", {14, 96, 612, 430}),
        richText("bottom_tips", {24, 540, 592, 90}),
    });
    elem<RichDisplayer>("tips").setRowDistance(8);
    elem<RichDisplayer>("bottom_tips").setRowDistance(2);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("INVESTMENT_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    AddRdContent(elem<RichDisplayer>("bottom_tips"), Localize_cns("INVESTMENT_BOTTOM_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    funds.create(elem<Scroll>("funds"), {.row = {604, 136}, .gap = 2, .below = -2},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 604, 136}),
                     picture("icon", "", {12, 34, 76, 76}),
                     label("title", "ht_20_lc_stroke", {100, 4, 340, 28}).colour("gold"),
                     label("gain", "ht_18_cc", {94, 64, 64, 30}).says("GAIN"),
                     button("invest", "anNiu2_default", {474, 38, 122, 66}),
                     rowOf(ANIM_BOX, "invest_glow", {474, 38, 122, 66}).untouched(),
                     panel("cell", "zhiTiao", {160, 34, 150, 30}).repeated(LEVELS, 2, {154, 32}),
                     label("level", "ht_16_lc", {8, 0, 118, 30}).in("cell"),
                     picture("tick", "gou_xiao", {125, 4, 22, 22}).in("cell"),
                     rowOf(ANIM_BOX, "glow", {0, 0, 150, 30}).in("cell").untouched(),
                 },
                 {&InvestmentWindow::fillFund, this});
    funds.on("invest", {&InvestmentWindow::onInvest, this});
    funds.show(LevelFunds::getInstance().all);
    whileShown(HERO_INFO_UPDATE, &InvestmentWindow::onHero);
  }

  // When the time to invest has run out, its last second must not stay in sight.
  void onShow() override {
    countdown.start(endTime(), {[this](int64_t seconds) { elem("time").setTitle(daysLeftText(seconds)); }},
                    {&InvestmentWindow::refresh, this});
  }
  void onHide() override { countdown.stop(); }
  void onHero(const HeroInfoUpdate&) { refresh(); }

  void refresh() override {
    if (timeIsOut()) elem("time").setTitle(Localize_cns("ACTIVITY_IS_OUT"));
    funds.refresh();
  }

  void fillFund(ElemList& elems, const LevelFund& fund) {
    const int back = std::accumulate(fund.levels.begin(), fund.levels.end(), 0,
                                     [](int sum, const LevelFundConfig& level) { return sum + level.rmbGold; });
    const bool bought = isBought(fund.id);
    const Value& due = getSaveRecord(DUE_OF_FUNDS)[std::to_string(fund.id)];
    const bool waits = !due.items().empty();
    elems.get("icon").setImage(fund.picture);
    elems.get("title").setTitle(Localize_cns("INVEST_ITEM", fund.id, back));
    elems.get("invest").setTitle(Localize_cns(bought ? "LINGQU" : "INVEST"));
    // The record of a fund has three states. With no record the button is on, for buying. With
    // levels in the list it is on, for collecting them. With an empty list nothing waits, and it
    // is off until a level is due.
    elems.get("invest").setEnabled(waits || due.isNothing());
    elems.get("invest").setGrey(!bought && refusal());
    glow(elems.get<AnimBox>("invest_glow"), waits);
    // A row has LEVELS cells whatever the fund holds. Those past its last level get a null level,
    // which empties the text and turns off tick and glow.
    for (size_t i = 0; i < LEVELS; ++i) {
      const LevelFundConfig* level = i < fund.levels.size() ? &fund.levels[i] : nullptr;
      const bool isDue = level && contains(due.items(), Value(level->level));
      elems.get("level", i).setTitle(level ? Localize_cns("GAIN_GOLD_LEVEL", level->level, level->rmbGold) : "");
      // The tick for a collected level is worked out: the fund is bought, the hero has reached the
      // level and it is no longer due. With levels 10, 20 and 30, a hero of level 25 and 20 still
      // due, 10 gets the tick, 20 the glow and 30 neither.
      elems.get("tick", i).setVisible(level && bought && !due.isNothing() && !isDue &&
                                      level->level <= GetHeroProperty(HERO_LEVEL));
      glow(elems.get<AnimBox>("glow", i), isDue);
    }
  }

  static const char* refusal() {
    // The grey button and the tip in onInvest both rest on this answer; nullptr means that nothing
    // stands in the way. The time is asked first, so a late hero with too low a VIP level is told
    // about the time.
    return timeIsOut() ? "ACTIVITY_IS_OUT" : VipSystem::GetVipLevel() < FUND_VIP_LEVEL ? "VIP_LEVEL_TOO_LOW" : nullptr;
  }
  void onInvest(const LevelFund& fund) {
    // Must come before the refusals, since rewards of a bought fund may be collected after the
    // time to invest is over. The message names the fund alone, not the levels.
    if (isBought(fund.id)) return Send<C2G_ROLE_LEVEL_FUND_REWARD>({fund.id});
    if (const char* why = refusal()) return tip(why);
    if (!canPay({{DIAMONDS, fund.id}})) return;
    ask(Localize_cns("INVEST_CONFIRM", fund.id), [id = fund.id] { Send<C2G_ROLE_LEVEL_FUND>({id}); });
  }

  static void glow(AnimBox& box, bool on) { on ? box.play("guideFang") : box.stop(); }

  RecordList<LevelFund> funds;
  Countdown countdown{100};
};

const RegisterPage<InvestmentWindow> PAGE(
    {.name = "InvestmentWindow", .titleKey = "INVESTMENT_ACTIVITY", .order = 2, .tips = "welfare_tzjh"});

}  // namespace
