/*
 * Loads the text tables into one shared store and answers lookups by key or by result number. The
 * constructor reads tables in order of precedence, each row replacing an earlier one of the same
 * key, so the order of folders and files decides which text wins. Lookups by number go through the
 * key and then the record. fillText builds on Localize_cns: it walks the text from left to right
 * and hands out the values in that order.
 */
#include "game/logic/text/Localize.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "launch/framework/Log.h"
#include "launch/framework/csv.h"
#include "rules/MarkUp.h"

namespace {

// What has been delivered since the client was installed comes last.
std::vector<std::string> tablesIn(const std::string& folder) {
  // Stable, so that tables within each of the two groups keep the order in which they were listed.
  Files& files = Engine::current().files;
  std::vector<std::string> tables = files.list(folder, ".csv");
  std::ranges::stable_partition(tables, [&](const auto& file) { return files.readShipped(file).has_value(); });
  return tables;
}

// Each list among the values stands for what is in it.
std::vector<Value> spread(std::span<const Value> values) {
  // One level alone: a list inside a list stays a single value.
  std::vector<Value> all;
  for (const Value& value : values)
    if (value.isTable())
      all.insert(all.end(), value.items().begin(), value.items().end());
    else
      all.push_back(value);
  return all;
}

}  // namespace

Texts::Texts() {
  constexpr int TIP = 2;  // how a result shows, when its row does not say it
  for (const char* folder : {"texts/own/", "texts/"})
    for (const std::string& file : tablesIn(folder)) read(file, {});
  for (const std::string& file : tablesIn("results/")) read(file, {TIP});
}

void Texts::read(const std::string& file, const std::vector<int>& show) {
  const auto table = findCSV(file);
  if (!table) return;
  for (const CsvRow& row : table->rows()) {
    // A text with a "#" gets a TOKEN_END in front, by which readTitle later knows that it holds
    // mark-up.
    const std::string text = withTokensEnded(row["msg"].text());
    TextRecord record{.msg = text.find('#') == text.npos ? text : XmlConverter::marked(text),
                      .show = show,
                      .count = std::max(int(row["count"].whole(1)), 1),
                      .priority = int(row["priority"].whole())};
    const Value& transform = row["transform"];
    for (size_t i = 0; i < transform.items().size(); ++i) record.transform[int(i) + 1] = transform[i];
    for (const auto& [name, value] : transform.names())  // "p101" holds the date pattern of position 2
      record.transform[int(readNumber(name.substr(1)).value_or(0))] = value;
    // The row's own list replaces the folder's default; a result without one keeps TIP.
    if (!row["show"].items().empty()) record.show.clear();
    for (const Value& output : row["show"].items()) record.show.push_back(int(output.whole()));
    const std::string& key = row["Id"].text();
    // The number leads to the key, not to the record, so a later row that replaces the record is
    // found by number too. Code 0 means that the row has none.
    if (const int code = int(row["code"].whole())) results_[code] = key;
    records_[key] = std::move(record);
  }
}

const TextRecord* Texts::result(int code) const {
  const std::string* key = valueAt(results_, code);
  return key ? find(*key) : nullptr;
}

const TextRecord* Texts::find(std::string_view key) const { return valueAt(records_, key); }

const TextRecord* Localize_info_cns(std::string_view key) { return Texts::getInstance().find(key); }
const TextRecord* Localize_netMsg_i(int resultCode) { return Texts::getInstance().result(resultCode); }

std::string Localize_cns(std::string_view key) {
  const TextRecord* record = Localize_info_cns(key);
  if (!record) Log::Error("there is no text %s", key);
  return record ? record->msg : std::string(key);
}

std::string fillText(std::string_view key, std::span<const Value> given) {
  const std::string text = Localize_cns(key);
  const std::vector<Value> all = spread(given);
  std::span<const Value> values = all;
  // Hands out the next values and moves on; when too few are left, it logs that and gives what
  // there is.
  const auto take = [&](size_t count) {
    if (count > values.size()) Log::Error("the text %s wants more than %d values", key, all.size());
    const auto taken = values.first(std::min(count, values.size()));
    values = values.subspan(taken.size());
    return taken;
  };
  std::string filled;
  for (std::string_view rest = text; !rest.empty();) {
    const std::string_view plain = rest.substr(0, rest.find("%{"));
    const std::string kinds = placeholders(plain);
    const auto taken = take(kinds.size());
    for (size_t i = 0; i < taken.size(); ++i)
      if (kinds[i] != 's' && taken[i].isText() && !readNumber(taken[i].text()))
        Log::Error("the text %s wants a number, not %s", key, taken[i]);
    filled += formatList(plain, taken);
    rest.remove_prefix(plain.size());
    if (rest.empty()) break;
    // Without a "}" the end falls on the last sign, so the rest is used up and the loop ends.
    const size_t end = std::min(rest.find('}'), rest.size() - 1);
    const Figure* figure = figureNamed(rest.substr(2, end - 2));
    if (!figure) Log::Error("the text %s has an unknown figure", key);
    // An unknown figure takes no values, which leaves them to the placeholders after it.
    const size_t wanted = figure ? figure->numbers : 0;
    if (const auto numbers = take(wanted); figure && numbers.size() == wanted) filled += figure->write(numbers);
    rest.remove_prefix(end + 1);
  }
  return filled;
}
