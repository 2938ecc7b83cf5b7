#pragma once

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Legion.h"

// The members of a legion, one of whom is chosen. `button` says what that does for each of them.
class MemberList : public RecordList<LegionMember> {
 public:
  void create(Scroll& scroll, Handler<Control&, const LegionMember&> button, Hear choose) {
    RecordList::create(
        scroll, {.row = {580, 110}, .gap = 10},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 580, 110}),
            control<UIPetIconBox>("head", {16, 12, 86, 86}).untouched(),
            label("name", "ht_24_lc_stroke", {124, 14, 280, 34}).fits(),
            label("level", "ht_20_lc", {124, 54, 280, 30}).colour("navajowhite"),
            rowOf(BUTTON, "choose", {424, 22, 140, 66}).inFont("ht_22_cc_stroke"),
        },
        {[button](ElemList& row, const LegionMember& member) {
           row.get<UIPetIconBox>("head").setPersonIcon(member.roleId, member.body);
           row.get<UIPetIconBox>("head").setVip(member.VipLevel);
           row.get("head").setGrey(!member.isOnline);
           row.get("name").setTitle(member.roleName);
           row.get("level").setTitle(levelText(member.level) +
                                     (member.force ? "   " + Localize_cns("LEGION_FORCE", member.force) : ""));
           row.get("choose").setImage("anNiu2_default");
           button(row.get("choose"), member);
         },
         button.object()});
    on("choose", std::move(choose));
  }

  static void askServer() {
    Send<C2G_FACTION_MEMBER_REFRESH>();
    Send<C2G_FACTION_INFO>();
  }

  // What is told of the legion tells their force, too. Without it, the plain list has them all the same.
  void showOwnLegion() {
    std::vector<LegionMember> all = ClubSystem::getInstance().getFactionInfo().members;
    if (all.empty())
      for (const PersonRecord& person : ClubSystem::getInstance().getClubMenberList()) all.push_back({person});
    show(std::move(all));
  }
};
