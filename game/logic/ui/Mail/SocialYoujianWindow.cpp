// The mail page of the social hub.

#include <algorithm>

#include "game/logic/mail/MailSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"
#include "game/logic/ui/Mail/MailFrame.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int NO_MAIL = 1;
constexpr int64_t DAY = 86400;

// Lists the letters, one row each. refresh sorts a copy of MailSystem's list and shows it, fillRow
// draws a letter with its remaining days, and a touch of the row opens it through onOpenMail.
struct SocialYoujianWindow final : SocialWindowBase {
  using SocialWindowBase::SocialWindowBase;

  void onLoad() override {
    CreateElem({
        panel("ground", "tips_xinXiDi", {0, 0, content().w(), content().h()}),
        scroll("Scroll", {0, 0, content().w(), content().h()}),
    });
    mails.create(elem<Scroll>("Scroll"), {.row = {600, 110}},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                     picture("state", "weiDu", {18, 22, 76, 66}).untouched(),
                     picture("badge", "youFuJian", {64, 58, 40, 40}),
                     label("sender", "ht_24_lc_stroke", {116, 18, 290, 34}).untouched(),
                     label("tips", "ht_20_lc", {116, 58, 290, 30}).says("MAIL_HIMI4").colour("navajowhite").untouched(),
                     label("date", "ht_20_rc", {400, 12, 184, 34}).untouched(),
                     label("days", "ht_18_rc", {400, 54, 184, 30}).colour("lime"),
                 },
                 {&SocialYoujianWindow::fillRow, this});
    mails.on("", {&SocialYoujianWindow::onOpenMail, this});
    refreshOn(MAIL_LIST, MAIL_READ);
  }

  // New letters come first, then those that still carry something, then all others; the latest of each first.
  static std::vector<MailRecord> sortMailList(std::vector<MailRecord> list) {
    // Sorts by the pair of status and sending time, largest first. The groups therefore rest on
    // the numeric order of the status values, and a new status would find its place by its number.
    // The time decides only between letters of equal status.
    std::ranges::sort(list, std::greater(),
                      [](const MailRecord& mail) { return std::pair(mail.status, mail.send_time); });
    return list;
  }

  void refresh() override {
    MailSystem::getInstance().seen();
    mails.show(sortMailList(MailSystem::getInstance().getMailList()));
    elem("ground").setVisible(!mails.records().empty());
    hub.standIn(mails.records().empty(), NO_MAIL);
  }

  void fillRow(ElemList& elems, const MailRecord& mail) {
    elems.get("state").setImage(mail.status == UnReadNoGet ? "weiDu" : "yiDu");
    elems.get("badge").setVisible(mail.carriesStill());
    for (const char* part : {"badge", "days"})
      elems.get(part).setTouches(TOUCH_PRESS);  // a touch of them opens no letter
    elems.get("sender").setTitle(Localize_cns("MAIL_HIMI1") + ":" + Localize_cns("MAIL_HIMI11"));
    elems.get("date").setTitle(mailDate(mail));
    const int64_t end = mail.send_time + MAIL_LIFE, left = std::max<int64_t>(end - GetServerTime(), 0);
    // The term is over but gifts are still there: the row then shows no days at all instead of 0.
    const bool outlasts = !left && mail.carriesStill();
    elems.get("days").setTitle(outlasts ? "" : Localize_cns("REMAIN_VALID_DAYS", left / DAY));
    // With 200000 seconds left the row says 2 days, and the next look is due at end - 172800 + 1.
    // The extra second is needed because at end - 172800 itself two full days still remain; one
    // second later the division gives 1.
    askAfter(end - left / DAY * DAY + 1);  // there is one day less by then
  }

  void onOpenMail(const MailRecord& mail) {
    showMailFrame(mail);
    // The opened record may be one read before, so the server is told just about letters that are
    // still new.
    if (mail.status == UnReadNoGet) Send<C2G_EMAIL_READ>({mail.id});
  }

  RecordList<MailRecord> mails;
};

const RegisterPage<SocialYoujianWindow> MAIL({.name = "youjian", .titleKey = "YOUJIAN", .order = 3, .tips = MAIL_TIPS});

}  // namespace
