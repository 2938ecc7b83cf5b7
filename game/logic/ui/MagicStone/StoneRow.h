#pragma once

#include "game/net/Pet.h"
#include "launch/ui/ui_util.h"

// The slots that a pet has for magic stones, and those in them: the hero's pet, or another player's. 125 high.
class StoneRow : public Control {
 public:
  explicit StoneRow(std::string name);
  void show(const PetRecord& pet, std::vector<int32_t> levels);  // of the stones, by room
  float step = 108;                                              // from one to the next
  const char* ground = "";                                       // behind each stone

 private:
  void showTip(const GuiArgs& args);
  int levelOf(int slot) const { return size_t(slot) < levels_.size() ? levels_[size_t(slot)] : 1; }
  ElemList elems_;
  std::vector<int32_t> slots_, levels_;
};

// A slot of the hero's own pet: its stone as he has it, a lock, or nothing.
void showStoneSlot(class ItemIcon& icon, int value);
