/*
 * Lays out and fills a list of players ranked by damage, as a base for windows that supply the
 * data. The derived window calls `buildRank` first, which creates the heads and the row template,
 * and then `showRank` for each new set of rows. `showRank` numbers the rows in the order in which
 * they come and passes them to the list.
 */
#pragma once

#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

// What stands above the columns of a list by damage, and how large the rows below are.
struct RankHeads {
  const char *place = "BTN_LABEL_UNDERLING_RANK_1", *player = "MONAGGRESS_WANJIAZILIAO",
             *damage = "MONAGGRESS_LEIJISHUCHUSHANGHAI", *share = "";
  Size row{570, 118};
  bool hasGuest = true;  // as in a ListShape
  std::string_view none = {};
};

// Players by the damage that they have done. A touch of a head shows who it is, but for `opensCard`.
class DamageRankWnd : public SlideWnd {
 protected:
  struct Row {
    int64_t id = 0;
    int body = 0;
    std::string name;
    int64_t damage = 0;
    std::string share = {};  // of all damage, where that is told
    // `showRank` overwrites whatever the caller has put here.
    int place = 0;           // counted here
  };

  void buildRank(const char* title, const RankHeads& heads = {}, Size size = {640, 960}) {
    const float right = *heads.share ? 470 : 550;  // the end of the column of damage
    const Size row = heads.row;
    // A row wider than 570 grows evenly to both sides: 600 begins at 15 instead of 30.
    const float left = 30 - (row.w - 570) / 2, middle = row.h / 2;
    Elem head = control<UIPetIconBox>("head", {106, middle - 42, 84, 84});
    if (!opensCard) head.messageFlag = TOUCH_NONE;
    buildScreen(title, {.layer = Layer::Top, .size = size});
    CreateElem({
        label("place_head", "ht_18_cc", {30, 78, 106, 28}).says(heads.place).colour("navajowhite"),
        label("player_head", "ht_18_lc", {136, 78, 200, 28}).says(heads.player).colour("navajowhite"),
        label("damage_head", "ht_18_rc", {right - 220, 78, 250, 28}).says(heads.damage).colour("navajowhite"),
        label("share_head", "ht_18_rc", {490, 78, 90, 28}).says(heads.share).colour("navajowhite"),
        panel("list_bg", "JGGheiDi50%", {left - 10, 106, row.w + 30, 752}),
        scroll("list", {left, 112, row.w + 20, 740}),
    });
    // The gap makes up for the height, so that rows follow each other every 120: a height of 118
    // leaves 2.
    players_.create(
        elem<Scroll>("list"), {.row = row, .gap = 120 - row.h, .hasGuest = heads.hasGuest, .none = heads.none},
        {
            panel("bg", "paiMingTiao", {0, 0, row.w, row.h}),
            control<RankMark>("rank", {20, middle - 33, 66, 66}),
            std::move(head),
            label("name", "ht_22_lc_stroke", {206, middle - 20, 200, 40}).fits().untouched(),
            label("damage", "ht_22_rc_stroke", {right - 160, middle - 20, 160, 40}).colour("gold").untouched(),
            label("share", "ht_20_rc_stroke", {472, middle - 20, 84, 40}).colour("navajowhite").untouched(),
        },
        {[](ElemList& row, const Row& player) {
           row.get<RankMark>("rank").show(player.place);
           row.get<UIPetIconBox>("head").setPersonIcon(player.id, player.body);
           row.get("name").setTitle(player.name);
           row.get("damage").setTitle(std::to_string(player.damage));
           row.get("share").setTitle(player.share);
         },
         this});
    if (opensCard) players_.on("head", {[](const Row& player) { UI_OpenPlayerInfoFrameByInfo(player.id); }, this});
  }

  // To be set before `buildRank`, which alone reads it; a later change has no effect on the heads.
  bool opensCard = true;

  void showRank(std::vector<Row> rows) {
    // Nothing is sorted here, so the rows have to come with the greatest damage first. Equal
    // damage still gives different places.
    for (size_t i = 0; i < rows.size(); ++i) rows[i].place = int(i) + 1;
    players_.show(std::move(rows));
  }

 private:
  RecordList<Row> players_;
};
