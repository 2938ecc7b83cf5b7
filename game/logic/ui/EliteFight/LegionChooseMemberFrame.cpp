/*
 * Lists the members of the legion so that one can be named for a place among the elite fighters,
 * or taken off it. Other code enters through setPosAndShow, which hands the place to choosePlace
 * before the window shows. A click in the list sends a request and notes in chosen that an answer
 * is due. onRefreshResult then closes the window on success or redraws it.
 */
#include "game/logic/ui/EliteFight/LegionChooseMemberFrame.h"

#include "game/logic/ui/EliteFight/EliteWnd.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/MemberList.h"

namespace {

struct LegionChooseMemberFrame final : EliteWnd {
  // savePos must be set before look(), which searches by it.
  void choosePlace(int pos) {
    savePos = pos;
    look();
    showWnd();
  }
  // Remembers who holds the place, 0 if nobody. Later news does not touch this, so the request
  // carries what the player saw on opening, not what has changed since.
  void look() {
    const EliteFighterRecord* there = findBy(fight().fighters, &EliteFighterRecord::pos, savePos);
    seen = there ? there->id : 0;
  }

  void onLoad() override {
    slidesOut = false;
    comesFrom = 0;
    buildScreen("UNION_WAR_TITLE4", Layer::Top);
    CreateElem({
        panel("list_bg", "JGGtouXiangDi", {12, 84, 616, 724}),
        scroll("scroll_view", {20, 96, 600, 700}),
    });
    members.create(elem<Scroll>("scroll_view"), {&LegionChooseMemberFrame::showButton, this},
                   {&LegionChooseMemberFrame::choose, this});
    refreshOn(GET_CLUB_MENBER_LIST, LEGION_FIGHTS_INFO, LEGION_STATETIME_INFO);
    whileShown(LEGION_CHOOSEPLAYER_RESULT, &LegionChooseMemberFrame::onRefreshResult);
  }

  void askServer() override { MemberList::askServer(); }
  void refresh() override { members.showOwnLegion(isTold()); }

  const EliteFighterRecord* fighter(const PersonRecord& member) const {
    return findBy(fight().fighters, &EliteFighterRecord::id, member.roleId);
  }

  // The same button names a member or withdraws him, depending on whether he fights already. Once
  // the fight is settled all of them are grey.
  void showButton(Control& button, const PersonRecord& member) {
    const bool fights = fighter(member);
    button.setTitle(Localize_cns(fights ? "LEGION_FIGHTCONTENT14" : "UNION_WAR_BUTTON9"));
    button.setImage(fights ? "anNiu13_pressed" : "anNiu13_default");
    button.setGrey(fight().isSettled());
  }

  // Whoever fights already leaves his own place, whichever this window was opened for.
  void choose(const PersonRecord& member) {
    // A member who already holds place 3 is sent as place 3 with 0 for the newcomer, which empties
    // it. Anyone else is sent for savePos, together with the one seen there.
    const EliteFighterRecord* known = fighter(member);
    known ? fight().sendMsgToChoosePlayer(known->pos, 0, member.roleId)
          : fight().sendMsgToChoosePlayer(savePos, member.roleId, seen);
    chosen.ask(*this);
  }

  void onRefreshResult(const G2C_ELITE_ANSWER& result) {
    // The message reaches both windows of this type, so each drops answers meant for the other
    // kind of fight.
    if (result.global != isGlobal()) return;
    // Only an answer to this window's own request may close it; any other just redraws the list.
    const bool isMine = chosen.take();
    if (isMine && result.answer == ELITE_CHOSEN) return hideWnd();
    if (isMine) look();  // he has read why, and may insist
    refresh();           // it is about another place, or refused
  }

  int savePos = 1;
  int64_t seen = 0;  // who stood there when he opened this list
  Awaited chosen;
  MemberList members;
};

REGISTER_WND(LegionChooseMemberFrame);
REGISTER_WND_AS(LegionChooseMemberFrame, "GlobalLegionChooseMemberFrame");

}  // namespace

// The name decides which of the two registered windows opens. Both must be of this type, since
// windowOf casts to it. Places start at 1.
void setPosAndShow(bool global, int pos) {
  const char* name = global ? "GlobalLegionChooseMemberFrame" : "LegionChooseMemberFrame";
  windowOf<LegionChooseMemberFrame>(name).choosePlace(pos);
}
