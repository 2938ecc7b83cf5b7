// What each VIP level lets a player do, and how far it is to the next one.

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/vip/VipSystem.h"
#include "rules/Arena.h"
#include "rules/BossEvents.h"
#include "rules/ChaosWorld.h"
#include "rules/FortuneCat.h"
#include "rules/Ladder.h"
#include "rules/SkyTower.h"
#include "rules/Welfare.h"
#include "rules/battle/CampaignConfig.h"

namespace {

// The height of a row's name line, of one line of rights, and of the space beneath them.
constexpr float HEAD = 52, LINE = 26, FOOT = 12;

// Rights that begin at one fixed level. Those that grow with the level are worked out in rightsOf.
constexpr struct {
  int level;
  const char* textKey;
} RIGHTS[] = {{CARD_DRAW_VIP_LEVEL, "VIP_RIGHT_CARDS"},     {AUTO_FROM_VIP, "VIP_RIGHT_BOSSES"},
              {FUND_VIP_LEVEL, "VIP_RIGHT_FUNDS"},          {opLadder::buysFromVip, "VIP_RIGHT_LEAGUE"},
              {SWEEP_FREE_VIP, "VIP_RIGHT_SWEEP"},          {VIP_OF_BIG_BAGS, "VIP_RIGHT_DEBRIS"},
              {TOWER_FAST_JUMP_VIP, "VIP_RIGHT_TOWER_JUMP"}};

// What is new at a level.
std::vector<std::string> rightsOf(int level) {
  std::vector<std::string> rights;
  // The level must match exactly, so a right is named where it begins and not again at the levels
  // above.
  for (const auto& [from, textKey] : RIGHTS)
    if (from == level) rights.push_back(Localize_cns(textKey));
  // Adds a line only if the value is higher than at the level before, and names the new total, not
  // the gain: from 3 to 5 it says 5. Since it looks one level back, rightsOf is meant for levels
  // from 1 on.
  const auto grows = [&](const char* textKey, int now, int before) {
    if (now > before) rights.push_back(Localize_cns(textKey, now));
  };
  grows("VIP_RIGHT_ARENA", arenaFightsForSale(level), arenaFightsForSale(level - 1));
  grows("VIP_RIGHT_TOWER", towerResets(level), towerResets(level - 1));
  // Seconds are compared as whole minutes, because that is what the text names. A step from 3600
  // to 3630 seconds is 60 minutes both times and adds no line.
  grows("VIP_RIGHT_CHAOS", (configRobber::autoSeconds + robberHook(level)) / 60,
        (configRobber::autoSeconds + robberHook(level - 1)) / 60);
  for (const CatTier& tier : catTiers())
    if (tier.vip == level) rights.push_back(Localize_cns("VIP_RIGHT_CAT", tier.most));
  return rights;
}

// Shows the hero's progress to the next level above a list of the levels with what is new at each.
// The hero's data feed both, so a change to them redraws the whole window.
struct VipFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("VIP_TITLE", Layer::Top);
    CreateElem({
        richText("next", {20, 76, 600, 34}),
        panel("bar_bg", "zhiTiao", {60, 116, 520, 28}),
        picture("bar", "jinDuTiaoNei", {64, 120, 512, 20}),
        scroll("levels", {14, 160, 612, 690}),
        button("go", "anNiu2_default", {200, 864, 240, 78}, &VipFrame::onGo).says("GO_TO_RECHARGE"),
    });
    elem<RichDisplayer>("next").setCentred(true, true);
    levels.create(elem<Scroll>("levels"), {.row = {600, HEAD}, .gap = 8, .ownHeights = true},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 600, HEAD}),
                      label("name", "ht_24_lc_stroke", {20, 8, 200, 36}),
                      label("needed", "ht_18_rc", {260, 8, 320, 36}).colour("navajowhite"),
                      richText("rights", {20, HEAD, 560, LINE}),
                  },
                  {&VipFrame::fillLevel, this});
    refreshOn(HERO_INFO_UPDATE);
  }

  void refresh() override {
    const int level = VipSystem::GetVipLevel(), bought = int(GetHeroProperty(HERO_BOUGHT));
    // At the highest level there is no next one, so the bar stays on the last step and VIP_LEVELS
    // is not read beyond its end.
    const int next = std::min(level + 1, TOP_VIP);
    AddRdContent(elem<RichDisplayer>("next"), vipProgress(), {.defalut_font = "ht_22_cc"});
    // The bar covers just the step between two levels. With thresholds of 100 and 300 and 150
    // bought, it shows 50 of 200.
    setBar(*elem("bar").draws().front(), bought - VIP_LEVELS[next - 1], VIP_LEVELS[next] - VIP_LEVELS[next - 1]);
    std::vector<int> all;
    // Level 0 has no row, as there is nothing to tell about it.
    for (int i = 1; i <= TOP_VIP; ++i) all.push_back(i);
    levels.show(std::move(all));
  }

  // Fills the row of one level and makes it as high as its rights need, one line for each.
  void fillLevel(ElemList& row, const int& level) {
    std::string text;
    const auto rights = rightsOf(level);
    for (const std::string& right : rights) text += (text.empty() ? "" : "#br") + right;
    const bool isReached = VipSystem::GetVipLevel() >= level;
    // A level without new rights still needs one line, for the text about the badge. Three rights
    // take 78, which makes the row 52 + 78 + 12 = 142 high.
    const float high = LINE * float(std::max<size_t>(rights.size(), 1));
    row.get("").setSize(600, HEAD + high + FOOT);
    row.get("bg").setSize(600, HEAD + high + FOOT);
    row.get("rights").setSize(560, high);
    row.get("name").setTitle(VipSystem::getVipLevelName(level));
    row.get("name").setTitleColour(colourNamed(isReached ? "lime" : "gold"));
    row.get("needed").setTitle(Localize_cns("VIP_NEEDS", VIP_LEVELS[level]));
    AddRdContent(row.get<RichDisplayer>("rights"), text.empty() ? Localize_cns("VIP_RIGHT_BADGE") : text,
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }

  void onGo() {
    // This window lies on the top layer, so it is closed before the pay window opens.
    hideWnd();
    showPayFrame();
  }

  RecordList<int> levels;
};

REGISTER_WND(VipFrame, {.mode = LOAD_RECYCLE});

}  // namespace
