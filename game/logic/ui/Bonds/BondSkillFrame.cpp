/*
 * Shows the skills that a bond gives, lowest requirement first, and marks those that the bond has
 * reached. Two windows share one base, which builds the list when loaded and fills it at each
 * refresh; they differ in their table, their texts and the source of the bond's value. One is
 * handed the value before it is shown, the other takes it from MateSystem in onShow. Both must
 * have it before the rows are filled, since each row compares itself with it.
 */
#include "game/logic/ui/Bonds/BondSkillFrame.h"

#include <algorithm>
#include <optional>

#include "game/logic/bonds/MateSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct BondSkillWnd : SlideWnd {
  void build(const char* title, const char* tips, const char* condition) {
    buildScreen(title, Layer::Top);
    CreateElem({
        panel("tips_bg", "black_bg1", {20, 80, 600, 56}),
        picture("tips_icon", "tanHao", {38, 93, 26, 30}),
        label("tips", "ht_20_lc", {82, 80, 530, 56}).fits().says(tips),
        scroll("skills", {20, 148, 600, 700}),
    });
    // The list keeps the condition as a bare pointer, so the text must outlive the window's
    // controls; the callers pass literals. The bond is asked for at each filling, so a new value
    // needs no rebuilding.
    skills.create(
        elem<Scroll>("skills"), {.row = {596, 112}},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 596, 112}),
            label("fetter", "ht_22_lc_stroke", {24, 12, 420, 34}).fits().colour("gold"),
            richText("readme", {24, 52, 420, 50}),
            picture("done", "yiWanCheng", {478, 18, 90, 74}),
            label("state", "ht_20_cc", {460, 36, 126, 40}).fits().says("CHENG_HAO_WEI_DACHENG").colour("navajowhite"),
        },
        {[this, condition](ElemList& row, const BondSkill& skill) {
           // Reaching the exact number counts: a skill that needs 300 is done at 300 and not at
           // 299. With no value known, both marks are hidden and the texts are left as they are.
           const std::optional<int> own = bond();
           row.get("done").setVisible(own && *own >= skill.fetter);
           row.get("state").setVisible(own && *own < skill.fetter);
           if (!own) return;
           row.get("fetter").setTitle(Localize_cns(condition) + std::to_string(skill.fetter));
           AddRdContent(row.get<RichDisplayer>("readme"), skill.readme, {.defalut_font = "ht_20_lc"});
         },
         this});
  }
  void show(std::vector<BondSkill> all) {
    std::ranges::sort(all, {}, &BondSkill::fetter);
    skills.show(std::move(all));
  }
  void closeWnd() override { slideBack(); }
  virtual std::optional<int> bond() const = 0;  // nothing: nobody has told yet

  RecordList<BondSkill> skills;
};

struct ZhanDuiSkillFrame final : BondSkillWnd {
  void onLoad() override {
    build("CORPS_SKILL_INFO", "TEAM_SKILL_TIPS", "JI_BAN_ZHI_DA_DAO");
    refreshOn(HERO_INFO_UPDATE);
  }
  void refresh() override { show(tableRows<BondSkill>(CombatTeamFetterConfig)); }
  // Holds a value even at 0, so these rows are filled at every refresh.
  std::optional<int> bond() const override { return friendShip; }

  int friendShip = 0;
};

struct SouMateSkillFrame final : BondSkillWnd {
  void onLoad() override { build("MATE_MATESKILL", "MATE_MATESKILLTIPS", "MATE_MATESKILLDOLS"); }
  void askServer() override { Send<C2G_MARRY_RETURN_COUPLE_INFO>(); }
  void refresh() override { show(tableRows<BondSkill>(MarryAbilityConfig)); }
  // Runs before the show asks the server and fills the list, so the rows use what was known until
  // then. Without a couple there is no value, which is not the same as 0.
  void onShow() override {  // what the server answers counts when it is shown next
    const auto* couple = MateSystem::getInstance().getMarriedList();
    loveNum = couple ? std::optional(couple->loveNum) : std::nullopt;
    BondSkillWnd::onShow();
  }
  std::optional<int> bond() const override { return loveNum; }

  std::optional<int> loveNum;
};

REGISTER_WND(ZhanDuiSkillFrame);
REGISTER_WND(SouMateSkillFrame);

}  // namespace

void showZhanDuiSkillFrame(int friendShip) {
  auto& window = windowOf<ZhanDuiSkillFrame>();
  window.friendShip = friendShip;
  window.showWnd();
}
void showSouMateSkillFrame() { windowOf<SouMateSkillFrame>().showWnd(); }
