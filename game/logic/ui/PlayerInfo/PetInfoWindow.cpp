// The pets of a player's lineup, one after the other.

#include "engine/stage/Stage.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/MagicStone/StoneRow.h"
#include "game/logic/ui/PlayerInfo/GrowthBadges.h"
#include "game/logic/ui/PlayerInfo/PetSkillPage.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/Strength/EvaluateStrip.h"
#include "game/logic/ui/Strength/PlayerPetForceEvaluateFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/IconTabs.h"
#include "game/logic/ui/kit/WornGear.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int RUN = 1000, ATTACKS = 5000, SPIN = 2000, BOB = 1000;  // milliseconds
constexpr std::array MASK{ITEM_TYPE_MASK};
constexpr Rect PANE{0, 50, 570, 150};
constexpr Point BUTTON{475, 15};

// Shows one pet at a time from its own copy of the lineup, with current as the index that pet,
// kind and gear go by. The standing pet has a viewer of its own; while pets change places, two
// moving frames stand in for it. turn starts such a change, arrive ends it and fills the rest of
// the window anew. Until then the texts still tell of the old pet, although current has moved on.
struct PetInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        clip("actorWnd", {0, 0, 610, 400}).untouched(),
        picture("selectedPetShadow", "buXiaYinYing", {215, 284, 180, 40}).in("actorWnd"),
        figure("selectedPetActor", {165, 150, 280, 214}).in("actorWnd"),
        area("heroEnterFrame", {640, 150, 280, 214}).in("actorWnd"),
        picture("playerEnterShadow", "buXiaYinYing", {50, 134, 180, 40}).in("heroEnterFrame"),
        figure("playerEnter", {0, 0, 280, 214}).in("heroEnterFrame"),
        area("heroLeaveFrame", {640, 150, 280, 214}).in("actorWnd"),
        picture("playerLeaveShadow", "buXiaYinYing", {50, 134, 180, 40}).in("heroLeaveFrame"),
        figure("playerLeave", {0, 0, 280, 214}).in("heroLeaveFrame"),
        control<GrowthBadges>("actorInfoWnd", {0, 0, 610, 330}).untouched(),
        panel("petQuality", "", {0, 12, 132, 57}),
        label("petName", "ht_24_cc", {105, 26, 400, 29}),
        picture("AttributeIcon", "", {0, 18, 40, 40}),
        label("isAltermate", "ht_18_cc", {466, 26, 130, 30})
            .onPicture("tongYong_tiBuBg01")
            .says("SUBORDINATE_ALTERMATE"),
        panel("posBG", "buXiaShuLiangDi", {0, 316, 70, 25}),
        label("pos", "ht_20_cc", {255, 316, 100, 25}).colour("darksalmon"),
        control<EvaluateStrip>("evaluate_wnd", {0, 345, 610, 55}).on(MOUSE_UP, &PetInfoWindow::onClickEvaluateBtn),
        button("up_btn", "zuo_default", {0, 305, 60, 52}, &PetInfoWindow::nextPet),
        button("next_btn", "you_default", {550, 305, 60, 52}, &PetInfoWindow::prePet),
        panel("bg", "saoDangJieGuoDi", {20, 410, 220, 80}),
        label("level_rd", "ht_24_lc", {30, 0, 90, 80}).in("bg"),
        label("level_rd1", "ht_20_lc", {0, 4, 130, 80}).in("bg").colour("oldlace"),
        panel("bg1", "saoDangJieGuoDi", {260, 410, 320, 80}),
        richText("info_rd", {10, 0, 300, 80}).in("bg1").untouched(),
        area("otherWnd", {20, 495, 570, 200}),
        panel("ground", "saoDangJieGuoDi", PANE).in("otherWnd"),
        area("menu1_window", PANE).in("otherWnd"),
        control<StoneRow>("stones", {0, 12, 570, 125}).in("menu1_window"),
        area("menu2_window", PANE).in("otherWnd"),
        control<PetSkillPage>("skills", {0, 0, 570, 150}).in("menu2_window"),
        clip("menu3_window", PANE).in("otherWnd"),
        panel("mask_bg", "xzzb_bianJuBg01", {0, 0, 112, 150}).in("menu3_window"),
        // The flames burn behind the four pieces and behind the button.
        area("petInfo_resonanceEffectFrame_", {60, -20, GLOW, GLOW}).in("menu3_window").repeated(5, 5, {90, 0}),
        picture("resonanceEffectPic", "flashlight_1", {0, 0, GLOW, GLOW}).in("petInfo_resonanceEffectFrame_"),
        // Without a word about a better one: nobody can equip it from here.
        control<WornGear>("mask", {20, 38, 71, 71}).in("menu3_window"),
        panel("gear_bg", "kuang02", {129, 32, 83, 83}).in("menu3_window").repeated(4, 4, {84, 0}),
        control<WornGear>("gear", {135, 38, 323, 71}).in("menu3_window"),
        picture("equipResonanceSeat", "zb_gm_1", {467, 82, 105, 36}).in("menu3_window"),
        label("equipResonanceTitle", "ht_18_cc_stroke", {455, 118, 125, 28}).in("menu3_window").says("EQUIP_RESONANCE"),
        area("petInfo_resonanceBtnFrame", {BUTTON.x, BUTTON.y, 89, 85}).in("menu3_window"),
        button("equipResonanceBtn", "zb_gm_0", {0, 0, 89, 85}, &PetInfoWindow::onOpenEquipResonanceFrame)
            .in("petInfo_resonanceBtnFrame"),
        control<IconTabs>("menu", {200, 0, 346, 46}).in("otherWnd").on(CHECK_CHANGE, &PetInfoWindow::onMenuClick),
    });
    elem<IconTabs>("menu").show({{"menu1", "tongYong_biaoQianI1con5", "tongYong_biaoQianI1con6"},
                                 {"menu2", "tongYong_biaoQianI1con3", "tongYong_biaoQianI1con4"},
                                 {"menu3", "tongYong_biaoQianI1con2", "tongYong_biaoQianI1con"}});
    elem<RichDisplayer>("info_rd").setCentred(false, true);
    elem<RichDisplayer>("info_rd").setRowDistance(8);
    // The grounds stand 84 apart and a piece is 71 wide, so 13 lie between: 4 * 71 + 3 * 13 makes
    // the 323 of the control.
    elem<WornGear>("gear").gap = 84 - 71;
    for (size_t i = 0; i < spins.size(); ++i) {
      Control& glow = elem("petInfo_resonanceEffectFrame_", i);
      const bool atButton = i + 1 == spins.size();
      if (atButton) glow.setPos(420, glow.y());
      glow.setScale(atButton ? 0.8f : 0.6f);
      spins[i] = make<SpinAction>(elem("resonanceEffectPic", i), SPIN, -360);
    }
    Control& frame = elem("petInfo_resonanceBtnFrame");
    constexpr Point HIGH{BUTTON.x, BUTTON.y - 10};
    // Each of the two moves starts the other at its end, which keeps the button bobbing. The
    // handlers look up sink and rise when they run, so rise can be made while sink is still empty.
    rise = make<MoveAction>(frame, BOB, Way{BUTTON, HIGH}, Handler<>([this] { sink->run(); }, this));
    sink = make<MoveAction>(frame, BOB, Way{HIGH, BUTTON}, Handler<>([this] { rise->run(); }, this));

    // One pet runs away, and the next one comes after it: to the left, or to the right.
    const Handler<> here(&PetInfoWindow::arrive, this);
    // For a run to the right the two frames swap their parts: the leave frame brings the new pet
    // from -280, and the enter frame takes the old one out to 680. turn fills the viewers to
    // match. Just the two moves that bring a pet in call arrive, so it runs once for a change.
    Control &enter = elem("heroEnterFrame"), &leave = elem("heroLeaveFrame");
    heroEnterRL = make<MoveAction>(enter, RUN, Way{{640, 150}, {165, 150}}, here);
    heroExitRL = make<MoveAction>(leave, RUN, Way{{165, 150}, {-360, 150}});
    heroEnterLR = make<MoveAction>(leave, RUN, Way{{-280, 150}, {165, 150}}, here);
    heroExitLR = make<MoveAction>(enter, RUN, Way{{165, 150}, {680, 150}});
    waitForAttack = make<TimerAction>(elem("actorWnd"), ATTACKS, Handler<>(&PetInfoWindow::strike, this));
    beginsAnew = true;
    forget();
  }

  // What is told later shows at the next look.
  void onShow() override {
    // A copy, so that an answer that comes in while the page shows can't alter the list of pets
    // under current.
    lineup = hub.lineup;
    stand();
    onRefreshWnd();
  }
  void forget() override {
    current = 0;
    toLeft = true;
    showOtherWindowByIndex(2);
  }
  // The moves and the timer stop before the viewers are emptied, because strike works on the actor
  // that stands in one of them.
  void onHide() override {
    for (const Own<MoveAction>* way : {&heroEnterRL, &heroExitRL, &heroEnterLR, &heroExitLR}) (*way)->stop();
    waitForAttack->stop();
    resonate(0);
    elem<GrowthBadges>("actorInfoWnd").leave();
    for (const char* viewer : {"selectedPetActor", "playerEnter", "playerLeave"}) elem<ActorViewer>(viewer).clear();
  }

  // Needs current within lineup.pets: forget puts it to 0, turn keeps it in range, and the page
  // isn't ready without a pet.
  const PetRecord& pet() const { return lineup.pets[current]; }
  // The config is used without a check; knownOf in PlayerAllInfoFrame has taken out the pets that
  // have none.
  const PetTemplate& kind() const { return *PetSystem::getInstance().config(pet().entry); }
  // The lineup keeps its gear in one list for the pets together; equip_owner holds the entry of
  // the pet that wears a piece.
  std::vector<ItemRecord> gear() const {
    std::vector<ItemRecord> worn = lineup.gear;
    std::erase_if(worn, [this](const ItemRecord& piece) { return piece.equip_owner != pet().entry; });
    return worn;
  }

  void onRefreshWnd() {
    showName();
    showPlace();
    elem<GrowthBadges>("actorInfoWnd").show(pet());
    elem<EvaluateStrip>("evaluate_wnd")
        .show(pet().combateForce, calculatePetEvaluate(pet(), lineup.gear), petMaxScore());
    // The standings run beside the pets by index but may be fewer; a pet without one gets the
    // default values.
    const PetStanding standing = current < lineup.standings.size() ? lineup.standings[current] : PetStanding{};
    elem("isAltermate").setVisible(standing.isAltermate);
    elem("level_rd").setTitle(Localize_cns("PLAYER_INFO_CONTENT8", pet().level));
    elem("level_rd1").setTitle(Localize_cns("PLAYER_INFO_CONTENT9", player().level));
    elem("level_rd1").setPos(elem("level_rd").x() + widthOf(elem("level_rd")), elem("level_rd1").y());
    AddRdContent(elem<RichDisplayer>("info_rd"),
                 Localize_cns("PLAYER_INFO_CONTENT10", standing.max_hp, standing.attack),
                 {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
    elem<PetSkillPage>("skills").show(kind(), pet(), standing);
    elem<WornGear>("mask").show(MASK, gear());
    elem<WornGear>("gear").show(PET_MAIN_SLOTS, gear());
    // upper_bound finds the first step above the reached value, and the one before it is the
    // highest step reached. With steps at 1, 3 and 5, a value of 4 gives 3, and a value of 0 gives
    // 0, which puts the lights out.
    const auto& steps = equipRules().gems.resonances.at(resonateEquipStar);
    const auto above = steps.upper_bound(equipRules().resonance(resonateEquipStar, piecesIn(PET_MAIN_SLOTS, gear())));
    resonate(above == steps.begin() ? 0 : std::prev(above)->first);
    elem<StoneRow>("stones").show(pet(), lineup.stoneLevels);
  }

  static float widthOf(const std::string& text, const std::string& font) {
    Fonts& fonts = Engine::current().fonts;
    return fonts.width(fonts.named(font), text);
  }
  static float widthOf(const Control& label) { return widthOf(label.title(), label.font()); }

  // Which pet of how many, on a ground that is a little wider.
  void showPlace() {
    constexpr float BESIDE = 16;
    const std::string number = std::to_string(current + 1), of = "/" + std::to_string(lineup.pets.size());
    elem("pos").setTitle(XmlConverter::marked("#navajowhite24" + number + "#rf" + of));
    // The two parts are measured apart, since they have different fonts and the title itself
    // carries marks for them. If both take 38 together, the ground is 70 wide and starts at 270.
    const float width = widthOf(number, "ht_24_cc") + widthOf(of, "ht_20_cc") + 2 * BESIDE;
    elem("posBG").setSize(width, 25);
    elem("posBG").setPos((610 - width) / 2, elem("posBG").y());
  }

  // Its plate is as wide as the name, with the sign of its type before it.
  void showName() {
    constexpr const char* TYPES[] = {"liLiang", "zhiLi", "minJie"};
    elem("petName").setTitle(kind().Name);
    elem("petName").setTitleColour(PetSystem::getInstance().colour(pet().entry));
    // A name 100 wide gives a plate of 152 that starts at 229, with the sign at 184. Names under
    // 80 share a plate of 132.
    const float width = std::max(80.f, widthOf(elem("petName"))) + 52;
    elem("petQuality").setImage(petNamePlate(pet().entry));
    elem("petQuality").setSize(width, 57);
    elem("petQuality").setPos((610 - width) / 2, elem("petQuality").y());
    elem("AttributeIcon").setImage(engine::entryOr(TYPES, int(petKind(pet().entry).Type) - 1, ""));
    elem("AttributeIcon").setPos(elem("petQuality").x() - 45, elem("AttributeIcon").y());
  }

  // --- one pet runs away, and the next one comes
  bool petIsRunning() const { return heroEnterRL->isRunning() || heroEnterLR->isRunning(); }
  // Turns the pet the way that toLeft says, so toLeft has to be set before the call. The viewer is
  // emptied first, so an actor that an earlier call returned for the same viewer must not be used
  // any more.
  Actor& put(const char* viewer, const PetRecord& who) {
    auto& place = elem<ActorViewer>(viewer);
    place.clear();
    Actor& actor = place.add(PetSystem::getInstance().config(who.entry)->model);
    actor.at = {140, 150};
    actor.scale = 1.5f;
    actor.direction = toLeft ? 6 : 2;
    return actor;
  }
  void stand() {
    showFrames(false);
    actor = &put("selectedPetActor", pet());
    waitForAttack->run();
  }
  void showFrames(bool running) {
    for (const char* frame : {"heroEnterFrame", "heroLeaveFrame"}) elem(frame).setVisible(running);
    for (const char* part : {"selectedPetActor", "selectedPetShadow"}) elem(part).setVisible(!running);
  }
  void nextPet() { turn(1); }
  void prePet() { turn(-1); }
  void turn(int by) {
    const int count = int(lineup.pets.size());
    // A second turn during a run would swap the pets in the moving frames, and with no pets at all
    // the remainder below would divide by 0.
    if (petIsRunning() || count < 2) return;
    waitForAttack->stop();
    // The old pet is taken before current moves on. Adding count keeps the remainder from going
    // below 0: with 3 pets, a step back from the first gives (0 - 1 + 3) % 3 = 2, the last.
    const PetRecord& old = pet();
    current = size_t((int(current) + by + count) % count);
    toLeft = by > 0;
    put("playerEnter", toLeft ? pet() : old).play("run");
    put("playerLeave", toLeft ? old : pet()).play("run");
    (toLeft ? heroExitRL : heroExitLR)->run();
    (toLeft ? heroEnterRL : heroEnterLR)->run();
    showFrames(true);
  }
  // The entering move calls this at its end. stand has to come before strike, as it makes the
  // actor that strike plays; the texts and badges then catch up with the new pet.
  void arrive() {
    stand();
    strike();
    onRefreshWnd();
  }
  // Plays the attack once, goes back to idle at its end, and starts the timer anew. Since that
  // timer calls strike, an attack comes every 5 seconds until turn or onHide stops it.
  void strike() {
    actor->onEnd = {[this] { actor->play("idle"); }, this};
    actor->play(kind().action, false);
    waitForAttack->run();
  }

  // --- the pages below
  void onMenuClick(const GuiArgs& args) { showOtherWindowByIndex(args.index); }
  void showOtherWindowByIndex(int index) {
    elem<IconTabs>("menu").choose(index);
    for (int i = 0; i < 3; ++i) elem("menu" + std::to_string(i + 1) + "_window").setVisible(i == index);
    // The mask has a ground of its own beside the other pieces.
    const Rect ground = index == 2 ? Rect{120, 50, 450, 150} : PANE;
    elem("ground").setPos(ground.x, ground.y);
    elem("ground").setSize(ground.w, ground.h);
  }
  // A grade of 0 turns the glows and the bobbing off, which is how onHide uses it. Grades above 3
  // share the third light.
  void resonate(int grade) {
    constexpr int LIGHTS = 3;
    const bool on = grade > 0;
    for (size_t i = 0; i < spins.size(); ++i) {
      elem("petInfo_resonanceEffectFrame_", i).setVisible(on);
      if (on) elem("resonanceEffectPic", i).setImage("flashlight_" + std::to_string(std::min(grade, LIGHTS)));
      on ? spins[i]->run() : spins[i]->stop();
    }
    // Both moves have to stop, as either one would start the other again. The button then goes
    // back to its low place, from which rise begins.
    sink->stop();
    rise->stop();
    elem("petInfo_resonanceBtnFrame").setPos(BUTTON.x, BUTTON.y);
    if (on) rise->run();
  }
  void onOpenEquipResonanceFrame() {
    // During a run current is already the next pet while the window still tells of the old one, so
    // the tap does nothing.
    if (!petIsRunning()) showPetResonance(gear());
  }
  void onClickEvaluateBtn() {
    if (!petIsRunning()) showPlayerPetForceEvaluateFrame(lineup.pets, lineup.gear, pet().entry);
  }

  static constexpr float GLOW = 256 * 0.8f;
  G2C_ROLE_BATTLE_INFO lineup;
  size_t current = 0;
  bool toLeft = true;  // so the pets have run last, and stand
  Ref<Actor> actor;
  Own<TimerAction> waitForAttack;
  Own<MoveAction> heroEnterRL, heroExitRL, heroEnterLR, heroExitLR, rise, sink;
  std::array<Own<SpinAction>, 5> spins;
};

// PlayerAllInfoFrame compares the chosen page with the name menu2 to make its scene higher, so the
// two names must stay the same. The page is not ready until a lineup with a known pet has come.
const RegisterPage<PetInfoWindow> PETS(
    {.name = "menu2", .titleKey = "PALYINFO_TIPS", .order = 2, .isReady = [](const ViewedPlayer& player) {
       return !player.lineup.pets.empty();
     }});

}  // namespace
