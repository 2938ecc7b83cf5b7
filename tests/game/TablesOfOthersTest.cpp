/*
 * Gives the client one table from elsewhere at a time and checks that a window shows what is
 * written in it. Each case is written as a file into a delivered folder that is on the client's
 * search path, then the window is opened, further story lines are played if the case has them, and
 * the text of its controls is searched. All cases share one player, so his account and errors are
 * reset before each, and the delivered folder is removed after it.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

namespace fs = std::filesystem;

const std::string STORIES = engine::dataFolder() + "../tests/stories/";

// Columns that are known by their place have other names there, and nothing is there that only our realm needs.
struct Case {
  // The path below config/, which must be the one the client itself asks for, or the file is never
  // read.
  const char* table;
  // Column names and rows, without the line that the test puts before them. A quote inside a
  // quoted cell is doubled, so "{""rmb"", 50}" is read as {"rmb", 50}. A text may also have column
  // names and no rows, as riddles.csv does; the window must then still open and show its other
  // contents.
  const char* text;
  // Opened first and also read at the end, whatever the ways do in between. It becomes part of the
  // test's name, too.
  const char* window;
  // Searched for in lines of the form "control: text", so it can tie a value to its control, as
  // "name2: x776" does. The line break at the end of "row1/number: 1\n" keeps a 10 from passing
  // for a 1.
  const char* says;
  // They may leave the window and come back to it, as the case that reaches PlayerAllInfoFrame
  // again through the chat does.
  std::vector<const char*> ways = {};  // from the window to where it can be read
};
// A new case needs a value that the window would not show without its table, such as "Their fox"
// or 781. Some values are worked out on the way, and then the result is expected: 808 bricks are
// shown as 101 an hour, an eighth of them, the two effects 0.02 and 0.01 of a sacrifice as +3%,
// and a speed of 0.05 as +5%. A table may come more than once, with other columns or for another
// part of a window.
const Case CASES[] = {
    {"Recharge/EveryDayFirstPayConfig.csv", R"(id_kn,day_kn,reward_t
1,1,"{2, 40021, 3}, {1, 50001, 500}"
)",
     "AllActivityFrame", "Chest of choice"},
    {"Campaign/CampaignConfig.csv",
     R"(Id_kn,chapterId_n,indexName_s,name_s,consume_n,taskId_n,x_n,y_n,spot_t,chapterName_s,enemy_t
1001,1,1-1,,4,9,100,800,,Their land,"3010, 0, 3010"
1005,1,1-2,Their castle,6,10,200,500,"{150, 700}, {170, 650}",Their land,3010
)",
     "CopyCardFrame", "Their castle"},
    {"Guide/FuncInfoConfig.csv",
     R"(key_ks,title_s,offset_t
FIELD_FUNC_CORPS,Their squads,"10, -60, 30, 0, 120, 0"
FIELD_FUNC_ENHANCE,Their squads,"10, -60, 30, 0, 120, 0"
FIELD_FUNC_RESELL,Their squads,"10, -60, 30, 0, 120, 0"
FIELD_FUNC_MODAOSHI,Their squads,"10, -60, 30, 0, 120, 0"
FIELD_FUNC_RECAST,Their squads,"10, -60, 30, 0, 120, 0"
)",
     "CopyCardFrame", "Their squads"},
    {"Pet/PetConfig.csv", R"(Id_kn,Name_s,Quality_n,model_n,action_s,AttackScope_n,monologue_s,SkillList_t,path_s
101,Their fox,5,101,attack,1,I nap.,"3, 201, 202",In the woods.
)",
     "AbilityInfoFrame", "Their fox"},
    {"Pet/PetConfig.csv",
     R"(Id_kn,Name_s,Quality_n,model_n,action_s,AttackScope_n,Type_n,special_n,SkillList_t,extraSkills_t
101,Their fox,5,101,attack,1,2,1,"3, 201, 202, 203, 204, 205","206, 207, 208, 209"
)",
     "PlayerAllInfoFrame",
     "skillLockInfoTop11: Practise",
     {"press PlayerAllInfoFrame/return", "wait 0.5",
      R"(server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900026, "name": "Zora", "data": "Hello!"}})",
      "open ChatInChannelFrame", "wait 1", "press ChatInChannelFrame/Hello!/head", "wait 1",
      "press PlayerAllInfoFrame/tabs/menu2", "press PlayerAllInfoFrame/menu2_page/menu2"}},
    {"Pet/PetAwakeAdvanceConfig.csv", R"(Id_kn,level_kn,ultimate_n,equip_t
138,1,0,"{{60011, 5}}, {{40021, 5}}"
)",
     "AbilityInfoFrame", "awake_price/item2: "},
    {"Campaign/campaignExciteConfig.csv", R"(index_kn,last_n,targetName_s,item_t,rmbGold_n
4,1096,their dragon,"{40021, 3}",50
)",
     "CopyCardFrame", "their dragon"},
    {"Welfare/PrizeConfig.csv", R"(month_kn,day_kn,days_t,hornIcon_n,cursor_n
1,1,"{""funds"", 777}",2,
1,2,"{""item"", 40001, 3}",,1
1,3,"{""pet"", 105}",,
2,1,"{""gold"", 777}",,1
)",
     "WelfareGetFrame", "777"},
    {"Welfare/PrizeConfig.csv", R"(month_kn,day_kn,days_t
1,2,"{""funds"", 776}"
)",
     "WelfareGetFrame", "name2: x776"},
    {"Welfare/ChoujiangConfig.csv",
     R"(funds_n,gold_n,item_t,power_n
0,778,,0
0,0,"{40001, 3}",0
0,0,,30
)",
     "WelfareGetFrame",
     "778",
     {"press WelfareGetFrame/DivinationWindow"}},
    {"Welfare/AmbassadorAchieve.csv",
     R"(need_n,tips_s,ptype_n,prize_t
1,Their only goal,1,"{""rmb"", 50}"
)",
     "WelfareGetFrame",
     "Players invited: 0",
     {"press WelfareGetFrame/InviteWindow"}},
    {"Activity/ActivityPrizePreviewConfig.csv", R"(key_ks,prize_t
question,"{40125, 40021}"
)",
     "ActivityFrame", "Star nectar"},
    {"NationMap/BRICK_PRODUCE.csv", R"(type_kn,level_kn,num_n
1,1,16
2,1,808
)",
     "NationWarPointFrame", "101 an hour"},
    {"ExcitingPoint/ExciteJJCRank.csv",
     R"(index_kn,words_s,place_n,diamonds_n,things_t,money_n
1,,3,779,"{40001, 2, 1}",0
)",
     "ChampionStoreFrame",
     "779",
     {"press ChampionStoreFrame/menu2"}},
    {"SkyTower/SkyTowerFirstPassConfig.csv", R"(key_kn,words_s,floor_n,diamonds_n,things_t,money_n
1,,55,780,"{40001, 2, 1}",0
)",
     "SkyTowerServerPrizeFrame", "780"},
    {"Equip/EquipmakeConfig.csv", R"(group_kn,quality_kn,Id_n,type_n,subType_n,level_n,material1_t,material2_t
1,102,1003,1,2,25,"60001, 5","60002, 2"
2,102,9999,1,2,25,"60001, 5",
)",
     "JipinMakeFrame", "Blue"},
    {"Equip/EquipEnhance.csv", R"(star_kn,level_kn,value_n,needFunds_n,materialList_t
1,36,0.025,781,"{60006, 2}"
2,36,0.025,781,"{60006, 2}"
3,36,0.025,781,"{60006, 2}"
)",
     "EquipIntensifyFrame", "781"},
    {"Equip/EquipResonateEffectConfig.csv", R"(kind_kn,resonateIndex_kn,effect_t
1,1,"{""attack"", 6}"
2,1,"{""attack"", 6}"
5,8,"{""attack"", 6}"
)",
     "PetInfo_EquipResonanceFrame", "Glorious: Attack+6"},
    {"BossEvents/MonAggressBoss.csv", R"(Id_kn,number_s,name_s,icon_n,feature_s,intro_s
1,VII,Their giant,4038,Big.,Very big.
)",
     "MonAggressIntroFrame", "Their giant"},
    {"BossEvents/riddles.csv", R"(Id_kn,monster_n,question_s,npc_t
)",
     "CryptolaliaConditionMainFrame", "15850"},
    {"HorseRun/HorseRunConfig.csv",
     R"(id_kn,sort_n,title_s,rides_n,picture_s,words_s,name_s,content_s
1,1,Their leap,3,tbxt_leap,Jumps.,Leap,Jumps.
)",
     "HorseAwardFrame", "Their leap"},
    {"GuoZhan/GuoZhanBuildConfig.csv",
     R"(type_kn,grade_kn,btype_n,level_n,content_s,Food_n,Mineral_n,limit_t,FullTime_n,Effect_t
4,3,4,3,Their farm,783,3,,28800,speed = 10
4,4,4,4,Their farm,785,3,"[1] = 4",28800,speed = 20
)",
     "NationWarBuildInfoFrame", "785"},
    {"Mounts/RideListConfig.csv", R"(Id_kn,name_s,model_n,level_n,Effects_t
1,Their pony,9501,0,"{""speed"", 0.05}, {""attack"", 6}"
)",
     "MountsFrame", "Speed+5%"},
    {"Dragon/DragonSkillConfig.csv", R"(key_kn,title_s,picture_n,needs_t,sort_n,words_s
1,Their fire,12,"2, 3",1,It burns.
)",
     "HolyDragonSkillListFrame", "Their fire"},
    {"Dragon/DragonSoulConfig.csv", R"(soul_ks,level_kn,content_t,isHide_n,valueLimit_n
root,1,"{""Their vigour"", 785}",0,50
)",
     "DragonSoulActivelevelFrame", "Their vigour+785"},
    {"Dragon/DragonSoulContentConfig.csv", R"(soul_ks,name_s,content_s
root,Root,Their deep root
)",
     "DragonSoulActivelevelFrame", "Their deep root"},
    {"Dragon/DragonSoulResonateConfig.csv", R"(level_n,count_n,property_t,content_s
1,0,,Their chord
2,0,,Their echo
)",
     "DragonSoulResonceFrame", "Their echo"},
    {"LegionCamp/FactionPVEConfig.csv",
     R"(pointId_kn,special_n,require_s,level_n,force_n,monster_t,starPrize_t,prize_t
3,0,,30,1500,3110,"{""medal"", 786}, {""fund"", 787}",
)",
     "LegionPangaeaCampFrame",
     "787",
     {"hidden LegionPangaeaCampFrame/item_icon1"}},
    {"Bonds/MarryAbilityConfig.csv", R"(fetter_n,readme_s
30,Attack +5% defence +3
)",
     "SouMateSkillFrame", "Attack +5% defence +3"},
    {"Bonds/StuGrowConfig.csv", R"(id_kn,index_n,limit_n,levelLimit_n,prizeList_t
1,101,20,30,"{""rmb"", 50}"
)",
     "TeacherAwardFrame", "row1/number: 1\n"},
    {"Sacrifice/SacrificeConfig.csv", R"(id_kn,grade_kn,effect_t,item_t,funds_n,rate_n,activityIncrease_n
183,1,"{""demage"", 0.02}, {""demage"", 0.01}","{60007, 1}",784,90,5
)",
     "SacrificeFrame", "+3%"},
    {"NationMap/world.csv", "row_s\n", "NationWarMainFrame", "City"},
    {"NationMap/CITY_PUZZLE.csv",
     R"(row_kn,cells_t
1,"{1, 1}, {1, 2}"
)",
     "NationWarMainFrame",
     "World",
     {"press NationWarMainFrame/mapType", "wait 1", "tap 320 600", "wait 1", "hidden NationWarPointFrame"}},
    {"GuoZhan/GuoZhanUpgrade.csv", R"(Name_kn,Level_kn,nameStr_s,icon_s,Condition_t
1,1,Their riders,,"[3] = 2"
)",
     "NationWarSoldierAbilityInfoFrame", "Their riders"},
    {"ChaosWorld/RobberConfig.csv",
     R"(areaId_kn,mapId_n,index_n,level_n,high_n,FallHide_n,FallUp_n,pieceCount_t,Boss1_t,BossExplain1_t,item1_t,itemList1_t,proof1_t
50015,50015,1,1,99,35,50,"{40002, 30}, {40002, 60}","3119, 3090","""Old."", ""Young.""","""Their treasure""",60002,
)",
     "BrokenHistroyHintFrame", "Their treasure"},
    {"UnionWar/UnionWarItemConfig.csv", R"(Id_kn,name_s,icon_s,content_s,index_n
1,Their drum,item_1,Loud.,1
)",
     "UnionWarMainFrame", "Their drum"},
    {"Fairy/FairySkillConfig.csv", R"(key_kn,base_n,limit_n,name_s,info_s,icon_s,level_n
7021,1,2,Their hum,It hums.,flame,1
7011,1,1,Their song,It sings.,flame,1
)",
     "FairySkillListFrame", "Their song"},
    {"Activity/StartOperationConfig.csv",
     R"(sort_n,eventId_kn,targetId_kn,time_n,target_n,content_s,tip_s,fastTpye_s,fastTpyeParam_n,prize_t,activeValue_n
1,101,1,1,9,Climb,,tiankongzhita,0,"{""rmb"", 785}",10
)",
     "DailyAimFrame", "785"},
    {"Activity/StartOperationConfig.csv",
     R"(sort_n,eventId_kn,targetId_kn,time_n,target_n,content_s
1,201,2,0,30,Their summit
2,201,1,0,20,Their first steps
)",
     "DailyAimFrame",
     "Their first steps",
     {"press DailyAimFrame/menu2"}},
    {"MagicStone/GemConfigEffects.csv", R"(Id_kn,level_kn,autoEffect_n,unlockItem_n
64001,1,1,0
)",
     "GemInlayFrame", "Rests in a green slot"},
    {"MagicStone/MagicStoneInstructConfig.csv", R"(type_kn,magicStone_t
1100,64001
1999,64001
)",
     "GemUpdateFrame", "Gold room"},
    {"Activity/SevenDayDetailPrize.csv", R"(id_kn,pType_n,read_s,prize_t
2,1,Their first goal,"{""rmb"", 50}"
)",
     "NewPlayerAimFrame", "Their first goal"},
    {"Activity/SevenDayPrize.csv", R"(kind_kn,finished_kn,prize_t
1,7,"{""rmb"", 786}"
)",
     "NewPlayerAimFrame", "786"},
    {"Activity/DayAimPrizes.csv",
     R"(id_kn,kind_kn,gift_t
1,1,"{""rmb"", 787}"
)",
     "SevenDayAimFrame",
     "787",
     {"press SevenDayAimFrame/titleWnd1", "wait 0.3"}},
    {"Activity/DayAimPrizes.csv", R"(id_kn,kind_kn,gift_t
9,1,"{""rmb"", 787}"
)",
     "SevenDayAimFrame", "prize_count: Courage:"},
    {"Item/items/souls.csv",
     R"(entry_kn,name_s,type_n,quality_n,Icon_n,subtype_n
51001,Their wolf,22,2,51001,85
51002,Their serpent,22,5,51002,85
)",
     "GoodBuyFrame",
     "row1/item_name_: Their wolf",
     {"wait 1"}},
    {"Pet/PetPushEventConfig.csv",
     R"(Id_kn,text_s,condition_t,prizes_t
1,Their wish,"{40342, 9999}, {60001, 3}","{50001, 80}"
)",
     "EventPlayerFrame",
     "Their wish",
     {"image MainMenuPushFrame3/push_bg huDongShiJianWanCheng"}},
};

// The folder and the player last for the whole suite. Whatever a case changes in the player
// besides the account and the errors is still there for the next one, so a case should not count
// on a new client.
struct TablesOfOthers : testing::TestWithParam<Case> {
  // The folder comes first, because the player is given its path.
  static void SetUpTestSuite() {
    folder = std::make_unique<TestFolder>();
    player = std::make_unique<story::Player>(engine::dataFolder(), folder->path);
    // Has to be set before the first case opens a window, since it decides which tables the player
    // finds.
    player->hasOwnTables = false;
  }
  // The player goes first, while the folder it works in still exists. Both are released here and
  // not left to the end of the program, where the order among static objects is harder to see.
  static void TearDownTestSuite() {
    player.reset();
    folder.reset();
  }
  // Empty until SetUpTestSuite has run, so nothing may use them while the tests are being
  // registered.
  static inline std::unique_ptr<TestFolder> folder;
  static inline std::unique_ptr<story::Player> player;
};

TEST_P(TablesOfOthers, ShowInTheirWindow) {
  // Takes the fields by their order in Case, and must name all of them: a field added there needs
  // a name here as well.
  const auto& [table, text, window, says, ways] = GetParam();
  const std::string delivered = folder->path + "delivered/";
  // These tables carry one line before their column names. Without it the column names would stand
  // where that line belongs, and the first row where the names do.
  engine::writeFile(delivered + "config/" + table, std::string("Made elsewhere\n") + text);
  // The path is the same for each case; only the file below it changes.
  player->engine.files.addSearchPath(delivered);
  // Back to the defaults before the window is opened, so that the level, items and progress of the
  // case before cannot decide what is shown now. After openWindow it would wipe out what the
  // opening has set up.
  player->account() = {};
  player->errors.clear();
  story::openWindow(*player, window, STORIES);
  for (const char* way : ways) story::playLine(*player, way);
  std::string all;
  // Builds one line for each control that shows something, for example "name2: x776". Empty
  // controls are left out, so a case cannot expect one to be blank.
  for (const auto& [control, shown] : player->read(window))
    if (!shown.empty()) all += control + ": " + shown + "\n";
  EXPECT_TRUE(all.find(says) != all.npos) << table << " does not say " << says << " in\n" << all;
  // Reached even when the text was not found, because EXPECT_TRUE lets the test go on. With an
  // ASSERT above, the table would stay and be read by the next case too.
  fs::remove_all(delivered);
}

// The index keeps the names apart where a window comes up more than once, as WelfareGetFrame does.
// It counts from 0, so the first is 0AllActivityFrame, and a case put in the middle renames all
// those after it.
INSTANTIATE_TEST_SUITE_P(All, TablesOfOthers, testing::ValuesIn(CASES),
                         [](const auto& each) { return std::to_string(each.index) + each.param.window; });

}  // namespace
