/*
 * Lets the hero pick buffs for his pets, as many as the cheers he has received allow.
 * buffChooseTable is a draft with BUFFS slots, where 0 marks a free one. takeChoice fills it from
 * the server's record, onChoose and onRemove change it, and onConfirm sends it as a whole. Until
 * then the server knows nothing of the changes. Once the battle runs, refresh closes the window
 * without sending.
 */
#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/EliteFight/EliteWnd.h"

namespace {

constexpr int BUFFS = opFacitonEliteWar::buffs;

// What the cheers of others give the hero's pets.
struct LegionBuffFrame final : EliteWnd {
  void onLoad() override {
    slidesOut = false;
    comesFrom = 0;
    buildPlate({600, 620});
    CreateElem({
        label("heading", "ht_24_cc_stroke", {20, 18, 560, 40}).says("LEGION_FIGHTCONTENT17").colour("gold"),
        panel("place", "heiDi", {75, 68, 110, 110}).repeated(BUFFS, BUFFS, {170, 0}),
        picture("glow", "guangquan", {-9, -9, 128, 128}).in("place").untouched(),
        button("chosen", "bwdh_buffIcon01", {10, 10, 90, 90}, &LegionBuffFrame::onRemove).in("place"),
        picture("cancel", "cuoHao", {74, 2, 34, 34}).in("place").untouched(),
        label("cheers", "ht_20_cc", {20, 190, 560, 34}).colour("gold"),
        area("rule", {60, 233, 480, 2}).filled({214, 170, 90, 120}).repeated(2, 1, {0, 210}),
        label("hint", "ht_18_cc", {20, 244, 560, 30}).says("LEGION_FIGHTCONTENT19").colour("navajowhite"),
        button("buff", "bwdh_buffIcon0#", {65, 294, 130, 130}, &LegionBuffFrame::onChoose)
            .repeated(BUFFS, BUFFS, {170, 0}),
        richText("words", {40, 452, 520, 60}).untouched(),
        button("sure_btn", "anNiu2_default", {185, 518, 230, 84}, &LegionBuffFrame::onConfirm)
            .says("TASK_EDIT_NODE_OPTION_CONFIRM", "ht_24_cc_stroke_saddlebrown"),
    });
    mRootFrame->off(GuiEvent::ModalScreen);
    // Leaving by Back confirms too, so the draft is sent and not dropped.
    mRootFrame->on(GuiEvent::Back, {&LegionBuffFrame::onConfirm, this});
    // Each button captures its own i, so the tip shows the text of the buff under the finger.
    // onChoose ignores clicks while that tip is open, so a long press does not also choose.
    for (int i = 0; i < BUFFS; ++i)
      mElemList.get("buff", i).on(
          LONG_PRESS, {[this, i] { showCommonTipsFrame("", offered(i).text, mElemList.get("buff", i)); }, this});
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns("LEGION_FIGHTCONTENT20", isGlobal() ? 10 : 1, isGlobal() ? 20 : 2, isGlobal() ? 30 : 3),
                 {.defalut_font = "ht_20_cc", .default_color = "navajowhite"});
    whileShown(LEGION_TOFIGHT_LIST, &LegionBuffFrame::takeChoice);
    whileShown(LEGION_STATETIME_INFO, &LegionBuffFrame::takeChoice);
  }

  // The draft is reset from the known record before the window shows, so that no unconfirmed
  // choice from last time appears. The fresh list is requested last and comes in through
  // takeChoice again.
  void onShow() override {
    takeChoice();
    EliteWnd::onShow();
    fight().sendMsgTofightList();
  }

  // Shows the choice as the server has it. News may come at any time; what was not confirmed is lost then.
  void takeChoice() {
    buffChooseTable = fight().himself ? fight().himself->buffs : std::vector<int32_t>();
    // Brings the list to exactly BUFFS slots, whatever came from the server. With three slots {2}
    // becomes {2, 0, 0}. The loops and onRemove index it without a check and rely on this.
    buffChooseTable.resize(BUFFS);
    refresh();
  }

  // A place without a row gives a default config, so callers need no null check.
  static LegionBestConfig offered(int place) { return entryOr(eliteBuffRows(), place, LegionBestConfig()); }
  int cheers() const { return fight().himself ? fight().himself->cheers : 0; }

  void refresh() override {
    if (fight().himself) elem("cheers").setTitle(Localize_cns("LEGION_FIGHTCONTENT18", cheers()));
    for (int i = 0; i < BUFFS; ++i) {
      const int buff = buffChooseTable[size_t(i)];
      for (const char* part : {"glow", "chosen", "cancel"}) mElemList.get(part, i).setVisible(buff);
      if (buff) mElemList.get("chosen", i).setImage("bwdh_buffIcon0" + std::to_string(buff));
      // Before the hero's record arrives the cheers read as 0 and refusal() would always object.
      // The buttons therefore turn grey only once the record is there.
      mElemList.get("buff", i).setGrey(fight().himself && refusal());
    }
    if (isFighting()) hideWnd();
  }

  // Compares the filled slots with the number allowed. With two allowed, {3, 0, 0} has one filled
  // and gives null, so another may be added; {3, 1, 0} is full and gives the second text. None
  // allowed, or more filled than allowed, gives the first.
  const char* refusal() const {  // of one more
    const int allowed = eliteBuffs(isGlobal(), cheers());
    const int chosen = BUFFS - int(std::ranges::count(buffChooseTable, 0));
    return !allowed || allowed < chosen ? "LEGION_FIGHTCONTENT32"
           : allowed == chosen          ? "LEGION_FIGHTCONTENT24"
                                        : nullptr;
  }
  void onChoose(const GuiArgs& args) {
    if (WngMrg::getInstance().isVisible("CommonTipsFrame")) return;
    // Past this check fewer slots are filled than allowed, so the search for a 0 below finds one.
    // This holds as long as eliteBuffs never allows more than BUFFS.
    if (const char* why = refusal()) return tip(why);
    *std::ranges::find(buffChooseTable, 0) = offered(args.index).index;
    refresh();
  }
  // The slot is freed in place and the others do not move up: removing the middle of {2, 1, 3}
  // leaves {2, 0, 3}. The next choice takes the first free slot, here the middle one.
  void onRemove(const GuiArgs& args) {
    buffChooseTable[size_t(args.index)] = 0;
    refresh();
  }

  void onConfirm() {
    // Before the server has told what is chosen already, an empty choice would take its place.
    if (fight().himself) fight().sendMsgSureBuff(buffChooseTable);
    hideWnd();
  }

  std::vector<int32_t> buffChooseTable = std::vector<int32_t>(BUFFS);
};

REGISTER_WND(LegionBuffFrame);
REGISTER_WND_AS(LegionBuffFrame, "GlobalLegionBuffFrame");

}  // namespace
