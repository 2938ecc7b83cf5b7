/*
 * Lists the members of a legion in rows with portrait, name, level and one button. create lays out
 * the row and must come before any show; the caller's handler decides what the button of each row
 * looks like. showOwnLegion fills the list from what ClubSystem holds at that moment, and
 * askServer only sends the request, so the caller has to show the list again once the answer is
 * there.
 */
#pragma once

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/People.h"

// The members of a legion, one of whom is chosen. `button` says what that does for each of them.
class MemberList : public RecordList<PersonRecord> {
 public:
  void create(Scroll& scroll, Handler<Control&, const PersonRecord&> button, Hear choose) {
    RecordList::create(scroll, {.row = {580, 110}, .gap = 10, .below = -10},
                       {
                           panel("bg", "wuPinhengTiao", {0, 0, 580, 110}),
                           control<UIPetIconBox>("head", {16, 12, 86, 86}).untouched(),
                           label("name", "ht_24_lc_stroke", {124, 14, 280, 34}).fits(),
                           label("level", "ht_20_lc", {124, 54, 280, 30}).colour("navajowhite"),
                           rowOf(BUTTON, "choose", {424, 22, 140, 66}).inFont("ht_22_cc_stroke"),
                       },
                       {[this, button](ElemList& row, const PersonRecord& member) {
                          row.get<UIPetIconBox>("head").setPersonIcon(member.roleId, member.body);
                          row.get<UIPetIconBox>("head").setVip(member.VipLevel);
                          row.get("head").setGrey(greysAbsent && !member.isOnline);
                          row.get("name").setTitle(member.roleName);
                          row.get("level").setTitle(levelText(member.level));
                          row.get("choose").setImage("anNiu2_default");
                          // Runs last, so that the caller can replace the default picture just
                          // set.
                          button(row.get("choose"), member);
                        },
                        button.object()});
    on("choose", std::move(choose));
  }

  static void askServer() { Send<C2G_FACTION_MEMBER_REFRESH>(); }

  // `isTold` tells an empty list from one that has not come yet: without it an empty list shows no
  // rows, with it the hero stands there alone.
  void showOwnLegion(bool isTold) {
    // A copy: adding the hero below leaves the list of ClubSystem as it was.
    std::vector<PersonRecord> all = ClubSystem::getInstance().getClubMenberList();
    if (all.empty() && !isTold) return show({});
    // The hero is put first only when missing, so he never appears twice. He is marked as online,
    // or greysAbsent would grey his own portrait.
    if (!findBy(all, &PersonRecord::roleId, GetHeroProperty(HERO_ID)))  // a server may list the others alone
      all.insert(all.begin(), {.roleId = GetHeroProperty(HERO_ID),
                               .roleName = GetHeroProperty(HERO_NAME),
                               .level = int32_t(GetHeroProperty(HERO_LEVEL)),
                               .VipLevel = VipSystem::GetVipLevel(),
                               .isOnline = true});
    show(std::move(all));
  }

  bool greysAbsent = false;  // before it is created
};
