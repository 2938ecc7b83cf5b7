/*
 * Shows the rules of a feature in one reusable window. The key goes to rules(), which returns
 * lines of marked-up text from one of several sources: the caller's content, single texts filled
 * with values, runs of numbered texts, or the rows in data/rules. The window parses each line,
 * puts a break after it and then fits its box to the result. ruleText skips the window and joins
 * the lines of the rows alone.
 */
#include "game/logic/ui/Activity/FinalBoss/BossExplainFrame.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/csv.h"
#include "rules/LegionWar.h"
#include "rules/PuzzlePalace.h"

namespace {

using Lines = std::vector<std::string>;

// Rules that lie in texts of their own: a run of keys that end in 1, 2, 3.
struct Run {
  // The key with "QUESTION_TIPS_" and 5 shows the texts QUESTION_TIPS_1 to QUESTION_TIPS_5.
  // `before` is put in front of each line, and its default leaves a blank row there.
  std::string_view key;
  const char* prefix;
  int count;
  const char* before = "#br";
};
// A count must match the texts that exist: a number too many shows the bare key on the screen.
constexpr Run RUNS[] = {
    {"finalBoss", "FINAL_BOSS_TITLE", 7, ""},
    {"anwserQuestion", "QUESTION_TIPS_", 5},
    {"LegionActivity", "LEGIONACTIVITY_TIPS_", 6},
    {"LightTemple", "LIGHT_TEMPLE_TIPS", 8},
    {"EmbattlePosition", "FIGHT_CHANGE_POSTION", 3},
    {"LegionWarfare_champion", "LEGION_WARFARE_TIPS", 5},
    {"FogForest", "FOG_FOREST_RULE", 6},
    {"zhanDuiRule", "VIP_TEAM_RULE_", 8},
    {"BrokenHistory", "BROKENHISTROY_TITLE", 8},
    {"UnionLegion", "UNION_LEGION_TIPS", 3},
};

// Rules in the table, numbered line by line, under another name there.
constexpr std::pair<std::string_view, const char*> NUMBERED[] = {
    {"NationalDay", "NationalDayRule"},
    {"WingAdvancedSkillRule", "WingAdvancedSkill"},
    {"RoleForceEvaluate", "RoleForceEvaluateTips"},
    {"PetForceEvaluate", "PetForceEvaluateTips"},
};

// "a#brb" gives "a" and "b". The breaks themselves are dropped, as the window adds one after each
// line. An empty text gives one empty line.
Lines cutAtBreaks(std::string_view text) {
  Lines lines;
  for (size_t cut = text.find("#br"); cut != text.npos; cut = text.find("#br")) {
    lines.emplace_back(text.substr(0, cut));
    text.remove_prefix(cut + 3);
  }
  lines.emplace_back(text);
  return lines;
}

// The rows of every feature's file in data/rules.
class RuleDescriptionConfig : public Singleton<RuleDescriptionConfig> {
 public:
  // With templet set, `des` is a format that is filled once for each pack of values.
  struct Row {
    std::string des;
    bool templet;
  };
  RuleDescriptionConfig() {
    Files& files = Engine::current().files;
    for (const std::string& file : files.list("rules/", ".csv")) {
      const CsvTable table = readCSVText(files.read(file).value_or(""), 2, true);
      for (const CsvRow& row : table.rows())
        rows_[row["rule"].text()].push_back({row["des"].text(), row["templet"].whole() == 1});
    }
  }
  // An unknown key gets an empty list here, so callers need no check. That is why this is not
  // const.
  const std::vector<Row>& of(const std::string& key) { return rows_[key]; }

 private:
  std::map<std::string, std::vector<Row>> rows_;
};

// A plain row ends in a "#br" of its own. A template row gives one line for each pack and a single
// "#br" after them, so without packs nothing but the break remains.
Lines configured(const std::string& key, const std::vector<std::vector<Value>>& packs) {
  Lines lines;
  for (const auto& row : RuleDescriptionConfig::getInstance().of(key)) {
    if (!row.templet) {
      lines.push_back(row.des + "#br");
      continue;
    }
    for (const auto& pack : packs) lines.push_back(formatList(row.des, pack));
    lines.push_back("#br");
  }
  return lines;
}

// The first source that knows the key wins, and the table is asked under the key itself last. Rows
// under a key that is handled earlier are thus not reached by it.
Lines rules(const std::string& key, const std::string& content, const std::vector<std::vector<Value>>& packs) {
  if (key == "warfare") return cutAtBreaks(content);
  if (key == "LegionWarfare")
    return cutAtBreaks(Localize_cns("LEGION_WARFARE_TIPS6", hoursText(opLegionWar::calendar),
                                    weekdayText(opLegionWar::globalDay), weekdayText(opLegionWar::globalDay + 1)));
  if (key == "puzzlePalaceRule")
    return cutAtBreaks(Localize_cns("PUZZLE_PALACE_CONTENT8", hoursText("PUZZLEPALACE"), PALACE_ENTRY_MINUTES));
  if (key == "CryptolaliaConditionRule") return {Localize_cns("CRYPTOLALIACONDITION_CONTENT6")};
  Lines lines;
  if (key == "BraveTrailRule") {
    for (const auto& row : RuleDescriptionConfig::getInstance().of("DragonQuest")) lines.push_back(row.des);
    return lines;
  }
  for (const auto& [numbered, name] : NUMBERED) {
    if (numbered != key) continue;
    for (const auto& row : RuleDescriptionConfig::getInstance().of(name))
      lines.push_back(std::to_string(lines.size() + 1) + Localize_cns("DUNHAO") + row.des);
    return lines;
  }
  for (const Run& run : RUNS) {
    if (run.key != key) continue;
    for (int i = 1; i <= run.count; ++i) lines.push_back(run.before + Localize_cns(run.prefix + std::to_string(i)));
    if (key == "LegionWarfare_champion") lines.push_back("#br" + Localize_cns("LEGION_WARFARE_TIPS11"));
    return lines;
  }
  return configured(key, packs);
}

constexpr float HIGHEST = 700, MOST = 460;  // of the window, and of its text: a longer one scrolls

struct BossExplainFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("BTN_GUIZESHUOMING", {615, HIGHEST});
    CreateElem({richText("content", {40, 95, elem("bg").w() - 80, MOST})});
    elem<RichDisplayer>("content").setRowDistance(6);
  }

  void showWithActivity(const std::string& key, const std::string& content,
                        const std::vector<std::vector<Value>>& templetParam) {
    showWnd();
    auto& displayer = elem<RichDisplayer>("content");
    // The window is used again for other features, whose lines would otherwise stay above these.
    displayer.clear();
    for (const std::string& line : rules(key, content, templetParam)) {
      // With no_change_font, a "#red_33" in a rule colours its text but does not enlarge it.
      displayer.add(XmlConverter::parseText(
          line, {.defalut_font = "ht_20_cc", .default_color = "oldlace", .no_change_font = true}));
      displayer.add({{.kind = RichRun::Kind::Break, .font = "ht_20_cc"}});
    }
    // Comes last, when the displayer holds all the lines that the box must fit.
    fitBox(*mRootFrame, displayer, 100, MOST);
  }
};

REGISTER_WND(BossExplainFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showBossExplainFrame(const std::string& key, const std::string& content,
                          const std::vector<std::vector<Value>>& templetParam) {
  windowOf<BossExplainFrame>().showWithActivity(key, content, templetParam);
}

// Looks the key up in the table as it stands, without the other sources and names that rules()
// knows. No packs are passed, so template rows add just a break. The result still holds mark-up
// for the caller to parse.
std::string ruleText(const std::string& key) {
  std::string text;
  for (const std::string& line : configured(key, {})) text += line;
  return text;
}
