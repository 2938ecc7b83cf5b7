/*
 * Turns the tree of controls into the texts that can be read on it, and finds controls by the
 * paths that stories use. Both ways rest on textOf, which picks one text for a control by its
 * kind: readInto gathers these texts under growing paths, while isCalled uses them to recognise
 * the rows of a list. A control that is not shown is left out of the texts with all that lies in
 * it, yet a path still finds it by its own name.
 */
#include "story/Reading.h"

#include <algorithm>
#include <span>
#include <sstream>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace story {

using namespace engine;

namespace {

bool says(const Control& control, const std::string& text) {
  if (!control.isShown()) return false;
  if (textOf(control) == text) return true;
  return std::ranges::any_of(control.children(), [&](const auto& inner) { return says(*inner, text); });
}

void readInto(std::map<std::string, std::string>& texts, const Control& control, const std::string& name) {
  if (!control.isShown()) return;
  const auto* box = dynamic_cast<const CheckBox*>(&control);
  // Controls of the same name beside each other share one path, so the last one shown replaces the
  // text of the others.
  texts[name] = textOf(control) + (control.isGrey() ? " (grey)" : "") + (box && box->isChecked() ? " (ticked)" : "");
  for (const auto& inner : control.children()) readInto(texts, *inner, name + "/" + inner->name());
}

// A row of a list also answers to whatever can be read in it.
bool isCalled(const Control& control, const std::string& name) {
  return control.name() == name || (control.name().starts_with("row") && says(control, name));
}

// All controls that bear the last of these names, with the others above them in order.
void collect(const Control& at, std::span<const std::string> names, std::vector<Control*>& found) {
  for (const auto& child : at.children()) {
    // Names may skip levels: "Bag/list/ok" finds an ok at whatever depth below the list. Once the
    // last name fits, nothing further is searched inside that control.
    const bool named = isCalled(*child, names[0]);
    if (named && names.size() == 1)
      found.push_back(child.get());
    else
      collect(*child, named ? names.subspan(1) : names, found);
  }
}

std::vector<std::string> split(const std::string& path) {
  std::vector<std::string> names;
  std::istringstream rest(path);
  for (std::string name; std::getline(rest, name, '/');) names.push_back(name);
  return names;
}

}  // namespace

std::string textOf(const Control& control) {
  if (const auto* rich = dynamic_cast<const RichDisplayer*>(&control)) return rich->plainText();
  if (const auto* edit = dynamic_cast<const Edit*>(&control)) return edit->text();
  if (const auto* icon = dynamic_cast<const ItemIcon*>(&control))
    return ItemSystem::getInstance().getItemName(icon->entry());
  if (const auto* head = dynamic_cast<const UIPetIconBox*>(&control))
    if (const PetTemplate* pet = PetSystem::getInstance().config(head->entry())) return pet->Name;
  for (const auto& draw : control.draws())
    if (draw->kind == Draw::Kind::Digits) return draw->digits;
  // A title goes before an image. Only a control with an image and no title gets as far as the
  // lookup of the picture.
  if (!control.title().empty() || control.image().empty()) return control.title();
  const ImageArea* picture = Engine::current().pictures.area(control.image());
  if (!picture) return "";
  const TextRecord* text = Localize_info_cns(picture->says);  // a word that is a picture
  return text ? text->msg : picture->says;
}

std::map<std::string, std::string> textsOf(const Control& window) {
  std::map<std::string, std::string> texts;
  readInto(texts, window, window.name());
  return texts;
}

std::vector<Control*> controlsCalled(const Control& root, const std::string& path) {
  const auto names = split(path);
  // The frame has to be a direct child of the root. An empty path has no names, and at(0) throws.
  Control* frame = root.child(names.at(0));
  if (!frame || names.size() == 1) return frame ? std::vector{frame} : std::vector<Control*>();
  std::vector<Control*> found;
  collect(*frame, std::span(names).subspan(1), found);
  return found;
}

}  // namespace story
