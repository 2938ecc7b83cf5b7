// What a window is about, where its list leaves much room. The picture's name holds that of the window.

#include <algorithm>
#include <array>

#include "art/Palette.h"

namespace art {
namespace {

// The first word that the name holds decides.
constexpr std::array<std::pair<std::string_view, std::string_view>, 45> ABOUT = {{
    {"worldchampion", "honourcrown"},
    {"champion", "jingjichang"},
    {"ladder", "podiumthrone"},
    {"campwar", "jian"},
    {"nationwar", "nationcity"},
    {"unionwar", "allianceflag"},
    {"warfare", "jian"},
    {"legion", "legionbanner"},
    {"brokenhistroy", "chaosportal"},
    {"revenge", "jian"},
    {"auctionhouse", "jinbi"},
    {"blackmarket", "bag"},
    {"dragon", "sl_ztlong"},
    {"fairy", "pinions"},
    {"magicequip", "pinions"},
    {"gem", "baoshi"},
    {"weapon", "jian"},
    {"armor", "armour"},
    {"accessories", "ring"},
    {"equip", "chuizi"},
    {"jipin", "chuizi"},
    {"dust", "chuizi"},
    {"fight", "jian"},
    {"lonelyday", "heart"},
    {"soumate", "heart"},
    {"chat", "twobubbles"},
    {"friend", "wjcd_icon3"},
    {"teacher", "book"},
    {"team", "wjcd_icon3"},
    {"homepage", "flower"},
    {"horse", "horseshoe"},
    {"horerun", "horseshoe"},
    {"luck", "clover"},
    {"lott", "clover"},
    {"news", "horn"},
    {"recharge", "zuanshi"},
    {"vip", "honourcrown"},
    {"relic", "relicmine"},
    {"sacrifice", "hexagram"},
    {"skytower", "siegetower"},
    {"designation", "medal"},
    {"achievement", "medal"},
    {"task", "renwu"},
    {"activity", "calendar"},
    {"skill", "book"},
}};

void emblem(const Sketch& s) {
  // The search runs from the top, so a longer word must stand before a shorter one inside it:
  // "worldchampion" would otherwise be taken by "champion".
  const auto about = std::ranges::find_if(ABOUT, [&](const auto& each) { return s.says(each.first); });
  const std::string_view motif = about == ABOUT.end() ? "xingxing" : about->second;
  // The result of findMotif is used at once, so each motif named in the table, and the fallback
  // "xingxing", must be registered. A motif with an empty word is shown with "thing".
  s.show(motif, findMotif(motif)->word.empty() ? "thing" : "");
}

void twoBubbles(const Sketch& s) {
  const auto bubble = [&](Rect r, float tail, float tip, Colour colour) {
    // The rectangle comes in sketch units: its corner is placed by at, while its size is only
    // scaled.
    const Point corner = s.at(r.x, r.y);
    const Shape words = box({corner.x, corner.y, r.w * s.unit, r.h * s.unit}, s.unit * 0.24f),
                pointer = s.shape(
                    {{tail - 0.14f, r.bottom() - 0.1f}, {tail + 0.2f, r.bottom() - 0.1f}, {tip, r.bottom() + 0.24f}});
    // The smaller of two distances joins the shapes, so box and pointer are filled as one, with no
    // seam. The pointer starts 0.1 above the lower edge to make them overlap.
    const Shape all = [&](Point p) { return std::min(words(p), pointer(p)); };
    s.paint.fill(all, colour, {0, 0, s.w, s.h}, s.unit * 0.05f, INK);
  };
  // The rear bubble goes first, so that the cream one covers its corner.
  bubble({-0.34f, -0.76f, 1.2f, 0.74f}, 0.5f, 0.6f, {150, 170, 210, 255});
  bubble({-0.84f, -0.2f, 1.28f, 0.78f}, -0.56f, -0.56f, CREAM);
  // The dots sit in the middle of the front bubble: -0.2 + 0.78 / 2 gives the height 0.19.
  for (const float x : {-0.5f, -0.2f, 0.1f}) s.paint.fill(circle(s.at(x, 0.19f), s.unit * 0.09f), INK);
}

const RegisterMotifs EMBLEMS({{"<emblem_", emblem}, {"twobubbles", twoBubbles}});

}  // namespace
}  // namespace art
