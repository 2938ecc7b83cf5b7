#include "game/logic/ui/Gem/GemGongMingPreviewFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr int MOST_BANDS = 8;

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
        panel("band", "textBand", {40, 0, 420, 0}).repeated(MOST_BANDS, 1, {}).untouched(),
        richText("content", {50, 60, 400, 140}),
        button("sure", "anNiu7_default", {155, 290, 190, 78}, &GemGongMingPreviewFrame::closeWnd).says("SURE"),
    });
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("content"),
                 stepsOf(resonateStone, "GEMS_RESONANCE_EFFECT") + stepsOf(resonateStoneEx, "GEMS_RESONANCE_EFFECT_EX"),
                 {.defalut_font = "ht_24_lc_stroke_ublack", .default_color = "oldlace"});
    auto& text = elem<RichDisplayer>("content");
    fitBox(*mRootFrame, text, 140);
    const auto& steps = equipRules().gems.resonances;
    const size_t count = steps.at(resonateStone).size() + steps.at(resonateStoneEx).size();
    const float high = text.textSize().h / float(std::max<size_t>(count, 1));
    for (int i = 0; i < MOST_BANDS; ++i) {  // behind every second step
      elem("band", i).setVisible(size_t(2 * i + 1) < count);
      elem("band", i).setPos(40, text.y() + float(2 * i + 1) * high);
      elem("band", i).setSize(420, high);
    }
  }

  static std::string stepsOf(EquipResonateType kind, const char* title) {
    std::string text;
    for (const auto& [level, row] : equipRules().gems.resonances.at(kind)) {
      std::string names;
      for (const Bonus& effect : row.effect)
        names +=
            (names.empty() ? "" : Localize_cns("DUNHAO")) + ItemSystem::getInstance().attribute(effect.attribute).name;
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
