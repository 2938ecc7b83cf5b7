// What developers do on the map, with quests, battles and stones, by a line in the chat.

#include "game/logic/activity/Aims.h"
#include "game/logic/activity/Warfare.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/task/TaskSystem.h"
#include "game/logic/ui/Chat/ChatCommand.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicStone.h"
#include "launch/define.h"
#include "rules/battle/Muster.h"

namespace {

using Words = ChatCommand::Words;

// The hero's lineup against one fighter of any kind, without the server.
void fightAlone(int entry) {
  // Both sides are built with this one level and force, so neither gains an edge from what the
  // hero's pets have really reached.
  constexpr int LEVEL = 20, FORCE = 3000;
  BattleRecord record{.type = FIGHT_TYPE_TASK, .seed = 1, .left = {.commands = true}};
  // Index i of the lineup becomes place i + 1. An entry that yields no fighter is skipped and the
  // others keep their places: with nothing at index 1, places 1 and 3 are still filled as such.
  const Lineup& lineup = CampaignSystem::getInstance().getCampaignArray(BattleQueueType::Campaign);
  for (size_t i = 0; i < lineup.size(); ++i)
    if (const auto pet = fighterOf(GetBattleTables(), lineup[i], LEVEL, FORCE))
      place(record, FIGHT_LEFT, int(i) + 1, *pet);
  const auto enemy = fighterOf(GetBattleTables(), entry, LEVEL, FORCE);
  // This stands before the enemy is placed, so record.fighters holds just the hero's side here. An
  // unknown entry or an empty lineup starts no fight.
  if (!enemy || record.fighters.empty()) return;
  place(record, FIGHT_RIGHT, 1, *enemy);
  FightSystem::getInstance().beginClientFight(std::move(record), {});
}

// The plain magic stones of the bag, one of each colour for each pet.
void placeStones() {
  // These are entries, while the message wants the id of the item in the bag, hence the lookup. A
  // colour that the bag lacks is passed over.
  constexpr int STONES[] = {64001, 64011, 64021, 64031};
  for (const PetRecord& pet : PetSystem::getInstance().getPetInfoList())
    for (const int stone : STONES)
      if (const Item* item = ItemSystem::getInstance().getItemLogicInfoByEntry(stone))
        Send<C2G_MAGIC_STONE_ACTIVE>({item->data.id, pet.entry});
}

const ChatCommand COMMANDS[] = {
    {"@findway",
     [](const Words& words, int) {
       // The two numbers count cells, and goTo takes a position, so each is multiplied by the size
       // of a cell.
       GameMap::getInstance().goTo(
           {float(words.whole(1)) * StateManager::CELL, float(words.whole(2)) * StateManager::CELL});
       return ChatCommand::GOES_ON;
     }},
    {"@jumpfind",
     [](const Words& words, int) {
       GameMap::getInstance().meet(words.whole(1));
       return ChatCommand::ENDS;
     }},
    {"@playMovie",
     [](const Words& words, int) {
       MovieSystem::getInstance().beginPlay(words[1]);
       return ChatCommand::ENDS;
     }},
    {"@playFight",
     [](const Words& words, int) {
       fightAlone(words.whole(1));
       return ChatCommand::ENDS;
     }},
    {"@vestrel1",
     [](const Words&, int) {
       placeStones();
       return ChatCommand::GOES_ON_EMPTY;
     }},
    {"@link",
     [](const Words& words, int) {
       // A word with no jump behind it gives null, and then nothing opens.
       if (const auto* open = NoticeJump::behind(words[1], true)) (*open)();
       return ChatCommand::GOES_ON;
     }},
    {"@camTest",
     [](const Words&, int) {
       // The flag is just raised. No command in this table lowers it again.
       launcher().CAMPAIGNXXX = true;
       return ChatCommand::GOES_ON;
     }},
    {"@kuafu",
     [](const Words&, int) {
       GetActivity<GlobalWarfare>().isTested = true;
       return ChatCommand::GOES_ON;
     }},
    {"@sevenDayOpen",
     [](const Words&, int) {
       GetActivity<WeekAims>().sevenDayAllOpen = true;
       return ChatCommand::EMPTIES;
     }},
    {"@clearTask",
     [](const Words&, int channel) {
       // One line goes out for each task in the list, such as "@task me end 12" for taskId 12, on
       // the channel where the command was written.
       for (const TaskTalk& talk : TaskSystem::getInstance().getTaskList())
         tellServer(channel, "@task me end " + std::to_string(talk.taskId));
       return ChatCommand::GOES_ON;
     }},
};

}  // namespace
