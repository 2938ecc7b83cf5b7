/*
 * Shows a title and a text from the caller in a modal window. Both are stored before the window
 * shows, refresh() writes them into the elements, and hiding clears them, so each opening has to
 * bring its own.
 */
#include "game/logic/ui/Common/CharacterTipsFrame.h"

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

struct CharacterTipsFrame final : BaseWnd {
  void showTips(std::string newTitle, std::string newContent) {
    title = std::move(newTitle);
    content = std::move(newContent);
    showWnd();
  }

  void onLoad() override {
    dimBeneath();
    SetFrameSize(*mRootFrame, 544, 393, 0, 0, "JGGtongYongHeiDi");
    mRootFrame->centre();
    mRootFrame->setModal(true);
    CreateElem({
        label("title", "ht_33_cc", {0, 30, 544, 60}).colour("peachpuff"),
        richText("content", {55, 90, 450, 170}),
        button("return", "anNiu6_default", {400, 270, 107, 88}).on(CLICK, &CharacterTipsFrame::hideWnd),
    });
  }

  void refresh() override {
    elem("title").setTitle(title);
    auto& displayer = elem<RichDisplayer>("content");
    AddRdContent(displayer, content, {.no_change_font = true});
    // The same displayer serves each text in turn, so it is put back to its first row; a text
    // scrolled down earlier could otherwise make the next one open in its middle.
    displayer.showFirstRow();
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
