/*
 * Shows the sockets of one piece of equipment and, below them, the held gems that fit the chosen
 * one. The field pos ties the halves together: a press on an open socket changes it, then
 * refreshCurrentGems() and updateGemList() redraw from it. Setting a gem or taking it out goes
 * through a question and a message to the server, and the sockets change only when ITEM_UPDATE
 * brings a refresh. Sockets count from 1, while the piece's gem vector counts from 0.
 */
#include "game/logic/ui/Gem/EquipAddGemFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Gem/GemGongMingPreviewFrame.h"
#include "game/logic/ui/Gem/GemKinds.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Gem.h"

namespace {

constexpr int IN_ROW = 6;
// STEP is the distance between the middles of neighbouring sockets. A plain socket beside a large
// one needs 33 + 39 = 72 of those 84, which leaves a gap of 12.
constexpr float SOCKET = 66, LARGE = 78, STEP = 84, SOCKETS_Y = 318, TITLE_H = 36, CELLS_H = 116;

// A line of the list: the name of a kind, or some of its gems.
struct GemLine {
  // fillLine() takes a line without gems for a heading, so a line of gems has to hold at least
  // one.
  std::string title;
  std::vector<int> gems;
};

// Sets gems into the sockets of a piece, and takes them out.
struct EquipAddGemFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_ADD_GEM", Layer::Modal);
    // Every socket up to SPECIAL_SOCKET is made once, at the origin; refreshCurrentGems() later
    // places those that the piece has and hides the others.
    CreateElem({
        richText("tips", {24, 68, 592, 84}),
        control<PieceCard>("card", {40, 156, 560, 120}),
        label("sockets", "ht_20_cc_stroke", {40, 282, 560, 30}).colour("navajowhite"),
        button("preview", "TKZTshuoMing", {566, 276, 42, 42}, &EquipAddGemFrame::onPreview),
        panel("chosen", "hdxt_btXuanZhe", {0, 0, 86, 86}).untouched(),
        button("pos", "kuang_1", {0, 0, SOCKET, SOCKET}, &EquipAddGemFrame::onClickPos).repeated(SPECIAL_SOCKET, 1, {}),
        picture("stone", "", {9, 9, SOCKET - 18, SOCKET - 18}).in("pos").untouched(),
        picture("lock", "shenShiTianJia_suo", {9, 9, SOCKET - 18, SOCKET - 18}).in("pos").untouched(),
        label("set", "ht_18_cc", {0, 0, STEP, 24}).repeated(SPECIAL_SOCKET, 1, {}),
        panel("list_bg", "tips_xinXiDi02", {10, 430, 620, 406}),
        scroll("gems", {22, 440, 596, 386}),
        label("empty", "ht_24_cc", {40, 560, 560, 60}),
        button("off_btn", "anNiu7_default", {60, 850, 210, 78}, &EquipAddGemFrame::onClickDisMount)
            .says("DISMOUNT_GEM"),
        button("off_all_btn", "anNiu7_default", {300, 850, 210, 78}, &EquipAddGemFrame::onClickDisMountAll)
            .says("DISMOUNT_ALL_GEM"),
    });
    elem(nameOf("pos", SPECIAL_SOCKET)).setImage("ssxq_shenShiKuang01");
    // Each handler keeps its own socket number but looks up the gem at the time of the press, so
    // it stays right after gems change. An empty socket gives 0 and no hint.
    for (int socket = 1; socket <= SPECIAL_SOCKET; ++socket)
      elem(nameOf("pos", socket))
          .on(LONG_PRESS, {[this, socket](const GuiArgs& args) {
                             if (const int gem = gemIn(socket)) showItemHint(gem, args.at);
                           },
                           this});
    AddRdContent(elem<RichDisplayer>("tips"),
                 "#GANTANHAO" + Localize_cns("ADD_GEM_TIPS_TIPS") + "#br#GANTANHAO" +
                     Localize_cns("GEMS_TIPS_NEW_NEW") + "#br" + Localize_cns("GEMS_TIPS_NEW1"),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "darksalmon"});
    elem<PieceCard>("card").marksSlot = false;
    createList();
    refreshOn(ITEM_UPDATE);
    beginsAnew = true;
  }

  static std::string nameOf(const char* part, int socket) { return part + std::to_string(socket); }

  // Rows have their own heights because headings and gem cells share one template, and fillLine()
  // sizes each row for what it shows.
  void createList() {
    list.create(
        elem<Scroll>("gems"), {.row = {590, CELLS_H}, .gap = 0, .ownHeights = true},
        {
            label("title", "ht_20_lc_stroke", {8, 4, 400, 30}).colour("gold"),
            control<ItemIcon>("gem", {10, 8, 76, 76}).repeated(IN_ROW, IN_ROW, {97, 0}),
            label("level", "ht_18_cc", {10, 88, 76, 24}).repeated(IN_ROW, IN_ROW, {97, 0}).colour("navajowhite"),
        },
        {&EquipAddGemFrame::fillLine, this});
    list.on("gem", {&EquipAddGemFrame::onAddGem, this});
    list.on("gem", {&EquipAddGemFrame::explain, this}, LONG_PRESS);
  }

  void forget() override { pos = 1; }

  void refresh() override {
    WorkshopWnd::refresh();
    showCard();
    refreshCurrentGems();
    updateGemList();
  }

  void showCard() {
    auto& card = elem<PieceCard>("card");
    card.show(piece());
    card.showStars(piece().data.equip_star);
    const std::vector<Bonus> base = baseValues(piece());
    // back() needs a list that is not empty, hence the test. The cast cuts the fraction off, so
    // 12.7 reads 12.
    if (piece().ref->type == ITEM_TYPE_MASK && !base.empty())  // whole, as with all but boots
      card.child("value")->setTitle(bonusText(ItemSystem::getInstance().attribute(base.back().attribute).name,
                                              std::to_string(int(base.back().value))));
  }

  void onPreview() { showGemGongMingPreviewFrame(piece().data.entry); }

  // --- the sockets

  int sockets() const { return equipRules().socketCount(piece().data.entry); }
  // Gives 0 for an empty socket. The vector may be shorter than the number of sockets, so socket 3
  // of a piece with two entries is empty as well. The socket must be at least 1, since 0 would
  // pass the test and wrap round as an index.
  int gemIn(int socket) const {
    const auto& gems = piece().data.gems;
    return size_t(socket) <= gems.size() ? gems[size_t(socket - 1)] : 0;
  }
  // Zeros stand for empty sockets and are not counted: 5, 0, 7 gives 2.
  int gemsSet() const {
    const auto& gems = piece().data.gems;
    return int(gems.size() - size_t(std::ranges::count(gems, 0)));
  }
  auto lockOf(int socket) const { return equipRules().socketLock(piece().data.piece(), socket); }

  void refreshCurrentGems() {
    const int count = sockets();
    elem("sockets").setTitle(Localize_cns("ADD_GEM_TIPS", count));
    for (const char* button : {"off_btn", "off_all_btn"})
      setRefusal(elem(button), gemsSet() ? nullptr : "GEMS_NONE_SET");
    // off_btn depends on the chosen socket as well, so it is grey if that one is empty while
    // others hold gems.
    elem("off_btn").setGrey(!gemIn(pos));
    for (int socket = 1; socket <= SPECIAL_SOCKET; ++socket) {
      Control &place = elem(nameOf("pos", socket)), &level = elem(nameOf("set", socket));
      place.setVisible(socket <= count);
      level.setVisible(socket <= count);
      if (socket > count) continue;
      // The row is centred on x = 320 for any count. Five sockets have their middles at 152, 236,
      // 320, 404 and 488; four have them at 194, 278, 362 and 446.
      const float side = socket == SPECIAL_SOCKET ? LARGE : SOCKET,
                  middle = 320 + STEP * (float(socket) - float(count + 1) / 2);
      place.setSize(side, side);
      // Both sizes share the middle line y = 357: a plain socket starts at 318 + 6 = 324 and the
      // large one at 318.
      place.setPos(middle - side / 2, SOCKETS_Y + (LARGE - side) / 2);
      level.setPos(middle - STEP / 2, SOCKETS_Y + LARGE + 4);
      const int entry = gemIn(socket);
      const GemConfig* gem = equipRules().gems.gem(entry);
      level.setTitle(gem ? levelText(gem->level) : "");
      Control &icon = elem(nameOf("stone", socket)), &lock = elem(nameOf("lock", socket));
      icon.setImage(entry ? GetItemImageNameByEntryId(entry) : "shenShiTianJia");
      // Picture and lock are centred anew because the side may be either size.
      icon.setPos((side - icon.w()) / 2, (side - icon.h()) / 2);
      lock.setPos((side - lock.w()) / 2, (side - lock.h()) / 2);
      lock.setVisible(lockOf(socket).closed);
      // The frame is 86 wide and high, so half of it, 43, is taken off to centre it on the socket.
      if (socket == pos) elem("chosen").setPos(middle - 43, SOCKETS_Y + LARGE / 2 - 43);
    }
  }

  void onClickPos(const GuiArgs& args) {
    const int socket = args.index + 1;
    // A closed socket only explains itself; pos stays where it was.
    if (const auto lock = lockOf(socket); lock.closed) {
      // A mask whose lock does not ask for stars gets a text of its own, and all other locks use
      // the info configured for the socket.
      const bool mask = piece().ref->type == ITEM_TYPE_MASK;
      return MsgSystem::ConfirmDialog_YES(mask && !lock.wantsStars ? Localize_cns("MAIN_NO_SELECT")
                                                                   : equipRules().gems.sockets.at(socket).info);
    }
    pos = socket;
    // The piece itself has not changed, so its card is left alone.
    refreshCurrentGems();
    updateGemList();
  }

  // --- the gems that the player holds

  void updateGemList() {
    // Lines follow the order of GEM_KINDS, and a kind of which nothing fitting is held gets no
    // heading. Each gem entry appears once, with its number shown in the cell.
    std::vector<GemLine> lines;
    for (const GemKindLook& look : GEM_KINDS) {
      std::vector<int> held;
      for (const GemConfig* gem : equipRules().gems.ofKind(look.kind))
        if (gem->fits(pos) && ItemSystem::getInstance().ItemCount(gem->entry)) held.push_back(gem->entry);
      if (held.empty()) continue;
      lines.push_back({Localize_cns(look.name), {}});
      for (auto from = held.begin(); from != held.end();) {
        // Cuts the gems into lines of at most IN_ROW: 14 gems give lines of 6, 6 and 2. The
        // minimum keeps the last line from running past the end.
        const auto to = from + std::min<std::ptrdiff_t>(IN_ROW, held.end() - from);
        lines.push_back({"", {from, to}});
        from = to;
      }
    }
    elem("empty").setVisible(lines.empty());
    elem("empty").setTitle(Localize_cns(pos == SPECIAL_SOCKET ? "YOU_HAVE_NO_GEMS" : "WHEN_GEM_LIST_IS_EMPTY"));
    list.show(std::move(lines));
  }

  void fillLine(ElemList& elems, const GemLine& line) {
    elems.get("").setSize(590, line.gems.empty() ? TITLE_H : CELLS_H);
    elems.get("title").setVisible(line.gems.empty());
    elems.get("title").setTitle(line.title);
    for (size_t i = 0; i < IN_ROW; ++i) {
      auto& icon = elems.get<ItemIcon>("gem", i);
      Control& level = elems.get("level", i);
      const bool isThere = i < line.gems.size();
      icon.setVisible(isThere);
      level.setVisible(isThere);
      // The cells are hidden before this skip, so a short line shows nothing left from a fuller
      // one.
      if (!isThere) continue;
      icon.isFramed = false;
      icon.show(line.gems[i]);
      icon.setCount(Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", ItemSystem::getInstance().ItemCount(line.gems[i])));
      level.setTitle(levelText(equipRules().gems.gem(line.gems[i])->level));
    }
  }

  // The touched cell is the index into the line's gems, because updateGemList() and fillLine()
  // keep the same order.
  void explain(const GemLine& line) { showItemHint(line.gems.at(list.touchedCell()), list.touchedAt()); }
  void onAddGem(const GemLine& line) {
    // The list knows only entries, while the message needs the id of an item held, and there may
    // be none left by now.
    const Item* gem = ItemSystem::getInstance().getItemLogicInfoByEntry(line.gems.at(list.touchedCell()));
    if (!gem || isBusy<C2G_EQUIP_SET_STONE>()) return;  // what lies in the socket by then has its price
    // The message is put together before the question is answered, so it names the piece, gem and
    // socket that the player was asked about. The text differs when the socket already holds a
    // gem.
    ask(Localize_cns(gemIn(pos) ? "DISMOUNT_GEM_TIPS" : "ADD_GEM_CONFIRM", OffRmbGold),
        [message = C2G_EQUIP_SET_STONE{piece().data.id, gem->data.id, pos}] { Send<C2G_EQUIP_SET_STONE>(message); });
  }

  void onClickDisMount() {
    if (!gemIn(pos)) return tip("THE_POS_IS_EMPTY");
    // Piece and socket are fixed when the question is put, but the diamonds are checked only once
    // the player agrees.
    ask(Localize_cns("DISMOUNT_GEM_TIPS", OffRmbGold), [message = C2G_EQUIP_OFF_STONE{piece().data.id, pos}] {
      if (canPay({{DIAMONDS, OffRmbGold}})) Send<C2G_EQUIP_OFF_STONE>(message);
    });
  }
  void onClickDisMountAll() {
    ask(Localize_cns("DISMOUNT_GEM_TIPS", OffRmbGold), {&EquipAddGemFrame::takeAllOut, this});
  }
  void takeAllOut() {
    // The price is for gems set, not for sockets, and they are counted at the moment of agreement:
    // 3 gems at 10 diamonds each need 30.
    if (canPay({{DIAMONDS, gemsSet() * OffRmbGold}})) Send<C2G_EQUIP_OFF_STONE_ALL>({piece().data.id});
  }

  // Runs from 1 to SPECIAL_SOCKET, as gemIn() and the messages expect, and returns to 1 in
  // forget().
  int pos = 1;  // the socket that the list is for
  RecordList<GemLine> list;
};

REGISTER_WND(EquipAddGemFrame);

}  // namespace

void showEquipAddGemFrame(const Item& piece) { windowOf<EquipAddGemFrame>().onSetItemAndShow(piece); }
