/*
 * Shows one letter with its text, date and gifts, and lets the hero claim these. Setmail stores a
 * copy of the record and opens the window; refresh then looks up the same id in MailSystem, takes
 * over its present state and redraws through setcontext and showGifts. A claim is sent by
 * ongetItem and remembered in claimed, and the window closes in refresh once the letter's status
 * says that the gifts were taken.
 */
#include "game/logic/ui/Mail/MailFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/mail/MailSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Log.h"

namespace {

constexpr int SLOTS = MAIL_ITEMS;
constexpr auto A_PET = "pet_18000";
constexpr float TEXT = 350, TEXT_ALONE = 690;

struct MailFrame final : BaseWnd {
  void Setmail(const MailRecord& record) {
    hideWnd();
    // hasSubject judges by the id in mail, so the record is in place before showWnd.
    mail = record;
    showWnd();
  }
  bool hasSubject() const override { return mail.id; }

  void onLoad() override {
    buildScreen("ACCESSORY", Layer::Modal);
    CreateElem({
        panel("paper", "tipsBg", {30, 80, 580, TEXT + 70}),
        richText("context", {30, 22, 520, TEXT}).in("paper").on(LINK, &MailFrame::onLink),
        label("date", "ht_20_rc", {30, 0, 520, 30}).in("paper").colour("black"),
        area("accessory", {24, 510, 592, 330}).onPanel("wuPinhengTiao"),
        label("accessory_title", "ht_24_lc", {30, 10, 530, 34}).in("accessory").says("ACCESSORY"),
        picture("slot_bg", "kuang05", {26, 52, 116, 116}).repeated(SLOTS, SLOTS, {140, 0}).in("accessory"),
        control<ItemIcon>("slot", {34, 60, 100, 100}).repeated(SLOTS, SLOTS, {140, 0}).in("accessory"),
        label("name", "ht_18_cc", {-18, 110, 136, 30}).in("slot").untouched(),
        richText("money", {20, 214, 552, 34}).in("accessory"),
        button("get_btn", "anNiu2_default", {189, 252, 214, 72}, &MailFrame::ongetItem).in("accessory").says("LINGQU"),
    });
    elem<RichDisplayer>("money").setCentred(true, true);
    refreshOn(MAIL_READ);
  }

  // The answer to a claim closes the window.
  void refresh() override {
    if (const auto* record = findBy(MailSystem::getInstance().getMailList(), &MailRecord::id, mail.id)) {
      mail = *record;
      setcontext();
    }
    // The order of the two tests matters: claimed is asked only when the status is ReadedGot, so
    // an earlier MAIL_READ does not use up the claim. A letter whose gifts were taken long ago
    // stays open for reading, as no claim waits for it.
    if (mail.status == ReadedGot && claimed.take()) hideWnd();
  }

  void setcontext() {
    const bool carries = mail.isAccessoy();
    elem("title").setTitle(mailTitle(mail));
    elem("date").setTitle(mailDate(mail));
    auto& text = elem<RichDisplayer>("context");
    text.setSize(text.w(), carries ? TEXT : TEXT_ALONE);
    AddRdContent(text, withLinks(mail.context),
                 {.default_color = "black", .in_bubble = true, .link_parser = noticeLink});
    text.showLastRow();
    // The paper follows the text. With gifts it is 350 + 70 = 420 high and ends at 500, just above
    // the accessory area at 510; without them it is 760 high and ends at 840, where that area
    // would have ended.
    elem("paper").setSize(elem("paper").w(), text.h() + 70);
    elem("date").setPos(elem("date").x(), text.h() + 28);
    elem("accessory").setVisible(carries);
    if (!carries) return Send<C2G_EMAIL_REMOVE>({mail.id});  // without gifts it goes as soon as it is read
    showGifts();
    // Set in both cases, because the same button serves the next letter too.
    setRefusal(elem("get_btn"), mail.status == ReadedGot ? "YILINGQU" : nullptr);
  }

  // Shows what the letter carries. Gear lies in the frame of its own quality, not of its kind's.
  void showGifts() {
    // Counts the slots filled so far, across both loops: items come first and pets take what is
    // left. An item without a template is passed over and uses up no slot, so two known items, an
    // unknown one and a pet fill slots 0 to 2.
    int used = 0;
    for (const Prize& gift : mail.item) {
      if (used == SLOTS || !ItemSystem::getInstance().getItemTemplateInfo(gift.entry)) continue;
      elem<ItemIcon>("slot", used).show(gift);
      elem<ItemIcon>("slot", used).onTap({});
      elem("name", used++).setTitle(ItemSystem::getInstance().getItemName(gift.entry));
    }
    for (size_t i = 0; i < mail.pet.size() && used < SLOTS; ++i) {
      elem<ItemIcon>("slot", used).clear(A_PET);
      elem<ItemIcon>("slot", used).setCount("");
      // Captures used by value before the next line raises it, so the log names this slot, counted
      // from one.
      elem<ItemIcon>("slot", used).onTap({[used](Point) { Log::Error("itemInfo is nil   slot%d", used + 1); }});
      elem("name", used++).setTitle("");
    }
    for (int i = 0; i < SLOTS; ++i)
      for (const char* part : {"slot_bg", "slot"}) elem(part, i).setVisible(i < used);
    std::string money;
    for (const Price& sum : mail.momey)
      money += (money.empty() ? "" : "#space#space") + sumText(sum.item(), sum.amount);
    AddRdContent(elem<RichDisplayer>("money"), money,
                 {.defalut_font = "ht_24_lc_stroke_ublack", .no_change_font = true});
    elem<RichDisplayer>("money").showLastRow();
  }

  void onLink(const GuiArgs& args) {
    const auto* open = NoticeJump::behind(args.text, true);
    if (!open) return;
    // This window and the hub go away before the jump, so that nothing it opens is hidden along
    // with them.
    hideWnd();
    WngMrg::getInstance().hideWindow("FriendsFrame");
    (*open)();
  }

  void ongetItem() {
    Send<C2G_EMAIL_GET_ANNEX>({mail.id});
    claimed.ask(*this);
  }

  MailRecord mail;
  Awaited claimed;
};

REGISTER_WND(MailFrame);

}  // namespace

void showMailFrame(const MailRecord& mail) { windowOf<MailFrame>().Setmail(mail); }
