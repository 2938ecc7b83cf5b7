#include <algorithm>

#include "game/logic/activity/LightTemple.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "rules/LightTemple.h"

namespace {

constexpr float BAR = 400;
constexpr size_t LISTED = 4;

// Over the map of the temple: what the hero holds and for how long, and what the others have.
struct LightTempleBottomFrame final : HudWnd {
  bool hasSubject() const override { return temple().isStart(); }
  static const LightTemple& temple() { return GetActivity<LightTemple>(); }

  void onLoad() override {
    buildHud({
        panel("own", "tips", {10, 175, 300, 210}),
        label("own_title", "ht_20_cc_stroke", {0, 8, 300, 30}).in("own").says("LIGHT_TEMPLE_CONTENT5").colour("gold"),
        picture("big_icon", "shenxiang_b_2", {24, 44, 44, 44}).in("own"),
        picture("small_icon", "shenxiang_a_2", {164, 44, 44, 44}).in("own"),
        label("big", "ht_22_lc_stroke", {72, 48, 70, 36}).in("own"),
        label("small", "ht_22_lc_stroke", {212, 48, 70, 36}).in("own"),
        richText("big_times", {10, 94, 135, 108}).in("own").untouched(),
        richText("small_times", {155, 94, 135, 108}).in("own").untouched(),
        button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &LightTempleBottomFrame::onClickLeave),
        button("embattle", "anNiu7_default", {10, 770, 150, 58}, &LightTempleBottomFrame::onClickEmbattle)
            .says("WARFARE_ZHANDOUZHUNBEI"),
        panel("bottom", "diTiao_mianBan", {0, 836, 640, 124}),
        label("gauge_title", "ht_18_cc", {10, 846, 190, 28}).says("LIGHT_TEMPLE_CONTENT4").colour("navajowhite"),
        picture("gauge_icon", "shenxiang_b_2", {75, 872, 56, 56}).untouched(),
        picture("gauge_fill", "shenxiang_b_2", {75, 872, 56, 56}).untouched(),
        label("gauge", "ht_20_cc_stroke", {10, 928, 190, 28}).text("0%").colour("gold"),
        panel("share", "jinDuTiao", {214, 852, BAR, 26}),
        label("players", "ht_18_cc_stroke", {214, 852, BAR, 26}),
        label("next", "ht_20_rc_stroke", {214, 898, BAR, 30}).colour("lime"),
    });
    for (const char* list : {"big_times", "small_times"}) elem<RichDisplayer>(list).setCentred(true, false);
    full = CreateNormalImagePtr(elem("share"), "jinDuTiaoNei");
    elem("gauge_icon").setGrey(true);
    for (const char* part : {"own", "leave_btn"}) moveWithNotice(elem(part), 50);
    nearby = make<NearbyPlayers>(*mRootFrame);
    nearby->tellOf(&LightTempleBottomFrame::statuesOf);
    refreshOn(LIGHT_TEMPLE_MAP_INFO, MAP_PEOPLE);  // also for the marks of whoever comes into sight
  }
  void onUnLoad() override { nearby.reset(); }

  void onShow() override {
    HudWnd::onShow();
    nearby->showWnd();
    clock.start(1000, &LightTempleBottomFrame::tick, this, true);
  }
  void onHide() override {
    clock.stop();
    mark(GameMap::getInstance().hero(), 0, 0);  // the marks of his statues belong to the temple
    nearby->hideWnd();
    HudWnd::onHide();
  }

  void refresh() override {
    const G2C_LIGHT_TEMPLE& state = temple().state;
    setBar(*full, std::min(state.players, opLightTemple::mostPlayers), opLightTemple::mostPlayers);
    elem("players").setTitle(Localize_cns("HUNDUNSHIJIE46") +
                             format(":%d/%d", state.players, opLightTemple::mostPlayers));
    const int blessing = std::clamp(state.blessing, 0, 100);
    Draw& fill = *elem("gauge_fill").draws().front();
    fill.shownUpwards = float(blessing) / 100;
    fill.changed();
    elem("gauge").setTitle(std::to_string(blessing) + "%");
    for (const TempleHolder& holder : state.holders)
      mark(GameMap::getInstance().actor(holder.id), holder.big, holder.small);
    tick();
  }

  static void mark(MapActor* actor, int big, int small) {
    if (!actor) return;
    std::string text;
    if (big) text += "#LT_BIG_ICON_TB #green20stroke x" + std::to_string(big);
    if (small) text += "#LT_SMALL_ICON_TB #green20stroke x" + std::to_string(small);
    actor->plate().setIconRd(text);
  }

  static const TempleHolder* holderOf(const MapPerson& player) {
    return findBy(temple().state.holders, &TempleHolder::id, player.id);
  }
  static std::string statuesOf(const MapPerson& player) {
    const TempleHolder* holder = holderOf(player);
    return format("#LT_BIG_ICON_TB#green33%d#LT_SMALL_ICON_TB#green33%d", holder ? holder->big : 0,
                  holder ? holder->small : 0);
  }

  void tick() {
    const int64_t now = GetServerTime();
    std::vector<int64_t> left[2];  // small ones, and big ones
    float times = 0;               // how high they stand
    for (const TempleStatue& statue : temple().state.prizeInfoList)
      if (statue.until > now) left[statue.big].push_back(statue.until - now);
    for (const bool big : {false, true}) {
      std::ranges::sort(left[big]);
      std::string text;
      for (size_t i = 0; i < std::min(left[big].size(), LISTED); ++i)
        text += (i ? "#br" : "") + std::to_string(left[big][i]) + "s";
      elem(big ? "big" : "small").setTitle(Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", left[big].size()));
      AddRdContent(elem<RichDisplayer>(big ? "big_times" : "small_times"), text,
                   {.defalut_font = "ht_18_cc", .default_color = "white"});
      times =
          std::max(times, left[big].empty() ? 0 : elem<RichDisplayer>(big ? "big_times" : "small_times").textSize().h);
    }
    elem("own").setSize(300, 108 + times);
    mark(GameMap::getInstance().hero(), int(left[true].size()), int(left[false].size()));
    const G2C_LIGHT_TEMPLE& state = temple().state;
    const int64_t next = state.updateTime - now;
    elem("next").setVisible(!state.end || state.updateTime < state.end);  // else none come any more
    elem("next").setTitle(next >= 0 ? Localize_cns("LIGHT_TEMPLE_CONTENT6", minutesOf(next))
                                    : Localize_cns("LIGHT_TEMPLE_CONTENT13"));
  }

  void onClickLeave() { ask(Localize_cns("LIGHT_TEMPLE_CONTENT7"), {&LightTemple::requestStop}); }
  void onClickEmbattle() { showEmbattleFrame(BattleQueueType::Campaign); }

  Ref<Draw> full;
  TimerOwner clock;
  Own<NearbyPlayers> nearby;
};

REGISTER_WND(LightTempleBottomFrame);

}  // namespace
