/*
 * Builds two rating panels of one layout, each through a call of build, and then adds to them what
 * they do not share. The page itself sends nothing and listens to no event; onShow fills the time
 * label with fixed figures.
 */
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/RichLabel.h"

namespace {

constexpr int STARS = 5, CELLS = 3;

// Two places for ratings. What they would rate is still open: the stars are still, the cells empty.
struct GradeWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    build("game", 10, "GRADE_HIMI2", "cyan", "GRADE_HIMI1");
    build("shop", 350, "GRADE_HIMI5", "lime", "GRADE_HIMI8");
    // Comes after build, whose panels these parts are placed in by name. The stars end at 24 + 4 *
    // 56 + 50 = 298, so the notes from 330 on stand clear of them.
    CreateElem({
        picture("note_icon", "tiXingTanHao", {330, 60, 30, 30}).in("game"),
        richLabel("note", "ht_18_lc", {366, 60, 210, 30}).in("game").says("GRADE_HIMI3"),
        label("limited", "ht_18_cc", {330, 54, 250, 28}).in("shop").says("GRADE_HIMI6"),
        label("time", "ht_18_cc", {330, 84, 250, 28}).in("shop"),
    });
  }

  void onShow() override { elem("time").setTitle(Localize_cns("GRADE_HIMI7", "00", "00", "00", "00")); }

  void build(const std::string& panelName, float y, const char* heading, const char* colour, const char* hint) {
    // Puts the panel's name before each part, as in game_star and shop_star, so that two panels
    // fit on one page without sharing element names.
    const auto own = [&](const char* part) { return panelName + "_" + part; };
    CreateElem({
        panel(panelName, "2jiXuanXiangDi", {20, y, 600, 320}),
        richLabel(own("heading"), "ht_24_lc_stroke", {24, 10, 550, 36}).in(panelName).says(heading).colour(colour),
        picture(own("star"), "pingJiangXingXing", {24, 54, 50, 50}).in(panelName).repeated(STARS, STARS, {56, 0}),
        panel(own("prizes"), "daoGaoJiangLiDi", {16, 124, 568, 180}).in(panelName),
        label(own("hint"), "ht_20_lc", {16, 8, 530, 34}).in(own("prizes")).says(hint),
        picture(own("cell"), "kuang_1", {20, 56, 100, 100}).in(own("prizes")).repeated(CELLS, CELLS, {114, 0}),
        button(own("rate"), "anNiu2_default", {386, 70, 160, 74}).in(own("prizes")).says("GRADE_HIMI4"),
    });
  }
};

const RegisterPage<GradeWindow> PAGE({.name = "GradeWindow", .titleKey = "GRADE_HIMI1", .order = 10});

}  // namespace
