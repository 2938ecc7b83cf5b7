#include "game/logic/ui/Common/CharacterTipsFrame.h"

#include <algorithm>

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr float MOST = 420;  // of the text; more is scrolled

struct CharacterTipsFrame final : BaseWnd {
  void showTips(std::string newTitle, std::string newContent) {
    title = std::move(newTitle);
    content = std::move(newContent);
    isVisible() ? refresh() : showWnd();
  }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 544, 393, 0, 0, "JGGtongYongHeiDi");
    mRootFrame->centre();
    mRootFrame->setModal(true);
    CreateElem({
        label("title", "ht_33_cc", {0, 30, 544, 60}).colour("peachpuff"),
        richText("content", {55, 90, 450, MOST}),
        button("return", "anNiu6_default", {400, 0, 107, 88}).on(CLICK, &CharacterTipsFrame::hideWnd),
    });
  }

  void refresh() override {
    elem("title").setTitle(title);
    auto& displayer = elem<RichDisplayer>("content");
    AddRdContent(displayer, content, {.no_change_font = true});
    const float height = std::min(displayer.textSize().h + 6, MOST);
    displayer.setSize(450, height);
    displayer.showFirstRow();
    elem("return").setPos(400, 102 + height);
    mRootFrame->setSize(544, 210 + height);
  }

  void onHide() override {
    BaseWnd::onHide();
    title.clear();
    content.clear();
  }

  std::string title, content;
};

REGISTER_WND(CharacterTipsFrame, {.table = COMMON_WNDS, .common = true});

}  // namespace

void showCharacterTipsFrame(std::string title, std::string content) {
  windowOf<CharacterTipsFrame>().showTips(std::move(title), std::move(content));
}
