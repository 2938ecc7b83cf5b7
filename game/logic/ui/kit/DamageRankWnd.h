#pragma once

#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

// Players by the damage that they have done. A touch shows who it is.
class DamageRankWnd : public SlideWnd {
 protected:
  struct Row {
    int64_t id = 0;
    int body = 0;
    std::string name;
    int64_t damage = 0;
    std::string share = {};  // of all damage, where that is told
    int place = 0;           // counted here
  };

  void buildRank(const char* title) {
    buildScreen(title, Layer::Top);
    CreateElem({
        label("place_head", "ht_18_cc", {30, 78, 106, 28}).says("BTN_LABEL_UNDERLING_RANK_1").colour("navajowhite"),
        label("player_head", "ht_18_lc", {136, 78, 200, 28}).says("MONAGGRESS_WANJIAZILIAO").colour("navajowhite"),
        label("damage_head", "ht_18_rc", {330, 78, 250, 28})
            .says("MONAGGRESS_LEIJISHUCHUSHANGHAI")
            .colour("navajowhite"),
        panel("list_bg", "JGGheiDi50%", {20, 106, 600, 752}),
        scroll("list", {30, 112, 590, 740}),
    });
    players_.create(elem<Scroll>("list"), {.row = {570, 118}, .gap = 2, .none = NOTHING_YET},
                    {
                        panel("bg", "paiMingTiao", {0, 0, 570, 118}),
                        control<RankMark>("rank", {20, 26, 66, 66}),
                        control<UIPetIconBox>("head", {106, 17, 84, 84}).untouched(),
                        label("name", "ht_22_lc_stroke", {206, 34, 200, 40}).untouched(),
                        label("damage", "ht_22_rc_stroke", {390, 34, 160, 40}).colour("gold").untouched(),
                        label("share", "ht_18_rc", {390, 68, 160, 26}).colour("navajowhite").untouched(),
                    },
                    {[](ElemList& row, const Row& player) {
                       row.get<RankMark>("rank").show(player.place);
                       row.get<UIPetIconBox>("head").setPersonIcon(player.id, player.body);
                       row.get("name").setTitle(player.name);
                       row.get("damage").setTitle(std::to_string(player.damage));
                       row.get("share").setTitle(player.share);
                     },
                     this});
    players_.on("", {[](const Row& player) { UI_OpenPlayerInfoFrameByInfo(player.id); }, this});
  }

  void showRank(std::vector<Row> rows) {
    for (size_t i = 0; i < rows.size(); ++i) rows[i].place = int(i) + 1;
    players_.show(std::move(rows));
  }

 private:
  RecordList<Row> players_;
};
