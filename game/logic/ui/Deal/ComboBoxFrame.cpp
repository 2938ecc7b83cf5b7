/*
 * Shows a short list of texts at a given place and reports the one touched. open() stores texts,
 * place and callback and shows the window, refresh() places it and fills the rows, and choose()
 * hands the number to the callback. A callback may open the next list in this same window.
 */
#include "game/logic/ui/Deal/ComboBoxFrame.h"

#include <algorithm>

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr size_t MOST_TEXTS = 20;
constexpr float LINE = 30, EDGE = 5, LIST = 190, LEAST = 200;  // the frame, and what it scrolls

struct Choice {
  int number;
  std::string text;
};

struct ComboBoxFrame final : BaseWnd {
  void open(Point at, std::vector<std::string> texts, Handler<int> chosen) {
    hideWnd();
    place = at;
    choices.clear();
    // Numbers start at 1, and texts beyond the twentieth are dropped.
    for (size_t i = 0; i < std::min(texts.size(), MOST_TEXTS); ++i) choices.push_back({int(i) + 1, texts[i]});
    callback = std::move(chosen);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, LEAST, LEAST, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // without what it was opened for
    CreateElem(
        {panel("show_type", "fanYeDi", {0, 0, LEAST, LEAST}).untouched(), scroll("Scroll", {EDGE, EDGE, LIST, LIST})});
    elem<Scroll>("Scroll").setBar("changDuTiao", "changDuDiTiao");
    rows.create(elem<Scroll>("Scroll"), {.row = {LIST, LINE}, .gap = 0},
                {label("label", "ht_20_cc", {0, 0, LIST, LINE})}, {&ComboBoxFrame::fillRow, this});
    rows.on("label", {&ComboBoxFrame::choose, this});
  }

  void refresh() override {
    // Keeps the frame wholly on the screen: 200 wide on a screen of 640, it moves from x 500 to
    // 440.
    const Control& screen = Engine::current().gui.root();
    mRootFrame->setPos(std::clamp(place.x, 0.f, screen.w() - mRootFrame->w()),
                       std::clamp(place.y, 0.f, screen.h() - mRootFrame->h()));
    rows.show(choices);
    // Ten texts make 300 to scroll; four would make 120 and are raised to 200.
    elem<Scroll>("Scroll").setContentSize(Size{LEAST, std::max(LEAST, LINE * float(choices.size()))});
    elem<Scroll>("Scroll").setOffset(0);
  }

  void fillRow(ElemList& elems, const Choice& choice) { elems.get("label").setTitle(choice.text); }

  void choose(const Choice& choice) {
    // The callback is taken out before it is called. If it is filled again afterwards, the choice
    // has called open(), and hiding now would close that new list.
    const Handler<int> chosen = std::exchange(callback, {});
    chosen(choice.number);
    if (!callback) hideWnd();  // unless the choice has opened the next list here
  }

  Point place;
  std::vector<Choice> choices;
  Handler<int> callback;
  RecordList<Choice> rows;
};

REGISTER_WND(ComboBoxFrame);

}  // namespace

void showComboBoxFrame(Point at, std::vector<std::string> texts, Handler<int> callback) {
  windowOf<ComboBoxFrame>().open(at, std::move(texts), std::move(callback));
}
