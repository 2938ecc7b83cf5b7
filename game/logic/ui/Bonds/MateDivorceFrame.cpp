/*
 * Offers the ways to end the marriage and asks once more before it takes one. Each button leads
 * through a question to the same method, part, whose template argument decides which message is
 * sent. After sending, this dialog and the window "FriendsFrame" are closed.
 */
#include "game/logic/ui/Bonds/MateDivorceFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Marriage.h"

namespace {

struct MateDivorceFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("", {560, 570}, Layer::Top);
    mRootFrame->draws().front()->colour.a = 76;  // faint: the window behind stays in sight
    CreateElem({
        richText("tips", {40, 44, 480, 130}),
        button("agreed", "anNiu2_default", {130, 184, 300, 74}, &MateDivorceFrame::onAgreed)
            .says("MATE_DIVORCECHOOSE1", "ht_22_cc_stroke"),
        button("forced", "anNiu7_default", {130, 266, 300, 74}, &MateDivorceFrame::onForced)
            .says("MATE_DIVORCECHOOSE2", "ht_22_cc_stroke"),
        button("lonely", "anNiu2_default", {130, 348, 300, 74}, &MateDivorceFrame::onLonely)
            .says("MATE_DIVORCECHOOSE3", "ht_22_cc_stroke"),
    });
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("MATE_DIVORECECHOOSETIPS", opWedding::forceDivorceMoney),
                 {.defalut_font = "ht_20_lc"});
  }

  void onAgreed() { askAndPart<C2G_UNCONTESTED_DIVORCE>(); }
  void onForced() {
    // Has a question of its own, because this way has a price. It is the same constant that the
    // tips name, so the two texts agree.
    ask(Localize_cns("MATE_DIVORCERESON1", opWedding::forceDivorceMoney),
        {&MateDivorceFrame::part<C2G_FORCE_DIVORCE>, this});
  }
  void onLonely() { askAndPart<C2G_LONELY_DIVORCE>(); }

  // To part so costs no diamonds, but all their love.
  template <class Message>
  void askAndPart() {
    // The message type is fixed in the method pointer, so nothing about the choice has to be
    // stored while the question is open.
    ask(Localize_cns("MATE_PART_SURE"), {&MateDivorceFrame::part<Message>, this});
  }
  template <class Message>
  void part() {
    // Has to stand before the send to have any effect on it.
    refuseHaste();
    Send<Message>();
    hideWnd();
    WngMrg::getInstance().hideWindow("FriendsFrame");
  }
};

REGISTER_WND(MateDivorceFrame);

}  // namespace

void showMateDivorceFrame() { windowOf<MateDivorceFrame>().showWnd(); }
