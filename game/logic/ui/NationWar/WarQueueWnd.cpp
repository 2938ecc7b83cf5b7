/*
 * Fills a window about one queue from top to bottom: whose it is, its pets, its worth, and the
 * skills those pets bring. onLoad lays out the parts once; a derived window then calls show
 * whenever there is a queue to put into them. A touched pet goes on to onPet, which the derived
 * window has to supply.
 */
#include "game/logic/ui/NationWar/WarQueueWnd.h"

#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/NationWar/WarQueueTexts.h"
#include "game/logic/ui/NationWar/WarSkills.h"

void WarQueueWnd::onLoad() {
  buildScreen("", {.layer = Layer::Top, .cross = Point{520, 860}});
  CreateElem({
      control<UIPetIconBox>("head", {36, 40, 90, 90}).untouched(),
      richText("person", {150, 34, 460, 104}),
      control<QueuePets>("pets", {36, 154, 440, 72}),
      panel("figures_bg", "tips_xinXiDi02", {20, 248, 600, 330}),
      richText("figures", {42, 268, 556, 290}),
      control<WarSkills>("skills", {36, 606, 580, 146}),
  });
  for (const char* text : {"person", "figures"}) elem<RichDisplayer>(text).setRowDistance(5);
  elem<QueuePets>("pets").onTap({&WarQueueWnd::onPet, this});
  elem<WarSkills>("skills").setTitles("GLOBAL_NATION_WAR_CONTENT84", "GLOBAL_NATION_WAR_CONTENT85");
}

// A queue goes by the ID of the hero it belongs to, so comparing the two IDs is enough.
bool WarQueueWnd::isOwn(const WarQueue& queue) { return queue.id == GetHeroProperty(HERO_ID); }

void WarQueueWnd::show(const WarQueue& queue, int strength, bool isForming) {
  elem<UIPetIconBox>("head").setPersonIcon(queue.id, queue.body);
  // Names are escaped because this text is read as markup, where "#" begins a tag such as "#br".
  std::string person = XmlConverter::escape(queue.serverID + queue.name) + "#space" + levelText(queue.level);
  // The break is added even without a legion. That leaves the second row empty and keeps the ID on
  // the third; while the queue is being formed, the ID moves up to the second.
  if (!isForming) person += "#br";
  if (!isForming && !queue.facName.empty())
    person += Localize_cns("LEGION") + ":" + XmlConverter::escape(queue.facName);
  if (queue.id) person += "#brID:" + std::to_string(queue.id);
  const FontRecord plain{.defalut_font = "ht_20_lc", .default_color = "ublack", .no_change_font = true};
  AddRdContent(elem<RichDisplayer>("person"), person, plain);
  elem<QueuePets>("pets").show(queue.queue);
  AddRdContent(elem<RichDisplayer>("figures"), figuresText(queue, strength, isOwn(queue), isForming), plain);
  elem<WarSkills>("skills").show(queue.queue);
}
