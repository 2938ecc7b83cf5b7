#include "game/logic/ui/Deal/ComboBoxFrame.h"

#include <algorithm>

#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr size_t MOST_TEXTS = 20;
constexpr float LINE = 38, EDGE = 5, MOST = 5 * LINE;  // of the list, at once

struct Choice {
  int number;
  std::string text;
};

struct ComboBoxFrame final : BaseWnd {
  void open(Point at, std::vector<std::string> texts, Handler<int> chosen) {
    hideWnd();
    place = at;
    choices.clear();
    for (size_t i = 0; i < std::min(texts.size(), MOST_TEXTS); ++i) choices.push_back({int(i) + 1, texts[i]});
    callback = std::move(chosen);
    showWnd();
  }

  bool hasSubject() const override { return !choices.empty(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 200, MOST + 2 * EDGE, 0, 0, "fanYeDi");
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    bAutoReshow = false;  // without what it was opened for
    CreateElem({scroll("Scroll", {5, EDGE, 190, MOST})});
    rows.create(elem<Scroll>("Scroll"), {.row = {190, LINE}, .gap = 0}, {label("text", "ht_20_cc", {0, 0, 190, LINE})},
                {&ComboBoxFrame::fillRow, this});
    rows.on("text", {&ComboBoxFrame::choose, this});
  }

  void refresh() override {
    fitBoxAround(*mRootFrame, elem("Scroll"), std::min(LINE * float(choices.size()), MOST));
    const Control& screen = Engine::current().gui.root();
    mRootFrame->setPos(std::clamp(place.x, 0.f, screen.w() - mRootFrame->w()),
                       std::clamp(place.y, 0.f, screen.h() - mRootFrame->h()));
    rows.show(choices);
  }

  void fillRow(ElemList& elems, const Choice& choice) { elems.get("text").setTitle(choice.text); }

  void choose(const Choice& choice) {
    const Handler<int> chosen = callback;  // it may open the next list
    hideWnd();
    chosen(choice.number);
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
