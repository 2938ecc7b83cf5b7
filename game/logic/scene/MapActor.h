#pragma once

#include "engine/stage/Stage.h"
#include "game/logic/ui/Character/CharacterUpperFrame.h"
#include "game/logic/ui/Character/ChatBubbleFrame.h"
#include "game/logic/ui/Character/NpcHeadFrame.h"

// Somebody on the map: a figure, and what floats above it. The overlays lie in an anchor that follows
// the figure, and are made when they are first needed.
class MapActor : public Object {
 public:
  MapActor(int art, Point at);
  void moveTo(Point at);
  Point at() const { return figure_->at; }
  Actor& figure() const { return *figure_; }
  Control& anchor() const { return *anchor_; }

  CharacterUpperFrame& plate() { return overlay(plate_, "CharacterUpperFrame"); }
  ChatBubbleFrame& bubble() { return overlay(bubble_, "ChatBubbleFrame"); }
  NpcHeadFrame& talks() { return overlay(talks_, "NpcHeadFrame"); }

 protected:
  void destory() override;

 private:
  template <class Wnd>
  Wnd& overlay(Own<Wnd>& wnd, const char* name) {
    if (!wnd) {
      wnd = BaseWnd::create<Wnd>(name);
      wnd->setRootWindow(*anchor_);
    }
    return *wnd;
  }
  Ref<Actor> figure_;
  Ref<Control> anchor_;
  Own<CharacterUpperFrame> plate_;
  Own<ChatBubbleFrame> bubble_;
  Own<NpcHeadFrame> talks_;
};
