/*
 * Splits gear in two steps, a list to choose from and a window to confirm. SplitListWnd keeps the
 * ticked ids in sendlist and passes them, or the ids of the whole list, to confirm.
 * SplitConfirmWnd takes ids through setSendList, works out the price and the refund in refresh,
 * asks once more if gems are set in a piece, and sends the requests in batches. Both keep ids and
 * not item pointers for the choice, because pieces can go while a window is open.
 */
#include "game/logic/ui/EquipMake/SplitWnd.h"

#include <algorithm>
#include <ranges>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/GearRow.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicEquip.h"
#include "game/net/Pieces.h"
#include "rules/MagicEquip.h"

void SplitListWnd::buildList(const std::string& note, const char* noteFont, const char* noteColour, float top,
                             const char* none) {
  // The layout is reckoned upward from the return button. With foot at 850 and top at 100 the
  // scroll ends at 778, the counter starts at 782, the note at 818 and the buttons at 850.
  const float foot = elem("return").y();
  CreateElem({
      scroll("scroll", {24, top, 600, foot - 72 - top}),
      label("counter", "ht_20_cc", {245, foot - 68, 150, 32}).onPanel("JGGxinXinDi"),
      richText("note", {30, foot - 32, 580, 30}).untouched(),
      button("split_btn", "anNiu2_default", {40, foot, 220, 78}, &SplitListWnd::onSplit),
      picture("split_icon", "gongFan_anniuIcon7", {14, 16, 42, 42}).in("split_btn").untouched(),
      button("all_btn", "anNiu2_default", {280, foot, 220, 78}, &SplitListWnd::onSplitAll).says("FENGJIE_HIMI6"),
  });
  elem("split_btn").setTitle("        " + Localize_cns("FENJIE"));  // behind its picture
  AddRdContent(elem<RichDisplayer>("note"), "#GANTANHAO" + note,
               {.defalut_font = noteFont, .default_color = noteColour});
  ElemTable row = gearRow(label("score", "ht_18_rc", {380, 40, 120, 30}).colour("gold"));
  row.push_back(label("keep", "ht_18_rc", {360, 72, 140, 26}).fits().colour("gold"));
  row.push_back(checkBox("tick", "gouxuan_tab", {520, 27, 56, 55}));
  pieces.create(elem<Scroll>("scroll"), {.row = GEAR_ROW, .gap = 11, .none = none}, std::move(row),
                {&SplitListWnd::fillRow, this});
  pieces.on("tick", {&SplitListWnd::onTick, this}, CHECK_CHANGE);
  // Nothing lies here that could be taken back: its tip offers what the bag does.
  pieces.on("icon", {[this](const Item& piece) { showItemHint(piece, pieces.touchedAt(), bagActions(piece)); }, this});
  whileShown(ITEM_UPDATE, &SplitListWnd::chooseAnew);  // whatever has come or gone
  whileShown(ITEM_GAIN, &SplitListWnd::chooseAnew);
}

void SplitListWnd::onShow() {
  sendlist.clear();
  SlideWnd::onShow();
}
void SplitListWnd::onHide() {
  pieces.rows().stop();
  SlideWnd::onHide();
}

// Drops the ticks when items change, so that the player chooses from the list as it now stands.
void SplitListWnd::chooseAnew() {
  sendlist.clear();
  refresh();
}

void SplitListWnd::refresh() {
  const std::vector<Item*> bag = listed();
  // A plain refresh keeps the ticks, except those whose piece is no longer listed; otherwise a
  // piece the player cannot see would be passed on.
  std::erase_if(sendlist, [&bag](int64_t id) {
    return std::ranges::none_of(bag, [id](const Item* piece) { return piece->data.id == id; });
  });
  // Must be worked out before showAnew, as fillRow reads it for the reason text.
  kept = worthKeeping(bag);
  elem("counter").setTitle(roomText(bag.size()));
  refuseNone();
  elem("all_btn").setGrey(bag.empty());
  pieces.showAnew({bag.begin(), bag.end()});
}

void SplitListWnd::fillRow(ElemList& elems, const Item& piece) {
  fillGearRow(elems, piece);
  elems.get<ItemIcon>("icon").setCount(countText(piece.data.count));
  elems.get("level").setTitle(Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(piece.data.enhance_level));
  const int score = piece.data.equip_score;
  elems.get("score").setTitle(score ? scoreText(score) : "");
  elems.get("keep").setTitle(whyKept(piece, kept));
  // The choice lives in sendlist, and the box merely shows it.
  elems.get<CheckBox>("tick").setChecked(contains(sendlist, piece.data.id));
}

void SplitListWnd::onTick(const Item& piece) {
  // Toggles: a second tick on the same piece takes its id out again.
  if (std::erase(sendlist, piece.data.id) == 0) sendlist.push_back(piece.data.id);
  refuseNone();
}

void SplitListWnd::refuseNone() { setRefusal(elem("split_btn"), sendlist.empty() ? "SPLIT_NONE_CHOSEN" : nullptr); }

void SplitListWnd::onSplit() { confirm(sendlist); }

void SplitListWnd::onSplitAll() {
  std::vector<int64_t> all;
  for (const Item* piece : listed()) all.push_back(piece->data.id);
  confirm(std::move(all));
}

void SplitConfirmWnd::setSendList(std::vector<int64_t> ids) {
  if (ids.empty()) return;
  // sendList is not emptied by sending, so it can be compared here. With 1 and 2 sent, a new
  // choice of 2 and 3 leaves 3; a choice of 1 and 2 leaves nothing and ends in the tip.
  if (isUnderWay<C2G_ITEM_EQUIP_SPLIT>()) {  // those are on their way already
    std::erase_if(ids, [this](int64_t id) { return contains(sendList, id); });
    if (ids.empty()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
  }
  sendList = std::move(ids);
  showWnd();
}

void SplitConfirmWnd::onLoad() {
  buildDialog("", {550, 485}, {"QUEDINGFENJIE", &SplitConfirmWnd::onSplit});
  elem("bg").setImage("tips");
  mRootFrame->on(GuiEvent::ModalScreen, {});  // only its buttons answer
  CreateElem({
      label("number", "ht_28_cc_stroke", {30, 20, 490, 42}),
      label("caption", "ht_22_cc", {30, 64, 490, 34}).says("RESOLVERETRUN2").colour("navajowhite"),
      scroll("refund", {39, 104, 480, 236}),
  });
  refund.create(elem<Scroll>("refund"), {.row = {460, 40}},
                {
                    label("name", "ht_22_lc", {60, 0, 230, 40}).colour("lime"),
                    label("amount", "ht_22_rc", {290, 0, 110, 40}).colour("lime"),
                },
                {[](ElemList& elems, const Prize& prize) {
                  elems.get("name").setTitle(ItemSystem::getInstance().getItemName(prize.entry));
                  elems.get("amount").setTitle(countText(prize.count));
                }});
}

// A piece may have gone meanwhile.
void SplitConfirmWnd::refresh() {
  std::erase_if(sendList, [](int64_t id) { return !ItemSystem::getInstance().find(id); });
  if (sendList.empty()) return hideWnd();
  std::vector<EquipPiece> pieces;
  int count = 0;
  for (int64_t id : sendList) {
    const Item& piece = *ItemSystem::getInstance().find(id);
    pieces.push_back(piece.data.piece());
    // Counts a stack in full, while the price goes by ids: a stack of 5 and a single piece show 6
    // pieces for 2 * SPLIT_DIAMONDS.
    count += piece.data.count;
  }
  elem("number").setTitle(Localize_cns("RESOLVERETRUN1", count, price()));
  SplitRefund back;
  // The pieces stand in the order of sendList and are cut by inPieces as in send, so the sum shown
  // follows the batches that will be sent.
  for (const auto& some : inPieces(pieces)) back += splitRefund(equipRules(), some);  // each is rounded by itself
  std::vector<Prize> lines;
  if (back.coins) lines.push_back({COINS, int32_t(back.coins)});
  for (const auto& [entry, count] : back.materials) lines.push_back({entry, count});
  if (back.powder) lines.push_back({POWDER, back.powder});
  refund.show(std::move(lines));
}

int SplitConfirmWnd::price() const { return SPLIT_DIAMONDS * int(sendList.size()); }

void SplitConfirmWnd::onSplit() {
  const bool haveEquipGems = std::ranges::any_of(sendList, [](int64_t id) {
    const Item* piece = ItemSystem::getInstance().find(id);
    if (!piece) return false;
    const auto sockets = size_t(equipRules().socketCount(piece->data.entry));
    // Gems count within the first socketCount places: with gems 0 and 5, one socket leads to no
    // question, while two sockets do because of the 5.
    return std::ranges::any_of(piece->data.gems | std::views::take(sockets), [](int gem) { return gem != 0; });
  });
  if (!haveEquipGems) return send();
  ask(Localize_cns("EQUIP_RESOLVE_RETRUN_TIPS"), {&SplitConfirmWnd::send, this});
}

void SplitConfirmWnd::send() {
  // The price of the whole choice is checked before the first batch goes out, so a lack of
  // diamonds does not leave it half sent.
  if (!canPay({{DIAMONDS, price()}}, Localize_cns("LABEL_EQUIP_LOTTO_9"))) return;
  for (auto& some : inPieces(sendList)) Send<C2G_ITEM_EQUIP_SPLIT>({std::move(some)});
  hideWnd();
}
