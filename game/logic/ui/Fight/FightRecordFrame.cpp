/*
 * Shows the last battle as a scrolling list of text: two lines with the damage of each side, then
 * the record kept by FightSystem. The window opens only once the campaign has reached a certain
 * stage. On refresh the rows are filled and measured one by one, and their total height decides
 * how tall the list is and where the footer stands.
 */
#include "game/logic/ui/Fight/FightRecordFrame.h"

#include <algorithm>

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

constexpr float WIDTH = 570, LOWEST = 50, HIGHEST = 620, TOP = 140, GAP = 1;

struct FightRecordFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("CHAMPION_RECODE_DLG_TITLE", Layer::Effect);
    CreateElem({
        label("begin", "ht_24_cc_stroke", {35, 80, WIDTH, 34}).says("FIGHT_KAISHI").colour("navajowhite"),
        panel("begin_line", "tiao", {35, 118, WIDTH, 6}),
        scroll("scroll", {35, TOP, WIDTH, HIGHEST}),
        area("footer", {35, 840, WIDTH, 44}),
        panel("end_line", "tiao", {0, 0, WIDTH, 6}).in("footer"),
        label("end", "ht_24_cc_stroke", {0, 10, WIDTH, 34}).in("footer").says("FIGHT_JIESHU").colour("navajowhite"),
    });
    lines.create(elem<Scroll>("scroll"), {.row = {WIDTH, 30}, .gap = GAP, .ownHeights = true, .talks = true},
                 {richText("line", {10, 0, 550, 30})}, {&FightRecordFrame::fillLine, this});
  }

  // The gate stands here, so it holds for whoever opens the window. A refused window is hidden
  // again without the base's onShow having run.
  void onShow() override {
    if (!isFightRecordOpen()) {
      tip("RECORD_OPEN_TIPS");
      return hideWnd();
    }
    BaseWnd::onShow();
  }

  void refresh() override {
    const FightSystem& fight = FightSystem::getInstance();
    auto [own, enemies] = fight.getFightDamage();
    // The damage comes as left and right. When the hero fought at the right the two are swapped,
    // so that his own is always the first line.
    if (fight.getSelfFightSide() == FIGHT_RIGHT) std::swap(own, enemies);
    std::vector<std::string> shown{damage("navajowhite", "RECORD_BATTLE_TXT1", own),
                                   damage("cyan", "RECORD_BATTLE_TXT2", enemies)};
    std::ranges::move(fight.getFightRecord(), std::back_inserter(shown));
    // fillLine adds to length while the rows are filled, so it must be zero before lines.show and
    // may be read only afterwards.
    length = 0;
    lines.show(std::move(shown));
    // A length of 400 is taken as it is and puts the footer at 140 + 400 + 20 = 560. A length of
    // 2000 is cut to 620, with the footer at 780, and the rest is reached by scrolling.
    const float height = std::clamp(length, LOWEST, HIGHEST);
    elem("scroll").setSize(WIDTH, height);
    elem("footer").setPos(elem("footer").x(), TOP + height + 20);
  }

  static std::string damage(const std::string& colour, const char* key, int64_t points) {
    return "#" + colour + XmlConverter::TOKEN_END + Localize_cns(key) + "#br" + std::to_string(points) + "#rf#br";
  }

  void fillLine(ElemList& elems, const std::string& text) {
    auto& line = elems.get<RichDisplayer>("line");
    AddRdContent(line, text,
                 {.defalut_font = "ht_24_cc_stroke_ublack", .default_color = "oldlace", .no_change_font = true});
    // The text has to be set before it is measured. A text 25 high gives a line and a row of 30,
    // and length grows by 31 with the gap.
    line.setSize(line.w(), line.textSize().h + 5);
    elems.get("").setSize(WIDTH, line.h());
    length += line.h() + GAP;
  }

  RecordList<std::string> lines;
  float length = 0;  // of all lines
};

REGISTER_WND(FightRecordFrame, {.mode = LOAD_RECYCLE});

}  // namespace

// The battle that wins the stage is the first that can be read: the server counts it once the player has left it.
bool isFightRecordOpen() {
  const FightSystem& fight = FightSystem::getInstance();
  const CurFight last = fight.getCurFightType();
  return CampaignSystem::getInstance().isCampaignPass(GATE_FIGHT_RECORD) ||
         (last.type == FIGHT_TYPE_COMMON && last.stage == GATE_FIGHT_RECORD && fight.record().winner() == FIGHT_LEFT);
}

void showFightRecordFrame() { windowOf<FightRecordFrame>().showWnd(); }
