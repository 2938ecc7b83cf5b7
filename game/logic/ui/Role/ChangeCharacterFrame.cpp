/*
 * Shows the hero's figure, name, legion and experience together with a grid of menu buttons and
 * three tick boxes for settings. A redraw reads the hero's properties and the stored settings
 * afresh, and a click on a box writes its setting at once. The account button is registered apart
 * from the window and finds its place there through the menu's name.
 */
#include "engine/stage/Stage.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

constexpr auto BUBBLES = "set_hide_paopao";  // on: those of others show

// The hero himself, and the ways to what he learns.
struct ChangeCharacterFrame final : MenuWnd {
  void onLoad() override {
    buildScreen("CHANGE_CHARACTER", Layer::Top);
    CreateElem({
        panel("stage", "tips", {20, 76, 600, 380}),
        figure("hero", {20, 90, 600, 350}).untouched(),
        label("name", "ht_28_cc_stroke", {20, 470, 600, 40}).fits().colour("gold"),
        label("legion", "ht_20_cc", {20, 510, 600, 32}).fits().colour("aquamarine"),
        panel("bar", "jinDuTiao", {120, 552, 400, 34}),
        label("xp", "ht_20_cc_stroke", {120, 552, 400, 34}),
        tickBox("sound", {30, 870, 300, 54})
            .says("SOUND_ON", "ht_24_lc_stroke")
            .on(CLICK, &ChangeCharacterFrame::onSound),
        tickBox("voices", {30, 816, 480, 54})
            .says("VOICES_ON", "ht_24_lc_stroke")
            .on(CLICK, &ChangeCharacterFrame::onVoices),
        tickBox("bubbles", {30, 762, 480, 54})
            .says("BUBBLES_ON", "ht_24_lc_stroke")
            .on(CLICK, &ChangeCharacterFrame::onBubbles),
    });
    // Made once here and kept, because refresh sets the bar's length through it.
    fill = CreateNormalImagePtr(elem("bar"), "jinDuTiaoNei");
    // The first argument is the menu name that the buttons give when they register, as ACCOUNT
    // does below.
    build("ChangeCharacterFrame", {60, 612, 96, 96}, 4, 142, 130);
  }
  void onHide() override {
    elem<ActorViewer>("hero").clear();
    MenuWnd::onHide();
  }

  void onSound() {
    GameSound::turnOn(elem<CheckBox>("sound").isChecked());
    // The voices box depends on the sound, so the boxes are drawn again after the change.
    showTicks();
  }
  void onVoices() { GameSound::setAutoVoicStatus(elem<CheckBox>("voices").isChecked()); }
  void onBubbles() { RoleSystem::setSystemSetting(BUBBLES, elem<CheckBox>("bubbles").isChecked()); }

  void showTicks() {
    elem<CheckBox>("sound").setChecked(GameSound::isOn());
    elem<CheckBox>("voices").setChecked(GameSound::getAutoVoicStatus());
    // Without sound the box is disabled, but its tick still shows the stored choice.
    elem("voices").setEnabled(GameSound::isOn());
    elem<CheckBox>("bubbles").setChecked(RoleSystem::getSystemSetting(BUBBLES));
  }

  void refresh() override {
    MenuWnd::refresh();
    showTicks();
    ActorViewer& viewer = elem<ActorViewer>("hero");
    // The figure is added anew on every refresh, so the former one has to go first.
    viewer.clear();
    viewer.add(heroArt(GetHeroProperty(HERO_MODEL))).scale = 2.4f;
    elem("name").setTitle(GetHeroProperty(HERO_NAME) + "  " + levelText(GetHeroProperty(HERO_LEVEL)));
    elem("legion").setTitle(GetHeroProperty(HERO_LEGION_NAME));
    const auto [needed, grows] = RoleSystem::getLevelupExp();
    const int64_t has = GetHeroProperty(HERO_EXPERIENCE);
    // When the hero can grow no further the bar gets 1 of 1, which fills it, and the text is
    // empty. Otherwise 300 points of 1000 are passed on as they are.
    setBar(*fill, grows ? double(has) : 1, grows ? needed : 1);
    elem("xp").setTitle(grows ? Localize_cns("CHANGE_CHARACTER_XP", std::to_string(has), std::to_string(needed)) : "");
  }

  Ref<Draw> fill;
};

REGISTER_WND(ChangeCharacterFrame, {.stopsHero = true});
const RegisterMenuButton ACCOUNT({.menu = "ChangeCharacterFrame",
                                  .name = "account",
                                  .titleKey = "CHANGE_ACCOUNT",
                                  .image = "wjcd_icon6",
                                  .order = 4,
                                  .window = "LoginAuthFrame",
                                  .open = [] {
                                    // Leaving is handed to the question as its handler and is not
                                    // done by the click itself.
                                    ask(Localize_cns("CHANGE_ACCOUNT_ASK"),
                                        {[] { LoginSystem::getInstance().leave(); }});
                                  }});

}  // namespace
