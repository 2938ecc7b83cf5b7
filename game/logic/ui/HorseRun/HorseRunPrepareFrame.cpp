/*
 * Two windows get the hero ready: one turns through his mounts and shows the skills taken along,
 * the other picks those skills. They meet in the HorseRun activity, where the picker stores its
 * list after a change and from where the first window reads it at refresh. The server hears of
 * mount and skills together, when onClickFinish sends them. Once the race has begun, refresh hides
 * either window.
 */
#include <algorithm>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/mounts/MountsSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/HorseRun/RunTime.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/RiderFigure.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Mounts.h"
#include "rules/Tables.h"

namespace {

// How many skills may come along: the limit in the picker and the number of frames in the other
// window.
constexpr int SLOTS = opHorseRun::slots;

// Which skills come along: all that there are, and how many mounts each needs.
struct HorseAwardFrame final : SlideWnd, StaysOutOfTown {
  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT16");
    slidesOut = false;
    CreateElem({
        panel("count_bg", "zhiTiao", {24, 72, 292, 46}),
        label("count", "ht_22_cc_stroke", {24, 72, 292, 46}).colour("gold"),
        panel("apply_tips_bg", "zhiTiao", {324, 72, 292, 46}),
        label("apply_tips", "ht_22_cc_stroke", {0, 0, 292, 46}).in("apply_tips_bg").colour("lime"),
        scroll("scroll", {24, 126, 600, 720}),
        richLabel("hint", "ht_18_lc", {30, 868, 480, 34}).says("HORSE_RUN_TEXT17").colour("navajowhite"),
    });
    skills.create(elem<Scroll>("scroll"), {.row = {580, 118}, .gap = 6},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 580, 118}),
                      picture("frame", "kuang_1", {12, 14, 90, 90}).untouched(),
                      picture("icon", "", {17, 19, 80, 80}).untouched(),
                      label("name", "ht_22_lc_stroke", {112, 10, 320, 34}).colour("gold").untouched(),
                      richLabel("content", "ht_18_lc", {112, 44, 390, 30}).untouched(),
                      label("needs", "ht_18_lc", {112, 76, 390, 30}).untouched(),
                      tickBox("box", {510, 36, 46, 46}),
                  },
                  {&HorseAwardFrame::fillRow, this});
    skills.on("box", {&HorseAwardFrame::choose, this}, CHECK_CHANGE);
    refreshOn(HORSE_RUN_STATE);
  }
  void askServer() override { Send<C2G_PET_TRAIN_PRIZE>(); }
  // The way in, since showWnd alone would leave chosen as it was on the last visit. The stored
  // skills go through horseSkillsAllowed with the present number of mounts, and chosen has to be
  // filled before refresh reads it.
  void open() {
    chosen = horseSkillsAllowed(GetActivity<HorseRun>().getSkillInfo(), mounts());
    showWnd();
  }
  static int mounts() { return int(MountsSystem::getMountsList().size()); }

  void refresh() override {
    if (GetActivity<HorseRun>().hasBegun()) return hideWnd();  // the mounts run with what was chosen before
    elem("count").setTitle(Localize_cns("HORSE_RUN_TEXT18", chosen.size()) + "/" + std::to_string(SLOTS));
    // Lists the whole table, within reach or not; fillRow shows the player what he lacks.
    skills.show(tableRows<HorseRunConfig>("HorseRun/HorseRunConfig.csv"));
    showRunTime(countdown, elem("apply_tips_bg"));
  }
  void onHide() override {
    countdown.stop();
    SlideWnd::onHide();
  }
  void fillRow(ElemList& row, const HorseRunConfig& skill) {
    row.get("icon").setImage(skill.icon);
    row.get("name").setTitle(skill.name);
    row.get("content").setTitle(skill.content);
    row.get("needs").setTitle(format("%d/%d", mounts(), skill.mounts));
    // With 3 mounts a skill for 5 reads 3/5 in red; 5/5 is enough and keeps the plain colour.
    row.get("needs").setTitleColour(colourNamed(mounts() < skill.mounts ? "red" : "navajowhite"));
    row.get<CheckBox>("box").setChecked(contains(chosen, skill.Id));
  }
  // A tick is taken back before anything is checked, so a skill can be dropped however few mounts
  // there are. A new one needs the mounts first and then a free place; when both are lacking, the
  // player hears of the mounts.
  void choose(const HorseRunConfig& skill) {
    if (contains(chosen, skill.Id))
      std::erase(chosen, skill.Id);
    else if (mounts() < skill.mounts)
      tip("HORSE_RUN_TEXT27");
    else if (chosen.size() >= size_t(SLOTS))
      tip("HORSE_RUN_TEXT26");
    else
      chosen.push_back(skill.Id);
    GetActivity<HorseRun>().choose(chosen);  // the race may begin while he is here
    refresh();                               // what was refused has no tick
  }
  // Stores the list even when nothing was ticked, as open may have begun with a different one from
  // what was stored.
  void closeWnd() override {
    GetActivity<HorseRun>().choose(chosen);
    SlideWnd::closeWnd();
  }

  std::vector<int32_t> chosen;
  RecordList<HorseRunConfig> skills;
  Countdown countdown{100};
};
REGISTER_WND(HorseAwardFrame);

// Before the race: the mount, and what it can do. Afterwards the next race is days away.
struct HorseRunPrepareFrame final : SlideWnd, StaysOutOfTown {
  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT12", {.size = {625, 930}});
    CreateElem({
        panel("scene", "tips", {12, 76, 600, 420}),
        label("scene_title", "ht_22_cc_stroke", {0, 10, 600, 34}).in("scene").says("HORSE_RUN_TEXT13").colour("gold"),
        picture("shadow", "buXiaYinYing", {220, 332, 160, 34}).in("scene").untouched(),
        control<RiderFigure>("selectedRideActor", {150, 50, 300, 300}).in("scene").untouched(),
        button("pre_btn", "jianTou_left", {40, 170, 70, 80}, &HorseRunPrepareFrame::lastSelect).in("scene"),
        button("next_btn", "jianTou_right", {490, 170, 70, 80}, &HorseRunPrepareFrame::nextSelect).in("scene"),
        label("prensentNum", "ht_22_rc_stroke", {254, 362, 40, 36}).in("scene").colour("gold"),
        label("prensentSum", "ht_22_lc_stroke", {298, 362, 80, 36}).in("scene"),
        panel("skillBg", "tips", {12, 510, 600, 190}),
        label("skill_title", "ht_22_cc_stroke", {0, 8, 600, 34}).in("skillBg").says("HORSE_RUN_TEXT14").colour("gold"),
        panel("slot", "kuang_1", {40, 56, 96, 96}).in("skillBg").repeated(SLOTS, SLOTS, {106, 0}),
        picture("advancedSkillIcon_", "", {8, 8, 80, 80}).in("slot"),
        panel("apply_tips_bg", "heiDi", {82, 704, 460, 40}),
        label("apply_tips", "ht_22_cc_stroke", {0, 0, 460, 40}).in("apply_tips_bg").colour("lime"),
        button("choose", "anNiu7_default", {40, 748, 240, 80}, &HorseRunPrepareFrame::onClickChoose)
            .says("HORSE_RUN_TEXT14"),
        button("finish", "anNiu15_default", {320, 748, 260, 80}, &HorseRunPrepareFrame::onClickFinish)
            .says("HORSE_RUN_TEXT15"),
    });
    for (int i = 0; i < SLOTS; ++i) {
      elem("advancedSkillIcon_", i).on(MOUSE_UP, {&HorseRunPrepareFrame::onSkillIconTips, this});
      elem("advancedSkillIcon_", i).on(LONG_PRESS, {[this, i](const GuiArgs&) { onLongDownInfo(i); }, this});
    }
    refreshOn(HORSE_RUN_STATE, ITEM_UPDATE, RIDE_INFO);
  }
  void askServer() override { Send<C2G_RUNRUNRUN_STAGE>(); }

  // Asked for anew at each call, so what the picker has stored shows at the next refresh.
  static std::vector<int32_t> skills() { return GetActivity<HorseRun>().getSkillInfo(); }

  void refresh() override {
    if (GetActivity<HorseRun>().hasBegun()) {  // what he chooses now would not count
      tip("HORSE_RUN_BEGUN");
      return hideWnd();
    }
    const auto mounts = MountsSystem::getMountsList();
    // Arrows, figure and numbers lie in the scene and go with it when there is no mount.
    elem("scene").setVisible(!mounts.empty());
    for (const char* arrow : {"pre_btn", "next_btn"}) elem(arrow).setVisible(mounts.size() > 1);
    if (!mounts.empty()) {
      // The list may have got shorter since the last look: with index 4 and 3 mounts left it
      // becomes 2. The check for an empty list has to come first, or size() - 1 would wrap round.
      curIndex = std::min(curIndex, mounts.size() - 1);
      elem<RiderFigure>("selectedRideActor").show(heroArt(GetHeroProperty(HERO_MODEL)), mounts[curIndex].model);
      elem("prensentNum").setTitle(std::to_string(curIndex + 1));
      elem("prensentSum").setTitle("/ " + std::to_string(mounts.size()));
    }
    for (int i = 0; i < SLOTS; ++i) {
      // A slot beyond the list and an id that horseSkill has no row for both give null, which
      // hides the icon.
      const HorseRunConfig* skill = size_t(i) < skills().size() ? horseSkill(skills()[size_t(i)]) : nullptr;
      elem("advancedSkillIcon_", i).setVisible(skill);
      if (skill) elem("advancedSkillIcon_", i).setImage(skill->icon);
    }
    showRunTime(countdown, elem("apply_tips_bg"));
  }
  void onHide() override {
    countdown.stop();
    SlideWnd::onHide();
  }

  void turn(int by) {
    const size_t count = MountsSystem::getMountsList().size();
    // Adding count brings a step back from the first mount round to the last: with 3 mounts, (0 +
    // 3 - 1) % 3 = 2. The -1 becomes a huge size_t, but the sum wraps back to the same value.
    // Without mounts the division by zero is skipped.
    if (count) curIndex = (curIndex + count + size_t(by)) % count;
    refresh();
  }
  void nextSelect() { turn(1); }
  void lastSelect() { turn(-1); }

  // A short tap tells him to press longer. While the text from a long press is open, letting go
  // adds no such hint.
  void onSkillIconTips() {
    if (!WngMrg::getInstance().isVisible("CommonTipsFrame")) tip("LONG_DOWN_INFO");
  }
  void onLongDownInfo(int slot) {
    if (const HorseRunConfig* skill = size_t(slot) < skills().size() ? horseSkill(skills()[size_t(slot)]) : nullptr)
      showCommonTipsFrame(skill->name, skill->content, elem("advancedSkillIcon_", slot));
  }
  void onClickChoose() { windowOf<HorseAwardFrame>().open(); }
  void onClickFinish() {
    // List and index are taken afresh, as the mounts may have changed since the last refresh. One
    // mount and at least one skill are needed, and the mount is named to the server by its Id, not
    // by its place in the list.
    const auto mounts = MountsSystem::getMountsList();
    if (mounts.empty()) return tip("HORSE_RUN_TEXT24");
    if (skills().empty()) return tip("HORSE_RUN_TEXT32");
    Send<C2G_RUNRUNRUN_ENTER_MATCH>({mounts.at(std::min(curIndex, mounts.size() - 1)).Id, skills()});
  }

  Countdown countdown{100};
  size_t curIndex = 0;
};
REGISTER_WND(HorseRunPrepareFrame);

}  // namespace
