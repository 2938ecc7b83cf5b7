#pragma once

#include <optional>

#include "game/logic/ui/BaseWnd.h"

// An answer that a window waits for. It counts once, and only for the show that has asked:
//   Send<C2G_DRAW>();  draw.ask(*this);                                      as long as this window is shown
//   Send<C2G_ROLE_INFO>({id});  card.askToOpen(id);                          as long as nothing else comes to the front
//   if (card.take(player.id)) showWnd();                                     when it is there
class Awaited {
 public:
  void ask(BaseWnd& by, int64_t about = 0);
  void askToOpen(int64_t about = 0);  // a window that opens only with the answer
  bool isAwaited() const { return show_ && show_ == shown(); }
  bool take(int64_t about = 0);

 private:
  std::optional<int> shown() const;  // which show can be seen now
  Ref<BaseWnd> by_;
  int64_t about_ = 0;
  std::optional<int> show_;
};
