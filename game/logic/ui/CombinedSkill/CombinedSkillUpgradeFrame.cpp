/*
 * Shows the level, progress and costs of one combined skill, and sends the requests to raise it or
 * to cut short the wait after an attempt. Opening it drops the stored info and asks the server for
 * it anew; until SKILL_STRONG_UPDATE brings the answer, refresh() works with a blank message and
 * keeps the button disabled. refresh() fills costs and the countdown keeps left up to date, and
 * these two decide what a press on the button does.
 */
#include "game/logic/ui/CombinedSkill/CombinedSkillUpgradeFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/battle/Battle.h"

namespace {

constexpr size_t COSTS = 3;
constexpr float NAME = 36;  // stands between an icon and its count
constexpr ConfirmFrom COMBINED_UPGRADE{"COMBINED_UPGRADE"};

struct CombinedSkillUpgradeFrame final : BaseWnd {
  void showUpgradeFrame(int skill, bool viewOnly) {
    // A call while the window is open is ignored, so the skill can't change beneath a display or a
    // question that belongs to the former one.
    if (isVisible()) return;
    skillId = skill;
    showType = viewOnly;
    // Dropped before the request, so that old figures don't pass for present ones while the answer
    // is on its way.
    CombinedSkillSystem::getInstance().dropSkillStrongInfo(skill);
    Send<C2G_ASSIST_SKILL_INFO>({.skillId = skill});
    showWnd();
  }
  // Zero means that no skill has been chosen yet.
  bool hasSubject() const override { return skillId != 0; }

  void onLoad() override {
    buildScreen("COMBINED_TIPS21", Layer::Modal);
    CreateElem({
        panel("card", "tips", {20, 76, 600, 412}),
        picture("icon_frame", "kuang_1", {44, 88, 112, 112}),
        picture("icon", "skill_", {51, 95, 98, 98}),
        label("name", "ht_28_lc_stroke", {180, 96, 410, 44}),
        label("level", "ht_24_lc", {180, 146, 410, 36}).colour("gold"),
        richText("des", {50, 208, 540, 270}),
        label("progress", "ht_24_lc", {40, 500, 300, 36}).says("COMBINED_TIPS22"),
        label("figures", "ht_24_rc", {380, 500, 220, 36}).colour("gold"),
        panel("trough", "jtjz_jzLoadingBg01", {40, 542, 560, 30}),
        picture("bar", "jtjz_jzLoading01", {44, 546, 552, 22}),
        panel("costs", "wuPinhengTiao", {20, 606, 600, 196}),
        button("upgrade_btn", "anNiu2_default", {410, 636, 190, 84}, &CombinedSkillUpgradeFrame::onClickQiangHua),
        label("time", "ht_24_cc", {410, 728, 190, 36}).colour("red"),
        // The first cost stands nearest the button.
        picture("cost_frame", "kuang_1", {284, 616, 104, 104}).repeated(COSTS, COSTS, {-122, 0}),
        control<CostTile>("cost", {290, 622, 92, 92}).repeated(COSTS, COSTS, {-122, 0}),
        label("cost_name", "ht_16_cc_stroke", {276, 722, 120, 26}).repeated(COSTS, COSTS, {-122, 0}),
        label("most", "ht_28_cc_stroke", {40, 676, 560, 60}).says("COMBINED_TIPS26"),
        label("hint", "ht_18_cc", {40, 810, 560, 32}).colour("navajowhite"),
    });
    for (size_t i = 0; i < COSTS; ++i) {
      auto& cost = elem<CostTile>("cost", i);
      cost.isFramed = false;
      cost.back = {"CombinedSkillFrame", classname()};
      cost.also(MOUSE_UP, {[this, &cost] {
                  if (showType && !cost.isEnough()) lackOf(cost.entry()).tell();
                }});
    }
    elem("hint").setTitle(Localize_cns("COMBINED_TIPS23", Battle::ASSISTS_REST / 1000));
    refreshOn(ITEM_UPDATE, SKILL_STRONG_UPDATE);
  }

  void onHide() override {
    // The countdown writes into the window's elements, so it must not go on ticking once the
    // window is hidden.
    wait.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    const SkillSystem& texts = SkillSystem::getInstance();
    const CombinedSkillSystem& system = CombinedSkillSystem::getInstance();
    const G2C_ASSIST_SKILL_INFO* known = system.getSkillStrongInfo(skillId);
    const auto info = known ? *known : G2C_ASSIST_SKILL_INFO{};
    // At level 3, now is the entry for 3 and next the one for 4. now is null until the answer has
    // come; next is null at the top level, which is how the rest of refresh() recognises it.
    const CombinedSkillLevel* now = known ? system.level(skillId, info.level) : nullptr;
    const CombinedSkillLevel* next = system.level(skillId, info.level + 1);
    elem("icon").setImage(texts.getSkillIcon(skillId));
    elem("name").setTitle(texts.getSkillName(skillId));
    elem("level").setTitle("Lv" + std::to_string(info.level));
    std::string des = texts.getSkillDes(skillId);
    if (now) des += usesText(*now);
    if (now && next)
      des += "#br#space#br#space#space#br#space#br#cyan" + XmlConverter::marked(Localize_cns("COMBINED_TIPS30")) +
             "#nor" + usesText(*next);
    AddRdContent(elem<RichDisplayer>("des"), des, {.defalut_font = "ht_24_cc", .default_color = "ublack"});

    // The price of the next level stands in the entry of the present one. The list is empty before
    // the answer and at the top level, which hides the tiles and leaves shortage() nothing to
    // report.
    costs = now && next ? now->costs() : std::vector<Prize>();
    for (size_t i = 0; i < COSTS; ++i) {
      auto& tile = elem<CostTile>("cost", i);
      tile.mayLeave = showType;  // not out of a lineup that is being made
      for (const char* part : {"cost_frame", "cost", "cost_name"}) elem(part, i).setVisible(i < costs.size());
      if (i >= costs.size()) continue;
      tile.setCost(costs[i].entry, costs[i].count);
      showCount(tile, costs[i].count);
      showItemName(elem("cost_name", i), costs[i].entry);
    }
    for (const char* name : {"progress", "figures", "trough", "bar", "upgrade_btn", "time"})
      elem(name).setVisible(next);
    elem("most").setVisible(!next);
    // The rate is held within the bar: 95 with 80 needed is shown as 80/80. While the level is
    // unknown, 100 serves as the full length.
    const int needed = now ? now->levelUpSche : 100, have = std::clamp(info.rate, 0, needed);
    elem("figures").setTitle(std::to_string(have) + "/" + std::to_string(needed));
    setBar(*elem("bar").draws()[0], have, needed);
    elem("upgrade_btn").setEnabled(known);
    // Comes after costs is filled, since the countdown's callback greys the button by refusal(),
    // which reads them.
    setTimeTick(info.endTime);
  }

  // What is short stands out.
  static void showCount(const CostTile& tile, int needed) {
    // The tile's "item_count" child must be a RichDisplayer; with another type the cast to a
    // reference throws.
    auto& line = dynamic_cast<RichDisplayer&>(*tile.child("item_count"));
    const std::string held = XmlConverter::marked(std::to_string(ItemSystem::getInstance().ItemCount(tile.entry())));
    AddRdContent(line, (tile.isEnough() ? "#nor" + held : "#red_33" + held + "#nor") + "/" + std::to_string(needed),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
    // The count moves below the name label. A tile at y 622 is 92 high, so the count starts at 622
    // + 92 + 36 = 750, just under the name, which takes up 722 to 748.
    line.setPos(line.x(), tile.h() + NAME);
    line.setSize(line.w(), line.textSize().h);
  }

  std::string usesText(const CombinedSkillLevel& level) const {
    // A level without uses adds no text. With 3 uses and a growth of 5, the texts receive "+3" and
    // 15; without growth the second part is left out.
    const int uses = level.updateValue.limitUse, growth = SkillSystem::getInstance().getSkillGrowth(skillId);
    if (!uses) return "";
    return "#br" + Localize_cns("COMBINED_TIPS27", "+" + std::to_string(uses)) +
           (growth ? Localize_cns("COMBINED_GROWTH", growth * uses) : "");
  }

  void setTimeTick(int64_t endTime) {
    // The one place that writes left. The time line, the button's title and its grey state change
    // here together, so they agree with what a press will do when the wait ends.
    wait.start(endTime, [this](int64_t seconds) {
      left = seconds;
      elem("time").setTitle(left ? clockText(left) : "");
      elem("upgrade_btn").setTitle(Localize_cns(left ? "COMBINED_TIPS32" : "COMBINED_TIPS24"));
      elem("upgrade_btn").setGrey(refusal());
    });
  }

  WhyNot shortage() const {
    // Tested one at a time, not as a whole list, so that the message can name the first item that
    // is short.
    for (const Prize& cost : costs)
      if (!isCovered({cost})) return lackOf(cost.entry);
    return {};
  }
  WhyNot refusal() const { return left ? WhyNot() : shortage(); }  // diamonds can end his wait
  void onClickQiangHua() {
    if (!guard.pass()) return;
    // The wait goes before the costs: while it lasts, a press offers to end it and no attempt is
    // sent. refusal() looks at the costs only when left is 0.
    if (left > 0) return offerToEndTheWait();
    if (const WhyNot why = refusal()) return why.tell();
    Send<C2G_ASSIST_SKILL_LEVEL_UP>({.skillId = skillId});
  }

  static WhyNot lackOf(int entry) { return {"COMBINED_TIPS31", ItemSystem::getInstance().getItemName(entry)}; }

  void offerToEndTheWait() {
    // Price and skill are captured by value. The countdown goes on while the question is open, and
    // canPay() must test the price that the player was asked for.
    const int64_t cost = costOfWaiting(left);
    const auto end = [cost, skill = skillId] {
      if (canPay({{DIAMONDS, int(cost)}})) Send<C2G_ASSIST_SKILL_REDU_CD>({.skillId = skill});
    };
    askUnlessVain(Localize_cns("COMBINED_TIPS25", cost), COMBINED_UPGRADE.at(cost), shortage(), {end, this});
  }

  int skillId = 0;
  bool showType = false;
  std::vector<Prize> costs;
  int64_t left = 0;  // of the wait after an attempt
  Countdown wait{500};
  ClickGuard guard{*this, 500};
};

REGISTER_WND(CombinedSkillUpgradeFrame);

}  // namespace

void showCombinedSkillUpgradeFrame(int skillId, bool viewOnly) {
  windowOf<CombinedSkillUpgradeFrame>().showUpgradeFrame(skillId, viewOnly);
}
