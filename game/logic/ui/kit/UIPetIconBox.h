#pragma once

#include <string>

#include "engine/gui/Controls.h"

using namespace engine;

enum class PetIconType { PET, PLAYER, MONSTER };

// A head with the frame of its quality, a tick for a chosen one and a caption across it. It takes touches itself.
class UIPetIconBox : public Button {
 public:
  explicit UIPetIconBox(std::string name);
  void setPetIcon(int entry, PetIconType type = PetIconType::PET, const std::string& caption = {});
  void setPersonIcon(int body);  // of a player: the pet that stands for him, or a hero's model
  void setPersonIcon(int64_t id, int body, const std::string& caption = {});  // the hero has his own face everywhere
  void setVip(int level);                                                     // his badge, across the head; 0: none
  void emptyIcon(const std::string& title = {});                              // which says what a touch does
  void setChosen(bool chosen);
  void paint(std::vector<Sprite>& to) override;
  int entry() const { return entry_; }  // 0: empty

 private:
  int entry_ = 0;
  std::string frame_;
  Label &tick_, &caption_;
};

std::string bustOf(int64_t id, int body);  // the picture of a player from the waist up, with the same face
