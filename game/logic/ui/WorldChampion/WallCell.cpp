/*
 * Draws one wall segment as a cell that reacts as a button. The constructor creates every part
 * once, and show then switches pictures and visibility to match the wall it is given, so it can be
 * called again for each update.
 */
#include "game/logic/ui/WorldChampion/WallCell.h"

#include "engine/stage/Stage.h"

namespace {

constexpr float SIDE = 80, LINE = 2;
// Top, bottom, left and right edge of the cell; the bottom one starts at 80 - 2 = 78, so the frame
// stays inside.
constexpr Rect EDGES[] = {
    {0, 0, SIDE, LINE}, {0, SIDE - LINE, SIDE, LINE}, {0, 0, LINE, SIDE}, {SIDE - LINE, 0, LINE, SIDE}};
constexpr int FIGHT = 90143;  // an effect
constexpr int SHOWN = 3;      // of the queues there

}  // namespace

WallCell::WallCell(std::string name) : Button(std::move(name)) {
  CreateElem(
      {
          picture("piece", "sjbz_chengQiang01", {0, 0, 12, SIDE}).repeated(2, 2, {SIDE - 12, 0}).untouched(),
          picture("tower", "", {8, 8, 64, 64}).untouched(),
          figure("battle", {-23, -25, 126, 130}).untouched(),
          area("own", {0, 0, SIDE, SIDE}).untouched(),
          area("other", {0, 0, SIDE, SIDE}).untouched(),
          picture("queue", "sjbz_zhuShouBuDui01", {5, 2, 22, 22}).repeated(SHOWN, SHOWN, {25, 0}).untouched(),
      },
      *this, elems_, this);
  // Both frames lie on the same spot, four lines each, and show picks between them.
  for (const auto& [frame, colour] :
       {std::pair{"own", Colour{110, 206, 236, 255}}, {"other", Colour{232, 84, 66, 255}}})
    for (const Rect& edge : EDGES) {
      Draw& line = CreateDrawRectPtr(elems_.get(frame), colour, true);
      line.whole = false;
      line.area = edge;
      line.changed();
    }
  Actor& fight = elems_.get<ActorViewer>("battle").add(FIGHT, true);
  fight.at.y -= 20;
  fight.play("fire");
  setVisible(false);  // until the server has told of it
}

void WallCell::show(const SiegeWall& wall, bool own) {
  setVisible(true);
  // Full health is tested first, so a wall with 0 of 0 counts as whole and not as a ruin.
  const bool whole = wall.hp == wall.maxHp, ruined = !whole && wall.hp == 0;
  elems_.get("tower").setImage(whole    ? "gzxt_diTu_chengBao02"
                               : ruined ? "gzxt_diTu_chengBao02_cuihui"
                                        : "gzxt_diTu_chengBao02_beida");
  for (int i = 0; i < 2; ++i) elems_.get("piece", i).setVisible(!ruined);
  // A ruin loses the frame of the own side but keeps that of the other.
  elems_.get("own").setVisible(own && !ruined);
  elems_.get("other").setVisible(!own);
  // At most SHOWN icons appear: a count of 5 shows 3, a count of 1 shows the first.
  for (int i = 0; i < SHOWN; ++i) elems_.get("queue", i).setVisible(i < wall.defenseCount);
  elems_.get("battle").setVisible(wall.attackCount > 0);
}
