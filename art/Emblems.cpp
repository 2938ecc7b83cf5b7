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
    {"chat", "talkbubble"},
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
  const auto about = std::ranges::find_if(ABOUT, [&](const auto& each) { return s.says(each.first); });
  const std::string_view motif = about == ABOUT.end() ? "xingxing" : about->second;
  s.show(motif, findMotif(motif)->word.empty() ? "thing" : "");
}

const RegisterMotifs EMBLEMS({{"<emblem_", emblem}});

}  // namespace
}  // namespace art
