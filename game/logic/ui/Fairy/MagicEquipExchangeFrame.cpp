/*
 * Shows the pieces that can be drawn for one kind of magic equipment, and draws one for powder or
 * for diamonds. Opening goes through setEquipType, which keeps the kind and shows the window anew;
 * refresh then derives the prices, the note and the rows from that kind. A click on a pay button
 * checks the purse and hands a question, together with the order to send, to askPrice.
 */
#include "game/logic/ui/Fairy/MagicEquipExchangeFrame.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/equip/MagicEquip.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicEquip.h"

namespace {

struct MagicEquipExchangeFrame final : SlideWnd {
  // The kind has to be set before showAnew, because the prices, the note and the rows are all
  // chosen by it.
  void setEquipType(MagicKind newKind) {
    kind = newKind;
    showAnew();
  }

  void onLoad() override {
    buildScreen("MAGIC_WEAPON_EXCHANGE", {.look = "Wnd/template14", .layer = Layer::Top});
    mRootFrame->setModal(false);
    CreateElem({
        scroll("scroll", {24, 84, 600, 580}),
        richText("note", {30, 674, 580, 60}),
        button("powder_btn", "anNiu2_default", {30, 738, 230, 78}, &MagicEquipExchangeFrame::onPowder)
            .inFont("ht_20_cc_stroke"),
        button("gold_btn", "anNiu2_default", {280, 738, 230, 78}, &MagicEquipExchangeFrame::onDiamonds)
            .inFont("ht_20_cc_stroke"),
        richText("powder", {30, 822, 230, 34}),
        richText("gold", {280, 822, 230, 34}),
    });
    for (const char* purse : {"powder", "gold"}) elem<RichDisplayer>(purse).setCentred(true, true);
    pieces.create(elem<Scroll>("scroll"), {.row = {592, 130}, .gap = 10, .below = -10},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 592, 130}),
                      control<ItemIcon>("icon", {18, 18, 94, 94}),
                      label("name", "ht_24_lc_stroke", {136, 14, 430, 34}),
                      richText("readme", {136, 52, 430, 28}).untouched(),
                      label("range", "ht_20_lc", {136, 84, 430, 30}).colour("lime"),
                  },
                  {&MagicEquipExchangeFrame::fillRow, this});
    // The hint opens from the background of a row, for the entry of that row and at the place that
    // was touched.
    pieces.on("bg", {[this](const MagicDraw& draw) { showItemHint(draw.entryId, pieces.touchedAt()); }, this});
    refreshOn(PUSH_ACTIVITY_REFRESH);  // nobody pays another price than he sees
    // A change of the hero's record rewrites only the two purse lines; prices and rows stay as
    // they are.
    whileShown(HERO_INFO_UPDATE, &MagicEquipExchangeFrame::showPurse);
    beginsAnew = true;
  }

  void refresh() override {
    const MagicPrice price = this->price();
    elem("powder_btn").setTitle(Localize_cns("EXCHANGE_IN_POWDER", price.powder));
    elem("gold_btn").setTitle(Localize_cns("EXCHANGE_EQUIP_IN_JING_SHI", price.diamonds));
    showPurse();
    // Fairy equipment gets two remarks joined by a line break, the other kind a single text of its
    // own.
    AddRdContent(elem<RichDisplayer>("note"),
                 kind == MagicKind::Fairy ? "#GANTANHAO" + Localize_cns("USE_JING_SHI_TIPS") + "#br#GANTANHAO" +
                                                Localize_cns("EXCHANGE_FINAL_TIPS")
                                          : Localize_cns("RIDE_EQUIP_DUIHUAN_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    pieces.show(magicDraws(kind));
  }

  void showPurse() {
    AddRdContent(elem<RichDisplayer>("powder"), purseText(POWDER));
    AddRdContent(elem<RichDisplayer>("gold"), purseText(DIAMONDS));
  }

  void fillRow(ElemList& elems, const MagicDraw& draw) {
    // The preview is owned by this call and ends with it. The icon, the coloured name and the
    // description are all read from it, while the range of values needs only the entry.
    const Own<Item> piece = ItemSystem::getInstance().preview(draw.entryId);
    elems.get<ItemIcon>("icon").show(*piece);
    showItemName(elems.get("name"), *piece);
    AddRdContent(elems.get<RichDisplayer>("readme"), piece->ref->description,
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    elems.get("range").setTitle(GetEquipAttrRange(draw.entryId));
  }

  // Worked out at each call and kept nowhere, so the button titles and the clicks follow the same
  // rule: the kind, and whether the week of its offer is on.
  MagicPrice price() const { return drawPrice(kind, Workshop::isWeek(offerOf(kind))); }

  void onPowder() {
    // Read once, so that the check of the purse and the question name the same amount. If canPay
    // says no, nothing is asked.
    const int powder = price().powder;
    if (canPay({{POWDER, powder}})) askAndDraw(Localize_cns("UsePowderExchangeEquip", powder), Powder);
  }

  void onDiamonds() {
    const int diamonds = price().diamonds;
    if (canPay({{DIAMONDS, diamonds}})) askAndDraw(Localize_cns("UseJingShiExchangeEquip", diamonds), RMB);
  }

  void askAndDraw(const std::string& question, MagicPayment payment) {
    // Kind and payment are copied into the order. It thus stays with the kind that the question
    // was about, even if setEquipType changes the window before the answer. Only the means of
    // payment is sent, not the price.
    const auto draw = [kind = kind, payment] {
      if (kind == MagicKind::Fairy)
        Send<C2G_FAIRY_EQUIP_EXCHANGE>({payment});
      else
        Send<C2G_RIDE_EQUIP_EXCHANGE>({payment});
    };
    askPrice(question, {draw, this});
  }

  MagicKind kind = MagicKind::Fairy;
  RecordList<MagicDraw> pieces;
};

REGISTER_WND(MagicEquipExchangeFrame);
// The number is cast to MagicKind as it is, so it must be the value of one of the kinds.
const WayPage WAY("MagicEquipExchangeFrame", [](int kind) { showMagicEquipExchangeFrame(MagicKind(kind)); });

}  // namespace

void showMagicEquipExchangeFrame(MagicKind kind) { windowOf<MagicEquipExchangeFrame>().setEquipType(kind); }
