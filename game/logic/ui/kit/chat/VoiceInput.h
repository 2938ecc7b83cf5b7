#pragma once

#include "game/logic/ui/kit/chat/HoldToTalk.h"
#include "launch/ui/ui_util.h"

// Lies over a ChatComposer and lets the player talk instead of write. A button at its left changes between the two.
class VoiceInput : public Control {
 public:
  explicit VoiceInput(std::string name);
  void setRules(HoldToTalk::Rules rules) {
    rules.held = "yuYin_pressed";
    elems_.get<HoldToTalk>("voice_input_btn").setRules(std::move(rules));
  }
  void lieOver(Control& composer);   // whose line and emotes hide while he talks
  void setRefusal(std::string why);  // where he can only write; empty where he may talk
  void write() { changeInput(false); }
  void changeInput(bool talks);
  bool isTalking() const { return talks_; }

 private:
  void onClickChangeInput();
  ElemList elems_;
  std::vector<Ref<Control>> writing_;
  std::string refusal_;
  bool talks_ = false;
};
