#pragma once

#include "engine/stage/Stage.h"
#include "game/logic/ui/Character/CharacterUpperFrame.h"
#include "game/logic/ui/Character/ChatBubbleFrame.h"
#include "game/logic/ui/Character/NpcHeadFrame.h"

// Somebody on the map: a figure, and what floats above it. The overlays lie in an anchor that follows
// the figure, and are made when they are first needed.
class MapActor : public Object {
 public:
  MapActor(int art, Point at, float height = 128);  // height: where what floats above it begins
  void moveTo(Point at);
  void follow() { moveTo(at()); }  // the overlays catch up with a figure that moves by itself
  Point at() const { return figure_->at; }
  Actor& figure() const { return *figure_; }
  Control& anchor() const { return *anchor_; }
  void setVisible(bool on);

  // The actor's window of that class.
  template <class Wnd>
  Wnd& overlay(const char* name) {
    return overlay<Wnd>(name, *anchor_);
  }
  CharacterUpperFrame& plate() { return overlay<CharacterUpperFrame>("CharacterUpperFrame"); }
  ChatBubbleFrame& bubble();
  NpcHeadFrame& talks() { return overlay<NpcHeadFrame>("NpcHeadFrame"); }

 protected:
  void destory() override;

 private:
  template <class Wnd>
  Wnd& overlay(const char* name, Control& anchor) {
    for (const auto& wnd : overlays_)
      if (Wnd* there = dynamic_cast<Wnd*>(wnd.get())) return *there;
    Own<Wnd> made = BaseWnd::create<Wnd>(name);
    Wnd& wnd = *made;
    wnd.setRootWindow(anchor);
    overlays_.push_back(std::move(made));
    return wnd;
  }
  Ref<Actor> figure_;
  Ref<Control> anchor_, speech_;  // the second is there once he has spoken
  float height_;
  std::vector<Own<BaseWnd>> overlays_;
};
