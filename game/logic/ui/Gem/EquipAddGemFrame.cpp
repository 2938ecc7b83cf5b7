#include "game/logic/ui/Gem/EquipAddGemFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/Gem/GemKinds.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Gem.h"

namespace {

constexpr size_t IN_ROW = 6;
constexpr float SOCKET = 66, LARGE = 78, STEP = 84, SOCKETS_Y = 318, TITLE_H = 36, CELLS_H = 116;

// A line of the list: the name of a kind, or some of its gems.
struct GemLine {
  std::string title;
  std::vector<int> gems;
};

// Sets gems into the sockets of a piece, and takes them out.
struct EquipAddGemFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_ADD_GEM", Layer::Modal);
    CreateElem({
        richText("tips", {24, 68, 592, 84}),
        control<PieceCard>("card", {40, 156, 560, 120}),
        label("sockets", "ht_20_cc_stroke", {40, 282, 560, 30}).colour("navajowhite"),
        picture("chosen", "baoShiXuanZhong", {0, 0, 110, 110}).untouched(),
        panel("list_bg", "tips_xinXiDi02", {10, 430, 620, 406}),
        scroll("gems", {22, 440, 596, 386}),
        label("empty", "ht_24_cc", {40, 600, 560, 60}),
        button("off_btn", "anNiu7_default", {60, 850, 210, 78}, &EquipAddGemFrame::onClickDisMount)
            .says("DISMOUNT_GEM"),
        button("off_all_btn", "anNiu7_default", {300, 850, 210, 78}, &EquipAddGemFrame::onClickDisMountAll)
            .says("DISMOUNT_ALL_GEM"),
    });
    for (int socket = 1; socket <= SPECIAL_SOCKET; ++socket) createSocket(socket);
    AddRdContent(elem<RichDisplayer>("tips"),
                 "#GANTANHAO " + Localize_cns("ADD_GEM_TIPS_TIPS") + "#br#GANTANHAO " +
                     Localize_cns("GEMS_TIPS_NEW_NEW") + "#br" + Localize_cns("GEMS_TIPS_NEW1"),
                 {.defalut_font = "ht_18_lc", .default_color = "darksalmon"});
    createList();
    refreshOn(ITEM_UPDATE);
  }

  static std::string nameOf(const char* part, int socket) { return part + std::to_string(socket); }

  void createSocket(int socket) {
    const std::string pos = nameOf("pos", socket);
    CreateElem({
        button(pos, socket == SPECIAL_SOCKET ? "ssxq_shenShiKuang01" : "kuang_1", {0, 0, SOCKET, SOCKET}),
        label(nameOf("set", socket), "ht_18_cc", {0, 0, STEP, 24}),
    });
    CreateElem({picture(nameOf("stone", socket), "", {9, 9, SOCKET - 18, SOCKET - 18}).untouched(),
                picture(nameOf("lock", socket), "shenShiTianJia_suo", {20, 20, SOCKET - 40, SOCKET - 40}).untouched()},
               &elem(pos));
    elem(pos).on(MOUSE_UP, {[this, socket] { onClickPos(socket); }, this});
    elem(pos).on(LONG_PRESS, {[this, socket](const GuiArgs& args) {
                                if (const int gem = gemIn(socket)) showItemHint(gem, args.at);
                              },
                              this});
  }

  void createList() {
    ElemTable line{label("title", "ht_20_lc_stroke", {8, 4, 400, 30}).colour("gold")};
    for (int i = 0; i < int(IN_ROW); ++i) {
      const float x = 10 + 97 * float(i);
      line.push_back(control<ItemIcon>(nameOf("gem", i + 1), {x, 8, 76, 76}));
      line.push_back(label(nameOf("level", i + 1), "ht_18_cc", {x, 88, 76, 24}).colour("navajowhite"));
    }
    list.create(elem<Scroll>("gems"), {.row = {590, CELLS_H}, .gap = 0, .ownHeights = true}, std::move(line),
                {&EquipAddGemFrame::fillLine, this});
    for (size_t i = 0; i < IN_ROW; ++i) {
      const std::string cell = nameOf("gem", int(i) + 1);
      list.on(cell, {[this, i](const GemLine& gems) { onAddGem(gems.gems.at(i)); }, this});
      list.on(cell, {[this, i](const GemLine& gems) { showItemHint(gems.gems.at(i), list.touchedAt()); }, this},
              LONG_PRESS);
    }
  }

  void onShow() override {
    pos = 1;
    WorkshopWnd::onShow();
  }

  void refresh() override {
    WorkshopWnd::refresh();
    elem<PieceCard>("card").show(piece());
    refreshCurrentGems();
    updateGemList();
  }

  // --- the sockets

  int sockets() const { return equipRules().socketCount(piece().data.entry); }
  int gemIn(int socket) const {
    const auto& gems = piece().data.gems;
    return size_t(socket) <= gems.size() ? gems[size_t(socket - 1)] : 0;
  }
  int gemsSet() const {
    const auto& gems = piece().data.gems;
    return int(gems.size() - size_t(std::ranges::count(gems, 0)));
  }
  auto lockOf(int socket) const { return equipRules().socketLock(piece().data.piece(), socket); }

  void refreshCurrentGems() {
    const int count = sockets();
    elem("sockets").setTitle(Localize_cns("ADD_GEM_TIPS", count));
    for (const char* button : {"off_btn", "off_all_btn"}) elem(button).setEnabled(gemsSet() > 0);
    for (int socket = 1; socket <= SPECIAL_SOCKET; ++socket) {
      Control &place = elem(nameOf("pos", socket)), &level = elem(nameOf("set", socket));
      place.setVisible(socket <= count);
      level.setVisible(socket <= count);
      if (socket > count) continue;
      const float side = socket == SPECIAL_SOCKET ? LARGE : SOCKET,
                  middle = 320 + STEP * (float(socket) - float(count + 1) / 2);
      place.setSize(side, side);
      place.setPos(middle - side / 2, SOCKETS_Y + (LARGE - side) / 2);
      level.setPos(middle - STEP / 2, SOCKETS_Y + LARGE + 4);
      const int entry = gemIn(socket);
      const GemConfig* gem = equipRules().gems.gem(entry);
      level.setTitle(gem ? levelText(gem->level) : "");
      Control &icon = elem(nameOf("stone", socket)), &lock = elem(nameOf("lock", socket));
      icon.setImage(entry ? GetItemImageNameByEntryId(entry) : "shenShiTianJia");
      icon.setPos((side - icon.w()) / 2, (side - icon.h()) / 2);
      lock.setPos((side - lock.w()) / 2, (side - lock.h()) / 2);
      lock.setVisible(lockOf(socket).closed);
      icon.setVisible(entry || !lock.isVisible());
      if (socket == pos) elem("chosen").setPos(middle - 55, SOCKETS_Y + LARGE / 2 - 55);
    }
  }

  void onClickPos(int socket) {
    if (const auto lock = lockOf(socket); lock.closed) {
      const bool mask = piece().ref->type == ITEM_TYPE_MASK;
      return MsgSystem::ConfirmDialog_YES(mask && !lock.wantsStars ? Localize_cns("MAIN_NO_SELECT")
                                                                   : equipRules().gems.sockets.at(socket).info);
    }
    pos = socket;
    refreshCurrentGems();
    updateGemList();
  }

  // --- the gems that the player holds

  void updateGemList() {
    std::vector<GemLine> lines;
    for (const GemKindLook& look : GEM_KINDS) {
      std::vector<int> held;
      for (const GemConfig* gem : equipRules().gems.ofKind(look.kind))
        if (gem->fits(pos) && ItemSystem::getInstance().ItemCount(gem->entry)) held.push_back(gem->entry);
      if (held.empty()) continue;
      lines.push_back({Localize_cns(look.name), {}});
      for (size_t i = 0; i < held.size(); i += IN_ROW)
        lines.push_back({"", {held.begin() + long(i), held.begin() + long(std::min(i + IN_ROW, held.size()))}});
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
      auto& icon = elems.get<ItemIcon>(nameOf("gem", int(i) + 1));
      Control& level = elems.get(nameOf("level", int(i) + 1));
      const bool isThere = i < line.gems.size();
      icon.setVisible(isThere);
      level.setVisible(isThere);
      if (!isThere) continue;
      icon.show(line.gems[i]);
      icon.setCount(Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", ItemSystem::getInstance().ItemCount(line.gems[i])));
      level.setTitle(levelText(equipRules().gems.gem(line.gems[i])->level));
    }
  }

  void onAddGem(int entry) {
    const Item* gem = ItemSystem::getInstance().getItemLogicInfoByEntry(entry);
    if (!gem) return;
    ask(Localize_cns(gemIn(pos) ? "DISMOUNT_GEM_TIPS" : "ADD_GEM_CONFIRM", OffRmbGold),
        [message = C2G_EQUIP_SET_STONE{piece().data.id, gem->data.id, pos}] { Send<C2G_EQUIP_SET_STONE>(message); });
  }

  void onClickDisMount() {
    if (!gemIn(pos)) return tip("THE_POS_IS_EMPTY");
    ask(Localize_cns("DISMOUNT_GEM_TIPS", OffRmbGold), [message = C2G_EQUIP_OFF_STONE{piece().data.id, pos}] {
      if (canPay({{DIAMONDS, OffRmbGold}})) Send<C2G_EQUIP_OFF_STONE>(message);
    });
  }
  void onClickDisMountAll() {
    ask(Localize_cns("DISMOUNT_GEM_TIPS", OffRmbGold), {&EquipAddGemFrame::takeAllOut, this});
  }
  void takeAllOut() {
    if (canPay({{DIAMONDS, gemsSet() * OffRmbGold}})) Send<C2G_EQUIP_OFF_STONE_ALL>({piece().data.id});
  }

  int pos = 1;  // the socket that the list is for
  RecordList<GemLine> list;
};

REGISTER_WND(EquipAddGemFrame);

}  // namespace

void showEquipAddGemFrame(const Item& piece) { windowOf<EquipAddGemFrame>().onSetItemAndShow(piece); }
