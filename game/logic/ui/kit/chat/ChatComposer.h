#pragma once

#include "game/logic/ui/kit/chat/ChatInput.h"

// A row to write in, as several windows have it. It is 640 wide and 70 high.
class ChatComposer : public Control, public ChatInput {
 public:
  explicit ChatComposer(std::string name);

 private:
  ElemList elems_;
};
