/*
 * Builds the writing row's parts and hands them to ChatInput, which does the work.
 */
#include "game/logic/ui/kit/chat/ChatComposer.h"

ChatComposer::ChatComposer(std::string name) : Control(std::move(name)) {
  constexpr Rect BUTTON{498, 3, 136, 64};
  CreateElem(
      {
          panel("edit_bg", "shuRuTiao", {72, 8, 360, 54}),
          ::edit("input_edit", "ht_20_lc", {86, 12, 336, 46}).hints("CHAT_INPUT_SAYING"),
          button("biaoQing", "biaoQingAnNiu", {438, 8, 54, 54}),
          button("btn_send", "anNiu2_default", BUTTON).says("CHAT_SEND"),
          button("btn_display", "anNiu7_default", BUTTON).says("ZHANSHI"),
      },
      *this, elems_, this);
  // The parts must exist by now, as ChatInput keeps references to them. Send and display share one
  // rectangle, and its refresh() shows at most one of them.
  create(*this,
         {elems_.get<Edit>("input_edit"), elems_.get("biaoQing"), elems_.get("btn_send"), elems_.get("btn_display")});
  setSize(640, 70);
}
