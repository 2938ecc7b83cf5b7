#include "game/logic/ui/Character/CharacterUpperFrame.h"

#include <algorithm>

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Tables.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/net/Map.h"

namespace {

constexpr float WIDTH = 250, HEIGHT = 212, BELOW = 20, BASE = 92, TITLE_LIFT = 50;
constexpr int HP_STAYS_MS = 1000;
constexpr std::array ICONS{"icon1", "icon2", "icon3", "icon4"};
constexpr const char* ALL[] = {"hp_bg", "hp", "captain_icon", "combat_mark", "name", "faction_name", "Time", "icon_rd", "state_icon", "chengHao", "icon1", "icon2", "icon3", "icon4"};

struct Honour {
  int Id = 0, hType = 1;  // normal, senior, super
  std::string name, icon;
  FIELDS(Id, hType, name, icon)
};
struct RoleHonorConfig : Singleton<RoleHonorConfig> {
  const std::map<int, Honour> honours = rowsBy(&Honour::Id, configRows<Honour>("Role/honours.csv"));
};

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

std::vector<StatusIcon> iconsOf(int status) {
  std::vector<StatusIcon> icons;
  for (const auto& group : STATUS_GROUPS)
    if (const auto set = std::find_if(group.begin(), group.end(), [status](const StatusIcon& icon) { return status & icon.flag; }); set != group.end()) icons.push_back(*set);
  if (icons.size() > ICONS.size()) icons.resize(ICONS.size());
  return icons;
}

}  // namespace

void CharacterUpperFrame::onLoad() {
  mRootFrame->setSize(WIDTH, HEIGHT);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, BELOW});
  mRootFrame->setPassesTouches(true);
  CreateElem({
      {.index_type = LABEL, .name = "hp_bg", .image = "xueTiao2_duiYouDi", .x = 75, .y = BASE + 62, .w = 100, .h = 14},
      {.index_type = LABEL, .name = "hp", .image = "xueTiao2_duiYou", .x = 77, .y = BASE + 64, .w = 96, .h = 10},
      {.index_type = LABEL, .name = "captain_icon", .image = "xing", .x = 100, .y = BASE, .w = 49, .h = 49},
      {.index_type = LABEL, .name = "combat_mark", .image = "TB_zhanDou", .x = 100, .y = BASE, .w = 49, .h = 49},
      {.index_type = RICH_DISPLAYER, .name = "name", .x = 0, .y = BASE + 80, .w = WIDTH, .h = 30},
      {.index_type = RICH_DISPLAYER, .name = "faction_name", .x = 0, .y = BASE + 60, .w = WIDTH, .h = 30},
      {.index_type = LABEL, .name = "Time", .font = "ht_18_cc_stroke", .color = colourNamed("lime"), .x = 0, .y = BASE + 40, .w = WIDTH, .h = 30},
      {.index_type = RICH_DISPLAYER, .name = "icon_rd", .x = 0, .y = BASE, .w = WIDTH, .h = 45},
      {.index_type = LABEL, .name = "state_icon", .image = "zhuangTai", .x = 57, .y = BASE + 80, .w = 135, .h = 30},
      {.index_type = LABEL, .name = "chengHao", .font = "ht_18_cc_stroke", .x = 0, .y = 110, .w = WIDTH, .h = 30},
  });
  elem("chengHao").addDraw(Draw::Kind::WidgetImage);
  for (const char* icon : ICONS) CreateElem({{.index_type = LABEL, .name = icon, .image = "TB_zhanDou", .x = 65, .y = BASE, .w = 42, .h = 42}});
  onReset();
}

void CharacterUpperFrame::onUnLoad() {
  timer.stop();
  autoHideHpTimer.stop();
}

void CharacterUpperFrame::onReset() {
  loadWnd();
  for (const char* name : ALL) elem(name).setVisible(false);
}

void CharacterUpperFrame::showText(const char* name, const std::string& text, const std::string& color) {
  loadWnd();
  auto& line = elem<RichDisplayer>(name);
  line.setVisible(!text.empty());
  line.setCentred(true, true);
  AddRdContent(line, text, {.defalut_font = "ht_18_cc_stroke", .default_color = color});
}

void CharacterUpperFrame::setNameColor(const std::string& color, bool onPlate) {
  nameColor = color;
  bottoming = onPlate;
}

void CharacterUpperFrame::setNameTitle(const std::string& name, const std::string& level) {
  showText("name", name.empty() ? "" : level + (level.empty() ? "" : "#rf ") + XmlConverter::escape(name), nameColor);
  auto& line = elem<RichDisplayer>("name");
  line.removeDraws();
  const float width = bottoming ? line.textSize().w + 25 : WIDTH;
  line.setSize(width, 30);
  line.setPos((WIDTH - width) / 2, BASE + 80);
  if (bottoming) CreateNormalImagePtr(line, "02pinZhi_hui");
}

void CharacterUpperFrame::setFactionNameTitle(const std::string& text, const std::string& color) {
  showText("faction_name", text, color);
  arrange();
}

void CharacterUpperFrame::setIconRd(const std::string& text) {
  showText("icon_rd", text, "aquamarine");
  arrange();
}

void CharacterUpperFrame::setStateIcon(const std::string& image, bool visible) {
  loadWnd();
  elem("state_icon").setImage(image);
  elem("state_icon").setVisible(visible);
}

void CharacterUpperFrame::setChengHaoTitle(int chengHaoId) {
  constexpr const char* COLOURS[] = {"white", "lime", "magenta", "white"};
  constexpr int SUPER = 3;
  loadWnd();
  const Honour* honour = valueAt(RoleHonorConfig::getInstance().honours, chengHaoId);
  Control& title = elem("chengHao");
  title.setVisible(honour);
  if (honour) {
    const bool picture = honour->hType == SUPER;
    title.setImage(picture ? honour->icon : "");
    title.setTitle(picture ? "" : honour->name);
    title.setTitleColour(colourNamed(COLOURS[std::clamp(honour->hType, 0, 3)]));
  }
  arrange();
}

// --- what somebody does

void CharacterUpperFrame::setMoreIcon(bool visible, int status) {
  loadWnd();
  const auto icons = visible ? iconsOf(status) : std::vector<StatusIcon>();
  const float first = 104 - 25 * float(std::max<size_t>(icons.size(), 1) - 1);
  for (size_t i = 0; i < ICONS.size(); ++i) {
    Control& icon = elem(ICONS[i]);
    icon.setVisible(i < icons.size());
    if (!icon.isVisible()) continue;
    icon.setImage(icons[i].image);
    icon.setGrey(icons[i].grey);
    icon.setPos(first + 50 * float(i), icon.y());
  }
  arrange();
}

void CharacterUpperFrame::showMark(bool visible, const std::string& image, bool enabled) {
  loadWnd();
  Control& mark = elem("captain_icon");
  mark.setImage(image);
  mark.setGrey(!enabled);
  mark.setVisible(visible);
  if (visible)
    for (const char* icon : ICONS) elem(icon).setVisible(false);
  arrange();
}
void CharacterUpperFrame::setCaptainIconVisible(bool visible, std::optional<int> status) {
  const auto icons = iconsOf(status.value_or(0));
  showMark(visible, !status ? "diYiMing" : icons.empty() ? "" : icons[0].image, true);
}
void CharacterUpperFrame::setTeammateIconVisible(bool visible) { showMark(visible, "diYiMing", false); }
void CharacterUpperFrame::setCombatMaikVisible(bool visible) {
  loadWnd();
  elem("combat_mark").setVisible(visible);
}

// --- health

void CharacterUpperFrame::drawHp(double percent, const char* fill) {
  loadWnd();
  elem("hp").setImage(fill);
  setBar(*elem("hp").draws()[0], percent, 1);
}
void CharacterUpperFrame::setHpSlot(double percent) { drawHp(percent, "xueTiao2_duiYou"); }
void CharacterUpperFrame::setHpSlotVisible(bool visible) {
  loadWnd();
  for (const char* part : {"hp_bg", "hp"}) elem(part).setVisible(visible);
}

// Hits that follow one another keep the bar on the screen.
void CharacterUpperFrame::showCombatAutoHpSlot(double percent, fightSide side) {
  drawHp(percent, side == FIGHT_LEFT ? "xueTiao2_ziJi" : "xueTiao2_duiYou");
  setHpSlotVisible(true);
  hpRefreshed = autoHideHpTimer.isLive();
  if (autoHideHpTimer.isLive()) return;
  autoHideHpTimer.start(HP_STAYS_MS, {[this] {
                                        if (std::exchange(hpRefreshed, false)) return;
                                        autoHideHpTimer.stop();
                                        setHpSlotVisible(false);
                                      },
                                      this});
}

// --- time

void CharacterUpperFrame::setTimeCountDown(bool visible, int64_t until) {
  loadWnd();
  elem("Time").setVisible(visible);
  if (!visible) return;
  endTime = until;
  timer.start(1000, {&CharacterUpperFrame::countDown, this}, true);
  arrange();
}

// Only the activities that limit a stay count it down.
void CharacterUpperFrame::countDown() {
  const int64_t left = endTime - GetServerTime();
  const bool applies = GetActivity<BrokenHistory>().GetIsBrokenActivity() || GetActivity<TestBrokenHistory>().GetIsTestPaly();
  if (left >= 0 && applies) return elem("Time").setTitle(clockText(left));
  timer.stop();
  elem("Time").setVisible(false);
  arrange();
}

void CharacterUpperFrame::arrange() {
  const float lift = elem("chengHao").isVisible() ? TITLE_LIFT : 0, faction = elem("faction_name").isVisible() ? 1 : 0, counts = timer.isLive() ? 1 : 0;
  const auto place = [this](const char* name, float y) { elem(name).setPos(elem(name).x(), y); };
  for (const char* icon : ICONS) place(icon, BASE + 40 - 20 * faction - 20 * counts - lift);
  place("captain_icon", BASE + (counts ? 0 : 15) - lift);
  place("Time", BASE + 55 - 20 * faction - lift);
  place("icon_rd", BASE + 40 - 15 * faction - (elem("icon1").isVisible() ? 44 : 0) - 15 * counts - lift);
  place("chengHao", BASE + 54 - 22 * faction);
}
