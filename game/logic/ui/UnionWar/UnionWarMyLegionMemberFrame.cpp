/*
 * Lets a champion be picked from the hero's own legion for a given place in the alliance. The
 * caller names the war and the place, the member list draws a button for each person, and a tap
 * sends the choice and closes the window.
 */
#include "game/logic/ui/UnionWar/UnionWarMyLegionMemberFrame.h"

#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/MemberList.h"

namespace {

// A leader chooses one of his legion's members as a champion of their alliance.
struct UnionWarMyLegionMemberFrame final : UnionWnd<> {
  // The place is kept until choose() sends it along with the member.
  void setPosAndShow(int pos) {
    savePos = pos;
    showWnd();
  }

  void onLoad() override {
    buildScreen("UNION_WAR_TITLE4", Layer::Top);
    CreateElem({scroll("scroll", {30, 80, 590, 760})});
    members.greysAbsent = true;
    members.create(elem<Scroll>("scroll"), {&UnionWarMyLegionMemberFrame::showButton, this},
                   {&UnionWarMyLegionMemberFrame::choose, this});
    refreshOn(GET_CLUB_MENBER_LIST);
  }
  void askServer() override { MemberList::askServer(); }
  void refresh() override { members.showOwnLegion(isTold()); }

  void showButton(Control& button, const PersonRecord& member) {
    // Nobody can hold two places: a champion's button is off, as is that of a member who is
    // offline. Before the war is told, only being online counts.
    const bool placed = war().war && findBy(war().war->champions, &UnionChampion::id, member.roleId);
    button.setTitle(Localize_cns("UNION_WAR_BUTTON9"));
    button.setEnabled(member.isOnline && !placed);
  }
  void choose(const PersonRecord& member) {
    war().ask(UnionWarAsk::SetMember, savePos, member.roleId);
    slideOut();
  }

  int savePos = 1;
  MemberList members;
};

REGISTER_WND(UnionWarMyLegionMemberFrame);
REGISTER_WND_AS(UnionWarMyLegionMemberFrame, "GlobalUnionWarMyLegionMemberFrame");

}  // namespace

void showUnionMembers(bool global, int pos) {
  const char* name = global ? "GlobalUnionWarMyLegionMemberFrame" : "UnionWarMyLegionMemberFrame";
  windowOf<UnionWarMyLegionMemberFrame>(name).setPosAndShow(pos);
}
