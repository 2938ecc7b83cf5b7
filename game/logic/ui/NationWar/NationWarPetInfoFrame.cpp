/*
 * Shows one pet of a queue with its troop grades, skills and rune. The WarPetOf given along with
 * it decides the rest: whether the hero's runes count, what heading stands above the grades,
 * whether the war base is asked for again, and whether a click leads to the choice of a rune.
 * refresh takes the grades from gradesOf and the rune from the hero's base, and showRune settles
 * which of the rune's elements are seen.
 */
#include "game/logic/ui/NationWar/NationWarPetInfoFrame.h"

#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationWar/WarQueueTexts.h"
#include "game/logic/ui/NationWar/WarSkills.h"
#include "game/logic/ui/WarBase/NationWarAllocRuneFrame.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

struct NationWarPetInfoFrame final : WarBaseWnd {
  void setPetInfoAndShow(int entry, WarPetOf owner) {
    pet = entry;
    whose = owner;
    showAnew();
  }
  // Entry 0 means no pet.
  bool hasSubject() const override { return pet; }
  void askServer() override {  // whoever forms a queue has asked already
    if (whose == WarPetOf::OwnQueue) WarBaseWnd::askServer();
  }

  void onLoad() override {
    buildScreen("", {.layer = Layer::Top, .size = {640, 800}, .cross = Point{520, 700}});
    CreateElem({
        control<UIPetIconBox>("head", {36, 40, 90, 90}).untouched(),
        richText("name", {150, 70, 440, 34}),
        panel("grades_bg", "tips_xinXiDi02", {20, 152, 400, 270}),
        richText("grades", {42, 170, 360, 240}),
        button("rune", "", {466, 162, 103, 129}, &NationWarPetInfoFrame::onClickRune),
        picture("rune_icon", "", {0, 0, 103, 129}).in("rune").untouched(),
        area("below_rune", {440, 296, 156, 70}).on(MOUSE_UP, &NationWarPetInfoFrame::onClickRune),
        richText("rune_name", {440, 296, 156, 70}).untouched(),
        button("add_rune", "gzxt02_bingFuBT01", {466, 162, 103, 129}, &NationWarPetInfoFrame::onClickRune),
        label("add_text", "ht_18_cc_stroke", {440, 296, 156, 40}).says("NATIONWAR_BUILD_BTN13").untouched(),
        control<WarSkills>("skills", {36, 450, 580, 146}),
    });
    elem<RichDisplayer>("grades").setRowDistance(5);
    elem<RichDisplayer>("rune_name").setCentred(true, true);
    elem<WarSkills>("skills").setTitles("GLOBAL_NATION_WAR_CONTENT87", "GLOBAL_NATION_WAR_CONTENT88");
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    const PetTemplate* kind = PetSystem::getInstance().config(pet);
    elem<UIPetIconBox>("head").setPetIcon(pet);
    const FontRecord plain{.defalut_font = "ht_20_lc", .default_color = "ublack", .no_change_font = true};
    AddRdContent(elem<RichDisplayer>("name"), kind ? kind->Name : "", plain);
    // base() is the hero's own, so a stranger's pet must be shown without its runes, even if the
    // hero has given one to the same kind of pet.
    const bool own = whose != WarPetOf::Stranger;
    std::string text =
        Localize_cns(whose == WarPetOf::Embattle ? "GLOBAL_NATION_WAR_CONTENT89" : "GLOBAL_NATION_WAR_CONTENT90");
    const CropsGrades grades = gradesOf(pet, own);
    // The heading is left out if all grades are 0, as no line would follow it.
    if (std::ranges::any_of(grades, [](int grade) { return grade; }))
      text += "#br" + Localize_cns("GLOBAL_NATION_WAR_CONTENT120");
    // Types count from BU_BING, while grades and upgrades count from 0, so type 2 is found at
    // index 1. A grade of 0 gets no line. The troops are named by the hero's own upgrades.
    for (int type = BU_BING; type <= CROPS_TYPES; ++type)
      if (const int grade = grades[size_t(type) - 1])
        text +=
            "#br" + troopsAt(type, base().upgrades.at(size_t(type) - 1)).name + "#space#space" + cropsGradeText(grade);
    AddRdContent(elem<RichDisplayer>("grades"), text, plain);
    elem<WarSkills>("skills").show({pet});
    showRune(own ? base().runeOf(pet) : nullptr);
  }

  // A rune can change only while the queue is being formed; for OwnQueue and Stranger it is just
  // shown.
  bool canChangeRune() const { return whose == WarPetOf::Embattle || whose == WarPetOf::Preview; }
  // The rune and the button to add one lie at the same place, so at most one is visible: the rune
  // if there is one, the button if there is none and one may be given, otherwise neither. A null
  // rune has to leave before its fields are read.
  void showRune(const GuoZhanRuneConfig* rune) {
    for (const char* part : {"rune", "rune_name"}) elem(part).setVisible(rune);
    for (const char* part : {"add_rune", "add_text"}) elem(part).setVisible(!rune && canChangeRune());
    if (!rune) return;
    elem("rune").setImage(rune->quality);
    elem("rune_icon").setImage(rune->icon);
    AddRdContent(elem<RichDisplayer>("rune_name"), rune->nameStr,
                 {.defalut_font = "ht_20_cc_stroke", .no_change_font = true});
  }

  // Asked here again, because the rune of a pet in OwnQueue is visible and can be clicked, and the
  // area below it takes clicks even when there is no rune.
  void onClickRune() {
    if (canChangeRune()) showNationWarAllocRuneFrame(pet);
  }

  int pet = 0;
  WarPetOf whose = WarPetOf::Embattle;
};

REGISTER_WND(NationWarPetInfoFrame);

}  // namespace

void showNationWarPet(int pet, WarPetOf whose) { windowOf<NationWarPetInfoFrame>().setPetInfoAndShow(pet, whose); }
