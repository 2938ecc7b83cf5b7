/*
 * Shows a title, a line of text and some prizes in a sliding window. showPrizePreviewFrame()
 * fetches the window, and SetInfoAndShow() stores what it is given before it calls showWnd(),
 * because refresh() draws from those fields alone.
 */
#include "game/logic/ui/Aims/PrizePreviewFrame.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/PrizeCell.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct PrizePreviewFrame final : SlideWnd {
  void SetInfoAndShow(const std::string& title, const std::string& content, const std::vector<Prize>& prizes) {
    saveTitleStr = title;
    saveContentStr = content;
    savePrizeList = prizes;
    showWnd();
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("DAILY_AIM_CONTENT9", {.layer = Layer::Top, .size = {640, 530}});
    CreateElem({
        panel("banner", "changDuDiTiao", {40, 84, 560, 56}),
        richText("content", {10, 8, 540, 40}).in("banner").untouched(),
        panel("panel", "tips_xinXiDi04", {120, 156, 400, 244}),
        control<IconRow<PrizeCell>>("prizes", {40, 18, 320, 210}).in("panel"),
    });
    elem<RichDisplayer>("content").setCentred(true, true);
    // Cells of 100 in a field of 320 by 210 make three to a row and two rows, thus six prizes.
    elem<IconRow<PrizeCell>>("prizes").side = 100;
  }

  void refresh() override {
    // Replaces the title that buildScreen() was given, which serves until the first refresh.
    elem("title").setTitle(saveTitleStr);
    AddRdContent(elem<RichDisplayer>("content"), saveContentStr, {.defalut_font = "ht_22_cc"});
    elem<IconRow<PrizeCell>>("prizes").show(savePrizeList);
  }

  // Copies, so the caller's strings and prizes need not outlive the call.
  std::string saveTitleStr, saveContentStr;
  std::vector<Prize> savePrizeList;
};

REGISTER_WND(PrizePreviewFrame);

}  // namespace

void showPrizePreviewFrame(const std::string& title, const std::string& content, const std::vector<Prize>& prizes) {
  windowOf<PrizePreviewFrame>().SetInfoAndShow(title, content, prizes);
}
