// The end of a fight between two players on the map: who has won, and what has changed hands.

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/LightTemple.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fight/PkSpoils.h"
#include "game/logic/ui/Fight/ResultWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/Map.h"

namespace {

constexpr int ROWS = 3;
constexpr float FIRST_ROW = 212, ROW = 68;
// The order matters: showStatus takes the first entry whose bit is set, so the gravest must stand
// first. A player with both STATUS_TYPE_EREN and STATUS_TYPE_MOTOU is shown with "TB_eRen".
constexpr struct {
  int bit;
  const char *icon, *text;
} STATUSES[] = {{STATUS_TYPE_EREN, "TB_eRen", "HUNDUNSHIJIE43"},
                {STATUS_TYPE_BAOTU, "TB_baoTu", "HUNDUNSHIJIE44"},
                {STATUS_TYPE_MOTOU, "TB_moTou", "HUNDUNSHIJIE45"}};

struct FightPkPrizeFrame final : ResultWnd {
  FightPkPrizeFrame() : ResultWnd(Ending::FieldPk) {}

  void onLoad() override {
    // The board is a window of its own in the middle of the screen.
    constexpr float BOARD = 137;
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 0, 640, 685});
    // The parts of the template are moved down by 137, about half of 960 - 685, and only then does
    // the root grow to the full screen. What is created after this loop is not shifted and is
    // placed in coordinates of the whole screen.
    for (const auto& part : mRootFrame->children()) part->setPos(part->x(), part->y() + BOARD);
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setModal(true);
    CreateDrawRectPtr(*mRootFrame, {10, 12, 26, 200});
    elem("title_bg").setVisible(false);
    elem("return").setPos(266, 838);
    elem("return").on(MOUSE_UP, {&FightPkPrizeFrame::leave, this});
    CreateElem({
        picture("banner", "shengLi", {130, 40, 380, 74}),
        picture("versus", "VS", {260, 230, 120, 48}),
        button("playerInfo", "anNiu2_default", {24, 844, 214, 76}, &FightPkPrizeFrame::onOpenPlayerInfo)
            .says("HUNDUNSHIJIE47"),
        button("record", "anNiu2_default", {402, 844, 214, 76}, &FightPkPrizeFrame::showRecord)
            .says("CHAMPION_RECODE_DLG_TITLE"),
    });
    addColumn("hero", 20);
    addColumn("target", 330);
  }

  // Builds one side under names that begin with side, so that refresh can fill both with the same
  // methods. The mark lies on the screen itself above the panel, hence its x + 95, which centres
  // 100 in a width of 290; the other parts count from the panel or from their row.
  void addColumn(const std::string& side, float x) {
    CreateElem({
        panel(side, "xinXiDi", {x, 300, 290, 500}),
        picture(side + "_mark", "sheng", {x + 95, 144, 100, 100}),
        control<UIPetIconBox>(side + "_head", {90, 16, 110, 110}).in(side).untouched(),
        label(side + "_name", "ht_24_cc_stroke", {10, 136, 270, 34}).fits().in(side),
        label(side + "_level", "ht_20_cc", {10, 170, 270, 28}).in(side),
        panel(side + "_row", "tiao", {24, FIRST_ROW, 242, 60}).repeated(ROWS, 1, {0, ROW}).in(side),
        picture(side + "_icon", "jinBi_da", {24, 5, 50, 50}).in(side + "_row"),
        label(side + "_count", "ht_28_lc_stroke", {96, 10, 136, 40}).in(side + "_row"),
        picture(side + "_status_icon", "TB_eRen", {50, 0, 52, 52}).in(side),
        label(side + "_status", "ht_24_lc", {120, 0, 160, 52}).in(side).colour("red"),
    });
  }

  void refresh() override {
    elem("banner").setImage(won ? "shengLi" : "shiBai");
    elem("hero_mark").setImage(won ? "sheng" : "bai");
    elem("target_mark").setImage(won ? "bai" : "sheng");
    elem<UIPetIconBox>("hero_head").setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER);
    elem<UIPetIconBox>("target_head").setPersonIcon(param.target.head);
    showName("hero", GetHeroProperty(HERO_NAME), int(GetHeroProperty(HERO_LEVEL)));
    showName("target", param.target.name, param.target.level);
    // A target whose roleId is 0 has no information to open, so the button goes away.
    elem("playerInfo").setVisible(param.target.roleId);
    // Without a name the opponent's head, name and level are all hidden, while his mark and his
    // rows stay.
    for (const char* part : {"target_head", "target_name", "target_level"})
      elem(part).setVisible(!param.target.name.empty());

    const PkSpoils spoils = PkSpoils::of(param);
    showRows("hero", spoils.hero);
    showRows("target", spoils.target);
    const TeamSystem& team = TeamSystem::getInstance();
    // While LightTemple is running no guilt is shown for either side.
    const bool guiltless = GetActivity<LightTemple>().isStart();
    // The hero's own status appears only if he is alone or leads his team; a plain member gets 0,
    // which hides it. The target's status does not depend on a team.
    showStatus("hero", !guiltless && (!team.isHaveTeam() || team.isCaptain()) ? param.pk.status : 0);
    showStatus("target", guiltless ? 0 : param.pk.targetStatus);
    // When BrokenHistory goes on by itself the window is set to leave without a tap.
    if (GetActivity<BrokenHistory>().goesOnByHimself()) goOnSoon({&FightPkPrizeFrame::leave, this});
  }

  void showName(const std::string& side, const std::string& name, int level) {
    elem(side + "_name").setTitle(name);
    elem(side + "_level").setTitle("Lv" + std::to_string(level));
  }

  // Rows without spoils are hidden, not removed, so they can come back at the next fight. Each
  // visible one gets its image, count and colour anew.
  void showRows(const std::string& side, const std::vector<PkSpoils::Row>& rows) {
    for (size_t i = 0; i < ROWS; ++i) {
      elem(side + "_row", i).setVisible(i < rows.size());
      if (i >= rows.size()) continue;
      elem(side + "_icon", i).setImage(rows[i].image);
      elem(side + "_count", i).setTitle(rows[i].count);
      elem(side + "_count", i).setTitleColour(rows[i].colour);
    }
    // The status moves up to follow the last row: two rows end at 212 + 2 * 68 = 348 and put it at
    // 352, no rows put it at 216. Only y changes; x is kept as onLoad set it.
    const float below = FIRST_ROW + ROW * float(rows.size());
    for (const char* part : {"_status", "_status_icon"}) elem(side + part).setPos(elem(side + part).x(), below + 4);
  }

  // Of all guilt that a player bears the gravest alone is shown.
  void showStatus(const std::string& side, int bits) {
    // With bits at 0 nothing matches, the search ends at std::end, and both the icon and the text
    // are hidden. The pointer may be read only after that check.
    const auto* status = std::ranges::find_if(STATUSES, [bits](const auto& each) { return bits & each.bit; });
    const bool any = status != std::end(STATUSES);
    for (const char* part : {"_status", "_status_icon"}) elem(side + part).setVisible(any);
    if (!any) return;
    elem(side + "_status_icon").setImage(status->icon);
    elem(side + "_status").setTitle(Localize_cns(status->text));
  }

  void onOpenPlayerInfo() { UI_OpenPlayerInfoFrameByInfo(param.target.roleId, BattleQueueType::Campaign); }
};

REGISTER_WND(FightPkPrizeFrame, {.init = true});

}  // namespace
