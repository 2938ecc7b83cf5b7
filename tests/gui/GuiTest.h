/*
 * Gives interface tests a screen to fill and a record to compare. Frames and controls are made by
 * name and placed at once, and following a control turns four of its events into lines of a diary,
 * whose order shows who heard a touch first.
 */
#pragma once

#include "engine/gui/Controls.h"
#include "tests/TestClient.h"

using namespace engine;

// Frames with controls that write down what they hear.
struct GuiTest : testing::Test, TestEngine {
  Frame& frame(const std::string& name, Rect place) {
    Frame& made = engine.gui.makeFrame(name);
    made.setPos(place.x, place.y);
    made.setSize(place.w, place.h);
    return made;
  }
  template <class T>
  T& control(Control& parent, const std::string& name, Rect place) {
    T& made = parent.add<T>(name);
    made.setPos(place.x, place.y);
    made.setSize(place.w, place.h);
    return made;
  }
  // Writes every event of the control into the diary.
  void follow(Control& control) {
    const std::pair<GuiEvent, const char*> events[] = {{GuiEvent::MouseDown, "down"},
                                                       {GuiEvent::MouseUp, "up"},
                                                       {GuiEvent::Click, "click"},
                                                       {GuiEvent::ModalScreen, "outside"}};
    // The text is put together on registration, so a later change of name would not show.
    for (const auto& [event, name] : events)
      control.on(event, {[this, text = control.name() + " " + name](const GuiArgs&) { diary.push_back(text); }});
  }
  std::vector<std::string> diary;
};
