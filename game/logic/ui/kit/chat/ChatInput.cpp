/*
 * Joins an edit field and its buttons into one chat input. Typed text, picked emotes and links all
 * go into the edit, and send() hands its words to the window's handler. That handler shows
 * acceptance by clearing the text, and refresh() picks the button to show after changes.
 */
#include "game/logic/ui/kit/chat/ChatInput.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/chat/ChatLinks.h"
#include "game/logic/ui/Chat/ChatInsertFaceFrame.h"
#include "game/logic/ui/Chat/ChatInsertFrame.h"
#include "game/logic/ui/Chat/ItemSelectFrame.h"
#include "game/logic/ui/kit/ReturnKey.h"

// Must run before the other methods that touch the edit or buttons. The handlers are tied to
// `owner`.
void ChatInput::create(Object& owner, Parts parts) {
  owner_ = &owner;
  edit_ = &parts.edit;
  sendButton_ = &parts.send;
  showButton_ = &parts.show;
  edit_->setWritesOn(true);
  edit_->on(CHAR_INPUT, {[this](const GuiArgs& args) { onInput(args); }, &owner});
  sendButton_->on(MOUSE_UP, {[this] { send(); }, &owner});
  showButton_->on(MOUSE_UP, {[this] { pickThing(); }, &owner});
  parts.emotes.on(MOUSE_UP, {[this] { pickEmote(); }, &owner});
  parts.emotes.on(LONG_PRESS, {[this] { insertMore(); }, &owner});
  refresh();
}

void ChatInput::setText(const std::string& text) {
  edit_->setText(text);
  refresh();
}

void ChatInput::giveBack(const std::string& refused) {
  // Refused words come back only into an empty edit, so newer writing is not mixed with them.
  if (refused.empty() || !text().empty()) return;
  edit_->insert(refused, &nameOfLink);
  writeOn();
}

void ChatInput::setHasButton(bool has) {
  hasButton_ = has;
  refresh();
}

void ChatInput::showsThings(bool may) {
  showsThings_ = may;
  refresh();
}

// Hands the words to the window. What it has taken is remembered, and can be said again.
void ChatInput::send() {
  // A copy, because the handler may clear the edit while taking the words.
  const std::string words = text();
  send_(words);
  if (!edit_) return;  // what he has said has led him away, and the window is gone
  writeOn();
  // Text still standing means the words were not taken, so they are not remembered.
  if (words.empty() || !text().empty()) return;
  ChannelMrg::getInstance().setCurChannel(channel_);
  ChannelMrg::getInstance().rules().setRecordMessage(words);
}

void ChatInput::writeOn() {
  if (!edit_) return;
  if (edit_->isShown()) writeIn(*edit_);  // it is hidden while he speaks instead
  refresh();
}

void ChatInput::onInput(const GuiArgs& args) {
  // Enter on an empty edit sends nothing.
  if (args.text == "\n" && !text().empty()) send();
  if (edit_) refresh();
}

void ChatInput::refresh() {
  // With nothing written the show button stands here, unless things may not be shown; then it is
  // the send button even for an empty edit.
  const bool sends = !showsThings_ || !text().empty();
  sendButton_->setVisible(hasButton_ && sends);
  showButton_->setVisible(hasButton_ && !sends);
}

void ChatInput::pickEmote() {
  showChatInsertFaceFrame(emotesGrow_, emotesAt_,
                          {[this](int emote) {
                             // The window may have closed before an emote is picked.
                             if (!edit_) return;
                             edit_->insert("#" + std::to_string(emote));
                             writeOn();
                           },
                           owner_.get()});
}

void ChatInput::insertMore() {
  if (!hasButton_ || !showsThings_) return pickEmote();  // nobody there can look at what others own
  ChannelMrg::getInstance().setCurChannel(channel_);
  showChatInsertFrame(*edit_, {[this] { writeOn(); }, owner_.get()});
}

void ChatInput::pickThing() {
  picks_();
  showItemSelectFrame({[this](const ChatLink& link) {
                         edit_->insertLink(link.body(), link.text);
                         writeOn();
                       },
                       owner_.get()});
}
