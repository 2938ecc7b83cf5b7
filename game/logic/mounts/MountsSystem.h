#pragma once

#include "game/logic/item/ItemSystem.h"
#include "rules/Mounts.h"

inline constexpr Event<NoArgs> RIDE_INFO{"RIDE_INFO"};  // the hero has mounted, or dismounted

inline constexpr auto MOUNT_TIPS = "mounts";  // the red dot while he walks, though he has one

inline constexpr float SEAT = 42, SEAT_SIZE = 0.8f;  // how high a rider sits, and how small he is beside his mount

// The hero's mounts: which there are, which one he rides, and what they wear.
class MountsSystem : public OfAccount<MountsSystem> {
 public:
  static std::vector<RideListConfig> getMountsList();  // those that he has; the first to come stands first
  static std::string getRideName(int id);              // empty for an unknown one
  int curUse() const { return curUse_; }               // 0: none
  void receive(int inUse);
  static std::vector<Item*> getRideEquipList() { return ItemSystem::getInstance().getStore(RideEquip); }  // in the bag
  static std::vector<Item*> getEquipHaveUseList() { return ItemSystem::getInstance().getMountEquipList(); }

 private:
  int curUse_ = 0;
};
