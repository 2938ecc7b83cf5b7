/*
 * Shows the steps of the two kinds of gem resonance as one text in a small modal box. The entry
 * function stores the totem and shows the window; refresh() then joins the texts that stepsOf()
 * builds from the rules and fits the box to them. The totem has no influence on the text.
 */
#include "game/logic/ui/Gem/GemGongMingPreviewFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct GemGongMingPreviewFrame final : SlideWnd {
  void showWithTotem(int about) {
    totem = about;
    showWnd();
  }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 500, 400, 0, 0, "tips");
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    mRootFrame->on(GuiEvent::ModalScreen, {&GemGongMingPreviewFrame::closeWnd, this});
    CreateElem({
        richText("content", {50, 60, 400, 140}),
        button("sure", "anNiu7_default", {155, 290, 190, 78}, &GemGongMingPreviewFrame::closeWnd).says("SURE"),
    });
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("content"),
                 stepsOf(resonateStone, "GEMS_RESONANCE_EFFECT") + stepsOf(resonateStoneEx, "GEMS_RESONANCE_EFFECT_EX"),
                 {.defalut_font = "ht_24_lc_stroke_ublack", .default_color = "oldlace"});
    // Has to follow AddRdContent(), since the box is fitted to the text that is now in it.
    fitBox(*mRootFrame, elem<RichDisplayer>("content"), 140);
  }

  // Writes two lines for each step. A step at level 5 with effects A and B, both worth 10, becomes
  // the title for 5, then A and B with the separator between them and an orange +10.
  static std::string stepsOf(EquipResonateType kind, const char* title) {
    std::string text;
    for (const auto& [level, row] : equipRules().gems.resonances.at(kind)) {
      std::string names;
      for (const Bonus& effect : row.effect)
        names +=
            (names.empty() ? "" : Localize_cns("DUNHAO")) + ItemSystem::getInstance().attribute(effect.attribute).name;
      // The number comes from the last effect alone and stands for all names on the line, so the
      // effects of a step are expected to share one value. A step without effects shows +0.
      text += Localize_cns(title, level) + "#br" + names + " " +
              XmlConverter::coloured("orange", format("+%s", row.effect.empty() ? 0 : row.effect.back().value)) + "#br";
    }
    return text;
  }

  int totem = 0;  // what it was opened for; the steps are the same for all
};

REGISTER_WND(GemGongMingPreviewFrame);

}  // namespace

void showGemGongMingPreviewFrame(int totem) { windowOf<GemGongMingPreviewFrame>().showWithTotem(totem); }
