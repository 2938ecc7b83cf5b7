#include "game/logic/ui/Character/CharacterUpperFrame.h"

#include <algorithm>

#include "game/logic/role/Config.h"
#include "game/logic/role/RoleHonorConfig.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/net/Map.h"

namespace {

constexpr float WIDTH = 250, HEIGHT = 212, BELOW = 20, BASE = 92, ICON = 42;
constexpr size_t ICONS = 4, BUFFS = 4;
constexpr float BUFF = 24;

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
    if (const auto set =
            std::find_if(group.begin(), group.end(), [status](const StatusIcon& icon) { return status & icon.flag; });
        set != group.end())
      icons.push_back(*set);
  if (icons.size() > ICONS) icons.resize(ICONS);
  return icons;
}

}  // namespace

void CharacterUpperFrame::onLoad() {
  mRootFrame->setSize(WIDTH, HEIGHT);
  mRootFrame->setAnchor({0.5f, 0}, {0.5f, 1}, {0, BELOW});
  mRootFrame->setPassesTouches(true);
  CreateElem({
      richText("name", {0, BASE + 80, WIDTH, 30}),
      richText("faction_name", {0, BASE + 60, WIDTH, 30}),
      picture("chengHao", "", {0, BASE, WIDTH, 30}).inFont("ht_18_cc_stroke"),
      label("Time", "ht_18_cc_stroke", {0, BASE, WIDTH, 24}).colour("lime"),
      picture("state_icon", "", {(WIDTH - 90) / 2, BASE, 90, 20}),
      picture("icon", "TB_zhanDou", {65, BASE, ICON, ICON}).repeated(ICONS, 1, {}),
      picture("hp_prgress", "xueTiao2_duiYouDi", {75, BASE + 62, 100, 14}),
      picture("buff", "skill_", {0, BASE + 78, BUFF, BUFF}).repeated(BUFFS, 1, {}),
  });
  for (const char* line : {"name", "faction_name"}) elem<RichDisplayer>(line).setCentred(true, true);
  hpFill_ = &elem("hp_prgress").addDraw(Draw::Kind::Image);
  setHpSlotVisible(false);
  showBuffs({});
  setMoreIcon(0);
  setStateIcon("");
  setTimeCountDown(0);
  setChengHaoTitle(0);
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
    buff.setImage(icons[icons.size() - shown + i]);
    buff.setPos((WIDTH - BUFF * float(shown)) / 2 + BUFF * float(i), buff.y());
  }
}

// --- on the map

void CharacterUpperFrame::showText(const char* line, const std::string& text, const std::string& color) {
  elem(line).setVisible(!text.empty());
  AddRdContent(elem<RichDisplayer>(line), XmlConverter::escape(text),
               {.defalut_font = "ht_18_cc_stroke", .default_color = color});
  arrange();
}
void CharacterUpperFrame::setNameTitle(const std::string& name) { showText("name", name, nameColor); }
void CharacterUpperFrame::setFactionNameTitle(const std::string& name) { showText("faction_name", name, "aquamarine"); }

void CharacterUpperFrame::setChengHaoTitle(int chengHaoId) {
  constexpr const char* COLOURS[] = {"white", "lime", "magenta", "white"};
  constexpr int SUPER = 3;  // its name stands on a picture
  const Honour* honour = valueAt(RoleHonorConfig::getInstance().honours, chengHaoId);
  Control& title = elem("chengHao");
  title.setVisible(honour);
  if (honour) {
    title.setImage(honour->hType == SUPER ? honour->icon : "");
    title.setTitle(honour->name);
    title.setTitleColour(colourNamed(COLOURS[std::clamp(honour->hType, 0, SUPER)]));
  }
  arrange();
}

void CharacterUpperFrame::setMoreIcon(int status) {
  const auto icons = iconsOf(status);
  const float first = 104 - 25 * float(std::max<size_t>(icons.size(), 1) - 1);
  for (size_t i = 0; i < ICONS; ++i) {
    Control& icon = elem("icon", i);
    icon.setVisible(i < icons.size());
    if (!icon.isVisible()) continue;
    icon.setImage(icons[i].image);
    icon.setGrey(icons[i].grey);
    icon.setPos(first + 50 * float(i), icon.y());
  }
  arrange();
}

void CharacterUpperFrame::setStateIcon(const std::string& image) {
  elem("state_icon").setVisible(!image.empty());
  elem("state_icon").setImage(image);
  arrange();
}

void CharacterUpperFrame::setTimeCountDown(int64_t end) {
  EndTime = end;
  timer.start(1000, &CharacterUpperFrame::TimeRun, this, true);
}

void CharacterUpperFrame::TimeRun() {
  const int64_t left = EndTime - GetServerTime();
  const bool runs = left >= 0 && !GameMap::getInstance().isTown();
  if (!runs) timer.stop();
  elem("Time").setVisible(runs);
  elem("Time").setTitle(clockText(left));
  arrange();
}

// From the name upwards, each line that shows on the one below.
void CharacterUpperFrame::arrange() {
  float y = BASE + 80;
  const auto put = [&](const char* line, float height) {
    Control& control = elem(line);
    if (control.isVisible()) control.setPos(control.x(), y -= height);
  };
  put("faction_name", 20);
  put("chengHao", 28);
  put("Time", 22);
  if (elem("icon1").isVisible()) y -= ICON;
  for (size_t i = 0; i < ICONS; ++i) elem("icon", i).setPos(elem("icon", i).x(), y);
  put("state_icon", 24);
}
