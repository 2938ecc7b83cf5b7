#include "game/logic/ui/Gem/GemGongMingPreviewFrame.h"

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr float WIDTH = 500, HEIGHT = 400, TEXT_W = 400, TEXT_H = 140, TEXT_Y = 60;

struct GemGongMingPreviewFrame final : SlideWnd {
  void showWithTotem(int about) {
    totem = about;
    showWnd();
  }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, WIDTH, HEIGHT, 0, 0, "tips");
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    mRootFrame->on(GuiEvent::ModalScreen, {&GemGongMingPreviewFrame::onClickSure, this});
    CreateElem({
        richText("content", {(WIDTH - TEXT_W) / 2, TEXT_Y, TEXT_W, TEXT_H}),
        button("sure", "anNiu7_default", {155, 290, 190, 78}, &GemGongMingPreviewFrame::onClickSure).says("SURE"),
    });
    elem<RichDisplayer>("content").setRowDistance(6);
  }

  // The panel grows with its text.
  void refresh() override {
    auto& content = elem<RichDisplayer>("content");
    AddRdContent(content,
                 XmlConverter::coloured("yellow24", Localize_cns("EQUIP_RESONANCE")) + "#br" +
                     stepsOf(resonateStone, "GEMS_RESONANCE_EFFECT") +
                     stepsOf(resonateStoneEx, "GEMS_RESONANCE_EFFECT_EX"),
                 {.defalut_font = "ht_20_lc_stroke", .default_color = "oldlace"});
    content.showFirstRow();
    const float more = std::max(0.f, content.textSize().h + 2 - TEXT_H);
    content.setSize(TEXT_W, TEXT_H + more);
    mRootFrame->setSize(WIDTH, HEIGHT + more);
    elem("sure").setPos(155, 290 + more);
  }

  static std::string stepsOf(EquipResonateType kind, const char* title) {
    std::string text;
    for (const auto& [level, row] : equipRules().gems.resonances.at(kind)) {
      std::string names;
      for (const Value& effect : row.effect.items())
        names += (names.empty() ? "" : Localize_cns("DOUHAO")) +
                 ItemSystem::getInstance().attribute(int(effect[0].whole())).name;
      text += Localize_cns(title, level) + "#br" + names + " " +
              XmlConverter::coloured("orange", "+" + std::to_string(row.effect.items().back()[1].whole())) + "#br";
    }
    return text;
  }

  void onClickSure() { closeWnd(); }

  int totem = 0;  // what it was opened for; the steps are the same for all
};

REGISTER_WND(GemGongMingPreviewFrame);

}  // namespace

void showGemGongMingPreviewFrame(int totem) { windowOf<GemGongMingPreviewFrame>().showWithTotem(totem); }
