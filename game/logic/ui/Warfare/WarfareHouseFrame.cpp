/*
 * Builds the room where two sides face each other before a match, and writes the state of that
 * match into it. Loading creates the fixed parts first and then the places of both sides;
 * showMatch() finds them again through names that icon() and plate() compute from side and place,
 * so both steps must go through these two methods. The room for teams derives from the one for
 * single fighters and changes only the name plates and what the ready button does. How many places
 * there are, and how large, follows from kind().
 */
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/Warfare/WaitingRoom.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Both sides face each other, one fighter or three.
struct WarfareHouseFrame : WaitingRoom {
  void onLoad() override {
    buildArena(Layer::Top);
    elem("return").setPos(270, 680);
    CreateElem({
        label("title", "ht_28_cc_stroke_saddlebrown", {120, 0, 400, 62}).onPanel("biaoTiTiao").colour("navajowhite"),
        control<UIChatViewer>("chat", {60, 70, 520, 44}),
        panel("left_side", "tips", {20, 180, 240, 480}),
        panel("right_side", "tips", {380, 180, 240, 480}),
        picture("vs2", "VS", {266, 380, 108, 64}),
        panel("score_bg", "zhiTiao", {230, 124, 180, 48}),
        label("myWin", "ht_28_cc_stroke", {230, 124, 80, 48}).colour("lime"),
        label("vs_maohao", "ht_28_cc_stroke", {310, 124, 20, 48}).text(":"),
        label("emWin", "ht_28_cc_stroke", {330, 124, 80, 48}).colour("red"),
        panel("bar", "diTiao", {0, 674, 640, 96}),
        button("ready", "anNiu15_default", {190, 680, 260, 84}, &WarfareHouseFrame::onClickReady)
            .says("WARFARE_ZHANDOUZHUNBEI"),
        panel("tips_bg", "tips", {20, 780, 600, 150}),
        control<RichTimeLeft>("tips_rd", {16, 10, 568, 130}).in("tips_bg").inFont("ht_22_cc").colour("navajowhite"),
    });
    // The places come after the table above because each is put into left_side or right_side,
    // which must exist by then.
    for (const bool isLeft : {true, false})
      for (int i = 0; i < teamSizeOf(kind()); ++i) addPlace(isLeft, i);
    refreshOn(WARFARE_PREPARE);
  }

  // This name is also the stem for "_ready" and "_not_appear", so a change here reaches
  // addPlace(), fill() and the clicks alike.
  std::string icon(bool isLeft, int place) const { return placeName(isLeft ? "left_icon" : "right_icon", place); }
  // The place is ignored, which is enough for one fighter a side. With three, all plates of a side
  // would share a name, so the team room overrides this.
  virtual std::string plate(bool isLeft, int place) const { return isLeft ? "left_name" : "right_name"; }

  void addPlace(bool isLeft, int place) {
    const bool isTeam = kind() == WARFARE_TEAM;
    // Three places of a team start at 14, 168 and 322; the last plate then ends at 322 + 108 + 32
    // = 462, within the panel's 480. A single fighter gets a larger icon at 130.
    const float size = isTeam ? 100 : 150, y = isTeam ? 14 + 154 * float(place) : 130;
    const std::string head = icon(isLeft, place), side = isLeft ? "left_side" : "right_side";
    // In a team the words take the line of the name plate, which is blank for a missing member.
    // For a single fighter they lie across the middle of the icon: 130 + 75 - 16 = 189, with a
    // height of 32.
    const float nobody = isTeam ? y + size + 8 : y + size / 2 - 16;
    CreateElem({
        picture("place", "item_slot_bg", {120 - size / 2, y, size, size}).in(side),
        control<UIPetIconBox>(head, {120 - size / 2, y, size, size}).in(side),
        picture(head + "_ready", "zhunBei", {size - 36, -8, 44, 44}).in(head).untouched(),
        label(plate(isLeft, place), "ht_20_cc_stroke", {10, y + size + 8, 220, 32})
            .in(side)
            .onPicture("changJingMingZiDiTiao"),
        label(head + "_not_appear", "ht_20_cc_stroke", {10, nobody, 220, 32})
            .in(side)
            .says("WARFARE_WEIDAOWEI")
            .untouched(),
    });
    elem(head).on(MOUSE_UP, {[this, isLeft, place] { onClickIcon(isLeft, place); }, this});
  }

  void showMatch(const G2C_WUDOU_PREPARE& match) override {
    elem("title").setTitle(title());
    const bool goesOn = !isChampion();
    for (const char* part : {"bar", "ready"}) elem(part).setVisible(goesOn);
    elem("return").setVisible(!goesOn);           // where the others get ready
    fill(true, self(), goesOn && match.isReady);  // after the last game a tick would look like a victory
    fill(false, match.target, goesOn && match.targetReady);
    // The score needs an opponent and at least one win, so 0:0 is not shown.
    for (const char* part : {"score_bg", "myWin", "vs_maohao", "emWin"})
      elem(part).setVisible(!match.target.members.empty() && (match.myWinCount || match.emWinCount));
    elem("myWin").setTitle(std::to_string(match.myWinCount));
    elem("emWin").setTitle(std::to_string(match.emWinCount));
    auto& tips = elem<RichTimeLeft>("tips_rd");
    // Text and round are kept by value because the function outlives this call and runs again as
    // the time goes down. Without a wait it gets no time at all, and the plain words are set
    // afterwards.
    tips.show([text = Localize_cns(words()), round = roundName(match.matchRound)](
                  int64_t left) { return text + "#br" + Localize_cns("WARFARE_DAOJISHI1", clockText(left), round); },
              match.isWait ? std::optional(match.leftTime) : std::nullopt);
    if (!match.isWait) tips.setTitle(Localize_cns(words()));
  }

  void fill(bool isLeft, const WarfareSide& side, bool isReady) {
    // Goes over the places and not over the members, so that places beyond the end of the list are
    // emptied of whoever stood there in an earlier match.
    for (int i = 0; i < teamSizeOf(kind()); ++i) {
      const WarfareMember* member = size_t(i) < side.members.size() ? &side.members[size_t(i)] : nullptr;
      const std::string name = icon(isLeft, i);
      auto& head = elem<UIPetIconBox>(name);
      member ? head.setPersonIcon(member->id, member->body, levelText(member->level)) : head.emptyIcon();
      elem(name + "_ready").setVisible(member && isReady);
      // Only an opponent is reported as missing; an empty place on the own side just stays blank.
      elem(name + "_not_appear").setVisible(!member && !isLeft);
      elem(plate(isLeft, i)).setTitle(member ? member->name : "");
    }
  }
  void onClickIcon(bool isLeft, int place) {
    // Until a match has been announced there are no sides to look up.
    if (!own().prepare) return;
    const std::vector<WarfareMember> members = isLeft ? self().members : own().prepare->target.members;
    // A click on an empty place finds no member and does nothing.
    if (size_t(place) < members.size()) UI_OpenPlayerInfoFrameByInfo(members[size_t(place)].id);
  }
};

REGISTER_WND(WarfareHouseFrame, {.init = true});

// The three get ready together.
struct WarfareTeamHouseFrame final : WarfareHouseFrame {
  std::string plate(bool isLeft, int place) const override {
    constexpr const char* PLATES[][2] = {
        {"right1_name", "left1_name"}, {"right2_name", "left2_name"}, {"right3_name", "left3_name"}};
    // false picks the first column and true the second, while the names count from 1: place 1 on
    // the left gives "left2_name". The place must stay below 3.
    return PLATES[place][isLeft];
  }
  // Static, like getReady(), because the function handed over in onClickReady() captures no
  // window.
  static void notice(TeamNotice step) { Send<C2G_TEAM_MEMBER_NOTICE>({ConfigTeamStatus::ACTIVITY_TEAMWARFARE, step}); }
  static void getReady() { Send<C2G_WUDOUTEAM_SET_READY>({1}); }
  void onClickReady() override {
    if (TeamSystem::getInstance().isCaptain()) notice(TEAM_NOTICE_LINEUP);
    // The click itself does not report readiness. That is left to the function handed to the team
    // frame, which tells the server first and the team mates second.
    showTeamMemberFrame(TeamStep{ConfigTeamStatus::ACTIVITY_TEAMWARFARE, BattleQueueType::Champion, {[] {
                                   getReady();
                                   notice(TEAM_NOTICE_READY);
                                 }}});
  }
};
REGISTER_WND(WarfareTeamHouseFrame, {.init = true});

}  // namespace
