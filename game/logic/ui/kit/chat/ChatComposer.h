#pragma once

#include "launch/ui/ui_util.h"

// Where a player writes to others: the words, with emotes and links to what he owns, and a button that sends them, or
// offers things to show while there are no words. 640 x 70; at the left there is room for a button of the window.
class ChatComposer : public Control {
 public:
  explicit ChatComposer(std::string name);
  // Hears of the sent words; whoever takes them calls clear().
  void onSend(Handler<const std::string&> send) { send_ = std::move(send); }
  void onShowThing(Handler<> picks) { picks_ = std::move(picks); }  // it will stand among the words
  void setText(const std::string& text);                            // links that stood there before stay alive
  std::string text() const;
  void clear() { setText({}); }
  void setEmotesAt(Point at) { emotesAt_ = at; }
  void setHasButton(bool has);  // else the window lays one of its own over that place
  void send() { send_(text()); }
  static constexpr Rect BUTTON{498, 3, 136, 64};

 private:
  void onInput(const GuiArgs& args);
  void refresh();
  void onEmotes();
  void onInsertAll();
  void pickThing();
  Edit& input() const { return elems_.get<Edit>("input_edit"); }
  ElemList elems_;
  Handler<const std::string&> send_;
  Handler<> picks_;
  Point emotesAt_{60, 370};
  bool hasButton_ = true;
};
