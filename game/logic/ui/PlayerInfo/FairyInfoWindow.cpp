// A player's companion spirit: its skills, its gear and its pearls.

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyFigure.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/Skill/SkillRow.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

constexpr int LEVEL_TO_SEE = 25;  // a player above it shows his companion
constexpr int PEARL_MODELS[] = {9125, 9127, 9128, 9126};
constexpr Rect PANE{0, 442, 600, 270};

struct FairyInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 270}),
        control<FairyFigure>("figure", {150, 20, 300, 230}).untouched(),
        panel("card", "tips", {0, 280, 600, 96}),
        label("levels", "ht_24_cc", {20, 10, 560, 34}).in("card").colour("ublack"),
        label("values", "ht_20_cc", {20, 50, 560, 30}).in("card").colour("ublack"),
        tabs("menu", {0, 388, 600, 46}, {"PEARL_TEXT1", "FAIRY_TAB_SKILLS", "FAIRY_TAB_GEAR"},
             &FairyInfoWindow::onMenuClick),
        area("pane1", PANE),
        figure("pearl", {6, 6, 92, 96}).in("pane1").untouched().repeated(FAIRY_PEARLS, 2, {300, 132}),
        picture("lock", "suo02", {32, 34, 40, 46}).in("pane1").untouched().repeated(FAIRY_PEARLS, 2, {300, 132}),
        label("pearl_level", "ht_18_cc_stroke", {2, 100, 100, 26}).in("pane1").repeated(FAIRY_PEARLS, 2, {300, 132}),
        richText("words", {104, 22, 190, 100}).in("pane1").repeated(FAIRY_PEARLS, 2, {300, 132}),
        area("pane2", PANE),
        control<SkillRow>("skills", {0, 70, 600, 84}).in("pane2"),
        area("pane3", PANE),
        control<WornGear>("gear", {20, 40, 560, 88}).in("pane3"),
        button("resonance", "anNiu7_default", {215, 160, 170, 52}, &FairyInfoWindow::onOpenEquipResonanceFrame)
            .in("pane3")
            .says("EQUIP_RESONANCE", "ht_20_cc_stroke"),
    });
    elem<WornGear>("gear").centred = true;
    elem<WornGear>("gear").gap = 40;
  }
  void onShow() override {
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i)
      elem<ActorViewer>("pearl", i).add(PEARL_MODELS[i]).scale = 1.3f;
    showOtherWindowByIndex(2);
  }
  void onHide() override {
    elem<FairyFigure>("figure").leave();
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i) elem<ActorViewer>("pearl", i).clear();
  }

  void refresh() override {
    const FairyRecord& fairy = hub.fairy->fairy;
    elem<FairyFigure>("figure").show(fairy);
    elem("levels").setTitle(Localize_cns("PLAYER_INFO_CONTENT3", player().level, fairy.level));
    elem("values").setTitle(Localize_cns(
        "PLAYER_INFO_CONTENT2", int(fairy.property(UNIT_FIELD_STRENGTH)), int(fairy.property(UNIT_FIELD_AGILITY)),
        int(fairy.property(UNIT_FIELD_INTELLECT)), int(fairy.property(UNIT_FIELD_POWER))));
    std::vector<SkillTip> skills;
    const FairySystem& system = FairySystem::getInstance();
    for (const int skill : fairy.skillList)
      if (skill) skills.push_back({system.skill(skill).name, system.getSkillIcon(skill), system.skill(skill).info});
    elem<SkillRow>("skills").show(std::move(skills), FAIRY_MAIN_SLOTS);
    elem<WornGear>("gear").show(slotsOf(MagicKind::Fairy), hub.fairy->gear);
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i)
      showPearl(i, i < fairy.pearlList.size() ? fairy.pearlList[i] : FairyPearl{});
  }

  void showPearl(size_t i, const FairyPearl& pearl) {
    const bool awake = pearl.level > 0;
    elem("lock", i).setVisible(!awake);
    elem("pearl_level", i).setTitle(awake ? levelText(pearl.level) : "");
    std::string text = awake ? "" : Localize_cns("FAIRYSKILLLOCK");
    for (const int32_t word : awake ? pearl.words : std::vector<int32_t>())
      text += (text.empty() ? "" : "#br") +
              FairySystem::getInstance().pearlText(int(i) + 1, pearl.level, {word}, pearl.value);
    AddRdContent(elem<RichDisplayer>("words", i), text,
                 {.defalut_font = "ht_18_lc", .default_color = awake ? "white" : "navajowhite"});
  }

  void onMenuClick(const GuiArgs& args) { showOtherWindowByIndex(args.index); }
  void showOtherWindowByIndex(int index) {
    elem<TabRow>("menu").choose(index);
    for (int i = 0; i < 3; ++i) elem("pane" + std::to_string(i + 1)).setVisible(i == index);
  }
  void onOpenEquipResonanceFrame() { showFairyResonance(hub.fairy->gear); }
};

const RegisterPage<FairyInfoWindow> FAIRY(
    {.name = "menu3", .titleKey = "PLAYER_INFO_TITLE1", .order = 3, .isReady = [](const ViewedPlayer& player) {
       return player.fairy && player.info.level > LEVEL_TO_SEE;
     }});

}  // namespace
