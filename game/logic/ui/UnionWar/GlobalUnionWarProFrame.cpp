/*
 * Draws the knockout tree of the alliances in a wide area that scrolls sideways, with the left
 * half running right, the right half running left and the champion between them. onLoad() builds
 * all boxes, lines, labels and emblems empty, under names made from their place in the tree.
 * refresh() turns each alliance's depth and index into such a name through spotOf() and fills in
 * the server and the emblems. It also notes which alliance stands behind which emblem, and a long
 * press looks that up to show its legions.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"

namespace {

constexpr int FINAL = 2, COLUMNS = 4;  // the columns of a half: three rounds, and who has come to the final
// The sizes depend on one another. Four columns of 262 end at 1048, where the champion's box
// begins; it ends at 1300, and the lines of the right half begin at 1302. A change to BOX_W or GAP
// therefore needs a new WIDTH.
constexpr float WIDTH = 2350, HEIGHT = 680, BOX_W = 226, BOX_H = 98, GAP = 36, STEP = BOX_W + GAP, LINE = 4;
constexpr Rect CHAMPION{COLUMNS * STEP, 180, 252, 317};

// The names join single digits: half 0, column 1, number 1 gives "box011", and its lower row
// "box011_1". They stay distinct as long as no part reaches 10.
struct Spot {
  int half = 0, column = 0, number = 0, row = 0;  // all from 0, the columns from the edge
  std::string box() const { return "box" + std::to_string(half) + std::to_string(column) + std::to_string(number); }
  std::string name() const { return box() + "_" + std::to_string(row); }
};

// The two who meet stand in one box, and each box between those that feed it.
std::optional<Spot> spotOf(const UnionPlace& place) {
  if (place.deep < FINAL || place.index < 1 || place.index > 1 << (place.deep - 1) || place.deep > FINAL + 3) return {};
  // Odd indexes go left and even ones right, and deep 5 to 2 become columns 0 to 3. For example,
  // deep 5 with index 10 gives the right half, column 0, pair 4 of 4 boxes, and so row 1 of box 0,
  // where it meets index 2.
  Spot spot{.half = (place.index - 1) % 2, .column = COLUMNS - 1 - (place.deep - FINAL)};
  // In this column each half has one box with one alliance, and the formula below would shift by
  // -1.
  if (place.deep == FINAL) return spot;
  const int boxes = 1 << (place.deep - FINAL - 1), pair = (place.index - 1) / 2;
  spot.row = pair / boxes;
  spot.number = pair % boxes;
  // Boxes 0 and 2 share the remainder 0 in the next round, which has two boxes, and 1 and 3 share
  // the remainder 1. Swapping the middle two puts those that feed the same box next to each other.
  if (boxes == 4 && (spot.number == 1 || spot.number == 2)) spot.number = 3 - spot.number;
  return spot;
}

// All alliances across servers: two halves run towards their champion in the middle.
struct GlobalUnionWarProFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_JINCHENG", {.look = "Wnd/template12"});
    CreateElem({
        scroll("scroll", {10, 100, 620, HEIGHT + 20}),
        label("none", "ht_24_cc_stroke", {20, 806, 600, 40})
            .says("RANK_NOBODY_FOUGHT")
            .colour("navajowhite")
            .untouched(),
    });
    elem<Scroll>("scroll").setAcross(true);
    elem<Scroll>("scroll").setContentSize(Size{WIDTH, HEIGHT});
    CreateElem({picture("ground", "lianMeng_saiChengDi", {0, 0, WIDTH, HEIGHT})}, &elem<Scroll>("scroll").content());
    // The elements must exist before refresh() looks them up by name, so the columns are all built
    // here, whether or not the tree has alliances for them.
    for (const int half : {0, 1})
      for (int column = 0; column < COLUMNS; ++column) addColumn(half, column);
    CreateElem(
        {
            panel("champion", "tips", CHAMPION),
            label("champion_server", "ht_20_cc_stroke", {4, 280, 244, 30}).in("champion").colour("gold"),
            picture("champion_frame1", "kuang_1", {77, 144, 98, 98}).in("champion"),
            picture("champion_frame2", "kuang_1", {12, 10, 98, 98}).in("champion"),
            picture("champion_frame3", "kuang_1", {142, 10, 98, 98}).in("champion"),
            emblem("champion_1", {81, 148, 90, 90}).in("champion"),
            emblem("champion_2", {16, 14, 90, 90}).in("champion"),
            emblem("champion_3", {146, 14, 90, 90}).in("champion"),
            label("champion_name1", "ht_16_cc_stroke", {4, 240, 244, 26}).in("champion"),
            label("champion_name2", "ht_16_cc_stroke", {0, 106, 126, 26}).in("champion"),
            label("champion_name3", "ht_16_cc_stroke", {126, 106, 126, 26}).in("champion"),
        },
        &elem<Scroll>("scroll").content());
    refreshOn(UNION_WAR_TREE);
  }

  void askServer() override { war().ask(UnionWarAsk::Tree); }

  // An emblem tells of its alliance while it is held.
  Elem emblem(const std::string& name, Rect at) {
    // refresh() clears exactly the emblems in this list. One created in another way would keep its
    // old picture.
    emblems.push_back(name);
    return button(name, "", at).on(LONG_PRESS, &GlobalUnionWarProFrame::onClickIcon);
  }

  void addColumn(int half, int column) {
    const bool finalist = column == COLUMNS - 1;
    // The columns have 4, 2, 1 and 1 boxes. The last needs its own case, as 4 >> 3 is 0.
    const int boxes = finalist ? 1 : 4 >> column;
    // The right half is laid out from the far edge, so its column 0 stands at 2350 - 226 = 2124.
    // Each box gets an equal share of the height, 170 when there are four.
    const float left = STEP * float(column), x = half ? WIDTH - left - BOX_W : left, high = HEIGHT / float(boxes);
    ElemTable table;
    // Between two columns: one picture for each pair, or for the way on of the only box.
    const auto join = [&](int number, float y, float tall) {
      // Column 0 uses the pictures 1 and 2 for its two pairs; the later columns use 3, 4 and 5.
      constexpr int FIRST[] = {1, 3, 4, 5};
      const std::string kind = std::to_string(FIRST[column] + number);
      table.push_back(picture("join" + std::to_string(half) + kind, "lianMeng_lianXian" + kind,
                              {half ? x - GAP : x + BOX_W, y, GAP, tall}));
    };
    for (int number = 0; number < boxes; ++number) {
      Spot spot{half, column, number};
      const float middle = high * (float(number) + 0.5f);
      if (boxes == 1) join(0, middle - LINE / 2, LINE);
      // The line reaches from the middle of one box to that of the next. In column 0 these are 85
      // and 255, so it starts at 83 and is 174 tall. Odd boxes add nothing, as the one before has
      // drawn for both.
      if (boxes > 1 && number % 2 == 0) join(number / 2, middle - LINE / 2, high + LINE);
      table.push_back(panel(spot.box(), "tips", {x, middle - BOX_H / 2, BOX_W, BOX_H}));
      const float size = finalist ? 40 : 30;
      for (spot.row = 0; spot.row < (finalist ? 1 : 2); ++spot.row) {
        const float y = finalist ? 29 : 12 + 44 * float(spot.row);
        table.push_back(label(spot.name(), "ht_16_lc", {10, y, finalist ? 84.f : 110.f, size}).fits().in(spot.box()));
        labels.push_back(spot.name());
        // The emblems are set from the right edge: at size 30 they start at 126, 158 and 190,
        // clear of the label that ends at 120. The 4 in the formula fits three emblems.
        for (int i = 1; i <= opUnionConfig::places; ++i)
          table.push_back(
              emblem(spot.name() + "_" + std::to_string(i), {BOX_W - 4 - (size + 2) * float(4 - i), y, size, size})
                  .in(spot.box()));
      }
    }
    CreateElem(table, &elem<Scroll>("scroll").content());
    // Mirroring works on finished elements, so it has to follow CreateElem(). The same line
    // pictures then serve both halves.
    if (half)
      for (const Elem& each : table)
        if (each.name.starts_with("join")) elem(each.name).draws().front()->mirrored = true;
  }

  void refresh() override {
    elem("none").setVisible(war().tree.empty() && isTold());
    // Everything is cleared first, since the tree names only the places that are filled. Clearing
    // this map also keeps an empty emblem from answering a long press.
    alliances.clear();
    for (const std::string& name : emblems) elem(name).setImage("");
    for (const std::string& name : labels) elem(name).setTitle("");
    for (const UnionPlace& place : war().tree) {
      if (place.serverName.empty() || place.deep < 1) continue;
      // Deep 1 is the champion, who has no spot in the halves. An empty spot thus means either him
      // or a place that does not fit the tree, and the next line drops the latter.
      const auto spot = place.deep == 1 ? std::nullopt : spotOf(place);
      if (place.deep > 1 && !spot) continue;
      const std::string name = spot ? spot->name() : "champion";
      elem(spot ? name : "champion_server").setTitle(place.serverName);
      for (size_t i = 0; i < std::min(place.memberList.size(), size_t(opUnionConfig::places)); ++i) {
        const std::string cell = name + "_" + std::to_string(i + 1);
        elem(cell).setImage(ClubSystem::getClubIconImageByType(place.memberList[i].logo));
        // The whole place is stored for each emblem, so a press on any of them tells of the full
        // alliance.
        alliances[cell] = place;
        if (!spot) elem("champion_name", i).setTitle(place.memberList[i].name);
      }
    }
  }

  void onClickIcon(const GuiArgs& args) {
    // The name of the pressed element is the key. An emblem without an alliance finds nothing and
    // stays silent.
    const UnionPlace* place = valueAt(alliances, args.window->name());
    if (!place) return;
    std::string names;
    for (const UnionBanner& legion : place->memberList)
      names += (names.empty() ? "[" : " [") + XmlConverter::escape(legion.name) + "]";
    showCommonTipsFrame(place->serverName, names, *args.window);
  }

  static GlobalUnionWar& war() { return GetActivity<GlobalUnionWar>(); }
  std::vector<std::string> emblems, labels{"champion_server", "champion_name1", "champion_name2", "champion_name3"};
  std::map<std::string, UnionPlace> alliances;  // by the emblems that stand for them
};

REGISTER_WND(GlobalUnionWarProFrame);

}  // namespace
