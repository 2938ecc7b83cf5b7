#pragma once

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// A quest as its designer writes it.
struct TaskConfig {
  int Id = 0, npc = 0, after = 0;  // who gives it, and the quest that has to be paid before
  int level = 0;                   // that the hero must have reached
  std::string function;            // that must be open for him
  std::string name;
  // What is to be done. The realm counts the deed; two are special: "meet" leads to the person `target` and is paid
  // there, and "fight" is a battle against the `monsters`, as hard as the campaign's stage `target`.
  std::string deed;
  int target = 0;
  std::string goal, window;  // in words, and where it is done
  int page = 0;
  std::string asks, waits, thanks;  // what is said before, meanwhile and in the end
  std::vector<Prize> prize;
  int experience = 0;
  int pet = 0;  // joins the hero in the end
  std::vector<int> monsters;
  std::string movie;  // plays when it is paid
  FIELDS(Id, npc, after, level, function, name, deed, target, goal, window, page, asks, waits, thanks, prize,
         experience, pet, monsters, movie)

  bool isMeeting() const { return deed == "meet"; }
  bool isFight() const { return deed == "fight"; }
  int needed() const { return isMeeting() || isFight() ? 1 : target; }
  int payer() const { return isMeeting() ? target : npc; }
};
inline constexpr auto TASKS = "Task/tasks.csv";

// Somebody on the map who has something to say.
struct NpcConfig {
  int Id = 0;
  std::string name;
  int art = 0, x = 0, y = 0;
  std::string says;           // to a tap, when there is nothing else
  bool talkInTeam = false;    // what his captain hears counts for a whole team
  bool onlyForTasks = false;  // and is here for nothing else
  FIELDS(Id, name, art, x, y, says, talkInTeam, onlyForTasks)
};
inline constexpr auto NPCS = "Task/npcs.csv";
