#include "game/logic/ui/WndsMap.h"

#include <array>

#include "engine/core/Find.h"

namespace {

const std::map<std::string_view, WndRelation> RELATIONS = {
    {"TaskFrame", {.show = {.Mutex = {"SecondMenuButton"}}, .hide = {.Mutex = {"SecondMenuButton"}}}},
    {"MovieFightDialogFrame", {.show = {.Mutex = {"FightFrame"}}, .hide = {.Mutex = {"FightFrame"}}}},
    {"FightPrizeFrame", {.show = {.Mutex = {"FightFrame", "FightTimeFrame"}}}},
    {"FightLostFrame", {.show = {.Mutex = {"FightFrame", "FightTimeFrame"}}}},
    {"MiniChatFrame", {.show = {.Relation = {"ChatTraceFrame"}}, .hide = {.Relation = {"ChatTraceFrame"}}}},
    {"FightFrame", {.show = {.Relation = {"FightAltemateFrame"}}, .hide = {.Relation = {"FightAltemateFrame"}}}},
};

constexpr std::array<std::string_view, 22> STOPS_THE_HERO = {
    "ChangeCharacterFrame", "PayFrame",
    "ChatInChannelFrame",   "DealFrame",
    "WorldMapFrame",        "SecondMenuFrame",
    "SubordinateInfoFrame", "SpaceTimeFrame",
    "ConfirmFrame",         "BreakOutEventSelectorFrame",
    "FirstPayFrame",        "WelfareGetFrame",
    "ActivityLottoFrame",   "TimeLimitRecharge",
    "EquipMakeFrame",       "SevenDayAimFrame",
    "NewPlayerAimFrame",    "RechargeActivityFrame",
    "AllActivityFrame",     "GlodAndPowerBuyFrame",
    "NoticeListFrame",      "DailyAimFrame",
};

constexpr std::array<std::string_view, 9> ASK_TO_GO_HOME = {
    "NoticeListEntryFrame", "MainMenuPushFrame2", "MainMenuPushFrame1", "PetTaskTraceFrame",    "TaskTraceFrame",
    "MainMenuFrame",        "SecondMenuButton",   "MainTopFrame",       "MainMenuTopHeadFrame",
};

constexpr std::array<std::string_view, 3> NOT_ON_A_CROSS_SERVER = {"NoticeListFrame", "WelfareGetFrame",
                                                                   "MapNameTipsFrame"};

}  // namespace

std::map<std::string, WndClass, std::less<>>& WndsMap::classes() {
  static std::map<std::string, WndClass, std::less<>> all;
  return all;
}

const WndClass* WndsMap::find(std::string_view name) { return engine::valueAt(classes(), name); }

bool WndsMap::add(std::string name, WndClass wndClass) { return classes().emplace(std::move(name), wndClass).second; }

const WndRelation* WndsOpenRelationMap(std::string_view name) { return engine::valueAt(RELATIONS, name); }

bool WndsForbitFindWayMap(std::string_view name) { return engine::contains(STOPS_THE_HERO, name); }
bool GlobalForbidMap::click(std::string_view frame) { return engine::contains(ASK_TO_GO_HOME, frame); }
bool GlobalForbidMap::show(std::string_view name) { return engine::contains(NOT_ON_A_CROSS_SERVER, name); }
