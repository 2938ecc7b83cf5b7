/*
 * Tells one battle as a scrolled list of sentences, with its outcome placed right below the last
 * of them. setFightInfoAndShow keeps the battle and asks the server for its report; WAR_REPORT
 * brings refresh, which looks for that report in WarQueues. reportOf makes the sentences, and
 * fillLine lays out a row for each and adds its height to length. refresh needs that sum to size
 * the list, so it reads length only after lines.show. Who is green and who is red follows from
 * ownSide.
 */
#include "game/logic/ui/NationWar/NationWarFightInfoFrame.h"

#include <algorithm>

#include "game/logic/activity/WorldChampion.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Guest.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

// What each code says: the word for what was done, and what came of it.
struct WarWords {
  // Key for findBy in lineOf. A code that has no entry gives a line with neither action nor
  // clause.
  WarCode code;
  // Both are text keys, used differently: action fills a place in the sentence, clause is joined
  // to the sentence's pattern before the places are filled.
  const char *action, *clause;
};
constexpr auto DAMAGE = "GLOBAL_NATION_WAR_CONTENT104", HEALING = "GLOBAL_NATION_WAR_CONTENT105";
constexpr WarWords WORDS[] = {
    {CODE_ATTACK, "GLOBAL_NATION_WAR_CONTENT64", DAMAGE},
    {CODE_LIANJI, "GLOBAL_NATION_WAR_CONTENT86", DAMAGE},
    {CODE_ANGYANG, "GLOBAL_NATION_WAR_CONTENT92", HEALING},
    {CODE_XUANYUN, "GLOBAL_NATION_WAR_CONTENT93", "GLOBAL_NATION_WAR_CONTENT106"},
    {CODE_HUDUN, "GLOBAL_NATION_WAR_CONTENT94", "GLOBAL_NATION_WAR_CONTENT107"},
    {CODE_SHIXUE, "GLOBAL_NATION_WAR_CONTENT95", HEALING},
    {CODE_ZHANGU, "GLOBAL_NATION_WAR_CONTENT96", "GLOBAL_NATION_WAR_CONTENT112"},
    {CODE_FANPU, "GLOBAL_NATION_WAR_CONTENT97", DAMAGE},
    {CODE_ZUZHOU, "GLOBAL_NATION_WAR_CONTENT98", "GLOBAL_NATION_WAR_CONTENT108"},
    {CODE_FANJI, "GLOBAL_NATION_WAR_CONTENT99", DAMAGE},
    {CODE_ZHANZHEN, "GLOBAL_NATION_WAR_CONTENT100", DAMAGE},
    {CODE_SHIJIU, "GLOBAL_NATION_WAR_CONTENT101", "GLOBAL_NATION_WAR_CONTENT110"},
    {CODE_QICHANG, "GLOBAL_NATION_WAR_CONTENT102", "GLOBAL_NATION_WAR_CONTENT111"},
    {CODE_NUHOU, "GLOBAL_NATION_WAR_CONTENT103", "GLOBAL_NATION_WAR_CONTENT111"},
    {SKILL_RUODIAN, "GLOBAL_NATION_WAR_CONTENT125", "GLOBAL_NATION_WAR_CONTENT130"},
    {SKILL_MIANYI, "GLOBAL_NATION_WAR_CONTENT126", "GLOBAL_NATION_WAR_CONTENT132"},
    {SKILL_CHONGFENG, "GLOBAL_NATION_WAR_CONTENT127", DAMAGE},
    {SKILL_TOUXI, "GLOBAL_NATION_WAR_CONTENT128", DAMAGE},
    {SKILL_SHENGXIN, "GLOBAL_NATION_WAR_CONTENT129", "GLOBAL_NATION_WAR_CONTENT131"},
};

// TOP is where the list begins, LEAST and MOST bound its height, GAP lies between two rows. The
// end block is placed from TOP and the height found.
constexpr float WIDTH = 570, TOP = 150, LEAST = 50, MOST = 560, GAP = 1;
const FontRecord FONT{.defalut_font = "ht_24_cc_stroke_ublack", .default_color = "oldlace", .no_change_font = true};

std::string petName(int entry) {
  const PetTemplate* pet = PetSystem::getInstance().config(entry);
  return pet ? pet->Name : "";
}

// A battle told in words: the hero's side in green, the other one in red.
struct NationWarFightInfoFrame final : BaseWnd {
  // The battle is stored before the window is shown, since hasSubject, refresh and the colours
  // read it.
  void setFightInfoAndShow(const WarBattle& subject) {
    battle = subject;
    GetActivity<WarQueues>().sendMsgToGetFightRecordInfo(battle.videoId, battle.roleId);
    showAnew();
  }
  bool hasSubject() const override { return battle.videoId; }

  void onLoad() override {
    buildScreen("CHAMPION_RECODE_DLG_TITLE", Layer::Modal);
    elem("return").setPos(530, 66);
    CreateElem({
        label("begins", "ht_24_cc_stroke", {60, 70, 520, 40}).says("FIGHT_KAISHI").colour("gold"),
        panel("begins_line", "zhiTiao", {110, 108, 420, 4}),
        scroll("report", {35, TOP, WIDTH, MOST}),
        area("end", {0, 704, 640, 130}),
        panel("end_line", "zhiTiao", {110, 0, 420, 4}).in("end"),
        label("ends", "ht_24_cc_stroke", {60, 6, 520, 40}).in("end").says("FIGHT_JIESHU").colour("gold"),
        richText("result", {40, 56, 560, 76}).in("end"),
    });
    lines.create(elem<Scroll>("report"),
                 {.row = {WIDTH, 30}, .gap = GAP, .below = -GAP, .ownHeights = true, .talks = true},
                 {richText("line", {0, 0, 550, 30})}, {&NationWarFightInfoFrame::fillLine, this});
    elem<RichDisplayer>("result").setCentred(true, false);
    refreshOn(WAR_REPORT);
  }

  // A hero who is not among the attackers counts as a defender, also when he is in neither list.
  WarSide ownSide() const {
    return findBy(battle.attackList, &WarMember::id, GetHeroProperty(HERO_ID)) ? ATTACK_SIDE : DEFENCE_SIDE;
  }
  const char* colourOf(WarSide side) const { return side == ownSide() ? "lime" : "red"; }

  void refresh() override {
    const auto& known = GetActivity<WarQueues>().fightVideoInfo;
    // The report held in WarQueues may belong to a battle looked at earlier, so it counts only if
    // the videoId is the same. Until then the list is empty and the end block hidden.
    const bool there = known && known->videoId == battle.videoId;
    // Each row adds its height and one GAP, but n rows have only n - 1 gaps between them. Three
    // rows of 35 give -1 + 3 * 36 = 107, which is 105 and two gaps.
    length = -GAP;
    elem("report").setSize(WIDTH, MOST);
    lines.show(there ? reportOf(*known) : std::vector<std::string>());
    // A sum of 107 stays as it is, 20 becomes 50, and 900 becomes 560, where the rest has to be
    // scrolled. Without a report the list keeps the full height.
    const float height = there ? std::clamp(length, LEAST, MOST) : MOST;
    elem("report").setSize(WIDTH, height);
    elem<Scroll>("report").setOffset(0);
    // With a height of 300 the end block starts at 150 + 300 + 14 = 464.
    elem("end").setPos(0, TOP + height + 14);
    elem("end").setVisible(there);
    seatGuest(*mRootFrame, mRootFrame->w(), there ? elem("end").y() + elem("end").h() : mRootFrame->h(), 850);
    AddRdContent(elem<RichDisplayer>("result"), there ? resultText(*known) : "", FONT);
  }

  // The text goes in first, because the height is read from the laid-out text. A text 30 high
  // makes a line and a row of 35, and length grows by 36. A row whose height is not added here
  // would make the list too short.
  void fillLine(ElemList& row, const std::string& text) {
    auto& line = row.get<RichDisplayer>("line");
    AddRdContent(line, text, FONT);
    line.setSize(line.w(), line.textSize().h + 5);
    row.get("").setSize(WIDTH, line.h());
    length += line.h() + GAP;
  }

  // One opening line names the first member of either side, then each round gives a heading and a
  // line for each action. Two rounds of three and two actions make 1 + 2 + 5 = 8 lines. An empty
  // defence list gets a fixed text in place of a name.
  std::vector<std::string> reportOf(const WarReport& report) const {
    const std::string attacker = battle.attackList.empty() ? "" : battle.attackList[0].name,
                      defender = battle.defenseList.empty() ? Localize_cns("GLOBAL_NATION_WAR_CONTENT41")
                                                            : battle.defenseList[0].name;
    std::vector<std::string> all{Localize_cns("GLOBAL_NATION_WAR_CONTENT66",
                                              XmlConverter::coloured(colourOf(ATTACK_SIDE), attacker),
                                              XmlConverter::coloured(colourOf(DEFENCE_SIDE), defender))};
    for (size_t round = 0; round < report.fightList.size(); ++round) {
      // Rounds are stored from 0 and shown from 1.
      all.push_back(Localize_cns("GLOBAL_NATION_WAR_CONTENT61", round + 1));
      for (const WarAction& action : report.fightList[round]) all.push_back(lineOf(action));
    }
    return all;
  }

  std::string lineOf(const WarAction& action) const {
    const WarWords* words = findBy(WORDS, &WarWords::code, action.code);
    const bool isOwn = action.side == ownSide();
    // Colours go by the hero's side, not by attack and defence. If his own pet acts, it is lime
    // and its target red; for a code where isForOwnSide holds, the target is lime too.
    const char *actor = isOwn ? "lime" : "red", *other = isOwn ? "red" : "lime",
               *target = isForOwnSide(action.code) ? actor : other;
    // A side that is neither of the two leaves this word empty.
    const std::string side = action.side == ATTACK_SIDE    ? Localize_cns("GLOBAL_NATION_WAR_CONTENT62")
                             : action.side == DEFENCE_SIDE ? Localize_cns("GLOBAL_NATION_WAR_CONTENT65")
                                                           : "";
    // The clause must be joined before format runs, so that its places are filled from the same
    // arguments. Their order is therefore fixed for the pattern and all clauses: side, acting pet,
    // action, target, damage. A target of 0 is no pet and gets a text of its own.
    return format(Localize_cns("GLOBAL_NATION_WAR_CONTENT63") + (words ? Localize_cns(words->clause) : ""),
                  XmlConverter::coloured(actor, side), XmlConverter::coloured(actor, petName(action.attacker)),
                  XmlConverter::coloured("magenta", words ? Localize_cns(words->action) : ""),
                  XmlConverter::coloured(
                      target, action.target ? petName(action.target) : Localize_cns("GLOBAL_NATION_WAR_CONTENT113")),
                  action.damage);
  }

  // Any result but ATTACK_FAILED is told as a win of the attackers. A defending hero then reads
  // CONTENT70, and CONTENT72 with getResoures; had the attack failed, he would read CONTENT69, and
  // CONTENT74 without a number.
  std::string resultText(const WarReport& report) const {
    const bool attacks = ownSide() == ATTACK_SIDE, held = battle.result == ATTACK_FAILED;
    const char* outcome = attacks ? (held ? "GLOBAL_NATION_WAR_CONTENT68" : "GLOBAL_NATION_WAR_CONTENT67")
                                  : (held ? "GLOBAL_NATION_WAR_CONTENT69" : "GLOBAL_NATION_WAR_CONTENT70");
    return Localize_cns(outcome) + "#br" + Localize_cns("GLOBAL_NATION_WAR_CONTENT71", report.totalResoures) +
           (held ? Localize_cns("GLOBAL_NATION_WAR_CONTENT74")
                 : Localize_cns(attacks ? "GLOBAL_NATION_WAR_CONTENT73" : "GLOBAL_NATION_WAR_CONTENT72",
                                report.getResoures));
  }

  // A copy, so the window does not depend on the caller's battle while it waits for the report.
  WarBattle battle;
  RecordList<std::string> lines;
  float length = 0;  // of all lines
};

REGISTER_WND(NationWarFightInfoFrame);

}  // namespace

void showNationWarReport(const WarBattle& battle) { windowOf<NationWarFightInfoFrame>().setFightInfoAndShow(battle); }
