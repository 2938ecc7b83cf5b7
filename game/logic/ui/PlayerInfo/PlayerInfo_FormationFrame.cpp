/*
 * Shows one war formation at one level: its picture, its name, the texts of its effects and the
 * rules of formations. showPlayerFormation hands formation and level to the registered window,
 * which keeps the two numbers and shows itself anew. What onLoad builds is the same for every
 * formation; refresh looks the pair up in FormationSystem and fills in the rest. The restriction
 * button passes the same pair on.
 */
#include "game/logic/ui/PlayerInfo/PlayerInfo_FormationFrame.h"

#include <algorithm>

#include "game/logic/formation/FormationSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/FormationRestrictionFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PlayerInfo_FormationFrame final : SlideWnd {
  // Level comes first here, but showPlayerFormation and the lookups take the formation first. Both
  // are int, so the compiler would not notice a swap.
  void setFormationInfoAndShow(int level, int index) {
    formationLevel = level;
    formationIndex = index;
    showAnew();
  }
  // Index 0 stands for no formation. The level has no say in this: level 0 with a valid index is
  // still something to show.
  bool hasSubject() const override { return formationIndex; }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", {.layer = Layer::Top, .size = {642, 960}});
    CreateElem({
        picture("formationPic", "zz_zzt_tuXi", {171, 78, 298, 261}),
        label("formationName", "ht_24_cc_stroke", {171, 299, 298, 40}).onPanel("tiao").colour("gold"),
        panel("maxLevel_bg", "tiao", {20, 352, 600, 40}),
        label("maxLevel", "ht_20_cc_stroke", {20, 352, 600, 40}).fits().says("FORMATION_MAX_LEVEL").colour("lime"),
        panel("effect_bg", "tips", {20, 402, 600, 372}),
        label("effect", "ht_24_lc_stroke", {34, 420, 300, 36}).fits().says("FORMATION_EFFECT").colour("gold"),
        button("restriction", "anNiu7_default", {436, 410, 172, 60}, &PlayerInfo_FormationFrame::onRestrictionInfo),
        richText("formationEffect", {32, 480, 580, 180}),
        area("line", {32, 668, 576, 2}).filled(Colour{232, 190, 96, 90}),
        richText("effectInfo", {32, 680, 570, 80}),
        richText("rules", {30, 786, 450, 150}).untouched(),
    });
    elem("return").setPos(490, 850);
    elem("restriction").setTitle(" " + Localize_cns("FORMATION_RESTRICTION"));
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("FORMATION_RULE_1") + Localize_cns("FORMATION_RULE_2"),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
  }

  void refresh() override {
    const FormationSystem& formations = FormationSystem::getInstance();
    const WarFormation* row = formations.formation(formationIndex, formationLevel);
    if (!row) return;
    elem("formationPic").setImage(row->icon);
    // Level 0 is written as Lv.1, while the row above was looked up with the level as it came.
    elem("formationName").setTitle(row->fName + " Lv." + std::to_string(std::max(formationLevel, 1)));
    AddRdContent(elem<RichDisplayer>("formationEffect"), row->formationAttrii,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
    elem<RichDisplayer>("formationEffect").showFirstRow();
    AddRdContent(elem<RichDisplayer>("effectInfo"), row->tacticsAttri,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    // The highest level is known by the lack of a next one. If the rows end at level 10, level 10
    // asks for 11, finds nothing and the label shows; level 9 finds 10 and hides it.
    elem("maxLevel").setVisible(!formations.formation(formationIndex, formationLevel + 1));
  }

  void onRestrictionInfo() { showFormationRestrictionFrame(formationIndex, formationLevel); }

  int formationIndex = 0, formationLevel = 0;
};

REGISTER_WND(PlayerInfo_FormationFrame);

}  // namespace

void showPlayerFormation(int formation, int level) {
  windowOf<PlayerInfo_FormationFrame>().setFormationInfoAndShow(level, formation);
}
