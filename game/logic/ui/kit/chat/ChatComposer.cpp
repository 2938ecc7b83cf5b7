#include "game/logic/ui/kit/chat/ChatComposer.h"

#include "game/logic/ui/Chat/ChatInsertFaceFrame.h"
#include "game/logic/ui/Chat/ChatInsertFrame.h"
#include "game/logic/ui/Chat/ItemSelectFrame.h"

ChatComposer::ChatComposer(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("edit_bg", "shuRuTiao", {72, 8, 360, 54}),
          ::edit("input_edit", "ht_20_lc", {86, 12, 336, 46})
              .hints("CHAT_INPUT_SAYING")
              .on(CHAR_INPUT, &ChatComposer::onInput),
          button("biaoQing", "biaoQingAnNiu", {438, 8, 54, 54}, &ChatComposer::onEmotes),
          button("btn_send", "anNiu2_default", BUTTON, &ChatComposer::send).says("CHAT_SEND", "ht_20_cc_stroke"),
          button("btn_display", "anNiu7_default", BUTTON, &ChatComposer::pickThing).says("ZHANSHI", "ht_20_cc_stroke"),
      },
      *this, elems_, this);
  elems_.get("biaoQing").on(LONG_PRESS, {&ChatComposer::onInsertAll, this});
  setSize(640, 70);
  refresh();
}

void ChatComposer::setText(const std::string& text) {
  input().setText(text);
  refresh();
}

std::string ChatComposer::text() const { return input().text(); }

void ChatComposer::setHasButton(bool has) {
  hasButton_ = has;
  refresh();
}

void ChatComposer::onInput(const GuiArgs& args) {
  if (args.text == "\n" && !text().empty()) send();
  refresh();
}

void ChatComposer::refresh() {
  const bool written = !text().empty();
  elems_.get("btn_send").setVisible(hasButton_ && written);
  elems_.get("btn_display").setVisible(hasButton_ && !written);
}

void ChatComposer::onEmotes() {
  showChatInsertFaceFrame(elems_.get("biaoQing"), emotesAt_,
                          {[this](int emote) {
                             input().insert("#" + std::to_string(emote));
                             refresh();
                           },
                           this});
}

// Emotes, things, pets and what was said before stay at hand then, for longer lines.
void ChatComposer::onInsertAll() { showChatInsertFrame(input(), {&ChatComposer::refresh, this}); }

void ChatComposer::pickThing() {
  picks_();
  showItemSelectFrame({[this](const ChatLink& link) {
                         input().insertLink(link.body(), link.text);
                         refresh();
                       },
                       this});
}
