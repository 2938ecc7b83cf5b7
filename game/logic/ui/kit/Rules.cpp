/*
 * Gathers the lines of a feature's rules and shows them in a window. showRules() passes a key and
 * showRuleText() a finished text under the key GIVEN; rules() turns either into lines, preferring
 * the sources in Text/rules.csv to the rows of RuleDescriptionConfig. The window keeps key, text
 * and values and builds its lines anew at each showing. ruleText() goes round the window and joins
 * the configured rows.
 */
#include "game/logic/ui/kit/Rules.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/framework/csv.h"
#include "rules/Tables.h"

namespace {

constexpr auto GIVEN = "warfare";  // the key of rules that the caller has put into words
using Lines = std::vector<std::string>;

// Where rules stand that have no rows of their own: in texts, or under another key.
struct RuleSource {
  std::string rule, text, before, rows;
  int first = 0, last = 0;  // of several texts that are numbered
  int numbered = 0;         // whether the rows are to be
  FIELDS(rule, text, before, rows, first, last, numbered)
};

// Drops the marks: "a#brb" gives "a" and "b". A text without a mark gives one line, and a mark at
// the end leaves an empty last line.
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
  struct Row {
    std::string des;
    bool templet;
  };
  RuleDescriptionConfig() {
    Files& files = Engine::current().files;
    for (const std::string& file : files.list("rules/", ".csv"))
      if (const auto table = findCSV(file))
        for (const CsvRow& row : table->rows())
          rows_[row["rule"].text()].push_back({row["des"].text(), row["templet"].whole() == 1});
  }
  // A key without rows gets an empty list, which the lookup adds to the map; so this cannot be
  // const.
  const std::vector<Row>& of(const std::string& key) { return rows_[key]; }

 private:
  std::map<std::string, std::vector<Row>> rows_;
};

// A plain row gives one line with "#br" at its end. A template gives a line for each pack and then
// one "#br" of its own, so two packs make three lines.
Lines configured(const std::string& key, const RuleValues& packs) {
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

// Numbered texts come first, then the rows under source.rows; only if both give nothing is the
// single text cut up. Row numbers count on from the texts: after two texts the first numbered row
// begins with "3. ".
Lines linesOf(const RuleSource& source, const RuleValues& packs) {
  Lines lines;
  const auto textOf = [&](int number) { return source.text + std::to_string(number); };
  // A first of 0 means no numbered texts. The run also ends at a gap: from 1 to 5 with no third
  // text gives two lines.
  for (int i = source.first; i && i <= source.last && Localize_info_cns(textOf(i)); ++i)
    lines.push_back(source.before + Localize_cns(textOf(i)));
  // Behind a number stands a point: the separator of lists is a comma in our texts.
  for (const auto& row : RuleDescriptionConfig::getInstance().of(source.rows))
    lines.push_back((source.numbered ? std::to_string(lines.size() + 1) + ". " : "") + row.des);
  if (!lines.empty()) return lines;
  return cutAtBreaks(packs.empty() ? Localize_cns(source.text) : fillText(source.text, packs.front()));
}

Lines rules(const std::string& key, const std::string& content, const RuleValues& packs) {
  if (key == GIVEN) return cutAtBreaks(content);
  Lines lines;
  // Several sources may name the same rule; their lines follow each other in table order.
  for (const RuleSource& source : tableRows<RuleSource>("Text/rules.csv"))
    if (source.rule == key) std::ranges::move(linesOf(source, packs), std::back_inserter(lines));
  return lines.empty() ? configured(key, packs) : lines;
}

struct BossExplainFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("BTN_GUIZESHUOMING", {615, 700});
    CreateElem({richText("content", {40, 95, elem("bg").w() - 80, 460})});  // any wider, it would pass the rim
    elem<RichDisplayer>("content").setRowDistance(6);
    SetDoModelAutoClose(true);
  }

  // The rules are kept, for a battle may hide the window and bring it back.
  void showWithActivity(std::string newKey, std::string newContent, RuleValues newValues) {
    key = std::move(newKey);
    content = std::move(newContent);
    templetParam = std::move(newValues);
    // A window that is already up gets its new text here, without counting on showWnd() to call
    // onShow().
    if (isVisible()) showText();
    showWnd();
  }
  bool hasSubject() const override { return !key.empty(); }

  void onShow() override {
    SlideWnd::onShow();
    showText();
  }
  void showText() {
    auto& displayer = elem<RichDisplayer>("content");
    displayer.clear();
    for (const std::string& line : rules(key, content, templetParam)) {
      displayer.add(XmlConverter::parseText(
          line, {.defalut_font = "ht_20_cc", .default_color = "oldlace", .no_change_font = true}));
      // cutAtBreaks() has removed the marks, so the break between lines is put back here.
      displayer.add({{.kind = RichRun::Kind::Break, .font = "ht_20_cc"}});
    }
    displayer.showFirstRow();
  }

  std::string key, content;
  RuleValues templetParam;
};

REGISTER_WND(BossExplainFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showRules(const std::string& key, RuleValues values) {
  windowOf<BossExplainFrame>().showWithActivity(key, {}, std::move(values));
}
void showRuleText(const std::string& text) { windowOf<BossExplainFrame>().showWithActivity(GIVEN, text, {}); }

// Leaves Text/rules.csv aside and keeps the "#br" marks in the result for the caller to deal with.
std::string ruleText(const std::string& key) {
  std::string text;
  for (const std::string& line : configured(key, {})) text += line;
  return text;
}
