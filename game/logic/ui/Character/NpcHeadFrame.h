#pragma once

#include <string>
#include <vector>

#include "game/logic/ui/BaseWnd.h"

// The buttons over an NPC: the quests that he can talk about, and what else he can do.
class NpcHeadFrame : public BaseWnd {
 public:
  void setNpcOwner(int64_t npc);  // before the first show
  bool talk();                    // of what matters most; false when he has no quest

 protected:
  void onLoad() override;
  void refresh() override;

 private:
  struct Entry {
    std::string image, window;  // a quest has no window
    int task = 0;
  };
  std::vector<Entry> entries() const;
  void onClickButton(size_t number);

  int64_t npcOwner = 0;
  std::vector<Entry> dataList;
};
