#pragma once

#include <optional>

#include "game/net/Chat.h"
#include "launch/ui/ui_util.h"

// What the player writes, and the buttons beside it: one for emotes, held for all else that can stand in a line, and at
// one place that which sends, or shows something of his while nothing is written. The window has laid them out.
class ChatInput {
 public:
  struct Parts {
    Edit& edit;
    Control &emotes, &send, &show;
  };
  void create(Object& owner, Parts parts);
  // Hears of the sent words; whoever takes them calls clear().
  void onSend(Handler<const std::string&> send) { send_ = std::move(send); }
  void onShowThing(Handler<> picks) { picks_ = std::move(picks); }  // it will stand among the words
  void setText(const std::string& text);                            // links that stood there before stay alive
  std::string text() const { return edit_->text(); }
  void clear() { setText({}); }
  void giveBack(const std::string& refused);  // he can send it again, unless he writes something else by now
  // The emotes appear there at once, or, without a place, where they stood last. Unless this is called they grow out of
  // the button of the channels.
  void setEmotesAt(std::optional<Point> at) {
    emotesAt_ = at;
    emotesGrow_ = false;
  }
  void setChannel(channelType channel) { channel_ = channel; }  // whose last lines can be said again
  void setHasButton(bool has);                                  // else the window lays one of its own over that place
  void showsThings(bool may);                                   // else words and emotes alone are written here
  void send();
  void writeOn();  // what is typed next goes there

 private:
  void onInput(const GuiArgs& args);
  void refresh();
  void pickEmote();
  void pickThing();
  void insertMore();
  Ref<Object> owner_;  // of the handlers
  Ref<Edit> edit_;
  Ref<Control> sendButton_, showButton_;
  Handler<const std::string&> send_;
  Handler<> picks_;
  std::optional<Point> emotesAt_ = Point{60, 370};
  bool hasButton_ = true, showsThings_ = true, emotesGrow_ = true;
  channelType channel_ = CHAT;
};
