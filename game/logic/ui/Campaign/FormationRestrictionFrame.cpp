/*
 * Shows two texts for one formation at one level, each in a scroll area of its own: which
 * formations it counters and which counter it. The caller gives formation and level, which are
 * kept so that later events can refresh the same view. The texts come from the formation's table
 * row, and each scroll area is fitted to the length of its text.
 */
#include "game/logic/ui/Campaign/FormationRestrictionFrame.h"

#include <algorithm>

#include "game/logic/formation/FormationSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct FormationRestrictionFrame final : SlideWnd {
  // Both values are stored before the window shows, since refresh looks up the row by them. Level
  // 0 is passed on as it is, for a formation that the player has not learned.
  void showWithFormation(int newFormation, int newLevel) {
    formation = newFormation;
    level = newLevel;
    showAnew();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("FORMATION_TITLE", {.layer = Layer::Top, .size = {642, 960}});
    CreateElem({
        panel("upper", "tips_xinXiDi03", {14, 67, 614, 390}),
        picture("upper_strip", "dtj_textBg01", {14, 74, 191, 72}),
        label("upper_title", "ht_24_lc_stroke_ublack", {70, 16, 121, 40})
            .in("upper_strip")
            .says("FORMATION_GREEN")
            .colour("oldlace"),
        scroll("restrain_scroll", {20, 74, 590, 266}).in("upper"),
        richText("restrain", {0, 0, 578, 266}).in("restrain_scroll").untouched(),
        panel("lower", "tips_xinXiDi03", {14, 468, 614, 360}),
        picture("lower_strip", "shouChongHengTiao2", {14, 473, 191, 72}),
        label("lower_title", "ht_24_lc_stroke_ublack", {70, 16, 121, 40})
            .in("lower_strip")
            .says("FORMATION_PURPLE")
            .colour("oldlace"),
        scroll("beRestrain_scroll", {20, 74, 590, 266}).in("lower"),
        richText("beRestrain", {0, 0, 578, 266}).in("beRestrain_scroll").untouched(),
        richText("rule", {20, 876, 600, 270}).untouched(),
    });
    elem("return").setPos(490, 850);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PET_UPDATE);
    // These rules do not depend on the formation, so they are written once at loading and not in
    // refresh.
    AddRdContent(elem<RichDisplayer>("rule"), Localize_cns("FORMATION_PVP_TIPS"),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
  }

  void refresh() override {
    // Without a row for this pair both texts become empty, so that nothing of the formation shown
    // before remains.
    const WarFormation* row = FormationSystem::getInstance().formation(formation, level);
    write("restrain", row ? row->restrain : "");
    write("beRestrain", row ? row->beRestrain : "");
  }

  // `name` must be a text whose scroll area is called the same with "_scroll" added, as with
  // "restrain" and "restrain_scroll".
  void write(const std::string& name, const std::string& words) {
    auto& text = elem<RichDisplayer>(name);
    AddRdContent(text, words, {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    // The height can be measured only after the words are in, and the scroll area below relies on
    // it.
    text.setSize(text.w(), text.textSize().h);
    auto& scroll = elem<Scroll>(name + "_scroll");
    // The content is at least as high as the view: in a view of 266, a text of 180 gives 266 and
    // nothing to scroll, a text of 400 gives 400.
    scroll.setContentSize(Size{scroll.w(), std::max(scroll.h(), text.h())});
    // Back to the top, or a short text might start out of view after a long one that was scrolled.
    scroll.setOffset(0);
  }

  int formation = 0, level = 0;
};

REGISTER_WND(FormationRestrictionFrame);

}  // namespace

void showFormationRestrictionFrame(int formation, int level) {
  windowOf<FormationRestrictionFrame>().showWithFormation(formation, level);
}
