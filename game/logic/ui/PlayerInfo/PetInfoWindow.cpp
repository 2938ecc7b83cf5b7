// The pets of a player's lineup, one after the other.

#include "engine/stage/Stage.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/MagicStone/StoneRow.h"
#include "game/logic/ui/Pet/PetSkills.h"
#include "game/logic/ui/PlayerInfo/PlayerInfoBaseWnd.h"
#include "game/logic/ui/Strength/EvaluateStrip.h"
#include "game/logic/ui/Strength/PlayerPetForceEvaluateFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/WornGear.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int RUN = 1000, ATTACKS = 5000, SPIN = 2000, BOB = 1000;  // milliseconds
constexpr float AWAY = 420;                                         // beyond the stage
constexpr std::array SLOTS{ITEM_TYPE_MASK, ITEM_TYPE_WEAPON, ITEM_TYPE_CLOTH, ITEM_TYPE_CAP, ITEM_TYPE_SHOE};
constexpr Rect PANE{0, 545, 600, 162};
constexpr Point BUTTON{500, 12};

struct PetInfoWindow final : PlayerInfoBaseWnd {
  using PlayerInfoBaseWnd::PlayerInfoBaseWnd;

  void onLoad() override {
    CreateElem({
        panel("stage", "tips_xinXiDi", {0, 0, 600, 400}),
        clip("run", {4, 50, 592, 250}),
        figure("selectedPetActor", {0, 36, 592, 214}).in("run").untouched(),
        label("name", "ht_28_cc_stroke", {100, 8, 400, 40}),
        label("reserve", "ht_18_cc_stroke", {440, 14, 150, 28}).says("SUBORDINATE_ALTERMATE").colour("cyan"),
        button("up_btn", "zuo_default", {10, 170, 54, 60}, &PetInfoWindow::nextPet),
        button("next_btn", "you_default", {536, 170, 54, 60}, &PetInfoWindow::prePet),
        panel("posBG", "buXiaShuLiangDi", {250, 308, 100, 25}).untouched(),
        label("pos", "ht_20_cc", {250, 308, 100, 25}).colour("darksalmon"),
        badge("star", {84, 66}),
        badge("awake", {452, 66}),
        badge("bond", {452, 176}),
        control<EvaluateStrip>("evaluate_wnd", {14, 343, 572, 55}).on(MOUSE_UP, &PetInfoWindow::onClickEvaluateBtn),
        panel("band", "saoDangJieGuoDi", {20, 410, 560, 80}),
        label("level", "ht_22_lc", {30, 0, 240, 80}).in("band"),
        label("values", "ht_20_rc", {250, 0, 290, 80}).in("band").colour("oldlace"),
        tabs("menu", {20, 495, 560, 46}, {"MENU_GEM", "PET_SKILLS", "ZHUANG_BEI"}, &PetInfoWindow::onMenuClick),
        area("pane1", PANE),
        control<StoneRow>("stones", {0, 10, 600, 130}).in("pane1"),
        area("pane2", PANE),
        control<PetSkills>("skills", {80, 38, 440, 64}).in("pane2"),
        area("pane3", PANE),
        picture("glow", "flashlight_1", {87, 0, 116, 116}).in("pane3").untouched().repeated(4, 4, {92, 0}),
        control<WornGear>("gear", {10, 16, 470, 84}).in("pane3"),
        picture("equipResonanceSeat", "zb_gm_1", {492, 74, 105, 36}).in("pane3").untouched(),
        label("equipResonanceTitle", "ht_20_cc_stroke", {470, 112, 150, 28}).in("pane3").says("EQUIP_RESONANCE"),
        button("equipResonanceBtn", "zb_gm_0", {BUTTON.x, BUTTON.y, 89, 85}, &PetInfoWindow::onOpenEquipResonanceFrame)
            .in("pane3"),
    });
    elem<WornGear>("gear").gap = 8;
    Control& stage = elem("stage");
    arrival = make<TimerAction>(stage, RUN, Handler<>(&PetInfoWindow::arrive, this));
    attack = make<TimerAction>(stage, ATTACKS, Handler<>(&PetInfoWindow::strike, this));
    for (size_t i = 0; i < spins.size(); ++i)
      spins[i] = make<RotateAction>(elem("glow", i), SPIN, -360, Handler<>([this, i] { spins[i]->run(); }, this));
    constexpr Point HIGH{BUTTON.x, BUTTON.y - 10};
    rise =
        make<MoveAction>(elem("equipResonanceBtn"), BOB, Way{BUTTON, HIGH}, Handler<>([this] { sink->run(); }, this));
    sink =
        make<MoveAction>(elem("equipResonanceBtn"), BOB, Way{HIGH, BUTTON}, Handler<>([this] { rise->run(); }, this));
  }
  // A picture that is filled from below as far as the pet has come, and where that is.
  static Elem badge(const std::string& name, Point at) {
    return control<Badge>(name, {at.x, at.y, 64, 92}).untouched();
  }
  struct Badge : Control {
    explicit Badge(std::string name) : Control(std::move(name)) {
      ::CreateElem({picture("dark", "", {0, 0, 64, 64}), picture("lit", "", {0, 0, 64, 64}),
                    panel("strip", "bxjm_btbg1", {-24, 64, 112, 28}),
                    label("text", "HT_20_cc_stroke_ublack", {-24, 64, 112, 28})},
                   *this, elems, this);
    }
    void show(const std::string& image, const std::string& below, const std::string& text, int value, int most) {
      elems.get("dark").setImage(below);
      elems.get("dark").setGrey(below == image);
      elems.get("lit").setImage(image);
      Draw& lit = *elems.get("lit").draws()[0];
      lit.shownUpwards = std::min(float(value) / float(most), 1.f);
      lit.changed();
      elems.get("text").setTitle(text);
    }
    ElemList elems;
  };

  void onShow() override {
    current = 0;
    stage().clear();
    actor = &stand(pet());
    attack->run();
    showPane(2);
  }
  void onHide() override {
    arrival->stop();
    attack->stop();
    resonate(0);
    stage().clear();
  }

  ActorViewer& stage() const { return elem<ActorViewer>("selectedPetActor"); }
  const PetRecord& pet() const { return hub.lineup.pets[std::min(current, hub.lineup.pets.size() - 1)]; }
  const PetTemplate& kind() const { return *PetSystem::getInstance().config(pet().entry); }
  std::vector<ItemRecord> gear() const {
    std::vector<ItemRecord> worn = hub.lineup.gear;
    std::erase_if(worn, [this](const ItemRecord& piece) { return piece.equip_owner != pet().entry; });
    return worn;
  }

  void refresh() override {
    if (!arrival->isRunning()) showPet();
  }
  void showPet() {
    elem("name").setTitle(kind().Name);
    elem("name").setTitleColour(PetSystem::getInstance().colour(pet().entry));
    elem("pos").setTitle(XmlConverter::marked(format("#navajowhite%d#rf/%d", current + 1, hub.lineup.pets.size())));
    elem<Badge>("star").show("btn_tupo_1", "btn_tupo_2", Localize_cns("PET_BREAK_THROUGH_LEVEL", pet().star),
                             pet().star, MOST_STARS);
    elem<Badge>("awake").show("skill_eye", "skill_eye", Localize_cns("PET_AWAKENED", pet().activeLevel),
                              pet().activeLevel, 5);
    elem<Badge>("bond").show("skill_heart", "skill_heart", Localize_cns("PET_ACTIVATE_LEVEL", pet().linkageLevel),
                             pet().linkageLevel, 4);
    elem<EvaluateStrip>("evaluate_wnd")
        .show(pet().combateForce, calculatePetEvaluate(pet(), hub.lineup.gear), petMaxScore());
    elem("level").setTitle(Localize_cns("PLAYER_INFO_CONTENT8", pet().level) +
                           Localize_cns("PLAYER_INFO_CONTENT9", player().level));
    const PetStanding* standing = current < hub.lineup.standings.size() ? &hub.lineup.standings[current] : nullptr;
    elem("reserve").setVisible(standing && standing->isAltermate);
    elem("values").setTitle(standing ? Localize_cns("PLAYER_INFO_CONTENT10", standing->max_hp, standing->attack) : "");
    elem<StoneRow>("stones").show(pet(), hub.lineup.stoneLevels);
    elem<PetSkills>("skills").show(kind());
    elem<WornGear>("gear").show(SLOTS, gear());
    resonate(equipRules().resonance(resonateEquipStar, piecesIn(PET_MAIN_SLOTS, gear())));
  }

  // --- one pet runs away, and the next one comes
  Actor& stand(const PetRecord& who) {
    Actor& here = stage().add(PetSystem::getInstance().config(who.entry)->model);
    here.scale = 1.5f;
    return here;
  }
  void nextPet() { turn(1); }
  void prePet() { turn(-1); }
  void turn(int by) {
    const int count = int(hub.lineup.pets.size());
    if (arrival->isRunning() || count < 2) return;
    attack->stop();
    const float way = by > 0 ? -AWAY : AWAY;
    const Point middle = actor->at;
    run(*actor, {middle.x + way, middle.y});
    current = size_t((int(current) + by + count) % count);
    actor = &stand(pet());
    actor->at.x = middle.x - way;
    run(*actor, middle);
    arrival->run();
  }
  static void run(Actor& who, Point to) {
    who.direction = to.x < who.at.x ? 6 : 2;
    who.play("run");
    who.glide(to, float(RUN) / 1000);
  }
  void arrive() {
    stage().clear();
    actor = &stand(pet());
    strike();
    showPet();
  }
  void strike() {
    actor->onEnd = {[this] { actor->play("idle"); }, this};
    actor->play(kind().action, false);
    attack->run();
  }

  // --- the pages below
  void onMenuClick(const GuiArgs& args) { showPane(args.index); }
  void showPane(int index) {
    elem<TabRow>("menu").choose(index);
    for (int i = 0; i < 3; ++i) elem("pane" + std::to_string(i + 1)).setVisible(i == index);
  }
  void resonate(int grade) {
    constexpr int LIGHTS = 3;
    const bool on = grade > 0;
    for (size_t i = 0; i < spins.size(); ++i) {
      elem("glow", i).setVisible(on);
      if (on) elem("glow", i).setImage("flashlight_" + std::to_string(std::min(grade, LIGHTS)));
      on ? spins[i]->run() : spins[i]->stop();
    }
    sink->stop();
    rise->stop();
    elem("equipResonanceBtn").setPos(BUTTON.x, BUTTON.y);
    if (on) rise->run();
  }
  void onOpenEquipResonanceFrame() {
    if (!arrival->isRunning()) showPetResonance(gear());
  }
  void onClickEvaluateBtn() {
    if (!arrival->isRunning()) showPlayerPetForceEvaluateFrame(hub.lineup.pets, hub.lineup.gear, pet().entry);
  }

  size_t current = 0;
  Ref<Actor> actor;
  Own<TimerAction> arrival, attack;
  std::array<Own<RotateAction>, 4> spins;  // masks do not resonate
  Own<MoveAction> rise, sink;
};

const RegisterPage<PetInfoWindow> PETS(
    {.name = "menu2", .titleKey = "PALYINFO_TIPS", .order = 2, .isReady = [](const ViewedPlayer& player) {
       return !player.lineup.pets.empty();
     }});

}  // namespace
