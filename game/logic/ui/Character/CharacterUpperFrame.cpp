/*
 * Builds the plate over a figure once, hidden, and then lets the setters fill it and move one
 * another's parts up or down. Heights grow downwards, and no single pass lays the plate out: the
 * helpers at the end work from what is visible at that moment, chiefly the legion's name, the
 * honour, the first icon and a live countdown. The order of calls therefore shapes the result, and
 * a setter changes visibility or the timer before it asks for a place. The health bar and the
 * buffs of a battle stay out of that stacking.
 */
#include "game/logic/ui/Character/CharacterUpperFrame.h"

#include <algorithm>

#include "engine/draw/Pictures.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/RoleHonorConfig.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/Map.h"

namespace {

// BASE is the height that the stacked parts are measured from; a smaller sum stands higher on the
// plate.
constexpr float WIDTH = 250, HEIGHT = 212, BELOW = 20, BASE = 92;
constexpr size_t ICONS = 4, BUFFS = 4;
constexpr float BUFF = 24, HONOUR = 30;
// Left edges, read as [count - 1][place]. Two icons stand at 62.5 and 125; the zeros that fill up
// the shorter rows are not read, as setMoreIcon stops at the count.
constexpr float ICONS_X[ICONS][ICONS] = {
    {100}, {62.5f, 125}, {50, 100, 150}, {0, 62.5f, 125, 187.5f}};  // by their count
constexpr const char* LINES[] = {"name", "faction_name", "chengHao", "Time", "icon_rd"};
constexpr const char* ABOVE_AN_HONOUR[] = {"captain_icon", "combat_mark", "Time",  "icon_rd", "state_icon",
                                           "icon1",        "icon2",       "icon3", "icon4"};

// One bit of the status and its picture. Captain and teammate share a picture, and grey tells them
// apart.
struct StatusIcon {
  int flag;
  const char* image;
  bool grey = false;
};
// One of each group shows.
const std::vector<std::vector<StatusIcon>> STATUS_GROUPS{
    {{STATUS_TYPE_FIGHT, "TB_zhanDou"}},
    {{STATUS_TYPE_TICKET, "TB_lingPai"}},
    {{STATUS_TYPE_TEAM, "TB_duiZhang"}, {STATUS_TYPE_TEAMMATE, "TB_duiZhang", true}},
    {{STATUS_TYPE_EREN, "TB_eRen"}, {STATUS_TYPE_BAOTU, "TB_baoTu"}, {STATUS_TYPE_MOTOU, "TB_moTou"}},
    {{STATUS_TYPE_NORMAL_FLAG, "TB_qiZhi02"}, {STATUS_TYPE_SENIOR_FLAG, "TB_qiZhi01"}},
};

// Takes from each group the first entry whose bit is set, so the order within a group is its
// precedence: with both the captain's and the teammate's bit set, the coloured icon wins and the
// grey one is left out.
std::vector<StatusIcon> iconsOf(int status) {
  std::vector<StatusIcon> icons;
  for (const auto& group : STATUS_GROUPS)
    if (const auto set =
            std::find_if(group.begin(), group.end(), [status](const StatusIcon& icon) { return status & icon.flag; });
        set != group.end())
      icons.push_back(*set);
  // Five groups compete for four places. When each has something to show, the last one, the flags,
  // is dropped.
  if (icons.size() > ICONS) icons.resize(ICONS);
  return icons;
}

// The icon of what matters most, where there is room for one alone.
std::string getIconImage(int hero_status) {
  // The bits for teammates and flags are masked out first. The order of the groups then decides:
  // somebody who fights and leads a team gets the icon of the fight.
  const auto icons = iconsOf(hero_status & ~(STATUS_TYPE_TEAMMATE | STATUS_TYPE_NORMAL_FLAG | STATUS_TYPE_SENIOR_FLAG));
  return icons.empty() ? "" : icons.front().image;
}

}  // namespace

void CharacterUpperFrame::onLoad() {
  mRootFrame->setSize(WIDTH, HEIGHT);
  mRootFrame->setLayer(Layer::Effect);
  // The middle of the plate's lower edge hangs on the middle of the parent's upper edge, BELOW
  // units further down.
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, BELOW});
  mRootFrame->setPassesTouches(true);
  CreateElem({
      panel("name_bg", "02pinZhi_hui", {0, BASE + 70, WIDTH, 48}),
      picture("chengHao", "", {0, 106, WIDTH, HONOUR}).inFont("ht_18_cc_stroke_ublack"),
      richText("name", {-125, BASE + 80, 500, 30}),
      richText("faction_name", {0, BASE + 60, 250, 30}),
      label("Time", "ht_18_cc_stroke", {0, BASE + 40, 250, 30}).colour("lime"),
      richText("icon_rd", {0, BASE, 250, 45}),
      picture("captain_icon", "xing", {100, BASE, 49, 49}),
      picture("combat_mark", "TB_zhanDou", {90, BASE, 49, 49}),
      picture("state_icon", "", {(WIDTH - 135) / 2, BASE, 135, 30}),
      picture("icon", "TB_zhanDou", {65, BASE, 42, 42}).repeated(ICONS, 1, {}),
      picture("hp_prgress", "xueTiao2_duiYouDi", {65, BASE + 60, 100, 20}),
      picture("buff", "skill_", {0, BASE + 78, BUFF, BUFF}).repeated(BUFFS, 1, {}),
  });
  for (const char* line : {"name", "faction_name", "icon_rd"}) elem<RichDisplayer>(line).setCentred(true, true);
  // The bar is drawn in two layers, the slot and a fill over it. The fill is kept, so that
  // _setHpSlot can change it alone; the loop then gives both layers the same strip inside the
  // control.
  hpFill_ = &elem("hp_prgress").addDraw(Draw::Kind::Image);
  for (const auto& draw : elem("hp_prgress").draws()) {
    draw->whole = false;
    draw->area = {0, 3, 100, 14};
  }
  onReset();
}

// Both callbacks reach for elements that onLoad creates, so neither timer may run on past
// unloading.
void CharacterUpperFrame::onUnLoad() {
  autoHideHpTimer.stop();
  resetTimer();
}

// Hides the parts but leaves their texts, their places and the timers as they are; a running
// countdown is ended by resetTimer().
void CharacterUpperFrame::onReset() {
  for (const char* line : LINES) elem(line).setVisible(false);
  for (const char* control : {"name_bg", "captain_icon", "combat_mark", "state_icon"}) elem(control).setVisible(false);
  for (size_t i = 0; i < ICONS; ++i) elem("icon", i).setVisible(false);
  setHpSlotVisible(false);
  showBuffs({});
}

// --- in a battle

void CharacterUpperFrame::_setHpSlot(float percent, const char* fill) {
  hpFill_->image = fill;
  setBar(*hpFill_, percent, 1);
}
void CharacterUpperFrame::setHpSlot(float percent) { _setHpSlot(percent, "xueTiao2_duiYou"); }

void CharacterUpperFrame::showCombatAutoHpSlot(float percent, fightSide side) {
  _setHpSlot(percent, side == FIGHT_LEFT ? "xueTiao2_ziJi" : "xueTiao2_duiYou");
  setHpSlotVisible(true);
  // The first blow starts the timer, and a later one merely raises the flag. With blows at 0 and
  // 400 ms, the turn at 1000 clears the flag and the one at 2000 hides the bar, so it stays one to
  // two seconds after the last blow.
  bShowHpSlotTimer = autoHideHpTimer.isLive();
  if (!bShowHpSlotTimer) autoHideHpTimer.start(1000, &CharacterUpperFrame::autoHideHp, this);
}

void CharacterUpperFrame::autoHideHp() {
  if (std::exchange(bShowHpSlotTimer, false)) return;
  autoHideHpTimer.stop();
  setHpSlotVisible(false);
}

void CharacterUpperFrame::showBuffs(const std::vector<std::string>& icons) {
  const size_t shown = std::min(icons.size(), BUFFS);
  for (size_t i = 0; i < BUFFS; ++i) {
    Control& buff = elem("buff", i);
    buff.setVisible(i < shown);
    if (i >= shown) continue;
    // The newest stand at the end of the list. Of six, shown is 4 and the entries 2 to 5 appear,
    // oldest at the left.
    buff.setImage(icons[icons.size() - shown + i]);
    // Centres the row: four buffs of 24 start at (250 - 96) / 2 = 77, a single one at 113.
    buff.setPos((WIDTH - BUFF * float(shown)) / 2 + BUFF * float(i), buff.y());
  }
}

// --- on the map

void CharacterUpperFrame::write(const char* line, const std::string& text, const std::string& font,
                                const std::string& colour) {
  // Visibility is also state here: hasLegion() and the layout helpers ask whether a line shows, so
  // an empty text has to hide it.
  elem(line).setVisible(!text.empty());
  AddRdContent(elem<RichDisplayer>(line), text, {.defalut_font = font, .default_color = colour});
}

// Colour, font and plate come from what setNameColor and setNameFont stored, so those calls go
// first.
void CharacterUpperFrame::setNameTitle(const std::string& name, const std::string& level) {
  // The level may carry markup of its own; the name is escaped, so that signs in it are shown and
  // not obeyed.
  const std::string before = level.empty() ? "" : level + "#rf";
  write("name", name.empty() ? "" : before + XmlConverter::escape(name), Namefont, Namecolor);
  // The plate is 25 wider than the text. For a text of 100 it is 125 wide and starts at 62.5,
  // around the same middle as the name.
  const float width = elem<RichDisplayer>("name").textSize().w + 25;
  Control& plate = elem("name_bg");
  plate.setVisible(bottoming && !name.empty());
  plate.setPos((WIDTH - width) / 2, plate.y());
  plate.setSize(width, plate.h());
}

void CharacterUpperFrame::setFactionNameTitle(const std::string& name) {
  write("faction_name", name.empty() ? "" : XmlConverter::escape(name), "HT_18_cc_stroke_ublack", "aquamarine");
  // write() has just changed what hasLegion() answers, so the countdown and the icons move. The
  // honour and the marked-up line are not moved here; they take the legion into account when they
  // are set themselves.
  putTime(40);
  putIcons(15);
}

void CharacterUpperFrame::setIconRd(const std::string& rdStr) {
  write("icon_rd", rdStr, "HT_18_cc_stroke_ublack", "aquamarine");
  updateIconRDPos();
}

void CharacterUpperFrame::setChengHaoTitle(int chengHaoId) {
  constexpr const char* COLOURS[] = {"white", "lime", "magenta", "white"};
  constexpr int SUPER = 3;  // its picture bears its name
  const Honour* honour = valueAt(RoleHonorConfig::getInstance().honours, chengHaoId);
  Control& title = elem("chengHao");
  // Compared before the visibility changes: the neighbours move when an honour comes or goes, but
  // not when one replaces another, which would shift them a second time.
  if (title.isVisible() != bool(honour)) farAwayChengHao(!honour);
  title.setVisible(honour);
  if (!honour) return;
  const bool isPicture = honour->hType == SUPER;
  Size size{WIDTH, HONOUR};
  if (isPicture) {  // one that is delivered is as large as it was drawn, around the same middle
    engine::Pictures& pictures = Engine::current().pictures;
    pictures.addArea({.name = honour->icon, .says = honour->name});
    const ImageArea* area = pictures.area(honour->icon);
    // Without a known file or width the size stays that of a plain line, 250 by 30.
    if (area && !area->file.empty() && area->w > 0) size = {float(area->w), float(area->h)};
  }
  title.setSize(size.w, size.h);
  title.setImage(isPicture ? honour->icon : "");
  title.setTitle(isPicture ? "" : honour->name);
  // The clamp keeps an unexpected type from reading outside COLOURS.
  title.setTitleColour(colourNamed(COLOURS[std::clamp(honour->hType, 0, SUPER)]));
  title.setPos((WIDTH - size.w) / 2, (hasLegion() ? 113 : 141) + (HONOUR - size.h) / 2);
}

void CharacterUpperFrame::setMoreIcon(bool visible, int status) {
  const auto icons = visible ? iconsOf(status) : std::vector<StatusIcon>();
  for (size_t i = 0; i < ICONS; ++i) {
    Control& icon = elem("icon", i);
    icon.setVisible(i < icons.size());
    // Also guards the table below: with no icons, size() - 1 would wrap around to a huge index.
    if (!icon.isVisible()) continue;
    icon.setImage(icons[i].image);
    icon.setGrey(icons[i].grey);
    icon.setPos(ICONS_X[icons.size() - 1][i], icon.y());
  }
  // Comes after the loop, because updateIconRDPos lifts the marked-up line by 44 when the first
  // icon shows.
  putIcons(20);
  updateIconRDPos();
}

void CharacterUpperFrame::setCaptainIconVisible(bool visible, int hero_status) {
  showTeamIcon(visible, hero_status ? getIconImage(hero_status) : "diYiMing", true);
}
void CharacterUpperFrame::setTeammateIconVisible(bool visible) { showTeamIcon(visible, "diYiMing", false); }

void CharacterUpperFrame::showTeamIcon(bool visible, const std::string& image, bool ofCaptain) {
  Control& icon = elem("captain_icon");
  icon.setImage(image);
  icon.setGrey(!ofCaptain);
  icon.setVisible(visible);
  put("captain_icon", BASE + (timer.isLive() ? 0.f : 15.f) + getChengHaoOffsetY());
  // One icon takes the place of the row. Hiding it again does not bring the row back; that takes
  // another setMoreIcon().
  for (size_t i = 0; visible && i < ICONS; ++i) elem("icon", i).setVisible(false);
}

// The icon stands above all else on the plate: at its foot it would cover the name.
void CharacterUpperFrame::setStateIcon(const std::string& image) {
  elem("state_icon").setVisible(!image.empty());
  elem("state_icon").setImage(image);
  // Sits on the row of icons if there is one, else above the names: 92 + 78 = 170, less 20 for a
  // legion and 50 for an honour. Its own height of 30 and a gap of 4 come off below.
  const float below =
      elem("icon1").isVisible() ? elem("icon1").y() : BASE + 78 - 20 * hasLegion() + getChengHaoOffsetY();
  put("state_icon", below - 34);
}

void CharacterUpperFrame::setTimeCountDown(bool visible, int64_t end) {
  elem("Time").setVisible(visible);
  // Hiding does not end the countdown; resetTimer() does.
  if (!visible) return;
  EndTime = end;
  // Started before the placing, since putIcons() counts a live timer as one more line.
  timer.start(1000, &CharacterUpperFrame::TimeRun, this, true);
  putTime(35);
  putIcons(20);
}

void CharacterUpperFrame::resetTimer() {
  timer.stop();
  EndTime = 0;
}

void CharacterUpperFrame::TimeRun() {
  const int64_t left = EndTime - GetServerTime();
  // Zero seconds are still shown; the countdown ends once the time is past, or as soon as the hero
  // is in town.
  if (left >= 0 && !GameMap::getInstance().isTown()) return elem("Time").setTitle(clockText(left));
  // The timer has to be stopped before putIcons(), or the icons would keep the gap for a line that
  // is gone.
  resetTimer();
  elem("Time").setVisible(false);
  putIcons(20);
}

// --- what stands above what

void CharacterUpperFrame::put(const char* control, float y) { elem(control).setPos(elem(control).x(), y); }
// An int, because the layout formulas multiply by it and add it up.
int CharacterUpperFrame::hasLegion() { return elem("faction_name").isVisible(); }
float CharacterUpperFrame::getChengHaoOffsetY() { return elem("chengHao").isVisible() ? -50 : 0; }

void CharacterUpperFrame::putIcons(float step) {
  // With a legion, a countdown and a step of 20 this gives 92 + 40 - 40 = 92, and 42 under an
  // honour.
  const float y = BASE + 40 - step * float(hasLegion() + timer.isLive()) + getChengHaoOffsetY();
  for (size_t i = 0; i < ICONS; ++i) elem("icon", i).setPos(elem("icon", i).x(), y);
}
void CharacterUpperFrame::putTime(float aboveLegion) {
  put("Time", BASE + (hasLegion() ? aboveLegion : 55) + getChengHaoOffsetY());
}
void CharacterUpperFrame::updateIconRDPos() {
  put("icon_rd", BASE + 40 - 15 * float(hasLegion() + timer.isLive()) - (elem("icon1").isVisible() ? 44.f : 0.f) +
                     getChengHaoOffsetY());
}

// An honour comes between the names and the rest, or goes.
void CharacterUpperFrame::farAwayChengHao(bool down) {
  // A relative move of what is visible; hidden parts keep their old height until a setter places
  // them.
  for (const char* control : ABOVE_AN_HONOUR)
    if (elem(control).isVisible()) put(control, elem(control).y() + (down ? 42.f : -42.f));
}
