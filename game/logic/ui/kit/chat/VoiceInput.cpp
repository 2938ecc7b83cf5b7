/*
 * Switches between a writing line and a button to talk, by showing one and hiding the other.
 * Whatever changes the mode goes through changeInput(), which keeps talks_, the visible parts and
 * the picture in step.
 */
#include "game/logic/ui/kit/chat/VoiceInput.h"

#include "game/logic/message/MsgSystem.h"

VoiceInput::VoiceInput(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          button("input_change_btn", "", {8, 6, 58, 58}, &VoiceInput::onClickChangeInput),
          control<HoldToTalk>("voice_input_btn", {68, 4, 428, 62})
              .onPicture("yuYin_default")
              .says("CHAT_VOICE_TIPS1", "ht_24_cc_stroke"),
      },
      *this, elems_, this);
  changeInput(false);
}

void VoiceInput::lieOver(Control& composer) {
  // The parts are just noted here; they follow the mode from the next changeInput() on.
  for (const char* part : {"edit_bg", "input_edit", "biaoQing"}) writing_.emplace_back(composer.find(part));
}

void VoiceInput::setRefusal(std::string why) {
  refusal_ = std::move(why);
  elems_.get("input_change_btn").setGrey(!refusal_.empty());
  // A refusal that comes while he talks puts him back to writing. Lifting it does not bring
  // talking back.
  changeInput(talks_ && refusal_.empty());
}

void VoiceInput::onClickChangeInput() { refusal_.empty() ? changeInput(!talks_) : MsgSystem::AddTagTips(refusal_); }

void VoiceInput::changeInput(bool talks) {
  talks_ = talks;
  for (const Ref<Control>& part : writing_) part->setVisible(!talks);
  elems_.get("voice_input_btn").setVisible(talks);
  elems_.get("input_change_btn").setImage(talks ? "anNiu_jianPan" : "anNiu_luYin");
}
