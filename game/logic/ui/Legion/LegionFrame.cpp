/*
 * Shows one of two pages: the hall of the hero's legion, or, if he has none, a list of legions to
 * join. askServer requests the data, ClubSystem keeps it, and the two FACTION events lead to
 * refresh, which picks the page and fills it. Donating, handing over and leaving first ask the
 * player and then send a request; none of them changes the page itself, which waits for the next
 * refresh.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Legion/LegionAddtionFrame.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/LegionCamp.h"
#include "rules/Legion.h"

namespace {

// The hero's legion: its members, how it grows, and the doors to what legions do. Whoever is in none finds one here.
struct LegionFrame final : MenuWnd {
  void onLoad() override {
    asksEvery = 3;
    buildScreen("MENU_LEGION", Layer::Top);
    CreateElem({
        area("hall", {0, 0, 640, 860}),
        panel("card", "tips", {20, 76, 600, 156}).in("hall"),
        picture("emblem", "", {36, 96, 112, 112}).in("hall"),
        label("legion_name", "ht_26_lc_stroke", {166, 86, 300, 36}).fits().in("hall").colour("gold"),
        label("level", "ht_20_lc", {166, 122, 300, 28}).in("hall"),
        panel("bar", "jinDuTiao", {166, 158, 250, 28}).in("hall"),
        label("funds", "ht_18_cc_stroke", {166, 158, 250, 28}).in("hall"),
        label("donations", "ht_18_lc", {166, 190, 260, 28}).in("hall").colour("navajowhite"),
        button("donate", "anNiu2_default", {436, 92, 168, 62}, &LegionFrame::onDonate).in("hall").says("LEGION_DONATE"),
        button("leave", "anNiu7_default", {436, 158, 80, 56}, &LegionFrame::onLeave)
            .in("hall")
            .says("LEGION_LEAVE", "ht_18_cc_stroke"),
        button("effects", "anNiu7_default", {522, 158, 82, 56}, &LegionFrame::onEffects)
            .in("hall")
            .says("LEGION_EFFECTS", "ht_18_cc_stroke"),
        scroll("members", {24, 244, 600, 390}).in("hall"),
        area("search", {0, 0, 640, 850}),
        label("search_text", "ht_20_cc", {20, 80, 600, 40}).in("search").says("LEGION_SEARCH").colour("navajowhite"),
        scroll("legions", {24, 130, 600, 720}).in("search"),
    });
    // Made here once and used by each refresh, which therefore needs onLoad to have run.
    fill = CreateNormalImagePtr(elem("bar"), "jinDuTiaoNei");
    members.create(elem<Scroll>("members"), {.row = {586, 92}, .gap = 4},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 586, 92}),
                       control<UIPetIconBox>("head", {12, 8, 74, 74}).untouched(),
                       label("name", "ht_20_lc_stroke", {100, 12, 240, 32}).fits().untouched(),
                       label("job", "ht_18_lc", {100, 48, 110, 28}).colour("gold").untouched(),
                       button("lead", "anNiu7_default", {214, 42, 160, 44}).says("LEGION_HAND_OVER", "ht_18_cc_stroke"),
                       label("force", "ht_20_rc", {330, 12, 236, 32}).untouched(),
                       label("donated", "ht_18_rc", {330, 48, 236, 28}).colour("navajowhite").untouched(),
                   },
                   {&LegionFrame::fillMember, this});
    // Head and labels of a row are untouched, so a tap on them is left to the row, while the lead
    // button has its own handler.
    members.on("", {[](const LegionMember& member) { UI_OpenPlayerInfoFrameByInfo(member.roleId); }, this});
    members.on("lead", {&LegionFrame::onHandOver, this});
    legions.create(elem<Scroll>("legions"), {.row = {586, 108}, .gap = 4},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 586, 108}),
                       picture("emblem", "", {12, 12, 80, 80}),
                       label("name", "ht_22_lc_stroke", {106, 6, 300, 34}).fits().colour("gold"),
                       label("level", "ht_18_lc", {106, 42, 320, 28}).colour("navajowhite"),
                       label("effects", "ht_18_lc", {106, 70, 320, 28}).fits().colour("lime"),
                       button("join", "anNiu2_default", {432, 20, 140, 64}).says("LEGION_JOIN"),
                   },
                   {&LegionFrame::fillLegion, this});
    // Joining is sent at once, without a question, unlike leaving, which uses the same request
    // with legion 0.
    legions.on("join", {[](const LegionRecord& legion) { Send<C2G_FACTION_JOIN>({legion.id}); }, this});
    build("LegionFrame", {44, 644, 84, 84}, 5, 116, 112, &elem("hall"));
    refreshOn(FACTION_INFO_UPDATE, FACTION_LIST_UPDATE);
  }

  // Both the hero's legion and the list are asked for whether he is in one or not, so either page
  // can be filled if that changes.
  void askServer() override {
    Send<C2G_FACTION_INFO>();
    Send<C2G_FACTION_LIST>();
    Send<C2G_FACTION_PVE_INFO>();  // the dungeon opens at its hour
  }

  static const G2C_FACTION_INFO& info() { return ClubSystem::getInstance().getFactionInfo(); }

  // Two sources decide the page: the hero's own property says whether he is in a legion, and the
  // info from the server says which.
  void refresh() override {
    MenuWnd::refresh();
    const LegionRecord& legion = info().legion;
    const bool in = GetHeroProperty(HERO_LEGION);
    // Just after joining, the property may be set while the info still has no id. Then neither
    // page is shown, until the info arrives and FACTION_INFO_UPDATE refreshes the window.
    elem("hall").setVisible(in && legion.id);
    elem("search").setVisible(!in);
    // Without a legion there is nothing to fill in the hall, so the list is all that is shown.
    if (!in) return legions.show(ClubSystem::getInstance().getFactionList());
    elem("emblem").setImage(ClubSystem::getClubIconImageByType(legion.icon));
    elem("legion_name").setTitle(legion.name);
    elem("level").setTitle(Localize_cns("LEGION_LEVEL", legion.level, shortText(legion.force)));
    // A needed sum of 0 means that the legion is fully grown: the bar then gets 1 of 1 and is
    // full, and the maximum never falls to 0. With 1250 of 5000 it is a quarter full.
    setBar(*fill, info().needed ? info().funds : 1, std::max(info().needed, 1));
    elem("funds").setTitle(info().needed ? shortText(info().funds) + "/" + shortText(info().needed)
                                         : Localize_cns("LEGION_FULL_GROWN"));
    elem("donations").setTitle(Localize_cns("LEGION_DONATIONS", info().donations));
    // Donating is refused when the hero has no donations left or the legion can grow no further.
    // The tip reads the info again when it is tapped; if both reasons hold, it names the full
    // growth.
    setRefusal(elem("donate"), info().donations <= 0 || !info().needed,
               {[] { tip(info().needed ? "LEGION_DONATED_ALL" : "LEGION_FULL_GROWN"); }});
    members.show(info().members);
  }

  // Fills one row from one member. Rows may be filled again with somebody else, so visibility and
  // empty texts are set in either case and not left as they were.
  void fillMember(ElemList& row, const LegionMember& member) {
    row.get<UIPetIconBox>("head").setPersonIcon(member.roleId, member.body);
    row.get("name").setTitle(member.roleName + "  " + levelText(member.level));
    row.get("job").setTitle(ClubSystem::getPosNameByPos(member.job));
    row.get("force").setTitle(Localize_cns("LEGION_FORCE", member.force));
    // Two conditions must hold: the hero leads the legion, and this member may take it over.
    row.get("lead").setVisible(member.mayLead && ClubSystem::isHeroClubChief());
    row.get("donated").setTitle(member.donated ? Localize_cns("LEGION_DONATED", member.donated) : "");
  }
  void fillLegion(ElemList& row, const LegionRecord& legion) {
    row.get("emblem").setImage(ClubSystem::getClubIconImageByType(legion.icon));
    row.get("name").setTitle(legion.name);
    row.get("level").setTitle(Localize_cns("LEGION_LEVEL_MEMBERS", legion.level, legion.members));
    std::string effects;
    // Joins the effects into one line. The comma goes before each one but the first, so 5 percent
    // of A and 10 of B give "A +5%, B +10%".
    for (const auto& [attribute, percent] : legion.effects)
      effects += (effects.empty() ? "" : ", ") + ItemSystem::getInstance().attribute(attribute).name + " +" +
                 std::to_string(percent) + "%";
    row.get("effects").setTitle(effects);
  }

  // The price is named in the question, and donate runs when the player agrees.
  void onDonate() {
    ask(Localize_cns("LEGION_DONATE_ASK", legionDonation), ConfirmFrom{"LEGION_DONATE"}, {&LegionFrame::donate, this});
  }
  void donate() {
    // Whether the coins suffice is checked after the player has agreed, since they may have
    // changed while the question stood open.
    if (canPay({{COINS, legionDonation}})) Send<C2G_FACTION_DONATE>();
  }
  void onHandOver(const LegionMember& member) {
    // The name is a player's own text and goes into a question that reads markup, so it is
    // escaped.
    ask(Localize_cns("LEGION_HAND_OVER_ASK", XmlConverter::escape(member.roleName)),
        {[id = member.roleId] { Send<C2G_FACTION_HAND_OVER>({id}); }, this});
  }
  void onLeave() {
    // A leader is asked in other words than a plain member, but the request that follows is the
    // same.
    ask(Localize_cns(ClubSystem::isHeroClubChief() ? "LEGION_LEADER_LEAVE_ASK" : "LEGION_LEAVE_ASK",
                     XmlConverter::escape(info().legion.name)),
        {[] { Send<C2G_FACTION_JOIN>({0}); }, this});
  }
  void onEffects() { showLegionAddtionFrame(0); }

  Ref<Draw> fill;
  RecordList<LegionMember> members;
  RecordList<LegionRecord> legions;
};

REGISTER_WND(LegionFrame);
// Puts the legion into the second menu. The window is found by its name, which must match the one
// registered above.
const RegisterMenuButton LEGION({.menu = "SecondMenuFrame",
                                 .name = "legion",
                                 .titleKey = "MENU_LEGION",
                                 .image = "dun_legion",
                                 .order = 11,
                                 .window = "LegionFrame",
                                 .function = legionFunction,
                                 .tips = "legion"});

}  // namespace
