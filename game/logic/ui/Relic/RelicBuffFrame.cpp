/*
 * A small dialog that explains a bonus with a title and a marked-up text. The texts are kept only
 * while it is shown, and it cannot be closed in its first 200 milliseconds.
 */
#include "game/logic/ui/Relic/RelicBuffFrame.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/Timer.h"

namespace {

struct RelicBuffFrame final : SlideWnd {
  void showTips(const std::string& about, const std::string& words) {
    title = about;
    content = words;
    showWnd();
  }
  // The title alone decides: with an empty one there is nothing to show.
  bool hasSubject() const override { return !title.empty(); }
  void onShow() override {
    SlideWnd::onShow();
    // Stops itself at its first tick, so it serves as a single delay during which closeWnd() does
    // nothing.
    arriving.start(ARRIVES, {[this](double) { arriving.stop(); }, this});
  }
  void onHide() override {
    arriving.stop();
    SlideWnd::onHide();
    // Cleared after the base class has finished hiding; from then on hasSubject() is false.
    title.clear();
    content.clear();
  }
  void closeWnd() override {  // a second tap on what opened it does not close it again
    if (!arriving.isLive()) SlideWnd::closeWnd();
  }

  void onLoad() override {
    buildDialog("BTN_GUIZESHUOMING", {600, 350});
    CreateElem({richText("content", {40, 84, 520, 140}).untouched()});
    elem<RichDisplayer>("content").setCentred(true, true);
    elem<RichDisplayer>("content").setRowDistance(5);
  }
  void refresh() override {
    elem("title").setTitle(title);
    AddRdContent(elem<RichDisplayer>("content"), content, {.defalut_font = "ht_22_cc"});
    elem<RichDisplayer>("content").showLastRow();
  }

  static constexpr int ARRIVES = 200;  // milliseconds
  std::string title, content;
  TimerOwner arriving;
};

REGISTER_WND(RelicBuffFrame);

}  // namespace

void showRelicBuff(const std::string& title, const std::string& content) {
  windowOf<RelicBuffFrame>().showTips(title, content);
}
