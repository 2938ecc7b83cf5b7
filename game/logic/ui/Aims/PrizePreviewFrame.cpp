#include "game/logic/ui/Aims/PrizePreviewFrame.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr size_t IN_LINE = 3, MOST_LINES = 2;
constexpr float LINE = 118;

struct PrizePreviewFrame final : SlideWnd {
  void SetInfoAndShow(const std::string& title, const std::string& content, const std::vector<Prize>& prizes) {
    saveTitleStr = title;
    saveContentStr = content;
    savePrizeList = prizes;
    showWnd();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("DAILY_AIM_CONTENT9", {.layer = Layer::Top, .size = {640, 270 + LINE}});
    mRootFrame->on(GuiEvent::ModalScreen, {&PrizePreviewFrame::closeWnd, this});
    CreateElem({
        panel("banner", "changDuDiTiao", {40, 84, 560, 56}),
        richText("content", {10, 8, 540, 40}).in("banner").untouched(),
        panel("panel", "tips_xinXiDi04", {120, 152, 400, LINE}),
        control<IconRow<PrizeCell>>("prizes", {20, 14, 360, 2 * LINE}).in("panel"),
    });
    elem<RichDisplayer>("content").setCentred(true, true);
    auto& row = elem<IconRow<PrizeCell>>("prizes");
    row.side = 108;
    row.centred = true;
  }

  void refresh() override {
    elem("title").setTitle(saveTitleStr);
    AddRdContent(elem<RichDisplayer>("content"), saveContentStr, {.defalut_font = "ht_22_cc"});
    elem<IconRow<PrizeCell>>("prizes").show(savePrizeList);
    const size_t lines = std::min((savePrizeList.size() + IN_LINE - 1) / IN_LINE, MOST_LINES);
    fitBoxAround(*mRootFrame, elem("panel"), 20 + LINE * float(lines));
  }

  std::string saveTitleStr, saveContentStr;
  std::vector<Prize> savePrizeList;
};

REGISTER_WND(PrizePreviewFrame);

}  // namespace

void showPrizePreviewFrame(const std::string& title, const std::string& content, const std::vector<Prize>& prizes) {
  windowOf<PrizePreviewFrame>().SetInfoAndShow(title, content, prizes);
}
