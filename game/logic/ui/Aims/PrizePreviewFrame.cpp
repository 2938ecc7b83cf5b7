#include "game/logic/ui/Aims/PrizePreviewFrame.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Aims/AimPrizes.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PrizePreviewFrame final : SlideWnd {
  void SetInfoAndShow(const std::string& title, const std::string& content, const std::vector<AimPrize>& prizes) {
    saveTitleStr = title;
    saveContentStr = content;
    savePrizeList = prizes;
    showWnd();
  }

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 0, 640, 530});
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    mRootFrame->on(GuiEvent::ModalScreen, {&PrizePreviewFrame::slideBack, this});
    elem("return").on(MOUSE_UP, {&PrizePreviewFrame::slideBack, this});
    CreateElem({
        panel("banner", "changDuDiTiao", {40, 84, 560, 56}),
        richText("content", {10, 8, 540, 40}).in("banner").untouched(),
        panel("panel", "tips_xinXiDi04", {120, 152, 400, 252}),
        control<AimPrizes>("prizes1", {44, 18, 312, AimPrizes::CELL}).in("panel"),
        control<AimPrizes>("prizes2", {44, 134, 312, AimPrizes::CELL}).in("panel"),
    });
    elem<RichDisplayer>("content").setCentred(true, true);
  }

  void refresh() override {
    constexpr size_t IN_ROW = 3;
    elem("title").setTitle(saveTitleStr);
    AddRdContent(elem<RichDisplayer>("content"), saveContentStr, {.defalut_font = "ht_22_cc"});
    const auto second = savePrizeList.begin() + long(std::min(IN_ROW, savePrizeList.size()));
    elem<AimPrizes>("prizes1").show({savePrizeList.begin(), second});
    elem<AimPrizes>("prizes2").show({second, savePrizeList.end()});
  }

  std::string saveTitleStr, saveContentStr;
  std::vector<AimPrize> savePrizeList;
};

REGISTER_WND(PrizePreviewFrame);

}  // namespace

void showPrizePreviewFrame(const std::string& title, const std::string& content, const std::vector<AimPrize>& prizes) {
  windowOf<PrizePreviewFrame>().SetInfoAndShow(title, content, prizes);
}
