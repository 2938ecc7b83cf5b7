#include "game/logic/ui/PlayerInfo/PlayerInfo_FormationFrame.h"

#include <algorithm>

#include "game/logic/formation/FormationSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/FormationRestrictionFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PlayerInfo_FormationFrame final : SlideWnd {
  void setFormationInfoAndShow(int level, int index) {
    formationLevel = level;
    formationIndex = index;
    showAnew();
  }
  bool hasSubject() const override { return formationIndex; }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", Layer::Top);
    CreateElem({
        picture("formationPic", "zz_zzt_tuXi", {171, 84, 298, 261}),
        label("formationName", "ht_28_cc_stroke", {120, 350, 400, 40}).colour("gold"),
        panel("effect_bg", "tips", {20, 400, 600, 380}),
        label("effect", "ht_24_lc_stroke", {44, 420, 300, 36}).says("FORMATION_EFFECT").colour("gold"),
        button("restriction", "anNiu7_default", {430, 412, 166, 60}, &PlayerInfo_FormationFrame::onRestrictionInfo)
            .says("FORMATION_RESTRICTION", "ht_20_cc_stroke"),
        richText("formationEffect", {44, 484, 552, 140}),
        area("line", {44, 632, 552, 2}).filled(Colour{232, 190, 96, 90}),
        richText("effectInfo", {44, 644, 552, 76}),
        label("maxLevel", "ht_20_cc_stroke", {44, 730, 552, 36}).says("FORMATION_MAX_LEVEL").colour("lime"),
        richText("rules", {30, 800, 480, 130}).untouched(),
    });
    AddRdContent(elem<RichDisplayer>("rules"),
                 Localize_cns("FORMATION_RULE_1") + "#br" + Localize_cns("FORMATION_RULE_2"),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
  }

  void refresh() override {
    const FormationSystem& formations = FormationSystem::getInstance();
    const WarFormation* row = formations.formation(formationIndex, formationLevel);
    if (!row) return;
    elem("formationPic").setImage(row->icon);
    elem("formationName").setTitle(row->fName + " " + levelText(std::max(formationLevel, 1)));
    AddRdContent(elem<RichDisplayer>("formationEffect"), row->formationAttrii,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
    elem<RichDisplayer>("formationEffect").showFirstRow();
    AddRdContent(elem<RichDisplayer>("effectInfo"), row->tacticsAttri,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    const bool isHighest = !formations.formation(formationIndex, formationLevel + 1);
    elem("maxLevel").setVisible(isHighest);
    elem("rules").setVisible(!isHighest);
  }

  void onRestrictionInfo() { showFormationRestrictionFrame(formationIndex, formationLevel); }

  int formationIndex = 0, formationLevel = 0;
};

REGISTER_WND(PlayerInfo_FormationFrame);

}  // namespace

void showPlayerFormation(int formation, int level) {
  windowOf<PlayerInfo_FormationFrame>().setFormationInfoAndShow(level, formation);
}
