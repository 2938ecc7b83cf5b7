// A player's companion spirit: its skills, its gear and its pearls.

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyFigure.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/Skill/SkillRow.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/IconTabs.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

constexpr int LEVEL_TO_SEE = 25;  // a player above it shows his companion
// One model for each pearl, by place. The loops below run over this list but reach for controls
// that were made FAIRY_PEARLS times, so it must not become longer than that.
constexpr int PEARL_MODELS[] = {9125, 9127, 9128, 9126};
// The three panes lie on the same spot, so just one of them may be visible at a time.
constexpr Rect PANE{0, 50, 570, 195};
constexpr std::array SLOTS{ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_CLOTH, ITEM_TYPE_FAIRY_SHOE};

struct FairyInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        picture("shadow", "buXiaYinYing", {215, 290, 180, 40}).untouched(),
        control<FairyFigure>("figure", {155, 70, 300, 240}).untouched(),
        panel("card", "tips", {0, 358, 610, 96}),
        richText("summary", {20, 12, 570, 76}).in("card"),
        area("otherWnd", {20, 462, 570, 245}),
        panel("ground", "saoDangJieGuoDi", PANE).in("otherWnd"),
        area("menu3_window", PANE).in("otherWnd"),
        figure("pearl", {8, 4, 92, 88}).in("menu3_window").untouched().repeated(FAIRY_PEARLS, 2, {280, 96}),
        picture("lock", "suo02", {34, 28, 40, 46}).in("menu3_window").untouched().repeated(FAIRY_PEARLS, 2, {280, 96}),
        label("pearl_level", "ht_18_cc_stroke", {8, 70, 92, 24})
            .in("menu3_window")
            .repeated(FAIRY_PEARLS, 2, {280, 96}),
        richText("words", {112, 14, 170, 74}).in("menu3_window").repeated(FAIRY_PEARLS, 2, {280, 96}),
        area("menu1_window", PANE).in("otherWnd"),
        control<SkillRow>("skills", {0, 50, 570, 84}).in("menu1_window"),
        area("menu2_window", PANE).in("otherWnd"),
        control<WornGear>("gear", {20, 20, 530, 88}).in("menu2_window"),
        button("resonance", "anNiu7_default", {200, 130, 170, 52}, &FairyInfoWindow::onOpenEquipResonanceFrame)
            .in("menu2_window")
            .says("EQUIP_RESONANCE"),
        control<IconTabs>("menu", {200, 0, 346, 46}).in("otherWnd").on(CHECK_CHANGE, &FairyInfoWindow::onMenuClick),
    });
    // The order of the tabs has to match WINDOWS in showOtherWindowByIndex: 0 is the pearls, 1 the
    // skills, 2 the gear.
    elem<IconTabs>("menu").show({{"menu3", "lzft_bticon01", "lzft_bticon01"},
                                 {"menu1", "tongYong_biaoQianI1con3", "tongYong_biaoQianI1con4"},
                                 {"menu2", "tongYong_biaoQianI1con2", "tongYong_biaoQianI1con"}});
    elem<RichDisplayer>("summary").setCentred(true, true);
    elem<RichDisplayer>("summary").setRowDistance(10);
    elem<WornGear>("gear").centred = true;
    elem<WornGear>("gear").gap = 40;
    beginsAnew = true;
    // All panes have just been created on top of each other; this leaves the one with the gear in
    // sight.
    forget();
  }
  void onShow() override {
    // The pearls are added on showing and cleared in onHide. Without that pairing, each new
    // opening would add another model to the same viewer.
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i) {
      Actor& pearl = elem<ActorViewer>("pearl", i).add(PEARL_MODELS[i]);
      pearl.direction = 4;
      pearl.scale = 1.3f;
    }
  }
  void forget() override { showOtherWindowByIndex(2); }
  void onHide() override {
    elem<FairyFigure>("figure").leave();
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i) elem<ActorViewer>("pearl", i).clear();
  }

  void refresh() override {
    // Read without a check for null: the page relies on isReady below, which asks for a companion
    // first.
    const FairyRecord& fairy = hub.fairy->fairy;
    elem<FairyFigure>("figure").show(fairy);
    fitText(elem<RichDisplayer>("summary"),
            Localize_cns("PLAYER_INFO_CONTENT3", player().level, fairy.level) + "#br" +
                Localize_cns("PLAYER_INFO_CONTENT2", int(fairy.property(UNIT_FIELD_STRENGTH)),
                             int(fairy.property(UNIT_FIELD_AGILITY)), int(fairy.property(UNIT_FIELD_INTELLECT)),
                             int(fairy.property(UNIT_FIELD_POWER))),
            {"ht_24_cc", "ht_22_cc", "ht_20_cc"}, {.default_color = "ublack"});
    elem<RichDisplayer>("summary").showLastRow();
    std::vector<SkillTip> skills;
    const FairySystem& system = FairySystem::getInstance();
    for (const int skill : fairy.skillList)
      if (!system.skill(skill).name.empty())  // a newer server may know more
        skills.push_back({system.skill(skill).name, system.getSkillIcon(skill), system.skill(skill).info});
    elem<SkillRow>("skills").show(std::move(skills), FAIRY_MAIN_SLOTS);
    elem<WornGear>("gear").show(SLOTS, hub.fairy->gear);
    // A list may be shorter than the places. With two pearls told of, the third and fourth place
    // get a default FairyPearl but still count as known; they are unknown only when the list is
    // empty altogether.
    for (size_t i = 0; i < std::size(PEARL_MODELS); ++i)
      showPearl(i, i < fairy.pearlList.size() ? fairy.pearlList[i] : FairyPearl{}, !fairy.pearlList.empty());
  }

  // Where nothing is told of the pearls, none is said to be locked.
  void showPearl(size_t i, const FairyPearl& pearl, bool known) {
    // Three states follow from level and known: an awake pearl shows its level and words, a known
    // one without a level shows the lock and its text, and an unknown one shows neither.
    const bool awake = pearl.level > 0;
    elem("lock", i).setVisible(known && !awake);
    elem("pearl_level", i).setTitle(awake ? levelText(pearl.level) : "");
    // What a single word gives has a line of its own.
    const FairySystem& system = FairySystem::getInstance();
    // An awake pearl starts with an empty text, to which the loop below adds its words.
    std::string text = awake || !known ? "" : Localize_cns("FAIRYSKILLLOCK");
    // A single word takes two rows, its name and below it the value after a plus sign. Several
    // take one row each, so three words are joined by two breaks. Pearls are counted from 1 in
    // these calls, hence i + 1.
    if (awake && pearl.words.size() == 1)
      text = system.getPearlPropertyName(pearl.words[0]) + "#br+" +
             system.pearlValueText(int(i) + 1, pearl.level, pearl.words[0], pearl.value);
    else if (awake)
      for (const int32_t word : pearl.words)
        text += (text.empty() ? "" : "#br") + system.pearlText(int(i) + 1, pearl.level, {word}, pearl.value);
    AddRdContent(elem<RichDisplayer>("words", i), text,
                 {.defalut_font = "ht_18_cc", .default_color = awake ? "white" : "navajowhite"});
  }

  void onMenuClick(const GuiArgs& args) { showOtherWindowByIndex(args.index); }
  void showOtherWindowByIndex(int index) {
    elem<IconTabs>("menu").choose(index);
    // An index outside 0 to 2 would hide all three panes.
    constexpr const char* WINDOWS[] = {"menu3_window", "menu1_window", "menu2_window"};
    for (int i = 0; i < 3; ++i) elem(WINDOWS[i]).setVisible(i == index);
  }
  void onOpenEquipResonanceFrame() { showFairyResonance(hub.fairy->gear); }
};

// The limit itself is not enough: at level 25 there is no such page, at 26 there is, provided that
// the player has a companion.
const RegisterPage<FairyInfoWindow> FAIRY(
    {.name = "menu3", .titleKey = "PLAYER_INFO_TITLE1", .order = 3, .isReady = [](const ViewedPlayer& player) {
       return player.fairy && player.info.level > LEVEL_TO_SEE;
     }});

}  // namespace
