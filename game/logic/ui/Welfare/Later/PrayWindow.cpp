/*
 * Sends the hero's daily prayer and shows what it brought. A press just sends the request; the
 * prizes, the count and the state of the button are read from the Welfare activity when
 * UPDATE_WELFARE makes the page refresh. The small icons and the big one are filled in the same
 * way, through fillPrize.
 */
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int CELLS = 3;

// A prayer a day: each brings something, and some bring more.
struct PrayWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        picture("queen", "nvWangDaoGao", {0, 0, 640, 280}),
        picture("big_cell", "kuang_1", {481, 61, 110, 110}),
        control<NamedIcon>("big_prize", {5, 5, 100, 100}).in("big_cell"),
        richText("hint", {40, 296, 560, 66}),
        panel("lower", "tips", {20, 374, 600, 300}),
        label("today", "ht_22_lc", {24, 14, 330, 34}).in("lower").says("PRAY4").colour("gold"),
        picture("cell", "kuang_1", {27, 57, 100, 100}).in("lower").repeated(CELLS, CELLS, {106, 0}),
        control<NamedIcon>("prize", {5, 5, 90, 90}).in("cell"),
        label("count_title", "ht_22_cc", {390, 14, 190, 34}).in("lower").says("PRAY7").colour("gold"),
        richLabel("count", "ht_20_cc_stroke_ublack", {390, 60, 190, 80}).in("lower").colour("oldlace"),
        button("pray", "anNiu2_default", {180, 196, 240, 84}, &PrayWindow::onSendMessage).in("lower").says("PRAY3"),
    });
    AddRdContent(elem<RichDisplayer>("hint"), Localize_cns("PRAY1"),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    refreshOn(UPDATE_WELFARE);
  }
  void askServer() override { Send<C2G_ATTENDANCE_INFO>(); }
  bool showWaiting() override { return true; }

  void refresh() override {
    const auto& [status, count, prize1, prize2] = GetActivity<Welfare>().GetPary();
    elem("pray").setEnabled(status == 1);
    elem("count").setTitle(Localize_cns("PRAY5", count));
    for (size_t i = 0; i < CELLS; ++i) {
      // Two prizes fill the first two cells and hide the third. Prizes past CELLS have no place
      // and are not shown.
      const bool holds = i < prize1.size();
      elem("cell", i).setVisible(holds || prize1.empty());  // without any they stay as they were
      if (holds) fillPrize(elem<NamedIcon>("prize", i), prize1[i]);
    }
    // The big icon shows the first of prize2, and only when there are small prizes too; otherwise
    // it keeps what it had.
    if (!prize1.empty() && !prize2.empty()) fillPrize(elem<NamedIcon>("big_prize"), prize2.front());
  }

  // The count stands below, or in the picture above a name.
  static void fillPrize(NamedIcon& icon, const Prize& prize) {
    icon.isFramed = false;
    icon.show(prize);
    Control& below = *icon.child("name");
    // Has to be read after show, so that the label is judged by what it holds for this prize. An
    // empty label is free to take the count, and the icon's own count is then cleared so that the
    // number does not stand twice.
    const bool isNamed = !below.title().empty();
    icon.setCount(isNamed ? countOf(prize) : "");
    if (isNamed) return;
    below.setFont("ht_16_cc_stroke");
    below.setTitle(countOf(prize));
  }

  void onSendMessage() { Send<C2G_ATTENDANCE_DAY>(); }
};

const RegisterPage<PrayWindow> PAGE({.name = "PrayWindow", .titleKey = "PRAY", .order = 6});

}  // namespace
